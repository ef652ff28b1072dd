import { tour } from '../browser/tour.ts';

/** The camp trial: its lists, a line-up with enough heroes of the camp, a run to the end of the chapter, and the next one. */
export default tour({}, async (tourist) => {
  await tourist.tap('secretBtn');
  await tourist.drag({ x: 360, y: 1000 }, { x: 360, y: 300 });
  await tourist.waits(1500);
  await tourist.tap('x_btn10');
  await tourist.sees('幽冥试炼');
  await tourist.picture('trial');
  await tourist.tap('第1层');
  await tourist.sees('第1层首通奖励');
  await tourist.gain('claimFrame');
  await tourist.picture('claimed');
  await tourist.tap('x_lookAwardBtn');
  await tourist.picture('awards');
  await tourist.closePopUp();
  await tourist.tap('x_clickDetails');
  await tourist.picture('ranking');
  await tourist.tap('x_class4');
  await tourist.picture('otherCamp');
  await tourist.tap('排行奖励');
  await tourist.picture('rankAwards');
  await tourist.closePopUp();

  await tourist.tap('x_challengeBtn2');
  await tourist.picture('lineup');
  await tourist.tap('一键上阵');
  await tourist.tap('x_btnSave');
  await tourist.tap('AutoFight');
  await tourist.waits(4000);
  await tourist.picture('fight');
  await tourist.hurriesUntil('BUFF选择');
  await tourist.picture('buffs');
  await tourist.tap('选择');
  await tourist.seesNo('BUFF选择');
  await tourist.hurriesUntil('BUFF选择');
  await tourist.tap('选择');
  await tourist.sees('首领来袭');
  await tourist.closePopUp();
  await tourist.hurriesUntil('试炼战果');
  await tourist.picture('chapterOver');
  await tourist.tap('下一层');
  await tourist.sees('第3层 第1关');
  // The exit button works only after three seconds of the date's clock.
  await tourist.waits(8000);
  await tourist.tap('x_exitBtn');
  await tourist.picture('exit');
  await tourist.tap('确定');
  await tourist.sees('返回试炼');
  await tourist.picture('left');
  await tourist.tap('返回试炼');
  await tourist.sees('挑战至第1关');
});
