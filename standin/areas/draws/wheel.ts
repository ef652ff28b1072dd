/** Payments earn spins of a wheel with two rings: a prize, and by how much it is multiplied. */
import { spinsEarned } from '../../../src/game/draws/wheel/spins.ts';
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, crowd, elementsOf, grant, type Player, type Rows, refuse } from '../../area.ts';
import { LUCKY_WHEEL } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { role } from '../player/role.ts';
import { onPayment } from '../recharge/orders.ts';

/**
 * Payments add to a total, from which the number of spins is worked out against the thresholds,
 * less the spins used. A spin picks a prize from the set for its number, then a factor by weight,
 * and grants the product. The same counter of used spins decides both what is left and which set
 * applies. Wins are kept for the record page, where rows made from the crowd follow the player's
 * own.
 */
const [GETMSG, SPIN, RECORD] = [33118, 33119, 33120] as const;

const listing = announced([
  { id: LUCKY_WHEEL, type: ActivityCMD.LUCKYWHEEL, name: '幸运转盘', word: '转盘', sign: 'cartwheel:gold' },
]);
export const { pictures } = listing;

const thresholds = (
  [
    [6, 1],
    [30, 2],
    [98, 2],
    [198, 3],
    [328, 3],
    [648, 5],
    [1296, 8],
  ] as const
).map(([accumulationNum, num], i) => ({ id: i + 1, accumulationNum, num }));

/** The prizes get better after the third spin and after the tenth. */
const sets = [
  { min: 1, max: 3, awards: ['1:1:100', '2:1:50000', '31:5:2', '2:5:20', '1:1:60', '3:5:4', '104:5:2', '4:5:5'] },
  { min: 4, max: 10, awards: ['1:1:300', '14:5:1', '31:5:4', '104:5:4', '1:1:160', '3:5:10', '32:5:1', '103:5:5'] },
  { min: 11, max: 9999, awards: ['1:1:888', '32:5:4', '13:5:1', '14:5:2', '1:1:388', '104:5:10', '32:5:2', '31:5:8'] },
];
/**
 * Ids run on through the sets, so the first prize of the second set is 9. The 8 in the formula is
 * the length of each list: a longer list would give two prizes the same id.
 */
const prizes = sets.flatMap(({ min, max, awards }, set) =>
  awards.map((award, i) => ({ id: 8 * set + i + 1, min, max, award, version: 1 })),
);
/**
 * The weights add up to 100 and so read as percentages. On average a prize is multiplied by 1.67.
 */
const factors = [
  { add: 1, weight: 50 },
  { add: 1.5, weight: 22 },
  { add: 2, weight: 15 },
  { add: 3, weight: 8 },
  { add: 5, weight: 4 },
  { add: 10, weight: 1 },
];

export const rows: Rows = {
  ...listing.rows,
  activityTtConfig: thresholds,
  activityTtAwardConfig: prizes,
  tipsConfig: [{ id: 273, text: '转盘次数已用完' }],
};

const state = ofRun(LUCKY_WHEEL, ({ isVeteran }) => ({
  paid: isVeteran ? 36 : 0,
  used: 0,
  won: [] as { awardId: number; add: number }[],
}));
onPayment((player, price) => {
  state(player).paid += price;
});
/**
 * Worked out afresh each time instead of stored, so a payment yields its spins without any further
 * step.
 */
const turns = (player: Player): number => spinsEarned(0, state(player).paid, thresholds) - state(player).used;
const stateOf = (player: Player) => ({
  num: state(player).paid,
  turntbleNum: turns(player),
  costNum: state(player).used,
  activityId: LUCKY_WHEEL,
});

atLogin(33118, stateOf);
answer(GETMSG, ({ activityNum }, player) => openRun(player, activityNum) && stateOf(player));
answer(SPIN, ({ activityNum }, player) => {
  openRun(player, activityNum);
  const own = state(player);
  if (turns(player) <= 0) refuse('转盘次数不足');
  // The coming spin is number used + 1. After three spins the first set fails, as its max of 3 is
  // not above 3, and the second applies from spin 4. The counter must therefore rise only after
  // this pick.
  const { id, award } = player.random.pick(prizes.filter(({ min, max }) => min <= own.used + 1 && max > own.used));
  const { add } = player.random.weighted(factors, ({ weight }) => weight);
  const [thing] = elementsOf(award);
  own.used++;
  own.won.unshift({ awardId: id, add });
  // Rounding up keeps the amount whole: 5 pieces times 1.5 make 7.5 and are granted as 8.
  const finalAward = grant(player, `${thing!.id}:${thing!.type}:${Math.ceil(thing!.num * add)}`);
  return { finalAward, turntbleNum: turns(player), costNum: own.used, awardId: id, add };
});
answer(RECORD, (_request, player) => {
  const own = state(player).won.map((it) => ({ ...it, name: role(player).petName }));
  // The steps through prizes and factors depend on the index alone, so these rows stay the same at
  // each request. The first shows prize 1 with factor 3, the second prize 8 with factor 2.
  const others = crowd.slice(0, 18).map(({ name }, i) => ({
    name,
    awardId: prizes[(7 * i) % prizes.length]!.id,
    add: factors[(5 * i + 3) % factors.length]!.add,
  }));
  return { turntableRecord: own, allTurntableRecord: [...own, ...others] };
});
