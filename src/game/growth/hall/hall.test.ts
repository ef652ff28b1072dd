/*
 * Checks the god-of-war hall in a simulated game: what a slot lends to a hero, how the top heroes
 * change, and which price buys a slot. Apart from the check of lowestOf(), each test enters its
 * own game, calls services or uses the screen, and then looks at the hall, the heroes or the
 * requests sent. Waiting in between matters, because the service changes its slots in the reply
 * callbacks and not when it sends a request.
 */
import { expect, test } from 'vitest';
import { grant, MINUTE } from '../../../../standin/area.ts';
import { heroOf } from '../../../../standin/areas/hero/roster.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { UNIVERSAL_SHARD } from '../../hero/limits.ts';
import { growthStep } from '../../hero/record/stepCosts.ts';
import { shrineTab } from '../shrine/pages.ts';
import { lowestOf, slotState } from './slots.ts';

const hall = () => getInstance('GodOfWarService');
/**
 * Works because getAllCao() sorts by suitId and the ids count up from 1, so slot 4 is at index 3.
 */
const slot = (id: number) => hall().getAllCao()[id - 1]!;
const hero = (id: number) => getInstance('HeroService').getHeroDataById1(id)!;
const UNLOCK = 33341;

test('of two top heroes at the lowest level, the lower breakthrough counts', () => {
  // Level 60 is the lowest and occurs twice, with breakthroughs 4 and 3, so 3 wins. The 1 belongs
  // to the hero at level 80 and must not count.
  const top = [
    [80, 1],
    [60, 4],
    [60, 3],
  ].map(([heroLv = 0, heroBreak = 0], i) => ({ rank: i + 1, heroId: i, heroLv, heroBreak }));
  expect(lowestOf(top)?.heroBreak).toBe(3);
});

test('a hero has the level and the skills of the hall while he is in a slot, which then cools down', async () => {
  const game = await enterGame();
  const before = hero(101).power;
  const skillLevels = () =>
    hero(101)
      .getLearntSkills()
      .map(({ lv }) => lv);
  const own = skillLevels();
  expect(own).toEqual([2, 3, 2]);
  hall().upInto(101, slot(2));
  await game.settle();
  // The hero's own level is 60; 140 and 8 are lent by the hall.
  expect([hero(101).getLv(), hero(101).getBreakLv(), hero(101).power > before]).toEqual([140, 8, true]);
  expect(skillLevels()).toEqual([4, 4, 2]);
  expect(hall().getAllHeroArr()).not.toContain(hero(101));
  hall().removeHero(slot(2));
  await game.settle();
  // Power must return to exactly its old value, which shows that nothing lent stays behind in the
  // hero.
  expect([hero(101).getLv(), hero(101).power, hall().getCaoState(slot(2))]).toEqual([60, before, slotState.cooling]);
  expect(skillLevels()).toEqual(own);

  // updataCd() only asks; the request goes out after the tap, and its reply deletes the slot's end
  // time.
  hall().updataCd(slot(2));
  await game.tap('确定');
  await game.passTime(201 * MINUTE);
  expect([2, 3].map((id) => hall().getCaoState(slot(id)))).toEqual([slotState.usable, slotState.usable]);
});

test('a placed hero who gains a star has the skill level that comes with it', async () => {
  const game = await enterGame({
    has: `101:8:10#${UNIVERSAL_SHARD}:5:5`,
    prepare: (player) => void Object.assign(heroOf(player, 101), { heroStar: 7 }),
  });
  hall().upInto(101, slot(2));
  await game.settle();
  getInstance('HeroDebrisService').choose({ arrId: 0, id: UNIVERSAL_SHARD, type: 5, num: 5 });
  getInstance('HeroService').heroStarHandle(101, growthStep.star);
  await game.settle();
  // The third skill is expected at 3 here, against 2 for the placed hero in the test above.
  expect(hero(101).heroSkill).toBe('1011:4#1012:4#1013:3');
});

test('a placed hero who becomes a top hero leaves his slot', async () => {
  const game = await enterGame({ prepare: (player) => void Object.assign(heroOf(player, 306), { heroLv: 130 }) });
  getInstance('HeroService').beReborn(206);
  await game.tap('确定');
  // heroMsgCall() releases the hero before it reads his level, so the hall's level becomes his own
  // 130 and not the one lent to him.
  expect([hall().getIsCao(306), hall().getIsHeroMsg(306), hall().getLv()]).toEqual([false, true, 130]);
});

// The first price takes 20 of item 2604, the second 400 ingots. With 19 items the ingots pay, but
// the red dot stays off because it looks at the first price alone. With 399 ingots as well, no
// request is sent.
test.each([
  { has: '2604:5:20#1:1:400', types: [1], isRed: true },
  { has: '2604:5:19#1:1:400', types: [2], isRed: false },
  { has: '2604:5:19#1:1:399', types: [], isRed: false },
])('with $has a slot is paid by price $types', async ({ has, types, isRed }) => {
  const game = await enterGame({ has });
  expect(hall().redHandler()).toBe(isRed);
  hall().unlock(slot(4));
  await game.settle();
  expect(game.asked(UNLOCK)).toEqual(types.map((type) => ({ lockId: 4, type })));
});

test('who is asked for ingots pays nothing else, even if the item comes meanwhile', async () => {
  const game = await enterGame({ has: '2604:5:19#1:1:400' });
  await game.open('ShrineControl', shrineTab.hall);
  await game.tap('x_heroIcon', { nth: 3 });
  await game.sees(/400元宝/);
  // The 20th item makes the first price payable while the question still names ingots. Without the
  // check on confirming, unlock() would now send type 1.
  MaterilDataManager.add(grant(game.player, '2604:5:1'), 0, SILENT);
  await game.tap('确定');
  await game.sees('价格已变化');
  expect(game.asked(UNLOCK)).toEqual([]);
});

test('the breakthrough of the lowest top hero reaches the heroes in the slots', async () => {
  const game = await enterGame({ prepare: (player) => void Object.assign(heroOf(player, 206), { heroBreak: 0 }) });
  getInstance('HeroService').heroBreakHandle(206);
  await game.settle();
  expect(hero(306).getBreakLv()).toBe(1);
});

test('after a level-up the top heroes are asked for until the server tells them', async () => {
  const game = await enterGame({ as: 'beginner' });
  game.refuseNext(33340);
  getInstance('HeroService').heroUpLvHandle(101);
  await game.passTime(3000);
  // The refused request and one repeat make two; a third within the 3 seconds would mean that
  // asking goes on after an answer.
  expect(game.asked(33340)).toHaveLength(2);
});

test('the open hall follows what the player gains', async () => {
  const game = await enterGame({ has: '2604:5:19' });
  await game.open('ShrineControl', shrineTab.hall);
  MaterilDataManager.add(grant(game.player, '2604:5:1'), 0, SILENT);
  expect((await game.view('ShrineUI')).x_propNum.text).toBe('20');
});
