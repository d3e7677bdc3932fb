import type { AllParams } from "@/core/navigation";
import { peekStored } from "@/platform/peekStored";

import { loadScreen } from "./toComponent";

const guest = ["AuthHomeScreen"] satisfies (keyof AllParams)[];
const signedIn = ["HomeScreen", "HomeTabScreen"] satisfies (keyof AllParams)[];

const load = (name: keyof AllParams) => void loadScreen(name).catch(() => {}); // It is asked for again when it opens.

load("StartScreen");
// The code that is needed next arrives while the rest of the start still runs.
peekStored("userInfo", (user) => (user ? signedIn : guest).forEach(load));
