/*
 * Claims awards in three separate places: the task window, the online rewards and the retrieval in
 * the city. Each window is closed before the next is opened.
 */
import { tour } from '../browser/tour.ts';

/** Claims a task of each kind and a chest, the online awards and a retrieval. */
export default tour({}, async (tourist) => {
  await tourist.goTo('adventure');
  await tourist.tap('x_taskBtn');
  await tourist.sees('3 名英雄达到 30 级');
  await tourist.picture('main');
  await tourist.gain('领取');
  // The next main task takes the place of the claimed one, which proves that the claim moved the
  // list on.
  await tourist.sees('打造 1 件装备');
  await tourist.tap('日常');
  await tourist.gain('领取');
  await tourist.picture('daily');
  await tourist.gain('x_box1');
  await tourist.tap('x_box4');
  await tourist.sees('活跃度达到 100 可领取以下奖励');
  await tourist.picture('chest');
  await tourist.closePopUp();
  await tourist.tap('周常');
  await tourist.gain('x_box1');
  await tourist.picture('weekly');
  await tourist.closePopUp();

  await tourist.goTo('onlineRewards');
  await tourist.picture('online');
  await tourist.gain('一键领取');
  // The button has to vanish, as nothing is left to claim.
  await tourist.seesNo('一键领取');
  await tourist.closePopUp();

  await tourist.tap('主城');
  await tourist.tap('x_retrieveBtn');
  await tourist.gain('找回');
  await tourist.picture('retrieval');
});
