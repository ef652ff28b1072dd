import { deploy } from '../../core/deploy.ts';
import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { getGameObj, getInstance, makeView, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import { Table } from '../../core/Table.ts';
import type { Node } from '../../engine/Node.ts';
import { ScrollPanel } from '../../engine/ScrollPanel.ts';
import { timer } from '../../engine/timer.ts';
import type { Row } from '../../schema/types.ts';
import { ALL_CLEARED } from '../adventure/checkpoints.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { Bookmark } from './Bookmark.ts';
import {
  GUIDE_OFF,
  GuideCMD,
  guideIdOf,
  hasStep,
  NO_GUIDE,
  noJumpArr,
  showObtainArr,
  starts,
  trigger,
} from './GuideCMD.ts';
import {
  canRun,
  comesFromOutside,
  isInFight,
  isOfFight,
  type State,
  stateAfter,
  stepsOf,
  type TriggerRow,
} from './lessons.ts';
import { StuckDetector } from './StuckDetector.ts';
import { Turns } from './Turns.ts';

export type PlotRow = Readonly<Row<'plotConfig'>>;

const CHANGESPEED = 33080;
/** The `triggerType` while nothing runs. With the parameter 0 the guide is off, with `IDLE` it waits for an event. */
const IDLE = 999;
const TAPS_TO_SKIP = 5;
/** Events at which the fight stands still until their story is over. */
const INTERRUPTS: readonly number[] = [trigger.fightOpening, trigger.fightRound];

const adventureFight = () => getInstance('FightControl').getFightService(FightCMD.ADVENTURE);
/** Stories are skipped while the checkpoints go on by themselves, or their fight runs in the background. */
const skipsStories = (): boolean => getInstance('AdService').isAuto || adventureFight().isQieChu;

/**
 * Leads a new player through stories and guides. Its state is the last event, a type and a parameter. The row of
 * `triggerEventConfig` for that pair starts a story or a guide, whose end is the next event. If it can't start yet, it
 * waits for its turn. `docs/guide.md` tells when each event happens.
 */
export class PlotGuideService {
  triggerType: number = trigger.login;
  triggerParam = 0;
  /** The step reached in a guide that is split. */
  trigger_speed = 0;

  /** The row of `triggerEventConfig` for the state. */
  #row: TriggerRow | undefined;
  /** The row of the story on the screen. */
  #story: TriggerRow | undefined;
  /** The result of a won checkpoint, while its story is told. */
  #heldWin: { award: string; data: unknown } | undefined;
  /** The new state starts nothing until all pop-ups have closed. */
  #isHeld = false;
  readonly #turns = new Turns();
  readonly #bookmark = new Bookmark();
  /** Lists that the guide keeps from scrolling. */
  readonly #heldLists = new Set<ScrollPanel>();
  /** How often the player has tapped beside the target, by guide. */
  readonly #jumpCount = new Map<number, number>();
  readonly #stuck = new StuckDetector();

  // ---- the tables

  getConfig(triggerType: number, triggerParam: number): TriggerRow | undefined {
    return Table.findArrByObj('triggerEventConfig', { triggerType, triggerParam })[0];
  }
  /** The first line of a story. */
  getPlotByPlotId(plotId: number): PlotRow | undefined {
    return Table.findArrByObj('plotConfig', { plotId })[0];
  }
  getPlotById(id: number): PlotRow | undefined {
    return Table.findArrByObj('plotConfig', { id })[0];
  }
  /** Whether the current checkpoint's fight opens with a story. */
  getSevenType(): boolean {
    return this.getConfig(trigger.fightOpening, getInstance('AdService').level) !== undefined;
  }
  /** The row that brings a helper into the current checkpoint's fight. */
  getEightType(): TriggerRow | undefined {
    return this.getConfig(trigger.fightRound, getInstance('AdService').level);
  }

  // ---- what runs

  /** An id of `GuideCMD`, `NO_GUIDE` or `GUIDE_OFF`. */
  getGuidIndex(): number {
    const { triggerType: type, triggerParam: param } = this;
    if (type === IDLE && param === 0) return GUIDE_OFF;
    if (type === GuideCMD.GUIDFIGHT && param === GuideCMD.GUIDFIGHT) return GuideCMD.GUIDFIGHT;
    if (this.#story) return GuideCMD.GUIDCOST;
    if (!this.#row || !canRun(this.#state, this.#row)) return NO_GUIDE;
    return this.#row.type === starts.guide ? guideIdOf(this.#row.typeId, this.trigger_speed) : GuideCMD.GUIDCOST;
  }
  /** Whether the player can tap only the guide's target. */
  getGuidForce(): boolean {
    const guideId = this.getGuidIndex();
    // A story keeps all other taps back, too, though it has no steps.
    const leadsOn = guideId in getInstance('GuideController').info || guideId === GuideCMD.GUIDCOST;
    return leadsOn && !deploy.isNotGuide;
  }
  /** Whether the player may skip the guide. */
  getJumpGuide(): boolean {
    return !noJumpArr.includes(this.getGuidIndex());
  }
  /** Whether the adventure shows its awards during this guide. */
  getShowObtain(): boolean {
    return showObtainArr.includes(this.getGuidIndex());
  }
  getIsPlot(): boolean {
    return this.#story !== undefined;
  }
  /** During the first guide, lists offer only the heroes with whom every player begins. */
  restrictsHeroes(): boolean {
    return this.getGuidIndex() === GuideCMD.GUID1001;
  }

  /** Whether the state has a story or a guide that can start, now or later. */
  get #isLive(): boolean {
    const row = this.#row;
    return row !== undefined && (!isOfFight(this.#state, row) || canRun(this.#state, row));
  }

  // ---- the state

  get #state(): State {
    return [this.triggerType, this.triggerParam, this.trigger_speed];
  }
  /** Takes the saved progress at the login. */
  resume(saved: State): void {
    this.#bookmark.saved = saved;
    this.#bookmark.beforeTurn = undefined;
    this.setTriggerSpeed(...saved);
  }
  setTriggerSpeed(triggerType: number, triggerParam: number, step = 0): void {
    this.triggerType = triggerType;
    this.triggerParam = triggerParam;
    this.trigger_speed = step;
    this.#row = this.getConfig(triggerType, triggerParam);
    this.#isHeld = false;
    for (const list of this.#heldLists) this.closeSlide(list, true);
    getInstance('GuideController').begin();
  }
  /** Called when the adventure's data have come. The fight in which the player left is over, and so is its guide. */
  handlingSpecial(): void {
    const wasInFight = this.#row ? isOfFight(this.#state, this.#row) : isInFight(this.triggerType);
    if (wasInFight && getInstance('AdService').fristMsg) this.setTriggerSpeed(IDLE, IDLE);
    for (const state of this.#bookmark.missed()) if (this.getConfig(state[0], state[1])) this.#turns.add(state);
    this.#bookmark.note();
    this.handleTrigger();
  }
  /** Sets the state, for developers. */
  setPlotRush(triggerType: number, triggerParam: number, triggerSpeed = 0): void {
    this.#moveTo([triggerType, triggerParam, triggerSpeed]);
    this.handleTrigger();
  }
  #moveTo([triggerType, triggerParam, triggerSpeed]: State): void {
    this.setTriggerSpeed(triggerType, triggerParam, triggerSpeed);
    SocketControl.send(CHANGESPEED, { triggerType, triggerParam, triggerSpeed });
    this.#bookmark.saved = this.#state;
    this.#bookmark.note();
  }

  /** Takes an event. `isRush` only shows the current state again; `isNoRush` moves on, but shows nothing yet. */
  changeTrigger(type: number, isRush = false, isNoRush = false): void {
    if (isRush && this.triggerType !== trigger.login) this.handleTrigger();
    else if (this.#happened(type)) {
      this.#isHeld = isNoRush;
      if (!isNoRush) this.handleTrigger();
    }
    if (INTERRUPTS.includes(type) && !this.#story) this.#resumeFight();
  }
  /** Takes an event only while this guide runs. */
  changeTriggerByCMD(guideId: number, type: number, isNoRush = false): void {
    if (this.getGuidIndex() === guideId) this.changeTrigger(type, false, isNoRush);
  }
  /** Called before a checkpoint's fight. A guide that leads to it ends, and the next one waits for the fight's end. */
  checkpointBegins(): void {
    if (this.#leadsToCheckpoint) this.changeTrigger(trigger.guideOver, false, true);
  }
  get #leadsToCheckpoint(): boolean {
    const steps = this.#row && stepsOf(this.#row, this.trigger_speed);
    return steps?.some(({ guideName }) => guideName === 'guide001') ?? false;
  }
  /** Called when the player has gained levels, maybe several at once. Each may start a story or a guide. */
  levelRisen(from: number, to: number): void {
    for (let level = from + 1; level < to; level++)
      if (this.getConfig(trigger.levelUp, level)) this.#turns.add([trigger.levelUp, level, 0]);
    this.changeTrigger(trigger.levelUp);
  }
  /** Called by features whenever the player has done what a split guide's step asks for, also while no guide runs. */
  changeSpeed(step: number): void {
    // During a new login, windows that are still open report steps that aren't done, because their lists are empty.
    const isThere = getGameObj('UserService')?.isAddMainView;
    if (!isThere || this.#row?.type !== starts.guide || step !== this.trigger_speed + 1) return;
    this.#moveTo([this.triggerType, this.triggerParam, step]);
    this.handleTrigger();
  }

  /** Called when nothing is left to do where the hand has led. A split guide goes on with its next step, others end. */
  stepOver(): void {
    if (this.#nextStep) this.changeSpeed(this.#nextStep);
    else this.changeTrigger(trigger.guideOver);
  }
  get #nextStep(): number | undefined {
    const next = this.trigger_speed + 1;
    return this.#row?.type === starts.guide && hasStep(this.#row.typeId, next) ? next : undefined;
  }

  /** Moves on to the state after an event; false if nothing changes. `ended` is the row of a story that has ended. */
  #happened(type: number, ended?: TriggerRow): boolean {
    const { level } = getInstance('AdService');
    if (level === ALL_CLEARED) this.#moveTo([IDLE, 0, 0]);
    const next = level > 0 ? stateAfter(type, ended ?? this.#row, level) : undefined;
    if (!next) return false;
    if (!ended && comesFromOutside(type)) {
      const startsSomething = this.getConfig(next[0], next[1]) !== undefined;
      if (startsSomething && !isInFight(type)) {
        // The story or guide of a won checkpoint comes before all others that wait.
        this.#turns.add(next, type === trigger.checkpointCleared);
        this.#bookmark.note();
        this.testingEvent();
        return false;
      }
      if (this.#isLive && !startsSomething) return false;
      if (this.#isLive) this.#turns.add(this.#state, true);
    }
    if (type === trigger.otherFight && this.#isLive) return this.#fightBegins(next);
    this.#moveTo(next);
    return true;
  }
  /** Called when a fight begins that is no checkpoint's. It ends the guide or step that has led the player there. */
  #fightBegins(next: State): boolean {
    const pointer = getInstance('GuideController');
    if (!pointer.hasArrived) return false;
    if (this.#leadsToCheckpoint) {
      // The guide leads to a checkpoint, but all line-ups have the same fight button. The hand begins its way anew.
      pointer.begin();
      return false;
    }
    this.#moveTo(this.#nextStep ? [this.triggerType, this.triggerParam, this.#nextStep] : next);
    return true;
  }

  /** Shows what the current state starts. */
  handleTrigger(): void {
    if (!getGameObj('UserService')?.isAddMainView) return;
    this.#isHeld = false;
    if (this.#row) getInstance('ViewControl').addGuidSp();
    this.testingEvent();
    if (!this.#story) getInstance('GuideController').setIsActiv(false, true);
    Message.send(MsgCMD.RUSH_GUIDEFORCE);
  }
  /** Starts the state's story or guide, or else the next waiting one that can. Called at each search for the target. */
  testingEvent(): void {
    const isReady = getGameObj('UserService')?.isAddMainView && getInstance('AdService').fristMsg;
    const isHeld = this.#isHeld && getInstance('ViewControl').smallPanel.numChildren > 0;
    if (!isReady || this.#story || isHeld || this.getGuidIndex() === GUIDE_OFF) return;
    const row = this.#row;
    if (row?.type === starts.guide && !stepsOf(row, this.trigger_speed)) {
      // A guide without targets is over at once. What follows it starts at the next search.
      this.#happened(trigger.guideOver);
      getInstance('GuideController').refreshGuide();
    } else if (row?.type === starts.story && (skipsStories() || canRun(this.#state, row))) this.#tell(row);
    else if (!row || !canRun(this.#state, row)) this.#takeTurn();
  }
  #takeTurn(): void {
    const next = this.#turns.take((state) => {
      const row = this.getConfig(state[0], state[1]);
      return row !== undefined && canRun(state, row);
    });
    if (!next) return;
    if (this.#isLive) this.#turns.add(this.#state);
    this.#bookmark.beforeTurn = this.#bookmark.saved;
    this.#moveTo(next);
    this.handleTrigger();
  }

  // ---- stories

  #tell(row: TriggerRow): void {
    if (this.#story) return;
    this.#story = row;
    if (skipsStories()) this.fightAuto();
    else getInstance('ViewControl').addGuidPanel(makeView('PlotGuide', row.typeId));
  }

  /** Moves on to the story that directly follows another one, and returns its id, so that the dialogue stays open. */
  followStory(plotId: number): number | undefined {
    const next = this.getConfig(trigger.storyOver, plotId);
    if (next?.type !== starts.story) return undefined;
    this.#story = next;
    this.#moveTo([trigger.storyOver, plotId, 0]);
    return next.typeId;
  }

  /** Called when a story has ended or was skipped. The fight, or its result, that it has held up goes on. */
  fightAuto(): void {
    const story = this.#story ?? this.#row;
    this.#story = undefined;
    const isWatched = !this.openWinCall() && getInstance('GuideController').getIsFight();
    // A story that the event `checkpointFight` has started would start again.
    const goesOn = isWatched && this.triggerType !== trigger.checkpointFight;
    if (this.#happened(goesOn ? trigger.checkpointFight : trigger.storyOver, story)) this.handleTrigger();
    Message.send(MsgCMD.COST_PLOT_GUID);
    if (isWatched) this.#resumeFight();
  }
  #resumeFight(): void {
    const fight = adventureFight();
    if (fight.isBoss()) return;
    fight.startAni();
    if (this.getEightType()?.triggerRound === fight.round) timer.onceAfterFrames(1, fight, fight.showGuid);
    else fight.testUpDate();
  }

  /** Keeps the result of a won checkpoint while a story plays, at whose end it opens. False if no story plays. */
  setWinData(award: string, data: unknown): boolean {
    this.#heldWin = this.#story && { award, data };
    return this.#heldWin !== undefined;
  }
  openWinCall(): boolean {
    const win = this.#heldWin;
    this.#heldWin = undefined;
    if (win) getInstance('FightControl').openWinCall(FightCMD.ADVENTURE, win.award, win.data);
    return win !== undefined;
  }

  // ---- ways out of a guide that is stuck

  /** Called for every tap on the screen. */
  changeStageByClick(target: Node): void {
    getInstance('GuideController').tapped(target);
    if (this.getGuidForce() && this.#stuck.tapped(target)) Message.send(MsgCMD.RUSHGUIDFORCEMASK);
  }
  /** Called whenever the hand gets a target or loses it. */
  setSelectTarget(target: Node | undefined): void {
    if (this.#stuck.pointed(target) && this.getGuidForce()) this.changeTrigger(trigger.guideOver);
  }
  /** Counts a tap beside the target. True for every fifth one in the same guide. */
  jumpGuideCount(): boolean {
    const guideId = this.getGuidIndex();
    const count = ((this.#jumpCount.get(guideId) ?? 0) + 1) % TAPS_TO_SKIP;
    this.#jumpCount.set(guideId, count);
    return count === 0;
  }

  /** Lets a list scroll, or keeps it from scrolling until the guide's next step. */
  closeSlide(obj: Node, isSlide: boolean): void {
    if (!(obj instanceof ScrollPanel)) return;
    obj.vScrollBar.touchScrollEnabled = isSlide;
    obj.vScrollBar.mouseWheelEnabled = isSlide;
    if (isSlide) this.#heldLists.delete(obj);
    else this.#heldLists.add(obj);
  }
}
register('PlotGuideService', PlotGuideService);
