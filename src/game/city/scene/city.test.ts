/*
 * Plays the city scene through a fake city: each test enters with a chosen set of feature levels,
 * touches nodes or lets time pass, and then looks at the nodes. Time moves only through `passTime`
 * and `timer.step`, so waits are exact. `enter` has to come first in a test, since `city()` and
 * the services are read after it, and the hook after each test ends the city and takes the spies
 * away.
 */
import { afterEach, expect, type MockInstance, test, vi } from 'vitest';
import { beginCity, city, endCity, touch } from '../../../../test/support/FakeCity.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { hitTest } from '../../../engine/hitTest.ts';
import { passTime, timer } from '../../../engine/timer.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { leadTo } from '../places.ts';
import { buildings } from './buildings.ts';

/** Every feature that opens a building, locked for good. */
const LOCKED = Object.fromEntries([25, 2, 35, 28, 54, 18, 4, 27, 23, 37, 38, 41, 58, 3, 75].map((id) => [id, 999]));

let toast: MockInstance;
/**
 * The spy is set before the city begins, so tips shown on entering are recorded too. It replaces
 * `show` with an empty function, and no real tip appears.
 */
function enter(world: Parameters<typeof beginCity>[0]): void {
  toast = vi.spyOn(TipsControl, 'show').mockImplementation(() => {});
  beginCity(world);
}
afterEach(() => {
  endCity();
  vi.restoreAllMocks();
});
/**
 * Numbers of the buildings with a grey picture, in the order of the table, which is why the tests
 * can compare with an ascending list.
 */
const greyOnes = (): number[] =>
  buildings.filter(({ image }) => city()[image].skin.includes('_grey')).map(({ number }) => number);

test('without any feature, all buildings but the recruit altar are grey and locked', () => {
  enter({ features: LOCKED });
  expect(greyOnes()).toEqual([2, 3, 4, 5, 6, 7, 8]);
  expect(city().x_tttLock.skin).toContain('lock');
});

test.each([23, 37, 38, 41, 58])('feature %d alone opens the summons', (id) => {
  // The entry after the spread wins, so this one feature needs level 0 while the others stay at
  // 999.
  enter({ features: { ...LOCKED, [id]: 0 } });
  expect(greyOnes()).not.toContain(7);
  expect(city().isWxzhOpen()).toBe(true);
});

test.each([2, 35, 28, 54])('feature %d alone opens the arena stage', (id) => {
  enter({ features: { ...LOCKED, [id]: 0 } });
  expect(greyOnes()).not.toContain(3);
});

test('a locked building says what it needs and the others open', () => {
  // The summons hang on five features here. The tip names 90, which is the level of feature 37 and
  // the lowest of the five; the tower has just feature 4, hence 80.
  enter({ features: { 4: 80, 37: 90, 23: 95, 38: 95, 41: 95, 58: 95 } });
  touch(city().x_tttImg);
  touch(city().x_wxzhImg);
  expect(toast.mock.calls.map(([text]) => text)).toEqual(['解锁等级：80', '解锁等级：90']);
  const open = vi.fn();
  leadTo('shrine', open);
  touch(city().x_wsmImg);
  expect(open).toHaveBeenCalledTimes(1);
});

// The rows pin two separate limits. Dragging starts above 5 and at 6 at the latest, while the tap
// is given up only above 23 and at 25 at the latest, so a slip of 6 or 23 both drags the city and
// opens the building.
test.each([
  [5, false, 1],
  [6, true, 1],
  [23, true, 1],
  [25, true, 0],
])('a finger that slips by %d drags the city: %s, and opens %d building', (way, isDrag, opened) => {
  enter({});
  const open = vi.fn();
  leadTo('merchant', open);
  touch(city().x_yysrImg, way);
  expect([city().isMove, open.mock.calls.length]).toEqual([isDrag, opened]);
});

// The columns after the skin are whether the button shows, and whether it has a red dot and a
// light. Only the exact picture for open bets gives all of them; another picture shows a plain
// button.
test.each([
  ['bets are open', 'MainCity/mianteamZBSImg.png', true, true],
  ['another picture', 'MainCity/other.png', true, false],
  ['none', '', false, false],
])('team championship: %s', (_, skin, isShown, calls) => {
  enter({});
  vi.spyOn(getInstance('PublicGame2Fun'), 'getTeamZBSBtnSkin').mockReturnValue(skin);
  city().showTeamZBS();
  const { x_teamZBS, x_teamZBSRed, x_teamZBSQuan } = city();
  expect([x_teamZBS.parent?.visible, x_teamZBSRed.visible, x_teamZBSQuan.skin !== '']).toEqual([isShown, calls, calls]);
  // The light waits for half a second once, and then turns without a pause.
  passTime(500 + 1500 + 750);
  expect(x_teamZBSQuan.rotation > 150).toBe(calls);
});

