/*
 * Puts a store's key figures into one flowing text, followed by small icons. Each part appears
 * only if its value is known, and the dots between them depend on what comes next. Someone who
 * picks up sees the preparation time in place of fee and duration. Stores with `using_eticket`
 * show no fee.
 */
import { type StyleProp, type TextStyle, View } from "react-native";

import { Icon } from "@/components/pictures/Icon";
import { NetworkFastImage } from "@/components/pictures/NetworkFastImage";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { StoreRecord } from "@/core/store/records";
import { formatCount, toDollars } from "@/core/utils/format";

interface Props {
  store: StoreRecord;
  fontSize?: number;
  style?: StyleProp<TextStyle>;
  /** For those who pick up: how long it takes to prepare, in place of the delivery. */
  isSelfService?: boolean;
  hideFilterIcons?: boolean;
}

/** What a delivery from the store costs, how long it takes, and how people rate it. */
export function StoreInfoFooter({
  store,
  fontSize = 14,
  style,
  isSelfService = false,
  hideFilterIcons = false,
}: Props) {
  // With a fee, a duration of 25 and a rating of 4.5 the line reads: fee, dot, "~ 25" minutes,
  // dot, stars. Without a rating the second dot goes too.
  const { delivery_fee, delivery_duration, prepare_time, rating, using_eticket } = store;
  // A rating may come as text, so "0" and "0.0" count as unrated just like 0.
  const isRated = rating != null && Number(rating) !== 0;
  const icons = (!hideFilterIcons && store.filter_icons) || [];
  return (
    <View className="flex-row flex-wrap items-center gap-[5px]">
      <TextProximaSoft fontSize={fontSize} className="text-muted-foreground" style={style}>
        {!using_eticket && !isSelfService && delivery_fee != null && (
          <>
            <Fee fee={delivery_fee} size={fontSize} />
            <Dot />
          </>
        )}
        {isSelfService && prepare_time != null && (
          <>
            <TextI18n code="preparation_time" />
            {`: ${prepare_time} `}
            <TextI18n code="mins" />
            {isRated && <Dot />}
          </>
        )}
        {!isSelfService && delivery_duration != null && (
          <>
            {`~ ${delivery_duration} `}
            <TextI18n code="mins" />
            {isRated && <Dot />}
          </>
        )}
        {isRated && <Stars store={store} size={fontSize} />}
        {icons.length > 0 && !using_eticket && <Dot />}
      </TextProximaSoft>
      {icons.map((uri) => (
        <NetworkFastImage
          key={uri}
          source={{ uri, width: 14 }}
          contentFit="contain"
          style={{ width: 14, height: 15 }}
        />
      ))}
    </View>
  );
}

/**
 * The spaces are written out because JSX drops those at the ends of lines, and the dot would stick
 * to its neighbours.
 */
const Dot = () => (
  <>
    {" "}
    <Icon set="Octicons" name="dot-fill" size={9} className="text-brand" />{" "}
  </>
);

/**
 * The number decides, so "0.00" is free as well. A missing fee must be kept out by the caller:
 * `Number(null)` is 0 and would be shown as free.
 */
const Fee = ({ fee, size }: { fee: number | string; size: number }) =>
  Number(fee) === 0 ? (
    <TextI18n code="free_delivery" className="text-destructive" />
  ) : (
    <>
      <Icon set="MaterialCommunityIcons" name="motorbike" size={size + 2} />
      {` ${toDollars(fee)}`}
    </>
  );

/**
 * The count in brackets is left out only when it is unknown.
 */
const Stars = ({ store: { rating, count_rating }, size }: { store: StoreRecord; size: number }) => (
  <>
    <TextProximaSoft className="font-bold text-warning">
      <Icon set="Ionicons" name="star" size={size} className="text-warning" />
      {` ${rating}`}
    </TextProximaSoft>
    {count_rating != null && ` (${formatCount(count_rating)})`}
  </>
);
