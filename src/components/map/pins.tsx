/*
 * Draws the pins of a ride as vectors, which stay sharp at any size. Shapes are placed in the
 * units of each `viewBox`, and width and height only scale the whole.
 */
import Svg, { Circle, Path, Rect } from "react-native-svg";

/**
 * The drawing keeps its proportions inside this box: at 36 by 36 the pickup pin is 36 high but
 * only about 28 wide, centred.
 */
interface Size {
  width?: number;
  height?: number;
}

/**
 * Shared by the pickup pin and its icon, so that both stay the same colour.
 */
const teal = "#26BAAE";
const dark = "#333333";

/** Stands where a ride or a delivery begins. */
export const PickupMarker = ({ width = 36, height = 36 }: Size) => (
  <Svg width={width} height={height} viewBox="0 0 192 244">
    <Rect x={83} y={165} width={26} height={64} fill={teal} />
    <Circle cx={96} cy={91} r={83.5} fill={teal} stroke="white" strokeWidth={5} />
    <Circle cx={96} cy={91} r={38} fill="white" />
  </Svg>
);

/** Stands where it ends. */
export const DropMarker = ({ width = 36, height = 36 }: Size) => (
  <Svg width={width} height={height} viewBox="0 0 196 244">
    <Path
      d="M98 228C90 228 87 221 83 213C64 177 12.5 150 12.5 93A85.5 85.5 0 1 1 183.5 93C183.5 150 132 177 113 213C109 221 106 228 98 228Z"
      fill={dark}
      stroke="white"
      strokeWidth={5}
    />
    <Circle cx={98} cy={93} r={36} fill="white" />
  </Svg>
);

/** The pickup beside a line of text. */
export const PickupIcon = ({ width = 26, height = 26 }: Size) => (
  <Svg width={width} height={height} viewBox="0 0 21 27">
    <Circle cx={10.5} cy={10.37} r={9.9} fill={teal} stroke="white" strokeWidth={1} />
    <Circle cx={10.5} cy={10.37} r={4.6} fill="white" />
  </Svg>
);

export const DropIcon = () => <DropMarker width={24} height={24} />;
