/*
 * Plays the throne war and its bets through the game's own screens against a simulated server. A
 * test may prepare the player on the server first, then enters the game, taps its way through, and
 * checks three things: the words on the screen, the requests that were sent, and the state of the
 * services. `atTheWar` opens the war's page, `facing` sets an opponent who already waits, and
 * `skipAll` runs a whole series without watching it. Time is moved by the tests themselves, so
 * waits for midnight or for delayed replies are exact.
 */
import { expect, test, vi } from 'vitest';
import { crowd, grant } from '../../../../standin/area.ts';
import { decrees } from '../../../../standin/areas/offers/thronePass.ts';
import { standing } from '../../../../standin/areas/throne/standing.ts';
import { war } from '../../../../standin/areas/throne/war.ts';
import type { Player } from '../../../../standin/server/players.ts';
import { enterGame, type Game, playServer, START } from '../../../../test/support/enterGame.ts';
import { HOUR, MINUTE } from '../../../core/calendar.ts';
import { MsgCMD } from '../../../core/events.ts';
import { Message } from '../../../core/Message.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { powerWords } from '../../../game/common/powerWords.ts';
import { ownHeads } from '../../../game/lineup/shownTeams.ts';
import type { RankGeneralInfo } from '../../../schema/types.ts';
import { BATTLE, CITY } from '../../../ui/mainViews.ts';
import { gradeRanks } from '../gradeRanks.ts';

/**
 * The numbers of the requests, by which a test counts what was asked and has single replies
 * refused or delayed.
 */
const MSG = 33501;
const MATCH = 33502;
const TARGET_TEAMS = 33503;
const FIGHT = 33507;
const BUY = 33510;
const CLAIM = 33519;
const PAIRS = 33511;
const BET = 33513;
const TALISMANS = 33504;

/**
 * These are functions, so that no service is looked up before a test has entered its game.
 */
const season = () => getInstance2('WangZuoWarService');
const fights = () => season().fights;
const bets = () => getInstance2('WZWJingCaiService');
const teams = () => getInstance2('WZDmblService').set;
const power = () => getInstance('PowerUtil').getPlayerPower();

async function atTheWar(setUp: Parameters<typeof enterGame>[0] = {}): Promise<Game> {
  const game = await enterGame(setUp);
  await game.open('ChallengeControl');
  await game.scrollTo('contest8');
  await game.tap('contest8');
  await game.settle();
  return game;
}
/** An opponent whom the server found earlier: his match costs no further try. */
const facing = (place: number) => (player: Player) => {
  // The place counts from the end if negative. The tests take -1 for an opponent who is beaten and
  // 0 for one who wins.
  war(player).match = { rivalId: crowd.at(place)!.userId, winners: [] };
};
async function skipAll(game: Game): Promise<void> {
  await game.tap('x_fightBtn');
  await game.sees('王座对阵');
  // The box toggles, and the choice is kept with the player's data. Tapping it without looking
  // could switch the skipping off again.
  if (!fights().isJump) await game.tap('x_jumpBox');
  // The button of the same name now belongs to the pop-up with the opponent, and starts the series
  // instead of looking for a match.
  await game.tap('x_fightBtn');
  await game.settle();
}

test('three teams fight in their order, until two victories win the series', async () => {
  const game = await atTheWar({ prepare: facing(-1) });
  await game.tap('x_fightBtn');
  await game.sees('初来乍到');
  await game.tap('x_fightBtn');
  const battle = getInstance('FightControl').getFightService(FightCMD.WANGZUOZHENGBA);
  for (const type of [1, 2]) {
    // A fight can only be jumped over once its screen has started, and the second one begins only
    // after the reply to the first.
    await game.until(() => battle.uiIsStart, 'No fight begins');
    expect(fights().series.fight).toBe(type);
    battle.jumpOver();
    await game.settle();
  }
  await game.sees('王座积分：770（+25）');
  // The third team is never sent, since two victories already decide the series.
  expect(game.asked(FIGHT).map(({ type }) => type)).toEqual([1, 2]);
  // All five tries are left, because the opponent was waiting beforehand and his match cost none.
  expect([season().frequency, game.holds('32:1')]).toEqual([5, 40]);
  await game.tap('确定');
  // The grade's bar counts from where the grade begins: 770 points are 170 beyond the 600 at which
  // it is reached.
  await game.sees('170/300');
});

