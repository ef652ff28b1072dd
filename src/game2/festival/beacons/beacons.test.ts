import { describe, expect, test, vi } from 'vitest';
import { BEACON_CITIES } from '../../../../standin/areas/activity/ids.ts';
import { endRun } from '../../../../standin/areas/activity/runs.ts';
import { beacons } from '../../../../standin/areas/festival/beacons.ts';
import type { SetUp } from '../../../../standin/server/setUp.ts';
import { coverWindow, gain, openActivity } from '../../../../test/support/activities.ts';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import type { Game } from '../../../../test/support/Game.ts';
import { START } from '../../../../test/support/start.ts';
import { DAY, HOUR, MINUTE } from '../../../core/calendar.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { limitKind } from '../../../game/shop/hub/shops.ts';
import { board } from './CityRanks.ts';
import { deed } from './FireCityService.ts';
import { type HeldCity, incomeBetween, refillsBetween } from './reckoning.ts';

/**
 * Numbers of the requests that the client sends; `game.asked` looks them up to count requests or
 * compare their contents.
 */
const BUY = 33671;
const COLLECT = 33674;
const ATTACK = 33676;
const REPORT = 33677;
const AWARD = 33678;
/**
 * With a count behind it this is an entry for `has`: `1:269:500` gives the player 500 pieces.
 */
const TOKEN = '1:269';

/**
 * Functions rather than constants, so that a service is fetched when a test uses it and not when
 * the module loads, before a game is entered.
 */
const cities = () => getInstance2('FireCityService');
const income = () => getInstance2('FireCityTimeService');

type State = ReturnType<typeof beacons>;

async function openMap({ state = {}, ...setUp }: SetUp & { state?: Partial<State> } = {}) {
  const game = await enterGame({ ...setUp, prepare: (player) => Object.assign(beacons(player), state) });
  await openActivity(game, BEACON_CITIES);
  await game.tap('进入战场');
  await game.view('FireCityMajor');
  return game;
}

describe('reckoning', () => {
  // The month counts from zero, so this is a day in June. Hours beyond 23 roll over: `at(24)` is
  // the next midnight, and `at(24 * 3 + 13)` is 13:00 three days later.
  const at = (hour: number, minute = 0) => new Date(2025, 5, 11, hour, minute).getTime();
  const numsOf = (held: readonly HeldCity[], from: number, to: number) =>
    incomeBetween(held, from, to).map(({ num }) => num);

  // In the first row the hour ending at 10:00 brings floor(7 × 0.5) = 3 and the next one 7. In the
  // second, the hour ending at 10:00 has a share of 0 and is left out. In the third, two cities
  // held for 20 minutes bring floor(1.67) = 1 each, so 2, where rounding the sum would give 3. In
  // the last, the first hour would end at 11:00, after `to`.
  test.each([
    ['a city that fell half an hour before', [{ since: at(9, 30), num: 7 }], at(9, 30), at(11), [3, 7]],
    ['one that fell as the hour struck', [{ since: at(10), num: 7 }], at(9), at(11), [7]],
    ['whole pieces of each city', [20, 20].map((m) => ({ since: at(10) - m * MINUTE, num: 5 })), at(9), at(10), [2]],
    ['nothing before the hour is full', [{ since: at(8), num: 7 }], at(10), at(10, 59), []],
  ])('%s', (_, held, from, to, nums) => expect(numsOf(held, from, to)).toEqual(nums));

  // The start is exclusive and the end inclusive: a span that begins at noon doesn't count that
  // noon, one that ends at noon does. From 10:00 to 13:00 three days later there are four noons
  // and three midnights, so 7. With the siege ending at the first midnight, just the noon before
  // it counts, because the end itself is excluded.
  test.each([
    [at(11, 59), at(12), 1],
    [at(12), at(23, 59), 0],
    [at(12), at(24), 1],
    [at(10), at(24 * 3 + 13), 7],
    // The siege ends at midnight.
    [at(10), at(24 * 3 + 13), 1, at(24)],
  ])('noon and midnight refill', (from, to, times, end = Number.POSITIVE_INFINITY) =>
    expect(refillsBetween(from, to, end)).toBe(times),
  );
});

/** Fights until the result shows. */
async function attack(game: Game, cityId: number): Promise<void> {
  // Automatic play can be switched on once the fight is running, hence the first wait. The last
  // `settle` lets the report and its answer arrive before the caller looks at the result.
  cities().siege.getFightMsg(cityId);
  const fight = getInstance('FightControl').getFightService(FightCMD.FIRE_CITY);
  await game.until(() => fight.isFighting, 'The fight never begins');
  fight.isAuto = true;
  await game.until(() => !fight.isFighting, 'The fight never ends', 600_000);
  await game.settle();
}
/** A state in which only one of the second city's defenders is left. */
const nearlyTaken = { hurt: { 2: { 2: 0, 4: 0, 6: 0, 9: 0, 7: 40 } } };

