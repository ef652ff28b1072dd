import { expect, test, vi } from 'vitest';
import { DAY } from '../../../standin/area.ts';
import { HERO_PASS, QUICK_IDLE_COUNT } from '../../../standin/areas/activity/ids.ts';
import { gain, openActivity } from '../../../test/support/activities.ts';
import { allComes, comeIn, enterGame, type Game, playServer } from '../../../test/support/enterGame.ts';
import { HOUR } from '../../core/calendar.ts';
import { getInstance, getInstance2, makeView } from '../../core/registry.ts';
import { Table } from '../../core/Table.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import type { UserOrdersInfo } from '../../schema/types.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';
import { itemType } from '../bag/items/itemType.ts';
import { TaskDataMsg } from '../common/conditions.ts';
import { OrderType } from '../common/orders.ts';
import { HeavenWarTokenService } from './towerPass/HeavenWarTokenService.ts';

/** Without vouchers the player pays through the channel, which in tests succeeds at once. */
const NO_VOUCHERS = { has: '1698:5:0#1:1:400' };

/**
 * The numbers are the points at the start, after buying the tier, and after buying the most on
 * offer. For the first pass the tier brings 630 - 480 = 150 points, and the shop 1510 - 630 = 880,
 * which is 44 packs of 20.
 */
const byPoints = [
  [ActivityCMD.DAILY_WAR, () => getInstance('UnifyWarMakesService'), '68元', [480, 630, 1510]],
  [ActivityCMD.PENGLAIWARMAKES, () => getInstance2('PenglaiWarMakesService'), '98元', [500, 650, 1810]],
] as const;

test.each(byPoints)(
  'pass %d: all rows at once, then the advanced tier with its points, then points for ingots',
  async (...pass) => {
    const [activityId, serviceOf, price, [before, advanced, full]] = pass;
    const game = await enterGame({ has: '1698:5:0#1:1:5000' });
    const service = serviceOf();
    await openActivity(game, activityId);
    await gain(game, '一键领取');
    expect([service.redHandler(), service.exp]).toEqual([false, before]);
    await game.tap('解锁战令');
    await gain(game, price);
    await game.seesNo('立即领取');
    // The dot is back although all was claimed before: the advanced awards of the rows already
    // reached are now open.
    expect([service.exp, service.redHandler()]).toEqual([advanced, true]);
    // The most that can be bought reaches the last row. Points are sold in packs of 20.
    await game.tap('购买积分');
    await game.tap('最大');
    await gain(game, '确定');
    expect(service.exp).toBe(full);
    // With the last row reached there is nothing more to sell, so the same button now shows a tip.
    await game.tap('购买积分');
    await game.sees('已达成全部奖励');
  },
);

test('the offer of a pass stays open when its data comes, and closes when it is bought', async () => {
  playServer();
  const game = await enterGame(NO_VOUCHERS);
  await comeIn(game, 200);
  // Shown before everything has come, so that the pass's data arrives while the offer is open.
  await game.show(makeView('WangZuoOrderBuy'));
  await allComes(game);
  await gain(game, '98元');
  await game.seesNo('立即领取');
  game.network.lag = 0;
});

test('the daily pass opens by the days of the player, not by those of the server', async () => {
  const game = await enterGame({ as: 'beginner', level: 30 });
  // With true, a closed pass also shows its reason as a tip, which is looked for below.
  const isOpen = () => getInstance('UnifyWarMakesService').isCanOpen(true);
  expect(isOpen()).toBe(false);
  await game.sees('创建角色第2天开启');
  // One day makes it the player's second day, which is the first that satisfies the condition.
  await game.passTime(DAY);
  expect(isOpen()).toBe(true);
});

test('only an order of this season and this pass buys the advanced tier', async () => {
  playServer();
  await enterGame();
  const service = getInstance('UnifyWarMakesService');
  // The end is cut to whole seconds, so 9999 counts as 9000. The start is inclusive and the end
  // exclusive: 5000 and 8999 belong to the season, 4999 and 9000 don't.
  const season = { exp: 0, isBuy: 0, awardId: '', surAwardId: '', beginTime: 5000, endTime: 9999, version: 1 };
  const isBoughtBy = (ordersType: number, addTime: number) => {
    // Puts isBuy back to 0 for each case, so that an accepted order doesn't carry over to the
    // next.
    service.getMsgCall(season);
    service.buyOkHandler({ propsId: 0, activityNum: 0, orsersExtra: '', ordersStatus: 1, ordersType, addTime });
    return service.pass.rules.isBought();
  };
  const bought = [
    isBoughtBy(9, 4999),
    isBoughtBy(9, 5000),
    isBoughtBy(9, 8999),
    isBoughtBy(9, 9000),
    isBoughtBy(40, 5000),
  ];
  expect(bought).toEqual([false, true, true, false, false]);
  // Fetches the server's state again in place of the made-up season.
  service.getMsg();
});

