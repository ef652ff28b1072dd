/*
 * Shows the awards for time online as a list, with a countdown to the next one and a button that
 * claims all that are due. Rows and panel keep no award data of their own: they read
 * `OnlineRewardsService` and redraw on its two messages, one sent as the seconds tick and one
 * after a claim has succeeded. A tap merely starts a request, so nothing changes on the screen
 * until that second message arrives.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { OnlineRewardsListBaseItem } from '../../../ui/cells.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import type { ClaimState } from '../../common/claimState.ts';
import { showTier } from '../tier.ts';
import type { OnlineAward } from './OnlineRewardsService.ts';

const rewards = () => getInstance('OnlineRewardsService');

class OnlineRewardsList extends OnlineRewardsListBaseItem<OnlineAward> {
  #shown: ClaimState | undefined;

  override addViewHandler(): void {
    this.addMessage(MsgCMD.ONLINE_REWARDS);
    this.addMessage(MsgCMD.ONLINE_REWARDS_TIME);
  }
  /**
   * The time message comes with each tick, so a row is redrawn only if its state differs from the
   * one last drawn, as when its time is reached.
   */
  override recvMsg(): void {
    if (this.data && rewards().stateOf(this.data) !== this.#shown) this.dataChange(this.data);
  }
  override dataChange(row: OnlineAward): void {
    const { id, award, time } = row;
    // 1800 seconds are whole minutes and fill the text with 30; 90 seconds aren't, so they are
    // shown as a clock time.
    const words = time % 60 ? rewards().timeString(time) : fillIn(T.ONLINE_MINUTES, [time / 60]);
    this.#shown = rewards().stateOf(row);
    showTier(this.tier, { award, words, state: this.#shown, claim: () => rewards().receive(id) });
  }
}

/** The awards for the time online. */
export class OnlineRewardsUi extends smallPanel('OnlineRewards/OnlineRewards') {
  override initData(): void {
    this.x_okBtn.label = T.MAIL_LAB7;
    this.x_nextLab.text = T.NEXT_AWARD;
    onTap(this.x_okBtn, () => rewards().receive());
    this.x_list.setData(rewards().getAll(), OnlineRewardsList);
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.ONLINE_REWARDS);
    this.addMessage(MsgCMD.ONLINE_REWARDS_TIME);
  }
  override recvMsg(...[cmd]: Received): void {
    if (cmd === MsgCMD.ONLINE_REWARDS && rewards().isEnd()) this.removeSelf();
    else this.#refresh();
  }

  /**
   * Awards may be due while none lies ahead. Then the countdown is "" and its box hides, but the
   * button stays.
   */
  #refresh(): void {
    const left = rewards().isEnd() ? '' : rewards().getTime();
    this.x_okBtn.visible = rewards().canReceive();
    this.x_box.visible = left !== '';
    this.x_time.text = left;
  }
}
registerView('OnlineRewardsUi', OnlineRewardsUi);
