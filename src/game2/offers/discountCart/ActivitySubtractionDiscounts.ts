/*
 * Shows the pages of goods as hanging cards, with a cart, its price and the discount steps below.
 * Taps change the service, which answers with messages; `recvMsg` then redraws the surroundings
 * and either updates the cards in place or, for a new page, moves the old ones out before hanging
 * new ones. The motion and the cards are shared state, so a running motion has to be ended before
 * another starts or the page is set up again.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { priceNumber } from '../../../core/numberFormats.ts';
import { ParseData1 } from '../../../core/parse.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TweenManager } from '../../../core/TweenManager.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { Image } from '../../../engine/Image.ts';
import { showTimeLeft } from '../../../game/activity/page.ts';
import { showCost } from '../../../game/common/cost.ts';
import { showTabs } from '../../../game/common/tabList.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { ActivitySubtractionDiscountsList } from './ActivitySubtractionDiscountsList.ts';
import type { CartGoods } from './ActivitySubtractionDiscountsService.ts';
import { ActivitySubtractionDiscountsView } from './ActivitySubtractionDiscountsView.ts';

/** Where the cards of a page hang, on a screen of 720 x 1280. */
const PLACES = [
  [6, 232],
  [193, 287],
  [383, 263],
  [573, 290],
  [101, 480],
  [290, 450],
  [478, 482],
] as const;
/**
 * The size for which `PLACES` is written. `#hang` scales from it to the real size of the page.
 */
const SCREEN = { w: 720, h: 1280 } as const;
/** How much lower each further group of cards hangs. The page then scrolls. */
const NEXT_ROWS = 430;
const CART = { cell: 94, gap: 6, most: 594 } as const;
const TURN = { ms: 200, cards: 240 } as const;
const FLY_MS = 300;

const service = () => getInstance2('ActivitySubtractionDiscountsService');

