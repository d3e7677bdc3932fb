/*
 * Changes or deletes the saved address that the route brings along. Both actions pass through
 * send, which submits a task and, once it succeeds, starts a reload of the address book and closes
 * the screen. The delete button sits in the header, so it is set through the navigation options
 * and not drawn with the form.
 */
import { useEffect, useEffectEvent } from "react";

import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { confirm } from "@/components/overlays/feedback";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { Icon } from "@/components/pictures/Icon";
import { HeaderTitle } from "@/components/text/HeaderTitle";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { ScreenProps } from "@/core/navigation";
import type { DeliveryAddress } from "@/core/store/records";

import { toWhatsapp } from "../editor/storedAddress";
import { deleteAddress } from "../shared/deleteAddress";
import { PlaceApi } from "../shared/PlaceApi";
import { movePlaceInCart } from "../shared/placeInCart";
import { reloadAddressBook } from "../shared/useAddressBook";
import { DeliveryAddressForm } from "./DeliveryAddressForm";
import { useDeliveryAddressForm } from "./useDeliveryAddressForm";

type Props = ScreenProps<"EditDeliveryAddressScreen">;

/** A page may open the route by its name alone, and then there is nothing to edit. */
const EditDeliveryAddressScreen = ({ route, navigation }: Props) =>
  route.params?.address ? (
    <EditForm address={route.params.address} navigation={navigation} />
  ) : null;

export default EditDeliveryAddressScreen;

/** The older way to change or delete a saved address. */
function EditForm({
  address,
  navigation,
}: Pick<Props, "navigation"> & { address: DeliveryAddress }) {
  const close = useCloseScreen();
  const translate = useTranslate();
  const form = useDeliveryAddressForm(address);
  const submission = useSubmit();

  // The task's own result may be undefined, which would look like a submission without an answer.
  // The wrapper therefore returns true once the task is through.
  const send = async (task: () => Promise<unknown>) => {
    const isDone = await submission.submit(async () => {
      await task();
      return true;
    });
    if (!isDone) return;
    // Not awaited, so the screen closes without waiting for the list.
    void reloadAddressBook();
    close();
  };

  const save = () => {
    const fields = form.read();
    if (!fields) return;
    // form.read() leaves the photo out, so it is taken from the fields.
    const { photo } = form.fields;
    // The form has no inputs for the three contacts, so they are sent back from the saved address.
    const changed = {
      ...fields,
      facebook: address.facebook ?? "",
      telegram: address.telegram ?? "",
      whatsapp: toWhatsapp(address.whatsapp),
      image: photo || undefined,
    };
    // The cart changes only after the update has succeeded. The changes are laid over the whole
    // address, which keeps its user_addr_id.
    void send(async () => {
      await PlaceApi.updateAddress(address.user_addr_id, changed);
      movePlaceInCart({ ...address, ...changed });
    });
  };

  // As an effect event it sees the latest render, though the effect that puts it in the header
  // does not run again for it.
  const confirmDelete = useEffectEvent(async () => {
    if (await confirm({ text: "msg_delete_address", action: "delete", isDestructive: true }))
      await send(() => deleteAddress(address.user_addr_id));
  });
  const deleteLabel = translate("delete");
  // Typing in the form does not set the header again; only a new navigation object or label does.
  useEffect(() => {
    navigation.setOptions({
      title: "Edit Address",
      headerTitle: () => HeaderTitle("edit_address"),
      headerRight: () => (
        <TouchableOpacity
          role="button"
          aria-label={deleteLabel}
          hitSlop={10}
          className="mx-4"
          onPress={() => confirmDelete()}
        >
          <Icon set="MaterialIcons" name="delete" size={24} className="text-destructive" />
        </TouchableOpacity>
      ),
    });
  }, [navigation, deleteLabel]);

  return (
    <DeliveryAddressForm form={form} saveTitle="UPDATE" onSave={save}>
      <SubmitStatus {...submission} />
    </DeliveryAddressForm>
  );
}
