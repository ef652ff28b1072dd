/** Boards of cards with a grand prize to choose, and gifts for the number of turned cards. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import {
  answer,
  atLogin,
  daily,
  grant,
  type Player,
  pay,
  type Rows,
  refuse,
  setting,
  textEntries,
  times,
} from '../../area.ts';
import { CARD_FLOP, CARD_GIFT } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';
import { runCurrency } from '../common/runCurrency.ts';

const [CLAIM, STATE, CHOOSE, NEXT_ROUND, FLOP] = [33124, 33125, 33126, 33127, 33128] as const;

const TICKET_TYPE = 267;
const ICON = 'image/PropIcon/flipTicket.png';
/**
 * The leading 1 is the currencyId of the ticket's row below, and TICKET_TYPE sets it apart from
 * other things with the id 1.
 */
export const flipTickets = (num: number): string => `1:${TICKET_TYPE}:${num}`;

const listing = announced([
  { id: CARD_FLOP, type: ActivityCMD.LUCKYCARD, name: '幸运翻牌', word: '翻牌', sign: 'card-joker:gold' },
  { id: CARD_GIFT, type: ActivityCMD.LUCKYCARDGIFT, name: '翻牌好礼', word: '好礼', sign: 'present:red' },
]);
export const pictures = { ...listing.pictures, [ICON]: { sign: 'ticket:jade' } };

/**
 * Positions run from 1 to this number. The board's own cards are one fewer, since the chosen grand
 * prize takes the remaining place.
 */
const CARDS = 25;
/** The grand prize comes with this turned card at the latest. */
const SURE = 20;
/**
 * Also the cycle of `boardOf`; the ids of a board's cards start at 100 times its number.
 */
const BOARDS = 2;
const [GRAND, RARE, COMMON] = [1, 2, 3];
const [MOST_FOR_INGOTS, MOST_DISCOUNTED] = [10, 3];

interface Card {
  id: number;
  round: number;
  type: number;
  award: string;
}
const card = (id: number, round: number, type: number, award: string): Card & { version: number } => ({
  id,
  round,
  type,
  award,
  version: 1,
});
/** The grand prizes, each with the first round in which it is offered. */
const grandPrizes = (
  [
    ['32:5:10', 1],
    ['13:5:3', 1],
    ['1:1:1888', 1],
    ['104:5:20', 1],
    ['14:5:5', 2],
    ['32:5:20', 3],
    ['1:1:3888', 5],
  ] as const
).map(([award, round], i) => card(i + 1, round, GRAND, award));
/**
 * Equal awards are separate cards with ids of their own, so each can be turned once per round.
 */
const rare = ['31:5:3', '31:5:3', '14:5:1', '1:1:188', '32:5:1', '1:1:188'];
const common = ['2:1:20000', '3:5:1', '103:5:2', '4:5:2', '2:5:3', '104:5:1'];
/**
 * Makes 24 cards: i from 0 to 5 gives the rare ones, 6 to 23 the common ones, so that each common
 * award lies there three times. Board 1 has the ids 100 to 123 and board 2 has 200 to 223, clear
 * of the grand prizes' 1 to 7.
 */
const board = (round: number): Card[] =>
  Array.from({ length: CARDS - 1 }, (_, i) =>
    i < rare.length
      ? card(100 * round + i, round, RARE, rare[i]!)
      : card(100 * round + i, round, COMMON, common[i % common.length]!),
  );
const cards = [...grandPrizes, ...Array.from({ length: BOARDS }, (_, i) => board(i + 1)).flat()];

/**
 * For type 1, needNum counts turned cards. For type 2 it counts the type 1 gifts that are within
 * reach, so its 4 means all four of them.
 */
const gifts = (
  [
    [1, 10, '2:1:50000#3:5:2'],
    [1, 25, '31:5:2#1:1:100'],
    [1, 50, '14:5:1#1:1:200'],
    [1, 100, '32:5:3#1:1:300'],
    [2, 4, '32:5:10#13:5:2'],
  ] as const
).map(([type, needNum, award], i) => ({ id: i + 1, type, needNum, award, version: 1 }));

