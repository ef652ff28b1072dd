/*
 * Checks how the HTTP client queues requests, builds queries, keeps the session and reports
 * failures. Most tests replace the sending and feed replies in by hand, while two talk to a local
 * server over real requests. Toasts are collected in `toasts`, and the shared settings that tests
 * change are put back after each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { startStandin } from '../../standin/main.ts';
import { HttpRequest } from '../engine/HttpRequest.ts';
import { passTime } from '../engine/timer.ts';
import { deploy, settings } from './deploy.ts';
import { HttpClient, type HttpError } from './Http.ts';
import { hooks } from './hooks.ts';

/**
 * The channel is copied because tests write into the shared object itself; a mere reference would
 * change along with it.
 */
const original = { toast: hooks.toast, source: deploy.source, channel: { ...settings.channel } };
let toasts: string[] = [];
beforeEach(() => {
  toasts = [];
  hooks.toast = (text) => void toasts.push(text);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  hooks.toast = original.toast;
  deploy.source = original.source;
  Object.assign(settings.channel, original.channel);
  vi.restoreAllMocks();
});

/** A client whose requests the test answers itself. */
function client() {
  const http = new HttpClient();
  http.serverPath = 'http://game/';
  const sent: string[] = [];
  // Shadows the method on this one request object, so only the queue without a named address is
  // caught here.
  http.request.send = (address) => void sent.push(address);
  return { http, sent, answer: (reply: unknown) => http.completeHandler(JSON.stringify(reply)) };
}

test('one request at a time, and an error in a handler holds up nobody', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const { http, sent, answer } = client();
  const heard: unknown[] = [];
  const fail = () => {
    heard.push(sent.length);
    throw new Error('handler');
  };
  http.send('a', { id: 1 }, fail, null);
  http.send('b', null, (reply: { name: string }) => heard.push(reply.name), null);
  http.send('c', null);
  expect(sent).toEqual(['http://game/a?id=1']);
  // The handler throws here, yet "b" must still go out. It noted 1 because the next request leaves
  // only after the handler has ended.
  answer({});
  answer({ name: 'second' });
  expect(heard).toEqual([1, 'second']);
  expect(sent).toHaveLength(3);
});

test('a service that never answers holds up its own requests only', () => {
  const send = vi.spyOn(HttpRequest.prototype, 'send').mockImplementation(() => {});
  const http = new HttpClient();
  // Both name the same address and so share a queue: "a" leaves at once and "b" waits. The login
  // below has a queue of its own.
  for (const path of ['a', 'b']) http.send(path, null, null, null, null, 'http://silent/');
  http.send('user/login', null);
  expect(send.mock.calls.map(([address]) => address)).toEqual(['http://silent/a?', 'user/login?']);
  http.completeHandler('{}');
  // The failure takes "a" off its queue, which lets "b" go; the first two calls are cut off by the
  // slice.
  http.errorHandler('timed out', 'http://silent/');
  expect(send.mock.calls.slice(2)).toEqual([['http://silent/b?', expect.anything()]]);
});

// Nested objects and undefined fields are dropped, and arrays travel as JSON. A value is encoded
// only if it holds a character that would break the query, so "==" stays as it is. A lone
// surrogate would make `encodeURIComponent` throw and is replaced first.
test.each([
  [{ a: 1, b: 'x', c: { nested: 1 }, d: [1, 2], e: undefined }, 'a=1&b=x&d=[1,2]'],
  [{ token: 'QUJD==', version: '1.0.0', name: '云游仙友' }, 'token=QUJD==&version=1.0.0&name=云游仙友'],
  [{ msg: 'a&b#50%+\n' }, `msg=${encodeURIComponent('a&b#50%+\n')}`],
  [{ msg: '# half a smile: \ud83d' }, 'msg=%23%20half%20a%20smile%3A%20%EF%BF%BD'],
])('%o is asked for as %s', (fields, query) => {
  expect(client().http.getParams(fields)).toBe(query);
});

