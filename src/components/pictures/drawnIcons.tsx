/*
 * Draws small icons as SVG components with one type of props. Each sets its width, height and
 * viewBox first and spreads the props after them, so a caller's size wins and the shapes scale to
 * it. A size passed as undefined replaces the default too.
 */
import { Circle, Path, Rect, Svg, type SvgProps } from "react-native-svg";

/** Small pictures in fixed colours. Each has its own size unless it is given another. */
export type DrawingProps = Pick<SvgProps, "width" | "height" | "style">;

/**
 * Drawn for a square of 18 units and without a colour, since two icons use it with different
 * fills.
 */
const handset =
  "M4.2 1.2L6.3 1C6.8 1 7.2 1.3 7.4 1.7L8.5 4.3C8.7 4.7 8.6 5.2 8.2 5.6L6.9 6.8C7.9 8.7 9.3 10.1 11.2 11.1L12.4 9.8C12.8 9.4 13.3 9.3 13.7 9.5L16.3 10.6C16.7 10.8 17 11.2 17 11.7L16.8 13.8C16.6 15.7 15 17.1 13.1 17C6.5 16.6 1.4 11.5 1 4.9C.9 3 2.3 1.4 4.2 1.2Z";

export const CashIcon = (props: DrawingProps) => (
  <Svg width={20} height={15} viewBox="0 0 20 15" {...props}>
    <Rect width={20} height={15} rx={3} fill="#333333" />
    <Path
      d="M12.3 5.3C11.9 4.5 11 4.1 10 4.1C8.7 4.1 7.7 4.7 7.7 5.8C7.7 8.1 12.4 6.8 12.4 9.2C12.4 10.3 11.3 10.9 10 10.9C8.9 10.9 8 10.5 7.6 9.7M10 2.7V12.3"
      fill="none"
      stroke="#ffffff"
      strokeWidth={1.3}
      strokeLinecap="round"
    />
  </Svg>
);

export const ChatIcon = (props: DrawingProps) => (
  <Svg width={18} height={18} viewBox="0 0 18 18" {...props}>
    <Path
      d="M9 1A8 8 0 1 1 5.1 16L1.9 16.9C1.4 17 1 16.6 1.1 16.1L2 12.9A8 8 0 0 1 9 1Z"
      fill="#FBBF24"
    />
    <Circle cx={5.5} cy={9} r={1.1} fill="#ffffff" />
    <Circle cx={9} cy={9} r={1.1} fill="#ffffff" />
    <Circle cx={12.5} cy={9} r={1.1} fill="#ffffff" />
  </Svg>
);

export const HandsetIcon = (props: DrawingProps) => (
  <Svg width={18} height={18} viewBox="0 0 18 18" {...props}>
    <Path d={handset} fill="#059669" />
  </Svg>
);

export const MobilePhoneIcon = (props: DrawingProps) => (
  <Svg width={15} height={21} viewBox="0 0 15 21" {...props}>
    <Rect x={1} width={13} height={21} rx={2.5} fill="#059669" />
    <Rect x={2.8} y={2.8} width={9.4} height={13} rx={0.8} fill="#ffffff" />
    <Circle cx={7.5} cy={18.4} r={1.2} fill="#ffffff" />
  </Svg>
);

/**
 * The scale applies before the shift: the 18 units of the handset become 19.8 and run from 12 to
 * 31.8, about the middle of the 44.
 */
export const SupportCallIcon = (props: DrawingProps) => (
  <Svg width={44} height={44} viewBox="0 0 44 44" {...props}>
    <Rect width={44} height={44} rx={11} fill="#26BAAE" fillOpacity={0.15} />
    <Path d={handset} fill="#26BAAE" transform="translate(12 12) scale(1.1)" />
  </Svg>
);

/**
 * The second part of the path is a circle inside the first, and evenodd leaves it open as a hole.
 */
export const PinIcon = (props: DrawingProps) => (
  <Svg width={12} height={14} viewBox="0 0 12 14" {...props}>
    <Path
      d="M6 14C2.5 10.6 0 8.3 0 5.7A6 5.7 0 0 1 12 5.7C12 8.3 9.5 10.6 6 14ZM6 8A2.2 2.2 0 1 0 6 3.6A2.2 2.2 0 0 0 6 8Z"
      fill="#111827"
      fillRule="evenodd"
    />
  </Svg>
);

/**
 * A stroke of 4 around a radius of 5 covers 3 to 7, so the ring just touches the edges of its box
 * of 14.
 */
export const RingIcon = (props: DrawingProps) => (
  <Svg width={14} height={14} viewBox="0 0 14 14" {...props}>
    <Circle cx={7} cy={7} r={5} fill="none" stroke="#26BAAE" strokeWidth={4} />
  </Svg>
);

/**
 * The last path is the lens where the circles overlap. Its tips lie at x 76.2, halfway between the
 * centres 50 and 102.4, so moving a circle means working them out again.
 */
export const MastercardIcon = (props: DrawingProps) => (
  <Svg width={203.209} height={144} viewBox="0 0 152.407 108" {...props}>
    <Circle cx={50} cy={54} r={42} fill="#eb001b" />
    <Circle cx={102.4} cy={54} r={42} fill="#f79e1b" />
    <Path d="M76.2 21.2A42 42 0 0 1 76.2 86.8A42 42 0 0 1 76.2 21.2Z" fill="#ff5f00" />
  </Svg>
);