/**
 * The daily limits come from the constants that FLOP checks, and FLOP reads the prices back from
 * gameConfig, so what is shown and what is enforced stay together.
 */
export const rows: Rows = {
  ...listing.rows,
  activityLuckilyCardConfig: cards,
  activityLuckilyAwardConfig: gifts,
  gameConfig: [
    { name: 'luckily_pro_prop_cost', value: flipTickets(1) },
    { name: 'luckily_pro_dis_num', value: String(MOST_DISCOUNTED) },
    { name: 'luckily_pro_num', value: String(MOST_FOR_INGOTS) },
    { name: 'luckily_pro_dis_cost', value: '1:1:50' },
    { name: 'luckily_pro_cost', value: '1:1:100' },
    { name: 'luckily_pro_round_num', value: '3' },
  ],
  tipsConfig: [
    { id: 195, text: '请先选择本轮的定制大奖' },
    { id: 196, text: '本轮的牌已全部翻开' },
    { id: 197, text: '翻牌券不足' },
  ],
  currencyConfig: [
    {
      currencyId: 1,
      type: TICKET_TYPE,
      name: '翻牌券',
      quality: 4,
      intro: '在幸运翻牌中翻开一张牌，活动结束后作废。',
      source: '1501',
      icon: ICON,
    },
  ],
};

/**
 * A veteran starts with positions 1 to 19 turned, showing cards 100 to 118, and with grand prize 1
 * chosen. That leaves SURE - 19 = 1 in `turn`, which makes the grand prize certain. A `chosen` of
 * 0 means that no prize is chosen yet.
 */
const state = ofRun(CARD_FLOP, ({ isVeteran }) => ({
  tickets: isVeteran ? 10 : 0,
  round: 1,
  chosen: isVeteran ? 1 : 0,
  /** The prizes of the turned cards, by position. The veteran's next card brings the grand prize. */
  turned: (isVeteran ? Object.fromEntries(Array.from({ length: SURE - 1 }, (_, i) => [i + 1, 100 + i])) : {}) as Record<
    string,
    number
  >,
  won: [] as number[],
}));
const today = daily('cardFlop', () => ({ count: 0, discount: 0 }));
/**
 * Kept apart from the boards, so the count goes on over the rounds. The veteran's 19 agrees with
 * the cards that are already turned for him.
 */
const gift = ofRun(CARD_GIFT, ({ isVeteran }) => ({ num: isVeteran ? SURE - 1 : 0, claimed: [] as number[] }));

// Links the ticket currency to the `tickets` field of the run's state; the name has to match that
// field.
runCurrency(TICKET_TYPE, CARD_FLOP, state, 'tickets');

/** The boards take turns. */
const boardOf = (player: Player): number => ((state(player).round - 1) % BOARDS) + 1;
const roundOf = (player: Player) => ({
  number: boardOf(player),
  boutNum: state(player).round,
  ultimateAwardRecord: state(player).won.join('#'),
  luckyCardNum: state(player).tickets,
});
const flopOf = (player: Player) => ({
  ...roundOf(player),
  ...today(player),
  ultimateAward: String(state(player).chosen),
  locationAward: textEntries(state(player).turned),
  activityId: CARD_FLOP,
});
atLogin(33125, flopOf);
answer(STATE, ({ activityNum }, player) => openRun(player, activityNum) && flopOf(player));

/**
 * False while nothing is chosen, because `chosen` is then 0 and no card has that id.
 */
const isFound = (player: Player): boolean => Object.values(state(player).turned).includes(state(player).chosen);
// The choice can be changed until the grand prize is turned up. After that a change would make
// `isFound` false again and let a second grand prize come in the same round.
answer(CHOOSE, ({ activityNum, awardId }, player) => {
  openRun(player, activityNum);
  const prize = grandPrizes.find(({ id }) => id === awardId) ?? refuse('奖励不存在');
  if (isFound(player)) refuse('本轮大奖已翻出');
  if (prize.round > state(player).round) refuse('该奖励尚未解锁');
  state(player).chosen = awardId;
  return { ultimateAward: String(awardId) };
});
answer(NEXT_ROUND, ({ activityNum }, player) => {
  openRun(player, activityNum);
  if (!isFound(player)) refuse('尚未翻出本轮大奖');
  const flop = state(player);
  // Keeps the tickets and the list of grand prizes won. `chosen` has to go with the cards, so that
  // the player picks a prize again before the next card.
  Object.assign(flop, { round: flop.round + 1, chosen: 0, turned: {} });
  return roundOf(player);
});