test.each([
  [745, '735（-10）'],
  // The player loses his last points. The reply's 0 could also mean that it doesn't tell them.
  [4, '0（-4）'],
])('a lost series takes points from %d, and the result says so', async (points, words) => {
  // The points are set before the player enters, so the series starts from them. From 745 a loss
  // of 10 leads to 735. From 4 it stops at 0, so the change reads -4 and not -10. In that case the
  // reply's 0 makes `fightCall` ask for the points before it shows the end.
  const game = await atTheWar({
    prepare(player) {
      facing(0)(player);
      standing(player).points = points;
    },
  });
  await skipAll(game);
  await game.sees(`王座积分：${words}`);
  expect(game.asked(FIGHT)).toHaveLength(3);
  expect(season().throneIntegral).toBe(Math.max(0, points - 10));
  // The most points that he has ever had stay as they were.
  expect(standing(game.player).best).toBe(760);
  await game.tap('确定');
  expect(fights().series.isRunning).toBe(false);
});

test('an opponent whose teams are refused is looked for again', async () => {
  const game = await atTheWar();
  game.refuseNext(TARGET_TEAMS, '对战已失效');
  await game.tap('x_fightBtn');
  await game.sees('对战已失效');
  await game.passTime(1000);
  await game.tap('x_fightBtn');
  await game.sees('王座对阵');
  // The refusal makes the game forget the opponent, so a second match is requested. It still costs
  // no second try: the server has kept him, and the count stays at 4 after the first.
  expect([game.asked(MATCH).length, season().frequency]).toEqual([2, 4]);
});

test.each([
  ['a series has brought a level', 30, skipAll],
  ['the server tells of one', 0, tellOfThePass],
])('the pass shows its red dot on the open page as soon as %s', async (_, experience, happens) => {
  const game = await atTheWar({
    prepare(player) {
      facing(-1)(player);
      if (experience) grant(player, decrees(experience));
    },
  });
  // Claiming everything first puts the dot out. Only then does its return show that the level
  // gained afterwards has lit it.
  getInstance('WangZuoOrderService').pass.claimAll();
  await game.settle();
  await game.closePopUp();
  // The dot is read from the open page at each call, without reopening it, since the page has to
  // update by itself.
  const dot = () => season().view?.x_orderRed.visible;
  expect(dot()).toBe(false);
  await happens(game);
  expect(dot()).toBe(true);
});
/**
 * The table above uses this function before it is declared. That works for a function declaration,
 * but a `const` would fail there.
 */
async function tellOfThePass(game: Game): Promise<void> {
  grant(game.player, decrees(40));
  getInstance('WangZuoOrderService').getMsg();
  await game.settle();
}

test('saved teams show on the page when the player comes back to it', async () => {
  const game = await atTheWar();
  await game.tap('x_dmblBtn');
  await game.tap('一键上阵');
  // The button moves on from the first team to the second and the third, and on the third it
  // saves.
  for (const next of ['下一队', '下一队', '保 存']) await game.tap(next);
  await game.settle();
  getInstance('ViewControl').removePanel('HeroDmblControl');
  await game.settle();
  // The page has to show the first hero of the first team as it is stored after the saving.
  expect(season().view?.x_hero1.skin).toBe(ownHeads(teams().recordOf(1))[0]?.icon);
});

test('whoever leaves a fight of a series is led back to it', async () => {
  const game = await atTheWar({ prepare: facing(-1) });
  await game.tap('x_fightBtn');
  await game.tap('x_fightBtn');
  const battle = getInstance('FightControl').getFightService(FightCMD.WANGZUOZHENGBA);
  await game.until(() => battle.uiIsStart, 'No fight begins');
  battle.qieChu();
  await game.settle();
  await game.sees('当前积分：');
  // `challenge` looks for a running fight before anything else, so this tap leads back into the
  // battle and not to a new match.
  await game.tap('x_fightBtn');
  expect(getInstance('ViewControl').viewType).toBe(BATTLE);
  // Two fights are still to be jumped over: the one that was left, which wasn't decided by
  // leaving, and the second.
  for (const _ of [1, 2]) {
    await game.until(() => battle.uiIsStart, 'No fight begins');
    battle.jumpOver();
    await game.settle();
  }
  await game.sees('王座积分：770（+25）');
  // The single request is the one from the first tap. Coming back has not asked for another
  // opponent.
  expect(game.asked(MATCH)).toHaveLength(1);
});

