/*
 * Plays the team cup from the client's side: betting, the team's order and line-up, the bracket,
 * honours, ranking and the change of season. Each test enters a game of its own, acts through taps
 * or direct calls on the services, and then compares the screen, the services' state and the
 * requests sent. Time moves only as a test lets it, so the hours matter: bets open at noon, when
 * order and line-up become fixed, results are in by five past nine in the evening, and a new
 * season starts at midnight before Monday. Steps that need an answer wait with settle, sees or
 * until before they check.
 */
import { expect, test, vi } from 'vitest';
import type { Player } from '../../../../standin/area.ts';
import { cup as cupOf } from '../../../../standin/areas/throne/cup.ts';
import { CUP_TASK } from '../../../../standin/areas/throne/cupRows.ts';
import { OWN, offeredMatch } from '../../../../standin/areas/throne/cupWeek.ts';
import { peak } from '../../../../standin/areas/throne/peak.ts';
import { nextTime } from '../../../../standin/server/clock.ts';
import { enterGame, type Game, START } from '../../../../test/support/enterGame.ts';
import { findAll } from '../../../../test/support/finder.ts';
import { DAY, HOUR, MINUTE } from '../../../core/calendar.ts';
import { getInstance, getInstance2, makeView } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { TaskDataMsg } from '../../../game/common/conditions.ts';
import { tasksOfType } from '../bets/BetTasks.ts';
import { group, page } from './bracket.ts';

/**
 * Numbers of the requests that tests count with asked, or have refused or delayed.
 */
const [BET, CLAIM_TASK, SWAP, BRACKET, HONOURS, RANKING] = [200538, 200543, 200546, 200535, 200532, 200536] as const;

/**
 * The getters ask the registry at each call, so that a test which logs in again doesn't go on with
 * an instance it looked up earlier.
 */
const cup = () => getInstance2('TeamZBService');
const bets = () => getInstance2('TeamZBjingCaiService');
const own = () => getInstance2('TeamZBbiSaiService');
/** Tests begin on a Wednesday, the third day of a season. */
const at = (hour: number, days = 0): number => START + (hour - 10) * HOUR + days * DAY;

/**
 * Enters the game at the given time and opens the betting page, where the buttons that the tests
 * tap are found.
 */
async function atTheBets(time: number): Promise<Game> {
  const game = await enterGame({ time });
  await game.open('TeamZBjingCaiService');
  return game;
}

// Follows one bet from Wednesday 20:00 over the result to the next match. All 1000 coins are
// staked, so the balance goes from 0 to 2000.
test('whoever bets on the winner has his coins doubled at five past nine, and a new match to bet on at midnight', async () => {
  const game = await atTheBets(at(20));
  const { winner, one } = offeredMatch(game.player, game.player.now);
  const [wonBefore, levelBefore] = [bets().tasks.countOf(CUP_TASK.right), getInstance2('BetLevelService').exp];
  // The first of the two buttons belongs to the team called one, so the index depends on which
  // team is going to win.
  await game.tap('支持', { nth: winner === one ? 0 : 1 });
  await game.tap('最大');
  await game.tap('下注');
  await game.sees('已支持');
  expect([bets().guessingCoin, bets().tasks.countOf(CUP_TASK.bet)]).toEqual([0, 3]);
  // 20:00 and 66 minutes make 21:06, a minute after the result is due.
  await game.passTime(HOUR + 6 * MINUTE);
  expect([bets().offer.win, bets().guessingCoin]).toEqual([winner, 2000]);
  expect(bets().tasks.countOf(CUP_TASK.right)).toBe(wonBefore + 1);
  expect(getInstance2('BetLevelService').exp).toBe(levelBefore + 30);
  // It is now 00:06 on the next day, so the offer must have neither a winner nor a backed team.
  await game.passTime(3 * HOUR);
  expect(bets().offer).toMatchObject({ win: '', supportRate: '' });
});

