import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { idsIn } from '../../../core/parse.ts';
import { getInstance, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { Table } from '../../../core/Table.ts';
import type { Replies, Requests, Row, TeamArenaRankInfo } from '../../../schema/types.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { type ClaimState, claimState } from '../../common/claimState.ts';
import { RankPages } from '../../common/RankPages.ts';

const CLAIM = 33616;
const RANK = 33628;

export type DanAward = Readonly<Row<'teamArenaAwardConfig'>>;
/** The kinds of awards: for reaching a rank, and for the rank at the season's end, which come by mail. */
export const awardKind = { reached: 1, season: 2 } as const;

const team = () => getInstance('TeamArenaService');

/** The awards for a team's rank, and the ranking of all teams. */
export class TeamArenaAwardAndRankService {
  /** The ranking, the best team first. */
  rankMsg = new RankPages<TeamArenaRankInfo>();
  /** The rank of the player's team; 0 or less for none. */
  myRank = 0;
  /** Ids of the claimed awards, joined by "#". */
  awardIdMsg = '';

  // ---- awards

  setAwardMsg(awardMsg: string): void {
    this.awardIdMsg = awardMsg;
  }
  awardsOf(kind: number): DanAward[] {
    return Table.getAll('teamArenaAwardConfig').filter(({ type }) => type === kind);
  }
  /** An award can be claimed if the team has the rank and the player has started enough matches. */
  stateOf({ id, dan, num }: DanAward): ClaimState {
    const { hasTeam, myTeam, fightCount } = team();
    const reached = hasTeam ? (team().getDuanWeiByJiFen(myTeam.integral)?.id ?? 0) : 0;
    return claimState(reached >= dan && fightCount >= num, idsIn(this.awardIdMsg).includes(id));
  }
  claim({ id }: DanAward): void {
    SocketControl.send(CLAIM, { id }, this.#claimed, this);
  }
  #claimed({ award, awardMsg }: Replies[typeof CLAIM]): void {
    this.setAwardMsg(awardMsg);
    MaterilDataManager.add(award, USEIngotMsg.TEAMARENA_AWARD_ADD);
    this.changed();
  }
  /** Called when other awards may be claimable than before. */
  changed(): void {
    Message.send(MsgCMD.TEAMARENA_AWARD);
    getInstance('PanelControl').refreshRed();
  }
  awardRedAll(): boolean {
    return this.awardsOf(awardKind.reached).some((row) => this.stateOf(row) === 'claimable');
  }
  redHandler(): boolean {
    return this.awardRedAll();
  }

  // ---- the ranking

  getRank(page = 1): void {
    SocketControl.send(RANK, { page }, this.#ranked, this);
  }
  #ranked({ userRankMsg, userRank }: Replies[typeof RANK], { page }: Requests[typeof RANK]): void {
    this.rankMsg = this.rankMsg.with(page, userRankMsg);
    this.myRank = userRank;
    Message.send(MsgCMD.TEAMARENA_RANK);
  }
  removeRank(): void {
    this.rankMsg = new RankPages();
  }
}
register('TeamArenaAwardAndRankService', TeamArenaAwardAndRankService);
