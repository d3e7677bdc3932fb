import { ownScreen } from "./ownScreen.mjs";
import { tower } from "./tower.mjs";

/** The linter's rules that only this house has. */
export default { meta: { name: "house" }, rules: { tower, "own-screen": ownScreen } };
