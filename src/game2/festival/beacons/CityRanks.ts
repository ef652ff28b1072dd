import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance2 } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import { RankPages } from '../../../game/common/RankPages.ts';
import { bandOf } from '../../../game/common/rankRow.ts';
import type { RankGeneralInfo, Replies, Requests, Row } from '../../../schema/types.ts';

const GET_RANKS = 33672;

export const board = { output: 1, damage: 2 } as const;
export type Board = (typeof board)[keyof typeof board];

interface Ranking {
  pages: RankPages<RankGeneralInfo>;
  /** The player's own rank; 0 for none. */
  myRank: number;
  /** The material that the player gets in an hour; in the ranking by damage, his damage. */
  rankData: number;
  /** His action points. */
  rankData2: number;
}
const NONE: Ranking = { pages: new RankPages(), myRank: 0, rankData: 0, rankData2: 0 };

const keyOf = (activityId: number | undefined, type: number): string => `${activityId}:${type}`;

/** The rankings of players by the material that their cities yield, and by the damage that they have done. */
export class CityRanks {
  readonly #rankings = playerData((): Record<string, Ranking> => ({}));

  of(type: Board): Ranking {
    return this.#rankings[keyOf(getInstance2('FireCityService').activityId, type)] ?? NONE;
  }
  getRankMsg(type: Board, pageNum = 1): void {
    const activityNum = getInstance2('FireCityService').activityId ?? 0;
    SocketControl.sendChoice(GET_RANKS, { activityNum, pageNum, type }, this.getRankMsgCall, this);
  }
  getRankMsgCall(reply: Replies[typeof GET_RANKS], request: Requests[typeof GET_RANKS]): void {
    const { userRankMsg, userRank: myRank, rankData, rankData2 } = reply;
    const key = keyOf(request.activityNum, request.type);
    const pages = (this.#rankings[key] ?? NONE).pages.with(request.pageNum, userRankMsg);
    this.#rankings[key] = { pages, myRank, rankData, rankData2 };
    Message.send(MsgCMD.FIRECITY_GETRANKMSG);
  }

  /** The awards of a ranking, by bands of ranks. Ours: a band's `type` is the ranking to which it belongs. */
  bandsOf(type: Board): readonly Readonly<Row<'activityCityRankConfig'>>[] {
    return Table.findArrByObj('activityCityRankConfig', { type });
  }
  /** The player's rank, and the award for it. */
  getRankAwardInfo(type: Board): { rank: number; award: string } {
    const rank = this.of(type).myRank;
    const bands = this.bandsOf(type).map(({ start, end, award }) => ({ from: start, to: end, award }));
    return { rank, award: bandOf(bands, rank)?.award ?? '' };
  }
}
