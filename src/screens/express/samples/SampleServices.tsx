/*
 * Lists fixed extras with checkboxes under a heading that folds the list away. The choice is kept
 * here as ids and reported to no one, so it is forgotten on unmounting. Whether anything is chosen
 * decides if the heading can be pressed, which role it has and whether it shows a chevron.
 */
import { useState } from "react";
import { View } from "react-native";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { CheckBox } from "@/components/fields/CheckBox";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/**
 * A price appears once its service is ticked, grouped by the device's locale: 20000 reads "$
 * 20,000" in US English, and a price of 0 still shows as "$ 0". Ids must differ, since they are
 * both the React key and what is stored as chosen.
 */
const services = [
  { id: 1, name: "Purchase Service", price: 4000 },
  { id: 2, name: "Round Trip", price: 20000 },
  { id: 3, name: "Document Processing", price: 1500 },
  { id: 4, name: "Food Delivery Box", price: 0 },
];

/** What can be added to the sample delivery. The list can only be folded while nothing is. */
export function SampleServices() {
  const [isOpen, setIsOpen] = useState(true);
  // Ids in the order of ticking: 2 and then 1 gives [2, 1], and unticking 2 leaves [1].
  const [chosen, setChosen] = useState<number[]>([]);
  // Boxes can be ticked only while the list is open, so holding it open from then on keeps every
  // chosen service in view.
  const canFold = !chosen.length;
  return (
    <View>
      <TouchableOpacity
        role={canFold ? "button" : undefined}
        disabled={!canFold}
        className="min-h-11 flex-row items-center justify-between bg-muted px-4"
        onPress={() => setIsOpen(!isOpen)}
      >
        <TextProximaSoft code="additional_services" textTransform="uppercase" />
        {canFold && <Icon set="Ionicons" name={isOpen ? "chevron-up" : "chevron-down"} size={18} />}
      </TouchableOpacity>
      {isOpen && (
        <View className="gap-4 p-4">
          {services.map(({ id, name, price }) => {
            const isChosen = chosen.includes(id);
            return (
              <View key={id} className="flex-row items-center justify-between">
                <CheckBox
                  checked={isChosen}
                  label={name}
                  wrapperStyle={{ paddingBottom: 0 }}
                  onChange={(isOn) =>
                    setChosen((former) =>
                      isOn ? [...former, id] : former.filter((one) => one !== id),
                    )
                  }
                />
                {isChosen && <TextProximaSoft>{`$ ${price.toLocaleString()}`}</TextProximaSoft>}
              </View>
            );
          })}
        </View>
      )}
    </View>
  );
}
