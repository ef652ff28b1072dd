/*
 * Exercises the guild boss from its page down to the requests it sends, mostly by tapping through
 * the views against a simulated server. atTheBoss prepares the player's data and opens the page,
 * and attack goes on from there into the fight. The tests then compare the state of
 * GuildBossService with the requests counted by command. Where a test changes the server's data
 * midway, it calls getMsg to bring the change to the client.
 */
import { expect, test, vi } from 'vitest';
import { DAY } from '../../../../standin/area.ts';
import { boss, bossToday } from '../../../../standin/areas/guild/boss.ts';
import { did, TaskDataMsg } from '../../../../standin/areas/task/deeds.ts';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { LoginAgain } from '../../../login/LoginAgain.ts';
import { FightCMD } from '../../battle/FightCMD.ts';

const bosses = () => getInstance('GuildBossService');
const fight = () => getInstance('FightControl').getFightService(FightCMD.GUILD_BOSS);
/**
 * Command numbers, by which game.asked counts requests and refuseNext picks the one to refuse.
 */
const START = 31724;
const REPORT = 31725;
const STATE = 31723;
const CLAIM = 31728;
const DRAW = 31729;

/**
 * `today` is laid over the player's boss data before he enters, so the first answer already
 * carries it. The boss's level isn't part of it; tests that need another one write to
 * boss(player).
 */
async function atTheBoss(today: Partial<ReturnType<typeof bossToday>> = {}) {
  const game = await enterGame({ prepare: (player) => Object.assign(bossToday(player), today) });
  await game.open('GuildBossControl');
  return game;
}
type Game = Awaited<ReturnType<typeof atTheBoss>>;

/**
 * The second tap answers the question about another member at the boss, and the third saves the
 * line-up, which starts the fight. Returns once FightUi is open, so jumpOver may follow directly.
 */
async function attack(game: Game): Promise<void> {
  await game.tap('x_fight');
  await game.tap('确定');
  await game.tap('x_btnSave');
  await game.view('FightUi');
}

test('a fight wears the boss down, earns an award and counts as damage', async () => {
  const game = await atTheBoss();
  const { userHarm } = bosses();
  const before = bosses().bossHp()!.currBossHp;
  await attack(game);
  fight().jumpOver();
  await game.view('ServerBossWinUi');
  await game.closePopUp();
  await game.view('GuildBossUi');
  getInstance('GuildBossControl').cost();
  await game.view('GuildUi');
  expect(bosses().userHarm).toBeGreaterThan(userHarm);
  expect(bosses().bossHp()!.currBossHp).toBeLessThan(before);
  expect([bosses().challengeNum, bosses().lastHarm > 0]).toEqual([1, true]);
});

test('a boss that falls quickly is followed by the next one at once', async () => {
  const game = await atTheBoss({ hp: { 501: 1, 502: 0, 503: 0 } });
  await attack(game);
  fight().jumpOver();
  // A second START without another tap shows that the next boss was asked for automatically.
  // Asking is not yet fighting, so isFighting is awaited too.
  await game.until(() => game.asked(START).length === 2 && fight().isFighting);
  // The level has risen from 5 to 6, but only the first fight is reported, as the second is still
  // running.
  expect([bosses().bosslv, game.asked(REPORT).length]).toEqual([6, 1]);
  fight().jumpOver();
  await game.view('ServerBossWinUi');
  expect(bosses().treasureNum).toBe(2);
});

test.each(['cutBefore', 'cutAfter'] as const)(
  'the next boss is fought also when the line is lost before it (%s)',
  async (mishap) => {
    const game = await atTheBoss({ hp: { 501: 1, 502: 0, 503: 0 } });
    await attack(game);
    // Set after attack(), so it hits the START for the second boss and not the first.
    game.player.world.misbehave({ command: START, mishap });
    fight().jumpOver();
    await game.until(() => LoginAgain.isAdd);
    await game.logInAgain();
    await game.view('FightUi');
    await game.until(() => fight().isFighting);
    fight().jumpOver();
    await game.view('ServerBossWinUi');
    // One report for each boss: logging in again must neither lose nor repeat one.
    expect(game.asked(REPORT)).toHaveLength(2);
  },
);

