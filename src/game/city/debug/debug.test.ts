/*
 * Tests the debug panel and its reports, partly through the whole game and partly on the plain
 * functions. The tests change shared objects such as `deploy`, the SDK and the error sink. Where a
 * changed value would disturb later tests, it is put back in `onTestFinished` or by hand.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { deploy } from '../../../core/deploy.ts';
import { Http } from '../../../core/Http.ts';
import { getInstance, instanceArr } from '../../../core/registry.ts';
import { errorSink } from '../../../engine/report.ts';
import { reportErrors } from '../../../login/channel/errorReports.ts';
import { getSDK } from '../../../login/channel/getSDK.ts';
import { Main } from '../../../login/Main.ts';
import { ActivityMsg } from '../../../ui/activity/ActivityMsg.ts';
import { stage } from '../../../ui/stage.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { diagnose, differences } from './reports.ts';

test('a build for players has no debug panel', async () => {
  await enterGame();
  expect(instanceArr.has('NavatDebugUi')).toBe(false);
});

test('the knob sets the fit, and stops at the end of its bar', async () => {
  playServer();
  // Set before the game is entered, because a game entered without `isDebug` has no panel to open.
  Object.assign(deploy, { isDebug: true });
  onTestFinished(() => void Object.assign(deploy, { isDebug: false, scale: 1 }));
  const game = await enterGame();
  // Replaced by a counter, so that the release of the knob doesn't really resize the stage during
  // the test.
  const refit = vi.spyOn(Main, 'refreshSize').mockImplementation(() => {});
  await game.tap('打开调试界面');
  // A point inside the knob: the drag starts only if the press hits the knob itself.
  const { x, y } = (await game.sees('barPoint')).localToGlobal({ x: 22, y: 22 });
  stage.fingerDown(x, y);
  stage.fingerMove(387, y);
  // (387 - 140) / 494 is exactly 0.5.
  expect(deploy.scale).toBe(0.5);
  stage.fingerMove(10, y);
  stage.fingerUp(10, y);
  // An x of 10 lies left of the bar's start at 140, so the scale stops at 0. Two moves and one
  // release make a single refit.
  expect([deploy.scale, refit.mock.calls.length]).toEqual([0, 1]);
});

test('an error report and the panel tell what was gained and spent last', async () => {
  playServer();
  Object.assign(deploy, { isDebug: true });
  // Kept because `reportErrors` puts its own function in this place.
  const { report: sink } = errorSink;
  onTestFinished(() => {
    Object.assign(deploy, { isDebug: false });
    errorSink.report = sink;
  });
  const game = await enterGame();
  MaterilDataManager.add('1:1:777', USEIngotMsg.ACTIVE_BOX, SILENT);
  MaterilDataManager.sub('1:1:777', USEIngotMsg.ARENA_SHOP_SUB);
  const sent = vi.spyOn(Http, 'clientLog').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.stubGlobal('addEventListener', () => {});
  Object.assign(getSDK(), { isBi: true });
  reportErrors();
  errorSink.report('a click', new Error('lost'));
  Object.assign(getSDK(), { isBi: false });
  // The newest change comes first, so the spending stands before the gain. The flag s lets the
  // dots run across line breaks.
  expect(sent.mock.calls.join()).toMatch(/a click.*- 1:1:777 ARENA_SHOP_SUB.*\+ 1:1:777 ACTIVE_BOX/s);
  await game.tap('打开调试界面');
  await game.tap('最近变动');
  await game.sees(/\+ 1:1:777 ACTIVE_BOX/);
});

test('an edition that looks into powers writes those of all heroes', async () => {
  await enterGame();
  const written = vi.spyOn(console, 'info').mockImplementation(() => {});
  const count = (isDebugPower: boolean) => {
    Object.assign(getSDK(), { isDebugPower });
    getInstance('PowerUtil').refreshPower();
    return written.mock.calls.length;
  };
  // The calls add up over both counts: the second 1 means that nothing was written with the switch
  // off.
  expect([count(true), count(false)]).toEqual([1, 1]);
  const [hero] = getInstance('HeroService').getBattleHeroInfo();
  expect(written.mock.calls[0]![1]).toContain(`${hero!.getName()} ${hero!.power}`);
});

test('an activity without an entrance is told by the first test that it fails', async () => {
  await enterGame();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const { activityArr, idInfo } = getInstance('AllActivityService');
  // An activity that passes each test of `diagnose`. The variants below change one field of it, so
  // a complaint can only come from that field.
  const sound = activityArr.find((run) => diagnose(run) === undefined)!;
  const like = (fields: Partial<ActivityMsg>) => diagnose(new ActivityMsg({ ...sound, ...fields }));
  // A start that equals the end leaves no time in which the activity is open.
  expect(like({ realStartTime: sound.overTime })).toContain('未到开放时间');
  expect(like({ activityId: 999 })).toContain('未配置入口');
  // Lists both ids under an entrance, so that `diagnose` gets past that test and reaches the
  // search for the page.
  Object.assign(idInfo, { 0: [999, 9035] });
  expect([like({ activityId: 999 }), like({ activityId: 9035 })]).toEqual([
    '活动id：999 前端未录入Model',
    '活动id:9035 超过1000，填入小于1000的数',
  ]);
});

test('attributes that differ are cut to two decimals', () => {
  const hero = { hp: 100.129, atk: 50, def: 20, sp: 90 };
  // hp is cut to 10012 and 9900 hundredths, which differ by 112, so 1.12. The equal atk and def
  // give no line.
  expect(differences(hero, { ...hero, hp: 99, sp: 95 })).toEqual(['hp 100.129 99 比后端多1.12', 'sp 90 95 比后端少5']);
});
