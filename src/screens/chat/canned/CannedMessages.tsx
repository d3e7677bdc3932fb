/*
 * Shows the saved texts of a service in a panel, where a tap hands a text to the parent and
 * buttons delete or add one. The list comes from the query cache, which the deletion here and the
 * saving in the dialog both update, so the panel keeps no copy. Its own state is just whether the
 * dialog is open.
 */
import { useState } from "react";
import { FlatList, Keyboard, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Spinner } from "@/components/layout/tinted";
import { LoadError } from "@/components/lists/LoadError";
import { showFailure } from "@/components/overlays/feedback";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import { sameId } from "@/core/utils/sameId";

import type { CannedMessage } from "../shared/DriverChatApi";
import { useMutateDeleteSaveMessage, useTaxiCannedMessage } from "./cannedMessages";
import { TaxiCreateCannedMessageModal } from "./TaxiCreateCannedMessageModal";

interface Props {
  service?: string;
  onSelect(text: string): void;
  /** True when the dialog for a new one has closed, after which the panel stays. */
  onToggle(isShown: boolean): void;
}

/** Of the person's own. */
const limit = 5;

/** Texts that needn't be typed again. */
export function CannedMessages({ service, onSelect, onToggle }: Props) {
  const translate = useTranslate();
  const { bottom } = useSafeAreaInsets();
  const [isCreating, setIsCreating] = useState(false);
  // Without a `service` the query is off and not loading, so the panel shows the picture for an
  // empty list.
  const { data, error, isLoading, refetch } = useTaxiCannedMessage({ service });
  const remove = useMutateDeleteSaveMessage();
  // Texts that aren't editable don't use up the limit: with four editable ones and ten others the
  // plus button is there, with a fifth editable one it goes. It is also absent until the list has
  // loaded.
  const mayCreate = data && data.messages.filter(({ editable }) => editable).length < limit;

  // One mutation serves the whole list, and `remove.variables` holds the id it was last given.
  // That is how the spinner finds its row, and why the other delete buttons are disabled
  // meanwhile: a second deletion would replace that id.
  const renderItem = ({ item }: { item: CannedMessage }) => (
    <View className="min-h-12 flex-row items-center border-b border-border/60 pl-4">
      <TouchableOpacity
        role="button"
        className="flex-1 justify-center py-3"
        onPress={() => onSelect(item.body)}
      >
        <TextProximaSoft>{item.body}</TextProximaSoft>
      </TouchableOpacity>
      {item.editable !== false && (
        <IconButton
          set="MaterialCommunityIcons"
          icon="minus-circle-outline"
          label={`${translate("delete")} ${item.body}`}
          iconClassName="text-destructive"
          isBusy={remove.isPending && sameId(remove.variables, item.id)}
          disabled={remove.isPending}
          onPress={() => remove.mutate(item.id, { onError: showFailure })}
        />
      )}
    </View>
  );

  // The spinner, the error and the picture stand in for an empty list only, so texts already
  // loaded stay visible when a later refresh fails. With "handled", a tap on a text works at once
  // while the keyboard is open, instead of just closing it.
  return (
    <View className="max-h-[350px] rounded-t-2xl border-t border-border bg-popover">
      <View className="min-h-12 flex-row items-center pl-4">
        <TextProximaSoft className="flex-1 text-muted-foreground">
          {`${translate("your_saved_messages")} (${translate("up_to")} ${limit})`}
        </TextProximaSoft>
        {mayCreate && (
          <IconButton
            set="MaterialCommunityIcons"
            icon="plus-circle-outline"
            label="taxi_create_body_placeholder"
            iconClassName="text-brand"
            disabled={remove.isPending}
            onPress={() => {
              // The dialog's own field takes the focus when it opens.
              Keyboard.dismiss();
              setIsCreating(true);
            }}
          />
        )}
      </View>
      <FlatList
        data={data?.messages}
        keyExtractor={({ id, created_at, updated_at }) => [id, created_at, updated_at].join("-")}
        renderItem={renderItem}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: bottom || 15 }}
        ListEmptyComponent={
          isLoading ? (
            <Spinner className="h-24" />
          ) : error ? (
            <LoadError isInline error={error} onRetry={() => void refetch()} />
          ) : (
            <View className="h-24 items-center justify-center">
              <Icon
                set="MaterialCommunityIcons"
                name="message-bulleted-off"
                size={36}
                className="text-muted-foreground/50"
              />
            </View>
          )
        }
      />
      <TaxiCreateCannedMessageModal
        visible={isCreating}
        service={service}
        onRequestClose={() => {
          // Reached after a successful save as well as when the dialog is dismissed.
          setIsCreating(false);
          onToggle(true);
        }}
      />
    </View>
  );
}
