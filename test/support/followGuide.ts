import { expect } from 'vitest';
import { getInstance } from '../../src/core/registry.ts';
import type { Node } from '../../src/engine/Node.ts';
import { findAll, spotOf } from './finder.ts';
import type { Game } from './Game.ts';

/** Does what a player does who only follows the hand, and tells what he has tapped. */
export async function followGuide(game: Game, isDone: () => boolean, mostTaps = 60): Promise<string[]> {
  const tapped: string[] = [];
  const reachable = (name: string): Node | undefined => findAll(name).find(spotOf);
  const next = () => ['x_select1', 'x_nextImg', 'smallPanelBack'].map(reachable).find(Boolean);
  const pointed = () => {
    const pointer = getInstance('GuideController');
    const steps =
      getInstance('ViewControl').guide &&
      findAll('x_handBox')[0] &&
      pointer.info[getInstance('PlotGuideService').getGuidIndex()];
    return steps?.map((step) => pointer.getPositionInfo(step)?.target).find((it) => it && spotOf(it));
  };
  while (!isDone()) {
    const node = await game.until(() => pointed() ?? next(), `Stuck after ${tapped.join(' ')}`, 90_000);
    if (node.name && node.name !== 'smallPanelBack') tapped.push(node.name);
    expect(tapped.length, tapped.join(' ')).toBeLessThanOrEqual(mostTaps);
    await game.tap(node);
    await game.passTime(300);
  }
  return tapped;
}
