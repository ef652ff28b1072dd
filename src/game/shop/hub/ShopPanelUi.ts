/*
 * Shows one shop of a group, with the group's tabs, the goods, a race filter and the refresh box.
 * The choice in `data` names the shop, and `#shop` looks it up anew at each use, so `#select`
 * moves the whole panel by replacing `data`. Opening and changing tabs draw what is known at once
 * and then load; the `SHOP_GET_MSG` that follows a load draws the panel again through `recvMsg`.
 * Between such messages a timer keeps the refresh box current.
 */
import { MsgCMD } from '../../../core/events.ts';
import type { Received } from '../../../core/Message.ts';
import { getInstance, registerView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import type { Touch } from '../../../engine/Node.ts';
import { totalChanged } from '../../../ui/tapRule.ts';
import { sceneView } from '../../../ui/views/scenes.ts';
import { SignFilter } from '../../common/choice.ts';
import { showCost } from '../../common/cost.ts';
import { showTabs } from '../../common/tabList.ts';
import { ShopItem } from './ShopItem.ts';
import { allShops, hasRedGoods, type Shop, shopGroup, shopOf } from './shops.ts';

export interface ShopChoice {
  type?: number;
  selectId?: number;
}

/**
 * The closing colon belongs to the prefix: without it, a cost such as "1:12:5" would count as
 * ingots too.
 */
const INGOT = '1:1:';
const INGOTS = `${INGOT}1`;
const COPPER = '2:1:1';

/** The shops of one group, as tabs. */
export class ShopPanelUi extends sceneView('Shop/ShopPanel')<ShopChoice | undefined> {
  readonly #races = new SignFilter(family(this, 'x_class'), () => this.#showFromTop());

  get #shop(): Shop | undefined {
    return shopOf({ type: this.data?.type ?? 0, id: this.data?.selectId ?? 0 });
  }

  override init(): void {
    // The chosen race outlives a return to the panel, but a new opening starts with all races (0).
    if (!this.comesBack) this.#races.chosen = 0;
    this.#showFromTop();
  }
  override addViewHandler(): void {
    const events = [
      ...[MsgCMD.SHOP_GET_MSG, MsgCMD.SHOP_BUY_SUCCESS, MsgCMD.GOOD_NUM_REFRESH],
      ...[MsgCMD.SERVERBOSSSTORE_REFRESH, MsgCMD.SERVERBOSSSTORE_RECOVERY],
      ...allShops().flatMap((shop) => shop.redrawOn ?? []),
    ];
    // Has to come before `#load`: for a shop that is still fresh, `getMsg` sends `SHOP_GET_MSG`
    // without waiting for the server. The set drops events that several shops name in `redrawOn`.
    this.addMessage(...new Set(events));
    TimeUtil.addTimer(this);
    this.#load();
  }
  override removeViewHandler(): void {
    TimeUtil.removeTimer(this);
  }
  override recvMsg(...[event]: Received): void {
    // Each cell repaints its price itself, so only the cost of a refresh is left.
    if (event === MsgCMD.GOOD_NUM_REFRESH) this.serverRefresh();
    else this.#show();
    if (event === MsgCMD.SERVERBOSSSTORE_REFRESH) totalChanged();
  }
  override touchTapHandler({ target }: Touch): void {
    if (target === this.x_flushBtn) this.#shop?.stock?.().refresh();
  }
  /**
   * A refresh becomes free by the passing of time alone, with no message to tell of it.
   */
  upDate(): void {
    this.serverRefresh();
  }

  #select({ type, id }: Shop): void {
    this.data = { type, selectId: id };
    this.#showFromTop();
    this.#load();
  }
  /** Loads the shop. Limited ones are loaded every time, because only the server knows all progress that counts. */
  #load(): void {
    const shop = this.#shop;
    if (shop?.type === shopGroup.limited) getInstance('ShopService').reload(shop);
    else if (shop) getInstance('ShopService').getMsg(shop);
  }

  /**
   * For a change of what is listed: an opening, another tab or another race. `#show` itself
   * doesn't set the scroll bar, so redraws after messages go there directly.
   */
  #showFromTop(): void {
    this.x_shopList.vScrollBar.value = 0;
    this.#show();
  }
  #show(): void {
    const shop = this.#shop;
    if (!shop) return;
    this.shopBtnList(shop);
    this.addShopItem(shop);
    this.x_classGroup.visible = shop.hasRaceFilter === true;
    this.x_hint.visible = !shop.hasRaceFilter && !shop.stock;
    this.x_hint.text = shop.type === shopGroup.limited ? T.SHOP_HINT_LIMITED : T.SHOP_HINT;
    this.serverRefresh();
    const currency = shop.currency || (shop.keeper().goods()[0]?.cost ?? '');
    // A first cost of "1:1:50" gives ingots and copper; "3:7:20" gives ingots and "3:7:20"; with
    // no goods and no set currency, only ingots are left.
    const currencies = currency.startsWith(INGOT) ? [INGOTS, COPPER] : [INGOTS, currency].filter(Boolean);
    getInstance('NavStuffBarControl').setStuffData(`Shop/title${shop.type}.png`, currencies);
  }

  shopBtnList(open: Shop): void {
    const tabs = getInstance('ShopService').getTopBtnData(open.type);
    // A shop that has no tab of its own can still be opened by a choice. It then stands as the
    // only tab.
    showTabs(this.x_btnList, tabs.includes(open) ? tabs : [open], {
      open,
      words: (shop) => shop.name,
      isRed: (shop) => hasRedGoods(shop.keeper()),
      onChange: (shop) => this.#select(shop),
    });
  }
  addShopItem(shop: Shop): void {
    const goods = getInstance('ShopService').getShopConfig(shop, shop.hasRaceFilter ? this.#races.chosen : 0);
    // `getShopConfig` also returns an empty list while the counts are unknown, so the words for an
    // empty shop wait until they are known.
    this.x_shopList.emptyText = shop.keeper().told.isKnown ? T.SHOP_EMPTY : '';
    const entries = goods.map((commodity) => ({ shop, commodity }));
    this.x_shopList.setData(entries, ShopItem);
  }
  serverRefresh(): void {
    const shop = this.#shop;
    // Until the stock is known, there is no refresh button, because the player sees neither goods nor a price yet.
    const stock = shop?.keeper().told.isKnown ? shop.stock?.() : undefined;
    this.x_refreshBox.visible = stock !== undefined;
    if (!stock) return;
    const isFree = stock.isFree();
    const count = stock.getFlushLab?.();
    this.x_flushNum.visible = count !== undefined;
    this.x_flushNum.text = `${T.SHUAXINCISHU}: ${count ?? 0}`;
    this.x_time.text = stock.getTimeLab();
    // A stock that counts its refreshes keeps this box even while the next one is free; others
    // show it only while a refresh costs something.
    this.x_freeBox.visible = !isFree || stock.getFlushLab !== undefined;
    showCost(this.price, isFree ? '' : stock.getCostStr());
  }
}
registerView('ShopPanelUi', ShopPanelUi);
