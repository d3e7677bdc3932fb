/*
 * Shows a notice in a sheet and reports one of two outcomes: confirmed, along with whether to stop
 * showing it, or closed. Both ticks live in `Notice` and reach the caller only through the confirm
 * button. Nothing here closes the sheet: the caller has to set `visible` to false after either
 * outcome.
 */
import { useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { CheckBox } from "@/components/fields/CheckBox";
import { Sheet } from "@/components/overlays/Sheet";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextSmartBold } from "@/components/text/TextSmartBold";
import { useTranslate } from "@/core/i18n/useTranslate";

interface Props {
  visible: boolean;
  /** What stands between pairs of "**" is bold. */
  title?: string | null;
  /**
   * Left out when null or empty.
   */
  message?: string | null;
  /** Of the payment terms. */
  tc_link?: string | null;
  /**
   * Can be called only while the agreement is ticked; the flag is the second box's state at that
   * press.
   */
  onConfirm(isNeverAgain: boolean): void;
  /** However the sheet is closed else. */
  onReject(): void;
  /**
   * `tc_link` only decides whether the link shows. Pressing it calls this without the address, so
   * opening the terms is up to the caller.
   */
  onLearnMore?(): void;
}

/** The notice on how goods are received, to which the person agrees before ordering. */
export function OrderReceivedConfirmationModal({ visible, onReject, ...props }: Props) {
  // `onReject` goes to the sheet alone, as the notice has no button for refusing.
  const translate = useTranslate();
  return (
    <Sheet open={visible} label={translate("notice")} onClose={onReject}>
      <Notice {...props} />
    </Sheet>
  );
}

function Notice({
  title,
  message,
  tc_link,
  onConfirm,
  onLearnMore,
}: Omit<Props, "visible" | "onReject">) {
  const translate = useTranslate();
  // Ticked from the start, so one press confirms; taking the tick away disables the button.
  const [isAgreed, setIsAgreed] = useState(true);
  // Ticking this does nothing by itself, and it is not reported when the sheet is closed without
  // confirming.
  const [isNeverAgain, setIsNeverAgain] = useState(false);
  return (
    <View className="gap-4 px-4">
      <View className="flex-row items-center gap-2">
        <Icon set="Ionicons" name="information-circle" size={24} className="text-info" />
        <TextProximaSoft role="heading" code="notice" fontSize={18} className="font-bold" />
      </View>
      <TextSmartBold text={title} className="text-muted-foreground" />
      {!!tc_link && (
        <TextProximaSoft role="link" className="py-1 text-info" onPress={onLearnMore}>
          {`${translate("learn_more")}...`}
        </TextProximaSoft>
      )}
      {!!message && <TextSmartBold text={message} />}
      <View>
        <CheckBox
          checked={isAgreed}
          onChange={setIsAgreed}
          label={translate("i_agree_term_and_condiction")}
        />
        <CheckBox
          checked={isNeverAgain}
          onChange={setIsNeverAgain}
          label={translate("do_not_show_this_missage_again")}
        />
      </View>
      <Button
        title="confirm"
        tone="brand"
        disabled={!isAgreed}
        onPress={() => onConfirm(isNeverAgain)}
      />
    </View>
  );
}
