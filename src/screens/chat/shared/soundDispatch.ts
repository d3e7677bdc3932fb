import { Images } from "@/components/pictures/Images";
import { playSound } from "@/platform/audio";

/** The one ringtone that the whole app shares. */
let stopCurrent: (() => void) | undefined;

const ringtone = {
  /** Gives what ends this ringing, and none that has begun later. */
  playSoundNotification() {
    stopCurrent?.();
    const stop = playSound(Images.INCOMMING_CALL, { volume: 0.8 });
    stopCurrent = stop;
    return () => {
      if (stopCurrent === stop) ringtone.stopPlayingDispatchNotification();
    };
  },
  stopPlayingDispatchNotification() {
    stopCurrent?.();
    stopCurrent = undefined;
  },
};

export const soundDispatch = () => ringtone;
