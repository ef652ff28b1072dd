/*
 * Plays the peak arena through its windows against a simulated server. A test usually shapes the
 * player's round in `prepare`, enters the game, taps and lets time pass. It then compares the
 * texts on the screen, the state of DroiyanService and the requests that `game.asked` has
 * recorded. `round(player)` is the server's side of the arena and `peak()` the client's, so a
 * change to the first after entering is something the client doesn't know yet.
 */
import { expect, test } from 'vitest';
import type { Player } from '../../../../standin/area.ts';
import { round } from '../../../../standin/areas/crossarena/peak.ts';
import { heroesOf } from '../../../../standin/areas/hero/roster.ts';
import { saveLineup } from '../../../../standin/areas/lineup/lineups.ts';
import { mailbox } from '../../../../standin/areas/social/mail.ts';
import { nextTime } from '../../../../standin/server/clock.ts';
import {
  allComes,
  comeIn,
  enterGame,
  type Game,
  playServer,
  reloadPage,
  START,
} from '../../../../test/support/enterGame.ts';
import { findAll } from '../../../../test/support/finder.ts';
import { DAY, HOUR } from '../../../core/calendar.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { FightCMD } from '../../../game/battle/FightCMD.ts';
import { isWaitingAt } from '../../../game/city/places.ts';
import { HeroDmblCMD } from '../../../game/common/HeroDmblCMD.ts';
import { readSeats } from '../../../game/lineup/record.ts';
import { PEAK_LINEUP } from './lineups.ts';

const [SIGN_UP, CHANGE, TEAM, REPORT] = [21004, 21005, 21006, 21007] as const;
const [MAY_CHALLENGE, BUY, DEAL_ANEW] = [21008, 21009, 21010] as const;
/**
 * Monday is the day of sign-up. Tests without a `time` of their own start while a round is being
 * fought.
 */
const MONDAY = nextTime('mon 10:00', START);

const peak = () => getInstance2('DroiyanService');
const battle = (type: number) => getInstance('FightControl').getFightService(type);

async function atThePeak(setUp: Parameters<typeof enterGame>[0] = {}): Promise<Game> {
  const game = await enterGame(setUp);
  await openPeak(game);
  return game;
}
/**
 * Kept apart from `atThePeak` for tests that check something or let time pass before the window
 * opens.
 */
async function openPeak(game: Game): Promise<void> {
  await game.open('ChallengeControl');
  await game.tap('contest3');
  await game.settle();
}

/** Puts the player on a rank. With `rival`, the rank above belongs to a player of that strength. */
const standsAt =
  (rank: number, rival?: 'weak' | 'strong') =>
  (player: Player): void => {
    const now = round(player);
    now.until = player.now;
    const others = now.order.filter((id) => id !== player.userId);
    // A negative rank means the last place. Rank 20 gives place 19, so 19 others come before the
    // player, who lands at index 19.
    const place = rank < 0 ? others.length : rank - 1;
    now.order = [...others.slice(0, place), player.userId, ...others.slice(place)];
    if (!rival) return;
    // Swaps the neighbour above with the last or the first of the order. For rank 20 that is index
    // 18, whose rank is 19, and `opponents` holds just this rank. A rival needs a rank of 2 or
    // more, because at rank 1 there is nobody above.
    const from = rival === 'weak' ? now.order.length - 1 : 0;
    [now.order[place - 1], now.order[from]] = [now.order[from]!, now.order[place - 1]!];
    now.opponents = [place];
  };

/** Challenges the first of the shown opponents with the line-up as it is. */
async function challenge(game: Game, question?: RegExp): Promise<void> {
  await game.tap('挑 战');
  await game.tap('x_btnSave');
  // The question comes up only when some of the line-up have fallen and others can still fight.
  if (question) {
    await game.sees(question);
    await game.tap('确 定');
  }
  await game.view('FightUi');
  battle(FightCMD.DAINFENGJINGJI).jumpOver();
  await game.settle();
}

