/*
 * Checks the rules of the star temple as plain functions, then its floors, bosses, records and
 * rankings in a running test game. The helpers share one path: `openTemple` and `openFloors` lead
 * to a screen, `fight` saves the line-up there, and `endFight` forces the outcome and skips to the
 * end. Attempts are prepared on the server before the login, and tests compare what the client
 * holds afterwards. Several tests leave a fight running in the background, since screens, attempts
 * and the way back must follow it. Temples and bosses are open on certain days, so passing time is
 * part of some tests.
 */
import { expect, test, vi } from 'vitest';
import { DAY, type Player } from '../../../standin/area.ts';
import { npcFighters } from '../../../standin/areas/battle/foes.ts';
import { mainLineup } from '../../../standin/areas/lineup/lineups.ts';
import { attempts } from '../../../standin/areas/startemple/attempts.ts';
import { starTemple } from '../../../standin/areas/startemple/temple.ts';
import { enterGame, type Game, playServer } from '../../../test/support/enterGame.ts';
import { shownNodes, textOf } from '../../../test/support/finder.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { Image } from '../../engine/Image.ts';
import type { Fighter } from '../../game/battle/core/setup.ts';
import { FightCMD } from '../../game/battle/FightCMD.ts';
import { FightBuilder } from '../../game/battle/sides.ts';
import { LineupEditor } from '../../game/lineup/draft/LineupEditor.ts';
import { openTrial } from '../../game/secretrealm/hub/trials.ts';
import type { RankGeneralInfo } from '../../schema/types.ts';
import { CITY } from '../../ui/mainViews.ts';
import { templeLineup } from './lineup.ts';
import { gradeOfRounds, isOpenFloor, refilled } from './rules.ts';
import { bossOf, templeName } from './temples.ts';

const [START_FLOOR, REPORT_FLOOR, SWEEP_FLOOR] = [33861, 33862, 33868] as const;
const RECORDS = 33863;
const [START_BOSS, REPORT_BOSS, SWEEP_BOSS] = [33881, 33882, 33885] as const;

const copy = () => getInstance2('ShenDianCopyService');
const boss = () => getInstance2('WjSdBossService');
const temple = () => getInstance2('ZiWeiShenDianService');
const battle = (type: number) => getInstance('FightControl').getFightService(type);

// A condition names a floor and the grade that it needs, and a smaller grade is better. With grade
// 3 on floor 12, "12:3" is met and "12:2" is not. "13:5" fails because that floor has no grade at
// all.
test.each([
  ['0', true],
  ['12:3', true],
  ['12:2', false],
  ['13:5', false],
  ['', false],
])('with grade 3 on floor 12, a floor that needs "%s" is open: %s', (condition, isOpen) => {
  expect(isOpenFloor(condition, [{ key: '12', value: '3' }])).toBe(isOpen);
});

// 3 and 4 rounds are the two sides of the first limit. From 15 rounds on the grade stays at 5,
// however long the fight was.
test.each([
  [1, 1],
  [3, 1],
  [4, 2],
  [15, 5],
  [20, 5],
])('a victory in %d rounds has grade %d', (rounds, grade) => {
  expect(gradeOfRounds(rounds)).toBe(grade);
});

// Each day adds 3, and the pool holds two days' worth. So 5 + 3 is cut to 6, and four days don't
// bring 12.
test.each([
  [0, 1, 3],
  [5, 1, 6],
  [0, 4, 6],
])('%d attempts are %d days later %d', (held, days, then) => {
  expect(refilled(held, 3, days)).toBe(then);
});

/**
 * `index` counts from 0, so `floorAt(1, 3)` is the fourth floor of temple 1, the one with the id
 * 104.
 */
const floorAt = (type: number, index: number) => copy().getArr(type)[index]!;

