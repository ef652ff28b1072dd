/** The dice board: a figure walks round sixteen tiles, as far as dice say. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  atLogin,
  book,
  type Counts,
  grant,
  itemKind,
  itemType,
  joined,
  type Pictures,
  type Player,
  pay,
  type Rows,
  refuse,
  setting,
  textEntries,
  times,
} from '../../area.ts';
import { DICE_BOARD } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { isRunning, ofRun, openRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';
import { runCurrency } from '../common/runCurrency.ts';
import { wayTo } from '../common/ways.ts';
import { way } from './ways.ts';

const [ROLL, CLAIM, BUY] = [33581, 33582, 33583] as const;
/**
 * Must equal the length of `tiles`: ROLL wraps round by this number and then looks up a row for
 * the tile.
 */
const TILES = 16;
/** The ids of the dice: of the second, the player chooses the number. */
const [ORDINARY, CHOSEN] = [7, 8] as const;
const tokens = (num: number): string => `1:${itemType.boardToken}:${num}`;

const listing = announced([
  {
    id: DICE_BOARD,
    type: ActivityCMD.BIGRISK,
    name: '大冒险',
    word: '冒险',
    sign: 'perspective-dice-six-faces-five:red',
  },
]);

// ---- the board

const kind = { plain: 1, rising: 2, event: 3 } as const;
/**
 * Only ever a `siteType`. The tile that carries it keeps the type of a rising tile and so follows
 * the same rules.
 */
const treasure = 4;

/**
 * `type` decides how ROLL treats the tile, and the number of `awards` is the number of its levels.
 */
interface Tile {
  type: number;
  /**
   * Falls back to `type` in `tileRows`.
   */
  siteType?: number;
  /** The award at each level of the tile. */
  awards: readonly string[];
}
/**
 * Has a single level and never rises. Being plain, it is the one sort of tile that gives in
 * passing.
 */
const tokenTile = (num: number): Tile => ({ type: kind.plain, awards: [tokens(num)] });
/**
 * Each count makes one level: `thingTile('3:5', 1, 2, 4)` gives one, two and then four of thing
 * `3:5`.
 */
const thingTile = (thing: string, ...counts: number[]): Tile => ({
  type: kind.rising,
  awards: counts.map((count) => times(`${thing}:1`, count)),
});
/**
 * ROLL adds this "0" to the gains like another tile's award, so it has to stay a text that
 * `joined` and `grant` accept.
 */
const eventTile: Tile = { type: kind.event, siteType: kind.event, awards: ['0'] };

/**
 * The position in this list is the place on the board, counted from 1. The levels in `diceBoard`
 * follow the same order.
 */
const tiles: readonly Tile[] = [
  tokenTile(2),
  thingTile('2:1', 20_000, 50_000, 100_000),
  tokenTile(3),
  eventTile,
  thingTile('3:5', 1, 2, 4),
  tokenTile(2),
  thingTile('103:5', 2, 4, 8),
  tokenTile(3),
  eventTile,
  thingTile('31:5', 1, 2, 3),
  tokenTile(2),
  { ...thingTile('1:1', 50, 100, 200), siteType: treasure },
  tokenTile(3),
  eventTile,
  thingTile('104:5', 1, 2, 4),
  tokenTile(2),
];
/**
 * One row for each level of each tile. Tile 2 has ids 21, 22 and 23; the first two point to their
 * successor, and the last has -1, by which ROLL knows that the tile can't rise further.
 */
const tileRows = tiles.flatMap(({ type, siteType = type, awards }, i) =>
  awards.map((award, level) => ({
    id: (i + 1) * 10 + level + 1,
    siteId: i + 1,
    type,
    siteType,
    lv: level + 1,
    nextId: level + 1 < awards.length ? (i + 1) * 10 + level + 2 : -1,
    isGive: Number(type === kind.plain),
    award,
    probability: 0,
    version: 1,
  })),
);
/**
 * Tile and level both count from 1. The lookup has no fallback, so a stored level must not go
 * beyond the tile's last one.
 */
const rowAt = (tile: number, lv: number) => tileRows.find((row) => row.siteId === tile && row.lv === lv)!;

/**
 * Starts at 1 because 0 in `diceBoard` means that no event is pending.
 */
const event = { doubled: 1, halved: 2, backToStart: 3, tokens: 4, things: 5 } as const;
/**
 * The weights add up to 100, so each can be read as a percentage. Ids follow the order and here
 * equal the types.
 */
const eventRows = [
  { type: event.doubled, probability: 30 },
  { type: event.halved, probability: 15 },
  { type: event.backToStart, probability: 10 },
  { type: event.tokens, probability: 25 },
  { type: event.things, probability: 20 },
].map((row, i) => ({ id: i + 1, num: '0', version: 1, ...row }));
const surprises = ['14:5:1', '1:1:100', '32:5:1', '3:5:3'];

// ---- the rounds