test.each([
  [0, '未上榜'],
  [100, '100'],
  [101, '未上榜'],
])('rank %d reads %s', async (userRank, words) => {
  playServer();
  const game = await atTheWar();
  await game.tap('x_rankBtn');
  // Waiting for a name from the ranking makes sure that the real reply has arrived, and can't
  // overwrite the one that is put in next.
  await game.sees('S1.青萝');
  // The reply is handed straight to the service, so that the ranks at the limit can be tried
  // without a player who holds them.
  season().getRankCall({ userRankMsg: [], userRank, throneIntegral: 745 }, { pageNum: 2 });
  expect((await game.view('WZWRank')).own.place.text).toBe(words);
});

test.each([
  [0, 0],
  [1, 1],
])('with %d tries left an opponent is looked for %d times', async (tries, times) => {
  const game = await atTheWar();
  // Only the game's own count is changed here, while the server still has its tries. With 0 and
  // nobody waiting, `challenge` stops at a tip.
  season().setFrequency(tries);
  await game.tap('x_fightBtn');
  await game.tap('x_fightBtn');
  await game.settle();
  expect(game.asked(MATCH)).toHaveLength(times);
  // Fetches the season again, which puts the server's count back in place of the one set above.
  season().getMsg();
  await game.settle();
});

test('an opponent waits until he was fought, also after a failure and at the next login', async () => {
  const game = await atTheWar();
  await game.tap('x_fightBtn');
  await game.sees('王座对阵');
  const opponent = fights().throneModel?.userId;
  await game.closePopUp();
  await game.tap('x_fightBtn');
  await game.sees('王座对阵');
  // The opponent is kept when his pop-up closes, so opening it again needs no second request.
  expect(game.asked(MATCH)).toHaveLength(1);
  await game.tap('x_jumpBox');
  // The failure comes at the result of the first fight. The series is then given up and the
  // opponent forgotten, but only in the game: the server keeps him.
  game.refuseNext(FIGHT, '结算失败');
  await game.tap('x_fightBtn');
  await game.sees('结算失败');
  expect(fights().series.isRunning).toBe(false);
  await game.logInAgain();
  season().setFrequency(0);
  // With 0 tries this gets through only because the season's reply has told that an opponent
  // waits. The reply to the match then brings the true count, 4: five less the one that the first
  // match took.
  fights().challenge();
  await game.sees('王座对阵');
  expect([fights().throneModel?.userId, season().frequency]).toEqual([opponent, 4]);
});

test('whoever comes without teams is asked for them once, and before a match', async () => {
  const game = await atTheWar({
    prepare: (player) => {
      // An empty formation in all three teams makes the set not ready, which is what `challenge`
      // checks before it looks for an opponent.
      for (const team of war(player).teams) team.formationMsg = '';
    },
  });
  await game.sees('下一队');
  const views = getInstance('ViewControl');
  views.removePanel('HeroDmblControl');
  await game.open('WangZuoWarService');
  // Opening the page a second time doesn't bring up the lineup by itself. From then on it takes a
  // tap on the fight button.
  await game.seesNo('下一队');
  await game.tap('x_fightBtn');
  for (const next of ['下一队', '下一队', '保 存']) {
    await game.tap('一键上阵');
    await game.passTime(1000);
    await game.tap(next);
  }
  await game.settle();
  // A formation joins its heroes with "#", so the counts are those of the teams of two, three and
  // five.
  expect(teams().records.map(({ formationMsg }) => formationMsg.split('#').length)).toEqual([2, 3, 5]);
  // Filling the teams must not start a match on its own, even though it began with a tap on the
  // fight button.
  expect(game.asked(MATCH)).toEqual([]);
});

