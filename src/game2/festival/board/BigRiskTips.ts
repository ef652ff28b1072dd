/*
 * Offers the six faces, redraws the list at each tap so that the picked one is marked, and on
 * confirmation closes itself and hands the number to the service, which decides whether a throw
 * may start.
 */
import { getInstance2, registerView } from '../../../core/registry.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { EuiUtil } from '../../../ui/views/EuiUtil.ts';
import { sceneItem, smallPanel } from '../../../ui/views/scenes.ts';
import { dice } from './BigRiskService.ts';

interface Face {
  number: number;
  isChosen: boolean;
  choose(): void;
}

class BigRiskTipsItem extends sceneItem('Game2/BigRisk/BigRiskTipsItem')<Face> {
  override dataChange({ number, isChosen, choose }: Face): void {
    this.x_icon.skin = `BigRisk/bigRisk_touzi${number}.png`;
    this.x_select.visible = isChosen;
    onTap(this.x_icon, choose);
  }
}

/** The player chooses the number that the die will show. */
export class BigRiskTips extends smallPanel('Game2/BigRisk/BigRiskTips') {
  /**
   * 0 until a face is tapped; no face from 1 to 6 can be mistaken for it.
   */
  #chosen = 0;

  override initData(): void {
    onTap(this.x_cancel, () => this.cost());
    onTap(this.x_qianWang, () => this.#throw());
    this.#refresh();
  }

  #refresh(): void {
    const faces = [1, 2, 3, 4, 5, 6].map((number) => {
      const choose = (): void => {
        this.#chosen = number;
        this.#refresh();
      };
      return { number, isChosen: number === this.#chosen, choose };
    });
    EuiUtil.setListData(this.x_list, BigRiskTipsItem, faces);
  }
  #throw(): void {
    const number = this.#chosen;
    // Closes even when no face was chosen; number is then 0 and nothing is thrown.
    this.cost();
    if (number) getInstance2('BigRiskService').chouqv(dice.chosen, number);
  }
}
registerView('BigRiskTips', BigRiskTips);
