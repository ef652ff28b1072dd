/*
 * Fills the shared pass page, with an offer made by `pointsOffer` from a slogan and a source.
 */
import { passPage } from '../../shared/pass.ts';
import { pointsOffer } from '../../shared/pointsPass.ts';

export default passPage({
  cell: 'WangZuoOrder/WangZuoOrderList',
  poster: 'WangZuoOrder/passPoster9.png',
  offer: pointsOffer({ slogan: '征战王座，步步有封赏', source: '前往王座之战' }),
  heading: '战令等级',
  window: ['王座'],
});
