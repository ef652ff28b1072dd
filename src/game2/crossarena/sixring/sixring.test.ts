import { expect, test } from 'vitest';
import { DAY, HOUR } from '../../../../standin/area.ts';
import { sixRings } from '../../../../standin/areas/crossarena/sixring.ts';
import { enterGame, type Game, START } from '../../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { followWay } from '../../../game/bag/pack/ways.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';

/**
 * The item key without its amount. Tests append the count, so two tickets read "242:5:2".
 */
const TICKET = '242:5';
const season = () => getInstance2('LDLTService');
const fights = () => getInstance2('LDLTFightService');
const battle = (type: number) => getInstance('FightControl').getFightService(type);

async function atTheRings(setUp: Parameters<typeof enterGame>[0] = {}): Promise<Game> {
  const game = await enterGame(setUp);
  await game.open('ChallengeControl');
  await game.scrollTo('contest13');
  await game.tap('contest13');
  await game.settle();
  return game;
}
/** Skips each fight of a type as soon as it is on the screen. */
async function skipFights(game: Game, type: number, isOver: () => boolean): Promise<void> {
  // The wait also ends when the series is over. Without that, the time after the last fight would
  // count as a fight that never begins.
  while (!isOver()) {
    await game.until(() => battle(type).uiIsStart || isOver(), 'No fight begins');
    battle(type).jumpOver();
    await game.settle();
  }
}

test('without targets their places stay empty', async () => {
  const game = await enterGame();
  // The refusal must be set up before the arena opens, because the request for targets goes out on
  // the way there.
  game.refuseNext(40004);
  await game.open('ChallengeControl');
  await game.scrollTo('contest13');
  await game.tap('contest13');
  const { x_name1, x_grade1, x_userPowerNum1 } = await game.view('LDLTFightPanel');
  expect([x_name1, x_grade1, x_userPowerNum1].map(({ text }) => text)).toEqual(['', '', '']);
});

test('the last targets show again only when no others come', async () => {
  const game = await atTheRings({ has: `${TICKET}:2` });
  const shown = async () => (await game.view('LDLTFightPanel')).x_name1.text;
  const last = await shown();
  await game.open('ChallengeControl');
  // The delay keeps the refusal under way long enough to see the empty places. Once 1000 ms have
  // passed it has arrived, and the earlier targets return.
  game.network.lag = 200;
  game.refuseNext(40004);
  await game.open('LDLTFightPanelControl');
  expect(await shown()).toBe('');
  await game.passTime(1000);
  expect(await shown()).toBe(last);
});

test('three teams fight in the order that the player has chosen, and the challenge takes one ticket', async () => {
  const game = await atTheRings({ has: `${TICKET}:2` });
  await game.tap('x_fightBtn1');
  const before = fights().sets[0].records.map(({ formationMsg }) => formationMsg);
  await game.tap('x_huhuan1');
  await game.tap('x_fight');
  await game.view('FightUi');
  await skipFights(game, FightCMD.LIUDAOLEITAI, () => !fights().getFighting());
  await game.sees('三队战果');
  expect(sixRings(game.player).sets[0].map((it) => it.formationMsg)).toEqual([before[1], before[0], before[2]]);
  // The test doesn't fix how many fights the series takes. The expected list is cut to the number
  // of requests, so what is checked is that teams go out in order from 1 without gaps.
  expect(game.asked(40005).map(({ teamNum }) => teamNum)).toEqual([1, 2, 3].slice(0, game.asked(40005).length));
  expect(game.holds(TICKET)).toBe(1);
  await game.tap('确定');
  await game.sees('换一批');
  await game.sees('2/5');

  // The replay shows the same fight, though the player has changed his teams since.
  const told = (type: number) => getInstance('OfficePostWarReportService').warReportData(type);
  const lastFight = told(FightCMD.LIUDAOLEITAI);
  sixRings(game.player).sets[0].reverse();
  await game.tap('x_recordBtn');
  await game.settle();
  fights().playRecord(fights().recordData[0]!);
  // The replayed challenge may have been won or lost, so either closing text ends the loop.
  await skipFights(game, FightCMD.LIUDAOLEITAI_RECORD, () => game.texts().some((it) => /战斗(胜利|失败)/.test(it)));
  expect(told(FightCMD.LIUDAOLEITAI_RECORD)).toEqual(lastFight);
});