test('teams are adjusted to the opponent, and then he shows again', async () => {
  const game = await atTheWar();
  await game.tap('x_fightBtn');
  await game.tap('x_dmblBtn');
  await game.sees('下一队');
  await game.seesNo('王座对阵');
  for (const next of ['下一队', '下一队', '保 存']) await game.tap(next);
  // Nothing is tapped for this: saving the teams brings the opponent back. The next test leaves by
  // another way, after which he has to stay away.
  await game.sees('王座对阵');
});

test('whoever leaves the adjusting of his teams for the city is not followed by the opponent', async () => {
  const game = await atTheWar();
  await game.tap('x_fightBtn');
  await game.tap('x_dmblBtn');
  await game.sees('下一队');
  getInstance('ViewControl').setMainView(CITY);
  await game.settle();
  await game.seesNo('王座对阵');
});

test('a ranking shows the player as he is now', async () => {
  await enterGame();
  const { user_id: userId, dressHeadFrame } = getInstance('UserDataModel');
  // The row comes with a frame of -1 and a power of 1. Both have to be replaced by the player's
  // present ones, while the rank is kept from the reply.
  const [own] = gradeRanks([{ rank: 4, userId, frameId: -1, fightNum: 1, rankData: 0 } as RankGeneralInfo]);
  expect(own).toMatchObject({ rank: 4, frameId: dressHeadFrame, detail: powerWords(power()) });
});

test('talismans are saved for their own team, also none', async () => {
  const game = await atTheWar();
  // All three teams get the same talismans in the game's own store, so a change to the wrong team
  // would show.
  const records = teams().records.map((record) => ({ ...record, saveTalisman: '1:1:90011' }));
  teams().store(records);
  const saving = getInstance2('WZDmblService').saveSkill(1, 2, '');
  await game.settle();
  expect(await saving).toBe(true);
  expect(teams().talismans).toEqual(['1:1:90011', '', '1:1:90011']);
  // Taking off the last talismans is a change as well: the empty string has to be sent and not
  // skipped as if there were nothing to save.
  expect(game.asked(TALISMANS)).toEqual([{ saveTalisman: '', state: 1, type: 2 }]);
  // Teams 1 and 3 got their talismans in the store alone, without a request, so they are taken off
  // again there.
  teams().storeOne(1, { ...records[0]!, saveTalisman: '' });
  teams().storeOne(3, { ...records[2]!, saveTalisman: '' });
});

// 250 ingots pay for five tries, and the sixth is refused for the limit on purchases. With none,
// the first is refused for the ingots, so nothing is sent and the count stays at 5.
test.each([
  [250, 5, '可购买次数不足'],
  [0, 0, '元宝'],
])('with %d ingots %d tries are bought', async (ingots, tries, words) => {
  const game = await atTheWar({ has: `1:1:${ingots}` });
  for (let i = 0; i < tries; i++) {
    await game.tap('x_addBtn');
    await game.tap('确定');
    await game.settle();
  }
  await game.tap('x_addBtn');
  await game.sees(words);
  expect([game.asked(BUY).length, season().frequency]).toEqual([tries, 5 + tries]);
});

test.each([
  ['x_fightBtn', '王座对阵'],
  ['x_addBtn', '确定'],
])('%s, tapped before the tries are known, works once they are', async (button, words) => {
  const game = await atTheWar();
  // The page has slept since yesterday, when all tries were used up.
  season().setFrequency(0);
  // The season's reply is held back for three seconds, so the tap falls into the time when the
  // game still believes in 0 tries. It must neither be refused nor get lost.
  game.player.world.misbehave({ command: MSG, frame: 'delay', ms: 3000 });
  await game.logInAgain();
  await game.open('WangZuoWarService');
  await game.tap(button);
  await game.sees(words);
});

test('the award of a grade is claimed once, and not before the grade is reached', async () => {
  // Exactly 600 points reach the third grade. The best ever is set along with them, so the test
  // stands right on the edge.
  const atItsEdge = (player: Player) => Object.assign(standing(player), { points: 600, best: 600 });
  const game = await atTheWar({ prepare: atItsEdge });
  const [, , gold, platinum] = season().grades;
  expect(season().getRed()).toBe(true);
  await game.tap('x_awardBtn');
  await game.tap('领取');
  await game.sees('恭喜获得');
  // Neither call may send anything: the first award was claimed just now, and the next grade isn't
  // reached. The one request below comes from the tap.
  for (const grade of [gold!, platinum!]) season().receiveAward(grade);
  await game.settle();
  expect(game.asked(CLAIM)).toEqual([{ awardId: gold!.id }]);
  expect(season().getRed()).toBe(false);
});

