/*
 * Checks the ring's functions directly with tables of cases, and the service and its page inside a
 * running game. Those tests open the board through enterBoard, act by taps or by calls to the
 * service, let the game settle, and then compare texts on the screen, the service's state and the
 * requests sent. Two of them listen for BIGRISK_YTOUZI to look at the Roll itself.
 */
import { expect, test } from 'vitest';
import { grant, type Player } from '../../../../standin/area.ts';
import { DICE_BOARD } from '../../../../standin/areas/activity/ids.ts';
import { diceBoard } from '../../../../standin/areas/festival/board.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { MaterilDataManager, SILENT } from '../../../game/bag/gains/MaterilDataManager.ts';
import { dice, type Roll } from './BigRiskService.ts';
import { dieFace, eventKind, isAlongRow, stepsBetween, tileCorner, walkEnd } from './ring.ts';

const [ROLL, CLAIM, BUY] = [33581, 33582, 33583] as const;

/**
 * The board's page is open when this returns, so a throw plays on it unless the test closes it.
 * Things to own are written like '7:22:150', which gives 150 ordinary dice.
 */
async function enterBoard(has = '', prepare?: (player: Player) => void) {
  const game = await enterGame({ has, ...(prepare && { prepare }) });
  getInstance('ActivityControl').openByAcitvityId(DICE_BOARD);
  await game.settle();
  return { game, board: getInstance2('BigRiskService') };
}

test('the tiles lie in a ring, clockwise from the upper left corner', () => {
  expect([1, 4, 9, 12, 16].map(tileCorner)).toEqual([
    { x: 44, y: 401 },
    { x: 518, y: 401 },
    { x: 518, y: 1001 },
    { x: 44, y: 1001 },
    { x: 44, y: 521 },
  ]);
  const steps = [
    [0, 1],
    [16, 1],
    [3, 4],
    [4, 5],
    [9, 10],
    [12, 13],
  ] as const;
  expect(steps.map(([from, to]) => isAlongRow(from, to))).toEqual([true, false, true, false, true, false]);
});

// The columns are from, to, last event and face. After a doubling, the 10 steps from 2 to 12 show
// a 5; after a halving, the 3 steps from 2 to 5 show a 6. A throw that ends where it began must
// still give a face.
test.each([
  [14, 3, 0, 5],
  [0, 8, 0, 4],
  [0, 7, 0, 6],
  [5, 5, 0, 1],
  [2, 12, eventKind.doubled, 5],
  [2, 5, eventKind.halved, 6],
])('from %d to %d after event %d the die shows %d', (from, to, last, face) => {
  expect(dieFace(stepsBetween(from, to), last)).toBe(face);
});

// With event tiles at 4, 9 and 14, a figure sent from 5 to the start first walks to 9. From 3 the
// nearest would be 4, but the chosen number leads to 9 and wins.
test.each([
  ['the server’s own tile', 7, 9, undefined, 9],
  ['the next one, when the event has led to the start', 5, 0, undefined, 9],
  ['the next one beyond the corner', 15, 0, undefined, 4],
  ['where the chosen number leads', 3, 0, 9, 9],
])('a throw with an event walks to %s', (_, from, place, expected, to) => {
  expect(walkEnd(from, place, (tile) => [4, 9, 14].includes(tile), expected)).toBe(to);
});

test('a throw is credited at once and plays once; taps in between are told to wait, and closing the board frees the dice and shows the gains', async () => {
  const { game, board } = await enterBoard();
  board.chouqv(dice.chosen, 6);
  board.chouqv(dice.chosen, 6);
  await game.settle();
  await game.tap('x_img1');
  await game.sees('还在转动');
  // The tokens are those of the tiles 16, 1 and 3.
  expect([game.asked(ROLL).length, board.place, board.getTokens(), board.getDMXPropNum(dice.chosen)]).toEqual([
    1, 5, 102, 2,
  ]);
  // Closes the page in mid-throw; the gains must appear although #end never runs.
  getInstance('PanelControl').removeAll();
  await game.sees('恭喜获得');
  await game.closePopUp();
  getInstance('ActivityControl').openByAcitvityId(DICE_BOARD);
  await game.settle();
  await game.tap('x_img1');
  await game.settle();
  expect(game.asked(ROLL)).toHaveLength(2);
  // Enough even for twelve tiles when both animations run into their limit: 4000 + 500 + 12 × 450
  // + 4000 + 1000 = 14,900 ms.
  await game.passTime(15_000);
  expect(board.isChouQv).toBe(false);
});

