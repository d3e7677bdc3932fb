import dayjs from "dayjs";
import { useEffect } from "react";

import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import { dispatch, useTypedSelector } from "@/core/store";
import { setDeliveryTime } from "@/core/store/CartActions";

/** When the cart's order is to come. A time that passed an hour ago no longer counts. */
export function DeliveryTimeLabel() {
  const translate = useTranslate();
  const time = useTypedSelector(({ cart }) => cart.deliveryTime);

  useEffect(() => {
    if (time && dayjs(time).diff(dayjs(), "hour") < 0) dispatch(setDeliveryTime());
  }, [time]);

  return (
    <TextProximaSoft numberOfLines={1} fontSize={13} className="shrink">
      {time ? dayjs(time).format("DD-MMM, hh:mm A").toUpperCase() : translate("asap")}
    </TextProximaSoft>
  );
}
