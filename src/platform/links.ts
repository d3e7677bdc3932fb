import { Linking } from "react-native";

export interface Links {
  /** The link that started the app, however often it is asked for. */
  getOpening(): Promise<string | null>;
  /** The links that come while the app runs. */
  follow(listener: (link: string) => void): () => void;
}

/** The system hands over the app's own scheme, the web site's links and the short links alike. */
export const links: Links = {
  getOpening: () => Linking.getInitialURL(),
  follow(listener) {
    const subscription = Linking.addEventListener("url", ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
