/*
 * Plays the hunt for the cross-server boss mostly through the screens: a test enters the game,
 * opens a window, taps, and then checks the views, the services and the requests that were sent.
 * Where a push or a reply is what matters, it is handed straight to the service, as with
 * `bossHurt`, `bossDead` and `getMsgCall`. The clock decides much here, because attacks end at
 * 22:00 and a new boss comes at midnight, so several tests set the hour on entering. The last
 * group covers the hunt shop, from the bare reckoning of free restocks to buying and paying.
 */
import { describe, expect, test, vi } from 'vitest';
import { DAY, HOUR, MINUTE, type Player } from '../../../../standin/area.ts';
import { hunt } from '../../../../standin/areas/secretrealm/boss.ts';
import { allComes, comeIn, enterGame, playServer, START } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import type { RankBossInfo } from '../../../schema/types.ts';
import { CITY } from '../../../ui/mainViews.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { RankPages } from '../../common/RankPages.ts';
import { buysLeft } from '../../shop/hub/shops.ts';
import { huntLineup } from './lineup.ts';
import { freeRefreshes } from './restock.ts';

const [START_FIGHT, REPORT, RESTOCK] = [31302, 31303, 31308] as const;

const bosses = () => getInstance('ServerBossService');
const shop = () => getInstance('ServerBossShopService');
/**
 * Options for `enterGame`: the number is that of attacks already used, not of those left. It is
 * written into the player's hunt by `prepare`, so 2 leaves one of the day's three attacks.
 */
const attacked = (attacks: number) => ({ prepare: (player: Player) => Object.assign(hunt(player), { attacks }) });

test('from the hub through the hall to the boss: an attack counts once, and its damage is reported', async () => {
  const game = await enterGame();
  await game.open('TrialControl');
  await game.tap('x_btn7');
  await game.sees('异界首领');
  await game.tap('进入狩猎');
  await game.tap('x_fight');
  await game.sees('深不可测');
  await game.tap('挑战');
  const fight = getInstance('FightControl').getFightService(FightCMD.SERVER_BOSS);
  await game.view('FightUi');
  const [boss] = fight.heroManager.getHerosByCamp(1);
  expect(boss?.hp).toBe(bosses().bossHp);
  const { bossId, bossLv } = bosses();
  // The boss is killed and rises a level while this fight still runs. The report must name the
  // level that was fought, so `bossLv` is read before this push and compared with the request
  // afterwards.
  bosses().bossDead({ bossLv: bossLv + 1 });
  fight.jumpOver();
  await game.view('ServerBossWinUi');
  const [report] = game.asked(REPORT);
  expect(report).toMatchObject({ bossId, bossNum: 1, bossLv });
  expect(Number(report?.harm)).toBeGreaterThan(1000);
  expect(bosses().getChallengeNum()).toBe(1);
  await game.closePopUp();
  await game.view('ServerBossFightUI');
});

// With two attacks used, the one begun here is the third and last. It is counted when the fight
// ends, not when it starts, so the dot is still there while the fight goes on behind the city.
test('when the last attack ends in the background, the hall loses its dot', async () => {
  const game = await enterGame(attacked(2));
  await game.open('ServerBossFightControl');
  await game.tap('x_fight');
  await game.tap('挑战');
  await game.view('FightUi');
  getInstance('ViewControl').setMainView(CITY);
  await game.open('ServerBossControl');
  const hall = await game.view('ServerBossUi');
  expect(hall.x_red.visible).toBe(true);
  getInstance('FightControl').getFightService(FightCMD.SERVER_BOSS).jumpOver();
  await game.view('ServerBossWinUi');
  expect(hall.x_red.visible).toBe(false);
});

// Each row gives the attacks used, the hour, whether there is a dot, and how many panels the tap
// opens. The third row has all three attacks left and still gets neither dot nor line-up, because
// 22:00 has passed.
test.each([
  ['with attacks left before the settlement', 2, 21, true, 1],
  ['without attacks', 3, 21, false, 0],
  ['after the settlement', 0, 22, false, 0],
])('%s (%d used at %d:00) the dot is %s and a line-up opens %d times', async (_, attacks, hour, isRed, opened) => {
  const midnight = new Date(START).setHours(0, 0, 0, 0);
  const game = await enterGame({ ...attacked(attacks), time: midnight + hour * HOUR + MINUTE });
  expect(bosses().getRed()).toBe(isRed);
  await game.open('ServerBossFightControl');
  // Watched only after the hall is open, so that the count holds nothing but what the tap on the
  // fight button opens.
  const addPanel = vi.spyOn(getInstance('ViewControl'), 'addPanel');
  await game.tap('x_fight');
  expect(addPanel).toHaveBeenCalledTimes(opened);
  // Opening the line-up doesn't begin a fight yet, so even the first row sends no such request.
  expect(game.asked(START_FIGHT)).toEqual([]);
});