test('the session is learnt at sign-in, takes the place of any other and is never written down', () => {
  const { http, sent, answer } = client();
  http.send('user/login', { token: 'secret1' });
  answer({ jsessionId: 'secret2' });
  http.send('server/list', { jsessionId: 'old', page: 1 });
  // The caller's "old" is overwritten but keeps its place in the object, hence the session comes
  // before the page.
  expect(sent.at(-1)).toBe('http://game/server/list?jsessionId=secret2&page=1');
  expect(vi.mocked(console.log).mock.calls.flat().join()).not.toContain('secret');
});

test('offline, only a login goes out, and its answer ends that', () => {
  const { http, sent, answer } = client();
  http.isOff = true;
  // Dropped with a warning, not queued: it doesn't go out later when the client is online again.
  http.send('notice/list', null);
  http.send('server/list', null);
  expect(sent).toEqual(['http://game/server/list?']);
  answer({});
  http.send('notice/list', null);
  expect(sent).toHaveLength(2);
});

test('phones that need a pause get it, and no request twice', () => {
  deploy.source = 'VIVO_MIN_GAME';
  const { http, sent, answer } = client();
  for (const path of ['a', 'b']) http.send(path, null);
  answer({});
  // The pause is 60 ms, so "b" is still waiting after 50 and leaves within the next 20.
  passTime(50);
  expect(sent).toHaveLength(1);
  passTime(20);
  answer({});
  // The queue was empty when "b" was answered, so no pause was started and "c" goes at once. The
  // 100 ms that follow prove that no timer sends it again.
  http.send('c', null);
  passTime(100);
  expect(sent).toHaveLength(3);
});

test('the player sees what went wrong, and the next request goes out', async () => {
  const standin = await startStandin();
  settings.channel.ip = standin.address;
  const http = new HttpClient();
  http.initPath();
  // Resolves on failure too, so that `Promise.all` gathers errors and replies alike in the order
  // of asking.
  const ask = (path: string): Promise<unknown> =>
    new Promise((resolve) => http.send(path, null, resolve, null, (error: HttpError) => resolve({ error })));
  // The two faults are used up by the first two requests for this path; the last one gets a proper
  // answer.
  standin.misbehave({ http: 'notice/list', answer: 'rubbish' });
  standin.misbehave({ http: 'notice/list', answer: 'fail' });
  const answers = await Promise.all(['notice/list', 'notice/list', 'server/list', 'notice/list'].map(ask));
  expect(answers).toEqual([
    { error: '服务器返回的数据有误' },
    { error: '服务器错误：500' },
    { error: { errcode: 1, msg: '登录已失效，请重新登录' } },
    { notices: expect.any(Array) },
  ]);
  const address = `http://${standin.address}/login/`;
  // An unreadable answer or a server error shows address, path and reason even though a handler is
  // given. The refusal of "server/list" goes to its handler alone and leaves no toast.
  expect(toasts).toEqual([address, 'notice/list', '服务器返回的数据有误', address, 'notice/list', '服务器错误：500']);
  await standin.stop();
});

// The long line has 6000 characters, nine each once form-encoded, which is far above the limit of
// 4000, so it travels as a POST body; the short one stays in the query.
test.each([
  ['short', '气血'],
  ['long', '气血'.repeat(3000)],
])('a %s line reaches the log service', async (_, line) => {
  const standin = await startStandin();
  settings.channel.feedBackIp = `${standin.address}/tavex_log/`;
  const http = new HttpClient();
  http.clientLog(line);
  // An entry leaves the list only once it was answered or has failed, so an empty list means that
  // the exchange is over.
  await vi.waitFor(() => expect(http.requestList).toEqual([]));
  expect([standin.log.at(-1), toasts]).toEqual([`client: ${line}`, []]);
  await standin.stop();
});

test('what fails in the background leaves the player alone', () => {
  const { http, answer } = client();
  for (const path of ['a', 'b']) http.sendQuietly(path, null);
  // Ends "a" with a transport error and starts "b", which is then refused: both ways to fail must
  // stay silent and still clear the queue.
  http.errorHandler('网络连接失败');
  answer({ errcode: 1, msg: 'no' });
  expect([toasts, http.requestList]).toEqual([[], []]);
});