// The days matter here: Wednesday 20:00 and four days is Sunday evening, still the same season,
// and five hours later it is Monday 01:00 in the next one.
test('whoever has lost all his coins can bet again in the next season', async () => {
  const game = await atTheBets(at(20));
  const { winner, one } = offeredMatch(game.player, game.player.now);
  // The reverse of the choice in the test above: this taps the button of the team that is going to
  // lose.
  await game.tap('支持', { nth: winner === one ? 1 : 0 });
  await game.tap('最大');
  await game.tap('下注');
  await game.sees('已支持');
  await game.passTime(4 * DAY);
  expect([bets().guessingCoin, bets().mayBet()]).toEqual([0, false]);
  await game.passTime(5 * HOUR);
  expect(bets().guessingCoin).toBe(1000);
  // The new coins come with the season, but betting waits for noon. Twelve hours after 01:00 it is
  // 13:00.
  await game.passTime(12 * HOUR);
  expect(bets().mayBet()).toBe(true);
});

// The last column tells whether a request is expected: none at 11:59, one at 12:00.
test.each([
  ['a minute before noon', at(12) - MINUTE, '当前不在竞猜时间内', 0],
  ['at noon', at(12), '猜中可获得双倍竞猜币', 1],
])('%s a bet is refused or taken, once', async (_, time, words, requests) => {
  const game = await atTheBets(time);
  await game.tap('支持');
  await game.sees(words);
  const [team] = bets().offer.teamList;
  // Nothing at all, more than the 1000 coins there are, all of them, and one more after the bet is
  // placed. Only the third may be sent, and only from noon on.
  for (const count of [0, 1001, 1000, 1]) {
    bets().jingCai(team!, count);
    await game.settle();
  }
  // The exact list also shows that the later call with 1 neither replaced the bet nor added to it.
  expect(game.asked(BET)).toEqual(requests ? [{ teamId: team!.teamId, count: 1000 }] : []);
});

// The same taps are made twice, first refused and then accepted, so a lock left behind by the
// refusal would stop the second round.
test('a bet that the server refuses takes no coins, and can be placed again', async () => {
  const game = await atTheBets(at(13));
  game.refuseNext(BET, '竞猜人数过多');
  for (const words of ['竞猜人数过多', '已支持']) {
    await game.tap('支持');
    await game.tap('下注');
    await game.sees(words);
  }
  // The stake is one coin when no other amount is chosen. If the refused bet had cost a coin too,
  // 998 would be left.
  expect(bets().guessingCoin).toBe(999);
});

// Logs in twice: at once, when the bet must still be known, and a day later, when it must be gone.
test('whoever was away over midnight can bet on the new match', async () => {
  const game = await atTheBets(at(13));
  const [team] = bets().offer.teamList;
  bets().jingCai(team!, 100);
  await game.settle();
  await game.logInAgain();
  expect(bets().offer.supportRate).toBe(team!.teamId);
  // The player is offline while midnight passes, so the new match has to come with the login.
  game.player.world.misbehave('drop now');
  await game.passTime(DAY);
  await game.logInAgain();
  expect(bets().offer.supportRate).toBe('');
  // A full day has passed since 13:00, so it is 13:00 again, within the hours for bets.
  expect(bets().mayBet()).toBe(true);
});

// Feeds results straight into decided: no winner, the wrong team, the right team, and the right
// team once more.
test('only a right bet counts for tasks', async () => {
  const game = await atTheBets(at(13));
  const [team, other] = bets().offer.teamList;
  bets().jingCai(team!, 100);
  await game.settle();
  const counted = vi.spyOn(getInstance('TaskDataManger'), 'isSucceed');
  for (const winner of ['', other!.teamId, team!.teamId, team!.teamId]) {
    bets().decided({ winner });
    // The spy keeps its calls over all four rounds. One call after the fourth round therefore
    // means that the repeated result was not counted again.
    expect(counted.mock.calls).toEqual(winner === team!.teamId ? [[TaskDataMsg.ZDZHENGBACD, 1]] : []);
  }
  expect(bets().offer.win).toBe(team!.teamId);
});

