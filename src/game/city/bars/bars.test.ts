/*
 * Drives both bars in a simulated city and reads the results off their nodes. A test enters a
 * world, changes a model or mocks a service, then sends a message, taps a node or calls a bar's
 * method. Tweens, delayed redraws and clock checks only move on through passTime, so its
 * milliseconds belong to what is being checked. The fold state of the icons and the spies outlive
 * a single city, so they are reset after each test.
 */
import { afterEach, expect, type MockInstance, test, vi } from 'vitest';
import { bars, beginCity, endCity, touch } from '../../../../test/support/FakeCity.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { passTime } from '../../../engine/timer.ts';
import { stage } from '../../../ui/stage.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import type { EntranceRow } from '../../activity/entrances.ts';
import { leadTo } from '../places.ts';
import { folding } from './folding.ts';

let toast: MockInstance;
/**
 * The spy on the tips is set before the city begins, so tips that come up during the start are
 * swallowed as well. What a test wants to be there from the first drawing has to be passed in or
 * mocked before this call.
 */
function enter(world: Parameters<typeof beginCity>[0] = {}): void {
  toast = vi.spyOn(TipsControl, 'show').mockImplementation(() => {});
  beginCity(world);
}
afterEach(() => {
  endCity();
  // The fold state lives in a module, not in the bars. A test that folds the icons once would
  // otherwise hand a folded row to the next one.
  folding.isShowActy = true;
  vi.restoreAllMocks();
});

// ---- top

test('the experience bar grows after its light, and begins anew with a level', () => {
  enter();
  const { expImg, expImgEffect, topUi } = bars();
  const player = getInstance('UserDataModel');
  // Half of the full 512. The first drawing sets both widths directly, without a tween, because
  // the bar is still at its initial width of 1.
  expect([expImg.width, expImgEffect.width]).toEqual([256, 256]);
  player.userExp = 3500;
  topUi.rushViewShow();
  // The light needs 400 ms, so it has arrived at 384. The bar waits those 400 ms first and has had
  // only about 20 ms of its own growth, hence less than 280. After the next 420 ms it has arrived
  // too.
  passTime(420);
  expect(expImgEffect.width).toBe(384);
  expect(expImg.width).toBeLessThan(280);
  passTime(420);
  expect(expImg.width).toBe(384);
  // A new level is recognised only by a target narrower than the present bar, here anything below
  // 384. Both bars then jump back to 1, which is read before any time passes.
  Object.assign(player, { userLv: 29, userExp: 1100 });
  topUi.rushViewShow();
  expect([expImg.width, expImgEffect.width]).toEqual([1, 1]);
  player.userLv = 31;
  expect(topUi.getExpWidth()).toBe(512);
});

test('the currencies take the place of the realm button while that is locked, and the dot goes with the copper', () => {
  // The mock has to stand before the city begins, since the top bar places the currencies while it
  // is initialised.
  const isOpen = vi.spyOn(getInstance('LeadRealmControl'), 'isCanOpen').mockReturnValue(false);
  enter();
  const { x_propBox, x_ingot, x_copper, x_addGoldRed, x_djqNumLab } = bars();
  const places = () => [x_propBox, x_ingot, x_copper, x_addGoldRed, x_djqNumLab].map(({ x }) => x);
  expect(places()).toEqual([113, 133, 294, 402, 445]);
  isOpen.mockReturnValue(true);
  Message.send(MsgCMD.RUSH_REALM_RED_NAV);
  expect(places()).toEqual([219, 238, 399, 508, 550]);
  expect(bars().x_realmBrn.visible).toBe(true);
});

test('what the clock makes ready gets its dot', () => {
  let isReady = false;
  leadTo('trials', vi.fn(), () => isReady);
  leadTo('guild', vi.fn(), () => isReady);
  leadTo('affinity', vi.fn(), () => isReady);
  enter();
  isReady = true;
  Message.send(MsgCMD.GUILD_BATTLE_RED);
  expect([bars().x_guildRed.visible, bars().x_trialRed.visible]).toEqual([true, false]);
  const tabs = vi.spyOn(getInstance('PanelControl'), 'refreshRed');
  // The guild's message redraws the guild's dot alone. The trial's dot stays stale, though its
  // condition already holds, until the clock's next look around.
  passTime(6000);
  expect([bars().x_trialRed.visible, bars().x_favorabilityRed.visible]).toEqual([true, true]);
  expect(tabs).toHaveBeenCalledTimes(1);
});

