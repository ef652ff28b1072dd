import { tour } from '../browser/tour.ts';

/** Throws a die of his choice, claims what completes the round, and throws on. */
export default tour({}, async (tourist) => {
  await tourist.tap('entrance10');
  await tourist.tap('tab462');
  await tourist.picture('board');
  await tourist.tap('x_img2');
  await tourist.tap('x_icon', { nth: 5 });
  await tourist.picture('board-number');
  await tourist.tap('确定');
  await tourist.picture('board-walk');
  await tourist.takeAward();
  await tourist.tap('x_target');
  await tourist.picture('board-awards');
  await tourist.gain('领取');
  await tourist.picture('board-next-round');
});
