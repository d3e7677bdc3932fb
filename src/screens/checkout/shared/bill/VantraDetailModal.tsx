/*
 * Shows one membership in a sheet, with its name, description and features, and a single button
 * that applies or removes it. The parent owns all the state: it says whether the sheet is open and
 * whether the plan is applied, and hears of a press through the callbacks. Each feature is drawn
 * as its own block, with its use counts and the menus that it concerns.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { Sheet } from "@/components/overlays/Sheet";
import { SheetTitle } from "@/components/text/SheetTitle";
import { Tag } from "@/components/text/Tag";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { MembershipPlan } from "@/screens/store/shared/estimation";

interface Props {
  visible: boolean;
  /**
   * May be missing while nothing is chosen. The sheet then stays shut even if `visible` is true,
   * and the reads below use `?.` because its content is still built.
   */
  vantra?: MembershipPlan;
  isApplied?: boolean;
  onApplyVantra(plan: MembershipPlan): void;
  onUnapplyVantra(): void;
  onRequestClose(): void;
}

/** What a membership covers. */
export function VantraDetailModal({
  visible,
  vantra,
  isApplied = false,
  onApplyVantra,
  onUnapplyVantra,
  onRequestClose,
}: Props) {
  const translate = useTranslate();
  return (
    <Sheet open={visible && !!vantra} label={translate("vantra")} onClose={onRequestClose}>
      <SheetTitle title="vantra" />
      <View className="gap-3 px-4">
        <TextProximaSoft fontSize={18} className="font-bold">
          {vantra?.name}
        </TextProximaSoft>
        {!!vantra?.description && (
          <TextProximaSoft className="text-muted-foreground">{vantra.description}</TextProximaSoft>
        )}
        {vantra?.features?.map((feature, index) => (
          <Feature key={index} {...feature} />
        ))}
        <Button
          title={isApplied ? "remove" : "apply_now"}
          tone={isApplied ? "danger" : "primary"}
          className="mt-2"
          onPress={() => {
            // Removing needs no plan, as the callback takes none. Applying passes the plan on, so
            // it is checked first.
            if (isApplied) onUnapplyVantra();
            else if (vantra) onApplyVantra(vantra);
            // Closes after either choice, without waiting for a result from the callbacks.
            onRequestClose();
          }}
        />
      </View>
    </Sheet>
  );
}

/**
 * One benefit of the plan. The count of what is left arrives under the key `remian`, which has to
 * be matched as it is spelled, and is renamed here.
 */
function Feature({
  name,
  description,
  used,
  remian: remaining,
  menus,
}: NonNullable<MembershipPlan["features"]>[number]) {
  const translate = useTranslate();
  // Testing against null keeps a zero: used 0 and remaining 5 show both counts. A missing count
  // becomes false and is filtered out before joining.
  const uses = [
    used != null && `${translate("used")}: ${used}`,
    remaining != null && `${translate("remain")} ${remaining}`,
  ];
  // The counts need at least one that isn't zero, so 0 and 0 show no line. A menu's type is
  // compared in lower case: "Include" gets the brand tone, and other types the danger tone.
  return (
    <View className="gap-1.5 rounded-xl bg-muted p-3">
      <TextProximaSoft className="font-bold">{name}</TextProximaSoft>
      {!!description && <TextProximaSoft>{description}</TextProximaSoft>}
      {(!!used || !!remaining) && (
        <TextProximaSoft>{uses.filter(Boolean).join("   ")}</TextProximaSoft>
      )}
      {!!menus?.length && (
        <>
          <TextProximaSoft className="font-bold">{`${translate("menus")}:`}</TextProximaSoft>
          {menus.map((menu, index) => (
            <View key={index} className="flex-row items-center gap-3">
              <View className="min-w-0 flex-1">
                <TextProximaSoft>{menu.name}</TextProximaSoft>
                {!!menu.description && (
                  <TextProximaSoft fontSize="small" className="text-muted-foreground">
                    {menu.description}
                  </TextProximaSoft>
                )}
              </View>
              {!!menu.type && (
                <Tag
                  tone={menu.type.toLowerCase() === "include" ? "brand" : "danger"}
                  text={<TextProximaSoft textTransform="capitalize">{menu.type}</TextProximaSoft>}
                />
              )}
            </View>
          ))}
        </>
      )}
    </View>
  );
}
