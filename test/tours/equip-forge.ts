/*
 * Goes through two pages of the forge in one run, smithing first and composing after it. Smithing
 * is a chain in which each step opens the next: ingredients, their count, the job, its speeding
 * up, the finished pieces. On the second page a weapon is composed, and then a main piece and a
 * material are chosen to raise one.
 */
import { tour } from '../browser/tour.ts';

/** Smiths some pieces, then composes a divine weapon and raises one. */
export default tour({ has: '101:5:12' }, async (tourist) => {
  await tourist.goTo('forge');
  await tourist.sees('品质几率');
  await tourist.picture('smithy');
  // Each key is the button to tap and each value the name of its picture. The pop-up is closed
  // before the next button is tapped.
  for (const [button, picture] of Object.entries({ x_pityBtn: 'pity', x_fenJieBtn: 'recovery' })) {
    await tourist.tap(button);
    await tourist.picture(picture);
    await tourist.closePopUp();
  }
  await tourist.tap('添加物');
  await tourist.picture('ingredients');
  await tourist.tap('放入');
  await tourist.tap('x_btn');
  await tourist.tap('最大');
  await tourist.picture('count');
  await tourist.tap('确定');
  // These words show that the job has begun, and they are also what is tapped next.
  await tourist.sees('加速制炼');
  await tourist.picture('job');
  await tourist.tap('加速制炼');
  await tourist.picture('speed');
  await tourist.tap('确定');
  await tourist.sees('锻造成功');
  await tourist.picture('smithed');
  await tourist.closePopUp();

  // Tapped by position, so a change of layout can break it. The title awaited next tells whether
  // the right page has opened.
  await tourist.tapAt(650, 1135);
  await tourist.sees('神兵合成');
  await tourist.picture('compose');
  await tourist.tap('x_infoBtn');
  await tourist.picture('kind');
  await tourist.closePopUp();
  await tourist.tap('x_okBtn');
  await tourist.sees('合成成功');
  await tourist.picture('composed');
  await tourist.closePopUp();
  await tourist.tap('二阶');
  await tourist.tap('x_mainBox');
  await tourist.tap('x_check');
  await tourist.tap('x_materialBox');
  await tourist.tap('x_check');
  await tourist.tap('紫金冠');
  await tourist.picture('material');
  await tourist.tap('确定');
  await tourist.picture('raise');
  await tourist.tap('x_resultBox');
  await tourist.picture('preview');
  await tourist.closePopUp();
  await tourist.tap('x_okBtn');
  await tourist.sees('升阶成功');
});
