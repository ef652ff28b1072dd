/*
 * Moves through three entrances beside the city; the first holds several activities as tabs, so
 * they are visited without leaving it. Awards are claimed on the way, and pictures are taken
 * before or after a claim as each page needs.
 */
import { tour } from '../browser/tour.ts';

/** Goes through the seven-day targets, the travel level, the sign-in, the growth path and the invitations. */
export default tour({}, async (tourist) => {
  await tourist.tap('entrance3');
  await tourist.tap('第2天');
  await tourist.gain('领取');
  await tourist.picture('seven-days');
  await tourist.gain('claimFrame');
  await tourist.tap('礼包');
  await tourist.gain('免费');
  await tourist.picture('gifts');
  await tourist.tap('第5天');
  await tourist.tap('修行');
  // The fifth day is not open yet, so its page must name the day on which it opens.
  await tourist.sees('第5天开启');
  await tourist.picture('later');

  await tourist.tap('tab182');
  await tourist.gain('领取');
  await tourist.picture('travel');
  await tourist.tap('等级奖励');
  await tourist.gain('领取');
  await tourist.picture('travel-awards');
  await tourist.closePopUp();

  await tourist.tap('tab1006');
  await tourist.picture('sign-in');
  await tourist.gain('x_btn');
  await tourist.back();

  await tourist.tap('entrance24');
  await tourist.picture('growth-path');
  await tourist.closePopUp();

  await tourist.tap('entrance25');
  await tourist.tap('前往邀请');
  await tourist.sees('今日已邀请 1 次');
  await tourist.picture('invitation');
  await tourist.gain('claimFrame');
});
