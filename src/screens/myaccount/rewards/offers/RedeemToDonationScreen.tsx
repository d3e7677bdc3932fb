/*
 * Lists the donees and opens the donation detail for the one that is pressed. Beside the list it
 * loads the donation amounts and builds a single hint from the first of them, which all cards
 * share. The list doesn't wait for that: until an amount is there, the cards appear without the
 * hint.
 */
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { EmptyState } from "@/components/lists/EmptyState";
import { PagedList } from "@/components/lists/PagedList";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslations } from "@/core/i18n/useTranslations";
import type { ScreenProps } from "@/core/navigation";
import type { Donee } from "@/core/store/records";
import { useDoneeList } from "@/screens/gifts/shared/useDoneeList";

import { useGetTemplateRedeem } from "../parts/queries";
import { useScreenRefocus } from "../parts/useScreenRefocus";

/** To whom points can be donated. */
export default function RedeemToDonationScreen({
  navigation,
}: ScreenProps<"RedeemToDonationScreen">) {
  const list = useDoneeList();
  useScreenRefocus(list.reload);
  // The texts are declared at the end of the module, which works because this line runs at render,
  // after the module has loaded.
  const { starting_at } = useTranslations({ locales: startingAtTexts });
  // The list is empty while the points aren't enough for any.
  const least = useGetTemplateRedeem("donation").data?.[0];
  // An amount of 1 with 200 points reads "Starting at just $1 (equivalent to 200 points)." The
  // amount goes in through a function because a dollar sign can have a special meaning in a
  // replacement string, but not in a function's result. Missing points read as 0.
  const hint =
    least &&
    starting_at
      .replace("{amount}", () => `$${least.amount}`)
      .replace("{points}", String(least.point ?? 0));
  return (
    <View className="flex-1 bg-background">
      <PagedList
        list={list}
        idOf={({ id }) => id}
        empty={<EmptyState text="no_charity_n_donation_data" />}
        contentContainerStyle={{ paddingTop: 16 }}
        skeleton="cover"
        renderItem={({ item }) => (
          <DoneeCard
            donee={item}
            hint={hint}
            onPress={() => navigation.navigate("RedeemToDonationDetailScreen", { donee: item })}
          />
        )}
      />
    </View>
  );
}

interface CardProps {
  /**
   * Only name, image and logo are drawn; the parent's onPress passes the whole record to the
   * detail screen.
   */
  donee: Donee;
  /**
   * Undefined while the least amount is unknown, and then the card has one line less.
   */
  hint?: string;
  onPress(): void;
}

/**
 * The logo is pulled up over the lower edge of the picture by its negative margin, so it must come
 * after the picture to lie on top.
 */
function DoneeCard({ donee: { name, image, logo }, hint, onPress }: CardProps) {
  // 56 allows for margin and padding, 16 and 12 at each side. The picture is half as high as it is
  // wide: a content width of 390 gives 334, and a height of 167.
  const width = useContentWidth() - 56;
  return (
    <TouchableOpacity
      role="button"
      className="mx-4 mb-4 gap-1 rounded-2xl border border-border bg-card p-3"
      onPress={onPress}
    >
      <NetworkFastImage
        source={{ uri: image, width: 300 }}
        contentFit="cover"
        style={{ width: "100%", height: width / 2, borderRadius: 8 }}
      />
      <NetworkFastImage
        source={{ uri: logo, width: 80 }}
        contentFit="cover"
        className="-mt-12 ml-3 mb-1 size-20 rounded-full border-4 border-white bg-white"
      />
      <TextProximaSoft
        code="donate_to_x"
        params={{ x: name }}
        fontSize={16}
        className="font-bold"
      />
      {hint && (
        <TextProximaSoft numberOfLines={1} fontSize={13} className="text-muted-foreground">
          {hint}
        </TextProximaSoft>
      )}
    </TouchableOpacity>
  );
}

/** The least that can be donated. */
const startingAtTexts = {
  starting_at: {
    en: "Starting at just {amount} (equivalent to {points} points).",
    km: "ចាប់ពីត្រឹមតែ {amount} (ស្មើនឹង {points} ពិន្ទុ)។",
    fr: "À partir de {amount} seulement (soit {points} points).",
    id: "Mulai dari {amount} saja (setara {points} poin).",
    ja: "わずか{amount}（{points}ポイント相当）から。",
    ko: "단 {amount}부터 ({points}포인트 상당).",
    th: "เริ่มต้นเพียง {amount} (เทียบเท่า {points} คะแนน)",
    vi: "Chỉ từ {amount} (tương đương {points} điểm).",
    zh: "仅需 {amount} 起（相当于 {points} 积分）。",
  },
};
