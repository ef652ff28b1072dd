/*
 * Draws the shop's skins in rows of four and the small panel that buys one. The page cuts the
 * service's goods into rows, each list item spreads its row over four slots, and `buttonOf`
 * decides what a slot offers. A tap on a skin for sale opens the panel, which hands the row back
 * to the service to pay. Later messages repaint the items with the rows they already hold, so a
 * skin just bought keeps its place until the page is built anew.
 */
import { MsgCMD } from '../../../core/events.ts';
import { isGiven } from '../../../core/parse.ts';
import { getInstance, getInstance2, makeView, registerView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { family } from '../../../engine/family.ts';
import { PropParsingTools } from '../../../game/bag/items/PropParsingTools.ts';
import { propCategory } from '../../../game/bag/items/propCategory.ts';
import { checkCost, showCost } from '../../../game/common/cost.ts';
import { moneyWords } from '../../../game/common/packs.ts';
import { HeroConfig } from '../../../game/hero/HeroConfig.ts';
import { ownsSkin } from '../../../game/hero/skins/ownsSkin.ts';
import { showQualityFrame } from '../../../ui/tools/nodes.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { sceneView, smallPanel } from '../../../ui/views/scenes.ts';
import { FashionShopItemBaseItem } from '../../cells.ts';
import type { FashionRow } from './FashionShopService.ts';

/**
 * Has to agree with the number of slots that `slotsOf` finds in a cell; further rows in a chunk
 * would not be drawn.
 */
const IN_A_ROW = 4;

const shop = () => getInstance2('FashionShopService');

/** The title that is a present with a skin. */
const presentIn = ({ skinSaleAward }: FashionRow): PropParsingTools | undefined =>
  PropParsingTools.PropParsing(skinSaleAward).find(
    ({ id }) => Table.get('propsConfig', id)?.type === propCategory.title,
  );

/** The words on the button below a skin, and what a tap on it does. */
function buttonOf(row: FashionRow): { words: string; act?: () => void } {
  // The order of the checks matters: a skin that is owned shows as such even while it is on sale.
  // A result without `act` makes the button grey in `#fill`.
  if (ownsSkin(row.skinId)) return { words: T.FASHIONSHOP_HAD };
  if (shop().isOnSale(row)) {
    const buy = () => getInstance('ViewControl').addSmallPanel(makeView('FashionShopTip', row));
    // A skin that has both prices shows the one in money here; the panel then offers both ways to
    // pay.
    return { words: row.topUpId ? moneyWords(row.topUpId) : T.GOUMAI, act: buy };
  }
  const { activityObtain } = row;
  return activityObtain
    ? { words: T.QIANWANG, act: () => getInstance('PackService').jumpView(activityObtain) }
    : { words: T.FASHIONSHOP_CLOSED };
}

/**
 * Gathers the nodes of a cell by slot, so that index i means the same skin in each family. The `!`
 * marks rely on each family having as many nodes as `x_btn`. The boxes in `wearers` share no
 * prefix, so they are listed by hand and must stay in slot order.
 */
const slotsOf = (cell: FashionShopItemBaseItem<unknown>) => {
  const wearers = [cell.HBox39, cell.HBox42, cell.HBox45, cell.HBox48];
  return family(cell, 'x_btn').map((button, i) => ({
    button,
    words: family(cell, 'x_lab')[i]!,
    look: family(cell, 'x_draw')[i]!,
    present: family(cell, 'x_icon')[i]!,
    frame: family(cell, 'x_mcBox')[i]!,
    tag: family(cell, 'x_zeng')[i]!,
    icon: family(cell, 'x_costIcon')[i]!,
    amount: family(cell, 'x_costLab')[i]!,
    name: family(cell, 'x_name')[i]!,
    hero: family(cell, 'x_hero')[i]!,
    wearer: wearers[i]!,
  }));
};
type Slot = ReturnType<typeof slotsOf>[number];

class FashionShopItem extends FashionShopItemBaseItem<FashionRow[]> {
  override addViewHandler(): void {
    this.addMessage(MsgCMD.FASHIONSHOP_REFRESH);
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    // A message can come before the cell has got its row, and then there is nothing to repaint.
    if (this.data) this.dataChange(this.data);
  }
  override dataChange(rows: FashionRow[]): void {
    for (const [i, slot] of slotsOf(this).entries()) {
      const row = rows[i];
      // The last row may be short: with 10 skins it holds 2, and all nodes of the other two slots
      // are hidden. This has to run before `#fill`, which hides some nodes again, such as the
      // present of a skin that has none.
      for (const node of Object.values(slot)) node.visible = row !== undefined;
      if (row) this.#fill(slot, row);
    }
  }
  #fill(slot: Slot, row: FashionRow): void {
    const skin = Table.get('heroSkinConfig', row.skinId);
    const present = presentIn(row);
    const { words, act } = buttonOf(row);
    slot.look.skin = skin?.skinCard ?? '';
    slot.name.text = skin?.name;
    slot.hero.text = HeroConfig.getByHeroId(skin?.heroId ?? 0)?.name;
    slot.present.visible = present !== undefined;
    slot.tag.visible = present !== undefined;
    if (present) slot.present.skin = present.icon;
    showQualityFrame(slot.frame, present?.quality ?? 0);
    // The price in things goes away once the skin is owned, though the row still has it.
    const isForThings = isGiven(row.propExchange) && !ownsSkin(row.skinId);
    if (isForThings) showCost({ icon: slot.icon, amount: slot.amount }, row.propExchange);
    slot.icon.visible = isForThings;
    slot.amount.visible = isForThings;
    slot.words.text = words;
    paintButton(slot.button, act ? 'yellow' : 'grey', slot.words);
    onTap(slot.button, act);
    onTap(slot.look, () => shop().lookAt(row));
    onTap(slot.present, () => present?.addTip());
  }
}

