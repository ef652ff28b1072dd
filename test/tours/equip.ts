/*
 * Starts at one piece in the bag and stays with it through the tabs of its panel. Each change is
 * awaited by its own words before the picture is taken. The last part swaps the piece through a
 * chooser.
 */
import { tour } from '../browser/tour.ts';

/** From a piece in the bag to the equipment panel: a level, a wash, a class, and another piece for the slot. */
export default tour({}, async (tourist) => {
  await tourist.tap('x_packBtn');
  await tourist.tap('装备');
  await tourist.picture('bag');
  // Takes whatever piece lies at this point, so the order of the bag decides which one the tour
  // raises.
  await tourist.tapAt(201, 293);
  await tourist.sees('装备详情');
  await tourist.picture('tip');
  await tourist.tap('培养');
  await tourist.sees('强化等级');
  await tourist.picture('level');
  await tourist.tap('x_lvBtn');
  await tourist.sees('强化成功');
  await tourist.picture('levelled');
  await tourist.closePopUp();
  await tourist.tap('洗炼');
  await tourist.tap('x_washBtn');
  await tourist.sees('洗炼结果');
  await tourist.picture('washed');
  // Declines the washed result, so the wash page is pictured without a replacement.
  await tourist.tap('暂不替换');
  await tourist.picture('wash');
  await tourist.tap('升阶');
  await tourist.picture('class');
  await tourist.tap('属性');
  await tourist.picture('attributes');
  await tourist.tap('更换');
  await tourist.sees('装备选择');
  await tourist.picture('choice');
  await tourist.tap('套装');
  await tourist.picture('suits');
  await tourist.tap('x_tab2');
  await tourist.picture('order');
  await tourist.tap('确定');
  await tourist.tap('穿戴');
  // The swap counts as done only when the chooser has gone.
  await tourist.seesNo('装备选择');
});
