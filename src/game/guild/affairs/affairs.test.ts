/*
 * Plays the guild affairs through an entered game, partly by tapping in the view and partly by
 * calling the service, and then compares requests, texts and the service's state. Apart from the
 * sorting test, which builds its own affairs, the tests work on what the game deals, so prices and
 * durations are computed from the current affairs instead of being written down. The clock is
 * moved with `passTime`, because whether an affair is running or done follows from its end time
 * alone.
 */
import { expect, test } from 'vitest';
import { HOUR, MINUTE } from '../../../../standin/area.ts';
import { type Beginning, enterGame, playServer } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { TimeUtil } from '../../../core/TimeUtil.ts';
import { goTo } from '../../city/places.ts';
import { type Affair, inDisplayOrder } from './affair.ts';

const [START, FLUSH, UPGRADE, ALL] = [31719, 31721, 31722, 31731] as const;

const affairs = () => getInstance('GuildAffairService');
/**
 * Filters anew at each call, because the service replaces `affairArr` on every change; a list kept
 * from before a start would still count the started affair.
 */
const idle = () => affairs().affairArr.filter(({ time }) => time === 0);

async function openAffairs(setUp?: Beginning) {
  const game = await enterGame(setUp);
  goTo('guild');
  await game.tap('x_affair');
  return game;
}

test('what can be collected comes first, then what waits, what runs and what is over; each the best first', async () => {
  await enterGame();
  const now = Date.now();
  // Ids are the positions here. Ids 5 and 4 are done, since an end time equal to now counts, and
  // quality 4 goes before 2. Then come 3 and 2, idle with qualities 5 and 3, then 1, which runs,
  // and 0, which is collected. The last two have quality 5, so state outweighs quality.
  const times = [1, now + HOUR, 0, 0, now, now - 1000];
  const qualities = [5, 5, 3, 5, 2, 4];
  const all = times.map((time, id) => ({ id, time, config: { quality: qualities[id] } }) as Affair);
  expect(inDisplayOrder(all).map(({ id }) => id)).toEqual([5, 4, 3, 2, 1, 0]);
});

test('an affair is started, and collected once its time has come', async () => {
  const game = await openAffairs();
  const [first] = affairs()
    .getArr()
    .filter(({ time }) => time === 0);
  await game.tap('开始');
  expect(game.asked(START)).toEqual([{ affairId: first!.id }]);
  // The first tap collects what was done already. The affair just started still runs, so the
  // second tap finds nothing and shows the tip without a request, which leaves one request in all.
  await game.tap('一键领取');
  await game.closePopUp();
  await game.tap('一键领取');
  await game.sees('没有可以领取的事务');
  expect(game.asked(ALL)).toHaveLength(1);
  // `config.time` counts minutes, while the clock is moved in milliseconds.
  await game.passTime(first!.config.time * 60_000);
  await game.tap('领取');
  await game.sees('恭喜获得');
  expect(affairs().affairArr.find(({ id }) => id === first!.id)?.time).toBe(1);
});

test('an affair that runs at midnight can be collected in the morning', async () => {
  const game = await enterGame();
  await game.passTime(TimeUtil.getTimeToZeroPoint() - HOUR);
  const { id, config } = idle()[0]!;
  affairs().start(id);
  // The first hour leads up to midnight, and the affair's own duration is added on top, so it is
  // surely over by then.
  await game.passTime(HOUR + config.time * 60_000);
  affairs().receive(id);
  await game.sees('恭喜获得');
});

test('an affair that is done out of sight, at the end of the list, comes to its top', async () => {
  const game = await openAffairs();
  await game.passTime(TimeUtil.getTimeToZeroPoint() - MINUTE);
  const { id, config } = idle()[0]!;
  affairs().start(id);
  await game.passTime(2 * MINUTE);
  expect(affairs().getArr().at(-1)?.id).toBe(id);
  await game.passTime(config.time * MINUTE);
  const { x_list } = await game.view('GuildAffair');
  // `getArr` sorts by the present time at each call, so the two agree only if the open view has
  // sorted its list again after the affair ended.
  expect(x_list.array).toEqual(affairs().getArr());
});