test('when no boss follows the fallen one, the player still gets his result', async () => {
  const game = await atTheBoss({ hp: { 501: 1, 502: 0, 503: 0 } });
  await attack(game);
  // The first START is already answered, so the refusal meets the one for the next boss. The win
  // over the first must still be shown.
  game.refuseNext(START, '首领已被击败');
  fight().jumpOver();
  await game.until(() => game.asked(START).length === 2);
  await game.view('ServerBossWinUi');
  await game.closePopUp();
  await game.view('GuildBossUi');
});

test('in the background one boss follows the other without calling the player away', async () => {
  const game = await atTheBoss({ hp: { 501: 1, 502: 0, 503: 0 } });
  await attack(game);
  fight().qieChu();
  await game.view('GuildBossUi');
  // Nothing skips these fights, so both run their full length; hence the generous limit.
  await game.until(() => game.asked(REPORT).length === 2, 'The second fight never ends', 900_000);
  expect([game.asked(START).length, bosses().bosslv]).toEqual([2, 6]);
  await game.view('ServerBossWinUi');
  await game.closePopUp();
  await game.view('GuildBossUi');
});

// Three challenges a day: after two the tap still leads to the question, after three it only shows
// the refusal.
test.each([
  [2, 1, ''],
  [3, 0, '今日挑战次数已用完'],
])('after %d challenges there are %d left', async (fights, left, words) => {
  const game = await atTheBoss({ fights });
  expect([bosses().isFight(), bosses().getChallengesLeft()]).toEqual([left > 0, left]);
  await game.tap('x_fight');
  await game.sees(words || '确定');
});

test('the guild has to be strong enough for the boss', async () => {
  // `lv` is the boss's level. The boss of level 7 asks for a guild of level 8, which this guild
  // hasn't reached.
  const game = await enterGame({ prepare: (player) => Object.assign(boss(player), { lv: 7 }) });
  await game.open('GuildBossControl');
  await game.tap('x_fight');
  await game.sees('公会等级需达到8级');
});

test('a boss that has fallen calls nobody, and is not fought before the next round', async () => {
  const game = await atTheBoss({ hp: { 501: 0, 502: 0, 503: 0 } });
  await game.sees('首领已被击败，请等待下一轮');
  // The two differ here: challenges are left, so isFight agrees, but canFight, which colours the
  // button and shows its red dot, needs a boss that still stands.
  expect([bosses().isFight(), bosses().canFight()]).toEqual([true, false]);
  await game.tap('x_fight');
  await game.seesNo('确定');
  Object.assign(bossToday(game.player), { hp: { 501: 0, 502: 1, 503: 0 } });
  bosses().getMsg();
  await game.settle();
  expect(bosses().canFight()).toBe(true);
});

test('a failed report ends as a lost fight and keeps the level', async () => {
  const game = await atTheBoss();
  await attack(game);
  game.refuseNext(REPORT, '挑战已失效');
  // The first request for the state after the failed report is refused as well, so the client has
  // to ask again: two requests within the time that passes below.
  game.refuseNext(STATE);
  const before = game.asked(STATE).length;
  fight().jumpOver();
  await game.view('LoseUi');
  await game.passTime(3000);
  expect(game.asked(STATE).length - before).toBe(2);
  // A report that fails uses up no challenge.
  expect([bosses().bosslv, bosses().challengeNum]).toEqual([5, 0]);
});

test('the report names the boss that was fought, though the guild has come further meanwhile', async () => {
  const game = await atTheBoss();
  await attack(game);
  // The guild moves on to level 6 during the fight, and getMsg tells the client. The report must
  // still carry the 5 with which this fight began.
  boss(game.player).lv = 6;
  bosses().getMsg();
  await game.settle();
  fight().jumpOver();
  await game.view('LoseUi');
  expect([game.asked(REPORT)[0]?.bossLv, bosses().bosslv]).toEqual([5, 6]);
});

