import { getInstance, makeView, register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import type { LeveAddTipUi } from './LeveAddTipUi.ts';

/** What all levels above `from` bring, up to `to`. */
const awardOf = (from: number, to: number): string =>
  Table.getAll('expConfig')
    .flatMap(({ lv, award }) => (from < lv && lv <= to && award) || [])
    .join('#');

/** Grants what new levels bring, and celebrates them. */
export class LeveAddTipUiService {
  /** The level before the first one that the player has yet to read about. */
  #from: number | undefined;

  /** The server credits these without a word. */
  addAward(from: number, to: number): void {
    MaterilDataManager.add(awardOf(from, to), USEIngotMsg.SHENGJIHUODE, SILENT);
  }

  /** Levels that are reached while no pop-up may come, as in a fight, share one. */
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
