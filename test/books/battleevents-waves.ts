/*
 * Describes the first running event as three records: progress and lineup, the day's best with its
 * award flags, and the backers.
 */
import { idsIn } from '../../src/core/parse.ts';
import { getInstance, getInstance2 } from '../../src/core/registry.ts';
import { ActivityCMD } from '../../src/ui/activity/ActivityCMD.ts';
import type { ClientBooks } from '../support/books.ts';

export const books: ClientBooks = {
  waves() {
    const [id] = getInstance('AllActivityService').getRunningIds(ActivityCMD.XIANJIEMIZONG);
    const event = getInstance2('XianJieMiZongService');
    const state = id && event.stateOf(id);
    if (!state) return [];
    // An event with state that isn't told yet gives undefined, which keeps it apart from the empty
    // array for no event.
    if (!event.isTold(id)) return undefined;
    // Two maxima are easy to mix up: the first record's best is allMaxNum, the second's is
    // todayMaxNum.
    const { bsnum: won, allMaxNum: allMax, todayMaxNum: best, bsawrdmsg, deployModel, apFriendMsg } = state;
    const claimed = idsIn(bsawrdmsg);
    return [
      { won, best: allMax, claimed, lineup: deployModel?.formationMsg ?? '' },
      { best, hasDayAward: state.iscangetdayaward, isBackerAwardClaimed: state.iscangetzzaward },
      { backers: state.zzmsg.map(({ userId }) => userId), accepted: state.tyZzNum, asked: apFriendMsg.length },
    ];
  },
};
