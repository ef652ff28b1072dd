import { expect, onTestFinished, test, vi } from 'vitest';
import { championship } from '../../../../standin/areas/teamarena/championship.ts';
import { offeredMatch, stagesOf } from '../../../../standin/areas/teamarena/championshipDay.ts';
import { enterGame, type Game, playServer, START } from '../../../../test/support/enterGame.ts';
import { topPopUp } from '../../../../test/support/finder.ts';
import { DAY, HOUR, MINUTE, startOfDay } from '../../../core/calendar.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';

const [STATE, BET, REPLAY, PLAYER, CANDIDATES] = [201801, 201808, 201803, 201804, 201805] as const;
const SECOND = 1000;

const season = () => getInstance2('ZhengBaService');
/** Tests begin on a Wednesday, the day of a championship. Its stages take five minutes each. */
const NINE = START + 11 * HOUR;
/**
 * Stages count from 1: `inStage(2, 55)` is `NINE` plus 5 minutes and 55 seconds. Negative seconds
 * reach back into the stage before, and `inStage(12)` is the moment at which stage 11, the last,
 * is over.
 */
const inStage = (stage: number, seconds = 0): number => NINE + (stage - 1) * 5 * MINUTE + seconds * SECOND;

async function atTheBets(time: number): Promise<Game> {
  const game = await enterGame({ time });
  await game.open('ZhengBaStakeControl');
  return game;
}

test('who waits for nine sees the championship begin, and a new opponent in each stage', async () => {
  const game = await enterGame({ time: NINE - MINUTE });
  await game.open('ZhengBaMyFightControl');
  // The text is cut off on purpose: it matches any countdown from 50 to 59 seconds, whatever
  // opening the screen has taken of the minute.
  await game.sees('00:00:5');
  expect(season().getMyStage()).toBe('closed');
  await game.passTime(MINUTE + 5 * SECOND);
  await game.sees('海选赛第一轮');
  expect([season().getMyStage(), game.asked(STATE).length]).toEqual(['entrant', 1]);
  const pairings = season().rounds.getRoundArr(1);
  // A second push of pairings for a round that is already known must change nothing, so the list
  // has to equal the one read before.
  game.player.push(1100002, { raceNum: 1, battleFight: '7:8:9' });
  await game.settle();
  expect(season().rounds.getRoundArr(1)).toEqual(pairings);
  await game.passTime(5 * MINUTE);
  await game.sees('海选赛第二轮');
  const opponents = game.asked(PLAYER).map(({ targetUserId }) => targetUserId);
  // Two requests with two different ids: one opponent per stage, and no stage asks twice or
  // repeats the last opponent.
  expect([opponents.length, new Set(opponents).size]).toEqual([2, 2]);
  expect(season().duel.enemyUser?.user_id).toBe(opponents[1]);
  const { rounds } = season();
  expect(rounds.getWallArr(season().getStageNum())).toMatchObject([{ stage: 1, isWin: true }]);
  // The rounds are rebuilt by hand to get a defeat: the player meets 8 in stage 1 and 8 is named
  // the winner, so the same stage that was won above now reads as lost.
  rounds.clear();
  rounds.addFights(1, `${game.player.userId}:8:9`);
  rounds.addWinners(1, '8');
  expect(rounds.getWallArr(2)).toMatchObject([{ stage: 1, isWin: false }]);
});

test.each([
  ['while players prepare', 55, '当前不在竞猜阶段', 0],
  ['once bets are open', 61, '竞猜成功', 1],
])('%s a bet is refused or taken', async (_, seconds, words, requests) => {
  // The login is four seconds before the second named in the table, so the cases start 51 and 57
  // seconds into stage 2, on either side of the opening of bets at one minute.
  const game = await atTheBets(inStage(2, seconds - 4));
  await game.tap('支持');
  if (requests) await game.tap('x_betBtn1');
  await game.sees(words);
  await game.tap('支持');
  // Goes past the screen and stakes on both candidates directly. The service itself has to hold
  // back a bet out of time and a second bet in the same stage, so the count stays at 0 or 1.
  for (const candidate of season().bets.candidates) season().bets.stake(candidate!.user_id);
  await game.settle();
  expect(game.asked(BET)).toHaveLength(requests);
});

