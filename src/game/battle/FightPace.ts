import { getInstance } from '../../core/registry.ts';
import { TweenManager } from '../../core/TweenManager.ts';
import { TxtContents } from '../../core/texts.ts';
import { Sound } from '../../ui/Sound.ts';
import { TipsControl } from '../../ui/TipsControl.ts';
import { trigger } from '../guide/GuideCMD.ts';
import { type Course, course, type FightStep } from './core/course.ts';
import type { Fight } from './core/Fight.ts';
import type { Actor } from './core/FightActor.ts';
import type { FightHitInfo1 } from './core/FightHitInfo1.ts';
import type { Skill } from './core/vocabulary.ts';
import type { FightStage } from './FightStage.ts';
import { voiceOf } from './resources.ts';

/** What a fight can wait for. */
export type Wait =
  | 'loading'
  /** The sprites' entrances. */
  | 'entrance'
  /** The opening story, the boss's pop-up or the mode's. */
  | 'introduction'
  /** The story before the tutorial's helper comes. */
  | 'guide'
  | 'record'
  | 'choice'
  /** The moment in which an actor does nothing. */
  | 'pause'
  /** In the background, the next second. */
  | 'tick';

/** Seconds after which the fight goes on by itself. Waits for files or for the player have no limit. */
const PATIENCE: Partial<Record<Wait, number>> = { entrance: 3, record: 4, pause: 3, tick: 1 };
const PAUSE_MS = 1000;

/** The service whose fight it is: it knows who watches, and hears of the end. */
export interface Audience {
  readonly fightType: number;
  readonly isJumpOver: boolean;
  readonly isQieChu: boolean;
  getIsAuto(): boolean;
  /** Whether the end of the fight could be reported now. */
  isHeard(): boolean;
  fightOver(): void;
}

/**
 * Pulls the steps of one fight: at the pace of the stage while it is watched, one record a second in the background,
 * all at once when it is skipped. What happens in the fight is the same at every pace.
 */
export class FightPace {
  /** Undefined while it runs, and when it is over. */
  waitsFor: Wait | undefined = 'loading';
  /** Seconds of patience left. */
  nowTime = 0;
  /** Records to play, the one that plays, and those that have played. */
  infos: FightHitInfo1[] = [];
  nowInfo: FightHitInfo1 | undefined;
  readonly lastInfos: FightHitInfo1[] = [];
  /** The actor for whom the player is to choose. */
  notAutoHero: Actor | undefined;
  isOver = false;

  readonly #fight: Fight;
  readonly #steps: Course;
  readonly #stage: FightStage;
  readonly #audience: Audience;
  #pick: Skill | undefined;
  #isRunning = false;

  constructor(fight: Fight, stage: FightStage, audience: Audience) {
    this.#fight = fight;
    this.#steps = course(fight);
    this.#stage = stage;
    this.#audience = audience;
  }

  get isWatched(): boolean {
    return !this.#audience.isJumpOver && !this.#audience.isQieChu;
  }

  wait(wait: Wait): void {
    this.#endWait();
    this.waitsFor = wait;
    this.nowTime = PATIENCE[wait] ?? Number.POSITIVE_INFINITY;
  }
  /** Goes on, if the fight waits for one of these. */
  resume(...waits: Wait[]): void {
    if (!this.waitsFor || !waits.includes(this.waitsFor)) return;
    this.#endWait();
    this.#run();
  }
  choose(pick: Skill | undefined): void {
    if (this.waitsFor !== 'choice') return;
    this.#pick = pick;
    this.resume('choice');
  }
  /** Passes over the queued records: the roster has all that they tell. */
  dropRecords(): void {
    this.lastInfos.push(...this.infos.splice(0));
  }
  stop(): void {
    this.#endWait();
    this.isOver = true;
  }

  #endWait(): void {
    if (this.waitsFor === 'pause') TweenManager.removeByTarget(this);
    if (this.waitsFor === 'choice') this.#stage.setSelectVis(false, this.#audience.fightType);
    if (this.nowInfo) this.lastInfos.push(this.nowInfo);
    this.nowInfo = undefined;
    this.notAutoHero = undefined;
    this.waitsFor = undefined;
  }

  /** A stage that answers at once only ends the wait: this loop goes on, and nothing nests. */
  #run(): void {
    if (this.#isRunning) return;
    let isDecided = false;
    this.#isRunning = true;
    try {
      while (!this.waitsFor && !this.isOver) {
        const record = this.infos.shift();
        if (record) this.#play(record);
        else if (!this.#audience.isHeard() && !this.#audience.isJumpOver) this.wait('tick');
        else isDecided = !this.#pull();
      }
    } finally {
      this.#isRunning = false;
    }
    if (isDecided) this.#audience.fightOver();
  }

  /** False when there is no step left. */
  #pull(): boolean {
    const pick = this.#pick;
    this.#pick = undefined;
    const { done, value: step } = this.#steps.next(pick);
    if (done) this.isOver = true;
    else if (step.kind === 'play') this.#queue(step.records);
    else if (this.isWatched) this.#show(step);
    if (this.isWatched && !this.infos.length) this.#stage.refreshField(this.#fight.field(), this.#audience.fightType);
    return !done;
  }

  #queue(records: readonly FightHitInfo1[]): void {
    if (!this.#audience.isJumpOver) this.infos = records.filter((record) => !record.isNotInfo());
  }

  #play(record: FightHitInfo1): void {
    this.wait(this.isWatched ? 'record' : 'tick');
    this.nowInfo = record;
    if (!this.isWatched) return;
    const { fightType } = this.#audience;
    const voice = record.opensSkill && record.config ? voiceOf(record.self, record.config) : '';
    if (voice) Sound.playEffect(voice);
    const isOver = this.infos[0]?.self !== record.self;
    if (!this.#stage.heroShowSkill(record, isOver, fightType)) this.resume('record');
  }

  #show(step: Exclude<FightStep, { kind: 'play' }>): void {
    const { fightType } = this.#audience;
    switch (step.kind) {
      case 'round':
        this.#stage.refreshRound(step.round, fightType);
        break;
      case 'choose':
        if (this.#audience.getIsAuto()) break;
        this.wait('choice');
        this.notAutoHero = step.actor;
        this.#stage.refreshSkillUi(step.actor, fightType);
        break;
      case 'idle':
        if (step.hasNoEnemy) TipsControl.show(TxtContents.FIGHT0);
        this.#pause();
        break;
      case 'guide':
        // Before the first round the opening story has been told already.
        if (this.#fight.round === 0) break;
        this.wait('guide');
        getInstance('PlotGuideService').changeTrigger(trigger.fightRound);
        break;
      case 'enter':
        this.wait('entrance');
        this.#stage.summonHero(step.units, fightType);
        break;
    }
  }

  #pause(): void {
    this.wait('pause');
    const pause = TweenManager.get(this).wait(PAUSE_MS);
    pause.call(() => this.resume('pause')).speed = this.#stage.getSpeedVal();
  }
}
