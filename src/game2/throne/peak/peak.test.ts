/*
 * Plays scenes of the throne peak through the client against a played server. A test enters the
 * game at a chosen time, opens windows, taps by the text on the screen and moves the clock with
 * passTime. It then looks at the state of the services, at the texts shown and at the requests
 * that were sent. The clock carries most of the meaning, since bets, duels, stages and seasons all
 * change at fixed hours.
 */
import { expect, test, vi } from 'vitest';
import { peak } from '../../../../standin/areas/throne/peak.ts';
import { offeredMatch, ownMatch, roundsOf } from '../../../../standin/areas/throne/peakWeek.ts';
import { standing } from '../../../../standin/areas/throne/standing.ts';
import { enterGame, type Game, playServer, START } from '../../../../test/support/enterGame.ts';
import { riseTo } from '../../../../test/support/riseTo.ts';
import { DAY, HOUR, MINUTE } from '../../../core/calendar.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import type { Claim } from '../../../game/common/claimRow.ts';
import { TaskDataMsg } from '../../../game/common/conditions.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import type { ThroneGuessInfo } from '../../../schema/types.ts';
import { tasksOfType } from '../bets/BetTasks.ts';
import { showBetRecords, showOwnDuels } from './popUps.ts';

/**
 * Ids of requests. Tests count them with asked, to prove that the client did or didn't send one,
 * or have the next one refused with refuseNext.
 */
const [BET, TALISMANS, TEAMS, BRACKET] = [33826, 33824, 33825, 33823] as const;

/**
 * These are functions, not constants, so that a service is looked up when a test needs it, after
 * enterGame, and not while the module loads.
 */
const season = () => getInstance2('ThronePeakService');
const duels = () => getInstance2('ThronePeakContestService');
const bets = () => getInstance2('ThronePeakCaiService');
/** Tests begin on a Wednesday, the third day of a season. */
const at = (hour: number, days = 0): number => START + (hour - 10) * HOUR + days * DAY;

/**
 * The service has to be opened after entering the game, and its window is what the taps of the bet
 * tests then hit.
 */
async function atTheBets(time: number): Promise<Game> {
  const game = await enterGame({ time });
  await game.open('ThronePeakCaiService');
  return game;
}

test('who bets on the winner has a task moved at nine, and a new duel to bet on at midnight', async () => {
  const game = await atTheBets(at(20));
  // The match is taken from the server's side, which knows the winner before the client does.
  const { winner, one } = offeredMatch(game.player, game.player.now);
  const wonBefore = bets().tasks.countOf(TaskDataMsg.WZDFS_CAISUCCESS);
  const { exp } = getInstance2('BetLevelService');
  expect(bets().getCaiRedPoint()).toBe(true);
  // The first button supports the player called one, the second the other, so this tap is on the
  // winner's side whichever side that is.
  await game.tap('支持', { nth: winner === one ? 0 : 1 });
  await game.sees('竞猜成功');
  await game.sees('已支持');
  expect(bets().getCaiRedPoint()).toBe(false);
  expect(bets().tasks.countOf(TaskDataMsg.WZDFS_CAI)).toBe(3);
  // From 20:00 to 21:07, one minute after the duels end at 21:06.
  await game.passTime(HOUR + 7 * MINUTE);
  expect(bets().getCaiDaydInfo().win).toBe(winner);
  // The client knows the winner by now. Telling it once more must not count the same win twice, so
  // the count may be higher by one only.
  bets().caiWinnerRush({ winner });
  expect(bets().tasks.countOf(TaskDataMsg.WZDFS_CAISUCCESS)).toBe(wonBefore + 1);
  expect(getInstance2('BetLevelService').exp).toBe(exp + 30);
  // It is now 00:07. The duel on offer is a new one, with neither a winner nor a bet.
  await game.passTime(3 * HOUR);
  expect(bets().getCaiDaydInfo()).toMatchObject({ win: 0, userGuessing: 0 });
});

// Noon itself already belongs to the time for bets, so the two cases lie on either side of the
// bound.
test.each([
  ['a minute before noon', at(12) - MINUTE, '当前不在竞猜时间内', 0],
  ['at noon', at(12), '竞猜成功', 1],
])('%s a bet is refused or taken', async (_, time, words, requests) => {
  const game = await atTheBets(time);
  await game.tap('支持');
  await game.sees(words);
  // The second tap must send nothing in either case: before noon the client refuses by itself, and
  // after a bet that was taken there is nothing more to bet on this duel. Hence 0 and 1 requests.
  await game.tap('支持');
  await game.settle();
  expect(game.asked(BET)).toHaveLength(requests);
});

