/*
 * Drives a `Connection` from both ends and checks what leaves, in which order, and who hears of a
 * reply, a refusal, a push or a cut. `line` gives a connection before its login and `openLine` one
 * after it; the test then speaks as the server through `FakeServer` and moves time by `passTime`
 * or `passClock` instead of waiting. What the player would see is collected in `toasts`, `busy`
 * and `losses`, which are set back before each test, while the hooks and clocks are restored after
 * it. The schema has to be loaded before the first test. Only the last test goes through the
 * shared `SocketControl`.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { FakeServer, playServer } from '../../test/support/FakeServer.ts';
import { writeRecord } from '../../tools/schema/server.ts';
import { context, type Fate, inBackground, isInBackground, within } from '../engine/background.ts';
import { errorSink } from '../engine/report.ts';
import { passTime, timer } from '../engine/timer.ts';
import { DAY, HOUR } from './calendar.ts';
import { doubtAnswers, Freshness } from './Freshness.ts';
import { encodeFrame, HEARTBEAT, LOGIN, LOGIN_DONE, PING } from './frame.ts';
import { Http } from './Http.ts';
import { hooks } from './hooks.ts';
import { loadSchema, ProtoUtil } from './ProtoUtil.ts';
import { Connection, SocketControl } from './SocketControl.ts';
import { passClock, TimeUtil } from './TimeUtil.ts';

/**
 * These stay literal numbers, since the type of a request's fields and of its reply follows from
 * the command. Widened to `number`, they would need the casts that some helpers below make.
 */
const A = 20102;
const B = 20106;
const C = 20104;
const D = 20105;
const PUSH = 33820;
/**
 * Its pushes carry a `marriageCd`, by which a test can tell one push from another. The server also
 * sends it just to show that it still speaks.
 */
const STATE = 1000227;

/**
 * Both the toast and the error handler get this text when a request is repeated while the answer
 * to a timed-out one may still come.
 */
const WAIT = '上次的请求还在处理中，请稍候';

/**
 * A copy made before any test replaces a hook. The object itself has to stay the same, as the code
 * under test holds it too, so the hooks are assigned back into it later.
 */
const original = { ...hooks };
/**
 * The commands with a busy mark, in the order in which the marks were set. A command that is
 * marked twice stands here twice, so a mark too many shows up as well.
 */
let busy: number[] = [];
let toasts: string[] = [];
/**
 * Counts the ends that call for a new login. A cut or a refused login raises it, leaving by
 * `clean` does not.
 */
let losses = 0;
const connections: Connection[] = [];

// Until this is done, `ProtoUtil` throws on each request it encodes and each body it decodes.
beforeAll(loadSchema);
beforeEach(() => {
  // With the server's time known, pushes are handled at once. A test about a login without a clock
  // first has to call `forgetServer`.
  TimeUtil.setServiceTime(Date.now());
  toasts = [];
  losses = 0;
  busy = [];
  hooks.toast = (text) => void toasts.push(text);
  hooks.busy = {
    add: (command) => void busy.push(command),
    // Takes away one mark and not all of the command, so that marks set and marks removed have to
    // match in number.
    remove: (command) => void busy.splice(busy.indexOf(command), 1),
  };
  hooks.connectionLost = () => void losses++;
  // Many tests provoke errors on purpose. `restoreAllMocks` gives the console back afterwards.
  for (const kind of ['debug', 'warn', 'error'] as const) vi.spyOn(console, kind).mockImplementation(() => {});
});
afterEach(() => {
  // `splice(0)` empties the shared list and hands over its former content, so no connection is
  // cleaned again after a later test.
  for (const connection of connections.splice(0)) {
    connection.clean();
    TimeUtil.removeUpDate(connection);
  }
  // Comes after the cleaning, because ending a connection can still raise a toast, which belongs
  // in this test's list and not in the real hook.
  Object.assign(hooks, original);
  Http.isOff = false;
  vi.restoreAllMocks();
});

/** A connection whose other end is the test. */
function line() {
  const connection = new Connection();
  connections.push(connection);
  const server = new FakeServer(connection);
  // Reads the server's list at each call. A test that sets `server.asked.length` to 0 therefore
  // counts from there on.
  return { connection, server, sent: () => server.asked.map(({ command }) => command) };
}

/** A connection that has logged in. Its other end is the test. */
function openLine() {
  const it = line();
  // The login itself does not show in `sent()`, so the lists that tests compare begin with their
  // own first request.
  it.server.enter();
  return it;
}

/**
 * The player's record, without which a login is refused. An empty `userModel` is enough, but it
 * has to be there: a body without it counts as lacking the player.
 */
const record = (kind: 'push' | 'reply' = 'push') =>
  encodeFrame(LOGIN, kind, writeRecord(`S${LOGIN}`, { userModel: {} }));
/**
 * Ends the login. Until it comes, other requests and the pushes of the login are held back.
 */
const loginDone = encodeFrame(LOGIN_DONE, 'push');

/** The device sleeps for an hour, in which the page's clock stands still. */
function sleep(): void {
  // Starts from the current, perhaps already replaced, time: a second sleep in the same test ends
  // two hours after the start. From then on `Date.now` returns this one value, while `performance`
  // is left alone.
  const later = Date.now() + HOUR;
  vi.spyOn(Date, 'now').mockReturnValue(later);
}

/** Writes down how each request ends. */
function asker({ connection }: { connection: Connection }) {
  const heard: string[] = [];
  // `name` tells two requests of the same command apart. Each call makes new handlers, so two
  // calls never share one, unlike the tests that pass the same `take` twice.
  const ask = (command: typeof A | typeof B | typeof C, name: string = String(command)) =>
    connection.send(
      command,
      null,
      () => heard.push(`${name} done`),
      heard,
      (text) => heard.push(`${name} failed: ${text}`),
    );
  return { ask, heard };
}