test('who wins takes the better rank, and his heroes go wounded into the next fight', async () => {
  // The weak rival doesn't wound any hero, so one is wounded beforehand.
  const prepare = (player: Player): void => {
    // A wound is a pair of health left and full health, so `[1, 2]` leaves hero 206 at one half.
    standsAt(20, 'weak')(player);
    round(player).wounds = { 206: [1, 2] };
  };
  const game = await atThePeak({ prepare });
  const [rival] = peak().opponents;
  await challenge(game);
  await game.sees('排名：20 → 19\n当前 1 连胜');
  const { heroHp } = game.asked(REPORT)[0]!;
  expect([peak().rank, peak().evenWin, peak().fightCount]).toEqual([19, 1, 5]);
  // Index 19 is rank 20: the beaten rival has taken the place that the player left.
  expect(round(game.player).order[19]).toBe(rival!.userId);
  await game.closePopUp();
  await game.sees('5/6');
  // Asks for the health again, so that the comparison is with what the server has stored after the
  // report.
  peak().health.ask();
  await game.settle();
  // `heroHp` joins the heroes with `#`, each as id, health left and full health, so `206:50:100`
  // would stand for one half.
  for (const [heroId, left, full] of heroHp.split('#').map((it) => it.split(':').map(Number)))
    expect(peak().healthOf(heroId!)).toBeCloseTo(left! / full!);
  expect(peak().healthOf(206)).toBeLessThan(1);
  // With each try that he regains, his heroes are healed, also while the board with his line-up is open.
  await game.passTime(2 * HOUR);
  expect([peak().fightCount, peak().healthOf(206)]).toEqual([6, 1]);
});

test('whoever was just beaten shows his protection, and a challenge waits for the last one to be settled', async () => {
  const prepare = (player: Player): void => {
    const now = round(player);
    now.until = player.now;
    // The player is first and the rest are reversed, which puts the weakest right behind him. A
    // win therefore leaves his rank at 1.
    now.order = [player.userId, ...now.order.filter((id) => id !== player.userId).reverse()];
  };
  const game = await atThePeak({ prepare });
  await game.tap('挑 战');
  await game.tap('x_btnSave');
  await game.view('FightUi');
  // The slow network keeps the report's answer on its way, which leaves time to tap for another
  // challenge before the fight is settled.
  game.network.lag = 3000;
  const fight = battle(FightCMD.DAINFENGJINGJI);
  fight.isAuto = true;
  fight.qieChu();
  // The fight is played to its end here instead of being skipped with `jumpOver`.
  await game.until(() => !fight.isFighting, 'The fight never ends', 600_000);
  await game.tap('挑 战');
  await game.sees('战斗正在结算，请稍候');
  await game.sees('排名不变：1\n当前 1 连胜');
  await game.closePopUp();
  await game.sees(/^保护 00:59/);
  // The second tap was turned down by the client itself, so no second request went out.
  expect(game.asked(MAY_CHALLENGE)).toHaveLength(1);
});

test('who loses keeps his rank and reads it; his streak ends, and his heroes are healed', async () => {
  const prepare = (player: Player): void => {
    standsAt(20, 'strong')(player);
    // A streak of 4 is one win short of the next award, as the note read below shows.
    round(player).streaks[player.userId] = 4;
  };
  const game = await atThePeak({ prepare });
  await game.sees('再胜 1 场，可得连胜奖励');
  await challenge(game);
  await game.sees('胜败乃兵家常事');
  await game.sees('排名');
  expect([peak().rank, peak().evenWin]).toEqual([20, 0]);
  peak().health.ask();
  await game.settle();
  // Losing heals the heroes: both are back at full health although they have just fought.
  expect([206, 101].map((id) => peak().healthOf(id))).toEqual([1, 1]);
});

test('the fallen stay out, and a line-up of them does not fight', async () => {
  const heroes = [206, 101, 105, 205, 102];
  const game = await atThePeak({
    prepare(player) {
      standsAt(20, 'weak')(player);
      // Zero health left means fallen. These five are the main line-up, which the challenge starts
      // from.
      round(player).wounds = Object.fromEntries(heroes.map((id) => [id, [0, 100]]));
    },
  });
  await game.tap('挑 战');
  await game.tap('x_btnSave');
  await game.sees(/^上阵英雄均已阵亡/);
  // The refusal comes before saving, so no team has been sent.
  expect(game.asked(TEAM)).toEqual([]);
  // Filling the board automatically picks from the heroes who can still fight, so the second
  // attempt gets through.
  await game.tap('一键上阵');
  await game.tap('x_btnSave');
  await game.view('FightUi');
  battle(FightCMD.DAINFENGJINGJI).jumpOver();
  await game.settle();
  const { heroHp } = game.asked(REPORT)[0]!;
  const fought = heroHp.split('#').map((it) => Number(it.split(':')[0]));
  expect(fought.filter((id) => heroes.includes(id))).toEqual([]);
  // The main line-up is unchanged. The replay shows the heroes who stepped in.
  expect(readSeats(getInstance('HeroDmblService').battleBack).map(([, id]) => id)).toEqual(heroes);
  const { own } = round(game.player).ownLogs[0]!.fight!;
  // Empty seats have no hero id and are dropped by `flatMap`. Both lists are sorted the same way,
  // so only their members are compared.
  expect(own.flatMap(({ heroId }) => heroId || []).sort()).toEqual(fought.sort());
});

