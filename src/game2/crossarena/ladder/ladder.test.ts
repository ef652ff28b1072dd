/*
 * Plays the ladder through the running game against a simulated server, and checks both what the
 * screen shows and which requests were sent. `prepare` changes the server's state before the
 * login; pushes and passing time change it afterwards. Requests are told apart by their command
 * numbers, so a count from `asked` shows whether the client kept quiet when it should. Answers
 * come later than the taps that cause them, which is why the steps wait with `settle`, `sees` or
 * `allComes` before they go on.
 */
import { expect, test } from 'vitest';
import { DAY, HOUR } from '../../../../standin/area.ts';
import { ladderToday, ladder as onServer } from '../../../../standin/areas/crossarena/ladder.ts';
import { allComes, comeIn, enterGame, type Game } from '../../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';

/**
 * Asks for the team of a player who is challenged. The computer's team needs no such request.
 */
const ENEMY = 201909;
/**
 * Tells the server how a fight ended.
 */
const REPORT = 201910;
const ladder = () => getInstance2('KfSportsService');
const ownId = () => getInstance('UserDataModel').user_id;
const battle = (type: number) => getInstance('FightControl').getFightService(type);
/** Two ranks above the veteran, who holds rank 30: a player has 28, and the computer 29. */
const [PLAYER, NPC] = [28, 29];
const challenge = (game: Game, rank: number): Promise<void> => {
  // The `!` relies on the ladder being open and on the rank being among those that the client
  // knows.
  ladder().chooseRival(ladder().getUserInfo(rank)!);
  return game.settle();
};

async function onTheLadder(setUp: Parameters<typeof enterGame>[0] = {}): Promise<Game> {
  const game = await enterGame(setUp);
  await game.open('ChallengeControl');
  await game.tap('contest6');
  // The rivals have to be there before one of them can be chosen.
  await game.settle();
  return game;
}

test('each step lies over the one above it, into which the title of who stands there reaches', async () => {
  const game = await onTheLadder();
  const tops = (await game.view('KfSportsUi')).x_list.content.children.map(({ y }) => y);
  // With one step or none, the comparison below would hold whatever the order.
  expect(tops.length).toBeGreaterThan(3);
  // Children are listed in drawing order, so rising `y` values mean that lower steps are drawn
  // later, in front.
  expect(tops).toEqual([...tops].sort((a, b) => a - b));
});

// The last number is how often the opponent's team is asked for.
test.each([
  ['a player', 79, 1],
  ['the computer', 80, 0],
])('who beats %s takes the rank and leaves his own; the fight leads back to the ladder', async (_who, rank, asked) => {
  const game = await onTheLadder({
    prepare(player) {
      const { holders } = onServer(player);
      // He gives up rank 30 first, or he would hold two ranks at once.
      delete holders[30];
      holders[81] = player.userId;
    },
  });
  // Read before the fight, which changes the holders. It is 0 where the computer stands.
  const holder = onServer(game.player).holders[rank] ?? 0;
  await challenge(game, rank);
  await game.tap('x_btnSave');
  await game.view('FightUi');
  battle(FightCMD.KUAFUJINGJI).jumpOver();
  await game.sees(`排名：81 → ${rank}`);
  expect(game.asked(REPORT)).toMatchObject([{ rankId: rank, targetUserId: holder, winUserId: ownId() }]);
  expect(game.asked(ENEMY)).toHaveLength(asked);
  // A beaten player gets rank 81 in exchange. For the computer, `holder && 81` is 0, which is also
  // the rank found for user id 0.
  expect([ladder().getRank(ownId()), ladder().getRank(holder)]).toEqual([rank, holder && 81]);
  await game.closePopUp();
  await game.sees('4/5');
  // The list was dealt anew around the new rank: after a rise to 79, rank 78 is known.
  expect(ladder().getUserInfo(rank - 1)).toBeDefined();
});

test('who loses keeps his rank', async () => {
  const game = await onTheLadder({
    prepare(player) {
      const { holders } = onServer(player);
      // The best player goes down to rank 19: against him, the veteran always loses.
      [holders[1], holders[19]] = [holders[19]!, holders[1]!];
    },
  });
  // Switches on the skipping of fights, so the result comes without the battle screen.
  await game.tap('x_chatBg1');
  await challenge(game, 19);
  await game.sees('排名不变：30');
  expect(ladder().getRank(ownId())).toBe(30);
});

test('while the ladder is settled, nothing can be had from it', async () => {
  const game = await onTheLadder();
  game.player.push(1100111, { sign: 1, isClear: '1', surplusCount: 5 });
  // Outlasts the pause between two refreshes. Otherwise the refresh could be refused for coming
  // too soon, and the test would show nothing about the settling.
  await game.passTime(6000);
  await game.tap('x_upBtn');
  await game.tap('x_fightBtn');
  ladder().buyPhysical(1);
  await game.settle();
  await game.sees('结算中');
  // The one request for rivals was sent when the ladder opened. Refreshing, fighting with one key
  // and buying send nothing.
  expect([game.asked(201903), game.asked(201907), game.asked(201911)].map(({ length }) => length)).toEqual([1, 0, 0]);
});

