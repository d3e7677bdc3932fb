/** The page itself brings the picture: public/index.html. */
export const keepSplash = () => {};

export const hideSplash = () => document.getElementById("splash")?.remove();
