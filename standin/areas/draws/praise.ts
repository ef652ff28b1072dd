/** Rounds of ten prizes, which are drawn one after the other at rising prices. */
import { fits, offeredIn, type PraisePrize, place } from '../../../src/game/draws/praise/offered.ts';
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, type Counts, grant, type Player, pay, type Rows, refuse, textEntries } from '../../area.ts';
import { PRAISE_DRAW } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { runCurrency } from '../common/runCurrency.ts';

/**
 * A board maps places to prize ids, and a draw takes one of the places still open, weighted by the
 * prize that lies there. The player may swap the prizes on the best places until these are drawn.
 * Drawing the ultimate place allows the next round, and `drawn` carries over so that ultimate
 * prizes run out across rounds. Once they have all run out, a reset clears the counts and returns
 * to round 1.
 */
const [MSG, GENGHUAN, CHOUQU, NEXTVER, RESET] = [33135, 33136, 33137, 33138, 33139] as const;

const TICKET_TYPE = 268;
const TICKET_ICON = 'image/PropIcon/praiseTicket.png';
/** For other areas' awards. */
export const praiseTickets = (num: number): string => `1:${TICKET_TYPE}:${num}`;

const listing = announced([
  { id: PRAISE_DRAW, type: ActivityCMD.LUCKYPRAISE, name: '幸运点赞', word: '点赞', sign: 'thumb-up:gold' },
]);
export const pictures = { ...listing.pictures, [TICKET_ICON]: { sign: 'thumb-up:gold' } };

/**
 * `num` limits how often a prize can be drawn, but isLeft heeds it for ultimate prizes only.
 * `recruit` is the weight in the draw, so an ultimate prize is four times less likely than any
 * other single one.
 */
const prize = (id: number, at: number, award: string, num = 1, isStage = 0): PraisePrize => ({
  id,
  award,
  num,
  recruit: at === place.ultimate ? 5 : 20,
  place: at,
  isStage,
  version: 1,
});
/**
 * The first two prizes may each be drawn twice, the next two once. The last group spreads over
 * places 4 to 10 and then wraps, so prize 38 is on place 4 again.
 */
const prizes = [
  ...['32:5:40', '1:1:5888', '13:5:10', '104:5:50'].map((award, i) => prize(i + 1, 1, award, i < 2 ? 2 : 1)),
  ...['32:5:10', '14:5:3', '1:1:888'].map((award, i) => prize(i + 11, 2, award)),
  prize(14, 2, '13:5:3', 1, 2),
  ...['31:5:10', '104:5:8', '1:1:588'].map((award, i) => prize(i + 21, 3, award)),
  ...['3:5:5', '2:5:20', '1:1:60', '103:5:2', '4:5:5', '31:5:1', '2:1:50000', '1:5:30', '61:5:3', '104:5:1'].map(
    (award, i) => prize(i + 31, 4 + (i % 7), award),
  ),
];
/** "version:id" of a prize that is only on offer in the round that its row names. */
const STAGED = '1:14';
/**
 * The price by how many draws the round has already seen. A full round costs 35 tickets, and the
 * veteran's tenth draw costs 8 of his 50.
 */
const PRICES = [1, 1, 2, 2, 3, 3, 4, 5, 6, 8];

export const rows: Rows = {
  ...listing.rows,
  activityLizanConfig: prizes,
  activityLizanCostConfig: PRICES.map((num, i) => ({ id: i + 1, num: i + 1, cost: praiseTickets(num), version: 1 })),
  gameConfig: [
    { name: 'lizan_cost', value: praiseTickets(1) },
    { name: 'luckily_pro_random', value: STAGED },
  ],
  currencyConfig: [
    {
      currencyId: 1,
      type: TICKET_TYPE,
      name: '点赞券',
      quality: 4,
      intro: '幸运点赞所需，活动结束后作废。',
      source: '1501',
      icon: TICKET_ICON,
    },
  ],
  tipsConfig: [
    { id: 189, text: '本轮奖励已全部抽完，自动进入下一轮' },
    { id: 291, text: '终极大奖已全部抽完，重新回到第一轮' },
  ],
};

interface Board {
  tickets: number;
  round: number;
  /** The prize on each place. */
  placed: Counts;
  drawnPlaces: number[];
  /** How often each prize was drawn. */
  drawn: Counts;
}
/**
 * Prizes of lower places do not run out, so they can return round after round.
 */
const isLeft = ({ drawn }: Pick<Board, 'drawn'>, { id, num, place: at }: PraisePrize): boolean =>
  at !== place.ultimate || (drawn[id] ?? 0) < num;

