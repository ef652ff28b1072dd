/*
 * Sweeps the dungeon first, then fights it by hand, and visits the tries and the shop last.
 */
import { tour } from '../browser/tour.ts';

/** Sweeps and fights the couple dungeon, and spends its award. */
export default tour({}, async (tourist) => {
  await tourist.tap('x_marriage');
  await tourist.tap('情缘副本');
  await tourist.tap('扫荡');
  await tourist.closePopUp();
  await tourist.picture('dungeon');
  await tourist.tap('coupleHero', { nth: 6 });
  await tourist.picture('hero');
  await tourist.closePopUp();
  await tourist.tap('挑战');
  await tourist.tap('AutoFight');
  // Taken before the wait, while the fight is still running.
  await tourist.picture('fight');
  // Names victory alone, so a lost fight would not satisfy this wait.
  await tourist.hurriesUntil('战斗胜利');
  await tourist.picture('won');
  await tourist.tap('确定');
  await tourist.tap('x_addBtn');
  await tourist.picture('tries');
  await tourist.closePopUp();
  await tourist.tap('商店');
  await tourist.tap('刷新');
  await tourist.sees('免费刷新:');
  await tourist.picture('shop');
});
