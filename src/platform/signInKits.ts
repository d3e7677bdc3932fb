import {
  GoogleSignin,
  isErrorWithCode,
  statusCodes,
} from "@react-native-google-signin/google-signin";
import * as AppleAuthentication from "expo-apple-authentication";
import { CryptoDigestAlgorithm, digestStringAsync, randomUUID } from "expo-crypto";
import { NativeModules, Platform } from "react-native";

import type { IdentityCredential } from "./identity";

export interface ProviderAccount {
  /** For the identity service. Absent when the provider gave no tokens. */
  credential?: IdentityCredential;
  email?: string | null;
  name?: string | null;
  givenName?: string | null;
  familyName?: string | null;
}

/** The person's account, or nothing when they closed the provider's dialog. */
type SignIn<Arguments extends unknown[] = []> = (
  ...options: Arguments
) => Promise<ProviderAccount | undefined>;

/** The providers' own sign-in dialogs. */
export interface SignInKits {
  google: SignIn<[scopes: string[]]>;
  facebook: SignIn;
  apple: SignIn;
  isAppleAvailable(): Promise<boolean>;
}

const googleFailures = {
  [statusCodes.IN_PROGRESS]: "operation sign in is in progress already",
  [statusCodes.PLAY_SERVICES_NOT_AVAILABLE]: "play services not available or outdated",
};

async function signInWithGoogle(scopes: string[]) {
  // Without the client id there is no ID token.
  GoogleSignin.configure({ scopes, webClientId: process.env.EXPO_PUBLIC_GOOGLE_WEB_CLIENT_ID });
  await GoogleSignin.hasPlayServices();
  // Android would take the account of whoever was here before, without asking.
  await GoogleSignin.signOut().catch(() => {});
  const { data } = await GoogleSignin.signIn();
  if (!data) return undefined;
  const { idToken, accessToken } = await GoogleSignin.getTokens();
  const hasTokens = idToken || accessToken;
  return {
    ...data.user,
    credential: hasTokens ? ({ provider: "google", idToken, accessToken } as const) : undefined,
  };
}

/** A token carries the nonce's hash, so that a stolen one is of no use. */
const hash = (nonce: string) => digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce);

type FacebookKit = typeof import("react-native-fbsdk-next");
const permissions = ["public_profile", "email"];

async function signInWithFacebook({ AccessToken, LoginManager }: FacebookKit) {
  const { isCancelled } = await LoginManager.logInWithPermissions(permissions);
  if (isCancelled) return undefined;
  const token = await AccessToken.getCurrentAccessToken();
  const accessToken = token?.accessToken;
  return { credential: accessToken ? ({ provider: "facebook", accessToken } as const) : undefined };
}

/** iPhones have no access token that serves elsewhere, unless their owner allows to be tracked. */
async function signInWithLimitedFacebook({ AuthenticationToken, LoginManager }: FacebookKit) {
  const nonce = randomUUID();
  const { isCancelled } = await LoginManager.logInWithPermissions(
    permissions,
    "limited",
    await hash(nonce),
  );
  if (isCancelled) return undefined;
  const token = await AuthenticationToken.getAuthenticationTokenIOS();
  const idToken = token?.authenticationToken;
  return { credential: idToken ? ({ provider: "facebook", idToken, nonce } as const) : undefined };
}

export const signInKits: SignInKits = {
  google: (scopes) =>
    signInWithGoogle(scopes).catch((error: unknown) => {
      const known = isErrorWithCode(error) && googleFailures[error.code];
      throw known ? new Error(known) : error;
    }),

  async facebook() {
    // A build without the provider's app id leaves the kit out.
    if (!NativeModules.FBLoginManager) throw new Error("Facebook sign-in is not available");
    const kit = await import("react-native-fbsdk-next");
    try {
      kit.LoginManager.logOut();
    } catch (error) {
      console.warn(error);
    }
    return Platform.OS === "ios" ? signInWithLimitedFacebook(kit) : signInWithFacebook(kit);
  },

  async apple() {
    const nonce = randomUUID();
    const { identityToken, email, fullName } = await AppleAuthentication.signInAsync({
      requestedScopes: [
        AppleAuthentication.AppleAuthenticationScope.EMAIL,
        AppleAuthentication.AppleAuthenticationScope.FULL_NAME,
      ],
      nonce: await hash(nonce),
    });
    return {
      credential: identityToken ? { provider: "apple", idToken: identityToken, nonce } : undefined,
      email,
      givenName: fullName?.givenName,
      familyName: fullName?.familyName,
    };
  },

  isAppleAvailable: AppleAuthentication.isAvailableAsync,
};
