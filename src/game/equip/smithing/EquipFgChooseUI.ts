/*
 * Lets the player settle the size of a job before it starts. The service's `getMaxNum` limits the
 * picker, each count it reports redraws the pity text and the cost list, and OK passes the last
 * count to `forging`, which sends the request.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { CountPicker } from '../../common/CountPicker.ts';
import { followHoldings } from '../../common/followHoldings.ts';

/** Asks how many pieces a job is to make: one, or as many as all three ingredients suffice for. */
export class EquipFgChooseUI extends smallPanel('EquipForging/EquipFgChoose') {
  readonly #picker = new CountPicker(this.picker, (count) => this.#showCount(count));

  override initData(): void {
    followHoldings(this, () => this.#picker.limit(getInstance('EquipForgingService').getMaxNum()));
    onTap(this.x_okBtn, () => {
      this.cost();
      getInstance('EquipForgingService').forging(this.#picker.count);
    });
  }

  #showCount(count: number): void {
    const service = getInstance('EquipForgingService');
    // Points per piece and count stay apart: 5 points and 3 pieces read "5%  x3".
    this.x_pity.text = service.getLab(count);
    this.x_costList.showCost(service.getCost(), count);
  }
}
registerView('EquipFgChooseUI', EquipFgChooseUI);