/** The prizes of a new board. On the best three places lie the first that are on offer, until the player chooses. */
function laidOut(round: number, drawn: Counts): Counts {
  const onOffer = offeredIn(round, prizes, STAGED).filter((it) => isLeft({ drawn }, it));
  // The places after the grand one share a single pool, whatever `place` their rows name.
  const ordinary = onOffer.filter((it) => it.place > place.grand);
  const placed: Counts = {};
  for (let at = 1; at <= place.last; at++) {
    const fitting = at > place.grand ? ordinary : onOffer.filter((it) => fits(it, at));
    // The round shifts the pick, so the same place shows something else next time: in a pool of
    // ten, place 5 takes index 8 in round 1 and index 1 in round 2. The best places take the first
    // fitting prize and fail if there is none, so an ultimate prize must be left whenever a board
    // is laid out.
    placed[at] = fitting[at > place.grand ? (at + 3 * round) % ordinary.length : 0]!.id;
  }
  return placed;
}

/** The veteran is one draw away from the next round. */
const state = ofRun(
  PRAISE_DRAW,
  ({ isVeteran }): Board => ({
    tickets: isVeteran ? 50 : 0,
    round: 1,
    placed: laidOut(1, {}),
    drawnPlaces: isVeteran ? [4, 7, 2, 9, 5, 10, 3, 6, 8] : [],
    drawn: {},
  }),
);
runCurrency(TICKET_TYPE, PRAISE_DRAW, state, 'tickets');

const boardOf = ({ round, placed }: Board) => ({ number: round, optionalAward: textEntries(placed) });
function stateOf(player: Player) {
  const own = state(player);
  return {
    ...boardOf(own),
    optionalAwardNum: textEntries(own.drawn),
    location: own.drawnPlaces.join('#'),
    extractNum: own.drawnPlaces.length,
    lizanNum: own.tickets,
    activityId: PRAISE_DRAW,
  };
}
atLogin(33135, stateOf);
answer(MSG, ({ activityNum }, player) => openRun(player, activityNum) && stateOf(player));

answer(GENGHUAN, ({ activityNum, location, awardId }, player) => {
  openRun(player, activityNum);
  const own = state(player);
  const wanted = offeredIn(own.round, prizes, STAGED).find(({ id }) => id === awardId);
  // Only the best places can be changed, and only to a prize that is on offer this round and fits
  // the place.
  if (!wanted || location > place.grand || !fits(wanted, location)) refuse('奖励不存在');
  // A drawn place stays as it is, since its prize has been handed out.
  if (own.drawnPlaces.includes(location) || !isLeft(own, wanted)) refuse('奖励已抽完');
  own.placed[location] = awardId;
  return { optionalAward: boardOf(own).optionalAward };
});

answer(CHOUQU, ({ activityNum }, player) => {
  openRun(player, activityNum);
  const own = state(player);
  // Object keys are strings, while `drawnPlaces` holds numbers, so without the conversion no place
  // would count as drawn.
  const places = Object.keys(own.placed)
    .map(Number)
    .filter((at) => !own.drawnPlaces.includes(at));
  if (!places.length) refuse('本轮奖励已全部抽完');
  // With three places drawn, the fourth draw costs PRICES[3], which is 2 tickets.
  const cost = pay(player, praiseTickets(PRICES[own.drawnPlaces.length] ?? 1));
  const prizeAt = (at: number) => prizes.find(({ id }) => id === own.placed[at])!;
  // The weights come from the prizes that lie there now. With an ultimate prize and nine others
  // open, the ultimate one has 5 of 185, about 2.7 percent, and its share grows as the others are
  // drawn.
  const at = player.random.weighted(places, (it) => prizeAt(it).recruit);
  const won = prizeAt(at);
  own.drawnPlaces.push(at);
  own.drawn[won.id] = (own.drawn[won.id] ?? 0) + 1;
  return {
    cost,
    award: grant(player, won.award),
    location: own.drawnPlaces.join('#'),
    extractNum: own.drawnPlaces.length,
    optionalAwardNum: textEntries(own.drawn),
  };
});

function begin(own: Board, round: number) {
  // The new board is laid out from `drawn` as it stands, so used up ultimate prizes stay off it.
  // Only the drawn places are cleared here, not the counts.
  Object.assign(own, { round, placed: laidOut(round, own.drawn), drawnPlaces: [] });
  return boardOf(own);
}
const isUsedUp = (own: Board): boolean => !prizes.some((it) => it.place === place.ultimate && isLeft(own, it));

answer(NEXTVER, ({ activityNum }, player) => {
  openRun(player, activityNum);
  const own = state(player);
  // The rest of the board need not be drawn: the ultimate place alone opens the next round. If no
  // ultimate prize is left, only the reset leads on.
  if (!own.drawnPlaces.includes(place.ultimate) || isUsedUp(own)) refuse('还不能进入下一轮');
  return begin(own, own.round + 1);
});
answer(RESET, ({ activityNum }, player) => {
  openRun(player, activityNum);
  const own = state(player);
  if (!isUsedUp(own)) refuse('终极大奖还没有抽完');
  // This has to come before begin, which would otherwise find no ultimate prize for the new board.
  own.drawn = {};
  return begin(own, 1);
});
