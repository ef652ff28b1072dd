/*
 * Plays the boss challenge in a test game, from taps on the screen to the requests that the server
 * receives, and checks the rules for points, tries, awards and ranks. The first few tests call the
 * scoring and wording functions directly; the others enter a game of their own, and most go
 * through `openBosses` and then `fight` or its single steps. Expectations read the texts on
 * screen, the state of the service, or the requests counted by command. Many steps depend on the
 * one before having settled, so the awaits can't be reordered.
 */
import { expect, test, vi } from 'vitest';
import { DAY, type Player } from '../../../../standin/area.ts';
import { npcFighters } from '../../../../standin/areas/battle/foes.ts';
import { bossChallenge as progress } from '../../../../standin/areas/daily/boss.ts';
import { enterGame, type Game, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';
import { TipsControl } from '../../../ui/TipsControl.ts';
import { bossChallenge } from './ChallengeTrialService.ts';
import { getAllGradeIsAdd, withScore } from './scores.ts';
import { resultLines } from './words.ts';

/**
 * The same command numbers as in the service and in `Rankings`; `game.asked` finds the requests by
 * them.
 */
const [STATE, REPORT, CLAIM, RANK, RANK_BOSS] = [31937, 31938, 31939, 31404, 31405] as const;

const battle = () => getInstance('FightControl').getFightService(FightCMD.CHALLENG_TRIAL);

/**
 * Expects the screen to open on its overview, where the button merely turns to the bosses. On the
 * page of bosses the same tap would begin a fight. The text awaited last belongs to that page, so
 * the caller can go on there.
 */
async function openBosses(game: Game): Promise<void> {
  const [id] = getInstance('AllActivityService').getActivityIdArr(ActivityCMD.CHALLENGE_TRIAL);
  getInstance('ActivityControl').openByAcitvityId(id!);
  await game.view('ChallengeTrial');
  await game.tap('x_f_challengebtn');
  await game.sees('该首领总积分');
}
/**
 * Needs the page of bosses, a chosen boss that isn't passed, and a try left; otherwise
 * `challengePlan` opens no fight and the wait for `FightUi` fails. It returns when the result is
 * closed and the screen is back.
 */
async function fight(game: Game): Promise<void> {
  await game.tap('x_f_challengebtn');
  await game.view('FightUi');
  battle().jumpOver();
  await game.sees('首领伤害');
  await game.closePopUp();
  await game.view('ChallengeTrial');
}

// Damage and points keep their best separately: 60:7 followed by 70:5 becomes 70:7, a pair that no
// single fight has reached. The second case also fixes the order, with the improved entry moving
// behind the others.
test.each([
  ['a first fight', '', { id: 3, hurtVal: 70, grade: 7 }, '3=70:7'],
  ['a better one', '3=60:7 4=1:1', { id: 3, hurtVal: 70, grade: 5 }, '4=1:1 3=70:7'],
  ['a worse one', '3=60:7', { id: 3, hurtVal: 10, grade: 1 }, '3=60:7'],
])('of each difficulty the best counts: %s', (_, before, score, after) => {
  // Splitting an empty text still gives one empty piece. It has no key or value, so it is dropped,
  // and the first case starts from an empty list.
  const entries = before.split(' ').flatMap((it) => {
    const [key, value] = it.split('=');
    return key && value ? [{ key, value }] : [];
  });
  expect(
    withScore(entries, score)
      .map(({ key, value }) => `${key}=${value}`)
      .join(' '),
  ).toBe(after);
});

// The first bound is exclusive and the second inclusive. In the first case, below 2 there are 10
// points, and up to 2 there are 10 + 20 + 5 = 35. The service passes 6 and 5, so both sums cover
// difficulties 1 to 5 and differ by just the gain.
test.each([
  [2, 2, 5, true, 10, 35],
  [1, 1, 0, true, 0, 10],
  [3, 2, 0, false, 30, 30],
])('points below difficulty %d and up to %d, with %d more', (old, now, more, gradeIsAdd, oldGrage, newOldGrade) => {
  const scores = [
    { difficulty: 1, grade: 10 },
    { difficulty: 2, grade: 20 },
  ];
  expect(getAllGradeIsAdd(scores, old, now, more)).toEqual({ gradeIsAdd, oldGrage, newOldGrade });
});

// The rank is the last line of the result, and 0 stands for no place.
test.each([
  [0, '我的排名：未上榜'],
  [7, '我的排名：7'],
])('who has fought and has rank %d reads %s', (rank, words) =>
  expect(resultLines({ thisHurt: 1, subThisHurtAdd: 0, allgrade: 1, subGrade: 0, rank }).at(-1)).toBe(words),
);

test('the result of a fight tells the place that the player has since then', async () => {
  const game = await enterGame();
  await openBosses(game);
  // The place as it was told when the screen opened. The fight has to improve it, or a result with
  // the old place would go unnoticed.
  const before = bossChallenge().rankings.total(291).rank;
  await game.tap('x_f_challengebtn');
  await game.view('FightUi');
  battle().jumpOver();
  await game.sees(/我的排名：\d+/);
  // Taken before the pop-up closes, as its texts are gone afterwards.
  const told = game.texts().join();
  await game.closePopUp();
  const view = await game.view('ChallengeTrial');
  await game.settle();
  expect(told).toContain(`我的排名：${view.x_s_trialBox_b_Content.text}`);
  // A smaller number is a better place.
  expect(Number(view.x_s_trialBox_b_Content.text)).toBeLessThan(before);
});

test('a boss who has fallen has lost all his hit points', async () => {
  const game = await enterGame();
  await openBosses(game);
  // A report goes to the activity of the last fight. Without this one, `challenge` would send
  // activity 0.
  await fight(game);
  const [id, strongest] = [bossChallenge().activityId!, Table.get('activityChallengeConfig', 25)!];
  const winUserId = getInstance('UserDataModel').user_id;
  // Calling `challenge` directly passes over the checks in `challengePlan`, so boss 25 can be
  // reported as beaten while easier ones are still open.
  bossChallenge().challenge({ randomSeed: 1, fightMap: '0', winUserId }, strongest.id);
  await game.settle();
  const foes = npcFighters(strongest.npc, (npcId) => Table.get('npcChallengeConfig', npcId)!);
  const all = foes.reduce((sum, { hp = 0 }) => sum + hp, 0);
  expect(bossChallenge().scores(id)).toContainEqual(expect.objectContaining({ id: 25, hurtVal: Math.round(all) }));
});

// How many players are ranked is a field of ours, so other servers may not tell it.
test.each([
  [0, 6, '6'],
  [0, 0, '未上榜'],
  [60, 6, '前20%'],
])('of %d who are ranked, somebody with the rank %d reads %s beside the awards', async (rankNum, myRank, words) => {
  playServer();
  const game = await enterGame();
  await openBosses(game);
  await game.tap('x_recordBtn');
  await game.settle();
  // Feeds in the reply by hand, after the game has settled, so that no reply still on its way
  // replaces it. Without a number of ranked players no share can be worked out and the plain rank
  // shows; 6 of 60 is 10%, which reads as the band up to 20%.
  bossChallenge().rankings.RankMsgCall({ rank: [], myRank, rankNum }, { activityNum: 291, pageNum: 1 });
  expect((await game.view('ChallengeTrialRank')).x_m.text).toBe(words);
});

test('the next difficulty is fought and passed with its own row, and the choice goes on', async () => {
  const game = await enterGame();
  await openBosses(game);
  // The game starts with the first difficulty of this boss already passed, so the choice falls on
  // the second.
  expect(bossChallenge().getSelectNpcData()).toMatchObject({ type: 1, difficulty: 2 });
  await game.sees('挑战中');
  await game.tap('x_f_challengebtn');
  await game.view('FightUi');
  // Changes the choice in the middle of the fight. The report must still name the boss that is
  // being fought, and the victory clears the choice, so 13 comes next and not 23.
  bossChallenge().setNpcId(23);
  battle().jumpOver();
  await game.sees(/首领积分：\d+（\+\d+）/);
  expect(game.asked(REPORT)).toEqual([expect.objectContaining({ activityNum: 291, areaId: 1, difficulty: 2 })]);
  await game.closePopUp();
  await game.view('ChallengeTrial');
  expect([bossChallenge().getSelectNpcData()?.id, bossChallenge().getChallengeNumber()]).toEqual([13, 2]);
});

test('whoever has looked at a passed boss still finds the next one when he comes to fight', async () => {
  const game = await enterGame();
  await openBosses(game);
  const [passed] = bossChallenge().getNewNpcData();
  bossChallenge().setNpcId(passed!.id);
  // A passed boss hides the challenge button. The choice is dropped on the way from the overview
  // to the bosses, which is why the screen is closed and opened again.
  await game.seesNo('x_f_challengebtn');
  getInstance('PanelControl').selectControl?.cost();
  await openBosses(game);
  await game.sees('x_f_challengebtn');
});

test('a result whose reply is late is told once', async () => {
  const game = await enterGame();
  await openBosses(game);
  game.player.world.misbehave({ command: REPORT, mishap: 'lateReply' });
  await game.tap('x_f_challengebtn');
  await game.view('FightUi');
  battle().jumpOver();
  await game.until(() => game.texts().some((it) => it.startsWith('请求超时')), 'It is never given up', 60_000);
  // Running out of time decides nothing: the victory may be told when the reply arrives, not
  // before.
  expect(game.texts()).not.toContain('战斗胜利');
  await game.sees('战斗胜利');
});

test('three challenges a day; a boss can be chosen after a report that failed', async () => {
  playServer();
  const game = await enterGame();
  await openBosses(game);
  // Fixes the outcome, so that the three fights don't depend on the strength of the teams.
  vi.spyOn(battle(), 'isWin').mockReturnValue(true);
  for (const row of [21, 12, 22]) {
    bossChallenge().setNpcId(row);
    await fight(game);
  }
  bossChallenge().setNpcId(23);
  // The fourth attempt, with no tries left: it neither starts a fight nor sends a report. The red
  // dot is off although bosses remain, because it needs a try as well.
  await game.tap('x_f_challengebtn');
  await game.settle();
  expect([game.asked(REPORT).length, battle().isFighting, bossChallenge().getChallengeNumberRed()]).toEqual([
    3,
    false,
    false,
  ]);
  // Called directly, with no request open, so it takes the branch that shows a result without
  // gains. The choice must be free again after that.
  bossChallenge().fightError('连接超时', Table.get('activityChallengeConfig', 23)!);
  await game.sees('首领伤害');
  await game.closePopUp();
  bossChallenge().setNpcId(14);
  expect(bossChallenge().getSelectNpcData()?.id).toBe(14);
  // The new day sets the day's count back to 0, which gives all three tries again.
  await game.passTime(DAY);
  expect(bossChallenge().getChallengeNumber()).toBe(3);
});

test('a lost fight brings points and the choice stays; with every boss passed, no challenge is left to point at', async () => {
  playServer();
  // Nine of the ten rows are passed, which leaves 25 as the one to fight.
  const passed = [11, 12, 13, 14, 15, 21, 22, 23, 24];
  const game = await enterGame({ prepare: (player: Player) => Object.assign(progress(player), { passed }) });
  await openBosses(game);
  const isWin = vi.spyOn(battle(), 'isWin').mockReturnValue(false);
  await fight(game);
  const row = bossChallenge().getSelectNpcData()!;
  const points = bossChallenge()
    .scores()
    .find(({ id }) => id === 25)?.grade;
  expect([row.id, bossChallenge().getNewIsPass(row), points]).toEqual([25, false, expect.any(Number)]);
  expect(bossChallenge().getChallengeNumberRed()).toBe(true);
  isWin.mockReturnValue(true);
  await fight(game);
  // Two of three tries are used. The one that is left raises no red dot, since no boss remains for
  // it.
  expect([bossChallenge().getChallengeNumber(), bossChallenge().getChallengeNumberRed()]).toEqual([1, false]);
});

// With 2 challenges `drawAward` returns before it sends anything. With 3 the first call claims the
// award, and its reply marks it as claimed, so the second call sends nothing. The game has to
// settle between the two for that mark to be there.
test.each([
  [2, 0],
  [3, 1],
])('after %d challenges the award for three is claimed %d times', async (made, times) => {
  const game = await enterGame({ prepare: (player: Player) => Object.assign(progress(player), { made }) });
  await openBosses(game);
  const row = bossChallenge()
    .getLookAward()
    .find(({ num }) => num === 3)!;
  expect(bossChallenge().getLookRed()).toBe(times > 0);
  for (let taps = 0; taps < 2; taps++) {
    bossChallenge().drawAward(row);
    await game.settle();
  }
  expect(game.asked(CLAIM)).toHaveLength(times);
});

test('the awards on view count a challenge that ends in the background', async () => {
  const game = await enterGame({ prepare: (player: Player) => Object.assign(progress(player), { made: 2 }) });
  await openBosses(game);
  await game.tap('x_f_challengebtn');
  await game.view('FightUi');
  battle().qieChu();
  const [id] = getInstance('AllActivityService').getActivityIdArr(ActivityCMD.CHALLENGE_TRIAL);
  // Opened without `openBosses`, whose tap would bring the running fight back to the front.
  getInstance('ActivityControl').openByAcitvityId(id!);
  await game.tap('x_lookBtn');
  await game.sees('(2/3)');
  battle().jumpOver();
  await game.sees('首领伤害');
  // The list stays open meanwhile, so the new count must reach it through a message.
  await game.sees('(3/3)');
});

test('the rankings load on, and show the band that the player is in', async () => {
  const game = await enterGame();
  await openBosses(game);
  await game.tap('x_recordBtn');
  await game.settle();
  // Page 1 is asked for once when the screen opens, and once more after the tap on the record
  // button.
  expect(game.asked(RANK).map(({ pageNum }) => pageNum)).toEqual([1, 1]);
  await game.tap('排行奖励');
  await game.sees(/前\d+%/);
  await game.closePopUp();
  await game.tap('x_s_mid_lab3');
  await game.sees('首领伤害排行');
  await game.settle();
  expect(game.asked(RANK_BOSS)[0]).toMatchObject({ activityNum: 291, areaId: 1, pageNum: 1 });
  expect(game.asked(STATE)).toHaveLength(1);
});

test('whoever still looks at the activity after its end reads that it is over', async () => {
  const game = await enterGame();
  const [id] = getInstance('AllActivityService').getActivityIdArr(ActivityCMD.CHALLENGE_TRIAL);
  getInstance('ActivityControl').openByAcitvityId(id!);
  await game.view('ChallengeTrial');
  await game.passTime(12 * DAY);
  // Still on the overview. With the activity over, the tap goes to `challengePlan`, which gives
  // the notice, and the page doesn't turn.
  await game.tap('x_f_challengebtn');
  await game.sees('当前活动不存在');
  await game.seesNo('该首领总积分');
});

test('a victory in the last second of the activity is shown with its place, and without a word about the end', async () => {
  playServer();
  const game = await enterGame();
  await openBosses(game);
  await game.tap('x_f_challengebtn');
  await game.view('FightUi');
  const run = bossChallenge().runOf()!;
  const { overTime } = run;
  // Ends the activity after the fight has begun. The report still finds its activity, because the
  // service noted it at the start of the fight.
  run.overTime = TimeUtil.now() - 1;
  const tell = vi.spyOn(TipsControl, 'show');
  battle().jumpOver();
  await game.sees('首领伤害');
  // The run itself was changed, so its end is put back before the last check, which may throw.
  run.overTime = overTime;
  // The ranking is asked for when the screen opens and again after the victory, even though the
  // activity has ended by then.
  expect([tell.mock.calls, game.asked(RANK).length]).toEqual([[], 2]);
});