test('when all heroes have fallen, the player reads what heals them', async () => {
  const prepare = (player: Player): void => {
    standsAt(20, 'weak')(player);
    round(player).wounds = Object.fromEntries(heroesOf(player).map(({ heroId }) => [heroId, [0, 100]]));
  };
  const game = await atThePeak({ prepare });
  await game.tap('挑 战');
  // With nobody fit, the automatic choice falls back on all heroes. The board is filled, but the
  // check before the fight still refuses it.
  await game.tap('一键上阵');
  await game.tap('x_btnSave');
  await game.sees(/^上阵英雄均已阵亡.*痊愈$/);
});

test('on Monday players sign up with a defence, and fight from Tuesday noon to Sunday midnight', async () => {
  const game = await enterGame({ time: MONDAY });
  expect(isWaitingAt('peakArena')).toBe(true);
  await openPeak(game);
  await game.sees('上轮第1名');
  await game.sees('距报名截止:');
  await game.tap('x_signUpBtn');
  await game.tap('报 名');
  await game.sees('距开战:');
  // Signing up sends one request and takes away the mark that the arena had on the map.
  expect([game.asked(SIGN_UP).length, isWaitingAt('peakArena')]).toEqual([1, false]);
  // The window stays open when the fights begin.
  await game.passTime(26 * HOUR);
  await game.sees('距本轮结算:');
  await game.sees('挑 战');
  const { rank } = peak();
  expect(rank).toBeGreaterThan(0);
  // Another 5 days and 11 hours lead to Sunday 23:00, one hour before the round ends.
  await game.passTime(5 * DAY + 11 * HOUR);
  // Has to be read before midnight, since afterwards this place counts as that of the last round.
  const lastRank = peak().rank;
  await game.passTime(HOUR);
  await game.sees('距报名截止:');
  await game.sees('上轮第1名');
  await game.sees(`上轮第${lastRank}名`);
  expect([peak().isApply, game.texts().includes('挑 战')]).toEqual([false, false]);
  expect(mailbox(game.player).mails.map(({ title }) => title)).toContain('巅峰竞技本轮排名');
});

test('who opens the ranking at once reads no places without a player', async () => {
  const game = await enterGame();
  await comeIn(game, 200);
  await game.tap('x_droiyanBtn');
  await game.tap('x_rankBtn');
  const ranking = await game.view('DroiyanRankUi');
  // The window is checked once before the answers are in, when a lone 0 would betray a row without
  // a player, and once after they have come.
  expect(game.texts(ranking)).not.toContain('0');
  await allComes(game);
  await game.sees('239万', { within: ranking });
});

test.each([
  ['x_rankBtn', '胜 场', '暂无排行，虚位以待'],
  ['x_warBtn', '我 的', '暂无战报'],
])('what %s opens is left open over the end of the round, and begins anew', async (button, tab, empty) => {
  // Ten minutes before the round ends, so the hour that passes below leads into the new one.
  const game = await atThePeak({ time: nextTime('sun 23:50', START) });
  await game.tap(button);
  await game.tap(tab);
  // Makes sure that the list was filled at first; otherwise the empty note at the end would prove
  // nothing.
  await game.seesNo(empty);
  await game.passTime(HOUR);
  await game.sees(empty);
});

test.each([
  ['x_rankBtn', '胜 场', 21012, /^暂无排行/],
  ['x_warBtn', '风 云', 21016, /^暂无战报/],
] as const)('what %s opens is still there while midnight asks for it again', async (button, tab, command, empty) => {
  const game = await atThePeak({ time: nextTime('thu 23:59', START) });
  await game.tap(button);
  await game.tap(tab);
  // One second after midnight the answer, delayed by four, is still on its way. The command has
  // been sent twice by then, and the old list must still be standing.
  game.player.world.misbehave({ command, frame: 'delay', ms: 4000 });
  await game.passTime(TimeUtil.getTimeToZeroPoint() + 1000);
  expect([game.asked(command).length, findAll(empty)]).toEqual([2, []]);
  // Lets the delayed answer arrive before the test ends.
  await game.passTime(5000);
});

