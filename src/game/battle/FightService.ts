import { deploy } from '../../core/deploy.ts';
import { getInstance, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { FightBg } from '../../core/tableFixes.ts';
import { type Fate, within } from '../../engine/background.ts';
import type { Row } from '../../schema/types.ts';
import { LoadingUi } from '../../ui/LoadingUi.ts';
import { BATTLE } from '../../ui/mainViews.ts';
import { trigger } from '../guide/GuideCMD.ts';
import { type FieldState, Fight } from './core/Fight.ts';
import type { Actor } from './core/FightActor.ts';
import type { FightBuffInfo } from './core/FightBuffInfo.ts';
import type { FightHeroInfoManager } from './core/FightHeroInfoManager.ts';
import type { FightHitInfo1 } from './core/FightHitInfo1.ts';
import type { FightLog } from './core/FightLog.ts';
import { getTip } from './core/narrative.ts';
import { writeFightMap } from './core/own/fightMap.ts';
import { Rulebook } from './core/Rulebook.ts';
import type { Fighter } from './core/setup.ts';
import type { Camp, Skill } from './core/vocabulary.ts';
import { dumpOf, type FightDump, sidesOfDump } from './dump.ts';
import { FightPace } from './FightPace.ts';
import type { FightStage } from './FightStage.ts';
import { type FightType, fightTypeOf, isReplay, type NpcTeam } from './fightTypes.ts';
import type { PlayerCard } from './leads.ts';
import { filesOf } from './resources.ts';
import { FightBuilder, type FightRecord, maxRoundOf, type Sides } from './sides.ts';
import { isCanSkip } from './skipRule.ts';

const BACKDROP = 'map1.jpg';
/** Reported as the winner when the player has lost to nobody in particular. */
const NOBODY = -1;

/** What a service holds until its first fight. */
const noFight = (): Fight =>
  new Fight({
    book: new Rulebook({ get: () => null, skillAt: () => null }),
    seed: 0,
    units: [],
    leads: [{}, {}],
    maxRound: 0,
  });

/**
 * Runs the fights of one type, one after the other: it sets each up, drives it (`FightPace`) and reports its end to
 * the mode. The rules are in `core/`. `FightControl` keeps one for each type; the one in the registry serves no fight.
 */
export class FightService {
  /** The log of the fight that began or ended last, of whatever type. */
  static #lastLog: FightLog | undefined;

  fightType = 0;
  /** What the mode passed as `lv`, or the opponent's user id. */
  passLv = 0;
  /** The backdrop. */
  map = `${FightBg}${BACKDROP}`;
  /** From the entry to the end of the fight; no other of this type may start meanwhile. */
  isFighting = false;
  /** The fight has ended, and the player has yet to learn how. */
  awaitsResult = false;
  /** Skipped: it runs to its end at once. */
  isJumpOver = false;
  /** Switched out: it runs in the background. */
  isQieChu = false;
  /** Automatic play, kept from fight to fight; demonstrations have their own. */
  isAuto = false;
  demoIsAuto = true;
  uiIsStart = false;
  /** Entrances that are still running. */
  heroAniNum = 0;
  /** The tutorial's step that brings a helper into this fight. */
  fightGuid: Readonly<Row<'triggerEventConfig'>> | undefined;

  readonly #stage: FightStage;
  #fight = noFight();
  #pace: FightPace;
  #isDemo = false;
  #isWonBefore = false;
  /** Whether the boss has been introduced, and whether the fight still waits for that. */
  #boss: 'unseen' | 'showing' | 'seen' = 'unseen';

  constructor(stage: FightStage = getInstance('FightControl')) {
    this.#stage = stage;
    this.#pace = new FightPace(this.#fight, stage, this);
  }

  /** Makes this the service of a fight type. */
  objectInit(fightType: number): void {
    this.fightType = fightType;
    this.isQieChu = false;
  }

  // How the fight stands. After its end all of this stays until the next one begins.

  get heroManager(): FightHeroInfoManager {
    return this.#fight.heroManager;
  }
  get round(): number {
    return this.#fight.round;
  }
  get randomSeed(): number {
    return this.#fight.setup.seed;
  }
  /** Undefined unless the fight was decided. */
  get winner(): Camp | undefined {
    return this.#fight.winner;
  }
  get isGameOver(): boolean {
    return this.#pace.isOver;
  }
  get nowHero(): Actor | undefined {
    return this.#fight.nowHero;
  }
  /** The actor for whom the player is to choose. */
  get notAutoHero(): Actor | undefined {
    return this.#pace.notAutoHero;
  }
  get field(): FieldState {
    return this.#fight.field();
  }
  isWin(): boolean {
    return this.winner === 0 || this.#isWonBefore;
  }
  isDemo(): boolean {
    return this.#isDemo;
  }
  getMaxRound(): number {
    return maxRoundOf(this.fightType);
  }
  getHJBuff(): readonly FightBuffInfo[] {
    return this.#fight.illusions.huanjingBuff;
  }
  getHpMsg(): Record<Camp, string> {
    return this.heroManager.getHpMsg();
  }
  get #row(): FightType {
    return fightTypeOf(this.fightType);
  }

  // Entries

  /** Begins a fight against the enemies that the fight type names for `lv`, unless the server has sent them. */
  beginCheck(fightType: number, lv = 0, myFightHero?: readonly Fighter[], enemies?: readonly Fighter[]): void {
    this.passLv = lv;
    this.#begin(fightType, (builder) => builder.initByCheckPoint(lv, myFightHero, enemies));
  }
  /** Begins a fight against a line-up that the server has sent. */
  beginArena(
    fightType: number,
    enemyInfos: readonly Fighter[],
    enemyUser?: PlayerCard | null,
    myFightHero?: readonly Fighter[],
    selfUser?: PlayerCard | null,
  ): void {
    if (enemyUser) this.passLv = enemyUser.userId;
    const sides = { enemyInfos, enemyUser: enemyUser ?? undefined, myFightHero, selfUser: selfUser ?? undefined };
    this.#begin(fightType, (builder) => builder.initByArena(sides));
  }
  playback(record: FightRecord, fightType: number): void {
    this.#begin(fightType, (builder) => builder.initPlayback(record));
  }
  /** Both teams are npcId:position pairs, or rows that the mode has made up. */
  demonstration(team1: string | NpcTeam, team2: string | NpcTeam, fightType: number): void {
    this.#begin(fightType, (builder) => builder.initDemonstration(team1, team2), true);
  }
  /** Runs again what `getDebugMsg` has written. */
  runTestJson(dump: FightDump, fightType: number): void {
    this.#begin(fightType, () => sidesOfDump(dump));
  }

  #begin(fightType: number, sidesOf: (builder: FightBuilder) => Sides, isDemo = false): void {
    this.#halt();
    this.fightType = fightType;
    const row = this.#row;
    const builder = new FightBuilder(fightType);
    this.fightGuid = row.hasGuide ? getInstance('PlotGuideService').getEightType() : undefined;
    const guideSummon = this.fightGuid && { round: this.fightGuid.triggerRound, npcId: this.fightGuid.npcId };
    this.#fight = new Fight({
      ...builder.setup(sidesOf(builder), getRandomSeed()),
      guideSummon,
      leftCamp: row.leftCamp?.() ?? 0,
    });
    this.#pace = new FightPace(this.#fight, this.#stage, this);
    FightService.#lastLog = this.#fight.log;

    this.isFighting = true;
    this.awaitsResult = false;
    this.uiIsStart = false;
    this.heroAniNum = 0;
    this.#isDemo = isDemo;
    this.#isWonBefore = false;
    this.#boss = 'unseen';
    this.map = `${FightBg}${row.backdrop?.(this.passLv) || BACKDROP}`;
    if (row.isAlwaysAuto) this.isAuto = true;
    this.#load();
  }

  #load(): void {
    const pace = this.#pace;
    const begin = (): void => {
      if (pace.waitsFor === 'loading') this.#beginInit();
    };
    if (pace.isWatched) LoadingUi.showLoading(filesOf(this.#fight, this.map), begin, this);
    else begin();
  }

  /** A watched fight now waits for the entrances; any other for `startSkill`, or for the next second. */
  #beginInit(): void {
    if (!this.isJumpOver) TimeUtil.addTimer(this);
    this.#pace.wait(this.#pace.isWatched ? 'entrance' : 'tick');
    if (this.#pace.isWatched) getInstance('ViewControl').setMainView(BATTLE, this);
    else this.#stage.begin(this.fightType);
  }

  /** Starts a fight that isn't watched. */
  startSkill(): void {
    if (this.round === 0) this.#pace.resume('tick');
  }

  // What the stage and the tutorial tell it

  addHeroAniNum(): void {
    this.heroAniNum += 1;
  }
  /** An entrance has ended. The fight goes on after the last, if it was waiting for them. */
  heroAniOver(): void {
    this.heroAniNum = Math.max(this.heroAniNum - 1, 0);
    if (this.heroAniNum === 0 && this.#pace.waitsFor === 'entrance') this.#afterEntrances();
  }
  #afterEntrances(): void {
    if (this.uiIsStart ? this.isBoss() : this.#introduce()) return;
    this.startAni();
    // The opening waits for a pop-up that lies over it: `upDate` tries again.
    if (this.round > 0 || !this.isTimeOut()) this.#pace.resume('entrance');
  }
  /** Lets a story, the boss's pop-up or the mode take over after the entrances. Returns true if one of them does. */
  #introduce(): boolean {
    const { hasGuide, afterEntrance } = this.#row;
    const story = getInstance('PlotGuideService');
    if (hasGuide && story.getSevenType()) {
      this.#pace.wait('introduction');
      story.changeTrigger(trigger.fightOpening);
      return true;
    }
    if (this.isBoss()) return true;
    if (!afterEntrance) return false;
    this.#pace.wait('introduction');
    afterEntrance(this);
    return true;
  }

  /**
   * Introduces the boss when a fight is first seen, also one that began in the background. Demonstrations and replays
   * do without. True while the fight waits for that.
   */
  isBoss(): boolean {
    const { bossInfo } = this.heroManager;
    const isHidden = this.#row.hidesBoss || this.#isDemo || !this.isCanAuto();
    const isDue = this.#boss === 'unseen' && this.#pace.isWatched && !isHidden;
    if (bossInfo && isDue) {
      this.#boss = 'showing';
      this.#pace.wait('introduction');
      this.#stage.showBoss(bossInfo, this);
      return true;
    }
    return this.#boss === 'showing';
  }

  startAni(): void {
    this.uiIsStart = true;
    this.#stage.startAni(this.fightType);
  }
  /** The story or the pop-up that the fight has waited for is over. */
  testUpDate(): void {
    if (this.#boss === 'showing') this.#boss = 'seen';
    this.#pace.resume('introduction');
  }
  /** The story that comes before the tutorial's helper is over. */
  showGuid(): void {
    this.#pace.resume('guide', 'introduction');
  }
  /** A record has been played. A call for any other than the current one comes too late, and does nothing. */
  showHits(record: FightHitInfo1): void {
    if (record === this.#pace.nowInfo) this.#pace.resume('record');
  }
  /** The player has picked a skill for `notAutoHero`, or leaves the choice to it. */
  notAutoHeroAction(selectSkill?: Skill): void {
    this.#pace.choose(selectSkill);
  }

  /** A report needs the server: while the connection is lost, the fight rests. */
  isHeard(): boolean {
    return !this.#row.report || SocketControl.isCanSendMsg();
  }
  /** A story, a pop-up or the loss of the connection has the player's attention, so no countdown runs. */
  isTimeOut(): boolean {
    const { waitsFor } = this.#pace;
    if (waitsFor === 'introduction' || waitsFor === 'guide' || !this.isHeard()) return true;
    return getInstance('ViewControl').smallPanel.numChildren > 0;
  }
  /** Once a second: drives a fight in the background, and keeps a watched one from stalling. */
  upDate(): void {
    const pace = this.#pace;
    if (!pace.waitsFor || (pace.isWatched && this.isTimeOut())) return;
    pace.nowTime -= 1;
    if (pace.nowTime > 0) return;
    if (pace.waitsFor === 'entrance') this.#afterEntrances();
    else pace.resume(pace.waitsFor);
  }

  // Automatic play and the three paces

  /** `isSet` toggles it first. Nobody chooses in the background or in a replay. */
  getIsAuto(isSet = false): boolean {
    if (this.isQieChu || !this.isCanAuto()) return true;
    const flag = this.#isDemo ? 'demoIsAuto' : 'isAuto';
    if (isSet) this[flag] = !this[flag];
    return this.#isDemo ? this.demoIsAuto : this.getAutoVal();
  }
  isCanAuto(): boolean {
    return !isReplay(this.fightType);
  }
  /** While a mode challenges on by itself, nobody is asked for a skill. */
  getAutoVal(): boolean {
    return this.#row.isContinuous?.() || this.isAuto;
  }
  isCanSkip(isTip = false): boolean {
    return isCanSkip(this.fightType, isTip);
  }

  /** Runs the rest of the fight at once. */
  jumpOver(): void {
    const { waitsFor } = this.#pace;
    if (!this.isFighting || !waitsFor) return;
    this.isJumpOver = true;
    this.#pace.dropRecords();
    this.#pace.resume(waitsFor);
  }
  /** Sends the fight into the background. With `leaves` false, the caller leads the player away. */
  qieChu(leaves = true): void {
    if (this.isFighting) {
      this.isQieChu = true;
      if (this.#pace.waitsFor !== 'loading') this.#pace.wait('tick');
    }
    if (leaves) this.#stage.leave(this.fightType);
  }
  /**
   * The battle screen shows this fight from now on: it makes the sprites from the roster, and the fight goes on after
   * their entrances. With `opens`, the screen still has to be opened.
   */
  qieRu(opens = false): void {
    const wasOut = this.isQieChu;
    this.isQieChu = false;
    if (!this.isFighting || !wasOut) return;
    this.uiIsStart = true;
    this.heroAniNum = 0;
    this.#pace.wait('entrance');
    this.#pace.dropRecords();
    if (opens) getInstance('ViewControl').setMainView(BATTLE, this);
  }

  // The end

  /** Called by the pace when the fight is decided. The mode may start the next one from inside its report. */
  fightOver(): void {
    this.#halt();
    FightService.#lastLog = this.#fight.log;
    if (deploy.fightIsDebug) console.debug(this.nowFightData.replaceAll('#', '\n'));
    if (this.isJumpOver && this.uiIsStart) this.#stage.showOutcome(this.fightType);
    const fightMap = writeFightMap(this.#fight.selectInfo);
    const { report } = this.#row;
    this.awaitsResult = true;
    const result = { randomSeed: this.randomSeed, fightMap, winUserId: this.#winUserId() };
    const context = isReplay(this.fightType) ? {} : { report: { fate: this.#fate() } };
    if (!report) this.#stage.openWin(this.fightType);
    else within(context, () => report(result, this));
  }
  /** Tells later whether the server has counted this fight's report; undefined if nothing will show that. */
  #fate(): (() => Fate) | undefined {
    const { nextLevel, progress } = this.#row;
    const { passLv } = this;
    if (nextLevel) return () => (nextLevel() === passLv ? 'due' : 'counted');
    const before = progress?.();
    if (before === undefined) return undefined;
    return () => {
      const now = progress?.();
      if (now === undefined) return 'untold';
      return now === before ? 'due' : 'counted';
    };
  }
  /** The level was won meanwhile, so nothing comes of this fight any more. */
  get isOutdated(): boolean {
    const { nextLevel } = this.#row;
    return nextLevel !== undefined && nextLevel() !== this.passLv;
  }
  /** Gives the fight up, without a winner or a report, and leaves its screen. */
  quit(): void {
    this.#halt();
    this.#stage.leave(this.fightType);
  }
  /** An earlier fight for the same level was won, as a late reply tells. */
  quitAsWon(): void {
    this.#isWonBefore = true;
    this.quit();
  }
  #halt(): void {
    this.#pace.stop();
    this.isFighting = false;
    TimeUtil.removeTimer(this);
  }
  #winUserId(): number {
    const player = getInstance('UserDataModel').user_id;
    const opponent = this.heroManager.getUserByCamp(1).userId;
    const other = opponent && opponent !== player ? opponent : NOBODY;
    return this.#row.winUserId?.(this.isWin()) ?? (this.isWin() ? player : other);
  }

  // For developers

  /** The battle log that an error report sends. */
  get nowFightData(): string {
    return FightService.#lastLog?.text ?? '';
  }
  /** The records that have been played, in words. */
  get narrative(): string {
    return this.#pace.lastInfos.map(getTip).join('');
  }
  getDebugMsg(): string {
    return JSON.stringify(dumpOf(this.#fight, this.fightType, getInstance('UserDataModel').user_id));
  }
}
register('FightService', FightService);

const getRandomSeed = (): number => (Math.random() * 2 ** 32) | 0;
