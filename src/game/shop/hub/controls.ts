/** The controls that open the hub, one for each group: `addPanel('ArenaShopControl', { type: 1, selectId: 3 })`. */
import { getInstance, register } from '../../../core/registry.ts';
import type { Node } from '../../../engine/Node.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { sayClosed } from '../../city/places.ts';
import type { ShopChoice, ShopPanelUi } from './ShopPanelUi.ts';
import { shopGroup, shopOf } from './shops.ts';

const ARENA = 2;
/**
 * An `openId` for the base control, not a shop id like the constant of this name in ShopItem.ts.
 * The item store and the limited shops both pass it.
 */
const ITEM_STORE = 25;

class ShopControl extends BaseControl<ShopPanelUi> {
  readonly #type: number;

  constructor(type: number, openId?: number) {
    super('ShopPanelUi', openId);
    this.#type = type;
  }

  /** Without a choice, or with one that names no shop on offer, the first tab of the group opens. */
  override openView(parent: Node, choice?: ShopChoice): boolean {
    if (!this.isCanOpen(true)) return false;
    // The type in a choice wins over the control's own, so one control can open a shop of another
    // group. Its red dot still follows its own group.
    const type = choice?.type || this.#type;
    // `shopOf` comes first, so a choice can also reach a shop without a tab. The id handed on
    // below is that of the shop found, not the one asked for.
    const shop = shopOf({ type, id: choice?.selectId ?? 0 }) ?? getInstance('ShopService').getTopBtnData(type)[0];
    if (!shop) sayClosed();
    return shop !== undefined && super.openView(parent, { type, selectId: shop.id });
  }
  override redHandler(): boolean {
    return getInstance('ShopService').getGroupRed(this.#type);
  }
}

export class ArenaShopControl extends ShopControl {
  constructor() {
    super(shopGroup.contests, ARENA);
  }
}
register('ArenaShopControl', ArenaShopControl);

export class PropShopControl extends ShopControl {
  constructor() {
    super(shopGroup.items, ITEM_STORE);
  }
}
register('PropShopControl', PropShopControl);

export class GuildBattleShopControl extends ShopControl {
  constructor() {
    super(shopGroup.guild);
  }
}
register('GuildBattleShopControl', GuildBattleShopControl);

export class LimitShopControl extends ShopControl {
  constructor() {
    super(shopGroup.limited, ITEM_STORE);
  }
  /**
   * Unlike the other groups, this one shows a red dot only if the control can be opened as well.
   */
  override redHandler(): boolean {
    return getInstance('ShopService').getLimitRed();
  }
}
register('LimitShopControl', LimitShopControl);
