/*
 * Draws the daily, weekly and monthly packs with one page class; the subclasses name the poster,
 * the event and the service. Opening a page draws what is known and asks the server for the
 * counts. The reply makes the service send its event, and the page draws itself again. The daily
 * page adds a button for buying all paid packs at once and the award for days on which all were
 * bought.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { EventId } from '../../../core/Message.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { showAward } from '../../common/AwardStrip.ts';
import { countdown } from '../../common/countdown.ts';
import { EarlyTap } from '../../common/EarlyTap.ts';
import { moneyOf, moneyWords, type Pack } from '../../common/packs.ts';
import { untilTold } from '../../common/untilTold.ts';
import type { CalendarGifts } from './CalendarGifts.ts';
import { offered, PackItem } from './PackItem.ts';

abstract class CalendarPage extends sceneView('ActivityGift/DailyGift/DailyGift') {
  /**
   * Subclass fields are set only after the base constructor has run, so `poster` and `event` may
   * be read in `init` and later, but not in a constructor here.
   */
  protected abstract readonly poster: string;
  protected abstract readonly event: EventId;
  protected abstract get gifts(): CalendarGifts;
  /**
   * Both callbacks look the service up when they are called, because `gifts` belongs to the
   * subclass.
   */
  protected readonly tap = new EarlyTap(this, () => ({ isKnown: this.gifts.isKnown, ask: () => this.gifts.getMsg() }));

  override init(): void {
    this.x_bg.skin = this.poster;
    this.x_timeLab.text = T.ACTIVITY_TIME;
    countdown(this.x_time, () => this.gifts.timeLeft());
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(this.event);
    // Asks after the page has begun to listen, so that the event sent after the reply finds it
    // ready.
    this.gifts.getMsg();
  }
  override recvMsg(): void {
    const buy = ({ id }: Pack) => this.tap.take(() => this.gifts.buy(id));
    // Passed as a function, so a row can ask again later whether the counts have come.
    const rows = offered(this.gifts.getArr(), buy, () => this.gifts.isKnown);
    this.x_list.setData(rows, PackItem);
  }
}

export class DailyGiftUi extends CalendarPage {
  protected readonly poster = 'ActivityGift/day_gift_img.jpg';
  protected readonly event = MsgCMD.DAILY_GIFT;
  /**
   * The return type is left to inference: it is `DailyGiftService`, not the base class, which
   * gives this page `oneKeyBuy`, `allBuyRow` and the like.
   */
  protected get gifts() {
    return getInstance('DailyGiftService');
  }

  override init(): void {
    super.init();
    untilTold(() => this.gifts.isKnown, this.x_awardLab1);
    const rules = fillIn(T.DAILY_GIFT_RULES, [this.gifts.daysNeeded]);
    this.x_explainBtn.visible = true;
    onTap(this.x_explainBtn, () => getInstance('ViewControl').addSmallPanel(makeView('PublicExplainPanel', rules)));
    onTap(this.x_oneKeyBtn, () => this.tap.take(() => this.gifts.oneKeyBuy()));
  }
  override recvMsg(): void {
    super.recvMsg();
    this.#showOneKey();
    this.#showAllBuy();
  }

  #showOneKey(): void {
    const { gifts } = this;
    // Without a price in money for the bundle, the price box is hidden.
    this.x_priceBox.visible = moneyOf(gifts.oneKeyTier) !== undefined;
    this.x_xianjia.text = fillIn(T.DAILY_LIST_PRICE, [gifts.listPrice()]);
    this.x_oneKeyBtn.label = fillIn(T.DAILY_ONE_KEY, [moneyWords(gifts.oneKeyTier)]);
    // Grey is only a colour here. A tap still reaches `oneKeyBuy`, which then shows why the bundle
    // is gone.
    paintButton(this.x_oneKeyBtn, gifts.oneKeyCanBuy() ? 'yellow' : 'grey');
  }
  #showAllBuy(): void {
    const { gifts } = this;
    const row = gifts.allBuyRow();
    this.x_awardBox.visible = row !== undefined;
    // On a server day without such an award the box is hidden, and there is nothing to fill in.
    if (!row) return;
    showAward(this.x_awardIcon2, row.award);
    // The icon takes no taps of its own; the tap handler sits on the box.
    this.x_awardIcon2.mouseEnabled = false;
    this.x_awardLab1.text = fillIn(T.DAILY_ALL_BOUGHT, [gifts.buyDay, gifts.daysNeeded]);
    this.x_red2.visible = gifts.canClaimAllBuy();
    // The handler keeps the row of this drawing, so the award claimed is the one shown.
    // `getAllBuyAward` decides between a claim and a preview.
    onTap(this.x_awardBox, () => gifts.getAllBuyAward(row));
  }
}
registerView('DailyGiftUi', DailyGiftUi);

export class WeekGiftUi extends CalendarPage {
  protected readonly poster = 'ActivityGift/week_gift_img.jpg';
  protected readonly event = MsgCMD.WEEK_GIFT;
  protected get gifts() {
    return getInstance('WeekGiftService');
  }
}
registerView('WeekGiftUi', WeekGiftUi);

export class MonthGiftUi extends CalendarPage {
  protected readonly poster = 'ActivityGift/month_gift_img.jpg';
  protected readonly event = MsgCMD.MONTH_GIFT;
  protected get gifts() {
    return getInstance('MonthGiftService');
  }
}
registerView('MonthGiftUi', MonthGiftUi);
