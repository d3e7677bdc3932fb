import { translateSync } from "@/core/i18n/I18n";
import { onPersonForgotten } from "@/core/user/forgetPerson";
import { firstMessage } from "@/core/utils/ErrorUtils";
import { alert } from "@/platform/alert";

import type { ToastProps } from "./Toast";

/** All texts here are translation keys or plain texts. */
interface Message extends Pick<ToastProps, "type" | "position" | "duration"> {
  text: string;
  /** Its time was over, or the person has put it away. */
  onEnd?(): void;
}
type ShownToast = Message & { id: number };

let toast: ShownToast | undefined;
let lastId = 0;
const listeners = new Set<() => void>();

function setToast(next?: ShownToast) {
  toast = next;
  listeners.forEach((listener) => listener());
}

/** For `FeedbackHost`, which draws the toast. */
export const toastStore = {
  get: () => toast,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  /** Leaves a newer toast alone. */
  remove(shown?: ShownToast) {
    if (toast && toast === shown) setToast();
  },
};

/** Like `showToast`, and gives what takes the message away before its time. */
export function holdToast({ text, ...look }: Message) {
  const shown = { ...look, text: translateSync(text), id: ++lastId };
  setToast(shown);
  return () => toastStore.remove(shown);
}

/** Shows a message over all screens, in place of the one before. */
export const showToast = (message: Message) => void holdToast(message);

/** Says what went wrong, as the server puts it. */
export const showFailure = (error: unknown) =>
  showToast({ text: firstMessage(error) ?? "msg_estimate_unknown_error", type: "error" });

/** What is open may name an address or an order: it goes with the person, answered with no. */
const open = new Set<() => void>();
onPersonForgotten(() => open.forEach((giveUp) => giveUp()));

type Alert = (answer: (isAgreed: boolean) => void) => ReturnType<typeof alert>;

const ask = (show: Alert) =>
  new Promise<boolean>((resolve) => {
    const answer = (isAgreed: boolean) => {
      open.delete(giveUp);
      resolve(isAgreed);
    };
    const close = show(answer);
    const giveUp = () => {
      close();
      answer(false);
    };
    open.add(giveUp);
  });

interface Question {
  title?: string;
  text?: string;
  /** What the button that agrees says. */
  action?: string;
  /** What the other button says. */
  refusal?: string;
  isDestructive?: boolean;
}

/** `if (await confirm({ text: "do_you_want_to_delete", action: "delete", isDestructive: true }))` */
export const confirm = ({
  title = "confirmation",
  text = "",
  action = "ok",
  refusal = "cancel",
  isDestructive,
}: Question) =>
  ask((answer) => {
    const refuse = () => answer(false);
    return alert(
      translateSync(title),
      translateSync(text),
      [
        { text: translateSync(refusal), style: "cancel", onPress: refuse },
        {
          text: translateSync(action),
          style: isDestructive ? "destructive" : "default",
          onPress: () => answer(true),
        },
      ],
      { cancelable: true, onDismiss: refuse },
    );
  });

/** Says something that must be read before anything else happens: it resolves then. */
export const inform = async ({ title = "", text = "" }: Pick<Question, "title" | "text">) => {
  await ask((answer) => {
    const goOn = { text: translateSync("ok"), onPress: () => answer(true) };
    return alert(translateSync(title), translateSync(text), [goOn], { cancelable: false });
  });
};
