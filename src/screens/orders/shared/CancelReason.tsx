import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { BaseTheme } from "@/components/theme/BaseTheme";

/** Why an order has come to nothing, if anybody has said so. */
export const CancelReason = ({ reason }: { reason?: string | null }) =>
  !!reason && (
    <TextProximaSoft color={BaseTheme.colors.secondary}>
      <TextI18n code="reason" textTransform="capitalize" />
      {`: ${reason}`}
    </TextProximaSoft>
  );