/** Saves the line-up, and wins or loses the fight that begins. */
async function fight(game: Game, type: number, isWon: boolean, rounds = 2): Promise<void> {
  // The line-up opens after a reply, so its button isn't there before things have settled.
  await game.settle();
  await game.tap('x_btnSave');
  await endFight(game, type, isWon, rounds);
}
async function endFight(game: Game, type: number, isWon: boolean, rounds = 2): Promise<void> {
  playServer();
  await game.until(() => battle(type).isFighting, 'No fight begins', 600_000);
  await game.view('FightUi');
  // Both values have to be replaced before the fight is skipped, because its end reads them for
  // the result. `round` is a getter and needs the `get` form of the spy.
  vi.spyOn(battle(type), 'isWin').mockReturnValue(isWon);
  vi.spyOn(battle(type), 'round', 'get').mockReturnValue(rounds);
  battle(type).jumpOver();
  await game.settle();
}
async function openTemple(game: Game): Promise<void> {
  openTrial('starTemple');
  await game.view('ZiWeiShenDian');
  await game.settle();
}
async function openFloors(game: Game, number = 1): Promise<void> {
  await openTemple(game);
  await game.tap(`x_temple${number}`);
  await game.view('ShenDianCopy');
}
/**
 * `prepare` sets the server's own counts before the player enters, so the login brings them and
 * client and server agree from the start.
 */
const withAttempts = (basics: number, privileged: number, tickets = 0) => ({
  has: tickets ? `3860:5:${tickets}` : '',
  prepare: (player: Player) => Object.assign(attempts(player), { basics, privileged }),
});

test('a floor is graded by its rounds, and only a victory takes an attempt', async () => {
  const game = await enterGame(withAttempts(2, 1));
  await openFloors(game);
  copy().enter(floorAt(1, 3));
  await fight(game, FightCMD.ZIWEISEHNDIAN, false);
  // Grade 4 is what a floor has without a victory here, and the defeat has left both daily
  // attempts in place.
  expect([copy().gradeOf(104), copy().attempts.basicsNumber]).toEqual([4, 2]);
  await game.closePopUp();
  await game.view('ShenDianCopy');

  copy().enter(floorAt(1, 3));
  await fight(game, FightCMD.ZIWEISEHNDIAN, true, 5);
  await game.sees('历时 5 回合');
  // Five rounds are past the limit of 3, hence grade 2. This time one of the two daily attempts is
  // gone.
  expect([copy().gradeOf(104), copy().attempts.basicsNumber]).toEqual([2, 1]);
  await game.closePopUp();
  await game.view('ShenDianCopy');
  expect(copy().getMaxCeng()).toEqual([4, 105]);
  await game.tap('x_dayBox');
  await game.tap('dayChest');
  await game.sees('中天神殿(第四重)');
});

/** Begins the fight for a floor and goes back to the city. */
async function leaveFight(game: Game): Promise<void> {
  await openFloors(game);
  copy().enter(floorAt(1, 3));
  await game.settle();
  await game.tap('x_btnSave');
  await game.view('FightUi');
  // Leaving the fight screen doesn't end the fight. It goes on in the background, which is what
  // the callers of this helper need.
  getInstance('ViewControl').setMainView(CITY);
}

test('the floors and the day’s results on view follow a fight that ends in the background', async () => {
  playServer();
  const game = await enterGame(withAttempts(2, 1));
  await leaveFight(game);
  await openFloors(game);
  const { x_list } = await game.view('ShenDianCopy');
  await game.tap('x_dayBox');
  await game.sees('今天还没有通关神殿');
  // Turns the visible nodes into pictures and texts. The list can then be compared before and
  // after the fight without knowing which node changes.
  const shown = () => shownNodes(x_list).map((node) => (node instanceof Image ? node.skin : textOf(node)));
  const before = shown();
  vi.spyOn(battle(FightCMD.ZIWEISEHNDIAN), 'isWin').mockReturnValue(true);
  battle(FightCMD.ZIWEISEHNDIAN).jumpOver();
  await game.settle();
  expect(shown()).not.toEqual(before);
  await game.seesNo('今天还没有通关神殿');
  // Choosing a star map must not touch the temple that the way back opens. It still leads to
  // temple 1, where the fight was begun.
  getInstance2('HuanYuXingPanService').chooseMap(2);
  await game.tap('返回玩法');
  await game.sees(templeName(1));
});

