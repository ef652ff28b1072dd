import type { FieldsOf, Given, ReplyOf } from '../../../core/connection/types.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import type { Requests } from '../../../schema/types.ts';
import { BATTLE } from '../../../ui/mainViews.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import type { FightService } from '../../battle/FightService.ts';
import type { FightReport } from '../../battle/fightTypes.ts';
import { type ClaimState, claimableFirst, claimState } from '../../common/claimState.ts';
import type { LineupMode } from '../../lineup/mode.ts';
import { TIP } from '../../lineup/tips.ts';
import { BabelClearConfig, BabelConfig, type ClearAward, type Floor } from '../tables.ts';
import { ALL_CLEARED, TOWER_FEATURE, type TowerType, towers } from '../towers.ts';
import type { Ranking } from './ranking.ts';

declare module '../../../core/Message.ts' {
  interface EventData {
    FIGHT_OVER: number;
  }
}

const IDLE = -1;
/** The countdown fires on the tick that finds 0, so on the fourth. */
const COUNTDOWN = 3;

export const isOwnWin = ({ winUserId }: FightReport): boolean => winUserId === getInstance('UserDataModel').user_id;

/** All towers send this event with the main tower's fight type. */
export const tellFightOver = (): void => Message.send(MsgCMD.FIGHT_OVER, FightCMD.TOWER);

/** What all six towers do alike: the gate before a floor, the automatic climb, and the awards for cleared floors. */
export abstract class Ladder {
  readonly type: TowerType;
  readonly fightType: number;
  abstract readonly ranking: Ranking;
  /** What the board shows before a fight, which follows the save. */
  protected abstract readonly lineup: LineupMode;

  /** Whether the automatic climb is on, which challenges floor after floor. */
  isAuto = false;
  /** Seconds until the automatic climb challenges the next floor. */
  autoT = IDLE;

  /** Ids of the claimed rows of `babelClearConfig`. */
  protected claimed = new Set<number>();
  readonly #claimCommand: 20604 | 33690 | 33765;
  /** The start or the report of a fight is still unanswered, so no other fight may begin. */
  #isAsking = false;

  constructor(type: TowerType, claimCommand: 20604 | 33690 | 33765) {
    this.type = type;
    this.fightType = towers[type].fightType;
    this.#claimCommand = claimCommand;
  }

  /** The floor to challenge, or `ALL_CLEARED`; 0 until the server has told it. */
  abstract get next(): number;
  /** Begins the fight for the next floor, with the line-up that is saved. */
  abstract challengeStart(): void;
  /** Reports a fight that has ended. */
  abstract challenge(report: FightReport, rounds: number): void;
  protected abstract isCanAuto(isTip: boolean): boolean;

