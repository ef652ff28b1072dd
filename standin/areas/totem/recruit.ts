/** The recruit board: two pools of sixteen prizes, and prizes that are hot for some days. */

import { SelfOpenId } from '../../../src/game/city/SelfOpenId.ts';
import {
  answer,
  book,
  type Counts,
  daily,
  elementsOf,
  grant,
  held,
  itemType,
  type Player,
  part,
  type Rows,
  refuse,
  rowsOf,
  textEntries,
} from '../../area.ts';
import { role } from '../player/role.ts';
import { type Means, type Price, payDraws } from '../recruit/pools.ts';
import { trickster } from '../social/people.ts';
import { hasPlayedTotems } from './pass.ts';
import { essence, highTicket, lowTicket } from './rows.ts';

const [RECRUIT, MSG] = [31024, 31025] as const;

const [LOW, HIGH] = [1, 2];
/** The `type` of a prize: what its row says, or one of the totems that are hot today. */
const [FIXED, HOT] = [1, 2];

/**
 * Awards are written id:type:number, and several are joined with "#".
 */
const fragments = (id: number, num: number): string => `${id}:${itemType.totemShard}:${num}`;
const whole = (id: number): string => `${id}:${itemType.totem}:1`;

/** The prizes clockwise from the upper left corner, with their chances in percent; "" is a hot one. */
const boards: Record<number, readonly (readonly [award: string, percent: number])[]> = {
  [LOW]: [
    [fragments(8, 2), 8],
    [essence(5), 10],
    ['2:1:20000', 10],
    [fragments(9, 2), 8],
    ['173:5:2', 8],
    [fragments(10, 2), 8],
    [essence(10), 6],
    ['1:5:10', 5],
    [fragments(11, 2), 8],
    ['2:1:50000', 4],
    [fragments(12, 2), 8],
    ['174:5:1', 4],
    [fragments(8, 5), 4],
    [essence(20), 2],
    [fragments(4, 1), 4],
    [whole(8), 3],
  ],
  [HIGH]: [
    [whole(5), 1],
    [fragments(5, 3), 9],
    [essence(20), 12],
    [fragments(1, 2), 5],
    ['174:5:2', 9],
    ['', 5],
    [fragments(6, 3), 9],
    ['175:5:1', 6],
    [fragments(2, 2), 5],
    [essence(50), 6],
    ['', 5],
    [fragments(7, 3), 9],
    ['173:5:10', 9],
    [fragments(3, 2), 5],
    ['1:5:50', 4],
    [whole(6), 1],
  ],
};

/** The totems that are hot, with the first and the last day of the cycle on which they are. */
const periods = [
  [1, 4, [1, 6]],
  [5, 7, [2, 7]],
  [8, 11, [3, 5]],
  [12, 14, [2, 4]],
] as const;
/**
 * The periods above must cover days 1 to 14 without a gap, because `hotToday` takes for granted
 * that it finds one.
 */
const CYCLE = 14;
const FULL_LUCK = 60;

const settings = {
  totem_recruit_low_cost: lowTicket(1),
  totem_recruit_high_cost: highTicket(1),
  totem_recruit_high_price: '1:1:200',
  totem_recruit_high_ten_price: '1:1:1800',
  totem_recruit_luck: String(FULL_LUCK),
};

/**
 * A prize's id is its pool times 100 plus its place, so the sixth of the high pool is 206, and the
 * sample records below count on that. The percentages of each board add up to 100, hence the
 * probabilities to 10000. A hot row holds five fragments of totem 1 just to fill its column, as
 * the draw replaces them. Only whole totems and hot prizes count as `isPrize`.
 */
export const rows: Rows = {
  totemRecruitConfig: [LOW, HIGH].flatMap((recruitType) =>
    boards[recruitType]!.map(([award, percent], i) => ({
      id: recruitType * 100 + i + 1,
      recruitType,
      type: award ? FIXED : HOT,
      award: award || fragments(1, 5),
      probability: percent * 100,
      tenProbability: percent * 100,
      isShow: i + 1,
      isPrize: Number(award.includes(`:${itemType.totem}:`) || !award),
      showProbability: `${percent}%`,
    })),
  ),
  totemRecruitDayConfig: periods.map(([dayMin, dayMax, ids], i) => ({
    id: i + 1,
    dayMin,
    dayMax,
    award: ids.map((id) => fragments(id, 5)).join('#'),
  })),
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value })),
};

/**
 * These are names of the settings above, not amounts, so a setting and its entry here must be
 * renamed together. The low pool has no price in ingots.
 */
const prices: Record<number, Price> = {
  [LOW]: { item: ['totem_recruit_low_cost'] },
  [HIGH]: {
    item: ['totem_recruit_high_cost'],
    ingots: ['totem_recruit_high_price', 'totem_recruit_high_ten_price'],
  },
};
/**
 * Indexed by the request's `recruitCost`: 1 is free, 2 ingots, 3 the item. Any other number yields
 * undefined.
 */
