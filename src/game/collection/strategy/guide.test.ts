/*
 * Follows the strategy guide through the simulated game, from the order of its chapters to what it
 * remembers when the player leaves it. Labels are tapped as a player would, and the results are
 * read from the services or from the words on the screen.
 */
import { expect, test } from 'vitest';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { goTo } from '../../city/places.ts';

test('the line-ups come first, and a chapter opens at its first page', async () => {
  const game = await enterGame();
  const guide = getInstance('GongLueService');
  // Chapter 5 holds the line-ups and is moved to the front. The others keep ascending order.
  expect(guide.getSelectOneArray()).toEqual([5, 1, 2, 3, 4]);
  getInstance('ActivityControl').openByAcitvityId(ActivityCMD.GONGLUE);
  await game.tap('chapter1');
  await game.tap('招募');
  expect(guide.page?.strategyTwo).toBe('招募');
  // Changing the chapter resets the chosen page, so the first page of chapter 2 opens.
  await game.tap('chapter2');
  expect(guide.page?.strategyTwo).toBe('英雄');
});

test('after a look at a hero the guide is back as it was; closed for good, it folds', async () => {
  const game = await enterGame();
  goTo('codex');
  await game.tap('x_recommendBtn');
  await game.tap('x_Btn_1');
  await game.tap('x_icon');
  await game.sees('技能与天赋');
  // Closing the hero's window brings the guide back with the line-up still unfolded.
  getInstance('PanelControl').selectControl?.cost();
  await game.sees('先手爆发，速战速决');

  // This time the guide is closed without leaving for a hero or a fight, so the unfolded line-up
  // is forgotten.
  await game.closePopUp();
  await game.tap('x_recommendBtn');
  await game.sees('烈阳速攻');
  await game.seesNo('先手爆发，速战速决');
  await game.tap('试玩');
  expect(getInstance('FightControl').getFightService(FightCMD.RECOMMEND_BATTLE).isFighting).toBe(true);
  getInstance('FightControl').winJump(FightCMD.RECOMMEND_BATTLE);
  // The end of the demonstration opens the guide again, which shows its button once more.
  await game.sees('试玩');
});