  get name(): string {
    return T[towers[this.type].name];
  }
  /** How many floors are won. */
  get cleared(): number {
    return this.next === ALL_CLEARED ? BabelConfig.getLastLevelNum(this.type) : Math.max(this.next - 1, 0);
  }
  get nextFloor(): Floor | null {
    return this.floor(this.next);
  }
  floor(number: number): Floor | null {
    return number > 0 ? BabelConfig.getByIdNum(number, this.type) : null;
  }
  /** Why the tower is closed, in words for the player; undefined while it is open. */
  get obstacle(): string | undefined {
    return undefined;
  }
  get isFighting(): boolean {
    return this.#fight.isFighting;
  }
  protected get isUnlocked(): boolean {
    return this.next !== 0 && getInstance('OpenService').isCanOpen(TOWER_FEATURE, false);
  }
  protected get isInOtherFight(): boolean {
    return isWatchingFight() && getInstance('FightControl').nowFightType !== this.fightType;
  }
  get #fight(): FightService {
    return getInstance('FightControl').getFightService(this.fightType);
  }

  // ---- the gate

  /** Called by the challenge button and at the end of the countdown. */
  challengeBuZhen(isTip = true): void {
    if (this.#isAsking) return;
    if (!this.hasNext(isTip)) this.isAuto = false;
    else if (this.isFighting) getInstance('FightControl').openFight(this.fightType);
    else if (!this.isManZu(isTip)) this.isAuto = false;
    else if (this.isCanJump()) return;
    else if (this.isAuto) this.challengeStart();
    else getInstance('ViewControl').addPanel('AdChallengeControl', this.lineup);
  }

  /** Opens the line-up only to be saved: also when no floor can be challenged. */
  arrange(): void {
    const { afterSave: _, ...mode } = this.lineup;
    getInstance('ViewControl').addPanel('AdChallengeControl', { ...mode, savedTip: TIP.saved });
  }

  /** For the win pop-up, whose button leads to the next floor. Returns false if no fight follows. */
  fightNextFloor(): boolean {
    const isOpen = this.hasNext(true) && this.isManZu();
    if (!isOpen) this.isAuto = false;
    if (!isOpen || this.isCanJump()) return false;
    this.challengeStart();
    return true;
  }

  /** Whether a floor is left to challenge. A tower may have closed at midnight, with the player in it. */
  hasNext(isTip = false): boolean {
    const refusal = this.next === ALL_CLEARED ? T.TOWER12 : this.obstacle;
    if (isTip && refusal) TipsControl.show(refusal);
    return this.next > 0 && !refusal;
  }

  /** Whether the player has cleared the checkpoint of the adventure that the floor asks for. */
  isManZu(isTip = true): boolean {
    const adventure = getInstance('AdService');
    const floor = this.gateFloor;
    if (!floor || adventure.level === ALL_CLEARED || adventure.level > floor.checkpointId) return true;
    const checkpoint = adventure.getConfigByLv();
    if (isTip && checkpoint) TipsControl.show(T.QINGXIANTONGGUANMAOXIAN + checkpoint.name + T.KEJIXUTIAOZHAO);
    return false;
  }
  /** The floor whose checkpoint `isManZu` asks for. */
  protected get gateFloor(): Floor | null {
    return this.nextFloor;
  }

  /** Clears the next floor if it needs no fight. Returns whether it does so. */
  protected isCanJump(): boolean {
    return false;
  }

  // ---- the automatic climb

  /** Switches the automatic climb on or off. The first challenge follows at once. */
  setAuto(isOn: boolean): void {
    this.isAuto = isOn && this.hasNext(true) && this.isCanAuto(true);
    if (this.isAuto && !this.isFighting) this.challengeBuZhen();
  }
  armCountdown(): void {
    if (this.isAuto) this.autoT = COUNTDOWN;
  }
  /** Called once a second. At the end of the countdown, the next floor is challenged as by the button. */
  upDate(): void {
    if (this.autoT === IDLE) return;
    if (this.isFighting || !this.isAuto || !this.hasNext()) this.autoT = IDLE;
    if (this.autoT === 0) this.challengeBuZhen(false);
    this.autoT = Math.max(this.autoT - 1, IDLE);
  }

  // ---- steps of a fight

  /**
   * Whether a fight runs in the background, where the player doesn't see it. The first one after start-up is always
   * shown. Later ones of the automatic climb leave the player where he is, even in another fight.
   */
  protected takeBackground(isAuto: boolean): boolean {
    const main = getInstance('TowerService');
    const isOnScreen = isWatchingFight() && !this.isInOtherFight;
    const isBackground = isAuto && !isOnScreen && !main.isFirstTz;
    main.isFirstTz = false;
    return isBackground;
  }

  /** Asks the server for the sides of a fight. */
  protected askStart<Command extends keyof Requests>(
    command: Command,
    fields: Given<Command, FieldsOf<Command>>,
    answered: (reply: ReplyOf<Command>) => void,
  ): void {
    if (this.#isAsking) return;
    this.#ask(command, fields, answered, () => this.leaveBattleScreen());
  }
  /** No fight follows. A player who waits for one on the battle screen is led back. */
  protected leaveBattleScreen(): void {
    getInstance('FightControl').removeWinHandler(this.fightType);
  }
  protected sendReport<Command extends keyof Requests>(
    command: Command,
    fields: Given<Command, FieldsOf<Command>>,
    answered: (reply: ReplyOf<Command>) => void,
  ): void {
    this.#ask(command, fields, answered, () => getInstance('FightControl').openLose(this.fightType));
  }
  #ask<Command extends keyof Requests>(
    command: Command,
    fields: Given<Command, FieldsOf<Command>>,
    answered: (reply: ReplyOf<Command>) => void,
    refused: () => void,
  ): void {
    const settle = (reply: ReplyOf<Command>) => {
      this.#isAsking = false;
      answered(reply);
    };
    this.#isAsking = true;
    SocketControl.send(command, fields, settle, this, (text) => {
      TipsControl.show(text, true);
      this.#isAsking = false;
      this.isAuto = false;
      refused();
      tellFightOver();
    });
  }

  /** Opens the result, but after a win in the background, the automatic climb just goes on. */
  protected showResult(isWin: boolean, award: string): void {
    const { isFighting, isQieChu } = this.#fight;
    if (isWin && isQieChu && !isFighting && !isWatchingFight()) {
      this.#fight.isQieChu = false;
      this.armCountdown();
    } else getInstance('FightControl').openWin(this.fightType, isWin ? award : '');
  }

  // ---- awards for cleared floors

  stateOf({ id, pliesNum }: ClearAward): ClaimState {
    return claimState(this.cleared >= pliesNum, this.claimed.has(id));
  }
  getAwardArr(): ClearAward[] {
    return claimableFirst(BabelClearConfig.getArr(this.type), (row) => this.stateOf(row));
  }
  tongGuanRed(): boolean {
    return BabelClearConfig.getArr(this.type).some((row) => this.stateOf(row) === 'claimable');
  }
  receiveAward(row: ClearAward): void {
    const state = this.stateOf(row);
    if (state !== 'claimable') {
      TipsControl.show(state === 'claimed' ? T.WANGZUOZHANZHENG4 : T.NIGHTMARE7);
      return;
    }
    SocketControl.send(this.#claimCommand, { awardId: row.id }, this.receiveAwardCall, this);
  }
  receiveAwardCall({ award }: { award: string }, { awardId }: { awardId: number }): void {
    MaterilDataManager.add(award, USEIngotMsg.TOWER_RECEIVEAWARD);
    this.claimed.add(awardId);
    Message.send(MsgCMD.TOWER_RECEIVEAWARD);
  }
}

const isWatchingFight = (): boolean => getInstance('ViewControl').viewType === BATTLE;
