/** Who has climbed highest in a tower. `RANK_HERO` tells of every page that comes. */
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { AttackCityRankInfo, Replies, Requests } from '../../../schema/types.ts';
import { rowsOfBoard } from '../../arena/rank/entries.ts';
import { RankPages } from '../../common/RankPages.ts';
import { ownEntry, type RankEntry } from '../../common/rankRow.ts';
import { BabelConfig } from '../tables.ts';
import { ALL_CLEARED, type CampType } from '../towers.ts';

const GET_PAGE = 33689;

export interface Ranking {
  readonly isTold: boolean;
  /** Asks for a page. Page 1 begins the list anew. */
  getRankMsg(pageNum: number): void;
  /** The rows that have come, the player's own row, and the page to ask for next. Scores are floors. */
  standings(): { rows: RankEntry[]; own: RankEntry; next: number | undefined };
}

/** The players ranked 1, 2 and 3. */
export function getThreeRank(ranking: Ranking): (RankEntry | undefined)[] {
  const { rows } = ranking.standings();
  return [1, 2, 3].map((place) => rows.find(({ rank }) => rank === place));
}

/** A ranking that is one of the leaderboards. */
export const leaderboard = (board: number): Ranking => ({
  get isTold() {
    return getInstance('RankService').standingsOf(board).list.isTold;
  },
  getRankMsg: (pageNum) => getInstance('RankService').getOneRankMsg(board, pageNum),
  standings: () => rowsOfBoard(board, 0),
});

export class CampRanking implements Ranking {
  readonly #type: CampType;
  #pages = new RankPages<AttackCityRankInfo>();
  #myData = { rank: 0, tier: 0 };

  constructor(type: CampType) {
    this.#type = type;
  }

  get isTold(): boolean {
    return this.#pages.isTold;
  }
  getRankMsg(pageNum: number): void {
    const fields = { pageNum, type: this.#type };
    SocketControl.send(GET_PAGE, fields, this.#takePage, this);
  }
  #takePage(
    { rankList, userRank: rank, tier }: Replies[typeof GET_PAGE],
    { pageNum }: Requests[typeof GET_PAGE],
  ): void {
    this.#pages = this.#pages.with(pageNum, rankList);
    this.#myData = { rank, tier };
    Message.send(MsgCMD.RANK_HERO);
  }

  standings(): { rows: RankEntry[]; own: RankEntry; next: number | undefined } {
    const own = ownEntry(this.#myData.rank, this.#numberOf(this.#myData.tier));
    const rows = this.#pages.rows.map((row) => {
      const score = this.#numberOf(Table.get('babelConfig', row.rankData)?.pliesNumId ?? row.rankData);
      return row.userId === own.userId ? ownEntry(row.rank, score) : { ...row, score };
    });
    return { rows, own, next: this.#pages.next };
  }
  #numberOf(floor: number): number {
    return floor === ALL_CLEARED ? BabelConfig.getLastLevelNum(this.#type) : floor;
  }
}
