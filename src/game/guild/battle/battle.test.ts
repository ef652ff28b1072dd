import { expect, test } from 'vitest';
import { DAY, HOUR, startOfDay } from '../../../../standin/area.ts';
import { guildBattle } from '../../../../standin/areas/guild/battle.ts';
import { enterGame, START } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { BAR_WIDTH, progressAt, tiersOf } from './grades.ts';
import { phaseAt } from './schedule.ts';
import { cityOf, fightInfoOf, rowsOfMap } from './sides.ts';

const battle = () => getInstance('GuildBattleService');
const boxes = () => getInstance('GuildBattleBoxes');
const NOON = START + 2 * HOUR;

test.each([
  [0, 10, 'before'],
  [0, 12, 'open'],
  [0, 19.99, 'open'],
  [0, 20, 'over'],
  [1, 13, 'none'],
  [2, 12, 'open'],
  [5, 12, 'open'],
])('%d days after Wednesday at %d o’clock: %s', (days, hour, phase) => {
  expect(phaseAt(startOfDay(START + days * DAY) + hour * HOUR)).toBe(phase);
});

test('the bar shows the way from grade to grade, and is full at the top', () => {
  const grade = (danLv: number, exp: number, lv: number) => ({
    id: danLv,
    danLv,
    exp,
    lv,
    name: `青铜${danLv}`,
    icon: `icon${danLv}`,
    image: '',
    awardFirst: `1:1:${danLv}`,
    award: '',
  });
  const grades = [grade(1, 0, 1), grade(2, 100, 1), grade(3, 400, 2)];
  expect(progressAt(grades, 100)).toMatchObject({ wid: 0, exp: '0/300', name: '青铜3', icon: 'icon2', isMax: false });
  expect(progressAt(grades, 250).wid).toBe(BAR_WIDTH / 2);
  expect(progressAt(grades, 999)).toMatchObject({ wid: BAR_WIDTH, exp: '300/300', name: '青铜3', isMax: true });
  const award = (gradingType: number) => ({ id: gradingType, gradingType, min: 1, max: 1, award: '' });
  const tiers = tiersOf(grades, [award(2), award(9)]);
  expect(tiers.map(({ lv, name, data }) => [lv, name, data.length])).toEqual([
    [1, '青铜', 0],
    [2, '青铜', 1],
  ]);
});

test('names may hold the sign that parts the texts', () => {
  expect(fightInfoOf('3:云:阙:1:5:盟:900')).toMatchObject({
    id: 3,
    name: '云:阙',
    service: 1,
    icon: '盟',
    fightNum: 900,
  });
  expect(cityOf('2:77:#ff0000:掌门:500:1:3:0', true)).toMatchObject({
    rank: 2,
    userId: 77,
    name: '#ff0000:掌门',
    sexId: 0,
  });
  boxes().boxDrawCall({ text: '4#77##ff0000:1#1:1:60#2:1:5' });
  expect(boxes().getBoxIsDraw(4)).toMatchObject({ user_id: 77, name: '#ff0000:1', award: '1:1:60#2:1:5' });
});

test.each([
  [0, 5],
  [7, 5],
  [8, 6],
])('%d cities stand along %d stretches of the road, whose first is free', (count, stretches) => {
  const rows = rowsOfMap(Array.from({ length: count }, (_, i) => cityOf(`${i + 1}:1:云:1:1:1:1`, true)!));
  expect(rows).toHaveLength(stretches);
  expect(rows[0]).toEqual([undefined, undefined]);
  expect(rows.at(-1)).toHaveLength(1);
});

test('before noon the member prepares and opens a chest; at noon the chests go and the map opens', async () => {
  const game = await enterGame();
  expect(battle().getRedPoint()).toBe(true);
  await game.open('GuildBattleControl');
  await game.sees('距开战');
  await game.tap('x_awardBtn');
  const [free, taken] = [true, false].map((it) => boxes().boxIds.find((id) => !boxes().getBoxIsDraw(id) === it)!);
  boxes().boxDraw(taken!);
  await game.sees('已被开启');
  boxes().boxDraw(free!);
  boxes().boxDraw(free!);
  await game.sees('恭喜获得');
  boxes().boxDraw(boxes().boxIds.find((id) => !boxes().getBoxIsDraw(id))!);
  await game.sees('已经开启过');
  expect(game.asked(21603)).toHaveLength(1);
  expect(battle().getRedPoint()).toBe(false);
  getInstance('ViewControl').removeSmallPanel();
  await game.passTime(2 * HOUR);
  await game.sees('后结束');
  expect(boxes().boxIds).toEqual([]);
  expect(battle().getRedPoint()).toBe(true);
});

test('an attack takes stars, and two are all for a day', async () => {
  const game = await enterGame({ time: NOON });
  await game.open('GuildBattleControl');
  await game.sees('后结束');
  const cities = battle()
    .getCityDataArr(true)
    .flat()
    .filter((it) => it !== undefined);
  expect(new Set(cities.map(({ rank }) => battle().getCityStarNum(rank, true)))).toEqual(new Set([0, 1, 2, 3]));
  const weakest = cities.findLast(({ rank }) => battle().getCityStarNum(rank, true) === 0)!;
  const lead = getInstance('LeadActorService');
  const { atk } = lead.getFightLead(FightCMD.TOWER);
  expect(lead.getFightLead(FightCMD.GUILD_BATTLE).atk).toBeCloseTo(atk * 1.04);
  for (const star of [1, 2]) {
    battle().getTeamMsg(weakest);
    await game.sees('选择难度');
    await game.tap(/^进\s*攻$/);
    await game.tap(/^挑\s*战$/);
    const service = getInstance('FightControl').getFightService(FightCMD.GUILD_BATTLE);
    await game.until(() => service.isFighting, 'The fight never begins');
    await game.until(() => !service.isFighting, 'The fight never ends', 600_000);
    await game.sees('战斗胜利');
    expect(battle().getCityStarNum(weakest.rank, true)).toBe(star);
    await game.closePopUp();
    await game.sees('后结束');
  }
  expect(battle().getRedPoint()).toBe(false);
  battle().planAttack(weakest, 3);
  await game.sees('次数已用完');
  expect(game.asked(21605)).toHaveLength(2);
  await game.passTime(2 * DAY);
  expect(battle().getChangeNum()).toBe(2);
});

test('a guild with a bye has no enemy to show', async () => {
  const game = await enterGame({ time: NOON, prepare: (player) => (guildBattle(player).hasBye = true) });
  await game.open('GuildBattleControl');
  await game.sees('轮空');
  expect(battle().getEnemyAssId(getInstance('UserDataModel').association)).toBe(-1);
  expect(battle().getFightListArr().myList).toMatchObject({ teamData2: undefined });
  await game.tap('x_emenyBtn');
  await game.sees('本场轮空');
  expect(battle().showsEnemy).toBe(false);
  await game.tap('x_fightRankBtn');
  expect(game.asked(21607)).toEqual([]);
  expect(battle().getRedPoint()).toBe(false);
});
