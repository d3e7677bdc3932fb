import { Images } from "@/components/pictures/Images";
import { playSound } from "@/platform/audio";

/** The one ringtone that the whole app shares. */
let stopCurrent: (() => void) | undefined;

const ringtone = {
  playSoundNotification() {
    stopCurrent?.();
    stopCurrent = playSound(Images.INCOMMING_CALL, { volume: 0.8 });
  },
  stopPlayingDispatchNotification() {
    stopCurrent?.();
    stopCurrent = undefined;
  },
};

export const soundDispatch = () => ringtone;