test.each([
  ['as the server tells it', true, -7_200_000],
  ['of the device when the server tells none', false, 0],
])('the pushes of the first login are judged by the time %s', (_, isTold, offset) => {
  // Undoes the time set in `beforeEach`. Otherwise the clock would be known and the pushes would
  // not have to wait for it.
  TimeUtil.forgetServer();
  const { connection, server } = line();
  const offsets: number[] = [];
  connection.addListener(PUSH, () => offsets.push(TimeUtil.now() - Date.now()), offsets);
  connection.connect('ws://game');
  connection.send(LOGIN);
  server.open();
  server.send(record(), encodeFrame(PUSH, 'push'), loginDone);
  // The login is complete, yet its push is held: without a clock its handler would judge times
  // wrongly.
  expect(offsets).toEqual([]);
  // The answer repeats the `clientTime` of the ping. Where none comes, 3.1 seconds are enough for
  // the push to be let through by the device's time.
  if (isTold) server.reply(PING, { clientTime: server.pings[0]!, serverTime: Date.now() + offset });
  else passTime(3100);
  // A precision of -4 allows a difference of less than 5000 ms, so the time the test itself takes
  // does not matter, while two hours clearly do.
  expect(offsets).toEqual([expect.closeTo(offset, -4)]);
  expect(connection.isCanSendMsg()).toBe(true);
});

test('after a sleep pushes wait for the clock, also those of a new login, and no answer from before it will do', () => {
  const { connection, server } = openLine();
  const taken = vi.fn();
  connection.addListener(PUSH, taken, taken);
  const clientTime = TimeUtil.now();
  sleep();
  // The time handed over is from before the sleep, whereas `Date.now` is an hour further. This
  // difference is what makes the connection doubt its clock.
  connection.upDate(clientTime);
  // Answers a ping from 100 ms before the sleep. Such an answer says nothing about how long the
  // device slept, so the push that follows still has to wait.
  server.reply(PING, { clientTime: clientTime - 100, serverTime: clientTime });
  server.push(PUSH, {});
  expect(taken).not.toHaveBeenCalled();
  // A new connection does not settle the doubt. The push held so far is dropped here, which is why
  // the listener is called once in the end and not twice.
  connection.clean();
  connection.connect('ws://game');
  connection.send(LOGIN);
  server.open();
  server.send(record(), encodeFrame(PUSH, 'push'), loginDone);
  expect(taken).not.toHaveBeenCalled();
  server.reply(PING, { clientTime: server.pings.at(-1)!, serverTime: clientTime + 3_600_000 });
  expect(taken).toHaveBeenCalledOnce();
});

test('after a sleep pushes do not wait for ever, and not for less when there was another one shortly before', () => {
  const { connection, server } = openLine();
  const taken = vi.fn();
  connection.addListener(PUSH, taken, taken);
  sleep();
  connection.upDate(TimeUtil.now());
  passTime(20);
  // Settles the first sleep, so that the second one begins with a wait of its own and does not
  // inherit what is left of the earlier one.
  server.reply(PING, { clientTime: server.pings.at(-1)!, serverTime: Date.now() });
  sleep();
  server.push(PUSH, {});
  // The page was hidden, so its last frame is long ago.
  timer.step(timer.now + 60_000);
  // A single frame that is 60 seconds long does not count as 60 seconds of waiting. The server has
  // had no chance to answer yet, so the push stays held until about ten seconds have passed in
  // ordinary frames.
  expect(taken).not.toHaveBeenCalled();
  passTime(10_100);
  expect(taken).toHaveBeenCalledOnce();
});

/** Lets both clocks of the page run on. */
function runOn(ms: number): void {
  for (const clock of [Date, performance]) {
    // Taken before the spy is set, as the replacement would otherwise call itself. It is bound
    // because `performance.now` needs its own object as `this`. Unlike after `sleep`, both clocks
    // go on running from the new time.
    const now = clock.now.bind(clock);
    vi.spyOn(clock, 'now').mockImplementation(() => now() + ms);
  }
}

test.each([
  ['first', false],
  ['next', true],
])('a midnight during the %s login runs after it, since it may have told the old day', (_, isServerClock) => {
  // One second before midnight. The two seconds that pass during the login put its end at 00:00:01
  // of the next day.
  const evening = new Date('2024-04-16T23:59:59').getTime();
  TimeUtil.forgetServer();
  if (isServerClock) TimeUtil.setServiceTime(evening);
  const { connection, server } = line();
  const told: string[] = [];
  connection.addListener(PUSH, () => told.push(`state of ${TimeUtil.getHour()}`), told);
  TimeUtil.pushZeroPointFunction(({ days }) => told.push(`${days} midnight`), told);
  connection.connect('ws://game');
  connection.send(LOGIN);
  server.open();
  runOn(2000);
  server.send(record(), encodeFrame(PUSH, 'push'), loginDone);
  // Where the server's clock is known already there may be no ping to answer, hence the 0.
  server.reply(PING, { clientTime: server.pings[0] ?? 0, serverTime: evening + 2000 });
  // The second round shows that midnight runs once: another run would push 'state of 23' out of
  // the last two entries.
  for (const _ of [1, 2]) TimeUtil.upDate();
  // The list of midnight handlers belongs to `TimeUtil` and outlives the test, so the owner has to
  // be taken out by hand.
  TimeUtil.zeroPointArr.delete(told);
  // The push is handled while the hour still reads 23, as it may describe the old day. Only then
  // does midnight run and reset what depends on the day.
  expect(told.slice(-2)).toEqual(['state of 23', '1 midnight']);
});

test('a page in the background has its midnight between the answer to an old question and what the new day brings', () => {
  const { connection, server } = openLine();
  const told: string[] = [];
  connection.send(A, null, () => told.push('reply'), told);
  connection.addListener(PUSH, () => told.push('gift'), told);
  TimeUtil.pushZeroPointFunction(() => told.push('midnight'), told);
  // No frame runs after this, so the incoming messages themselves have to bring midnight about.
  // The reply was asked for on the old day and goes before it; the push belongs to the new day and
  // goes after it.
  runOn(DAY);
  server.reply(A);
  server.push(PUSH, {});
  TimeUtil.zeroPointArr.delete(told);
  expect(told).toEqual(['reply', 'midnight', 'gift']);
});

test('the player goes first, also with what was asked in the background, where nobody waits', () => {
  const it = openLine();
  const take = vi.fn();
  const ask = (command: number) => it.connection.fetch(command as typeof A, take, it);
  inBackground(() => {
    for (const command of [A, B, C]) ask(command);
  });
  expect(busy.length).toBe(0);
  // D is new, whereas C waits already and only gains the player's haste. After A, which has left,
  // the player's two go in the order in which they were first asked, C before D, and B is left for
  // last.
  for (const command of [D, C]) ask(command);
  expect(busy).toEqual([D, C]);
  // One request is under way at a time, so the latest one sent is always the one to answer.
  for (let left = 4; left; left--) it.server.reply(it.sent().at(-1) as typeof A);
  expect([it.sent(), take.mock.calls.length, busy.length]).toEqual([[A, C, D, B], 4, 0]);
});

