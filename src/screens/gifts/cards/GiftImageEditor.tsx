/*
 * Shows a card's picture with one button that either adds the person's own or removes it. The
 * component holds no state: the parent owns the picture and learns of each change through
 * onChange.
 */
import { View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { Image } from "@/components/layout/tinted";
import { showFailure } from "@/components/overlays/feedback";
import { Icon } from "@/components/pictures/Icon";
import { pickPhotoData } from "@/platform/photos";

interface Props {
  /** The picture that the card comes with. */
  offered?: string | null;
  /** The person's own, as a data address. */
  picture?: string;
  /**
   * Called with undefined when the person's own picture is removed.
   */
  onChange(picture?: string): void;
}

/** A card's picture, in whose place the person may put their own. */
export function GiftImageEditor({ offered, picture, onChange }: Props) {
  const pick = async () => {
    // A failure is shown right here, and without a picked photo the current picture stays.
    const picked = await pickPhotoData().catch(showFailure);
    if (picked) onChange(picked);
  };
  // The person's own picture wins; removing it brings the offered one back, or the icon if there
  // is none.
  const shown = picture ?? offered;
  return (
    <View className="aspect-[2] w-full items-center justify-center bg-accent">
      {shown ? (
        <Image
          source={{ uri: shown }}
          contentFit={picture ? "contain" : "cover"}
          style={{ width: "100%", height: "100%" }}
        />
      ) : (
        <Icon set="Ionicons" name="gift" size={100} className="text-warning" />
      )}
      <IconButton
        set="Ionicons"
        icon={picture ? "trash" : "camera"}
        label={picture ? "delete" : "select_photo"}
        look="overlay"
        iconClassName="text-destructive"
        className="absolute top-3 right-3"
        onPress={() => (picture ? onChange(undefined) : void pick())}
      />
    </View>
  );
}
