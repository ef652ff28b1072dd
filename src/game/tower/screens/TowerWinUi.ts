/*
 * Presents the award of a floor together with its number, and counts down to its own closing only
 * while an automatic climb runs. Its removal arms the tower service's countdown, so that call is
 * what carries the climb on.
 */
import { getInstance, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { celebrate } from '../../../ui/tools/celebrate.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { closingSeconds, countSeconds, showClosing } from '../../battlestage/results/closing.ts';

/** The award of a floor that was won without a fight. An automatic climb goes on when it has closed. */
export class TowerWinUi extends smallPanel('Tower/TowerWin')<string> {
  override initData(award: string): void {
    const { cleared, isAuto } = getInstance('TowerService');
    celebrate(this, this.x_paper, { x: 360, y: this.x_paper.y });
    this.x_lab.text = fillIn(T.TOWER_WON, [cleared]);
    this.x_list.show(award, { merge: true });
    // Starts empty, because only the automatic climb hands this label to the countdown.
    this.x_closing.text = '';
    onTap(this.x_btn, () => this.cost());
    if (isAuto) countSeconds(this, closingSeconds(), showClosing(this.x_closing), () => this.cost());
  }
  override removeViewHandler(): void {
    getInstance('TowerService').armCountdown();
  }
}
registerView('TowerWinUi', TowerWinUi);
