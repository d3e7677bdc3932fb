/*
 * Shows the saved methods, each with a toggle for the default and, while editing, a button that
 * removes it. The list query fills the screen and gives the sheet for adding its options, and the
 * PIN check decides between the button that opens this sheet and a notice to set a PIN first. Both
 * are fetched again on focus, so changes made on other screens show up on return. The default is
 * kept apart from the list and matched to a card by its id.
 */
import { useEffect, useState } from "react";
import { ScrollView, View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { BottomBar } from "@/components/layout/BottomBar";
import { Image } from "@/components/layout/tinted";
import { EmptyState } from "@/components/lists/EmptyState";
import { QueryView } from "@/components/lists/QueryView";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import type { PaymentCardList } from "@/core/api/payments";
import { useOnFocus } from "@/core/hooks/useOnFocus";
import type { ScreenProps } from "@/core/navigation";
import { sameId } from "@/core/utils/sameId";

import { AlertSetPin } from "../shared/pin/AlertSetPin";
import { usePaymentPinIsSetApi } from "../shared/pin/usePaymentPinIsSetApi";
import { AddMethodSheet } from "../shared/ways/AddMethodSheet";
import { useCardListApi } from "../shared/ways/useCardListApi";
import { useDefaultPayment } from "../shared/ways/useDefaultPayment";
import { SavedMethod } from "./SavedMethod";
import { useRemoveMethod } from "./useRemoveMethod";

/** The person's saved cards and accounts. */
export default function PaymentMethodHomeScreen({
  route: { params },
  navigation,
}: ScreenProps<"PaymentMethodHomeScreen">) {
  const list = useCardListApi();
  const pin = usePaymentPinIsSetApi();
  const { defaultPayment, setDefaultPayment } = useDefaultPayment();
  // The params can ask for the sheet from the start, but it stays hidden until `list.data` is
  // there to supply its options.
  const [isAdding, setIsAdding] = useState(!!params?.isAddNewCard);
  // Reaches the rows as the presence of `onRemove`, so the delete buttons come and go on all cards
  // together.
  const [isEditing, setIsEditing] = useState(false);
  // One status serves all rows, which is why it is shown once at the end of the screen and not in
  // each card.
  const { remove, status } = useRemoveMethod();

  useOnFocus(() => {
    void pin.refetch();
    void list.refetch();
  });
  useEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <IconButton
          set="Ionicons"
          icon="settings-outline"
          label="payment_method_preferences"
          onPress={() => navigation.navigate("PaymentMethodSettingScreen")}
        />
      ),
    });
  }, [navigation]);

  // Compared with `false` because the value is undefined as long as the check has no answer. That
  // doesn't count as lacking a PIN, so the button for adding is shown meanwhile.
  const lacksPin = !list.isPending && pin.data === false;
  const setPin = () =>
    navigation.navigate("PaymentMethodSetPinScreen", { onBack: () => void pin.refetch() });

  // Used as the child of `QueryView`, so it works on a list that is there. When that list is
  // empty, the server's panel may supply text and picture; the button for editing is left out, as
  // there is nothing to edit.
  const show = ({ data: cards, payment_panel }: PaymentCardList) => (
    <ScrollView contentContainerClassName="grow gap-2.5 p-4">
      {lacksPin && <AlertSetPin onPress={setPin} />}
      {cards.length > 0 ? (
        <View className="flex-row items-center justify-between">
          <TextProximaSoft
            code="your_saved_payment_method"
            className="flex-1 text-muted-foreground"
          />
          <Button
            title={isEditing ? "done" : "edit"}
            tone="secondary"
            size={44}
            onPress={() => setIsEditing(!isEditing)}
          />
        </View>
      ) : (
        <EmptyState
          text={payment_panel?.title ?? "msg_empty_payment_method_list"}
          picture={
            payment_panel?.image ? (
              <Image
                source={{ uri: payment_panel.image }}
                contentFit="contain"
                style={{ width: 120, height: 120 }}
              />
            ) : undefined
          }
        />
      )}
      {cards.map((card) => (
        <SavedMethod
          key={card.id}
          card={card}
          isDefault={defaultPayment?.type === "card" && sameId(defaultPayment.data.id, card.id)}
          onDefault={(isOn) =>
            void setDefaultPayment(isOn ? { type: "card", data: card } : undefined)
          }
          onRemove={isEditing ? () => void remove(card) : undefined}
        />
      ))}
    </ScrollView>
  );

  // The sheet and the status are siblings of `QueryView`, so they don't depend on what it shows
  // for the list.
  return (
    <View className="flex-1 bg-background">
      <View className="flex-1">
        <QueryView query={list}>{show}</QueryView>
      </View>
      {!lacksPin && (
        <BottomBar>
          <Button title="add_bank_or_card" tone="brand" onPress={() => setIsAdding(true)} />
        </BottomBar>
      )}
      <AddMethodSheet
        visible={isAdding && !!list.data}
        options={list.data?.settings ?? {}}
        cardParams={{ nextScreen: "HomeScreen", nextScreenParam: null }}
        onClose={() => setIsAdding(false)}
        onLinked={() => void list.refetch()}
      />
      <SubmitStatus {...status} />
    </View>
  );
}
