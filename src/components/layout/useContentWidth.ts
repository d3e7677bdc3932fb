import { useWindowDimensions } from "react-native";

/** As wide as the window, but a browser's may be much wider than anyone could read. */
export const useContentWidth = () => Math.min(useWindowDimensions().width, 672);
