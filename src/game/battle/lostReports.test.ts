/*
 * Takes one fight from each of many modes through a connection that is cut at its report, and
 * checks that it counts once. The table `modes` says how to prepare the player, how to start the
 * fight and which command reports it; a shared test runs each entry with the cut before and after
 * the server's work. Whether a fight counted is read from `progress` or `nextLevel` of its fight
 * type, the same numbers that tell the game whether to report again. The last two tests look at
 * where the player is while a report is still unsettled.
 */
import { expect, test } from 'vitest';
import { HOUR, type Player } from '../../../standin/area.ts';
import { lineups, mainLineup } from '../../../standin/areas/lineup/lineups.ts';
import { thisWeek } from '../../../standin/areas/purgatory/infernal/trial.ts';
import { dungeon } from '../../../standin/areas/social/couple.ts';
import { nightmareTower } from '../../../standin/areas/tower/nightmare.ts';
import { round } from '../../../standin/areas/treasuredungeon/dungeon.ts';
import { enterGame, type Game, START } from '../../../test/support/enterGame.ts';
import { topPopUp } from '../../../test/support/finder.ts';
import { winCheckpoint } from '../../../test/support/winCheckpoint.ts';
import { getInstance, getInstance2, makeView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import type { Requests } from '../../schema/types.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';
import { BATTLE } from '../../ui/mainViews.ts';
import { HeroDmblCMD } from '../common/HeroDmblCMD.ts';
import { FightCMD } from './FightCMD.ts';
import { fightTypeOf } from './fightTypes.ts';

const LONG = 600_000;

/**
 * The shared test uses `type`, `report` and `begin` itself and hands whatever else an entry has to
 * `enterGame`. A new field therefore ends up there too, unless it is taken out first.
 */
interface Mode {
  type: number;
  /** The command of its report. */
  report: keyof Requests;
  /**
   * May return before the fight is running, since `finish` waits for that. The result is awaited,
   * so both plain and async functions will do.
   */
  begin(game: Game): unknown;
  prepare?(player: Player): unknown;
  time?: number;
}

/**
 * Opens the first activity of a type and waits for the replies, so that callers can use its
 * service at once. Returns the id for modes that need it to start their fight. There must be at
 * least one activity of the type.
 */
async function openActivity(game: Game, type: number): Promise<number> {
  const [id] = getInstance('AllActivityService').getActivityIdArr(type);
  getInstance('ActivityControl').openByAcitvityId(id!);
  await game.settle();
  return id!;
}
const team = { formationId: 1, formationMsg: '1:102#3:105' };

/**
 * The keys become test titles, and the last two tests pick entries by key. Services are fetched
 * inside the functions because no game exists yet when the table is built.
 */
const modes: Record<string, Mode> = {
  arena: {
    type: FightCMD.ARENA,
    report: 20709,
    async begin(game) {
      const arena = getInstance('ArenaService');
      arena.rushEnemy(true);
      // The rivals have to be there before the first one can be taken from the list.
      await game.settle();
      arena.chooseRival(arena.getEmenyArr()[0]!);
      await game.tap('x_btnSave');
    },
  },
  'guild boss': { type: FightCMD.GUILD_BOSS, report: 31725, begin: () => getInstance('GuildBossService').startFight() },
  'boss hunt': {
    type: FightCMD.SERVER_BOSS,
    report: 31303,
    begin: () => getInstance('ServerBossService').startFight(),
  },
  'infernal trial': {
    type: FightCMD.LIANYUTRIAL,
    report: 33368,
    // The next level is one without a choice of buffs.
    prepare(player) {
      // A copy, so that replacing a field of this line-up leaves the main one as it is.
      lineups(player)[HeroDmblCMD.HEROFJYJSL] = { ...mainLineup(player) };
      Object.assign(thisWeek(player), { run: { level: 12, hp: {}, buff: 0, offer: [], isChosen: false } });
    },
    begin: () => getInstance('LianYuTrialService').challenge(),
  },
  'main tower': { type: FightCMD.TOWER, report: 20602, begin: () => getInstance('TowerService').challengeStart() },
  // The first battle of the floor is over.
  'nightmare tower': {
    type: FightCMD.TOWER6,
    report: 33763,
    prepare(player) {
      const { deployModel1, deployModel2 } = nightmareTower(player);
      // Writes into the existing records, so their other fields stay.
      for (const record of [deployModel1, deployModel2]) Object.assign(record, team);
    },
    async begin(game) {
      const tower = getInstance('TowerNightMareService');
      tower.challengeStart();
      await game.until(() => tower.isFighting, 'No fight begins', LONG);
      // Skips until the second battle is reached, which is left for `finish` to end.
      while (!tower.isSecondBattle) {
        getInstance('FightControl').getFightService(FightCMD.TOWER6).jumpOver();
        await game.settle();
      }
    },
  },
  'secret realm': {
    type: FightCMD.SECRET,
    report: 30505,
    begin: () => getInstance('SecretService').occupation.challengeStart(0),
  },
  shura: {
    type: FightCMD.SHURA_FIGHT,
    report: 33330,
    begin: () => getInstance('ShuraBattlefieldService').fight(getInstance('ShuraBattlefieldService').currPass),
  },
  'star boss': {
    type: FightCMD.ZHAIXINGQITAN,
    report: 33383,
    async begin(game) {
      await openActivity(game, ActivityCMD.ZHAIXINGQITAN);
      getInstance('ZhaiXingQiTanChallangeService').startFight();
    },
  },
  'daily dungeons': {
    type: FightCMD.DAYCOPY,
    report: 30702,
    begin() {
      getInstance('DayCopyService').challengeBuZhen(602, 6);
      // Takes no arguments: what is to be fought was settled by the call before, so the order
      // matters.
      getInstance('DayCopyService').challengeStart();
    },
  },
  'couple dungeon': {
    type: FightCMD.ME_FIGHT,
    report: 31038,
    // An easy stage: it is won in the first round.
    prepare: (player) => Object.assign(dungeon(player), { customsPass: 1 }),
    begin: () => getInstance('MarriageEctypeService').fight(),
  },
  'treasure dungeon': {
    type: FightCMD.XIANGONG_FIGHT,
    report: 201922,
    prepare: (player) => Object.assign(round(player), { party: [102, 302, 105], isSwept: true }),
    async begin(game) {
      const dungeon = getInstance('AsgardIndianaService');
      dungeon.getMsg();
      await game.view('AsgardIndianaUi');
      // Reads the map, hence the request and the wait for the view before it.
      dungeon.fights.fight(dungeon.currMapInfo[6]!);
    },
  },
  'staged trial': {
    type: FightCMD.QIMENDUNJIA,
    report: 21104,
    async begin(game) {
      const trial = getInstance2('DunJiaService');
      trial.chooseDifficulty(1);
      await game.settle();
      trial.targetFight();
    },
  },
  'boss challenge': {
    type: FightCMD.CHALLENG_TRIAL,
    report: 31938,
    async begin(game) {
      await openActivity(game, ActivityCMD.CHALLENGE_TRIAL);
      getInstance2('ChallengeTrialService').challengePlan();
    },
  },
  'hero trial': {
    type: FightCMD.HERO_TRIAL,
    report: 31817,
    async begin(game) {
      const trial = getInstance('HeroTrialService');
      const id = await openActivity(game, ActivityCMD.HERO_TRIAL);
      trial.challengePlan(trial.getNpcData(id)!, id);
    },
  },
  'hero memory, past': {
    type: FightCMD.HEROMEMORY_PAST,
    report: 33540,
    async begin(game) {
      getInstance('HeroMemoryService').open('PastWithShadowControl');
      // One after the other, since a button may appear only when the one before it has been
      // tapped.
      for (const button of [/借命/, 'x_btnBattle', 'x_btnSave', 'x_jumpBtn']) await game.tap(button);
    },
  },
  'hero memory, dream': {
    type: FightCMD.HEROMEMORY_DREAMWITHROB,
    report: 33534,
    begin: () => getInstance('HeroMemoryFightService').getDreamFightMsg(),
  },
  'guild battle': {
    type: FightCMD.GUILD_BATTLE,
    report: 21606,
    time: START + 2 * HOUR,
    async begin(game) {
      const [battle, attacks] = [getInstance('GuildBattleService'), getInstance('GuildBattleAttacks')];
      await game.open('GuildBattleControl');
      await game.sees('后结束');
      // The nested lists may have gaps; this takes the last entry that isn't empty.
      attacks.planAttack(battle.getCityDataArr(true).flat().findLast(Boolean)!, 3);
      attacks.cityFightPlan();
    },
  },
  'city war': {
    type: FightCMD.DEFENSE_FIGHT,
    report: 33314,
    async begin(game) {
      await game.open('DefenseWorldControl');
      await game.tap('x_touchImg8');
      await game.show(makeView('DefensePanel', Table.get('cityConfig', 802)!));
      // Hands over the button itself, not its name, so an `x_btn` in another open view can't be
      // meant.
      await game.tap((await game.view('DefensePanel')).x_btn);
      await game.tap('x_btnSave');
    },
  },
  'beacon cities': {
    type: FightCMD.FIRE_CITY,
    report: 33677,
    async begin(game) {
      await openActivity(game, ActivityCMD.FIRECITY);
      getInstance2('FireCityService').siege.getFightMsg(2);
    },
  },
  'wave event': {
    type: FightCMD.XIANJIEMIZONG,
    report: 210011,
    async begin(game) {
      await openActivity(game, ActivityCMD.XIANJIEMIZONG);
      await game.tap('x_chalBtn');
      // The label means lining up with one tap; the line-up has to be filled before it is saved.
      await game.tap('一键上阵');
      await game.tap('x_btnSave');
      await game.tap('x_yes');
    },
  },
  'cross-server ladder': {
    type: FightCMD.KUAFUJINGJI,
    report: 201910,
    begin() {
      const ladder = getInstance2('KfSportsService');
      ladder.chooseRival(ladder.getUserInfo(29)!);
      ladder.challengeStart();
    },
  },
  'star temple': {
    type: FightCMD.ZIWEISEHNDIAN,
    report: 33862,
    async begin(game) {
      const copy = getInstance2('ShenDianCopyService');
      copy.enter(copy.getArr(1)[0]!);
      await game.tap('x_btnSave');
    },
  },
};

/**
 * Ends the running fight of a type by skipping. One skip needn't be enough, so it is repeated
 * after each pause. After 100 tries it gives up without an error, and the caller's own checks have
 * to notice.
 */
async function finish(game: Game, type: number): Promise<void> {
  const fight = getInstance('FightControl').getFightService(type);
  await game.until(() => fight.isFighting, 'No fight begins', LONG);
  for (let tries = 0; fight.isFighting && tries < 100; tries++) {
    fight.jumpOver();
    await game.settle();
  }
}
/**
 * Uses `??`, so that a progress of 0, such as no tries used yet, counts as an answer and doesn't
 * fall through to `nextLevel`.
 */
const progressOf = (type: number) => fightTypeOf(type).progress?.() ?? fightTypeOf(type).nextLevel?.();

/**
 * Pairs each mode with both mishaps: `arena` gives `['arena', 'cutBefore']` and `['arena',
 * 'cutAfter']`.
 */
const cases = Object.keys(modes).flatMap((name) =>
  (['cutBefore', 'cutAfter'] as const).map((mishap) => [name, mishap] as const),
);
test.each(cases)('%s: a fight whose report meets a lost connection (%s) counts once', async (name, mishap) => {
  const { type, report, begin, ...setUp } = modes[name]!;
  const game = await enterGame(setUp);
  await begin(game);
  // Taken after `begin`, which may itself fight and report, as in a floor of two battles, and
  // before `finish`, which changes both numbers.
  const [before, reported] = [progressOf(type), game.asked(report).length];
  game.player.world.misbehave({ command: report, mishap });
  await finish(game, type);
  await game.passTime(2000);
  await game.logInAgain();
  await game.passTime(3000);
  expect(progressOf(type)).not.toBe(before);
  // A request that was cut off still counts as asked. Cut before the server's work, the first is
  // followed by another after the login, which makes 2; cut after it, the changed progress shows
  // that the fight was counted, and it stays at 1. The check above sees only that the progress
  // changed, so this one guards against a needless second report.
  expect(game.asked(report).length - reported).toBe(mishap === 'cutBefore' ? 2 : 1);
  while (topPopUp()) await game.closePopUp();
  // The player isn't left on a battlefield where nothing will happen any more.
  const isOnBattlefield = getInstance('ViewControl').viewType === BATTLE;
  // Two endings pass: the player is somewhere else, or he is on the battlefield and a fight is
  // running there.
  expect(isOnBattlefield && !getInstance('FightControl').getFightService().isFighting).toBe(false);
});

test('while the server has yet to tell whether a fight was counted, the player is in the city', async () => {
  const { type, report, begin } = modes['secret realm']!;
  const game = await enterGame();
  await begin(game);
  // Makes sure that the player was on the battlefield. Otherwise finding him elsewhere later would
  // prove nothing.
  await game.view('FightUi');
  game.player.world.misbehave({ command: report, mishap: 'cutBefore' });
  await finish(game, type);
  await game.passTime(2000);
  // Slows the answers after the login, so that the next two checks fall into the time when the
  // progress is still unknown. The single request is the one that was cut; the second waits for
  // the server's word.
  game.network.lag = 200;
  await game.logInAgain();
  expect(game.asked(report)).toHaveLength(1);
  expect(getInstance('ViewControl').viewType).not.toBe(BATTLE);
  await game.until(() => game.texts().includes('战斗胜利'), 'The win is lost', LONG);
});

test('whoever had seen how his fight ended comes back into the city, though another one is being reported', async () => {
  const { type, report, begin } = modes.shura!;
  const game = await enterGame();
  await begin(game);
  await game.sees('首领来袭');
  await game.closePopUp();
  // Leaves this fight running in the background while the checkpoint is won in front of the
  // player.
  await game.tap('goToOutBtn');
  await winCheckpoint(game);
  await game.sees('战斗胜利');
  // Arranged only when the checkpoint's victory has been shown, so the unsettled report belongs to
  // the background fight alone and gives no reason to return to the battlefield.
  game.player.world.misbehave({ command: report, mishap: 'cutBefore' });
  await finish(game, type);
  game.network.lag = 200;
  await game.logInAgain();
  expect(getInstance('ViewControl').viewType).not.toBe(BATTLE);
  await game.passTime(1000);
});
