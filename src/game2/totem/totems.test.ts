import { expect, test, vi } from 'vitest';
import { grant } from '../../../standin/area.ts';
import { totemCounts } from '../../../standin/areas/totem/counters.ts';
import { totems as served } from '../../../standin/areas/totem/totems.ts';
import { enterGame, type Game, playServer } from '../../../test/support/enterGame.ts';
import { shownDots } from '../../../test/support/finder.ts';
import { getInstance, getInstance2, makeView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { MaterilDataManager, SILENT } from '../../game/bag/gains/MaterilDataManager.ts';
import { itemType } from '../../game/bag/items/itemType.ts';
import { stepsOf } from './counters.ts';

const [UP_LEVEL, UP_STAR, RECYCLE] = [200566, 200567, 33422] as const;
const totems = () => getInstance2('TotemService');
const pack = () => getInstance2('TotemPackService');
const power = () => getInstance('PowerUtil').getPlayerPower();
const closeAll = () => getInstance('ViewControl').removeSmallPanel();
const open = (game: Game) => game.open('TotemService');

/** Three totems: two that the veteran owns, and one that he has the fragments to activate. */
const [GROWING, COMPLETE, READY] = [1, 3, 7];

test('a totem is activated from its fragments, rises, and makes the heroes stronger at once', async () => {
  playServer();
  const game = await enterGame();
  await open(game);
  const powers = [power()];
  // Each deed adds one reading, so `powers` ends with four values: the one at the start and one
  // for each of the three deeds.
  const deed = async (act: () => unknown) => {
    await act();
    await game.settle();
    powers.push(power());
  };

  totems().openTotemDebrisTips(READY);
  await deed(() => game.tap('x_rightBtn'));
  await game.sees('激活成功');
  expect(totems().getTotemById(READY)).toMatchObject({ totemLv: 0, totemStar: 1 });
  const count = totems().totemInfo.length;
  // Adding an owned totem again must not give it a second entry in the list.
  totems().addTotem(READY);
  expect(totems().totemInfo).toHaveLength(count);
  closeAll();

  totems().openTotemTips(GROWING);
  await game.tap('升级');
  await deed(() => game.tap('x_upBtn'));
  await game.sees('13 → 14');
  closeAll();

  totems().openTotemTips(GROWING);
  await game.tap('x_rightBtn');
  await deed(() => game.tap('x_upBtn'));
  await game.sees('升星成功');
  // This holds only if the power rises strictly with each deed: 5, 7, 7 would shrink to 5, 7, and
  // 5, 4, 6 would be sorted into another order.
  expect(powers).toEqual([...new Set(powers)].sort((a, b) => a - b));

  // A call of `initPowerCall` must arrive at the same power as the deeds did step by step.
  getInstance('PowerUtil').initPowerCall();
  expect(power()).toBe(powers.at(-1));
});

test('the tip of a totem and that of its fragments show the colours of its description', async () => {
  const game = await enterGame({ hasOwnTables: true });
  Object.assign(Table.get('totemConfig', GROWING)!, { text: '睁眼为昼，#ff0000:闭眼为夜' });
  for (const open of ['openTotemTips', 'openTotemDebrisTips'] as const) {
    totems()[open](GROWING);
    // The colour mark reaches from its colon to the end of the text, so the words before it stay
    // outside the font tag.
    const { markup } = (await game.view('TotemTips')).x_text;
    expect(markup).toBe('睁眼为昼，<font color="#ff0000">闭眼为夜</font>');
    closeAll();
  }
});

test('at the top, or a thing short of the cost, nothing is asked for', async () => {
  const game = await enterGame();
  await open(game);
  totems().upLv(COMPLETE);
  await game.sees('图腾已达最高等级');
  totems().upStar(COMPLETE);
  await game.sees('图腾已达最高星级');
  for (const type of [1, 2] as const) {
    // The pop-up is opened directly here, without `upLv` or `upStar`, whose refusals were checked
    // above. It has to show by itself, with a grey button, that there is nothing to raise.
    await game.show(makeView('TotemUp', { type, totemId: COMPLETE }));
    expect((await game.view('TotemUp')).x_upBtn.skin).toContain('grey');
    closeAll();
  }
  // The next star takes 20 more fragments, which the player lacks.
  totems().upStar(GROWING);
  // The first star must be answered before the second call, which then finds too few fragments.
  await game.settle();
  totems().upStar(GROWING);
  await game.sees(/数量不足/);
  // The only request is the first star of `GROWING`. Both calls for `COMPLETE` and the repeated
  // one for `GROWING` end in a message to the player.
  expect([game.asked(UP_LEVEL).length, game.asked(UP_STAR).length]).toEqual([0, 1]);
});

async function openBag() {
  // The player has enough fragments of totem 4 to activate it, but owns it already.
  const game = await enterGame({
    has: [
      [4, 45],
      [9, 3],
      [11, 12],
    ]
      .map(([id, num]) => `${id}:${itemType.totemShard}:${num}`)
      .join('#'),
  });
  await game.open('TotemPackControl');
  // The ids in the order of the bag. A row of -1 holds no fragments and is dropped.
  const listed = () =>
    pack()
      .getPackArr()
      .flatMap((row) => (row === -1 ? [] : row.id));
  return { game, listed };
}

test('the bag puts first what activates a totem, then what raises one, and leads to it', async () => {
  const { game, listed } = await openBag();
  // Totem 7 can be activated and totem 1 can rise, so they lead. Totem 4 comes after them in spite
  // of its 45 fragments, because it is owned.
  expect(listed()).toEqual([READY, GROWING, 4, 11, COMPLETE, 6, 9]);
  // This length counts rows, including those of -1 that `listed` leaves out.
  expect(pack().getPackArr(3)).toHaveLength(60);

  // Fragments that can raise a star lead to their totem.
  await game.tap('x_propRT', { nth: 1 });
  await game.sees('升星');
  closeAll();
  // Places count from 0, so in the order checked above this is `COMPLETE`, which has no further
  // star to lead to.
  await game.tap('x_propRT', { nth: 4 });
  await game.sees('来源');
  closeAll();
  totems().openTotemDebrisTips(9);
  await game.seesNo('x_rightBtn');
});

test('only spare fragments are recycled, and no more than the player has seen', async () => {
  const { game, listed } = await openBag();
  // The fragments aren't enough for the next star, but the totem will need them.
  totems().openTotemDebrisTips(11);
  await game.sees('来源');
  await game.seesNo('回收');
  closeAll();
  totems().openTotemDebrisTips(COMPLETE);
  await game.view('TotemTips');
  // Two more fragments arrive while the tip is open. The tap below may recycle only the 18 that
  // were there when it opened.
  MaterilDataManager.add(grant(game.player, `${COMPLETE}:${itemType.totemShard}:2`), 0, SILENT);
  await game.tap('x_rightBtn');
  expect(totems().getTotemDebrisNumById(COMPLETE), 'what came later stays').toBe(2);
  // Now the 2 late fragments go as well. Each `recoverMsg` is the totem's id and a number, and
  // with nothing left the totem disappears from the bag.
  pack().resolveProp(COMPLETE);
  await game.settle();
  expect(game.asked(RECYCLE)).toMatchObject([{ recoverMsg: '3:18' }, { recoverMsg: '3:2' }]);
  expect(listed()).not.toContain(COMPLETE);
});

test.each([
  ['a divisor makes steps', 1, 37, 10, 3.7],
  ['the staged trial counts without one', 2, 37, 10, 37],
  ['nothing counts for this type', 9, 37, 10, 0],
  ['there is no such type', 26, 37, 10, 0],
])('%s', (_, type, value, divisor, steps) => {
  // The quotient isn't rounded here: 37 / 10 stays 3.7.
  expect(stepsOf(type, value, divisor)).toBe(steps);
});

// One step for each 5 challenges of the tower; at the second star 5 steps count at most.
test.each([
  [4, 0],
  [5, 1],
  [24, 4],
  [25, 5],
  [60, 5],
])('%d challenges of the tower multiply the talent %d times', async (count, times) => {
  await enterGame({ prepare: (player) => Object.assign(totemCounts(player), { 1: count }) });
  const totem = totems().getTotemById(GROWING)!;
  // Each full step adds 0.3: 24 challenges make 4 steps and 1.2, while 60 would make 12 but stop
  // at 5, which gives 1.5. With no step there may be no value at all, hence the 0.
  expect(totem.totemAddAttCalcu()?.atkPercent ?? 0).toBeCloseTo(0.3 * times);
});

test('before its first cap a talent counts once, and a star may take no fragments', async () => {
  playServer();
  await enterGame({ prepare: (player) => Object.assign(totemCounts(player), { 1: 60 }) });
  const totem = totems().getTotemById(GROWING)!;
  // `spyOn` alone still calls the real method, so the argument copies the real row before the mock
  // takes over, and the table itself stays unchanged. This `max` has no cap yet for the totem's
  // star; the 60 challenges, enough for 12 steps, then count once.
  vi.spyOn(totem, 'getConfig').mockReturnValue({ ...totem.getConfig()!, max: '3:8' });
  expect([totem.getAttMaxByStar(), totem.multiple]).toEqual([0, 1]);
  vi.spyOn(totem, 'getStarConfig').mockReturnValue({ ...totem.getStarConfig()!, costProp: 0, cost: '1:1:5' });
  expect(totem.getUpStarCost()).toBe('1:1:5');
});

test('a deed elsewhere that completes a step makes the heroes stronger', async () => {
  const game = await enterGame({ prepare: (player) => Object.assign(totemCounts(player), { 1: 3 }) });
  const before = power();
  // The count starts at 3. The first call makes it 4, still short of the 5 that a step takes, and
  // the second completes the step.
  const challenge = () => getInstance('PublicGame2Fun').refreshTotem(1, 1);
  challenge();
  expect(power()).toBe(before);
  challenge();
  expect(power()).toBeGreaterThan(before);
  // The test has counted challenges that the stand-in doesn't know of, so its books are brought in line.
  Object.assign(totemCounts(game.player), { 1: 5 });
});

test('the list goes to the first owned totem of a quality, or to its first row', async () => {
  await enterGame({
    prepare: (player) => Object.assign(served(player), { owned: [{ totemId: 7, totemLv: 0, totemStar: 1 }] }),
  });
  // The list shows two totems a row: three of quality 6, four of 5 and five of 4.
  const at = (quality: number, isTop = false) => totems().getIndexByQuality(isTop, quality, 0);
  expect([at(6), at(5), at(4)]).toEqual([2, 3, 0]);
  // Three totems fill two rows and four fill two more, so the qualities begin at rows 0, 2 and 4.
  expect([at(6, true), at(5, true), at(4, true)]).toEqual([0, 2, 4]);
  // The borders fit rows of 334: quality 5 begins at 2 × 334 = 668 and quality 4 at 4 × 334 =
  // 1336. A position far beyond the end still gives the last quality.
  expect([0, 333, 668, 1335, 1336, 9999].map((y) => totems().getRecordYandQ(y))).toEqual([6, 6, 5, 5, 4, 4]);
});

test('a suit counts with its highest complete step', async () => {
  await enterGame({
    prepare: (player) => {
      const star = (totemId: number, totemStar: number) => ({ totemId, totemLv: 0, totemStar });
      Object.assign(served(player), { owned: [star(1, 3), star(3, 5), star(4, 3), star(5, 4), star(9, 5)] });
    },
  });
  // One entry is expected, although several totems have stars: lower steps of a suit must not
  // appear beside its highest.
  expect(
    totems()
      .getJiHuoSuit()
      .map(({ id }) => id),
  ).toEqual([12]);
  // The suit's talent comes last in the list of talents.
  expect(totems().getTotemAtt().talentIds.at(-1)).toBe(Number(Table.get('totemSuitConfig', 12)?.talentId));
});

test('the red dots of the open collection follow what the player gains', async () => {
  const game = await enterGame({ has: '2661:5:0#173:5:0#174:5:0#175:5:0' });
  await open(game);
  const { x_list: list, x_boostRed: boostRed } = await game.view('TotemUi');
  const dots = () => shownDots(list).length;
  // Read before the gain, because `dots` and `boostRed` tell the state of the moment. The view
  // isn't opened again afterwards, so the dots must change in place.
  const before = [dots(), boostRed.visible];
  MaterilDataManager.add(grant(game.player, '2661:5:900#175:5:900'), 0, SILENT);
  expect([before, [dots(), boostRed.visible]]).toEqual([
    [2, false],
    [4, true],
  ]);
});
