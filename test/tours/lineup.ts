/*
 * Changes the line-up step by step and saves it at the end, with a picture at the stages between,
 * then opens the defence line-ups.
 */
import { tour } from '../browser/tour.ts';

/** Rearranges the main line-up by hand and by one key, looks at its bonds, and saves it. */
export default tour({}, async (tourist) => {
  await tourist.goTo('heroes');
  await tourist.tap('布阵');
  await tourist.sees('鹤翼阵');
  await tourist.picture('board');
  await tourist.tap('x_oneHero');
  await tourist.tap('x_btnFormation');
  await tourist.tap('磐石阵');
  await tourist.picture('formations');
  await tourist.tap('x_saveBtn');
  // Moves by position, 504 to the left and 284 down, so a changed layout of the board needs new
  // numbers.
  await tourist.drag({ x: 612, y: -962 }, { x: 108, y: -678 });
  await tourist.tap('x_selectBtn1');
  await tourist.picture('moved');
  await tourist.tap('x_selectBtn2');
  await tourist.tap('一键上阵');
  await tourist.tap('x_tramBg');
  await tourist.sees('全队加成');
  await tourist.picture('bonds');
  await tourist.closePopUp();
  await tourist.tap('x_btnSave');
  // The message confirms the saving before the tour leaves the board.
  await tourist.sees('阵容保存成功');
  await tourist.picture('saved');
  await tourist.back();
  await tourist.tap('防守阵容');
  await tourist.sees('历练');
  await tourist.picture('defences');
});
