/** A window that another one has covered comes back as the player has left it, and nothing is built once more. */
import { expect, test } from 'vitest';
import { isLive, ObjectPool } from '../src/core/ObjectPool.ts';
import { getInstance } from '../src/core/registry.ts';
import type { BaseControl } from '../src/ui/BaseControl.ts';
import { DB } from '../src/ui/widgets/DB.ts';
import { coverWindow } from './support/activities.ts';
import { sampleFor } from './support/anyView.ts';
import { enterGame } from './support/enterGame.ts';
import { changesBetween, type Sights, signsOf, unlockedWindows } from './support/everyWindow.ts';

/** Until what comes with a reply or an opening animation stands, in ms. */
const CALM = 1000;

const LEFT_OUT = [
  // It is the one that covers the others.
  'PackUi',
  // It brings other rivals each time.
  'KfSportsUi',
  // It opens on the first day, and later on the present one.
  'TargetSevenDayUi',
];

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

test('every window comes back from under another one as it was', { timeout: 300_000 }, async () => {
  const game = await enterGame();
  const [before, after]: [Sights, Sights] = [new Map(), new Map()];
  const thieves: string[] = [];
  const look = async (control: BaseControl, sights: Sights) => {
    await game.passTime(CALM);
    sights.set(control.constructor.name, control.view ? signsOf(control.view) : []);
  };
  for (const control of unlockedWindows(LEFT_OUT)) {
    getInstance('ViewControl').addPanel(control, sampleFor(control.uiView, control) as never);
    await look(control, before);
    let areTheirs = () => true;
    await coverWindow(game, () => {
      areTheirs = takeFigures();
    });
    await look(control, after);
    if (!areTheirs()) thieves.push(control.constructor.name);
    getInstance('PanelControl').removeAll();
  }
  expect(changesBetween(after, before).join('\n')).toBe('');
  expect(thieves, 'windows that come back with figures which are others’ by now').toEqual([]);
});
