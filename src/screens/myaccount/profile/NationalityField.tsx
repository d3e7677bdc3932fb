/*
 * Shows the chosen nationality in a box and opens a full list with a search field to change it.
 * The parent holds only the country's id, and the name is looked up in the loaded list. Box and
 * list use the same query, so they read the same cached countries. Choosing a row reports its id
 * and closes the modal.
 */
import { useState } from "react";
import { FlatList, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { SearchField } from "@/components/fields/SearchField";
import { ListRow } from "@/components/lists/ListRow";
import { QueryView } from "@/components/lists/QueryView";
import { Modal } from "@/components/overlays/Modal";
import { SheetTitle } from "@/components/text/SheetTitle";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { type Id, sameId } from "@/core/utils/sameId";

import { ChoiceBox } from "./ChoiceBox";
import { useQueryCountry } from "./CountryApi";

interface Props {
  value?: Id | null;
  onChange(id: Id): void;
}

export function NationalityField({ value, onChange }: Props) {
  const countries = useQueryCountry();
  const [isOpen, setIsOpen] = useState(false);
  // Undefined until the countries have loaded, or if none has this id. The box then shows its
  // label, even though a value is set.
  const chosen = countries.data?.find(({ id }) => sameId(id, value));
  const close = () => setIsOpen(false);

  return (
    <View className="gap-1.5">
      <TextProximaSoft code="nationality" />
      <ChoiceBox label="nationality" value={chosen?.country} onPress={() => setIsOpen(true)} />
      <Modal visible={isOpen} animationType="slide" onRequestClose={close}>
        <Nationalities
          onChoose={(id) => {
            // Hands over the id alone, because the name is found again from the list at the next
            // render.
            onChange(id);
            close();
          }}
          onClose={close}
        />
      </Modal>
    </View>
  );
}

/** Mounted with the modal, so that the search text resets. */
function Nationalities({ onChoose, onClose }: { onChoose(id: Id): void; onClose(): void }) {
  // The view fills the modal up to the screen's edges, so the insets are added by hand: the top
  // one to the page, the bottom one to the end of the list.
  const { top, bottom } = useSafeAreaInsets();
  const [searched, setSearched] = useState("");
  // Finds the text anywhere in the name, whatever its case or outer spaces: " LAND" finds both
  // Finland and Iceland. An empty search keeps the whole list.
  const isFound = ({ country }: { country: string }) =>
    country.toLowerCase().includes(searched.trim().toLowerCase());
  return (
    <View className="flex-1 bg-background" style={{ paddingTop: top }}>
      <SheetTitle title="nationality" onClose={onClose} className="pt-2" />
      <QueryView query={useQueryCountry()}>
        {(list) => (
          <>
            <View className="px-4 pb-2">
              <SearchField value={searched} onChangeText={setSearched} />
            </View>
            <FlatList
              data={list.filter(isFound)}
              keyExtractor={({ id }) => String(id)}
              keyboardShouldPersistTaps="handled"
              contentContainerStyle={{ paddingBottom: bottom }}
              renderItem={({ item }) => (
                <ListRow title={item.country} onPress={() => onChoose(item.id)} />
              )}
            />
          </>
        )}
      </QueryView>
    </View>
  );
}
