/*
 * Runs whole fights through a `FightService` of the test's own and checks how they end, what they
 * wait for and what they report. `battlefield` builds the service on a stage that draws nothing,
 * so a fight moves only when a test calls back in the stage's place, lets time pass or skips. The
 * usual order is an entry such as `playback` or `beginCheck`, then `heroAniOver` for a watched
 * fight or `startSkill` for any other. Recorded fights are compared with `playFight`, which
 * computes the same fight from the same seed.
 */
import { describe, expect, onTestFinished, test, vi } from 'vitest';
import { leadFighter, playFight, recordFight } from '../../../standin/areas/battle/fights.ts';
import { npcFighters, npcTeam, powerOfNpcs } from '../../../standin/areas/battle/foes.ts';
import { GUIDES_HELPER } from '../../../standin/areas/battle/skills/rows.ts';
import { enterGame, playServer } from '../../../test/support/enterGame.ts';
import { plainRecord } from '../../../test/support/plainRecord.ts';
import { readRecord, writeRecord } from '../../../tools/schema/server.ts';
import { deploy } from '../../core/deploy.ts';
import { getInstance } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { ArenaFightMsgInfo, Row } from '../../schema/types.ts';
import { LoadingUi } from '../../ui/LoadingUi.ts';
import type { FightHitInfo1 } from './core/FightHitInfo1.ts';
import { activeSkillsOf } from './core/own/choice.ts';
import type { Fighter } from './core/setup.ts';
import { FightCMD } from './FightCMD.ts';
import { FightService } from './FightService.ts';
import type { FightStage } from './FightStage.ts';
import { FightUtils } from './FightUtils.ts';
import { type FightReport, type FightType, fightTypeOf } from './fightTypes.ts';
import { NpcConfig } from './NpcConfig.ts';

const { ADVENTURE, PLAY_BACK_ARENA, TEST1, ATLAS } = FightCMD;

/** A stage that shows nothing. `handBack` tells the service that the last record has been played. */
function stageFor(service: () => FightService) {
  const played: FightHitInfo1[] = [];
  const quiet = () => {};
  const stage = {
    begin: quiet,
    setSelectVis: quiet,
    refreshRound: quiet,
    refreshField: quiet,
    // At speed 1 an idle actor's pause lasts its full 1000 ms, which `watch` outlasts with 1100.
    getSpeedVal: () => 1,
    startAni: vi.fn(),
    showBoss: vi.fn(),
    refreshSkillUi: vi.fn(),
    summonHero: vi.fn(),
    showOutcome: vi.fn(),
    openWin: vi.fn(),
    leave: vi.fn(),
    // `push` returns the new length, so this is true: the record counts as playing, and the pace
    // waits for `showHits`. A false would make the pace go on at once.
    heroShowSkill: (record: FightHitInfo1) => played.push(record) > 0,
  } satisfies FightStage;
  // The service comes as a function because it is created after its stage. A call before the first
  // record does no harm: `showHits` resumes nothing unless the fight waits for a record.
  return { stage, played, handBack: () => service().showHits(played.at(-1)!) };
}

const band = (firstId: number) => {
  const { rows, npc } = npcTeam({ firstId, lv: 40 });
  return npcFighters(npc, (id) => rows.find((row) => row.id === id));
};
const [ours, theirs] = [[...band(10), leadFighter(0, 500, 120, [90011, 90021])], band(20)];
/**
 * The record is written and read back through the message schema, so a replay gets the data in the
 * form in which a message delivers it. The seed fixes the course of the fight, and the default
 * `fightMap` of '0' is also what a fight without picks reports.
 */
const record = (seed: number, fightMap = '0') =>
  readRecord<ArenaFightMsgInfo>(
    'ArenaFightMsgInfo',
    writeRecord(
      'ArenaFightMsgInfo',
      recordFight({ userId: 1, fighters: ours }, { userId: 2, fighters: theirs }, seed, fightMap),
    ),
  );

