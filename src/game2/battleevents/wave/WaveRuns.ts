import { playerData } from '../../../core/playerData.ts';
import { getInstance } from '../../../core/registry.ts';
import { SocketControl } from '../../../core/SocketControl.ts';
import { TxtContents as T } from '../../../core/texts.ts';
import { acrossLogins } from '../../../engine/background.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import type { FightReport } from '../../../game/battle/fightTypes.ts';
import { forgetExit } from '../../../game/common/fightExit.ts';
import { isWatching } from '../../../game/common/verdict.ts';
import { ownedHero } from '../../../game/lineup/modes/owned.ts';
import { seatsOf } from '../../../game/lineup/record.ts';
import type { Replies, Requests, UserWakanInfo } from '../../../schema/types.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { rowOfWave, waves } from './waves.ts';

const START = 210012;
const REPORT = 210011;

const FIRST_WAVE = 1;
/** The reply to a report has the next wave in `pass`, or one of these: the run is over, or no wave is left. */
const OVER = 0;
const ALL_CLEARED = -1;
const LEFT = { randomSeed: 0, fightMap: '1', winUserId: 0, isQuit: 1 } as const;

/** How a run has ended, for its pop-up. */
export interface WaveResult {
  /** The player's rank; 0 for none. */
  myRank: number;
  dayMax: number;
  allMax: number;
  /** Whether the last of all waves was won. */
  isCleared: boolean;
}

const fights = () => getInstance('FightControl');
const fightService = () => fights().getFightService(FightCMD.XIANJIEMIZONG);

