/** The rows of a ranking by the damage done to a boss. */
import type { RankBossInfo } from '../../../schema/types.ts';
import { nameWithServer, type RankEntry } from '../../common/rankRow.ts';
import { shownPowerWords } from '../../common/shownPower.ts';

export const damageEntry = ({ sex: sexId, rankNum: score, ...row }: RankBossInfo): RankEntry => ({
  ...row,
  sexId,
  score,
  name: nameWithServer(row),
  detail: shownPowerWords(row),
});
