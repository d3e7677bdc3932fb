/*
 * Offers the login modes as segments. Their order is the key order of labels, so { email, phone }
 * puts e-mail first; the selected mode is kept by the caller.
 */
import { Segments } from "@/components/choices/Segments";
import type { TranslationKey } from "@/core/i18n/TranslationTable";

export type LoginMode = "phone" | "email";

interface Props {
  /** In their order. */
  labels: Record<LoginMode, TranslationKey>;
  mode: LoginMode;
  onChange(mode: LoginMode): void;
}

/** Chooses what names a person's account. */
export const LoginModeSwitch = ({ labels, mode, onChange }: Props) => (
  <Segments
    options={(Object.keys(labels) as LoginMode[]).map((value) => ({ value, label: labels[value] }))}
    value={mode}
    onChange={onChange}
  />
);
