/*
 * Creates a delivery address with the shared form. On opening it takes the device's position and
 * looks up the address there. Saving reads the form, submits the creation, starts a reload of the
 * address book, makes the answer the delivery address and closes the screen.
 */
import { useEffect, useEffectEvent } from "react";

import { showFailure } from "@/components/overlays/feedback";
import { SubmitStatus } from "@/components/overlays/SubmitStatus";
import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useSubmit } from "@/core/hooks/useSubmit";
import { useDeliveryAddress } from "@/core/user/useDeliveryAddress";
import { useUserInfo } from "@/core/user/useUserInfo";
import { getCurrentLocation } from "@/core/utils/LocationUtils";

import { PlaceApi } from "../shared/PlaceApi";
import { findSavedAddress, reloadAddressBook } from "../shared/useAddressBook";
import { useFetchAddress } from "../shared/useFetchAddress";
import { DeliveryAddressForm } from "./DeliveryAddressForm";
import { useDeliveryAddressForm } from "./useDeliveryAddressForm";

/** The older way to save an address. */
export default function AddDeliveryAddressScreen() {
  const close = useCloseScreen();
  const userId = useUserInfo()?.id ?? "";
  const { setDeliveryAddress } = useDeliveryAddress();
  const form = useDeliveryAddressForm();
  const submission = useSubmit();
  const lookUp = useFetchAddress();

  const startHere = useEffectEvent(async () => {
    const { latitude, longitude } = await getCurrentLocation();
    // The answer of the lookup is matched to this object by identity, not by equal coordinates, so
    // the same object must go into the form.
    const position = { latitude, longitude };
    // A place chosen while the device was being located is kept. The lookup still runs then, but
    // its answer meets another position and changes nothing.
    form.setPlace((place) => (place.position ? place : { position }));
    lookUp.mutate(position, {
      // The person may have chosen another place meanwhile.
      onSuccess: (found) =>
        form.setPlace((place) =>
          place.position === position ? { position, found, isCurrent: true } : place,
        ),
      onError: showFailure,
    });
  });
  useEffect(() => {
    // A failure to locate stays silent, as a place can still be chosen by hand.
    startHere().catch(() => {});
  }, []);

  const save = async () => {
    const fields = form.read();
    if (!fields) return;
    const create = () =>
      PlaceApi.createAddress({
        user_id: userId,
        ...fields,
        user_type: "Rider",
        facebook: "",
        telegram: "",
        whatsapp: "855 0",
        image: form.fields.photo,
      });
    const answer = await submission.submit(create, { find: () => findSavedAddress(fields) });
    // Without an answer the form stays open with what was typed.
    if (!answer) return;
    void reloadAddressBook();
    setDeliveryAddress(answer);
    close();
  };

  return (
    <DeliveryAddressForm
      form={form}
      isLocating={lookUp.isPending}
      saveTitle="save_now"
      onSave={() => void save()}
    >
      <SubmitStatus {...submission} />
    </DeliveryAddressForm>
  );
}
