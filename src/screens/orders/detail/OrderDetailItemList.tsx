/*
 * Puts the ordered lines between two dashed rules and the bill below them. Both come from the same
 * order, and the choice for unavailable items stays off.
 */
import { View } from "react-native";

import { entriesOf } from "@/core/api/answers";

import { OrderBillRows } from "../shared/OrderBillRows";
import type { OrderDetail } from "../shared/OrderDetail";
import { BillItem } from "./BillItem";

/** What was ordered from one store, and its bill. */
export const OrderDetailItemList = ({ orderDetail }: { orderDetail: OrderDetail }) => (
  <View className="gap-3">
    <Dashes />
    {entriesOf(orderDetail.orderDetail).map((line, index) => (
      <BillItem key={index} line={line} />
    ))}
    <Dashes />
    <OrderBillRows bill={orderDetail} />
  </View>
);

/**
 * May stand below its use, as the list above reads it only when it renders, after the module has
 * loaded.
 */
const Dashes = () => <View className="border-t border-dashed border-muted-foreground/50" />;
