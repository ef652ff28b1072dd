/*
 * Tests the services for frames and chat bubbles, and their panel, without a server. Requests of
 * three kinds all end in one spy, send, and reply() hands a made-up answer to the handler of the
 * latest one. So a test acts, looks at what was sent, answers, and then looks at the state. Time
 * moves only through passClock. The services live in a shared registry, so each test must leave it
 * without them.
 */
import { afterEach, beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { beginGame, endGame } from '../../../../test/support/FakeGame.ts';
import { DAY } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message, type Subscriber } from '../../../core/Message.ts';
import { getInstance, instanceArr, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { passClock, TimeUtil } from '../../../core/TimeUtil.ts';
import { timer } from '../../../engine/timer.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { ownership } from './ornament.ts';
import type { SelfAvaterBorderService } from './SelfAvaterBorderService.ts';
import { sortByParms } from './sortByParms.ts';

// Loaded for what the modules do when they run; nothing is taken from them.
await import('../../../login/channel/SDKBTMEROLKVET.ts');
await import('../../../login/packages/game.ts');

const SILK = 7;
const DEFAULT = 1;
const EARNED = 2;
const PLAIN = 3;
const WEEK = 4;
const DEAR = 5;

const frame = (id: number, cost: string, time = 0) => ({
  id,
  cost,
  time,
  name: `frame ${id}`,
  icon: `frame${id}.png`,
  text: 'win a season',
  sequence: 10 - id,
  leadingHp: 100,
  talismanCrit: 0.1,
});
/**
 * The player of these tests holds 3 silk, so PLAIN at 3 is just affordable, WEEK at 2 leaves one
 * over, and DEAR at 4 is one short. A cost of "0" can't be paid at all.
 */
const tables = {
  gameConfig: [{ id: 1, name: 'default_frame', value: String(DEFAULT) }],
  propsConfig: [{ id: SILK, type: 7, name: 'silk', icon: 'silk.png', source: '1' }],
  frameConfig: [
    frame(DEFAULT, '0'),
    frame(EARNED, '0'),
    frame(PLAIN, `${SILK}:5:3`),
    frame(WEEK, `${SILK}:5:2`, 7),
    frame(DEAR, `${SILK}:5:4`),
  ],
  bubbleConfig: [
    {
      id: 1,
      name: 'cloud',
      cost: `${SILK}:5:1`,
      icon: 'bubble1.png',
      bg: 'bubble1.png',
      leadingHp: 50,
      talismanCrit: 0.1,
    },
  ],
};

let send: MockInstance;
/**
 * Leaves out the handler and its owner, so that a test can compare plain data.
 */
const sent = () => send.mock.calls.map(([command, fields]) => [command, fields]);
/** The server answers the request that went out last. */
function reply(record: object): void {
  // A request must have gone out before, or there is nothing to take apart here. The handler also
  // gets the fields that were sent, as its second argument.
  const [, fields, handler, owner] = send.mock.lastCall!;
  handler.call(owner, record, fields);
}

/** A player who holds three pieces of silk and owns the frame that the server granted him. */
function player(): SelfAvaterBorderService {
  // The silk comes before the frames, because an ornament's type is worked out from what is held
  // when it is built.
  getInstance('PropsConfig').getMsgCall({ idNum: [{ id: SILK, num: 3 }] });
  getInstance('UserDataModel').dressHeadFrame = EARNED;
  const frames = getInstance('SelfAvaterBorderService');
  frames.getMsgCall({ frameMsg: [{ id: EARNED, num: 0 }] });
  return frames;
}
const choose = (frames: SelfAvaterBorderService, id: number) => {
  frames.setTouch(id);
  frames.setSelectId(id);
};
const types = ({ borderArr }: SelfAvaterBorderService) => borderArr.map(({ type }) => type);

beforeEach(() => {
  beginGame({ tables });
  send = vi.spyOn(SocketControl, 'send').mockImplementation(() => {});
  // Fetch and tell are led into send, so one list holds every request in order and reply() works
  // for all of them.
  vi.spyOn(SocketControl, 'fetch').mockImplementation((command, handler, owner) => {
    SocketControl.send(command, {}, handler, owner);
  });
  vi.spyOn(SocketControl, 'tell').mockImplementation((command, fields, owner, handler) => {
    // The fields of a tell are a function, asked only at the moment of sending. If it gives
    // undefined, the request is dropped.
    const now = fields();
    if (now) SocketControl.send(command, now, handler as never, owner);
  });
  vi.spyOn(getInstance('TaskDataManger'), 'isSucceed').mockImplementation(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  endGame();
  // An instance that stayed in the registry would carry its frames into the next test. Its timers
  // and listeners go first, since removing it from the map alone would leave them running.
  for (const name of ['SelfAvaterBorderService', 'ChatBubbleService', 'PropsConfig', 'UserDataModel', 'ItemLooks']) {
    const instance = instanceArr.get(name);
    // Not every test creates all of these.
    if (!instance) continue;
    TimeUtil.removeTimer(instance);
    Message.forget(instance as Subscriber);
    instanceArr.delete(name);
  }
  vi.restoreAllMocks();
});

test('frames are owned, affordable or locked, and stand in this order', () => {
  const { owned, affordable, locked } = ownership;
  const frames = player();
  expect(types(frames)).toEqual([owned, owned, affordable, affordable, locked]);
  // Owned frames come first, then affordable, then locked; within a type the lower sequence leads.
  // The sequence is 10 - id, so EARNED with 8 stands before DEFAULT with 9, and WEEK with 6 before
  // PLAIN with 7.
  expect(frames.getBorderArrBySort().map(({ id }) => id)).toEqual([EARNED, DEFAULT, WEEK, PLAIN, DEAR]);
  expect([frames.useId, frames.selectId, frames.getIndexById(DEAR)]).toEqual([EARNED, EARNED, 5]);
});

test('activating a frame takes its cost once, and its time begins', () => {
  const frames = player();
  choose(frames, WEEK);
  expect(frames.getBtnRed()).toBe(true);
  frames.getUnlock(WEEK);
  expect(sent()).toEqual([[33061, { headId: WEEK }]]);
  reply({ award: '' });
  expect(frames.getBorderArrById(WEEK)).toMatchObject({ type: ownership.owned, readtime: 7 * DAY });
  // 3 silk less the 2 for WEEK leave 1. That pays for neither PLAIN at 3 nor DEAR at 4, so the red
  // mark goes out too.
  expect(getInstance('PropsConfig').getPropsConfigByProp_id(SILK)?.prop_num).toBe(1);
  expect(frames.getIconBtnRed()).toBe(false);
});

test('what the player cannot pay is not asked for: he is led to what he lacks', () => {
  const frames = player();
  const popup = vi.spyOn(getInstance('ViewControl'), 'addSmallPanel').mockImplementation(() => {});
  const toast = vi.spyOn(TipsControl, 'show').mockImplementation(() => {});
  choose(frames, DEAR);
  frames.getUnlock(DEAR);
  expect(popup).toHaveBeenCalledOnce();
  // The server granted this frame in player(), so it is locked by hand here. Its cost is "0":
  // there is no item to lead to, and its text is shown instead.
  frames.borderArr[1]!.type = ownership.locked;
  choose(frames, EARNED);
  frames.getUnlock(EARNED);
  expect(toast).toHaveBeenCalledWith('win a season');
  expect(sent()).toEqual([]);
});

test('a worn frame that runs out gives way to the first one', () => {
  const frames = player();
  // For the server, num is the moment when the frame runs out, in ms, not a duration; 0 means for
  // ever.
  frames.getMsgCall({ frameMsg: [{ id: WEEK, num: TimeUtil.now() + 5000 }] });
  frames.getDress(WEEK);
  // The frame counts as worn only once the server has answered.
  reply({});
  expect(frames.borderArr.filter(({ isDress }) => isDress).map(({ id }) => id)).toEqual([WEEK]);
  expect(getInstance('UserDataModel').dressHeadFrame).toBe(WEEK);
  const counted = vi.spyOn(getInstance('PowerUtil'), 'refreshPower');
  passClock(7000);
  expect(counted.mock.calls).toContainEqual([]);
  // WEEK was granted and not paid for, so all 3 silk are still there and it falls back to
  // affordable, not to locked.
  expect(frames.getBorderArrById(WEEK)?.type).toBe(ownership.affordable);
  // The substitute is DEFAULT, although EARNED is owned as well.
  expect(sent().at(-1)).toEqual([33062, { headId: DEFAULT }]);
  // A reply without a list makes the service read the old one again. The frame doesn't come back with it.
  frames.getMsgCall(undefined, {});
  expect(frames.isUnlockArr).not.toContain(WEEK);
});

test('a worn frame that runs out takes no other one off, which the player is putting on', () => {
  const frames = player();
  frames.getMsgCall({ frameMsg: [{ id: WEEK, num: TimeUtil.now() + 5000 }] });
  frames.getDress(WEEK);
  reply({});
  // This request stays unanswered while WEEK runs out, which is the case under test.
  frames.getDress(EARNED);
  // From here on tell is held back and not passed to send. So the reply below still answers the
  // request for EARNED, and the fields of the held request can be asked for afterwards.
  const tell = vi.spyOn(SocketControl, 'tell').mockImplementation(() => {});
  passClock(7000);
  reply({});
  // By now EARNED is worn, so the request to put on the first frame gives undefined and would not
  // be sent.
  expect(tell.mock.lastCall?.[1]()).toBeUndefined();
});

/** Opens the panel of a player who owns a frame until a moment in ms; 0: for ever. */
function openPanel(id: number, until = 0) {
  const frames = player();
  const panel = makeView('SelfAvaterBorder');
  getInstance('ViewControl').addSmallPanel(panel);
  // What was put off must run before the reply, which needs the panel's request to answer.
  timer.flush();
  reply({ frameMsg: [{ id, num: until }] });
  return { frames, panel };
}

test("an owned frame counts down before the player's eyes", () => {
  const { panel } = openPanel(WEEK, TimeUtil.now() + 50_000);
  const { x_time: time } = panel.pushView.find(({ info }) => info.id === WEEK)!;
  // The label is changed in place, so its text is kept before the clock moves. After 3 of 50
  // seconds, 47 are left, hence the 4.
  const before = time.text;
  passClock(3000);
  expect([time.text === before, time.text]).toEqual([false, expect.stringContaining('4')]);
  panel.cost();
});

test('owned frames and bubbles add up', () => {
  player();
  getInstance('ChatBubbleService').getMsgCall({ bubbleMsg: [{ id: 1, num: 0 }] });
  // DEFAULT, EARNED and the bubble count: 100 + 100 + 50 is 250. Three times 0.1 has to come out
  // as exactly 0.3, which a plain floating-point sum would miss.
  expect(getInstance('SelfAvaterBorderService').getAttData()).toMatchObject([
    { words: 'talismanCrit', val: 0.3 },
    { name: '主角生命', val: 250, bfh: '' },
  ]);
});

test('a bubble is activated, worn and lost again', () => {
  player();
  const bubbles = getInstance('ChatBubbleService');
  bubbles.initConfig();
  bubbles.setTouch(1);
  bubbles.unlock();
  reply({ cost: bubbles.getCost() });
  bubbles.dress();
  reply({});
  expect([bubbles.isActivation(1), bubbles.useId, bubbles.getRed()]).toEqual([true, 1, false]);
  // The spy is set only after this second, so recounts up to here are not in its list.
  passClock(1000);
  const counted = vi.spyOn(getInstance('PowerUtil'), 'refreshPower');
  bubbles.getMsgCall({ bubbleMsg: [{ id: 1, num: TimeUtil.now() + 2000 }] });
  passClock(4000);
  expect(counted.mock.calls).toEqual([[false], []]);
  // A lost bubble leaves 0, none worn, where a lost frame gives way to the first one.
  expect([bubbles.isActivation(1), bubbles.useId]).toEqual([false, 0]);
});

// For order 1, the list 5, 9, 7 becomes 9, 5, 7 in the first round, 5, 9, 7 in the second and 5,
// 7, 9 in the third. Order 3 is neither up nor down, so the loop doesn't start and the list comes
// back as it was.
test.each([
  [1, [5, 7, 9]],
  [2, [9, 7, 5]],
  [3, [5, 9, 7]],
])('records are sorted in place, order %d', (order, expected) => {
  const list = [5, 9, 7].map((power) => ({ power }));
  expect(sortByParms(list, 'power', order)?.map(({ power }) => power)).toEqual(expected);
});
test('records without the number are not sorted', () => {
  // The second list fails only when the outer loop reaches the record without power.
  expect([sortByParms([]), sortByParms([{ power: 5 }, {}], 'power')]).toEqual([undefined, undefined]);
});

test('the panel shows each frame in its place, and what its button does', () => {
  const { panel } = openPanel(EARNED);
  // A row holds four frames, 152 apart; the fifth starts a new row, 196 further down.
  expect(panel.pushView.map(({ x, y }) => [x, y])).toEqual([
    [0, 0],
    [152, 0],
    [304, 0],
    [456, 0],
    [0, 196],
  ]);
  expect([panel.x_btnlab.text, panel.x_costBox.visible]).toEqual(['已佩戴', false]);
  panel.pushView[4]!.touchTapHandler();
  expect([panel.x_btnlab.text, panel.x_costNum.text, panel.x_costNum.color]).toEqual(['激 活', '3/4', '#df0101']);
  // The message carries no tab number, so the service must hold it before the message goes out.
  getInstance('SelfAvaterBorderService').btnIndex = 2;
  Message.send(MsgCMD.SELFAVATERBORDER_BTN_SELECT);
  expect([panel.pushChatView.length, panel.x_btnlab.text]).toEqual([1, '激 活']);
  // No bubble is chosen yet, so the button is grey until one is tapped, though its words are the
  // same.
  expect(panel.x_btn.skin).toContain('grey');
  panel.pushChatView[0]!.touchTapHandler();
  expect(panel.x_btn.skin).toContain('yellow');
  panel.cost();
});

test('what is gained meanwhile neither closes a frame’s details nor scrolls the panel', () => {
  const { panel } = openPanel(EARNED);
  panel.pushView[4]!.touchTapHandler();
  // The details must outlast a refresh, and later the scroll position too. Once the player has
  // closed them, a refresh must not bring them back.
  Message.send(MsgCMD.GOOD_NUM_REFRESH);
  const hasDetails = () => Boolean(panel.x_panel.content.getChildByName('SelfAvaterBorderSmallContent'));
  expect(hasDetails()).toBe(true);
  panel.x_panel.vScrollBar.max = 500;
  panel.x_panel.vScrollBar.value = 100;
  Message.send(MsgCMD.GOOD_NUM_REFRESH);
  expect([hasDetails(), panel.x_panel.vScrollBar.value]).toEqual([true, 100]);
  panel.closeContentView();
  Message.send(MsgCMD.GOOD_NUM_REFRESH);
  expect(hasDetails()).toBe(false);
  panel.cost();
});

test('the panel shows bubbles in place of the frames', () => {
  const { frames, panel } = openPanel(EARNED);
  frames.btnIndex = 2;
  Message.send(MsgCMD.SELFAVATERBORDER_BTN_SELECT);
  // Changing the tab empties the list of the other kind; it isn't just hidden.
  expect([panel.pushView.length, panel.pushChatView.length]).toEqual([0, 1]);
  frames.btnIndex = 1;
  panel.cost();
});
