import { flatCell } from '../../kit/index.ts';
import { band, claimButton, claimed, ground } from '../../shared/awardRow.ts';
import { trialAwards, trialTitle } from '../../shared/trialAward.ts';

/** What the first victory on a level brings. */
export default flatCell(636, 140, [
  ground(),
  band(),
  trialTitle('首通奖励', '(第', '30', '关)'),
  trialAwards({ w: 494 }),
  claimButton('x_btn', '领取', { caption: 'x_btnTxt', dot: 'x_red', right: 18, y: 66 }),
  claimed('x_hasGet', { right: 31, y: 58 }),
]);