test('a refused bet leaves the player free to bet again', async () => {
  const game = await atTheBets(at(13));
  // Only the next request is refused, so the second tap shows whether the client has let go of the
  // failed bet.
  game.refuseNext(BET, '竞猜人数过多');
  await game.tap('支持');
  await game.sees('竞猜人数过多');
  await game.tap('支持');
  await game.sees('已支持');
});

test('bets bring awards for tasks and levels, and words for a task are ready to send', async () => {
  const game = await atTheBets(at(13));
  expect(bets().getRedPoint()).toBe(true);
  await game.tap('x_awardBtn');
  await game.tap('领取');
  await game.sees('恭喜获得');
  await game.closePopUp();
  await game.tap('等 级');
  await game.sees('竞猜等级 3，距下一级还需 70 经验');
  await game.tap('领取');
  await game.sees('恭喜获得');
  // Two are closed here: the notice of what was received, and the window of awards under it.
  await game.closePopUp();
  await game.closePopUp();
  // Opened with this task, the window fills the chat input by itself, which is why the test can
  // send without typing.
  await game.open('ThronePeakCaiService', TaskDataMsg.WZDFS_CHAT);
  await game.tap('发送');
  await game.sees('各位仙友，大家好！');
  expect(bets().tasks.countOf(TaskDataMsg.WZDFS_CHAT)).toBe(1);
  // The words aren't suggested again when the player returns from another window.
  await game.open('ChatControl');
  getInstance('ChatControl').cost();
  await game.settle();
  expect((await game.view('ThronePeakCaiView')).chat.input.text).toBe('');
});

test('a task leads to where it is done, and the last award that is claimed takes the red dot along', async () => {
  const game = await atTheBets(at(13));
  await game.tap('x_awardBtn');
  const { data } = await game.view('BetAwards');
  // The cast names the one method that the test needs from a page of the awards window.
  const claimsOf = (page: number) => (data.pages[page] as { claims(): readonly Claim[] }).claims();
  // If no row had such a title, the optional calls would do nothing, and the check of the input
  // below would fail.
  claimsOf(0)
    .find(({ title }) => title?.includes('发言'))
    ?.go?.();
  await game.settle();
  expect((await game.view('ThronePeakCaiView')).chat.input.text).toBe('各位仙友，大家好！');
  await game.open('ThronePeakContestService');
  const { x_awardRed: dot } = await game.view('ThronePeakContestUi');
  // Both lists are fetched before the first award is claimed. The break leaves only the inner
  // loop, so if the dot went out on the first page already, the first row of the second page would
  // fail.
  for (const claims of [claimsOf(0), claimsOf(1)])
    for (const { state, claim } of claims) {
      // The dot must last until the final award is taken, so it is checked before each row, also
      // before rows that can't be claimed.
      expect(dot.visible).toBe(true);
      // Rows in another state are passed over, as there is nothing to take from them.
      if (state === 'claimable') claim();
      await game.settle();
      if (!bets().getRedPoint()) break;
    }
  expect([bets().getRedPoint(), dot.visible]).toEqual([false, false]);
});

test('in his duel the player has the level that he has risen to', async () => {
  const game = await enterGame();
  // The level is raised after the login, so the page can't get by with the level told at the
  // start.
  await riseTo(game, 82);
  await game.open('ThronePeakContestService');
  expect((await game.view('ThronePeakContestUi')).duelists.leftDetail.text).toContain('82');
});

test('the round on the main page changes at midnight', async () => {
  // One minute before the fourth day. The third and the fourth day both belong to stage 2, so only
  // the round changes, not the stage.
  const game = await enterGame({ time: at(24) - MINUTE });
  await game.open('ThronePeakService');
  await game.sees('八强赛首轮');
  await game.passTime(MINUTE);
  await game.sees('八强赛次轮');
});

test('the main page tells the rank in the throne war as it is by now', async () => {
  playServer();
  const game = await enterGame({ prepare: (player) => Object.assign(peak(player), { season: 'none' }) });
  // Points are added after the login, so that a rank of 1 can't come from anything the client was
  // told on entering.
  standing(game.player).points = 99_999;
  await game.open('ThronePeakService');
  await game.sees(/王座之战排名：1，/);
});