test('what changes something keeps its place also in the background, and what is only read there comes last', () => {
  const it = openLine();
  it.connection.send(A);
  inBackground(() => {
    // B is only read and can wait, so it falls behind D, which the player asks for later. C is
    // made with `send` and may change something, so it keeps its place before D.
    it.connection.fetch(B, () => {}, it);
    it.connection.send(C);
  });
  it.connection.send(D);
  for (const command of [A, C, D, B] as const) it.server.reply(command);
  expect([it.sent(), busy.length]).toEqual([[A, C, D, B], 0]);
});

test.each([
  [2, [{ heroId: 2 }]],
  [0, []],
])('what the game tells by itself is what is true when it leaves: hero %d', (now, told) => {
  const it = openLine();
  let worn = 1;
  it.connection.send(B, null, () => (worn = now), it);
  // The function is called when the request is about to leave and not here. With `now` 2, B's
  // reply sets `worn` to 2 and hero 2 is told, not hero 1. With 0 the function gives `undefined`,
  // and nothing is sent.
  inBackground(() => it.connection.tell(A, () => (worn ? { heroId: worn } : undefined), it));
  it.server.reply(B);
  passTime(20);
  expect(it.server.asked.slice(1).map(({ fields }) => fields)).toMatchObject(told);
  // A request that has left still awaits its reply. One that had nothing to tell must not block
  // the queue.
  expect(it.connection.isIdle).toBe(!told.length);
});

test('whoever joins a question that waits brings his haste, and his own handlers run', () => {
  const it = openLine();
  const heard: string[] = [];
  const load = (who: string) => it.connection.fetch(A, () => heard.push(`${who} ${isInBackground()}`), it);
  inBackground(() => {
    it.connection.fetch(B, () => {}, it);
    load('game');
  });
  // A question that has not left yet can only get a new answer, so the doubt does not keep the
  // player from joining it.
  doubtAnswers();
  load('player');
  expect(busy).toEqual([A]);
  it.server.reply(B);
  it.server.reply(A);
  // A leaves once for both. Each handler runs in the surroundings in which it was handed over, so
  // the game's is in the background and the player's is not.
  expect([heard, busy, it.sent()]).toEqual([['game true', 'player false'], [], [B, A]]);
});

test('the player hears of the failure of a question that the game had asked before him', () => {
  const it = openLine();
  const failed = vi.fn();
  const take = () => {};
  inBackground(() => it.connection.fetch(A, take, it));
  // Handler and owner are the same as in the background, so this counts as the same question. The
  // error handler is new, though, and must not get lost when the two are joined.
  it.connection.send(A, null, take, it, failed);
  it.server.cut();
  expect(failed).toHaveBeenCalledOnce();
});

test('what a window has yet to read waits for the player once he has left it', () => {
  const it = openLine();
  for (const command of [A, B] as const) it.connection.fetch(command, () => {}, it);
  // Puts A and B into an earlier frame than C. What is asked in the frame of leaving counts for
  // the next window, so only A and B lose their marks, and B falls behind C.
  passTime(20);
  it.connection.fetch(C, () => {}, it);
  it.connection.leaveWindow();
  expect(busy).toEqual([C]);
  for (const command of [A, C, B] as const) it.server.reply(command);
  expect(it.sent()).toEqual([A, C, B]);
});

test('a question that the next window has asked, too, is still awaited when he leaves the first', () => {
  const it = openLine();
  const load = () => it.connection.fetch(B, () => {}, it);
  it.connection.send(A);
  load();
  const take = () => {};
  inBackground(() => it.connection.fetch(C, take, it));
  passTime(20);
  load();
  it.connection.fetch(C, take, it);
  it.connection.leaveWindow();
  // B and C were asked again in the frame of leaving, so they belong to the next window. A was
  // made with `send` and keeps its mark, whereas a fetch from the window left behind loses it.
  expect(busy).toEqual([A, B, C]);
});

test('what the player asks for leaves also where the game would have told the same, and has nothing to tell', () => {
  const it = openLine();
  const take = vi.fn();
  let worn = 1;
  it.connection.send(B);
  inBackground(() => it.connection.tell(A, () => (worn ? { heroId: 1 } : undefined), it, take));
  worn = 0;
  // Same fields and same handler as the game's request, whose function would now give `undefined`.
  // The player's wish still has to leave, and the shared handler runs once.
  it.connection.send(A, { heroId: 1 }, take, it);
  it.server.reply(B);
  passTime(20);
  it.server.reply(A);
  expect([it.sent(), take.mock.calls.length, busy]).toEqual([[B, A], 1, []]);
});

test('what the player has asked for with other fields waits for its turn', () => {
  const it = openLine();
  const taken: number[] = [];
  const claim = (heroId: number) => it.connection.send(A, { heroId }, (_, asked) => taken.push(asked.heroId), it);
  // Five claims make three requests: the second 1 and the second 2 equal one that waits already.
  // Unlike choices, different fields do not replace each other here.
  for (const heroId of [1, 1, 2, 3, 2]) claim(heroId);
  for (let left = 3; left; left--) it.server.reply(A);
  expect([taken, it.connection.isIdle, busy.length]).toEqual([[1, 2, 3], true, 0]);
});

test('a reply that was on its way at midnight leaves in doubt what it has told, and only the game asks again', () => {
  const it = openLine();
  const told = new Freshness();
  const load = () => it.connection.send(A, null, () => told.renew(), it);
  load();
  doubtAnswers();
  // The player's repeat is taken as the request under way and adds nothing. The background's one
  // does add a request, since the answer on its way may describe the old day.
  load();
  inBackground(load);
  it.server.reply(A);
  // `renew` was called, but by the reply to a question from before the doubt, so it does not count
  // as fresh. The second reply does.
  expect(told.isFresh).toBe(false);
  it.server.reply(A);
  expect([it.sent(), told.isFresh]).toEqual([[A, A], true]);
});

test('the reply to a request without a handler goes to the listener of its command', () => {
  const { connection, server } = openLine();
  const listener = vi.fn();
  connection.addListener(A, listener, {});
  connection.send(A);
  server.reply(A);
  expect(listener).toHaveBeenCalledOnce();
});

