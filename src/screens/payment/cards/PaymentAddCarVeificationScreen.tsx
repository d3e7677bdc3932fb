import { CommonActions } from "@react-navigation/native";

import { useCloseScreen } from "@/core/hooks/useCloseScreen";
import { useOnClose } from "@/core/hooks/useOnClose";
import type { ScreenProps } from "@/core/navigation";

import { BankPage } from "../gateway/BankPage";

/** Where the bank confirms a card that was typed in. */
export default function PaymentAddCarVeificationScreen({
  route: {
    params: { data, nextScreen, nextScreenParam, onBack },
  },
  navigation,
}: ScreenProps<"PaymentAddCarVeificationScreen">) {
  const close = useCloseScreen();
  useOnClose(() => onBack?.());

  const handleSuccessCallback = () => {
    if (nextScreen)
      navigation.dispatch(CommonActions.navigate(nextScreen, nextScreenParam ?? undefined));
    else close();
  };
  return <BankPage url={data.auth_url} onSuccess={handleSuccessCallback} />;
}
