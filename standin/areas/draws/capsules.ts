/** A capsule machine with one stock for the whole server. Every three hours other prizes are put into it. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  atFirst,
  atLogin,
  type Counts,
  grant,
  HOUR,
  MINUTE,
  type Player,
  pay,
  Random,
  type Rows,
  refuse,
  startOfDay,
} from '../../area.ts';
import { CAPSULE } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { role } from '../player/role.ts';

const [STATE, DRAW, REFRESH] = [33110, 33111, 33112] as const;

const COIN = 63;
/**
 * Shared by the coin's row and the picture table, so that the icon's path has a picture under the
 * same key.
 */
const COIN_ICON = 'image/PropIcon/capsuleCoin.png';
/** For other areas' awards. */
export const capsuleCoins = (num: number): string => `${COIN}:5:${num}`;

const listing = announced([
  { id: CAPSULE, type: ActivityCMD.LUCKYCAPSULE, name: '幸运扭蛋', word: '扭蛋', sign: 'vending-machine:red' },
]);
export const pictures = { ...listing.pictures, [COIN_ICON]: { sign: 'token:gold' } };

/**
 * Cuts a day into eight slots, counted from the start of the day.
 */
const POOL_LASTS = 3 * HOUR;
/** How many capsules of each prize a pool has; the first three prizes are announced. */
const STOCK = [1, 2, 5, 8, 10, 12, 14, 16, 20, 24, 28, 32];
/**
 * The order matters: an award's index picks its number of capsules from STOCK and becomes its
 * type. A pool therefore needs twelve awards, the rarest first.
 */
const pools = [
  [
    '32:5:30',
    '13:5:5',
    '1:1:1888',
    '32:5:2',
    '14:5:1',
    '31:5:3',
    '104:5:2',
    '3:5:5',
    '1:1:60',
    '4:5:3',
    '2:5:10',
    '2:1:20000',
  ],
  [
    '104:5:30',
    '14:5:8',
    '32:5:10',
    '13:5:1',
    '31:5:3',
    '1:1:120',
    '103:5:3',
    '3:5:4',
    '61:5:3',
    '4:5:3',
    '1:5:20',
    '2:1:20000',
  ],
  [
    '1:1:5888',
    '32:5:15',
    '13:5:3',
    '14:5:1',
    '104:5:3',
    '31:5:2',
    '3:5:6',
    '1:1:80',
    '103:5:2',
    '2:5:10',
    '4:5:2',
    '2:1:30000',
  ],
];
/**
 * The ids run 4001 to 4012, 4021 to 4032 and 4041 to 4052; the stride of 20 leaves room between
 * pools of twelve. They serve as keys of the player's own draws and as seeds in `stock`.
 */
const prizes = pools.flatMap((awards, pool) =>
  awards.map((award, i) => ({
    id: 4000 + 20 * pool + i + 1,
    type: i + 1,
    award,
    num: STOCK[i]!,
    luckilyCapsuleVersion: pool + 1,
    version: 1,
  })),
);

export const rows: Rows = {
  ...listing.rows,
  propsConfig: [
    {
      id: COIN,
      name: '扭蛋币',
      type: 20,
      quality: 4,
      icon: COIN_ICON,
      source: '1501',
      award: '0',
      cost: '0',
      intro: '投入扭蛋机，便能开启一枚幸运扭蛋。',
    },
  ],
  gameConfig: [
    { name: 'activity_luckily_cost', value: capsuleCoins(1) },
    { name: 'luckily_capsule_refresh_cooling', value: '5' },
    { name: 'luckily_capsule_refresh', value: '3' },
  ],
  activityCapsuleConfig: prizes,
};

atFirst((player) => player.isVeteran && grant(player, capsuleCoins(30)));
/** What the player himself has drawn from the pool that began at `began`. */
const state = ofRun(CAPSULE, () => ({ began: 0, drawn: {} as Counts }));

/**
 * At 10:30 the slot is floor(10.5 / 3) = 3, so the pool began at 9:00 and has number 1 + 3 % 3 =
 * 1. Over a day the numbers go 1, 2, 3, 1, 2, 3, 1, 2, and the next day starts with 1 again.
 */
