/*
 * Checks the hero roster end to end: line-up, attributes, power counts, switching, gains, tasks
 * and other players' teams. Each test enters the game anew through enterGame and then drives the
 * registered services. Time is moved with passTime, since several of the rules depend on how long
 * something has waited. Spies are set after entering, so that they sit on the services of the
 * running game.
 */
import { expect, test, vi } from 'vitest';
import { fightersOf, teamOf } from '../../../standin/areas/hero/others.ts';
import { heroOf } from '../../../standin/areas/hero/roster.ts';
import { crowd } from '../../../standin/server/crowd.ts';
import { grant } from '../../../standin/server/items.ts';
import { allComes, comeIn, enterGame, reloadPage } from '../../../test/support/enterGame.ts';
import { DAY, MINUTE } from '../../core/calendar.ts';
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { HeroConfig } from './HeroConfig.ts';
import { HeroInfo } from './HeroInfo.ts';

const heroes = () => getInstance('HeroService');
const hero = (id: number) => heroes().getHeroDataById1(id)!;
const ids = (list: readonly HeroInfo[]) => list.map(({ heroId }) => heroId);

test('the line-up places heroes; the support hero comes last and adds no power', async () => {
  await enterGame();
  heroes().setHeroPosition('1:101#10:102#5:202', true);
  expect(ids(heroes().getBattleHeroInfo())).toEqual([202, 101, 102]);
  // Hero 102 at place 10 is the support hero: these arguments leave him out, and the sum of power
  // below does too.
  expect(ids(heroes().getBattleHeroInfo(true, false))).toEqual([202, 101]);
  const lead = getInstance('LeadActorService').power;
  expect(getInstance('PowerUtil').getPlayerPower()).toBe(hero(101).power + hero(202).power + lead);

  heroes().setHeroPosition('');
  expect([heroes().getBattleHeroInfo(), heroes().getRedPoint()]).toEqual([[], false]);
});

test('attributes are the rows and the growth of each level, raised once by the summed percentages', async () => {
  await enterGame();
  // A hero of another player, with four talents: health 8% and 10%, attack 8% and 10%, defence 12%.
  const it = new HeroInfo({ heroId: 205, userId: 1, heroLv: 150, heroBreak: 8, heroStar: 16 });
  it.refreshPower();
  const rows = [it.heroConfig!, it.breakConfig!, it.getStarDataByStarLv()!];
  const flat = rows.reduce((sum, { hp }) => sum + hp, HeroConfig.getLvDataById(205, 16)!.hp * 150);
  // The percentages are added before they are applied: 8 + 10 gives a factor of 1.18, where
  // raising twice would give 1.08 × 1.10 = 1.188.
  expect([it.hp, it.hpPercent]).toEqual([flat * 1.18, 18]);
  expect(it.power).toBe(getInstance('PowerUtil').getPower(it));
});

test('a burst of login data is counted once, and silently', async () => {
  const game = await enterGame();
  await game.passTime(3000);
  const shown = vi.spyOn(getInstance('PowerView'), 'refresh');
  const counted = vi.spyOn(getInstance('PowerUtil'), 'refreshPower');
  hero(102).setLv(100);
  // The calls come 600 ms apart, and nothing is counted yet 600 ms after the last one; the single
  // count falls in the 600 ms after that.
  for (const source of [1, 2, 3]) {
    getInstance('PowerUtil').initPower(source);
    await game.passTime(600);
  }
  expect(counted).not.toHaveBeenCalled();
  await game.passTime(600);
  expect(shown.mock.calls).toEqual([[getInstance('PowerUtil').getPlayerPower(), false]]);
  expect(counted).toHaveBeenCalledOnce();
  hero(102).setLv(200);
});

test('a deed right after a login claims none of the power that the login tells late', async () => {
  const game = await enterGame();
  await comeIn(game, 100);
  const before = getInstance('PowerUtil').getPlayerPower();
  for (let deeds = 0; deeds < 6; deeds++) {
    await game.passTime(100);
    getInstance('PowerUtil').refreshPower();
    expect(game.texts().join()).not.toMatch('▲');
  }
  // The power did grow during the six deeds, so there was a gain that the texts could have
  // claimed.
  expect(getInstance('PowerUtil').getPlayerPower()).toBeGreaterThan(before);
  await allComes(game);
});

test('the arrows go round the list, and refuse a tap that comes too soon', async () => {
  const game = await enterGame({ as: 'beginner' });
  expect(heroes().getHeroDataById1(0)).toBeNull();
  expect(heroes().getHeroDataById()?.heroId).toBe(101);
  // The beginner's list runs 101, 202, 203: going back from the first lands on the last. The next
  // tap comes at once and gets 0; 300 ms later the same tap goes on to 101.
  expect(heroes().getSwitchData(101, false)).toBe(203);
  expect(heroes().getSwitchData(203, true)).toBe(0);
  await game.passTime(300);
  expect(heroes().getSwitchData(203, true)).toBe(101);
});

test('a won hero joins the roster once, however often he is told, and comes as shards the second time', async () => {
  const game = await enterGame({ as: 'beginner' });
  const counted = vi.spyOn(getInstance('HeroGainOneService'), 'setHeroNum');
  // Two of hero 106 are granted: one stays a hero, the second becomes 40 of kind 8, and the other
  // reward passes unchanged.
  expect(grant(game.player, '106:7:2#2:1:0')).toBe('106:7:1#106:8:40:106#2:1:0');
  getInstance('HeroDebrisService').setDebrisNumById(106, 40);
  game.player.push(1100138, { hero: [heroOf(game.player, 106)], isCompound: 0 });
  await game.settle();
  expect(ids(heroes().heroInfo)).toEqual([101, 202, 203, 106]);
  expect(hero(106).power).toBeGreaterThan(0);
  expect(counted.mock.calls).toEqual([[4]]);
});

test.each([
  ['level 100 or more', 100, 1, 9],
  ['just quality 3', 3, 2, 4],
  ['20 stars', 20, 3, 4],
  ['quality 4 or more', 4, 4, 13],
])('tasks count the heroes of %s', async (_, value, index, count) => {
  await enterGame();
  // Without the last argument the count stops at the 2 asked for; with it the full number comes
  // back, such as 9 for level 100.
  expect([heroes().taskMsg(value, 2, index), heroes().taskMsg(value, 2, index, true)]).toEqual([2, count]);
});

test.each([0, DAY])('with a phone %d ms fast, the server is asked to count the power every ten minutes', async (ms) => {
  const game = await enterGame();
  game.setClock(ms);
  await reloadPage(game);
  // Nothing is asked by 9.5 minutes; by 20.5 there are two requests, one for each full ten
  // minutes.
  await game.passTime(9.5 * MINUTE);
  expect(game.asked(30123)).toHaveLength(0);
  await game.passTime(11 * MINUTE);
  expect(game.asked(30123)).toHaveLength(2);
});

test("the other players' heroes are sound, and about as strong as the rankings say", async () => {
  await enterGame();
  for (const other of crowd) {
    expect(teamOf(other).filter((it) => it.heroLv > new HeroInfo(it).getMaxLv())).toEqual([]);
    expect(fightersOf(other).filter(({ heroId }) => !Table.get('heroConfig', heroId))).toEqual([]);
    const power = fightersOf(other).reduce((sum, it) => sum + getInstance('PowerUtil').getPower(it), 0);
    // The margin is 5 % plus 3000: a ranking of 100000 allows a difference below 8000.
    expect(Math.abs(power - other.power)).toBeLessThan(other.power * 0.05 + 3000);
  }
});
