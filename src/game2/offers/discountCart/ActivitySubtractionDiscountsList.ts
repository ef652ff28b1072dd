/*
 * Draws one cart entry as an item icon and turns a tap on it into a request to take that entry
 * out.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { PropParsingTools } from '../../../game/bag/items/PropParsingTools.ts';
import { PublicIconListBaseItem } from '../../../ui/cells.ts';
import { type CartGoods, change } from './ActivitySubtractionDiscountsService.ts';

/** Goods in the cart. A tap takes them out. */
export class ActivitySubtractionDiscountsList extends PublicIconListBaseItem<CartGoods> {
  override dataChange({ id, award }: CartGoods): void {
    const cart = getInstance2('ActivitySubtractionDiscountsService');
    // The id goes out as text because upList parses a list joined by ":", here a list of one.
    this.x_propRT.initProp(new PropParsingTools(award), { tap: () => cart.upList(change.remove, String(id)) });
  }
}
