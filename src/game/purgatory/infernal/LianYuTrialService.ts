import type { Begun } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { playerData } from '../../../core/playerData.ts';
import { getInstance, makeView, register } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Replies, Requests } from '../../../schema/types.ts';
import { BaseControl } from '../../../ui/BaseControl.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import type { ArenaEmenyInfo1 } from '../../arena/rival/ArenaEmenyInfo1.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { HeroDmblCMD } from '../../common/HeroDmblCMD.ts';
import { bandOf } from '../../common/rankRow.ts';
import type { HeroData } from '../../hero/record/HeroState.ts';
import { SupportList } from '../shared/SupportList.ts';
import { TrialBoard } from '../shared/TrialBoard.ts';
import { TrialTeam } from '../shared/TrialTeam.ts';
import { tip } from '../tips.ts';
import { levelOf, rankBands } from './levels.ts';
import { infernalLineup } from './lineup.ts';
import { Progress } from './Progress.ts';
import { Runs } from './Runs.ts';

const FRIEND_HERO = 33362;
const GET_AWARD = 33369;
const STATE = 33370;
const MY_HERO = 33371;
const RANK = 33372;
const SUPPORT = 33373;

const FEATURE = 48;
/** The kind of award that has to be claimed. */
const FIRST_CLEAR = 2;

