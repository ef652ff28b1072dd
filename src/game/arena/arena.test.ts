/*
 * Plays the arena through the real pages: a test enters the game with a prepared player, taps
 * nodes by name, and then checks the shown texts, the requests that reached the server side and
 * the state of the services. `amongRivals` is the usual way in and ends with the page of rivals
 * open. `game.asked(number)` counts over the whole test, so an expected length includes the
 * requests made while pages opened. Steps that wait, such as `sees`, `settle` and `until`, stand
 * between a tap and the checks that depend on its reply.
 */
import { expect, test } from 'vitest';
import { crowd, DAY } from '../../../standin/area.ts';
import { arenaToday, arena as onServer } from '../../../standin/areas/arena/arena.ts';
import { support } from '../../../standin/areas/collection/support.ts';
import { saveLineup } from '../../../standin/areas/lineup/lineups.ts';
import { grant } from '../../../standin/server/items.ts';
import { enterGame, playServer } from '../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../core/registry.ts';
import { MaterilDataManager } from '../bag/gains/MaterilDataManager.ts';
import type { FightDump } from '../battle/dump.ts';
import { FightCMD } from '../battle/FightCMD.ts';
import { HeroDmblCMD } from '../common/HeroDmblCMD.ts';
import { contestCells } from './hub/contests.ts';
import { fillWidth } from './screens/chestBar.ts';

const arena = () => getInstance('ArenaService');
const TICKET = '241:5';
/**
 * Counted from 0, so this is the fourth fight button; the rival behind it has the user id -5,
 * which the reports are checked for.
 */
const NPC_ROW = 3;

/**
 * Hands the set-up to `enterGame` unchanged, so a test can still choose level, items and server
 * state before the page of rivals loads.
 */
async function amongRivals(setUp: Parameters<typeof enterGame>[0] = {}) {
  const game = await enterGame(setUp);
  await game.open('ArenaFightPanelControl');
  return game;
}

// From the first chest on, each section between two chests is 130.6 wide, however many fights it
// spans. With 7 fights: 110.6 + 2/5 × 130.6 = 162.84. With 29: 110.6 + 2 × 130.6 + 9/10 × 130.6 =
// 489.34. Beyond the last chest the bar stays full at 110.6 + 4 × 130.6 = 633.
test.each([
  [0, 0],
  [3, 78.36],
  [5, 110.6],
  [7, 162.84],
  [29, 489.34],
  [80, 633],
])('%d fights fill %d of the chest bar', (fights, width) => {
  // The widths come from divisions, so they are compared to two decimals and not exactly.
  expect(fillWidth(fights, [5, 10, 20, 30, 50])).toBeCloseTo(width);
});

test('fights are skipped from level 16 on', async () => {
  playServer();
  const game = await enterGame({ level: 16 });
  expect(arena().getPrivilegeSatge(true)).toBe(true);
  // Changing the model directly is enough, because the privilege is worked out from the current
  // level at each call.
  getInstance('UserDataModel').userLv = 15;
  expect(arena().getPrivilegeSatge(true)).toBe(false);
  // The argument `true` asks for a tip on refusal, and the tip names the level that is needed.
  await game.sees(/16级/);
  getInstance('UserDataModel').userLv = 16;
});

test('skipped fights use the free ones, then tickets, and stop without one', async () => {
  const game = await amongRivals({
    has: `${TICKET}:1`,
    // `free` counts the free fights already used: the midnight test sets 3 and finds none left.
    // With 2 used, one free fight remains, then the single ticket.
    prepare: (player) => Object.assign(arenaToday(player), { free: 2 }),
  });
  await game.tap('x_checkBg');
  // The first fight goes against the fourth row and is free, the second goes against the first row
  // and costs the ticket.
  for (const nth of [NPC_ROW, 0]) {
    await game.tap('x_fightBtn', { nth });
    // The result must be on the screen before it is closed, or the next tap would come too early.
    await game.sees(/^积分 \d+/);
    await game.closePopUp();
  }
  await game.tap('x_fightBtn');
  // `toMatchObject` also compares the length of an array, so the third tap must not have led to a
  // report. Type 0 is the free fight, type 1 the one paid with a ticket.
  expect(game.asked(20709)).toMatchObject([{ type: 0, targetUserId: -5 }, { type: 1 }]);
  // Two requests 20708 for three taps show that the last fight was stopped before the server was
  // asked.
  expect([game.holds(TICKET), game.asked(20708).length]).toEqual([0, 2]);
});

test('a watched fight goes from the line-up to the battle, and back to the rivals', async () => {
  // Level 15 is one below the limit, so the tap on the check box must leave skipping off and the
  // fight is watched.
  const game = await amongRivals({ as: 'beginner', level: 15 });
  await game.tap('x_checkBg');
  expect(arena().getSkipStage()).toBe(false);
  await game.tap('x_fightBtn');
  await game.tap('x_btnSave');
  await game.view('FightUi');
  // Jumps to the end of the battle, so the test needn't wait for it to play out.
  getInstance('FightControl').getFightService(FightCMD.ARENA).jumpOver();
  await game.until(() => game.texts().some((text) => text.startsWith('积分 ')));
  await game.closePopUp();
  await game.sees('本赛季已挑战 1 次');
});

