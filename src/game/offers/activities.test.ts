/*
 * Plays the activities and purchases that pay out for offerings, payments and levels. Each test
 * enters a game with a chosen bag, acts through taps or directly on a service, and lets the game
 * settle or show a text before it checks. Calls on a service also reach what the page might not
 * offer, such as a second claim. The numbers given to `game.asked` are commands, so their count
 * shows whether the client held a request back.
 */
import { expect, test } from 'vitest';
import { DAY, pay } from '../../../standin/area.ts';
import { GOLD_TREE, LEVEL_SPRINT, SINGLE_RECHARGE } from '../../../standin/areas/activity/ids.ts';
import { coverWindow, gain, openActivity } from '../../../test/support/activities.ts';
import { enterGame, type Game } from '../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { MaterilDataManager } from '../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../bag/gains/USEIngotMsg.ts';
import { OrderType } from '../common/orders.ts';
import { FOR_GOOD } from '../shop/privileges/PrivilegedStoreService.ts';

/** Without vouchers the player pays through the channel, which in tests succeeds at once. */
const NO_VOUCHERS = { has: '1698:5:0' };

/**
 * Closes the award's pop-up as well, so that a second payment can't mistake the first one's pop-up
 * for its own.
 */
async function recharge(game: Game, id: number, price: number): Promise<void> {
  getInstance('Pay').recharge(id, OrderType.ingots, price);
  await game.sees('恭喜获得');
  await game.closePopUp();
}

// While an event counts offerings, five are allowed. The first costs 30 ingots, the second 50.
test.each([
  [29, 0],
  [79, 1],
  [80, 2],
])('with %d ingots the second kind of offering is made %d times', async (ingots, made) => {
  // With 79 ingots the first offering leaves 49, one short of the second; 80 pay for both and
  // leave nothing for the third tap.
  const game = await enterGame({ has: `1:1:${ingots}` });
  const service = getInstance('GoldOfferingService');
  for (let taps = 0; taps < 3; taps++) {
    service.receive(2);
    await game.settle();
  }
  // A refused tap must neither send a request nor use up an offering.
  expect([game.asked(33001).length, service.getLeft(2)]).toEqual([made, 5 - made]);
});

// The running event allows two offerings more. From the fifth on, each costs the same.
test.each([
  [[5], 8],
  [[4, 5], 10],
])('with the privileges %j there are %d offerings', async (held, total) => {
  await enterGame();
  const [service, privileges] = [getInstance('GoldOfferingService'), getInstance('PrivilegedStoreService')];
  for (const privilegeType of held) privileges.addInfo({ privilegeType, startTime: FOR_GOOD });
  // Of the five offerings, two come from the event. Privilege 5 adds three, which makes 8, and
  // privilege 4 another two, which makes 10.
  expect(service.getTotalNumByType(2)).toBe(total);
  const offering = service.getInfoByType(2)!;
  const priceAfter = (count: number) => {
    // Writes to the service's own row, which is why the count is put back at the end.
    offering.count = count;
    return service.priceOf(2);
  };
  expect([0, 4, total - 1, total].map(priceAfter)).toEqual(['1:1:30', '1:1:150', '1:1:150', '']);
  offering.count = 0;
});

test('offerings run out, privileges allow more, and the next day begins anew', async () => {
  const game = await enterGame({ has: '1:1:2000' });
  const service = getInstance('GoldOfferingService');
  await game.tap('x_addGold');
  for (let made = 0; made < 5; made++) await gain(game, 'x_btn1');
  await game.tap('x_btn1');
  await game.sees('供奉次数不足');
  // The sixth tap was turned down before anything was sent.
  expect(game.asked(33001)).toHaveLength(5);
  await game.tap('x_privilegeBtn');
  await game.tap('x_privilege1');
  await game.sees('招财特权');
  getInstance('PrivilegedStoreService').buyGift(4);
  await game.sees('恭喜获得');
  await game.closePopUp();
  // Five of now seven offerings are used up. The new day gives back all seven, so the privilege
  // outlasts it.
  expect([service.getLeft(1), service.priceOf(1)]).toEqual([2, '1:1:30']);
  await game.passTime(DAY);
  expect([service.getLeft(1), service.priceOf(1)]).toEqual([7, '']);
});

