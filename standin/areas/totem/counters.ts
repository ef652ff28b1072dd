/** Counts what players do in other areas, because totems grow by it. The client counts and reports the same. */
import { type Counts, idNums, type Player, part, rowOf, watch } from '../../area.ts';
import { dispatch } from '../daily/dispatch.ts';
import { shura } from '../secretrealm/shura.ts';

/**
 * Listens to requests of other areas and adds to one total per type of counter. A watcher gets the
 * request first and returns a function that gets the answer, so state from before the request must
 * be read in the outer function and results in the inner one.
 */
const PURPLE = 3;

/** By type of counter. */
export const totemCounts = part(
  'totemCounters',
  ({ isVeteran }): Counts => (isVeteran ? { 1: 17, 3: 64, 7: 5, 12: 3, 15: 20, 21: 4 } : {}),
);
export const counterList = (player: Player) => idNums(totemCounts(player));

function count(player: Player, type: number, num: number): void {
  const counts = totemCounts(player);
  // Zero and negative numbers change nothing, so callers may pass a failed attempt as 0.
  if (num > 0) counts[type] = (counts[type] ?? 0) + num;
}

// ---- requests that count each time

const TOWER_CHALLENGE = 20602;
const TREASURE_LAYER = 201931;
const STAR_MAP_LEVEL = 33876;
const CITY_FIGHT = 33314;
const QUICK_IDLE = 32003;
const CROSS_BOSS = 31303;
const CUP_BET = 200538;
const CHAMPIONSHIP_BET = 201808;
const everyTime = {
  1: TOWER_CHALLENGE,
  12: TREASURE_LAYER,
  13: STAR_MAP_LEVEL,
  20: CITY_FIGHT,
  21: QUICK_IDLE,
  22: CROSS_BOSS,
  23: CUP_BET,
  24: CHAMPIONSHIP_BET,
} as const;
// `Object.entries` gives the keys as text, hence `Number(type)`.
for (const [type, command] of Object.entries(everyTime))
  watch(command, (_, player) => () => count(player, Number(type), 1));

// ---- victories

const QIMEN_FIGHT = 21104;
const HERO_TRIALS_FIGHT = 21504;
const THRONE_FIGHT = 33507;
const SHURA_FIGHT = 33330;
watch(
  QIMEN_FIGHT,
  ({ winUserId }, player) =>
    () =>
      count(player, 2, Number(winUserId === player.userId)),
);
watch(
  HERO_TRIALS_FIGHT,
  (_, player) =>
    ({ award }) =>
      count(player, 5, award ? 1 : 0),
);
// The throne war sends a filled award only with the fight that wins a series, so a series counts
// once and its earlier fights don't.
watch(
  THRONE_FIGHT,
  (_, player) =>
    ({ award }) =>
      count(player, 18, award ? 1 : 0),
);

const starsOf = (player: Player): number =>
  Object.values(shura(player).stars).reduce((sum, met) => sum + met.length, 0);
watch(SHURA_FIGHT, (_, player) => {
  // Stars are compared before and after: going from 5 to 7 counts 2, and a fight without new stars
  // counts 0.
  const before = starsOf(player);
  return () => count(player, 3, starsOf(player) - before);
});

// ---- dispatches

const BOUNTY_END = 20903;
const BOUNTY_FAST = 20905;
const ONE_KEY_BOUNTY_END = 20906;

function endedBy(player: Player, ids: readonly number[]): () => void {
  // The missions are looked up before the request is handled, while those about to end are still
  // listed. A mission without a config row has quality 0 and isn't counted.
  const missions = dispatch(player).missions.filter(({ id }) => ids.includes(id));
  const good = missions.filter(({ bountyId }) => (rowOf('bountyConfig', bountyId)?.quality ?? 0) >= PURPLE);
  return () => count(player, 7, good.length);
}
watch(BOUNTY_END, ({ taskId }, player) => endedBy(player, [taskId]));
watch(BOUNTY_FAST, ({ taskId }, player) => endedBy(player, [taskId]));
// Here the ids come as one text: `4,7` becomes 4 and 7.
watch(ONE_KEY_BOUNTY_END, ({ taskId }, player) => endedBy(player, taskId.split(',').map(Number)));

// ---- draws: every thing that they give

const RECRUIT_RELIC = 31005;
const RECRUIT_CHILD = 31009;
const RECRUIT_TALISMAN = 30150;
const RECRUIT_MOUNT = 30910;

/**
 * Counts the entries, not their amounts: `1:1:5#2:1:100` gives 2.
 */
const things = (award: string | undefined): number => (award ? award.split('#').length : 0);
watch(
  RECRUIT_RELIC,
  (_, player) =>
    ({ award }) =>
      count(player, 15, things(award)),
);
// This answer is a list of keys and values, so the award has to be found first; without one, 0 is
// counted.
watch(
  RECRUIT_CHILD,
  (_, player) =>
    ({ msg }) =>
      count(player, 16, things(msg?.find(({ key }) => key === 'award')?.value)),
);
watch(
  RECRUIT_TALISMAN,
  (_, player) =>
    ({ award }) =>
      count(player, 19, things(award)),
);
watch(
  RECRUIT_MOUNT,
  (_, player) =>
    ({ award }) =>
      count(player, 25, things(award)),
);

// ---- what the client doesn't report

const ARENA_FIGHT = 20709;
watch(ARENA_FIGHT, (_, player) => () => {
  // Counting comes first, so that the pushed total includes this fight and the entry for type 11
  // exists.
  count(player, 11, 1);
  player.pushAfter(33424, { type: 11, num: totemCounts(player)[11]! });
});
