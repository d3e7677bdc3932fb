/*
 * Copies a given text and swaps the button's icon and spoken label for a while as proof. One flag
 * drives both, set by a press and cleared by a timer.
 */
import { useEffect, useState } from "react";

import { cn } from "@/core/cn";
import { useTranslate } from "@/core/i18n/useTranslate";
import { copyText } from "@/platform/clipboard";

import { Icon } from "./Icon";
import { TouchableOpacity } from "./TouchableOpacity";

interface Props {
  value: string;
  size?: number;
  iconClassName?: string;
}

const shownMs = 10_000;

/** Puts a text on the clipboard, and shows for a while that it did. */
export function CopyButton({ value, size = 20, iconClassName }: Props) {
  const translate = useTranslate();
  const [isCopied, setIsCopied] = useState(false);
  // The cleanup stops the timer on unmount. A second press while the mark shows leaves the flag as
  // it is, so the ten seconds still count from the first.
  useEffect(() => {
    if (!isCopied) return;
    const timer = setTimeout(() => setIsCopied(false), shownMs);
    return () => clearTimeout(timer);
  }, [isCopied]);

  // The mark waits for the copy to finish, so a rejected one never shows as done.
  const copy = async () => {
    await copyText(value);
    setIsCopied(true);
  };
  return (
    <TouchableOpacity
      role="button"
      aria-label={translate(isCopied ? "copied" : "copy")}
      className="size-11 items-center justify-center"
      onPress={copy}
    >
      <Icon
        set="Ionicons"
        name={isCopied ? "checkmark" : "copy-outline"}
        size={size}
        className={cn(isCopied && "text-success", iconClassName)}
      />
    </TouchableOpacity>
  );
}
