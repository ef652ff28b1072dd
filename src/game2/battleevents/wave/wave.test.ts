/*
 * Plays the wave event through a simulated game: tests tap buttons or call the service, let time
 * pass, and then compare the screen, the service's state and the requests that the server was
 * asked. The first group follows runs, including refusals, lost connections and leaving at awkward
 * moments. The later ones cover awards, the change of day, backers and the choice of a line-up.
 * Many checks count requests, because a repeated tap must not send a second one.
 */
import { expect, test } from 'vitest';
import { DAY } from '../../../../standin/area.ts';
import { WAVES } from '../../../../standin/areas/activity/ids.ts';
import { event as stored, today as todayOf } from '../../../../standin/areas/battleevents/waves.ts';
import { friends } from '../../../../standin/areas/social/friends.ts';
import { named, saying } from '../../../../standin/areas/social/people.ts';
import { enterGame, type Game } from '../../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import type { LineupHero } from '../../../game/lineup/draft/team.ts';
import { lineupString } from '../../../game/lineup/record.ts';
import { LoginAgain } from '../../../login/LoginAgain.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { BATTLE } from '../../../ui/mainViews.ts';
import { answerTo, helpFrom } from './Backers.ts';
import { getHeroXJMZ } from './candidates.ts';

/**
 * Numbers of the requests, by which game.asked finds what was sent and refuseNext picks what to
 * refuse.
 */
const START = 210012;
const REPORT = 210011;
const ASK = 210000;
const AWARD = 210008;
const ANSWER = 210004;
const BUY = 210005;

const waves = () => getInstance2('XianJieMiZongService');
const fight = () => getInstance('FightControl').getFightService(FightCMD.XIANJIEMIZONG);

async function openEvent(game: Game): Promise<void> {
  const [id] = getInstance('AllActivityService').getActivityIdArr(ActivityCMD.XIANJIEMIZONG);
  getInstance('ActivityControl').openByAcitvityId(id!);
  await game.view('XianJieMiZongUi');
}
/** Begins a run with heroes of the day's races. A backer is missing, so the question has to be answered. */
async function beginRun(game: Game): Promise<void> {
  await openEvent(game);
  await game.tap('x_chalBtn');
  await game.tap('一键上阵');
  await game.tap('x_btnSave');
  await game.tap('x_yes');
}
/**
 * Waits for the fight itself, not just for the wave's number, so that the test can end the fight
 * right afterwards. The limit is 60,000 ms.
 */
const reachesWave = (game: Game, wave: number) =>
  game.until(() => fight().isFighting && fight().passLv === wave, `Wave ${wave} never comes`, 60_000);

test('a run goes on from wave to wave until one is lost', async () => {
  const game = await enterGame();
  await beginRun(game);
  let wave = 1;
  // No fight has been decided when the loop begins, hence the exception for wave 1. The counter
  // also goes up after the lost wave: if wave 3 is lost, it ends at 4, and 4 - 2 = 2 waves were
  // won.
  for (; fight().isWin() || wave === 1; wave++) {
    await reachesWave(game, wave);
    fight().jumpOver();
  }
  const won = wave - 2;
  await game.sees(`今日最高${won}波`);
  // The stored event begins with 33 waves in total, so the new ones are added to these, while the
  // best of the day counts this run alone.
  expect(waves().stateOf()).toMatchObject({ bsnum: 33 + won, todayMaxNum: won });
  await game.closePopUp();
  await game.view('XianJieMiZongUi');
});

test('who is unhurt begins the next wave unhurt, with the mana that is left', async () => {
  const game = await enterGame();
  await beginRun(game);
  // The health of the own heroes in percent, with the mana as the last element.
  const standing = () => {
    const { heroManager } = fight();
    return [...heroManager.getHerosByCamp(0).map(({ hpPercent }) => hpPercent), heroManager.getUserByCamp(0).power];
  };
  await reachesWave(game, 1);
  fight().jumpOver();
  const left = standing();
  await reachesWave(game, 2);
  // Two checks in one: the second wave begins with exactly what the first one left, and the five
  // healths in it, without the mana, are all 100.
  expect([standing(), left.slice(0, -1)]).toEqual([left, Array(5).fill(100)]);
  fight().quit();
});

