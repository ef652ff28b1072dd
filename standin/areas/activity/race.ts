/** A race in spending ingots, and the packs beside it. */
import { answer, atLogin, crowd, onTime, type Player, type Rows, textEntries } from '../../area.ts';
import { powerOfPlayer } from '../arena/arena.ts';
import { type Ranked, ranking } from '../common/ranking.ts';
import { onIngotsSpent } from '../recharge/milestones.ts';
import { OrderType } from '../recharge/orders.ts';
import { mailAward } from '../social/mail.ts';
import { RACE, RACE_GIFTS } from './ids.ts';
import { titleOf } from './listing.ts';
import { pack, packShop } from './packs.ts';
import { atEndOf, isRunning, ofRun } from './runs.ts';

/**
 * Ranks the player by the ingots spent while the activity `RACE` runs, among rivals with computed
 * scores, and sells packs in the separate activity `RACE_GIFTS`. Reported spending adds to
 * `spent`, which starts anew with each run. `standings` merges that sum with the rivals' scores,
 * and the login message, the rank reply and the mail at the end all take their places from it. The
 * packs keep their own counts inside `packShop`.
 */
const [GET_RANK_MSG, BUY_GIFT] = [33170, 33173] as const;

const RIVALS = 20;

/**
 * First rank, last rank, least score and award. The order from the best rank down matters, because
 * the mail takes the first row that fits.
 */
const brackets = [
  [1, 1, 30_000, '56:5:1#20:5:1#32:5:20#13:5:3#1:1:3000'],
  [2, 3, 20_000, '32:5:10#13:5:2#14:5:2#1:1:2000'],
  [4, 10, 5000, '32:5:5#13:5:1#1:1:1000'],
  [11, 20, 1000, '31:5:5#14:5:1#1:1:500'],
  [21, 50, 0, '31:5:3#2:1:500000'],
  [51, 200, 0, '31:5:1#2:1:200000'],
] as const;

const packs = [
  pack(1, '每日助力', '1:1:20#2:1:20000', 'free', { daily: 1 }),
  { ...pack(2, '招贤礼包', '31:5:12#2:1:400000', '1:1:500', { daily: 3 }), discount: 7 },
  { ...pack(3, '养成礼包', '3:5:20#2:5:100#4:5:20', '1:1:1200', {}), discount: 8 },
  { ...pack(4, '冲榜特惠', '1:1:60#31:5:4#2:1:100000', 6, { daily: 1 }), discount: 2 },
  { ...pack(5, '登顶豪礼', '1:1:3280#32:5:10#13:5:1#14:5:2', 328, { ever: 2 }), discount: 5 },
];

export const rows: Rows = {
  activityRankTypeConfig: [
    {
      id: 1,
      type: 1,
      version: 1,
      showLv: 1,
      skipId: 3,
      image: titleOf(RACE),
      text1: '消耗元宝',
      text2: '消耗满#',
      text3: '豪掷冲榜',
      intro: '活动期间消耗元宝越多，排名越高。活动结束后按名次通过邮件发放奖励。',
    },
  ],
  activityRankConfig: brackets.map(([start, end, need, award], i) => ({
    id: i + 1,
    rankId: 1,
    start,
    end,
    award,
    num: need ? `1:${need}` : '0',
    version: 1,
  })),
  activityRankGiftConfig: packs,
};

export const race = ofRun(RACE, ({ isVeteran }) => ({ spent: isVeteran ? 15_200 : 0 }));

const rivals = crowd.slice(0, RIVALS);
function standings(player: Player) {
  // Each rival has 85% of the score before him: 36000, 30600, 26010 and so on. The veteran's
  // opening 15200 falls between the sixth rival's 15970 and the seventh's 13580. The rest of the
  // crowd scores 0.
  const scoreOf = (other: (typeof crowd)[number]) =>
    rivals.includes(other) ? Math.round(3600 * 0.85 ** rivals.indexOf(other)) * 10 : 0;
  return ranking(player, race(player).spent, scoreOf, true);
}

const written =
  (player: Player) =>
  ({ userId, name, rank, sexId, score, serverId, fashion, frameId, other }: Ranked): string => {
    // A row without `other` takes the power of the player for whom the list is written.
    const power = other?.power ?? powerOfPlayer(player);
    return [userId, name, rank, sexId, score, serverId, fashion, 0, 0, 0, frameId, 0, power, 0].join(':');
  };

const leaderOf = (player: Player) => ({
  firstMsg: standings(player).rows.slice(0, 1).map(written(player)).join(),
  activityId: RACE,
});
atLogin(33171, leaderOf);
// At midnight the client forgets who leads, so the server tells it again.
onTime(33171, (day, player) => (isRunning(player, RACE) ? [day + 5000] : []), leaderOf);

onIngotsSpent((player, num) => {
  if (!isRunning(player, RACE)) return;
  // The rank is read before the sum is added, so the message goes out only when this spending
  // brings the player to first place, not each time a leader spends more.
  const { rank } = standings(player).own;
  race(player).spent += num;
  if (rank !== 1 && standings(player).own.rank === 1) player.pushAfter(33171, leaderOf(player));
});
answer(GET_RANK_MSG, ({ activityNum: activityId }, player) => {
  const { rows: ranked, own } = standings(player);
  return { rank: own.rank, rankIntegral: own.score, rankList: ranked.map(written(player)), activityId };
});

mailAward('冲榜排名', atEndOf(RACE), (player) => {
  const { rank, score } = standings(player).own;
  // A good rank with too low a score slips to a later row: rank 2 with 15200 misses the 20000 of
  // ranks 2 to 3 and gets the award of ranks 4 to 10.
  return rank ? [brackets.find(([, last, need]) => rank <= last && need <= score)?.[3], rank] : undefined;
});

const shop = packShop(RACE_GIFTS, OrderType.rankGift, packs);
atLogin(33172, (player) => ({
  countMsg: textEntries(shop.counts(player)),
  activityId: RACE_GIFTS,
}));
answer(BUY_GIFT, ({ awardId, activityNum }, player) => {
  return shop.buy(player, activityNum, awardId);
});