test('what is closed, not graded or not payable sends nothing', async () => {
  const game = await enterGame(withAttempts(0, 0));
  // Uses up the tickets by sweeping, so that nothing is left to pay with. The number is read once
  // at the start, because each sweep lowers it.
  for (let tickets = copy().attempts.heldItems; tickets > 0; tickets--) {
    copy().speedFight(floorAt(1, 0));
    await game.settle();
  }
  // The loop above has sent sweeps of its own, so the last check counts from here.
  const sweeps = game.asked(SWEEP_FLOOR).length;
  copy().speedFight(floorAt(1, 0));
  copy().enter(floorAt(1, 0));
  await game.settle();
  // Server and client both get attempts again. What is refused from here on is refused because of
  // the floor and not for lack of an attempt.
  Object.assign(attempts(game.player), { basics: 3 });
  copy().attempts.set({ basicsNumber: 3 });
  copy().enter(floorAt(1, 4));
  copy().speedFight(floorAt(1, 4));
  copy().speedFight(floorAt(3, 0));
  await game.settle();
  expect([game.asked(SWEEP_FLOOR).length - sweeps, game.asked(START_FLOOR).length]).toEqual([0, 0]);
});

// The order of payment is daily, then privileged, then a ticket. With one of each pool the daily
// one goes first and leaves 0 and 1, and a ticket is taken just when both pools are empty.
test.each([
  ['daily', 1, 1, [0, 1], 4],
  ['privileged', 0, 1, [0, 0], 4],
  ['bought with a ticket', 0, 0, [0, 0], 3],
])('an attempt that is %s is taken once', async (_, basics, privileged, left, tickets) => {
  const game = await enterGame(withAttempts(basics, privileged));
  await openFloors(game);
  copy().enter(floorAt(1, 0));
  await fight(game, FightCMD.ZIWEISEHNDIAN, true);
  const { basicsNumber, privilegeNumber, heldItems } = copy().attempts;
  expect([basicsNumber, privilegeNumber, heldItems]).toEqual([...left, tickets]);
});

test('fights under way keep the attempts that they will take', async () => {
  playServer();
  const game = await enterGame(withAttempts(1, 1));
  await leaveFight(game);
  await openTemple(game);
  await game.tap('x_boss6');
  await game.tap('x_challenge');
  await game.settle();
  await game.tap('x_btnSave');
  // Both fights have to be under way before the sweeps begin, since each of them keeps back one
  // attempt.
  await game.until(() => battle(FightCMD.WUJINEHNDIAN).isFighting);
  for (let sweeps = 0; sweeps < 5; sweeps++) {
    copy().speedFight(floorAt(1, 0));
    await game.settle();
  }
  await game.sees('剩下的要留给正在进行的战斗');
  // Two free attempts are there, yet the four sweeps are paid in another way, because the fights
  // under way will need those two. The fifth sweep finds nothing to pay with and is refused with a
  // message.
  expect(game.asked(SWEEP_FLOOR).map(({ costType }) => costType)).toEqual([3, 3, 3, 3]);
  for (const type of [FightCMD.ZIWEISEHNDIAN, FightCMD.WUJINEHNDIAN]) {
    // The floor is won and the run against the boss is lost. Each takes its attempt nevertheless,
    // so no free one is left afterwards.
    vi.spyOn(battle(type), 'isWin').mockReturnValue(type === FightCMD.ZIWEISEHNDIAN);
    battle(type).jumpOver();
    await game.settle();
  }
  await game.sees('挑战至第 1 重');
  expect([copy().gradeOf(104) !== 4, copy().attempts.hasFree]).toEqual([true, false]);
});

