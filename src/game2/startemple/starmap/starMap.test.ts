/*
 * Checks the suits and the sums of a map as plain functions, then the services and screens of the
 * star maps in a running test game. The game tests enter with chosen items or progress, and act by
 * taps or by calling a service. They then compare the services' state with the requests that
 * `game.asked` has collected for a command. `settle` stands between an action and its check where
 * a reply has to arrive first. Many expected numbers follow from the costs and levels in the
 * tables, so a change of those tables can break them.
 */
import { expect, test } from 'vitest';
import type { Player } from '../../../../standin/area.ts';
import { starMaps } from '../../../../standin/areas/startemple/starmap/maps.ts';
import { LAST_LEVEL, pieceId, starPiece, starSand } from '../../../../standin/areas/startemple/starmap/pieces.ts';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { DAY } from '../../../core/calendar.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { openView, ViewCMD } from '../../../ui/viewIds.ts';
import { noTotals } from './attributes.ts';
import { activeSuits, type SuitRow, suitsToShow } from './suits.ts';
import { addMap } from './totals.ts';

const [STRENGTHEN, ADVANCE, CONVERT, REFINE] = [33876, 33878, 33879, 33880] as const;

const starMap = () => getInstance2('HuanYuXingPanService');
const feeding = () => getInstance2('ZwSdUpLvService');
const worn = (map = 1) => [...starMap().wornSites(map).keys()];
const power = () => getInstance('PowerUtil').getPlayerPower();

/**
 * Rows come by size and then by tier, and `suitsToShow` relies on that order when it takes the
 * first two of each size. The cast covers rows that have just these two columns, so attributes
 * can't be read from them.
 */
const suits = [3, 6, 7].flatMap((num) => [1, 2, 3].map((classLv) => ({ num, classLv }) as SuitRow));
const named = (rows: readonly SuitRow[]) => rows.map(({ num, classLv }) => `${num}x${classLv}`).join(' ');

// With the tiers 2, 2, 3 the suit 3x2 is active: tier 2 is worn, and three pieces reach it. 3x1 is
// not, because no piece is exactly of tier 1. Shown are 3x2, its next tier 3x3, and tier 2 of the
// other sizes, 6x2 and 7x2.
test.each([
  [[], '', '3x1 3x2 6x1 6x2 7x1 7x2'],
  [[2, 2], '', '3x1 3x2 6x1 6x2 7x1 7x2'],
  [[2, 2, 3], '3x2', '3x2 3x3 6x2 7x2'],
  [[1, 1, 1, 3, 3, 3], '3x3 6x1', '3x3 6x1 6x2 7x1 7x3'],
  [[3, 3, 3, 3, 3, 3, 3], '3x3 6x3 7x3', '3x3 6x3 7x3'],
])('pieces of the tiers %j make the suits %s', (tiers, active, shown) => {
  const own = activeSuits(suits, tiers);
  expect([named(own), named(suitsToShow(suits, own))]).toEqual([active, shown]);
});

test("a map's percentages raise its level and its pieces, and nothing is rounded", () => {
  const totals = noTotals();
  const level = { hp: 100, atk: 10, def: 0, sp: 3, hpPercentZwsd: 5, atkPercentZwsd: 0, spPercentZwsd: 50 };
  const piece = { hp: 51, atk: 5, def: 7, hpPercentZwsd: 5, atkPercentZwsd: 0, hpPercent: 2, spPercentZwsd: 0 };
  const zero = { defPercentZwsd: 0, atkPercent: 0, defPercent: 0 };
  addMap(totals, { ...level, ...zero } as never, [{ ...piece, ...zero } as never]);
  // The hp are (51 + 100) * (1 + (5 + 5) / 100), and sp is 3 * 1.5. The comparison is exact, so
  // the product is written out and not as a rounded decimal. `hpPercentZwsd` stays 0 because it is
  // used up within the map, while `hpPercent` is passed on.
  expect(totals).toMatchObject({ hp: 151 * 1.1, atk: 15, def: 7, sp: 4.5, hpPercent: 2, hpPercentZwsd: 0 });
});

