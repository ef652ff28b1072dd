import { getInstance } from '../../../core/registry.ts';
import type { Tween } from '../../../core/Tween.ts';
import { TweenManager } from '../../../core/TweenManager.ts';

/** How many times as fast as drawn the battle runs. */
export const speedRate = (): number => getInstance('FightControl').getSpeedVal();

/** A tween at the battle's speed, but no faster than `most`. */
export function paced<T extends object>(target: T, most = Number.POSITIVE_INFINITY): Tween<T> {
  const tween = TweenManager.get(target);
  tween.speed = Math.min(speedRate(), most);
  return tween;
}

/** A tween at the battle's speed, in place of the target's other tweens. */
export function pacedAnew<T extends object>(target: T): Tween<T> {
  TweenManager.removeByTarget(target);
  return paced(target);
}

export function stopTweens(...targets: readonly object[]): void {
  for (const target of targets) TweenManager.removeByTarget(target);
}
