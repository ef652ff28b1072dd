import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type Standin, startStandin } from '../../standin/main.ts';
import { askHttp, signIn } from '../../test/support/bareClient.ts';
import { Visitor } from '../../test/support/Visitor.ts';
import { MsgCMDCore } from '../core/events.ts';
import { Http } from '../core/Http.ts';
import { Message } from '../core/Message.ts';
import { getInstance, instanceArr, makeView } from '../core/registry.ts';
import { SocketControl } from '../core/SocketControl.ts';
import { TimeUtil } from '../core/TimeUtil.ts';
import { loader } from '../engine/Loader.ts';
import { BaseControl } from '../ui/BaseControl.ts';
import { stage } from '../ui/stage.ts';
import { getSDK } from './channel/getSDK.ts';
import { LoginAgain } from './LoginAgain.ts';
import { takeLogin } from './loginPushes.ts';
import type { SelectServiceUi } from './server/SelectServiceUi.ts';
import { SelectUpHold } from './server/SelectUpHold.ts';

/** The id of the server on which a visitor begins. */
const HOME = 1;
let standins: Standin[];
let visitor: Visitor;
beforeEach(async () => {
  for (const kind of ['log', 'debug', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  standins = await Promise.all([startStandin(), startStandin()]);
  visitor = new Visitor(standins[0]!);
  await visitor.enters();
});
// The spies go last, so what is logged while the visitor leaves and the servers stop stays muted.
afterEach(async () => {
  visitor.leave();
  for (const standin of standins) await standin.stop();
  vi.restoreAllMocks();
});

/** The player asks for the list of servers in the game, as the settings do it. */
function askForServers(): SelectServiceUi {
  const choice = makeView('SelectServiceUi', false, false);
  choice.selectAgain();
  return stage.addChild(choice);
}
/**
 * The view first names one server. The tap on that name brings up the others, which the tests tap
 * next.
 */
async function openServers(): Promise<void> {
  askForServers();
  await visitor.tap('云海仙洲');
}
/** The player goes from the first stand-in to a server of the second one. */
async function goToOther(): Promise<void> {
  const [here, other] = standins as [Standin, Standin];
  const { jsessionId } = await signIn(other);
  here.misbehave({
    http: 'server/enter',
    answer: await askHttp(other, '/login/server/enter', { serverId: '2', jsessionId }),
  });
  await openServers();
  await visitor.tap('瑶池月影');
  // The old game still runs during the tap and has user data, too. Only a different object proves
  // that the new login has come.
  const { userData } = getInstance('UserService');
  await visitor.tap('进入');
  await vi.waitFor(() => expect(getInstance('UserService').userData).not.toBe(userData));
  await visitor.arrives();
}

/** A service that outlives a change of server. */
class Totems extends BaseControl {
  told: number[] = [];
  initInfo(level: number): void {
    this.told.push(level);
  }
}

test('the new server answers, and the old player is forgotten', async () => {
  const downloads = vi.spyOn(loader, 'load');
  const totems = new Totems();
  // As a `BaseControl`, this instance is kept by `forgetPlayer`, whatever its name.
  instanceArr.set('TotemAmplifyService', totems);
  // A function added now has missed the current login, so its first call belongs to the next
  // server.
  takeLogin((user) => totems.initInfo(user.totemAdditionLv));
  // A plain object under a name that isn't listed as lasting: `forgetPlayer` has to delete it and
  // end its timer and its listener.
  const model = { upDate: vi.fn(), recvMsg: vi.fn() };
  instanceArr.set('OldModel', model);
  TimeUtil.addTimer(model);
  SocketControl.addListener(1000203, model.upDate, model);
  // Sent right before the change, so it may still be waiting for a listener when the new player
  // arrives.
  standins[0]!.players.on(HOME).push(1000327, { awardRecord: 'old' });
  const city = instanceArr.get('MainCityControl') as BaseControl;
  const { view } = city;

  await goToOther();

  expect(getInstance('UserService').userData?.userModel.serverId).toBe(2);
  expect([standins[0]!.players.on(HOME).connections.size, standins[1]!.players.on(2).connections.size]).toEqual([0, 1]);
  // The control itself stays, but its old view is destroyed and a new one stands on the stage.
  expect(view?.destroyed).toBe(true);
  expect(city.view?.stage).toBe(stage);
  // One entry, even if the same login is handed out again for the second package.
  expect(totems.told).toHaveLength(1);
  expect([instanceArr.has('OldModel'), TimeUtil.timerArray.has(model)]).toEqual([false, false]);
  expect([...SocketControl.addListenerInfo.values()].some((it) => it.thisObj === model)).toBe(false);
  // `flat` puts the arguments of all calls into one list. The tables don't depend on the player,
  // so they aren't loaded again.
  expect(downloads.mock.calls.flat()).not.toContain('Config/Config.zipp');
  const heard = vi.fn();
  // A listener added this late would still get a push left over from the old player. The 100 ms
  // give it time to arrive.
  SocketControl.addListener(1000327, heard, heard);
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(heard.mock.calls.flat()).not.toContainEqual(expect.objectContaining({ awardRecord: 'old' }));
});

test('the player may look at the servers and stay', async () => {
  const { userData } = getInstance('UserService');
  await openServers();
  await visitor.sees('瑶池月影');
  await visitor.tapAt(360, 40);
  expect(getInstance('LogInService').isSelectServiceAgain).toBe(false);
  expect(getInstance('UserService').userData).toBe(userData);
  expect(SocketControl.isClose).toBe(false);
});

test("a list that can not be had stands in nobody's way", async () => {
  standins[0]!.misbehave({ http: 'server/list', answer: 'fail' });
  const choice = askForServers();
  await visitor.sees('服务器错误：500');
  expect(choice.destroyed).toBe(true);
});

test('once his session has run out, the player can sign in anew, or try again', async () => {
  const logout = vi.spyOn(getSDK(), 'logout').mockImplementation(() => {});
  const answer = { errcode: 1, msg: '登录已失效，请重新登录' };
  // Each answer serves one request: the first list and the second one fail, and the retry gets the
  // real list.
  for (let times = 0; times < 2; times++) standins[0]!.misbehave({ http: 'server/list', answer });
  askForServers();
  await visitor.tap('返回登录');
  expect(logout).toHaveBeenCalledOnce();
  askForServers();
  await visitor.tap('再试一次');
  await visitor.sees('云海仙洲');
});

test('two taps enter one server', async () => {
  await openServers();
  await visitor.tap('瑶池月影');
  const { x, y } = (await visitor.sees('进入')).localToGlobal({ x: 9, y: 9 });
  // Neither tap is awaited, so the second comes before the first request can be answered.
  void visitor.tapAt(x, y);
  void visitor.tapAt(x, y);
  expect(Http.requestList.map((it) => it.url)).toEqual(['server/enter']);
});

test.each(['closed', 'open'])('a lost connection leads back to the same server, with the list %s', async (state) => {
  await openServers();
  await visitor.tap('瑶池月影');
  if (state === 'closed') await visitor.tapAt(360, 40);
  standins[0]!.misbehave('drop now');
  await visitor.tap('重新连接');
  await visitor.arrives();
  // The other server was only picked in the list, never entered, so the way back must not lead
  // there.
  expect(getInstance('UserService').userData?.userModel.serverId).toBe(HOME);
});

test('what was refused before the connection was lost is forgotten when the player is back', async () => {
  standins[0]!.misbehave({ http: 'server/enter', answer: { errcode: 1, msg: '服务器维护中' } });
  await openServers();
  await visitor.tap('青丘烟雨');
  await visitor.tap('进入');
  await visitor.sees('服务器维护中');
  standins[0]!.misbehave('drop now');
  await visitor.tap('重新连接');
  await visitor.arrives();
  expect(stage.children.some((it) => it instanceof SelectUpHold)).toBe(false);
});

test('a way back that has never shown, since the page was hidden until the player arrived, leaves room for the next', () => {
  LoginAgain.show();
  // Sent in the same turn as `show`, so no frame can be drawn in between.
  Message.send(MsgCMDCore.REMOVE_SELECT_SERVICE_VIEW);
  expect(LoginAgain.isAdd).toBe(false);
});

test('a server that can not be reached leaves the player in front of the list', async () => {
  // The first try is refused. The second gets a token, but an address where the connection fails.
  standins[0]!.misbehave({ http: 'server/enter', answer: { errcode: 1, msg: '服务器维护中' } });
  standins[0]!.misbehave({ http: 'server/enter', answer: { loginToken: 'a', server_adress: '127.0.0.1:9' } });
  await openServers();
  await visitor.tap('青丘烟雨');
  await visitor.tap('进入');
  await visitor.sees('服务器维护中');
  // The connection to the game behind the list is still open.
  expect(SocketControl.isClose).toBe(false);
  await visitor.tap('再试一次');
  await visitor.sees('网络链接中断');
  await visitor.tap('再试一次');
  await visitor.sees('服务器维护中');
  await visitor.tap('换服务器');
  await visitor.tap('云海仙洲');
  await visitor.tap('东海听潮');
  await visitor.tapAt(360, 40);
  await visitor.tap('进入游戏');
  await visitor.arrives();
  // The server picked last counts, though the list was closed before entering.
  expect(getInstance('UserService').userData?.userModel.serverId).toBe(3);
});
