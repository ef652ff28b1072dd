/*
 * Drives hero growth through the services and checks the requests sent, the hero's record and the
 * messages shown. Each test enters its own game first, so `heroes` and `hero` look their objects
 * up at every call instead of keeping one from an earlier game. Holdings are written as
 * id:type:num elements, where a number of 0 leaves the player without that thing. After a request,
 * the tests wait for the reply, message or view before they read its result.
 */
import { expect, test } from 'vitest';
import { levelPrice } from '../../../../standin/areas/hero/prices.ts';
import { heroOf } from '../../../../standin/areas/hero/roster.ts';
import { joined } from '../../../../standin/server/things.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { UNIVERSAL_SHARD } from '../limits.ts';
import { upType } from '../record/HeroLevels.ts';
import { growthStep } from '../record/stepCosts.ts';

const heroes = () => getInstance('HeroService');
const hero = (id: number) => heroes().getHeroDataById1(id)!;
/**
 * Sets the number of a thing in slot `arrId`, replacing what was chosen there before. The
 * universal shard goes in as a prop and other ids as hero shards, since the service also tells
 * entries apart by type.
 */
const choose = (arrId: number, id: number, num: number) => {
  const type = id === UNIVERSAL_SHARD ? itemType.prop : itemType.heroShard;
  getInstance('HeroDebrisService').choose({ arrId, id, type, num });
};

test('a beginner takes a hero to level 20 and through a breakthrough, and sees his power rise', async () => {
  const game = await enterGame({ as: 'beginner' });
  await game.passTime(2000);
  const before = getInstance('PowerUtil').getPlayerPower();
  expect(heroes().getRedPoint()).toBe(true);
  // The handler returns false once it sends no further level-up, which ends the loop. Waiting in
  // each round lets the next request start from the new level. They add up to 5 + 5 + 5 + 4 = 19
  // levels, the last one cut short by the cap at 20.
  while (heroes().heroUpLvHandle(101)) await game.settle();
  expect(game.asked(30101).map(({ gradeNum }) => gradeNum)).toEqual([5, 5, 5, 4]);
  expect(getInstance('PowerUtil').getPlayerPower()).toBeGreaterThan(before * 1.5);
  await game.sees(/^▲/);

  await game.view('HeroBreakUi');
  heroes().heroUpLvHandle(101);
  await game.closePopUp();
  await game.seesNo('点击过快');
  expect(heroes().isBreakSucce).toBe(true);
  heroes().heroBreakHandle(101);
  await game.view('HeroBreakSuccessUi');
  expect([hero(101).getMaxLv(), hero(101).heroSkill]).toEqual([30, '1011:1#1012:2#1013:1']);
  expect(hero(101).oldPower).toBeLessThan(hero(101).power);
});

/**
 * A price belongs to the level that is left: going from 12 to 14 costs the prices of 12 and 13.
 */
const priceOf = (...levels: number[]) => joined(levels.map((lv) => levelPrice(4, lv)));

// At level 18 the cap of 20 leaves room for two levels. A player who can pay for none is still
// offered one level with its price.
test.each([
  ['as many levels as he can pay', 12, priceOf(12, 13), { type: upType.someLevels, maxNum: 2, cost: priceOf(12, 13) }],
  ['one level when he can pay none', 12, '1:5:0', { type: upType.oneLevel, maxNum: 1, cost: priceOf(12) }],
  ['no level past the cap', 18, '', { maxNum: 2 }],
  ['the breakthrough at the cap', 20, '', { type: upType.needsBreak, cost: '2:1:5000#2:5:10' }],
])('the button offers %s', async (_, heroLv, has, offer) => {
  await enterGame({ has, prepare: (player) => Object.assign(heroOf(player, 403), { heroLv }) });
  expect(hero(403).getUpCost()).toMatchObject(offer);
});

test('levels stop where other heroes have to catch up, where stars are needed, and at the top', async () => {
  const game = await enterGame({
    as: 'beginner',
    has: '2:1:9000000#1:5:9000',
    prepare(player) {
      Object.assign(heroOf(player, 101), { heroLv: 58, heroBreak: 4 });
      Object.assign(heroOf(player, 202), { heroLv: 100, heroBreak: 6 });
    },
  });
  heroes().heroUpLvHandle(101);
  await game.settle();
  // Two more levels bring hero 101 to 60. There the next call sends nothing and the red dot stays
  // off, because three heroes of level 50 are required first.
  expect([hero(101).heroLv, heroes().heroUpLvHandle(101), hero(101).getRedPoint()]).toEqual([60, false, false]);
  await game.sees('需要先拥有3名50级英雄');
  expect(hero(202).getUpCost()?.type).toBe(upType.needsStar);
  hero(202).setLv(200);
  expect(heroes().heroUpLvHandle(202)).toBe(false);
  await game.sees('已达到最高等级');
  hero(202).setLv(100);
});

