/** The rows of a ranking by the damage done to a boss. */
import type { RankBossInfo } from '../../../schema/types.ts';
import { powerWords } from '../../common/powerWords.ts';
import { nameWithServer, type RankEntry } from '../../common/rankRow.ts';

export const damageEntry = ({ sex: sexId, rankNum: score, fightNum, ...row }: RankBossInfo): RankEntry => ({
  ...row,
  sexId,
  score,
  name: nameWithServer(row),
  detail: powerWords(fightNum),
});
