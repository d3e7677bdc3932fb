/*
 * Draws a scooter as a group of SVG shapes, without an Svg of its own, so it has to stand inside
 * one and uses that one's coordinates. Later shapes cover earlier ones, so their order matters:
 * the wheels lie over the fork's line, the body over the wheels, and the lid over the box. The
 * wheels have their centre at 330 and a radius of 54, which puts the ground at 384. The box starts
 * at -2, slightly left of zero. The lid repeats its edges and its corner radius of 14, so the two
 * have to change together.
 */
import { Circle, G, Path, Rect } from "react-native-svg";

/**
 * Shared by the dark parts, from tyres to handlebar, so that they keep one colour.
 */
export const slate = "#464353";

/** The courier's scooter, 464 wide, with its wheels on the ground at 384. */
export const Scooter = ({ box, lid }: { box: string; lid: string }) => (
  <G>
    <Path fill="none" stroke={slate} strokeWidth={15} strokeLinecap="round" d="M334 96L400 326" />
    <Circle cx={92} cy={330} r={54} fill={slate} />
    <Circle cx={92} cy={330} r={31} fill="#e6e8ec" />
    <Circle cx={92} cy={330} r={11} fill={slate} />
    <Circle cx={400} cy={330} r={54} fill={slate} />
    <Circle cx={400} cy={330} r={31} fill="#e6e8ec" />
    <Circle cx={400} cy={330} r={11} fill={slate} />
    <Path
      fill="#009e91"
      d="M150 296H340V318C340 327 333 334 324 334H166C158 334 152 328 151 320Z"
    />
    <Path
      fill="#01c1b2"
      d="M20 276C20 222 60 188 118 188H238C250 188 257 198 253 210L238 266C233 284 243 298 262 298H312C328 298 335 288 333 273L309 112C307 98 315 88 328 88C339 88 346 95 349 106L388 258C396 290 378 312 346 312H152C146 284 122 266 92 266C62 266 38 284 30 310C23 300 20 288 20 276Z"
    />
    <Path
      fill="#009e91"
      d="M330 300C336 262 370 244 404 248C436 252 458 274 462 302C444 282 424 274 398 274C368 274 346 284 330 300Z"
    />
    <Path
      fill="#009e91"
      d="M20 276C20 268 21 260 23 252H150C172 252 186 266 190 288L194 312H152C146 284 122 266 92 266C62 266 38 284 30 310C23 300 20 288 20 276Z"
      opacity={0.55}
    />
    <Circle cx={350} cy={128} r={13} fill="#fdd835" />
    <Path
      fill="none"
      stroke={slate}
      strokeWidth={13}
      strokeLinecap="round"
      strokeLinejoin="round"
      d="M334 96L328 68L296 62"
    />
    <Rect x={112} y={166} width={142} height={26} rx={13} fill={slate} />
    <Rect x={-2} y={46} width={126} height={118} rx={14} fill={box} />
    <Path d="M-2 60A14 14 0 0 1 12 46H110A14 14 0 0 1 124 60V74H-2Z" fill={lid} />
    <Path
      fill="none"
      stroke="#fff"
      strokeWidth={10}
      strokeLinecap="round"
      strokeLinejoin="round"
      d="M44 98H78L44 138H60"
    />
    <Circle cx={78} cy={138} r={6} fill="#fff" />
    <Rect x={30} y={164} width={62} height={26} fill={slate} />
  </G>
);
