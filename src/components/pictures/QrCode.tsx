import type { ReactElement } from "react";
import { View } from "react-native";
import { Path, Svg } from "react-native-svg";
import { encode } from "uqr";

interface Props {
  value: string;
  size?: number;
  color?: string;
  /** Stands in the middle; no more than a fifth of the width stays readable. */
  logo?: ReactElement;
}

/** Always on white, as scanners expect it. Nothing without a value. */
export function QrCode({ value, size = 200, color = "#000000", logo }: Props) {
  if (!value) return null;
  const code = encode(value, { ecc: logo ? "H" : "M", border: 2 });
  const dots = code.data.flatMap((row, y) =>
    row.flatMap((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : [])),
  );
  return (
    <View
      accessible
      role="img"
      aria-label="QR"
      className="items-center justify-center overflow-hidden rounded-lg bg-white"
      style={{ width: size, height: size }}
    >
      <Svg width={size} height={size} viewBox={`0 0 ${code.size} ${code.size}`}>
        <Path d={dots.join("")} fill={color} />
      </Svg>
      {logo && <View className="absolute">{logo}</View>}
    </View>
  );
}
