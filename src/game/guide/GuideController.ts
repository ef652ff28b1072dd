import { MsgCMD } from '../../core/events.ts';
import { Message } from '../../core/Message.ts';
import { playerData } from '../../core/playerData.ts';
import { getInstance, register } from '../../core/registry.ts';
import type { Node } from '../../engine/Node.ts';
import { timer } from '../../engine/timer.ts';
import { stage } from '../../ui/stage.ts';
import { judgeNameArr, layer, type Step, stepLists } from './steps.ts';
import { getTarget, type Rectangle, rectangleOf } from './targets.ts';

declare module '../../core/registry.ts' {
  interface Instances {
    GuideController: GuideController;
  }
}

/** Where the pointer points, in the units of the stage. */
export interface Position extends Rectangle {
  target: Node;
  info: Step;
}

const MS = { refresh: 350, afterOpening: 200, putOff: 50, lookAgain: 500 } as const;
/** So often a button that closes what has just opened is passed over: a deeper target may still be on its way. */
const MOST_PUT_OFF = 21;

/** Finds the target of the running guide, a moment after each change on the screen. It outlives a change of server. */
export class GuideController {
  readonly info = stepLists();
  /** A story, an animation or a page has paused the pointer. */
  isActivPage = false;
  isFightPage = false;
  /** What is on the screen has finished opening. */
  guidStage = true;

  readonly #roots = playerData((): Partial<Record<Step['type'], Node>> => ({}));
  #backBtnNum = 0;
  /** The pending refresh follows an opening. */
  #isOpen = false;

  initTypeSp(whole: Node, windows: Node, popUps: Node, bars: Node): void {
    const roots = { [layer.stage]: whole, [layer.windows]: windows, [layer.popUps]: popUps, [layer.bars]: bars };
    Object.assign(this.#roots, roots);
  }

  setGuidInfoText(guideId: number, index: number, text: string): void {
    const step = this.info[guideId]?.[index];
    if (step) step.text = text;
  }

  // ---- when it looks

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
    Message.send(MsgCMD.RUSHGUIDFORCEMASK);
    this.refreshGuide(true, MS.afterOpening);
  }

  /** Many changes in a row make one search. */
  refreshGuide(isOpen = false, multiple = 0): void {
    this.#isOpen = isOpen;
    timer.once(MS.refresh + multiple, this, this.refreshData);
  }

  #rest(): void {
    timer.clear(this, this.refreshData);
    point(undefined);
  }

  refreshData(): void {
    const mayShow = this.isFightPage || (this.guidStage && !this.isActivPage);
    const steps = mayShow ? this.info[getInstance('PlotGuideService').getGuidIndex()] : undefined;
    const position = steps && this.#firstInSight(steps);
    const isBack = position !== undefined && judgeNameArr.includes(position.info.guideName);
    const isPutOff = isBack && this.#isOpen && this.#backBtnNum < MOST_PUT_OFF;
    this.#backBtnNum = isPutOff ? this.#backBtnNum + 1 : 0;
    // Targets also come, go and move without a word: a scene arrives late, a list fills.
    if (steps) this.refreshGuide(isPutOff, isPutOff ? this.#backBtnNum * MS.putOff : MS.lookAgain - MS.refresh);
    point(isPutOff ? undefined : position);
  }

  // ---- where it points

  #firstInSight(steps: readonly Step[]): Position | undefined {
    for (const step of steps) {
      const position = this.getPositionInfo(step);
      if (position) return position;
    }
    return undefined;
  }

  /** The topmost pop-up covers all else. */
  getPositionInfo(info: Step): Position | undefined {
    const root = this.#roots[info.type];
    const popUp = this.#roots[layer.popUps]?.children.findLast(({ visible }) => visible);
    if (!root?.stage || (popUp && !root.contains(popUp))) return undefined;
    const target = getTarget(popUp ?? root, info.guideName);
    return target && { ...rectangleOf(target, stage), target, info };
  }
}
register('GuideController', GuideController);

function point(position: Position | undefined): void {
  const views = getInstance('ViewControl');
  if (position) views.addGuidSp();
  if (views.guide) getInstance('GuideView').gotoPosition(position);
}