test.each([
  [0, 0],
  [1, 1],
])('with %d tickets a target’s defence is asked for %d times', async (tickets, times) => {
  const game = await atTheRings({ has: `${TICKET}:${tickets}` });
  await game.tap('x_fightBtn2');
  await game.settle();
  // Without a ticket the tap stops before the request for the defence; with one it is sent exactly
  // once.
  expect(game.asked(40012)).toHaveLength(times);
});

test('who has looked at a target may leave him be', async () => {
  const game = await atTheRings({ has: `${TICKET}:1` });
  await game.tap('x_fightBtn1');
  await game.view('LDLTFight');
  await game.sees('点击空白处关闭');
});

test('tickets are bought for ingots', async () => {
  const game = await atTheRings({ has: `1:1:120#${TICKET}:0` });
  await game.tap('x_addBtn');
  await game.tap('最大');
  await game.tap('确定');
  // Starting from 120 ingots, the largest purchase is two tickets. They cost 100 together, which
  // leaves 20.
  expect([game.asked(40018), game.holds(TICKET), game.holds('1:1')]).toEqual([[{ num: 2 }], 2, 20]);
});

test('a player without attack teams arranges them first; then the fights begin, and are skipped where he wants it', async () => {
  const game = await atTheRings({
    prepare: (player) => {
      for (const team of sixRings(player).sets[0]) team.formationMsg = '';
    },
  });
  await game.tap('x_fightBtn1');
  await game.tap('x_checkBg');
  // The button leads to the next team twice and starts the challenge from the third, so the same
  // steps serve all three teams.
  for (const next of ['下一队', '下一队', '挑 战']) {
    await game.tap('一键上阵');
    await game.passTime(1000);
    await game.tap(next);
    await game.settle();
    // The question about gaps appears only for a team that lacks something, so it is confirmed
    // only when it is there.
    if (game.texts().some((it) => it.includes('尚未配置'))) await game.tap('确定');
  }
  await game.sees('三队战果');
  // Three teams were arranged, yet each of these requests goes out a single time.
  expect([game.asked(40003).length, game.asked(40002).length]).toEqual([1, 1]);
  expect(getInstance('ViewControl').viewType).not.toBe(0);
});

test('a player who leaves a fight is back among the targets, and its cell in the hub leads to it again', async () => {
  const game = await atTheRings();
  await game.tap('x_fightBtn1');
  await game.tap('x_fight');
  await game.view('FightUi');
  await game.tap('goToOutBtn');
  await game.sees('换一批');
  // Leaving sets isQieChu while the challenge runs on. Coming back through the hub must clear it
  // again, which is checked below.
  expect(battle(FightCMD.LIUDAOLEITAI).isQieChu).toBe(true);
  await game.open('ChallengeControl');
  await game.scrollTo('contest13');
  await game.tap('contest13');
  await game.sees('1/15回');
  expect(battle(FightCMD.LIUDAOLEITAI).isQieChu).toBe(false);
  await game.tap('goToOutBtn');
  // Nobody skips these fights, so the wait needs a far larger limit than usual.
  await game.until(() => !fights().getFighting(), 'The challenge never ends', 1_200_000);
  await game.sees('三队战果');
  // The player has left for the second time, so the result has to close without a tap within this
  // time.
  await game.passTime(10_000);
  await game.seesNo('三队战果');
  await game.sees('换一批');
});

test('of two targets tapped at once the first is shown, with his own defence', async () => {
  const game = await atTheRings();
  // Leaves out the first target and takes the second and third, so the result can't come from a
  // default choice of the first place.
  const [, first, second] = season().targetMsg.map(({ userId }) => userId);
  fights().enterPrepare(first);
  fights().enterPrepare(second);
  await game.sees('六道对阵');
  // The second call is dropped while the first is still being answered: one request is sent, and
  // tarUserId stays with the first.
  expect([game.asked(40012), fights().tarUserId]).toEqual([[{ targetUserId: first }], first]);
});

// Level 60 is the border. One level below, the way ends at the unlock notice and toggleJump leaves
// isJump false.
test.each([
  [59, '解锁等级：60', false],
  [60, '换一批', true],
])('at level %d the way to the tickets leads to "%s", and fights can be skipped: %s', async (level, words, canSkip) => {
  const game = await enterGame({ level });
  followWay(4001);
  await game.sees(words);
  fights().toggleJump();
  expect(fights().isJump).toBe(canSkip);
});

