import { getApps } from "@react-native-firebase/app";
import {
  FacebookAuthProvider,
  getAuth,
  getIdToken,
  GoogleAuthProvider,
  OAuthProvider,
  onAuthStateChanged,
  PhoneAuthProvider,
  signInWithCredential,
  signInWithPhoneNumber,
  signOut,
  type User,
} from "@react-native-firebase/auth";

export interface IdentityUser {
  email: string | null;
  displayName: string | null;
  /** In international form. */
  phoneNumber: string | null;
  /** A fresh proof of who this is, for the platform's server. */
  getIdToken(): Promise<string>;
}

/** What a provider's dialog gives, or the code that came by SMS. */
export type IdentityCredential =
  | { provider: "google"; idToken?: string | null; accessToken?: string | null }
  | { provider: "facebook"; accessToken: string }
  | { provider: "facebook"; idToken: string; nonce: string }
  | { provider: "apple"; idToken: string; nonce: string }
  | { provider: "phone"; verificationId: string; code: string };

/** The service that knows people by their accounts elsewhere, or by their phone number. */
export interface Identity {
  getUser(): IdentityUser | null;
  /** Also tells who is signed in now. A phone may sign in by itself when its code arrives. */
  onUserChange(listener: (user: IdentityUser | null) => void): () => void;
  signIn(credential: IdentityCredential): Promise<IdentityUser | null>;
  signOut(): Promise<void>;
  /**
   * Sends a code by SMS.
   * @param phone With "+" and the dialling code.
   * @returns The id of this verification.
   */
  sendCode(phone: string): Promise<string>;
}

/** A build that was given no settings for the service has nobody to ask. */
const isConfigured = () => getApps().length > 0;

const toUser = (user: User | null): IdentityUser | null =>
  user && {
    email: user.email,
    displayName: user.displayName,
    phoneNumber: user.phoneNumber,
    getIdToken: () => getIdToken(user, true),
  };

function toCredential(credential: IdentityCredential) {
  switch (credential.provider) {
    case "google":
      return GoogleAuthProvider.credential(credential.idToken, credential.accessToken);
    case "facebook":
      return "idToken" in credential
        ? FacebookAuthProvider.credential(credential.idToken, credential.nonce)
        : FacebookAuthProvider.credential(credential.accessToken);
    case "apple": {
      const { idToken, nonce: rawNonce } = credential;
      return new OAuthProvider("apple.com").credential({ idToken, rawNonce });
    }
    case "phone":
      return PhoneAuthProvider.credential(credential.verificationId, credential.code);
  }
}

export const identity: Identity = {
  getUser: () => (isConfigured() ? toUser(getAuth().currentUser) : null),
  onUserChange: (listener) =>
    isConfigured() ? onAuthStateChanged(getAuth(), (user) => listener(toUser(user))) : () => {},
  async signIn(credential) {
    await signInWithCredential(getAuth(), toCredential(credential));
    return toUser(getAuth().currentUser);
  },
  async signOut() {
    if (isConfigured() && getAuth().currentUser) await signOut(getAuth());
  },
  sendCode: async (phone) => (await signInWithPhoneNumber(getAuth(), phone)).verificationId,
};
