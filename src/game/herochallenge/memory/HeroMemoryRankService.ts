/*
 * Fetches the damage ranking page by page and answers questions about it from what has arrived.
 * Pages and the player's rank are kept by activity id, while his damage goes into the state of
 * HeroMemoryService. The getters read the run on view and give empty values until `getRankCall`
 * has stored a reply.
 */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { AttackCityRankInfo, Replies, Requests } from '../../../schema/types.ts';
import { RankPages } from '../../common/RankPages.ts';

const GET_RANK_MSG = 33900;

const memory = () => getInstance('HeroMemoryService');

/** The ranking by damage in the dream. */
export class HeroMemoryRankService {
  readonly #rankings = new Map<number, RankPages<AttackCityRankInfo>>();
  readonly #ranks = new Map<number, number>();

  /** Asks for a page of the ranking, from 1 on. */
  getRank(pageNum = 1): void {
    const { memoryId: activityNum } = memory();
    if (activityNum) SocketControl.fetch(GET_RANK_MSG, this.getRankCall, this, { pageNum, activityNum });
  }
  getRankCall(
    { userRankMsg, userRank, rankIntegral }: Replies[typeof GET_RANK_MSG],
    { pageNum, activityNum }: Requests[typeof GET_RANK_MSG],
  ): void {
    // Filed under the id from the request, not the current `memoryId`, so a late reply still
    // reaches its own run.
    const ranking = this.#rankings.get(activityNum) ?? new RankPages();
    this.#rankings.set(activityNum, ranking.with(pageNum, userRankMsg));
    if (userRank) this.#ranks.set(activityNum, userRank);
    // `change` sends a message at once, so the pages and rank are stored before it. A total of 0
    // leaves the known `harm` as it is.
    if (rankIntegral) memory().change(activityNum, { harm: rankIntegral });
    Message.send(MsgCMD.DREAMWITHROB_GET_RANK);
  }

  getRankArr(): RankPages<AttackCityRankInfo> {
    return this.#rankings.get(memory().memoryId) ?? new RankPages();
  }
  getRankMsgByRank(rank: number): AttackCityRankInfo | undefined {
    return this.getRankArr().rows.find((row) => row.rank === rank);
  }
  /** The player's rank; 0 if he has none. */
  getMyRankNumber(): number {
    const { memoryId, state } = memory();
    return state.harm ? (this.#ranks.get(memoryId) ?? 0) : 0;
  }
  /** The award for the player's rank. If several rows hold that rank, the last one counts. */
  getMyRankAwardStr(): string {
    const rank = this.getMyRankNumber();
    // With rows for ranks 1 to 3 and 3 to 10, rank 3 gets the award of the second.
    return Table.getAll('dreamFinalRank').findLast(({ min, max }) => min <= rank && rank <= max)?.award ?? '';
  }
}
register('HeroMemoryRankService', HeroMemoryRankService);
