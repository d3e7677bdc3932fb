/*
 * Draws a small header button that opens `MyVoucherScreen`; it takes the navigation from context
 * instead of props, so it has to be rendered where React Navigation provides one.
 */
import { useNavigation } from "@react-navigation/native";

import { Button } from "@/components/buttons/Button";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

/** Leads from the catalogue to what the person has bought. */
export function MyVoucherButton() {
  const navigation = useNavigation();
  return (
    <Button
      title={
        <TextProximaSoft
          code="my_voucher"
          fontSize={12}
          className="font-bold text-info capitalize"
        />
      }
      tone="primary"
      size={32}
      className="mr-3 bg-white"
      hitSlop={8}
      onPress={() => navigation.navigate("MyVoucherScreen")}
    />
  );
}
