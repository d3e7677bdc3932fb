import { alert } from "@/platform/alert";

/** Says what an address lacks before it can be saved. */
export const refuse = (message: string) => alert("Invalid data", message);
