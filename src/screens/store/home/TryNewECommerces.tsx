import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { showFailure } from "@/components/overlays/feedback";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { request } from "@/core/api/request";
import { useOwnScreen } from "@/core/hooks/useOwnScreen";
import { useSubmit } from "@/core/hooks/useSubmit";

interface Props {
  /** The mini-app that takes the place of the stores. */
  serviceBaseUrl: string;
  /** The service menu leads to the mini-app from now on. */
  reloadServiceList?(): unknown;
}

/** Invites people to the new design of the online shops. */
export function TryNewECommerces({ serviceBaseUrl, reloadServiceList }: Props) {
  const screen = useOwnScreen();
  const { submit, isBusy } = useSubmit();

  const tryIt = () =>
    submit(async () => {
      try {
        await request.post("/api/v1/customer/shop/layout", { layout: "qcom" });
      } catch (error) {
        return showFailure(error);
      }
      void reloadServiceList?.();
      if (await screen.untilOnTop()) screen.replace("AppPortalBrowser", { uri: serviceBaseUrl });
    });

  return (
    <View className="flex-row items-center gap-3 bg-brand px-[15px] py-2.5">
      <TextProximaSoft
        code="try_our_new_e_commerce_design"
        className="flex-1 font-medium text-brand-foreground"
      />
      <Button
        title="try_now"
        size={36}
        tone="primary"
        loading={isBusy}
        onPress={() => void tryIt()}
      />
    </View>
  );
}
