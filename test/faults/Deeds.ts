/** Records what a test does to the game, so that it can be done again. */
import { vi } from 'vitest';
import { classOf, instanceArr, isRegistered } from '../../src/core/registry.ts';
import { Node } from '../../src/engine/Node.ts';
import { findAll, spotOf } from '../support/finder.ts';
import type { Game } from '../support/Game.ts';
import { declared } from '../support/registered.ts';

/** One call into a service. */
export interface Call {
  name: string;
  repeat(): void;
}

/** A tap, the opening of a window, or a call of a service that sent a request. */
export interface Step {
  /** The game's clock, in ms. */
  time: number;
  /** Whether the button is still there. */
  isPossible(): boolean;
  /** Takes the step again. False if there was nothing to tap. */
  repeat(): Promise<boolean>;
}

/** The call that has led into a service and hasn't returned yet. */
let running: Call | undefined;
const traced = new WeakSet<object>();

export const runningCall = (): Call | undefined => running;

export function traceMethods(prototype: object | null): void {
  if (!prototype || traced.has(prototype) || /\[native code\]/.test(String(prototype.constructor))) return;
  traced.add(prototype);
  for (const [key, { value: method }] of Object.entries(Object.getOwnPropertyDescriptors(prototype))) {
    if (key === 'constructor' || typeof method !== 'function') continue;
    const name = `${prototype.constructor.name}.${key}`;
    Reflect.set(prototype, key, function (this: object, ...args: unknown[]) {
      if (running) return method.apply(this, args);
      running = { name, repeat: () => method.apply(this, args) };
      try {
        return method.apply(this, args);
      } finally {
        running = undefined;
      }
    });
  }
  traceMethods(Object.getPrototypeOf(prototype));
}

/** Whether a service belongs to the frame. Windows open through these, but the requests aren't theirs. */
const isOfFrame = (name: string): boolean => declared.some((it) => it.name === name && it.area === 'frame');

for (const { name, kind } of declared) {
  const prototype = kind === 'service' && isRegistered(name) && !isOfFrame(name) && classOf(name).prototype;
  if (prototype && !(prototype instanceof Node)) traceMethods(prototype);
}

/** Traces the parts that services hand out, such as `HeroService.growth`. They exist only once the service does. */
export function traceParts(): void {
  for (const service of instanceArr.values()) {
    if (traced.has(service) || !traced.has(Object.getPrototypeOf(service))) continue;
    traced.add(service);
    for (const part of Object.values(service))
      if (part instanceof Object && !(part instanceof Node)) traceMethods(Object.getPrototypeOf(part));
  }
}

export class Deeds {
  readonly steps: Step[] = [];
  /** A step is being taken. */
  isActing = false;

  constructor(game: Game) {
    const tap = game.tap.bind(game);
    const open = game.open.bind(game);
    vi.spyOn(game, 'tap').mockImplementation((on, where) => {
      const find = () => (on instanceof Node ? [on] : findAll(on, where?.within));
      // Once the button is gone, another one with the same words doesn't count as this one.
      const meant = find();
      const isThere = () => (meant.length > 0 ? meant : find()).some((node) => !node.destroyed && spotOf(node));
      return this.#take(() => tap(on, where), isThere);
    });
    vi.spyOn(game, 'open').mockImplementation((...args) => this.#take(() => open(...args)));
  }

  addCall(call: Call): void {
    const repeat = async () => {
      call.repeat();
      return true;
    };
    this.steps.push({ time: Date.now(), isPossible: () => true, repeat });
  }

  async #take(act: () => Promise<void>, isPossible = () => true): Promise<void> {
    const repeat = () =>
      act().then(
        () => true,
        () => false,
      );
    this.steps.push({ time: Date.now(), isPossible, repeat });
    this.isActing = true;
    try {
      await act();
    } finally {
      this.isActing = false;
    }
  }
}
