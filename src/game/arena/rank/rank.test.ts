/*
 * Plays the leaderboards through in a simulated game. Every test enters a game of its own, then
 * asks RankService directly or taps its way through the screens, and compares stored rows, sent
 * requests or shown texts. Answers come with a delay, so a test has to wait, by settle, until or a
 * similar helper, before it reads them. The expected names, counts and states belong to the test
 * accounts' data.
 */
import { expect, test } from 'vitest';
import { allComes, comeIn, enterGame } from '../../../../test/support/enterGame.ts';
import { shownTexts } from '../../../../test/support/finder.ts';
import { digitalConversion } from '../../../core/numberFormats.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { powerWords } from '../../common/powerWords.ts';
import { awardType, board, rankTab } from './boards.ts';
import { rowsOfBoard } from './entries.ts';

const ranks = () => getInstance('RankService');

test('a page that comes late stays with its own board, and the next board is still asked for', async () => {
  const game = await enterGame();
  ranks().getOneRankMsg(board.power, 1);
  await game.settle();
  // Nothing waits between these two requests, so the tower is asked for while the second page of
  // power is still on its way.
  ranks().getOneRankMsg(board.power, 2);
  ranks().getOneRankMsg(board.tower, 1);
  await game.settle();
  // Ranks 1 to 20 are two pages of ten: the late page was added to its own board, and none of its
  // rows went to the tower.
  expect(
    ranks()
      .standingsOf(board.power)
      .list.rows.map(({ rank }) => rank),
  ).toEqual(Array.from({ length: 20 }, (_, i) => i + 1));
  expect(rowsOfBoard(board.power, 0).own.score).toBe(digitalConversion(getInstance('PowerUtil').getPlayerPower()));
  expect(ranks().rankArr.map(({ rankType }) => rankType)).toEqual(Array(10).fill(board.tower));
});

test('until a ranking comes, the row below it is empty', async () => {
  const game = await enterGame();
  await comeIn(game, 200);
  await allComes(game);
  await game.open('ArenaRankControl');
  const { own } = await game.view('ArenaRankUi');
  // A function, so that each check reads the row as it is then: first before the ranking has come,
  // then after.
  const row = () => shownTexts(own.head.parent);
  expect(row()).toEqual([]);
  await allComes(game);
  expect(row()).toContain(own.name.text);
});

test('a board that is opened at once calls no seat vacant while the list behind it fills', async () => {
  const game = await enterGame();
  // The lag is set only after entering, so it slows the requests of the screens alone and leaves
  // time for a tap before the answers come.
  game.network.lag = 1000;
  await game.open('RankService');
  await game.tap('战力榜');
  const { seat1 } = await game.view('RankEvery');
  // Waits for the first players of the list behind, which make the open board redraw before its
  // own page is there.
  await game.until(() =>
    ranks()
      .getEntries(rankTab.server, 0)
      .some(({ first }) => first),
  );
  await game.settle();
  // An empty name means not known yet. The words for a vacant seat would claim that nobody is
  // ranked, which no answer has said so far.
  expect(seat1.name.text).toBe('');
  await game.until(() => seat1.name.text);
  expect(seat1.name.text).not.toBe('虚位以待');
});

test('where a ranking tells power, the row below it has the player’s own', async () => {
  const game = await enterGame();
  await game.open('ArenaRankControl');
  await game.show(makeView('GuildBossRank'));
  const power = powerWords(getInstance('PowerUtil').getPlayerPower());
  const rows = [await game.view('GuildBossRank'), await game.view('ArenaRankUi')];
  // In both rankings the power stands in the detail line and not in the score.
  expect(rows.map(({ own }) => own.detail.text)).toEqual([power, power]);
});

test('between servers the row below a board names the player’s own, as all rows do', async () => {
  const game = await enterGame();
  ranks().getOneRankMsg(board.crossServer, 1);
  await game.settle();
  const { rows, own } = rowsOfBoard(board.crossServer, 0);
  // Finds the player among the server's rows by his id, so that the same line is compared in the
  // list and below it.
  expect(rows.find(({ userId }) => userId === own.userId)?.detail).toBe('服务器:S1');
  expect(own.detail).toBe('服务器:S1');
});

