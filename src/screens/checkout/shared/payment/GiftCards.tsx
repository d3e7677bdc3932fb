/*
 * Draws one checkbox row for each prize, with its picture or a gift icon, its name and what
 * remains on it. Nothing is kept here: a press hands the prize to `onPress`, the parent changes
 * its choice, and the new `chosen` comes back as a prop to mark the row.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { CheckBox } from "@/components/fields/CheckBox";
import { Icon } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import { sameId } from "@/core/utils/sameId";
import type { Prize } from "@/screens/store/shared/estimation";

interface Props {
  /**
   * An empty list hides the heading as well as the rows.
   */
  prizes: Prize[];
  /**
   * Undefined while no gift card is in use.
   */
  chosen?: Prize;
  /**
   * Rows can't be pressed while this is true, so the choice can't change through them in that
   * time.
   */
  loading: boolean;
  /** The chosen one is pressed to take it back. */
  onPress(prize: Prize): void;
}

/** The person's gift cards that can pay for this order. */
export function GiftCards({ prizes, chosen, loading, onPress }: Props) {
  // Must stay above the early return: hooks have to run in the same order when the list goes from
  // empty to filled.
  const translate = useTranslate();
  if (!prizes.length) return null;
  return (
    <View className="gap-2">
      <TextProximaSoft role="heading" code="gift_card" fontSize={16} className="font-bold" />
      {prizes.map((prize) => {
        // Compared by id and not by object, because the chosen prize and the list may come from
        // different estimates.
        const isChosen = sameId(prize.id, chosen?.id);
        // The same press chooses a prize and takes it back; the row passes the prize on in both
        // cases and leaves the difference to the parent. A missing `remain` is shown as $ 0.
        return (
          <TouchableOpacity
            key={prize.id}
            role="checkbox"
            aria-checked={isChosen}
            disabled={loading}
            className={cn(
              "flex-row items-center gap-3 rounded-xl border p-3",
              isChosen ? "border-brand" : "border-border",
            )}
            onPress={() => onPress(prize)}
          >
            {prize.image ? (
              <NetworkFastImage
                source={{ uri: prize.image, width: 25, height: 25 }}
                style={{ width: 25, height: 25 }}
              />
            ) : (
              <Icon set="Ionicons" name="gift-outline" size={25} className="text-brand" />
            )}
            <View className="min-w-0 flex-1">
              <TextProximaSoft fontSize="big">{prize.name}</TextProximaSoft>
              {!!prize.description && (
                <TextProximaSoft fontSize="small" className="text-muted-foreground">
                  {prize.description}
                </TextProximaSoft>
              )}
              <TextProximaSoft fontSize="small">
                {`${translate("remain")}: `}
                <TextProximaSoft className="font-bold">{`$ ${prize.remain ?? 0}`}</TextProximaSoft>
              </TextProximaSoft>
            </View>
            {isChosen && <TextProximaSoft code="remove" className="text-destructive" />}
            <Mark isOn={isChosen} />
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

/** The row around it is what is pressed. */
const Mark = ({ isOn }: { isOn: boolean }) => (
  <View pointerEvents="none" aria-hidden>
    <CheckBox round checked={isOn} wrapperStyle={{ paddingBottom: 0 }} />
  </View>
);
