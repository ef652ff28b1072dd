/*
 * Plays the children's features from the request to the changed state, against a played server. A
 * test enters the game with a given stock, acts through the service or by taps, lets the replies
 * arrive, and compares the requests that were sent with what the client holds. `served` gives the
 * server's own record of the children, for tests that start from another line-up or check what was
 * stored.
 */
import { expect, test, vi } from 'vitest';
import { grant } from '../../../../standin/area.ts';
import { children as served } from '../../../../standin/areas/growth/children.ts';
import { allComes, comeIn, enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';

const children = () => getInstance('ZiNvService');
const child = (id: number) => children().getZiNvById(id)!;
const playerPower = () => getInstance('PowerUtil').getPlayerPower();
/**
 * Written out and not read from the service, so a number changed there makes these tests fail.
 */
const [COMPOSE, STAR_UP, LEVEL_UP, LINEUP, SAVE, REBIRTH] = [31108, 31109, 31110, 31111, 31112, 31113] as const;

test('one key feeds the levels that can be paid, and they count in the power', async () => {
  // The first level costs 27 and the second 28, so 60 pays for two levels and leaves 5, too few
  // for a third.
  const game = await enterGame({ has: '2641:5:60' });
  children().selection.sel_id = 1;
  await game.open('ZiNvControl');
  const before = playerPower();
  await game.tap('培养');
  await game.tap('一键喂养');
  await game.tap('确定');
  expect([game.asked(LEVEL_UP), game.holds('2641:5')]).toEqual([[{ childrenId: 1, num: 2 }], 5]);
  expect(playerPower()).toBeGreaterThan(before);
});

test('a star names the level that it needs, and a reply without cost raises nothing', async () => {
  playServer();
  const game = await enterGame();
  // Child 3 is at level 5 and the star needs level 10, so the player gets a hint and no request
  // goes out.
  children().risingStar(child(3));
  await game.sees('需要子女达到10级');
  // The callbacks are called directly with a reply that has no cost: level 5 and star 0 must stay.
  children().risingStarCall({ cost: '' }, { childrenId: 3 });
  children().upgradeCallBack({ cost: '' }, { childrenId: 3, num: 2 });
  expect([game.asked(STAR_UP), child(3).lv, child(3).star]).toEqual([[], 5, 0]);
  children().risingStar(child(1));
  await game.settle();
  expect(child(1).star).toBe(2);
});

test('one key composes every child that is not owned yet, and none comes twice', async () => {
  const game = await enterGame({ has: '1:18:99#6:18:40' });
  expect(
    children()
      .getAllZiNv()
      .map(({ id }) => id),
  ).toEqual([5, 6, 1, 2, 3, 4]);
  children().oneKeyCompose();
  await game.settle();
  // The child is already there after composing; adding it again must not make a seventh.
  children().addZiNv(5);
  expect(game.asked(COMPOSE)).toEqual([{ childrenId: 5 }, { childrenId: 6 }]);
  expect(children().ziNvArr).toHaveLength(6);
});

// The rows are: the item is held, so type 1; the item is gone but 50 of the fallback are there, so
// type 0; 49 is one short, so nothing is sent and level 22 stays.
test.each([
  ['2642:5:1#1:1:50', [{ childrenId: 1, type: 1 }], 1],
  ['2642:5:0#1:1:50', [{ childrenId: 1, type: 0 }], 1],
  ['2642:5:0#1:1:49', [], 22],
])('a rebirth with %s', async (has, requests, lv) => {
  const game = await enterGame({ has });
  children().remake(child(1));
  await game.settle();
  // A child at level 1 can't be reborn.
  if (lv === 1) children().remake(child(1));
  await game.settle();
  // The second attempt at level 1 adds no request, and the star survives the rebirth.
  expect([game.asked(REBIRTH), child(1).lv, child(1).star]).toEqual([requests, lv, 1]);
});

test('a swap counts only once it is saved; then the talent helps the other hero', async () => {
  const game = await enterGame();
  const healthAt = (position: number) => children().getPositionHero(position)!.hpPercent;
  const [first, fifth] = [healthAt(1), healthAt(5)];
  // Child 1 leaves position 1 for 5, where child 2 stands, so the two swap: '1#0#2#0#0' becomes
  // '2#0#1#0#0'.
  children().upBattle(5, 1);
  // Even a fresh calculation of the power must not count the unsaved draft.
  getInstance('PowerUtil').refreshPower();
  expect([children().isSave, healthAt(1)]).toEqual([false, first]);
  children().goBattle();
  await game.settle();
  expect(game.asked(SAVE)).toEqual([{ formationId: 1, formationMsg: '2#0#1#0#0', refresh: true }]);
  expect([children().isSave, healthAt(1), healthAt(5)]).toEqual([true, first - 1, fifth + 1]);
});

test('whoever saves as soon as he has arrived leaves the children where they stand', async () => {
  const game = await enterGame();
  await comeIn(game, 200);
  await game.show(makeView('ZiNvBattleUi'));
  const { x_saveBtn } = await game.view('ZiNvBattleUi');
  // The tap comes before the line-up is known. It must send nothing, or an empty line-up would
  // replace the saved one.
  x_saveBtn.emit('tap', { target: x_saveBtn, stageX: 0, stageY: 0 });
  await allComes(game);
  await game.sees('灵珠子');
  expect([game.asked(SAVE), children().isDeployed(1)]).toEqual([[], true]);
});

test('one key puts the best child beside the best hero; that is unsaved, and closing asks for it', async () => {
  const game = await enterGame();
  await game.open('ZiNvControl');
  await game.tap('x_dressBtn');
  await game.tap('一键上阵');
  await game.closePopUp();
  await game.tap('确定');
  // Four children share five positions, so the position that ranks last by the power of its hero
  // gets 0.
  expect(game.asked(SAVE)).toEqual([{ formationId: 1, formationMsg: '4#0#2#3#1', refresh: true }]);
});

test('the children whom the player has saved stay when the formation of the heroes was changed before', async () => {
  const game = await enterGame();
  // Last time, the player left before the new formation had reached the server.
  served(game.player).lineup.formationId = 2;
  // The server still has formation 2 while the heroes stand in 1, so the client tells it of the
  // move by itself; the player's own save follows.
  await comeIn(game, 200);
  await game.until(() => children().lineup.isKnown, 'The line-up never came');
  children().oneKeyChange();
  children().goBattle();
  await allComes(game);
  const own = [...children().battleArr.values()].join('#');
  // Of the two requests, the player's must be the one that lasts on the server.
  expect([game.asked(SAVE).length, served(game.player).lineup.formationMsg]).toEqual([2, own]);
});

test('their board is filled soon after a reply that never came', async () => {
  const game = await enterGame();
  // The first reply is lost, so the board can only fill if the line-up is asked for again within
  // the time passed below.
  game.loseNext(LINEUP);
  await comeIn(game, 200);
  await game.show(makeView('ZiNvBattleUi'));
  await game.passTime(11_000);
  expect((await game.view('ZiNvBattleUi')).x_formation.text).not.toBe('');
  await allComes(game);
});

test('the children follow the formation of the main line-up', async () => {
  const game = await enterGame({ prepare: (player) => Object.assign(served(player).lineup, { formationId: 2 }) });
  // `refresh` is false because the game moved the children and not the player.
  expect(game.asked(SAVE)).toEqual([{ formationId: 1, formationMsg: '1#0#2#0#0', refresh: false }]);
  children().refreshBattle(3);
  // Pairs of position and child. Child 2 stays third in the list, which is position 5 in formation
  // 1 but position 3 in formation 3.
  expect([...children().battleArr].filter(([, id]) => id).flat()).toEqual([1, 1, 3, 2]);
});

test('a move that fails is told again, as the children stand by then', async () => {
  const game = await enterGame();
  game.refuseNext(SAVE);
  children().refreshBattle(3);
  await game.settle();
  children().refreshBattle(2);
  await game.passTime(3000);
  // The refused request had 3. The repeat builds its fields anew, so it carries 2, just like the
  // second move.
  expect(game.asked(SAVE).map(({ formationId }) => formationId)).toEqual([3, 2, 2]);
});

test('the line-up is read as it is saved, in whatever order a formation lists its positions', async () => {
  playServer();
  await enterGame();
  // Only the next read of the table gets this shuffled formation. Sorted, its positions are 1, 3,
  // 5, 7, 9, so the third saved entry, child 2, belongs to position 5.
  const read = vi.spyOn(Table, 'get').mockReturnValueOnce({ numId: '5#1#3#9#7' } as never);
  children().setBattle('1#0#2#0#0');
  read.mockRestore();
  expect([children().battleArr.get(1), children().battleArr.get(5)]).toEqual([1, 2]);
});

test('the cost of the open level page follows what the player gains', async () => {
  const game = await enterGame({ has: '2641:5:60' });
  children().selection.sel_id = 1;
  await game.open('ZiNvControl');
  await game.tap('培养');
  await game.sees('60/27');
  // The gain is booked on the server and on the client, and the open page must follow without a
  // tap.
  MaterilDataManager.add(grant(game.player, '2641:5:1'), 0, SILENT);
  await game.sees('61/27');
});
