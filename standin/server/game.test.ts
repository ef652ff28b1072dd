import { mkdtemp, readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, beforeEach, expect, type MockInstance, onTestFinished, test, vi } from 'vitest';
import { encodeFrame, HEARTBEAT, LOGIN, LOGIN_DONE, PING } from '../../src/core/frame.ts';
import { SelfProto } from '../../src/schema/SelfProto.ts';
import { askHttp, BareClient, enter, signIn } from '../../test/support/bareClient.ts';
import { START } from '../../test/support/start.ts';
import { DAY, HOUR, onTime } from '../area.ts';
import { type Options, type Standin, startStandin } from '../main.ts';
import { timedPushes } from './areas.ts';
import type { FrameTrouble } from './trouble.ts';

const running: Standin[] = [];
const start = async (options?: Options): Promise<Standin> => {
  running.push(await startStandin(options));
  return running.at(-1)!;
};
let warned: MockInstance;
beforeEach(() => {
  warned = vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(async () => {
  warned.mockRestore();
  for (const standin of running.splice(0)) await standin.stop();
});

/** Two commands that are answered whatever the player has. */
const FIRST = 32103;
const SECOND = 33060;
const UNKNOWN = 99_999;

test('a login brings the player, then its pushes, then the closing one', async () => {
  const { frames } = await enter(await start(), 7);
  expect(frames[0]).toMatchObject({ command: LOGIN, kind: 'push' });
  expect(SelfProto.decode(frames[0]!.body, 'S10002')).toMatchObject({
    isNew: 1,
    userModel: { petName: '云游仙友', userLv: 1 },
  });
  // `findIndex` gives the first match, so this holds only if the closing push comes once and last.
  expect(frames.findIndex(({ command }) => command === LOGIN_DONE)).toBe(frames.length - 1);
});

test('each server has a player of its own, whom the login service knows afterwards', async () => {
  const standin = await start();
  expect(await signIn(standin)).toMatchObject({ newUser: 1 });
  await enter(standin, 3);
  const { jsessionId, ...account } = await signIn(standin);
  expect(account).toMatchObject({ newUser: 0, isPrivacyAgreement: true, serverModel: { id: 3 } });
  const { roles } = await askHttp(standin, '/login/server/list', { jsessionId });
  expect(roles).toEqual([{ id: 3, petName: '云游仙友', level: expect.any(Number) }]);
});

test('without a good ticket nobody gets in', async () => {
  const standin = await start();
  const refused = { errcode: 1, msg: '登录已失效，请重新登录' };
  expect(await askHttp(standin, '/login/user/login', { token: 'guess' })).toEqual(refused);
  expect(await askHttp(standin, '/login/server/enter', { serverId: '1', jsessionId: 'guess' })).toEqual(refused);

  // The socket opens without a ticket, but until a login has put the connection among the
  // player's, its other requests are refused. A failed login also closes the line.
  const client = new BareClient(`${standin.address}/game/1`);
  await client.event('open');
  await expect(client.ask(FIRST)).rejects.toThrow('请先登录');
  client.send(LOGIN, { loginToken: 'guess' });
  await client.closed;
});

test('a heartbeat has no reply, a ping has both clocks, and a command that no area answers is a fault', async () => {
  const standin = await start();
  const client = await enter(standin);
  client.send(HEARTBEAT);
  // Precision -4 allows a difference below 10,000 / 2 = 5000 ms between the clocks.
  expect(await client.ask(PING, { clientTime: 5 })).toEqual({
    clientTime: 5,
    serverTime: expect.closeTo(Date.now(), -4),
  });
  client.socket.send(encodeFrame(UNKNOWN, 'request'));
  await client.next(UNKNOWN);
  expect(standin.faults).toContain(`Command ${UNKNOWN}: no area answers it`);
  // By now two later commands have been answered, so a heartbeat reply would already be among the
  // frames.
  expect(client.frames.some(({ command }) => command === HEARTBEAT)).toBe(false);
});

test('what comes on time happens once, and each device of the player hears of it', async () => {
  let count = 0;
  const timesOf = (day: number) => (count ? [] : [day + 20 * HOUR]);
  onTime(FIRST, timesOf, () => ({ answer: String(++count) }));
  onTestFinished(() => void timedPushes.pop());
  const standin = await start({ time: START });
  const devices = [await enter(standin), await enter(standin)];
  standin.clock.move(DAY);
  for (const device of devices) expect(await device.next(FIRST)).toMatchObject({ kind: 'push' });
  // Each connection ticks by itself, but `toldUntil` belongs to the player, so the second tick
  // finds nothing due and the record is made once for both devices.
  expect(count).toBe(1);
});

test('broken input ends at most the connection that it came on', async () => {
  const standin = await start();
  const [client, other] = [await enter(standin), await enter(standin)];
  client.socket.send(encodeFrame(FIRST, 'push'));
  expect(await client.ask(SECOND)).toBeDefined();
  // The body announces a field of 16,383 bytes (0xff 0x7f) and ends there, so reading it fails and
  // the client gets an error while the line stays open.
  client.socket.send(encodeFrame(PING, 'request', Uint8Array.of(0x0a, 0xff, 0x7f)));
  expect(await client.next(PING)).toMatchObject({ kind: 'error' });
  // These bytes give a length that the reader rejects, which closes this line and leaves the other
  // device's alone.
  client.socket.send(new Uint8Array(64).fill(255));
  await client.closed;
  await other.ask(FIRST);
  expect(warned).toHaveBeenCalledExactlyOnceWith(`Command ${FIRST} came as push and was dropped`);
});

test.each<[FrameTrouble['frame'], string]>([
  ['drop', 'closed'],
  ['half', 'closed'],
  ['rubbish', 'closed'],
  ['lose', 'second'],
  ['split', 'first second'],
  ['join', 'first second'],
  ['delay', 'first second'],
  ['unknownKind', 'first second'],
  ['badBody', 'first second'],
])('trouble "%s": %s', async (frame, expected) => {
  const standin = await start();
  const client = await enter(standin);
  const known = client.frames.length;
  standin.misbehave({ frame, ms: 30, command: FIRST });
  client.send(FIRST);
  client.send(SECOND);
  const end = await client.next(SECOND).catch(() => 'closed');
  // Frames of the login are cut off, and any command but the first counts as `second`, so a stray
  // push would show up too.
  const names = client.frames.slice(known).map(({ command }) => (command === FIRST ? 'first' : 'second'));
  expect(end === 'closed' ? end : names.join(' ')).toBe(expected);
});

test('trouble can wait for some frames to pass, and is over afterwards', async () => {
  const standin = await start();
  standin.misbehave({ frame: 'drop', after: 1 });
  await expect(enter(standin)).rejects.toThrow('ended');
  await enter(standin);
});

test('players outlive a restart, and a broken file is kept aside', async () => {
  const folder = await mkdtemp(join(tmpdir(), 'standin-'));
  const saves = join(folder, 'deep/players.json');
  const first = await start({ saves });
  await enter(first, 2);
  await first.stop();
  expect(await signIn(await start({ saves }))).toMatchObject({ serverModel: { id: 2 } });

  // JSON that is cut short can't be parsed, so loading moves the file aside and starts without
  // players.
  await writeFile(saves, '{"2":{"role":');
  expect(await signIn(await start({ saves }))).toMatchObject({ newUser: 1 });
  // The very first start found no file at all, which is no reason to warn.
  expect(warned).toHaveBeenCalledOnce();
  expect(await readFile(`${saves}.broken`, 'utf8')).toBe('{"2":{"role":');
  await rm(folder, { recursive: true });
});