test('midnight and the privilege fill the pools, which hold two days', async () => {
  const game = await enterGame(withAttempts(5, 0));
  await game.passTime(DAY);
  // 5 + 3 is cut to 6, the limit of two days. Without the privilege its pool stays at 0 over
  // midnight.
  expect([copy().attempts.basicsNumber, copy().attempts.privilegeNumber]).toEqual([6, 0]);
  getInstance('PrivilegedStoreService').buyGift(6);
  await game.settle();
  // Buying brings a day's share of 2 at once, and the next midnight raises it to 4.
  expect(copy().attempts.privilegeNumber).toBe(2);
  await game.passTime(DAY);
  expect(copy().attempts.privilegeNumber).toBe(4);
});

test('a run leads from level to level with the same heroes, and its last level replaces the record', async () => {
  const game = await enterGame(withAttempts(2, 0));
  await openTemple(game);
  await game.tap('x_boss6');
  await game.tap('x_challenge');
  // The spy must be in place before the first fight, or level 601 would be missing from its calls.
  const begun = vi.spyOn(getInstance('FightControl'), 'beginCheck');
  await fight(game, FightCMD.WUJINEHNDIAN, true);
  expect([boss().bossLv, begun.mock.calls.map(([, level]) => level)]).toEqual([2, [601, 602]]);
  // The second level begins by itself with the heroes already chosen. That is why `endFight` is
  // called here and not `fight`, which would look for the save button.
  await endFight(game, FightCMD.WUJINEHNDIAN, false);
  await game.sees('挑战至第 2 重');
  // The run ends on level 2, which becomes the record although that level was lost. Two levels
  // have cost a single attempt.
  expect([boss().recordOf(6), copy().attempts.basicsNumber]).toEqual([2, 1]);
  // One request starts the whole run, while each of its fights is reported on its own.
  expect([game.asked(START_BOSS).length, game.asked(REPORT_BOSS).length]).toEqual([1, 2]);
  await game.closePopUp();
  await game.view('WjSdBoss');
});

test('the boss on view follows a run that ends in the background', async () => {
  // Without any levels the boss has no record, so the screen says that he hasn't been challenged
  // until the run has ended.
  const game = await enterGame({ prepare: (player) => void Object.assign(starTemple(player), { levels: {} }) });
  const openBoss = async () => {
    await openTemple(game);
    await game.tap('x_boss6');
  };
  await openBoss();
  await game.tap('x_challenge');
  await game.tap('x_btnSave');
  await game.view('FightUi');
  getInstance('ViewControl').setMainView(CITY);
  // The screen is opened again while the run still goes on. It therefore has to change before the
  // player's eyes and not just on opening.
  await openBoss();
  await game.sees('尚未挑战');
  vi.spyOn(battle(FightCMD.WUJINEHNDIAN), 'isWin').mockReturnValue(false);
  battle(FightCMD.WUJINEHNDIAN).jumpOver();
  await game.settle();
  await game.seesNo('尚未挑战');
  // Pretends that the player has turned to another boss in the meantime. The way back must return
  // to 6, whose run has just ended.
  boss().wjsdIndex = 4;
  await game.tap('返回玩法');
  expect(boss().wjsdIndex).toBe(6);
});

test('a reply that comes after its run was given up leaves the record alone', async () => {
  playServer();
  const game = await enterGame();
  const reply = { userFightHero: [], npcLv: 2, award: '', number: 0, cost: '', costType: 0 };
  const report = { fightBout: 2, randomSeed: 1, fightMap: '', winUserId: game.player.userId, type: 6, skillNum: 1 };
  // No run is under way, so this reply belongs to nothing. Level 2 must not replace the record of
  // 4, and no next fight may begin.
  boss().fightCall(reply, report);
  expect([boss().recordOf(6), battle(FightCMD.WUJINEHNDIAN).isFighting]).toEqual([4, false]);
});