test('who taps before the boss is known finds the line-up with its enemies', async () => {
  const game = await enterGame();
  await comeIn(game, 200);
  await game.open('ServerBossFightControl');
  // Level 0 shows that the boss's state hasn't come yet. The line-up reads its enemies from the
  // service, so it would stand empty if it opened at once instead of after the state.
  expect(bosses().bossLv).toBe(0);
  await game.tap('x_fight');
  await game.sees('深不可测');
  expect(huntLineup.enemy().slots.size).toBeGreaterThan(0);
  await allComes(game);
});

test('when the hunt is settled before the player’s eyes, the hub and the boss’s hall lose the dot', async () => {
  const midnight = new Date(START).setHours(0, 0, 0, 0);
  // One minute before the settlement, so that a single minute of play crosses it while the hub is
  // on view.
  const game = await enterGame({ time: midnight + 22 * HOUR - MINUTE });
  await game.open('ServerBossControl');
  const hall = (await game.view('ServerBossUi')).x_red;
  getInstance('PanelControl').removeAll();
  await game.open('TrialControl');
  const hub = (await game.view('TrialUi')).door7.red;
  expect([hall.visible, hub.visible]).toEqual([true, true]);
  await game.passTime(MINUTE);
  expect(hub.visible).toBe(false);
});

test('midnight brings the next boss and new attacks', async () => {
  const game = await enterGame(attacked(3));
  const yesterday = bosses().bossId;
  await game.passTime(DAY);
  // Six bosses take turns: after boss 2 comes 2 % 6 + 1 = 3, and after boss 6 comes 6 % 6 + 1 = 1.
  // The old one is kept with its level in `lastBossInfo`.
  expect([bosses().getChallengeNum(), bosses().bossId, bosses().lastBossInfo]).toEqual([
    3,
    (yesterday % 6) + 1,
    { id: yesterday, lv: 8 },
  ]);
});

test('others are seen to strike, the player himself is not, and a killed boss shows its new level', async () => {
  const game = await enterGame();
  await game.open('ServerBossFightControl');
  const view = await game.view('ServerBossFightUI');
  const showNum = vi.spyOn(view, 'showNum');
  const other = bosses().getPlayerArr()[2]!;
  // The player's own hit is pushed first. Since the first number shown is then -500 and not -700,
  // his hit was passed over rather than merely shown later.
  bosses().bossHurt({ hurt: `700#${game.player.userId}` });
  bosses().bossHurt({ hurt: `500#${other.userId}` });
  await game.until(() => showNum.mock.calls.length > 0);
  expect(showNum.mock.calls[0]![0]).toBe('-500');
  expect([view.x_playBox2.x, view.x_playBox2.y]).toEqual([146, 390]);
  bosses().bossDead({ bossLv: 9 });
  expect(view.x_bossLv.text).toBe('Lv9 ');
  await game.tap('隐藏其他玩家');
  // Leaves four players, for the boxes 0 to 3. The list is replaced directly, without an event, so
  // the view is redrawn by hand. Once the others are shown again, box 3 is filled and box 4 has
  // nobody.
  bosses().userMsg = bosses().userMsg.slice(0, 4);
  view.refensh();
  expect([view.x_playBox0.visible, view.x_playBox5.visible]).toEqual([false, false]);
  await game.tap('显示其他玩家');
  expect([view.x_playBox3.visible, view.x_playBox4.visible]).toEqual([true, false]);
});

test('the bosses before the first and after the last are the last and the first', async () => {
  await enterGame();
  const shown = (bossId: number) => {
    bosses().bossId = bossId;
    return bosses()
      .getShowBossArr()
      .map(({ id }) => id);
  };
  // The order is the boss itself, the one before and the one after. Boss 1 has 6 before it, and
  // boss 6 has 1 after it. The unknown id 99 yields no boss of its own, only the last and the
  // first as neighbours.
  expect([shown(1), shown(6), shown(99)]).toEqual([
    [1, 6, 2],
    [6, 5, 1],
    [6, 1],
  ]);
});

