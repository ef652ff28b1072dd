/*
 * Shows the capsule machine and passes its buttons on to LuckyGashaponService, which holds the
 * stock and prizes. Each message it listens to redraws the page. When the countdown ends, the next
 * pool is asked for; the reply comes back as LUCKYGASHAPON_MSG, and the view then decides whether
 * it must ask again. Icons, counts and covers are matched by index, so the three families must
 * have the same order.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { time } from '../../../core/timeFormats.ts';
import { family } from '../../../engine/family.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showCurrencies, showTimeLeft } from '../../activity/page.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { showCost } from '../../common/cost.ts';
import { countdown } from '../../common/countdown.ts';

/** Ms after the old pool's end at which the new one is asked for: the server's clock may be a little behind. */
const GRACE = 1000;
/** Ms until the new pool is asked for again if the server still had the old one. */
const RETRY = 3000;

const capsules = () => getInstance('LuckyGashaponService');

/** The capsule machine. */
export class LuckyGashaponUi extends sceneView('LuckyGashapon/LuckyGashapon') {
  /**
   * Must be read before the first refresh, which shortens the bar; each later width is a share of
   * this one.
   */
  readonly #fullBar = this.x_stockBar.width;
  readonly #icons = family(this, 'x_award');
  readonly #counts = family(this, 'x_num');
  readonly #covers = family(this, 'x_mask');

  override init(): void {
    showTimeLeft(this.x_time, this.activityId);
    showCurrencies(this.activityId, [capsules().oneCost]);
    countdown(this.x_poolTime, () => capsules().getNextReTime() + GRACE - TimeUtil.now(), {
      format: time,
      ended: T.LG_RESETTING,
      onEnd: () => capsules().reMsg(),
    });
    onTap(this.x_syncBtn, () => capsules().synchro());
    onTap(this.x_oneBtn, () => capsules().draw(1));
    onTap(this.x_tenBtn, () => capsules().draw(10));
    this.#refresh();
  }
  override addViewHandler(): void {
    const { LUCKYGASHAPON_MSG, LUCKYGASHAPON_DRAW, GOOD_NUM_REFRESH, ACTIVITY_STATE } = MsgCMD;
    this.addMessage(LUCKYGASHAPON_MSG, LUCKYGASHAPON_DRAW, GOOD_NUM_REFRESH, ACTIVITY_STATE);
    // Comes after the subscription, so that the message sent for its reply reaches this view.
    capsules().getMsg();
  }
  override recvMsg(...[cmd]: Received): void {
    this.#refresh();
    if (cmd === MsgCMD.LUCKYGASHAPON_MSG) this.#awaitPool();
  }

  #awaitPool(): void {
    // Drops a wait that is already running, so several messages in a row lead to one retry, not
    // several.
    TweenManager.removeByTarget(this.x_poolTime);
    if (capsules().getNextReTime() + GRACE > TimeUtil.now()) return;
    TweenManager.get(this.x_poolTime)
      .wait(RETRY)
      .call(() => capsules().reMsg());
  }
  #refresh(): void {
    const { all, left } = capsules().getStock();
    this.x_stock.text = `${left}/${all}`;
    // An empty pool would divide 0 by 0, so the bar gets width 0 instead.
    this.x_stockBar.width = all ? (this.#fullBar * left) / all : 0;
    showCost(this.onePrice, capsules().oneCost, { held: true });
    // With 4 left the price is that of 4, the number that draw would send. With none left the
    // price of 10 is shown.
    showCost(this.tenPrice, capsules().oneCost, { times: Math.min(10, left) || 10, held: true });
    this.#showPrizes();
  }
  #showPrizes(): void {
    const prizes = capsules().getArr();
    for (const [i, icon] of this.#icons.entries()) {
      // Places count from 1 and icons from 0. A place without a prize hides its icon, count and
      // cover.
      const prize = prizes[i + 1];
      const left = prize ? Math.max(0, prize.num - capsules().getBuyNum(prize.id)) : 0;
      icon.visible = prize !== undefined;
      if (prize) showAward(icon, prize.award);
      this.#counts[i]!.text = prize ? `${left}/${prize.num}` : '';
      this.#covers[i]!.visible = prize !== undefined && left === 0;
    }
  }
}
registerView('LuckyGashaponUi', LuckyGashaponUi);
