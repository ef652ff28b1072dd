/*
 * Plays the exclusive artifact pop-ups against a simulated server and checks what the service then
 * says of the heroes. Most tests enter a game with chosen holdings, show a view, tap its buttons
 * and compare texts, levels or amounts. Heroes are looked up by id at the moment of each check, so
 * that the assertions read the state after the taps and not an earlier one.
 */
import { expect, test, vi } from 'vitest';
import { heroOf } from '../../../../standin/areas/hero/roster.ts';
import { grant } from '../../../../standin/server/items.ts';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { activation } from './ExclusiveArtifactService.ts';

/**
 * The tests rely on how these roster heroes begin: 102 already has five levels to give back, 105
 * has an artifact but has not activated it, and 101 has none.
 */
const [AT_LEVEL_5, INACTIVE, NINE_STARS, WITHOUT] = [102, 105, 206, 101];
const artifacts = () => getInstance('ExclusiveArtifactService');
const hero = (id: number) => getInstance('HeroService').getHeroDataById1(id)!;

test('an artifact is activated and enhanced; its third level brings an effect and ends what the stars allow', async () => {
  const game = await enterGame();
  await game.passTime(2000);
  // Kept as a plain number before any tap, because the last check compares the hero's later power
  // with it.
  const { power } = hero(NINE_STARS);
  await game.show(makeView('ExclusiveArtifactBuild', hero(NINE_STARS)));
  // The first tap activates the artifact at level 0 and the next two bring levels 1 and 2, neither
  // of which has an effect. The fourth tap, below, reaches level 3.
  for (let step = 0; step < 3; step++) await game.tap('x_btn');
  await game.seesNo('解锁技能效果');
  await game.tap('x_btn');
  await game.sees('解锁技能效果');
  await game.closePopUp();
  await game.seesNo('专属神器强化');
  expect(artifacts().isActivation(hero(NINE_STARS))).toBe(activation.levelLocked);
  expect(hero(NINE_STARS).power).toBeGreaterThan(power);
});

test('nothing is sent, and no dot shows, without the artifact, the stars or the materials', async () => {
  playServer();
  // 19 units are one short of the 20 that an activation costs, so the inactive artifact stays
  // unpaid by the narrowest margin.
  const game = await enterGame({
    has: '2502:5:19',
    prepare: (player) => Object.assign(heroOf(player, NINE_STARS), { heroStar: 4 }),
  });
  const heroes = [WITHOUT, NINE_STARS, INACTIVE, AT_LEVEL_5].map(hero);
  const { none, locked, activationUnpaid, levelUnpaid } = activation;
  expect(heroes.map((it) => artifacts().isActivation(it))).toEqual([none, locked, activationUnpaid, levelUnpaid]);
  expect(heroes.some(({ heroId }) => artifacts().redHandler(heroId))).toBe(false);
  for (const it of heroes) artifacts().getUnlock(it);
  // Lets a request that was on its way arrive, or the empty list below would prove nothing.
  await game.settle();
  expect(game.asked(33528)).toEqual([]);

  // Exactly enough is enough.
  vi.spyOn(hero(NINE_STARS), 'getStarLv').mockReturnValue(artifacts().nextStep(hero(NINE_STARS))!.starLv);
  // The hero looked up here has to be the very object that was spied on. A copy would still have 4
  // stars and be locked.
  expect(artifacts().isActivation(hero(NINE_STARS))).toBe(activationUnpaid);
  expect(artifacts().getCondition(hero(NINE_STARS))).toBe('');
  expect([5, 6].map((lv) => artifacts().taskMsg(lv, 9, 1))).toEqual([2, 0]);
});

test.each(['ExclusiveArtifact', 'ExclusiveArtifactBuild'] as const)(
  '%s counts materials that come meanwhile',
  async (name) => {
    const game = await enterGame({ has: '2502:5:0' });
    await game.show(makeView(name, hero(AT_LEVEL_5)));
    const { x_red: red } = await game.view(name);
    expect(red.visible).toBe(false);
    // The view is already open and is not shown again. The dot is read straight after the call, so
    // the view must react to the gain at once.
    MaterilDataManager.add(grant(game.player, '2502:5:500'), 0, -1);
    expect(red.visible).toBe(true);
  },
);

test('a reset gives back the activation and every level', async () => {
  const game = await enterGame({ has: '2502:5:0' });
  // The look-behind picks the amounts out of the award string: 20 for the activation, then 10, 15,
  // 20, 25 and 30 for levels 1 to 5.
  expect(
    artifacts()
      .getRecoverAward(hero(AT_LEVEL_5))
      .match(/(?<=2502:5:)\d+/g)
      ?.join(),
  ).toBe('20,10,15,20,25,30');
  await game.show(makeView('ExclusiveArtifactRecover', hero(AT_LEVEL_5)));
  await game.tap('x_btn');
  await game.tap('确定');
  // Level -1 means not activated, whereas 0 is activated without enhancement. The 120 is the sum
  // of the six amounts above, as the player began with none.
  expect([hero(AT_LEVEL_5).getBelongEquipLv(), game.holds('2502:5')]).toEqual([-1, 120]);
});