test('the throne pass asks the server after a payment, and says how many levels were bought', async () => {
  const game = await enterGame(NO_VOUCHERS);
  const service = getInstance('WangZuoOrderService');
  await openActivity(game, ActivityCMD.WANGZUOORDER);
  await gain(game, '一键领取');
  await game.tap('解锁战令');
  await gain(game, '98元');
  await game.seesNo('立即领取');
  // The tier is already bought, so this call must not lead to a second request 31506.
  service.buyGift();
  await game.settle();
  expect(game.asked(31506)).toHaveLength(1);
  // The common awards were claimed before the purchase, so these six levels wait for their
  // advanced ones.
  expect(service.pass.claimable().map(({ lv }) => lv)).toEqual([1, 2, 3, 4, 5, 6]);
  await game.tap('购买经验');
  await game.tap('确定');
  await game.sees('战令等级提升');
});

test('the open page of the throne pass follows the experience of a fight in the background', async () => {
  const game = await enterGame();
  await openActivity(game, ActivityCMD.WANGZUOORDER);
  // The label is taken before the experience changes, so the page has to update this very node and
  // not just a later one.
  const { x_lab1 } = await game.view('WangZuoOrderUi');
  const service = getInstance('WangZuoOrderService');
  const before = service.lv;
  // 100 points are enough for exactly one level from where the player stands.
  service.addExp(100);
  expect(x_lab1.text).toBe(`${before + 1}级`);
  // Replaces the experience added by hand with the server's.
  service.getMsg();
});

test.each([
  [ActivityCMD.WANGZUOORDER, '前往王座之战', '当前积分：'],
  [ActivityCMD.PENGLAIWARMAKES, '闯试炼，得积分', '遁甲试炼'],
])('the pass %d leads to the mode that brings its points', async (activityId, link, title) => {
  const game = await enterGame();
  await openActivity(game, activityId);
  await game.tap(link);
  await game.sees(title);
});

test.each([
  ['its feature', async () => getInstance('HeavenWarTokenService').open()],
  [
    'the awards for its buyers',
    async (game: Game) => {
      getInstance('QuanMinAwardService1').open();
      await gain(game, '领取');
      await game.tap('再领一次');
    },
  ],
])('a pass that no row lists among the activities opens from %s all the same', async (_, open) => {
  const game = await enterGame();
  // Neither way of opening the pass may depend on this entry.
  getInstance('ActivityControl').allActivity.delete(ActivityCMD.HEAVENWARTOKEN);
  await open(game);
  await game.view('HeavenWarToken');
  await game.sees('解锁战令');
});

test('the tower pass pays by floors, and its high track follows the last advanced award', async () => {
  const game = await enterGame(NO_VOUCHERS);
  const service = getInstance('HeavenWarTokenService');
  service.open();
  await game.settle();
  const floors = () => service.getObjNowArr().map(({ levelId }) => levelId);
  expect(floors()).toEqual([3, 6, 10, 14, 18, 22, 26, 30]);
  await game.tap('解锁战令');
  await gain(game, '68元');
  service.buy();
  await game.settle();
  expect(game.asked(31506)).toHaveLength(1);
  // The first three rows had their common award already, so their button offers a second claim;
  // the next three give both at once. That settles floors 3 to 22.
  for (let i = 0; i < 6; i++) await gain(game, i < 3 ? '再领一次' : '领取');
  // Claimed rows move behind the others: 26 and 30 lead the list, and 3 follows as the first of
  // those that are done.
  expect([floors().slice(0, 3), service.redHandler()]).toEqual([[26, 30, 3], false]);
  // High enough for the last two rows, 26 and 30, which are the two claimable ones below. At 23,
  // where the test leaves it, only the floors up to 22 are reached.
  getInstance('TowerService').plies_id = 31;
  service.doGetMsg();
  expect(service.pass.claimable()).toHaveLength(2);
  getInstance('TowerService').plies_id = 23;
});

test('the tower pass learns what is claimed at each login, and shows no dot before', async () => {
  const game = await enterGame();
  const service = getInstance('HeavenWarTokenService');
  // A fresh instance has heard nothing from the server. Its rows look claimable by the floor
  // alone, so the dot has to wait until the claims are known.
  const unread = new HeavenWarTokenService();
  expect([unread.pass.claimable().length > 0, unread.redHandler()]).toEqual([true, false]);
  const [row] = service.pass.claimable();
  // Cuts the connection at the claim, so that the client can learn of it only by logging in again.
  game.cutNext(21714);
  service.pass.claim(row!);
  await game.settle();
  await game.logInAgain();
  expect([service.pass.claimedOf(row!).common, service.redHandler()]).toEqual([true, true]);
});

