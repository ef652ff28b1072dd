/*
 * Plays two events in one game, a tower fight and a wedding, and checks after each which of the
 * two frames the service marks as owned. The marriage goes through the wall: its list is loaded
 * first, and its first entry is the one to marry. Life is read before both events and once after
 * them, so the last check sees the two bonuses as one sum.
 */
import { expect, test } from 'vitest';
import { adventure } from '../../../../standin/areas/adventure/progress.ts';
import { mainTower } from '../../../../standin/areas/tower/main.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { ownership } from './ornament.ts';

const [TOP_OF_TOWER, WEDDING] = [9, 11];

test('the top of the tower and a wedding each bring their frame, and its bonus, as they promise', async () => {
  const game = await enterGame({
    as: 'beginner',
    has: '1:1:2000',
    prepare(player) {
      adventure(player).checkpoint = 400;
      mainTower(player).cleared = 59;
    },
  });
  const [frames, lead] = [getInstance('SelfAvaterBorderService'), getInstance('LeadActorService')];
  const earned = () => [TOP_OF_TOWER, WEDDING].filter((id) => frames.getBorderArrById(id)?.type === ownership.owned);
  // Copied as a number before anything is earned, because lead.hp itself changes later.
  const { hp } = lead;
  expect(earned()).toEqual([]);

  const winUserId = getInstance('UserDataModel').user_id;
  getInstance('TowerService').challenge({ randomSeed: 1, fightMap: '', winUserId }, 3);
  await game.settle();
  expect(earned()).toEqual([TOP_OF_TOWER]);

  getInstance('MarriageService').wallMsg();
  await game.settle();
  getInstance('MarriageService').marry(getInstance('MarriageService').wallArr[0]!);
  await game.passTime(2000);
  expect(earned()).toEqual([TOP_OF_TOWER, WEDDING]);
  expect(lead.hp - hp).toBe(1600 + 1200);
});