test('too few materials lead to their sources, and nothing is sent', async () => {
  const game = await enterGame({ has: '1:5:0' });
  expect(heroes().heroUpLvHandle(403)).toBe(false);
  await game.view('PackSourceUI');
  expect(game.asked(30101)).toEqual([]);
});

test('a star takes the hero’s own shards by itself, and the other shards once they are chosen', async () => {
  const game = await enterGame({ has: `106:8:8#101:8:3#${UNIVERSAL_SHARD}:5:4` });
  choose(0, 101, 3);
  choose(0, UNIVERSAL_SHARD, 2);
  // Slot 0 is full with 3 + 2 = 5 shards, but the hero's own slot gets just the 8 that the player
  // holds, which is too few. Those 8 stay in it after the refusal.
  heroes().heroStarHandle(106, growthStep.star);
  await game.sees('请先放入足够的碎片');

  // Slot -1 is the one for the hero's own shards, where 8 + 2 = 10 now suffice. Together with the
  // 2 in slot 0 this uses up all 4 universal shards.
  choose(-1, UNIVERSAL_SHARD, 2);
  heroes().heroStarHandle(106, growthStep.star);
  await game.view('HeroTalentSuccess');
  expect(game.asked(30103)).toEqual([
    { heroId: 106, costDebris: '0:101:8:3#0:90001:5:2', cost: '-1:106:8:8#-1:90001:5:2' },
  ]);
  expect([hero(106).star_num, hero(106).getTalentLv(), game.holds('106:8#101:8#90001:5')]).toEqual([2, 2, 0]);
});

// The star needs 10 shards of hero 206 and 5 others. With 8 and 4 held the gaps are 2 + 1 = 3,
// which three universal shards fill; with 8 and 3 they are 2 + 2 = 4, one too many.
test.each([
  ['both kinds suffice', '206:8:10#203:8:5', true],
  ['shards of another race are no help', '206:8:10#203:8:4#101:8:99', false],
  ['universal shards fill both gaps', '206:8:8#203:8:4#90001:5:3', true],
  ['but each of them only one', '206:8:8#203:8:3#90001:5:3', false],
  ['the copper is short', '206:8:10#203:8:5#2:1:0', false],
])('the red dot of a star when %s', async (_, has, isRed) => {
  // Rows that don't mention universal shards set them to 0, so that none from elsewhere can fill a
  // gap and turn the dot red.
  await enterGame({ has: has.includes('90001') ? has : `${has}#90001:5:0` });
  expect(hero(206).getSatrRed(growthStep.star)).toBe(isRed);
});

test('a hero becomes half-immortal, soars, lights a world point and gets its price back', async () => {
  const game = await enterGame({ has: '205:8:40#405:8:20' });
  heroes().heroStarHandle(205, growthStep.soar);
  await game.sees('英雄须先成为半仙');
  choose(0, 405, 20);
  // Read before the steps, so that the last check can tell whether the reset brings the stock back
  // to where it began.
  const sand = game.holds('90003:5');
  for (const step of [growthStep.halfImmortal, growthStep.soar, growthStep.world]) {
    heroes().heroStarHandle(205, step);
    await game.settle();
    expect(hero(205).power).toBeGreaterThan(hero(205).oldPower);
  }
  expect([hero(205).getBXDengXian(), hero(205).getSoarLv(), hero(205).getWorldLv()]).toEqual([true, 1, 1]);
  heroes().worldRes(hero(205));
  await game.settle();
  expect([hero(205).getWorldLv(), game.holds('90003:5')]).toEqual([0, sand]);
});

test.each([
  [30101, () => heroes().heroUpLvHandle(403)],
  [30102, () => heroes().heroBreakHandle(301)],
  [30103, () => heroes().heroStarHandle(103, growthStep.star)],
  [33636, () => heroes().heroStarHandle(105, growthStep.soar)],
  [33637, () => heroes().heroStarHandle(105, growthStep.world)],
  [
    33641,
    () => {
      // Runs again with the second attempt. Choosing sets slot 0 to 20 and does not add up to 40.
      choose(0, 405, 20);
      heroes().heroStarHandle(205, growthStep.halfImmortal);
    },
  ],
] as const)('a refused %d says why, and can be asked again', async (command, ask) => {
  const game = await enterGame({ has: '205:8:30' });
  game.refuseNext(command, '此刻不宜');
  ask();
  await game.sees('此刻不宜');
  ask();
  await game.settle();
  expect(game.asked(command)).toHaveLength(2);
});

test('a level-up that gets no reply says so once, and can be asked again', async () => {
  const game = await enterGame();
  const heroes = getInstance('HeroService');
  game.loseNext(30101);
  heroes.heroUpLvHandle(403);
  const told = () => game.texts().filter((text) => text.endsWith('30101'));
  await game.until(() => told().length > 0, 'No time-out is told', 12_000);
  expect(told()).toHaveLength(1);
  // True shows that the unanswered request no longer blocks a new one.
  expect(heroes.heroUpLvHandle(403)).toBe(true);
  await game.settle();
});
