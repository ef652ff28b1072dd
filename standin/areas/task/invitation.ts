/** Inviting friends. Only the veteran has found some. */
import {
  answer,
  type Counts,
  crowd,
  DAY,
  daily,
  grant,
  type Player,
  part,
  type Rows,
  refuse,
  startOfDay,
} from '../../area.ts';
import { claim } from '../common/deals.ts';
import { OrderType, sell } from '../recharge/orders.ts';

const INVITE_MSG = 21401;
const INVITE_GET_AWARD = 21402;
const INVITE_GET_MONTH_AWARD = 21403;
const INVITE_ADD_DAY_SHARE = 21404;
const INVITE_GET_DAY_AWARD = 21405;
const INVITE_GET_FRIST_INVITE = 21406;
const INVITE_GET_FRIST_SHARE = 21407;

/**
 * The level from which a friend counts for the first invitation and the monthly awards. The awards
 * by level have thresholds of their own.
 */
const QUALIFIED = 10;
const FIRST_INVITE = '104:7:1';
const FIRST_SHARE = '1:1:100';
const PRICE = 30;

/**
 * The id equals the number of shares needed, so tier 3 asks for three shares on the day.
 */
const dayTiers = (
  [
    [1, '2:1:10000'],
    [2, '1:1:10'],
    [3, '2:5:5'],
    [4, '1:1:20'],
  ] as const
).map(([num, award]) => ({ id: num, num, award }));
/**
 * Twelve tiers in three phases of four, with the same four awards in each phase. For i = 5 the row
 * has id 6, num 2, phase 2 and the award '2:5:30'.
 */
const monthTiers = Array.from({ length: 12 }, (_, i) => ({
  id: i + 1,
  num: (i % 4) + 1,
  phases: Math.floor(i / 4) + 1,
  award: ['1:1:50', '2:5:30', '1:1:100', '31:5:2'][i % 4]!,
}));
/**
 * The awards rise from 50 to 200 in steps of 50. `num` limits how often each level can be claimed.
 */
const levelTiers = [20, 30, 45, 60].map((lv, i) => ({ id: i + 1, lv, num: 5, award: `1:1:${50 * (i + 1)}` }));

export const rows: Rows = {
  inviteFriendDayConfig: dayTiers,
  inviteFriendMonthConfig: monthTiers,
  inviteFriendLvConfig: levelTiers,
  gameConfig: [
    { name: 'invite_friend_lv_norm', value: String(QUALIFIED) },
    { name: 'invite_friend_award', value: FIRST_INVITE },
    { name: 'share_friend_award', value: FIRST_SHARE },
    { name: 'invite_friend_top_up', value: String(PRICE) },
  ],
};

const FRIEND_LEVELS = [48, 24, 6];
/**
 * The veteran's friends are the last three of the crowd, with new accounts and levels: 48, 24 and
 * 6. They are built again on each call, and `used` remembers them by account, so the accounts must
 * stay the same from call to call. A beginner has an empty list, which makes every award that
 * needs a friend fail its condition.
 */
const friendsOf = ({ isVeteran }: Player) =>
  isVeteran ? FRIEND_LEVELS.map((lv, i) => ({ ...crowd.at(-1 - i)!, account: `invited${i + 1}`, lv })) : [];

/**
 * `used` holds the accounts spent on monthly awards, and `byLevel` how often the award of each
 * level was taken. The two don't affect each other, so one friend can count for both.
 */
const claims = part('invitations', () => ({
  firstInviteGet: 0,
  firstShareGet: 0,
  used: [] as string[],
  byLevel: {} as Counts,
}));
const today = daily('sharesToday', () => ({ shares: 0, claimed: [] as number[] }));