test('a tap asks again for candidates who have not come', async () => {
  const game = await enterGame({ time: inStage(2, 62) });
  // Refusing this one request leaves both seats empty. The first tap then fetches the candidates
  // instead of opening the bet, and the second tap opens it.
  game.refuseNext(CANDIDATES);
  await game.open('ZhengBaStakeControl');
  await game.sees('虚位以待');
  await game.tap('支持');
  await game.seesNo('虚位以待');
  await game.tap('支持');
  await game.sees('每注：');
});

test('an opponent for whom is asked while the last request is refused comes all the same', async () => {
  playServer();
  const game = await enterGame({ time: inStage(1, 10) });
  const opponent = season().getEnemyUserId();
  // The first request is made for a wrong opponent, one id higher, and will be refused. The
  // second, for the real one, starts before that refusal has arrived, so the refusal must not
  // discard what the second brings.
  const earlier = vi.spyOn(season(), 'getEnemyUserId').mockReturnValue(opponent + 1);
  game.refuseNext(PLAYER);
  season().getPlayerMsg();
  earlier.mockRestore();
  season().getPlayerMsg();
  await game.settle();
  expect(season().duel.enemyUser?.user_id).toBe(opponent);
});

test('an opponent whose card was lost is asked for again', async () => {
  const game = await enterGame({ time: inStage(2, 10) });
  // Lost is not refused: no answer comes, so nothing but the passing of time can lead to a new
  // request. Fifteen seconds have to be enough for that.
  game.loseNext(PLAYER);
  await game.open('ZhengBaMyFightControl');
  await game.passTime(15 * SECOND);
  await game.seesNo('虚位以待');
});

test('a server whose clock is ahead is heard all the same', async () => {
  playServer();
  // The client's clock runs 3 seconds behind `Date.now()`, by which the test moves time. A message
  // about a new stage can thus arrive while the client still counts the stage before.
  vi.spyOn(TimeUtil, 'now').mockImplementation(() => Date.now() - 3 * SECOND);
  onTestFinished(() => void vi.restoreAllMocks());
  const game = await enterGame({ time: inStage(2, -10), greeted: true });
  await game.open('ZhengBaControl');
  await game.sees('海选赛第一轮');
  // Passes time up to a fixed moment, not for a fixed span, because logging in and opening screens
  // have used up some of it.
  await game.passTime(inStage(2, 5) - Date.now());
  await game.sees('海选赛第二轮');
  await game.passTime(inStage(2, 62) - Date.now());
  // At second 62 the client's clock reads 59, one short of the minute at which bets open. The
  // reminder is already up although `isBetting` is still false, and it must not close itself for
  // that reason. Five seconds later the bet can be placed.
  expect([season().isBetting, topPopUp()?.constructor.name]).toEqual([false, 'ZhengBaStakeTipUi']);
  // When bets close, the pop-ups about them close as well: this reminder, and the one that places a bet.
  await game.tap('前往竞猜');
  await game.passTime(5 * SECOND);
  await game.tap('支持');
  await game.sees('每注：');
  await game.passTime(2 * MINUTE);
  await game.seesNo('每注：');
});

test.each([
  [128, '可参加'],
  [129, '不可参加'],
  [0, '不可参加'],
])('with rank %d in the arena the next championship is: %s', async (rank, words) => {
  playServer();
  const game = await enterGame();
  // Replaces the getter but copies the other fields of the real ranking, because the screen also
  // reads `pages` from it.
  vi.spyOn(getInstance('ArenaService'), 'kFRanking', 'get').mockReturnValue({
    ...getInstance('ArenaService').kFRanking,
    rank,
  });
  await game.open('ZhengBaControl');
  expect((await game.view('ZhengBaUi')).x_zbLab1.text).toBe(words);
});

