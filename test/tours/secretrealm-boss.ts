import { tour } from '../browser/tour.ts';

/** The cross-server boss: its hall, the hunt before everybody's eyes, an attack, the ranking and the hunt shop. */
export default tour({}, async (tourist) => {
  await tourist.tap('secretBtn');
  await tourist.tap('x_btn7');
  await tourist.picture('hall');
  await tourist.tap('进入狩猎');
  await tourist.sees('异界·');
  await tourist.picture('hunt');
  await tourist.tap('x_rankAward');
  await tourist.picture('ranking');
  await tourist.tap('排行奖励');
  await tourist.picture('awards');
  await tourist.closePopUp();
  await tourist.tap('x_fight');
  await tourist.picture('line-up');
  await tourist.tap('x_btnSave');
  await tourist.sees('首领来袭');
  await tourist.closePopUp();
  await tourist.tap('AutoFight');
  await tourist.hurriesUntil('挑战结束');
  await tourist.picture('result');
  await tourist.tap('返回');
  await tourist.sees('挑战次数');
  await tourist.tap('x_shop');
  await tourist.picture('shop');
});
