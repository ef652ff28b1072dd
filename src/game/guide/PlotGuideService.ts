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
import { GUIDE_OFF, GuideCMD, guideIdOf, NO_GUIDE, noJumpArr, showObtainArr, starts, trigger } from './GuideCMD.ts';
import { StuckDetector } from './StuckDetector.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    PlotGuideService: PlotGuideService;
  }
}

type TriggerRow = Readonly<Row<'triggerEventConfig'>>;
export type PlotRow = Readonly<Row<'plotConfig'>>;

const CHANGESPEED = 33080;
/** As a type with the parameter 0, the guide is off; as both, it waits for the next event. */
const IDLE = 999;
const TAPS_TO_SKIP = 5;
const OF_CHECKPOINT: readonly number[] = [
  ...[trigger.checkpointCleared, trigger.checkpointFight, trigger.fightOpening, trigger.fightRound],
];

const adventureFight = () => getInstance('FightControl').getFightService(FightCMD.ADVENTURE);

/**
 * Leads a new player through stories and guides. Its state is the last event, a type and a parameter; the row of
 * `triggerEventConfig` for that pair says what starts, and the end of that is the next event.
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
  /** Level-ups that wait for the end of a guide. */
  #waitingLevelUps = 0;
  /** Taps beside the target, by guide. */
  readonly #jumpCount = new Map<number, number>();
  readonly #stuck = new StuckDetector();
  /** One record for all reports: another one is dropped while the first waits, which then tells the latest state. */
  readonly #report = { triggerType: 0, triggerParam: 0, triggerSpeed: 0 };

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
    if (!this.#row) return NO_GUIDE;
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

  // ---- the state

  /** Takes the saved progress at the login. */
  setTriggerSpeed(triggerType: number, triggerParam: number, step = 0): void {
    this.triggerType = triggerType;
    this.triggerParam = triggerParam;
    this.trigger_speed = step;
    this.#row = this.getConfig(triggerType, triggerParam);
  }
  /** The adventure's data have arrived. A fight in which the player left is over, and so is its story. */
  handlingSpecial(): void {
    const wasInFight = this.triggerType === trigger.checkpointFight || this.triggerType === trigger.fightOpening;
    if (wasInFight && getInstance('AdService').fristMsg) this.setTriggerSpeed(IDLE, IDLE);
    this.handleTrigger();
  }
  /** For developers. */
  setPlotRush(triggerType: number, triggerParam: number, triggerSpeed = 0): void {
    this.#moveTo(triggerType, triggerParam, triggerSpeed);
    this.handleTrigger();
  }
  #moveTo(triggerType: number, triggerParam: number, triggerSpeed = 0): void {
    this.setTriggerSpeed(triggerType, triggerParam, triggerSpeed);
    SocketControl.send(CHANGESPEED, Object.assign(this.#report, { triggerType, triggerParam, triggerSpeed }));
  }

  /** An event has happened. `isRush` only shows the current state again; `isNoRush` moves on and shows nothing yet. */
  changeTrigger(type: number, isRush = false, isNoRush = false): void {
    if (isRush && this.triggerType !== trigger.login) this.handleTrigger();
    else if (this.#moveOn(type, this.#row) && !isNoRush) this.handleTrigger();
    if (type === trigger.guideOver) this.testingEvent();
  }
  /** The same, only while this guide runs. */
  changeTriggerByCMD(guideId: number, type: number): void {
    if (this.getGuidIndex() === guideId) this.changeTrigger(type);
  }
  /** The action of a step is done. Features tell it each time, also while no guide runs. */
  changeSpeed(step: number): void {
    if (this.#row?.type !== starts.guide || step === this.trigger_speed) return;
    this.#moveTo(this.triggerType, this.triggerParam, step);
    getInstance('GuideController').refreshGuide();
  }

  /** False when the event leads to no state that there is anything to show for. */
  #moveOn(type: number, from: TriggerRow | undefined): boolean {
    const { level } = getInstance('AdService');
    if (level === ALL_CLEARED) this.#moveTo(IDLE, 0);
    const next = level > 0 ? stateAfter(type, from, level) : undefined;
    if (!next) return false;
    if (type === trigger.levelUp && from?.type === starts.guide && from.triggerType === trigger.checkpointCleared) {
      this.#waitingLevelUps++;
      return false;
    }
    this.#moveTo(...next);
    return true;
  }

  /** Takes up a level-up that has waited. It would cut a chain, so it waits on until nothing follows. */
  testingEvent(): void {
    if (this.#row || !this.#waitingLevelUps) return;
    this.#waitingLevelUps--;
    this.changeTrigger(trigger.levelUp);
  }

  /** Shows what the current state starts. */
  handleTrigger(): void {
    if (!getGameObj('UserService')?.isAddMainView) return;
    const row = getInstance('AdService').fristMsg ? this.#row : undefined;
    if (row) getInstance('ViewControl').addGuidSp();
    if (row?.type === starts.story) this.#tell(row);
    else getInstance('GuideController').setIsActiv(false, true);
    Message.send(MsgCMD.RUSH_GUIDEFORCE);
  }

  // ---- stories

  #tell(row: TriggerRow): void {
    if (this.#story) return;
    this.#story = row;
    if (getInstance('AdService').isAuto || adventureFight().isQieChu) this.fightAuto();
    else getInstance('ViewControl').addGuidPanel(makeView('PlotGuide', row.typeId));
  }

  /** Moves on to the story that follows one in the same dialogue, and gives its id. */
  followStory(plotId: number): number | undefined {
    const next = this.getConfig(trigger.storyOver, plotId);
    if (next?.type !== starts.story) return undefined;
    this.#story = next;
    this.#moveTo(trigger.storyOver, plotId);
    return next.typeId;
  }

  /** A story has ended or was skipped: what it has held back goes on. */
  fightAuto(): void {
    const story = this.#story ?? this.#row;
    this.#story = undefined;
    const isInFight = !this.openWinCall() && getInstance('GuideController').getIsFight();
    if (this.#moveOn(isInFight ? trigger.checkpointFight : trigger.storyOver, story)) this.handleTrigger();
    Message.send(MsgCMD.COST_PLOT_GUID);
    if (isInFight) this.#resumeFight();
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

  /** Lets a list scroll, or holds it still while the guide points into it. */
  closeSlide(obj: Node, isSlide: boolean): void {
    if (!(obj instanceof ScrollPanel)) return;
    obj.vScrollBar.touchScrollEnabled = isSlide;
    obj.vScrollBar.mouseWheelEnabled = isSlide;
  }
}
register('PlotGuideService', PlotGuideService);

function stateAfter(type: number, row: TriggerRow | undefined, level: number): [number, number] | undefined {
  if (type === trigger.login) return [trigger.firstEntry, 0];
  if (type === trigger.levelUp) return [type, getInstance('UserDataModel').userLv];
  if (type === trigger.checkpointCleared) return [type, Math.max(level - 1, 1)];
  return OF_CHECKPOINT.includes(type) ? [type, level] : row && [type, row.typeId];
}
