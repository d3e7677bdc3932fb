/*
 * Copies a text on a press and shows a checkmark for ten seconds.
 */
import { useEffect, useState } from "react";

import { cn } from "@/core/cn";
import { copyText } from "@/platform/clipboard";

import { showFailure } from "../overlays/feedback";
import { IconButton } from "./IconButton";

interface Props {
  value: string;
  size?: number;
  iconClassName?: string;
}

const shownMs = 10_000;

/** Puts a text on the clipboard, and shows for a while that it did. */
export function CopyButton({ value, size = 20, iconClassName }: Props) {
  const [isCopied, setIsCopied] = useState(false);
  // Pressing again while the checkmark shows leaves the state true, so the timer still counts from
  // the first copy. The cleanup stops it when the button unmounts.
  useEffect(() => {
    if (!isCopied) return;
    const timer = setTimeout(() => setIsCopied(false), shownMs);
    return () => clearTimeout(timer);
  }, [isCopied]);

  const copy = async () => {
    try {
      // The checkmark waits for the copy to succeed; a failure goes to showFailure instead.
      await copyText(value);
      setIsCopied(true);
    } catch (error) {
      showFailure(error);
    }
  };
  return (
    <IconButton
      set="Ionicons"
      icon={isCopied ? "checkmark" : "copy-outline"}
      label={isCopied ? "copied" : "copy"}
      size={size}
      iconClassName={cn(isCopied && "text-success", iconClassName)}
      onPress={copy}
    />
  );
}
