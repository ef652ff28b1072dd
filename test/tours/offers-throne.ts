import { tour } from '../browser/tour.ts';

/** Climbs the pass of the throne war, which the war's window leads to. */
export default tour({ has: '1698:5:200#1:1:500' }, async (tourist) => {
  await tourist.tap('x_ltImg');
  await tourist.drag({ x: 360, y: 1000 }, { x: 360, y: 700 }, { rests: true });
  await tourist.tap('contest8');
  await tourist.tap('x_orderBtn');
  await tourist.sees('购买经验');
  await tourist.picture('throne-pass');
  await tourist.tap('解锁战令');
  await tourist.picture('throne-offer');
  await tourist.tap('98元');
  await tourist.gain('x_okBtn');
  await tourist.picture('throne-bought');
});
