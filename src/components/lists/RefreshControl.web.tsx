import { type ReactElement, useRef, useState } from "react";
import {
  type GestureResponderEvent,
  Pressable,
  type RefreshControlProps,
  View,
} from "react-native";

import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import { Spinner } from "../layout/tinted";
import { Icon } from "../pictures/Icon";

/** How far the list comes down before letting go refreshes it. */
const enough = 56;

type Props = RefreshControlProps & {
  /** The list, which React Native hands over. */
  children?: ReactElement;
};

const hasMouse = () => matchMedia("(hover: hover) and (pointer: fine)").matches;

/**
 * A browser has no pull to refresh of its own. A finger pulls the list, and sees the sign meanwhile;
 * a mouse presses it at the list's corner.
 */
export function RefreshControl(props: Props) {
  const translate = useTranslate();
  const { refreshing, enabled = true, onRefresh, style, children, progressViewOffset = 8 } = props;
  const isAtCorner = hasMouse();
  const isReady = enabled && !refreshing;
  const start = useRef<{ pageX: number; pageY: number }>(undefined);
  const [pulled, setPulled] = useState(0);

  function follow({ nativeEvent: { touches } }: GestureResponderEvent) {
    const [finger] = touches;
    if (!start.current || !finger) return;
    const down = finger.pageY - start.current.pageY;
    const isSideways = Math.abs(finger.pageX - start.current.pageX) > down;
    // Half of the finger's way, so that the list feels held back.
    setPulled(isSideways ? 0 : Math.min(down / 2, enough * 1.5));
  }

  const button = (
    <Pressable
      role="button"
      aria-label={translate("refresh")}
      aria-busy={refreshing}
      disabled={!isReady}
      className={cn(
        "absolute z-10 size-8 items-center justify-center rounded-full bg-background/80",
        isAtCorner ? "right-2" : "self-center",
        // A finger pulls: what it can't see takes no taps from what lies below.
        !isAtCorner && !refreshing && !pulled && "pointer-events-none opacity-0",
      )}
      style={{ top: progressViewOffset }}
      onPress={onRefresh}
    >
      {refreshing ? (
        <Spinner size={16} className="text-primary" />
      ) : (
        <View style={{ transform: [{ rotate: `${Math.min(pulled / enough, 1) * 360}deg` }] }}>
          <Icon
            set="Ionicons"
            name="refresh"
            size={16}
            className={pulled >= enough ? "text-brand" : "text-muted-foreground"}
          />
        </View>
      )}
    </Pressable>
  );

  return (
    <View
      style={[style, pulled > 0 && { transform: [{ translateY: pulled }] }]}
      onTouchStart={(event) => {
        start.current = isReady && isAtTop(event) ? event.nativeEvent.touches[0] : undefined;
      }}
      onTouchMove={follow}
      onTouchEnd={() => {
        if (pulled >= enough) onRefresh?.();
        setPulled(0);
      }}
      onTouchCancel={() => setPulled(0)}
    >
      {children}
      {button}
    </View>
  );
}

/** Whether the finger is on nothing that would scroll up first. */
function isAtTop({ target, currentTarget }: GestureResponderEvent) {
  const control: unknown = currentTarget;
  let element: unknown = target;
  while (element instanceof Element && element !== control) {
    if (element.scrollTop > 0) return false;
    element = element.parentElement;
  }
  return true;
}
