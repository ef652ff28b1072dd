/**
 * Opens every view that is registered, twice, and finds as much as before. An area says in its `samples.ts` what its
 * views are opened with, by name; the others get nothing.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { makeArchive } from '../../standin/server/archive.ts';
import { beginGame, endGame } from '../../test/support/FakeGame.ts';
import { Message } from '../core/Message.ts';
import { classOf, getInstance, viewNames } from '../core/registry.ts';
import { Table } from '../core/Table.ts';
import { TimeUtil } from '../core/TimeUtil.ts';
import { TweenManager } from '../core/TweenManager.ts';
import type { Node } from '../engine/Node.ts';
import { errorSink } from '../engine/report.ts';
import { passTime, timer } from '../engine/timer.ts';
import { stage } from './stage.ts';
import { BaseSmallPanel } from './views/BaseSmallPanel.ts';
import type { BaseView } from './views/BaseView.ts';

// Loaded here and not in `beforeAll`, because `test.each` reads `viewNames` while the tests are
// being collected, before any hook runs.
await import('../login/server/SelectServiceService.ts');
await import('../login/packages/game.ts');

type Samples = Partial<Record<string, () => unknown>>;
const files = import.meta.glob<Samples>('../game*/*/samples.ts', { eager: true, import: 'samples' });
/**
 * Names share one object: if two areas give a sample for the same view, the later file wins.
 */
const samples: Samples = Object.assign({}, ...Object.values(files));

/**
 * The sum starts at 1 for the node itself, so a stage with two childless children counts 3.
 */
const nodesIn = (node: Node): number => node.children.reduce((sum, it) => sum + nodesIn(it), 1);
const counts = () => ({
  nodes: nodesIn(stage),
  timers: timer.pending,
  byTheClock: TimeUtil.upDateArr.size + TimeUtil.timerArray.size + TimeUtil.zeroPointArr.size,
  tweens: TweenManager.count,
  subscriptions: Message.count,
});

function openAndClose(name: string): void {
  // Samples are functions, so each opening gets the result of its own call.
  const data = samples[name]?.();
  const view = new (classOf(name) as new (data: unknown) => BaseView)(data);
  const { smallPanel, mainPanel } = getInstance('ViewControl');
  view.openView(view instanceof BaseSmallPanel ? smallPanel : mainPanel, data);
  // Time passes after opening and again after closing, so that brief timers and tweens can finish
  // and aren't counted as left behind.
  passTime(1200);
  view.removeSelf().destroy();
  passTime(1200);
}

const errors: unknown[] = [];
/**
 * Kept for `afterAll`, since `restoreAllMocks` doesn't undo a plain assignment.
 */
const report = errorSink.report;
beforeAll(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(console, 'log').mockImplementation(() => {});
  errorSink.report = (_, error) => errors.push(error);
  beginGame();
  await Table.OnLoadZipOver((await makeArchive()).slice().buffer);
});
afterAll(() => {
  endGame();
  errorSink.report = report;
  vi.restoreAllMocks();
});

test.each([...viewNames])('%s leaves nothing behind', (name) => {
  // The array is shared by all views, so errors of the one before must go first.
  errors.length = 0;
  // What the first opening leaves are the services that the view has asked for.
  openAndClose(name);
  const before = counts();
  openAndClose(name);
  expect(counts()).toEqual(before);
  // A view without a sample is opened with `undefined` and may report errors, but it still has to
  // pass the count above.
  if (samples[name]) expect(errors).toEqual([]);
});
