import { cn } from "@/core/cn";
import type { Code } from "@/core/i18n/TranslationTable";

import { CloseButton } from "../buttons/CloseButton";
import { SheetHeader } from "../overlays/SheetHeader";
import { TextProximaSoft } from "./TextProximaSoft";

interface Props<Key extends string> {
  /** A translation key or a text. */
  title: Code<Key>;
  /** Shows a cross, where the title stands in a modal: a `Sheet` has its own. */
  onClose?(): void;
  className?: string;
}

/** What a sheet or a dialog begins with. */
export function SheetTitle<Key extends string>({ title, onClose, className }: Props<Key>) {
  return (
    <SheetHeader className={cn("min-h-11 pb-2", className)}>
      <TextProximaSoft
        role="heading"
        fontSize={18}
        fontWeight="bold"
        className="flex-1"
        code={title as string}
      />
      {onClose && <CloseButton className="-mr-3" onPress={onClose} />}
    </SheetHeader>
  );
}