test('closing the store leads back to the offering, which hears of a payment that is booked late', async () => {
  const game = await enterGame(NO_VOUCHERS);
  await game.tap('x_addGold');
  await game.tap('x_privilegeBtn');
  await game.tap('x_privilege1');
  await game.view('PrivilegedStoreUi');
  await coverWindow(game);
  await game.tap('panelReturn1');
  const offering = await game.view('GoldOfferingUi');
  // Kept from before the purchase, because the open page has to redraw itself when the payment
  // comes in.
  const { text } = offering.x_left1;
  getInstance('PrivilegedStoreService').buyGift(4);
  await game.sees('恭喜获得');
  expect([offering.x_state1.text, offering.x_left1.text === text]).toEqual(['已激活', false]);
  await game.closePopUp();
  await game.tap('x_privilegeBtn');
  await game.tap('x_privilege1');
  await game.tap('主城');
  await game.seesNo('x_privilegeBtn');
});

test('payments earn draws from the gold tree, and its record has the newest first', async () => {
  const game = await enterGame({ has: '1698:5:0#1:1:1000' });
  const tree = getInstance('GoldTreeService');
  await openActivity(game, GOLD_TREE);
  for (const left of [1, 0]) {
    await gain(game, '收集财运');
    expect(tree.getGoldRecruitNum()).toBe(left);
  }
  await game.tap('收集财运');
  await game.sees('招财次数不足');
  await recharge(game, 4, 68);
  // 36 were counted before, and the 68 just paid make 104.
  expect([tree.getNum(), tree.getGoldRecruitNum(), tree.redHandler()]).toEqual([104, 2, true]);
  await game.tap('x_recordBtn');
  await game.sees('云游仙友在招财树下获得');
});

// The first draw is free, the second costs 50 ingots.
test.each([
  [49, 1],
  [50, 2],
])('who has spent all but %d ingots draws %d times from the gold tree', async (ingots, draws) => {
  const game = await enterGame();
  const [tree, player] = [getInstance('GoldTreeService'), getInstance('UserDataModel')];
  await openActivity(game, GOLD_TREE);
  await gain(game, '收集财运');
  const spent = `1:1:${player.getCurrencyNum(1) - ingots}`;
  // Server and client each keep a balance, and both have to drop to the same rest. The free draw
  // is the first request, so 49 ingots leave it at one and 50 allow a second.
  pay(game.player, spent);
  MaterilDataManager.sub(spent, USEIngotMsg.ZHAOCAISHU_SUB);
  tree.getAward();
  await game.settle();
  expect(game.asked(31945)).toHaveLength(draws);
});

test('a level pays once, while copies are left for the server', async () => {
  const game = await enterGame();
  const sprint = getInstance('GradeSprintService');
  await openActivity(game, LEVEL_SPRINT);
  expect(sprint.showArr().map(({ lv }) => lv)).toEqual([60, 70, 80, 90, 100, 30, 50]);
  // These are the levels 60, 90 and 50.
  const [ready, , , tooHigh, , , gone] = sprint.showArr();
  sprint.intoAward(ready!);
  await game.sees('恭喜获得');
  await game.closePopUp();
  sprint.intoAward(tooHigh!);
  await game.sees('等级不足');
  sprint.intoAward(gone!);
  await game.sees('该奖励已被领完');
  sprint.intoAward(ready!);
  await openActivity(game, LEVEL_SPRINT);
  // Neither the second claim nor the reopened page sent its command again.
  expect([game.asked(31806).length, game.asked(31805).length]).toEqual([1, 1]);
  expect([sprint.copiesLeft(ready!), sprint.getIdType(ready!)]).toEqual([8, 'claimed']);
  // The first notice ends in the level and its copies left, 80 and 6. The second has fewer fields
  // and must not turn the 6 into 0.
  game.player.push(31807, { notice: 'a:1:b:80:6' });
  game.player.push(31807, { notice: 'a:80:0' });
  await game.settle();
  expect(sprint.copiesLeft(sprint.showArr().find(({ lv }) => lv === 80)!)).toBe(6);
});

test('each payment of a price can be claimed for once, up to the limit', async () => {
  const game = await enterGame(NO_VOUCHERS);
  const single = getInstance2('DBCZService');
  await openActivity(game, SINGLE_RECHARGE);
  await gain(game, '领取');
  const [six, thirty] = single.getSortArr();
  expect([single.getLastGetNum(six!), single.getLastGetNum(thirty!), single.redHandler()]).toEqual([0, 1, false]);
  single.buyAward(six!);
  await game.sees('领取次数已用完');
  await recharge(game, 3, 30);
  await recharge(game, 3, 30);
  // Two payments of 30, but the limit leaves only one claim.
  expect(single.getCanGetNum(thirty!)).toBe(1);
  single.buyAward(thirty!);
  await game.sees('恭喜获得');
  // One claim came from the button and one from the call for 30; the refused one for 6 was never
  // sent.
  expect([game.asked(22006).length, single.getCanGetNum(thirty!)]).toEqual([2, 0]);
});
