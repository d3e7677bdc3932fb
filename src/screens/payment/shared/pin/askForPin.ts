type Ask = () => Promise<string | undefined>;

let ask: Ask | undefined;

/** For the one prompt that stands above all screens. */
export function answerPinRequests(prompt: Ask) {
  ask = prompt;
  return () => void (ask = undefined);
}

/** Asks for the payment PIN. Gives it once the server has accepted it, or nothing when the prompt was closed. */
export const askForPin: Ask = async () => ask?.();
