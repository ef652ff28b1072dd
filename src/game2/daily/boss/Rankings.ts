import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { RankPages } from '../../../game/common/RankPages.ts';
import type { RankActivityChallengeInfo, Replies, Requests } from '../../../schema/types.ts';

const RANK = 31404;
const RANK_BOSS = 31405;

export interface Ranking {
  pages: RankPages<RankActivityChallengeInfo>;
  /** The player's rank; 0 for none. */
  rank: number;
  /** How many players are ranked; 0 if the server doesn't tell. */
  count: number;
}
const NONE: Ranking = { pages: new RankPages(), rank: 0, count: 0 };

/** The rankings of each activity: by all points, and by those against one boss. */
export class Rankings {
  readonly #state = playerData(() => ({ rankings: {} as Record<string, Ranking> }));

  total(activityId: number): Ranking {
    return this.#state.rankings[activityId] ?? NONE;
  }
  ofBoss(activityId: number, areaId: number): Ranking {
    return this.#state.rankings[`${activityId}:${areaId}`] ?? NONE;
  }

  /** Asks for a page of the total ranking, from 1 on. */
  getRankMsg(activityNum: number, pageNum = 1): void {
    SocketControl.fetch(RANK, this.RankMsgCall, this, { pageNum, activityNum });
  }
  RankMsgCall({ rank, myRank, rankNum }: Replies[typeof RANK], { activityNum, pageNum }: Requests[typeof RANK]): void {
    const pages = this.total(activityNum).pages.with(pageNum, rank);
    this.#state.rankings[activityNum] = { pages, rank: myRank, count: rankNum };
    Message.send(MsgCMD.CHALLENGE_TRIAL_RANK_GET_MSG);
  }

  /** Asks for the player's new rank, even if a page is still on its way. `done` is also called if that fails. */
  refresh(activityNum: number, done: () => void): void {
    const told = (reply: Replies[typeof RANK], request: Requests[typeof RANK]): void => {
      this.RankMsgCall(reply, request);
      done();
    };
    SocketControl.sendChoice(RANK, { pageNum: 1, activityNum }, told, done, done);
  }

  getNowRankMsg(activityNum: number, areaId: number, pageNum = 1): void {
    SocketControl.sendChoice(RANK_BOSS, { activityNum, areaId, pageNum }, this.nowRankMsgCall, this);
  }
  nowRankMsgCall(
    { rank, myRank }: Replies[typeof RANK_BOSS],
    { activityNum, areaId, pageNum }: Requests[typeof RANK_BOSS],
  ): void {
    const pages = this.ofBoss(activityNum, areaId).pages.with(pageNum, rank);
    this.#state.rankings[`${activityNum}:${areaId}`] = { pages, rank: myRank, count: 0 };
    Message.send(MsgCMD.CHALLENGE_TRIAL_NOW_RANK_GET_MSG);
  }
}
