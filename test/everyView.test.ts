/**
 * Opens every view after the veteran's login: none may report an error, show "undefined" or leave anything behind.
 * What a view needs to open stands in its area's `samples.ts`. One area: `npx vitest run test/everyView -t hero`.
 */
import { format } from 'node:util';
import { expect, test, vi } from 'vitest';
import { Message } from '../src/core/Message.ts';
import { isRegistered } from '../src/core/registry.ts';
import { TimeUtil } from '../src/core/TimeUtil.ts';
import { TweenManager } from '../src/core/TweenManager.ts';
import type { Node } from '../src/engine/Node.ts';
import { timer } from '../src/engine/timer.ts';
import type { BaseControl } from '../src/ui/BaseControl.ts';
import { stage } from '../src/ui/stage.ts';
import { allControls, closeAnyView, openAnyView } from './support/anyView.ts';
import { enterGame, type Game } from './support/enterGame.ts';
import { areasOf, declared } from './support/registered.ts';

const SLIP = /undefined|NaN|\[object /;
/** Ms after which all toasts and effects have ended. */
const CALM = 5000;

const nodesIn = (node: Node): number => node.children.reduce((sum, it) => sum + nodesIn(it), 1);
const counts = () => ({
  nodes: nodesIn(stage),
  timers: timer.pending,
  'clock entries': TimeUtil.upDateArr.size + TimeUtil.timerArray.size + TimeUtil.zeroPointArr.size,
  tweens: TweenManager.count,
  subscriptions: Message.count,
});
type Counted = keyof ReturnType<typeof counts>;

async function visit(game: Game, name: string, control: BaseControl | undefined): Promise<void> {
  const view = openAnyView(name, control);
  try {
    await game.passTime(300);
    const slip = game.texts(view).find((text) => SLIP.test(text));
    if (slip) console.error(`shows "${slip}"`);
  } finally {
    closeAnyView(view);
  }
  await game.settle();
}

/** The counts that grow with every visit. Growing once says nothing, because the city lives on meanwhile. */
async function leaksOf(game: Game, visitAgain: () => Promise<void>): Promise<Counted[]> {
  let suspects = Object.keys(counts()) as Counted[];
  for (const pause of [0, CALM, CALM, CALM]) {
    await game.passTime(pause);
    const before = counts();
    await visitAgain();
    await game.passTime(pause);
    const after = counts();
    suspects = suspects.filter((it) => after[it] > before[it]);
    if (suspects.length === 0) break;
  }
  return suspects;
}

async function problemsOf(game: Game, name: string, control: BaseControl | undefined): Promise<string[]> {
  const problems = new Set<string>();
  const note = (...words: unknown[]) =>
    void problems.add(
      format(...words)
        .split('\n', 3)
        .join('\n'),
    );
  vi.mocked(console.error).mockImplementation(note);
  try {
    // The first visit isn't counted: it leaves behind the services that the view needs.
    await visit(game, name, control);
    for (const leak of await leaksOf(game, () => visit(game, name, control))) note(`leaves ${leak} behind`);
  } catch (error) {
    note(error);
  }
  return [...problems].map((problem) => `${name}: ${problem}`);
}

const views = declared.filter(({ kind, name }) => kind === 'view' && isRegistered(name));

test.each(areasOf(views))('the views of %s open and close', async (area) => {
  const game = await enterGame();
  const controls = allControls(declared);
  const problems: string[] = [];
  for (const { name } of views.filter((it) => it.area === area)) {
    const control = controls.find(({ uiView }) => uiView === name);
    problems.push(...(await problemsOf(game, name, control)));
  }
  expect(problems.join('\n')).toBe('');
});

test('every name that compiles has its class', () => {
  // The frame's classes come with the first screen, and a placeholder may be a mere name.
  const missing = declared.filter(({ name, area }) => !['frame', 'pending'].includes(area) && !isRegistered(name));
  expect(missing.map(({ name }) => `${name} lacks its register or registerView`)).toEqual([]);
});