test('with skipped fights the screen stays, and without a challenge left the player is offered more', async () => {
  const game = await onTheLadder({
    has: '1:1:100',
    // The one challenge left is spent on the computer below, which brings the count to 0/5.
    prepare: (player) => Object.assign(ladderToday(player), { left: 1 }),
  });
  await game.tap('x_chatBg1');
  const { vScrollBar } = (await game.view('KfSportsUi')).x_list;
  // He has scrolled up to the strongest rivals, and the list stays there while it shows the same ranks.
  vScrollBar.value = 0;
  // Brings the same ranks again, so the list must not jump back to the player's step.
  ladder().getMsg(true);
  await game.settle();
  expect(vScrollBar.value).toBe(0);
  await challenge(game, NPC);
  await game.sees(/^排名/);
  await game.closePopUp();
  await game.sees('0/5');
  // Most ranks are others now, and he stands at the bottom, with the nearest rivals above him.
  expect([vScrollBar.value > 0, vScrollBar.value]).toEqual([true, vScrollBar.max]);
  await game.tap('x_fightBtn');
  // Without a challenge left, the button sends no fight and opens the offer to buy.
  expect(game.asked(201911)).toEqual([]);
  await game.sees('购买次数');
});

// Three challenges cost 150 ingots, so 149 is one too few.
test.each([
  [149, 3, 0],
  [150, 3, 1],
])('with %d ingots %d challenges are bought %d times', async (ingots, num, times) => {
  const game = await onTheLadder({
    has: `1:1:${ingots}`,
    prepare: (player) => Object.assign(ladderToday(player), { left: 0 }),
  });
  ladder().buyPhysical(num);
  await game.settle();
  expect(game.asked(201907)).toHaveLength(times);
  // Buying three of the day's ten leaves seven to buy. A purchase that can't be paid changes
  // neither number.
  expect([ladder().surplusCount, ladder().getBuyNum()]).toEqual(times ? [3, 7] : [0, 10]);
});

test('a refused or unanswered challenge is told once, and the next one can start', async () => {
  const game = await onTheLadder();
  await game.tap('x_chatBg1');
  // The first refusal comes before the fight, the second, below, when its result is reported. They
  // take different ways back through the client.
  game.refuseNext(ENEMY, '战斗目标忙碌中');
  await challenge(game, PLAYER);
  await game.sees('对手正在战斗中，请稍后再试');
  game.refuseNext(REPORT, '结算失败');
  await challenge(game, PLAYER);
  await game.sees('结算失败');
  await game.closePopUp();
  // If `isFight` stayed true, the next challenge couldn't start. Neither failure costs a
  // challenge.
  expect([ladder().isFight, ladder().surplusCount]).toEqual([false, 5]);
  await challenge(game, PLAYER);
  await game.sees(/^排名/);
});

test('a rank that its player has just lost to the computer is fought for against the computer', async () => {
  const game = await onTheLadder();
  await game.tap('x_chatBg1');
  // Changes the server without a push, so the client still takes the rank for a player's when the
  // challenge starts.
  delete onServer(game.player).holders[PLAYER];
  await challenge(game, PLAYER);
  await game.sees(/^排名/);
  expect(game.asked(REPORT)).toMatchObject([{ rankId: PLAYER, targetUserId: 0 }]);
});

test('whoever climbs to a shown rank while the player looks on is shown by name, and only then asked for', async () => {
  const game = await onTheLadder();
  // Rank 19 is near enough to have been shown, so its holder is known already; the holder of rank
  // 4 isn't.
  const [known, climber] = [19, 4].map((rank) => onServer(game.player).holders[rank]!);
  const climbs = async (userId: number | undefined) => {
    game.player.push(1100111, { rankUserMap: [{ key: String(PLAYER), value: userId! }] });
    await game.settle();
    return game.asked(201902).length;
  };
  // The first request dates from the opening of the ladder. The known player adds none, the
  // stranger adds one.
  expect([await climbs(known), await climbs(climber)]).toEqual([1, 2]);
  expect(ladder().getUserInfo(PLAYER)).toMatchObject({ userId: climber, name: expect.stringMatching(/^S\d+\../) });
  getInstance('ViewControl').removePanel('KfSportsService');
  // With the ladder closed, a stranger's climb causes no request.
  expect(await climbs(onServer(game.player).holders[7])).toBe(2);
  await climbs(ownId());
  ladder().getRankShow();
  await game.settle();
  const asked = game.asked(201902).flatMap(({ rankUserIds }) => rankUserIds.split(':'));
  // The player's own id is left out of requests, because his card is made from his own data.
  expect([asked.includes(String(climber)), asked.includes(String(ownId()))]).toEqual([true, false]);
  await game.logInAgain();
});