// `monthInviteSet` names all friends, even those below the qualifying level, and
// `monthInviteGetList` the ones already spent. The end of the month is reckoned from the clock's
// start and not from `player.now`, so it stays put while time passes.
answer(INVITE_MSG, (_, player) => {
  const { firstInviteGet, firstShareGet, used, byLevel } = claims(player);
  return {
    firstInviteGet,
    firstShareGet,
    inviteUserMap: friendsOf(player).map(({ account, userId, lv, name, sexId }) => ({
      key: account,
      value: [userId, lv, name, sexId, player.server].join(':'),
    })),
    inviteGetAwardMap: Object.entries(byLevel).map(([key, count]) => ({ key, value: String(count) })),
    monthEndTime: startOfDay(player.clock.start) + 20 * DAY,
    monthInviteSet: friendsOf(player).map(({ account }) => account),
    monthInviteGetList: used,
    dayShareNum: today(player).shares,
    dayShareGetSet: today(player).claimed.map(String),
  };
});

answer(INVITE_ADD_DAY_SHARE, (_, player) => {
  today(player).shares++;
  return {};
});
// An unknown id leaves `tier` undefined and the need at 0, so the condition holds and a refusal
// can only come from `claim`.
answer(INVITE_GET_DAY_AWARD, ({ awardId }, player) => {
  const { shares, claimed } = today(player);
  const tier = dayTiers.find(({ id }) => id === awardId);
  return { award: claim(player, claimed, tier, shares >= (tier?.num ?? 0)) };
});

/**
 * Serves both one-time awards, told apart by `mark`. Both refusals come before the mark is set, so
 * a refused call changes nothing and can be repeated later.
 */
function claimFirst(player: Player, mark: 'firstInviteGet' | 'firstShareGet', isReached: boolean, award: string) {
  if (claims(player)[mark]) refuse('奖励已领取');
  if (!isReached) refuse('条件未达成');
  claims(player)[mark] = 1;
  return { award: grant(player, award) };
}
answer(INVITE_GET_FRIST_INVITE, (_, player) =>
  claimFirst(
    player,
    'firstInviteGet',
    friendsOf(player).some(({ lv }) => lv >= QUALIFIED),
    FIRST_INVITE,
  ),
);
answer(INVITE_GET_FRIST_SHARE, (_, player) =>
  claimFirst(player, 'firstShareGet', today(player).shares > 0, FIRST_SHARE),
);
// The award of the first invitation can also be bought, without a qualified friend. It shares its
// mark with INVITE_GET_FRIST_INVITE, so having it one way closes the other. The mark is set in
// `sold`, not when the order is made out.
sell(OrderType.firstInvite, (_, player) => {
  if (claims(player).firstInviteGet) refuse('奖励已领取');
  return { topUpId: PRICE, award: FIRST_INVITE, sold: () => Object.assign(claims(player), { firstInviteGet: 1 }) };
});

// The number of friends spent picks the next tier, so the tiers can only be taken in order, each
// at the price of one qualified friend. With levels 48, 24 and 6 the veteran gets tiers 1 and 2;
// the third claim finds no friend and is refused.
answer(INVITE_GET_MONTH_AWARD, ({ awardId }, player) => {
  const { used } = claims(player);
  const tier = monthTiers[used.length];
  const friend = friendsOf(player).find(({ account, lv }) => lv >= QUALIFIED && !used.includes(account));
  if (tier?.id !== awardId || !friend) refuse('条件未达成');
  used.push(friend.account);
  return { award: grant(player, tier.award), monthInviteGetList: used };
});

answer(INVITE_GET_AWARD, ({ lv }, player) => {
  const { byLevel } = claims(player);
  const tier = levelTiers.find((it) => it.lv === lv) ?? refuse('奖励不存在');
  // A friend counts for each level he has reached, up to `num` friends. Levels 48, 24 and 6 make
  // two claims due at level 20, one each at 30 and 45, and none at 60.
  const due = Math.min(tier.num, friendsOf(player).filter((friend) => friend.lv >= lv).length);
  if ((byLevel[lv] ?? 0) >= due) refuse('条件未达成');
  byLevel[lv] = (byLevel[lv] ?? 0) + 1;
  return { award: grant(player, tier.award) };
});
