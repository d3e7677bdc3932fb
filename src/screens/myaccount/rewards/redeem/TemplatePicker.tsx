/*
 * Renders the bar in which an amount is chosen and sent off, and the notice that stands in when
 * there is no amount. Both read the same `Templates` object: the list comes from its query, the
 * position is state, and `selected` is looked up from the two on each render. The slider writes
 * the position back through `setPosition`, which brings a new label and price. An empty list makes
 * the picker render nothing and the notice speak; with a filled one it is the other way round.
 */
import type { ReactElement, ReactNode } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { BottomBar } from "@/components/layout/BottomBar";
import { Spinner } from "@/components/layout/tinted";
import { LoadError } from "@/components/lists/LoadError";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";

import { TemplateSlider } from "./TemplateSlider";
import type { Templates } from "./useTemplates";

interface Props {
  templates: Templates;
  heading: ReactNode;
  /** An amount as the chosen one shows, such as "5 entries". */
  toLabel(amount: number): string;
  /** And as it stands at the ends of the slider. */
  toEnd(amount: number): string;
  thumb: ReactElement;
  action: "donate_now" | "redeem_now";
  disabled: boolean;
  onPress(): void;
}

/** Chooses how many points to spend. Nothing where there are no amounts to choose from. */
export function TemplatePicker({
  templates: { list, position, setPosition, selected },
  heading,
  toLabel,
  toEnd,
  thumb,
  action,
  disabled,
  onPress,
}: Props) {
  const translate = useTranslate();
  const [first, last] = [list[0], list.at(-1)];
  // An empty list gives undefined for both. With a single amount both are the same entry, and the
  // slider, which needs two, is left out below.
  if (!first || !last) return null;
  // Undefined when the position lies past the end of a list that got shorter: the price line then
  // goes, and the slider gets an empty label.
  const label = selected && toLabel(selected.amount);
  return (
    <BottomBar>
      {heading}
      {selected && (
        <TextProximaSoft fontSize={16} className="text-center font-bold">
          {label} ={" "}
          <TextProximaSoft className="text-brand">
            {selected.point} {translate("points")}
          </TextProximaSoft>
        </TextProximaSoft>
      )}
      {list.length > 1 && (
        <View className="gap-1 pb-2">
          <View className="flex-row justify-between">
            <TextProximaSoft className="text-muted-foreground">
              {toEnd(first.amount)}
            </TextProximaSoft>
            <TextProximaSoft className="text-muted-foreground">
              {toEnd(last.amount)}
            </TextProximaSoft>
          </View>
          <TemplateSlider
            count={list.length}
            value={position}
            onChange={setPosition}
            label={label ?? ""}
            thumb={thumb}
          />
        </View>
      )}
      <Button title={action} tone="brand" disabled={disabled} onPress={onPress} />
    </BottomBar>
  );
}

/** Why there is nothing to choose: too few points, or no answer yet. */
export function TemplateNotice({ templates: { query, list } }: Pick<Props, "templates">) {
  if (list.length) return null;
  // Reached with an empty list only, so a failed refetch doesn't cover amounts that are already
  // there.
  if (query.error)
    return <LoadError isInline error={query.error} onRetry={() => void query.refetch()} />;
  if (query.isPending) return <Spinner className="p-4" />;
  return (
    <View className="rounded-xl border border-dashed border-warning p-4">
      <TextProximaSoft code="msg_points_below_min_redemption_amt" className="text-center" />
    </View>
  );
}