test('a failed report ends the challenge, and the next one can start', async () => {
  const game = await atTheRings();
  // Set directly so that the challenge reaches its report without fights on the screen.
  fights().isJump = true;
  await game.tap('x_fightBtn1');
  game.refuseNext(40006, '结算失败');
  await game.tap('x_fight');
  await game.sees('结算失败');
  expect(fights().getFighting()).toBe(false);
  await game.tap('确定');
  // Prepares the same target again. This reaches a result only if the failed challenge has left
  // nothing behind that blocks a new one.
  fights().fightPrepare();
  await game.sees('三队战果');
});

test('outside the hours the honoured show, and the targets can only be looked at', async () => {
  const game = await atTheRings({ time: START + 12 * HOUR });
  await game.sees('赛季荣耀');
  const { like } = (await game.view('LDLTsjry')).seat2;
  await game.tap(like);
  await game.sees('恭喜获得');
  await game.closePopUp();
  // A second like for the same place must neither send a request nor raise the count, so one
  // request remains in the list below.
  season().dianZan(2);
  await game.settle();
  expect([game.asked(40015), season().likesOf(2)]).toEqual([[{ position: 2 }], 471]);
  await game.open('LDLTFightPanelControl');
  // Negative ids show that all three places are held by computer players while challenges are
  // closed.
  expect(season().targetMsg.map(({ userId }) => userId < 0)).toEqual([true, true, true]);
  await game.tap('x_fightBtn1');
  await game.sees('当前不在挑战时间内');
  await game.tap('x_rushBtn');
  await game.settle();
  // Neither the tap on a target nor the one for new targets may reach the server outside the
  // hours.
  expect([game.asked(40012), game.asked(40004)]).toEqual([[], []]);
  // Moves the clock into the challenge hours. The targets are then asked for once without a tap,
  // and a real player is among them.
  await game.passTime(14 * HOUR);
  expect([game.asked(40004).length, season().targetMsg.some(({ userId }) => userId > 0)]).toEqual([1, true]);
});

test('midnight closes the boxes again, and a new season begins with its own points', async () => {
  const game = await atTheRings();
  await game.tap('x_box0');
  await game.sees('恭喜获得');
  expect([season().boxMsg, season().myJiFen]).toEqual(['1', 1420]);
  // The next day still belongs to the same season: box and fight count are cleared, but the 1420
  // points stay.
  await game.passTime(DAY);
  expect([season().boxMsg, season().fightCount, season().myJiFen]).toEqual(['', 0, 1420]);
  // Read before the season ends, because this rank must come back as lastTopRank. Eleven days
  // later the points are at 1000 and the likes are cleared.
  const { myRank } = season();
  await game.passTime(11 * DAY);
  expect([season().myJiFen, season().dzMsg, season().lastTopRank]).toEqual([1000, '', myRank]);
});

test('the defence is saved once for all teams, one of them hidden, and its heroes can’t be converted', async () => {
  const game = await atTheRings();
  await game.tap('x_dmblBtn');
  await game.tap('x_hide3');
  await game.tap('x_hide2');
  await game.settle();
  expect([fights().ycTeamNum, sixRings(game.player).hidden]).toEqual([2, 2]);
  expect(getInstance('HeroService').defendDmbl.get(2024)).toContain('1:206#3:302');
});

test('a war report replays its fights one after the other, and leads back to the reports', async () => {
  const game = await atTheRings();
  await game.tap('x_recordBtn');
  await game.settle();
  const [report, other] = fights().recordData;
  fights().playRecord(report!);
  // Comes while the first report is being replayed and must be ignored. The signs requested
  // afterwards belong to the first report only, in the order of its fights.
  fights().playRecord(other!);
  await game.view('FightUi');
  await skipFights(game, FightCMD.LIUDAOLEITAI_RECORD, () => game.texts().includes('战斗胜利'));
  expect(game.asked(40009).map(({ sign }) => sign)).toEqual([report!.sign1, report!.sign2, report!.sign3]);
  await game.tap('确定');
  await game.sees('战报');
});