test('dealing anew costs a price for each affair that waits; a refusal keeps the list', async () => {
  const game = await openAffairs({ has: '1:1:1000' });
  const price = 10 * idle().length;
  const before = affairs().affairArr;
  // Only an accepted deal replaces the list and raises `refreshNum`, which is why all ten tries
  // are still shown further down.
  game.refuseNext(FLUSH);
  affairs().flush();
  await game.settle();
  expect(affairs().affairArr).toEqual(before);
  affairs().flushBtn();
  // Answers the question about losing a rare affair; the pop-up with the price opens only after
  // that.
  await game.tap('确定');
  await game.sees(`是否花费${price}元宝`);
  await game.sees('10/10');
  await game.tap('确定', { within: await game.view('GuildAffairFlush') });
  expect([game.holds('1:1'), affairs().refreshNum]).toEqual([1000 - price, 1]);
});

test('the question about the price follows the assistant, who starts affairs meanwhile', async () => {
  const game = await openAffairs({ has: '1:1:1000' });
  affairs().openAffairFlush();
  const shown = idle().length;
  await game.sees(`是否花费${10 * shown}元宝`);
  affairs().start(idle()[0]!.id);
  await game.settle();
  await game.sees(`是否花费${10 * (shown - 1)}元宝`);
});

test('the question about the price follows a new day', async () => {
  playServer();
  const game = await openAffairs({ has: '1:1:1000' });
  affairs().openAffairFlush();
  const shown = idle().length;
  await game.sees(`是否花费${10 * shown}元宝`);
  affairs().start(idle()[0]!.id);
  // Feeds in a reply that repeats the current affairs and changes just the count: 3 deals used of
  // 10 leave 7.
  affairs().getMsgCall({
    refreshNum: 3,
    arrair: affairs().affairArr.map(({ id, config, time }) => ({ id, affairId: config.id, state: time })),
  });
  await game.sees('7/10');
  await game.passTime(24 * HOUR);
  await game.sees('10/10');
  // Counts the idle affairs after the day has passed, so the price is checked against the list as
  // it stands then.
  await game.sees(`是否花费${10 * idle().length}元宝`);
});

test.each([
  ['the last ingot', 0, 0, 1],
  ['one ingot too few', 1, 0, 0],
  ['no try left', 0, 10, 0],
])('with %s, dealing anew is allowed or not', async (_, lacking, used, times) => {
  const game = await openAffairs();
  const price = 10 * idle().length;
  // Sets the purse in the client alone. With 5 idle affairs the price is 50, so a purse of 50
  // passes and one of 49 doesn't.
  getInstance('UserDataModel').getCurrencyById(1).currency_num = price - lacking;
  affairs().refreshNum = used;
  expect(affairs().isCanCost()).toBe(times === 1);
  // Puts back the amount that the game really holds.
  getInstance('UserDataModel').getCurrencyById(1).currency_num = game.holds('1:1');
});

test('with one point of experience too few, the level stays', async () => {
  const game = await openAffairs({ has: '1:17:399' });
  expect(affairs().affairRed()).toBe(false);
  affairs().upgrade();
  await game.settle();
  expect(game.asked(UPGRADE)).toEqual([]);
});

test('the level rises by the span to the next row, and never without enough experience', async () => {
  const game = await openAffairs({ has: '1:17:400' });
  expect(affairs().affairRed()).toBe(true);
  affairs().upgrade();
  await game.settle();
  // The step takes 400 points, the difference between the `exp` of the two rows, so nothing is
  // left over. The second call then stops before sending anything.
  expect([affairs().affair_lv, affairs().affair_exp, affairs().affairRed()]).toEqual([5, 0, false]);
  affairs().upgrade();
  await game.settle();
  expect(game.asked(UPGRADE)).toHaveLength(1);
});

test('at the last level the pop-up shows its bonus beside it, too', async () => {
  const game = await enterGame();
  const { affair_lv } = affairs();
  affairs().affair_lv = Table.getAll('associationAffairLvConfig').at(-1)!.id;
  await game.show(makeView('GuildAffairLevel'));
  const { x_nowAdd, x_nextAdd, x_next } = await game.view('GuildAffairLevel');
  expect([x_next.text, x_nextAdd.text]).toEqual(['已满级', x_nowAdd.text]);
  // The level was overwritten in the service itself, so the former one is put back.
  affairs().affair_lv = affair_lv;
});
