/*
 * Draws one round call button whose look decides both its colours and how it is announced to
 * assistive technology. A busy button is disabled and shows a spinner where its icon was.
 */
import { TouchableOpacity } from "@/components/buttons/TouchableOpacity";
import { Spinner } from "@/components/layout/tinted";
import { Icon } from "@/components/pictures/Icon";
import { BaseTheme } from "@/components/theme/BaseTheme";
import type { TranslationKey } from "@/core/i18n/TranslationTable";
import { useTranslate } from "@/core/i18n/useTranslate";

const { primary, danger, grey, darkGreen } = BaseTheme.colors;

/** The same in every theme: a call is always dark. */
const looks = {
  hangUp: { background: danger, color: "white" },
  answer: { background: primary, color: "white" },
  on: { background: "white", color: darkGreen },
  off: { background: grey, color: "black" },
};

interface Props {
  /**
   * Besides the colours, this picks the role: "on" and "off" make a switch, the other two a plain
   * button.
   */
  look: keyof typeof looks;
  icon: "phone-hangup" | "phone" | "microphone" | "microphone-off" | "volume-high" | "volume-off";
  label: TranslationKey;
  /**
   * The diameter of the circle. The icon inside stays at 30 whatever is given here.
   */
  size?: number;
  isBusy?: boolean;
  onPress(): void;
}

/** A round button of a call. One that is on or off is a switch. */
export function CallButton({ look, icon, label, size = 70, isBusy = false, onPress }: Props) {
  const translate = useTranslate();
  const { background: backgroundColor, color } = looks[look];
  // A plain button leaves aria-checked undefined, as false would announce it as something that can
  // be checked. Callers show a toggle by changing look, since the button keeps no state.
  const isSwitch = look === "on" || look === "off";
  return (
    <TouchableOpacity
      role={isSwitch ? "switch" : "button"}
      aria-label={translate(label)}
      aria-checked={isSwitch ? look === "on" : undefined}
      aria-busy={isBusy}
      disabled={isBusy}
      className="items-center justify-center rounded-full"
      style={{ width: size, height: size, backgroundColor }}
      onPress={onPress}
    >
      {isBusy ? (
        <Spinner size="small" color="white" />
      ) : (
        <Icon set="MaterialCommunityIcons" name={icon} size={30} color={color} />
      )}
    </TouchableOpacity>
  );
}