test('rivals are asked for again after a pause only, and each day brings new challenges', async () => {
  const game = await onTheLadder();
  await game.tap('x_upBtn');
  await game.sees('刷新太快了，请稍候');
  await game.passTime(6000);
  await game.tap('x_upBtn');
  // The opening and the second tap make two; the tap that came too soon sent nothing.
  expect(game.asked(201903)).toHaveLength(2);
  await game.tap('x_fightBtn');
  await game.sees('恭喜获得');
  await game.closePopUp();
  await game.sees('4/5');
  await game.passTime(DAY);
  // The count is renewed while the ladder stays open.
  await game.sees('5/5');
});

test('the ranking has a hundred ranks, and shows their holders', async () => {
  const game = await onTheLadder();
  await game.tap('x_rankBtn');
  await game.settle();
  expect(ladder().rankArr).toHaveLength(100);
  expect(ladder().rankArr.filter(({ name }) => !name)).toEqual([]);
  await game.sees('虚位以待');
  // A player who isn't known yet takes rank 1.
  game.player.push(1100111, { rankUserMap: [{ key: '1', value: 77 }] });
  await game.settle();
  // The request names just the newcomer, as the other holders were asked for before.
  expect(game.asked(201902).at(-1)).toEqual({ rankUserIds: '77' });
});

test('the ranking is as long after midnight as before', async () => {
  const game = await onTheLadder();
  await game.tap('x_rankBtn');
  const { list } = (await game.view('KfSportsRankUi')).board;
  // Scrolling to the end brings the second page, which makes 20 rows out of 10.
  list.vScrollBar.value = list.vScrollBar.max;
  const rows = list.array.length;
  await game.passFrame(DAY);
  expect([rows, list.array.length]).toEqual([20, 20]);
});

// Level 50 is the lowest at which `switchSkip` takes effect.
test.each([
  [49, false],
  [50, true],
])('at level %d fights can be skipped: %s', async (level, canSkip) => {
  await enterGame({ level });
  ladder().switchSkip();
  expect(ladder().isTgFight).toBe(canSkip);
});

test('whoever challenges the player puts a dot on his reports, and on the way there, until he has read them', async () => {
  const game = await enterGame({ prepare: (player) => void Object.assign(ladderToday(player), { left: 1 }) });
  await comeIn(game, 200);
  await game.open('ChallengeControl');
  await game.tap('contest6');
  await allComes(game);
  const { x_warRed: dot } = await game.view('KfSportsUi');
  const read = async () => {
    await game.tap('x_warBtn');
    await allComes(game);
    await game.closePopUp();
  };
  expect(dot.visible).toBe(true);
  await read();
  expect(dot.visible).toBe(false);
  // The player's own challenge lights no dot.
  await game.tap('x_fightBtn');
  await allComes(game);
  await game.closePopUp();
  expect([dot.visible, ladder().getKFSRed()]).toEqual([false, false]);
  // Half a day gives other players time to challenge him.
  await game.passTime(12 * HOUR);
  expect([dot.visible, ladder().getKFSRed()]).toEqual([true, true]);
  await read();
  expect(ladder().getKFSRed()).toBe(false);
  await game.logInAgain();
  await game.open('KfSportsService');
  await allComes(game);
  // What he has read stays read after a new login.
  expect((await game.view('KfSportsUi')).x_warRed.visible).toBe(false);
});

test('who was challenged while he was away finds a dot on the way there, also without a challenge left', async () => {
  // With no challenge left, the dot can come from nothing but the unread reports.
  const game = await enterGame({ prepare: (player) => void Object.assign(ladderToday(player), { left: 0 }) });
  expect(ladder().getKFSRed()).toBe(true);
  await game.open('KfSportsService');
  await game.tap('x_warBtn');
  expect(ladder().getKFSRed()).toBe(false);
});

test('a visit asks for the attacks if the server has refused to tell of them after the login', async () => {
  const game = await enterGame({
    prepare({ world }) {
      // Uses up the refusals before the visit, whose own request is then answered.
      for (let tries = 0; tries < 3; tries++) world.misbehave({ command: 201904, refuse: '结算中' });
    },
  });
  await game.passTime(10_000);
  expect(ladder().hasNews).toBe(false);
  await game.open('KfSportsService');
  expect((await game.view('KfSportsUi')).x_warRed.visible).toBe(true);
});

test('a record is replayed, and leads back to the ladder', async () => {
  const game = await onTheLadder();
  await game.tap('x_warBtn');
  await game.tap('回放');
  await game.view('FightUi');
  battle(FightCMD.KUAFUJJ_FIGHT1).jumpOver();
  await game.sees('战斗胜利');
  await game.closePopUp();
  // A replay costs no challenge.
  await game.sees('5/5');
});

test('the defence is saved, and its heroes can’t be converted', async () => {
  const game = await onTheLadder();
  await game.tap('x_fsBtn');
  await game.tap('x_btnSave');
  await game.settle();
  expect(ladder().deployModel?.formationMsg).toContain('1:206');
  // The hero service has to learn of the saved line-up too, as it keeps its own record of
  // defending heroes.
  expect(getInstance('HeroService').defendDmbl.get(2008)).toContain('1:206');
});
