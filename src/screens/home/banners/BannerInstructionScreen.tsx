/*
 * Loads the instruction that belongs to a banner and shows its steps as a column of pictures, with
 * a link to the terms at the end. The screen takes the id from the route's banner and leaves
 * waiting and failure to QueryView. Once there is an answer, the inner component draws it and
 * holds whether the terms are open.
 */
import { queryOptions, useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { ScrollView } from "react-native";
import Animated, { FadeIn } from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { useContentWidth } from "@/components/layout/useContentWidth";
import { QueryView } from "@/components/lists/QueryView";
import { ImageRatio } from "@/components/pictures/ImageRatio";
import { ImageUrlBuilder } from "@/components/pictures/ImageUrlBuilder";
import { TextI18n } from "@/components/text/TextI18n";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { recordOf } from "@/core/api/answers";
import { type BannerInstruction, HomeContentApi } from "@/core/api/HomeContentApi";
import type { ScreenProps } from "@/core/navigation";
import type { Id } from "@/core/utils/sameId";

import { TermsModal } from "./TermsModal";

/**
 * The id becomes text in the key, so 5 and "5" share one cache entry.
 */
const instructionQuery = (instructionId: Id) =>
  queryOptions({
    queryKey: ["banner-instruction", String(instructionId)],
    // The signal goes on to the request, so the query can cancel it when nobody needs the answer
    // any more. recordOf then takes the record out of the response's data.
    queryFn: async ({ signal }) =>
      recordOf<BannerInstruction>(
        (await HomeContentApi.getBannerInstructionDetail({ instructionId }, signal)).data,
      ),
  });

/** Explains an offer step by step. */
export default function BannerInstructionScreen({ route }: ScreenProps<"BannerInstructionScreen">) {
  const instruction = useQuery(instructionQuery(route.params.banner.instruction_id ?? ""));
  return (
    <QueryView query={instruction}>{(found) => <Instruction instruction={found} />}</QueryView>
  );
}

/**
 * Separate from the screen because it needs a loaded instruction. Its state begins when the answer
 * is there.
 */
function Instruction({ instruction }: { instruction: BannerInstruction }) {
  // Leaves 15 on either side of the centred pictures, the same as the gap between them.
  const width = useContentWidth() - 30;
  const { bottom } = useSafeAreaInsets();
  const [isReadingTerms, setIsReadingTerms] = useState(false);
  // Both may be missing: without steps no picture is drawn, and without terms the link is left
  // out.
  const { steps, terms_and_conditions: terms } = instruction;
  // The pictures fade in together after 800 ms and the link to the terms after 2000 ms, so it
  // follows them. The bottom inset is added to the padding, so with an inset of 34 the content
  // ends 49 above the edge. The terms modal is mounted from the start and gets empty text when
  // there are none.
  return (
    <ScrollView
      contentContainerClassName="items-center gap-[15px] pt-[15px]"
      contentContainerStyle={{ paddingBottom: bottom + 15 }}
    >
      {steps?.map(({ image }, index) => (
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