/** The infernal trial: in each run the player climbs level after level with the same team, until he loses or leaves. */
export class LianYuTrialService extends BaseControl {
  readonly #state = playerData(() => ({
    /** The hero who is shown once his owner's record has come. */
    lianYuArg: undefined as HeroData | undefined,
  }));

  readonly progress = new Progress();
  readonly board = new TrialBoard({
    scoreHead: T.LIANYUTRIAL14,
    scoreOf: (level) => `${level}${T.GUAN}`,
    ask: (pageNum) => SocketControl.sendChoice(RANK, { pageNum }, this.detailGetRankMsg, this, this.getRankMsgError),
    event: MsgCMD.LIANYUTRIAL_GETRANKMSG,
  });
  readonly support = new SupportList({
    guardKey: HeroDmblCMD.HEROFJYJSLZY,
    fielded: () => this.team.ownIds(),
    load: () => SocketControl.fetch(SUPPORT, this.detailGetSupportMsg, this),
    borrow: (choice) => SocketControl.send(FRIEND_HERO, choice, this.friendSupportMsgCall, this),
    replace: (choice) => SocketControl.tell(FRIEND_HERO, choice, this, this.friendSupportMsgCall),
    lend: (type, heroId) => SocketControl.send(MY_HERO, { type, heroId }, this.mySupportMsgCall, this),
  });
  readonly team = new TrialTeam(() => this.support.loan);
  readonly runs: Runs = new Runs(this);

  constructor() {
    super('LianYuTrial', FEATURE);
    TimeUtil.pushZeroPointFunction(this.zoreInit, this);
    Message.add(MsgCMD.INIT_POWEROVER, this);
  }

  /** Called when the player's power is first known. Only then it can be told which friends' heroes are too strong. */
  recvMsg(): void {
    if (!this.support.told.isKnown && this.isCanOpen()) this.support.told.prefetch();
  }

  override redHandler(): boolean {
    const { progress, support } = this;
    const hasRed = () =>
      progress.getFirstAwardRed() ||
      support.getFriendSupportRed() ||
      support.getMySupportRed() ||
      this.getChallengeRed();
    return this.isCanOpen() && hasRed();
  }
  /** Whether a further level can bring a pass award this week. */
  getChallengeRed(): boolean {
    return this.progress.hasFreeSlots() && !this.progress.getPassedBoo();
  }

  getAllMsg(): void {
    this.getZeroMsg();
    this.board.getRankMsg();
    this.support.load();
  }
  /** Asks for the state. The reply is empty, and the state comes as a push. */
  getZeroMsg(): void {
    SocketControl.fetch(STATE, () => {}, this);
  }
  detailGetMsg(push: Replies[1000272]): void {
    this.progress.take(push);
    this.team.take(push);
    this.runs.stateCame();
    Message.send(MsgCMD.LIANYUTRIAL_REFRESH_VIEW);
  }
  /** At midnight. A new week begins at once, and the server's state follows. */
  zoreInit({ weeks }: Begun): void {
    if (weeks) this.progress.renewWeek();
    if (this.isCanOpen()) this.getZeroMsg();
  }

  /** Shows the fight that runs, goes on with an interrupted run, or leads to the line-up of a new one. */
  challenge(): void {
    const { progress } = this;
    const [views, fights] = [getInstance('ViewControl'), getInstance('FightControl')];
    const openLineup = () => void views.addPanel('AdChallengeControl', infernalLineup);
    if (fights.getFightService(FightCMD.LIANYUTRIAL).isFighting) fights.openFight(FightCMD.LIANYUTRIAL);
    else if (progress.getPassedBoo()) TipsControl.showById(tip.allPassed);
    else if (progress.isRunOpen) getInstance('LianYuTrialBuffService').getBuffAndFightMsg();
    else if (progress.hasFreeSlots()) openLineup();
    else views.addSmallPanel(makeView('CpProfitShowUi', { text: T.LIANYUTRIAL1, yes: openLineup }));
  }

  // ---- awards, the ranking and friends' heroes

  claim(passId: number): void {
    const row = levelOf(passId);
    if (!row || this.progress.firstClearState(row) !== 'claimable') return;
    SocketControl.send(GET_AWARD, { passId, type: FIRST_CLEAR }, this.getAwardCall, this);
  }
  getAwardCall({ award }: Replies[typeof GET_AWARD], { passId }: Requests[typeof GET_AWARD]): void {
    MaterilDataManager.add(award, USEIngotMsg.LIANYUTRIAL_ADD);
    this.progress.claimed(passId);
    Message.send(MsgCMD.LIANYUTRIAL_REFRESH_VIEW);
  }

  /** The award of the player's place. */
  getViewMyRankAward2(): { award: string; myRank: number } {
    const { rank: myRank } = this.board;
    return { award: bandOf(rankBands(), myRank)?.award ?? '', myRank };
  }
  detailGetRankMsg(reply: Replies[typeof RANK], { pageNum }: Requests[typeof RANK]): void {
    this.board.take(reply, pageNum);
  }
  getRankMsgError(reason: string): void {
    this.board.fail(reason);
  }

  detailGetSupportMsg(reply: Replies[typeof SUPPORT]): void {
    this.support.take(reply);
  }
  friendSupportMsgCall({ hero }: Replies[typeof FRIEND_HERO], request: Requests[typeof FRIEND_HERO]): void {
    this.support.hasBorrowed(hero, request.targetUserId, request.targetHeroId);
  }
  mySupportMsgCall(_reply: object, { type, heroId }: Requests[typeof MY_HERO]): void {
    this.support.hasLent(type, heroId);
  }

  // ---- the details of another player's hero

  setLianYuArg(arg: HeroData | undefined): void {
    this.#state.lianYuArg = arg;
  }
  /**
   * Shows the waiting hero as he is in his owner's record, with his equipment and attributes. If the player has tapped
   * another owner's hero since, that one goes on waiting.
   */
  addArenaOneHeroUi(owner: ArenaEmenyInfo1): void {
    const { lianYuArg: waiting } = this.#state;
    if (!waiting || (waiting.userId || getInstance('UserDataModel').user_id) !== owner.user_id) return;
    this.#state.lianYuArg = undefined;
    const hero = owner.getHeroIdData(waiting.heroId ?? 0) ?? waiting;
    getInstance('ViewControl').addSmallPanel(makeView('ArenaOneHeroUi', { ...owner.entryOf(hero), hero }));
  }
}
register('LianYuTrialService', LianYuTrialService);
