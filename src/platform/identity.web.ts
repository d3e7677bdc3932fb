/*
 * Signs people in through askIdentity() and keeps the user in memory only, so a newly loaded page
 * starts with nobody. Both signIn() and signOut() go through setUser(), which replaces the user
 * before it tells the listeners.
 */
import { askIdentity } from "./browser/askIdentity";
import type { Identity, IdentityCredential, IdentityUser } from "./identity";

interface Answer {
  token: string;
  email?: string;
  displayName?: string;
  phoneNumber?: string;
}

const listeners = new Set<(user: IdentityUser | null) => void>();
let current: IdentityUser | null = null;

function setUser(user: IdentityUser | null) {
  current = user;
  listeners.forEach((listener) => listener(user));
}

/**
 * A phone credential goes whole, with its verification id and code. The others are reduced to one
 * token: the idToken if that key is present, else the accessToken.
 */
const verify = (credential: IdentityCredential) =>
  credential.provider === "phone"
    ? askIdentity<Answer>("phone/verify", credential)
    : askIdentity<Answer>("sign-in", {
        token: "idToken" in credential ? credential.idToken : credential.accessToken,
      });

export const identity: Identity = {
  getUser: () => current,
  onUserChange(listener) {
    listeners.add(listener);
    // The first call comes after onUserChange() has returned, with the user of that moment, and is
    // dropped if the listener was removed by then.
    void Promise.resolve().then(() => listeners.has(listener) && listener(current));
    return () => void listeners.delete(listener);
  },
  async signIn(credential) {
    const {
      token,
      email = null,
      displayName = null,
      phoneNumber = null,
    } = await verify(credential);
    const user = { email, displayName, phoneNumber, getIdToken: async () => token };
    setUser(user);
    return user;
  },
  async signOut() {
    if (current) setUser(null);
  },
  sendCode: async (phone) =>
    (await askIdentity<{ verificationId: string }>("phone/send", { phone })).verificationId,
};
