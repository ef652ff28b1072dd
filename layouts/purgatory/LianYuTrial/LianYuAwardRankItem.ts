import { flatCell } from '../../kit/index.ts';
import { band, ground } from '../../shared/awardRow.ts';
import { trialAwards, trialTitle } from '../../shared/trialAward.ts';

/** What a band of places wins. */
export default flatCell(636, 140, [
  ground(),
  band(),
  trialTitle('排名奖励', '(第', '1001-99999', '名)'),
  trialAwards({ w: 660 }),
]);