test('the season is fetched once at the login, and nothing but a new series clears the seals', async () => {
  const game = await enterGame({ prepare: facing(-1) });
  // Asking for the red dot must not fetch the season again each time, since the dots are read
  // often.
  for (let i = 0; i < 3; i++) season().getWZallRed();
  expect(game.asked(MSG)).toHaveLength(1);
  await game.open('WangZuoWarService');
  await skipAll(game);
  await game.tap('确定');
  await game.open('WangZuoWarService');
  // The third seal is still pending because the series was won after two fights. Reopening the
  // page leaves all three as they were.
  expect(fights().series.marks).toEqual(['won', 'won', 'pending']);
});

test('reports and bets show the newest first, with the teams of each fight', async () => {
  playServer();
  const game = await atTheWar();
  await game.tap('x_zhanBaoBtn');
  const times = season().zhanBaoArr.map(({ time }) => time);
  expect(times).toEqual(times.toSorted((a, b) => b - a));
  // Changing the teams now doesn't change those in the reports.
  war(game.player).teams.reverse();
  season().getMsg();
  await game.tap('详情');
  await game.sees('对战详情');
  const { data } = await game.view('TPRecordDetailPanel');
  // The teams in the report still have two, three and five heroes, although the player's present
  // ones were reversed on the server.
  expect(data.fights.map(({ left }) => left?.list.length)).toEqual([2, 3, 5]);
  // The two newest reports are handed over with the older one first, so the service has to sort
  // them itself instead of trusting the order of the reply.
  season().getZhanBaoCall({ list: season().zhanBaoArr.slice(0, 2).toReversed() });
  expect(season().zhanBaoArr.map(({ time }) => time)).toEqual(times.slice(0, 2));
});

test.each([
  ['a minute before eight', 8 * HOUR - MINUTE, '当前不在竞猜时间内', 0],
  ['at eight', 8 * HOUR, '竞猜成功', 1],
  ['a minute before two', 14 * HOUR - MINUTE, '竞猜成功', 1],
  ['at two', 14 * HOUR, '当前不在竞猜时间内', 0],
])('%s a bet is taken or refused', async (_, hour, words, times) => {
  // The usual start is ten in the morning, so ten hours less is midnight, and `hour` counts from
  // there. Eight o'clock itself still takes bets, and two o'clock no longer does.
  const game = await enterGame({ time: START - 10 * HOUR + hour });
  await game.open('WZWJingCaiService');
  await game.tap('支持');
  await game.sees(words);
  // The second tap must send nothing in either case: outside the hours no bet is taken, and within
  // them the group has its bet already.
  await game.tap('支持');
  await game.settle();
  expect(game.asked(BET)).toHaveLength(times);
});

test('a bet that only the supporters tell counts, and the bets close to the second', async () => {
  playServer();
  const game = await enterGame();
  await game.open('WZWJingCaiService');
  const { timeBox } = await game.view('WZWJingCai');
  expect(timeBox.time.text).toMatch(/^\d\d:\d\d:\d\d$/);
  const { right } = bets().pairOf(1);
  const supportMap = [{ key: String(right!.userId), value: `7:${game.player.userId}` }];
  // The player's id stands only among the supporters of the right one, and no bet was sent in this
  // game. The page and `jingCai` both have to conclude from it that he has bet.
  vi.spyOn(bets(), 'getrecordMap').mockReturnValue(supportMap);
  Message.send(MsgCMD.WZJINGCAI_MSG);
  await game.sees('已支持');
  bets().jingCai(1, 'left');
  await game.settle();
  expect(game.asked(BET)).toEqual([]);
});

