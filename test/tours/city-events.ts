/*
 * Handles four city events one after another: a question, a store, an exchange and a battle. Each
 * must be finished or closed before the next, because all are opened from the city itself.
 */
import { tour } from '../browser/tour.ts';

/** One event of each kind. */
export default tour({}, async (tourist) => {
  await tourist.sees('赶考书生');
  await tourist.picture('city');

  await tourist.tap('赶考书生');
  await tourist.tap('天涯若比邻');
  await tourist.sees('正是这句');
  await tourist.waits(400);
  await tourist.picture('question');
  await tourist.closePopUp();
  await tourist.takeAward();

  await tourist.tap('神秘货郎');
  await tourist.gain('免费');
  await tourist.picture('store');
  await tourist.closePopUp();

  await tourist.tap('化缘僧');
  await tourist.sees('收集材料');
  await tourist.picture('exchange');
  await tourist.gain('x_btn2');

  await tourist.tap('落难猎户');
  await tourist.sees('救命啊');
  await tourist.picture('battle');
  await tourist.tap('x_btn3');
  await tourist.tap('AutoFight');
  await tourist.hurriesUntil('多谢仙友出手');
  await tourist.picture('won');
  await tourist.tap('x_btn2');
  await tourist.sees('恭喜获得');
  // A finished event has to leave the city, which shows that the win was counted.
  await tourist.seesNo('落难猎户');
});
