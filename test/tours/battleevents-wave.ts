import { tour } from '../browser/tour.ts';

/** The wave event: its awards and ranking, a friend asked for help, a run with heroes of the day's races, and out of it. */
export default tour({}, async (tourist) => {
  await tourist.tap('entrance9');
  await tourist.drag({ x: 640, y: -145 }, { x: 100, y: -145 });
  await tourist.tap('tab482');
  await tourist.sees('今日阵容');
  await tourist.waits(600);
  await tourist.picture('event');
  await tourist.gain('领取');
  await tourist.tap('x_rank');
  await tourist.picture('ranking');
  await tourist.tap('排行奖励');
  await tourist.picture('rankAwards');
  await tourist.closePopUp();
  await tourist.tap('x_dayAward');
  await tourist.picture('dayAward');
  await tourist.closePopUp();

  await tourist.tap('x_zhuzhen');
  await tourist.picture('backers');
  await tourist.tap('申请');
  await tourist.picture('applications');
  await tourist.tap('求助');
  await tourist.picture('asking');
  await tourist.tap('x_oneClick');
  await tourist.sees('已求助');
  await tourist.picture('asked');
  await tourist.tap('助阵');
  await tourist.gain('x_qianwang');
  await tourist.picture('complete');
  await tourist.closePopUp();

  await tourist.tap('x_chalBtn');
  await tourist.picture('lineup');
  await tourist.tap('一键上阵');
  await tourist.tap('x_btnSave');
  await tourist.tap('AutoFight');
  await tourist.picture('wave');
  await tourist.hurriesUntil('第2波');
  // Without automatic fights, the next wave waits for the player and doesn't close the question.
  await tourist.tap('AutoFight');
  // The exit button works only after three seconds of the date's clock.
  await tourist.waits(8000);
  await tourist.picture('nextWave');
  await tourist.tap('x_exitBtn');
  await tourist.picture('leaving');
  await tourist.tap('确定');
  await tourist.sees(/今日最高\d+波/);
  await tourist.picture('result');
  await tourist.tap('确定');
  await tourist.sees('今日阵容');
});
