import { withPairs } from "@/core/api/encode";
import AppConfig from "@/core/AppConfig";

/** Addresses of pictures on the file server, which scales, compresses and blurs them. */
export const ImageUrlBuilder = {
  /** Values are written as they are, and those that are 0 or absent are left out. */
  build(url: string, params: Record<string, string | number | false | null | undefined> = {}) {
    const pairs = Object.entries(params).filter(([key, value]) => key && value);
    // A picture from elsewhere, such as a social account's, has a query that must stay as it is.
    return withPairs(
      url,
      pairs.map(([key, value]) => `${key}=${value}`),
    );
  },

  /** Whether the server had no picture to give. */
  isDefaultImage: (url: string | null | undefined) =>
    url === `${AppConfig.fileServerUrl}/upload/default/default_image.png`,
};
