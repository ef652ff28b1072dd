/** For tests: a few things, and a player who owns some of them. */
import { type Mock, vi } from 'vitest';
import { type EventId, Message, type Subscriber } from '../../src/core/Message.ts';
import { getInstance, instanceArr } from '../../src/core/registry.ts';
import { passTime } from '../../src/engine/timer.ts';
import type { BaseSmallPanel } from '../../src/ui/views/BaseSmallPanel.ts';
import { beginGame, endGame } from './FakeGame.ts';

// This import waits until the static ones have run, so FakeGame has already added its scenes and
// registered its features when the package loads.
await import('../../src/login/packages/game.ts');

/**
 * An id is unique only within its table: the ingot and the peach both have 1. In texts such as the
 * chest's award, the middle number tells them apart, so 1:1:200 is 200 ingots and 1:5:3 is three
 * peaches.
 */
export const INGOT = 1;
export const TICKET = 9;
export const PEACH = 1;
export const STONE = 2;
export const CHEST = 3;
export const SCRAP = 4;
export const TALLY = 5;
export const SILK = 7;
export const HERO = 31;
export const DRUM = 41;
export const BELL = 42;

/**
 * `more` is spread last, so it can replace a default as well as add a field: the peach's source
 * becomes 1#2#1 instead of 0.
 */
const prop = (id: number, type: number, quality: number, more: object = {}) => ({
  id,
  type,
  quality,
  name: `prop ${id}`,
  icon: `prop${id}.png`,
  source: '0',
  ...more,
});
const relic = (id: number, starSkill: string) => ({
  id,
  starSkill,
  name: `relic ${id}`,
  quality: 4,
  image: 'relic.sk',
});
/**
 * A way skips to its own id unless `more` says otherwise, as for way 2, whose skipId is 0.
 */
const way = (id: number, more: object = {}) => ({ id, text: `way ${id}`, skipId: id, showAward: '0', ...more });

const tables = {
  currencyConfig: [
    { id: 1, currencyId: INGOT, type: 1, name: 'ingot', icon: 'ingot.png', quality: 5, source: '1#2' },
    { id: 2, currencyId: TICKET, type: 1, name: 'ticket', icon: 'ticket.png', quality: 2, source: '0' },
  ],
  propsConfig: [
    prop(SILK, 7, 4),
    prop(PEACH, 1, 2, { source: '1#2#1' }),
    prop(STONE, 7, 5, { cost: `${STONE}:5:10` }),
    prop(CHEST, 4, 3, { award: `${INGOT}:1:200#${PEACH}:5:3#${STONE}:5:1` }),
    prop(SCRAP, 13, 1),
    prop(TALLY, 6, 1),
  ],
  heroConfig: [{ id: HERO, name: 'hero', quality: 5, icon: 'hero.png' }],
  heroDebrisConfig: [{ id: HERO, name: 'hero shard', quality: 5, icon: 'hero.png', compound: `${HERO}:7:1:40` }],
  artifactConfig: [relic(DRUM, '0:1:1'), relic(BELL, '0')],
  skillConfig: [
    { id: 1, skillId: 9, lv: 1, name: 'thunder', text: 'strikes', cost: 100, cd: 3 },
    { id: 2, skillId: 1, lv: 1, name: 'rain', text: 'falls' },
  ],
  gainWayConfig: [way(1, { recommend: 1 }), way(2, { skipId: 0 }), way(3, { activityId: 12 })],
  expConfig: [1, 2, 3, 4].map((lv) => ({ id: lv, lv, exp: (lv - 1) * 100 })),
};

/** The services that have read the tables, or hold what the player owns. */
const readers = [
  ...['CurrencyConfig', 'ItemLooks', 'MaterilDataManager', 'PackService'],
  ...['PropsConfig', 'UserDataModel', 'UserLvConfig'],
];

/** The player holds peaches and one chest. */
export function beginBag(): void {
  // The tables have to be in place before the services below are set up from them.
  beginGame({ tables: tables as never });
  getInstance('UserDataModel').initConfig();
  // The goods arrive as a message to the service, not by setting its fields.
  getInstance('PropsConfig').getMsgCall({
    idNum: [
      { id: PEACH, num: 5 },
      { id: CHEST, num: 2 },
    ],
  } as never);
}
export function endBag(): void {
  endGame();
  for (const name of readers) {
    // Forgetting comes before deleting, because the instance is looked up by its name here. Left
    // in the registry, it would carry this test's tables and goods into the next.
    Message.forget(instanceArr.get(name) as Subscriber);
    instanceArr.delete(name);
  }
}
export const popups = (): BaseSmallPanel[] => getInstance('ViewControl').smallPanel.children as BaseSmallPanel[];
/** Lets time pass until pop-ups have grown in or shrunk away. */
export const settle = (): void => passTime(1000);
export function open<View extends BaseSmallPanel>(view: View): View {
  getInstance('ViewControl').addSmallPanel(view);
  // The view is returned only after its opening animation, so a test can use it at once.
  settle();
  return view;
}
/** How many of a prop the player holds. */
export const heldOf = (id: number): number => getInstance('PropsConfig').getPropsConfigByProp_id(id)?.prop_num ?? 0;
/** Returns a mock that is called at each of these events from now on. */
export function hear(event: EventId): Mock {
  const recvMsg = vi.fn();
  // Subscribers are objects with a `recvMsg` method, so the mock is wrapped in one.
  Message.add(event, { recvMsg });
  return recvMsg;
}