test('what gets ready while the player looks on calls him', () => {
  enter({});
  let isForged = false;
  // The third argument is asked again later on, so changing `isForged` after this line is enough.
  leadTo('forge', vi.fn(), () => isForged);
  isForged = true;
  // No message is sent for the forge, so the city has to notice the change by itself within five
  // seconds.
  passTime(5000);
  expect(city().x_forgingRed.visible).toBe(true);
  vi.spyOn(getInstance('GuildBattleService'), 'getBtnSkin').mockReturnValue('MainCity/img_buttle_btn.png');
  // Here no time passes before the check: the message alone must bring the red dot.
  Message.send(MsgCMD.GUILD_BATTLE_RED);
  expect(city().x_buttleBtnRed.visible).toBe(true);
  const bets = vi.spyOn(getInstance('PublicGame2Fun'), 'getTeamZBSBtnSkin').mockReturnValue('MainCity/other.png');
  passTime(5000);
  expect(city().x_teamZBS.parent?.visible).toBe(true);
  // An empty skin means no button, so the same regular look must also hide what it has shown.
  bets.mockReturnValue('');
  passTime(5000);
  expect(city().x_teamZBS.parent?.visible).toBe(false);
});

test('red packets land and go on swinging; a slot that there is not changes nothing', () => {
  enter({});
  // Slot 0 holds null and must stay hidden; slot 1 holds an object and gets a packet.
  Object.assign(getInstance('MarriageService'), { showRedArr: [null, {}] });
  city().redPack();
  city().refreshOneRedPack(3);
  // The fall takes 6000 ms, so at 6100 the packet lies at 920. One full swing takes 2000 ms, which
  // puts it about 100 ms into its fourth, and 300 ms later it must have turned further.
  passTime(6100);
  const { redPack0, redPack1 } = city();
  expect([redPack0.visible, redPack1.visible, redPack1.y]).toEqual([false, true, 920]);
  const turned = redPack1.rotation;
  passTime(300);
  expect(redPack1.rotation).not.toBe(turned);
  getInstance('MarriageService').showRedArr = [];
  city().refreshOneRedPack(1);
  expect(redPack1.visible).toBe(false);
});

test('no building hides half of anybody', () => {
  enter({});
  const { pushList } = getInstance('MainCityDbService');
  const walls = buildings.map(({ image }) => city()[image]);
  // A set, because the same person may stand behind the same wall for many steps; a failure then
  // lists each pair once.
  const met = new Set<string>();
  // Five minutes in steps of one second, with every walker checked after each step.
  for (let second = 0; second < 300; second++) {
    timer.step(timer.now + 1000);
    for (const person of pushList) {
      // A point 40 above the walker's origin. It goes through global coordinates because `hitTest`
      // gets it in those of the wall's parent.
      const waist = person.localToGlobal({ x: 0, y: -40 });
      for (const wall of walls)
        if (hitTest(wall, wall.parent!.globalToLocal(waist))) met.add(`${person.name} ${wall.skin}`);
    }
  }
  expect([...met]).toEqual([]);
});

test('people are where they were when the player comes back', () => {
  enter({});
  passTime(20_000);
  // Holds the service and not its list, since `sendWalkers` assigns a new array when the people
  // are sent again.
  const people = getInstance('MainCityDbService');
  const places = people.pushList.map(({ x, y }) => [Math.floor(x), Math.floor(y)]);
  const views = getInstance('ViewControl');
  views.setMainView(1);
  expect(people.pushList).toEqual([]);
  views.setMainView(3);
  passTime(20);
  const back = people.pushList.map(({ x, y }) => [Math.floor(x), Math.floor(y)]);
  // Seven people and the special one. Without this check an empty list would pass the loop below
  // unnoticed.
  expect(back.length).toBe(8);
  // Some distance is allowed, because both positions are rounded down and the walkers move on
  // during the 20 ms.
  for (const [i, [x = 0, y = 0]] of back.entries())
    expect(Math.hypot(x - places[i]![0]!, y - places[i]![1]!)).toBeLessThan(4);
});
