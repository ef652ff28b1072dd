/*
 * Plays the towers from login to result against a simulated server. A test prepares the player's
 * record, enters the game, then taps through screens or calls services, and checks the client's
 * state, the texts on view and the requests sent. Replies arrive later, so game.settle() or
 * game.until() has to stand between an action and what is expected of it. The main tower comes
 * first, then the camps, then the nightmare tower and the sweeps.
 */
import { describe, expect, test, vi } from 'vitest';
import { DAY, grant, type Player } from '../../../standin/area.ts';
import { adventure } from '../../../standin/areas/adventure/progress.ts';
import { heroesOf } from '../../../standin/areas/hero/roster.ts';
import { campTowers } from '../../../standin/areas/tower/camps.ts';
import { mainTower } from '../../../standin/areas/tower/main.ts';
import { nightmareTower } from '../../../standin/areas/tower/nightmare.ts';
import { enterGame } from '../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { board } from '../arena/rank/boards.ts';
import { scoreWords } from '../arena/rank/entries.ts';
import { MaterilDataManager } from '../bag/gains/MaterilDataManager.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { goTo } from '../city/places.ts';
import { HeroDmblCMD } from '../common/HeroDmblCMD.ts';
import { LineupEditor } from '../lineup/draft/LineupEditor.ts';
import { MAIN_MACHINE } from '../lineup/record.ts';
import type { Ladder } from './ladder/Ladder.ts';
import { campLineupOf } from './lineups.ts';
import { BabelConfig } from './tables.ts';
import { ALL_CLEARED, type CampType, type TowerType } from './towers.ts';

type Game = Awaited<ReturnType<typeof enterGame>>;

const LONG = 900_000;
const main = () => getInstance('TowerService');
const towers = () => getInstance('TowerSubService');
const nightmare = () => getInstance('TowerNightMareService');
/**
 * Each ladder names its fight type, so one helper serves every tower.
 */
const fightOf = ({ fightType }: Ladder) => getInstance('FightControl').getFightService(fightType);

/**
 * Changes the server's record before the login. The number counts floors already won, so 32 means
 * that floor 33 comes next.
 */
const atFloor = (cleared: number) => (player: Player) => Object.assign(mainTower(player), { cleared });
/**
 * Entries of a place and a hero are joined by "#": '1:102#3:105' puts hero 102 on place 1 and 105
 * on place 3.
 */
function withTeam(player: Player, type: CampType, formationMsg: string, saveTalisman = '0'): void {
  Object.assign(campTowers(player)[type].team, { formationId: 1, formationMsg, saveTalisman });
}

async function open(game: Game, type: TowerType): Promise<void> {
  towers().open(type);
  await game.settle();
}
async function skipFight(game: Game, ladder: Ladder): Promise<void> {
  // Waits for the screen and the ladder alike, since a jump before the fight has started would
  // have nothing to end.
  await game.until(() => fightOf(ladder).uiIsStart && ladder.isFighting, 'No fight begins', LONG);
  fightOf(ladder).jumpOver();
  await game.settle();
}

