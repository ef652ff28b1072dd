import { registerView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { PERCENT, showOdds } from '../../game/common/odds.ts';
import { smallPanel } from '../../ui/views/scenes.ts';

/** The awards of a race, each with its share. */
export class RecruitLookAward extends smallPanel('Game2/RecruitGrade/RecruitLookAward')<number> {
  override initData(race: number): void {
    if (!race) {
      this.cost();
      return;
    }
    const rows = Table.findArrByObj('raceRecruitConfig', { race });
    const whole = rows.reduce((sum, row) => sum + row.probabilityText, 0) || 1;
    const odds = rows.map(({ award, probabilityText }) => ({ award, num: (probabilityText * 100 * PERCENT) / whole }));
    showOdds(this.x_list, odds);
  }
}
registerView('RecruitLookAward', RecruitLookAward);