/** A service beside the game's own. Until the test ends, the adventure's fight type has a row of the test's own. */
async function battlefield(mode: FightType = {}, as: 'beginner' | 'veteran' = 'veteran') {
  playServer();
  const game = await enterGame({ as });
  const reports: FightReport[] = [];
  const row = fightTypeOf(ADVENTURE);
  // The row is shared by everything that asks for this fight type, so it is changed in place and
  // this copy is kept to restore it.
  const before = { ...row };
  const { rows } = npcTeam({ firstId: 1, lv: 1, size: 2, strength: 0.2 });
  for (const key of Object.keys(row)) Reflect.deleteProperty(row, key);
  // `mode` comes last, so a test can replace the default enemies or the report.
  Object.assign(
    row,
    { enemies: () => ({ 2: rows[0], 5: rows[1] }), report: (it: FightReport) => reports.push(it) },
    mode,
  );
  // Loading ends within the call, so a watched fight already waits for its entrances when the
  // entry returns.
  vi.spyOn(LoadingUi, 'showLoading').mockImplementation((_files, done, owner) => done?.call(owner!));
  vi.spyOn(getInstance('ViewControl'), 'setMainView').mockImplementation(() => {});
  // The pop-ups that greet the player after the login would hold the fight up.
  vi.spyOn(getInstance('ViewControl').smallPanel, 'numChildren', 'get').mockReturnValue(0);

  const { stage, played, handBack } = stageFor(() => service);
  const service = new FightService(stage);
  onTestFinished(() => {
    service.quit();
    for (const key of Object.keys(row)) Reflect.deleteProperty(row, key);
    Object.assign(row, before);
  });
  /** Watches until the fight ends or waits for something else than records and pauses. */
  async function watch(records = Number.POSITIVE_INFINITY): Promise<void> {
    // Besides the end, a choice stops the loop, and so does anything that makes `isTimeOut` true,
    // such as a story or the boss's pop-up, because handing back records can't end those.
    for (let left = records; left > 0 && service.isFighting && !service.notAutoHero && !service.isTimeOut(); left--) {
      const count = played.length;
      handBack();
      // If no new record has come, an idle actor's pause may be holding the fight, and only time
      // ends that.
      if (played.length === count && !service.notAutoHero) await game.passTime(1100);
    }
  }
  // The log in `nowFightData` is shared by all services and belongs to the fight that began or
  // ended last, so an outcome has to be read before the next fight starts.
  const outcome = () => [service.winner, service.round, service.getHpMsg(), service.nowFightData];
  return { game, service, stage, played, reports, watch, outcome };
}

describe('a recorded fight', () => {
  test('ends as on the stand-in, whether it is watched, in the background, skipped or all three', async () => {
    const { game, service, played, watch, outcome } = await battlefield();
    const start = (): void => {
      // A skip outlasts its fight, as no entry resets the flag; without this line the second run
      // wouldn't be watched.
      service.isJumpOver = false;
      service.playback(record(7), PLAY_BACK_ARENA);
      // No sprite has been counted in, so `heroAniNum` stays at 0 and a single call ends the
      // entrances.
      service.heroAniOver();
    };
    start();
    await watch();
    const watched = outcome();
    // `splice(0)` also empties the list, so that the next run is compared from its first record.
    const told = played.splice(0).map(plainRecord);
    const expected = playFight(ours, theirs, 7);
    expect(watched.slice(0, 3)).toEqual([expected.winner, expected.round, expected.heroManager.getHpMsg()]);

    start();
    await watch(10);
    // Only the beginning of the fight has been seen by now, so it is compared with as many records
    // of the full run.
    expect(played.map(plainRecord)).toEqual(told.slice(0, played.length));
    service.qieChu();
    const shown = played.length;
    await game.passTime(8000);
    // Eight seconds in the background play about eight records: none reaches the stage, and the
    // fight isn't over yet.
    expect([played.length, service.isFighting]).toEqual([shown, true]);
    service.qieRu();
    // Coming back drops the queued records and waits for new entrances, which this call ends.
    service.heroAniOver();
    await watch(5);
    service.jumpOver();
    expect(outcome()).toEqual(watched);

    // `isJumpOver` is still true from the skip above, so this fight is never watched, and
    // `startSkill` runs it to its end before it returns.
    service.playback(record(7), PLAY_BACK_ARENA);
    service.startSkill();
    expect(outcome()).toEqual(watched);
  });

  test('asks for no pick, and can be skipped by anybody', async () => {
    const { service } = await battlefield({}, 'beginner');
    service.playback(record(1), PLAY_BACK_ARENA);
    // In a replay `getIsAuto(true)` answers before it reaches the toggle, so `isAuto` keeps its
    // value.
    expect([service.isCanAuto(), service.getIsAuto(true), service.isCanSkip()]).toEqual([false, true, true]);
  });
});