describe('the main tower', () => {
  test('a floor is fought from the board, the next needs no fight, and the player is led back', async () => {
    const game = await enterGame();
    goTo('tower');
    await game.sees('23层');
    await game.tap('x_tongTian');
    await game.tap('x_chaBtn');
    await game.tap('x_btnSave');
    await skipFight(game, main());
    // plies_id is the floor to fight next, so winning floor 23 moves it to 24.
    expect(main().plies_id).toBe(24);

    await game.tap('下一关');
    await game.sees('守卫望风而逃，已通关第24层');
    // Even a floor without a fight is reported as a win of the player, and 0 rounds tell it apart.
    expect(game.asked(20602).at(-1)).toMatchObject({ winUserId: game.player.userId, fightRounds: 0 });
    await game.closePopUp();
    await game.sees('第25层');
  });

  test('the beginner who has just opened it wins the three floors that his tasks ask for', async () => {
    const game = await enterGame({
      as: 'beginner',
      level: 10,
      prepare(player) {
        adventure(player).checkpoint = 11;
        for (const hero of heroesOf(player)) hero.heroLv = 10;
      },
    });
    await open(game, 1);
    await game.tap('x_chaBtn');
    // The beginner has no team yet, so the board is filled before it is saved. The test above
    // could save at once.
    await game.tap('x_btnBattle');
    await game.tap('x_btnSave');
    for (const floor of [1, 2, 3]) {
      await skipFight(game, main());
      expect(main().cleared).toBe(floor);
      // After floors 1 and 2 the result leads straight on to the next one. After the third it is
      // only confirmed.
      await game.tap(floor < 3 ? '下一关' : '确定');
    }
    await game.sees('第4层');
    expect(main().getRed()).toBe(true);
  });

  test('on auto it climbs in the background, past a direct victory, until the adventure has to go on', async () => {
    const game = await enterGame({ prepare: atFloor(32) });
    main().isFirstTz = false;
    await open(game, 1);
    await game.tap('x_autoBox');
    await game.until(() => !main().isAuto, 'It never stops', LONG);
    // Eight floors are won from 32 on. The tap below then shows that the adventure is what stopped
    // the climb.
    expect(main().cleared).toBe(40);
    await game.tap('x_chaBtn');
    await game.sees(/请先通关冒险/);
  });

  test('a climb in the background leaves the screen to another fight, and goes on when its result is swept away', async () => {
    const game = await enterGame();
    const fights = getInstance('FightControl');
    // The camp's fight must hold the screen first, or the climb would have no reason to stay in
    // the background.
    fights.beginCheck(FightCMD.TOWER2, 202);
    await game.until(() => fightOf(towers().camps[2]).uiIsStart, 'No fight begins');
    main().isFirstTz = false;
    main().setAuto(true);
    await game.settle();
    // The climb's fight runs switched out, while the camp's remains the current one.
    expect([fightOf(main()).isQieChu, fights.nowFightType]).toEqual([true, FightCMD.TOWER2]);

    fightOf(main()).jumpOver();
    await game.view('WinUi');
    // Switching the camp's fight out sweeps the result away without a tap on it.
    fightOf(towers().camps[2]).qieChu();
    await game.settle();
    // The player begins with 22 floors won. The jump makes it 23, so 24 is reached only if the
    // climb has gone on after its result vanished.
    await game.until(() => main().cleared === 24, 'The climb has stopped');
  });

  test('a refused report leaves the floor and ends the climb', async () => {
    const game = await enterGame();
    // Set before the climb begins, so that it meets the first report of a win.
    game.refuseNext(20602);
    main().setAuto(true);
    await skipFight(game, main());
    await game.view('LoseUi');
    expect([main().plies_id, main().isAuto]).toEqual([23, false]);
  });

  test('at the top, the awards keep their red dot and the entrance shows the last floor', async () => {
    const game = await enterGame({ prepare: atFloor(60) });
    // The last floor's nextId is -1 and becomes plies_id. Sweeps still need a real floor, so they
    // stay on 60.
    expect([main().plies_id, main().tongGuanRed(), main().sweeps.floor?.id]).toEqual([-1, true, 60]);
    goTo('tower');
    await game.sees('60层');
    await game.tap('x_tongTian');
    await game.tap('x_chaBtn');
    await game.sees('已登上塔顶，全部通关');
    main().receiveAward(main().getAwardArr()[0]!);
    await game.sees('恭喜获得');
  });

  test('a lost fight counts as a challenge but not as a floor', async () => {
    const game = await enterGame();
    const gifts = vi.spyOn(getInstance('LimitGiftService'), 'isReachConditions');
    // A winner of -1 isn't the player, so this report counts as lost.
    main().challenge({ randomSeed: 1, fightMap: '', winUserId: -1 }, 3);
    await game.view('LoseUi');
    // The second number is the count of floors won: still 22, not 23.
    expect(gifts).toHaveBeenCalledWith(5, 22);
  });

  test('sweeps are free, then cost more and more, and begin anew at midnight', async () => {
    const game = await enterGame({ has: '1:1:100' });
    const { sweeps } = main();
    // Two sweeps are free and three are paid for, which takes 60 of the 100. The sixth call sends
    // no request, hence five in all.
    for (let i = 0; i < 6; i++) {
      sweeps.saoDang();
      await game.settle();
    }
    expect([game.holds('1:1'), game.asked(20603).length]).toEqual([40, 5]);
    expect(sweeps.getMopUpLab()).toEqual({ txt: '0/2', color: '#ff0000' });
    await game.passTime(DAY);
    expect(sweeps.getMopUpLab()).toEqual({ txt: '2/2', color: '#00ff00' });
  });
});

