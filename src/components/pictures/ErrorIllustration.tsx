/*
 * Draws a fixed scene as vectors, from back to front: a pale backdrop, the ground, three puffs of
 * smoke, the scooter, a person and a warning sign. Each of the last three has its own origin and
 * is moved into place by its group. The ground's upper edge is at 716, which is also the origin of
 * the sign, so the two have to move together.
 */
import { Circle, G, Path, Rect, Svg } from "react-native-svg";

import type { DrawingProps } from "./drawnIcons";
import { Scooter, slate } from "./Scooter";

/**
 * Shared by the neck, the head and both hands of `Person`.
 */
const skin = "#e8a681";

/** A courier whose scooter has broken down. */
export const ErrorIllustration = (props: DrawingProps) => (
  <Svg width={1032.24} height={832.63} viewBox="0 0 1032.24 832.63" {...props}>
    <Path
      fill="#8a94a0"
      fillOpacity={0.16}
      d="M66 716C14 560 60 370 190 270C300 190 350 70 520 60C720 50 800 170 880 280C990 420 1010 580 962 716Z"
    />
    <Rect x={40} y={716} width={950} height={12} rx={6} fill="#a8a8a8" fillOpacity={0.7} />
    <G fill="#a8a8a8">
      <Circle cx={104} cy={600} r={20} fillOpacity={0.9} />
      <Circle cx={66} cy={548} r={27} fillOpacity={0.7} />
      <Circle cx={86} cy={470} r={38} fillOpacity={0.5} />
    </G>
    <G transform="translate(120 218) scale(1.29)">
      <Scooter box={slate} lid="#35323f" />
    </G>
    <G transform="translate(812 284) scale(1.2)">
      <Person />
    </G>
    <G transform="translate(648 716)">
      <Path
        fill="#fdd835"
        stroke="#f55f44"
        strokeWidth={16}
        strokeLinejoin="round"
        d="M-64 -10H64L0 -122Z"
      />
      <Path stroke={slate} strokeWidth={15} strokeLinecap="round" d="M0 -80V-50" />
      <Circle cy={-26} r={8} fill={slate} />
    </G>
  </Svg>
);

/**
 * The body is centred on x = 0, with the shoes' soles at 356: scaled by 1.2 and moved down by 284,
 * they end at about 711, just above the ground at 716. The arms follow the body and the hands
 * follow the head, so that one hand rests on the hip and the other lies over the edge of the head.
 * The mouth turns down because its control points, at -35, are higher than its ends at -30.
 */
const Person = () => (
  <G>
    <Path
      fill="none"
      stroke="#6d6a7e"
      strokeWidth={34}
      strokeLinecap="round"
      d="M-22 150L-30 330M24 150L40 330"
    />
    <Path
      fill="#a8a8a8"
      d="M-62 336H-14V356H-70C-72 346 -68 338 -62 336ZM24 336H62C72 340 78 348 78 356H24Z"
    />
    <Path
      fill="#f7a6b8"
      d="M-46 160V36C-46 10 -28 0 0 0C28 0 46 10 46 36V160C46 168 40 172 32 172H-32C-40 172 -46 168 -46 160Z"
    />
    <Path
      fill="none"
      stroke="#e88aa0"
      strokeWidth={25}
      strokeLinecap="round"
      strokeLinejoin="round"
      d="M38 26L92 -8L50 -62"
    />
    <Path
      fill="none"
      stroke="#e88aa0"
      strokeWidth={25}
      strokeLinecap="round"
      strokeLinejoin="round"
      d="M-40 28L-74 92L-40 128"
    />
    <Path fill={skin} d="M-15 -30H15V4C15 14 -15 14 -15 4Z" />
    <Circle cy={-52} r={36} fill={skin} />
    <Path
      fill="#35323f"
      d="M-38 -52C-42 -84 -20 -100 2 -98C26 -98 42 -80 38 -52C34 -62 26 -70 14 -72C-4 -66 -24 -66 -32 -68C-36 -62 -37 -58 -38 -52Z"
    />
    <Circle cx={44} cy={-68} r={13} fill={skin} />
    <Circle cx={-34} cy={130} r={13} fill={skin} />
    <Circle cx={-12} cy={-50} r={3.6} fill="#35323f" />
    <Circle cx={12} cy={-50} r={3.6} fill="#35323f" />
    <Path
      fill="none"
      stroke="#35323f"
      strokeWidth={4}
      strokeLinecap="round"
      d="M-9 -30C-4 -35 4 -35 9 -30"
    />
  </G>
);