test('who has fought for the player stands in the replay, too, the support hero among them, and both leads ride', async () => {
  const game = await amongRivals({
    prepare(player) {
      // The support hero has to exist on the server side before the line-up is saved and fought
      // with. In the line-up, `1:206#10:105` puts hero 206 on place 1 and hero 105 on place 10.
      support(player).lv = 1;
      saveLineup(player, HeroDmblCMD.JJCATTACK, { formationId: 1, formationMsg: '1:206#10:105' });
    },
  });
  // Reads who stands in a battle, for the fight and its replay alike. The battle is jumped over
  // and settled first, and only then is its dump taken.
  const fielded = async (fightType: number) => {
    await game.view('FightUi');
    const fight = getInstance('FightControl').getFightService(fightType);
    fight.jumpOver();
    await game.settle();
    const { heros, leads }: FightDump = JSON.parse(fight.getDebugMsg());
    // Camp 0 is the player's side. An empty array drops a hero of the other camp, so filtering and
    // mapping take one pass.
    const team = heros.flatMap(({ camp, position, data }) => (camp === 0 ? `${position}:${data.heroConfigId}` : []));
    return { team, mounts: leads.map(({ look }) => look?.mount?.mountId) };
  };
  await game.tap('x_fightBtn');
  await game.tap('x_btnSave');
  const fielding = await fielded(FightCMD.ARENA);
  // The rival's mount may be any number here, but the replay below must show exactly the same one.
  expect(fielding).toEqual({ team: ['1:206', '10:105'], mounts: [1, expect.any(Number)] });
  await game.closePopUp();
  await game.tap('x_recordBtn');
  await game.tap('x_playback');
  expect(await fielded(FightCMD.PLAY_BACK_ARENA)).toEqual(fielding);
});

test('the replay of a defence that held ends as a win', async () => {
  const game = await amongRivals();
  await game.tap('x_recordBtn');
  await game.sees(/^防守胜利/);
  // The index 1 picks the second playback button in the list.
  await game.tap('x_playback', { nth: 1 });
  await game.view('FightUi');
  getInstance('FightControl').getFightService(FightCMD.PLAY_BACK_ARENA).jumpOver();
  // The player was the one attacked, so the winner's name must be his own and not the attacker's.
  await game.sees(`胜者：${getInstance('UserDataModel').petName}`);
  await game.sees('战斗胜利');
});

test('a refused fight leaves the way free for the next', async () => {
  const game = await amongRivals();
  await game.tap('x_checkBg');
  // Refuses just one request. The words shown to the player differ from the server's message, so
  // the client translates the refusal.
  game.refuseNext(20708, '战斗目标忙碌中');
  await game.tap('x_fightBtn');
  await game.sees('对手正在战斗中，请稍后再试');
  // The server no longer has the rivals that the page shows. The next tap therefore ends in a
  // second request for rivals, and the tap after that in a fight that is reported.
  onServer(game.player).rivals = [];
  await game.tap('x_fightBtn');
  expect(game.asked(20706)).toHaveLength(2);
  await game.tap('x_fightBtn');
  expect(game.asked(20709)).toHaveLength(1);
});

test('rivals are refreshed no oftener than the setting allows', async () => {
  const game = await amongRivals();
  await game.tap('x_rushBtn');
  // Opening the page and this first tap make one request between them.
  expect(game.asked(20706)).toHaveLength(1);
  // Once the clock has moved on by 6000, the same tap does reach the server.
  await game.passTime(6000);
  await game.tap('x_rushBtn');
  expect(game.asked(20706)).toHaveLength(2);
});

test('likes and free fights come back at midnight, chests with the next season', async () => {
  const game = await enterGame({ prepare: (player) => Object.assign(arenaToday(player), { free: 3 }) });
  await game.open('ArenaControl');
  await game.tap('x_acceptBtn1');
  await game.closePopUp();
  // This player has been liked already by now, so the like is refused and 2 of the 3 remain, not
  // 1.
  arena().playerAdmire(crowd[0]!.userId);
  await game.sees('今日已为这位玩家点过赞');
  expect([arena().getFreeFightNum(), arena().getAdmireLeft(), arena().getBoxIdArr()]).toEqual([0, 2, [1]]);
  await game.passTime(DAY);
  // One day later the free fights and likes are back at 3, while the 12 fights of the season still
  // count.
  expect([arena().getFreeFightNum(), arena().getAdmireLeft(), arena().getSeasonNum()]).toEqual([3, 3, 12]);
  await game.passTime(5 * DAY);
  // The new season's state comes some time after the clock has moved, so the test waits for the
  // count to drop to 0 before it looks at the chests.
  await game.until(() => arena().getSeasonNum() === 0);
  expect(arena().getBoxIdArr()).toEqual([]);
});

