import AsyncStorage from "@react-native-async-storage/async-storage";

import { belongings } from "@/core/user/belongings";
import { createQueue } from "@/core/utils/createQueue";
import { day } from "@/core/utils/durations";
import { secureStorage } from "@/platform/secureStorage";

export interface TokenRecord {
  access_token: string;
  /** Seconds. */
  expires_in?: number;
  /** Epoch milliseconds. */
  expires_after?: number;
}

interface Credentials {
  username: string;
  token: TokenRecord;
}

const secureKey = "userToken";
/** For devices whose secure storage can't be written. */
const fallbackKey = "@userToken";

let memory: Credentials | undefined;
/** An iPhone keeps secure entries when the app is deleted: a new installation holds nothing else yet. */
async function clearFormerInstallation() {
  if ((await AsyncStorage.getAllKeys()).length > 0) return;
  await Promise.all([secureKey, ...belongings.secret].map((key) => secureStorage.remove(key)));
}

/** For writes and removals, so that a sign-out is never undone by a save still under way. */
const inTurn = createQueue(clearFormerInstallation());

const expiry = ({ expires_in }: TokenRecord) =>
  expires_in ? Date.now() + expires_in * 1000 : undefined;

function parse(text: string | null): Credentials | undefined {
  if (!text) return undefined;
  const { username, token } = JSON.parse(text) as Partial<Credentials>;
  if (!token?.access_token) return undefined;
  token.expires_after ??= expiry(token);
  return { username: username ?? "", token };
}

async function readStored() {
  const secure = await secureStorage
    .get(secureKey)
    .then(parse)
    .catch(() => undefined);
  if (secure) return secure;
  const fallback = parse(await AsyncStorage.getItem(fallbackKey));
  return fallback?.username ? fallback : undefined;
}

async function clearStored() {
  await secureStorage.remove(secureKey);
  await AsyncStorage.removeItem(fallbackKey);
}

async function saveUser(username: string, token: TokenRecord) {
  memory = { username, token: { ...token, expires_after: expiry(token) ?? token.expires_after } };
  const text = JSON.stringify(memory);
  await inTurn(async () => {
    await clearStored().catch(() => {});
    await secureStorage.set(secureKey, text).catch(() => AsyncStorage.setItem(fallbackKey, text));
  });
}

/** Rejects when nobody is signed in. */
async function readUser() {
  if (!memory) {
    await inTurn(async () => {}); // What a sign-out has yet to remove must not come back.
    const stored = await readStored();
    memory ??= stored;
  }
  if (!memory) throw new Error("Nobody is signed in");
  return { username: memory.username, data: memory.token };
}

async function clearUser() {
  memory = undefined;
  await inTurn(clearStored);
}

/** @param replaced The token that the new one stands for; another person's is left alone. */
async function updateAccessToken(access_token: string, expires_in?: number, replaced?: string) {
  // Without a wait where possible: whoever asks next must find the new token.
  if (!memory) await readUser();
  if (!memory || (replaced && memory.token.access_token !== replaced)) return;
  await saveUser(memory.username, { access_token, expires_in });
}

/** Without a wait: nothing before the first read. */
const currentToken = () => memory?.token.access_token;

const willExpire = (time?: number) => !!time && time < Date.now() + day;

/** The signed-in person's token, in the device's secure storage and in memory. */
export default { saveUser, readUser, clearUser, updateAccessToken, currentToken, willExpire };