test('a right bet is paid by mail, raises the level and stands among the records until the end', async () => {
  const game = await atTheBets(inStage(10, 62));
  const { winner, one } = offeredMatch(game.player, startOfDay(NINE), 10);
  const { exp } = season().bets.levels;
  const mails = getInstance('MailService').getMailData(0).length;
  await game.tap('支持');
  await game.tap(winner === one ? 'x_betBtn1' : 'x_betBtn2');
  await game.sees('已支持');
  // The bet is taken but its match is still open, and the records hold decided matches, so the
  // list is empty here.
  expect(season().bets.getBaBettingArr()).toEqual([]);
  // From second 62 four minutes lead to second 302, just past the end of stage 10, when the result
  // is known.
  await game.passTime(4 * MINUTE);
  const [bet] = season().bets.getBaBettingArr();
  expect(bet).toMatchObject({ stage: 10, ya: winner, isWin: true });
  expect(season().bets.levels.exp).toBe(exp + 30);
  expect(getInstance('MailService').getMailData(0)).toHaveLength(mails + 1);
  await game.tap('x_recordBtn');
  // The row shows stake times odds. With a stake of 20,000 and odds of 1.5 it would read 30000.
  await game.sees(String(Math.floor(20_000 * bet!.bei)));
  // Five more minutes end stage 11 as well. The stage number falls to -1, and the records of the
  // bets are emptied with it.
  await game.passTime(5 * MINUTE);
  expect([season().getStageNum(), season().bets.getBaBettingArr()]).toEqual([-1, []]);
});

test('bets and words bring awards; words may hold what separates the fields', async () => {
  const game = await atTheBets(inStage(3, 62));
  await game.tap('支持');
  await game.tap('x_betBtn2');
  await game.sees('已支持');
  const { chat } = await game.view('ZhengBaStakeUi');
  // The colon also separates the fields of a pushed message, so a careless split would cut the
  // sentence short.
  chat.input.text = '九点:见';
  await game.tap('发送');
  await game.sees('九点:见');
  await game.tap('x_awardBtn');
  for (const [page, claims] of [
    ['任 务', 2],
    ['等 级', 2],
  ] as const) {
    await game.tap(page);
    // Both pages have two awards to claim after one bet and one message. Each claim opens a
    // pop-up, which has to be closed before the next button can be tapped.
    for (let i = 0; i < claims; i++) {
      await game.tap('领取');
      await game.sees('恭喜获得');
      await game.closePopUp();
    }
    await game.seesNo('领取');
  }
  expect(season().bets.jingCaiRed()).toBe(false);
});

test('each button of the bracket plays its own match, which leads back there', async () => {
  const game = await enterGame({ time: inStage(9, 30) });
  await game.open('ZhengBaMatchControl');
  const stages = stagesOf(game.player, startOfDay(NINE));
  await game.tap('B组');
  await game.tap('x_srVodieBtn10');
  const battle = getInstance('FightControl').getFightService(FightCMD.ZHENGBASAI_FIGHT);
  await game.until(() => battle.uiIsStart, 'No fight begins');
  // Matches 5 to 8 of stage 7 belong to group B. The button plays the second of these.
  const { one, other, winner } = stages[6]![5]!;
  // The id is made of stage and match: 7 * 100 + 6 = 706. The array indices above count from 0, so
  // `stages[6]![5]!` is the same match.
  expect(game.asked(REPLAY)).toEqual([{ id: 706, type: 0 }]);
  expect(([0, 1] as const).map((camp) => battle.heroManager.getUserByCamp(camp).userId)).toEqual([one, other]);
  battle.jumpOver();
  await game.sees(season().rounds.getByUserIdData(winner)!.name);
  await game.tap('确定');
  // Leaving the battle has to bring back the tab from which it was started. The check of `selTab`
  // below confirms that it is the second one.
  await game.sees('B组');
  // The last four are the winners of the groups, of whom none is known yet.
  expect([
    season().selTab,
    season()
      .rounds.finalSeats()
      .every((seat) => seat === undefined),
  ]).toEqual([2, true]);
});

test('an empty seat of the bracket says so, and has no match to replay', async () => {
  const game = await enterGame({ time: inStage(8, 30) });
  await game.open('ZhengBaMatchControl');
  const { group } = await game.view('ZhengBaMatchUi');
  expect(group.replay1.visible).toBe(true);
  // Keeps the seats of the first group but leaves out the second, which the push then sends as 0.
  // A 0 marks an empty seat, so its name gives way to the placeholder and the replay button of
  // that match disappears.
  const [first, , ...others] = season().rounds.getAbcdArr(1);
  game.player.push(1100005, { outGroupMap: [{ key: '1', value: [first, 0, ...others].join(':') }] });
  await game.settle();
  expect([group.name2.text, group.replay1.visible]).toEqual(['虚位以待', false]);
});

