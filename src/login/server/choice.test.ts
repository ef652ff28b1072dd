/*
 * Runs the screen for choosing a server on a stage without a network: the list of servers, the
 * notices and the agreements. Requests pile up in Http.requestList, where a test counts them or
 * answers by hand through Http.completeHandler. Time moves through passTime, so a test has to let
 * it pass before it looks at what a timer does. Each test opens its own screen, which afterEach
 * destroys together with the services.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import startScenes from '../../../generated/scenes/start.json';
import { MsgCMDCore } from '../../core/events.ts';
import { Http } from '../../core/Http.ts';
import { Message } from '../../core/Message.ts';
import { getInstance, instanceArr } from '../../core/registry.ts';
import { loader } from '../../engine/Loader.ts';
import { addScenes, type SceneSpec } from '../../engine/scene.ts';
import { passTime } from '../../engine/timer.ts';
import { stage } from '../../ui/stage.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { NoticeInfo } from './NoticeService.ts';
import { SelectServiceInfo } from './SelectServiceInfo.ts';
import { SelectServiceUi } from './SelectServiceUi.ts';
import '../LogInService.ts';
import '../channel/SDKBTMEROLKVET.ts';

/**
 * Long enough that it doesn't count as read until it has been scrolled.
 */
const AGREEMENT = '很长的协议。\n'.repeat(99);
const fetchFile = loader.fetch;
let choice: SelectServiceUi;
beforeEach(() => {
  addScenes(startScenes as Record<string, SceneSpec>);
  for (const kind of ['log', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  vi.spyOn(Http.request, 'send').mockImplementation(() => {});
  // Text files get the agreement and everything else a 404, so nothing is loaded for real.
  loader.fetch = async (url) => (url.endsWith('.txt') ? new Response(AGREEMENT) : new Response(null, { status: 404 }));
});
// The registry outlives a test. Without the deletions, the chosen server or is9998 would carry
// over into the next one.
afterEach(() => {
  choice.destroy();
  loader.fetch = fetchFile;
  Http.requestList = [];
  for (const name of ['SelectServiceService', 'NoticeService', 'LogInService', 'SDKBTMEROLKVET'])
    instanceArr.delete(name);
  vi.restoreAllMocks();
});

const server = (id: number): SelectServiceInfo =>
  new SelectServiceInfo({ id, server_id: id, server_name: `${id}`, open_time: 0 });
/**
 * Sets the chosen server before the screen is built, so that the screen finds one from the start.
 */
function open(isAgreed = true): void {
  getInstance('SelectServiceService').nowService = server(1);
  choice = stage.addChild(new SelectServiceUi(false, isAgreed));
  passTime(50);
}
const tap = (field: 'xieyiLabel' | 'agreeYinSi' | 'noticeBtn'): void => {
  choice.touchTapHandler({ target: choice[field], stageX: 0, stageY: 0 });
  passTime(400);
};

// Rows are 56 high. With a role on the chosen second server, which stands at 56, the role's line
// comes at 56 + 54 = 110 and the third row moves down by 82, from 112 to 194. Without a role, the
// line is hidden and the rows stay evenly spaced.
test.each([
  [[{ id: 2, petName: '云', level: 9 }], [0, 56, 56 + 56 + 82], 56 + 54],
  [[], [0, 56, 112], undefined],
])('with the roles %o the servers stand at %o', (roles, places, roleAt) => {
  // Without consent the screen doesn't ask for notices, so no such request mixes with the one for
  // the servers.
  open(false);
  const servers = getInstance('SelectServiceService');
  const records = [1, 2, 3].map(server);
  servers.getList();
  Http.completeHandler(JSON.stringify({ groups: [{ name: '云海', servers: records }], roles }));
  servers.nowService = records[1];
  Message.send(MsgCMDCore.SELECT_SERVICE, records[1]!);
  passTime(50);
  // The role's line lies among the rows in the same container and has to be left out. Rows without
  // a record are kept but hidden.
  const cells = choice.list.content.children.filter((it) => it !== choice.nowServiceImg && it.visible);
  expect(cells.map((it) => it.y)).toEqual(places);
  expect(choice.nowServiceImg.visible ? choice.nowServiceImg.y : undefined).toBe(roleAt);
});

const notice = (notice_name: string, isNew: boolean, start_time = 0): NoticeInfo => {
  // An empty name also gives an empty text, because && then returns the name itself.
  const notice_msg = notice_name && `7a583d:${notice_name}`;
  const it = new NoticeInfo({ notice_name, notice_msg, start_time, over_time: 1 });
  it.setIsNew(isNew);
  return it;
};
// Rows are 44 apart, and the open text pushes down those below its own row. With "b" open just the
// third row moves, with "a" the second and third. Below "c" there is no row, so the text stands at
// 88 + 44 = 132 and nothing moves.
test('the last new notice is open; another one takes its place, and a second tap closes it', () => {
  open();
  Message.send(MsgCMDCore.NOTICE_GETMSG, [notice('a', true, 1), notice('b', true), notice('c', false)]);
  const rows = choice.x_noticePanel.content.children.filter((it) => it !== choice.x_contentBg);
  const places = () => rows.map((it) => it.y);
  const text = () => (choice.x_contentBg.visible ? choice.x_content.markup.replace(/<.*?>/g, '') : '');
  // Measured while "b" is open. It holds for "a" as well, because both texts are a single letter.
  const below = choice.x_contentBg.height;
  expect([text(), places()]).toEqual(['b', [0, 44, 88 + below]]);
  const tapRow = (i: number) => rows[i]!.emit('tap', { target: rows[i]!, stageX: 0, stageY: 0 });
  tapRow(0);
  expect([text(), places()]).toEqual(['a', [0, 44 + below, 88 + below]]);
  tapRow(2);
  expect([text(), places(), choice.x_contentBg.y]).toEqual(['c', [0, 44, 88], 88 + 44]);
  tapRow(2);
  expect([text(), places()]).toEqual(['', [0, 44, 88]]);
});

// The first notice is open at the start. After the tap on the empty one no row is pushed down,
// neither by the old text nor by an empty box.
test('a notice without a text takes no room', () => {
  open();
  Message.send(MsgCMDCore.NOTICE_GETMSG, [notice('a', true), notice('', false), notice('c', false)]);
  const rows = choice.x_noticePanel.content.children.filter((it) => it !== choice.x_contentBg);
  rows[1]!.emit('tap', { target: rows[1]!, stageX: 0, stageY: 0 });
  expect(rows.map((it) => it.y)).toEqual([0, 44, 88]);
});

test('new notices open by themselves, but not over the way into the game', () => {
  open();
  Message.send(MsgCMDCore.NOTICE_GETMSG, [notice('a', true)]);
  passTime(100);
  expect(choice.noticeNode.visible).toBe(true);
  // The panel is already open here, so the last check holds only if SHOW_TIPS closes it and the
  // second batch doesn't bring it back.
  Message.send(MsgCMDCore.NOTICE_GETMSG, [notice('b', true)]);
  Message.send(MsgCMDCore.SHOW_TIPS);
  passTime(100);
  expect(choice.noticeNode.visible).toBe(false);
});

test.each([
  [true, false, 1],
  [true, true, 0],
  [false, false, 0],
])('agreed %s and on the test server %s: notices are asked for %i times', (isAgreed, isTest, times) => {
  // Has to be set before the screen opens, because the request for notices is made while it opens.
  getInstance('SelectServiceService').is9998 = isTest;
  open(isAgreed);
  expect(Http.requestList.filter((it) => it.url === 'notice/list')).toHaveLength(times);
});

test('on the test server, who asks for the notices hears that there are none', () => {
  getInstance('SelectServiceService').is9998 = true;
  const told = vi.spyOn(TipsControl, 'show');
  open();
  tap('noticeBtn');
  expect(told.mock.calls).toEqual([['暂无公告']]);
});

test('who has read to the end may agree', async () => {
  open(false);
  tap('xieyiLabel');
  // The text is fetched asynchronously, so passTime alone doesn't bring it.
  await vi.waitFor(() => expect(choice.yinsiTxt.text).toBe(AGREEMENT));
  // Too early: the box stays open and the tick stays hidden.
  tap('agreeYinSi');
  expect([choice.yinSiBox.visible, choice.duiGouSp.visible]).toEqual([true, false]);
  choice.yinsiTxt.emit('press', { target: choice.yinsiTxt, stageX: 0, stageY: 900 });
  choice.yinsiTxt.emit('move', { target: choice.yinsiTxt, stageX: 0, stageY: 850 });
  // The text moves twice as far as the finger: 50 up on the stage scroll it by 100.
  expect(choice.yinsiTxt.scrollY).toBe(100);
  // Far beyond the end of the text, so that it counts as read whatever its height.
  choice.yinsiTxt.emit('move', { target: choice.yinsiTxt, stageX: 0, stageY: -9000 });
  tap('agreeYinSi');
  expect([choice.yinSiBox.visible, choice.duiGouSp.visible]).toEqual([false, true]);
});