test('each group takes one bet, which raises the level and moves the tasks', async () => {
  const game = await enterGame();
  await game.open('WZWJingCaiService');
  const { exp } = getInstance2('BetLevelService');
  const supporters = () => bets().getrecordMap(2).length;
  const before = supporters();
  await game.tap('支持');
  await game.sees('已支持');
  await game.tap('第二组');
  await game.seesNo('已支持');
  await game.tap('支持');
  await game.sees('已支持');
  // The entries are counted by the player who is backed, as in the test above. A further supporter
  // joins an entry and adds none.
  expect(supporters()).toBe(before);
  expect(game.asked(BET).map(({ group }) => group)).toEqual([1, 2]);
  // The two bets raise the experience by 20 together.
  expect(getInstance2('BetLevelService').exp).toBe(exp + 20);
  await game.tap('x_awardBtn');
  await game.tap('领取');
  await game.sees('恭喜获得');
  await game.closePopUp();
  await game.closePopUp();
  await game.tap('x_recordBtn');
  await game.sees('第2组');
});

test('a pair is shown with the fights for which both have a team', async () => {
  playServer();
  const game = await enterGame();
  await game.open('WZWJingCaiService');
  const team = (fight: number) => ({ key: String(fight), value: { fightNum: 10 * fight, list: [] } });
  // Fight 3 lacks a team on the right and is left out. Fight 4 doesn't show either, though both
  // sides name a team for it.
  bets().jingCaiRecordCall({ victory: [], leftHero: [1, 2, 3, 4].map(team), rightHero: [1, 2, 4].map(team) });
  const { data } = await game.view('TPRecordDetailPanel');
  expect(data.fights.map(({ fight }) => fight)).toEqual([1, 2]);
});

test('the task to write leads to the chat, with words to begin with', async () => {
  const game = await enterGame();
  await game.open('WZWJingCaiService');
  await game.tap('x_awardBtn');
  await game.scrollTo('在王座竞猜中发言 5 次');
  await game.tap('前往', { nth: 4 });
  expect((await game.view('WZWJingCai')).chat.input.text).toBe('各位仙友，大家好！');
});

test('at midnight, the open page keeps the old pair until the new one comes', async () => {
  // Fourteen hours after ten in the morning is midnight, so the game begins a minute before it.
  const game = await enterGame({ time: START + 14 * HOUR - MINUTE });
  await game.open('WZWJingCaiService');
  const { duelists } = await game.view('WZWJingCai');
  const names = () => [duelists.leftName.text, duelists.rightName.text];
  const before = names();
  game.player.world.misbehave({ command: PAIRS, frame: 'delay', ms: 4000 });
  await game.passTime(TimeUtil.getTimeToZeroPoint() + 2000);
  // Two seconds after midnight the second request is out, but its reply takes four. Until then the
  // old names have to stay, instead of an empty pair.
  expect([game.asked(PAIRS).length, names()]).toEqual([2, before]);
  await game.passTime(5000);
  expect(names()).not.toEqual(before);
});

test('an open page shows the winners at two, and new pairs and tries at midnight', async () => {
  const game = await enterGame();
  await game.open('WZWJingCaiService');
  const pair = () => bets().pairOf(1);
  // The pair is kept from before the bet, to compare it with the winner at two and with the new
  // pair after midnight.
  const { left, right } = pair();
  expect(pair().winner).toBe(0);
  await game.tap('支持');
  await game.sees('已支持');
  const asked = game.asked(33517).length;
  const { exp } = getInstance2('BetLevelService');
  // From ten in the morning this leads to a minute past two, when the bets are settled.
  await game.passTime(4 * HOUR + MINUTE);
  expect([left?.userId, right?.userId]).toContain(pair().winner);
  // Either of the two may win. The bet was on the left one, so only his victory brings the 20
  // points of experience.
  expect(getInstance2('BetLevelService').exp).toBe(exp + (pair().winner === left?.userId ? 20 : 0));
  expect(game.asked(33517), 'whose bet was right has a task done').toHaveLength(asked + 1);
  await game.open('WangZuoWarService');
  await game.tap('x_fightBtn');
  await game.closePopUp();
  expect(season().frequency).toBe(4);
  await game.open('WZWJingCaiService');
  // Ten more hours lead to a minute past midnight. The war's page isn't the open one then, yet its
  // tries are back at 5 as well.
  await game.passTime(10 * HOUR);
  expect(season().frequency).toBe(5);
  expect(pair()).toMatchObject({ winner: 0, backed: 0 });
  expect(pair().left?.userId).not.toBe(left?.userId);
  await game.seesNo('已支持');
});
