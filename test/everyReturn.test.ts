/** A window that another one has covered comes back as the player has left it, and nothing is built once more. */
import { expect, test } from 'vitest';
import { classOf, getInstance } from '../src/core/registry.ts';
import type { BaseControl } from '../src/ui/BaseControl.ts';
import { BaseSmallPanel } from '../src/ui/views/BaseSmallPanel.ts';
import { coverWindow } from './support/activities.ts';
import { sampleFor } from './support/anyView.ts';
import { enterGame } from './support/enterGame.ts';
import { changesBetween, type Sights, signsOf, unlockedControls } from './support/everyWindow.ts';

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

/** Pop-ups close when a window opens. */
const isWindow = ({ uiView }: BaseControl): boolean =>
  !LEFT_OUT.includes(uiView) && !(classOf(uiView).prototype instanceof BaseSmallPanel);

test('every window comes back from under another one as it was', { timeout: 300_000 }, async () => {
  const game = await enterGame();
  const [before, after]: [Sights, Sights] = [new Map(), new Map()];
  const look = async (control: BaseControl, sights: Sights) => {
    await game.passTime(CALM);
    sights.set(control.constructor.name, control.view ? signsOf(control.view) : []);
  };
  for (const control of unlockedControls().filter(isWindow)) {
    getInstance('ViewControl').addPanel(control, sampleFor(control.uiView, control) as never);
    await look(control, before);
    await coverWindow(game);
    await look(control, after);
    getInstance('PanelControl').removeAll();
  }
  expect(changesBetween(after, before).join('\n')).toBe('');
});
