import { cloneElement, type PropsWithChildren, type ReactElement, useRef, useState } from "react";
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
  children?: ReactElement<PropsWithChildren>;
};

/**
 * A browser has no pull to refresh of its own. A finger pulls the list; a mouse presses the button
 * at its top, which scrolls away with it.
 */
export function RefreshControl(props: Props) {
  const translate = useTranslate();
  const { refreshing, enabled = true, onRefresh, style, children, progressViewOffset } = props;
  // Over a picture the button takes no room, and shows while it is of use.
  const isOver = progressViewOffset !== undefined;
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
        "h-8 items-center justify-center",
        isOver && "absolute z-10 self-center rounded-full bg-background/80 px-2",
        isOver && !refreshing && !pulled && "opacity-0",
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
      {isOver && button}
      {isOver || !children
        ? children
        : cloneElement(children, undefined, button, children.props.children)}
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