describe('the camp towers', () => {
  test('each opens on its own days, and closes at midnight on a player who is in it', async () => {
    const game = await enterGame();
    // An open tower adds its number, while the empty array of a closed one leaves nothing in the
    // result.
    const open = () => Object.values(towers().camps).flatMap((camp) => (camp.isDayOpen() ? camp.type : []));
    expect(open()).toEqual([4]);
    towers().open(4);
    await game.sees('今日可闯: 3/3');

    // By the sign below, tower 4 opens on Wednesday, Saturday and Sunday. The game starts on the
    // Wednesday, so one day later it is shut.
    await game.passTime(DAY);
    await game.sees('周三/六/日开放');
    await game.tap('x_chaBtn');
    const screen = await game.view('TowerUI');
    // The tap on a closed tower opens no board, and the button bears no red dot.
    expect([screen.x_chaRed.visible, getInstance('AdChallengeControl').view]).toEqual([false, undefined]);

    // Three days after the start it is Saturday, when all four towers are open.
    await game.passTime(2 * DAY);
    expect(open()).toEqual([2, 3, 4, 5]);
  });

  test('a team of its race is saved before the fight starts', async () => {
    const game = await enterGame();
    await open(game, 4);
    await game.tap('x_chaBtn');
    await game.tap('x_btnBattle');
    await game.tap('x_btnSave');
    await skipFight(game, towers().camps[4]);
    // Every hero's number begins with 30, so none of another race has slipped into this tower's
    // team.
    expect(towers().camps[4].team.formationMsg).toMatch(/^(\d:30\d#?)+$/);
    // One floor was won before, so this win is the second and leaves floor 3 as the next.
    expect([towers().camps[4].next, towers().camps[4].wonToday]).toEqual([3, 1]);
  });

  test('who has no team for the automatic climb reads so, and saves one without a fight', async () => {
    const game = await enterGame();
    const camp = towers().camps[4];
    await open(game, 4);
    await game.tap('x_autoBox');
    await game.sees(/请先布置此塔的阵容/);
    await game.tap('布阵');
    await game.tap('一键上阵');
    await game.tap('保 存');
    await game.sees('阵容保存成功');
    // Saved from the notice about the climb, the team is stored but no fight follows.
    expect([camp.team.formationMsg, camp.isFighting]).toEqual([expect.stringMatching(/^(\d:30\d#?)+$/), false]);
  });

  test('a formation with six open places takes six heroes, of whom one key brings five', async () => {
    const game = await enterGame({ has: '303:7:1#305:7:1', hasOwnTables: true });
    // Changes the formation's row in place to six open places, which is why the game is entered
    // with hasOwnTables.
    Object.assign(Table.get('formationConfig', 1)!, { numId: '1#2#3#5#7#9' });
    const editor = new LineupEditor(campLineupOf(() => towers().camps[4]));
    editor.handleAutoBattle();
    expect(editor.team.slots.size).toBe(5);
    // Automatic filling stops at five heroes. The sixth is picked by hand from those that stand in
    // no team yet.
    editor.setBattleArr(editor.pool.find((hero) => editor.teamOf(hero) === undefined)!);
    expect(editor.team.slots.size).toBe(6);
    await game.settle();
  });

  test('towers that climb side by side lose no win, and stop at the cap of the day', async () => {
    const game = await enterGame({
      prepare(player) {
        withTeam(player, 2, '1:102#3:105');
        withTeam(player, 3, '1:206#3:205');
        withTeam(player, 4, '1:302#3:304');
      },
    });
    // Moves on to Saturday, since on the first day only tower 4 is open.
    await game.passTime(3 * DAY);
    main().isFirstTz = false;
    // "as const" keeps 2, 3 and 4 as literal types, which are needed to index the camps.
    const climbing = ([2, 3, 4] as const).map((type) => towers().camps[type]);
    for (const camp of climbing) camp.setAuto(true);
    await game.until(() => climbing.every((camp) => !camp.isDayChallenge()), 'A tower is stuck', LONG);
    await game.settle();
    // Each began with one floor won and may win three a day: 1 + 3 = 4. A lost win would leave a
    // smaller number.
    expect(climbing.map(({ cleared }) => cleared)).toEqual([4, 4, 4]);
    // Stopped before midnight, so that the climbs don't use up the new day's attempts before they
    // are checked. The next day is a Sunday, so all three are still open.
    for (const camp of climbing) camp.setAuto(false);
    await game.passTime(DAY);
    expect(climbing.map((camp) => camp.isDayChallenge())).toEqual([true, true, true]);
  });

  test('who stops the climb before its next fight begins stays where he is', async () => {
    const game = await enterGame({ prepare: (player) => withTeam(player, 4, '1:302#3:304') });
    const camp = towers().camps[4];
    main().isFirstTz = false;
    await open(game, 4);
    // The delay keeps the start of the fight under way while the climb is switched on and off
    // again.
    game.network.lag = 200;
    camp.setAuto(true);
    camp.setAuto(false);
    await game.until(() => camp.isFighting, 'No fight begins');
    // The fight does begin, but switched out, so the player isn't pulled away from his screen.
    expect(fightOf(camp).isQieChu).toBe(true);
  });

  test('who has looked at another tower comes back to the board that he has left', async () => {
    const game = await enterGame();
    await open(game, 4);
    await game.tap('x_chaBtn');
    await game.sees('当前阵型');
    goTo('tower');
    await game.settle();
    await game.tap('x_tongTian');
    await game.sees('第23层');
    // Two screens lie over the board that he left, and each round closes the upper one.
    for (const _ of ['the main tower', 'the entrance']) {
      getInstance('PanelControl').selectControl?.cost();
      await game.settle();
    }
    await game.sees('洪荒之域');
    await game.sees('当前阵型');
    await game.sees('山君');
  });

  test('after the login a stored team holds its heroes and brings its own talismans', async () => {
    await enterGame({ prepare: (player) => withTeam(player, 3, '1:206', '1:2:90021') });
    const setOf = (fightType: number) => getInstance('FightDmblService').getSkillBack(fightType);
    // The talismans were stored with tower 3 alone, so tower 2 must come back empty.
    expect([setOf(FightCMD.TOWER3), setOf(FightCMD.TOWER2)]).toEqual(['1:2:90021', '']);
    expect(getInstance('HeroService').defendDmbl.get(HeroDmblCMD.TONGTIANTAZITA)).toBe('1:206');
  });

  test('a claim is booked to the tower that asked', async () => {
    const game = await enterGame();
    const [asking, other] = [towers().camps[2], towers().camps[3]];
    towers().type = 2;
    asking.receiveAward(asking.getAwardArr()[0]!);
    // Selects another tower while the first claim is still on its way. Its reply must be booked to
    // tower 2, not to the tower selected by then.
    towers().type = 3;
    await game.settle();
    nightmare().receiveAward(nightmare().getAwardArr()[0]!);
    await game.settle();
    // Both claimed towers lose their red dot. Tower 3 keeps its own, which proves that nothing was
    // booked to it.
    expect([asking, nightmare(), other].map((it) => it.tongGuanRed())).toEqual([false, false, true]);
  });

  test('talismans are saved from the board, for the first of three teams', async () => {
    const game = await enterGame({ prepare: (player) => withTeam(player, 4, '1:302', '1:1:90011') });
    await open(game, 4);
    await game.tap('x_chaBtn');
    await game.tap('x_talisBtn');
    await game.tap('x_saveBtn');
    // Three teams are sent, parted by commas. The first holds the talisman, and a 0 stands for
    // each of the two without any.
    expect(game.asked(33685)).toEqual([
      { saveTalisman: expect.stringMatching(/^1:1:\d+,0,0$/), towerType: 4, type: 1 },
    ]);
  });

  test('the ranking grows by pages, and its awards are claimed one by one', async () => {
    const game = await enterGame();
    const { ranking, rankAwards } = towers().camps[4];
    await open(game, 4);
    await game.tap('x_rankBtn');
    ranking.getRankMsg(2);
    await game.until(() => ranking.standings().rows.length === 20, 'No second page');
    await game.tap('x_awardBtn');
    // Two awards wait, so the red dot has to outlast the first claim and vanish with the second.
    for (let i = 0; i < 2; i++) {
      expect(rankAwards.rankRed()).toBe(true);
      await game.tap('领取');
      await game.closePopUp();
    }
    expect(rankAwards.rankRed()).toBe(false);
    const next = rankAwards.getRankAwardArr().find((row) => rankAwards.stateOf(row) === 'unreached')!;
    // The push names another player as the first to reach this row. His name appears in the open
    // list, and the award becomes claimable.
    game.player.push(200010, { model: { passId: next.id, name: '云中客' } });
    await game.sees(/云中客/);
    expect(rankAwards.rankRed()).toBe(true);
  });

  test('the open awards follow what the server tells anew', async () => {
    const game = await enterGame();
    await open(game, 4);
    await game.tap('x_tongGuanBtn');
    const held = campTowers(game.player);
    held[4].cleared = 3;
    // The push carries the next floor, not the count of those won: 3 cleared floors are sent as
    // "4".
    const towerMap = Object.entries(held).map(([key, { cleared }]) => ({ key, value: String(cleared + 1) }));
    // The server's record alone changes nothing on the screen. The push is what makes the open
    // list redraw.
    game.player.push(1000330, { towerMap });
    await game.sees('(3/3)');
  });

  test('the closing row is never fought', async () => {
    const game = await enterGame({ prepare: (player) => Object.assign(campTowers(player)[4], { cleared: 5 }) });
    await open(game, 4);
    await game.tap('x_chaBtn');
    await game.sees('闯塔次数不足！');
  });
});

test('a floor of the nightmare tower takes both teams in turn, each with its talismans', async () => {
  const game = await enterGame({
    prepare(player) {
      const { deployModel1, deployModel2 } = nightmareTower(player);
      Object.assign(deployModel1, { formationId: 1, formationMsg: '1:102#3:105', saveTalisman: '1:1:90011' });
      Object.assign(deployModel2, { formationId: 1, formationMsg: '1:302#3:205' });
    },
  });
  await open(game, 6);
  await game.tap('x_chaBtn');
  await game.tap('x_btnSave');
  await game.tap('x_btnBattle');
  await game.tap('x_btnSave');
  await game.until(() => nightmare().isFighting, 'No fight begins');
  // One request carries both sets, parted by "@", with 0 for the second team, which has none.
  expect(game.asked(33760)).toEqual([{ saveTalisman: '1:1:90011@0' }]);

  const sets = [];
  for (let battle = 0; battle < 2; battle++) {
    // Read before each fight, because the end of the first one brings the second team's set into
    // use.
    sets.push(getInstance('FightDmblService').getSkillBack(FightCMD.TOWER6));
    await skipFight(game, nightmare());
  }
  await game.view('WinUi');
  expect([nightmare().tierNum, ...sets]).toEqual([2, '1:1:90011', '']);
});

test('after a defeat of the second team, the nightmare board opens on that team, and after a win on the first', async () => {
  const game = await enterGame({
    prepare(player) {
      const tower = Object.assign(nightmareTower(player), { cleared: 3 });
      Object.assign(tower.deployModel1, { formationId: 1, formationMsg: '1:102#3:105' });
      // A single hero is too weak here, so the second team loses the first round of the test.
      Object.assign(tower.deployModel2, { formationId: 1, formationMsg: '1:104' });
    },
  });
  await open(game, 6);
  // In the first round the board opens on team one, so the button leads on to the second. After
  // the defeat it opens on team two, which is filled up and wins.
  for (const [button, result] of [
    ['下一队', 'LoseUi'],
    ['一键上阵', 'WinUi'],
  ] as const) {
    await game.tap('x_chaBtn');
    await game.tap(button);
    await game.tap('挑 战');
    for (const _ of ['the first team', 'the second']) await skipFight(game, nightmare());
    // Looks for the button inside the result, as other views may carry the same word.
    await game.tap('确定', { within: await game.view(result) });
  }
  await game.tap('x_chaBtn');
  await game.sees('下一队');
});

test('the first of two fights for a floor is not reported again after a lost reply, and not told as lost', async () => {
  const game = await enterGame({
    prepare(player) {
      const { deployModel1, deployModel2 } = nightmareTower(player);
      for (const team of [deployModel1, deployModel2]) Object.assign(team, { formationId: 1, formationMsg: '1:102' });
    },
  });
  nightmare().challengeStart();
  // The report gets through but its answer is lost. The new login must neither send it again nor
  // call the floor lost.
  game.cutNext(33763);
  await skipFight(game, nightmare());
  await game.logInAgain();
  expect(game.asked(33763)).toHaveLength(1);
  await game.seesNo('战斗失败');
});

test('on the nightmare board each team keeps its own talismans and machine', async () => {
  const game = await enterGame();
  await open(game, 6);
  await game.tap('x_chaBtn');
  await game.tap('第2队');
  await game.tap('x_talisBtn');
  await game.tap('佩戴');
  await game.tap('x_saveBtn');
  const machines = getInstance('ApplianceBattleService');
  machines.appBattle(1, machines.typeConversion(HeroDmblCMD.TONGTIANTAEMENG), 2);
  await game.settle();
  const [one, two] = nightmare().teams;
  expect(two).toMatchObject({ saveTalisman: expect.stringMatching(/^1:\d+:\d+$/), dressAppliance: 1 });
  // Only the second team was selected, so the first keeps no talismans and the main machine.
  expect(one).toMatchObject({ saveTalisman: '', dressAppliance: MAIN_MACHINE });
});

test('a tower that is cleared is not climbed by itself, and the player reads why', async () => {
  const game = await enterGame({ prepare: (player) => Object.assign(nightmareTower(player), { cleared: 5 }) });
  await open(game, 6);
  await game.tap('x_autoBox');
  await game.sees('已登上塔顶，全部通关');
  // The player has no teams here either, so the cleared tower has to be checked before the teams
  // are.
  await game.seesNo('请先布置两支队伍');
});

test('who has cleared a tower stands in its ranking with the top floor', async () => {
  await enterGame();
  const words = [board.tower, board.nightmare].map((type) => scoreWords(type, ALL_CLEARED));
  // ALL_CLEARED is turned into the number of the tower's last floor, and only the nightmare tower
  // puts a word before it.
  expect(words).toEqual([1, 6].map((type) => (type === 6 ? '噩梦' : '') + BabelConfig.getLastLevelNum(type)));
});

test('the price of a sweep turns from red when the ingots come', async () => {
  const game = await enterGame({ has: '1:1:0' });
  await open(game, 6);
  await game.tap('x_mopUpBtn');
  // Uses up the free sweep, so that the panel goes on to show a price that can't be paid with
  // nothing in hand.
  await game.tap('x_btn');
  await game.closePopUp();
  const { amount } = (await game.view('TowerMopUpUI')).price;
  const { text, color: short } = amount;
  MaterilDataManager.add(grant(game.player, '1:1:500'), 0, -1);
  // The price itself is the same. Only its colour has changed, by the new holdings alone.
  expect([amount.text === text, amount.color === short]).toEqual([true, false]);
});

test('a sweep that the assistant makes dearer while the player is asked is not bought', async () => {
  const prepare = (player: Player) => void Object.assign(mainTower(player), { cleared: 20 });
  const game = await enterGame({ has: '1:1:100', prepare });
  // Spends both free sweeps, so that the next one has a price.
  for (let i = 0; i < 2; i++) {
    main().sweeps.saoDang();
    await game.settle();
    await game.closePopUp();
  }
  await game.show(makeView('TowerMopUpUI', main().sweeps));
  await game.tap('x_btn');
  const question = await game.view('TowerOrderTipUI');
  vi.spyOn(getInstance('PublicGame2Fun'), 'isMaidRun').mockReturnValue(true);
  // Buys a sweep while the question is open, which raises the price that the question was asked
  // for.
  main().sweeps.saoDang();
  await game.settle();
  await game.tap('x_okBtn', { within: question });
  await game.sees('价格已变化');
  // Only the assistant's sweep for 10 was paid. The player's yes, given to the old price, bought
  // nothing.
  expect(game.holds('1:1')).toBe(90);
});

test('the nightmare tower has sweeps of its own, and reminds the player before one that he pays for', async () => {
  const game = await enterGame({ has: '1:1:100' });
  await open(game, 6);
  await game.tap('x_mopUpBtn');
  await game.tap('x_btn');
  await game.closePopUp();
  await game.tap('x_btn');
  // Ticks the box against asking again, so the last tap on the sweep button passes without the
  // question.
  await game.tap('x_gouBg');
  await game.tap('x_okBtn');
  await game.closePopUp();
  await game.tap('x_btn');
  // The nightmare tower's sweeps are used up, while the main tower still has both of its free
  // ones.
  expect([game.holds('1:1'), nightmare().sweeps.isUsedUp, main().sweeps.freeLeft]).toEqual([40, true, 2]);
  // A sweep that can't be made has no price, and isn't free either.
  await game.sees('可购买次数');
  await game.seesNo(/^免费$/);
});