test('the defence is saved with its talismans, and changed only while players prepare', async () => {
  const game = await enterGame({ time: inStage(4, 20) });
  await game.open('ZhengBaMyFightControl');
  await game.tap('x_temaBtn');
  await game.tap('一键上阵');
  await game.passTime(SECOND);
  // Counted before saving, because the check below expects exactly one more request for a player
  // after the return to the fight screen.
  const asked = game.asked(PLAYER).length;
  await game.tap('保存');
  await game.settle();
  await game.tap('panelReturn1');
  await game.view('ZhengBaMyFightUi');
  expect(game.asked(PLAYER)).toHaveLength(asked + 1);
  const saved = season().deployModel?.formationMsg;
  expect(saved?.split('#')).toHaveLength(5);
  expect(getInstance('HeroDefendLineupControl').getTabs()).toContain(HeroDmblCMD.ZHENGBASAI);
  // A new login drops what the client remembers, so the same text afterwards shows that the server
  // has kept the line-up.
  await game.logInAgain();
  expect(season().deployModel?.formationMsg).toBe(saved);
  // The test began at second 20, so another minute is past second 60, where preparation ends and
  // the line-up is locked.
  await game.passTime(MINUTE);
  await game.open('ZhengBaMyFightControl');
  await game.tap('x_temaBtn');
  await game.sees('只有准备阶段可以调整阵容');
});

test('after the end the next one is announced, and nothing of the last is left once that begins', async () => {
  const game = await enterGame({ time: inStage(1, -30) });
  // From 30 seconds before the start, 56 minutes lead to half a minute after the end: eleven
  // stages take 55 minutes.
  await game.passTime(56 * MINUTE);
  const { rounds } = season();
  const champion = stagesOf(game.player, startOfDay(NINE)).at(-1)![0]!.winner;
  expect([season().threeRank[0]?.userId, season().getStarDay()]).toEqual([champion, '2025-6-14']);
  // No screen of the championship was open, so its players are asked for only now.
  await game.open('ZhengBaMatchControl');
  await game.tap('四强');
  expect(rounds.getByUserIdData(champion)).toBeDefined();
  expect(rounds.finalSeats().at(-1)).toBe(champion);
  // Three days on, the Saturday championship has begun and ended too. Round 1 must hold that day's
  // pairings and none left over from Wednesday.
  await game.passTime(3 * DAY);
  expect(rounds.getRoundArr(1).map(({ userId1 }) => userId1)).toEqual(
    stagesOf(game.player, startOfDay(NINE + 3 * DAY))[0]!.map(({ one }) => one),
  );
});

test('whoever looks on at the end reads his new best place, for which the server is asked once', async () => {
  const game = await enterGame({ time: inStage(11) });
  const before = season().getMaxRank();
  await game.open('ZhengBaControl');
  const { x_ZBSOldRank } = await game.view('ZhengBaUi');
  // Counts from here, so that requests made by the login and by opening the screen don't matter.
  // Passing the end may add just one.
  const asked = game.asked(STATE).length;
  await game.passTime(6 * MINUTE);
  const best = championship(game.player).best;
  expect(best).toBeGreaterThan(0);
  // Makes sure that the text really changes; otherwise the last check could pass with an old
  // value.
  expect(before).not.toContain(`第${best}名`);
  expect([x_ZBSOldRank.text, game.asked(STATE).length - asked]).toEqual([`历史最佳：第${best}名`, 1]);
});

test('the notice of the end has the new best three, not those of the last time', async () => {
  // Second 285 leaves 15 seconds until the end of the last stage, so the old best three can still
  // be read before the new ones replace them.
  const game = await enterGame({ time: inStage(11, 285), greeted: true });
  // This key remembers that the notice was shown. Without removing it the pop-up might stay away.
  localStorage.removeItem('zhengbajiesuan');
  const known = season().threeRank.map(({ name }) => name);
  await game.passTime(inStage(12, 5) - Date.now());
  expect(topPopUp()?.constructor.name).toBe('ZhengBaEndRankUi');
  // Looks for a name that wasn't among the old three. The test relies on the day's results
  // bringing at least one.
  const newcomer = season().threeRank.find(({ name }) => !known.includes(name));
  await game.sees(newcomer!.name);
});

