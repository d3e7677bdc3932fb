/*
 * Runs the credential store against a map in place of secure storage and against AsyncStorage.
 * Each restart() loads a fresh copy of the store over the same two storages, so whatever a later
 * copy reads must have been written down, not merely remembered. The tests save, update or clear
 * through one copy and then look through another.
 */
import AsyncStorage from "@react-native-async-storage/async-storage";

import { secureStorage } from "@/platform/secureStorage";

/**
 * Jest hoists jest.mock above the other statements and lets its factory use an outer variable only
 * if the name starts with "mock".
 */
const mockEntries = new Map<string, string>();

jest.mock("@/platform/secureStorage", () => ({
  secureStorage: {
    get: jest.fn(async (key: string) => mockEntries.get(key) ?? null),
    set: jest.fn(async (key: string, value: string) => void mockEntries.set(key, value)),
    remove: jest.fn(async (key: string) => void mockEntries.delete(key)),
  },
}));

/**
 * Taken once, before any module reset. Every restarted store is handed these same objects, so
 * entries and one-off rejections set here reach it.
 */
const storage = { AsyncStorage, secureStorage };

/** The store as it is after the app has started, with what the device has kept. */
function restart(): typeof import("./CredentialStore").default {
  jest.resetModules();
  jest.doMock("@react-native-async-storage/async-storage", () => storage.AsyncStorage);
  jest.doMock("@/platform/secureStorage", () => ({ secureStorage: storage.secureStorage }));
  return require("./CredentialStore").default;
}

const hour = 3_600_000;

beforeEach(async () => {
  mockEntries.clear();
  await AsyncStorage.clear();
  // The store wipes its secure entries when AsyncStorage holds no key at all. A sign-in kept
  // securely leaves AsyncStorage empty, so without this entry the next restart would lose it.
  await AsyncStorage.setItem("locale", "km");
});

test("a sign-in outlives the app, until it is cleared", async () => {
  const store = restart();
  await expect(store.readUser()).rejects.toThrow("Nobody is signed in");
  const before = Date.now();
  await store.saveUser("sophea", { access_token: "a", expires_in: 3600 });

  const { username, data } = await restart().readUser();
  expect(username).toBe("sophea");
  expect(data).toMatchObject({ access_token: "a", expires_in: 3600 });
  expect(data.expires_after).toBeGreaterThanOrEqual(before + hour);

  await restart().clearUser();
  await expect(restart().readUser()).rejects.toThrow("Nobody is signed in");
});

test("a new installation finds nothing of the former one's, whose secure entries an iPhone keeps", async () => {
  await restart().saveUser("sophea", { access_token: "a" });
  mockEntries.set("@payWithBiometry", "1234");
  // With no key left, the next restart takes itself for a new installation.
  await AsyncStorage.clear();
  await expect(restart().readUser()).rejects.toThrow("Nobody is signed in");
  expect([...mockEntries]).toEqual([]);
});

test("a device without a working keystore keeps the sign-in elsewhere", async () => {
  jest.mocked(secureStorage.set).mockRejectedValueOnce(new Error("Keystore is locked"));
  await restart().saveUser("sophea", { access_token: "a" });
  expect(JSON.parse((await AsyncStorage.getItem("@userToken")) ?? "")).toEqual({
    username: "sophea",
    token: { access_token: "a" },
  });
  expect(await restart().readUser()).toMatchObject({ username: "sophea" });

  // Text that can't be parsed counts as no secure entry, so the fallback is read.
  mockEntries.set("userToken", "not JSON");
  expect(await restart().readUser()).toMatchObject({ username: "sophea" });
});

test("signing out wins over whoever saves or reads meanwhile", async () => {
  const store = restart();
  await store.saveUser("sophea", { access_token: "old" });
  // Neither call is awaited: the save is queued first, and the removal has to come after it.
  const saving = store.updateAccessToken("new", 3600);
  const clearing = store.clearUser();
  await expect(store.readUser()).rejects.toThrow("Nobody is signed in");
  await Promise.all([saving, clearing]);
  await expect(restart().readUser()).rejects.toThrow("Nobody is signed in");
});

test("a token is due when it has less than a day left", () => {
  // Stops the clock, so that the limit of exactly 24 hours isn't passed while the test runs.
  jest.useFakeTimers();
  const { willExpire } = restart();
  const day = Date.now() + 24 * hour;
  expect([day - 1, day, undefined, 0].map(willExpire)).toEqual([true, false, false, false]);
});
