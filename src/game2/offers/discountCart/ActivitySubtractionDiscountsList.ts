import { getInstance2 } from '../../../core/registry.ts';
import { PropParsingTools } from '../../../game/bag/items/PropParsingTools.ts';
import { PublicIconListBaseItem } from '../../../ui/cells.ts';
import { type CartGoods, change } from './ActivitySubtractionDiscountsService.ts';

/** Goods in the cart. A tap takes them out. */
export class ActivitySubtractionDiscountsList extends PublicIconListBaseItem<CartGoods> {
  override dataChange({ id, award }: CartGoods): void {
    const thing = new PropParsingTools(award);
    this.x_propRT.initProp(thing, 1, '', 0, false, false, '', this, this.#remove, id);
  }
  #remove(id: number): void {
    getInstance2('ActivitySubtractionDiscountsService').upList(change.remove, String(id));
  }
}
