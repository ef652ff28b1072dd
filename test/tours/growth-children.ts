/*
 * Composes a child first and then raises another from the overview, down to a single piece of its
 * equipment. The pop-ups lie on top of each other, so the closing calls must match what is open.
 * The line-up comes last and is saved.
 */
import { tour } from '../browser/tour.ts';

/** Raises and dresses a child, deploys the children and composes another. */
export default tour({}, async (tourist) => {
  await tourist.goTo('children');
  await tourist.sees('已收集 4/6');
  await tourist.picture('gallery');
  await tourist.tap('合成');
  await tourist.picture('locked');
  await tourist.tap('解锁');
  await tourist.sees('等级: 1/60');
  await tourist.tap('x_tipImg');
  await tourist.picture('tip');
  await tourist.closePopUp();

  await tourist.tap('总览');
  // Counting starts at 0, so this is the first child in the overview.
  await tourist.tap('x_ground', { nth: 0 });
  await tourist.tap('培养');
  await tourist.tap('x_lvbtn');
  await tourist.sees('等级: 23/60');
  await tourist.picture('level');
  await tourist.tap('x_tab2');
  await tourist.tap('x_starBtn');
  // A pattern, not a whole text: the talent's name may stand within a longer label.
  await tourist.tap(/灵珠护体/);
  await tourist.picture('talents');
  await tourist.closePopUp();

  await tourist.tap('拨浪鼓');
  await tourist.picture('pieces');
  await tourist.tap('穿戴');
  await tourist.tap('一键穿戴');
  // The button for wearing everything has turned into the one for taking everything off, which
  // shows that the pieces are on.
  await tourist.sees('一键卸下');
  await tourist.picture('star');
  await tourist.tap('+2');
  await tourist.picture('piece');
  await tourist.tap('x_starBtn');
  await tourist.picture('piece-star');
  await tourist.tap('x_starBtn');
  await tourist.sees('升星成功');
  await tourist.picture('piece-done');
  // Two closes for two layers: the success message, and the piece's own window beneath it.
  await tourist.closePopUp();
  await tourist.closePopUp();

  await tourist.tap('x_dressBtn');
  await tourist.picture('lineup');
  await tourist.tap('小玉兔');
  await tourist.picture('choice');
  await tourist.tap('上阵');
  await tourist.tap('保存');
  await tourist.sees('阵容已保存');
});
