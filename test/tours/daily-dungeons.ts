/*
 * Sweeps the gold dungeon once and then several at a time, and wins a level of another by hand.
 * The player is given the has entry beforehand.
 */
import { tour } from '../browser/tour.ts';

/** Sweeps one dungeon and then several, and fights the next level of another. */
export default tour({ has: '1:1:500' }, async (tourist) => {
  await tourist.goTo('trials');
  await tourist.tap('x_btn2');
  await tourist.sees('今日免费次数剩余');
  await tourist.picture('gold');
  await tourist.gain('扫荡');
  await tourist.tap('x_onceMopUp');
  await tourist.tap('最大', { nth: 1 });
  await tourist.picture('several');
  await tourist.gain('x_btn');
  await tourist.tap('坐骑副本');
  await tourist.picture('mounts');
  await tourist.tap('神骨副本');
  // The number of the tower level is left open, so the check holds whichever level is locked next.
  await tourist.sees(/通天塔第.*关开启/);
  await tourist.tap('挑战');
  await tourist.picture('line-up');
  await tourist.tap('x_btnSave');
  await tourist.tap('AutoFight');
  await tourist.hurriesUntil('战斗胜利');
  await tourist.picture('won');
  await tourist.tap('确定');
  await tourist.sees('今日免费次数剩余');
  await tourist.picture('back');
});
