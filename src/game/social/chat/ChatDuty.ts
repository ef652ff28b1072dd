/*
 * Offers to befriend or block the speaker whose name was tapped in the chat. `ChatListUI` opens it
 * with the point of the tap and the line, `initData` places and labels the box, and
 * `touchTapHandler` hands the choice to `FriendService`.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { DESIGN } from '../../../ui/views/BaseView.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { nameWithServer } from '../../common/rankRow.ts';
import type { Spoken } from './lines.ts';

interface Opening {
  /** Where on the stage the pop-up appears. */
  x: number;
  y: number;
  player: Pick<Spoken, 'userId' | 'serverId' | 'name'>;
}

/** Befriends or blocks a player who has spoken. */
export class ChatDuty extends smallPanel('Chat/ChatDuty', { isBackImg: false, isPlay: false })<Opening> {
  /**
   * Asked anew at each use, so the label and the colour of the second button follow the current
   * block list.
   */
  get #isBlocked(): boolean {
    return getInstance('FriendService').getBlackInfo(this.data.player.userId) !== undefined;
  }

  override initData({ x, y, player }: Opening): void {
    const { x_box: box } = this;
    const spot = this.globalToLocal({ x, y });
    // Keeps the box inside the right and lower edges. If the design were 640 wide, a box of 200
    // tapped at 500 would move to 440.
    box.pos(Math.min(spot.x, DESIGN.width - box.width), Math.min(spot.y, DESIGN.height - box.height));
    this.x_name.text = nameWithServer(player);
    this.x_btn1.label = T.TIANJIAHAOYOU;
    this.x_btn2.label = this.#isBlocked ? T.YICHUHEIMINGDAN : T.JIARUHEIMINGDAN;
    paintButton(this.x_btn2, this.#isBlocked ? 'red' : 'blue');
  }

  override touchTapHandler({ target }: Touch): void {
    const friends = getInstance('FriendService');
    const { player } = this.data;
    if (target === this.x_btn1) friends.chatApply(String(player.userId));
    if (target === this.x_btn2) friends.toggleBlack(player);
    // A tap on the bare box does nothing. Any other target, the two buttons included, ends in
    // `cost`, so one opening serves one action.
    if (target !== this.x_box) this.cost();
  }
}
registerView('ChatDuty', ChatDuty);
