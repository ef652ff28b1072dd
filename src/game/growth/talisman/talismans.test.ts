import { expect, test, vi } from 'vitest';
import { grant } from '../../../../standin/area.ts';
import { role } from '../../../../standin/areas/player/role.ts';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { summonKind } from '../../recruit/summon/kinds.ts';

const talismans = () => getInstance('TalismanService');
const playerPower = () => getInstance('PowerUtil').getPlayerPower();
const [LEVEL_UP, TALENT_UP, COMPOSE] = [30202, 30205, 30207] as const;

test('one key buys the levels that can be paid, and they count in the power', async () => {
  const game = await enterGame({ has: '2601:5:86' });
  await game.open('TalismanControl');
  const before = playerPower();
  await game.tap('培养');
  await game.tap('一键强化');
  await game.tap('确定');
  // Both levels go out in one request with `num: 2`. They cost 86 - 29 = 57, and the 29 left over
  // buy no third level.
  expect([game.asked(LEVEL_UP), game.holds('2601:5')]).toEqual([[{ talismanId: 1, num: 2 }], 29]);
  expect(playerPower()).toBeGreaterThan(before);
});

test('a talent gains a level, and a star changes the skill that the lead wears', async () => {
  const game = await enterGame();
  talismans().upTalen(talismans().getById(1)!);
  await game.settle();
  expect(talismans().getById(1)!.talisman_talent_lv).toBe(4);
  talismans().upStar(talismans().getById(1)!);
  await game.settle();
  expect(getInstance('LeadActorService').getCostSync()).toBe('1:1:90012');
});

test('a talent names the level that it needs before its cost', async () => {
  const game = await enterGame({ has: '2602:5:0' });
  talismans().upTalen(talismans().getById(4)!);
  await game.sees('法宝达到5级才能继续附灵');
  // The player holds none of item 2602 either, so this also pins the order of the checks: the
  // level is named first, and no request leaves.
  expect(game.asked(TALENT_UP)).toEqual([]);
});

test('one key composes what is not owned yet, and no talisman comes twice', async () => {
  const game = await enterGame();
  expect(
    talismans()
      .getShow()
      .map(({ id }) => id),
  ).toEqual([1, 5, 4, 2, 3, 6]);
  talismans().compound('', true);
  await game.settle();
  talismans().compound('', true);
  // Talisman 5 is already owned from the first compose, so this repeated arrival must leave the
  // list at five entries.
  talismans().addTalisman(5);
  await game.settle();
  expect(game.asked(COMPOSE)).toEqual([{ talismanDebrisId: '5', isOne: true }]);
  expect([talismans().talismanArr.length, game.holds('5:10')]).toEqual([5, 6]);
});

test('the way to a missing talisman leads to its summon', async () => {
  const game = await enterGame();
  // The selection is set before the window opens, so that it opens on talisman 6 and offers the
  // summon.
  talismans().sel_id = 6;
  await game.open('TalismanControl');
  await game.tap('法宝召唤');
  expect(getInstance('RecruitMountService').index).toBe(summonKind.talisman);
});

test('the red dot of the bottom bar goes with the last thing to do, while the window is open', async () => {
  playServer();
  const game = await enterGame({
    as: 'beginner',
    prepare: (player) => void Object.assign(role(player), { userLv: 32 }),
  });
  // Mounts and the codex would light the same dot.
  vi.spyOn(getInstance('MountService'), 'allRed').mockReturnValue(false);
  // With both other sources held at false, the dot can go out only if the talismans themselves
  // have nothing left to do.
  vi.spyOn(getInstance('AtlasService'), 'red').mockReturnValue(false);
  await game.open('TalismanControl');
  await game.sees('x_cultivateRed');
  talismans().compound('1');
  await game.settle();
  await game.seesNo('x_cultivateRed');
});

test('the cost of the open level page follows what the player gains', async () => {
  const game = await enterGame({ has: '2601:5:20' });
  await game.open('TalismanControl');
  await game.tap('培养');
  // The page is already open here, so its text has to refresh by itself: 20 held plus 1 gained
  // shows as 21 of the 28 needed.
  MaterilDataManager.add(grant(game.player, '2601:5:1'), 0, SILENT);
  await game.sees('21/28');
});
