/*
 * Covers the mini app with a message and the buttons to retry or close when its page fails to
 * load. The text comes from `toMessage` or, for a failure that it doesn't know, from the failure's
 * own title or description.
 */
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

import { Button } from "@/components/buttons/Button";
import { IconButton } from "@/components/buttons/IconButton";
import { Icon } from "@/components/pictures/Icon";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";
import { useTranslate } from "@/core/i18n/useTranslate";
import type { LoadFailure } from "@/platform/WebView";

interface Props {
  failure: LoadFailure;
  onRetry(): void;
  onClose(): void;
}

/** Stands in place of a page that did not load. */
export function PageError({ failure, onRetry, onClose }: Props) {
  const translate = useTranslate();
  const { top } = useSafeAreaInsets();
  const known = toMessage(failure);
  const message = known
    ? translate(known)
    : "code" in failure && (failure.title || failure.description);
  return (
    <View className="absolute inset-0 items-center justify-center gap-5 bg-background px-8">
      <Icon set="AntDesign" name="disconnect" size={45} className="text-destructive" />
      <TextProximaSoft role="alert" fontSize={16} className="text-center font-bold">
        {message}
      </TextProximaSoft>
      <Button title="retry" tone="secondary" className="min-w-36" onPress={onRetry} />
      <IconButton
        set="AntDesign"
        icon="close-circle"
        label="close"
        size={30}
        className="absolute left-1"
        style={{ top: top + 4 }}
        onPress={onClose}
      />
    </View>
  );
}

/** The phones' own codes for having no network and for not finding the server. */
function toMessage(failure: LoadFailure) {
  // A status means that a server has answered, so a 500 ends here and no code is looked at.
  if (failure.status !== undefined) return "server_connection_error";
  const { code, domain } = failure;
  if (code === -1009 || code === -2) return "Network Error";
  // The order counts: -1009 has been caught above, while any other code of `NSURLErrorDomain`,
  // such as -1001, becomes a server error. A code without that domain, such as -8, gives
  // undefined.
  return code === -1003 || domain === "NSURLErrorDomain" ? "server_connection_error" : undefined;
}
