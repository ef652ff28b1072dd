/** Gifts for recruiting one hero again and again. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, type Counts, type Rows, refuse, textEntries } from '../../area.ts';
import { WISH_GIFTS } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { ofRun, openRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';
import { OrderType, sell } from '../recharge/orders.ts';
import { onRecruit } from '../recruit/heroes.ts';

const RECEIVE = 33745;

/**
 * Used for both the setting and the recruit counter, so the hero shown is the one that counts.
 */
const HERO = 501;

const listing = announced([
  { id: WISH_GIFTS, type: ActivityCMD.WISH_GIFT, name: '心愿馈赠', word: '心愿', sign: 'wrapped-heart:pink' },
]);
export const { pictures } = listing;

/**
 * `num` is how many times the hero must be recruited. `award` is free, while `superAward` is sold
 * at `topup`, at most `superAwardNum` times for each step.
 */
const steps = [
  { num: 1, award: '1:1:200#31:5:3', superAward: '1:1:300#31:5:10', topup: 30 },
  { num: 2, award: '1:1:300#32:5:1', superAward: '1:1:680#32:5:5', topup: 68 },
  { num: 5, award: '1:1:500#32:5:3', superAward: '1:1:1280#32:5:12#3:5:20', topup: 128 },
  { num: 10, award: '1:1:1000#32:5:5', superAward: '1:1:3280#32:5:30#3:5:60', topup: 328 },
].map((step, i) => ({ ...step, id: i + 1, superAwardNum: 2, version: 1 }));

export const rows: Rows = {
  ...listing.rows,
  activityWishgiftConfig: steps,
  gameConfig: [{ name: 'wishgift_hero', value: `1:${HERO}` }],
};

/** The veteran has recruited the hero twice, and claimed the award for the first time. */
const state = ofRun(WISH_GIFTS, ({ isVeteran }) => ({
  count: isVeteran ? 2 : 0,
  claimed: isVeteran ? [1] : [],
  bought: {} as Counts,
}));
// Recruits of other heroes are ignored. The count is never lowered by claiming or buying, so one
// recruit counts towards all the steps.
onRecruit((player, heroId) => {
  if (heroId === HERO) state(player).count++;
});

atLogin(1000361, (player) => ({
  count: state(player).count,
  freeAwardRecord: state(player).claimed,
  recordMap: textEntries(state(player).bought),
  activityId: WISH_GIFTS,
}));
answer(RECEIVE, ({ activityNum, awardId }, player) => {
  openRun(player, activityNum);
  const { count, claimed } = state(player);
  const row = steps.find(({ id }) => id === awardId);
  // With a count of 2, steps 1 and 2 pass and step 5 doesn't. `freeAwardRecord` is the very array
  // given to `claim`, and it is read after the claim, so an id added there is in the reply.
  return { award: claim(player, claimed, row, count >= (row?.num ?? 0)), freeAwardRecord: claimed };
});
sell(OrderType.wishGift, ({ id, activityId }, player) => {
  openRun(player, activityId);
  const row = steps.find((it) => it.id === id) ?? refuse('商品不存在');
  const { count, bought } = state(player);
  // Buying needs the same number of recruits as the free award, but not that the free award has
  // been claimed.
  if (count < row.num) refuse('招募次数不足');
  // An id that was never bought is absent from `bought` and counts as 0. With a limit of 2, the
  // third order is refused.
  if ((bought[id] ?? 0) >= row.superAwardNum) refuse('购买次数不足');
  // The purchase is counted in this callback and not while the offer is being checked, so an offer
  // alone doesn't use up the limit.
  const sold = () => {
    bought[id] = (bought[id] ?? 0) + 1;
  };
  return { topUpId: row.topup, award: row.superAward, sold };
});
