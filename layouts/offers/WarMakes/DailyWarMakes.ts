/*
 * Uses the same pass page and points offer as other passes, with daily words.
 */
import { passPage } from '../../shared/pass.ts';
import { pointsOffer } from '../../shared/pointsPass.ts';

export default passPage({
  cell: 'WarMakes/DailyWarMakesList',
  poster: 'WarMakes/passPoster4.png',
  offer: pointsOffer({ slogan: '日日有进益，档档有厚礼', source: '做任务，得积分' }),
  heading: '战令积分',
  window: ['每日'],
});