test('a run goes on after a lost connection', async () => {
  const game = await enterGame();
  await beginRun(game);
  await reachesWave(game, 1);
  // The line goes dead during the first wave, so the end of that wave falls into the silence and
  // the run has to continue after the new login.
  game.network.isSilent = true;
  await game.passTime(2000);
  fight().jumpOver();
  await game.until(() => LoginAgain.isAdd, 'Nobody notices it', 60_000);
  await game.logInAgain();
  await reachesWave(game, 2);
  fight().quit();
});

test('a team without the heroes of the day begins nothing', async () => {
  const game = await enterGame();
  await openEvent(game);
  await game.tap('x_chalBtn');
  // Saved without filling the line-up first. The refusal comes from the client, as no start is
  // sent.
  await game.tap('x_btnSave');
  await game.sees('阵容未满足今日的阵营要求');
  expect(game.asked(START)).toHaveLength(0);
});

test('after a refused start the next one counts', async () => {
  const game = await enterGame();
  game.refuseNext(START);
  await beginRun(game);
  await game.sees('操作失败');
  // The heroes in the line-up can't be turned into shards.
  const saved = waves().stateOf()!.deployModel!;
  // The line-up was saved although the start was refused, and its heroes are protected from then
  // on.
  expect(getInstance('HeroService').defendDmbl.get(HeroDmblCMD.XIANJIEMIZONG)).toBe(lineupString(saved));
  // The line-up window is still open after the refusal, so the run is started from there without
  // picking heroes again.
  await game.tap('x_btnSave');
  await game.tap('x_yes');
  await reachesWave(game, 1);
  fight().quit();
});

test('who leaves while a wave is reported leaves as soon as that is answered', async () => {
  const game = await enterGame();
  await beginRun(game);
  await reachesWave(game, 1);
  fight().jumpOver();
  // Comes directly after the end of the fight, while its report is still unanswered. Wave 1
  // therefore counts, and leaving is reported as quitting wave 2, which was never started: there
  // is one start in all.
  waves().runs.exitFight();
  await game.sees('今日最高1波');
  expect(game.asked(REPORT)).toMatchObject([
    { passId: 1, isQuit: 0 },
    { passId: 2, isQuit: 1 },
  ]);
  expect([waves().runs.isOpen, game.asked(START).length]).toEqual([false, 1]);
});

test('who leaves in a fight reports nothing else, and no wave follows that was being started', async () => {
  const game = await enterGame();
  await beginRun(game);
  await reachesWave(game, 1);
  waves().runs.exitFight();
  // Ending the fight after the player has left must not send a report of its own; the one for
  // quitting wave 1 stays the only one.
  fight().jumpOver();
  await game.sees('今日最高0波');
  expect(game.asked(REPORT)).toMatchObject([{ passId: 1, isQuit: 1 }]);
  await game.closePopUp();

  // The second run is left between the request to start and the fight. The answer to that request
  // must not open a battle any more.
  await game.tap('x_chalBtn');
  await game.tap('x_btnSave');
  await game.tap('x_yes');
  waves().runs.exitFight();
  await game.sees('今日最高0波');
  expect([waves().runs.isOpen, fight().isFighting]).toEqual([false, false]);
});

test('the question whether to leave outlasts a wave', async () => {
  const game = await enterGame();
  await beginRun(game);
  await reachesWave(game, 1);
  await game.passTime(3000);
  await game.tap('x_exitBtn');
  await game.sees('确定');
  fight().jumpOver();
  // The question was opened in wave 1 and is answered in wave 2. Wave 1 is won by then, so the
  // best of the day is 1.
  await reachesWave(game, 2);
  await game.tap('确定');
  await game.sees('今日最高1波');
});

test('a run ends when a wave could not be reported', async () => {
  const game = await enterGame();
  await beginRun(game);
  await reachesWave(game, 1);
  // The refusal hits the report of wave 1. The player sees a defeat, and no further wave is
  // started.
  game.refuseNext(REPORT);
  fight().jumpOver();
  await game.sees('战斗失败');
  expect(waves().runs.isOpen).toBe(false);
});

