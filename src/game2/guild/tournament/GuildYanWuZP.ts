/*
 * Shows the wheel's prizes, the tokens and currency held and a list of wins, and turns taps into
 * requests to `GuildYanWuZPService`. A draw goes out through `recruit`, and its answer comes back
 * as `GUILDYANWUZP_RECRUIT`, which starts the frame running. When the run ends, the prize is shown
 * and the list of wins is requested again. Amounts are never counted here: they are read anew from
 * the items after each message that may have changed them.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { textSetting } from '../../../core/settings.ts';
import { Table } from '../../../core/Table.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { showAward } from '../../../game/common/AwardStrip.ts';
import { canPay, costItems } from '../../../game/common/cost.ts';
import { PrizeRun, showWins } from '../../../game/common/prizeRun.ts';
import type { TreasureRecordInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { Tools } from '../../../ui/Tools.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import type { Spin } from './GuildYanWuZPService.ts';

const TIP_SPINNING = 256;
/** Ms for which a list of wins stays. Another one that comes in this time is left out. */
const READING_MS = 500;

const wheel = () => getInstance2('GuildYanWuZPService');
const token = (): string => textSetting('yanwu_recruit_prop');
const price = (): string => textSetting('yanwu_recruit_cost');

/** The wheel on which players spend the tournament's tokens. */
export class GuildYanWuZP extends smallPanel('Game2/GuildYanWu/GuildYanWuZP') {
  readonly #prizes = family(this, 'x_award');
  /**
   * Must stay below `#prizes`, since fields are initialised in order and this one reads it.
   */
  readonly #run = new PrizeRun(this.x_select, this.#prizes);
  #isNewList = false;

  override initData(): void {
    for (const [i, { award }] of Table.getAll('factionyanwuRecruitConfig').entries()) {
      // Row and slot are paired by position, so the order of the table decides where a prize
      // stands. Rows beyond the last slot are skipped.
      const prize = this.#prizes[i];
      if (prize) showAward(prize, award);
    }
    const [ticket] = costItems(token());
    for (const icon of [this.x_icon, this.x_costIcon1, this.x_costIcon10]) icon.skin = ticket?.smallIcon ?? '';
    const [currency] = costItems(price());
    this.x_costIcon.skin = currency?.smallIcon ?? '';
    this.x_costLab.text = `${T.SHENGYU}${currency?.name ?? ''}`;
    onTap(this.x_btn1, () => this.#draw(1));
    onTap(this.x_btn2, () => this.#draw(10));
    onTap(this.x_add, () => this.#buy());
    onTap(this.x_num, () => this.#buy());
    onTap(this.x_bgBtn, () => TipsControl.showById(TIP_SPINNING));
    this.refresh();
    this.#run.idle();
  }
  override addViewHandler(): void {
    const { GUILDYANWUZP_MSG, GUILDYANWUZP_BUY, GUILDYANWUZP_RECRUIT, GOOD_NUM_REFRESH } = MsgCMD;
    // Subscribes before asking, so that the answer to `getMsg` finds this view listening.
    this.addMessage(GUILDYANWUZP_MSG, GUILDYANWUZP_BUY, GUILDYANWUZP_RECRUIT, GOOD_NUM_REFRESH);
    wheel().getMsg();
  }
  override recvMsg(...[cmd, data]: Received): void {
    // The two messages that carry data have their own handlers. A purchase or a change in the
    // number of goods only needs the amounts redrawn.
    if (cmd === MsgCMD.GUILDYANWUZP_MSG) this.#showList(data);
    else if (cmd === MsgCMD.GUILDYANWUZP_RECRUIT) this.#turn(data);
    else this.refresh();
  }

  refresh(): void {
    // Only the first item of the setting counts; if it names none, 0 is shown.
    const held = (thing: string) => Tools.digitalConversion(costItems(thing)[0]?.myNum ?? 0);
    this.x_num.text = held(token());
    this.x_costNum.text = held(price());
  }

  #draw(times: number): void {
    // With too few tokens for all the draws, nothing is sent and the purchase panel opens instead.
    if (canPay(token(), times)) wheel().recruit(times);
    else this.#buy();
  }
  #buy(): void {
    const purchase = { prop: token(), costProp: price(), limitNum: -1, limitLab: '' };
    const buy = (count: number) => wheel().buy(count);
    getInstance('ViewControl').addSmallPanel(makeView('ShopBuyPanel', { ...purchase, fun: buy }));
  }

  #turn(spin: Spin): void {
    spin.prize.playOn(this);
    this.x_bgBtn.visible = true;
    // The service has booked cost and award before it sends the message, so the amounts already
    // include this spin while the frame still runs.
    this.refresh();
    // `location` counts from 1 and the slots from 0: location 3 stops on `#prizes[2]`.
    this.#run.run({ to: spin.location - 1, ended: () => this.#stop(spin) });
  }
  #stop({ prize }: Spin): void {
    this.x_bgBtn.visible = false;
    this.#run.idle();
    prize.show();
    // Asked for only after the stop; the answer ends in `#showList`.
    wheel().getMsg();
  }

  #showList(records: readonly TreasureRecordInfo[]): void {
    if (this.#isNewList) return;
    this.#isNewList = true;
    const awardOf = (id: number) => Table.findByObj('factionyanwuRecruitConfig', { id })?.award;
    showWins(
      this.x_list,
      records.map(({ name, awardId }) => ({ name, award: awardOf(awardId) })),
    );
    // The wait runs from the list that was shown, and dropped ones don't prolong it: after a list
    // at 0 ms, one at 300 ms is ignored and one at 600 ms is shown.
    TweenManager.get(this.x_list)
      .wait(READING_MS)
      .call(() => {
        this.#isNewList = false;
      });
  }
}
registerView('GuildYanWuZP', GuildYanWuZP);
