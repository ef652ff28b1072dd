/*
 * Paints one commodity as a shop cell and leads a tap on it to the purchase. Price and red dot
 * come from the entry and the shop's keeper. A tap first turns away goods that are sold out or
 * locked, then opens the buying panel, whose callback ends in `ShopService.buyShown`. When
 * `GOOD_NUM_REFRESH` arrives, only the price is painted again, from the entry the cell already
 * holds.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { ShopItemBaseItem } from '../../../ui/cells.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { limitText, repaintPrice, showGoods } from '../../common/goods.ts';
import { GuideCMD, trigger } from '../../guide/GuideCMD.ts';
import { type Commodity, limitOf, type Shop, shopGroup } from './shops.ts';

export interface ShopEntry {
  shop: Shop;
  commodity: Commodity;
}

/** The guide points at the goods of the item store whose award contains this text. */
const GUIDED = { award: '1:5', name: 'guide076' } as const;
const ITEM_STORE = 7;

/** One commodity of any shop. */
export class ShopItem extends ShopItemBaseItem<ShopEntry> {
  override dataChange(entry: ShopEntry): void {
    const { shop, commodity } = entry;
    const { award, cost, discount = 0, lock } = commodity;
    const keeper = shop.keeper();
    const buy = () => offerToBuy(entry);
    showGoods(this.goods, {
      award,
      discount,
      buy,
      price: cost,
      limit: limitOf(keeper, commodity),
      lock: lock && [lock.words, lock.progress].filter(Boolean).join('\n'),
      isRed: keeper.getOneRed?.(commodity) ?? false,
    });
    // A tap on locked goods says why they are locked.
    for (const node of [this.x_bg, this.goods.button]) onTap(node, buy);
    const isGuided = shop.type === shopGroup.items && shop.id === ITEM_STORE && award.includes(GUIDED.award);
    // Written on each call, so a cell that changes from the guided goods to others loses the name.
    this.x_bg.name = isGuided ? GUIDED.name : '';
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.GOOD_NUM_REFRESH);
  }
  override recvMsg(): void {
    if (this.data) repaintPrice(this.goods, this.data.commodity.cost);
  }
}

function offerToBuy({ shop, commodity }: ShopEntry): void {
  const guide = getInstance('PlotGuideService');
  if (guide.getGuidIndex() === GuideCMD.GUID1031) guide.changeTrigger(trigger.guideOver);
  // Asked at the tap, not taken from the painted cell, since purchases may have changed it. Goods
  // both sold out and locked are reported as sold out.
  const left = getInstance('ShopService').getBuyNum(shop, commodity);
  if (left <= 0) TipsControl.show(T.SHOP_NO_BUY_NUM);
  else if (commodity.lock) TipsControl.show(commodity.lock.words);
  else addBuyPanle(shop, commodity, left);
}

function addBuyPanle(shop: Shop, commodity: Commodity, limitNum: number): void {
  const purchase = {
    prop: commodity.award,
    costProp: commodity.cost,
    limitNum,
    limitLab: limitText(limitOf(shop.keeper(), commodity)),
    // The commodity is the one shown when the panel opened. `buyShown` compares its award and cost
    // with the present goods, so a stock dealt meanwhile isn't bought by mistake.
    fun: (count: number) => getInstance('ShopService').buyShown(shop, commodity, count),
  };
  getInstance('ViewControl').addSmallPanel(makeView('ShopBuyPanel', purchase, shop.stock !== undefined));
}
