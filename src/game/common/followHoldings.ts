import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import type { Node } from '../../engine/Node.ts';

/** Shows what depends on the player's things and currencies: now, and whenever they change while the pop-up is open. */
export function followHoldings(popUp: Node, show: () => void): void {
  const follower = { recvMsg: show };
  for (const event of [MsgCMD.GOOD_NUM_REFRESH, MsgCMD.PACK_UPDATA]) Message.add(event, follower);
  popUp.once('destroyed', () => Message.forget(follower));
  show();
}
