/*
 * Shows the categories as radio buttons in a modal near the lower edge, headed by a choice for all
 * of them. The selection lives in the `categories` object, not here: a press writes to it and then
 * asks the parent to close. Loaded categories stay in view while a spinner or an error with a
 * retry stands below them, so one can be chosen before loading ends.
 */
import { ScrollView, useWindowDimensions, View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Spinner } from "@/components/layout/tinted";
import { LoadError } from "@/components/lists/LoadError";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { TextTranslator } from "@/components/text/TextTranslator";
import { useTranslate } from "@/core/i18n/useTranslate";
import { sameId } from "@/core/utils/sameId";

import type { MenuCategory } from "../shared/catalogueRecords";
import type { Categories } from "../shared/menu/useCategory";

interface Props {
  visible: boolean;
  /**
   * Holds the list, the selected category and the state of loading; this component keeps no copy.
   */
  categories: Categories;
  onRequestClose(): void;
}

/** A menu's categories, with how much there is in each. */
export function CategorySelector({ visible, categories, onRequestClose }: Props) {
  // Undefined stands for all categories, which is why the first radio button is checked by
  // `!selected`.
  const { category: selected, error } = categories;
  const translate = useTranslate();
  // The box takes at most 60% of the window, such as 480 of 800, and scrolls beyond that; reading
  // the height from the hook keeps this right after a rotation.
  const { height } = useWindowDimensions();
  // Called without an argument it clears the selection, which is how the first row chooses all.
  // Closing is left to the parent, since `visible` comes from there.
  const choose = (category?: MenuCategory) => {
    categories.setCategory(category);
    onRequestClose();
  };
  const lookOf = (isSelected: boolean) => (isSelected ? "text-brand" : "text-foreground");
  return (
    <BackdropModal
      visible={visible}
      onClose={onRequestClose}
      backdropOpacity={0.2}
      aria-label={translate("category")}
      className="justify-end px-[30px] pb-20"
    >
      <View
        className="overflow-hidden rounded-[15px] border border-border bg-popover"
        style={{ maxHeight: height * 0.6 }}
      >
        <ScrollView showsVerticalScrollIndicator={false} role="radiogroup">
          <TouchableOpacity
            role="radio"
            aria-checked={!selected}
            className="min-h-12 justify-center px-5"
            onPress={() => choose()}
          >
            <TextProximaSoft numberOfLines={1} fontSize="big" className={lookOf(!selected)}>
              {translate("all").toUpperCase()}
            </TextProximaSoft>
          </TouchableOpacity>
          {categories.list.map((category) => {
            // Compared by id, so a category object that was loaded anew still matches the selected
            // one.
            const isSelected = sameId(category.id, selected?.id);
            return (
              <TouchableOpacity
                key={category.id}
                role="radio"
                aria-checked={isSelected}
                className="min-h-12 flex-row items-center gap-3 px-5"
                onPress={() => choose(category)}
              >
                <TextTranslator
                  item={category}
                  prefix="name"
                  defaultValue={category.name_en}
                  fontSize="big"
                  className={`flex-1 ${lookOf(isSelected)}`}
                />
                <TextProximaSoft className="text-brand">{category.count_active}</TextProximaSoft>
              </TouchableOpacity>
            );
          })}
          {categories.isLoading && <Spinner className="h-12" />}
          {error && <LoadError isInline error={error} onRetry={categories.retry} />}
        </ScrollView>
      </View>
    </BackdropModal>
  );
}