describe('a siege', () => {
  // An attack costs 2 of the 12 points, so 10 used are just enough and 11 are not. The last two
  // rows use none, so that a lack of points can't be what stops the attack.
  test.each([
    ['with just enough points', 2, 10, 1],
    ['with one too few', 2, 11, 0],
    ['of a city that is taken', 1, 0, 0],
    ['of a city behind others', 5, 0, 0],
  ])('%s', async (_, cityId, used, times) => {
    const game = await openMap({ state: { used } });
    cities().siege.getFightMsg(cityId);
    await game.settle();
    expect(game.asked(ATTACK)).toHaveLength(times);
  });

  test('who falls stays out, and the fallen city opens the way', async () => {
    const game = await openMap({ state: nearlyTaken });
    expect(cities().isCanFightById(5, false)).toBe(false);
    await attack(game, 2);
    // Camp 1 holds the defenders. The four with 0 hit points must not be set up for the fight at
    // all, which leaves position 7.
    const fighters = getInstance('FightControl')
      .getFightService(FightCMD.FIRE_CITY)
      .heroManager.getHerosByCamp(1, false);
    expect(fighters.map(({ position }) => position)).toEqual([7]);
    await game.sees('战斗胜利');
    await game.tap('确定');
    await game.view('FireCityMajor');
    expect([cities().isHasFightOver(2), cities().isCanFightById(5, false), cities().getActionPower()]).toEqual([
      true,
      true,
      7,
    ]);
  });

  test('a lost attack leaves its wounds, and has its spoils', async () => {
    // Cities 1 to 13 are taken, which leaves the last one open to attack.
    const taken = Object.fromEntries(Array.from({ length: 13 }, (_, i) => [i + 1, START]));
    const game = await openMap({ state: { used: 0, taken } });
    // For the last city this first call brings up a warning instead of a fight. After it is
    // closed, `attack` asks again and the fight begins. The 10 points at the end show that the two
    // calls together cost one attack.
    cities().siege.getFightMsg(14);
    await game.sees('首领来袭');
    await game.closePopUp();
    await attack(game, 14);
    await game.view('LoseUi');
    await game.sees('烽火令');
    const last = Table.get('activityCityConfig', 14)!;
    // The value is a percentage, and a precision of 0 digits accepts a difference below 0.5. The
    // wounds must outlast the lost fight, and its 2 points stay spent.
    expect(cities().getCityNpcHp(last)).toBeCloseTo(70, 0);
    expect([cities().isHasFightOver(14), cities().getActionPower()]).toEqual([false, 10]);
  });

  // The running attack has a claim on 2 points that aren't deducted yet. With 10 used, exactly
  // those 2 are left and both explorations are refused. With 9 used, 3 are left: one exploration
  // goes through, the second would touch the claim. Either way the victory then brings the points
  // to 0.
  test.each([
    ['its points are kept', 10, 2],
    ['what is left beside them can be used', 9, 2],
  ])('while an attack runs, %s', async (_, used, left) => {
    const game = await openMap({ state: { ...nearlyTaken, used } });
    cities().siege.getFightMsg(2);
    await game.view('FightUi');
    for (let i = 0; i < 2; i++) {
      cities().getAward(deed.exploration, 1);
      await game.settle();
    }
    expect(cities().getActionPower()).toBe(left);
    getInstance('ViewControl').removeSmallPanel();
    await attack(game, 2);
    expect([cities().isHasFightOver(2), cities().getActionPower()]).toEqual([true, 0]);
  });

  test('a report that fails is no victory', async () => {
    const game = await openMap({ state: nearlyTaken });
    // The fight itself is won, against a single wounded defender, but the server refuses the
    // report. The client must therefore show a defeat and leave the city untaken.
    game.refuseNext(REPORT);
    await attack(game, 2);
    await game.view('LoseUi');
    expect(cities().isHasFightOver(2)).toBe(false);
  });

  test('who hears during his attack that the city has fallen has nothing to report', async () => {
    const game = await openMap({ state: nearlyTaken });
    cities().siege.getFightMsg(2);
    const fight = getInstance('FightControl').getFightService(FightCMD.FIRE_CITY);
    await game.until(() => fight.isFighting, 'The fight never begins');
    // The server's state changes first and the push follows, so that both sides agree that the
    // city has fallen while the fight goes on. The fight still ends as a victory, yet no report
    // may be sent.
    beacons(game.player).taken[2] = game.player.now;
    beacons(game.player).hurt = {};
    game.player.push(33681, { activityId: BEACON_CITIES, text: `2:${game.player.now}` });
    await attack(game, 2);
    await game.view('WinUi');
    expect([game.asked(REPORT), cities().isHasFightOver(2)]).toEqual([[], true]);
  });

  test('news of single cities', async () => {
    const game = await openMap();
    const tell = (command: 33680 | 33681, text: string) =>
      game.player.push(command, { activityId: BEACON_CITIES, text });
    // The city's id stands before the `@`, followed by `npcId:position:hp` entries joined by `#`.
    // The second text names no city and must change nothing. Position 6 isn't mentioned, so it
    // stays undefined, which means unhurt.
    tell(33680, '3@31:2:1#32:4:1');
    tell(33680, '@31:2:1');
    await game.settle();
    expect([cities().hpAt(3, 2), cities().hpAt(3, 4), cities().hpAt(3, 6)]).toEqual([1, 1, undefined]);
    // The fall of a city also clears the wounds stored for it, so position 2 goes from 1 back to
    // undefined.
    tell(33681, `3:${game.player.now}`);
    await game.settle();
    expect([cities().isHasFightOver(3), cities().hpAt(3, 2)]).toEqual([true, undefined]);
    Object.assign(beacons(game.player).taken, { 3: game.player.now });
  });
});