const rounds = [
  ['2:1:100000', '3:5:2', '103:5:10', '31:5:2', '32:5:5'],
  ['2:1:200000', '3:5:3', '104:5:5', '31:5:3', '14:5:3'],
  ['2:1:500000', '3:5:5', '104:5:10', '1:1:300', '13:5:3'],
] as const;
/**
 * Token counts for the five awards of each round. They are totals, not prices: claiming takes
 * nothing until the round is complete.
 */
const NEEDS = [10, 25, 45, 70, 100];
/**
 * Ids are 1 to 5, 11 to 15 and 21 to 25. As they differ between rounds, one `claimed` list can
 * hold those of several rounds.
 */
const awardRows = rounds.flatMap((awards, round) =>
  awards.map((award, i) => ({ id: round * 10 + i + 1, round: round + 1, num: NEEDS[i]!, award, version: 1 })),
);

// ---- the dice and the tokens

const iconOf = (id: number, type: number): string => `image/PropIcon/currency${type}_${id}.png`;
const thing = (currencyId: number, type: number, name: string, quality: number, intro: string) => ({
  currencyId,
  type,
  name,
  quality,
  intro,
  source: String(way.board),
  icon: iconOf(currencyId, type),
});
/**
 * Each thing needs two pictures, the full icon and the small one for currencies, both with the
 * same sign.
 */
const signs: Pictures = Object.fromEntries(
  (
    [
      [ORDINARY, itemType.die, 'perspective-dice-six-faces-five:paper'],
      [CHOSEN, itemType.die, 'perspective-dice-six-faces-six:gold'],
      [1, itemType.boardToken, 'wax-seal:red'],
    ] as const
  ).flatMap(([id, type, sign]) => [
    [iconOf(id, type), { sign }],
    [`image/PropIcon/smallIcon${type}_${id}.png`, { kind: 'currency', sign }],
  ]),
);
export const pictures: Pictures = { ...listing.pictures, ...signs };

/**
 * `activity_dmx_cost` is the price of one die, which BUY reads back through `setting`.
 */
export const rows: Rows = {
  ...listing.rows,
  activityDmxConfig: tileRows,
  activityDmxEventConfig: eventRows,
  activityDmxAwardConfig: awardRows,
  gameConfig: [{ name: 'activity_dmx_cost', value: '1:1:50' }],
  currencyConfig: [
    thing(ORDINARY, itemType.die, '普通骰子', 3, '在大冒险中投掷，走几步看运气。'),
    thing(CHOSEN, itemType.die, '如意骰子', 5, '在大冒险中投掷，点数由你选定。'),
    thing(1, itemType.boardToken, '冒险徽印', 4, '集齐后可领取大冒险的轮次奖励，活动结束后作废。'),
  ],
  gainWayConfig: [wayTo(way.board, '大冒险', { activityId: ActivityCMD.BIGRISK })],
};

/**
 * Place 0 lies before the first tile. The veteran stands one step before the end, with tiles 2 and
 * 10 at level 2; the other tiles that `i % 4 === 1` picks have a single level. His 95 tokens cover
 * the four claimed awards and fall 5 short of the last.
 */
export const diceBoard = ofRun(DICE_BOARD, ({ isVeteran }) => ({
  place: isVeteran ? 15 : 0,
  /** The levels of the tiles, in their order. */
  levels: tiles.map(({ awards }, i) => (isVeteran && i % 4 === 1 && awards.length > 1 ? 2 : 1)),
  dice: (isVeteran ? { [ORDINARY]: 10, [CHOSEN]: 3 } : {}) as Counts,
  tokens: isVeteran ? 95 : 0,
  round: 1,
  /** The ids of the claimed awards. */
  claimed: isVeteran ? [1, 2, 3, 4] : [],
  /** The event that changes the next throw; 0 for none. */
  event: 0,
}));

/**
 * A negative number takes dice away. A kind of die not yet held counts as 0.
 */
const addDice = (player: Player, id: number, num: number): void => {
  const { dice } = diceBoard(player);
  dice[id] = (dice[id] ?? 0) + num;
};
itemKind(itemType.die, {
  ids: [ORDINARY, CHOSEN],
  // Outside the run the dice count as none, even if the state still has some.
  count: (player, id) => (isRunning(player, DICE_BOARD) ? (diceBoard(player).dice[id] ?? 0) : 0),
  add: addDice,
  take: (player, id, num) => addDice(player, id, -num),
});
runCurrency(itemType.boardToken, DICE_BOARD, diceBoard, 'tokens');

/** The claimed awards by their round. */
function recordOf({ claimed }: { claimed: readonly number[] }) {
  // Filters the rows rather than the claimed list, so ids come out in row order, not in the order
  // of claiming.
  const idsOf = (round: number) => awardRows.filter((row) => row.round === round && claimed.includes(row.id));
  const lists = rounds.map((_, i) => [i + 1, idsOf(i + 1).map(({ id }) => id)] as const);
  // Rounds without a claimed award are left out. The veteran's record is a single entry, round 1
  // with "1#2#3#4".
  return textEntries(Object.fromEntries(lists.flatMap(([round, ids]) => (ids.length ? [[round, ids.join('#')]] : []))));
}

