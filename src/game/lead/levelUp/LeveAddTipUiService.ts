import { getInstance, makeView, register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import type { LevelRow } from '../../player/UserLvConfig.ts';
import type { Rise } from './LeveAddTipUi.ts';
import { opensFeature } from './newFeatures.ts';

const awardOf = (rows: readonly LevelRow[]): string => rows.flatMap(({ award }) => award || []).join('#');

/** Grants what new levels bring, and celebrates them. */
export class LeveAddTipUiService {
  readonly #untold: LevelRow[] = [];

  #passed(from: number, to: number): LevelRow[] {
    return Table.getAll('expConfig').filter(({ lv }) => from < lv && lv <= to);
  }

  /** The server credits these without a word. */
  addAward(from: number, to: number): void {
    MaterilDataManager.add(awardOf(this.#passed(from, to)), USEIngotMsg.SHENGJIHUODE, SILENT);
  }

  /**
   * Each level that opens something has a pop-up of its own. Of the others, only the highest that he has by then. The
   * next pop-up also tells what those without one have brought.
   */
  isFightView(from: number, to: number): void {
    const isDue = (row: LevelRow) => opensFeature(row) || row.lv === getInstance('UserDataModel').userLv;
    for (const row of this.#passed(from, to)) {
      getInstance('ViewControl').addInTurn(() => {
        this.#untold.push(row);
        return isDue(row) ? makeView('LeveAddTipUi', this.#takeUntold(row)) : undefined;
      }, true);
    }
  }
  #takeUntold(row: LevelRow): Rise {
    const rows = this.#untold.splice(0);
    return { ...row, from: rows[0]!.lv - 1, award: awardOf(rows) };
  }
}
register('LeveAddTipUiService', LeveAddTipUiService);
