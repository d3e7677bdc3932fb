/*
 * Holds what is typed for one stop and turns it into a store action. Each render derives from the
 * fields which of them are missing, and `submit` refuses while any is, so callers can rely on its
 * boolean before leaving. A pickup and a drop-off share address, name and phone; parcel, payer and
 * cash matter for a drop-off only.
 */
import { useState } from "react";

import { inform } from "@/components/overlays/feedback";
import { translateSync } from "@/core/i18n/I18n";
import type { ScreenProps } from "@/core/navigation";
import { dispatch, useTypedSelector } from "@/core/store";
import type { ExpressExtraService, ExpressPackageType, ExpressStop } from "@/core/store/express";
import { addDropOff, setPickup, updateDropOff } from "@/core/store/ExpressActions";
import type { DeliveryLocation } from "@/core/store/records";
import { readCambodianPhone } from "@/core/utils/cambodianPhone";
import { pointOf } from "@/core/utils/LocationUtils";
import { toAmount } from "@/core/utils/money";
import { sameId } from "@/core/utils/sameId";
import type { PickedNumber } from "@/platform/contacts";

/**
 * Nine digits in a row anywhere are enough, as the pattern has no anchors: eight fail, ten pass.
 */
const whole = /\d{9}/;
/** What fits without a limit of the server's. */
const mostCash = 10_000;

/** The fields of one stop, and whether they are enough. `limit` is the most that may be collected. */
export function useStopForm(
  {
    type,
    data,
    index = -1,
    extraServices = [],
    destination_later,
  }: ScreenProps<"DeliverySetInfoScreen">["route"]["params"],
  limit = 0,
) {
  const isPickup = type === "pickup";
  const { cashCollectionEnabled: hasCash = false } = useTypedSelector(({ express }) => express);
  const [name, setName] = useState(data?.contactName ?? "");
  const [phone, setPhone] = useState(readCambodianPhone(data?.contactPhone ?? ""));
  const [address, setAddress] = useState(data?.address);
  // A stop saved as "later" counts only if this visit still allows that; otherwise an address is
  // required.
  const [isLater, setIsLater] = useState(
    !!destination_later && !!(isPickup ? data?.pickup_location_later : data?.drop_location_later),
  );
  const [itemType, setItemType] = useState<ExpressPackageType | undefined>(data?.itemType);
  const [note, setNote] = useState(data?.itemNote ?? "");
  const [payer, setPayer] = useState<NonNullable<ExpressStop["payer"]>>(data?.payer ?? "sender");
  const [services, setServices] = useState(extraServices);
  const [isCollecting, setIsCollecting] = useState(!!data?.collectionAmount);
  // With `||` a stored 0 becomes an empty field instead of "0".
  const [amount, setAmount] = useState(String(data?.collectionAmount || ""));

  const cash = toAmount(amount);
  // True means missing. The amount is tested as a negated whole, so that NaN fails too. With a
  // limit of 200, 200 passes and 200.01 doesn't; without one, 9999 passes and 10000 doesn't.
  const missing = {
    address: !isLater && !pointOf(address),
    name: !name.trim(),
    phone: !whole.test(phone),
    itemType: !isPickup && !itemType,
    amount:
      !isPickup &&
      hasCash &&
      isCollecting &&
      !(cash > 0 && cash < mostCash && (!limit || cash <= limit)),
  };
  const isWhole = !Object.values(missing).includes(true);

  function submit() {
    if (!isWhole) return false;
    const common = {
      type,
      address: isLater ? undefined : address,
      contactName: name.trim(),
      contactPhone: phone,
    };
    if (isPickup) {
      dispatch(setPickup({ ...common, pickup_location_later: isLater }));
      return true;
    }
    // The image has no field here and is carried over from the stop being edited.
    const stop: ExpressStop = {
      ...common,
      drop_location_later: isLater,
      collectionAmount: hasCash && isCollecting ? cash : undefined,
      itemType,
      itemNote: note,
      itemImage: data?.itemImage,
      payer,
      extraServices: services,
    };
    // No index means a new stop; index 0 updates the first.
    dispatch(index < 0 ? addDropOff(stop) : updateDropOff(stop, index));
    return true;
  }

  return {
    isPickup,
    hasCash,
    name,
    setName,
    phone,
    setPhone,
    address,
    /** A saved address knows whom to call there. */
    pickAddress(picked: DeliveryLocation) {
      setAddress(picked);
      // A number already entered is kept.
      if (!phone && "phone" in picked) setPhone(readCambodianPhone(picked.phone ?? ""));
    },
    pickContact({ name: picked, number }: PickedNumber) {
      const read = readCambodianPhone(number);
      // A refused number returns before either setter, so name and phone stay as they were.
      if (!whole.test(read))
        return inform({
          title: "phone_number",
          text: translateSync("phone_is_incorrect_format", { params: { phone: number } }),
        });
      setPhone(read);
      if (picked) setName(picked);
    },
    isLater,
    setIsLater,
    itemType,
    setItemType,
    note,
    setNote,
    payer,
    setPayer,
    services,
    // Removing before adding keeps a service from being listed twice.
    toggleService: (service: ExpressExtraService, isOn: boolean) =>
      setServices((former) => [
        ...former.filter(({ id }) => !sameId(id, service.id)),
        ...(isOn ? [service] : []),
      ]),
    isCollecting,
    setIsCollecting(isOn: boolean) {
      // This calls the state's setter, not the method around it, whose name isn't in scope inside
      // its own body.
      setIsCollecting(isOn);
      if (!isOn) setAmount("");
    },
    amount,
    setAmount,
    missing,
    isWhole,
    submit,
  };
}

/**
 * Derived from the hook, so a field added to its result reaches the components that take the form.
 */
export type StopForm = ReturnType<typeof useStopForm>;
