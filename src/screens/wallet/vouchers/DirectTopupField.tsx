/*
 * Draws one text input for each field that the query returns, side by side in a row. It keeps no
 * text of its own: the texts come in through `value`, keyed by field name, and each edit goes out
 * through `onChange` as a whole new record. Until there is data, a failed query gives way to an
 * inline error with a retry.
 */
import { View } from "react-native";

import { Input } from "@/components/fields/Input";
import { LoadError } from "@/components/lists/LoadError";
import { QueryView } from "@/components/lists/QueryView";
import { Skeleton } from "@/components/lists/Skeleton";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

import type { useTopupFields } from "./queries";
import type { AccountValues } from "./VoucherApi";

interface Props {
  fields: ReturnType<typeof useTopupFields>;
  value: AccountValues;
  onChange(value: AccountValues): void;
}

const Bracket = ({ children }: { children: string }) => (
  <TextProximaSoft fontSize={18} className="text-muted-foreground">
    {children}
  </TextProximaSoft>
);

/** Names the account elsewhere that a voucher goes to. */
export function DirectTopupField({ fields, value, onChange }: Props) {
  // Only a failure without data ends here. When an earlier answer is still held, the inputs stay
  // on screen even if a later fetch fails.
  if (fields.error && !fields.data)
    return <LoadError isInline error={fields.error} onRetry={() => void fields.refetch()} />;
  return (
    <QueryView query={fields} skeleton={<Skeleton className="h-[50px]" />}>
      {(list) => (
        <View className="flex-row gap-2.5">
          {list.map(({ name, lable }, index) => {
            // The brackets are mere icons and never become part of the value: the pair `userId`,
            // `zoneId` reads like "123 (45)", while the record holds "123" and "45".
            const isZone = index === 1 && name === "zoneId" && list[0]?.name === "userId";
            return (
              <View key={name} className="flex-1">
                <Input
                  value={value[name]}
                  placeholder={lable ?? name}
                  showClearButton={false}
                  wrapperStyle={{ margin: 0 }}
                  iconLeft={isZone ? <Bracket>(</Bracket> : undefined}
                  iconRight={isZone ? <Bracket>)</Bracket> : undefined}
                  inputProps={{ autoCapitalize: "none", autoCorrect: false }}
                  onChangeText={(text) => onChange({ ...value, [name]: text })}
                />
              </View>
            );
          })}
        </View>
      )}
    </QueryView>
  );
}