// An empty award means that there is nothing to retrieve. That is so without a record, with zeros,
// and when the part after the # is missing. `start.ts` offers this same string for retrieval.
test.each([
  ['', ''],
  ['0#0', ''],
  ['5#', ''],
  ['5#3', '10:1:35#2:1:30000'],
])('of yesterday’s boss "%s", whoever missed it can retrieve "%s"', async (yesterday, award) => {
  playServer();
  await enterGame({ as: 'beginner' });
  bosses().getMsgCall({ time: 0, attackNum: 0, bossId: 1, yesterday });
  expect(bosses().getLastDayAtkAward()).toBe(award);
});

test('of two rows for one of the best three places the later counts, and a place may be empty', async () => {
  await enterGame();
  const row = (rank: number, userId: number) => ({ rank, userId }) as RankBossInfo;
  // The result is ordered by place, not by row: 13 replaces 12 on place 3, place 2 has no row and
  // stays undefined, and the row of rank 4 is left out.
  bosses().rankArr = new RankPages([row(1, 11), row(3, 12), row(3, 13), row(4, 14)]);
  expect(
    bosses()
      .getThreeRank()
      .map((it) => it?.userId),
  ).toEqual([11, undefined, 13]);
});

test('the ranking shows what the player’s own place wins', async () => {
  playServer();
  const game = await enterGame();
  await game.show(makeView('ServerBossRankUI'));
  const show = vi.spyOn((await game.view('ServerBossRankUI')).x_myAward, 'show');
  // The ranks lie on the edges of the award bands: 50 still wins 60, 51 wins 30, and both 0, for
  // no rank, and 101 win nothing. An empty award is shown too, so that an earlier one doesn't stay
  // on view.
  for (const userRank of [0, 50, 51, 101]) {
    bosses().getRankMsgCall({ userRankMsg: [], userRank, userHarm: 1 }, { pageNum: 1 });
  }
  const awards = show.mock.calls.map(([award]) => award?.split('#')[0]);
  expect(awards).toEqual(['', '1:1:60', '1:1:30', '']);
});

describe('the hunt shop', () => {
  // In the last row, 1 + floor((900 - 100) / 50) = 17 restocks have come, of which 2 can be kept,
  // and the next is due at 100 + 17 * 50 = 950. The second row shows that a restock counts from
  // the very moment it is due.
  test.each([
    [{ flushNum: 1, recoverTime: 100 }, 99, 1, 100],
    [{ flushNum: 1, recoverTime: 100 }, 100, 2, 150],
    [{ flushNum: 0, recoverTime: 100 }, 149, 1, 150],
    [{ flushNum: 0, recoverTime: 100 }, 900, 2, 950],
  ])('of %o at %d there are %d free restocks, and the next comes at %d', (free, now, count, next) =>
    expect(freeRefreshes(free, now, { most: 2, every: 50 })).toEqual({ count, next }),
  );

  // Enters with the given goods and waits until the shop's state is known, since buying and
  // restocking build on it.
  async function openShop(has: string) {
    const game = await enterGame({ has });
    await game.open('PropShopControl', { type: 2, selectId: 1 });
    await game.until(() => shop().told.isKnown);
    return game;
  }

  test('a slot is sold once, until the shop is restocked', async () => {
    const game = await openShop('10:1:1000#1:1:1000');
    const [first] = shop().goods();
    shop().buy(first!.id);
    await game.settle();
    expect(buysLeft(shop(), first!)).toBe(0);
    // The slot is sold out by now, so this second purchase must end in the client: the count below
    // stays at one request.
    shop().buy(first!.id);
    expect(game.asked(31307)).toHaveLength(1);
    shop().refresh();
    await game.settle();
    expect(shop().buyCommodityMsg).toEqual([]);
  });

  test('a restock is free first, then costs a token, then ingots, and ends at the limit of the VIP level', async () => {
    const game = await openShop('211:5:1#1:1:100');
    // The limit comes from the table row for the player's VIP level, so the test holds whatever
    // level the player has.
    const most = Table.findArrByObj('vipAuthorityConfig', { lv: getInstance('UserDataModel').vip, type: 7 })[0]!.num;
    await game.sees(`刷新次数: ${most}/${most}`);
    for (let i = 0; i <= most; i++) {
      shop().refresh();
      await game.settle();
    }
    // The hundred ingots pay for two restocks.
    expect(game.asked(RESTOCK).map(({ type }) => type)).toEqual([1, 2, 3, 3]);
    // Sets the day's count to the limit directly, so that the refusal comes from the limit and not
    // from a lack of ingots.
    shop().already_flush_num = most;
    shop().refresh();
    await game.sees('今日刷新次数不足');
  });
});