// The button must appear by itself at noon, while the player stays in the city, and go once he has
// bet.
test('the city calls for a bet from noon until it is placed', async () => {
  // The stages of the throne peak would make the city redraw, too.
  const prepare = (player: Player) => Object.assign(peak(player), { season: 'none' });
  const game = await enterGame({ time: at(12) - MINUTE, prepare });
  await game.seesNo('x_teamZBS');
  // This ends one second after noon, which leaves the city time to redraw.
  await game.passTime(MINUTE + 1000);
  await game.tap('x_teamZBS');
  await game.tap('支持');
  await game.tap('下注');
  await game.sees('已支持');
  expect(bets().getTeamZBSBtnSkin()).toBe('');
});

// The page is opened at 11:59 and not touched again, so it must fetch the new rates by itself when
// the bets open.
test('who waits for the bets to open sees who backs whom', async () => {
  const game = await enterGame({ time: at(12) - MINUTE });
  await game.open('TeamZBjingCaiService');
  await game.sees('支持率：0%');
  await game.passTime(2 * MINUTE);
  await game.seesNo('支持率：0%');
});

test('tasks bring awards, and words for a task are ready to send', async () => {
  const game = await atTheBets(at(13));
  await game.tap('x_awardBtn');
  await game.tap('领取');
  await game.sees('恭喜获得');
  await game.closePopUp();
  // The award of the one claimed task is 20 pieces of the item 55:1.
  expect(game.holds('55:1')).toBe(20);
  // Among the tasks are one whose award was claimed and one that isn't done yet.
  for (const task of tasksOfType(12).slice(0, 3))
    if (bets().tasks.stateOf(task) !== 'claimable') bets().receiveAward(task);
  await game.settle();
  // Only the tapped claim has gone out. The calls in the loop, for tasks that can't be claimed,
  // must send nothing.
  expect(game.asked(CLAIM_TASK)).toHaveLength(1);
  await game.closePopUp();
  // Opening the page with the number of the chat task brings up the prepared words, which then
  // only need to be sent.
  await game.open('TeamZBjingCaiService', CUP_TASK.chat);
  await game.tap('发送');
  await game.sees('各位仙友，大家好！');
  expect(bets().tasks.countOf(CUP_TASK.chat)).toBe(1);
});

// Starts at 11:59, so both swaps fall into the time of preparation, and one minute later the same
// tap is refused.
test('the captain orders his team until noon, and the line-up stands from then on', async () => {
  const game = await enterGame({ time: at(12) - MINUTE });
  await game.open('TeamZBbiSaiService');
  // A member's place is his number, not his index in list1. Sorting a copy leaves the service's
  // own list alone.
  const order = () => own().match.userTeamModel!.list1.toSorted((a, b) => a.number - b.number);
  const [first, second, third] = order().map(({ userId }) => userId);
  await game.tap('x_swap1');
  await game.tap('x_swap2');
  await game.settle();
  // The first swap turns 1, 2, 3 into 2, 1, 3, and the second one exchanges the last two, which
  // gives 2, 3, 1.
  expect(order().map(({ userId }) => userId)).toEqual([second, third, first]);
  await game.passTime(MINUTE);
  await game.tap('x_swap1');
  await game.sees('只有队长可以在准备阶段调整出战顺序');
  // Still the two requests from before noon: the refusal happens in the client, without asking the
  // server.
  expect(game.asked(SWAP)).toHaveLength(2);
  await game.tap('调整阵容');
  await game.sees('当前阶段不可调整阵容');
});

test('another order is for the next match, and leaves the last ones as they were', async () => {
  const game = await enterGame();
  await game.open('TeamZBbiSaiService');
  // Reads the fights of a past match from the screen, then closes the details and the list beneath
  // them so that x_swap1 can be tapped again.
  const lastFights = async () => {
    await game.tap('对战记录');
    await game.tap('详情');
    const texts = game.texts(await game.view('TeamZBXiangQing'));
    await game.closePopUp();
    await game.closePopUp();
    return texts;
  };
  const before = await lastFights();
  await game.tap('x_swap1');
  // The report is opened anew after the swap, so the comparison would show it if the new order had
  // reached past fights.
  expect(await lastFights()).toEqual(before);
});

