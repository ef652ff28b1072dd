import { expect } from 'vitest';
import { getInstance } from '../../src/core/registry.ts';
import type { Node } from '../../src/engine/Node.ts';
import { findAll, isTooSoonAt, spotOf } from './finder.ts';
import type { Game } from './Game.ts';

/** Ms to wait for the guide's next hand, which may come only after a fight. */
const PATIENCE = 90_000;

/** Taps only where the guide's hand points, and returns what was tapped. */
export async function followGuide(game: Game, isDone: () => boolean, mostTaps = 60): Promise<string[]> {
  const tapped: string[] = [];
  const isInReach = (node: Node): boolean => {
    const spot = spotOf(node);
    return spot !== undefined && !isTooSoonAt(spot);
  };
  const next = () =>
    ['x_select1', 'x_nextImg', 'smallPanelBack'].map((it) => findAll(it).find(isInReach)).find(Boolean);
  const pointed = () => [getInstance('GuideController').target].find((it) => it && isInReach(it));
  while (!isDone()) {
    const node = await game.until(() => isDone() || pointed() || next(), `Stuck after ${tapped.join(' ')}`, PATIENCE);
    if (node === true) break;
    if (node.name && node.name !== 'smallPanelBack') tapped.push(node.name);
    expect(tapped.length, tapped.join(' ')).toBeLessThanOrEqual(mostTaps);
    await game.tap(node);
    await game.passTime(300);
  }
  return tapped;
}
