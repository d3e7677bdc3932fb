/*
 * Turns a choice of Facebook, Google or Apple into a Firebase token and a small profile. The
 * provider's kit yields an account with a credential, the identity service exchanges that
 * credential for a user, and the user's token is returned with names drawn from the two sources.
 * Giving up on Google or Facebook ends in an empty result, whereas each failed step with Apple
 * ends in an error.
 */
import { Analytics } from "@/core/analytics/Analytics";
import { GOOGLE_SIGNIN_SCOPES } from "@/core/AppConfig";
import { identity, type IdentityCredential, type IdentityUser } from "@/platform/identity";
import { type ProviderAccount, signInKits } from "@/platform/signInKits";

export type Provider = "facebook" | "google" | "apple";

interface Profile {
  email?: string;
  first_name?: string;
  last_name?: string;
}

/** An account whose owner the identity service vouches for. */
export interface SocialAccount {
  firebaseToken: string;
  profile: Profile;
}

/**
 * Each provider fills the profile from different sources, and || turns empty text into undefined
 * so that a blank name isn't passed on as a name.
 */
const profileOf: Record<Provider, (account: ProviderAccount, user: IdentityUser) => Profile> = {
  facebook: (_, { email, displayName }) => {
    // "Ann Lee" gives Ann and Lee. "Ann" alone leaves last undefined, so the whole display name
    // serves as both names.
    const [first, last] = displayName?.split(" ") ?? [];
    return {
      email: email || undefined,
      first_name: first || displayName || undefined,
      last_name: last || displayName || undefined,
    };
  },
  // The names Google states separately come first, and the words of the display name fill the
  // gaps. With only a familyName of "Lee" and a display name of "Ann Lee", the result is Ann and
  // Lee.
  google: ({ email, name, givenName, familyName }, { displayName }) => {
    const [first, last] = displayName?.split(" ") ?? [];
    return {
      email: email || undefined,
      first_name: givenName || first || name || undefined,
      last_name: familyName || last || first || name || undefined,
    };
  },
  apple: ({ email, givenName, familyName }) => ({
    email: email || undefined,
    first_name: givenName || undefined,
    last_name: familyName || undefined,
  }),
};

async function vouch(
  provider: Provider,
  account: ProviderAccount,
  credential: IdentityCredential,
): Promise<SocialAccount | undefined> {
  const user = await identity.signIn(credential);
  if (!user) return undefined;
  const firebaseToken = await user.getIdToken();
  // Logged once the token is there, so a refused credential or a failed token request doesn't
  // count as a login.
  Analytics.logLogin(provider);
  return { firebaseToken, profile: profileOf[provider](account, user) };
}

const appleFailure = "Apple Sign-In failed";

async function chooseApple() {
  // Logs the real cause and throws a fixed message in its place. Since it never returns, the
  // values awaited below keep their own types.
  const fail = (error: unknown) => {
    console.warn(error);
    throw new Error(appleFailure);
  };
  const account = await signInKits.apple().catch(fail);
  if (!account) throw new Error(appleFailure);
  if (!account.credential) throw new Error(`${appleFailure} - no identify token returned`);
  const known = await vouch("apple", account, account.credential).catch(fail);
  if (!known) throw new Error(`${appleFailure} - cannot get credential detail`);
  return known;
}

/**
 * Lets the person choose an account in the provider's own dialog.
 * @param onChosen The dialog has closed; what follows may take a moment.
 * @returns Nothing when they gave up. Only Apple's dialog fails then.
 */
export async function chooseAccount(provider: Provider, onChosen: () => void) {
  // Apple's path returns before onChosen is reached, so a caller can't count on that call for
  // every provider.
  if (provider === "apple") return chooseApple();
  const account =
    provider === "google"
      ? await signInKits.google(GOOGLE_SIGNIN_SCOPES)
      : await signInKits.facebook();
  onChosen();
  // A missing account or credential comes back as a falsy value, which callers must test before
  // they use the result.
  return account?.credential && vouch(provider, account, account.credential);
}