test('a ranking that midnight has asked for does not empty the tab to which the player has gone on', async () => {
  const game = await atThePeak({ time: nextTime('thu 23:59', START) });
  await game.tap('x_rankBtn');
  await game.tap('胜 场');
  game.network.lag = 200;
  await game.passTime(TimeUtil.getTimeToZeroPoint() + 1000);
  await game.tap('连 胜');
  await allComes(game);
  // The ranking by wins was asked for on opening its tab and again at midnight. Neither answer may
  // leave an empty note in the tab for streaks.
  expect([game.asked(21012).length, findAll(/^暂无排行/)]).toEqual([2, []]);
});

test('who has not signed up reads what the arena is about, and can look on', async () => {
  // `isIn: false` makes the player one who did not sign up for the running round.
  const game = await atThePeak({ prepare: (player) => Object.assign(round(player), { isIn: false }) });
  await game.sees('本轮鏖战中，距下轮报名:');
  await game.sees(/周一起报名/);
  await game.tap('x_signUpBtn');
  await game.sees('本轮报名已截止，请等待下轮');
  await game.tap('x_rankBtn');
  await game.sees('巅峰排行');
  await game.closePopUp();
  await game.tap('x_warBtn');
  await game.tap('风 云');
  await game.sees(/^进攻/);
  // Looking on must not ask the server for a challenge.
  expect(game.asked(MAY_CHALLENGE)).toEqual([]);
});

test.each([
  ['the first', 1, [2, 3, 4, 5, 6]],
  ['the last', -1, undefined],
])('%s has opponents, too', async (_who, place, ranks) => {
  const game = await atThePeak({ prepare: standsAt(place) });
  const shown = peak().opponents.map(({ rank }) => rank);
  expect(shown).toHaveLength(5);
  // The last has no fixed list to compare with, but the worst of his opponents must still stand
  // above him.
  if (ranks) expect(shown).toEqual(ranks);
  else expect(Math.max(...shown)).toBeLessThan(peak().rank);
  await game.sees('挑 战');
});

test('who was beaten at home a moment ago is protected, and can be looked at; two taps ask once', async () => {
  const game = await atThePeak({ prepare: standsAt(20, 'weak') });
  const { userId } = peak().opponents[0]!;
  // Set after the window has opened, so the client still offers the fight and learns of the
  // protection only from the server's refusal.
  round(game.player).safeUntil[userId] = game.player.now + HOUR;
  await game.tapTwice('挑 战', 100);
  await game.sees('对手正受保护，暂时不能挑战');
  await game.sees(/^保护 00:59/);
  expect(game.asked(MAY_CHALLENGE)).toHaveLength(1);
  // The figure can be tapped while the fight button is hidden.
  await game.tap((await game.view('DroiyanUi')).foe1.area);
  await game.view('ArenaEmenyInfoUi');
  await game.closePopUp();
  // Once the hour is over the button returns by itself, through the redraw each second.
  await game.passTime(HOUR);
  await game.sees('挑 战');
});

// The columns are the outcome, the time until a change is free, the ingots held and whether a
// question comes. A paid change costs 50, so 50 ingots end at 0, while 49 are too few and no
// change is sent.
test.each([
  ['free', 0, 49, 0],
  ['paid for', HOUR, 50, 1],
  ['refused', HOUR, 49, 1],
] as const)('a change of the defence is %s', async (how, left, ingots, asked) => {
  const game = await atThePeak({
    has: `1:1:${ingots}`,
    prepare: (player) => Object.assign(round(player), { freeAt: player.now + left }),
  });
  await game.tap('x_fsBtn');
  await game.tap('x_btnSave');
  if (asked) {
    await game.sees(/^防守阵容刚刚换过/);
    await game.tap('确 定');
    await game.settle();
  }
  expect(game.asked(CHANGE)).toHaveLength(how === 'refused' ? 0 : 1);
  expect(game.holds('1:1')).toBe(how === 'paid for' ? 0 : ingots);
});

test('when another device has changed the defence, the player is asked before he pays', async () => {
  const game = await atThePeak({ has: '1:1:50' });
  // Changed only on the server, so the client still takes the change for free.
  round(game.player).freeAt = game.player.now + HOUR;
  await game.tap('x_fsBtn');
  await game.tap('x_btnSave');
  // The first attempt must not cost anything. Only the second shows the question, and the 50
  // ingots go after the player agrees.
  expect(game.holds('1:1')).toBe(50);
  await game.tap('x_btnSave');
  await game.sees(/^防守阵容刚刚换过/);
  await game.tap('确 定');
  expect(game.holds('1:1')).toBe(0);
});

