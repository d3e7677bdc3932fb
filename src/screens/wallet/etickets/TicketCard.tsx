/*
 * Draws a ticket as a card with its number, price, item and dates, and a button that names its
 * state. stateOf() decides that state from the ticket's flags, and the same word serves as the
 * button's title code and as the test for whether it can be pressed.
 */
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { LabelledText } from "@/components/text/LabelledText";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { isSet } from "@/core/utils/flags";
import type { ETicket, OrderDetailLine } from "@/screens/orders/shared/OrderDetail";

interface Props {
  ticket: ETicket;
  /** What it is a ticket for. */
  item: OrderDetailLine;
  /**
   * Reached only from a ticket in the state "show_ticket", as the button is disabled in the
   * others.
   */
  onShow(): void;
}

/**
 * Used comes first, so a ticket that is both used and expired reads "used". An `expired` of "1"
 * gives "expired"; "0" gives "show_ticket", and so does a missing value, since NaN > 0 is false.
 */
const stateOf = ({ used, expired }: ETicket) =>
  isSet(used) ? "used" : Number(expired) > 0 ? "expired" : "show_ticket";

/** One ticket of an order. Only what can still be used opens. */
export function TicketCard({ ticket, item, onShow }: Props) {
  const { ticket_no, expired_date, used_date } = ticket;
  const state = stateOf(ticket);
  const isUsable = state === "show_ticket";
  return (
    <View className="gap-1.5 rounded-xl border border-border bg-card p-3.5">
      <View className="flex-row justify-between gap-3">
        <LabelledText label="ticket_no" value={ticket_no} className="flex-1 font-bold" />
        <TextProximaSoft className="font-bold">{`$ ${item.fSubTotal ?? ""}`}</TextProximaSoft>
      </View>
      <TextProximaSoft className="text-muted-foreground">
        {item.food_name}
        {!!item.options_name && ` (${item.options_name})`}
      </TextProximaSoft>
      <View className="flex-row items-end gap-3">
        <View className="flex-1 gap-1">
          {!!expired_date && <Dated name="valid_until" date={expired_date} />}
          {!!used_date && <Dated name="used" date={used_date} />}
        </View>
        <Button
          title={state}
          tone={isUsable ? "brand" : "secondary"}
          size={44}
          disabled={!isUsable}
          onPress={onShow}
        />
      </View>
    </View>
  );
}

/**
 * The caller leaves the row out when there is no date.
 */
const Dated = ({ name, date }: { name: "valid_until" | "used"; date: string }) => (
  <TextProximaSoft fontSize="small">
    <TextProximaSoft code={name} />
    {` ${date}`}
  </TextProximaSoft>
);
