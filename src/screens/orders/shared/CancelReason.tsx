import { LabelledText } from "@/components/text/LabelledText";
import { BaseTheme } from "@/components/theme/BaseTheme";

/** Why an order has come to nothing, if anybody has said so. */
export const CancelReason = ({ reason }: { reason?: string | null }) =>
  !!reason && <LabelledText label="reason" value={reason} color={BaseTheme.colors.secondary} />;
