/*
 * Draws the panel in which a player sends gifts to friends and collects theirs, with one list per
 * tab. The panel keeps no gift data: each repaint reads the gifts part of FourFoodService, and a
 * tap only calls into it. The messages that addViewHandler registers, like a change of tab, lead
 * to recvMsg, which repaints the whole panel. Both tabs share one row class, which tells them
 * apart by awardStr, empty in the give list.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance2, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { showPlayer } from '../../../game/social/friend/cells.ts';
import { asPlayer } from '../../../game/social/friend/friendRows.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import type { Gift } from './FriendGifts.ts';
import { mostGiven, mostReceived } from './settings.ts';

const gifts = () => getInstance2('FourFoodService').gifts;

class FourFoodGGItem extends sceneItem('Game2/FourFood/FourFoodGGItem')<Gift> {
  override dataChange({ friend, awardStr }: Gift): void {
    const id = friend.friend_user_id;
    const isFull = gifts().isGGOverNum(id);
    // A gift to collect is never done, even if its sender can't receive any more himself. In the
    // give list, a friend at the limit or already given to today gets a grey button that takes no
    // taps.
    const isDone = !awardStr && (isFull || gifts().isFFGive(id));
    showPlayer(this, asPlayer(friend));
    Object.assign(this.x_onlineLab, {
      text: awardStr
        ? T.FF_GIFT_FOR_YOU
        : fillIn(T.FF_FRIEND_RECEIVED, [gifts().getGiveNumByUserId(id), mostReceived()]),
      color: isFull && !awardStr ? '#75664f' : '#16702d',
    });
    this.x_btn.label = awardStr ? T.FF_COLLECT : isFull ? T.FF_FULL : isDone ? T.FF_GIVEN : T.FF_SEND;
    paintButton(this.x_btn, isDone ? 'grey' : 'yellow');
    this.x_btn.mouseEnabled = !isDone;
    onTap(this.x_btn, () => (awardStr ? gifts().getFFGet(String(id)) : gifts().getFFGive(id)));
  }
}

/** Gifts among friends. */
export class FourFoodGG extends smallPanel('Game2/FourFood/FourFoodGG') {
  readonly #tabs = new TabRow(family(this, 'x_tab'), ['give', 'get'], { onChange: () => this.recvMsg() });

  override initData(): void {
    onTap(this.x_buyBtn, () => gifts().offerGifts());
    // This passes the ids of all waiting givers; getFFGet cuts them down to as many as today's
    // limit leaves.
    onTap(this.x_allBtn, () => gifts().getFFGet(gifts().getNowCanGetUserId().str));
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FF_GIVE);
    this.addMessage(MsgCMD.FF_GET);
    this.addMessage(MsgCMD.FF_BUY);
    this.addMessage(MsgCMD.FF_GIVESOCKET);
    this.addMessage(MsgCMD.FF_GETSOCKET);
    this.addMessage(MsgCMD.FF_ZEROINIT);
    // The reply sends FF_GIVESOCKET, which is registered above, so the list is painted again with
    // the new counts.
    gifts().refreshCounts();
  }
  override recvMsg(): void {
    const isGiving = this.#tabs.chosen === 'give';
    const [left, most] = isGiving
      ? [gifts().getTodayLastTime(), mostGiven()]
      : [gifts().getTodayGetTime(), mostReceived()];
    this.x_left.text = fillIn(isGiving ? T.FF_GIVE_LEFT : T.FF_RECEIVABLE, [Math.max(0, left), most]);
    this.x_getBox.visible = !isGiving;
    this.x_allRed.visible = gifts().getGGGetRed();
    this.#tabs.showDots((tab) => (tab === 'give' ? gifts().getGGGiveRed() : gifts().getGGGetRed()));
    this.x_list.emptyText = isGiving ? T.FF_NO_FRIENDS : T.FF_LAB26;
    EuiUtil.setListData(this.x_list, FourFoodGGItem, isGiving ? gifts().getGGGiveArr() : gifts().getGGGetArr());
  }
}
registerView('FourFoodGG', FourFoodGG);