test('a site offers its pieces; what is worn or taken off counts at once', async () => {
  const game = await enterGame();
  openView(ViewCMD.ZWSDHYXP);
  await game.settle();
  await game.tap('x_zBg4');
  // Site 4 is still empty at this point. That makes this the power to which taking the piece off
  // must lead back exactly.
  const before = power();
  const { x_list: list } = await game.view('XingChenBattlePanel');
  const rows = list.data;
  await game.tap('装备', { nth: 2 });
  expect([worn(), power() > before]).toEqual([[1, 2, 3, 4], true]);
  // The piece that was just put on doesn't jump to the top under the player's finger.
  expect(list.data).toEqual(rows);
  await game.tap('卸下');
  expect([worn(), power()]).toEqual([[1, 2, 3], before]);
});

// The worn piece of tier 2 leads even before a spare one of tier 3, and the others fall by tier.
// What can be fed rises by tier instead: the item, seven pieces of tier 1 and one of tier 3. Those
// seven are also the ones offered for conversion.
test('a worn piece leads the list of its site, and is neither fed nor converted', async () => {
  playServer();
  await enterGame();
  expect(
    starMap()
      .getBattleArr({ siteId: 1, type: 1 })
      .map(({ classLv }) => classLv),
  ).toEqual([2, 3, 1, 1]);
  // The map's item, which is no piece, comes first.
  expect(
    feeding()
      .getArr()
      .map(({ piece }) => piece?.classLv),
  ).toEqual([undefined, 1, 1, 1, 1, 1, 1, 1, 3]);
  // The piece of the third tier is too good to be converted.
  expect(starMap().getConverArr(1).split('#')).toHaveLength(7);
  // A push about a known piece adds no second one.
  const { length } = starMap().xingChenEquipArr;
  const { id, equipId } = starMap().xingChenEquipArr[0]!;
  starMap().addEquipCall({ equipMap: [{ key: id, value: equipId }] });
  expect(starMap().xingChenEquipArr).toHaveLength(length);
});

test('a site without a piece tells what belongs there', async () => {
  const game = await enterGame();
  openView(ViewCMD.ZWSDHYXP);
  await game.settle();
  // Site 6 is empty here, so the tap names the piece that belongs there.
  await game.tap('x_zBg6');
  await game.sees('青铜七杀');
});

test('a map is fed with what is chosen, once', async () => {
  const game = await enterGame();
  openView(ViewCMD.ZWSDUPLV);
  await game.settle();
  // Nothing is chosen yet, so this brings up the request to choose materials and sends nothing.
  // The count of requests at the end relies on that.
  feeding().lvUp();
  await game.sees('请选择强化材料');
  const [sand, piece] = feeding().getArr();
  // Taking away from an empty choice must leave the count at 0 and not below it.
  feeding().subExp(sand!);
  expect(feeding().currentNum).toBe(0);
  for (let taps = 0; taps < 13; taps++) feeding().addExpVoid(sand!);
  for (let taps = 0; taps < 2; taps++) feeding().addExpVoid(piece!);
  // Thirteen taps leave 12 of the sand chosen, and the second tap on the piece doesn't choose it
  // twice. A unit of sand gives 50 experience and the piece 40, so 12 * 50 + 40 = 640.
  expect([feeding().currentNum, feeding().selectIdArr, feeding().addExp]).toEqual([12, [piece!.piece!.id], 640]);
  await game.tap('x_upLvBtn');
  expect(starMap().getMap()).toMatchObject({ lv: 5, exp: 240 });
  await game.sees('当前经验 240/500');
  expect([feeding().currentNum, feeding().selectIdArr]).toEqual([0, []]);
  // The reply has emptied the choice, so this second call has nothing to send. The one request
  // below lists the sand first and then the piece by its own id.
  feeding().lvUp();
  await game.settle();
  expect(game.asked(STRENGTHEN)).toEqual([{ type: 1, optionalCost: `${starSand(1, 12)}#${piece!.piece!.id}:44:1` }]);
});