test('the login leaves first; what was asked before and meanwhile follows its pushes in order, one at a time', () => {
  const it = line();
  const { ask, heard } = asker(it);
  it.connection.connect('ws://game');
  ask(A);
  it.connection.send(LOGIN);
  it.server.open();
  ask(B);
  // A waits already, so this adds no request, and its handler is not called either: A is heard
  // once at the end.
  ask(A);
  expect(it.sent()).toEqual([LOGIN]);
  it.server.send(record(), loginDone);
  expect(it.sent()).toEqual([LOGIN, A]);
  it.server.reply(A);
  it.server.reply(B);
  expect(it.sent()).toEqual([LOGIN, A, B]);
  expect(heard).toEqual([`${A} done`, `${B} done`]);
});

test('handlers get the reply and the fields back, on their owner; what throws stops nobody', () => {
  const it = openLine();
  class Service {
    heard: unknown[] = [];
    lvUpCall(reply: { cost: string }, fields: { heroId: number; targetLv: number; isTip: boolean }): void {
      this.heard.push(reply.cost, fields);
      throw new Error('in the handler');
    }
  }
  const service = new Service();
  it.connection.send(A, { heroId: 7, isTip: true }, service.lvUpCall, service);
  it.connection.send(B, null, () => service.heard.push('next'), service);
  // Both replies arrive together, so the throwing handler of A runs before B's reply is handled
  // and must not stop it.
  it.server.send(encodeFrame(A, 'reply', writeRecord(`S${A}`, { cost: '1:1:50' })), encodeFrame(B, 'reply'));
  // The handler gets the complete fields: the numbers that the caller left out come back as 0. The
  // method is passed unbound and reaches `this.heard` only because the owner is handed along.
  expect(service.heard).toEqual(['1:1:50', { heroId: 7, userEquipId: 0, targetLv: 0, isTip: true }, 'next']);
});

test('a command that waits is not sent twice, and can be asked again in its own reply handler', () => {
  const it = openLine();
  let replies = 0;
  const again = () => {
    // A must no longer count as waiting when its handler runs, or this request would be swallowed
    // as a repeat. Replies 1 and 2 each ask again and the third does not, which makes three
    // requests in all.
    if (++replies < 3) it.connection.send(A, null, again, it);
  };
  it.connection.send(A, null, again, it);
  it.connection.send(A, null, again, it);
  for (let i = 0; i < 3; i++) it.server.reply(A);
  expect([it.sent(), replies]).toEqual([[A, A, A], 3]);
});

test('what the schema does not describe, or can not be read, is reported', () => {
  const report = vi.spyOn(errorSink, 'report');
  const it = openLine();
  const failed = vi.fn();
  // The encoder throws for a command that the schema lacks. The caller's error handler hears of
  // it, and nothing leaves.
  it.connection.send(7 as never, null, null, failed, failed);
  // Push 8 has no decoder either, but its body is empty, so `arrToMsg` returns an empty record and
  // stays silent. Push 9 says something in two bytes and is reported. The last one has a decoder,
  // which fails on the body.
  it.server.send(encodeFrame(8, 'push'), encodeFrame(9, 'push', Uint8Array.of(8, 1)), encodeFrame(PUSH, 'push', claim));
  expect([it.sent(), failed.mock.calls.length]).toEqual([[], 1]);
  expect(report.mock.calls.map(([origin]) => origin)).toEqual(['request 7', 'S9', `S${PUSH}`]);
});

test('commands without a reply hold up nobody and show no busy mark', () => {
  const it = openLine();
  for (const command of [33080, A] as const) it.connection.send(command);
  // Nothing will answer 33080, so waiting for it would block the queue for good. A leaves right
  // behind it, and only A has a mark.
  expect([it.sent(), busy]).toEqual([[33080, A], [A]]);
  it.server.reply(A);
  expect(busy.length).toBe(0);
});

test('what has no reply leaves before what else is asked in the background', () => {
  const it = openLine();
  inBackground(() => {
    for (const command of [A, B] as const) it.connection.fetch(command, () => {}, it);
    // B has been waiting longer, but it is only read. This one goes before it.
    it.connection.send(33080);
  });
  it.server.reply(A);
  expect(it.sent()).toEqual([A, 33080, B]);
});

test("without an error handler the player reads the server's words", () => {
  const it = openLine();
  it.connection.send(A);
  it.server.refuse(A, '元宝不足');
  expect(toasts).toEqual(['元宝不足']);
});

test.each(['reply', 'refuse'] as const)('of the choices made while another waits, the latest follows (%s)', (end) => {
  const it = openLine();
  const heard: number[] = [];
  const choose = (heroId: number) =>
    it.connection.sendChoice(
      A,
      { heroId, userEquipId: 1, targetLv: 2 },
      (_, chosen) => heard.push(chosen.heroId),
      heard,
    );
  // The first 1 leaves and the second equals it. 2 waits until 3 takes its place, so the handlers
  // hear 1 and 3, or 3 alone if the first is refused.
  for (const heroId of [1, 1, 2, 3]) choose(heroId);
  if (end === 'reply') it.server.reply(A);
  else it.server.refuse(A, 'x');
  it.server.reply(A);
  expect(heard).toEqual(end === 'reply' ? [1, 3] : [3]);
  // Going back to 4, which is under way, also drops the 5 that waits. One reply therefore leaves
  // nothing to wait for and no mark.
  for (const heroId of [4, 5, 4]) choose(heroId);
  it.server.reply(A);
  expect([heard.at(-1), it.connection.isWaiting(A), busy]).toEqual([4, false, []]);
});

test('what the game asks for by the clock takes no choice of the player away', () => {
  const it = openLine();
  const heard: number[] = [];
  const take = (_: object, { heroId }: { heroId: number }) => heard.push(heroId);
  const choose = (heroId: number) => it.connection.sendChoice(A, { heroId, userEquipId: 1, targetLv: 2 }, take, heard);
  it.connection.send(B);
  choose(1);
  // The game's 1 equals the player's choice and adds nothing. Its 2 would replace a waiting 1 if
  // the player had made it, but here it gets a request of its own behind it.
  for (const heroId of [1, 2]) inBackground(() => choose(heroId));
  expect(busy).toEqual([B, A]);
  for (const command of [B, A, A] as const) it.server.reply(command);
  expect(heard).toEqual([1, 2]);
});

