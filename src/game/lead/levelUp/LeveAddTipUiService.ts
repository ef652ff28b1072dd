import { getInstance, makeView, register } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import type { LevelRow } from '../../player/UserLvConfig.ts';
import { opensFeature } from './newFeatures.ts';

/** Grants what new levels bring, and celebrates them. */
export class LeveAddTipUiService {
  #passed(from: number, to: number): LevelRow[] {
    return Table.getAll('expConfig').filter(({ lv }) => from < lv && lv <= to);
  }

  /** The server credits these without a word. */
  addAward(from: number, to: number): void {
    const awards = this.#passed(from, to).flatMap(({ award }) => award || []);
    MaterilDataManager.add(awards.join('#'), USEIngotMsg.SHENGJIHUODE, SILENT);
  }

  /** Each level that opens something has a pop-up of its own. Of the others, only the highest that he has by then. */
  isFightView(from: number, to: number): void {
    const isDue = (row: LevelRow) => opensFeature(row) || row.lv === getInstance('UserDataModel').userLv;
    for (const row of this.#passed(from, to)) {
      getInstance('ViewControl').addInTurn(() => (isDue(row) ? makeView('LeveAddTipUi', row) : undefined));
    }
  }
}
register('LeveAddTipUiService', LeveAddTipUiService);
