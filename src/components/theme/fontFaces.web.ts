/** In a browser, the style sheet names them, and each comes when a text needs it. */
export const fontFaces = {};