describe('income', () => {
  // The first city yields 6 an hour and was taken at 4:35.
  test.each([
    ['by ten in the morning', 0, 2 + 5 * 6],
    ['for twelve hours at most', 9 * HOUR, 2 + 11 * 6],
  ])('%s', async (_, wait, num) => {
    const game = await openMap();
    await game.passTime(wait);
    const before = game.holds(TOKEN);
    expect([cities().redHandler(BEACON_CITIES), income().getBuildOutAllNum()]).toEqual([true, num]);
    await game.tap('x_incomeBox');
    await gain(game, '领取');
    expect(game.holds(TOKEN) - before).toBe(num);
    expect([cities().redHandler(BEACON_CITIES), income().getOnHookTime() < MINUTE]).toEqual([false, true]);
    // With the income just collected, a second tap must not send another request.
    await game.tap('领取');
    expect(game.asked(COLLECT)).toHaveLength(1);
  });
});

// The map is drawn again when it comes back into view; nodes added a second time would raise the
// number of children.
test('each city stands once on the map, also after another window has covered it', async () => {
  const game = await openMap();
  const { x_bg } = await game.view('FireCityMajor');
  const before = x_bg.numChildren;
  await coverWindow(game);
  expect(x_bg.numChildren).toBe(before);
});

test('a new run begins without the income of the last one', async () => {
  const game = await openMap();
  const { activityArr } = getInstance('AllActivityService');
  const run = activityArr.find(({ activityId }) => activityId === BEACON_CITIES)!;
  expect(cities().redHandler(BEACON_CITIES)).toBe(true);
  const nothing = { used: 0, taken: {}, hurt: {}, tokens: 0 };
  Object.assign(beacons(game.player), nothing);
  // The same run with a new start time stands for a new run. The red dot, lit by the income of the
  // old one, has to go out.
  game.player.push(1000324, { newActivityList: [{ ...run, startTime: game.player.now }] });
  await game.settle();
  expect(cities().redHandler(BEACON_CITIES)).toBe(false);
});

describe('a taken city', () => {
  test('its chest opens once', async () => {
    const game = await openMap();
    await game.tap('临洮烽');
    await game.tap('城池宝箱');
    await gain(game, '开启');
    await game.sees('宝箱已开启');
    await game.tap('开启');
    // Comparing the whole list checks the contents of the request and also that the second tap
    // sent none.
    expect(game.asked(AWARD)).toEqual([{ activityNum: BEACON_CITIES, cityId: 1, type: deed.chest }]);
  });

  test('is explored for a point', async () => {
    // One point is left and an exploration costs one, so the second tap finds 0 and sends nothing.
    const game = await openMap({ state: { used: 11 } });
    await game.tap('临洮烽');
    await gain(game, '探索');
    expect(cities().getActionPower()).toBe(0);
    await game.tap('探索');
    expect(game.asked(AWARD)).toHaveLength(1);
  });
});

/** Uses action points, on the server and on the client. */
function use(game: Game, used: number): void {
  playServer();
  Object.assign(beacons(game.player), { used, usedAt: game.player.now });
  getInstance('AllActivityService').setActivityMsg(BEACON_CITIES, { executionNumber: used });
}

