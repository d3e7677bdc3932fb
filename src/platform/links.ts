import { Linking } from "react-native";

export interface Links {
  /** The link that started the app, however often it is asked for. */
  getOpening(): Promise<string | null>;
  /** At a change of person: the next one hasn't followed that link. */
  forgetOpening(): void;
  /** The links that come while the app runs. */
  follow(listener: (link: string) => void): () => void;
}

let isForgotten = false;

/** The system hands over the app's own scheme, the web site's links and the short links alike. */
export const links: Links = {
  getOpening: async () => (isForgotten ? null : Linking.getInitialURL()),
  forgetOpening() {
    isForgotten = true;
  },
  follow(listener) {
    const subscription = Linking.addEventListener("url", ({ url }) => listener(url));
    return () => subscription.remove();
  },
};