test('the defence has talismans of its own, and opponents are dealt anew after a pause', async () => {
  const game = await atThePeak();
  const lead = getInstance('LeadActorService');
  lead.handleTalisData('1:1:90011', PEAK_LINEUP);
  lead.temporaryBattle(2, 90021);
  lead.saveSkill(PEAK_LINEUP);
  await game.settle();
  expect(peak().deployModel?.saveTalisman).toBe('1:1:90011#2:2:90021');
  // Ten seconds have to pass before opponents can be dealt anew. Of the two taps that follow, the
  // second falls into the next pause and sends nothing.
  await game.passTime(10_000);
  for (let taps = 0; taps < 2; taps++) await game.tap('换一批');
  expect(game.asked(DEAL_ANEW)).toHaveLength(1);
});

test('talismans and a machine that were chosen before signing up show on the board, and are those of the defence', async () => {
  const game = await enterGame({ time: MONDAY });
  await openPeak(game);
  await game.tap('x_signUpBtn');
  const lead = getInstance('LeadActorService');
  lead.temporaryBattle(2, 90021);
  lead.saveSkill(PEAK_LINEUP);
  await game.tap('x_applianceIcon');
  await game.tap('上 阵');
  await game.closePopUp();
  // Read before signing up and compared with the stored defence afterwards, which shows that
  // signing up keeps both choices.
  const shown = [lead.dressSkill, getInstance('ApplianceBattleService').getDressAppliance()];
  await game.tap('报 名');
  expect(shown).toEqual(['1:1:90011#2:2:90021', 1]);
  expect([peak().deployModel?.saveTalisman, peak().deployModel?.dressAppliance]).toEqual(shown);
});

test('whoever signs up again begins with the defence of his last round', async () => {
  const formationMsg = '1:301#3:304#5:202#7:106#9:401';
  const game = await enterGame({
    time: MONDAY,
    prepare: (player) => void saveLineup(player, HeroDmblCMD.JUEZHANDIANFENG, { formationId: 1, formationMsg }),
  });
  await openPeak(game);
  await game.tap('x_signUpBtn');
  await game.tap('报 名');
  // The request carries the team of the last round unchanged, although the player has only opened
  // the board and confirmed it.
  expect(game.asked(SIGN_UP)).toEqual([{ formationId: 1, formationMsg }]);
});

test('who is alone reads that there are no opponents', async () => {
  // With nobody else in the order the player is first, and there is nobody to deal as an opponent.
  const alone = (player: Player) => Object.assign(round(player), { order: [player.userId], until: player.now });
  const game = await atThePeak({ prepare: alone });
  await game.sees('暂无对手，请换一批');
  expect([peak().rank, game.texts().includes('挑 战')]).toEqual([1, false]);
});

test('whoever comes while the player looks on is shown where he stands now', async () => {
  playServer();
  const game = await atThePeak({ prepare: standsAt(20, 'weak') });
  const { userId: beUserId } = peak().opponents[0]!;
  const model = { userId: 900, petName: '新来客', sexId: 1, fashion: 1, serverId: 7, fightNum: 5 };
  game.player.push(200106, { model });
  // The newcomer takes rank 19 from the shown opponent, who falls by `rankChange`, from 19 to 19 +
  // 30 = 49. The newcomer's data is pushed before the log that names him.
  const log = { userId: 900, rank: 19, rankChange: 30, beUserId, winUserId: 900, addTime: game.player.now };
  game.player.push(200103, { log });
  await game.sees('S7.新来客');
  expect(peak().ranking.find(({ userId }) => userId === beUserId)?.rank).toBe(49);
});

// Two fights cost 80 ingots together, so with 79 nothing is bought, no request is sent and the
// wound stays.
test.each([
  [79, 0],
  [80, 2],
])('with %d ingots %d fights are bought, and everybody is healed', async (ingots, bought) => {
  const game = await atThePeak({
    has: `1:1:${ingots}`,
    prepare: (player) =>
      Object.assign(round(player), { stock: { count: 0, since: player.now }, wounds: { 206: [1, 2] } }),
  });
  await game.tap('挑 战');
  await game.sees('购买次数');
  const popUp = getInstance('ViewControl').smallPanel.children.at(-1)!;
  // Calls the pop-up's own callback with a count of 2 instead of working its controls.
  (popUp as unknown as { data: { fun(count: number): void } }).data.fun(2);
  await game.settle();
  expect([game.asked(BUY).length, peak().fightCount]).toEqual([bought && 1, bought]);
  expect(round(game.player).wounds).toEqual(bought ? {} : { 206: [1, 2] });
});