test('words that the server refuses stay in the input, and can be sent again at once', async () => {
  const game = await atTheBets(at(13));
  const { chat } = await game.view('ThronePeakCaiView');
  chat.input.text = '青萝必胜';
  // The refusal applies to the first sending only. The words must survive it, and it must not
  // start the pause between two lines.
  game.refuseNext(31601, '暂时不能发言');
  await game.tap('发送');
  await game.sees('暂时不能发言');
  expect(chat.input.text).toBe('青萝必胜');
  await game.tap('发送');
  await game.settle();
  // After the second sending the input is empty and the line stands in the chat once. The
  // comparison is by the end of the text, as something may stand before the words.
  expect([chat.input.text, bets().chat.lines.filter(({ txtStr }) => txtStr.endsWith('青萝必胜')).length]).toEqual([
    '',
    1,
  ]);
  // The next line can't be sent yet: there is a pause between two.
  chat.input.text = '再来';
  await game.tap(chat.send);
  // One request was refused and one accepted. The tap during the pause adds no third.
  expect(game.asked(31601)).toHaveLength(2);
});

test('a duel counts as one when it is new, not at each login', async () => {
  const game = await enterGame({ time: at(23) });
  const count = () => bets().tasks.countOf(TaskDataMsg.WZDFS_FIGHT);
  // The spy lets calls through, so counting goes on as usual while the test can see how often the
  // client itself reported a duel.
  const fed = vi.spyOn(getInstance('TaskDataManger'), 'isSucceed');
  const rival = duels().duel.rightInfo?.userId;
  expect(count()).toBe(3);
  // The same duel arrives again with the login and must not be taken for a new one.
  await game.logInAgain();
  expect(count()).toBe(3);
  // From 23:00 to 00:01, so the next day's duel comes while the player is online.
  await game.passTime(HOUR + MINUTE);
  expect(count()).toBe(4);
  expect(duels().duel.rightInfo?.userId).not.toBe(rival);
  // The server itself counts the duel that began while the player was away.
  game.player.world.misbehave('drop now');
  await game.passTime(DAY);
  await game.logInAgain();
  expect(count()).toBe(5);
  // The one report is for the duel that began at midnight in the player's presence. A second would
  // mean that the client had counted the duel of his absence on top of the server.
  expect(fed.mock.calls.filter(([condition]) => condition === TaskDataMsg.WZDFS_FIGHT)).toHaveLength(1);
});

test('whoever is no entrant has no rank, no duel and no seat in the bracket', async () => {
  const game = await enterGame({ as: 'beginner', time: at(22) });
  season().getRankMsg();
  showOwnDuels();
  await game.settle();
  // He has no rank of his own, but the list of ranks still has its ten rows.
  expect([season().ownRank.rank, season().rankList.rows.length, duels().getMyFightArr().length]).toEqual([0, 10, 0]);
  // The first round has 64 matches of two players. That fits the layout of stage 1: 16 groups, 2
  // brackets each, 4 entrants in a bracket.
  expect(roundsOf(game.player, game.player.now)[0]!.flatMap(({ one, other }) => [one, other])).toHaveLength(128);
  // Two days before START is the first day of the season, when a player who takes part would have
  // a match.
  expect(ownMatch(game.player, START - 2 * DAY)).toBeUndefined();
});

test('only the records of bets tell on whom the player has bet', async () => {
  playServer();
  const game = await enterGame();
  // Support 1 with victory 2 is a bet on the left player in a duel that the right one won.
  const record = { userId1: 1, userId2: 2, support: 1, victory: 2, group: 1 } as ThroneGuessInfo;
  // Both services return the same record, so a difference between the two windows can only come
  // from how each window is built.
  vi.spyOn(duels(), 'getMyFightArr').mockReturnValue([record]);
  vi.spyOn(bets(), 'getJingCaiArr').mockReturnValue([record]);
  for (const [show, bet] of [
    [showOwnDuels, undefined],
    [showBetRecords, 'left'],
  ] as const) {
    show();
    const { data } = await game.view('TPCaiRecordPanel');
    expect(data.records()[0]).toMatchObject({ winner: 'right', bet });
    await game.closePopUp();
  }
});

