import { Node } from '../engine/Node.ts';
import { guard } from '../engine/report.ts';
import { timer } from '../engine/timer.ts';
import type { Pooled } from './ObjectPool.ts';

type Values = Record<string, unknown>;

interface ChangeStep {
  type: 'change';
  time: number;
  props: Values;
  /** The numbers with which the step began. */
  lastProps: Record<string, number>;
  /** Has no effect, though callers name one: every change runs at an even speed. */
  ease: unknown;
}
interface WaitStep {
  type: 'wait';
  time: number;
}
interface CallStep {
  type: 'call';
  callBack: (this: unknown, ...params: unknown[]) => void;
  thisObj: unknown;
  params: unknown[];
}
type Step = ChangeStep | WaitStep | CallStep;

export interface TweenOptions {
  loop?: boolean;
  /** Called whenever properties have changed, on `onChangeObj`. */
  onChange?: (() => void) | undefined;
  onChangeObj?: object | undefined;
}

/** The most ms that a sequence's first frame counts: a frame that draws a new window is long. */
const FIRST_FRAME = 1000 / 60;

const isNumber = (value: unknown): value is number => typeof value === 'number' && !Number.isNaN(value);

/**
 * Steps that change, wait or call, one after the other, on one target. Comes from `TweenManager.get`. The pool hands
 * it out again once it has ended, so whoever keeps one forgets it in its last call.
 */
export class Tween<T extends object = object> implements Pooled {
  selfClassName = '';
  aobjCode = 0;

  target: T | undefined;
  motionArr: Step[] = [];
  /** The values with which each round of a loop begins. */
  startTarget: Values = {};
  index = 0;
  /** Time spent in the running step. */
  nowTime = 0;
  /** Frame time up to which the sequence has run. */
  lastTime = 0;
  /** 2 halves the time that everything takes. */
  speed = 1;
  loop = false;
  onChange: (() => void) | undefined;
  onChangeObj: object | undefined;
  #isNew = true;

  objectInit(target: T, options: TweenOptions = {}): void {
    this.target = target;
    this.index = 0;
    this.nowTime = 0;
    this.lastTime = timer.now;
    this.speed = 1;
    this.#isNew = true;
    Object.assign(this, options);
  }
  objectRecovery(): void {
    this.target = undefined;
    this.motionArr = [];
    this.startTarget = {};
    this.loop = false;
    this.onChange = undefined;
    this.onChangeObj = undefined;
  }

  /** Moves properties to their new values. One that isn't a number gets its value when the time is over. */
  to(props: Partial<T>, time = 0, ease?: unknown): this {
    if (this.#isTargetGone()) {
      console.warn('被回收的组件在缓动，请检查逻辑！！！');
      return this;
    }
    for (const key of Object.keys(props)) {
      if (!(key in this.startTarget)) this.startTarget[key] = this.#values[key];
    }
    this.motionArr.push({ type: 'change', time, props, lastProps: {}, ease });
    return this;
  }
  wait(time: number): this {
    if (this.#isTargetGone()) console.warn('被回收的组件在缓动，请检查逻辑！！！');
    else this.motionArr.push({ type: 'wait', time });
    return this;
  }
  call<O, A extends unknown[]>(
    callBack: (this: O, ...params: A) => void,
    ...[thisObj, params]: [] extends A ? [thisObj?: O, params?: A] : [thisObj: O, params: A]
  ): this {
    const step: CallStep = { type: 'call', callBack: callBack as CallStep['callBack'], thisObj, params: params ?? [] };
    if (this.#isTargetGone()) {
      console.warn('被回收的组件在缓动，请检查逻辑！！！，回调直接被调用');
      this.#run(step, 0);
    } else this.motionArr.push(step);
    return this;
  }

  isThis(target: object): boolean {
    return this.target === target;
  }

  /** Lets the time since the last frame pass. True when the sequence has ended. */
  advance(): boolean {
    const life = this.aobjCode;
    let left = this.#timeSinceLastFrame() * this.speed;
    let mayRestart = this.loop;
    while (!this.#isTargetGone()) {
      const step = this.motionArr[this.index];
      if (step) {
        left = this.#run(step, left);
        // What was called may have ended this sequence, and the pool may have handed the object out again.
        if (this.aobjCode !== life || left < 0) return false;
        this.index++;
        this.nowTime = 0;
      } else if (mayRestart) {
        // Once a frame, for a loop that takes no time would never end.
        mayRestart = false;
        this.index = 0;
        Object.assign(this.#values, this.startTarget);
      } else return !this.loop;
    }
    return true;
  }

  #timeSinceLastFrame(): number {
    const time = timer.now - this.lastTime;
    this.lastTime = timer.now;
    if (!this.#isNew || time === 0) return time;
    this.#isNew = false;
    return Math.min(time, FIRST_FRAME);
  }

  /** Gives the time left over for the next step; less than 0 while this one has not ended. */
  #run(step: Step, ms: number): number {
    if (step.type === 'call') {
      guard('tween call', () => step.callBack.apply(step.thisObj, step.params));
      return ms;
    }
    if (step.type === 'change' && this.nowTime === 0) step.lastProps = numbersIn(this.#values, step.props);
    this.nowTime += ms;
    const left = this.nowTime - step.time;
    if (step.type === 'change') this.#change(step, left >= 0 ? 1 : this.nowTime / step.time);
    return left;
  }

  #change({ props, lastProps }: ChangeStep, share: number): void {
    const values = this.#values;
    for (const [key, goal] of Object.entries(props)) {
      const start = lastProps[key];
      if (share === 1) values[key] = goal;
      else if (start !== undefined) values[key] = start + ((goal as number) - start) * share;
    }
    const { onChange, onChangeObj } = this;
    if (onChange) guard('tween change', () => onChange.call(onChangeObj));
  }

  get #values(): Values {
    return this.target as Values;
  }
  #isTargetGone(): boolean {
    return !this.target || (this.target instanceof Node && this.target.destroyed);
  }
}

/** The values from which numbers can move to their goals. */
function numbersIn(values: Values, goals: Values): Record<string, number> {
  const numbers: Record<string, number> = {};
  for (const [key, goal] of Object.entries(goals)) {
    const value = values[key];
    if (isNumber(value) && isNumber(goal)) numbers[key] = value;
  }
  return numbers;
}