test.each([
  ['Thursday', 1, '2025-6-14'],
  ['Sunday', 4, '2025-6-18'],
])('without a date from the server, the notice on a %s names the next championship day', async (_, days, date) => {
  // `START` is Wednesday, 11 June 2025. One day later the next championship is Saturday the 14th;
  // four days later, on Sunday, it is Wednesday the 18th.
  const game = await enterGame({ time: START + days * DAY });
  playServer();
  game.player.push(1100001, { seasonTime: -1, serverState: 0 });
  await game.settle();
  expect(season().getStarDay()).toBe(date);
});

test('two days after a championship a login is silent about it', async () => {
  const game = await enterGame({ time: START + 2 * DAY, greeted: true });
  // With both marks removed, the silence can come from the date alone and not from a notice that
  // was already shown.
  for (const key of ['zhengbakaishi', 'zhengbajiesuan']) localStorage.removeItem(key);
  await game.logInAgain();
  await game.passTime(5 * SECOND);
  expect(topPopUp()).toBeUndefined();
});

test.each([
  ['on its day', START, 'zhengbakaishi', 'ZhengBaStarTipUi'],
  ['on the day after it', START + DAY, 'zhengbajiesuan', 'ZhengBaEndRankUi'],
])('%s a login tells of the championship, once', async (_, time, key, popUp) => {
  const game = await enterGame({ time, greeted: true });
  localStorage.removeItem(key);
  const isShown = () => topPopUp()?.constructor.name === popUp;
  await game.logInAgain();
  await game.passTime(5 * SECOND);
  expect(isShown()).toBe(true);
  // The reminder of the start returns unless the player ticks this. The notice of the end counts
  // as seen once it has been shown.
  if (popUp === 'ZhengBaStarTipUi') await game.tap('今日不再提示');
  await game.closePopUp();
  await game.logInAgain();
  await game.passTime(5 * SECOND);
  expect(isShown()).toBe(false);
});

test('with too few players it says so, and a notice lies in the mailbox all the same', async () => {
  const game = await enterGame({
    time: NINE - 10 * SECOND,
    prepare: (player) => Object.assign(championship(player), { hasEntrants: false }),
  });
  expect(getInstance('MailService').getMailInfo(-1)).toBeDefined();
  await game.passTime(20 * SECOND);
  await game.open('ZhengBaMyFightControl');
  await game.sees('参赛玩家不足，本届未开启');
  expect(season().allRed()).toBe(false);
});

test('the best three share the likes of the arena, and the assistant goes on with the next', async () => {
  const game = await enterGame({ time: inStage(2) });
  const ranks = getInstance2('ZhengBaRankService');
  await game.open('ZhengBaControl');
  await game.tap((await game.view('ZhengBaUi')).seat1.area);
  await game.settle();
  expect([game.asked(21202).length, game.asked(20707)]).toEqual([1, []]);
  await game.closePopUp();
  await game.tap('x_zhengbaRank');
  expect(ranks.rank.filter((it) => ranks.mayBeLiked(it))).toHaveLength(3);
  const left = ranks.admireLeft;
  const { beLike } = ranks.rank[0]!;
  await game.tap('x_like');
  await game.sees('恭喜获得');
  // One like has three effects: one fewer is left, the first player's count rises by one, and
  // `unliked`, which the assistant serves next, moves on to the second player.
  expect([ranks.admireLeft, ranks.rank[0]?.beLike, ranks.unliked]).toEqual([
    left - 1,
    beLike + 1,
    ranks.rank[1]?.userId,
  ]);
});

test('at the end of its ranking nothing more is promised', async () => {
  playServer();
  const game = await enterGame();
  const ranks = getInstance2('ZhengBaRankService');
  ranks.getRankMsg();
  await game.settle();
  // Cuts the ranking to ten rows, so that index 9 is its end. The list must then rest at its
  // lowest point with no sign of loading more.
  vi.spyOn(ranks, 'rank', 'get').mockReturnValue(ranks.rank.slice(0, 10));
  await game.show(makeView('ZhengBaKfRankUi'));
  const { list, loading } = (await game.view('ZhengBaKfRankUi')).board;
  list.scrollTo(9);
  expect([list.vScrollBar.value, loading.visible]).toEqual([list.vScrollBar.max, false]);
});