test.each([
  ['the player reads so at once', false, ['一']],
  ['nobody reads so', true, []],
])('a fetch that is refused is made three times at most, and %s', (_, isBackground, told) => {
  const it = openLine();
  const gaveUp = vi.fn();
  inBackground(() => it.connection.fetch(A, () => {}, it, null, gaveUp), isBackground);
  for (const text of ['一', '二', '三']) {
    it.server.refuse(A, text);
    // Holds after each refusal: the player reads the first text only, and no mark stays while the
    // next try is pending. The error handler is called once, after the third refusal.
    expect([toasts, busy]).toEqual([told, []]);
    passTime(2500);
  }
  expect([it.sent().length, busy.length, gaveUp.mock.calls.length]).toEqual([3, 0, 1]);
});

test.each([
  ['as the player’s', () => {}, [A, B, A, C] as const, [A]],
  ['in the background, once he has left the window', leaveAll, [A, B, C, A] as const, []],
])('a fetch that nobody has answered is made again at once, %s', (_, meanwhile, sent, awaited) => {
  const it = openLine();
  const take = vi.fn();
  const load = () => it.connection.fetch(A, take, it);
  inBackground(() => {
    load();
    for (const command of [B, C] as const) it.connection.fetch(command, () => {}, it);
  });
  load();
  // A has left and stays without an answer, so B goes next. The repeat of A then goes before C if
  // the player waits for it, and after C once he has left the window.
  passTimeOut(it);
  meanwhile(it);
  expect(busy).toEqual(awaited);
  it.server.reply(PING, { clientTime: it.server.pings.at(-1)! });
  // The first A is left out, as it is the one nobody answers.
  for (const command of sent.slice(1)) it.server.reply(command);
  expect([it.sent(), take.mock.calls.length]).toEqual([sent, 1]);
});

test('of the same choice, made again before its answer, the last handler hears', () => {
  const it = openLine();
  const heard: string[] = [];
  const look = (from: string) => it.connection.sendChoice(A, { heroId: 1 }, () => heard.push(from), it);
  // Two equal choices make one request, and the later handler replaces the earlier one, whose
  // window may be gone.
  for (const window of ['first window', 'second window']) look(window);
  it.server.reply(A);
  expect([heard, it.sent(), busy]).toEqual([['second window'], [A], []]);
});

test('a choice takes no answer away from who has asked for the same otherwise', () => {
  const it = openLine();
  const heard: string[] = [];
  const load = (heroId: number) => it.connection.fetch(A, () => heard.push(`state ${heroId}`), it, { heroId });
  const look = (heroId: number) => it.connection.sendChoice(A, { heroId }, () => heard.push(`page ${heroId}`), it);
  load(1);
  look(1);
  look(2);
  load(2);
  // Would take the place of the waiting choice 2, but `load(2)` relies on the same request. It
  // therefore stays and serves both, and 3 follows: three requests and five handlers.
  look(3);
  for (let left = 3; left; left--) it.server.reply(A);
  expect([heard, busy]).toEqual([['state 1', 'page 1', 'page 2', 'state 2', 'page 3'], []]);
});

test('a fetch follows a request of its command that asks for something else', () => {
  const it = openLine();
  const heard: string[] = [];
  it.connection.send(A, { heroId: 1 }, null, it);
  // The fetch for hero 1 finds its question under way and asks nothing. Hero 2 is another
  // question, so it may neither be dropped nor take the reply meant for hero 1.
  for (const heroId of [1, 2]) it.connection.fetch(A, () => heard.push(`hero ${heroId}`), it, { heroId });
  it.server.reply(A);
  passTime(2500);
  it.server.reply(A);
  expect([heard, it.sent().filter((command) => command === A).length]).toEqual([['hero 2'], 2]);
});

test('a fetch whose question waits already leaves the answer to who asked', () => {
  const it = openLine();
  const heard: string[] = [];
  it.connection.send(A, { heroId: 1 }, () => heard.push('asked'), it);
  it.connection.fetch(A, () => heard.push('fetched'), it, { heroId: 1 });
  it.server.reply(A);
  expect([heard, it.sent().filter((command) => command === A).length]).toEqual([['asked'], 1]);
});

test('while a reply is handled, the fields of its request can be read', () => {
  const it = openLine();
  const read: unknown[] = [];
  it.connection.send(A, { heroId: 7 }, () => read.push(context().answered), it);
  it.server.reply(A);
  // An equality with `{ heroId: 7 }` alone would be too strict, as the fields are completed before
  // they are sent. After the handler the context is empty again.
  expect([...read, context().answered]).toEqual([expect.objectContaining({ heroId: 7 }), undefined]);
});

test('who has asked is there again while the answer is handled, and asks what follows from it', () => {
  const it = openLine();
  const { connection, server } = it;
  const isHis: boolean[] = [];
  const note = () => void isHis.push(context().sender === it);
  // B is asked inside A's reply handler, long after `within` has returned, and still has the
  // sender of A.
  within({ sender: it }, () => connection.send(A, {}, () => connection.send(B, {}, note, it), it));
  connection.send(C, {}, note, it);
  server.reply(A);
  server.reply(C);
  server.reply(B);
  within({ sender: it }, () => connection.fetch(A, note, it));
  server.refuse(A, '请稍后再试');
  passTime(2500);
  server.reply(A);
  // The entries come from C, B and the repeated fetch. C was asked outside of `within`, hence
  // `false`. The last one shows that the sender also survives a refusal and the new try.
  expect([isHis, context().sender]).toEqual([[false, true, true], undefined]);
});

test('a fetch that has failed is not made on the next connection', () => {
  const it = openLine();
  it.connection.fetch(A, () => {}, it);
  it.server.refuse(A, '请稍后再试');
  // Comes while the next try is pending. The cut has to drop that try as well, or it would ask on
  // behalf of a connection that has ended.
  it.server.cut();
  passTime(2500);
  expect(it.connection.isWaiting(A)).toBe(false);
});

test('when the connection ends, everybody who waits is told, and the next one works', () => {
  const it = openLine();
  const { ask, heard } = asker(it);
  ask(A);
  ask(B);
  it.server.cut();
  // A was under way and B had not left yet; both fail, each with its own call, whereas the toast
  // appears once.
  expect(heard).toEqual([`${A} failed: 网络链接中断`, `${B} failed: 网络链接中断`]);
  expect([busy.length, losses, toasts]).toEqual([0, 1, ['网络链接中断']]);
  // Asked without a connection, so it fails with the same text and is not carried over to the next
  // login.
  ask(C);
  it.connection.connect('ws://game');
  expect(heard.at(-1)).toBe(`${C} failed: 网络链接中断`);
  it.connection.send(LOGIN);
  it.server.open();
  it.server.send(record(), loginDone);
  ask(A);
  it.server.reply(A);
  expect(heard.at(-1)).toBe(`${A} done`);
});

