/** Loads the app anew if what failed is a part of it that didn't come. Phones have all its code. */
export const replaceMissingPart = async (_error: unknown) => {};
