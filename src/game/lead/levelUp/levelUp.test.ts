/*
 * Plays rises in level in a whole game and checks when the level pop-up comes and what it says.
 * Most tests set the view to a battle, raise the level and return to the city, because the pop-up
 * waits for that. Others check its place among further pop-ups and its words about the next
 * feature.
 */
import { expect, test } from 'vitest';
import { adventure } from '../../../../standin/areas/adventure/progress.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { digitsIn } from '../../../../test/support/finder.ts';
import { riseTo } from '../../../../test/support/riseTo.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { BATTLE, CITY } from '../../../ui/mainViews.ts';

/**
 * The player starts with none of `1:1`, so what he holds later comes from the level awards. The
 * first offer is closed here, so that it can't cover the pop-ups under test.
 */
async function atLevel(level: number, checkpoint = 1) {
  const game = await enterGame({
    as: 'beginner',
    level,
    has: '1:1:0',
    greeted: true,
    prepare: (player) => Object.assign(adventure(player), { checkpoint }),
  });
  await game.sees('首充礼包');
  await game.closePopUp();
  return game;
}

test('after a fight one pop-up tells what all new levels have brought, before an offer comes', async () => {
  const game = await atLevel(8);
  getInstance('MainCityControl').cost();
  getInstance('ViewControl').viewType = BATTLE;
  // The offer is queued before the levels rise, and yet must come after their pop-up.
  getInstance('ViewControl').addInTurn(() => makeView('FirstChargeUi'));
  // Level 10 is jumped over, but its award counts: levels 9 to 12 give 28 + 29 + 30 + 31 = 118.
  // They are credited during the battle, before the pop-up shows.
  for (const level of [9, 11, 12]) await riseTo(game, level);
  expect(game.holds('1:1')).toBe(28 + 29 + 30 + 31);
  getInstance('ViewControl').setMainView(CITY);
  const { x_fntBox, x_fntBox1, x_list } = await game.view('LeveAddTipUi');
  expect([x_fntBox, x_fntBox1, x_list].map(digitsIn)).toEqual(['8', '12', `${28 + 29 + 30 + 31}`]);
  await game.closePopUp();
  await game.sees('首充礼包');
  await game.closePopUp();
  await game.passTime(1000);
  // One pop-up has covered all the rises, so no second one may follow.
  await game.seesNo('等级提升');
});

test('after a checkpoint the prompt of its fund comes first, and then the new level', async () => {
  const game = await atLevel(10, 17);
  getInstance('ViewControl').viewType = BATTLE;
  await riseTo(game, 11);
  // The fund's prompt is queued after the rise, but is expected first.
  getInstance('LevelFundService').addFundPanel();
  getInstance('ViewControl').setMainView(CITY);
  await game.view('LevelFundPanel');
  await game.closePopUp();
  await game.sees('等级提升');
});

// Level 10 is enough for the tower in both cases. With checkpoint 10 still ahead its lock remains
// and the pop-up names the condition; with 11 ahead the tower is open.
test.each([
  [10, ['即将开启', '通天塔', /^通关解锁：/]],
  [11, ['新功能开启', '通天塔']],
])('with checkpoint %d ahead, level 10 tells of the tower: %s', async (checkpoint, words) => {
  const game = await atLevel(9, checkpoint);
  await riseTo(game, 10);
  for (const it of words) await game.sees(it);
});

// The rise comes just before a fight is started, so the pop-up may meet the loading picture. It
// has to be there after the return to the city.
test('it is not lost behind the picture of a battle that loads', async () => {
  const game = await atLevel(10);
  await riseTo(game, 11);
  getInstance('AdManager').challngeEvent();
  await game.until(() => getInstance('ViewControl').viewType === BATTLE, 'No fight begins');
  getInstance('ViewControl').setMainView(CITY);
  await game.sees('等级提升');
});

test('in a battle it is held back, and shows after any', async () => {
  const game = await atLevel(10);
  getInstance('MainCityControl').cost();
  getInstance('ViewControl').viewType = BATTLE;
  await riseTo(game, 11);
  await game.passTime(1000);
  await game.seesNo('等级提升');
  getInstance('ViewControl').setMainView(CITY);
  await game.passTime(1000);
  await game.sees('等级提升');
});
