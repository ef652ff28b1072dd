/*
 * Checks how activities are registered, opened, switched and marked with red dots, played through
 * a fake game. Tests call `begin`, which offers the features and then starts the game with small
 * tables, and go on through `ActivityControl`. What the server announces is the shared set
 * `announced`, which a test may fill before `begin` or change while a window is open. Results are
 * read from the fake features and from the nodes on the stage.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { announced, beginGame, endGame, mainView, makeFeatures } from '../../../test/support/FakeGame.ts';
import { MsgCMDCore } from '../../core/events.ts';
import { Message, type Received } from '../../core/Message.ts';
import { getInstance, instanceArr } from '../../core/registry.ts';
import { List } from '../../engine/List.ts';
import type { Node } from '../../engine/Node.ts';
import { passTime } from '../../engine/timer.ts';
import { offerActivityPage, offerSmallActivity, offerSubTab } from '../offers.ts';
import { TabButton } from '../panels/TabBar.ts';
import { stage } from '../stage.ts';
import { ActivityCMD } from './ActivityCMD.ts';

const { names, features } = makeFeatures('race', 'vip', 'fund', 'highFund', 'sevenDays', 'firstCharge');
const { VIP, LEVEL_FUND, LEVEL_FUND_HIGHT, SEVEN_FUND, SHOU_CHONG } = ActivityCMD;
/** Two runs of one type of activity. */
const [RACE, SECOND_RACE, RACE_TYPE] = [501, 502, ActivityCMD.ACTIVITYRANK];
/**
 * It has a row in `activityConfig`, but no entrance lists it. 503 is the reverse: entrance 1 lists
 * it and no row exists.
 */
const WITHOUT_ENTRANCE = 504;

const race = (id: number) => ({ id, activityType: RACE_TYPE, icon: `race${id}`, nameIcon: '0' });

function begin() {
  offerActivityPage(RACE_TYPE, names.race);
  offerActivityPage(VIP, names.vip, 'vip');
  offerActivityPage(LEVEL_FUND, names.fund, 'fund');
  // The sub-tabs are offered in the reverse of the order expected on the screen, so a row that
  // merely followed these calls would fail.
  offerSubTab(LEVEL_FUND_HIGHT, names.highFund, '高级基金');
  offerSubTab(LEVEL_FUND, names.fund, '等级基金');
  offerSubTab(SEVEN_FUND, names.sevenDays, '七日基金');
  offerSmallActivity(SHOU_CHONG, names.firstCharge);
  return beginGame({
    entrances: { 1: [RACE, SECOND_RACE, 503, VIP], 2: [LEVEL_FUND] },
    tables: {
      activityConfig: [
        race(RACE),
        race(SECOND_RACE),
        race(WITHOUT_ENTRANCE),
        { id: SEVEN_FUND, activityType: SEVEN_FUND },
      ],
      activityShowIdConfig: [
        { id: 1, activityId: `${SEVEN_FUND}#${LEVEL_FUND}#${LEVEL_FUND_HIGHT}` },
        { id: 2, activityId: String(SHOU_CHONG) },
      ],
    },
  });
}
/**
 * Looked up on each call, because the last test removes the instance from the registry and must
 * then reach the new one.
 */
const activities = () => getInstance('ActivityControl');
const open = (id: number) => {
  activities().openByAcitvityId(id);
  passTime(17);
};
/**
 * The node itself, then its descendants, parents before children and siblings in their order.
 * Filtered tabs therefore keep their order in the tree.
 */
const below = (node: Node): Node[] => [node, ...node.children.flatMap(below)];
/**
 * A hidden `SubTabRow` stays a child of its panel with its old data, so `visible` decides. No row
 * and a hidden row both give an empty array.
 */
const subTabs = () => {
  const row = getInstance('ViewControl').mainPanel.children.find((it) => it instanceof List);
  return row?.visible ? row.array.map((it) => (it as { name: string }).name) : [];
};
const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
// Tests leave ids in `announced` and features locked, and later ones count on a fresh start: 501
// is announced in one test and must be unknown again in the next but one.
afterEach(endGame);

test('each entrance is a window; an activity that the tables lack is left out', () => {
  begin();
  // The order is that of the entrances, 1 before 2. VIP and LEVEL_FUND have no row in
  // `activityConfig` either, but unlike 503 they are offered under their own ids.
  expect([...activities().allActivity.keys()]).toEqual([RACE, SECOND_RACE, VIP, LEVEL_FUND]);
  expect(warn).toHaveBeenCalledWith('活动配置错误', 503);
  expect(activities().allActivity.get(RACE)).toMatchObject({ btn0: 'race501_1.png', btn1: 'race501_0.png' });
});

test('an unknown activity is warned of, one that only lacks an entrance is not', () => {
  begin();
  // `begin` has already warned of 503, and the comparison below takes in every call.
  warn.mockClear();
  // 504 stays silent because its row has a type that is offered. The single call for 778 gives
  // both warnings.
  for (const id of [WITHOUT_ENTRANCE, 778]) activities().refreshRed(id);
  expect(warn.mock.calls).toEqual([['未处理的活动id：778'], ['找不到活动id：778']]);
});

test('one feature serves several runs, and shows the one that was asked for', () => {
  announced.add(RACE).add(SECOND_RACE);
  begin();
  open(SECOND_RACE);
  expect([features.race.isShown, features.race.activityId]).toEqual([true, SECOND_RACE]);
  // Asking about 501 must not disturb the window that shows 502: the feature's id and its record
  // have to be the same afterwards.
  expect(activities().activitysIsCanOpen([RACE])).toBe(true);
  expect([features.race.activityId, features.race.activityMsg]).toEqual([SECOND_RACE, { activityId: SECOND_RACE }]);
  open(RACE);
  expect([features.race.isShown, features.race.view?.activityId]).toEqual([true, RACE]);
});

