/*
 * Fills the shared pass page with its own cell, poster, slogan and heading; the layout comes from
 * passPage.
 */
import { passPage } from '../../../shared/pass.ts';
import { pointsOffer } from '../../../shared/pointsPass.ts';

export default passPage({
  cell: 'Game2/PenglaiWarMakes/PenglaiWarMakesList',
  poster: 'PenglaiWarMakes/passPoster17.png',
  offer: pointsOffer({ slogan: '探访蓬莱，处处有奇珍', source: '闯试炼，得积分' }),
  heading: '战令积分',
  window: ['蓬莱'],
});
