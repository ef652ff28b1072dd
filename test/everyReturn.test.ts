/** A window that another one has covered comes back as the player has left it, and nothing is built once more. */
import { expect, test } from 'vitest';
import { isLive, ObjectPool } from '../src/core/ObjectPool.ts';
import { getInstance } from '../src/core/registry.ts';
import { DB } from '../src/ui/widgets/DB.ts';
import { coverWindow } from './support/activities.ts';
import { sampleFor } from './support/anyView.ts';
import { enterGame } from './support/enterGame.ts';
import { addSight, changesBetween, PARTS, type Sights, unlockedWindows } from './support/everyWindow.ts';

/** More than lie in the pool. */
const FIGURES = 300;

/** Figures out of the pool, as others take them while a window is covered. Says whether all are still theirs. */
function takeFigures(): () => boolean {
  const taken = Array.from({ length: FIGURES }, () => ObjectPool.pop(DB));
  return () => {
    const areTheirs = taken.every((it) => isLive(it) && !it.parent);
    ObjectPool.pushArr(taken);
    return areTheirs;
  };
}

test.each(PARTS)('the windows whose names match %s come back from under another one as they were', async (part) => {
  const game = await enterGame();
  const [before, after]: [Sights, Sights] = [new Map(), new Map()];
  const thieves: string[] = [];
  // The bag is what covers the others.
  for (const control of unlockedWindows('PackUi', part)) {
    getInstance('ViewControl').addPanel(control, sampleFor(control.uiView, control) as never);
    await addSight(before, game, control);
    let areTheirs = () => true;
    await coverWindow(game, () => {
      areTheirs = takeFigures();
    });
    await addSight(after, game, control);
    if (!areTheirs()) thieves.push(control.constructor.name);
    getInstance('PanelControl').removeAll();
  }
  expect(changesBetween(after, before).join('\n')).toBe('');
  expect(thieves, 'windows that come back with figures which are others’ by now').toEqual([]);
});
