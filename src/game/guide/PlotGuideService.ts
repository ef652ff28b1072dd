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
import { Heard } from './Heard.ts';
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
/** As a type with the parameter 0, the guide is off; as both, it waits for the next event. */
const IDLE = 999;
const TAPS_TO_SKIP = 5;
/** The fight stands still until their story is over. */
const INTERRUPTS: readonly number[] = [trigger.fightOpening, trigger.fightRound];

const adventureFight = () => getInstance('FightControl').getFightService(FightCMD.ADVENTURE);
/** Nobody reads while the checkpoints go on by themselves. */
const skipsStories = (): boolean => getInstance('AdService').isAuto || adventureFight().isQieChu;

/**
 * Leads a new player through stories and guides. Its state is the last event, a type and a parameter; the row of
 * `triggerEventConfig` for that pair says what starts, and the end of that is the next event. What can't start yet waits
 * for its turn. `docs/guide.md` tells what each event waits for.
 */
export class PlotGuideService {
  triggerType: number = trigger.login;
  triggerParam = 0;
  /** The step reached in a guide that is split. */
  trigger_speed = 0;

  /** The state's row. */
  #row: TriggerRow | undefined;
  /** The row of the story on the screen. */
  #story: TriggerRow | undefined;
  /** The result of a won checkpoint, while its story is told. */
  #heldWin: { award: string; data: unknown } | undefined;
  /** The state is new, but is shown only when the pop-up with the guide's award has closed. */
  #isHeld = false;
  readonly #turns = new Turns();
  readonly #heard = new Heard();
  /** Lists that the guide holds still. */
  readonly #heldLists = new Set<ScrollPanel>();
  /** Taps beside the target, by guide. */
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
  /** The current checkpoint's fight opens with a story. */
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
  /** The player can tap only what the guide points at. */
  getGuidForce(): boolean {
    const guideId = this.getGuidIndex();
    // A story forces too, though it has no steps.
    const leadsOn = guideId in getInstance('GuideController').info || guideId === GuideCMD.GUIDCOST;
    return leadsOn && !deploy.isNotGuide;
  }
  /** The guide may be skipped. */
  getJumpGuide(): boolean {
    return !noJumpArr.includes(this.getGuidIndex());
  }
  /** The guide lets the adventure show its awards. */
  getShowObtain(): boolean {
    return showObtainArr.includes(this.getGuidIndex());
  }
  getIsPlot(): boolean {
    return this.#story !== undefined;
  }
  /** Before the first fight, lists offer only the heroes with whom every player begins. */
  restrictsHeroes(): boolean {
    return this.getGuidIndex() === GuideCMD.GUID1001;
  }

  /** The state has something to show, now or later. */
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
    this.#heard.saved = saved;
    this.#heard.beforeTurn = undefined;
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
  /** The adventure's data have arrived. A fight in which the player left is over, and so is what belonged to it. */
  handlingSpecial(): void {
    const wasInFight = this.#row ? isOfFight(this.#state, this.#row) : isInFight(this.triggerType);
    if (wasInFight && getInstance('AdService').fristMsg) this.setTriggerSpeed(IDLE, IDLE);
    for (const state of this.#heard.missed()) if (this.getConfig(state[0], state[1])) this.#turns.add(state);
    this.#heard.note();
    this.handleTrigger();
  }
  /** For developers. */
  setPlotRush(triggerType: number, triggerParam: number, triggerSpeed = 0): void {
    this.#moveTo([triggerType, triggerParam, triggerSpeed]);
    this.handleTrigger();
  }
  #moveTo([triggerType, triggerParam, triggerSpeed]: State): void {
    this.setTriggerSpeed(triggerType, triggerParam, triggerSpeed);
    SocketControl.send(CHANGESPEED, { triggerType, triggerParam, triggerSpeed });
    this.#heard.saved = this.#state;
    this.#heard.note();
  }

