/*
 * Turns touches, arrow keys and accessibility actions into whole positions from 0 to `count - 1`.
 * All of them end in `choose`, which clamps and reports only a change. The parent holds the value;
 * kept here are just the measured width and the place of the finger. During a drag the thumb
 * follows the finger freely, and letting go drops it onto the reported position.
 */
import { type ReactElement, useState } from "react";
import { type GestureResponderEvent, View } from "react-native";

interface Props {
  /** Of the positions, two at least. */
  count: number;
  value: number;
  onChange(value: number): void;
  /** What is chosen, for people who listen. */
  label: string;
  /** As wide as `thumbSize`. */
  thumb: ReactElement;
}

export const thumbSize = 44;

const steps: Record<string, number> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

/** Chooses one of a few positions by dragging, which snaps to the nearest, or by a tap. */
export function TemplateSlider({ count, value, onChange, label, thumb }: Props) {
  const [width, setWidth] = useState(0);
  /** Where the finger holds the thumb, from 0 to 1. */
  const [held, setHeld] = useState<number>();
  const last = count - 1;
  // How far the thumb's left edge can travel: a width of 300 leaves 256. The floor of 1 keeps
  // `follow` from dividing by zero or less before the layout is known.
  const room = Math.max(1, width - thumbSize);
  const share = held ?? Math.min(value, last) / last;

  const choose = (position: number) => {
    const next = Math.min(last, Math.max(0, position));
    if (next !== value) onChange(next);
  };
  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    // Taking off half a thumb puts its middle under the finger: at a width of 300, x = 150 gives
    // 128 / 256 = 0.5, which is position 2 of five. The inner views take no touches, so x counts
    // from the track's own edge.
    const next = Math.min(1, Math.max(0, (nativeEvent.locationX - thumbSize / 2) / room));
    setHeld(next);
    choose(Math.round(next * last));
  };
  /** Arrow keys, in browsers only. */
  const keys = {
    onKeyDown: ({ key }: { key: string }) => choose(value + (steps[key] ?? 0)),
  };
  const release = () => setHeld(undefined);

  return (
    <View
      accessible
      role="slider"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={last}
      aria-valuenow={value}
      aria-valuetext={label}
      accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
      onAccessibilityAction={({ nativeEvent }) =>
        choose(value + (nativeEvent.actionName === "increment" ? 1 : -1))
      }
      tabIndex={0}
      {...keys}
      className="w-full justify-center"
      style={{ height: thumbSize }}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={follow}
      onResponderMove={follow}
      onResponderRelease={release}
      onResponderTerminate={release}
    >
      <View pointerEvents="none" className="h-3.5 overflow-hidden rounded-full bg-muted">
        <View
          className="h-full rounded-full bg-brand"
          style={{ width: share * room + thumbSize / 2 }}
        />
      </View>
      <View pointerEvents="none" className="absolute" style={{ left: share * room }}>
        {thumb}
      </View>
    </View>
  );
}