test('teams of two, three and five are saved until noon, with their talismans', async () => {
  // Five minutes before noon, when bets open and the teams are locked.
  const game = await enterGame({ time: at(12) - 5 * MINUTE });
  const teams = getInstance2('TPDmblService');
  await game.open('ThronePeakContestService');
  await game.tap('x_tiaoZhengBtn');
  // Each turn fills one team. The first two buttons lead on to the next team, the last one saves
  // all three, which is why a single request is expected below.
  for (const next of ['下一队', '下一队', '保存']) {
    await game.tap('一键上阵');
    await game.passTime(1000);
    await game.tap(next);
  }
  await game.sees('调整阵容');
  expect(game.asked(TEAMS)).toHaveLength(1);
  // Heroes are separated by "#" in the text of a team, so the number of parts is the size of the
  // team.
  expect(teams.set.records.map(({ formationMsg }) => formationMsg.split('#').length)).toEqual([2, 3, 5]);
  expect(duels().duel.leftInfo?.fightNum).toBeGreaterThan(0);
  const saving = teams.saveSkill(1, '');
  await game.settle();
  expect(await saving).toBe(true);
  // The clock passes noon. From here the service has to answer false by itself: the count of
  // requests stays at the one sent before.
  await game.passTime(5 * MINUTE);
  expect([await teams.saveSkill(1, ''), teams.mayChange()]).toEqual([false, false]);
  expect(game.asked(TALISMANS)).toHaveLength(1);
  // The general screen of defences shows the teams at any time.
  await game.passTime(5000);
  // The general screen needs to know which defence it is to show before it is opened.
  getInstance('HeroDefendLineupControl').setSelectId(HeroDmblCMD.WANGZUODFS);
  await game.open('HeroDefendLineupControl');
  await game.tap('x_applianceIcon');
  await game.sees('竞猜和比赛期间不能调整阵容');
});

/**
 * Opens the main page first and then the bracket. With the default time it is the third day, so
 * the bracket starts at stage 2.
 */
async function atTheBracket(time = START) {
  const game = await enterGame({ time });
  await game.open('ThronePeakService');
  await game.open('ThronePeakCourseService');
  return { game, course: getInstance2('ThronePeakCourseService') };
}

test('the bracket opens at the stage of the day; a group that is chosen while another is fetched comes too', async () => {
  const { game, course } = await atTheBracket();
  // Group 0 of the client is group 1 in a request.
  expect(game.asked(BRACKET)).toEqual([{ type: 2, groupType: 1 }]);
  // Stage 2 has seven seats in a bracket: the four entrants first, then three for winners. Only
  // the entrants are sure to be known, so only they are checked.
  const isFilled = () => course.getPage().every((seats) => seats.slice(0, 4).every(Boolean));
  expect(isFilled()).toBe(true);
  // Nothing is awaited between the two choices, so group 2 is chosen while group 1 is still on its
  // way. The page then shows group 2, which must not be forgotten.
  for (const group of [1, 2]) {
    course.setCourseData(2, group);
    course.getMsg();
  }
  await game.settle();
  expect(isFilled()).toBe(true);
  // The second group also comes when the request for the first is refused.
  game.refuseNext(BRACKET);
  for (const group of [1, 2]) {
    course.setCourseData(1, group);
    course.getMsg();
  }
  await game.settle();
  expect(isFilled()).toBe(true);
});

test('both pages of the bracket’s third stage come with one request', async () => {
  const { game } = await atTheBracket();
  await game.tap('四强赛');
  await game.tap('x_rightBtn');
  // The request made on opening, for stage 2, is cut off. For stages 3 and 4 askedGroup gives 1
  // whatever the group, so turning the page needs no further request.
  expect(game.asked(BRACKET).slice(1)).toEqual([{ type: 3, groupType: 1 }]);
});

test('the results of the evening come into an open bracket', async () => {
  const { game, course } = await atTheBracket(at(21));
  // Seats after the four entrants: two winners of the first round, then the winner of the bracket.
  const winners = () => course.getPage()[0]!.slice(4).map(Boolean);
  expect(winners()).toEqual([false, false, false]);
  // At 21:07 the duels of the day are over. Stage 2 takes two days, so the last seat stays empty
  // until tomorrow.
  await game.passTime(7 * MINUTE);
  expect(winners()).toEqual([true, true, false]);
  // Results of a group that wasn't shown yet come when the group is fetched.
  course.setCourseData(2, 3);
  expect(course.getPage().flat().some(Boolean)).toBe(false);
});