test('awards are claimed once, and come back with the next round', async () => {
  const game = await atTheBoss({ harm: 1_000_000 });
  await game.tap('x_challengeAward');
  expect(
    bosses()
      .getTaskAward()
      .map(({ id }) => id),
  ).toEqual([2, 3, 4, 5, 6, 7, 1]);
  await game.tap('领取');
  await game.sees('恭喜获得');
  await game.closePopUp();
  // Award 2 has moved from the front to the end, behind 1, so that open awards come first.
  expect(
    bosses()
      .getTaskAward()
      .map(({ id }) => id),
  ).toEqual([3, 4, 5, 6, 7, 1, 2]);
  // A new round empties both the claims and the damage. The client must drop its own list of
  // claims instead of adding to it.
  Object.assign(bossToday(game.player), { claimed: [], harm: 0 });
  bosses().getMsg();
  await game.settle();
  expect([bosses().taskAwardArr, bosses().allAwardRed()]).toEqual([[], false]);
});

// One point short sends no request at all; exactly the needed amount is enough.
test.each([
  [499_999, 0],
  [500_000, 1],
])('with %d damage the award for 500,000 is requested %d times', async (harm, times) => {
  const game = await atTheBoss({ harm });
  bosses().receiveAward(bosses().getTaskAward()[0]!);
  await game.settle();
  expect(game.asked(CLAIM)).toHaveLength(times);
});

// The limit for going on at once: 15 rounds still count as quick, 16 don't.
test.each([
  [15, 1],
  [16, 0],
])('after a win in %d rounds the next boss is fought %d times', async (rounds, times) => {
  playServer();
  const game = await atTheBoss();
  // Outcome and rounds are fixed by hand, and challengeCall gets its reply directly, so the limit
  // is tried without a real fight. startFight is replaced, so it is counted but begins nothing.
  vi.spyOn(fight(), 'isWin').mockReturnValue(true);
  vi.spyOn(fight(), 'round', 'get').mockReturnValue(rounds);
  vi.spyOn(getInstance('FightControl'), 'openWin').mockReturnValue();
  vi.spyOn(bosses(), 'startFight').mockReturnValue();
  did(game.player, TaskDataMsg.GANGSBOOS_COUNT);
  bosses().challengeCall({ bossLv: 5, challengeNum: 0, award: '', challengeBossUser: [] });
  expect(bosses().startFight).toHaveBeenCalledTimes(times);
  await game.settle();
});

test('the last draw is credited too', async () => {
  const game = await atTheBoss({ draws: 2 });
  await game.tap('x_treasure');
  await game.tap('全部领取');
  await game.sees('恭喜获得');
  await game.closePopUp();
  await game.tap('全部领取');
  await game.sees('暂无可领取的宝藏');
  // One request takes both draws. The second tap finds none left and shows only the message.
  expect([bosses().treasureNum, game.asked(DRAW).length]).toEqual([0, 1]);
});

test("the player's damage counts in the ranking at once", async () => {
  const game = await atTheBoss({ harm: 100_000_000 });
  await game.tap('x_rank');
  await game.until(() => bosses().getMyInfo()?.rank === 1);
  // An empty ranking stays empty, though the player has damage. Below, a player without damage
  // isn't added to the others' rows either; slice(1) has removed his own.
  expect(bosses().setRank([])).toEqual([]);
  const others = bosses().rankArr.slice(1);
  bosses().userHarm = 0;
  expect(bosses().setRank(others)).toEqual(others);
  bosses().getMsg();
});

test('a new day brings new challenges', async () => {
  const game = await atTheBoss({ fights: 3 });
  await game.passTime(DAY);
  expect(bosses().getChallengesLeft()).toBe(3);
});

test('only somebody else at the boss is asked about, and it never has more hit points than it began with', async () => {
  await enterGame();
  const { petName } = getInstance('UserDataModel');
  const isAsked = [[], ['青萝'], ['青萝', petName]].map((names) => {
    bosses().challengeBossUser = names;
    return bosses().isChallengeUser();
  });
  // Nobody there: no question. Another member alone: a question. The player himself last in the
  // list: none, although the other is still named.
  expect(isAsked).toEqual([false, true, false]);
  // Far above the total, so bossHp has to cut it down to bossHpAll. Hit points arrive as strings
  // here.
  bosses().bosshp = { 501: '999999999999' };
  expect(bosses().bossHp()!.currBossHp).toBe(bosses().bossHp()!.bossHpAll);
});