test('a map at its last level takes nothing more', async () => {
  const game = await enterGame({ has: starSand(1, 9999) });
  feeding().chooseMany();
  feeding().lvUp();
  await game.settle();
  // At the last level neither choosing nor feeding may lead to a second request, though there is
  // sand left to tap.
  feeding().addExpVoid(feeding().getArr()[1]!);
  feeding().lvUp();
  await game.settle();
  expect([starMap().getMap()?.lv, game.asked(STRENGTHEN).length]).toEqual([LAST_LEVEL, 1]);
  // Spare pieces must exist for the last check to mean something: the red dot stays off although
  // there is something to feed.
  const { length: spare } = starMap().getNotWearEquip(1);
  expect([spare > 0, getInstance2('ZiWeiShenDianService').upLvRed(1)]).toEqual([true, false]);
});

test.each([
  // At level 48 with 4750 of 4800 experience, 50 and 4900 are missing.
  ['what leads to its last level', { lv: 48, exp: 4750 }, 0, [0, 99]],
  ['ticked pieces first', { lv: 48, exp: 4750 }, 1, [7, 94]],
  ['no more pieces than it can take', { lv: 49, exp: 4850 }, 1, [2, 0]],
])('a map is offered %s', async (_, progress, tier, chosen) => {
  // Sets the progress on the server's side before the player enters, so the login already brings
  // it. `void` drops the value that `Object.assign` returns.
  const prepare = (player: Player) => void Object.assign(starMaps(player).maps[0]!, progress);
  await enterGame({ has: starSand(1, 200), prepare });
  feeding().save([tier]);
  feeding().chooseMany();
  // Without pieces, 50 + 4900 = 4950 missing experience takes 99 sand of 50 each. Seven pieces of
  // 40 cover 280, and the other 4670 need 94 sand. With 50 missing, one piece is too little and
  // two are enough, so no sand is added.
  expect([feeding().selectIdArr.length, feeding().currentNum]).toEqual(chosen);
});

test('where no table tells what a level takes, a map is offered all', async () => {
  await enterGame({ has: starSand(1, 200), hasOwnTables: true });
  // The rows are changed in place, so this game is entered with tables of its own. With 0 at each
  // level no missing amount can be worked out, and the whole stock is offered.
  for (const row of Table.getAll('zwsdLvConfig')) Object.assign(row, { exp: 0 });
  feeding().chooseMany();
  expect(feeding().currentNum).toBe(feeding().heldNum);
});

test('a map that the login has left out keeps what it is fed', async () => {
  const game = await enterGame({ has: starSand(3, 20) });
  starMap().chooseMap(3);
  starMap().down(1);
  await game.settle();
  const { xingChenEquipArr, destiny } = starMap();
  const pieces = xingChenEquipArr.map(({ id, equipId }) => ({ key: id, value: equipId }));
  // Repeats the login's message without the entry of map 3, while that map stays the chosen one.
  // Feeding must then create its progress anew.
  starMap().getMsg(
    pieces,
    destiny.filter(({ id }) => id !== 3),
    0,
  );
  for (let taps = 0; taps < 20; taps++) feeding().addExpVoid(feeding().getArr()[0]!);
  feeding().lvUp();
  await game.settle();
  expect(game.asked(STRENGTHEN)).toEqual([{ type: 3, optionalCost: starSand(3, 20) }]);
  expect(starMap().getMap()?.lv).toBeGreaterThan(1);
});

test('a choice ends with the map that it was made for', async () => {
  await enterGame();
  feeding().chooseMany();
  expect(feeding().addExp).toBeGreaterThan(0);
  // Changing the map drops the choice, and the list now starts with the item of map 3. Otherwise
  // materials picked for one map could be sent for another.
  starMap().chooseMap(3);
  expect([feeding().addExp, feeding().getArr()[0]!.item]).toEqual([0, starSand(3, 1)]);
});

