import { afterAll, afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { WebSocket as NodeSocket } from 'ws';
import { type Standin, startStandin } from '../../../standin/main.ts';
import { answers } from '../../../standin/server/areas.ts';
import type { FrameTrouble } from '../../../standin/server/trouble.ts';
import { askHttp, signIn } from '../../../test/support/bareClient.ts';
import { LOGIN, LOGIN_DONE } from '../frame.ts';
import { Http } from '../Http.ts';
import { hooks } from '../hooks.ts';
import { loadSchema } from '../ProtoUtil.ts';
import { Connection } from '../SocketControl.ts';
import { TimeUtil } from '../TimeUtil.ts';

/**
 * Kept because `hooks` is one object for all tests; `afterEach` puts this function back.
 */
const connectionLost = hooks.connectionLost;
let standin: Standin;
let connection: Connection;
let losses = 0;

beforeAll(async () => {
  [standin] = await Promise.all([startStandin(), loadSchema()]);
  // The rules of the game are of no concern here.
  for (const command of commands) answers.set(command, () => ({}));
});
afterAll(() => standin.stop());
beforeEach(() => {
  for (const kind of ['debug', 'warn', 'error'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  losses = 0;
  hooks.connectionLost = () => void losses++;
  connection = new Connection();
  connection.socket.dial = (address) => new NodeSocket(address) as unknown as WebSocket;
});
afterEach(() => {
  connection.clean();
  TimeUtil.removeUpDate(connection);
  hooks.connectionLost = connectionLost;
  Http.isOff = false;
  vi.restoreAllMocks();
});

/** How the login ends. */
async function enter(): Promise<string> {
  const { jsessionId } = await signIn(standin);
  const way = await askHttp<Record<string, string>>(standin, '/login/server/enter', { serverId: '1', jsessionId });
  return new Promise((resolve) => {
    // The login counts as done only with this push, not with the reply to `LOGIN`, whose handler
    // is therefore null. A failure resolves with its error text instead.
    connection.addListener(LOGIN_DONE, () => resolve('in'), connection);
    connection.connect(`ws://${way.server_adress}`);
    connection.send(LOGIN, { loginToken: way.loginToken!, serverid: 1 }, null, connection, resolve);
  });
}

const commands = [20102, 20104, 20105, 20106, 20502, 20503, 20704, 20707, 20708, 20709] as const;

/** Asks for all of them at once, and says how each ended. */
function askAll(): Promise<string>[] {
  return commands.map(
    (command) =>
      new Promise((resolve, reject) => {
        let ends = 0;
        const end = (how: string) => (ends++ ? reject(new Error(`${command} ended twice`)) : resolve(how));
        // A reply gives 'done', a failure the text that the error handler gets first.
        connection.send(command, null, () => end('done'), connection, end);
      }),
  );
}

const LOST = '网络链接中断';

test.each<[FrameTrouble, string]>([
  [{ frame: 'drop', command: LOGIN }, LOST],
  [{ frame: 'half', command: LOGIN }, LOST],
  [{ frame: 'rubbish', after: 1 }, LOST],
  [{ frame: 'drop', command: LOGIN_DONE }, LOST],
  [{ frame: 'split', command: LOGIN }, 'in'],
  [{ frame: 'join', command: LOGIN }, 'in'],
  [{ frame: 'unknownKind', command: LOGIN_DONE }, 'in'],
  [{ frame: 'badBody', command: LOGIN }, '服务器返回的数据有误'],
])('login with trouble: %o', async (trouble, end) => {
  standin.misbehave(trouble);
  expect(await enter()).toBe(end);
  expect(losses).toBe(end === 'in' ? 0 : 1);
  // The same connection has to recover: a second login succeeds without a new `Connection`.
  if (end !== 'in') expect(await enter()).toBe('in');
  expect(await Promise.all(askAll())).toEqual(commands.map(() => 'done'));
});

// A list shorter than ten goes on with its last entry. After 'drop', requests 0 and 1 are done and
// 2 to 9 are lost; after 'badBody' only request 2 fails.
test.each<[FrameTrouble['frame'], string[]]>([
  ['drop', ['done', 'done', LOST]],
  ['half', ['done', 'done', LOST]],
  ['rubbish', ['done', 'done', LOST]],
  ['badBody', ['done', 'done', '服务器返回的数据有误', 'done']],
  ['unknownKind', ['done']],
  ['split', ['done']],
  ['delay', ['done']],
])('ten requests and the third reply with trouble: %s', async (frame, ends) => {
  await enter();
  standin.misbehave({ frame, command: commands[2], ms: 50 });
  expect(await Promise.all(askAll())).toEqual(commands.map((_, index) => ends[index] ?? ends.at(-1)));
});

test('a hundred cuts in a row, each with ten requests waiting', async () => {
  for (let round = 0; round < 100; round++) {
    expect(await enter()).toBe('in');
    standin.misbehave({ frame: 'drop', command: commands[round % 10]! });
    const ends = await Promise.all(askAll());
    // Requests are answered in order, so the first lost one is that whose reply was dropped: in
    // round 23 it is index 3, after three that were done.
    expect(ends.indexOf(LOST)).toBe(round % 10);
  }
  // One loss for each round, however many requests it ended.
  expect(losses).toBe(100);
});
