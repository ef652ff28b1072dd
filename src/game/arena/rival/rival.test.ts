/*
 * Checks how rivals are built from partial data, and then walks through the pop-ups about another
 * player by tapping, as a player would. The second test ends with a line-up made by hand, whose
 * odd seats the running game wouldn't necessarily supply.
 */
import { expect, test } from 'vitest';
import { crowd } from '../../../../standin/area.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { ArenaEmenyInfo } from './ArenaEmenyInfo.ts';
import { ArenaEmenyInfo1 } from './ArenaEmenyInfo1.ts';
import { countNpcPower } from './npcRivals.ts';

test("a computer's rival has the power of his team, and only a mount with a form shows", async () => {
  await enterGame();
  const rival = (userId: number) => new ArenaEmenyInfo({ userId, name: '', sexId: 1, fashion: 1, fightNum: 7 });
  // Id 0 is a human and keeps the given 7. Id -1 ignores it and counts the team of row 1, while
  // -99 has no row and ends at 0.
  expect([0, -1, -99].map((id) => rival(id).fightNum)).toEqual([7, countNpcPower('10:1#11:2#12:3'), 0]);
  // NPC 10 is counted twice, and id 0 has no row, so it adds nothing.
  expect(countNpcPower('10:1#10:2#0:3')).toBe(2 * countNpcPower('10:1'));
  const rider = rival(0);
  // A mount with form 0 is dropped whole, so the id stays 0 as well.
  rider.rushMount({ rideMount: { mountId: 7, mountHxStage: 0 } });
  expect(rider.mount).toBe(0);
  rider.rushMount({ rideMount: { mountId: 7, mountHxStage: 2 } });
  expect(rider.mount).toBe(7);
});

test("another player's heroes, equipment, skills and talismans can be looked at", async () => {
  const game = await enterGame();
  const { userId } = crowd[5]!;
  getInstance('FriendService').targetUser(userId);
  await game.tap('加为好友');
  expect(game.asked(21207)).toHaveLength(1);
  await game.tap('x_icon', { within: (await game.view('ArenaEmenyInfoUi')).x_talisList });
  await game.closePopUp();
  // Without `within` the tap has to land on a hero, because the loop awaits his pop-up.
  await game.tap('x_icon');
  for (const list of ['x_skillList', 'x_equipList'] as const) {
    await game.tap('x_icon', { within: (await game.view('ArenaOneHeroUi'))[list] });
    await game.closePopUp();
  }
  await game.sees('英雄详情');

  const { card } = getInstance('FriendService').getByIdData(userId)!;
  const [first, second] = card.hero;
  // Seat 1 is empty, seat 2 holds the first hero, and seat 3 names a hero whose record the card
  // lacks.
  const formationMsg = `1:0#2:${first!.heroId}#3:55`;
  const player = new ArenaEmenyInfo1({ ...card, formationMsg, supportHero: second!, heroSupportId: second!.heroId });
  // Hero 55 has no record and drops out, so the first hero and the support hero remain. Only the
  // latter has the flag set.
  expect(player.getHeroList().map(({ equip, isSupport }) => [equip.length, isSupport])).toEqual([
    [6, undefined],
    [6, true],
  ]);
  // All nine places are kept. Hero 55 leaves place 3 empty, just like a seat without a hero.
  expect(player.getHeroList1().map(({ hero }) => hero?.heroId ?? 0)).toEqual([0, first!.heroId, 0, 0, 0, 0, 0, 0, 0]);
  // The ids skip the 0 of seat 1 but keep 55, while the positions keep all three seats. The two
  // lists therefore can't be paired by index.
  expect([player.getBattleId(), player.getBattleId1()]).toEqual([
    [first!.heroId, 55],
    [1, 2, 3],
  ]);
});