test('a member who is not the captain does not order the team', async () => {
  const game = await enterGame();
  await game.open('TeamZBbiSaiService');
  const { userTeamModel: team } = own().match;
  // Gives the player duty 0 and the others 1. Members are copied, so the service learns of the
  // change only through paired.
  const list1 = team!.list1.map((it) => ({ ...it, duty: Number(it.userId !== game.player.userId) }));
  own().paired({ userTeamModel: { ...team!, list1 } });
  await game.tap('x_swap1');
  await game.sees('只有队长可以在准备阶段调整出战顺序');
  expect(game.asked(SWAP)).toHaveLength(0);
});

// Opening is allowed at 11:59. From noon on, each button of the open editor must check the stage
// for itself.
test('a line-up that is open at noon cannot be changed any more', async () => {
  const game = await enterGame({ time: at(12) - MINUTE });
  cup().openLineup();
  await game.sees('一键上阵');
  await game.passTime(MINUTE);
  for (const button of ['x_applianceIcon', 'x_talisBtn', '保 存']) {
    await game.tap(button);
    await game.sees('当前阶段不可调整阵容');
    // Waits until the message has faded. Otherwise the next tap could pass on the message of the
    // one before.
    await game.passTime(5000);
    await game.seesNo('当前阶段不可调整阵容');
  }
});

// Fills the line-up with one tap and saves it. The support hero must be 0, and the formation has
// five parts separated by #.
test('the line-up of the cup has no support hero', async () => {
  const game = await enterGame();
  cup().openLineup();
  await game.tap('一键上阵');
  await game.passTime(1000);
  await game.tap('保 存');
  await game.settle();
  expect(cup().deployModel).toMatchObject({ heroSupportId: 0 });
  expect(cup().deployModel?.formationMsg.split('#')).toHaveLength(5);
  // After a new login the formation has to come from the server, which shows that saving reached
  // it.
  await game.logInAgain();
  expect(cup().deployModel?.formationMsg).not.toBe('');
});

// Covers two ways in which a choice could get lost: the earlier request is still under way, or it
// fails.
test('a page of the bracket that is chosen while another is fetched comes too', async () => {
  const game = await enterGame();
  await game.open('TeamZBsaiChengService');
  const bracket = getInstance2('TeamZBsaiChengService');
  const teams = () => bracket.slots.filter(Boolean).length;
  // Eight teams and the four winners of the first round.
  expect(teams()).toBe(12);
  await game.tap('冠军');
  await game.tap('王者组');
  await game.settle();
  expect(game.asked(BRACKET).at(-1)).toEqual({ group: 1, stage: 1, session: 1 });
  // The champion of the stars is still missing.
  expect(teams()).toBe(7);
  // The page also comes when the request for the other one is refused.
  game.refuseNext(BRACKET);
  // Both pages are chosen without waiting in between, so the king's page is selected while the
  // refused request is still pending.
  bracket.select(page.starFinal);
  bracket.select(page.king);
  await game.settle();
  expect(teams()).toBe(7);
  await game.tap('星耀组');
  expect(teams()).toBe(12);
  // Eleven hours and six minutes later the evening's results are in, and two more winners make 14.
  await game.passTime(11 * HOUR + 6 * MINUTE);
  expect(teams()).toBe(14);
});

// After each choice all three kinds of results arrive, and only the one for the chosen page may
// reach slot 15. With starB chosen, that is the second half of the first push.
test('results fill only the page to which they belong', async () => {
  const game = await enterGame();
  const bracket = getInstance2('TeamZBsaiChengService');
  // The last slot has no team unless these results fill it.
  const results = (...ids: string[]) => ({
    resultMap: ids.map((id, i) => ({ key: String(i + 1), value: [{ key: '15', value: `${id}:${id}` }] })),
  });
  const shown = [];
  for (const chosen of [page.starA, page.starB, page.starFinal, page.king]) {
    bracket.select(chosen);
    await game.settle();
    bracket.xyqScoket(results('half A', 'half B'));
    bracket.xygjScoket(results('star'));
    bracket.wzgjScoket(results('king'));
    shown.push(bracket.slots[15]?.id);
  }
  expect(shown).toEqual(['half A', 'half B', 'star', 'king']);
});

