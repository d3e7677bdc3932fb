/** Milliseconds that people wait for the text of a place. Then they go on with its coordinates. */
export const addressPatience = 3000;
