/*
 * Buys packs and gifts through the open pages and checks the counts that the services keep. Time
 * is moved by whole days, because limits, tabs and gifts depend on midnight, on the week or on the
 * day of a run. Where the page would not allow a step, a test calls the service directly or
 * changes its data.
 */
import { expect, test, vi } from 'vitest';
import { DAY } from '../../../standin/area.ts';
import { DIRECT_GIFTS } from '../../../standin/areas/activity/ids.ts';
import { gain, openActivity } from '../../../test/support/activities.ts';
import { enterGame, playServer } from '../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { TimeUtil } from '../../core/TimeUtil.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';

const NO_VOUCHERS = { has: '1698:5:0' };

test('packs of materials count by the day and by the week, and a free one is red until it is first taken', async () => {
  const game = await enterGame(NO_VOUCHERS);
  const gifts = getInstance2('MaterialGiftService');
  await openActivity(game, ActivityCMD.MATERIALGIFT);
  await gain(game, '免费');
  await gain(game, '12元');
  await gain(game, '12元');
  await gain(game, '68元');
  // Packs with purchases left come before the sold-out ones, so the order here isn't that of the
  // ids.
  expect(gifts.getAwardArrByAwardGroup(1).map(({ id, bought }) => [id, bought])).toEqual([
    [3, 1],
    [1, 1],
    [2, 2],
  ]);
  await game.tap('装备材料');
  await gain(game, '免费');
  // redHandler asks every open tab, so the free pack of this second tab had to be taken as well
  // before it could be false.
  expect([gifts.redHandler(), gifts.getAwardArrByAwardGroup(2)[0]?.bought]).toEqual([false, 1]);
  await game.passTime(DAY);
  const counts = () => gifts.getAwardArrByAwardGroup(1).map(({ bought }) => bought);
  // One midnight clears the counts by the day, while the count by the week stays.
  expect(counts()).toEqual([0, 0, 1]);
  await game.passTime(3 * DAY);
  expect(counts()).toEqual([0, 0, 1]);
  await game.passTime(DAY);
  // Five days have passed in all, and the new week began with the last of them.
  expect(counts()).toEqual([0, 0, 0]);
});

test('tabs of materials open and close by the age of the server', async () => {
  await enterGame();
  const login = getInstance('UserService').userData!;
  const opened = login.server_open_time;
  const tabsOn = (day: number) => {
    // The first day has the number 1, so day 8 means a server that opened 7 days ago.
    login.server_open_time = TimeUtil.now() - (day - 1) * DAY;
    return getInstance2('MaterialGiftService').tabs.map(({ id }) => id);
  };
  // Both ends count as open: tab 4 is there on day 7 and gone on day 8, and tab 3 is there on day
  // 8 and still on day 60.
  expect([7, 8, 60, 61].map(tabsOn)).toEqual([
    [1, 2, 4],
    [1, 2, 3],
    [1, 2, 3],
    [1, 2],
  ]);
  // The helper writes into the login data itself, so the old time is put back.
  login.server_open_time = opened;
});

test('the page of materials, which another window covers, does not come back without a tab', async () => {
  playServer();
  const game = await enterGame();
  await openActivity(game, ActivityCMD.MATERIALGIFT);
  await game.open('PackControl');
  const gifts = getInstance2('MaterialGiftService');
  // Empties the tabs without moving the clock, so that zeroInit alone has to close the page.
  vi.spyOn(gifts, 'tabs', 'get').mockReturnValue([]);
  gifts.zeroInit({ days: 1, weeks: 0, months: 0 });
  // Closing the upper window is the moment at which a covered page could come back.
  getInstance('PackControl').cost();
  await game.settle();
  expect(gifts.view).toBeUndefined();
});

test('a sold-out pack of the special offer makes way for the next one of its kind, until Monday', async () => {
  const game = await enterGame({ ...NO_VOUCHERS, level: 30 });
  const names = () =>
    getInstance2('MaterialGiftKitService')
      .getGiftArr()
      .map(({ name }) => name);
  await openActivity(game, ActivityCMD.MATERIALGIFTKIT);
  await gain(game, '免费');
  await gain(game, '6元');
  // Two purchases took the first chain from step 1 to step 3. The other chain had none and still
  // shows step 1.
  expect(names()).toEqual(['英雄特惠3档', '装备特惠1档']);
  // A week later, the chains have begun anew.
  await game.passFrame(7 * DAY);
  await game.settle();
  expect(names()[0]).toBe('英雄特惠1档');
});

test('gifts for money: a complete group earns its extra award, and a later gift waits for its day', async () => {
  const game = await enterGame(NO_VOUCHERS);
  const gifts = getInstance2('PurchaseGiftService');
  await openActivity(game, DIRECT_GIFTS);
  expect(gifts.redHandler()).toBe(true);
  // The extra award can't be claimed if the player has bought more than the group names.
  const stateFor = (unlockCondition: string) => gifts.extraStateOf({ ...gifts.group!, unlockCondition });
  // Without 13 in the condition the award is out of reach. With all three ids it can be claimed.
  expect([stateFor('11#12'), stateFor('13#12#11')]).toEqual(['unreached', 'claimable']);
  await gain(game, '领取');
  expect(gifts.redHandler()).toBe(false);
  await game.tap('神兵好礼');
  await gain(game, '30元');
  await game.tap('68元');
  await game.sees('第3天开售');
  const paid = game.asked(31506).length;
  // Calls buy directly, past the button, to show that the service itself refuses a gift before its
  // day. The number of requests must stay the same.
  for (const gift of gifts.getGiftArr(gifts.group!).filter(({ day }) => day === 3)) gifts.buy(gift);
  await game.settle();
  expect(game.asked(31506)).toHaveLength(paid);
  // One more day makes it day 3, and now the same gift can be bought.
  await game.passTime(DAY);
  await gain(game, '68元');
  await gain(game, '领取');
  // The server pushes empty records, and the open page must follow them back to 0 of 3.
  game.player.push(33550, { activityId: DIRECT_GIFTS, buyRecordMap: [], extraAwardRecordSet: [] });
  await game.sees('(0/3)');
});