test('the icons make room for a window that opened before the bars listened', () => {
  enter();
  expect([bars().activitySp.visible, bars().x_home.visible]).toEqual([true, true]);
  // Set directly, so no event about an opened window is sent. The bars can learn of it only when
  // they are added to the stage again and check for a selected window themselves.
  getInstance('PanelControl').selectControl = getInstance('LeadRealmControl');
  bars().removeSelf();
  stage.addChild(bars());
  passTime(40);
  expect([bars().activitySp.visible, bars().x_home.visible]).toEqual([false, false]);
});

// ---- icons of activities

const CITY = 3;
const MAP = 2;
/**
 * The first value picks the place in the city: 1 for the rows, 2 for the column. The fourth is the
 * activity's id, counted up from 2000, which the red dot test relies on.
 */
const icons = (count: number, column: 1 | 2): EntranceRow[] =>
  Array.from({ length: count }, (_, i) => [column, i + 1, 1, 2000 + i, 'icon.png', 0, '0']);
/**
 * Icons are positioned by their pivot, so it is subtracted to compare upper left corners.
 */
const corners = () => bars().topUi.activityNode.btns.map(({ x, y, pivotX, pivotY }) => [x - pivotX, y - pivotY]);

test('in the city, icons stand in rows of seven from the right, and in a column on their ground', () => {
  enter({ entrances: [...icons(9, 1), ...icons(3, 2)] });
  const places = corners();
  // Icons are 88 apart: the seventh stands at 532 - 6 × 88 = 4, and the eighth starts a new row at
  // 124 + 88 = 212.
  expect([places[0], places[6], places[7], places[8]]).toEqual([
    [532, 124],
    [4, 124],
    [532, 212],
    [444, 212],
  ]);
  expect(places.slice(9)).toEqual([
    [620, 124],
    [620, 212],
    [620, 300],
  ]);
  expect(bars().activityBg.height).toBe(284);
});

test('on the idle map they follow the buttons of the adventure, whatever their column', () => {
  enter({ entrances: icons(10, 2) });
  vi.spyOn(getInstance('AdClearanceService'), 'isShow').mockReturnValue(true);
  getInstance('ViewControl').setMainView(MAP);
  const places = corners();
  // The first row holds five icons, from 444 down to 92, but the second only four: index 8 stands
  // at 180 and index 9 already begins the third row.
  expect([places[0], places[4], places[5], places[8], places[9]]).toEqual([
    [444, 106],
    [92, 106],
    [444, 194],
    [180, 194],
    [444, 282],
  ]);
  expect([bars().activityBg.visible, bars().x_activityBtn.visible]).toEqual([false, false]);
  getInstance('ViewControl').setMainView(CITY);
  expect(corners()[0]).toEqual([620, 124]);
});

test('an activity that the server opens has its icon at once', () => {
  const entrances = icons(1, 1);
  enter({ entrances });
  // The city was given this same array, so pushing to it changes what the activities offer. The
  // message makes the bar look again.
  entrances.push(...icons(1, 2));
  Message.send(MsgCMD.ACTIVITY_RUNS);
  passTime(1100);
  expect(corners()).toHaveLength(2);
});

test.each([
  [0, 1],
  [5, 2],
])('%d icons fold away once for %d quick taps, and out again', (count, taps) => {
  enter({ entrances: icons(count, 1) });
  const ended = vi.fn();
  const listener = { recvMsg: ended };
  Message.add(MsgCMD.ACTIVITY_SHOUZHAN, listener);
  for (let i = 0; i < taps; i++) touch(bars().x_activityBtn);
  passTime(600);
  // With no icons, the bar must send the event itself, as none arrives to do so. With five, the
  // second tap falls into the running fold and is ignored, otherwise it would unfold them.
  expect(ended).toHaveBeenCalledTimes(1);
  const { btns } = bars().topUi.activityNode;
  expect(btns.every(({ scale }) => scale === 0)).toBe(true);
  touch(bars().x_activityBtn);
  passTime(400);
  expect(btns.every(({ scale }) => scale === 1)).toBe(true);
  Message.remove(MsgCMD.ACTIVITY_SHOUZHAN, listener);
});

