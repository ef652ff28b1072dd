/*
 * Plays through the choice of shards and the star screen in a started game, with stocks written as
 * id:type:number. The first test calls the choice functions directly and follows one stock through
 * several slots, so its steps depend on their order. The others open views and check what the
 * player sees in them.
 */
import { expect, test } from 'vitest';
import { grant } from '../../../../standin/area.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { requirementOf, type ShardCost } from '../record/stepCosts.ts';
import { autoUnProp, candidatesFor, freeNum, toggleChoice, UNIVERSAL } from '../shards/materials.ts';

interface Step {
  isTalent: boolean;
  isSkill: boolean;
}

const shardsOf = (id: number) => ({ id, type: itemType.heroShard });
const own: ShardCost = { type: 1, cost: 6, ownId: 101, arrId: -1 };
const purple = (arrId: number): ShardCost => ({ type: 2, cost: '1:3:7', ownId: 101, arrId });
const offered = (need: ShardCost) => candidatesFor(need).map(({ thing }) => thing?.id);

test('no shard and no universal shard serves two slots', async () => {
  const game = await enterGame({ as: 'beginner', has: '101:8:10#102:8:50#203:8:50#90001:5:5#90002:5:3' });
  const shards = getInstance('HeroDebrisService');
  expect(offered(purple(0))).toEqual([101, 90001, undefined]);
  const hero = getInstance('HeroService').getHeroDataById1(101)!;
  // Own shards come first: 10 less 6 leave 4, and 5 universal ones make 9, short of 12. Naming
  // 90002 adds its 3 and reaches exactly 12. A second need for a single shard then finds nothing
  // left.
  const covers = (...elements: string[]) => hero.judgeSatrDebr(elements.map(requirementOf), 6);
  expect([covers('1:3:12'), covers('1:3:12:90002'), covers('1:3:12:90002', '1:3:1:90002')]).toEqual([
    false,
    true,
    false,
  ]);

  toggleChoice(own, shardsOf(101));
  toggleChoice(own, UNIVERSAL);
  await game.sees('所需数量已经选够');
  // Seen from the own slot (-1) all 10 are free, since a slot's own choice doesn't count against
  // it. Slot 0 sees only the 4 that are left.
  expect([freeNum(shardsOf(101), -1), freeNum(shardsOf(101), 0)]).toEqual([10, 4]);

  toggleChoice(purple(0), shardsOf(101));
  // Slot 0 holds 4 shards and takes 3 universal ones to reach 7. Slot 1 gets the remaining 2 and
  // stays short, yet keeps them, as the next line shows.
  expect([autoUnProp(purple(0)), autoUnProp(purple(1))]).toEqual([true, false]);
  expect(shards.getStarCostStr()).toBe('0:101:8:4#0:90001:5:3#1:90001:5:2');
  expect(offered(purple(2))).toEqual([undefined]);

  // A second toggle takes the choice back, and the 6 shards are on offer to other slots again.
  toggleChoice(own, shardsOf(101));
  expect([shards.getOwnCostStr(), offered(purple(2))]).toEqual(['', [101, undefined]]);
});

test('the open choice of materials offers what the player gains meanwhile', async () => {
  const game = await enterGame({ as: 'beginner', has: '101:8:10#90001:5:0' });
  getInstance('ViewControl').addSmallPanel(makeView('HeroStarCostUi', purple(0)));
  const { x_list: list } = await game.view('HeroStarCostUi');
  // Cells 0 and 1 are the hero's shards and the closing entry without a thing. A universal shard
  // held 0 times gets no cell until the gain below.
  expect(list.cellAt(2)).toBeUndefined();
  MaterilDataManager.add(grant(game.player, '90001:5:3'), USEIngotMsg.HERO_COMPOUND_ADD, SILENT);
  await game.settle();
  expect(list.cellAt(2)).toBeDefined();
});

test('the first star takes only own shards, and unlocks a talent', async () => {
  const game = await enterGame();
  getInstance('HeroService').setSelectHeroId(103);
  await game.open('HeroStarControl');
  // Nothing has been tapped yet: opening the screen has already put the own shards into their
  // slot.
  await game.sees('5/5');
  await game.seesNo('登仙台');
  await game.tap('x_starBtn');
  await game.sees('解锁天赋[料敌机先]');
  await game.closePopUp();
  await game.sees('生命提升8%');
  expect(getInstance('HeroService').getHeroDataById()?.heroStar).toBe(1);
});

test.each([
  ['a talent', (step: Step) => step.isTalent, [true, false]],
  ['a skill level', (step: Step) => !step.isTalent && step.isSkill, [false, true]],
  ['neither', (step: Step) => !step.isTalent && !step.isSkill, [false, false]],
])('a star that brings %s says so', async (_, is, shown) => {
  const game = await enterGame();
  const heroes = getInstance('HeroService');
  // The hero is looked up by what his next star brings, so the cases don't depend on fixed ids.
  // The middle case leaves out talents, because a talent hides the skill box.
  const hero = heroes.getAllHero().find((it) => {
    const next = it.getStarDataByStarLv(1);
    return next !== null && is({ isTalent: it.getStarLvTalent(), isSkill: next.isSkill === 1 });
  });
  heroes.setSelectHeroId(hero!.heroId);
  await game.open('HeroStarControl');
  const { x_talentBg, x_skillBox } = await game.view('HeroStarUi');
  expect([x_talentBg.visible, x_skillBox.visible]).toEqual(shown);
});
