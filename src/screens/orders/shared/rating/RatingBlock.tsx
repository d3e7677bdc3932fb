/*
 * Draws the card in which one store or driver is judged. The card keeps no state: it shows the
 * opinion it is given and hands the parent a new one on each edit. The driver's card wraps the
 * general one, fixes its name and puts a checkbox for a ban below the comment. Whether that
 * checkbox appears follows from the stars in the same opinion.
 */
import type { ReactNode } from "react";
import { View } from "react-native";

import { RatingInput } from "@/components/choices/RatingInput";
import { CheckBox } from "@/components/fields/CheckBox";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

import { CommentField } from "./CommentField";
import type { Opinion } from "./opinion";

interface Props {
  /** A translation key or a text. */
  name: string;
  image?: string | null;
  /** Of the comment. */
  placeholder: string;
  opinion: Opinion;
  /**
   * Gets the whole opinion and not just the changed part: a tap on 4 stars arrives as rating 4
   * together with the comment as it was.
   */
  onChange(opinion: Opinion): void;
  isReadOnly?: boolean;
  children?: ReactNode;
}

/** How somebody was: stars, and words if one likes. */
export function RatingBlock({
  name,
  image,
  placeholder,
  opinion,
  onChange,
  isReadOnly,
  children,
}: Props) {
  const translate = useTranslate();
  // Serves as the heading and as the label of the stars.
  const title = translate(name);
  return (
    <View className="gap-3 rounded-xl bg-card p-4">
      <View className="flex-row items-center justify-center gap-3">
        {!!image && (
          <NetworkFastImage
            source={{ uri: image, width: 44 }}
            style={{ width: 44, height: 44, borderRadius: 8 }}
          />
        )}
        <TextProximaSoft
          role="heading"
          fontSize="big"
          numberOfLines={2}
          className="shrink font-bold"
        >
          {title}
        </TextProximaSoft>
      </View>
      <RatingInput
        label={title}
        value={opinion.rating}
        disabled={isReadOnly}
        onChange={(rating) => onChange({ ...opinion, rating })}
      />
      <CommentField
        value={opinion.comment}
        placeholder={placeholder}
        isReadOnly={isReadOnly}
        onChange={(comment) => onChange({ ...opinion, comment })}
      />
      {children}
    </View>
  );
}

interface DriverProps extends Pick<Props, "opinion" | "onChange" | "isReadOnly"> {
  hint?: string;
  /**
   * Kept by the parent, so it outlives the checkbox: ticked at 2 stars and then raised to 4, the
   * box disappears but this stays true. Whoever sends the opinion has to check the stars again.
   */
  isBlackListed: boolean;
  onBlackList(isBlackListed: boolean): void;
}

/** The same for the driver, whom a disappointed customer may never want to see again. */
export function DriverRatingBlock({
  hint = "comment_on_delivery_service",
  isBlackListed,
  onBlackList,
  ...props
}: DriverProps) {
  const translate = useTranslate();
  return (
    <RatingBlock {...props} name="driver" placeholder={hint}>
      {!props.isReadOnly && isPoor(props.opinion) && (
        <CheckBox
          checked={isBlackListed}
          label={translate("blacklist_driver")}
          wrapperStyle={{ paddingBottom: 0 }}
          onChange={onBlackList}
        />
      )}
    </RatingBlock>
  );
}

/** Only then may the driver be banned. */
export const isPoor = ({ rating }: Opinion) => rating > 0 && rating < 3;
