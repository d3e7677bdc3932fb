/*
 * Builds a card inside a `BackdropModal`, with picture, title, body, footer and close button in
 * one scroll view. The card grows up to a limit taken from the window and scrolls beyond it. Two
 * pieces of state follow the picture, one for when its size is known and one for when it can't be
 * had, and the card animates the changes of layout that result.
 */
import { type ReactNode, useState } from "react";
import {
  type ImageSourcePropType,
  Pressable,
  ScrollView,
  useWindowDimensions,
  View,
} from "react-native";
import Animated, { LinearTransition } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";

import { Icon } from "../pictures/Icon";
import { ImageRatio } from "../pictures/ImageRatio";
import { Paragraph } from "../text/Paragraph";
import { TextProximaSoft } from "../text/TextProximaSoft";
import { BackdropModal } from "./BackdropModal";

/**
 * Taken off both sides to get the picture's width: a window of 390 gives 390 - 2 * 16 = 358. The
 * space around the card comes from `p-4` on the modal, so the two have to change together.
 */
const margin = 16;

interface Props {
  data: {
    /** The address of a remote picture, or a picture of the app's own. */
    image?: string | ImageSourcePropType | null;
    /**
     * A plain string also labels the modal for screen readers; another node is only drawn.
     */
    title?: ReactNode;
    /**
     * A string is set as a `Paragraph`, while a node is drawn as it is and brings its own text
     * style.
     */
    body?: ReactNode;
  };
  /**
   * Lies inside the scroll view, below the text, so it scrolls along with a long body.
   */
  footer?: ReactNode;
  visible?: boolean;
  /** The close button, the backdrop or the back key was pressed. Without it there is no way out. */
  onClose?(): void;
  onShow?(): void;
  /**
   * Replaces only the drawing within the close button. The button itself, with its label and its
   * press, appears only when there is an `onClose`.
   */
  closeIcon?: ReactNode;
  /** Puts the close button at the left. */
  isCloseLeft?: boolean;
}

/** A card with a picture, a title and a text. */
export function DummyInfoModal({
  data: { image, title, body },
  footer,
  visible = false,
  onClose,
  onShow,
  closeIcon = <Icon set="Ionicons" name="close" size={22} className="text-muted-foreground" />,
  isCloseLeft = false,
}: Props) {
  const translate = useTranslate();
  const window = useWindowDimensions();
  // Limits the card's height to the window less this inset and 40: with 800 and 50 that leaves
  // 710.
  const { top } = useSafeAreaInsets();
  // Until the picture reports its size, its box is held at half the window's width, 195 for a
  // window of 390. After that the picture itself sets the height.
  const [isDrawn, setIsDrawn] = useState(false);
  // Keeps the picture that failed and not a mere flag, so a different `image` is tried again by
  // itself. Objects compare by identity, so a source should stay the same object between renders.
  const [missing, setMissing] = useState<unknown>();
  return (
    <BackdropModal
      visible={visible}
      onClose={onClose}
      onShow={onShow}
      backdropOpacity={0.3}
      aria-label={typeof title === "string" ? title : undefined}
      className="p-4"
    >
      <Animated.View layout={LinearTransition.duration(300)}>
        <View
          className="overflow-hidden rounded-lg border border-border bg-background"
          style={{ maxHeight: window.height - top - 40 }}
        >
          <ScrollView
            bounces={false}
            showsVerticalScrollIndicator={false}
            contentContainerClassName="pb-4"
          >
            {!!image && image !== missing && (
              // Keeps the picture's place while it loads, so that the buttons don't jump.
              <View className="bg-muted" style={!isDrawn && { height: window.width / 2 }}>
                <ImageRatio
                  source={typeof image === "string" ? { uri: image } : image}
                  width={window.width - 2 * margin}
                  onSize={() => setIsDrawn(true)}
                  onMissing={() => setMissing(image)}
                />
              </View>
            )}
            <View className="w-full gap-y-4 p-6">
              {!!title && (
                <TextProximaSoft
                  role="heading"
                  className={cn(
                    "text-xl font-bold",
                    onClose && !image && (isCloseLeft ? "pl-6" : "pr-6"),
                  )}
                >
                  {title}
                </TextProximaSoft>
              )}
              {typeof body === "string" ? <Paragraph>{body}</Paragraph> : body}
            </View>
            {footer}
            {onClose && (
              <Pressable
                className={cn(
                  "absolute top-2 h-10 w-10 items-center justify-center rounded-full bg-background/80",
                  isCloseLeft ? "left-2" : "right-2",
                )}
                hitSlop={2}
                role="button"
                aria-label={translate("close")}
                onPress={onClose}
              >
                {closeIcon}
              </Pressable>
            )}
          </ScrollView>
        </View>
      </Animated.View>
    </BackdropModal>
  );
}
