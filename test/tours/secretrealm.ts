/*
 * Enters a realm from the hub, empties its chest and uses an item there, then moves on to the map
 * to fight for a point. The later half builds on the realm entered in the first half. The fight
 * may end either way, and the defending line-up is opened afterwards.
 */
import { tour } from '../browser/tour.ts';

/** The trial hub, then a secret realm: another realm is entered, its chest emptied, the bonus item used, a point taken. */
export default tour({}, async (tourist) => {
  await tourist.tap('secretBtn');
  await tourist.picture('hub');
  await tourist.tap('x_btn1');
  await tourist.picture('realms');
  await tourist.tap('x_img12');
  await tourist.picture('entry');
  await tourist.tap('x_okBtn');
  await tourist.picture('army');
  await tourist.tap('x_awardBtn');
  await tourist.picture('chest');
  await tourist.gain('领取');
  await tourist.closePopUp();
  await tourist.tap('x_addPropBtn');
  await tourist.picture('item');
  await tourist.tap('确定');
  await tourist.picture('used');
  // The same button is tapped twice: first it leads to the item, and once that is used, to the
  // bonus.
  await tourist.tap('x_addPropBtn');
  await tourist.sees('秘境收益');
  await tourist.picture('bonus');

  await tourist.tap('x_mapBtn');
  await tourist.picture('points');
  await tourist.tap('realmPoint');
  await tourist.picture('board');
  await tourist.tap('挑战');
  await tourist.tap('AutoFight');
  await tourist.hurriesUntil(/战斗胜利|战斗失败/);
  await tourist.tap('确定');
  await tourist.picture('afterFight');
  await tourist.tap('防守阵容');
  await tourist.picture('defence');
});