test('points come back at noon and at midnight, before the eyes of the player and while the page sleeps', async () => {
  const game = await openMap({ state: { used: 12 } });
  const map = await game.view('FireCityMajor');
  // The game starts after ten in the morning, so two hours reach past noon and bring the first 4
  // points. Twelve more pass midnight and bring the next 4.
  await game.passTime(2 * HOUR);
  expect(map.x_actionNum.text).toBe('4');
  await game.passTime(12 * HOUR);
  expect(map.x_actionNum.text).toBe('8');
  use(game, 12);
  // A whole day goes by in a single frame, as for a page that slept. Both the noon and the
  // midnight in it have to be counted, which makes 8 from 0.
  await game.passFrame(DAY);
  await game.settle();
  expect(cities().getActionPower()).toBe(8);
});

test('in the last two days nobody attacks, but awards still wait', async () => {
  const game = await openMap({ state: { used: 6 } });
  await game.passTime(START + 8 * DAY + 13 * HOUR - game.player.now);
  expect(cities().getIsInActivity()).toBe(true);
  await game.passTime(2 * HOUR);
  use(game, 6);
  // Any twelve hours contain a noon or a midnight, so an unchanged 6 shows that the refills have
  // stopped.
  await game.passTime(12 * HOUR);
  expect(cities().getActionPower()).toBe(6);
  // Six points would pay for both the attack and the exploration, so it is the closing time that
  // holds them back. The chest and the income below cost no points and still go through.
  cities().siege.getFightMsg(2);
  cities().getAward(deed.exploration, 1);
  await game.settle();
  expect([game.asked(ATTACK), game.asked(AWARD)]).toEqual([[], []]);
  cities().getAward(deed.chest, 1);
  income().getIncome();
  await game.settle();
  expect([game.asked(AWARD).length, game.asked(COLLECT).length]).toEqual([1, 1]);
});

test('the page of an event that is ended early says so', async () => {
  const game = await enterGame();
  await openActivity(game, BEACON_CITIES);
  const { x_time } = await game.view('FireCity');
  // The run ends on the server while the page is open; the page has to notice it without being
  // opened again.
  endRun(game.player, BEACON_CITIES);
  await game.passTime(2000);
  expect(x_time.text).toBe('活动已结束');
});

test('the store sells up to its limits', async () => {
  const game = await openMap({ has: `${TOKEN}:500` });
  await game.tap('商店');
  const goods = getInstance2('FireCityStoreService');
  const rare = goods.getGoods()[1]!;
  // Four pieces exceed the limit of 3, so a single request for 3 may go out. It costs 500 − 230 =
  // 270 tokens, 90 a piece.
  goods.buy(rare, 4);
  goods.buy(rare, 3);
  await game.settle();
  expect(game.asked(BUY).map(({ buyNum }) => buyNum)).toEqual([3]);
  expect([goods.getLastNum(rare), game.holds(TOKEN)]).toEqual([0, 230]);
});

test.each([
  ['限购', 0, limitKind.ever],
  ['每日限购', 3, limitKind.day],
  ['每周限购', 0, limitKind.week],
])('goods with the limit "%s" are sold up to it; the next morning %d are left', async (words, left, limitationType) => {
  playServer();
  const game = await openMap({ has: `${TOKEN}:500` });
  const goods = getInstance2('FireCityStoreService');
  const rare = { ...goods.getGoods()[1]!, limitationType };
  // The changed row has to be in place before the shop opens, because the shop takes its goods
  // from `rowsOf`.
  vi.spyOn(cities(), 'rowsOf').mockReturnValue([rare]);
  await game.tap('商店');
  goods.buy(rare, 3);
  await game.sees(`${words}: 0/3`);
  goods.buy(rare, 1);
  await game.settle();
  expect(game.asked(BUY)).toHaveLength(1);
  await game.passTime(DAY);
  await game.sees(`${words}: ${left}/3`);
  // The stand-in's limits hold for the whole event, so it has to forget the purchases here.
  if (left) beacons(game.player).bought = {};
});

test('a ranking pays the bands that have its number', async () => {
  // Damage this high puts the player first, so his award must be that of the first band.
  const game = await openMap({ state: { damage: 10 ** 12 } });
  await game.tap('奖励');
  await game.tap('伤害奖励');
  const { ranks } = cities();
  expect(ranks.bandsOf(board.output).every(({ type }) => type === board.output)).toBe(true);
  expect(ranks.getRankAwardInfo(board.damage)).toEqual({ rank: 1, award: ranks.bandsOf(board.damage)[0]!.award });
});

test('below a ranking the player is named with his server, as all others are', async () => {
  const game = await enterGame();
  await game.show(makeView('FireCityRank'));
  const { serverId, petName } = getInstance('UserDataModel');
  expect((await game.view('FireCityRank')).own.name.text).toBe(`S${serverId}.${petName}`);
});