// Starts a replay from the details, skips the fight and confirms its result. The details must then
// be back, with the page beneath them.
test('a replay leads back to the report from which it was started', async () => {
  const game = await enterGame();
  await game.open('TeamZBbiSaiService');
  await game.tap('对战记录');
  await game.tap('详情');
  await game.sees('第3场');
  const battle = getInstance('FightControl').getFightService(FightCMD.TEAMZBSRECORD);
  await game.tap('回放');
  // Waits for the fight to begin, since there is nothing to jump over before that.
  await game.until(() => battle.uiIsStart, 'No fight begins');
  battle.jumpOver();
  await game.tap('确定');
  await game.sees('第1场');
  expect(getInstance2('TeamZBbiSaiService').view).toBeDefined();
});

// Opening the page already fetches the kings, so tapping their tab must not ask again.
test('the honours open with the kings, and each group is asked for once', async () => {
  const game = await enterGame();
  await game.open('TeamZBrongYaoService');
  const honours = getInstance2('TeamZBrongYaoService');
  // The team's best place is held twice, in the standing and in the list of teams, and both must
  // follow the chosen group.
  const bestPlaces = () => [honours.standing.historyRank, honours.rankModel.find(({ teamId }) => teamId === OWN)?.rank];
  await game.tap('王者组');
  expect(bestPlaces()).toEqual([2, 2]);
  await game.tap('星耀组');
  await game.settle();
  expect(bestPlaces()).toEqual([1, 1]);
  expect(game.asked(HONOURS)).toEqual([{ group: 1 }, { group: 2 }]);
  await game.sees('星耀组半决赛');
  await game.sees('4天13小时后结束');
});

// The pop-up needs more than one answer. In between, it must leave the place blank rather than
// show a wrong one.
test('the awards say no place while only the honours behind them are told', async () => {
  const game = await enterGame();
  // A second of delay keeps the answers far enough apart to look at the state between them.
  game.network.lag = 1000;
  await game.open('TeamZBrongYaoService');
  await game.show(makeView('TeamZBAward', 2));
  const { x_rank: place } = await game.view('TeamZBAward');
  await game.until(() => getInstance2('TeamZBrongYaoService').isTold);
  await game.settle();
  expect(place.text).toBe('');
  // The place must still come once the rest has arrived; until fails if it doesn't.
  await game.until(() => place.text);
});

// Starts on Sunday at 23:50, so the hour that passes leads into the new season while the pop-up
// stays open. The parameter page is a service's name here and hides the imported page.
test.each([
  ['TeamZBbiSaiService', 'x_recordBtn', 'TeamZBZhanBao'],
  ['TeamZBjingCaiService', 'x_recordBtn', 'TeamZBZhanBao'],
  ['TeamZBrongYaoService', 'x_awardBtn', 'TeamZBAward'],
] as const)('what %s opens with %s begins anew with the season', async (page, button, popUp) => {
  const game = await enterGame({ time: nextTime('sun 23:50', START) });
  await game.open(page);
  await game.tap(button);
  const before = game.texts(await game.view(popUp));
  await game.passTime(HOUR);
  const after = game.texts(await game.view(popUp));
  expect(after).not.toEqual(before);
  await game.closePopUp();
  await game.tap(button);
  // A pop-up opened afresh shows the same texts, so the open one was renewed completely.
  expect(game.texts(await game.view(popUp))).toEqual(after);
});

// At midnight the page asks again, and this answer is held back for four seconds. The old teams
// must stay meanwhile, instead of the words for an empty list.
test.each([
  ['TeamZBpaiHangService', 'TeamZBpaiHang', RANKING, /^暂无/],
  ['TeamZBrongYaoService', 'TeamZBrongYao', HONOURS, /^上赛季暂无/],
] as const)('in a new season, the teams of %s stay until the new ones come', async (service, name, command, empty) => {
  const game = await enterGame({ time: nextTime('sun 23:59', START) });
  await game.open(service);
  const view = await game.view(name);
  // Keeps only texts that contain a part of a team's name, so countdowns and labels don't disturb
  // the comparison.
  const teams = () => game.texts(view).filter((text) => /三侠|小队|同盟/.test(text));
  const before = teams();
  game.player.world.misbehave({ command, frame: 'delay', ms: 4000 });
  // Two seconds past midnight the second request is out, but its answer isn't there yet. Five
  // seconds later it is.
  await game.passTime(TimeUtil.getTimeToZeroPoint() + 2000);
  expect([game.asked(command).length, teams(), findAll(empty)]).toEqual([2, before, []]);
  await game.passTime(5000);
  expect(teams()).not.toEqual(before);
});