test('a reached chest is claimed once, and tickets are bought', async () => {
  const game = await amongRivals({ has: `${TICKET}:0#1:1:100` });
  await game.tap('x_select1');
  await game.closePopUp();
  // After the claim, a tap on the chest only shows what it holds and pays nothing more.
  await game.tap('x_look1');
  await game.sees('达到挑战次数可领取以下奖励');
  await game.tap('确定');
  await game.tap('x_addBtn');
  await game.tap('x_okBtn');
  // The chest and the purchase together leave 3 tickets, and the purchase takes 20 of the 100.
  expect([game.holds(TICKET), game.holds('1:1')]).toEqual([3, 80]);
});

test.each(['ArenaControl', 'ArenaFightPanelControl'] as const)(
  '%s counts tickets that come meanwhile',
  async (page) => {
    const game = await enterGame({ has: `${TICKET}:3` });
    await game.open(page);
    // `grant` changes the server side, and its result is passed to the client, so both hold 3 +
    // 474 = 477. The page stays open meanwhile and has to redraw the count itself.
    MaterilDataManager.add(grant(game.player, `${TICKET}:474`), 0, -1);
    await game.sees('477');
  },
);

test('the page of the daily awards knows the player’s place as soon as the ranking comes', async () => {
  const game = await enterGame();
  await game.open('ArenaFightDayControl');
  // The label is kept from before the ranking comes, so the last check proves that the open page
  // was updated, not drawn by a new visit.
  const { x_rank: place } = await game.view('ArenaFightDay');
  expect(place.text).toBe('未上榜');
  getInstance('ArenaService').getRankMsg(1, true);
  await game.settle();
  expect(place.text).toBe(String(getInstance('ArenaService').pmRank));
});

test('the heroes of a defence that comes with the login are guarded', async () => {
  const game = await amongRivals();
  await game.tap('x_dmblBtn');
  await game.tap('x_btnSave');
  const saved = arena().deployModel?.formationMsg;
  // Empties the client's copy, so whatever is found afterwards must have come with the login.
  getInstance('HeroService').setDefendDmbl(HeroDmblCMD.HEROFJJJC, '');
  await game.logInAgain();
  // Makes sure that a line-up was really saved; an empty string would be contained in any text and
  // prove nothing.
  expect(saved).toContain('206');
  expect(getInstance('HeroService').defendDmbl.get(HeroDmblCMD.HEROFJJJC)).toContain(saved);
});

test('a streak is announced with a link, an attack on the defence lights the records', async () => {
  const game = await enterGame();
  // This notice has a name but no count. It must not keep the next one, with its streak of 10,
  // from being announced.
  game.player.push(200020, { text: '7:青萝' });
  game.player.push(200020, { text: '7:墨染:10:x' });
  game.player.push(200002, { model: { userId: crowd[1]!.userId, beUserId: game.player.userId } });
  await game.sees(/墨染在竞技场豪取10连胜/);
  expect(arena().getRecordPoint()).toBe(true);
  // While the records are open, a new attack makes them load anew, and lights no red dot.
  await game.show(makeView('ArenaRecord'));
  game.player.push(200002, { model: { userId: crowd[1]!.userId, beUserId: game.player.userId } });
  await game.settle();
  // One request 20702 comes from showing the records, the second from the attack that arrives
  // while they are open.
  expect([arena().getRecordPoint(), game.asked(20702).length]).toEqual([false, 2]);
});

test('the best player is asked about once while the arena is open', async () => {
  const game = await enterGame();
  await game.open('ArenaControl');
  for (let looks = 0; looks < 2; looks++) {
    await game.tap('x_heroBg1');
    await game.sees('战斗阵容');
    await game.closePopUp();
  }
  // Of the two looks only the first asks the server; the second has to be served from the answer
  // already held.
  expect(game.asked(20707)).toEqual([{ targetUserId: crowd[0]!.userId }]);
});

test('the line of a contest in the hub: the city war tells its orders, two contests have none', async () => {
  await enterGame();
  const lineOf = (id: number) =>
    contestCells()
      .find((cell) => cell.id === id)
      ?.contest?.status?.();
  // The ids are those of the hub's cells: 5 is `cityWar`, 7 is `teamArena` and 9 is
  // `officialPosts`.
  expect([5, 7, 9].map(lineOf)).toEqual([expect.stringMatching(/^军令：\d+$/), undefined, undefined]);
});

test('the contests between servers tell when they open, or that they run', async () => {
  const game = await enterGame();
  // This server is in its thirteenth day, when some of the contests run already.
  await game.goToServer(2);
  await game.open('ChallengeControl');
  await game.tap('x_kfxqBtn');
  await game.sees(/世界等级 72/);
  const words = getInstance('ServerDetailsService')
    .getKfxqMsgArr()
    .map(({ lab2 }) => lab2);
  // The first entry is empty because it belongs to the heading, whose `lab2` is blank. The
  // contests follow it, and the slice leaves out the rows further down.
  expect(words.slice(0, 5)).toEqual(['', '进行中', '06月12日 00:00 开启', '06月16日 00:00 开启', '进行中']);
  await game.goToServer(1);
});