  /** An event has happened. `isRush` only shows the current state again; `isNoRush` moves on and shows nothing yet. */
  changeTrigger(type: number, isRush = false, isNoRush = false): void {
    if (isRush && this.triggerType !== trigger.login) this.handleTrigger();
    else if (this.#happened(type)) {
      this.#isHeld = isNoRush;
      if (!isNoRush) this.handleTrigger();
    }
    if (INTERRUPTS.includes(type) && !this.#story) this.#resumeFight();
  }
  /** The same, only while this guide runs. */
  changeTriggerByCMD(guideId: number, type: number, isNoRush = false): void {
    if (this.getGuidIndex() === guideId) this.changeTrigger(type, false, isNoRush);
  }
  /** A checkpoint's fight is about to begin: a guide that leads to it is over, and what follows waits for its end. */
  checkpointBegins(): void {
    if (this.#leadsToCheckpoint) this.changeTrigger(trigger.guideOver, false, true);
  }
  get #leadsToCheckpoint(): boolean {
    const steps = this.#row && stepsOf(this.#row, this.trigger_speed);
    return steps?.some(({ guideName }) => guideName === 'guide001') ?? false;
  }
  /** Each of the levels that the player has gained at once may start something. */
  levelRisen(from: number, to: number): void {
    for (let level = from + 1; level < to; level++)
      if (this.getConfig(trigger.levelUp, level)) this.#turns.add([trigger.levelUp, level, 0]);
    this.changeTrigger(trigger.levelUp);
  }
  /** The action of a step is done. Features tell it each time, also while no guide runs. */
  changeSpeed(step: number): void {
    // While he logs in again, old windows see lists that aren't filled yet.
    const isThere = getGameObj('UserService')?.isAddMainView;
    if (!isThere || this.#row?.type !== starts.guide || step !== this.trigger_speed + 1) return;
    this.#moveTo([this.triggerType, this.triggerParam, step]);
    this.handleTrigger();
  }

  /** There is nothing to do any more where the hand has led: a guide that is split goes on with its next step. */
  stepOver(): void {
    if (this.#nextStep) this.changeSpeed(this.#nextStep);
    else this.changeTrigger(trigger.guideOver);
  }
  get #nextStep(): number | undefined {
    const next = this.trigger_speed + 1;
    return this.#row?.type === starts.guide && hasStep(this.#row.typeId, next) ? next : undefined;
  }

  /** False when nothing changes. `ended` is the row of a story that has just ended. */
  #happened(type: number, ended?: TriggerRow): boolean {
    const { level } = getInstance('AdService');
    if (level === ALL_CLEARED) this.#moveTo([IDLE, 0, 0]);
    const next = level > 0 ? stateAfter(type, ended ?? this.#row, level) : undefined;
    if (!next) return false;
    if (!ended && comesFromOutside(type)) {
      const startsSomething = this.getConfig(next[0], next[1]) !== undefined;
      if (startsSomething && !isInFight(type)) {
        // What follows a won checkpoint belongs to it.
        this.#turns.add(next, type === trigger.checkpointCleared);
        this.#heard.note();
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
  /** Any fight but a checkpoint's ends the guide that has led the player to it, or the step of one that goes on. */
  #fightBegins(next: State): boolean {
    const pointer = getInstance('GuideController');
    if (!pointer.hasArrived) return false;
    if (this.#leadsToCheckpoint) {
      // The button is the same in every line-up. From here the way begins anew.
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
  /** While nothing is shown, the next that can be has its turn. The pointer calls it whenever it looks around. */
  testingEvent(): void {
    const isReady = getGameObj('UserService')?.isAddMainView && getInstance('AdService').fristMsg;
    const isHeld = this.#isHeld && getInstance('ViewControl').smallPanel.numChildren > 0;
    if (!isReady || this.#story || isHeld || this.getGuidIndex() === GUIDE_OFF) return;
    const row = this.#row;
    if (row?.type === starts.guide && !stepsOf(row, this.trigger_speed)) {
      // What follows starts when the pointer looks again.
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
    this.#heard.beforeTurn = this.#heard.saved;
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

  /** Moves on to the story that follows one in the same dialogue, and gives its id. */
  followStory(plotId: number): number | undefined {
    const next = this.getConfig(trigger.storyOver, plotId);
    if (next?.type !== starts.story) return undefined;
    this.#story = next;
    this.#moveTo([trigger.storyOver, plotId, 0]);
    return next.typeId;
  }

  /** A story has ended or was skipped: what it has held back goes on. */
  fightAuto(): void {
    const story = this.#story ?? this.#row;
    this.#story = undefined;
    const isWatched = !this.openWinCall() && getInstance('GuideController').getIsFight();
    // One that the fight's beginning has started isn't told again.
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

  /** True while a story plays: the result of the checkpoint then opens at its end. */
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

  /** Hears of every tap. */
  changeStageByClick(target: Node): void {
    getInstance('GuideController').tapped(target);
    if (this.getGuidForce() && this.#stuck.tapped(target)) Message.send(MsgCMD.RUSHGUIDFORCEMASK);
  }
  /** Hears of every placing of the pointer. */
  setSelectTarget(target: Node | undefined): void {
    if (this.#stuck.pointed(target) && this.getGuidForce()) this.changeTrigger(trigger.guideOver);
  }
  /** Counts a tap beside the target. True for every fifth in one guide. */
  jumpGuideCount(): boolean {
    const guideId = this.getGuidIndex();
    const count = ((this.#jumpCount.get(guideId) ?? 0) + 1) % TAPS_TO_SKIP;
    this.#jumpCount.set(guideId, count);
    return count === 0;
  }

  /** Lets a list scroll, or holds it still until the guide has gone on. */
  closeSlide(obj: Node, isSlide: boolean): void {
    if (!(obj instanceof ScrollPanel)) return;
    obj.vScrollBar.touchScrollEnabled = isSlide;
    obj.vScrollBar.mouseWheelEnabled = isSlide;
    if (isSlide) this.#heldLists.delete(obj);
    else this.#heldLists.add(obj);
  }
}
register('PlotGuideService', PlotGuideService);
