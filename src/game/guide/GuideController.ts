import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { playerData } from '../../core/playerData.ts';
import { getInstance, register } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';
import type { Node } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';
import { stage } from '../../ui/stage.ts';
import { judgeNameArr, layer, type Step, stepLists } from './steps.ts';
import { getTarget, popUpAround, type Rectangle, rectangleOf } from './targets.ts';
import { Walk } from './Walk.ts';

/** Where the pointer points, in the units of the stage. */
export interface Position extends Rectangle {
  target: Node;
  info: Step;
}

const MS = { refresh: 350, afterOpening: 200, putOff: 50, lookAgain: 500 } as const;
/**
 * How often the search passes over a button that only leads back, because a target in the open window may still be
 * loading. `CALM_LOOKS` are enough once no request is unanswered.
 */
const MOST_PUT_OFF = 21;
const CALM_LOOKS = 2;

/** Finds the running guide's target, a moment after each change on the screen. It outlives a change of server. */
export class GuideController {
  readonly info = stepLists();
  /** A story, an animation or a page has paused the pointer. */
  isActivPage = false;
  isFightPage = false;
  /** Whether the window on the screen has finished opening. */
  guidStage = true;

  readonly #roots = playerData((): Partial<Record<Step['type'], Node>> => ({}));
  #backBtnNum = 0;
  #calmLooks = 0;
  /** The next search follows the opening of a window. */
  #isOpen = false;
  #position: Position | undefined;
  #walk = new Walk();

  initTypeSp(whole: Node, windows: Node, popUps: Node, bars: Node): void {
    const roots = { [layer.stage]: whole, [layer.windows]: windows, [layer.popUps]: popUps, [layer.bars]: bars };
    Object.assign(this.#roots, roots);
  }

  setGuidInfoText(guideId: number, index: number, text: string): void {
    const step = this.info[guideId]?.[index];
    if (step) step.text = text;
  }

  // ---- when the target is searched

  setIsActiv(isPaused: boolean, isRush = false): void {
    this.#setPause('isActivPage', isPaused, isRush);
  }
  setIsFight(isFighting: boolean, isRush = false): void {
    this.#setPause('isFightPage', isFighting, isRush);
  }
  getIsFight(): boolean {
    return this.isFightPage;
  }
  #setPause(flag: 'isActivPage' | 'isFightPage', isOn: boolean, isRush: boolean): void {
    const isChanged = this[flag] !== isOn;
    this[flag] = isOn;
    if (isChanged && isOn) this.#rest();
    else if (isChanged ? this.guidStage : isRush) this.refreshGuide();
  }

  setGuidStage(isOpened: boolean): void {
    if (this.guidStage === isOpened) return;
    this.guidStage = isOpened;
    this.#rest();
    if (!isOpened) return;
    // Taps are blocked until the hand has its place, unless the player only has to close a pop-up.
    if (this.#find()?.info.guideName !== 'smallPanelBack') Message.send(MsgCMD.RUSHGUIDFORCEMASK);
    this.refreshGuide(true, MS.afterOpening);
  }

  /** Searches the target anew in a moment. Many calls in a row make one search. */
  refreshGuide(isOpen = false, multiple = 0): void {
    this.#calmLooks = 0;
    this.#lookIn(MS.refresh + multiple, isOpen);
  }
  #lookIn(ms: number, isOpen: boolean): void {
    this.#isOpen = isOpen;
    timer.once(ms, this, this.refreshData);
  }

  #rest(): void {
    timer.clear(this, this.refreshData);
    this.#point(undefined);
  }
  #point(position: Position | undefined): void {
    this.#position = position;
    const views = getInstance('ViewControl');
    if (position) views.addGuidSp();
    if (views.guide) getInstance('GuideView').gotoPosition(position);
  }

  refreshData(): void {
    const guide = getInstance('PlotGuideService');
    if (this.#mayShow) guide.testingEvent();
    const steps = this.#steps;
    const position = this.#find();
    const leadsBack = steps && position && this.#walk.leadsBack(steps, position.info);
    const isBack = position !== undefined && judgeNameArr.includes(position.info.guideName);
    const isPutOff = (leadsBack || (isBack && this.#isOpen)) && !this.#isCalm();
    if (leadsBack && !isPutOff) {
      guide.stepOver();
      return;
    }
    this.#backBtnNum = isPutOff ? this.#backBtnNum + 1 : 0;
    // Searches on and on, because a target may appear without any event, such as when a list fills late.
    if (isPutOff) this.#lookIn(MS.refresh + this.#backBtnNum * MS.putOff, this.#isOpen);
    else this.#lookIn(MS.lookAgain, false);
    this.#point(isPutOff || (position && this.#rests(position.info)) ? undefined : position);
  }
  /** Whether the hand hides for now: the target takes no tap yet, or the reply to the last tap hasn't come. */
  #rests(step: Step): boolean {
    return step.isReady?.() === false || (this.#walk.knows(step) && !SocketControl.isIdle);
  }
  #isCalm(): boolean {
    this.#calmLooks = SocketControl.isIdle ? this.#calmLooks + 1 : 0;
    return this.#calmLooks >= CALM_LOOKS || this.#backBtnNum >= MOST_PUT_OFF;
  }

  // ---- how far the player has followed the hand

  /** The node at which the hand points. */
  get target(): Node | undefined {
    return this.#position?.target;
  }

  /** Called when another guide begins, or another step of a split one. */
  begin(): void {
    this.#walk = new Walk();
    this.#position = undefined;
  }
  /** Called for every tap on the screen. */
  tapped(target: Node): void {
    if (this.#position?.target.contains(target)) this.#walk.follow(this.#position.info);
    else if (!target.stage || popUpAround(target)) this.#walk.follow(undefined);
  }
  get hasArrived(): boolean {
    return this.#walk.hasArrived;
  }

  // ---- where the hand points

  get #mayShow(): boolean {
    // Without a connection no guide moves on. It is still there after the next login.
    if (SocketControl.isClose) return false;
    return this.isFightPage || (this.guidStage && !this.isActivPage);
  }
  get #steps(): readonly Step[] | undefined {
    return this.#mayShow ? this.info[getInstance('PlotGuideService').getGuidIndex()] : undefined;
  }
  /** Where the first step lies whose target is in sight. */
  #find(): Position | undefined {
    for (const step of this.#steps ?? []) {
      const position = this.getPositionInfo(step);
      if (position) return position;
    }
    return undefined;
  }

  /** Where a step's target lies. While pop-ups are open, only the topmost one is searched: it covers all else. */
  getPositionInfo(info: Step): Position | undefined {
    const root = this.#roots[info.type];
    const popUp = this.#roots[layer.popUps]?.children.findLast(({ visible }) => visible);
    if (!root?.stage || (popUp && !root.contains(popUp))) return undefined;
    const target = getTarget(popUp ?? root, info.guideName);
    return target && { ...rectangleOf(target, stage), target, info };
  }
}
register('GuideController', GuideController);
