/*
 * Draws the cells of the seven-day page: days, targets, gifts and the awards on the score bar.
 * They take states and counts from `TargetSevenDayService` and hand taps back to it, so a cell
 * changes when a message or new data has it drawn again. Choosing a day sets it in the service and
 * sends a message, on which both the day cells and the page redraw.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import {
  TargetSevenDayGiftListBaseItem,
  TargetSevenDayListBaseItem,
  TargetSevenDayTaskListBaseItem,
} from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneNode } from '../../../ui/views/scenes.ts';
import { showClaim } from '../../common/claimRow.ts';
import { showPack } from '../../common/packs.ts';
import { wayTo } from '../tasks/taskRow.ts';
import { showTier } from '../tier.ts';
import type { Gift } from './TargetSevenDayService.ts';
import type { ScoreAwardRow, TargetSevenDayInfo } from './targets.ts';

const targets = () => getInstance('TargetSevenDayService');

/** A day to choose. The player can look at later days, too. */
export class TargetSevenDayList extends TargetSevenDayListBaseItem<number> {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TARGET_SEVEN_MSG);
    this.addMessage(MsgCMD.TARGET_SEVEN_DAYTAB);
    this.addMessage(MsgCMD.TARGET_SEVEN_DAYUPDATA);
  }
  override recvMsg(): void {
    // Messages may reach a cell that has no day yet. Days start at 1, so the check drops none of
    // them.
    if (this.data) this.dataChange(this.data);
  }
  override dataChange(day: number): void {
    const isChosen = day === targets().sel_day;
    this.x_chosen.visible = isChosen;
    this.x_frame.visible = isChosen;
    this.x_day.text = fillIn(T.TARGET_SEVEN_DAY, [day]);
    this.x_lock.visible = day > targets().getDay();
    this.x_red.visible = targets().dayRed(day);
    onTap(this.x_btn, () => {
      // `isChosen` dates from the last drawing. It stays right because each choice sends the
      // message that redraws the day cells.
      if (isChosen) return;
      targets().sel_day = day;
      Message.send(MsgCMD.TARGET_SEVEN_DAYTAB);
    });
  }
}

export class TargetSevenDayTaskList extends TargetSevenDayTaskListBaseItem<TargetSevenDayInfo> {
  override dataChange({ id, day, text, award, skip, nowNum, needNum, btnType }: TargetSevenDayInfo): void {
    const isLater = btnType === 'later';
    const { button } = this.claim;
    showClaim(this.claim, {
      title: text,
      award,
      progress: [nowNum, needNum],
      state: isLater ? 'unreached' : btnType,
      claim: () => targets().taskAward(id),
      go: wayTo(skip),
    });
    // Must follow `showClaim`, which sets up the button. `&&=` can hide the button of a later day
    // but never shows one that was hidden.
    button.visible &&= !isLater;
    this.x_later.text = isLater ? fillIn(T.TARGET_SEVEN_LATER, [day]) : '';
  }
}

export class TargetSevenDayGiftList extends TargetSevenDayGiftListBaseItem<Gift> {
  override dataChange(gift: Gift): void {
    showPack(this.goods, gift, () => targets().gifAward(gift.id), lockOf(gift));
  }
}

/**
 * Gives the words for a locked gift, or undefined if it is open. The day goes first: on day 3, a
 * gift of day 5 names the day, even if the VIP level is too low as well.
 */
function lockOf(gift: Gift): string | undefined {
  if (gift.day > targets().getDay()) return fillIn(T.TARGET_SEVEN_LATER, [gift.day]);
  const isVipShort = getInstance('UserDataModel').vip < gift.vip;
  return isVipShort ? fillIn(T.TARGET_SEVEN_VIP, [gift.vip]) : undefined;
}

/** An award on the bar of the score. */
export class TargetSevenDayAwardList extends sceneNode('TargetSevenDay/TargetSevenDayAwardList') {
  show(row: ScoreAwardRow): void {
    const { id, award, num } = row;
    const state = targets().scoreAwardState(row);
    // `complAward` gets the award along with the id, because for a claimed one it shows the
    // contents instead of asking the server.
    showTier(this.tier, { award, state, words: String(num), claim: () => targets().complAward(id, award) });
    this.tier.words.color = state === 'claimable' ? '#fff000' : '#ffffff';
  }
}