test('the toggle is free again when an icon goes while they fold', () => {
  const entrances = icons(3, 1);
  enter({ entrances });
  touch(bars().x_activityBtn);
  // The end of the fold is reported by the last icon to arrive. If that one vanishes on the way,
  // the event must still come, or the toggle would stay locked.
  entrances.pop();
  bars().topUi.activityNode.refreshHome();
  passTime(400);
  expect(bars().topUi.isDownActy).toBe(false);
});

test('icons show neither over a window nor without the top bar', () => {
  enter({ entrances: icons(1, 1) });
  const views = getInstance('ViewControl');
  getInstance('PackService').intoPackView();
  // The icons need both a visible top bar and no window over the main view. Here the bar is shown
  // under an open window; afterwards the window is gone but the bar is hidden.
  views.setNavatBarVis(true, false);
  expect(bars().activitySp.visible).toBe(false);
  views.setNavatBarVis(false);
  getInstance('PanelControl').removeAll();
  expect(bars().activitySp.visible).toBe(false);
  views.setMainView(CITY);
  expect(bars().activitySp.visible).toBe(true);
});

test('an icon gets its red dot when the clock makes something ready', () => {
  enter({ entrances: icons(6, 1) });
  const { btns } = bars().topUi.activityNode;
  vi.spyOn(getInstance('AllActivityService'), 'red').mockReturnValue(true);
  passTime(5000);
  expect(btns.map(({ redImg }) => redImg.visible)).toEqual(Array(6).fill(true));
});

test('an icon keeps its red dot while another of its activities has something', () => {
  enter({ entrances: icons(1, 1) });
  const activities = getInstance('AllActivityService');
  const { activityNode } = bars().topUi;
  const [{ redImg }] = activityNode.btns as [(typeof activityNode.btns)[0]];
  // While the activity doesn't count as one of the home screen's, even a true report leaves the
  // dot off. Once it does, a true report is enough, and a false one makes the icon ask the service
  // before it drops the dot.
  activityNode.refreshRed([2000, true]);
  expect(redImg.visible).toBe(false);
  vi.spyOn(activities, 'activityIdIsInHome').mockReturnValue(true);
  const red = vi.spyOn(activities, 'red').mockReturnValue(true);
  activityNode.refreshRed([2000, false]);
  expect(redImg.visible).toBe(true);
  red.mockReturnValue(false);
  activityNode.refreshRed([2000, false]);
  expect(redImg.visible).toBe(false);
  activityNode.refreshRed([2000, true]);
  expect(redImg.visible).toBe(true);
});

// ---- bottom

test('edge buttons stand on each other as far as they are open', () => {
  enter({ features: { 69: 99 } });
  const { x_marriage, x_friendBtn, x_favorability } = bars();
  expect([x_marriage.y, x_friendBtn.y, x_favorability.visible]).toEqual([10, -65, false]);
});

test('the bar follows a level that was gained without a window, and a change of sex', () => {
  enter({ features: { 24: 31 } });
  Object.assign(getInstance('UserDataModel'), { userLv: 31 });
  // The bar compares the level with the one it last worked with. Only a difference redraws the
  // buttons; with an equal level this message refreshes just the top bar.
  Message.send(MsgCMD.GOOD_NUM_REFRESH);
  expect(bars().x_friendBtn.visible).toBe(true);
  getInstance('UserDataModel').sexId = 0;
  Message.send(MsgCMD.USERNAME_CHANGE);
  expect(bars().mainHero.skin).toBe('NavigationBar/mainHero0.png');
});

