import { MsgCMD } from '../../core/events.ts';
import { Freshness } from '../../core/Freshness.ts';
import { Message } from '../../core/Message.ts';
import { inBackground } from '../../engine/background.ts';
import { takeLogin } from '../../login/loginPushes.ts';

/** After each login, asks for the state of a feature: at once where it is open, else as soon as it opens. */
export function loadOnceOpen(isOpen: () => boolean, load: () => void): void {
  const asked = new Freshness();
  const recvMsg = (): void => {
    if (asked.isKnown || !isOpen()) return;
    asked.renew();
    inBackground(load);
  };
  takeLogin(recvMsg);
  Message.add(MsgCMD.FEATURE_OPENED, { recvMsg });
  // Some features have no row in the table of features, but a setting with their level.
  Message.add(MsgCMD.LEVEL_RISEN, { recvMsg });
}
