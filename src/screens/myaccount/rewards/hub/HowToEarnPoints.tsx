/*
 * Makes its child pressable and opens a sheet that explains how points are earned. The sheet has
 * two parts with separate sources: a text from a JSON file on the app's link host, and the list of
 * ways to earn from the rewards queries. Each part has its own query and its own `QueryView`, so
 * neither waits for the other. The close button below belongs to neither and is there whatever
 * they show.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";
import { type ReactElement, useState } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { QueryView } from "@/components/lists/QueryView";
import { Sheet } from "@/components/overlays/Sheet";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { recordOf } from "@/core/api/answers";
import { request } from "@/core/api/request";
import { SCHEME_UNIVERSAl_LINK } from "@/core/AppConfig";
import { useTranslate } from "@/core/i18n/useTranslate";
import { AppUtils } from "@/core/utils/AppUtils";

import { earnedLabel } from "../parts/pointsLabel";
import { useGetMyRewardList } from "../parts/queries";

/** Texts by language code. */
interface EarnPointContent {
  title?: object;
  desc?: object;
  footer?: object;
}

/**
 * The text is a file under the universal link's address, so its wording can change without a
 * release of the app.
 */
const address = `${SCHEME_UNIVERSAl_LINK}/app-data/how-to-earn-point.json`;

/**
 * The key names no language because the answer holds the texts for several. The right one is
 * chosen while rendering, so a change of language needs no new request.
 */
const contentQuery = queryOptions({
  queryKey: ["how-to-earn-point"],
  // The request goes out as a guest's. Handing on `signal` lets React Query cancel it when nobody
  // is waiting for the answer any more.
  queryFn: async ({ signal }) =>
    recordOf<EarnPointContent>(await request.get(address, { asGuest: true, signal })),
  refetchOnWindowFocus: false,
});

/** Opens a sheet that tells how points are earned. */
export function HowToEarnPoints({ children }: { children: ReactElement }) {
  const translate = useTranslate();
  const [isOpen, setIsOpen] = useState(false);
  // Shared by the sheet's own dismissal and the button, so both ways out leave the same state.
  const close = () => setIsOpen(false);
  return (
    <>
      <TouchableOpacity role="button" hitSlop={12} onPress={() => setIsOpen(true)}>
        {children}
      </TouchableOpacity>
      <Sheet open={isOpen} onClose={close} label={translate("how_to_collect_points")}>
        <View className="gap-5 px-4 pt-2">
          <Explanation />
          <Button title="close" tone="brand" onPress={close} />
        </View>
      </Sheet>
    </>
  );
}

function Explanation() {
  // The three texts are optional in the answer, so each goes through `getLocaleField` with a
  // fallback. `WaysToEarn` stands outside this `QueryView`; inside, it would appear only after the
  // text had loaded.
  const content = useQuery(contentQuery);
  return (
    <>
      <QueryView query={content}>
        {({ title, desc, footer }) => (
          <View className="gap-1">
            <TextProximaSoft role="heading" fontSize={22} className="font-bold">
              {AppUtils.getLocaleField(title, "")}
            </TextProximaSoft>
            <TextProximaSoft fontSize={17} className="font-bold">
              {AppUtils.getLocaleField(desc, "")}
            </TextProximaSoft>
            <TextProximaSoft fontSize={17}>{AppUtils.getLocaleField(footer, "")}</TextProximaSoft>
          </View>
        )}
      </QueryView>
      <WaysToEarn />
    </>
  );
}

function WaysToEarn() {
  const ways = useGetMyRewardList();
  // An empty list draws nothing, its heading included. The comparison with 0 matters: `list.length
  // &&` alone would yield the number 0, which React Native can't draw outside a text element. The
  // label after the points depends on their number, so 5 points show as "+5" and then the wording
  // that `earnedLabel` picks for 5.
  return (
    <QueryView query={ways}>
      {(list) =>
        list.length > 0 && (
          <View className="gap-4">
            <TextProximaSoft
              role="heading"
              code="how_to_collect_points"
              fontSize={16}
              className="font-bold"
            />
            {list.map(({ key, label, description, point }) => (
              <View
                key={key}
                className="flex-row items-center gap-3 rounded-xl border border-border p-4"
              >
                <View className="flex-1 gap-1">
                  <TextProximaSoft>{label}</TextProximaSoft>
                  {description && (
                    <TextProximaSoft fontSize={13} className="text-muted-foreground">
                      {description}
                    </TextProximaSoft>
                  )}
                </View>
                <TextProximaSoft className="font-bold">
                  +{point} <TextProximaSoft code={earnedLabel(point)} />
                </TextProximaSoft>
              </View>
            ))}
          </View>
        )
      }
    </QueryView>
  );
}
