/*
 * Checks the children's equipment in a test game, from dressing by one key to stars, fragments, a
 * second login and a refusal. The helpers look pieces and children up afresh by id at each use, so
 * an expectation reads the state after the last reply. Sent requests are compared as well, because
 * the client picks the copies and numbers itself.
 */
import { expect, test } from 'vitest';
import { grant } from '../../../../standin/area.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { suitsInForce } from './suits.ts';

const equipment = () => getInstance2('ZiNvEquipService');
/**
 * The `!` holds for ids that the test game provides. Another id fails at the first use of the
 * result.
 */
const piece = (id: number) => equipment().getZiNvEquipById(id)!;
const child = (id: number) => getInstance('ZiNvService').getZiNvById(id)!;
/**
 * The conditions met by what the child wears now, in words.
 */
const suitsOf = (id: number) => suitsInForce(equipment().getWornRows(child(id))).map(({ conDes }) => conDes);
const [COMPOSE, STAR_UP, DRESS] = [31115, 31117, 31118] as const;

test('one key dresses the free pieces, completes the suit and redraws', async () => {
  const game = await enterGame();
  // Chooses the child before the screen opens, since the buttons act on the selection.
  Object.assign(getInstance('ZiNvService').selection, { sel_id: 1, isView: 1 });
  await game.open('ZiNvControl');
  const before = getInstance('PowerUtil').getPlayerPower();
  await game.tap('一键穿戴');
  expect(child(1).equipIds).toEqual([1, 7, 3, 8, 9, 10]);
  // Piece 2 must still be free, while piece 7 is now worn by child 1.
  expect([piece(2).dressHero, piece(7).dressHero]).toEqual([0, 1]);
  expect(suitsOf(1)).toEqual(['2件达到2星', '4件达到1星', '6件达到1星']);
  expect(getInstance('PowerUtil').getPlayerPower()).toBeGreaterThan(before);
  await game.tap('一键卸下');
  expect([suitsOf(1), piece(1).dressHero]).toEqual([[], 0]);
});

test('a star uses up neither worn pieces nor the piece itself', async () => {
  const game = await enterGame();
  const { hp } = child(1);
  // Piece 8 has too few spare copies, so this stops with a tip. The single request expected below
  // proves that nothing was sent for it.
  equipment().upStar(piece(8));
  await game.sees('数量不足');
  expect(equipment().canUpStar(piece(1))).toBe(true);
  equipment().upStar(piece(1));
  await game.sees('升星成功');
  // The copies go out by their own ids, joined by a colon, and piece 1 isn't among them.
  expect(game.asked(STAR_UP)).toEqual([{ userChildrenEquipId: 1, costIds: '5:6' }]);
  expect([piece(1).starLv, child(1).hp - hp]).toEqual([3, 160]);
});

test('fragments make as many pieces as they can, and an award brings its own', async () => {
  const game = await enterGame();
  // Asks for three where only two can be made, so no request may go out. `undefined` keeps the
  // silent default for the tip.
  equipment().ziNvEquipCompose(1, undefined, 3, 3);
  await game.settle();
  expect(game.asked(COMPOSE)).toEqual([]);
  equipment().ziNvEquipCompose(1, undefined, 3, 2);
  await game.sees('恭喜获得');
  grant(game.player, '21:40:1');
  await game.settle();
  expect([game.asked(COMPOSE), game.holds('21:40'), game.holds('3:39')]).toEqual([[{ compoundMsg: '3:2' }], 4, 1]);
});

test('another login doubles neither pieces nor fragments, nor does news of one kind', async () => {
  const game = await enterGame();
  await game.logInAgain();
  // Names one kind with its total. The number must become 21, not grow by it, and the eleven
  // pieces must not double after the second login.
  game.player.push(31114, { idNum: [{ id: 3, num: 21 }] });
  await game.settle();
  expect([equipment().ziNvEquipArr.length, game.holds('3:39')]).toEqual([11, 21]);
});

test("a refusal shows the server's words, and the choice closes", async () => {
  const game = await enterGame();
  await game.show(makeView('ZiNvEquipDress', { childId: 1, type: 4 }));
  await game.sees('攻击+10   速度+1');
  // Has to come before the tap, because it decides the answer to the next such request.
  game.refuseNext(DRESS, '装备已锁定');
  await game.tap('穿戴');
  await game.sees('装备已锁定');
  // The panel closes because `dressRefused` sends the same message as a successful change.
  await game.seesNo('选择装备');
  expect(piece(8).dressHero).toBe(0);
});
