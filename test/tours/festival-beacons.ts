/*
 * Runs on the festival's battle map, after entering it from the tab's page. First come the
 * peaceful gains, from the income box and from a city already taken, then the rankings and the
 * store, and last an attack on another city. Each pop-up is closed before the next tap on the map.
 */
import { tour } from '../browser/tour.ts';

/** Collects what a beacon city has brought, opens its chest, explores it, and attacks the next one. */
export default tour({}, async (tourist) => {
  await tourist.tap('entrance10');
  await tourist.tap('tab463');
  await tourist.picture('page');
  await tourist.tap('进入战场');
  await tourist.picture('map');

  await tourist.tap('x_incomeBox');
  await tourist.picture('income');
  await tourist.gain('领取');
  await tourist.closePopUp();
  await tourist.tap('临洮烽');
  await tourist.picture('taken-city');
  await tourist.tap('城池宝箱');
  await tourist.picture('chest');
  await tourist.gain('开启');
  await tourist.closePopUp();
  await tourist.gain('探索');
  await tourist.closePopUp();

  await tourist.tap('排行');
  await tourist.picture('output-ranking');
  // The second ranking opens from within the first, so one close is enough for both.
  await tourist.tap('伤害排行');
  await tourist.picture('damage-ranking');
  await tourist.closePopUp();
  await tourist.tap('x_rankAwardBtn');
  await tourist.picture('rank-awards');
  await tourist.closePopUp();
  await tourist.tap('商店');
  await tourist.picture('store');
  await tourist.closePopUp();

  await tourist.tap('萧关');
  await tourist.picture('wounded-city');
  await tourist.tap('进攻');
  await tourist.tap('AutoFight');
  await tourist.picture('fight');
  // Either ending will do: the tour checks that the fight comes to a result, not who wins.
  await tourist.hurriesUntil(/战斗胜利|战斗失败/);
  await tourist.picture('result');
  await tourist.closePopUp();
  // The income box belongs to the map, so seeing it again means that the fight has been left.
  await tourist.sees('x_incomeBox');
  await tourist.picture('map-later');
});
