/*
 * Works on two methods in turn: 离火剑意 is set to be learnt and its completion bonus activated, then
 * 青木长生功 is practised and broken through to its second tier.
 */
import { tour } from '../browser/tour.ts';

/** Practises a method through a breakthrough, begins another, and activates a completion bonus. */
export default tour({}, async (tourist) => {
  await tourist.goTo('lead');
  await tourist.tap('tabLeadingRoleService');
  await tourist.tap('离火剑意');
  await tourist.sees('领悟加成');
  await tourist.picture('method');
  await tourist.tap('领悟');
  // A pattern instead of a plain text, as for 已激活 further down.
  await tourist.sees(/领悟中/);
  await tourist.closePopUp();
  await tourist.picture('tree');
  await tourist.tap('x_gradeBtn');
  await tourist.tap('圆满');
  await tourist.sees(/已激活/);
  await tourist.picture('completion');
  await tourist.closePopUp();

  await tourist.tap('青木长生功');
  await tourist.sees('第一层');
  await tourist.picture('tier');
  await tourist.tap('修炼');
  await tourist.tap('突破');
  await tourist.picture('breakthrough');
  await tourist.tap('确定');
  await tourist.sees('第二层');
  // Turning back to the finished tier brings up 返回当前, which tells that the page shown is not the
  // current one.
  await tourist.tap('x_left');
  await tourist.sees('返回当前');
  await tourist.picture('tier-done');
  await tourist.back();
  await tourist.sees('2/2层');
});
