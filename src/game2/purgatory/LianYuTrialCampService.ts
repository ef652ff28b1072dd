import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { idsIn } from '../../core/parse.ts';
import { playerData } from '../../core/playerData.ts';
import { getInstance, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { Table } from '../../core/Table.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { MaterilDataManager } from '../../game/bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../game/bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../game/battle/FightCMD.ts';
import { type ClaimState, claimState } from '../../game/common/claimState.ts';
import { HeroDmblCMD } from '../../game/common/HeroDmblCMD.ts';
import { SupportList } from '../../game/purgatory/shared/SupportList.ts';
import { TrialBoard } from '../../game/purgatory/shared/TrialBoard.ts';
import { TrialTeam } from '../../game/purgatory/shared/TrialTeam.ts';
import { setFunByName } from '../../login/second/PublicGame2Fun.ts';
import type { Replies, Requests } from '../../schema/types.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { addViewMsg, ViewCMD } from '../../ui/viewIds.ts';
import { CampRuns } from './CampRuns.ts';
import { awardsOf, CAMPS, type CampAward, levelWords } from './camps.ts';
import { type LianYuTrialCampInfo, round, roundOf } from './LianYuTrialCampInfo.ts';
import { campLineup } from './lineup.ts';

/** The lists in which the player can choose a camp: the ranking, its awards, and those of the levels. */
type CampList = 'board' | 'bands' | 'levels';

const GET_AWARD = 33391;
const SUPPORT = 33392;
const FRIEND_HERO = 33393;
const MY_HERO = 33394;
const GET_MSG = 33397;
const RANK = 33401;

const FEATURE = 57;

/** The camp trial: in each round one camp is open, whose chapters the player climbs with its heroes. */
export class LianYuTrialCampService extends BaseControl {
  readonly #state = playerData(() => ({
    campInfo: undefined as LianYuTrialCampInfo | undefined,
    /** The first-clear awards that were claimed, camp by camp. */
    claimed: new Map<number, readonly number[]>(),
    /** Whether the state was asked for because the round is over. */
    isGetNewMsg: false,
  }));

  /** The tab of the rankings and the camp in each list that the player has chosen last. Until then, the open camp. */
  readonly lastChosen = playerData(() => ({ tab: 1, camps: {} as Partial<Record<CampList, number>> }));

  readonly support = new SupportList({
    guardKey: HeroDmblCMD.HEROFJZYSLZY,
    fielded: () => this.team.ownIds(),
    load: () => SocketControl.fetch(SUPPORT, this.detailGetSupportMsg, this),
    borrow: (choice) => SocketControl.send(FRIEND_HERO, choice, this.friendSupportMsgCall, this),
    replace: (choice) => SocketControl.tell(FRIEND_HERO, choice, this, this.friendSupportMsgCall),
    lend: (type, heroId) => SocketControl.send(MY_HERO, { type, heroId }, this.mySupportMsgCall, this),
  });
  readonly team = new TrialTeam(() => this.support.loan);
  readonly runs = new CampRuns();
  readonly #boards = CAMPS.map(
    (camp) =>
      new TrialBoard({
        scoreHead: T.LIANYUTRIAL14,
        scoreOf: levelWords,
        ask: (pageNum) =>
          SocketControl.sendChoice(RANK, { pageNum, type: camp }, this.detailGetRankMsg, this, this.getRankMsgError),
        event: MsgCMD.LIANYUTRIAL_GETRANKMSG,
      }),
  );

  constructor() {
    super('LianYuCampTrial', FEATURE);
    addViewMsg(ViewCMD.LIANYUCAMP, this);
    setFunByName('PublicGame2Fun', 'getCampInfo', this);
    setFunByName('PublicGame2Fun', 'campFight', this);
    Message.add(MsgCMD.INIT_POWEROVER, this);
  }

  /** The player's power is known now. It decides which friends' heroes are too strong, so they are asked for. */
  recvMsg(): void {
    if (!this.support.told.isKnown && this.isCanOpen()) this.support.told.prefetch();
  }

  override redHandler(): boolean {
    const { support } = this;
    return this.isCanOpen() && (this.getAwardRed() || support.getFriendSupportRed() || support.getMySupportRed());
  }

  // ---- the round

  /** The present round; undefined until the server has told it. */
  get campInfo(): LianYuTrialCampInfo | undefined {
    return this.#state.campInfo;
  }
  getCampInfo(): LianYuTrialCampInfo | undefined {
    return this.#state.campInfo;
  }

  /** Asks for all that the screen shows when it opens. */
  getAllMsg(): void {
    this.#state.isGetNewMsg = false;
    this.secondFreshMethod();
    if (this.campInfo) this.boardOf(this.campInfo.id).getRankMsg();
    this.support.load();
  }
  /** Called once a second while the screen is open. When a round has ended, asks once for the next one. */
  secondFreshMethod(): void {
    if (this.#state.isGetNewMsg || this.campInfo?.nextStartTime !== 0) return;
    this.#state.isGetNewMsg = true;
    this.getState();
  }
  /** Asks for the state, which comes as a push and not in the reply. */
  getState(): void {
    SocketControl.fetch(GET_MSG, () => {}, this);
  }
  getMsgCall(push: Replies[1000308]): void {
    const { trialType = 0, endTime = 0 } = push.camp ?? {};
    const held = this.campInfo;
    const isNew = trialType > 0 && (trialType !== held?.id || (endTime > 0 && endTime !== held.overTime));
    if (isNew) this.#state.campInfo = roundOf(trialType, endTime);
    if (this.campInfo !== held) this.#state.isGetNewMsg = false;
    this.campInfo?.take(push);
    for (const { key, value } of push.campAwardMap) this.#state.claimed.set(Number(key), idsIn(value));
    this.team.take(push);
    Message.send(MsgCMD.LIANYUTRIAL_CAMP_GETMSG);
  }

  // ---- runs

  /** Shows the fight that is going on, or leads to the line-up of a new run. */
  challenge(): void {
    const fights = getInstance('FightControl');
    const { campInfo } = this;
    if (fights.getFightService(FightCMD.LIANYUTRIAL_CAMP).isFighting) fights.openFight(FightCMD.LIANYUTRIAL_CAMP);
    else if (campInfo?.isChange === round.closed) TipsControl.show(T.LIANYUTRIALCAMP14);
    else if (campInfo?.getIsAllPass()) TipsControl.show(T.LIANYUTRIALCAMP15);
    else if (campInfo) getInstance('ViewControl').addPanel('AdChallengeControl', campLineup);
  }
  /** Takes from the reply to a report how far the player has come, and his rank. */
  hasFought(reply: Replies[33400]): void {
    const { campInfo } = this;
    if (!campInfo) return;
    campInfo.take(reply);
    const board = this.boardOf(campInfo.id);
    board.setRank(reply.userRank || board.rank, campInfo.getEndPassId());
    Message.send(MsgCMD.LIANYUTRIAL_CAMP_GETMSG);
  }
  /** The player has closed the result of a victory, and leaves the run. */
  campFight(): void {
    this.runs.leave();
  }

  // ---- first-clear awards

  awardState(award: CampAward): ClaimState {
    return claimState(this.campInfo?.hasPassed(award) ?? false, this.#claimedOf(award.type).includes(award.id));
  }
  #claimedOf(camp: number): readonly number[] {
    return this.#state.claimed.get(camp) ?? [];
  }
  getAwardRed(): boolean {
    return CAMPS.some((camp) => this.getCampBsAwardRed(camp));
  }
  getCampBsAwardRed(camp: number): boolean {
    return awardsOf(camp).some((award) => this.awardState(award) === 'claimable');
  }
  getAward(row: CampAward): void {
    const { id: awardId, award } = row;
    if (this.awardState(row) === 'claimable')
      SocketControl.send(GET_AWARD, { awardId, award }, this.getAwardCall, this);
  }
  getAwardCall({ award }: Replies[typeof GET_AWARD], { awardId, award: asked }: Requests[typeof GET_AWARD]): void {
    const camp = Table.get('raceAwardConfig', awardId)?.type ?? 0;
    MaterilDataManager.add(award || asked, USEIngotMsg.LIANYUTRIAL_CAMP_ADD);
    this.#state.claimed.set(camp, [...this.#claimedOf(camp), awardId]);
    Message.send(MsgCMD.LIANYUTRIAL_CAMP_GET_AWARD);
  }

  /** The camp that a list shows. */
  campOf(list: CampList): number {
    return this.lastChosen.camps[list] ?? this.campInfo?.id ?? 1;
  }

  // ---- the rankings

  boardOf(camp: number): TrialBoard {
    return this.#boards[camp - 1] ?? this.#boards[0]!;
  }
  detailGetRankMsg(reply: Replies[typeof RANK], { pageNum, type }: Requests[typeof RANK]): void {
    this.boardOf(type).take(reply, pageNum);
  }
  getRankMsgError(reason: string, { type }: Requests[typeof RANK]): void {
    this.boardOf(type).fail(reason);
  }

  // ---- friends' heroes

  detailGetSupportMsg(reply: Replies[typeof SUPPORT]): void {
    this.support.take(reply);
  }
  friendSupportMsgCall({ hero }: Replies[typeof FRIEND_HERO], request: Requests[typeof FRIEND_HERO]): void {
    this.support.hasBorrowed(hero, request.targetUserId, request.targetHeroId);
  }
  mySupportMsgCall(_reply: object, { type, heroId }: Requests[typeof MY_HERO]): void {
    this.support.hasLent(type, heroId);
  }
}
register('LianYuTrialCampService', LianYuTrialCampService);
