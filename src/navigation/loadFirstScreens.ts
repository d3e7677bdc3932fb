import type { AllParams } from "@/core/navigation";
import { peekStored } from "@/platform/peekStored";

import { routes } from "./routes";

const guest = ["AuthHomeScreen"] satisfies (keyof AllParams)[];
const signedIn = ["HomeScreen", "HomeTabScreen"] satisfies (keyof AllParams)[];

// The code that is needed first arrives while the rest of the start still runs.
peekStored("userInfo", (user) => {
  for (const name of user ? signedIn : guest) routes[name].screen().catch(() => {}); // It is asked for again when it opens.
});