test.each([
  ['has yet to count', 'due', [A], []],
  ['has counted', 'counted', [], [`${A} failed: 战斗结果已生效`]],
  ['tells nothing of', 'untold', [], [`${A} failed: 网络链接中断`]],
] as const)('a report that was lost with the connection, and that the server %s', (_, told, sent, ends) => {
  const it = openLine();
  const { ask, heard } = asker(it);
  // Read anew through the function in the context, so changing the variable later changes what the
  // connection learns.
  let fate: Fate = 'due';
  within({ report: { fate: () => fate } }, () => ask(A));
  it.server.cut();
  it.connection.connect('ws://game');
  it.connection.send(LOGIN);
  it.server.open();
  it.server.asked.length = 0;
  // Right after the login nothing is known yet, so the report is neither repeated nor failed.
  // Repeating it too early could make it count twice.
  fate = 'untold';
  it.server.send(record(), loginDone);
  expect([it.sent(), heard]).toEqual([[], []]);
  fate = told;
  for (let seconds = 0; seconds < 130; seconds += 10) {
    passTime(10_000);
    // Keeps the connection from being given up for silence during the 130 seconds. The loop stops
    // once A has been sent again, since it would time out unanswered otherwise.
    it.server.push(PUSH, {});
    if (it.connection.isWaiting(A) && it.sent().includes(A)) break;
  }
  expect([it.sent().filter((command) => command === A), heard]).toEqual([sent, ends]);
});

test('without a connection, only who asks for something reads so again', () => {
  const it = openLine();
  it.server.cut();
  inBackground(() => it.connection.send(A));
  expect(toasts).toEqual(['网络链接中断']);
  it.connection.send(A);
  expect(toasts).toEqual(['网络链接中断', '网络链接中断']);
});

test.each(['connecting', 'logging in'])('a cut while %s fails the login, and the next one leaves', (moment) => {
  const it = line();
  const heard: string[] = [];
  const login = () => {
    it.connection.connect('ws://game');
    it.connection.send(LOGIN, null, null, it, (text) => heard.push(text));
  };
  login();
  if (moment === 'logging in') it.server.open();
  it.server.cut();
  expect(heard).toEqual(['网络链接中断']);
  // Drops the first login from the list, so the one LOGIN found at the end is the second. A failed
  // login must not count as still waiting, or this one would be taken for a repeat.
  it.server.asked.length = 0;
  login();
  it.server.open();
  expect(it.sent()).toEqual([LOGIN]);
});

test.each(['push', 'reply'] as const)("the player's own record may come last, and as a %s", (kind) => {
  const { connection, server } = line();
  const heard: string[] = [];
  connection.addListener(LOGIN, () => heard.push('player'), heard);
  connection.addListener(PUSH, () => heard.push('holdings'), heard);
  connection.connect('ws://game');
  connection.send(LOGIN);
  server.open();
  // The holdings arrive before the record, yet the listener of the player has to run first, as
  // other listeners may build on it. The record after the end of the login is not passed on a
  // second time.
  server.send(encodeFrame(PUSH, 'push'), record(kind), loginDone, record());
  expect([heard, connection.isCanSendMsg()]).toEqual([['player', 'holdings'], true]);
});

test.each([
  ['can not be read', [encodeFrame(LOGIN, 'push', Uint8Array.of(0x0a, 0xff, 0x7f))]],
  ['lacks the player', [encodeFrame(LOGIN, 'push')]],
  ['never comes', []],
])('a login whose record %s is refused', (_, frames) => {
  const { connection, server } = line();
  const heard: string[] = [];
  connection.connect('ws://game');
  connection.send(LOGIN, null, null, heard, (text) => heard.push(text));
  server.open();
  // The end of the login is the moment of judgement: without a readable record holding the player
  // by then, the login fails and the connection closes.
  server.send(...frames, loginDone);
  expect([heard, connection.isClose]).toEqual([['服务器返回的数据有误'], true]);
});

test('a refused login tells why and ends the connection', () => {
  const it = line();
  const heard: string[] = [];
  it.connection.connect('ws://game');
  it.connection.send(LOGIN, null, null, it, (text) => heard.push(text));
  it.server.open();
  it.server.refuse(LOGIN, '登录已失效');
  // One loss, as for a cut: the player has to log in anew.
  expect([heard, it.connection.isClose, losses]).toEqual([['登录已失效'], true, 1]);
});

test('leaving on purpose asks for no new login and forgets pushes that nobody has taken', () => {
  const it = openLine();
  // Nobody listens yet, so the push is kept. Delivered after `clean`, it would bring the state of
  // one login into the next.
  it.server.push(PUSH, {});
  it.connection.clean();
  expect([losses, toasts]).toEqual([0, ['网络链接中断']]);
  const taken = vi.fn();
  it.connection.addListener(PUSH, taken, it);
  passTime(500);
  expect(taken).not.toHaveBeenCalled();
});

/** Waits a frame first: what is asked in the frame in which the player leaves a window belongs to the next window. */
function leaveAll({ connection }: ReturnType<typeof line>): void {
  passTime(20);
  connection.leaveWindow();
}

/** The server speaks, but leaves out an answer. */
function passTimeOut({ server }: ReturnType<typeof line>): void {
  // Eleven seconds go by for the request, but the push keeps the silence down to two. Without it
  // the whole connection would be given up instead of the one request.
  passTime(9000);
  server.push(PUSH, {});
  passTime(2000);
}

test('what the game changes by itself waits only once, also after a reply that never came', () => {
  const it = openLine();
  it.connection.send(A);
  const light = () => inBackground(() => it.connection.send(C, { heroId: 1 }, take, it));
  const take = vi.fn();
  it.connection.send(B);
  light();
  passTimeOut(it);
  // C still waits behind B, and the handler `take` is the same, so this second call joins it. The
  // time-out of A must not make the connection forget that.
  light();
  for (const command of [B, C] as const) it.server.reply(command);
  expect([it.sent(), take.mock.calls.length]).toEqual([[A, B, C], 1]);
});

