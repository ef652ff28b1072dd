/*
 * Sets options for some affairs, lets the assistant carry them all out, and then buys in his shop.
 * The options must be chosen before the run starts.
 */
import { tour } from '../browser/tour.ts';

/** Has the assistant do all affairs, and buy in a shop. */
export default tour({ has: '1:1:900000' }, async (tourist) => {
  await tourist.tap('x_littleMaid');
  await tourist.tap('x_check2');
  await tourist.tap('x_option');
  await tourist.tap('免费+购买1次');
  await tourist.tap('x_option', { nth: 1 });
  await tourist.picture('affairs');
  await tourist.tap('免费+购买2次');
  await tourist.tap('一键执行');
  // Waits for the report that the affairs are done, since the closing step needs its pop-up.
  await tourist.hurriesUntil(/已办妥/);
  await tourist.picture('complete');
  await tourist.closePopUp();
  await tourist.picture('done');
  await tourist.tap('商店采购');
  await tourist.tap('x_check2');
  await tourist.tap('x_btn1', { nth: 1 });
  await tourist.picture('goods');
  await tourist.tap('一键购买');
  await tourist.picture('question');
  await tourist.tap('确定');
  await tourist.sees('采购所得');
  await tourist.picture('bought');
  await tourist.closePopUp();
  await tourist.picture('sold out');
  await tourist.tap('x_rightBtn');
});
