/*
 * Shows one of three products at a time, two cards and a pack, with tabs to switch between them
 * and one button that either buys or claims. The chosen product and day live in the service, so
 * the view reads them anew on each redraw. Tapping a tab redraws directly, while tapping a day,
 * buying and claiming redraw through messages.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Touch } from '../../../engine/Node.ts';
import { spaced } from '../../../engine/text/spaced.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { paintTab } from '../../common/choice.ts';
import { countdown } from '../../common/countdown.ts';
import { moneyWords } from '../../common/packs.ts';
import { showSkeleton } from '../../common/showSkeleton.ts';
import { type Product, productNumbers, products } from './products.ts';
import type { CardDay } from './WeeksCardService.ts';

/**
 * Gives the event its payload type, so that sending it with anything but a number fails to
 * compile.
 */
declare module '../../../core/Message.ts' {
  interface EventData {
    /** The chosen day of the card on view. */
    WEEKSCARD_SELECT: number;
  }
}

const service = () => getInstance('WeeksCardService');

class WeeksCardItem extends sceneItem('WeeksCard/WeeksCardItem')<CardDay> {
  override dataChange(row: CardDay): void {
    const product = row.type as Product;
    const isClaimed = service().isReceived(product, row.day);
    paintTab(this.x_bg, this.x_day, row.day === service().selectDay);
    this.x_day.text = fillIn(T.FUND_DAY, [row.day]);
    this.x_day.alpha = isClaimed ? 0.5 : 1;
    this.x_done.visible = isClaimed;
    this.x_red.visible = service().isReady(row);
    // The day is stored before the message goes out, because the redraw it causes reads the day
    // from the service and not from the message.
    onTap(this, () => {
      service().selectDay = row.day;
      Message.send(MsgCMD.WEEKSCARD_SELECT, row.day);
    });
  }
}

/** The two week cards with what each pays on its days, and the pack. */
export class WeeksCardUi extends smallPanel('WeeksCard/WeeksCard') {
  /**
   * Keyed by product number, which the names of the widgets don't follow: product 1 has x_btn, and
   * its label is x_btn0Lab.
   */
  readonly #tabs = { 1: this.x_btn, 2: this.x_btn1, 3: this.x_btn2 };

  override initData(): void {
    this.x_btn0Lab.text = T.WEEKCARD0;
    this.x_btn1Lab.text = T.WEEKCARD1;
    this.x_btn2Lab.text = T.WEEKCARD2;
    this.x_lab0.text = T.HUODONGTIME;
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.WEEKSCARD_MSG, MsgCMD.WEEKSCARD_SELECT, MsgCMD.ACTIVITY_STATE);
  }
  override recvMsg(): void {
    this.#refresh();
  }

  #refresh(): void {
    const product = service().currSelType;
    const dots = { 1: this.x_red, 2: this.x_red1, 3: this.x_red2 };
    const words = { 1: this.x_btn0Lab, 2: this.x_btn1Lab, 3: this.x_btn2Lab };
    for (const it of productNumbers) {
      paintTab(this.#tabs[it], words[it], it === product);
      dots[it].visible = service().redByType(it);
    }
    showSkeleton(this.x_box, products[product].showcase);
    this.x_lab1.text = product === 3 ? T.WEEKCARD_PACK : T.WEEKCARDTXT;
    this.x_packLab.text = product === 3 ? T.WEEKCARD_PACK_HOLDS : '';
    countdown(this.x_labNum, service().getCardOverTime(product));
    const days = service().daysOf(product);
    // The pack has no days to choose from, so its list stays empty, but its row in the table still
    // supplies the award shown below.
    EuiUtil.setListData(this.x_list, WeeksCardItem, product === 3 ? [] : days);
    const { selectDay } = service();
    // Falls back to the first row if none has the chosen day, and shows no award if the product
    // has no rows.
    this.x_award.show((days.find(({ day }) => day === selectDay) ?? days[0])?.award);
    this.#showButton(product);
  }
  /**
   * Before the purchase the button shows the price. On a card bought three days ago at most, day 2
   * can be claimed or is greyed out as claimed, while day 5 isn't due and hides the button. A
   * bought pack keeps its button, grey and with the word for claimed.
   */
  #showButton(product: Product): void {
    const { selectDay } = service();
    const isBought = service().isBuy(product);
    const isClaimed = product === 3 ? isBought : service().isReceived(product, selectDay);
    const words = isClaimed ? T.YILINGQU : T.LINGQU;
    this.x_buyLab.text = isBought ? spaced(words) : moneyWords(service().getBuyPrice(product));
    this.x_djqImg.visible = !isBought;
    this.x_buyBtn.visible = !isBought || product === 3 || service().isReceive(product, selectDay);
    // For a bought pack this also keeps taps from reaching #buyOrClaim, which would treat them as
    // a claim.
    this.x_buyBtn.mouseEnabled = !isClaimed;
    paintButton(this.x_buyBtn, isClaimed ? 'grey' : 'yellow', this.x_buyLab);
  }

  override touchTapHandler({ target }: Touch): void {
    // Compares the tapped node itself with the tabs. Product numbers start at 1, so a found
    // product is never falsy.
    const product = productNumbers.find((it) => this.#tabs[it] === target);
    if (product) {
      // Choosing also resets the day, so the service picks a fitting one for the new product. It
      // sends no message, hence the redraw here.
      service().choose(product);
      this.#refresh();
    } else if (target === this.x_buyBtn) this.#buyOrClaim();
  }
  /**
   * The service checks again whether the day is due and unclaimed, or the product still on sale,
   * so a view that is out of date can't skip those rules.
   */
  #buyOrClaim(): void {
    const { currSelType, selectDay } = service();
    if (service().isBuy(currSelType)) service().receiveAward(selectDay, currSelType);
    else service().buyGift();
  }
}
registerView('WeeksCardUi', WeeksCardUi);
