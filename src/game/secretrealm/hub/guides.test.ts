/*
 * Follows two tutorials from their trigger through the trial hub to the screen where each ends.
 * The player is prepared with the lesson's trigger, the guide's row is supplied by a mock, and
 * `followGuide` taps until the guide no longer forces a step.
 */
import { expect, test, vi } from 'vitest';
import { guideProgress } from '../../../../standin/areas/guide/chain.ts';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { followGuide } from '../../../../test/support/followGuide.ts';
import { getInstance } from '../../../core/registry.ts';
import { starts, trigger } from '../../guide/GuideCMD.ts';

test.each([
  [24, 'guide026 guide066 guide067', 'AdChallengePanelUi'],
  [25, 'guide026 guide068 guide069', 'ServerBossFightUI'],
] as const)('guide %d leads through the hub by %s, and ends there', async (typeId, targets, screen) => {
  playServer();
  const lesson = { triggerType: trigger.levelUp, triggerParam: 80 };
  const game = await enterGame({
    guided: true,
    prepare: (player) => Object.assign(guideProgress(player), lesson),
  });
  const row = { ...lesson, type: starts.guide, typeId };
  // Only this lesson's trigger finds a row. Any other gets undefined, so no second guide can start
  // and mix its targets into the list.
  vi.spyOn(getInstance('PlotGuideService'), 'getConfig').mockImplementation((type, param) =>
    type === row.triggerType && param === row.triggerParam ? (row as never) : undefined,
  );
  getInstance('PlotGuideService').changeTrigger(trigger.levelUp);
  const tapped = await followGuide(game, () => !getInstance('PlotGuideService').getGuidForce());
  expect(tapped.join(' ')).toBe(targets);
  await game.view(screen);
});