/**
 * Expects a free position and a chosen prize, which FLOP checks. It records the card itself, so
 * that several cards of one request see each other.
 */
function turn(player: Player, position: number): string {
  const { turned, chosen, won } = state(player);
  const taken = new Set(Object.values(turned));
  const left = SURE - taken.size;
  // The first card has a chance of 1/20, the second 1/19 and so on, which makes each of the first
  // 20 cards equally likely to bring the grand prize; the 20th finds left = 1 and is certain. Once
  // the prize is taken, the first condition rules it out, also when `left` falls to zero or below.
  const isGrand = !taken.has(chosen) && (left <= 1 || player.random.next() < 1 / left);
  // Can't run empty: the board has 24 cards besides the grand prize, and that one has come by the
  // 20th turned card at the latest.
  const rest = cards.filter(({ id, round, type }) => type !== GRAND && round === boardOf(player) && !taken.has(id));
  const found = isGrand ? grandPrizes.find(({ id }) => id === chosen)! : player.random.pick(rest);
  turned[position] = found.id;
  if (isGrand) won.push(chosen);
  return found.award;
}
answer(FLOP, ({ activityNum, costType, location }, player) => {
  openRun(player, activityNum);
  // Repeated positions count once, so "3#3#7" turns and charges two cards.
  const positions = [...new Set(location.split('#').map(Number))];
  // Text that isn't a number becomes NaN and fails the range check. Card ids start at 1, so a
  // turned place is truthy.
  const isFree = (it: number): boolean => it >= 1 && it <= CARDS && !state(player).turned[it];
  if (!positions.every(isFree)) refuse('这张牌已翻开');
  if (!state(player).chosen) refuse('请先选择大奖');
  const day = today(player);
  // Fixed before the counters change, because both the price and the discount counter depend on
  // it.
  const isDiscounted = day.discount < MOST_DISCOUNTED;
  // With costType 2 one card is turned per request, ten a day. From fresh counters they cost 3 *
  // 50 + 7 * 100 = 850 in total.
  if (costType === 2 && (positions.length > 1 || day.count >= MOST_FOR_INGOTS)) refuse('元宝翻牌次数不足');
  const price = costType === 1 ? 'luckily_pro_prop_cost' : isDiscounted ? 'luckily_pro_dis_cost' : 'luckily_pro_cost';
  const cost = pay(player, times(setting(price), positions.length));
  if (costType === 2) {
    day.count++;
    if (isDiscounted) day.discount++;
  }
  // The cards are turned one after the other, and all awards go into a single grant.
  const award = grant(player, positions.map((it) => turn(player, it)).join('#'));
  gift(player).num += positions.length;
  // Read after the turning, so that the answer contains the new cards.
  const { locationAward, ultimateAwardRecord } = flopOf(player);
  return { cost, award, ...day, locationAward, ultimateAwardRecord };
});

const claimedGifts = (player: Player): string => gift(player).claimed.join('#');
atLogin(33123, (player) => ({ num: gift(player).num, awardMsg: claimedGifts(player), activityId: CARD_GIFT }));
answer(CLAIM, ({ activityNum, awardId }, player) => {
  openRun(player, activityNum);
  const { num, claimed } = gift(player);
  const row = gifts.find(({ id }) => id === awardId);
  // Counts gifts within reach, claimed or not. At 50 turned cards these are 3, at 100 they are 4,
  // which opens the gift of type 2.
  const reached = gifts.filter(({ type, needNum }) => type === 1 && num >= needNum).length;
  const award = claim(player, claimed, row, (row?.type === 2 ? reached : num) >= (row?.needNum ?? 0));
  return { award, awardMsg: claimedGifts(player) };
});
