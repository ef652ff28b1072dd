import { setStorage } from '../../core/edition.ts';
import { playerData } from '../../core/playerData.ts';
import { getInstance, makeView, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { TxtContents as T } from '../../core/texts.ts';
import { context } from '../../engine/background.ts';
import { BaseControl } from '../../ui/BaseControl.ts';
import { BATTLE } from '../../ui/mainViews.ts';
import { setGuideFight } from '../../ui/tools/guide.ts';
import type { FieldState } from '../battle/core/Fight.ts';
import type { Actor } from '../battle/core/FightActor.ts';
import type { FightHeroInfo } from '../battle/core/FightHeroInfo.ts';
import type { FightHitInfo1 } from '../battle/core/FightHitInfo1.ts';
import type { FightNpcInfo } from '../battle/core/FightNpcInfo.ts';
import type { Fighter } from '../battle/core/setup.ts';
import type { FightDump } from '../battle/dump.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { FightService } from '../battle/FightService.ts';
import type { FightStage } from '../battle/FightStage.ts';
import { type FightOutcome, fightTypeOf, type NpcTeam } from '../battle/fightTypes.ts';
import type { PlayerCard } from '../battle/leads.ts';
import type { FightRecord } from '../battle/sides.ts';
import { awardTishi } from '../common/gainTips.ts';
import { trigger } from '../guide/GuideCMD.ts';
import type { FightUi } from './field/FightUi.ts';
import { endBackground } from './results/closing.ts';
import { afterTyping, openResult } from './results/openResult.ts';

/** By the speed that the button shows, how many times as fast everything moves. */
const RATES: Record<number, number> = { 1: 1.1, 2: 1.8, 4: 3 };
const NEXT_SPEED: Record<number, number> = { 1: 2, 2: 4 };

/**
 * The door into every battle, and out of it through its result. It keeps one `FightService` for each fight type. What
 * the one on the screen asks for, it passes on to the battle screen. `docs/fights.md` tells a mode what to call.
 */
export class FightControl extends BaseControl<FightUi> implements FightStage {
  readonly #state = playerData(() => ({
    services: new Map<number, FightService>(),
    speed: 1,
    nowFightType: 0,
  }));

  constructor() {
    super('FightUi');
  }

  /** The fight type that the battle screen shows, or showed last. */
  get nowFightType(): number {
    return this.#state.nowFightType;
  }
  set nowFightType(fightType: number) {
    this.#state.nowFightType = fightType;
  }

  getFightService(fightType: number = this.nowFightType): FightService {
    const { services } = this.#state;
    let service = services.get(fightType);
    if (!service) {
      service = new FightService(this);
      service.objectInit(fightType);
      services.set(fightType, service);
    }
    return service;
  }

  override playerLeft(): void {
    super.playerLeft();
    for (const service of this.#state.services.values()) service.quit();
  }

  // Entries. While a fight of the type runs, each of them shows that one instead.

  /**
   * Begins a fight against the enemies that the fight type's row names for `lv`, unless the server has sent them. With
   * `isJumpOver` it is skipped, with `isQieChu` it starts in the background.
   */
  beginCheck(
    fightType: number,
    lv = 0,
    isJumpOver = false,
    myFightHero?: readonly Fighter[],
    isQieChu = false,
    enemies?: readonly Fighter[],
  ): void {
    const service = this.#take(fightType, isJumpOver);
    if (!service) return;
    if (isQieChu) service.isQieChu = true;
    tellGuide(service);
    service.beginCheck(fightType, lv, myFightHero, enemies);
    if (isJumpOver || isQieChu) service.startSkill();
  }

  /** Begins a fight against a line-up that the server has sent. */
  beginArena(
    fightType: number,
    enemyInfos: readonly Fighter[],
    enemyUser?: PlayerCard | null,
    isJumpOver = false,
    myFightHero?: readonly Fighter[],
    selfUser?: PlayerCard | null,
  ): void {
    const service = this.#take(fightType, isJumpOver);
    if (!service) return;
    tellGuide(service);
    service.beginArena(fightType, enemyInfos, enemyUser, myFightHero, selfUser);
    if (isJumpOver) service.startSkill();
  }

  playback(record: FightRecord, fightType: number): void {
    this.#take(fightType)?.playback(record, fightType);
  }
  /** Both teams are npcId:position pairs, or rows that the mode has made up. */
  demonstration(team1: string | NpcTeam, team2: string | NpcTeam, fightType: number): void {
    this.#take(fightType)?.demonstration(team1, team2, fightType);
  }
  /** For developers: watches what a service's `getDebugMsg` has written. */
  testByJsonCall(dump: FightDump): void {
    this.#take(FightCMD.TEST1)?.runTestJson(dump, FightCMD.TEST1);
  }

  /** The service for a new fight; none while one still runs. A series that runs in the background stays there. */
  #take(fightType: number, isJumpOver = false): FightService | undefined {
    const service = this.getFightService(fightType);
    if (service.isFighting) {
      console.warn('战斗进行中，不能开启下一场战斗');
      this.openFight(fightType);
      return undefined;
    }
    service.isJumpOver = isJumpOver;
    return service;
  }

  /** Brings a running fight onto the screen. */
  openFight(fightType: number): void {
    const service = this.getFightService(fightType);
    if (service.isFighting && !this.#screenOf(fightType)) getInstance('ViewControl').setMainView(BATTLE, service);
  }

  // Results

  /**
   * Shows how a fight has ended, won or lost. `data` is the mode's own, for its row and its pop-up. Where the reply was
   * late, the player may be in the next fight: that goes on, unless nothing can come of it any more.
   */
  openWin(fightType: number, award = '', data?: unknown): void {
    const service = this.getFightService(fightType);
    if (service.isFighting && !service.isOutdated) {
      awardTishi(award, T.FIGHT_EARLIER_SETTLED);
      return;
    }
    if (service.isFighting) service.quitAsWon();
    this.#screenOf(fightType)?.specialOver();
    this.#fightEnded(fightType);
    if (fightType === FightCMD.ADVENTURE && service.isWin()) {
      const story = getInstance('PlotGuideService');
      story.changeTrigger(trigger.checkpointCleared);
      if (story.setWinData(award, data)) return;
    }
    this.openWinCall(fightType, award, data);
  }
  openWinCall(fightType: number, award = '', data?: unknown): void {
    openResult(this.#outcomeOf(fightType, award, data));
  }
  /**
   * Shows the lose pop-up, however the last fight went: for a report that was refused, or a series that is lost. If no
   * reply has come, it doesn't show, because a late reply or the next login may still tell of a victory. If the player
   * is in the next fight already, that goes on.
   */
  openLose(fightType: number, data?: unknown): void {
    const { isFighting, isQieChu } = this.getFightService(fightType);
    if (isFighting) return;
    this.#fightEnded(fightType);
    if (!SocketControl.isCanSendMsg()) endBackground(fightType);
    else if (context().isUnanswered) this.removeWinHandler(fightType);
    else {
      const show = () =>
        getInstance('ViewControl').addSmallPanel(makeView('LoseUi', data, fightType, isQieChu), -1, false, true);
      afterTyping(show);
    }
  }
  /** Whether the player stays on the battle screen after a lost connection: its fight runs, or is being reported. */
  get isWatched(): boolean {
    const { isFighting, awaitsResult } = this.getFightService();
    const isOnScreen = getInstance('ViewControl').viewType === BATTLE;
    return isOnScreen && (isFighting || (awaitsResult && SocketControl.isReporting));
  }
  #outcomeOf(fightType: number, award: string, data: unknown): FightOutcome {
    const service = this.getFightService(fightType);
    return { fightType, isWin: service.isWin(), isQieChu: service.isQieChu, award, data };
  }
  /** A fight has ended. One in the background leaves the battle screen and the tutorial alone. */
  #fightEnded(fightType: number): void {
    this.getFightService(fightType).awaitsResult = false;
    this.#screenOf(fightType)?.ui.closePopUps();
    if (!this.view || this.nowFightType === fightType) setGuideFight(false);
  }

  /** A result has closed. After a fight in the background the player stays where he is, unless `isJump`. */
  removeWinHandler(fightType: number, isWin = false, isJump = false): void {
    endBackground(fightType);
    if (isJump || this.#screenOf(fightType)) this.winJump(fightType, isWin);
  }

  /** Leads back to the mode. The battle screen closes, and sends a fight that still runs on it into the background. */
  winJump(fightType: number, isWin = false): void {
    const views = getInstance('ViewControl');
    if (views.viewType === BATTLE) views.setMainView(views.lastHome);
    fightTypeOf(fightType).wayBack?.(isWin);
  }

  // Speed

  /** 1, 2 or 4. */
  get speed(): number {
    return this.#state.speed;
  }
  set speed(speed: number) {
    this.#state.speed = speed;
  }
  /** Steps to the next speed, and keeps it on this device. */
  setSpeed(): void {
    this.speed = NEXT_SPEED[this.speed] ?? 1;
    setStorage(`fightSpeed${getInstance('UserDataModel').user_id}`, String(this.speed));
    this.view?.setSpeed(this.getSpeedVal());
  }
  getSpeedVal(): number {
    return RATES[this.speed] ?? 1;
  }

  // What the services ask of the screen

  #screenOf(fightType: number): FightUi | undefined {
    return this.view?.isOpened && this.nowFightType === fightType ? this.view : undefined;
  }

  /** Releases the figures and effects of a fight. */
  costUi(fightType: number): void {
    this.#screenOf(fightType)?.clear();
  }
  begin(fightType: number): void {
    this.costUi(fightType);
  }
  startAni(fightType: number): void {
    this.#screenOf(fightType)?.ui.startAni();
  }
  showBoss(boss: Readonly<FightNpcInfo>, service: FightService): void {
    getInstance('ViewControl').addSmallPanel(makeView('BossInfoTipUi', { boss, service }), -1, false, true);
  }
  heroShowSkill(record: FightHitInfo1, isOver: boolean, fightType: number): boolean {
    const screen = this.#screenOf(fightType);
    screen?.showSKill(record, isOver);
    return screen !== undefined;
  }
  refreshSkillUi(actor: Actor, fightType: number): void {
    this.#screenOf(fightType)?.offerSkills(actor);
  }
  setSelectVis(isVisible: boolean, fightType: number): void {
    this.#screenOf(fightType)?.ui.setSelectVis(isVisible);
  }
  summonHero(units: readonly FightHeroInfo[], fightType: number): void {
    this.#screenOf(fightType)?.summonHero(units);
  }
  refreshRound(round: number, fightType: number): void {
    this.#screenOf(fightType)?.ui.refreshRound(round);
  }
  refreshField(field: FieldState, fightType: number): void {
    this.#screenOf(fightType)?.refreshField(field);
  }
  showOutcome(fightType: number): void {
    this.#screenOf(fightType)?.showOutcome();
  }
  leave(fightType: number): void {
    if (this.#screenOf(fightType)) this.winJump(fightType);
  }
}
register('FightControl', FightControl);

/** The tutorial's pointer rests while a fight is watched. */
function tellGuide({ fightType, isQieChu }: FightService): void {
  if (!isQieChu) setGuideFight(true);
  const isCheckpoint = fightType === FightCMD.ADVENTURE;
  getInstance('PlotGuideService').changeTrigger(isCheckpoint ? trigger.checkpointFight : trigger.otherFight);
}
