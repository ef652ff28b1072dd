import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type Standin, startStandin } from '../../standin/main.ts';
import type { Trouble } from '../../standin/server/trouble.ts';
import { Visitor } from '../../test/support/Visitor.ts';
import { Http } from '../core/Http.ts';
import { getInstance } from '../core/registry.ts';
import { SocketControl } from '../core/SocketControl.ts';
import { Table } from '../core/Table.ts';
import { loader } from '../engine/Loader.ts';
import { ActivityControl } from '../ui/activity/ActivityControl.ts';
import { stage } from '../ui/stage.ts';
import { ViewControl } from '../ui/ViewControl.ts';
import { LogInService } from './LogInService.ts';
import { LoginAgain } from './LoginAgain.ts';
import { packages } from './packages.ts';
import { Game2Main } from './second/Game2Main.ts';
import { UserService } from './UserService.ts';

const TRY_AGAIN = '再试一次';

let standin: Standin;
let visitor: Visitor;
beforeEach(async () => {
  for (const kind of ['log', 'debug', 'warn'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  standin = await startStandin();
  visitor = new Visitor(standin);
});
afterEach(async () => {
  visitor.leave();
  await standin.stop();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

/** Whether the page is loaded anew. */
function watchReload() {
  const reload = vi.fn();
  vi.stubGlobal('location', { href: `http://${standin.address}/settings.json`, reload });
  return reload;
}

test('a new player agrees, chooses a server and arrives', async () => {
  await visitor.tap('登录游戏');
  await visitor.tap('进入游戏');
  // Entering before agreeing brings up this request instead of the game.
  await visitor.sees('请先阅读并同意');
  await visitor.tap('选择服务器');
  await visitor.tap('东海听潮');
  await visitor.tapAt(360, 60);
  await visitor.starts();
  await visitor.arrives();
  expect(getInstance('UserService').userData?.userModel.serverId).toBe(3);
});

test('at the end of the login everything comes in its order', async () => {
  const order: string[] = [];
  const spy = <T extends object>(type: { prototype: T }, method: keyof T & string) => {
    // The original is fetched before the spy takes its place. It is called with the `this` of the
    // spy, hence a `function` and not an arrow.
    const original = type.prototype[method] as (...given: unknown[]) => unknown;
    vi.spyOn(type.prototype, method as never).mockImplementation(function (this: T, ...given: unknown[]) {
      order.push(method);
      return original.apply(this, given);
    } as never);
  };
  spy(ViewControl, 'start');
  spy(Game2Main, 'addAllPackListener');
  spy(ActivityControl, 'initRed');
  spy(ViewControl, 'setMainView');
  spy(UserService, 'addGuid');
  await visitor.enters();
  // A `Set` keeps the place of the first call, so a method that runs again later doesn't disturb
  // the order: start, initRed, start counts as start, initRed.
  expect([...new Set(order)]).toEqual(['start', 'addAllPackListener', 'initRed', 'setMainView', 'addGuid']);
});

test('a script that was lost comes with a new page, once that can be had', async () => {
  const reload = watchReload();
  // This failure is used up by the first "try again", which therefore must not reload the page.
  // The second one finds the server answering.
  standin.misbehave({ http: 'settings.json', answer: 'fail' });
  packages['zjs/min/tavex2.min'] = () => Promise.reject(new Error('gone since the last release'));
  await visitor.tap('登录游戏');
  await visitor.starts();
  await visitor.sees('游戏程序下载失败');
  await visitor.tap(TRY_AGAIN);
  // Waits until the first try is over. Before that, a `reload` that wasn't called would prove
  // nothing.
  await vi.waitFor(() => expect(getInstance('LogInService').isSend).toBe(false));
  expect(reload).not.toHaveBeenCalled();
  await visitor.tap(TRY_AGAIN);
  await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce());
});

test('nobody waits for tables whose reader never comes', async () => {
  // The tables stay pending forever while their reader fails at once. A login that waited for the
  // tables first would never show the message.
  vi.spyOn(Table, 'OnLoadZipOver').mockReturnValue(new Promise(() => {}));
  vi.spyOn(packages, 'zjs/SelfProto').mockRejectedValue(new Error('timed out'));
  await visitor.tap('登录游戏');
  await visitor.starts();
  await visitor.sees('游戏程序下载失败');
});

test('old tables are never taken from the browser unasked, and broken ones not at all', async () => {
  const fetched = vi.spyOn(loader, 'fetch');
  standin.misbehave({ http: 'Config.zipp', answer: 'half' });
  await visitor.tap('登录游戏');
  await visitor.starts();
  await visitor.tap(TRY_AGAIN);
  await visitor.arrives();
  const ofTables = fetched.mock.calls.filter(([url]) => url.endsWith('Config.zipp'));
  // With "no-cache" the browser asks the server before it uses a stored copy. After the broken
  // file, "reload" passes over the stored copy altogether, or the same half could come back.
  expect(ofTables.map(([, { cache }]) => cache)).toEqual(['no-cache', 'reload']);
});

test('a silent activity service holds nobody up', async () => {
  // The shop is asked for as soon as the channel starts, so the trouble must be there before the
  // visitor comes. The first one leaves for that reason.
  visitor.leave();
  standin.misbehave({ http: 'wemtorakkvetzf', answer: 'lose' });
  visitor = new Visitor(standin);
  await visitor.enters();
  // The one request left is the shop's, still unanswered when the player has arrived.
  expect(Http.requestList).toHaveLength(1);
});

// Each row has the trouble, the message and the button that leads on. Failures of the sign-in
// leave the player on the first page, so he signs in again. The later ones strike after he has
// chosen to enter.
test.each<[Trouble, string, string]>([
  [{ http: 'user/login', answer: 'fail' }, '服务器错误：500', '登录游戏'],
  [{ http: 'user/login', answer: 'rubbish' }, '服务器返回的数据有误', '登录游戏'],
  [{ http: 'user/login', answer: { errcode: 1, msg: '账号已冻结' } }, '账号已冻结', '登录游戏'],
  [{ http: 'server/enter', answer: 'fail' }, '服务器错误：500', '进入游戏'],
  [{ http: 'server/enter', answer: 'drop' }, '网络连接失败', '进入游戏'],
  [{ http: 'server/enter', answer: { errcode: 1, msg: '服务器维护中' } }, '服务器维护中', TRY_AGAIN],
  [{ http: 'server/enter', answer: {} }, '服务器返回的数据有误', TRY_AGAIN],
  [{ http: 'server/enter', answer: { loginToken: 'a', server_adress: '127.0.0.1:9' } }, '网络链接中断', TRY_AGAIN],
  [{ http: 'server/enter', answer: { loginToken: 'a', server_adress: 'no address' } }, '网络链接中断', TRY_AGAIN],
  [{ http: 'Config.zipp', answer: 'fail' }, '游戏数据下载失败', TRY_AGAIN],
  [{ http: 'Config.zipp', answer: 'drop' }, '游戏数据下载失败', TRY_AGAIN],
  [{ http: 'Config.zipp', answer: 'half' }, '游戏数据不完整', TRY_AGAIN],
  [{ http: 'Config.zipp', answer: 'rubbish' }, '游戏数据不完整', TRY_AGAIN],
  [{ http: 'Config.zipp', answer: 'otherZip' }, '游戏数据不完整', TRY_AGAIN],
])('%o: the player reads "%s" and goes on with "%s"', async (trouble, text, goOn) => {
  standin.misbehave(trouble);
  await visitor.tap('登录游戏');
  // A failed sign-in never gets as far as the server choice, so in those rows this step comes
  // after the second try.
  if (goOn !== '登录游戏') await visitor.starts();
  await visitor.sees(text);
  await visitor.tap(goOn);
  if (goOn === '登录游戏') await visitor.starts();
  await visitor.arrives();
});

test('a server list that can not be had is asked for again', async () => {
  // The three troubles queue up and are used one for each request, in this order. The fourth
  // request gets the real list.
  for (const answer of ['fail', 'rubbish', {}] as const) standin.misbehave({ http: 'server/list', answer });
  await visitor.tap('登录游戏');
  for (const text of ['服务器错误：500', '服务器返回的数据有误', '服务器列表获取失败']) {
    await visitor.tap('选择服务器');
    await visitor.sees(text);
  }
  await visitor.tap('选择服务器');
  await visitor.sees('东海听潮');
});

/** How often each path was asked for. */
function countPaths(): Record<string, number> {
  const counts: Record<string, number> = {};
  // Bound before the spy is set, or the call below would end up in the spy again.
  const send = Http.request.send.bind(Http.request);
  vi.spyOn(Http.request, 'send').mockImplementation((address, options) => {
    // Drops the query and keeps the last two parts, so "a/user/login?b=1" counts as "user/login".
    const path = address.split('?')[0]!.split('/').slice(-2).join('/');
    counts[path] = (counts[path] ?? 0) + 1;
    send(address, options);
  });
  return counts;
}

test.each([0, 1])('cut after %i pushes of the login, the player connects again and arrives', async (after) => {
  const counts = countPaths();
  standin.misbehave({ frame: 'drop', after });
  await visitor.tap('登录游戏');
  await visitor.starts();
  await visitor.tap('重新连接');
  await visitor.arrives();
  // Connecting again repeats the sign-in and the entering, and not just the socket's connection.
  expect(counts).toMatchObject({ 'user/login': 2, 'server/enter': 2 });
});

test('whoever reconnects without a line reads that it has failed, and tries again', async () => {
  await visitor.enters();
  const { bridge } = (globalThis as unknown as { channelShell: { bridge: { call(name: string): void } } }).channelShell;
  // The channel shows its own message, and never answers the game.
  const silence = vi.spyOn(bridge, 'call').mockImplementation(() => {});
  standin.misbehave('drop now');
  await visitor.tap('重新连接');
  await visitor.sees('正在重新连接');
  await visitor.sees('没能连上');
  silence.mockRestore();
  // The shell answers again by now, so this second failure comes from the connection and not from
  // the sign-in.
  standin.misbehave({ frame: 'drop' });
  await visitor.tap('重新连接');
  await visitor.sees('没能连上');
  await visitor.tap('重新连接');
  await visitor.arrives();
});

test('for somebody else who signs in after a lost connection, the page begins anew', async () => {
  // Counting starts before the first login, so the totals below include it.
  const [reload, counts] = [watchReload(), countPaths()];
  await visitor.enters();
  standin.misbehave({ http: 'user/login', answer: { jsessionId: 'a', openId: 'somebody else', newUser: 0 } });
  standin.misbehave('drop now');
  await visitor.tap('重新连接');
  await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce());
  // The other open id is noticed right after the sign-in: the server is not entered a second time.
  expect(counts).toMatchObject({ 'user/login': 2, 'server/enter': 1 });
});

test('who is refused on his way back goes on reading why', async () => {
  await visitor.enters();
  standin.misbehave({ http: 'user/login', answer: { errcode: 1, msg: '账号已冻结' } });
  standin.misbehave('drop now');
  await visitor.tap('重新连接');
  // The reason must stand in the pop-up itself. The channel also shows it as a passing tip, which
  // wouldn't be enough here.
  const question = stage.children.find((it) => it instanceof LoginAgain)!;
  await vi.waitFor(() => expect(question.tipLabel.text).toBe('账号已冻结'));
});

test('who is refused by the game server reads why', async () => {
  // The address is that of the working game server, so the connection succeeds and only the token
  // is refused.
  const server_adress = `${standin.address}/game/1`;
  standin.misbehave({ http: 'server/enter', answer: { loginToken: 'out of date', server_adress } });
  await visitor.tap('登录游戏');
  await visitor.starts();
  await visitor.sees('登录已失效，请重新登录');
  await visitor.tap('重新连接');
  await visitor.arrives();
});

test('a connection that is lost again while the player comes back can be made anew', async () => {
  await visitor.enters();
  // Stands in for one call only, on the way back. It cuts the new connection, waits until the loss
  // is noticed and then reports success, so that the login goes on without a line.
  const arriving = vi.spyOn(LogInService.prototype, 'loadOtherJs').mockImplementationOnce(async () => {
    standin.misbehave('drop now');
    await vi.waitFor(() => expect(SocketControl.isClose).toBe(true));
    return true;
  });
  standin.misbehave('drop now');
  await visitor.tap('重新连接');
  await vi.waitFor(() => expect(arriving).toHaveBeenCalled());
  await arriving.mock.results[0]!.value;
  await visitor.sees('没能连上');
  await visitor.tap('重新连接');
  await visitor.arrives();
});

test('a hundred lost connections in a row', async () => {
  await visitor.enters();
  for (let round = 0; round < 100; round++) {
    // A request is under way at each loss. Its error handler must hear of the loss, or the caller
    // would wait forever.
    const asked = new Promise((resolve) => SocketControl.send(20102, null, null, visitor, resolve));
    standin.misbehave('drop now');
    expect(await asked).toBe('网络链接中断');
    await visitor.tap('重新连接');
    await visitor.arrives();
  }
});