test('on the board of guilds the player stands with his guild', async () => {
  const game = await enterGame();
  ranks().getOneRankMsg(board.guild, 1);
  await game.settle();
  const { rows, own } = rowsOfBoard(board.guild, 0);
  expect(own.rank).toBeGreaterThan(0);
  // Rank 3 is row 2 here, which holds only while the rows start at rank 1 without gaps. The check
  // for a rank above 0 comes first, as rank 0 would give index -1.
  const { name, detail, score } = rows[own.rank - 1]!;
  expect(own).toMatchObject({ name, detail, score });
});

test('claimed awards move to the end, and the last one takes the red dot along', async () => {
  const game = await enterGame();
  expect(ranks().getTypeRed(awardType.power)).toBe(true);
  await game.open('RankService');
  // Index 1 is the second card, that of power, following the order of serverBoards.
  await game.tap('x_bg', { nth: 1 });
  await game.tap('x_awardBtn');
  // Each claim opens a pop-up, which has to be closed before the next button can be tapped.
  for (let left = 3; left > 0; left--) {
    await game.tap('领取');
    await game.closePopUp();
  }
  const states = ranks()
    .getRankAwardArr(awardType.power)
    .map(({ state }) => state);
  // Four awards end as claimed though only three are claimed here, so one was claimed from the
  // start. The unreached one moves ahead of them.
  expect(states).toEqual(['unreached', 'claimed', 'claimed', 'claimed', 'claimed']);
  expect(game.asked(31403)[0]).toMatchObject({ awardId: 8, type: awardType.power });
  // Only the dot for power goes out. That of the tower stays, and type 0, for boards without
  // awards, has none.
  expect([awardType.power, awardType.tower, 0].map((type) => ranks().getTypeRed(type))).toEqual([false, true, false]);
});

test('who comes back to the boards of heroes finds the race that he left', async () => {
  const game = await enterGame();
  await game.open('RankService');
  await game.tap('x_btn2');
  await game.tap('x_class3');
  await game.open('RankMatchControl');
  getInstance('ViewControl').removePanel('RankMatchControl');
  await game.settle();
  // Race 1 is asked for on opening the tab, race 3 on choosing it, and race 3 once more on coming
  // back, when the view asks anew.
  expect(game.asked(31407).map(({ parameter }) => parameter)).toEqual([1, 3, 3]);
  expect((await game.view('RankUi')).x_select3.visible).toBe(true);
});

test('the player stands below every tab', async () => {
  const game = await enterGame();
  await game.open('RankService');
  const view = await game.view('RankUi');
  for (const tab of ['x_btn1', 'x_btn2', 'x_btn3', 'x_btn4']) {
    await game.tap(tab);
    expect([view.own.name.text, view.own.score.text]).toEqual(['云游仙友', expect.stringMatching(/万$/)]);
    const { rows, own } = rowsOfBoard(board.hero, 1);
    // Only the heroes' tab has an icon beside the player's row, the same as in his row of the
    // list. The search runs for that tab alone, since no page of heroes has been asked for before
    // it.
    const listed = tab === 'x_btn2' ? rows.find(({ userId }) => userId === own.userId)!.heroIcon : '';
    expect(view.x_heroIcon.skin).toBe(listed);
  }
});

test('no red dot shows before the leaderboards open', async () => {
  await enterGame({ as: 'beginner' });
  // The award can already be claimed, yet the dot for the leaderboards as a whole stays off for
  // this account.
  expect([ranks().getTypeRed(awardType.power), ranks().allRed()]).toEqual([true, false]);
});

test('who reached a goal first stands first', async () => {
  const game = await enterGame();
  await game.open('RankService');
  await game.tap('x_bg', { nth: 1 });
  await game.tap('x_awardBtn');
  await game.tap('x_lookBtn');
  const times = game.texts(await game.view('RankCheck')).filter((text) => text.startsWith('时间'));
  // With a single time the check of the order below would pass whatever the sorting did.
  expect(times.length).toBeGreaterThan(1);
  expect(times).toEqual(times.toSorted());
});