// A refused request must leave the list empty, not filled with the kings seen before.
test('no group shows the teams of the other, whatever becomes of its request', async () => {
  const game = await enterGame();
  await game.open('TeamZBpaiHangService');
  const ranking = () => getInstance2('TeamZBpaiHangService');
  const kings = ranking().userRankMsg;
  game.refuseNext(RANKING);
  await game.tap('星耀组');
  await game.settle();
  await game.sees('未上榜');
  expect([kings.length, ranking().userRankMsg.length]).toEqual([7, 0]);
  // A group that is chosen while the other one is fetched still comes, also when the first request is refused.
  game.refuseNext(RANKING);
  // Asks for both groups without waiting. The first request is refused, and the stars must come
  // all the same.
  for (const chosen of [group.king, group.star]) ranking().getMsg(chosen);
  await game.settle();
  expect([ranking().userRankMsg.length, ranking().ownTeam?.rank]).toEqual([16, 4]);
  // The team has no place among the kings, hence no award there. Place 4 among the stars falls
  // into the third row of awards.
  expect([group.king, group.star].map((it) => ranking().getRankAward(it))).toEqual([
    '',
    ranking().awardsOf(group.star)[2]!.award,
  ]);
});

test('a new season begins with no bets and no claimed tasks', async () => {
  const game = await enterGame({ time: at(22, 4) });
  // A task made by hand will do, since it asks for just one bet and the player has already placed
  // some.
  bets().receiveAward({ id: 101_001, title: '', key: CUP_TASK.bet, need: 1, award: '' });
  await game.settle();
  expect(bets().tasks.claimed).toBe(1);
  // From Sunday 22:00 to Monday 01:00, into the first round of the new season.
  await game.passTime(3 * HOUR);
  expect([bets().tasks.claimed, bets().tasks.countOf(CUP_TASK.bet)]).toEqual([0, 0]);
  expect([cup().getSaiCheng(), bets().offer.teamList.length]).toEqual(['星耀组十六强赛', 2]);
});

// A push may carry only some of its fields. With just key 2 the season's end moves by a day and
// its start stays.
test('what a push lacks stays as it was', async () => {
  await enterGame();
  const { season } = cup();
  cup().timeRefresh([{ key: '2', value: String(season.end + DAY) }]);
  expect(cup().season).toEqual({ start: season.start, end: season.end + DAY });
  bets().pairChanged({ teamList: [] });
  expect(bets().offer.teamList).toHaveLength(2);
  for (const [statusRank, expected] of [
    [group.king, group.king],
    [0, group.king],
  ] as const) {
    // The second push carries 0, which names no group, so the king's number from the first one
    // must remain.
    cup().qualified({ statusRank });
    expect(getInstance2('TeamZBrongYaoService').standing.statusRank).toBe(expected);
  }
  expect(bets().offer.teamList).toHaveLength(0);
});

// None and over read the same; only a season that is still ahead has a countdown. In all three
// cases the state is 0.
test.each([
  ['none', '', '等待开赛'],
  ['ahead', '开启倒计时:4天13小时', '4天13小时后开赛'],
  ['over', '', '等待开赛'],
] as const)('with the season %s, hub and honours say so', async (state, hub, words) => {
  // The state is set before the player enters, so the client never sees a running season.
  const game = await enterGame({ prepare: (player) => Object.assign(cupOf(player), { season: state }) });
  expect([cup().getTeamZBOpenTime(), cup().getSeasonTime(), cup().getState()]).toEqual([hub, words, 0]);
  await game.open('TeamZBbiSaiService');
  await game.sees('虚位以待');
});