test('the experience that comes with a paid hero pass goes to its season, not to the one on view', async () => {
  playServer();
  const game = await enterGame({ hasOwnTables: true });
  await openActivity(game, HERO_PASS);
  const next = QUICK_IDLE_COUNT;
  // Turns another activity into a second season of the hero pass, so that there are two to tell
  // apart.
  Object.assign(Table.get('activityConfig', next)!, { activityType: ActivityCMD.YINGJIEWARMAKES });
  const order = { activityNum: next, ordersType: OrderType.heroPass, propsId: 0 } as UserOrdersInfo;
  getInstance('Pay').succeededCall({ award: `1:${itemType.heroPass}:500`, cost: '', order });
  const expOf = (id: number) => getInstance2('YingJieWarMakesService').stateOf(id)?.exp;
  // The order names the second season, which gets the 500, while the one on view stays at 640.
  expect([expOf(HERO_PASS), expOf(next)]).toEqual([640, 500]);
});

async function openHeroPass() {
  const game = await enterGame({ has: '1698:5:0#1:1:1000', hasOwnTables: true });
  await openActivity(game, HERO_PASS);
  return { game, service: getInstance2('YingJieWarMakesService') };
}

test('the hero pass: its tasks bring experience, and a day sells five levels', async () => {
  const { game, service } = await openHeroPass();
  // The list opens one row above the first that waits.
  expect(service.gotoMakes()).toBe(4);
  await gain(game, '一键领取');
  expect(service.gotoMakes()).toBe(0);
  await game.tap('战令任务');
  await gain(game, '领取');
  expect(service.exp).toBe(740);
  await game.tap('购买等级');
  await game.tap('最大');
  await gain(game, '确定');
  // Five levels at 100 each lift 740 to 1240, which is level 13.
  expect([service.exp, service.getInfoByExp()?.lv]).toEqual([1240, 13]);
  await game.tap('购买等级');
  await game.sees('今日可购买的等级已用完');
});

test('deeds count for the hero pass; its task of the hero memory goes as far as that has come', async () => {
  playServer();
  const { game, service } = await openHeroPass();
  await game.tap('战令任务');
  await gain(game, '领取');
  // With the finished task claimed no dot is left, so the one below can come only from the counted
  // deeds.
  expect(service.tasks.hasRed(HERO_PASS)).toBe(false);
  service.tasks.count(TaskDataMsg.TOWER_COUNT, 5);
  expect(service.tasks.hasRed(HERO_PASS)).toBe(true);
  const [task] = service.tasks.getTask();
  const { taskCondition } = task!;
  // Borrows the first task for another condition; its own is put back at the end.
  Object.assign(task!, { taskCondition: TaskDataMsg.WANGRIZHIYING });
  // This condition reads the state, so it doesn't add up when it is told twice.
  for (const _ of [1, 2]) service.tasks.count(TaskDataMsg.WANGRIZHIYING, 50);
  expect(service.tasks.progressOf(task!)).toBe(
    getInstance('HeroMemoryService').getHeroMemoryDoTaskId().pastWithShadowId,
  );
  Object.assign(task!, { taskCondition });
});

test('the last day of the hero pass sells all levels that are left', async () => {
  const { game, service } = await openHeroPass();
  // Stops 25 hours before the end, when the daily limit of five still holds. One hour later the
  // last 24 hours begin, and all levels up to 30 are for sale.
  await game.passFrame(service.getOverTime(HERO_PASS) - TimeUtil.now() - 25 * HOUR);
  expect(service.getCanExpNum()).toBe(5);
  await game.passFrame(HOUR);
  expect(service.getCanExpNum()).toBe(30 - service.getInfoByExp()!.lv);
});

test('the end of the hero pass: a buyer who has claimed everything finds the next level, and the last sells none', async () => {
  playServer();
  const { game, service } = await openHeroPass();
  await gain(game, '一键领取');
  await game.tap('战令任务');
  await gain(game, '领取');
  service.buyOkHandlerByYJ(HERO_PASS);
  const all = Array.from({ length: 13 }, (_, i) => i + 1).join(':');
  // Marks levels 1 to 13 as claimed on both tracks. Counted from 0, row 12 is level 13, so the
  // list opens one row above level 14.
  service.change(HERO_PASS, { supAwardRecord: all, awardRecord: all });
  expect([service.passOf().hasRed(), service.gotoMakes()]).toEqual([false, 12]);
  // The argument is evaluated while the spy still calls the real method, so it yields the row for
  // a huge experience. From then on the service takes the player to be at the last level.
  vi.spyOn(service, 'getInfoByExp').mockReturnValue(service.getInfoByExp(1_000_000));
  service.jiFenView();
  await game.sees('战令已满级');
  await game.tap('等级奖励');
  await game.seesNo('一键领取');
  // The server may send the season anew.
  game.player.push(22001, { activityId: HERO_PASS, exp: service.exp });
  // The claims above were marked on the client alone, so after the server's push there are rows to
  // claim again.
  await game.sees('一键领取');
});
