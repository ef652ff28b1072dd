/*
 * Shows what a sweep brings and costs, and has the player confirm one that he pays for. A tap
 * wraps the sweep in a check of its price, then either runs it at once or hands it to the
 * question, which runs it on yes. Messages redraw the whole panel, while a change of holdings
 * redraws only the price.
 */
import { MsgCMD } from '../../../core/events.ts';
import { getInstance, makeView, registerView } from '../../../core/registry.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { fillIn } from '../../../ui/TipsControl.ts';
import { onTap } from '../../../ui/tools/onTap.ts';
import { paintButton } from '../../../ui/tools/paintButton.ts';
import { paintEnough } from '../../../ui/tools/paintEnough.ts';
import { smallPanel } from '../../../ui/views/scenes.ts';
import { atThisPrice, showCost } from '../../common/cost.ts';
import { followHoldings } from '../../common/followHoldings.ts';
import { Question } from '../../common/Question.ts';
import type { Sweeps } from '../ladder/Sweeps.ts';
import { showGuards } from './Storey.ts';

/** What a sweep brings, how many are left, and what the next one costs. */
export class TowerMopUpUI extends smallPanel('Tower/TowerMopUp')<Sweeps> {
  override initData(): void {
    onTap(this.x_btn, () => this.#sweep());
    followHoldings(this, () => this.#showPrice());
    this.recvMsg();
  }
  override addViewHandler(): void {
    this.addMessage(MsgCMD.TOWER_MOPUP, MsgCMD.TOWER_MSG, MsgCMD.TOWER_CHELLENGE);
  }
  override recvMsg(): void {
    const sweeps = this.data;
    const { ladder, floor, isUsedUp } = sweeps;
    this.x_floorLab.text = fillIn(T.TOWER_SWEEP_OF, [ladder.name, ladder.cleared]);
    // Without a floor to sweep, the guards are cleared by an empty list.
    showGuards(this.x_guards, floor ? [floor.action] : []);
    this.x_list.show(sweeps.award, { merge: true });
    this.x_freeNum.text = sweeps.getMopUpLab(1).txt;
    this.x_paidNum.text = sweeps.getMopUpLab(2).txt;
    paintEnough(this.x_freeNum, sweeps.freeLeft > 0);
    paintEnough(this.x_paidNum, sweeps.paidLeft > 0);
    paintButton(this.x_btn, isUsedUp ? 'grey' : 'yellow');
    this.#showPrice();
  }
  #showPrice(): void {
    const { cost, isUsedUp } = this.data;
    // A used-up sweep has no cost, and a missing cost must not read as free, so the whole box
    // disappears.
    this.price.box.visible = !isUsedUp;
    showCost(this.price, cost);
  }

  #sweep(): void {
    const sweeps = this.data;
    // Remembers the price of this tap. If another sweep raises it while the question is open, yes
    // buys nothing.
    const sweep = atThisPrice(
      () => sweeps.cost,
      () => sweeps.saoDang(),
    );
    if (!sweeps.cost || getInstance('TowerService').isOrderWid) sweep();
    else if (sweeps.check()) getInstance('ViewControl').addSmallPanel(makeView('TowerOrderTipUI', sweep));
  }
}
registerView('TowerMopUpUI', TowerMopUpUI);

/** Reminds the player that the next sweep isn't free. "Don't ask again" holds until the next login. */
export class TowerOrderTipUI extends Question {
  constructor(yes: () => void) {
    super('Tower/TowerOrderTip', {
      text: `${T.TOWER7}\n${T.TOWER8},${T.TOWER9}${T.TOWER10}`,
      yes,
      dontAskAgain: {
        // The flag lives on the main tower's service but holds for the sweeps of all towers.
        get: () => getInstance('TowerService').isOrderWid,
        set(isOn) {
          getInstance('TowerService').isOrderWid = isOn;
        },
      },
    });
  }
}
registerView('TowerOrderTipUI', TowerOrderTipUI);
