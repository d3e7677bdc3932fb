/*
 * Draws one withdrawal as a card: date and status on top, then the amount asked for, and the
 * approved amount and a note when there are any.
 */
import { View } from "react-native";

import { LabelledRow } from "@/components/text/LabelledRow";
import { Tag, type TagTone } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import type { WithdrawalRecord } from "../shared/WalletApi";

/**
 * Keyed by plain string, so a status not listed here yields undefined as its tone, while its text
 * is still shown.
 */
const tones: Record<string, TagTone> = {
  submitted: "warning",
  approved: "brand",
  declined: "danger",
};

export function WithdrawalHistoryItem({
  item: { date, request, approve, description, status },
}: {
  item: WithdrawalRecord;
}) {
  // The double negation turns a null or a numeric 0 into false, which React Native skips; a bare 0
  // would be rendered as text outside a text component and throw.
  return (
    <View className="mx-4 mb-2.5 gap-2 rounded-xl border border-border bg-card p-3.5">
      <View className="flex-row items-center justify-between">
        <TextProximaSoft className="text-muted-foreground">{date}</TextProximaSoft>
        <Tag tone={tones[status]} text={status} />
      </View>
      <LabelledRow isStrong label="requested" value={`$ ${request ?? ""}`} />
      {!!approve && <LabelledRow isStrong label="approved" value={`$ ${approve}`} />}
      {!!description && (
        <View className="rounded-md bg-muted/50 p-2.5">
          <TextProximaSoft fontSize="small">{description}</TextProximaSoft>
        </View>
      )}
    </View>
  );
}
