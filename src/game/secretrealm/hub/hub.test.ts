/*
 * Tests the trial hub as the player meets it: locked doors, dots that appear without an event, the
 * way back from a mode, and scrolling for the tutorial. Services are mocked where a state has to
 * change at a given moment.
 */
import { expect, test, vi } from 'vitest';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { shownDots } from '../../../../test/support/finder.ts';
import { getInstance } from '../../../core/registry.ts';
import { numStyle } from '../../bag/items/PropParsingTools.ts';
import { GuideCMD } from '../../guide/GuideCMD.ts';
import { backToTrials } from './trials.ts';

test('a locked mode says what it needs, shows its awards all the same, and stays closed', async () => {
  const game = await enterGame({ as: 'beginner', level: 41 });
  await game.open('TrialControl');
  const hub = await game.view('TrialUi');
  const { button, lock, awards, line, red } = hub.door11;
  expect([button.skin, lock.text, awards.icons.length, line.visible, red.visible]).toEqual([
    'Secret/secret_trial11_0.png',
    '解锁等级：60',
    4,
    false,
    false,
  ]);
  // A door shows which things can be won, but not how many.
  expect(awards.icons.every(({ prop }) => prop?.numStyle === numStyle.none)).toBe(true);
  await game.tap('x_btn6');
  await game.sees('解锁等级：44', { nth: 1 });
  // The hub is still the window on top: `openTrial` returns before it opens the mode if the
  // feature is locked.
  expect(getInstance('PanelControl').selectControl?.view).toBe(hub);
});

test('what gets ready while the player looks at the modes or the contests gets its dot there', async () => {
  playServer();
  const boss = vi.spyOn(getInstance('ServerBossService'), 'getRed').mockReturnValue(false);
  const arena = vi.spyOn(getInstance('ArenaService'), 'getRedPoint').mockReturnValue(false);
  const game = await enterGame();
  await game.open('TrialControl');
  const { red } = (await game.view('TrialUi')).door7;
  boss.mockReturnValue(true);
  // No event announces the change, so the dot depends on the check that the hub makes once a
  // second. The 1100 ms are just enough for one.
  await game.passTime(1100);
  expect(red.visible).toBe(true);

  await game.open('ChallengeControl');
  const { x_list: contests } = await game.view('ChallengeUi');
  const dots = () => shownDots(contests).length;
  // Other contests may have dots of their own, so only the increase is checked.
  const before = dots();
  arena.mockReturnValue(true);
  await game.passTime(1100);
  expect(dots()).toBe(before + 1);
});

test('the way back opens the hub and over it the mode, from which the player returns to the hub', async () => {
  const game = await enterGame();
  await game.open('PackControl');
  backToTrials('coupleDungeon');
  await game.view('MarriageEctypeUi');
  // Closes the top window. The first call uncovers the hub, the second the city. The pack opened
  // at the start doesn't come back, because `backToTrials` has closed it.
  getInstance('PanelControl').selectControl?.cost();
  await game.view('TrialUi');
  getInstance('PanelControl').selectControl?.cost();
  await game.view('MainCityUi');
});

test.each([
  ['a low door is scrolled to, and the list held', GuideCMD.GUID1027, true, false],
  ['for a high door it is only held', GuideCMD.GUID1013, false, false],
  ['another guide leaves it free', GuideCMD.GUID1012, false, true],
])('while the tutorial runs, %s', async (_, guide, isLow, isFree) => {
  playServer();
  const game = await enterGame();
  vi.spyOn(getInstance('PlotGuideService'), 'getGuidIndex').mockReturnValue(guide);
  await game.open('TrialControl');
  const { vScrollBar } = (await game.view('TrialUi')).x_panel;
  await game.passTime(1000);
  // Without room to scroll, value and maximum would both be 0, and the list would count as
  // scrolled down. The second that has passed covers the ten ticks of 50 ms after which scrolling
  // stops at the latest.
  expect(vScrollBar.max).toBeGreaterThan(0);
  expect([vScrollBar.value === vScrollBar.max, vScrollBar.touchScrollEnabled]).toEqual([isLow, isFree]);
});
