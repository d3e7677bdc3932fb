/*
 * Shows the emergency contacts and lets the person add, edit and delete them. Both save and remove
 * hand `change` a function that makes the next list from the loaded one; `change` stores the
 * result and allows one change at a time. `edited` drives the sheet: a listed contact opens it for
 * editing, `nobody` for adding, and undefined closes it. A new or changed list reaches the screen
 * through the query, which useStoreContacts has loaded again.
 */
import { useRef, useState } from "react";
import { ScrollView, View } from "react-native";

import { IconButton } from "@/components/buttons/IconButton";
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { EmptyState } from "@/components/lists/EmptyState";
import { LoadError } from "@/components/lists/LoadError";
import { QueryView } from "@/components/lists/QueryView";
import { confirm, inform, showFailure } from "@/components/overlays/feedback";
import { Sheet } from "@/components/overlays/Sheet";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { StyleHelper } from "@/components/theme/StyleHelper";
import { useTranslate } from "@/core/i18n/useTranslate";
import { firstMessage } from "@/core/utils/ErrorUtils";

import { ContactForm } from "./ContactForm";
import {
  type EmergencyContact,
  useEmergencyContacts,
  useStoreContacts,
} from "./EmergencyContactApi";

/**
 * The button for adding shows with none, one or two contacts and goes away at the third.
 */
const most = 3;
/**
 * Its empty id is what `save` reads as "new". As an object it is truthy, so setting it as `edited`
 * opens the sheet.
 */
const nobody: EmergencyContact = { id: "", contact_name: "", contact_phone: "" };

/** Whom to turn to in an emergency. The server only takes the whole list, so changes go one by one. */
export default function EmergencyScreen() {
  const translate = useTranslate();
  const query = useEmergencyContacts();
  const store = useStoreContacts();
  // A ref changes at once, whereas isBusy waits for the next render, so a second press in between
  // is still turned away. It also covers the time in which the confirmation is open and nothing is
  // being stored yet.
  const isChanging = useRef(false);
  const [edited, setEdited] = useState<EmergencyContact>();
  // A change that builds on an old list would undo the one before.
  const isBusy = store.isPending || query.isFetching;

  /**
   * Tells whether the list was changed.
   * @param toNext May ask the person first, and gives nothing when they refuse.
   */
  async function change(
    toNext: (list: EmergencyContact[]) => Promise<EmergencyContact[] | undefined>,
  ) {
    // Without a loaded list there is nothing to build on, and storing would replace contacts that
    // the app has not seen. The false that comes back leaves the sheet open in `save`.
    if (!query.data || isBusy || isChanging.current) return false;
    isChanging.current = true;
    try {
      const next = await toNext(query.data);
      // An empty list is truthy, so deleting the last contact is stored as well; undefined alone
      // means no change. A failed store rejects here and goes on to the caller's own handler.
      if (next) await store.mutateAsync(next);
      return !!next;
    } finally {
      // Runs after a refusal or a failure too, or else one failed change would block the later
      // ones until the screen is opened anew.
      isChanging.current = false;
    }
  }

  // With an id, the contact of that id is replaced in its place; without one, the contact goes to
  // the end. From [A, B], saving B gives [A, new B], and saving a new C gives [A, B, C]. The sheet
  // closes after a successful store, so a failure leaves the form open with what was typed.
  const save = (contact: EmergencyContact) =>
    change(async (list) =>
      contact.id ? list.map((one) => (one.id === contact.id ? contact : one)) : [...list, contact],
    ).then(
      (isSaved) => isSaved && setEdited(undefined),
      (failure) => inform({ title: firstMessage(failure) ?? "msg_estimate_unknown_error" }),
    );

  const remove = ({ contact_phone: phone }: EmergencyContact) =>
    change(async (list) => {
      const isSure = await confirm({
        title: "are_you_sure_want_to_delete_contact",
        text: "this_contact_will_remove_from_your_contact_list",
        action: "yes",
        isDestructive: true,
      });
      // Refusing gives undefined instead of the unchanged list, so that `change` sends nothing.
      return isSure ? list.filter(({ contact_phone }) => contact_phone !== phone) : undefined;
    }).catch(showFailure);

  // An error comes before the contacts: when a reload fails, LoadError takes the place of a list
  // that was already there, and no change can be started from it. The index is part of each row's
  // key because equal contacts share an id. The form is keyed by id, so another contact gets a
  // fresh form.
  return (
    <View className="flex-1 bg-background">
      {query.isError ? (
        <LoadError error={query.error} onRetry={() => void query.refetch()} />
      ) : (
        <QueryView query={query}>
          {(contacts) => (
            <>
              <ScrollView contentContainerClassName="gap-4 p-4 pb-24">
                {!contacts.length && <EmptyState text="add_emergency_contact" />}
                {contacts.map((contact, index) => (
                  <View
                    key={`${contact.id} ${index}`}
                    className="flex-row items-center rounded-xl bg-card py-3 pr-1 pl-4"
                  >
                    <View className="min-w-0 flex-1">
                      <TextProximaSoft fontSize={18} className="font-bold">
                        {contact.contact_name}
                      </TextProximaSoft>
                      <TextProximaSoft>{contact.contact_phone}</TextProximaSoft>
                    </View>
                    <IconButton
                      set="Ionicons"
                      icon="pencil"
                      label="edit"
                      size={18}
                      disabled={isBusy}
                      onPress={() => setEdited(contact)}
                    />
                    <IconButton
                      set="Ionicons"
                      icon="trash"
                      label="delete"
                      size={18}
                      iconClassName="text-destructive"
                      disabled={isBusy}
                      onPress={() => void remove(contact)}
                    />
                  </View>
                ))}
              </ScrollView>
              {contacts.length < most && (
                <TouchableOpacity
                  role="button"
                  aria-label={translate("add_emergency_contact")}
                  disabled={isBusy}
                  className="absolute right-5 bottom-8 size-[45px] items-center justify-center rounded-full bg-brand"
                  style={StyleHelper.shadow(5)}
                  onPress={() => setEdited(nobody)}
                >
                  <Icon set="Ionicons" name="add" size={25} color="white" />
                </TouchableOpacity>
              )}
            </>
          )}
        </QueryView>
      )}
      <Sheet
        open={!!edited}
        label={translate("add_emergency_contact")}
        onClose={() => setEdited(undefined)}
      >
        {edited && (
          <ContactForm
            key={edited.id}
            contact={edited}
            isSaving={isBusy}
            onSave={(contact) => void save(contact)}
          />
        )}
      </Sheet>
    </View>
  );
}
