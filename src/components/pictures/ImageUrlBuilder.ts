import AppConfig from "@/core/AppConfig";

/** Addresses of pictures on the file server, which scales, compresses and blurs them. */
export const ImageUrlBuilder = {
  /** Values are written as they are, and those that are 0 or absent are left out. */
  build(url: string, params: Record<string, string | number | false | null | undefined> = {}) {
    const pairs = Object.entries(params).filter(([key, value]) => key && value);
    return `${url}?${pairs.map(([key, value]) => `${key}=${value}`).join("&")}`;
  },

  /** Whether the server had no picture to give. */
  isDefaultImage: (url: string | null | undefined) =>
    url === `${AppConfig.fileServerUrl}/upload/default/default_image.png`,
};
