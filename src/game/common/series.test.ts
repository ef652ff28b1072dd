/** Fights in a row, and recorded ones in a row. */
import { expect, test, vi } from 'vitest';
import { npcFighters, npcTeam } from '../../../standin/areas/battle/foes.ts';
import { enterGame, type Game } from '../../../test/support/enterGame.ts';
import { getInstance } from '../../core/registry.ts';
import { Node } from '../../engine/Node.ts';
import { CITY } from '../../ui/mainViews.ts';
import type { Fighter } from '../battle/core/setup.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { type FightType, fightTypeOf } from '../battle/fightTypes.ts';
import type { FightRecord } from '../battle/sides.ts';
import { FightSeries, seriesFights } from './FightSeries.ts';
import { offerExit } from './fightExit.ts';
import { ReplaySeries, replayResult } from './replays.ts';

/** A type whose row each test fills in for itself. */
const TYPE = FightCMD.ATLAS;

/**
 * Changes the entry of the fight type in place and puts it back after the test. The undo deletes
 * all keys first, since assigning `before` alone would leave behind those that only the test's row
 * had. A row may override `canSkip`, because it is spread last.
 */
function useRow(row: FightType, onTestFinished: (undo: () => void) => void): void {
  const entered = fightTypeOf(TYPE);
  const before = { ...entered };
  Object.assign(entered, { canSkip: () => true, ...row });
  onTestFinished(() => {
    for (const key of Object.keys(entered)) Reflect.deleteProperty(entered, key);
    Object.assign(entered, before);
  });
}

/**
 * Builds the same two heroes at level 40 each time, so teams differ by `strength` alone. The empty
 * skills are only defaults: a fighter's own values are spread over them.
 */
function team(strength: number): Fighter[] {
  const { rows, npc } = npcTeam({ firstId: 1, heroIds: [206, 105], lv: 40, strength });
  return npcFighters(npc, (id) => rows.find((row) => row.id === id)).map(
    (it) => ({ allSkill: '', heroSkill: '', ...it }) as Fighter,
  );
}
/**
 * The strengths lie twenty times apart, so that the plan decides who wins and not the course of
 * the fight.
 */
const [STRONG, WEAK] = [team(4), team(0.2)];
const service = () => getInstance('FightControl').getFightService(TYPE);
/**
 * Skips to the end of the running fight, then lets whatever follows from it happen, such as the
 * report and the start of the next fight.
 */
const runOut = async (game: Game) => {
  service().jumpOver();
  await game.settle();
};

interface Plan {
  /** Whether the player's team is the stronger one in each fight. */
  wins: readonly boolean[];
  isSkipped?: boolean;
  /** Whether the fights go on after the second victory. */
  playsAll?: boolean;
  failsAt?: 'ask' | 'report';
}

/** A mode whose server answers at once. Two victories win the series. */
function modeOf(
  { wins, isSkipped = false, playsAll = false, failsAt }: Plan,
  onTestFinished: (undo: () => void) => void,
) {
  // Numbers of the fights asked for. They count from 1, hence `wins[fight - 1]` below.
  const asked: number[] = [];
  const series: FightSeries = new FightSeries({
    fightType: TYPE,
    isSkipped: () => isSkipped,
    ask(fight) {
      asked.push(fight);
      const [own, enemies] = wins[fight - 1] ? [STRONG, WEAK] : [WEAK, STRONG];
      // Only the second request fails, so the player has already fought once and there is a fight
      // to lead him out of.
      if (failsAt === 'ask' && fight === 2) series.fail('连接超时');
      else series.begin({ own, enemies });
    },
    report() {
      const won = series.marks.filter((it) => it === 'won').length;
      // The order of the conditions matters: with two victories and no `playsAll`, `goOn` is not
      // called and the third fight stays pending. Otherwise `goOn` moves on, and the series ends
      // once it returns false. For won, lost, lost, that is after the third fight, with
      // `hasWonMore` false.
      if (failsAt === 'report') series.fail('连接超时');
      else if ((won === 2 && !playsAll) || !series.goOn()) series.end(series.hasWonMore, '1:1:5');
    },
  });
  useRow(
    seriesFights(() => series),
    onTestFinished,
  );
  return { series, asked };
}

test.for([
  { wins: [true, true, true], fights: 2, marks: ['won', 'won', 'pending'], words: '战斗胜利' },
  { wins: [true, false, false], fights: 3, marks: ['won', 'lost', 'lost'], words: '战斗失败' },
  { wins: [false, true, true], fights: 3, marks: ['lost', 'won', 'won'], words: '战斗胜利', isSkipped: true },
  { wins: [true, true, false], fights: 3, marks: ['won', 'won', 'lost'], words: '战斗胜利', playsAll: true },
])('a series of $marks ends with its own verdict', async ({ fights, marks, words, ...plan }, context) => {
  const game = await enterGame();
  const { series, asked } = modeOf(plan, context.onTestFinished);
  series.start();
  while (series.isRunning) {
    // A running series must refuse a second start, in each of its fights.
    expect(series.start()).toBe(false);
    await game.settle();
    await runOut(game);
  }
  // The number of requests is compared along with the marks, to show that a pending fight was not
  // even asked for.
  expect([asked.length, series.marks]).toEqual([fights, marks]);
  await game.sees(words);
});