test('the tab of a run that is over meanwhile leads nowhere, and goes', () => {
  announced.add(RACE).add(SECOND_RACE);
  begin();
  open(RACE);
  const tabs = () => below(stage).filter((it) => it instanceof TabButton && it.visible);
  // The tabs are 501, 502 and VIP, so the second belongs to 502. It is fetched while that run
  // still goes on, since the tap is what makes the tab disappear.
  const [, second] = tabs();
  announced.delete(SECOND_RACE);
  second!.emit('tap', { target: second!, stageX: 0, stageY: 0 });
  passTime(17);
  expect([features.race.activityId, tabs().map(({ name }) => name)]).toEqual([RACE, [`tab${RACE}`, `tab${VIP}`]]);
  expect(getInstance('TipsControl').tips.at(-1)?.says('活动未开启')).toBe(true);
});

test('an activity that the server has not announced does not open', () => {
  begin();
  open(RACE);
  expect([features.race.isShown, activities().activitysIsCanOpen([RACE])]).toEqual([false, false]);
});

test('funds are sub-tabs in the order of the table, and those that are over are missing', () => {
  begin();
  open(LEVEL_FUND_HIGHT);
  // SEVEN_FUND needs an announcement and has none yet. The other two funds open without one.
  expect([features.highFund.isShown, subTabs()]).toEqual([true, ['等级基金', '高级基金']]);
  announced.add(SEVEN_FUND);
  open(LEVEL_FUND);
  expect([features.fund.isShown, subTabs()]).toEqual([true, ['七日基金', '等级基金', '高级基金']]);
  // With the high fund locked and SEVEN_FUND no longer announced, only LEVEL_FUND is left, and
  // `SubTabRow` hides a row of fewer than two tabs.
  features.highFund.isLocked = true;
  announced.clear();
  open(VIP);
  open(LEVEL_FUND);
  expect(subTabs()).toEqual([]);
});

test('a tap on the sub-tab that shows leaves its page as it is', () => {
  begin();
  open(LEVEL_FUND_HIGHT);
  // Keeps the view of the first opening, so that the checks below can tell it from a new one and
  // see when it is destroyed.
  const { view } = features.highFund;
  const row = getInstance('ViewControl').mainPanel.children.find((it) => it instanceof List)!;
  const tap = (index: number) => {
    const target = row.cellAt(index)!;
    target.emit('tap', { target, stageX: 0, stageY: 0 });
    passTime(17);
  };
  // Without SEVEN_FUND the row is LEVEL_FUND at 0 and LEVEL_FUND_HIGHT at 1, so this taps the page
  // that is already open.
  tap(1);
  expect([features.highFund.view === view, view?.destroyed]).toEqual([true, false]);
  tap(0);
  expect([features.fund.isShown, view?.destroyed]).toEqual([true, true]);
});

test('a fund that is over leads to the next one', () => {
  begin();
  features.fund.isLocked = true;
  open(LEVEL_FUND);
  expect([features.fund.isShown, features.highFund.isShown]).toEqual([false, true]);
});

test('red dots are known after the login and follow their features', () => {
  const heard: unknown[] = [];
  const column = { recvMsg: (...[, data]: Received) => heard.push(data) };
  // Listens before the login, so the two entries expected at the end also show that `begin` sends
  // nothing under this message.
  Message.add(MsgCMDCore.REFRESH_ACTIVTY_RED, column as never);
  features.vip.red.add(VIP);
  begin();
  expect([activities().redInfo.get(VIP), activities().redInfo.get(LEVEL_FUND)]).toEqual([true, false]);
  features.highFund.red.add(LEVEL_FUND_HIGHT);
  // Only the first id is heard of; 0 and 777 must pass without a message.
  for (const id of [LEVEL_FUND_HIGHT, 0, 777]) activities().refreshRed(id);
  // VIP is still in the feature's `red` set, so the lock alone puts the dot out.
  features.vip.isLocked = true;
  activities().refreshRed(VIP);
  Message.remove(MsgCMDCore.REFRESH_ACTIVTY_RED, column as never);
  expect(heard).toEqual([
    [LEVEL_FUND_HIGHT, true],
    [VIP, false],
  ]);
});

test('another player finds the same activities, and nothing that the last one had open', () => {
  const views = begin();
  // A deep copy, so that the snapshot can't change along with the maps and objects that the
  // control goes on using.
  const registered = () => {
    const { allActivity, allSmallActivity, homeInfo, redInfo } = activities();
    return structuredClone({ allActivity, allSmallActivity, homeInfo, redInfo });
  };
  const before = registered();
  open(LEVEL_FUND);
  open(VIP);
  const city = mainView('MainCityControl').view;
  views.leave();
  expect([views.viewType, city?.destroyed, features.vip.view, views.smallPanel.stage]).toEqual([
    0,
    true,
    undefined,
    undefined,
  ]);
  expect(views.mainPanel.children).toEqual([]);
  // Without its instance the control has to register everything again, instead of passing the
  // comparison with what it kept.
  instanceArr.delete('ActivityControl');
  views.start();
  // `redInfo` is part of the snapshot, so the red dots have to be worked out before the
  // comparison.
  activities().initRed();
  views.setMainView(3);
  passTime(17);
  expect(registered()).toEqual(before);
  expect([mainView('MainCityControl').isShown, features.vip.isShown]).toEqual([true, false]);
});