// A sweep of a boss pays in the same order as a floor: daily, privileged, ticket.
test.each([
  [1, 1, [0, 1], 4],
  [0, 1, [0, 0], 4],
  [0, 0, [0, 0], 3],
])('with %d daily and %d privileged attempts a boss is swept', async (basics, privileged, left, tickets) => {
  const game = await enterGame(withAttempts(basics, privileged));
  boss().wjsdIndex = 6;
  boss().speedFight();
  await game.settle();
  const { basicsNumber, privilegeNumber, heldItems } = copy().attempts;
  expect([basicsNumber, privilegeNumber, heldItems]).toEqual([...left, tickets]);
});

test('a boss is fought and swept on his days, and swept only after a run', async () => {
  const game = await enterGame({
    ...withAttempts(3, 0),
    // This `prepare` replaces the one that comes with `withAttempts`, so the daily attempts have
    // to be set here once more.
    prepare(player: Player) {
      Object.assign(attempts(player), { basics: 3 });
      // Boss 4 is the only one with a record. That lets the test tell a closed day from a missing
      // run.
      starTemple(player).levels = { 4: 2 };
    },
  });
  const tryAll = async () => {
    for (const type of [4, 5, 6]) {
      boss().wjsdIndex = type;
      boss().speedFight();
      await game.settle();
    }
    // These are the sweeps since the game began and not just those of this call.
    return game.asked(SWEEP_BOSS).map(({ type }) => type);
  };
  // Boss 4 has a record but isn't open today, and the other two have no record, so nothing is
  // sent.
  expect(await tryAll()).toEqual([]);
  boss().wjsdIndex = 4;
  boss().enter();
  await game.sees('今日未开启');
  await game.seesNo('x_btnSave');
  await game.passTime(2 * DAY);
  // Two days later boss 4 is open and can be swept. The others still lack a run, whatever their
  // days are.
  expect(await tryAll()).toEqual([4]);
  boss().wjsdIndex = 4;
  boss().enter();
  await game.sees('x_btnSave');
});

test('who was led back without a result, since the reply was late, reads what the floor has brought', async () => {
  const game = await enterGame(withAttempts(1, 0));
  await openFloors(game);
  copy().enter(floorAt(1, 0));
  await game.tap('x_btnSave');
  await game.view('FightUi');
  // Must come before the fight is skipped, because its end sends the report whose reply is to be
  // late.
  game.player.world.misbehave({ command: REPORT_FLOOR, mishap: 'lateReply' });
  battle(FightCMD.ZIWEISEHNDIAN).jumpOver();
  // Long enough for the game to stop waiting and lead the player back. The late reply is then told
  // as a message on the screen of the floors.
  await game.passTime(10_500);
  await game.view('ShenDianCopy');
  await game.sees('上一场战斗已结算');
});

test('the blessing is the last that the leader has reached', async () => {
  playServer();
  await enterGame();
  const blessingFor = (rankData: number) => {
    // Passes a copy of the present floors along, so that the leader's record is the one thing that
    // changes between the calls.
    copy().getMsgCall({ templeMap: [...copy().templeMap], record: { rankData } as RankGeneralInfo }, copy().copyType);
    return copy().getMaxBy().slice(0, 2);
  };
  // The second number is the step reached last. 9 is past 6 but short of 10, so 6 still counts,
  // and 99 stays at the last step, 15.
  expect([2, 3, 9, 10, 99].map(blessingFor)).toEqual([
    [0, 0],
    [0, 3],
    [1, 6],
    [2, 10],
    [3, 15],
  ]);
});

