/*
 * Shows an inbox message in a sheet, with its picture, title and text, a block for its order if it
 * has one, and a button whose label and effect come from `useInboxAction`. The outer component
 * owns the sheet and the timing of leaving it, and the inner one draws the content. Ways out of
 * the message close the sheet through the parent's `onRequestClose`.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Row } from "@/components/layout/Row";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { Sheet } from "@/components/overlays/Sheet";
import { Icon } from "@/components/pictures/Icon";
import { ImageRatio } from "@/components/pictures/ImageRatio";
import { SheetTitle } from "@/components/text/SheetTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextSmartBold } from "@/components/text/TextSmartBold";
import { useDelay } from "@/core/hooks/useDelay";
import { useLocale } from "@/core/i18n/useLocale";
import { AppUtils } from "@/core/utils/AppUtils";
import { openLink } from "@/platform/openLink";

import type { InboxItem } from "../shared/InboxApi";
import type { InboxDetailProps } from "../shared/InboxDetailModal";
import { OrderSupportBlock } from "./OrderSupportBlock";
import { useInboxAction } from "./useInboxAction";

/** For the sheet to slide away. */
const closingTime = 700;

/** A message, and the button for what it is about. */
export default function InboxDetailSheet({ visible, data, onRequestClose }: InboxDetailProps) {
  const { locale } = useLocale();
  const delay = useDelay();
  const title = AppUtils.getLocaleField(data, "title", locale, data?.title);

  // Closing comes first and `open` about 700 milliseconds later, so that what opens doesn't meet a
  // sheet still sliding away.
  async function leaveFor(open: () => void) {
    onRequestClose();
    await delay(closingTime);
    open();
  }

  // `Message` is mounted only when there is data, so its hooks can count on an item, while the
  // sheet itself stays mounted without one.
  return (
    <Sheet open={visible} onClose={onRequestClose} label={title}>
      {data && (
        <Message
          item={data}
          title={title}
          close={onRequestClose}
          leaveFor={(open) => void leaveFor(open)}
        />
      )}
    </Sheet>
  );
}

interface MessageProps {
  item: InboxItem;
  title?: string;
  close(): void;
  leaveFor(open: () => void): void;
}

function Message({ item, title, close, leaveFor }: MessageProps) {
  const width = useContentWidth();
  const { locale } = useLocale();
  // Gets the plain `close`, without the wait that `leaveFor` adds.
  const { label, isForward, run } = useInboxAction(item, close);
  // The picture and the order block use `? : null` because `&&` would hand an empty text on to the
  // `View`, and React Native accepts text only inside a `Text`.
  return (
    <View className="gap-4">
      {item.image ? <ImageRatio source={{ uri: item.image }} width={width} /> : null}
      <View>
        <SheetTitle title={title ?? ""} />
        <TextSmartBold
          text={AppUtils.getLocaleField(item, "body", locale, item.body)}
          fontSize="big"
          className="px-4 text-muted-foreground"
          onLinkPress={(url) => {
            // The link is opened right after the request to close, without waiting for the sheet.
            close();
            void openLink(url);
          }}
        />
      </View>
      <View className="gap-5 px-4">
        {item.order_no ? <OrderSupportBlock orderNo={item.order_no} leaveFor={leaveFor} /> : null}
        <Button tone="brand" onPress={() => void run()}>
          <Row center className="gap-2">
            <TextProximaSoft code={label} className="font-bold" />
            {isForward && <Icon set="Ionicons" name="arrow-forward" size={18} />}
          </Row>
        </Button>
      </View>
    </View>
  );
}
