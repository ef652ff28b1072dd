import { flatCell } from '../../kit/index.ts';
import { awards, band, claimButton, claimed, ground, title } from '../../shared/awardRow.ts';

/** What a combat power brings, in a pop-up. */
export default flatCell(632, 150, [
  ground(),
  band(),
  title('x_title', '战力达到 1286.5万'),
  awards('x_award', { w: 394 }),
  claimButton('x_btn', '领取', { dot: 'x_red' }),
  claimed('x_draw'),
]);