test.each([
  [1, { hp: 1, atk: 1, def: 1.05 }],
  [2, { hp: 1, atk: 1.03, def: 1 }],
  [3, { hp: 1, atk: 1, def: 1 }],
])('in temple %d all heroes have the blessing that is told there', async (number, gains) => {
  const game = await enterGame({
    // Gives the temple the heroes of the main line-up before the login, so that five of them can
    // be compared.
    prepare: (player) => Object.assign(starTemple(player), { team: { ...mainLineup(player) } }),
  });
  await openFloors(game, number);
  copy().enter(floorAt(number, 0));
  await game.settle();
  await game.tap('x_btnSave');
  await game.view('FightUi');
  const own = battle(FightCMD.ZIWEISEHNDIAN).heroManager.getHerosByCamp(0, false);
  // Dividing by the hero's plain values leaves just the blessing: 1.05 for `def` in temple 1, 1.03
  // for `atk` in temple 2, and nothing in temple 3.
  const raised = own.map(({ notChangeData: blessed }) => {
    const plain = getInstance('HeroService').getHeroDataById1(blessed.heroId)!;
    return { hp: blessed.hp / plain.hp, atk: blessed.atk / plain.atk, def: blessed.def / plain.def };
  });
  // Two decimals leave room for values that were rounded when the blessing was applied.
  for (const hero of raised)
    for (const key of ['hp', 'atk', 'def'] as const) expect(hero[key]).toBeCloseTo(gains[key], 2);
  // Without this check an empty side would pass the loop above.
  expect(raised).toHaveLength(5);
});

test('a first clear brings everybody an award, and its news end with the last of them', async () => {
  const game = await enterGame();
  await openTemple(game);
  // The temple is closed today, but its award can be claimed.
  expect((await game.view('ZiWeiShenDian')).x_templeRed1.visible).toBe(true);
  await openFloors(game);
  expect(temple().firstRed(0, true)).toBe(true);
  await game.tap('x_first');
  await game.tap('领取');
  await game.sees('恭喜获得');
  await game.closePopUp();
  const firsts = getInstance2('ZwSdRecordService');
  for (const type of [1, 2, 3]) {
    for (const row of firsts.awardsOf(type)) {
      firsts.claim(row);
      // Each claim waits for its reply, so the next one works on what the server has confirmed.
      await game.settle();
    }
  }
  expect(temple().firstRed(0, true)).toBe(false);
});

// Temple 3 is open on this day and temple 1 is not, although the attempt is there for both. The
// call with type 0 is not tied to one temple, so it is true in both cases.
test.each([
  [1, false],
  [3, true],
])('on a Wednesday the dot of temple %d shows: %s', async (type, isRed) => {
  await enterGame(withAttempts(1, 0));
  expect([temple().copyRed(type, true), temple().copyRed(0, true), temple().copyRed(0, false)]).toEqual([
    isRed,
    true,
    false,
  ]);
});

test('records and the fights of those who lead are replayed', async () => {
  const game = await enterGame();
  await openFloors(game);
  await game.tap('x_records');
  await game.sees('通关战力:');
  await game.tap('最少回合');
  await game.sees('通关回合:');
  // A kind that is chosen while the other one is fetched still comes, also when the first request is refused.
  game.refuseNext(RECORDS);
  const lists = getInstance2('ZwSdRecordService');
  for (const kind of [1, 2] as const) lists.show(kind);
  await game.settle();
  expect([lists.btnIndex, lists.records.length > 0]).toEqual([2, true]);
  await game.tap('回放');
  await game.view('FightUi');
  battle(FightCMD.ZIWEISHENDIANHUIFANG).jumpOver();
  await game.settle();
  await game.closePopUp();
  await game.view('ShenDianCopy');
});

test.each([
  ['x_temple1', 'ShenDianCopy'],
  ['x_boss4', 'WjSdBoss'],
] as const)('behind %s a first clear is replayed, and the player comes back there', async (door, screen) => {
  const game = await enterGame();
  await openTemple(game);
  await game.tap(door);
  await game.tap('x_first');
  await game.tap('榜单');
  await game.view('ZiWeiShenDianXiangQing');
  await game.tap('回放', { nth: 1 });
  await game.view('FightUi');
  // Floors and bosses share this fight type for replays of first clears. The screen at the end
  // shows whether the service still knows which of them was open.
  battle(FightCMD.ZIWEISHENDIANHUIFANG1).jumpOver();
  await game.settle();
  await game.closePopUp();
  await game.view(screen);
});