book('diceBoard', (player) => {
  const { place, levels, round, claimed } = diceBoard(player);
  return { place, levels, round, claimed };
});
atLogin(33580, (player) => {
  const { place, levels, round, tokens: propNum, dice, event: last } = diceBoard(player);
  return {
    place,
    placeLvMap: levels.map((lv, i) => ({ key: String(i + 1), value: String(lv) })),
    round,
    propNum,
    propMap: textEntries(dice),
    activityId: DICE_BOARD,
    awardRecordMap: recordOf(diceBoard(player)),
    incident: eventRows.find(({ type }) => type === last)?.id ?? 0,
  };
});

// Checks and pays first, then moves the figure, gathers the gains, lets the tile rise, and last
// applies an event met there. All gains are granted together at the end.
answer(ROLL, ({ activityNum, diceType, diceNum }, player) => {
  openRun(player, activityNum);
  const isChosen = diceType === 2;
  // Written as a negated range so that a missing number is refused too. It stands before the
  // payment, so a wrong number costs no die.
  if (isChosen && !(diceNum >= 1 && diceNum <= 6)) refuse('点数有误');
  pay(player, `${isChosen ? CHOSEN : ORDINARY}:${itemType.die}:1`);
  const my = diceBoard(player);
  const thrown = isChosen ? diceNum : player.random.between(1, 6);
  // Halving rounds up: a 5 becomes 3 and a 1 stays 1. There is thus at least one step, and
  // `way.at(-1)` below exists.
  const steps = my.event === event.doubled ? 2 * thrown : my.event === event.halved ? Math.ceil(thrown / 2) : thrown;
  // The tiles stepped on, in order and without the one left. From place 15, three steps give 16, 1
  // and 2; from place 0 the first is 1. The name hides the imported `way` within this handler.
  const way = Array.from({ length: steps }, (_, i) => ((my.place + i) % TILES) + 1);
  const place = way.at(-1)!;
  // Read before the tile rises, so the award is that of the level found on arrival.
  const landed = rowAt(place, my.levels[place - 1]!);
  // The figure gathers the tokens of all tiles that it passes, and other things only where it stops.
  const gains = way.map((tile) => rowAt(tile, 1)).flatMap(({ isGive, award }) => (isGive ? [award] : []));
  // A plain tile is already among the gains as the last one of the way; without the condition its
  // tokens would count twice.
  if (!landed.isGive) gains.push(landed.award);
  // This throw has used up the pending event. Clearing must come before a new one is stored below,
  // or that would be lost.
  Object.assign(my, { place, event: 0 });
  if (landed.nextId > 0) my.levels[place - 1]!++;

  const met =
    landed.type === kind.event ? player.random.weighted(eventRows, ({ probability }) => probability) : undefined;
  if (met?.type === event.doubled || met?.type === event.halved) my.event = met.type;
  // Changes only the stored place. The reply therefore reads `my.place`, not the tile reached.
  if (met?.type === event.backToStart) my.place = 0;
  if (met?.type === event.tokens) gains.push(tokens(10));
  if (met?.type === event.things) gains.push(player.random.pick(surprises));
  return { award: grant(player, joined(gains)), place: my.place, incident: met?.id ?? 0 };
});

answer(CLAIM, ({ activityNum, awardId }, player) => {
  openRun(player, activityNum);
  const my = diceBoard(player);
  // Awards of other rounds aren't found, even if the tokens would do. `claim` then gets no row,
  // and turning that away is left to it.
  const row = awardRows.find(({ id, round }) => id === awardId && round === my.round);
  const award = claim(player, my.claimed, row, my.tokens >= (row?.num ?? 0));
  // Taken before the round may turn, because finishing the last round empties `claimed`.
  const awardRecordMap = recordOf(my);
  const ofRound = awardRows.filter(({ round }) => round === my.round);
  if (ofRound.every(({ id }) => my.claimed.includes(id))) {
    // Takes the highest need, 100, not the sum of all five. Of 130 tokens, 30 carry over into the
    // next round.
    my.tokens -= Math.max(...ofRound.map(({ num }) => num));
    // After round 3 comes round 1 again. Only then is the list emptied, since the same ids must
    // become claimable anew.
    my.round = (my.round % rounds.length) + 1;
    if (my.round === 1) my.claimed = [];
  }
  return { award, round: my.round, awardRecordMap };
});

answer(BUY, ({ activityNum, buyNum, type }, player) => {
  openRun(player, activityNum);
  if (!Number.isInteger(buyNum) || buyNum < 1) refuse('数量有误');
  const cost = pay(player, times(setting('activity_dmx_cost'), buyNum));
  // Both dice cost the same; `type` only decides which one is granted.
  return { cost, award: grant(player, `${type === 2 ? CHOSEN : ORDINARY}:${itemType.die}:${buyNum}`) };
});