const means: readonly (Means | undefined)[] = [undefined, 'free', 'ingots', 'item'];

interface Drawn {
  name: string;
  awardId: number;
  award: string;
}
/**
 * With 38 luck in the high pool, the 22nd draw from there brings the count to 60 and is the
 * certain one.
 */
export const totemDraws = part('totemRecruit', (player) => ({
  freeTime: 0,
  lucky: (hasPlayedTotems(player) ? { [LOW]: 12, [HIGH]: 38 } : { [LOW]: 0, [HIGH]: 0 }) as Counts,
  records: {
    [LOW]: [{ name: trickster.name, awardId: 116, award: whole(8) }],
    [HIGH]: [
      { name: '云中君', awardId: 201, award: whole(5) },
      { name: trickster.name, awardId: 206, award: fragments(1, 5) },
    ],
  } as Record<number, Drawn[]>,
}));
/**
 * Counts the draws paid with ingots today, not the ingots spent: ten draws at once add 10.
 */
const today = daily('totemRecruitToday', () => ({ gold: 0 }));

function hotToday(player: Player): string[] {
  const opens = rowsOf('systemOpenConfig').find(({ type }) => type === SelfOpenId.TTZL)?.day ?? 0;
  // The day after the opening day is day 1 of the cycle. Since % keeps the sign of a negative
  // number, the cycle is added and the remainder taken again. If the totems open on day 10, server
  // day 16 gives 5 and so cycle day 6, when totems 2 and 7 are hot, and server day 10 gives -1,
  // then 13, and so day 14.
  const day = ((((player.serverDay - opens - 1) % CYCLE) + CYCLE) % CYCLE) + 1;
  const [, , ids] = periods.find(([from, to]) => from <= day && day <= to)!;
  return ids.map((id) => fragments(id, 5));
}

answer(MSG, (_, player) => {
  const { freeTime, lucky, records } = totemDraws(player);
  return {
    freeTimeMap: textEntries({ [HIGH]: freeTime }),
    luckyValueMap: textEntries(lucky),
    goldCountMap: textEntries({ [HIGH]: today(player).gold }),
    lowRecruitRecord: records[LOW]!,
    highRecruitRecord: records[HIGH]!,
  };
});

answer(RECRUIT, ({ recruitType, recruitNum, recruitCost }, player) => {
  const [price, board] = [prices[recruitType], totemDraws(player)];
  if (!price || (recruitType === LOW && means[recruitCost] === 'free')) refuse('召唤方式有误');
  const cost = payDraws(player, price!, recruitNum, means[recruitCost], board);
  // Comes after `payDraws`, so that draws which could not be paid are not counted.
  if (means[recruitCost] === 'ingots') today(player).gold += recruitNum;
  const pool = rowsOf('totemRecruitConfig').filter((row) => row.recruitType === recruitType);
  // Only rows that hold a whole totem can be the certain prize. Hot rows don't qualify, because
  // their award is in fragments.
  const totems = pool.filter(({ award }) => award.includes(`:${itemType.totem}:`));
  const lacking = totems.filter(({ award }) => elementsOf(award).every(({ id, type }) => !held(player, id, type)));
  // A totem that the player owns would come as fragments, so full luck brings one that he lacks.
  const certain = lacking.length ? lacking : totems;
  const drawn = Array.from({ length: recruitNum }, () => {
    // The count wraps to 0 on the draw that would make it 60, and that same 0 selects the certain
    // list in the weighted pick below. So 59 becomes 0 and brings a totem, and the count has
    // started anew. A totem won by chance before that leaves the count as it is. Each draw of a
    // batch moves it by one, so the certain one can fall in the middle of ten.
    const luck = ((board.lucky[recruitType] ?? 0) + 1) % FULL_LUCK;
    board.lucky[recruitType] = luck;
    // The weights need not add up to 10000: in the high pool the two whole totems have 100 each,
    // so a certain draw takes either with equal chance while the player lacks both.
    const row = player.random.weighted(luck ? pool : certain, ({ probability }) => probability);
    return { row, award: row.type === HOT ? player.random.pick(hotToday(player)) : row.award };
  });
  // Notes the prize as it was drawn, whereas `award` in the answer is what `grant` returns for the
  // whole batch.
  const recruitRecord = drawn
    .filter(({ row }) => row.isPrize)
    .map(({ row, award }) => ({ name: role(player).petName, awardId: row.id, award }));
  board.records[recruitType]!.push(...recruitRecord);
  const award = grant(player, drawn.map((it) => it.award).join('#'));
  return { freeTime: board.freeTime, cost, award, recruitRecord };
});

// The luck is spread into a new object, so later draws don't change what was booked.
book('totemRecruit', (player) => ({ lucky: { ...totemDraws(player).lucky }, gold: today(player).gold }));
