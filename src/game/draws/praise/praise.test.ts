/*
 * Runs the praise draw in an entered game: tests set the tickets held, act through the service or
 * by taps, and then check both the service's answers and the requests sent. Requests and replies
 * take time, so the tests let the game settle before they count. Some tests write state straight
 * into the client to reach boards that would take many draws. The first test needs no game, since
 * it only filters rows.
 */
import { expect, test } from 'vitest';
import { PRAISE_DRAW } from '../../../../standin/areas/activity/ids.ts';
import { enterGame, type Game, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { offeredIn, type PraisePrize } from './offered.ts';

const [CHANGE, DRAW, NEXT, RESET] = [33136, 33137, 33138, 33139] as const;
const praise = () => getInstance('LuckyPraiseService');

async function open(game: Game): Promise<void> {
  getInstance('ActivityControl').openByAcitvityId(PRAISE_DRAW);
  await game.settle();
}

test('listed prizes are only on offer in their round, ultimate ones always', () => {
  // Award, num and recruit are fillers that offeredIn does not read.
  const prize = (id: number, place: number, isStage: number, version = 1): PraisePrize => ({
    id,
    place,
    isStage,
    version,
    award: '',
    num: 1,
    recruit: 1,
  });
  // The list stages 12 for version 1 and 13 for version 2. So row 12 waits for round 2, while row
  // 13 is of version 1 and stays free. Row 1 is listed too, but its place is the ultimate one. Row
  // 14 names round 2 yet is not listed, so it is on offer in both rounds.
  const rows = [prize(11, 2, 1), prize(12, 2, 2), prize(13, 2, 2), prize(1, 1, 2), prize(14, 2, 2, 2)];
  const idsIn = (round: number) => offeredIn(round, rows, '1:12:1#2:13').map(({ id }) => id);
  expect([idsIn(1), idsIn(2)]).toEqual([
    [11, 13, 1, 14],
    [11, 12, 13, 1, 14],
  ]);
});

// Nine places are drawn already, and the tenth draw costs eight.
test.each([
  [7, 0, false],
  [8, 1, true],
])('with %d tickets the last place is drawn %d times', async (tickets, draws, hasRed) => {
  const game = await enterGame({ has: `1:268:${tickets}` });
  await open(game);
  expect(praise().redHandler()).toBe(hasRed);
  praise().chouQu();
  await game.settle();
  expect(game.asked(DRAW)).toHaveLength(draws);
  // Once the last place is drawn, the next round begins by itself.
  expect([praise().getRound(), game.asked(NEXT).length]).toEqual([1 + draws, draws]);
  // Place 3 can be changed only in the case that has reached a new round; place 4 is an ordinary
  // one.
  expect([1, 3, 4].map((place) => praise().mayChange(place))).toEqual([true, draws === 1, false]);
});

test('the player chooses the best prizes until they are drawn, and can only go on with the ultimate one', async () => {
  const game = await enterGame({ has: '1:268:60' });
  await open(game);
  await game.tap('x_nextBtn');
  await game.sees('抽中终极大奖后');
  await game.tap('更换');
  await game.sees('更换奖励');
  await game.closePopUp();
  const [first, second] = praise().getPrize(1);
  expect([praise().prizeAt(1)?.id, praise().mayChange(2)]).toEqual([first?.id, false]);
  // Place 2 may not be changed, so this call must send nothing; the exact list of requests below
  // would show it.
  praise().change(2, 12);
  praise().change(1, second!.id);
  await game.settle();
  expect(game.asked(CHANGE)).toEqual([{ activityNum: PRAISE_DRAW, location: 1, awardId: second!.id }]);
  expect([praise().prizeAt(1)?.id, game.asked(NEXT).length]).toEqual([second!.id, 0]);
});

test('a board that is drawn empty takes no more tickets', async () => {
  playServer();
  const game = await enterGame({ has: '1:268:60' });
  await open(game);
  getInstance('AllActivityService').setActivityMsg(PRAISE_DRAW, { location: '1#2#3#4#5#6#7#8#9#10' });
  praise().chouQu();
  await game.sees('本轮奖励已全部抽完');
  // The draw is refused before any request is sent.
  expect(game.asked(DRAW)).toHaveLength(0);

  // The red dot stays lit until the last ultimate prize is gone.
  const redAfter = (spare: number) => {
    // Marks each ultimate prize as drawn `num` times, except the first, which keeps `spare` draws.
    // With 1 the dot is lit, with 0 nothing is left and it goes out.
    const optionalAwardNum = praise()
      .getPrize(1)
      .map(({ id, num }, i) => ({ key: String(id), value: String(i ? num : num - spare) }));
    getInstance('AllActivityService').setActivityMsg(PRAISE_DRAW, { optionalAwardNum });
    return praise().redHandler();
  };
  expect([redAfter(1), redAfter(0)]).toEqual([true, false]);
});

test('a board on which places wait for their prizes is not yet drawn empty', async () => {
  playServer();
  const game = await enterGame({ has: '1:268:60' });
  await open(game);
  // The one prize that lies on the board is drawn, but the other places are still unfilled.
  getInstance('AllActivityService').setActivityMsg(PRAISE_DRAW, {
    optionalAward: [{ key: '1', value: '1' }],
    location: '1',
  });
  expect(praise().isAllChouqu()).toBe(false);
});

test('when no ultimate prize is left, everything begins anew', async () => {
  const game = await enterGame({ has: '1:268:400' });
  await open(game);
  // The limit of 80 steps ends the loop even if no reset is ever asked for, so the test then fails
  // instead of hanging.
  for (let steps = 0; steps < 80 && !game.asked(RESET).length; steps++) {
    // Once the ultimate prize is drawn, the rest of the board is skipped.
    if (praise().isChouquByP(1)) praise().nextLun();
    else praise().chouQu();
    await game.settle();
    getInstance('ViewControl').removeSmallPanel();
  }
  // Six ultimate prizes, one in each round.
  expect(game.asked(NEXT)).toHaveLength(5);
  expect([praise().getRound(), praise().isChouAwardAll(), praise().getAwardNum(1)]).toEqual([1, false, 0]);
});
