/*
 * Draws one card of the market and offers its goods for the cart. dataChange builds the card and
 * wires the taps, then refresh sets the marks from the service's current state. A tap only sends a
 * request, so the marks change when refresh runs again after the reply.
 */
import { getInstance2 } from '../../../core/registry.ts';
import { showAward } from '../../../game/common/AwardStrip.ts';
import { showCost } from '../../../game/common/cost.ts';
import { captionLook } from '../../../ui/buttonLook.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { sceneItem } from '../../../ui/views/scenes.ts';
import { type CartGoods, change, source } from './ActivitySubtractionDiscountsService.ts';

const service = () => getInstance2('ActivitySubtractionDiscountsService');

/** A card with goods. A tap puts them into the cart. */
export class ActivitySubtractionDiscountsView extends sceneItem(
  'Game2/ActivitySubtractionDiscounts/ActivitySubtractionDiscountsView',
)<CartGoods> {
  icon = '';

  override dataChange({ id, award, cost }: CartGoods): void {
    const thing = showAward(this.x_propRT, award);
    this.icon = thing.icon;
    this.x_name.text = thing.name;
    showCost(this.price, cost);
    // Never red, because only the price of the whole cart tells whether the player can pay.
    Object.assign(this.price.amount, captionLook('yellow'));
    // The source makes the service answer with the message that names the added ids.
    const add = () => service().upList(change.add, String(id), source.card);
    onTap(this.x_bg, add);
    onTap(this.x_btn, add);
    this.refresh();
  }
  /**
   * Needs data to be set. Bought wins over ordered, so exactly one of the sold-out mark, the cart
   * mark and the button is visible.
   */
  refresh(): void {
    const { id } = this.data;
    const isBought = service().getIsBuy(id);
    const isOrdered = service().getIsOrder(id);
    this.x_soldOut.visible = isBought;
    this.x_inCart.visible = isOrdered && !isBought;
    this.x_btn.visible = !isBought && !isOrdered;
  }
}