test('a group of the bracket calls no place vacant before the server has told who stands there', async () => {
  const game = await enterGame();
  // Set after the login, so only the requests of the bracket are slow. The second of delay gives
  // the test time to look at the page before the reply.
  game.network.lag = 1000;
  await game.open('ThronePeakCourseService');
  expect(game.texts()).not.toContain('虚位以待');
  await game.sees('虚位以待');
  // The next group has its own request, so the same wait has to be respected again.
  await game.tap('x_rightBtn');
  expect(game.texts()).not.toContain('虚位以待');
  await game.sees('虚位以待');
});

test('what is left of a phase is told in its units', async () => {
  const game = await enterGame();
  await game.open('ThronePeakContestService');
  // Hours may be missing when less than one is left, but minutes must be there.
  expect((await game.view('ThronePeakContestUi')).timeBox.time.text).toMatch(/^(\d+小时)?\d+分/);
});

test('from any tab the bracket opens at the stage of the day, or where the player has gone since', async () => {
  const game = await enterGame();
  // Goes by way of another tab each time, because the stage has to be kept or chosen anew when the
  // bracket is opened again.
  const shown = async () => {
    await game.open('ThronePeakContestService');
    await game.open('ThronePeakCourseService');
    return getInstance2('ThronePeakCourseService').getCourseData().course;
  };
  expect(await shown()).toBe(2);
  await game.tap('三十二强赛');
  expect(await shown()).toBe(1);
  // Now it is the fifth day, whose stage is 3. The stage chosen two days ago no longer holds.
  await game.passTime(2 * DAY);
  expect(await shown()).toBe(3);
  // An open page moves on to the next stage at midnight.
  await game.passTime(DAY);
  await game.sees('总决赛');
  expect(getInstance2('ThronePeakCourseService').getCourseData().course).toBe(4);
});

test('an open bracket shows who gets into its stage, and at midnight the players of the new season', async () => {
  // The fourth day, an hour before the duels that decide who gets into stage 3.
  const game = await enterGame({ time: at(20, 1) });
  const course = getInstance2('ThronePeakCourseService');
  // A bracket of stage 3 has two entrants, so its first two seats are the ones to look at.
  const entrants = () => course.getPage().flatMap((seats) => seats.slice(0, 2));
  await game.open('ThronePeakCourseService');
  await game.tap('四强赛');
  expect(entrants().some(Boolean)).toBe(false);
  // At 22:00 the duels are over, and the page has to fill while it stays open.
  await game.passTime(2 * HOUR);
  expect(entrants().every(Boolean)).toBe(true);

  course.setCourseData(1, 0);
  await game.passTime(3 * DAY);
  expect(entrants().every(Boolean)).toBe(true);
});

test('whoever was away while it was fought finds the bracket as it stands now', async () => {
  const { game, course } = await atTheBracket(at(20));
  const winners = () => course.getPage()[0]!.slice(4).filter(Boolean);
  // The bracket has been loaded once without winners. Seats kept from then would be out of date
  // after the absence.
  expect(winners()).toHaveLength(0);
  // With the connection gone, the results pushed at nine don't reach the client, so it must fetch
  // them after the new login.
  game.player.world.misbehave('drop now');
  await game.passTime(2 * HOUR);
  await game.logInAgain();
  await game.open('ThronePeakService');
  await game.open('ThronePeakCourseService');
  expect(winners()).toHaveLength(2);
});

test('a replay leads back to the duel from which it was opened', async () => {
  const game = await enterGame();
  await game.open('ThronePeakCourseService');
  await game.tap('三十二强赛');
  await game.tap('x_vodie32_1_7');
  const battle = getInstance('FightControl').getFightService(FightCMD.THRONEPEAKRECORD);
  await game.tap('回放');
  // The fight can be skipped only once its display has begun.
  await game.until(() => battle.uiIsStart, 'No fight begins');
  battle.jumpOver();
  await game.sees(/胜者/);
  // Confirming the result takes the way back that start.ts gives for this type of fight.
  await game.tap('确定');
  await game.sees('对战详情');
});