test.each([
  [START, 'cutBefore'],
  [START, 'cutAfter'],
  [REPORT, 'cutBefore'],
  [REPORT, 'cutAfter'],
] as const)('a run outlasts a lost connection between two waves (%d, %s)', async (command, mishap) => {
  const game = await enterGame();
  await beginRun(game);
  await reachesWave(game, 1);
  // Set during wave 1, whose start is already through. The next start is that of wave 2, and the
  // next report is that of wave 1, so either way the line breaks between the two waves.
  game.player.world.misbehave({ command, mishap });
  fight().jumpOver();
  await game.until(() => LoginAgain.isAdd, 'The line holds', 60_000);
  await game.logInAgain();
  await reachesWave(game, 2);
  // 33 + 1: the first wave counts once, even if its report had to be dealt with again after the
  // login.
  expect(waves().stateOf()?.bsnum).toBe(34);
  // If the report of a wave was cut off, the player is in the city until the server has told whether it has counted.
  const isWatched = command === START;
  expect([!fight().isQieChu, getInstance('ViewControl').viewType === BATTLE]).toEqual([isWatched, isWatched]);
});

test('a new run of the same event brings its award for the day', async () => {
  const game = await enterGame();
  const run = getInstance('AllActivityService').activityArr.find(({ activityId }) => activityId === WAVES)!;
  // Clears the stored progress; the push below then announces the same event id with a new start
  // time, which is how the client learns of a new run.
  Object.assign(stored(game.player), { won: 0, best: 0, claimed: [] });
  game.player.push(1000324, { newActivityList: [{ ...run, startTime: game.player.now }] });
  await game.settle();
  expect(waves().dayAwardRed(WAVES)).toBe(true);
});

// The third award takes thirty waves.
test.each([
  [29, 0],
  [30, 1],
])('after %d waves their award is claimed %d times', async (won, times) => {
  const game = await enterGame({ prepare: (player) => Object.assign(stored(player), { won }) });
  await openEvent(game);
  const award = waves().getBoShuAward()[2]!;
  // The second round repeats the claim after the first has been answered. With 29 waves neither is
  // sent; with 30 the first is sent and the second is held back.
  for (let taps = 0; taps < 2; taps++) {
    waves().getBoShuAward1(award);
    await game.settle();
  }
  expect(game.asked(AWARD)).toHaveLength(times);
});

// The first condition holds on the first day. The next ones begin on days 2, 3 and 4, and the last on day 13.
test.each([
  [0, '3:2#1:1'],
  [1, '1:2#2:1'],
  [4, '1:3'],
  [5, '2:3'],
])('%d days later the line-up needs %s', async (days, condition) => {
  const game = await enterGame();
  await game.passFrame(days * DAY);
  const [id] = waves().openIds();
  expect(waves().getConditionByDayXJMZ(id)).toBe(condition);
});

test('midnight brings a daily award and takes the backers, and the best wave stays', async () => {
  const game = await enterGame();
  await openEvent(game);
  await game.tap('x_dayAward');
  await game.tap('x_okBtn');
  await game.sees('恭喜获得');
  await game.closePopUp();
  expect(waves().stateOf()).toMatchObject({ iscangetdayaward: false, allMaxNum: 9 });
  // A full day crosses midnight once, whatever the hour at which the test began.
  await game.passTime(DAY);
  expect(waves().stateOf()).toMatchObject({ iscangetdayaward: true, allMaxNum: 9, zzmsg: [] });
});

test('the last backer completes them, and their award can be claimed once', async () => {
  // Exactly the price of the one helper that is missing, so nothing is left after the purchase.
  const game = await enterGame({ has: '1:1:60' });
  await openEvent(game);
  const { backers } = waves();
  // Too early: the player gets a notice and no request goes out, as the single claim counted at
  // the end shows.
  backers.getYaoQingAward();
  await game.sees('助阵者到齐后才可领取');
  backers.buyZhuZhen();
  await game.settle();
  expect([backers.isComplete(), game.holds('1:1')]).toEqual([true, 0]);
  for (let taps = 0; taps < 2; taps++) {
    backers.getYaoQingAward();
    await game.settle();
  }
  // With all seats taken, neither hiring nor calling for help reaches the server.
  backers.buyZhuZhen();
  backers.getFriend(helpFrom.world);
  expect([game.asked(210006).length, game.asked(BUY).length, game.asked(ASK).length]).toEqual([1, 1, 0]);
});