const slotOf = ({ now }: Player): number => Math.floor((now - startOfDay(now)) / POOL_LASTS);
const poolStart = (player: Player): number => startOfDay(player.now) + slotOf(player) * POOL_LASTS;
const poolNumber = (player: Player): number => 1 + (slotOf(player) % pools.length);
/**
 * Returns the live record, so a caller that adds to it changes the player's state. The reset
 * happens lazily, on the first look after a pool has changed; `began` starts at 0 so that the
 * first look sets it too.
 */
function ownDraws(player: Player): Counts {
  const own = state(player);
  if (own.began !== poolStart(player)) Object.assign(own, { began: poolStart(player), drawn: {} });
  return own.drawn;
}

/** What the pool still holds. Others draw all the time, but leave the two rarest prizes to the player. */
function stock(player: Player): { prize: (typeof prizes)[number]; drawn: number; left: number }[] {
  const own = ownDraws(player);
  const began = poolStart(player);
  // Runs from 0 to 17 within a pool, which bounds what the others can take: at most 0.1 + 0.03 *
  // 17 = 0.61 of a prize's capsules.
  const steps = Math.floor((player.now - began) / (10 * MINUTE));
  return prizes
    .filter((it) => it.luckilyCapsuleVersion === poolNumber(player))
    .map((prize) => {
      // The seed consists of the pool's start and the prize, so each call finds the same pace and
      // the others' share grows with time instead of jumping about. A fresh random number here
      // would make capsules come back.
      const chance = new Random(`capsules ${began} ${prize.id}`).next();
      // With 32 capsules and a chance of 0.5, an hour gives 6 steps and floor(32 * (0.1 + 0.09)) =
      // 6 taken.
      const taken = prize.type <= 2 ? 0 : Math.floor(prize.num * (0.1 + 0.03 * steps * chance));
      // The others' share goes on growing after the player has drawn, so the sum can pass the
      // stock; the limit keeps `left` from going below zero.
      const drawn = Math.min(prize.num, taken + (own[prize.id] ?? 0));
      return { prize, drawn, left: prize.num - drawn };
    });
}
/**
 * Prizes of which nothing is drawn yet are left out of the record.
 */
const poolState = (player: Player) => ({
  awardPondTime: poolStart(player),
  awardPondNumber: poolNumber(player),
  awardRecord: stock(player).flatMap(({ prize, drawn }) => (drawn ? [{ id: prize.id, num: drawn }] : [])),
});

atLogin(33110, (player) => ({ ...poolState(player), activityId: CAPSULE }));
answer(STATE, ({ activityNum }, player) => openRun(player, activityNum) && poolState(player));
answer(REFRESH, ({ activityNum }, player) => openRun(player, activityNum) && poolState(player));

answer(DRAW, ({ activityNum, outNum }, player) => {
  openRun(player, activityNum);
  // Checked before payment, so that a refused draw costs nothing and there is a capsule for each
  // turn of the loop below.
  const left = stock(player).reduce((sum, it) => sum + it.left, 0);
  if (outNum < 1 || outNum > 10 || outNum > left) refuse('扭蛋数量不足');
  const cost = pay(player, capsuleCoins(outNum));
  // The same record that `stock` reads, so the counts written in the loop affect the next capsule.
  const own = ownDraws(player);
  const won = Array.from({ length: outNum }, () => {
    // The stock is computed anew for each capsule, because the one just drawn has to be gone. The
    // weight is the number left, as if one reached into the real heap: a prize with 5 of 100
    // remaining capsules has a chance of 5%.
    const { prize } = player.random.weighted(stock(player), (it) => it.left);
    own[prize.id] = (own[prize.id] ?? 0) + 1;
    return prize;
  });
  // The ids stand in the order of drawing, and a prize that was drawn twice appears twice.
  player.pushAfter(888997, { name: role(player).petName, awardData: won.map(({ id }) => id).join('#') });
  return { cost, award: grant(player, won.map(({ award }) => award).join('#')) };
});
