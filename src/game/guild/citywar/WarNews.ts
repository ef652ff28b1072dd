import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import type {
  AttackCityRankInfo,
  BattlefieldReportInfo,
  Replies,
  Requests,
  UserCityDefendTeamResponseInfo,
  UserSchoolCityInfo,
} from '../../../schema/types.ts';
import { ArenaEmenyInfo1 } from '../../arena/rival/ArenaEmenyInfo1.ts';
import { whileHere } from '../../common/whileHere.ts';
import { isMember } from '../hall/membership.ts';

const REPORTS = 33323;
const FIGHT_LIST = 33324;
const RANKING = 33327;
const PLAYER = 33328;

export const fightList = { teams: 1, cities: 2 } as const;

/** The reports of the war, the guild's forces in it, and the ranking by feats. */
export class WarNews {
  /** The tab on which the reports open, because the player has left them there: 1 all, 2 the guild's, 3 his own. */
  tab = 1;
  /** The reports of that tab. */
  reportArr: readonly BattlefieldReportInfo[] = [];
  /** The members' teams, and the guild's cities. */
  fightInfoArr1: readonly UserCityDefendTeamResponseInfo[] = [];
  fightInfoArr2: readonly UserSchoolCityInfo[] = [];
  /** The ranking's pages, by their numbers. */
  rankArr = new Map<number, readonly AttackCityRankInfo[]>();
  myRankMsg = { userNum: 0, userRank: -1 };

  /** Asks for the reports of the open tab. */
  reportMsg(): void {
    SocketControl.sendChoice(REPORTS, { type: this.tab }, this.#reportCall, this);
  }
  #reportCall({ synthesize }: Replies[typeof REPORTS], { type }: { type: number }): void {
    // The player has gone on to another tab, whose reply comes next.
    if (type !== this.tab) return;
    this.reportArr = synthesize.flatMap(({ value }) => value ?? []);
    Message.send(MsgCMD.DEFENSE_REPORT);
  }

  /** Asks for the guild's cities and for its members' teams. */
  fightInfoMsg(): void {
    if (!isMember()) return;
    for (const type of [fightList.cities, fightList.teams])
      SocketControl.fetch(FIGHT_LIST, this.#fightInfoCall, this, { type });
  }
  #fightInfoCall({ teamList, cityModelList }: Replies[typeof FIGHT_LIST], { type }: Requests[typeof FIGHT_LIST]): void {
    if (type === fightList.teams) this.fightInfoArr1 = teamList;
    else this.fightInfoArr2 = cityModelList;
    Message.send(type === fightList.teams ? MsgCMD.DEFENSE_FIGHTINFO1 : MsgCMD.DEFENSE_FIGHTINFO2);
  }

  /** Asks anew each time the window opens: the pages that were read before may be out of date. */
  readRanking(): void {
    this.rankArr.clear();
    this.rankMsg(1);
  }
  rankMsg(pageNum: number): void {
    SocketControl.fetch(RANKING, this.rankMsgCall, this, { pageNum });
  }
  rankMsgCall({ userRank, userRankMsg }: Replies[typeof RANKING], { pageNum }: Requests[typeof RANKING]): void {
    this.myRankMsg = { userNum: getInstance('DefenseService').awards.featsNum, userRank: userRank || -1 };
    if (pageNum === 1) this.rankArr.clear();
    // It was asked for before the ranking began anew.
    if (pageNum > this.rankArr.size + 1) return;
    // The event also tells that a new page has come and is empty, so a page that hasn't come counts as -1.
    const before = this.rankArr.get(pageNum)?.length ?? -1;
    this.rankArr.set(pageNum, userRankMsg);
    if (userRankMsg.length > before) Message.send(MsgCMD.DEFENSE_RANK);
  }

  targetUserInfo({ userId }: Pick<UserCityDefendTeamResponseInfo, 'userId'>): void {
    SocketControl.sendChoice(PLAYER, { targetUserId: userId }, whileHere(this.#targetCall), this);
  }
  #targetCall({ rankTargetUser }: Replies[typeof PLAYER]): void {
    if (!rankTargetUser) return;
    getInstance('ViewControl').addSmallPanel(makeView('ArenaEmenyInfoUi', new ArenaEmenyInfo1(rankTargetUser)));
  }
}
