/*
 * Keeps the open state of a titled sheet inside, and lets its owner change it only through two
 * methods on the ref.
 */
import { type PropsWithChildren, type Ref, useImperativeHandle, useState } from "react";
import { Dimensions } from "react-native";

import { useTranslate } from "@/core/i18n/useTranslate";

import { Sheet } from "../overlays/Sheet";
import { TextHeader } from "../text/TextHeader";

export interface BottomSheetLanguageRef {
  expand(): void;
  close(): void;
}

/**
 * Measured once, when the module loads: a window 800 high gives 640.
 */
const height = Dimensions.get("window").height * 0.8;

/** The sheet around a `LanguageList`. Its owner opens and closes it through its `ref`. */
export function BottomSheetLanguage({
  ref,
  children,
}: PropsWithChildren<{ ref: Ref<BottomSheetLanguageRef> }>) {
  const translate = useTranslate();
  const title = translate("choose_language");
  const [isOpen, setIsOpen] = useState(false);
  const close = () => setIsOpen(false);
  // The handle can stay the same for good, as both methods only call the state setter, which never
  // changes.
  useImperativeHandle(ref, () => ({ expand: () => setIsOpen(true), close }), []);

  return (
    <Sheet open={isOpen} label={title} snapPoints={[height]} hasHandle={false} onClose={close}>
      <TextHeader className="px-4 pt-6 pb-3">{title}</TextHeader>
      {children}
    </Sheet>
  );
}