/** The runs of the wave event: one wave after the other, until one is lost, none is left or the player leaves. */
export class WaveRuns {
  readonly #state = playerData(() => ({
    activityId: 0,
    /** The present wave. */
    boshu: 0,
    /** A wave was requested, and hasn't begun yet. */
    isStartFight: false,
    /** The report of a wave is still unanswered. */
    isReporting: false,
    /** How many waves were won in the event before that report. */
    wonBefore: 0,
    isInExit: false,
    mana: undefined as UserWakanInfo | undefined,
  }));

  /** The activity of the last run, or else the one on the screen. */
  get activityId(): number {
    return this.#state.activityId || (waves().activityId ?? 0);
  }
  /** The mana that the team has kept from the last wave. */
  get LastFightPowerUtil(): UserWakanInfo | undefined {
    return this.#state.mana;
  }
  /** Whether a run goes on, even if it is between two waves. */
  get isOpen(): boolean {
    const { isStartFight, isReporting, isInExit } = this.#state;
    return isStartFight || isReporting || isInExit || fightService().isFighting;
  }

  /** Begins a run with the saved line-up, if that meets the day's condition. If backers are missing, asks first. */
  begin(): void {
    const { activityId = 0 } = waves();
    const begin = () => {
      if (this.isOpen || !this.#mayBegin(activityId)) return;
      Object.assign(this.#state, { activityId, isInExit: false });
      forgetExit();
      this.#start(FIRST_WAVE);
    };
    if (this.isOpen) fights().openFight(FightCMD.XIANJIEMIZONG);
    else if (this.#mayBegin(activityId) && waves().backers.isXJMZFightTips(begin, this)) begin();
  }
  #mayBegin(activityId: number): boolean {
    const heroes = seatsOf(waves().stateOf(activityId)?.deployModel ?? {}).flatMap(([, id]) => ownedHero(id) ?? []);
    const refusal = !waves().runOf(activityId)
      ? T.huodongyijieshu
      : !waves().isFightYaoQiuXJMZ(heroes, activityId)
        ? T.XJMZ_CONDITION_UNMET
        : '';
    if (refusal) TipsControl.show(refusal);
    return !refusal;
  }

  #start(passId: number): void {
    Object.assign(this.#state, { boshu: passId, isStartFight: true });
    SocketControl.send(START, { passId, activityNum: this.activityId }, this.startFightCall, this, this.startFailed);
  }
  startFightCall(
    { userFightHero, LastFightPowerUtil: mana }: Replies[typeof START],
    { passId }: Requests[typeof START],
  ): void {
    Object.assign(this.#state, { isStartFight: false, mana });
    // The player has left meanwhile. The request that tells the server so is on its way.
    if (this.#state.isInExit) return;
    getInstance('ViewControl').removePanel('AdChallengeControl');
    const isAway = fightService().isQieChu || (passId > FIRST_WAVE && !isWatching(FightCMD.XIANJIEMIZONG));
    fights().beginCheck(FightCMD.XIANJIEMIZONG, passId, false, userFightHero, isAway);
  }
  /** A wave couldn't begin. After the first wave, this ends the run, because the player is on the battlefield. */
  startFailed(reason: string, { passId }: Requests[typeof START]): void {
    this.#state.isStartFight = false;
    TipsControl.show(reason, true);
    if (passId > FIRST_WAVE && !this.#state.isInExit) this.#end();
  }

  /** Reports the end of a wave. */
  challengeXJMZ(report: FightReport, passId: number): void {
    if (this.#state.isInExit) return;
    Object.assign(this.#state, { isReporting: true, wonBefore: waves().wavesWon(this.activityId) ?? Infinity });
    const fields = { ...report, passId, isQuit: 0, activityNum: this.activityId };
    SocketControl.send(REPORT, fields, this.challengeCall, this, this.fightLose);
  }
  challengeCall({ pass, userRank }: Replies[typeof REPORT], { passId }: Requests[typeof REPORT]): void {
    this.#state.isReporting = false;
    if (pass !== OVER) waves().waveWon(this.activityId, passId);
    if (pass === OVER || pass === ALL_CLEARED) this.#end(userRank, pass === ALL_CLEARED);
    else if (!this.#state.isInExit) acrossLogins(() => this.#start(pass));
    else {
      this.#state.boshu = pass;
      this.#sendExit();
    }
  }
  /**
   * The report of a wave has failed. If a new login has told that the wave was counted, the run goes on. Otherwise it
   * ends, and the state is read anew.
   */
  fightLose(reason: string, { passId }: Pick<Requests[typeof REPORT], 'passId'>): void {
    const { isInExit, wonBefore } = this.#state;
    const isCounted = (waves().wavesWon(this.activityId) ?? 0) > wonBefore;
    Object.assign(this.#state, { isReporting: false, isInExit: false });
    TipsControl.show(reason, true);
    if (isCounted && !isInExit && rowOfWave(passId + 1)) {
      acrossLogins(() => this.#start(passId + 1));
      return;
    }
    waves().askAnew(this.activityId);
    fights().openLose(FightCMD.XIANJIEMIZONG);
  }

  /** Leaves the run. That is a report, too, so it has to wait while a wave's report is unanswered. */
  exitFight(): void {
    if (this.#state.isInExit) return;
    this.#state.isInExit = true;
    if (!this.#state.isReporting) this.#sendExit();
  }
  #sendExit(): void {
    const fields = { ...LEFT, passId: this.#state.boshu, activityNum: this.activityId };
    SocketControl.send(REPORT, fields, this.fightExit, this, this.exitFailed);
  }
  fightExit({ userRank }: Replies[typeof REPORT]): void {
    fightService().quit();
    this.#end(userRank);
  }
  exitFailed(reason: string): void {
    TipsControl.show(reason, true);
    this.fightExit({ pass: OVER, userRank: 0 });
  }

  /** Leads from the battle to the event, but not during a fight: the event would lead back into it. */
  goBack(): void {
    if (!fightService().isFighting) getInstance('ActivityControl').openByAcitvityId(this.activityId);
  }

  #end(myRank = 0, isCleared = false): void {
    this.#state.isInExit = false;
    const { todayMaxNum: dayMax, allMaxNum: allMax } = waves().runOver(this.activityId);
    const result: WaveResult = { myRank, dayMax, allMax, isCleared };
    fights().openWin(FightCMD.XIANJIEMIZONG, '', result);
  }
}
