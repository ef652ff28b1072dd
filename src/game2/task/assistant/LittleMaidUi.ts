/*
 * Shows the assistant's two tabs and turns taps into calls on the service, which keeps the chosen
 * tab, the chosen shop and the run. Nothing is drawn from the panel's own copy of that state: a
 * tap changes the service, and a redraw reads it back. Redraws follow from the messages registered
 * in addViewHandler as well as from the panel's own handlers. The panel itself remembers just the
 * affair whose options are open, and closes them when the list scrolls or the start button is
 * tapped.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { TabRow } from '../../../game/common/choice.ts';
import { showTabs } from '../../../game/common/tabList.ts';
import { untilTold } from '../../../game/common/untilTold.ts';
import type { Shop } from '../../../game/shop/hub/shops.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { LittleMaidShopItem, LittleMaidTransactionChoseItem, LittleMaidTransactionItem } from './cells.ts';
import { type MaidTab, maidTab } from './LittleMaidService.ts';
import { isMultiChoice } from './records.ts';

/**
 * The bar's width when all affairs are done; 3 of 12 give 125.
 */
const FULL_BAR = 500;
const OPTION = { height: 48, margin: 8 } as const;

const maid = () => getInstance2('LittleMaidService');

/** The assistant's panel, with the affairs on one tab and the limited goods of all shops on the other. */
export class LittleMaidUi extends smallPanel('Game2/LittleMaid/LittleMaid', { isPlay: false, isBackImg: false }) {
  readonly #tabs = new TabRow<MaidTab>(family(this, 'x_tab'), [maidTab.affairs, maidTab.shops], {
    onChange: (tab) => this.#turnTo(tab),
  });
  /** The type of the affair whose options are shown; 0 for none. */
  #comboType = 0;

  override initData(): void {
    // Shows the box that ticks all affairs only once they are listed: before that, it would tick nothing.
    untilTold(() => maid().maidType === maidTab.shops || maid().getTransNum().totle > 0, this.x_check2);
    this.refreshMaidType(maid().maidType);
  }
  override addViewHandler(): void {
    const events = [
      ...[MsgCMD.SHOP_GET_MSG, MsgCMD.SERVERBOSSSTORE_REFRESH, MsgCMD.MAID_SETSHOP, MsgCMD.MAID_SJOPS_ONEKEYSEL],
      ...[MsgCMD.MAID_BUYSHOP, MsgCMD.MAID_TRANS_COMBO, MsgCMD.MAID_TRANS_SEL, MsgCMD.MAID_TRANS_ONEKEYSEL],
      ...[MsgCMD.MAID_TRANS_OK, MsgCMD.MAID_TRANS_ALLOK, MsgCMD.GOOD_NUM_REFRESH],
    ];
    // Shops name further events that change their goods. The Set keeps an event that several of
    // them share from being registered more than once.
    const shops = maid().getShopsBtnArr();
    this.addMessage(...new Set([...events, ...shops.flatMap((shop) => shop.redrawOn ?? [])]));
    // The options are placed once, for the scroll position at the tap. Left open while scrolling,
    // they would no longer sit beside their affair.
    this.x_list.scrollBar.on('change', () => this.#showCombo(0), this);
  }
  override recvMsg(...[event, data]: Received): void {
    if (event === MsgCMD.MAID_TRANS_COMBO) this.addCombo(data);
    else this.#show();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_rightBtn) this.cost();
    else if (target === this.x_check1) maid().oneKeySelStore();
    else if (target === this.x_check2) this.#tickAll();
    else if (target === this.x_btn) this.#start();
    // Asks again for the shops that have failed to load.
    else if (maid().maidType === maidTab.shops && !maid().areShopsLoaded()) maid().getMsg();
  }

  #turnTo(tab: MaidTab): void {
    this.x_list.scrollBar.value = this.x_shopList.scrollBar.value = 0;
    this.refreshMaidType(tab);
  }
  /**
   * Used on opening as well as on a change of tab. The service's tab must be set before #show,
   * which decides by it what to draw.
   */
  refreshMaidType(tab: MaidTab): void {
    const isShops = tab === maidTab.shops;
    maid().maidType = this.#tabs.chosen = tab;
    for (const node of [this.x_list, this.x_progressBox]) node.visible = !isShops;
    for (const node of [this.x_shopList, this.x_list1, this.x_check1]) node.visible = isShops;
    if (isShops) maid().getMsg();
    this.#show();
  }
  /**
   * Any redraw closes the options of a single-choice affair, and those of every affair while the
   * shops are shown, because x_list is hidden then. With no shown shop, the shop list stays as it
   * was.
   */
  #show(): void {
    const { maidType, shownShop } = maid();
    if (maidType === maidTab.affairs) this.#showAffairs();
    else if (shownShop) this.#showShop(shownShop);
    // The options stay open if several can be chosen.
    this.#showCombo(this.x_list.visible && isMultiChoice(this.#comboType) ? this.#comboType : 0);
  }
  #showAffairs(): void {
    const { ok, totle } = maid().getTransNum();
    EuiUtil.setListData(this.x_list, LittleMaidTransactionItem, maid().getTransactionArr());
    // The total is 0 until the affairs are listed, and 0 / 0 would make the width NaN.
    this.x_countProgressT1.width = totle ? (ok / totle) * FULL_BAR : 0;
    this.x_countProgressT1.visible = ok > 0;
    this.x_count.text = totle ? `${ok}/${totle}` : '';
    this.x_check2_1.visible = maid().isOneKeyTrans();
    this.x_btn.label = maid().isRunning ? T.LITTLEMAID15 : T.LITTLEMAID13;
  }
  #showShop(open: Shop): void {
    const onChange = (shop: Shop) => this.#chooseShop(shop);
    showTabs(this.x_list1, maid().getShopsBtnArr(), { open, words: (shop) => shop.name, onChange });
    // The text for an empty list waits until the shop's state is known, so that goods still being
    // loaded don't pass for none.
    this.x_shopList.emptyText = open.keeper().told.isKnown ? T.LITTLEMAID17 : '';
    EuiUtil.setListData(this.x_shopList, LittleMaidShopItem, maid().getShopConfig(open));
    this.x_check1_1.visible = maid().isOneKeySelStore();
    this.x_check2_1.visible = maid().isOneKeySelShop(open);
    this.x_btn.label = T.LITTLEMAID14;
  }
  /**
   * The scroll position belongs to the previous shop's goods, so the new list starts at the top.
   */
  #chooseShop(shop: Shop): void {
    maid().selectMaidShopType = shop.assistant ?? 0;
    this.x_shopList.scrollBar.value = 0;
    this.#show();
  }

  /** A second tap on the same affair closes its options. */
  addCombo({ type, x, y }: { type: number; x: number; y: number }): void {
    // The position counts from the top of the list's content, so the scrolled distance comes off:
    // a list at 200, an affair at 300 and a scroll of 120 give 380.
    this.x_combo.pos(this.x_list.x + x, this.x_list.y + y - this.x_list.scrollBar.value);
    this.#showCombo(type === this.#comboType ? 0 : type);
  }
  #showCombo(type: number): void {
    const options = maid().optionsOf(type);
    this.#comboType = type;
    this.x_combo.visible = options.length > 0;
    // Three options give 3 * 48 + 2 * 8 = 160.
    this.x_combo.height = options.length * OPTION.height + 2 * OPTION.margin;
    EuiUtil.setListData(this.x_comboList, LittleMaidTransactionChoseItem, options, true, false);
  }

  #tickAll(): void {
    const { maidType, shownShop } = maid();
    if (maidType === maidTab.affairs) maid().oneKeyTrans();
    else if (shownShop) maid().oneKeySelShop(shownShop);
  }
  /**
   * A second tap during a run starts nothing, as transRun returns at once. The redraw at the end
   * lets the button's label follow the run without waiting for a message.
   */
  #start(): void {
    this.#showCombo(0);
    if (maid().maidType === maidTab.affairs) maid().transRun();
    else if (maid().isSelBuyShop()) getInstance('ViewControl').addSmallPanel(makeView('LittleMaidTips'));
    else TipsControl.show(T.LITTLEMAID2);
    this.#show();
  }
}
// The name must match the one that the service passes to makeView when it opens the panel.
registerView('LittleMaidUi', LittleMaidUi);
