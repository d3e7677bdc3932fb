import { translateSync } from "@/core/i18n/I18n";
import { alert } from "@/platform/alert";
import { openSettings } from "@/platform/openSettings";

interface Answer {
  granted: boolean;
  /** Whether the phone would ask the person again. */
  canAskAgain: boolean;
}

/** Of a phone's facility, such as `cameraPermission`. */
interface Permission {
  check(): Promise<Answer>;
  request(): Promise<Answer>;
}

/** What a refusal is met with; all texts are translation keys. */
interface Explanation {
  text: string;
  /** Says that the phone's settings open. */
  action?: string;
  onCancel?(): void;
  onSettings?(): void;
}

/** Whether the app may use the facility: asks if it has to, and explains why a refusal is a pity. */
export async function askPermission(
  { check, request }: Permission,
  { text, action = "open_settings", onCancel, onSettings }: Explanation,
) {
  const refused = () => ({ granted: false, canAskAgain: false });
  let answer = await check().catch(refused);
  if (!answer.granted && answer.canAskAgain) answer = await request().catch(refused);
  if (answer.granted) return true;
  alert(translateSync("permiss_denied"), translateSync(text), [
    { text: translateSync("cancel"), style: "cancel", onPress: onCancel },
    {
      text: translateSync(action),
      onPress() {
        onSettings?.();
        openSettings();
      },
    },
  ]);
  return false;
}
