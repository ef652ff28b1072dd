/*
 * Visits three tabs of the lead in turn, and in each changes something that is worn: talismans,
 * which need saving, then a fashion and a title, which are unlocked first.
 */
import { tour } from '../browser/tour.ts';

/** Wears a fashion and a title, and looks at the talisman skills. */
export default tour({}, async (tourist) => {
  await tourist.goTo('lead');
  await tourist.sees('主角战力');
  await tourist.picture('lead');
  await tourist.tap('x_skillBtn');
  await tourist.sees('保存');
  await tourist.tap('佩戴');
  await tourist.picture('skills');
  await tourist.tap('保存');
  await tourist.sees('法宝保存成功');
  await tourist.closePopUp();

  await tourist.tap('tabFashionControl');
  await tourist.tap('沧海龙绡');
  await tourist.picture('fashion');
  await tourist.tap('x_unlock');
  await tourist.seesNo('解锁消耗');
  // The same button is tapped a second time, so the cost must have gone from the screen before;
  // otherwise this tap could still meet the unlocking.
  await tourist.tap('x_unlock');
  await tourist.tap('x_btn1');
  await tourist.sees('法宝暴击');
  await tourist.picture('fashion-bonuses');
  await tourist.closePopUp();

  await tourist.tap('tabLeadingTitleService');
  await tourist.tap('x_iconImg', { nth: 2 });
  await tourist.picture('title');
  await tourist.tap('解锁');
  await tourist.tap('佩戴');
  await tourist.sees('剩余时间');
  await tourist.picture('title-worn');
});
