import { View } from "react-native";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import type { WithdrawalRecord } from "../shared/WalletApi";

const colors: Record<string, string> = {
  submitted: "#EDB200",
  approved: "#00C1B2",
  declined: "darkred",
};

export function WithdrawalHistoryItem({
  item: { date, request, approve, description, status },
}: {
  item: WithdrawalRecord;
}) {
  const color = colors[status];
  return (
    <View className="mx-4 mb-2.5 gap-2 rounded-xl border border-border bg-card p-3.5">
      <View className="flex-row items-center justify-between">
        <TextProximaSoft className="text-muted-foreground">{date}</TextProximaSoft>
        <View className="rounded-full px-3 py-1" style={{ backgroundColor: color }}>
          <TextProximaSoft code={status} fontSize={13} className={color && "text-white"} />
        </View>
      </View>
      <Line name="requested" amount={request} />
      {!!approve && <Line name="approved" amount={approve} />}
      {!!description && (
        <View className="rounded-md bg-muted/50 p-2.5">
          <TextProximaSoft fontSize="small">{description}</TextProximaSoft>
        </View>
      )}
    </View>
  );
}

const Line = ({ name, amount }: { name: "requested" | "approved"; amount?: string | null }) => (
  <View className="flex-row justify-between">
    <TextProximaSoft code={name} />
    <TextProximaSoft className="font-bold">{`$ ${amount ?? ""}`}</TextProximaSoft>
  </View>
);
