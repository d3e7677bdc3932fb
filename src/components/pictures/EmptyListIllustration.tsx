/*
 * Draws a fixed scene as vectors, painted from back to front: disc, skyline, dotted route with its
 * two pins, clouds, shadow on the ground, and at last the scooter with its rider. What comes later
 * in the markup covers what came before, so the order matters. Pins, clouds and scooter are drawn
 * around their own origin and then moved and scaled into the view box.
 */
import { useId } from "react";
import { Circle, Defs, Ellipse, G, Path, RadialGradient, Stop, Svg } from "react-native-svg";

import type { DrawingProps } from "./drawnIcons";
import { Scooter } from "./Scooter";

/**
 * Neck, head and hand of `Rider` share it, so that they stay one tone.
 */
const skin = "#e8a681";

/** A courier on the way through the town. */
export function EmptyListIllustration(props: DrawingProps) {
  // The ellipse finds its gradient by this id. In a browser `url(#…)` searches the whole page, so
  // with a fixed id two of these drawings would get in each other's way.
  const shadow = useId();
  // The caller's props come last and can replace the size; the view box then scales the whole
  // scene along.
  return (
    <Svg width={820.16} height={780.81} viewBox="0 0 820.16 780.81" {...props}>
      <Defs>
        <RadialGradient id={shadow} cx="50%" cy="50%" r="50%">
          <Stop offset={0} stopColor="#6f7884" stopOpacity={0.6} />
          <Stop offset={1} stopColor="#6f7884" stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Circle cx={410} cy={376} r={352} fill="#8a94a0" fillOpacity={0.15} />
      <Path
        fill="#8a94a0"
        fillOpacity={0.2}
        d="M96 536V372H168V300H262V420H318V236H420V372H500V280H596V392H660V336H724V536Z"
      />
      <Path
        fill="none"
        stroke="#4d8af0"
        strokeWidth={12}
        strokeLinecap="round"
        strokeDasharray="2 30"
        d="M250 190C330 90 470 84 560 186"
      />
      <G transform="translate(236 214) scale(1.02)">
        <Path
          fill="#f55f44"
          d="M0 0C-30 -36 -46 -58 -46 -84A46 46 0 0 1 46 -84C46 -58 30 -36 0 0Z"
        />
        <Circle cy={-84} r={18} fill="#fff" />
      </G>
      <G transform="translate(588 214) scale(1.02)">
        <Path
          fill="#47e6b1"
          d="M0 0C-30 -36 -46 -58 -46 -84A46 46 0 0 1 46 -84C46 -58 30 -36 0 0Z"
        />
        <Circle cy={-84} r={18} fill="#fff" />
      </G>
      <Path
        transform="translate(90 236) scale(0.8)"
        opacity={0.35}
        fill="#8a94a0"
        d="M20 60A28 28 0 0 1 24 5A40 40 0 0 1 98 -6A33 33 0 0 1 130 60Z"
      />
      <Path
        transform="translate(630 256) scale(0.62)"
        opacity={0.35}
        fill="#8a94a0"
        d="M20 60A28 28 0 0 1 24 5A40 40 0 0 1 98 -6A33 33 0 0 1 130 60Z"
      />
      <Ellipse cx={410} cy={690} rx={372} ry={24} fill={`url(#${shadow})`} />
      <G transform="translate(128 222) scale(1.21)">
        <Scooter box="#f55f44" lid="#d94a31" />
        <Rider />
      </G>
    </Svg>
  );
}

/**
 * Drawn in the scooter's coordinates, because both stand in one group: the head at 214, -24 lands
 * at about 387, 193 in the scene. Leg and arm are thick lines with round ends, whose middle
 * points, 262 176 and 238 112, are knee and elbow. The arm follows the body to lie across it, and
 * the hand comes last to cover the arm's end.
 */
const Rider = () => (
  <G>
    <Path
      fill="none"
      stroke="#5d5a6e"
      strokeWidth={36}
      strokeLinecap="round"
      strokeLinejoin="round"
      d="M186 150L262 176L250 268"
    />
    <Path fill="#f55f44" d="M230 268H268C284 270 296 280 296 296H230Z" />
    <Path
      fill="#4d8af0"
      d="M150 166C146 110 154 62 176 36C190 20 222 22 232 42C240 60 230 120 220 166C218 172 212 174 206 174H158C153 174 150 171 150 166Z"
    />
    <Path fill={skin} d="M192 -8H222V34C222 44 192 44 192 34Z" />
    <Circle cx={214} cy={-24} r={36} fill={skin} />
    <Path
      fill="#fdd835"
      d="M168 -24C164 -58 190 -80 218 -78C244 -76 258 -58 260 -40L222 -34C218 -22 216 -10 214 2C208 8 190 8 180 2C172 -4 169 -14 168 -24Z"
    />
    <Path
      fill="#e5bf1d"
      d="M214 -40L264 -48C268 -49 272 -45 270 -41C268 -36 262 -33 256 -32L220 -28Z"
    />
    <Path
      fill="none"
      stroke="#3a72cf"
      strokeWidth={28}
      strokeLinecap="round"
      strokeLinejoin="round"
      d="M204 64L238 112L288 78"
    />
    <Circle cx={298} cy={70} r={14} fill={skin} />
  </G>
);
