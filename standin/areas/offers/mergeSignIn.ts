/** A gift for each day after a merge of servers. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, atLogin, type Rows } from '../../area.ts';
import { MERGE_SIGN_IN } from '../activity/ids.ts';
import { announced } from '../activity/listing.ts';
import { dayOfRun, ofRun } from '../activity/runs.ts';
import { claim } from '../common/deals.ts';
import { storeCoins } from './treasureStore.ts';

const CLAIM = 31874;

const listing = announced([
  {
    id: MERGE_SIGN_IN,
    type: ActivityCMD.SERVER_INTEGRATE_SIGN,
    name: '合服签到',
    word: '合服',
    sign: 'linked-rings:gold',
    daysAgo: 2,
  },
]);
export const { pictures } = listing;

/**
 * Id and day are the same number, from 1 to 7. The first three gifts have type 1 and the last four
 * type 2.
 */
const gifts = [
  '1:1:100#2:1:50000',
  `31:5:2#${storeCoins(500)}`,
  '1:1:150#3:5:5',
  `32:5:1#${storeCoins(700)}`,
  '1:1:200#103:5:10',
  `31:5:5#${storeCoins(900)}`,
  '32:5:3#1:1:500',
].map((award, i) => ({ id: i + 1, type: i < 3 ? 1 : 2, day: i + 1, award, version: 1 }));

export const rows: Rows = { ...listing.rows, activityMergeSignConfig: gifts };

/**
 * Every player starts with the first gift marked as claimed, not just the veteran.
 */
const state = ofRun(MERGE_SIGN_IN, () => ({ claimed: [1] }));

atLogin(31873, (player) => ({ mergeSignAward: state(player).claimed.join('#'), activityId: MERGE_SIGN_IN }));
answer(CLAIM, ({ activityNum, awardId }, player) => {
  const day = dayOfRun(player, activityNum);
  const gift = gifts.find(({ id }) => id === awardId);
  // The comparison is >=, so gifts of earlier days can still be claimed: on day 3, ids 1 to 3 are
  // reached. For an unknown id the needed day falls back to 0, and it is left to claim to deal
  // with the undefined gift.
  const award = claim(player, state(player).claimed, gift, day >= (gift?.day ?? 0));
  return { award, mergeSignAward: state(player).claimed.join('#') };
});
