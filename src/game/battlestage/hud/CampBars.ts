/*
 * Adds up the hit points of each camp's sprites and shows the share left as a percentage and a
 * bar. show writes the leaders' faces once, and refresh has to be called whenever hit points
 * change.
 */
import type { FightHeroInfoManager } from '../../battle/core/FightHeroInfoManager.ts';
import type { Camp } from '../../battle/core/vocabulary.ts';
import type { FightUi } from '../field/FightUi.ts';
import { stopTweens } from '../field/paced.ts';
import { fillWithTrail } from '../unit/bars.ts';
import type { FightBoxUi } from './FightBoxUi.ts';
import { faceOf } from './faceOf.ts';

const SIDES = [0, 1] as const;
const FULL = 172;

/** In the upper corners: who leads each camp, and how much of its hit points it has left. */
export class CampBars {
  readonly #hud: FightBoxUi;
  readonly #field: FightUi;

  constructor(hud: FightBoxUi, field: FightUi) {
    this.#hud = hud;
    this.#field = field;
  }

  show(roster: FightHeroInfoManager): void {
    for (const side of SIDES) {
      const { icon, name } = faceOf(roster, side);
      this.#hud[`x_head${side}`].skin = icon;
      this.#hud[`x_name${side}`].text = name;
    }
    this.refresh();
  }

  refresh(): void {
    for (const side of SIDES) {
      const share = this.#shareOf(side);
      // Rounded up, so a camp with 0.2% left still reads 1%.
      this.#hud[`x_share${side}`].text = `${Math.ceil(share * 100)}%`;
      fillWithTrail(this.#hud[`x_hp${side}`], this.#hud[`x_trail${side}`], share, FULL);
    }
  }
  clear(): void {
    stopTweens(this.#hud.x_trail0, this.#hud.x_trail1);
  }

  #shareOf(side: Camp): number {
    const heroes = this.#field.heros.filter(({ info }) => info.side === side && !info.data.isSummon);
    // A negative value counts as 0, so it takes nothing from the others: -50 and 100 of 200 each
    // give 100/400, or 25%.
    const left = heroes.reduce((sum, { bars }) => sum + Math.max(bars.hp, 0), 0);
    const all = heroes.reduce((sum, { maxHp }) => sum + maxHp, 0);
    // A camp without heroes gets 0 instead of the NaN of 0/0.
    return all ? Math.min(left / all, 1) : 0;
  }
}
