// Phones have the fonts of the icons in the app, and load each set when it is needed.
export {};