/** The page of the discount cart. */
export class ActivitySubtractionDiscounts extends sceneView(
  'Game2/ActivitySubtractionDiscounts/ActivitySubtractionDiscounts',
) {
  /**
   * Owned by the page: `addAward` destroys the old cards before it hangs new ones.
   */
  #cards: ActivitySubtractionDiscountsView[] = [];

  override init(): void {
    showTimeLeft(this.x_time, this.activityId);
    this.x_hint.text = T.SUBTRACTIONDISCOUNTS12;
    onTap(this.x_putBtn, () => service().putAll());
    onTap(this.x_buyBtn, () => service().buy());
    onTap(this.x_left, () => service().setSelectTypeIndex(0));
    onTap(this.x_right, () => service().setSelectTypeIndex(1));
    onTap(this.x_recordBtn, () =>
      getInstance('ViewControl').addSmallPanel(makeView('ActivitySubtractionDiscountsRecord')),
    );
    // Ends the motion to the next page, which another window may have covered halfway.
    this.#endTurn();
    this.addAward();
    this.#refresh();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.SUBTRACTIONDISCOUNTS_GETMSG);
    this.addMessage(MsgCMD.SUBTRACTIONDISCOUNTS_BUY);
    this.addMessage(MsgCMD.SUBTRACTIONDISCOUNTS_UPLIST_ADD);
    this.addMessage(MsgCMD.SUBTRACTIONDISCOUNTS_UPLIST_TOUCH_ADD);
    this.addMessage(MsgCMD.SUBTRACTIONDISCOUNTS_UPLIST_SUB);
    this.addMessage(MsgCMD.SUBTRACTIONDISCOUNTS_REFRESH);
    this.addMessage(MsgCMD.ACTIVITY_STATE);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
    // Comes after the listeners are added, so that none of the messages it leads to is missed.
    service().getMsg();
  }
  override recvMsg(...[cmd, data]: Received): void {
    this.#refresh();
    // On a new page the old cards are about to leave, so they are not refreshed with the new
    // state.
    if (cmd === MsgCMD.SUBTRACTIONDISCOUNTS_REFRESH) this.twMove();
    else for (const card of this.#cards) card.refresh();
    // The data is a list of goods ids joined by colons: '5:9' sends the icons of goods 5 and 9 to
    // the cart.
    if (cmd === MsgCMD.SUBTRACTIONDISCOUNTS_UPLIST_TOUCH_ADD) this.#flyIn(ParseData1(String(data), ':'));
  }

  #refresh(): void {
    const types = service().getTypeArr();
    const index = service().getSelectTypeIndex();
    showTabs(this.x_tabList, types, {
      open: service().getType(),
      words: (type) => fillIn(T.SUBTRACTIONDISCOUNTS_PAGE, [types.indexOf(type) + 1]),
      // The second argument tells whether the new page lies to the right of the open one. From
      // index 1, a tap on the third tab gives 2 and true.
      onChange: (type) => service().setSelectIndex(types.indexOf(type), types.indexOf(type) > index),
    });
    // On the first page the left arrow is hidden, on the last the right one, and with a single
    // page both.
    this.x_left.visible = index > 0;
    this.x_right.visible = index < types.length - 1;
    this.freshAwardList();
    const { cut, price } = service().getPrice();
    const [goods] = service().getAwardArr();
    // The total is shown in the currency of the page's first goods. A cost of '1:2:50' with a
    // total of 120 becomes '1:2:120'. A page without goods has no cost to show.
    const [id, type] = goods?.cost.split(':') ?? [];
    showCost(this.price, goods && `${id}:${type}:${price}`);
    this.x_cut.text = cut ? fillIn(T.SUBTRACTIONDISCOUNTS_CUT, [priceNumber(cut)]) : '';
    this.x_steps.text = service()
      .getThresholds()
      .map(({ needNum, cutNum }) => fillIn(T.SUBTRACTIONDISCOUNTS_STEP, [needNum, cutNum]))
      .join('  ');
  }
  /** Shows the page's cart. */
  freshAwardList(): void {
    const goods = service().getCart();
    // There is one gap fewer than there are cells. Three goods give 3 * 100 - 6 = 294, six give
    // exactly 594, and from seven on the width stays at 594.
    this.x_list.width = Math.min(CART.most, goods.length * (CART.cell + CART.gap) - CART.gap);
    this.x_list.visible = goods.length > 0;
    this.x_hint.visible = !goods.length;
    this.x_list.setData(goods, ActivitySubtractionDiscountsList);
  }

  /** Shows the page's goods. */
  addAward(): void {
    for (const card of this.#cards) card.destroy();
    this.#cards = service()
      .getAwardArr()
      .map((goods, i) => this.#hang(goods, i));
    // The scroll position of the old page would otherwise carry over to the new one.
    this.x_cards.vScrollBar.value = 0;
  }
  #hang(goods: CartGoods, i: number): ActivitySubtractionDiscountsView {
    // The places repeat after seven cards. Card index 9 takes place 2, at 383 and 263, and hangs
    // one group lower, at 263 + 430 = 693.
    const [x, y] = PLACES[i % PLACES.length]!;
    const [across, down] = [this.width / SCREEN.w, this.height / SCREEN.h];
    const card = this.x_cards.content.addChild(new ActivitySubtractionDiscountsView());
    const below = Math.floor(i / PLACES.length) * NEXT_ROWS;
    // The places are measured from the top of the page, but the cards sit inside `x_cards`, so its
    // own offset is taken off. That offset is already in real units and is not scaled.
    card.pos(x * across, (y + below) * down - this.x_cards.y);
    card.bindData(goods);
    return card;
  }

  /** Moves the old page out to the side, with its background, and then shows the new one. */
  twMove(): void {
    // To the right, `side` is -1: the background moves to -720 and the cards to -240 while they
    // fade, and the second background starts at +720, on the side where the new page comes from.
    const side = service().isRight ? -1 : 1;
    // A turn may start while the last one is still running. Without this the new motion would
    // begin from a half-moved position.
    this.#endTurn();
    this.x_bg2.pos(-SCREEN.w * side, 0);
    this.x_bg2.visible = true;
    TweenManager.get(this.x_bgBox).to({ x: SCREEN.w * side }, TURN.ms);
    TweenManager.get(this.x_cards)
      .to({ x: TURN.cards * side, alpha: 0 }, TURN.ms)
      .call(() => {
        // The positions and the alpha go back first, or the new cards would hang in a box that is
        // moved aside and invisible.
        this.#endTurn();
        this.addAward();
      });
  }
  #endTurn(): void {
    // The motions are removed before the values are reset, since a running one would overwrite
    // them.
    TweenManager.removeByTarget(this.x_bgBox);
    TweenManager.removeByTarget(this.x_cards);
    this.x_bgBox.x = 0;
    this.x_bg2.visible = false;
    Object.assign(this.x_cards, { x: 0, alpha: 1 });
  }

  #flyIn(ids: readonly number[]): void {
    // Ids without a card on this page are passed over.
    for (const card of this.#cards.filter(({ data }) => ids.includes(data.id))) {
      // The icon is added to the page rather than to the card, so it can fly beyond the scrolling
      // box, and it takes no taps on its way.
      const icon = this.addChild(Object.assign(new Image(), { skin: card.icon, mouseEnabled: false }));
      // Turns the card's place in the scrolled content into a place on the page. With the box at
      // 200, a card at 300 and 100 scrolled, the icon starts at 400.
      icon.size(CART.cell, CART.cell).pos(card.x + 23, this.x_cards.y + card.y - this.x_cards.vScrollBar.value);
      TweenManager.get(icon)
        .to({ x: this.x_list.x, y: this.x_list.y }, FLY_MS)
        .call(() => icon.destroy());
      // Also removes an icon whose flight is cut short before it reaches the cart.
      icon.on('leave', () => icon.destroy());
    }
  }
}
registerView('ActivitySubtractionDiscounts', ActivitySubtractionDiscounts);