/** The page of the fashion shop: skins of heroes in rows of four. */
export class FashionShop extends sceneView('Game2/FashionShop/FashionShop') {
  override init(): void {
    const goods = shop().getGoods();
    // Ten goods give ceil(10 / 4) = 3 rows, with the indexes 0–3, 4–7 and 8–9.
    const rows = Array.from({ length: Math.ceil(goods.length / IN_A_ROW) }, (_, i) =>
      goods.slice(i * IN_A_ROW, (i + 1) * IN_A_ROW),
    );
    this.x_list.setData(rows, FashionShopItem);
    const lookedAt = shop().takeJumpIndex();
    const row = rows.findIndex((it) => it.some(({ id }) => id === lookedAt));
    // Row 0 needs no scrolling, and -1 means that no skin matches, so both are left out. Row 2,
    // with items 300 high and a gap of 10, scrolls to 620.
    if (row > 0) this.x_list.vScrollBar.value = row * (this.x_list.itemHeight + this.x_list.gapY);
  }
}
registerView('FashionShop', FashionShop);

/** Buys a skin, for money or for things. */
export class FashionShopTip extends smallPanel('Game2/FashionShop/FashionShopTip')<FashionRow> {
  override initData(row: FashionRow): void {
    const skin = Table.get('heroSkinConfig', row.skinId);
    this.x_draw.skin = skin?.skinCard ?? '';
    this.x_name.text = skin?.name;
    this.x_hero.text = HeroConfig.getByHeroId(skin?.heroId ?? 0)?.name;
    this.x_award.show(row.skinSaleAward);
    this.x_payBtn.visible = row.topUpId > 0;
    this.x_payBtn.label = moneyWords(row.topUpId);
    this.x_exchangeBtn.visible = isGiven(row.propExchange);
    this.price.box.visible = isGiven(row.propExchange);
    if (isGiven(row.propExchange)) showCost(this.price, row.propExchange, { held: true });
    onTap(this.x_payBtn, () => this.#buy(() => shop().payMoney(row)));
    // `checkCost` comes first, so that neither `cost` nor the payment runs when it fails.
    // `payThings` checks the cost once more before it sends.
    onTap(this.x_exchangeBtn, () => checkCost(row.propExchange) && this.#buy(() => shop().payThings(row)));
  }
  /**
   * Both ways to pay pass through here. The service still refuses a skin that has come to be owned
   * while the panel was open.
   */
  #buy(pay: () => void): void {
    this.cost();
    pay();
  }
}
registerView('FashionShopTip', FashionShopTip);
