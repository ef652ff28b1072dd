import { getInstance, makeView, register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import type { LeveAddTipUi } from './LeveAddTipUi.ts';

/** The awards of all levels above `from`, up to `to`. */
const awardOf = (from: number, to: number): string =>
  Table.getAll('expConfig')
    .flatMap(({ lv, award }) => (from < lv && lv <= to && award) || [])
    .join('#');

/** Credits the awards of new levels, and shows the pop-up for them. */
export class LeveAddTipUiService {
  /** The player's level when a level pop-up was last shown; undefined if he has gained no level since. */
  #from: number | undefined;

  /** Credits the awards here, because the server does so without telling. */
  addAward(from: number, to: number): void {
    MaterilDataManager.add(awardOf(from, to), USEIngotMsg.SHENGJIHUODE, SILENT);
  }

  /** Shows the pop-up as soon as possible. Levels that are reached in the meantime, as in a fight, share it. */
  isFightView(from: number): void {
    this.#from ??= from;
    getInstance('ViewControl').addInTurn(() => this.#celebrate(), true);
  }
  #celebrate(): LeveAddTipUi | undefined {
    const [from, row] = [this.#from, getInstance('UserDataModel').getLvConfig()];
    if (from === undefined || !row) return undefined;
    this.#from = undefined;
    return makeView('LeveAddTipUi', { ...row, from, award: awardOf(from, row.lv) });
  }
}
register('LeveAddTipUiService', LeveAddTipUiService);
