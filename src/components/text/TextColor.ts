import { createContext } from "react";

/**
 * The colour class of each text and icon that names none. What is inside a text has none, so that
 * it looks like that text; what is on a button takes the button's.
 */
export const TextColor = createContext("text-foreground");
