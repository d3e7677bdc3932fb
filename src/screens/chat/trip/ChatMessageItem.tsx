/*
 * Draws one message as a row of the sender's picture, the bubbles and the time. `ChatMessageItem`
 * picks the bubbles by the message's fields: one for text, and one for a `path` whose `type`
 * starts as a picture or a video, so text and a picture can stand together. A text bubble keeps
 * its own switch between original and translation, and a video bubble leads to another screen.
 */
import { useState } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Image } from "@/components/layout/tinted";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { showFailure } from "@/components/overlays/feedback";
import { Icon } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import { useMainStackNavigation } from "@/core/navigation";

import type { TripChatMessage } from "../shared/DriverChatApi";
import { MessageTime } from "./MessageTime";
import { useDetectedTranslation } from "./useDetectedTranslation";

// Whatever a message holds or claims, it leaves room for the others.
const tallest = 3; // Times as high as wide.
/**
 * Wrapped lines count too, so a long text without a single line break is cut as well.
 */
const longest = 60; // Lines.

interface Props {
  /** The driver's messages stand on the left. */
  left: boolean;
  /** The sender's picture. */
  profile?: string | null;
  message: TripChatMessage;
  /** Offers to translate the text. */
  detectTranslation: boolean;
}

export function ChatMessageItem({ left, profile, message, detectTranslation }: Props) {
  // A `path` of another type gets no bubble here. `TripChatScreen` takes audio out before it comes
  // to this component.
  const { message: text, type, path, created_at } = message;
  return (
    <View className={cn("items-end gap-2 px-3 py-1.5", left ? "flex-row" : "flex-row-reverse")}>
      <Avatar uri={profile} />
      <View className={cn("shrink gap-1", left ? "items-start" : "items-end")}>
        <View className={cn("gap-2.5", left ? "items-start" : "items-end")}>
          {text ? <TextBubble text={text} left={left} canTranslate={detectTranslation} /> : null}
          {path && type?.startsWith("image/") ? <PictureBubble message={message} /> : null}
          {path && type?.startsWith("video/") ? <VideoBubble message={message} /> : null}
        </View>
        <MessageTime createdAt={created_at} />
      </View>
    </View>
  );
}

/**
 * A null, missing or empty address gives the icon. `self-start` holds the picture at the top,
 * although the row aligns its children at the bottom.
 */
const Avatar = ({ uri }: { uri?: string | null }) => (
  <View className="size-10 items-center justify-center self-start overflow-hidden rounded-full border-2 border-border bg-card">
    {uri ? (
      <NetworkFastImage source={{ uri, width: 40, height: 40 }} className="size-full" />
    ) : (
      <Icon set="Ionicons" name="person" size={20} className="text-muted-foreground" />
    )}
  </View>
);

function TextBubble({
  text,
  left,
  canTranslate,
}: {
  text: string;
  left: boolean;
  canTranslate: boolean;
}) {
  // What the person wants to see, not what is there: the original stays until `translation` has
  // come too.
  const [isTranslated, setIsTranslated] = useState(false);
  const { shouldTranslate, translate, translating, translation } = useDetectedTranslation({ text });

  function toggle() {
    // `isTranslated` keeps its old value for the rest of this call. The first press finds false
    // and no translation, and asks for one; the second finds true and just goes back; a third
    // finds the translation and needs no request.
    setIsTranslated(!isTranslated);
    if (isTranslated || translation) return;
    translate().catch((error: unknown) => {
      // Brings back the label that offers the translation, so the next press tries again.
      setIsTranslated(false);
      showFailure(error);
    });
  }

  const label = isTranslated ? "see_original_text" : "see_translation_text";
  return (
    <View
      className={cn(
        "rounded-2xl border border-border px-3.5 py-2.5",
        left ? "rounded-tl-none bg-card" : "rounded-tr-none bg-brand/15",
      )}
    >
      <Paragraph selectable numberOfLines={longest}>
        {(isTranslated && translation) || text}
      </Paragraph>
      {canTranslate && shouldTranslate && (
        <TouchableOpacity
          role="button"
          disabled={translating}
          hitSlop={10}
          className="self-start pt-1.5"
          onPress={toggle}
        >
          <TextProximaSoft fontSize="small" className="font-bold text-brand">
            {translating ? "..." : <TextProximaSoft code={label} />}
          </TextProximaSoft>
        </TouchableOpacity>
      )}
    </View>
  );
}

/** Nothing shows without the size, which keeps the list from jumping. */
function PictureBubble({ message: { path, width, height } }: { message: TripChatMessage }) {
  const translate = useTranslate();
  const contentWidth = useContentWidth();
  // Zero counts as no size too, which also keeps the division below from a zero width or height.
  // The hooks have to stay above this return.
  if (!width || !height) return null;
  // With a content width of 400 this is 280. A picture of 100 by 1000 would be ten times as high
  // as wide, is held to three times, and gets a height of 840.
  const drawnWidth = contentWidth * 0.7;
  return (
    <View className="overflow-hidden rounded-2xl bg-muted">
      <Image
        source={{ uri: path! }}
        accessibilityLabel={translate("photo")}
        style={{ width: drawnWidth, height: drawnWidth * Math.min(height / width, tallest) }}
      />
    </View>
  );
}

function VideoBubble({ message }: { message: TripChatMessage }) {
  const translate = useTranslate();
  const { mainStackNavigation } = useMainStackNavigation();
  const contentWidth = useContentWidth();
  const { path, thumbnail, width, height } = message;
  // Here it is width by height, so the limit turns round: 100 by 1000 gives 0.1 and is raised to a
  // third, while 600 by 800 keeps its 0.75. Unlike a picture, a video without a size still shows,
  // as 16 by 9.
  const aspectRatio = width && height ? Math.max(width / height, 1 / tallest) : 16 / 9;
  return (
    <TouchableOpacity
      role="button"
      aria-label={translate("play")}
      className="items-center justify-center overflow-hidden rounded-2xl bg-black"
      style={{ width: contentWidth / 2, aspectRatio }}
      onPress={() => mainStackNavigation.navigate("VideoWebviewPlayerScreen", { uri: path! })}
    >
      {thumbnail ? (
        <Image source={{ uri: thumbnail }} className="absolute inset-0 opacity-80" />
      ) : null}
      <Icon set="MaterialIcons" name="play-circle-fill" size={48} color="white" />
    </TouchableOpacity>
  );
}
