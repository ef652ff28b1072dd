/*
 * One run visits three pages behind two entrances. The capsules and the praise round share the
 * first entrance, so the second of them needs only its tab. The wheel has an entrance of its own,
 * which is why the tour goes back in between.
 */
import { tour } from '../browser/tour.ts';

/** Opens capsules, draws the last prize of a praise round, and spins the lucky wheel. */
export default tour({ has: '63:5:30#1:268:50' }, async (tourist) => {
  await tourist.tap('entrance8');
  await tourist.drag({ x: 640, y: -145 }, { x: 100, y: -145 });
  await tourist.tap('tab444');
  await tourist.picture('capsules');
  await tourist.tap('开启10次');
  await tourist.sees('恭喜获得');
  await tourist.picture('capsules-opened');
  await tourist.closePopUp();

  await tourist.tap('tab445');
  await tourist.picture('praise');
  await tourist.gain('抽奖1次');
  // The single draw has to end the first round: only when the second is announced is a prize
  // picked.
  await tourist.sees('第2轮');
  await tourist.tap('x_pick1');
  await tourist.picture('praise-choice');
  await tourist.closePopUp();
  await tourist.picture('praise-next-round');
  await tourist.back();

  await tourist.tap('entrance1');
  await tourist.drag({ x: 640, y: -145 }, { x: 100, y: -145 });
  await tourist.tap('tab446');
  await tourist.picture('wheel');
  await tourist.gain('x_start');
  await tourist.picture('wheel-stopped');
  await tourist.tap('x_jilu');
  await tourist.picture('wheel-records');
});