test('after the fights of a ranked player the ranking opens at him, and otherwise at its top', async () => {
  const game = await enterGame();
  await openTemple(game);
  await game.tap('x_boss6');
  await game.tap('x_rankBtn');
  await game.tap('回放', { nth: 4 });
  await game.view('FightUi');
  // The ranked run has three fights, and each begins by itself after the one before. Skipping has
  // to wait until the next one is really running.
  for (const _ of [1, 2, 3]) {
    await game.until(() => battle(FightCMD.WJSDHUIFANG).isFighting, 'No replay begins', 600_000);
    battle(FightCMD.WJSDHUIFANG).jumpOver();
    await game.settle();
  }
  await game.closePopUp();
  // `nth` and the list both count from 0, so the ranking opens at the player whose replay was
  // tapped. That place is used once: the next opening starts at the top.
  expect((await game.view('WjSdRank')).x_list.nowDataIndex).toBe(4);
  await game.closePopUp();
  await game.tap('x_rankBtn');
  expect((await game.view('WjSdRank')).x_list.nowDataIndex).toBe(0);
});

test('a boss whose day begins before the player’s eyes can be fought at once', async () => {
  const game = await enterGame(withAttempts(1, 0));
  await openTemple(game);
  await game.tap('x_boss4');
  // The nodes are taken from the open screen and looked at again after each midnight. The screen
  // has to refresh itself, since nobody opens it anew.
  const { x_lab6, x_challengeRed } = await game.view('WjSdBoss');
  const closed = x_lab6.color;
  await game.passTime(DAY);
  // After one day the boss is still closed, which shows that it is his day and not just any
  // midnight that opens him.
  expect([x_lab6.color, x_challengeRed.visible]).toEqual([closed, false]);
  await game.passTime(DAY);
  expect([x_lab6.color === closed, x_challengeRed.visible]).toEqual([false, true]);
});

test('the skills of a boss are shown, whether his row names their rows or their families with a level', async () => {
  const game = await enterGame({ hasOwnTables: true });
  const row = bossOf(boss().levelsOf(4)[0]?.npc)!;
  const { skillId } = row;
  const icons = async (listed: string) => {
    // Changes the row in place and then opens the screen again, because the icons are chosen on
    // opening.
    Object.assign(row, { skillId: listed });
    await openTemple(game);
    await game.tap('x_boss4');
    const { x_skill1, x_skill2 } = await game.view('WjSdBoss');
    return [x_skill1, x_skill2].map(({ skin }) => skin);
  };
  const byRow = await icons(skillId);
  // Puts a colon before the last digit of each entry: "12341#56782" becomes "1234:1#5678:2". Both
  // spellings must lead to the same icons.
  const byFamily = await icons(skillId.replace(/\d(?=#|$)/g, ':$&'));
  Object.assign(row, { skillId });
  expect(byFamily).toEqual(byRow);
  expect(byRow).not.toContain('');
});

test('a floor is held by whom the server names, and its line-up stays whole when the talismans are saved', async () => {
  const game = await enterGame();
  await openFloors(game);
  copy().enter(floorAt(1, 3));
  await game.settle();
  await game.tap('x_btnSave');
  await game.view('FightUi');
  expect(temple().deployModel.formationMsg).not.toBe('');
  const [one, ...others] = npcFighters(floorAt(1, 3).npc, (id) => Table.get('zwsdNpcConfig', id) as never);
  // The table names more fighters for this floor than the one given here. A single unit on the
  // enemy's side shows that the given list counts and not the table.
  const { units } = new FightBuilder(FightCMD.ZIWEISEHNDIAN).initByCheckPoint(104, [], [one as Fighter]);
  expect([units.length, others.length > 0]).toEqual([1, true]);
});

test('talismans that are chosen before the heroes were ever saved stay chosen', async () => {
  await enterGame();
  // Saves talismans while no heroes have been saved. The editor must keep them and still fill its
  // slots with heroes, and not take the line-up for an empty one.
  temple().team.storeOne(1, { ...temple().deployModel, saveTalisman: '1:5:7' });
  const { talismans, slots } = new LineupEditor(templeLineup).team;
  expect([talismans, slots.size > 0]).toEqual(['1:5:7', true]);
});
