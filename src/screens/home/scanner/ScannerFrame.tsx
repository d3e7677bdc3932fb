/*
 * Draws a dark layer over the whole window with a square hole, and white marks at the corners of
 * the hole. The even-odd rule leaves the square clear, as it lies inside both outlines of the one
 * path.
 */
import { useWindowDimensions } from "react-native";
import { Path, Svg } from "react-native-svg";

/** Darkens the camera's picture around the square where the code belongs. */
export function ScannerFrame() {
  const { width, height } = useWindowDimensions();
  // A window 400 wide gives 280. From 500 on the side stays at 350.
  const side = 0.7 * Math.min(width, 500);
  const left = (width - side) / 2;
  // Centers the square at 40% of the height: 320 - 140 = 180 for a height of 800 and a side of
  // 280.
  const top = 0.4 * height - side / 2;
  const right = left + side;
  const bottom = top + side;
  const arm = 0.15 * side;
  return (
    <Svg
      width={width}
      height={height}
      style={{ position: "absolute", top: 0, left: 0, pointerEvents: "none" }}
    >
      <Path
        fill="black"
        fillOpacity={0.55}
        fillRule="evenodd"
        d={`M0 0H${width}V${height}H0ZM${left} ${top}V${bottom}H${right}V${top}Z`}
      />
      <Path
        fill="none"
        stroke="white"
        strokeWidth={4}
        strokeLinecap="round"
        strokeLinejoin="round"
        d={`M${left} ${top + arm}V${top}h${arm}M${right - arm} ${top}H${right}v${arm}M${right} ${bottom - arm}V${bottom}h${-arm}M${left + arm} ${bottom}H${left}v${-arm}`}
      />
    </Svg>
  );
}