test('the player reads that his request takes too long, also when the game had asked before him', () => {
  const it = openLine();
  const take = () => {};
  inBackground(() => it.connection.send(A, null, take, it));
  it.connection.send(A, null, take, it);
  passTimeOut(it);
  expect(toasts).toEqual([`请求超时：${A}`]);
});

test('a reply that comes after the time-out still counts, and not for the next request', () => {
  const it = openLine();
  const [one, other] = [asker(it), asker(it)];
  one.ask(A);
  passTimeOut(it);
  other.ask(A);
  // Belongs to the first request although `other` waits for the same command. Its caller has
  // already heard of the failure and now hears that it is done after all; the reply after the ping
  // is for `other`.
  it.server.reply(A);
  it.server.reply(PING, { clientTime: it.server.pings.at(-1)! });
  it.server.reply(A);
  expect([one.heard, other.heard]).toEqual([[`${A} failed: 请求超时：${A}`, `${A} done`], [`${A} done`]]);
});

test.each([
  [
    'a ping is answered',
    (it: ReturnType<typeof line>) => it.server.reply(PING, { clientTime: it.server.pings.at(-1)! }),
  ],
  [
    'a server that answers no pings has had a minute',
    (it) => {
      // A minute without an answered ping. The pushes only keep the connection open, and after it
      // the overdue reply is no longer expected.
      for (let seconds = 0; seconds < 60; seconds += 10) {
        passTime(10_000);
        it.server.push(STATE, {});
      }
    },
  ],
])('the player reads that his last request may still be answered, and can make it again when %s', (_, end) => {
  const it = openLine();
  const { ask, heard } = asker(it);
  ask(A, 'first');
  passTimeOut(it);
  ask(A, 'second');
  // The refusal is not told within the call itself but in a later frame, so one entry, the failure
  // of the first, is all there is.
  expect(heard).toHaveLength(1);
  passTime(100);
  expect([toasts.at(-1), heard.at(-1)]).toEqual([WAIT, `second failed: ${WAIT}`]);
  end(it);
  ask(A, 'third');
  // The two are the first and the third. The second never left.
  expect([it.sent(), busy]).toEqual([[A, A], [A]]);
});

test('who asks for the same again at once hears once a frame that it is still awaited', () => {
  const it = openLine();
  let told = 0;
  const ask = (): void =>
    it.connection.send(A, null, null, it, () => {
      told++;
      // Told within the call, this would recurse without end. Told once a frame, the count grows
      // exactly by the number of frames passed.
      ask();
    });
  ask();
  passTimeOut(it);
  const before = [told, timer.frame] as const;
  passTime(100);
  expect(told - before[0]).toBe(timer.frame - before[1]);
});

test('what is answered after a time-out is in no doubt', () => {
  const it = openLine();
  const told = new Freshness();
  it.connection.send(A, null, null, it);
  it.connection.send(B, null, () => told.renew(), it);
  passTimeOut(it);
  it.server.reply(B);
  expect(told.isFresh).toBe(true);
});

test('a reply that never comes takes none from the next request', () => {
  const it = openLine();
  const { ask, heard } = asker(it);
  ask(A, 'first');
  ask(B);
  passTimeOut(it);
  expect(it.sent()).toEqual([A, B]);
  // An answered ping settles that the overdue reply is not coming. Without this, the next reply to
  // A could be taken for the first request and 'second' would go on waiting.
  it.server.reply(PING, { clientTime: it.server.pings.at(-1)! });
  it.server.reply(B);
  ask(A, 'second');
  it.server.reply(A);
  expect(heard).toEqual([`first failed: 请求超时：${A}`, `${B} done`, 'second done']);
});

test('nobody waits for what follows from a push, be it early or not', () => {
  const it = openLine();
  const taken: boolean[] = [];
  it.server.push(STATE, {});
  // The first push came before there was a listener and is delivered late, the second at once.
  // Both handlers run in the background.
  it.connection.addListener(STATE, () => taken.push(isInBackground()), it);
  passTime(200);
  it.server.push(STATE, {});
  expect(taken).toEqual([true, true]);
});

test('early pushes reach their listener one every 120 ms, and no newer one overtakes them', () => {
  const it = openLine();
  const taken: string[] = [];
  // The name is handed to the handler as an extra argument, which shows by which registration a
  // push was taken.
  const listen = (name: string) =>
    it.connection.addListener(STATE, ({ marriageCd }, tag: string) => taken.push(`${tag} ${marriageCd}`), it, name);
  for (const marriageCd of [1, 2]) it.server.push(STATE, { marriageCd });
  listen('early');
  listen('late');
  // A listener exists by now, but two older pushes are still waiting. Handled at once, this one
  // would be overwritten by older state.
  it.server.push(STATE, { marriageCd: 3 });
  passTime(110);
  expect(taken).toEqual([]);
  passTime(20);
  // The first delivery is due after 120 ms, between the checks at 110 and 130. By 430 ms the rest
  // has followed in order, and with nothing left to wait for, push 4 arrives directly.
  expect(taken).toEqual(['early 1']);
  passTime(300);
  expect(taken).toEqual(['early 1', 'early 2', 'late 3']);
  it.server.push(STATE, { marriageCd: 4 });
  expect(taken.at(-1)).toBe('late 4');
});

const odd = (command: number, kind: 'push' | 'reply', byte: number): Uint8Array => {
  const frame = encodeFrame(command, kind);
  // Byte 8 holds the kind of the frame: 0 marks a request, which a server has no reason to send,
  // and 9 is no known kind.
  frame[8] = byte;
  return frame;
};
/**
 * A body that the decoder fails on, for each test that needs an unreadable message.
 */
const claim = Uint8Array.of(0x0a, 0xff, 0x7f);

test.each([
  ['of an unknown kind', odd(B, 'push', 9), ['A done']],
  ['a request', odd(B, 'push', 0), ['A done']],
  ['a push that can not be read', encodeFrame(PUSH, 'push', claim), ['A done']],
  ['a reply for nobody', encodeFrame(B, 'reply'), ['A done']],
  ['an error for nobody', encodeFrame(B, 'error', claim), ['A done']],
  ['a reply that can not be read', encodeFrame(A, 'reply', claim), ['A failed: 服务器返回的数据有误']],
  ['an error that can not be read', encodeFrame(A, 'error', claim), ['A failed: 服务器返回的数据有误']],
  ['no frame at all', new Uint8Array(64).fill(255), ['A failed: 网络链接中断']],
])('a bad frame: %s', (_, frame, expected) => {
  const it = openLine();
  const { ask, heard } = asker(it);
  ask(A, 'A');
  // A good reply to A follows each bad frame. If the bad one harms only itself, A is done. If it
  // was A's own reply or error, A has failed and the good one finds nobody. After bytes that form
  // no frame, the rest can't be read either.
  it.server.send(frame, encodeFrame(A, 'reply'));
  expect(heard).toEqual(expected);
  // The 64 bytes are the one case in which the connection ends.
  expect(it.connection.isClose).toBe(frame.length === 64);
});

