import type { ReactElement } from "react";
import { View } from "react-native";

import { Button } from "@/components/buttons/Button";
import { BackdropModal } from "@/components/overlays/BackdropModal";
import { Paragraph } from "@/components/text/Paragraph";
import { TextProximaSoft } from "@/components/text/TextProximaSoft";

interface Props {
  visible: boolean;
  icon?: ReactElement;
  title?: string;
  /** A text, or an element in its place. */
  message?: string | ReactElement;
  /** Their titles are translation keys. */
  buttons: { title: string; primary?: boolean; onPress(): void }[];
  /** Without it only the buttons close the dialog. */
  onClose?(): void;
}

/** A card in the middle of the screen, with its buttons side by side. */
export const ConfirmModal = ({ visible, icon, title, message, buttons, onClose }: Props) => (
  <BackdropModal visible={visible} onClose={onClose} aria-label={title} className="p-6">
    <View className="items-center gap-4 rounded-2xl border border-border bg-popover p-5">
      {icon}
      <TextProximaSoft role="heading" fontSize={18} className="text-center font-bold">
        {title}
      </TextProximaSoft>
      {typeof message === "string" ? (
        <Paragraph className="text-center text-muted-foreground">{message}</Paragraph>
      ) : (
        message
      )}
      <View className="flex-row gap-3 self-stretch pt-1">
        {buttons.map((button) => (
          <Button
            key={button.title}
            title={button.title as string}
            tone={button.primary ? "brand" : "outline"}
            size={46}
            className="flex-1"
            // Leaves "View History" on one line.
            style={{ paddingHorizontal: 8 }}
            onPress={button.onPress}
          />
        ))}
      </View>
    </View>
  </BackdropModal>
);
