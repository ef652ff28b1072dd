import { expect, test } from 'vitest';
import { DAY } from '../../../../standin/area.ts';
import { CARD_FLOP, CARD_GIFT } from '../../../../standin/areas/activity/ids.ts';
import { enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance } from '../../../core/registry.ts';

/**
 * An amount is appended after a colon, and '#' joins several: '1:267:0#1:1:249' means no tickets
 * and 249 ingots.
 */
const [TICKET, INGOT] = ['1:267', '1:1'];
const [CHOOSE, NEXT_ROUND, FLOP, CLAIM] = [33126, 33127, 33128, 33124] as const;

/** The veteran's next card is the grand prize of his round. */
async function enterFlop(has = '') {
  const game = await enterGame(has ? { has } : {});
  getInstance('ActivityControl').openByAcitvityId(CARD_FLOP);
  await game.settle();
  const closeGain = async () => {
    await game.sees('恭喜获得');
    await game.closePopUp();
  };
  return { game, flop: getInstance('LuckyCardService'), gifts: getInstance('LuckyCardGiftService'), closeGain };
}

test('all cards that the tickets pay for are turned in their order, and count for the gifts', async () => {
  const { game, flop, gifts, closeGain } = await enterFlop(`${TICKET}:3`);
  // The grand prize still lies face down, so this only shows the tip and sends nothing.
  flop.nextRound();
  await game.sees('翻出本轮定制大奖后可前往下一轮');
  await game.tap('一键翻牌');
  await closeGain();
  expect(game.asked(FLOP)).toEqual([{ activityNum: CARD_FLOP, costType: 1, location: '20#21#22' }]);
  // Three tickets turn three more cards: 19 + 3 = 22, for the board and for the gifts alike.
  expect([game.holds(TICKET), flop.getAllAwardNum(), gifts.getNum(), flop.getNextBtn()]).toEqual([0, 22, 22, true]);
  // Once the grand prize is found, saveMaxAward() returns before sending, hence no CHOOSE request
  // below.
  flop.saveMaxAward(2);
  await game.tap('一键翻牌');
  await game.sees('翻牌券不足');
  expect([game.asked(FLOP).length, game.asked(CHOOSE).length]).toEqual([1, 0]);
});

test('the next round lies face down, and asks for a grand prize that can be had', async () => {
  const { game, flop, closeGain } = await enterFlop(`${TICKET}:2`);
  flop.cardFlop(25);
  await closeGain();
  await game.tap('前往下一轮');
  // nextRoundCall() empties the board and sets the prize back to '0', so both read as 0.
  expect([flop.round, flop.getAllAwardNum(), flop.getUltimateAward()]).toEqual([2, 0, 0]);
  // One ticket is left, so it is the missing grand prize that stops this flip, not the cost.
  flop.cardFlop(1);
  await game.sees('请先选择本轮的定制大奖');
  // In round 2 the first prize is locked because it was won, and the last two because their rows
  // name rounds 3 and 5.
  expect(flop.getMaxAwardData().map(({ lock }) => lock)).toEqual([
    '已获得',
    undefined,
    undefined,
    undefined,
    undefined,
    '第3轮解锁',
    '第5轮解锁',
  ]);
  await game.tap('x_icon', { nth: 0 });
  flop.saveMaxAward(5);
  await game.settle();
  // The first reply has set the choice by now, so the repeat counts as no change and sends
  // nothing.
  flop.saveMaxAward(5);
  await game.settle();
  expect([flop.getUltimateAward(), game.asked(CHOOSE).length, game.asked(NEXT_ROUND).length]).toEqual([5, 1, 1]);
  // The chosen prize comes first, and rare cards with equal awards are merged into one entry with
  // their number.
  expect(flop.getSurplusData()).toEqual([
    { award: '14:5:5', num: 1 },
    { award: '31:5:3', num: 2 },
    { award: '14:5:1', num: 1 },
    { award: '1:1:188', num: 2 },
    { award: '32:5:1', num: 1 },
  ]);
});

