/** What the app loads as it starts: `useFonts(fontFaces)`. */
export const fontFaces = {
  "TrelisSolid-Regular": require("@/assets/fonts/Trelis Community Solid EN-Regular.ttf"),
  "TrelisSolid-Medium": require("@/assets/fonts/Trelis Community Solid EN-Medium.ttf"),
  "TrelisSolid-Bold": require("@/assets/fonts/Trelis Community Solid EN-Bold.ttf"),
};
