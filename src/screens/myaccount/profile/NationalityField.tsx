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
  const { top } = useSafeAreaInsets();
  const countries = useQueryCountry();
  const [isOpen, setIsOpen] = useState(false);
  const [searched, setSearched] = useState("");
  const chosen = countries.data?.find(({ id }) => sameId(id, value));
  const close = () => {
    setIsOpen(false);
    setSearched("");
  };

  return (
    <View className="gap-1.5">
      <TextProximaSoft code="nationality" />
      <ChoiceBox label="nationality" value={chosen?.country} onPress={() => setIsOpen(true)} />
      <Modal visible={isOpen} animationType="slide" onRequestClose={close}>
        <View className="flex-1 bg-background" style={{ paddingTop: top }}>
          <SheetTitle title="nationality" onClose={close} className="pt-2" />
          <QueryView query={countries}>
            {(list) => (
              <>
                <View className="px-4 pb-2">
                  <SearchField value={searched} onChangeText={setSearched} />
                </View>
                <FlatList
                  data={list.filter(({ country }) =>
                    country.toLowerCase().includes(searched.trim().toLowerCase()),
                  )}
                  keyExtractor={({ id }) => String(id)}
                  keyboardShouldPersistTaps="handled"
                  // A modal also lies under Android's navigation bar.
                  contentContainerClassName="pb-12"
                  renderItem={({ item }) => (
                    <ListRow
                      title={item.country}
                      onPress={() => {
                        onChange(item.id);
                        close();
                      }}
                    />
                  )}
                />
              </>
            )}
          </QueryView>
        </View>
      </Modal>
    </View>
  );
}