test('a throw that is answered after the board was closed shows its gains, too', async () => {
  const { game, board } = await enterBoard();
  board.chouqv(dice.ordinary);
  // With the page gone before the answer, nothing sets isPlaying, and the prize must show without
  // the board's help.
  getInstance('PanelControl').removeAll();
  await game.sees('恭喜获得');
  expect(board.isChouQv).toBe(false);
});

test('after a login, the die still shows twice the steps when the last event has halved them', async () => {
  const { game, board } = await enterBoard('', (player) => {
    diceBoard(player).event = eventKind.halved;
  });
  const rolls: Roll[] = [];
  Message.add(MsgCMD.BIGRISK_YTOUZI, { recvMsg: (_, roll) => void rolls.push(roll as Roll) });
  board.chouqv(dice.ordinary);
  await game.settle();
  // A halved throw that shows a 4 walks 2 tiles, so face divided by steps is 2.
  expect(rolls.map(({ face, from, to }) => face / stepsBetween(from, to))).toEqual([2]);
});

test('after many throws the client knows where the figure stands, and how far each tile has risen', async () => {
  const { game, board } = await enterBoard('7:22:150');
  const events = new Set<number>();
  Message.add(MsgCMD.BIGRISK_YTOUZI, { recvMsg: (_, roll) => void events.add((roll as Roll).event) });
  for (let i = 0; i < 150; i++) {
    board.chouqv(dice.ordinary);
    await game.settle();
    // Takes the place of the animation's end; while this is set, chouqv would refuse the next
    // throw.
    board.isPlaying = false;
  }
  const levels = [2, 5, 7, 10, 12, 15].map((tile) => board.getPlaceLvByPlace(tile));
  expect([events.size, Math.max(...levels)]).toEqual([6, 3]);
});

// The grand prize takes 100 tokens: 99 send no claim, while 100 send one, leave 100 - 100 = 0 and
// lead to round 2. The prize is asked for twice in a row, yet only one request may go out.
test.each([
  [99, 0, 1, 99],
  [100, 1, 2, 0],
])(
  'with %d tokens the last award of a round is claimed %d times, which leads to round %d',
  async (tokens, claims, round, left) => {
    const { game, board } = await enterBoard(`1:36:${tokens}`);
    const [claimed] = board.getSortAward();
    const grand = board.getMaxAwardInfo(1)!;
    expect(board.getTargetRed()).toBe(claims === 1);
    board.lingQv(claimed!);
    board.lingQv(grand);
    board.lingQv(grand);
    await game.sees(claims ? '恭喜获得' : '冒险徽印数量不足');
    expect([game.asked(CLAIM).length, board.getRound(), board.getTokens()]).toEqual([claims, round, left]);
  },
);

test('after the last round the awards can be claimed anew', async () => {
  const { game, board } = await enterBoard('1:36:310');
  for (let claims = 0; claims < 11; claims++) {
    // getSortAward leaves out the grand prize, so it is added at the end and claimed after the
    // others of its round.
    const open = [...board.getSortAward(), board.getMaxAwardInfo(board.getRound())!];
    board.lingQv(open.find((row) => board.stateOfAward(row) === 'claimable')!);
    await game.settle();
  }
  // Only grand prizes cost tokens, so 10 left of 310 means that they took 300.
  expect([board.getRound(), board.getTokens(), board.getTargetRed()]).toEqual([1, 10, true]);
});

test('without dice nothing is thrown, and without ingots none are sold', async () => {
  // One ingot short: 49 buy nothing, while the next test buys one die for each 50.
  const { game } = await enterBoard('7:22:0#1:1:49');
  await game.tap('x_img1');
  await game.sees('普通骰子数量不足');
  await game.closePopUp();
  await game.tap('x_namePlus1');
  await game.seesNo('购买骰子');
  expect([game.asked(ROLL), game.asked(BUY)]).toEqual([[], []]);
});

test('an event tile explains itself, and dice are bought for ingots, also for those that come meanwhile', async () => {
  const { game, board } = await enterBoard('1:1:50');
  await game.tap('BigRiskView4');
  await game.sees('踏上奇遇格');
  await game.closePopUp();
  const before = board.getDMXPropNum(dice.ordinary);
  await game.tap('x_namePlus1');
  // These ingots come while the purchase panel is open, and the largest count must rise from 1 to
  // 2.
  MaterilDataManager.add(grant(game.player, '1:1:50'), 0, SILENT);
  await game.tap('x_maxBtn');
  await game.tap('确定');
  await game.settle();
  expect([board.getDMXPropNum(dice.ordinary) - before, game.asked(BUY)]).toEqual([
    2,
    [{ activityNum: DICE_BOARD, buyNum: 2, type: 1 }],
  ]);
});
