/** Phones have all of the app's code in one file. */
export {};