test('a player who leaves between two fights stays where he is, and reads how the series has ended', async (context) => {
  const game = await enterGame();
  const { series } = modeOf({ wins: [true, true, true] }, context.onTestFinished);
  series.start();
  await game.settle();
  service().qieChu();
  // Nobody skips the fights after he has left, so they run their full length and the limit has to
  // be large.
  await game.until(() => !series.isRunning, 'The series never ends', 1_200_000);
  // Neither the later fights nor the end of the series may pull him out of the city.
  expect(getInstance('ViewControl').viewType).toBe(CITY);
  await game.sees('战斗胜利');
});

test.for(['ask', 'report'] as const)(
  'when the %s fails, the player is told, led out and may start anew',
  async (failsAt, context) => {
    const game = await enterGame();
    const { series } = modeOf({ wins: [true, true, true], failsAt }, context.onTestFinished);
    series.start();
    await game.settle();
    await runOut(game);
    await game.sees('连接超时');
    // Only after a failed report does a pop-up have to be confirmed; a failed request leads out
    // without a tap.
    if (failsAt === 'report') await game.tap('确定');
    await game.settle();
    // The elements are evaluated from left to right, so `isRunning` is read before `start()` sets
    // the series going again.
    expect([getInstance('ViewControl').viewType, series.isRunning, series.start()]).toEqual([CITY, false, true]);
  },
);

/** A fight between others, or one of the player's. */
const recordOf = (userId: number): FightRecord => ({
  teamList: STRONG,
  beTeamList: WEAK,
  randomSeed: 7,
  fightMap: '0',
  userId,
  niceName: '一剑霜寒',
  beUserId: 902,
  beNiceName: '云海听风',
});

test.for([
  { who: 'an onlooker', isOwn: false, words: '回放结束' },
  { who: 'the winner', isOwn: true, words: '战斗胜利' },
])('the fights of a report follow each other up to the missing one, and $who reads "$words"', async (it, context) => {
  const game = await enterGame();
  // Replies at once, and calls `play` with undefined for the missing fight, as `ReplaySeries`
  // demands of `load`. Naming `replays` before its declaration works because `load` first runs in
  // `start`.
  const load = vi.fn((sign: string) =>
    replays.play(sign === 'gone' ? undefined : recordOf(it.isOwn ? game.player.userId : 901)),
  );
  const replays: ReplaySeries = new ReplaySeries({ fightType: TYPE, load });
  useRow({ ...replayResult(), report: () => replays.next() }, context.onTestFinished);
  // "four" must never be loaded: `play(undefined)` for "gone" ends the series and empties what is
  // left.
  replays.start(['one', 'two', 'gone', 'four']);
  await game.view('FightUi');
  // Two rounds for the two fights that exist. After each, the row's `report` calls `next`; the
  // second time that meets "gone", and the result opens.
  for (let i = 0; i < 2; i++) {
    await game.settle();
    await runOut(game);
  }
  expect(load.mock.calls.flat()).toEqual(['one', 'two', 'gone']);
  await game.sees(it.words);
  await game.sees('胜者：一剑霜寒');
});

test('whoever has lost to the computer reads its name, too', async (context) => {
  const game = await enterGame();
  useRow(replayResult(), context.onTestFinished);
  // The player is camp 0 and loses, so the winner is camp 1 with the id 0. That differs from his
  // own id, which makes it a defeat, and the empty name has to be replaced by a general one.
  const lost = { ...recordOf(game.player.userId), teamList: WEAK, beTeamList: STRONG, beUserId: 0, beNiceName: '' };
  getInstance('FightControl').playback(lost, TYPE);
  await game.view('FightUi');
  await runOut(game);
  await game.sees('战斗失败');
  await game.sees('胜者：敌方');
});

test('a replay that was left makes room for the next one', async (context) => {
  const game = await enterGame();
  // The sign serves as the name of the fighter, so the screen tells which replay is running.
  const load = vi.fn((sign: string) => replays.play({ ...recordOf(901), niceName: sign }));
  const replays: ReplaySeries = new ReplaySeries({ fightType: TYPE, load });
  useRow({ ...replayResult(), report: () => replays.next() }, context.onTestFinished);
  replays.start(['甲', '乙']);
  await game.view('FightUi');
  await game.settle();
  await game.tap('goToOutBtn');
  // As he no longer watches, `start` jumps over the old replay. The list was emptied before that,
  // so 乙 is not loaded when the old fight reports its end.
  replays.start(['丙']);
  await game.sees('丙');
  expect(load.mock.calls.flat()).toEqual(['甲', '丙']);
});

test('the way out of a run answers in fights that end sooner than taps count', async () => {
  const game = await enterGame();
  const exits = [new Node(), new Node()];
  for (const exit of exits) {
    offerExit(exit, { text: '现在离开？', leave: () => {} });
    await game.passTime(2000);
  }
  // The second exit is tapped 2000 after it was offered and 4000 after the first; it has to answer
  // although neither fight lasted longer than 2000.
  exits[1]!.emit('tap', {} as never);
  await game.sees('现在离开？');
});

test('who has not answered when the next fight begins is asked again, and who has answered is not', async () => {
  const game = await enterGame();
  const beginFight = async () => {
    // Closes a question that is still open, so one seen afterwards has been asked anew.
    getInstance('ViewControl').removeSmallPanel();
    const exit = new Node();
    offerExit(exit, { text: '现在离开？', leave: () => {} });
    await game.passTime(4000);
    return exit;
  };
  const exit = await beginFight();
  exit.emit('tap', {} as never);
  await game.sees('现在离开？');
  // No tap on the new exit here: the question left unanswered must come back by itself.
  await beginFight();
  await game.sees('现在离开？');
  await game.tap('取消');
  // 取消 counts as an answer, so this fight must begin without the question.
  await beginFight();
  await game.seesNo('现在离开？');
});