test('a grand prize that was won can be had again from the fourth round on, and some are offered from a later one', async () => {
  playServer();
  const { flop } = await enterFlop();
  const inRound = (boutNum: number) => {
    // No prize may be chosen here, since the current choice is never marked as won.
    const won = { ultimateAward: '0', ultimateAwardRecord: '1' };
    getInstance('AllActivityService').setActivityMsg(CARD_FLOP, { boutNum, ...won });
    return flop.getMaxAwardData().map(({ lock }) => lock);
  };
  expect([inRound(3)[0], inRound(4)[0], inRound(4)[6], inRound(5)[6]]).toEqual([
    '已获得',
    undefined,
    '第5轮解锁',
    undefined,
  ]);
});

test('without tickets a card costs ingots, less for the first ones', async () => {
  const { game, flop, closeGain } = await enterFlop(`${TICKET}:0#${INGOT}:249`);
  // Three flips a day cost 50, so the second question says that 2 are left.
  for (const words of ['花费50元宝进行翻牌', '剩余优惠翻牌次数：2', '花费50元宝进行翻牌']) {
    flop.cardFlop(flop.getAllAwardNum() + 1);
    await game.sees(new RegExp(words));
    await game.tap('确定');
    await closeGain();
  }
  // 99 ingots are left, and the fourth card takes 100.
  const { length } = game.asked(FLOP);
  flop.cardFlop(24);
  await game.sees('翻牌券不足');
  // Three of the ten daily flips are used: 10 - 3 = 7. At midnight zero() sets the count back,
  // which gives 10 again.
  expect([length, game.asked(FLOP).length, flop.getMoneyNum()]).toEqual([3, 3, 7]);
  await game.passTime(DAY);
  expect(flop.getMoneyNum()).toBe(10);
});

test('ten cards a day can be had for ingots', async () => {
  playServer();
  const { flop } = await enterFlop(`${TICKET}:0#${INGOT}:99`);
  const isRefusedAfter = (count: number) => {
    getInstance('AllActivityService').setActivityMsg(CARD_FLOP, { count });
    return flop.addGoldPanel(24);
  };
  // After 10 flips none is left. After 9 one is, and the 99 ingots pay for it only because the
  // discounted price of 50 still holds.
  expect([isRefusedAfter(10), isRefusedAfter(9)]).toEqual([true, false]);
});

test('a card for which midnight brings the discount back is not turned at a price that nobody has read', async () => {
  const { game, flop, closeGain } = await enterFlop(`${TICKET}:0#${INGOT}:400`);
  for (let i = 0; i < 3; i++) {
    flop.cardFlop(flop.getAllAwardNum() + 1);
    await game.tap('确定');
    await closeGain();
  }
  flop.cardFlop(24);
  await game.sees(/花费100元宝/);
  // The question for 100 stays open while zero() renews the discount, so the price at the tap is
  // 50 and no longer the one shown.
  await game.passTime(DAY);
  await game.tap('确定');
  await game.sees('价格已变化');
  // Three flips at 50 took 150 of the 400 ingots, and the fourth took nothing.
  expect(game.holds(INGOT)).toBe(250);
});

test('each gift is claimed once, and the last one when all others are reached', async () => {
  playServer();
  const { game, gifts, flop, closeGain } = await enterFlop();
  const states = () => [...gifts.getAwardArr(), gifts.getMaxConfig()!].map((row) => gifts.stateOfGift(row));
  await game.tap('x_giftBtn');
  await game.tap('领取');
  await closeGain();
  expect([states(), gifts.getRedPoint()]).toEqual([
    ['claimed', 'unreached', 'unreached', 'unreached', 'unreached'],
    false,
  ]);
  // The count goes from 19 to 99, one card short of the fourth gift.
  gifts.addNum(80);
  expect(states()).toEqual(['claimed', 'claimable', 'claimable', 'unreached', 'unreached']);
  gifts.addNum(1);
  // The hundredth card reaches the fourth gift. A claimed gift still counts as reached, so all
  // four are, and the last one opens.
  expect([states().at(-1), flop.redHandler(CARD_FLOP)]).toEqual(['claimable', true]);
  // This gift is already claimed, so drawAward() sends nothing and the request from the tap
  // remains the only one.
  gifts.drawAward(gifts.getAwardArr()[0]!);
  expect(game.asked(CLAIM)).toEqual([{ awardId: 1, activityNum: CARD_GIFT }]);
});