test("the player's picks are reported, and the same fight comes out of the report and of a dump", async () => {
  const { service, reports, watch, outcome } = await battlefield();
  const { teamList, beTeamList } = record(1);
  service.beginArena(ADVENTURE, beTeamList, { userId: 2 }, teamList, { userId: 1 });
  service.heroAniOver();
  while (service.isFighting) {
    // Automatic play is off, so the fight stops at each choice of the player's, and the first
    // active skill is picked. Otherwise one record is handed back.
    if (service.notAutoHero) service.notAutoHeroAction(activeSkillsOf(service.notAutoHero)[0]);
    else await watch(1);
  }
  const [{ randomSeed, fightMap, winUserId }] = reports as [FightReport];
  const again = playFight(ours, theirs, randomSeed, fightMap);
  expect(fightMap).toMatch(/^1:\d+:\d+#/);
  expect(service.getHpMsg()).toEqual(again.heroManager.getHpMsg());
  expect(winUserId).toBe(again.winner === 0 ? getInstance('UserDataModel').user_id : 2);

  const live = outcome();
  const printed = vi.spyOn(console, 'debug');
  deploy.fightIsDebug = true;
  onTestFinished(() => {
    deploy.fightIsDebug = false;
  });
  service.isJumpOver = true;
  // The argument is evaluated first, so the dump still describes the fight that has just ended,
  // although the call then replaces it.
  service.runTestJson(JSON.parse(service.getDebugMsg()), TEST1);
  service.startSkill();
  expect(outcome()).toEqual(live);
  // The `s` flag lets the dot match line breaks, so the pattern spans the whole log from its first
  // line to its last.
  expect(printed.mock.lastCall?.[0]).toMatch(/^战斗开始,sead：.*\n战斗结束,胜利方：.\n$/s);
});

test("the beginner's line-up wins in the background, at one record a second", async () => {
  const { game, service, played, reports } = await battlefield({}, 'beginner');
  // Set before the entry, which doesn't reset it, so no part of this fight is watched.
  service.isQieChu = true;
  service.beginCheck(ADVENTURE, 1);
  service.startSkill();
  await game.passTime(1500);
  expect(service.isFighting).toBe(true);
  await game.passTime(40_000);
  expect(service.heroManager.getHerosByCamp(0).map(({ data }) => data.name)).toContain('傩面将');
  expect([service.isWin(), played]).toEqual([true, []]);
  // Nobody is asked for a skill in the background, so the report has '0' in place of picks.
  expect(reports).toEqual([
    { randomSeed: service.randomSeed, fightMap: '0', winUserId: getInstance('UserDataModel').user_id },
  ]);
});

test('a stage that hangs is passed after four seconds, and its late call skips nothing; a choice may take long', async () => {
  const { game, service, played, watch } = await battlefield();
  service.playback(record(3), PLAY_BACK_ARENA);
  service.heroAniOver();
  // A record has 4 seconds of patience, counted down once a second. After 4.5 seconds the second
  // record plays, and the call for the first no longer matches `nowInfo`.
  await game.passTime(4500);
  service.showHits(played[0]!);
  expect(played).toHaveLength(2);

  service.beginCheck(ADVENTURE);
  service.heroAniOver();
  await watch();
  const chooser = service.notAutoHero;
  await game.passTime(20_000);
  // The first operand makes sure that there was a choice at all; two undefined values would be
  // equal too.
  expect(chooser && service.notAutoHero === chooser).toBe(true);
});

test('the story, the boss and the helper each hold a watched fight until they let it go', async () => {
  playServer();
  const boss = npcTeam({ firstId: 1, lv: 60, size: 1, boss: '山主' }).rows[0]!;
  const { game, service, stage, played, watch } = await battlefield(
    { hasGuide: true, enemies: () => ({ 5: boss }) },
    'beginner',
  );
  const story = getInstance('PlotGuideService');
  // The stories are silenced, so each wait lasts until the test itself reports its end.
  const triggers = vi.spyOn(story, 'changeTrigger').mockImplementation(() => {});
  vi.spyOn(story, 'getSevenType').mockReturnValue(true);
  vi.spyOn(story, 'getEightType').mockReturnValue({
    triggerRound: 1,
    npcId: GUIDES_HELPER,
  } as Row<'triggerEventConfig'>);
  service.isAuto = true;
  service.beginCheck(ADVENTURE);
  service.heroAniOver();
  await game.passTime(6000);
  // Six seconds are twice the patience of the entrances, yet only the opening story has been
  // triggered: it comes before the boss and has no time limit.
  expect([triggers.mock.calls, played, stage.showBoss.mock.calls]).toEqual([[[7]], [], []]);

  // The first call shows the boss, the second only reports that he is still being shown. Hence two
  // true answers and one pop-up.
  expect([service.isBoss(), service.isBoss(), stage.showBoss.mock.calls.length]).toEqual([true, true, 1]);
  service.startAni();
  service.testUpDate();
  await watch();
  // The boss now counts as seen, and the fight has stopped in round 1 for the story before the
  // helper.
  expect([triggers.mock.lastCall, service.round, service.isBoss()]).toEqual([[8], 1, false]);

  service.showGuid();
  expect(stage.summonHero.mock.lastCall?.[0]).toMatchObject([{ isGuidSummon: true, data: { name: '后羿' } }]);
  // The helper's entrance is a wait of its own; once it ends, he is the next to act.
  service.heroAniOver();
  expect(service.nowHero?.data.name).toBe('后羿');
});

test('a boss is introduced when his fight is first seen, and never in a demonstration or a replay', async () => {
  const { rows, npc } = npcTeam({ firstId: 1, lv: 60, size: 1, boss: '山主' });
  const boss = rows[0]!;
  const beTeamList = npcFighters(npc, () => boss).map((it) => ({ allSkill: '', ...it }) as Fighter);
  const { game, service, stage } = await battlefield({ enemies: () => ({ 5: boss }) });
  for (const start of [
    () => service.demonstration({ 2: boss }, { 5: boss }, ATLAS),
    () => service.playback({ ...record(1), beTeamList }, PLAY_BACK_ARENA),
  ]) {
    start();
    service.heroAniOver();
    // The roster does know of a boss, so it is the kind of fight that keeps the pop-up away, and
    // the opening has gone ahead.
    expect([service.heroManager.bossInfo?.name, service.uiIsStart]).toEqual(['山主', true]);
  }
  expect(stage.showBoss).not.toHaveBeenCalled();

  service.isQieChu = true;
  service.beginCheck(ADVENTURE);
  service.startSkill();
  await game.until(() => service.round > 0, 'The first round never begins', 60_000);
  service.qieRu();
  // `qieRu` has marked the opening as done, so the entrances lead straight to the check for a boss
  // who hasn't been introduced.
  service.heroAniOver();
  expect([service.isTimeOut(), stage.showBoss.mock.calls.length]).toEqual([true, 1]);
});

test('the opening waits for a pop-up that lies over it', async () => {
  playServer();
  const { game, service, played } = await battlefield();
  const popUps = vi.spyOn(getInstance('ViewControl').smallPanel, 'numChildren', 'get').mockReturnValue(1);
  service.isAuto = true;
  service.beginCheck(ADVENTURE);
  service.heroAniOver();
  // This is twice the patience of the entrances, but the countdown of a watched fight rests while
  // a pop-up is open.
  await game.passTime(6000);
  expect(played).toEqual([]);
  popUps.mockReturnValue(0);
  // The whole patience of 3 seconds is still left, so the third tick starts the fight. The first
  // record then plays until it is handed back.
  await game.passTime(3000);
  expect(played).toHaveLength(1);
});

test('the mode sets hit points and mana, keeps the lead out, and may start the next fight in its report', async () => {
  const seen: unknown[] = [];
  const { service } = await battlefield({
    // In camp 1, NPC 1 gets 0 hit points and NPC 2 gets 33. The expected list is [33], so the one
    // without hit points isn't in it.
    getNowHp: (camp, { npcId }) => (camp === 1 ? [0, 0, 33][npcId] : undefined),
    mana: () => ({ power: 7, progressBar: 2, addPowerNum: 1 }),
    leadStaysOut: true,
    report(_, fought) {
      seen.push([fought.passLv, fought.isFighting, fought.heroManager.getHerosByCamp(1).map(({ starHp }) => starHp)]);
      // Ends the chain: level 1 starts level 2 from its report, and level 2 starts nothing.
      if (fought.passLv === 2) return;
      fought.beginCheck(ADVENTURE, 2);
      seen.push([fought.field.power, fought.heroManager.getUserByCamp(0).look.fashionConfig]);
      // The skip still holds, so the second fight runs and reports inside this call. That is why
      // its entry comes third, after the one pushed just above.
      fought.startSkill();
    },
  });
  service.isJumpOver = true;
  service.beginCheck(ADVENTURE, 1);
  service.startSkill();
  expect(seen).toEqual([
    [1, false, [33]],
    [7, null],
    [2, false, [33]],
  ]);
});

test('a fight counts as running while it loads; given up, it is neither won nor reported', async () => {
  const { service, stage, reports } = await battlefield();
  let loaded = () => {};
  // Keeps the end of loading back, so that the test can let it come after the fight was given up.
  vi.mocked(LoadingUi.showLoading).mockImplementation((_files, done, owner) => {
    loaded = () => done?.call(owner!);
  });
  service.beginCheck(ADVENTURE);
  expect(service.isFighting).toBe(true);
  service.quit();
  // `quit` has ended the wait for loading, so the late callback finds nothing to begin and opens
  // no battle screen.
  loaded();
  expect([service.isFighting, service.isWin(), reports, stage.leave.mock.calls.length]).toEqual([false, false, [], 1]);
  expect(getInstance('ViewControl').setMainView).not.toHaveBeenCalled();
});

test('a beginner may skip once he has paid or come far enough', async () => {
  const { game, service } = await battlefield({}, 'beginner');
  service.objectInit(ADVENTURE);
  const level = vi.spyOn(getInstance('AdService'), 'level', 'get');
  // `mockReturnValue` returns the mock, which is truthy, so the expression yields the answer of
  // `isCanSkip`.
  const canSkipAt = (checkpoint: number) => level.mockReturnValue(checkpoint) && service.isCanSkip(true);
  expect([9, 10, -1].map(canSkipAt)).toEqual([false, true, true]);
  // The refusal at checkpoint 9 has shown a tip that names checkpoint 10.
  await game.sees(new RegExp(Table.get('checkpointConfig', 10)!.name));
  level.mockRestore();
});

test('few modes have a rule of their own for the skip button, and few send NPCs as fighters', async () => {
  await enterGame();
  // `RECORD_TYPES` is a list and not a fight type, so it is left out before the rows are looked
  // up.
  const { RECORD_TYPES: _, ...types } = FightCMD;
  const typesWith = (has: (row: FightType) => unknown) =>
    Object.entries(types).flatMap(([name, type]) => (has(fightTypeOf(type)) ? [name] : []));
  expect(typesWith(({ canSkip }) => canSkip)).toEqual(['ARENA', 'SERVER_BOSS']);
  expect(typesWith(({ enemiesAreNpcs }) => enemiesAreNpcs?.(undefined)).sort()).toEqual([
    'DEFENSE_DOGZ_FIGHT',
    'FIRE_CITY',
    'GUILD_BOSS',
    'ME_FIGHT',
    'TOWER6',
    'ZHAIXINGQITAN',
  ]);
});

test('a demonstration sets up NPCs by position, and plays automatically without touching the other switch', async () => {
  const { service } = await battlefield();
  const [a, b] = Table.getAll('npcConfig');
  service.demonstration(`${a!.id}:7#${b!.id}:2#999999:4`, `${a!.id}:1`, ATLAS);
  // The ids are the positions, negative for the second team and sorted within the first, so 7 and
  // 2 against 1 give 2, 7, -1. The pair with 999999 adds nobody.
  expect(service.heroManager.arr.map(({ id }) => id)).toEqual([2, 7, -1]);
  // The second call switches `demoIsAuto` from true to false, while `isAuto` stays false.
  expect([service.getIsAuto(), service.getIsAuto(true), service.isAuto]).toEqual([true, false, false]);
});

test("the stand-in's foes have the power that was asked for, and every automatic order names real skills", async () => {
  await enterGame();
  const { rows } = npcTeam({ firstId: 1, lv: 50, power: 200_000 });
  expect(rows.reduce((sum, row) => sum + NpcConfig.getPower(row), 0)).toBe(powerOfNpcs(rows));
  // Two digits allow a difference below 0.005, here less than 1000 of the 200,000 points.
  expect(powerOfNpcs(rows) / 200_000).toBeCloseTo(1, 2);
  expect([...FightUtils.test(), ...FightUtils.testNpc()]).toEqual([]);
});
