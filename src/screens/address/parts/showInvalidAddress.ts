import { inform } from "@/components/overlays/feedback";

/** Says what an address lacks before it can be saved. */
export const showInvalidAddress = (text: string) => void inform({ title: "Invalid data", text });