// The next tier of a third-tier piece also costs a piece of the first tier.
test.each([
  ['no other piece', '', 0],
  ['a worn one', starPiece(2, 5, 1), 0],
  ['a spare one', starPiece(2, 5, 1), 1],
])('with %s the next tier is requested as often as it can be paid', async (name, other, times) => {
  // The inner `&&` adds the separator just when there is a second item, so the list doesn't end in
  // a stray "#".
  const game = await enterGame({ has: `3854:5:99#${starPiece(2, 5, 3)}${other && `#${other}`}` });
  const ofTier = (tier: number) => starMap().xingChenEquipArr.find((it) => it.equipId === pieceId(2, 5, tier))!;
  // Wearing the piece takes it out of the spare ones, so the same stock as in the last case can't
  // pay any more.
  if (name === 'a worn one') {
    starMap().chooseMap(2);
    starMap().wear(5, ofTier(1).id);
    await game.settle();
  }
  const { id } = ofTier(3);
  getInstance2('ZwSdEquipUpLvService').lvUp(ofTier(3));
  await game.settle();
  expect(game.asked(ADVANCE)).toHaveLength(times);
  // Advancing changes the piece's `equipId` to the next tier and keeps its `id`. With `times` at 0
  // this looks for tier 3 again and finds the piece unchanged.
  expect(ofTier(3 + times).id).toBe(id);
});

test('neither a worn piece nor the one that is advanced counts as material', async () => {
  await enterGame();
  const [, , third] = starMap()
    .getNotWearEquip(1)
    .filter(({ siteId }) => siteId === 4);
  // The copy gets another cost but keeps its `id`, by which the service can tell that this very
  // piece must not pay for itself.
  const costing = (item: string) => ({ ...third, id: third!.id, cost: item }) as typeof third & object;
  const held = (item: string) => getInstance2('ZwSdEquipUpLvService').costsOf(costing(item))[0]?.held;
  expect([held(starPiece(1, 4, 1)), held(starPiece(1, 2, 2))]).toEqual([2, 0]);
});

test('spare pieces are converted up to the limit of the week, which a new week renews', async () => {
  const game = await enterGame({ has: starPiece(1, 4, 1, 12) });
  await game.show(makeView('ZwSdConvert'));
  await game.tap('x_addBtn');
  await game.sees('请先选择要消耗的星辰装备');
  // These two stand for the choice of a player: what is given away and what is received. Before
  // they are set, adding just asks for a piece.
  starMap().propCost = starPiece(1, 4, 1, 12);
  starMap().propAward = '3854:5:8';
  await game.tap('x_maxBtn');
  for (let taps = 0; taps < 3; taps++) await game.tap('x_subBtn');
  // The second time only three are left of the week's ten.
  for (let times = 0; times < 2; times++) {
    await game.tap('x_okBtn');
    await game.closePopUp();
  }
  // The maximum is the week's 10, and three taps less make 7. The second conversion is then cut to
  // the remaining 3, and 2 of the 12 pieces are left over.
  expect(game.asked(CONVERT).map(({ selectNum }) => selectNum)).toEqual([7, 3]);
  await game.tap('x_okBtn');
  await game.sees('本周转换次数已用完');
  expect([starMap().convertible.length, starMap().weekNum]).toEqual([2, 10]);
  await game.passTime(7 * DAY);
  expect(starMap().weekNum).toBe(0);
});

test('refining takes the sites in turn while it can be paid, and adds to no hero', async () => {
  // The first refining of each of the six sites costs 1, the second one 2. So 9 pay for seven.
  const game = await enterGame({ has: '3855:5:9' });
  openView(ViewCMD.ZWSDREFINE);
  const before = power();
  // Six refinings at 1 and one at 2 use 8 of the 9. The eighth tap would cost 2 with 1 left, so it
  // sends nothing, and site 1 is the last to be raised.
  for (let taps = 0; taps < 8; taps++) await game.tap('x_upLvBtn');
  expect(game.asked(REFINE).map(({ location }) => location)).toEqual([1, 2, 3, 4, 5, 6, 1]);
  expect([getInstance2('HyXpRefineService').levelsOf(1), power()]).toEqual([[2, 1, 1, 1, 1, 1], before]);
});
