/*
 * Plays the draft relay through its screens against a simulated server and checks both what the
 * player sees and which requests were sent. A test sets the player's stored state with `visit`,
 * which also opens the page, then goes through lineup and matching with `meetOpponent` and skips
 * the fights with `finishMatch`. The order matters: a match can begin only after an opponent was
 * found, and mishaps must be arranged before the request that they are to hit. The last test needs
 * no game, as it calls the pure rules of pairing, decision and survival directly.
 */
import { expect, test } from 'vitest';
import { DAY, type Player } from '../../../../standin/area.ts';
import { DRAFT_RELAY } from '../../../../standin/areas/activity/ids.ts';
import { endRun } from '../../../../standin/areas/activity/runs.ts';
import { relay as stored } from '../../../../standin/areas/battleevents/relay.ts';
import { enterGame, type Game, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import type { FightHeroInfo } from '../../../game/battle/core/FightHeroInfo.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { isDecided, nextPairing, type Pairing, standing } from './rules.ts';

/**
 * The numbers of the commands, by which the tests count requests or make one fail.
 */
const SYNCHEROARR = 33562;
const SELECTBOOTY = 33561;
const SAVE_MSG = 33563;
const BUY_TICKET = 33564;
const TXBWFIGHT = 33568;
const INITSELECTHERO = 33572;

/**
 * These are functions, so that each use reads the current object. A test may log in again, and a
 * constant would keep what was there before.
 */
const service = () => getInstance2('TXBWService');
const series = () => service().fights.series;
const fight = () => getInstance('FightControl').getFightService(FightCMD.TXBWFIGHT);
const open = () => getInstance('ActivityControl').openByAcitvityId(DRAFT_RELAY);

type Stored = ReturnType<typeof stored>;
interface SetUp extends Partial<Omit<Stored, 'run'>> {
  run?: Partial<Stored['run']>;
  has?: string;
}
/**
 * Enters the game with the given state and opens the activity's page. `run` is taken out of the
 * other fields and merged on its own, so a test can name two fields of a run and keep the defaults
 * of the rest.
 */
async function visit({ run = {}, has, ...state }: SetUp = {}): Promise<Game> {
  const game = await enterGame({
    ...(has && { has }),
    prepare(player: Player) {
      Object.assign(stored(player), state);
      Object.assign(stored(player).run, run);
    },
  });
  open();
  return game;
}

/**
 * Six heroes make a full first team and a second team of one. This list is used where the player
 * should win, `WEAK` where he should lose.
 */
const STRONG = [10_206, 10_105, 10_302, 10_304, 10_102, 10_405];
const WEAK = [20_204, 20_305, 20_404, 20_502, 20_101, 20_402];
/** A run with these heroes, the first five in one team and the others in a second. */
const drafted = (heroes: readonly number[]) => {
  // Builds the seats as text. For `STRONG` the first team is
  // '1:10206#3:10105#5:10302#7:10304#9:10102' and the second is '1:10405'.
  const [one, two] = [heroes.slice(0, 5), heroes.slice(5)].map((team) =>
    team.map((id, i) => `${[1, 3, 5, 7, 9][i]}:${id}`).join('#'),
  );
  const record = { heroRaceEffect: '', heroSupportId: 0, saveTalisman: '', dressAppliance: 0, formationId: 1 };
  return { heroes: [...heroes], teams: [one!, two!].map((formationMsg) => ({ ...record, formationMsg })) };
};

/**
 * Goes from the page to the lineup, shows the second team, saves, and waits for the pop-up with
 * the opponent, known by its button for a rematch.
 */
async function meetOpponent(game: Game): Promise<void> {
  await game.tap('x_fightBtn');
  await game.tap('下一队');
  await game.passTime(600);
  await game.tap('x_btnSave');
  await game.sees('重新匹配');
}
/**
 * Waits until the fight is on the screen before skipping it, as there is nothing to jump over
 * earlier.
 */
async function finishFight(game: Game): Promise<void> {
  await game.view('FightUi');
  await game.settle();
  fight().jumpOver();
  await game.settle();
}
/**
 * The number of fights isn't fixed, since a match ends when one side has won two, so this asks the
 * series after each fight.
 */
async function finishMatch(game: Game): Promise<void> {
  while (series().isRunning) await finishFight(game);
}

test('a run begins with a draft, in which each pool gives one hero and the first gives two', async () => {
  const game = await visit({ tickets: 1 });
  await game.tap('x_fightBtn');
  const { data: pools = [] } = await game.view('TXBWSelectHero');
  for (const pool of [1, 2]) await game.tap('x_hero1', { nth: pool });
  // Two heroes are given without a choice, and one each comes from the two pools tapped so far.
  expect(service().draft.getTempHeroArr()).toHaveLength(4);
  await game.tap('x_fightBtn');
  // The third pool has no pick yet, so confirming must not send anything.
  expect(game.asked(SYNCHEROARR)).toHaveLength(0);
  await game.tap('x_hero2', { nth: 2 });
  // Another hero of the same pool replaces the earlier pick, so the count stays at four.
  expect(service().draft.getTempHeroArr()).toHaveLength(4);
  await game.tap('x_hero1', { nth: 3 });
  await game.tap('x_fightBtn');
  await game.sees('挑 战');
  // `pools` starts with the heroes who are given, then come the three pools to choose from. The
  // second pool contributes its hero at index 1, because the pick was changed.
  const [given, first, second, third] = pools.map(({ heroes }) => heroes.map(({ heroId }) => heroId));
  expect(service().stateOf(DRAFT_RELAY)?.heroIdList.map(Number)).toEqual([...given!, first![0], second![1], third![0]]);
  expect(service().getSurplusNum(DRAFT_RELAY)).toBe(0);
  await game.sees('名英雄，即可组建第二队');
});

test('a draft whose confirmation was lost is not kept for the next run', async () => {
  const game = await visit({ tickets: 2 });
  const choose = async () => {
    await game.tap('x_fightBtn');
    for (const pool of [1, 2, 3]) await game.tap('x_hero1', { nth: pool });
    await game.tap('x_fightBtn');
  };
  // Arranged before the draft, so that it hits the confirmation at the end of `choose`. The second
  // ticket lets the player draft once more.
  game.cutNext(SYNCHEROARR);
  await choose();
  // The server has no run any more when the player logs in again, so he can draft anew.
  stored(game.player).run.heroes = [];
  await game.logInAgain();
  open();
  await choose();
  await game.sees('挑 战');
});

test('an impatient player doesn’t fight the one whom the server is replacing', async () => {
  const game = await visit({ run: drafted(STRONG) });
  await meetOpponent(game);
  // The two calls follow each other without a pause, so `begin` comes while the rematch is still
  // unanswered.
  service().fights.rematch();
  service().fights.begin();
  expect(series().isRunning).toBe(false);
});

test('the winner fights on with what is left of his team', async () => {
  const game = await visit({ run: drafted(STRONG) });
  await meetOpponent(game);
  // Most opponents have a second team, so an opponent without one has to be searched for.
  do {
    // Draws at least one new opponent and goes on until one has `team1` filled.
    service().fights.rematch();
    await game.settle();
  } while (!service().fights.opponent?.team1);
  await game.tap('开 战');
  await finishFight(game);
  // The player's living heroes with the health they have in the fight, as pairs of id and health.
  const left = (units: readonly FightHeroInfo[]) =>
    units.filter(({ camp, hp }) => camp === 0 && hp > 0).map(({ data, hp }) => [data.npcId, hp]);
  await game.view('FightUi');
  const { arr } = fight().heroManager;
  expect(series().marks.slice(0, 2)).toEqual(['won', 'pending']);
  // The list of the living equals the list of all on the player's side, so no fallen hero has come
  // along and each has started with the health handed to him.
  expect(left(arr)).toEqual(arr.filter(({ camp }) => camp === 0).map(({ data }) => [data.npcId, data.nowHp]));
  // At least one hero is hurt. Without this the check above would also pass if everybody had been
  // healed.
  expect(arr.some(({ camp, data }) => camp === 0 && data.nowHp! < data.hp)).toBe(true);
  // The enemy lost the first fight and sends fresh heroes, who must have full health.
  expect(arr.every(({ camp, data }) => camp === 0 || data.nowHp === data.hp)).toBe(true);
  await finishMatch(game);
  await game.sees('积分 +40    本轮 1胜 0败');
  await game.seesNo('本场战斗没有奖励');
  await game.closePopUp();
  await game.sees('招 募');
});

test('a match whose result was reported again, since the answer was late, is told once', async () => {
  const game = await visit({ run: drafted(STRONG) });
  await meetOpponent(game);
  await game.tap('开 战');
  // Set after the match has started, so that the report of the result is answered late, not the
  // start.
  game.player.world.misbehave({ command: TXBWFIGHT, mishap: 'lateReply' });
  await finishMatch(game);
  // The three requests are the start, the report and its repetition.
  await game.until(() => game.asked(TXBWFIGHT).length === 3, 'It is not reported again', 20_000);
  await game.sees('战斗胜利');
  // Leaves time for the late answer to come in, which might otherwise open a second verdict after
  // the check.
  await game.passTime(3000);
  expect(game.texts().filter((it) => it === '战斗胜利')).toHaveLength(1);
});

test('a match during which the next run begins counts for nothing, and lets others begin', async () => {
  playServer();
  const game = await visit({ run: drafted(STRONG) });
  await meetOpponent(game);
  await game.tap('开 战');
  await game.view('FightUi');
  // Changes the run on the server and in the client alike, as if the next one had begun in the
  // middle of the fight.
  stored(game.player).run.isFighting = false;
  service().change(DRAFT_RELAY, { combatSign: 0 });
  await finishMatch(game);
  await game.sees('活动已结束');
  await game.seesNo('战斗胜利');
  // A series that still counted as running would keep the next match from beginning.
  expect(series().isRunning).toBe(false);
});

test('a hero of the spoils joins the team, and the others are gone', async () => {
  const game = await visit({ run: { ...drafted(STRONG), spoils: [10_101, 10_103] } });
  expect(service().redHandler(DRAFT_RELAY)).toBe(true);
  await game.tap('x_bootyBtn');
  await game.tap('x_hero2');
  await game.tap('招 募');
  expect(service().getLatestHeroInfo(DRAFT_RELAY)).toHaveLength(STRONG.length + 1);
  // The dot was lit for the waiting spoils, so taking one hero must put it out, even though the
  // other was not taken.
  expect(service().redHandler(DRAFT_RELAY)).toBe(false);
  await game.seesNo('招 募');
});

test('the page tells the rank of now, not that of the login', async () => {
  const game = await enterGame();
  // Changed after the login, so the right rank can be seen only if opening the page asks the
  // server again.
  stored(game.player).points = 10_000;
  open();
  await game.sees(/排名 1$/);
});

test('the fight begins only once its start is answered, and a lost report of a victory is made again', async () => {
  const game = await visit({ run: drafted(STRONG) });
  await meetOpponent(game);
  game.refuseNext(TXBWFIGHT);
  await game.tap('开 战');
  await game.settle();
  // After the refused start neither the series nor the fight may run, or the player would fight a
  // match unknown to the server.
  expect([series().isRunning, fight().isFighting]).toEqual([false, false]);
  await game.passTime(600);
  await game.tap('开 战');
  await game.view('FightUi');
  game.refuseNext(TXBWFIGHT);
  await finishMatch(game);
  await game.sees('积分 +40    本轮 1胜 0败');
  // Type 1 starts a match and type 2 reports its result. Both appear twice, first refused and then
  // accepted: the player repeats the start by tapping again, while the report is repeated without
  // him.
  expect(game.asked(TXBWFIGHT).map(({ type }) => type)).toEqual([1, 1, 2, 2]);
});

test('a lost match is reported as won by nobody, and not taken for one that was given up', async () => {
  const game = await visit({ run: drafted(WEAK) });
  await meetOpponent(game);
  await game.tap('开 战');
  await game.view('FightUi');
  await finishMatch(game);
  await game.sees(/^积分 \+\d+ {4}本轮 0胜 1败/);
  // The winner's id is 0 after a defeat.
  expect(game.asked(TXBWFIGHT).at(-1)).toMatchObject({ type: 2, winUserId: 0 });
});

test('no match begins after the end', async () => {
  const game = await visit({ run: drafted(STRONG) });
  await meetOpponent(game);
  // The activity ends while the opponent is already on the screen, so the button can still be
  // tapped.
  endRun(game.player, DRAFT_RELAY);
  await game.settle();
  await game.tap('开 战');
  await game.sees('活动已结束');
  expect(game.asked(TXBWFIGHT)).toEqual([]);
});

test('a victory that the server has never confirmed is not claimed for the next match', async () => {
  const game = await visit({ run: drafted(STRONG) });
  await meetOpponent(game);
  await game.tap('开 战');
  await game.view('FightUi');
  // Two mishaps in a row, for the report and for its repetition, so the victory stays unconfirmed.
  game.loseNext(TXBWFIGHT);
  game.refuseNext(TXBWFIGHT);
  await finishMatch(game);
  await game.passTime(11_000);
  await meetOpponent(game);
  await game.tap('开 战');
  await game.view('FightUi');
  fight().quit();
  // Leaves the second match unfinished, so that opening the page has to report it as lost.
  series().leave('');
  open();
  await game.sees('本轮 0胜 1败');
  const own = getInstance('UserDataModel').user_id;
  // In order: start, victory, victory again, next start, match given up. The last must carry 0; an
  // id kept from the first match would turn the loss into a win.
  expect(game.asked(TXBWFIGHT).map(({ winUserId }) => winUserId)).toEqual([0, own, own, 0, 0]);
});

test('a match that was left is lost, but not one that still runs', async () => {
  const game = await visit({ run: { ...drafted(WEAK), isFighting: true } });
  await game.sees(/中途离开的挑战记为失败\n积分 \+0 {4}本轮 0胜 1败/);
  await game.closePopUp();
  await meetOpponent(game);
  await game.tap('开 战');
  await game.view('FightUi');
  fight().qieChu();
  open();
  await game.view('FightUi');
  // The 2 reports the match left before this visit, and the 1 starts the new one. No further 2
  // follows, because opening the page during a running match leads back to the fight.
  expect(game.asked(TXBWFIGHT).map(({ type }) => type)).toEqual([2, 1]);
  await finishMatch(game);
});

test('a match goes on while the player is away, and its spoils wait for him', async () => {
  const game = await visit({ run: drafted(STRONG) });
  await meetOpponent(game);
  await game.tap('开 战');
  await game.view('FightUi');
  // With nobody at the screen the heroes must act by themselves, or the match would not go on.
  fight().isAuto = true;
  fight().qieChu();
  await game.until(() => !series().isRunning, 'The match never ends', 3_000_000);
  await game.sees('积分 +40    本轮 1胜 0败');
  await game.passTime(10_000);
  open();
  await game.tap('x_bootyBtn');
  await game.sees('招 募');
});

// Drawing other spoils is free once, and then costs 50 ingots.
test.each([
  [49, 1],
  [50, 2],
  [100, 3],
])('with %d ingots the spoils are drawn again %d times', async (ingots, times) => {
  const game = await visit({ has: `1:1:${ingots}`, run: { ...drafted(STRONG), spoils: [10_101, 10_103] } });
  // Four attempts are more than any case can pay for, so the money sets the count: 49 ingots allow
  // just the free draw, 100 allow it and two more.
  for (let tap = 0; tap < 4; tap++) {
    service().booty.rushBooty(DRAFT_RELAY);
    await game.settle();
  }
  expect(game.asked(SELECTBOOTY)).toHaveLength(times);
});

test.each([
  [0, 0],
  [1, 1],
])('with %d tickets heroes are drawn %d times, and the red dot tells', async (tickets, times) => {
  const game = await visit({ tickets });
  expect(service().redHandler(DRAFT_RELAY)).toBe(times > 0);
  await game.tap('x_fightBtn');
  await game.settle();
  // Closes the draft without a choice. Opening it again must show the heroes already drawn, so the
  // count of requests stays at one.
  getInstance('ViewControl').removePanel('TXBWSelectHeroControl');
  service().draft.selectHero(DRAFT_RELAY);
  await game.settle();
  expect(game.asked(INITSELECTHERO)).toHaveLength(times);
});

// A run ends with three victories or three losses.
test.each([
  [2, 2, '挑 战'],
  [3, 0, '结 算'],
  [1, 3, '结 算'],
])('after %d victories and %d losses the next step is "%s"', async (wins, losses, step) => {
  const game = await visit({ run: { ...drafted(STRONG), wins, losses } });
  await game.sees(step);
  if (step === '挑 战') return;
  // Taken before the claim, since claiming pays out the ingots and ends the run that the preview
  // is about.
  const [ingots, preview] = [game.holds('1:1'), service().getFinishAward(DRAFT_RELAY)];
  await game.tap('x_fightBtn');
  await game.sees('恭喜获得');
  await game.closePopUp();
  expect(preview).toContain(`1:1:${game.holds('1:1') - ingots}`);
  await game.sees('开 始');
  expect(service().getShareArr(DRAFT_RELAY).at(-1)).toMatchObject({ winNum: wins });
});

test('both teams are saved together, and only when they have changed', async () => {
  const { heroes } = drafted(STRONG);
  const game = await visit({ run: { heroes } });
  // The first visit fills both teams and saves. The second opens and saves the same lineup
  // unchanged, which must not send another request.
  for (let visits = 0; visits < 2; visits++) {
    await game.tap('x_dmblBtn');
    if (!visits) await game.tap('x_btnBattle');
    await game.tap('下一队');
    await game.passTime(600);
    if (!visits) await game.tap('x_btnBattle');
    await game.tap('x_btnSave');
    await game.sees('挑 战');
  }
  expect(game.asked(SAVE_MSG)).toHaveLength(1);
  expect(
    service()
      .teamsOf(DRAFT_RELAY)
      .map(({ formationMsg }) => formationMsg.split('#').length),
  ).toEqual([5, 1]);
  await game.tap('x_rankBtn');
  await game.sees('云游仙友', { within: await game.view('XianJieMiZongRank') });
});

test.each([
  ['世界频道', 1],
  ['跨服频道', 5],
] as const)('past runs show their heroes, and can be shared in %s with a link back to them', async (words, channel) => {
  const game = await visit();
  await game.tap('x_shareBtn');
  await game.tap('详 情', { nth: 1 });
  await game.tap('分 享');
  await game.tap(words);
  const line = getInstance('ChatService').linesOf(channel).at(-1)!;
  await game.closePopUp();
  // Follows the link in the chat line as a tap on it would.
  (line as { fun(): void }).fun();
  const { share } = (await game.view('TXBWMVPPanel')).data;
  expect([share.winNum, share.team1.length, share.team2.length]).toEqual([2, 5, 3]);
  // The button for sharing is missing, because a run opened from the chat isn't shown as the
  // player's own.
  await game.seesNo('分 享');
});

test.each([
  [99, 0, 0],
  [100, 0, 1],
  [100, 49, 1],
  [100, 50, 0],
])('with %d ingots and %d tickets bought, %d is sold', async (ingots, bought, sold) => {
  const game = await visit({ has: `1:1:${ingots}`, bought, tickets: 0 });
  service().planBuy(DRAFT_RELAY);
  await game.settle();
  // The question with this button comes up only when a ticket can be sold. At 99 ingots the price
  // of 100 isn't met, and at 50 tickets bought the limit is reached.
  if (sold) await game.tap('x_okBtn');
  expect(game.asked(BUY_TICKET)).toHaveLength(sold);
  expect(service().getSurplusNum(DRAFT_RELAY)).toBe(sold);
});

test.each([
  [3, 1, 4],
  [4, 1, 5],
  [5, 1, 5],
  [1, 3, 4],
])('%d tickets are after %d days %d', async (tickets, days, after) => {
  const game = await visit({ tickets });
  // Lets whole days pass, so each midnight has its chance to add a ticket. From 4 one is added,
  // from 5 none.
  await game.passFrame(days * DAY);
  await game.settle();
  expect(service().getSurplusNum(DRAFT_RELAY)).toBe(after);
});

test('whoever loses sends his second team, until one side has won twice', () => {
  // Plays results from the first pairing on. A win and then a loss go from [1, 1] to [1, 2] to [2,
  // 2].
  const won = (...results: boolean[]): Pairing => results.reduce<Pairing>(nextPairing, [1, 1]);
  expect([won(true), won(false), won(true, false), won(false, true)]).toEqual([
    [1, 2],
    [2, 1],
    [2, 2],
    [2, 2],
  ]);
  expect([isDecided(['won', 'lost', 'pending']), isDecided(['lost', 'lost', 'pending'])]).toEqual([false, true]);
  const survivors = [
    { id: 7, camp: 0, hp: 12 },
    { id: 8, camp: 0, hp: 0 },
    { id: 9, camp: 1, hp: 5 },
  ] as const;
  // Hero 8 has no health left and 9 belongs to the other side, so only 7 remains.
  expect(standing('1:7#2:8#3:9', 0, survivors)).toEqual([[1, 7]]);
  // No survivor is of camp 1, so this team counts as fresh and stands in full.
  expect(standing('1:7#2:8', 1, survivors)).toEqual([
    [1, 7],
    [2, 8],
  ]);
});
