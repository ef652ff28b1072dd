import { guard } from '../engine/report.ts';
import { timer } from '../engine/timer.ts';
import { ObjectPool } from './ObjectPool.ts';
import { register } from './registry.ts';
import { Tween, type TweenOptions } from './Tween.ts';

const live = new Set<Tween>();

/** Moves nodes: `TweenManager.get(node).to({ scale: 1.1 }, 150).to({ scale: 1 }, 90).call(this.done, this)`. */
export class TweenManager {
  /** Starts a new sequence. Sequences that already run on the target go on. */
  static get<T extends object>(target: T, options?: TweenOptions): Tween<T> {
    const tween = ObjectPool.pop(Tween<T>, target, options);
    live.add(tween);
    return tween;
  }

  /** Stops all sequences of a target where they are. */
  static removeByTarget(target: object): void {
    for (const tween of live) if (tween.isThis(target)) end(tween);
  }

  /** Sequences there are, for tests that look for leaks. */
  static get count(): number {
    return live.size;
  }

  remove(tween: Tween): void {
    end(tween);
  }
}

function end(tween: Tween): void {
  if (live.delete(tween)) ObjectPool.push(tween);
}

timer.onStep(() => {
  for (const tween of [...live]) {
    if (!live.has(tween)) continue;
    // A sequence that throws is ended, because it would throw in each further frame.
    let ended = true;
    guard(`tween of ${tween.target?.constructor.name}`, () => {
      ended = tween.advance();
    });
    if (ended) end(tween);
  }
});

register('TweenManager', TweenManager);