test.each([
  ['running, in the afternoon', 'running', at(13), '王座巅峰赛竞猜已开启', true],
  ['running, before bets are open', 'running', at(11), '王座巅峰赛竞猜已开启', false],
  ['over since yesterday', 'over', at(9), '巅峰三甲', true],
] as const)('while a season is %s, a login may tell of it', async (_, state, time, words, isTold) => {
  const game = await enterGame({
    time,
    greeted: true,
    // The state of the season is set before the login, as the login is what brings the pop-up.
    prepare: (player) => Object.assign(peak(player), { season: state }),
  });
  // Spaces are removed from the texts on the screen, so that words set apart for looks still
  // match.
  const isShown = () => game.texts().some((it) => it.replaceAll(' ', '').includes(words));
  // Pop-ups of other features come first.
  for (let turns = 0; turns < 9 && !isShown(); turns++) {
    getInstance('ViewControl').removeSmallPanel();
    await game.passTime(1000);
  }
  expect(isShown()).toBe(isTold);
  expect(season().isRunning).toBe(state === 'running');
  // Only the reminder about bets has the box to tick.
  if (!isTold || state === 'over') return;
  // The first tap ticks the box and the second clears it, and each must reach the service at once.
  for (const isUnwanted of [true, false]) {
    await game.tap('x_selImg');
    expect(season().isGouXuan).toBe(isUnwanted);
  }
});

test('a season ahead sends a notice, and takes no bets', async () => {
  // One in the afternoon would be a time for bets if the season were running.
  const game = await enterGame({ time: at(13), prepare: (player) => Object.assign(peak(player), { season: 'ahead' }) });
  expect(getInstance('MailService').getMailInfo(-2)).toBeDefined();
  await game.open('ThronePeakContestService');
  await game.sees('暂未开启');
  expect([season().getCaiStage(), season().getNowTimePlan()]).toEqual([false, true]);
});

test('the emblem comes in place of the duel when the season ends', async () => {
  // On the last evening at 21:05, while the final is fought.
  const game = await enterGame({ time: at(21, 4) + 5 * MINUTE });
  await game.open('ThronePeakContestService');
  const { x_dbBox } = await game.view('ThronePeakContestUi');
  expect([x_dbBox.visible, x_dbBox.numChildren]).toEqual([false, 0]);
  // At 21:31, one minute after the season's end.
  await game.passTime(26 * MINUTE);
  expect([x_dbBox.visible, x_dbBox.numChildren]).toEqual([true, 1]);
});

test('the tasks for bets begin anew with the next season', async () => {
  // The last minute before the new season, so that both sides of midnight can be compared.
  const game = await enterGame({ time: at(24, 4) - MINUTE });
  bets().receiveAward(tasksOfType(10)[0]!);
  await game.settle();
  const tasksDone = () => [bets().tasks.claimed, bets().tasks.countOf(TaskDataMsg.WZDFS_FIGHT)];
  // One award has been claimed, and the seven duels are one for each day of the season.
  expect(tasksDone()).toEqual([1, 7]);
  await game.passTime(2 * MINUTE);
  // At 00:01 nothing is claimed, and the first duel of the new season counts already.
  expect(tasksDone()).toEqual([0, 1]);
});

test('after the final the season is settled, and at midnight the next one begins', async () => {
  const game = await enterGame({ time: at(21, 4) + 5 * MINUTE });
  const before = season().season;
  expect([season().getCaiStage(), season().getNowTimePlan()]).toEqual([false, false]);
  // At 21:10 the duels are over, and the last day has its settlement until 21:30.
  await game.passTime(5 * MINUTE);
  expect([season().getTopTimeLab()?.phase, season().getNowTimePlan()]).toEqual(['赛季结算', true]);
  // At 21:31 the season is over, and the time until midnight is told as closed.
  await game.passTime(21 * MINUTE);
  expect(season().getContestStage()).toEqual({ stage: 'closed', end: at(24, 4) });
  // The player was second.
  expect(
    season()
      .topThree.map(({ userId }) => userId)
      .indexOf(game.player.userId),
  ).toBe(1);
  // The dates of the next season are known before it begins, a week after the old ones.
  expect(season().season).toEqual({ start: before.start + 7 * DAY, end: before.end + 7 * DAY });
  // One minute past midnight. The second place stays as the best result, while the rank starts
  // from nothing.
  await game.passTime(2.5 * HOUR);
  expect(season().getContestStage().stage).toBe('entrant');
  expect(season().standing).toMatchObject({ best: 2, rank: 0 });
  expect(season().getRankAward()).toBe('');
  expect(
    [duels().duel, bets().getCaiDaydInfo()].map(({ leftInfo, rightInfo }) => Boolean(leftInfo && rightInfo)),
  ).toEqual([true, true]);
});
