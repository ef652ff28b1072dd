/*
 * Plays the new hero's page in a whole game. One test follows a player through the skill pop-ups
 * into the trial fight and back to the page; the other replaces a finished run with the next one
 * while a window is open.
 */
import { expect, test } from 'vitest';
import { DAY } from '../../../../standin/area.ts';
import { NEW_HERO } from '../../../../standin/areas/activity/ids.ts';
import { endRun } from '../../../../standin/areas/activity/runs.ts';
import { openActivity } from '../../../../test/support/activities.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';

test.each([false, true])('who has tried the new hero is back on his page; ended meanwhile: %s', async (isOver) => {
  const game = await enterGame({ as: 'beginner' });
  await openActivity(game, NEW_HERO);
  await game.sees('刑天');
  await game.tap('真仙法门');
  // This opens the list on top of the panel with the icons, so two pop-ups have to be closed
  // before the page is free again.
  await game.tap('x_skillIcon2');
  await game.view('NewCardTastSkillTip');
  await game.closePopUp();
  await game.closePopUp();

  await game.tap('试玩');
  const fight = getInstance('FightControl').getFightService(FightCMD.ATLAS);
  expect(fight.isFighting).toBe(true);
  // The run ends once the fight has begun, so the page has to return for an activity that is
  // already over.
  if (isOver) endRun(game.player, NEW_HERO);
  fight.isAuto = true;
  await game.until(() => !fight.isFighting, 'The fight never ends', 600_000);
  await game.closePopUp();
  await game.sees('刑天');
  if (isOver) await game.sees('活动已结束');
});

test('the page of a run that begins beside an open window comes with its hero', async () => {
  const game = await enterGame();
  const run = getInstance('AllActivityService').getMsgByAcitvityId(NEW_HERO)!;
  await game.tap('entrance11');
  endRun(game.player, NEW_HERO);
  await game.seesNo('tab271');
  // The next run is the old one with a signId higher by one and an end one day from now.
  const next = { ...run, signId: run.signId + 1, overTime: game.player.now + DAY };
  game.player.push(1000324, { newActivityList: [next] });
  await game.settle();
  // The hero comes in a message of his own, after the list of activities.
  game.player.push(1000425, { heroId: 506, activityId: NEW_HERO });
  await game.sees('tab271');
});