test('a replay begins with the wounds that the heroes had; whoever ended a streak is shown as its winner', async () => {
  const game = await atThePeak({
    prepare(player) {
      standsAt(20, 'strong')(player);
      // Hero 206 has fallen and 101 is at half health. The player's streak of 4 is what the strong
      // rival ends.
      Object.assign(round(player), { wounds: { 206: [0, 100], 101: [50, 100] }, streaks: { [player.userId]: 4 } });
    },
  });
  // The question names only the fallen hero, and not the wounded one.
  await challenge(game, /^[^、]+已阵亡，无法出战/);
  await game.closePopUp();
  await game.tap('x_warBtn');
  await game.tap('连 胜');
  await game.sees(/^终结 4 连胜/);
  expect(findAll('Arena/img_arena_23.png')).toHaveLength(1);
  await game.tap('我 的');
  await game.tap('回放');
  await game.view('FightUi');
  const { arr } = battle(FightCMD.JUEZHANDIANFENGHUIFANG).heroManager;
  // The player's own heroes have camp 0 and are keyed by their id; the others share the number of
  // their camp as key.
  const health = new Map(arr.map(({ camp, data, starHp, maxHp }) => [camp || data.heroId, starHp / maxHp]));
  // The fallen hero is missing from the replay, and one who was never wounded begins at full
  // health.
  expect([health.has(206), health.get(105)]).toEqual([false, 1]);
  expect(health.get(101)).toBeCloseTo(0.5);
});

test.each(['cutBefore', 'cutAfter'] as const)(
  'a fight whose report meets a lost line (%s) counts once',
  async (mishap) => {
    const game = await atThePeak({ prepare: standsAt(20, 'strong') });
    game.player.world.misbehave({ command: REPORT, mishap });
    await challenge(game);
    await game.passTime(2000);
    await game.logInAgain();
    await game.passTime(3000);
    // Either way one try is gone, 6 to 5. With `cutBefore` the report goes out a second time after
    // the new login, while with `cutAfter` one report is enough.
    expect([peak().fightCount, game.asked(REPORT).length]).toEqual([5, mishap === 'cutBefore' ? 2 : 1]);
  },
);

test('a fight that is won after the end of its round isn’t told as lost', async () => {
  const game = await atThePeak({ prepare: standsAt(20, 'weak') });
  // The server refuses the report because the round is over. The player has to read this reason
  // and not a defeat.
  game.refuseNext(REPORT, '本轮鏖战已结束');
  await challenge(game);
  await game.sees('本轮鏖战已结束');
  await game.view('DroiyanUi');
  await game.seesNo('战斗失败');
});

test('others fight against the defence, so a weak one is beaten', async () => {
  const game = await enterGame({
    prepare(player) {
      standsAt(21)(player);
      // A single hero on seat 1 makes the defence weak, so the attacks of the next three days
      // should succeed.
      saveLineup(player, HeroDmblCMD.JUEZHANDIANFENG, { formationId: 1, formationMsg: '1:301' });
    },
  });
  await game.passTime(3 * DAY);
  await openPeak(game);
  await game.tap('x_warBtn');
  await game.sees(/^防守失败/);
  await game.seesNo(/^防守胜利/);
});

test('while the player is away others challenge him: a dot leads to his reports, and he sees it again', async () => {
  const game = await enterGame();
  await game.passTime(2 * DAY);
  // No tries are left, so the mark on the map that is checked below has to come from the unread
  // reports.
  round(game.player).stock = { count: 0, since: game.player.now };
  await reloadPage(game);
  expect(isWaitingAt('peakArena')).toBe(true);
  await openPeak(game);
  const { x_warRed: dot } = await game.view('DroiyanUi');
  expect(dot.visible).toBe(true);
  await game.tap('x_warBtn');
  await game.sees(/^防守/);
  // Reading the reports clears both signs at once: the dot in the window, which is still the same
  // node, and the mark on the map.
  expect([dot.visible, isWaitingAt('peakArena')]).toEqual([false, false]);
  await game.tap('回放');
  await game.view('FightUi');
});
