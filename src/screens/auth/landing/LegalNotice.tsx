/*
 * Shows the notice of agreement with a link for each entry of pages, and opens the chosen one in a
 * browser modal inside the app. A press stores the entry in page, which gives the modal its
 * address and its title, and closing the modal empties it again.
 */
import { useState } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { BrowserModal } from "@/components/overlays/BrowserModal";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { API_ENDPOINT } from "@/core/AppConfig";
import { useTranslate } from "@/core/i18n/useTranslate";

/**
 * The const assertion keeps each title as a literal, so it can serve as a translation key, as the
 * link's React key and in the type of the page state. An entry added here gets its link without
 * further changes.
 */
const pages = [
  { title: "terms_and_condition", uri: `${API_ENDPOINT}/page/detail/4` },
  { title: "privacy_policy", uri: `${API_ENDPOINT}/page/detail/33` },
] as const;

/** What a person agrees to by signing in, and where to read it. */
export function LegalNotice() {
  const translate = useTranslate();
  // Tells both which page is open and whether one is. Undefined means closed, so there is no
  // separate flag that could disagree with it.
  const [page, setPage] = useState<(typeof pages)[number]>();
  return (
    <View className="items-center">
      <Paragraph
        code="agreement_notice_term_cond"
        fontSize="small"
        textAlign="center"
        className="text-muted-foreground"
      />
      <View className="flex-row flex-wrap justify-center gap-x-6">
        {pages.map((option) => (
          <TouchableOpacity
            key={option.title}
            accessibilityRole="link"
            className="min-h-11 justify-center"
            onPress={() => setPage(option)}
          >
            <TextProximaSoft
              code={option.title}
              fontSize="small"
              fontWeight="bold"
              className="text-info"
            />
          </TouchableOpacity>
        ))}
      </View>
      <BrowserModal
        visible={!!page}
        uri={page?.uri}
        title={page && translate(page.title)}
        onClose={() => setPage(undefined)}
      />
    </View>
  );
}
