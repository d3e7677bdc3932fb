import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { ScrollView, View } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { ImageRatio } from "@/components/ImageRatio";
import { ImageUrlBuilder } from "@/components/ImageUrlBuilder";
import { TextI18n } from "@/components/TextI18n";
import { TextProximaSoft } from "@/components/TextProximaSoft";
import { Spinner } from "@/components/tinted";
import { TouchableOpacity } from "@/components/TouchableOpacity";
import { useContentWidth } from "@/components/useContentWidth";
import type { ScreenProps } from "@/core/navigation";
import { firstMessage } from "@/core/utils/ErrorUtils";

import { HomeContentApi } from "../shared/HomeContentApi";
import { TermsModal } from "./TermsModal";

/** Explains an offer step by step. */
export default function BannerInstructionScreen({ route }: ScreenProps<"BannerInstructionScreen">) {
  const instructionId = route.params.banner.instruction_id ?? "";
  const width = useContentWidth() - 30;
  const { bottom } = useSafeAreaInsets();
  const [isReadingTerms, setIsReadingTerms] = useState(false);
  const { data, error, isPending } = useQuery({
    queryKey: ["banner-instruction", instructionId],
    queryFn: async () =>
      (await HomeContentApi.getBannerInstructionDetail({ instructionId })).data.data,
    retry: false,
  });

  if (isPending) return <Spinner className="flex-1" />;
  if (!data)
    return (
      <View className="flex-1 items-center justify-center p-8">
        <TextProximaSoft role="alert" className="text-center">
          {firstMessage(error)}
        </TextProximaSoft>
      </View>
    );

  const terms = data.terms_and_conditions;
  return (
    <ScrollView
      contentContainerClassName="items-center gap-[15px] pt-[15px]"
      contentContainerStyle={{ paddingBottom: bottom + 15 }}
    >
      {data.steps?.map(({ image }, index) => (
        <Animated.View key={index} entering={FadeIn.delay(800)}>
          <ImageRatio
            source={{ uri: image && ImageUrlBuilder.build(image, { w: 400, q: 90 }) }}
            width={width}
            style={{ borderRadius: 12 }}
          />
        </Animated.View>
      ))}
      {!!terms && (
        <Animated.View entering={FadeIn.delay(2000)} style={{ width, alignItems: "flex-end" }}>
          <TouchableOpacity
            role="button"
            className="min-h-11 justify-center"
            onPress={() => setIsReadingTerms(true)}
          >
            <TextProximaSoft className="text-info">
              <TextI18n code="terms_and_condition" />
            </TextProximaSoft>
          </TouchableOpacity>
        </Animated.View>
      )}
      <TermsModal
        visible={isReadingTerms}
        html={terms ?? ""}
        onClose={() => setIsReadingTerms(false)}
      />
    </ScrollView>
  );
}