test('a backer who is announced again is no further one, and nobody joins when all are there', async () => {
  const game = await enterGame({ has: '1:1:60' });
  await openEvent(game);
  const { backers } = waves();
  const [known] = backers.all;
  // The first push repeats a known backer with level 99, the second brings a new one, 77. The
  // known one is updated in his place, the other old one keeps his level, and 77 takes the last
  // seat.
  for (const userId of [known!.userId, 77]) game.player.push(1000373, { zzmsg: { ...known!, userId, lv: 99 } });
  await game.settle();
  expect(backers.all.map(({ lv }) => lv === 99)).toEqual([true, false, true]);
  // There are three backers by now, so 78 finds no seat.
  game.player.push(1000373, { zzmsg: { ...known!, userId: 78 } });
  await game.settle();
  expect(backers.all.map(({ userId }) => userId)).not.toContain(78);
  backers.buyZhuZhen();
  expect(game.asked(BUY)).toHaveLength(0);
  todayOf(game.player).backers.push(77);
});

test('a friend is asked once, and not at all when he has helped often enough', async () => {
  // One less than the price of 60, so the purchase below must stop in the client.
  const game = await enterGame({ has: '1:1:59' });
  await openEvent(game);
  const { backers } = waves();
  const [tired = 0, ...others] = friends(game.player).friend;
  const away = others.find((id) => getInstance('FriendService').getFriendById(id)!.friendLastActiveTime > 0)!;
  // Three calls but one request: the first friend has helped too often, and the second call for
  // the other one is a repetition.
  for (const id of [tired, away, away]) {
    backers.getFriend(helpFrom.friend, id);
    await game.settle();
  }
  expect(game.asked(ASK)).toMatchObject([{ targetUserId: away }]);
  backers.buyZhuZhen();
  expect(game.asked(BUY)).toHaveLength(0);
});

test('three applications a day can be accepted, and none twice', async () => {
  const game = await enterGame();
  await openEvent(game);
  const { backers } = waves();
  const asking = getInstance('FriendService')
    .getFriendArr()
    .map((it) => String(it.friend_user_id));
  // The first id stands twice in the list. Its repetition is skipped and uses up none of the three
  // acceptances, so the first three different friends are answered.
  for (const id of [asking[0]!, ...asking]) {
    backers.setXJMZFriendCL(answerTo.accept, id, true);
    await game.settle();
  }
  expect(game.asked(ANSWER).map(({ targetUserIds }) => targetUserIds)).toEqual(asking.slice(0, 3));
  expect(backers.acceptancesLeft).toBe(0);
});

test('a call for help in the chat is answered by its link', async () => {
  const game = await enterGame();
  const caller = saying(game.player, named('醉卧长安'), '还差一位助阵');
  game.player.push(1000320, { model: { ...caller, isXJMZZhuZhen: 1 } });
  await game.open('ChatControl');
  const words = await game.sees('还差一位助阵(帮助)');
  // The link's event is raised directly on the text, in place of a tap on the words.
  words.emit('link', '1');
  await game.sees('助阵成功');
  expect(game.asked(ANSWER)).toMatchObject([{ targetUserIds: String(caller.userId), type: 1 }]);
});

// The second column has the races of the owned heroes, the strongest first. The fourth has the chosen heroes' indexes.
test.each([
  ['1:2', '33111222', true, [2, 3, 0, 1, 4], 5],
  ['1:7', '11111111', true, [0, 1, 2, 3, 4], 6],
  ['1:5', '11111222', true, [0, 1, 2, 3, 4], 5],
  ['1:1', '12345', true, [0, 1, 2, 3, 4], undefined],
  ['4:3#1:2', '1234', false, [3, 0, 1, 2], undefined],
  ['1:1#1:1', '222211', false, [4, 0, 1, 2, 3], undefined],
  ['', '123', false, [], undefined],
])('for %s of %s the line-up is chosen', (condition, races, isSupport, grid, support) => {
  // The ids are the indexes in the string of races, so the expected numbers can be read as
  // positions. For 1:2 of 33111222, heroes 2 and 3 bring race 1 and come first, then 0, 1 and 4
  // fill the five places, and 5 is the support. An empty condition chooses nobody.
  const heroes = [...races].map((race, heroId) => ({ heroId, getRace: () => Number(race) }) as LineupHero);
  const { heroArr, hero } = getHeroXJMZ(heroes, condition, isSupport);
  expect([heroArr.map(({ heroId }) => heroId), hero?.heroId]).toEqual([grid, support]);
});