test.each(['connecting', 'logging in'])('silence while %s ends in an error, not in a wait without end', (moment) => {
  const it = line();
  const heard: string[] = [];
  it.connection.connect('ws://game');
  it.connection.send(LOGIN, null, null, it, (text) => heard.push(text));
  if (moment === 'logging in') it.server.open();
  passTime(21_000);
  expect(heard).toEqual(['网络链接中断']);
});

test('a login without an end fails, however much else comes', () => {
  const { connection, server } = line();
  const failed = vi.fn();
  connection.connect('ws://game');
  connection.send(LOGIN, null, null, failed, failed);
  server.open();
  server.send(record());
  // Pushes every ten seconds rule out silence as the reason. The record has come but the end of
  // the login has not, so only a limit on the whole login, reached between 80 and 91 seconds, can
  // fail it.
  for (let seconds = 0; seconds < 80; seconds += 10) {
    passTime(10_000);
    server.push(PUSH, {});
  }
  expect(failed).not.toHaveBeenCalled();
  passTime(11_000);
  expect(failed).toHaveBeenCalledOnce();
});

test('after half a frame the connection is given up, though bytes go on coming', () => {
  const it = openLine();
  const chat = encodeFrame(PUSH, 'push', new Uint8Array(50));
  // Announces 5000 bytes but delivers the first 20 of the frame. The five chats are swallowed as
  // its remainder and are far too short to complete it, so no message comes out although bytes
  // arrive.
  it.server.send(encodeFrame(PUSH, 'push', new Uint8Array(5000)).subarray(0, 20));
  for (let seconds = 0; seconds < 50; seconds += 10) {
    it.server.send(chat);
    passTime(10_000);
  }
  expect(losses).toBe(1);
});

test('a connection from which nothing comes any more is given up', () => {
  const it = openLine();
  passTime(30_000);
  it.server.reply(PING);
  // Silence counts from the last message and not from the login: 70 seconds have passed in all,
  // but only 40 since the ping was answered. At 50 the connection is given up.
  passTime(40_000);
  expect(losses).toBe(0);
  passTime(10_000);
  expect(losses).toBe(1);
});

test('when nothing else comes either, an overdue answer ends the connection and not the request alone', () => {
  const it = openLine();
  const { ask, heard } = asker(it);
  ask(A);
  // Nothing else has come, so at 14 seconds the request is not failed alone. By 16 seconds the
  // connection itself is given up, and the request fails with it.
  passTime(14_000);
  expect(heard).toEqual([]);
  passTime(2000);
  expect([heard, toasts, losses]).toEqual([[`${A} failed: 网络链接中断`], ['网络链接中断'], 1]);
});

test('an idle connection is kept alive, also when the clock was set back', () => {
  const it = openLine();
  // Sets the server's time back by an hour. A due time kept from the old clock would now lie an
  // hour ahead, and the connection would fall silent.
  it.server.reply(PING, { clientTime: TimeUtil.now(), serverTime: TimeUtil.now() - 3_600_000 });
  passClock(100);
  expect(it.sent()).toEqual([HEARTBEAT]);
  // 29.1 seconds after the start there is still one heartbeat, and at 31.1 the second has left.
  passClock(29_000);
  expect(it.sent()).toEqual([HEARTBEAT]);
  passClock(2000);
  expect(it.sent()).toEqual([HEARTBEAT, HEARTBEAT]);
});

test('a page without frames still tells the server that the player is there', () => {
  // Set before the connection is made, so that an interval started from there on is a fake one. No
  // frame is stepped in this test, so only an interval can send the heartbeat.
  vi.useFakeTimers({ toFake: ['setInterval', 'clearInterval'] });
  const it = openLine();
  TimeUtil.setServiceTime(TimeUtil.now() + 31_000);
  vi.advanceTimersByTime(5000);
  // Put back before the check, so a failure does not leave fake timers to the next test.
  vi.useRealTimers();
  expect(it.sent()).toEqual([HEARTBEAT]);
});

test('requests as text hold plain values only', () => {
  // `typeof null` is 'object' too, so `none` is left out together with the list.
  const text = new TextDecoder().decode(ProtoUtil.msgToText(A, { heroId: 7, name: '英雄', list: [1], none: null }));
  expect(JSON.parse(text)).toEqual({ heroId: 7, name: '英雄', head: A });
});

test('a service asks the one connection, and a mistake in a request does not compile', async () => {
  const server = await playServer({ [A]: ({ heroId }) => (heroId ? { cost: `1:1:${heroId}` } : '没有英雄') });
  const heard: string[] = [];
  const onReply = ({ cost }: { cost: string }) => heard.push(cost);
  const onTip = (_: object, { isTip }: { isTip: boolean }) => heard.push(`${isTip}`);
  const onText = (_: object, { heroId }: { heroId: string }) => heard.push(heroId);
  SocketControl.send(A, { heroId: 7 }, onReply, heard);
  // This connection answers in its own time, so the test polls for the reply instead of stepping
  // the clock.
  await vi.waitFor(() => expect(heard).toEqual(['1:1:7']));
  server.answers = {};
  // @ts-expect-error a field that the request lacks
  SocketControl.send(A, { hero: 7 }, onReply, heard);
  // @ts-expect-error the handler reads a field that isn't there
  SocketControl.send(A, { heroId: 7 }, onTip, heard);
  // @ts-expect-error the handler reads a number as a text
  SocketControl.send(A, { heroId: 7 }, onText, heard);
  // @ts-expect-error a handler without its owner
  SocketControl.send(A, { heroId: 7 }, onReply);
  // @ts-expect-error the reply of another command
  SocketControl.send(PING, {}, onReply, heard);
  // The shared connection is not in `connections`, so `afterEach` would not end it.
  SocketControl.clean();
});
