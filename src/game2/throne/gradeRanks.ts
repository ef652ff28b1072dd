/** Rankings of the throne contests name each player's grade in the throne war. */
import { getInstance } from '../../core/registry.ts';
import { powerWords } from '../../game/common/powerWords.ts';
import { nameWithServer, ownEntryWithServer, type RankEntry, showRank } from '../../game/common/rankRow.ts';
import type { RankGeneralInfo } from '../../schema/types.ts';
import { sceneItem } from '../../ui/views/scenes.ts';
import { gradeOf } from './grades.ts';

export interface GradeRank extends RankEntry {
  /** The sign of the grade. */
  icon: string;
}

export class GradeRankCell extends sceneItem('Game2/ThronePeak/TPRankItem')<GradeRank> {
  override dataChange(entry: GradeRank): void {
    showRank(this.rank, entry);
    this.x_grade.skin = entry.icon;
  }
}

const gradeWords = (points: number, power: number) => {
  const { name: score = '', icon = '' } = gradeOf(points) ?? {};
  return { score, icon, detail: powerWords(power) };
};

/** For rows whose `rankData` is a player's points. The player's own row shows his present name, looks and power. */
export const gradeRanks = (rows: readonly RankGeneralInfo[]): GradeRank[] =>
  rows.map((row) =>
    row.userId === getInstance('UserDataModel').user_id
      ? ownGradeRank(row.rank, row.rankData)
      : { ...row, name: nameWithServer(row), ...gradeWords(row.rankData, row.fightNum) },
  );

export function ownGradeRank(rank: number, points: number): GradeRank {
  const { score, ...words } = gradeWords(points, getInstance('PowerUtil').getPlayerPower());
  return { ...ownEntryWithServer(rank, score), ...words };
}