test('the trials ask for the first of them, and are grey while none is open', () => {
  const trials = [6, 7, 29, 30, 40, 49, 11, 51, 48, 57];
  enter({ features: Object.fromEntries(trials.map((id) => [id, 50])) });
  expect(bars().secretBtn.gray).toBe(true);
  getInstance('UserDataModel').userLv = 50;
  // No message announces the new level here, so getMjGray has to run before gray is read. It
  // returns true when the trials are open, despite its name.
  expect([bars().bottomUi.getMjGray(), bars().secretBtn.gray]).toEqual([true, false]);
  endCity();
  enter({ features: { 6: 70 } });
  // The button is grey only if all trials are locked, while getMjGray answers for the first one.
  // With that locked until 70 and others open, the button keeps its colour but the call returns
  // false.
  expect([bars().secretBtn.gray, bars().bottomUi.getMjGray(true)]).toEqual([false, false]);
  expect(toast).toHaveBeenLastCalledWith('解锁等级：70');
});

test('lines of the chat are cut behind sixteen characters', () => {
  enter();
  // Exactly sixteen characters, the longest line that stays whole. One more is replaced by the
  // dots.
  const line = '一二三四五六七八九十甲乙丙丁戊己';
  expect(bars().bottomUi.getTexByLength(line)).toBe(line);
  expect(bars().bottomUi.getTexByLength(`${line}庚`)).toBe(`${line}...`);
});

test('the row shows what was said last and the last notice, but never over the cultivation menu', () => {
  enter();
  const { x_chatBox, x_chatTag, x_chatLab, x_xiTongBox, x_xiTongLab, x_equipFgBtn } = bars();
  Message.send(MsgCMD.CHAT_TICKER, { cmd: 2, name: '青萝', text: '八点集合' });
  expect([x_chatTag.text, x_chatLab.text]).toEqual(['公会', '青萝：八点集合']);
  touch(x_equipFgBtn);
  // The notice arrives while the menu is open: it is kept but not shown, and appears when the menu
  // closes.
  Message.send(MsgCMD.CHAT_TICKER, { cmd: 4, text: '云鹤登上塔顶' });
  expect([x_chatBox.visible, x_xiTongBox.visible]).toEqual([false, false]);
  touch(x_equipFgBtn);
  expect([x_chatBox.visible, x_xiTongBox.visible, x_xiTongLab.text]).toEqual([true, true, '云鹤登上塔顶']);
});

test('a line that takes the place of another one can be read at once', () => {
  enter();
  const { x_chatBox, x_chatLab } = bars();
  Message.send(MsgCMD.CHAT_TICKER, { cmd: 1, name: '青萝', text: '来了' });
  // The first line fades in from nothing. A later one finds the box already shown and must not
  // start that fade again.
  expect(x_chatBox.alpha).toBe(0);
  passTime(1000);
  Message.send(MsgCMD.CHAT_TICKER, { cmd: 1, name: '青萝', text: '走了' });
  expect([x_chatLab.text, x_chatBox.alpha]).toEqual(['青萝：走了', 1]);
});

test('the cultivation menu takes the place of what stands around the city', () => {
  enter();
  touch(bars().x_equipFgBtn);
  expect([bars().x_home.visible, bars().x_cultivateList.visible]).toEqual([false, true]);
  // The menu lies in front of everything in the bars, also of a window's tabs.
  expect(bars().children.at(-1)).toBe(bars().x_cultivateSp);
  touch(bars().x_equipFgBtn);
  expect([bars().x_home.visible, bars().x_cultivateList.visible]).toEqual([true, false]);
});

// ---- strip of currencies

test('the strip shows over the very first window that fills it, keeps its title, and goes with the window', () => {
  enter();
  const strip = getInstance('NavStuffBarControl');
  getInstance('PackService').intoPackView();
  strip.setStuffData('title.png', ['1:1:1']);
  // The second call replaces the list, yet the title of the first stays.
  strip.setStuffData('', ['2:1:1', '1:1:1']);
  passTime(100);
  expect([strip.getStuffVis(), strip.view?.x_icon.skin, strip.view?.x_list.width]).toEqual([true, 'title.png', 312]);
  getInstance('ViewControl').setMainView(CITY);
  // This time nothing fills the strip, so it must not come back with the earlier window's content.
  getInstance('PackService').intoPackView();
  passTime(100);
  expect(strip.getStuffVis()).toBe(false);
});
