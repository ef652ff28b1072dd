/*
 * Checks the activities that count something: heroes gained, offerings made, money paid. The
 * counts live in the services and change while the game runs, so the tests act first, let the game
 * settle and then compare. Several tests move the clock by whole days, because runs, kinds of
 * offering and reminders depend on the day of the activity. Others log in again to compare what
 * the client counted with what the server tells.
 */
import { expect, test } from 'vitest';
import { DAY, rowOf } from '../../../standin/area.ts';
import {
  GOLD_TREE,
  HERO_GAIN_ONE,
  HERO_GAIN_TWO,
  OFFERING_COUNT,
  SINGLE_RECHARGE,
} from '../../../standin/areas/activity/ids.ts';
import { addHero } from '../../../standin/areas/hero/roster.ts';
import { coverWindow, gain, openActivity } from '../../../test/support/activities.ts';
import { enterGame, playServer } from '../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { OrderType } from '../common/orders.ts';

const offerings = () => getInstance('SacrificeNumService');

test('gained heroes count in both activities, those made of shards in none', async () => {
  const game = await enterGame();
  const [one, two] = [getInstance('HeroGainOneService'), getInstance('HeroGainTwoService')];
  const counts = () => [one.getHeroNum(4, HERO_GAIN_ONE), two.getHeroNum(4, HERO_GAIN_TWO)];
  await openActivity(game, HERO_GAIN_ONE);
  expect(one.getDataArr().map(({ id }) => id)).toEqual([1, 3, 2, 4, 5]);
  addHero(game.player, 501, true);
  await game.settle();
  expect(counts()).toEqual([1, 1]);
  addHero(game.player, 305);
  await game.settle();
  // Adds up the qualities 1 to 4, so the total holds whichever of them the new hero has.
  expect(one.getHeroNum(3) + one.getHeroNum(4) + one.getHeroNum(2) + one.getHeroNum(1)).toBe(6);
  await gain(game, '领取');
  expect(one.getStateOf(one.getRedDataArr()[0]!)).toBe('claimed');
});

test('a round of the hero activity opens when the one before it is claimed', async () => {
  const game = await enterGame();
  const two = getInstance('HeroGainTwoService');
  await openActivity(game, HERO_GAIN_TWO);
  expect([two.getPhases(), two.getIsUnlock(2)]).toEqual([1, false]);
  await gain(game, '领取');
  expect([two.getPhases(), two.getIsUnlock(2), two.getIsUnlock(3)]).toEqual([2, true, false]);
  // An earlier round can be chosen by hand, but the choice ends with the page: opened anew, it
  // shows the latest unlocked round.
  await game.tap('第1轮');
  await coverWindow(game);
  expect(two.getPhases()).toBe(1);
  getInstance('PanelControl').removeAll();
  await openActivity(game, HERO_GAIN_TWO);
  expect(two.getPhases()).toBe(2);
  await game.tap('第3轮');
  await game.sees('完成上一轮解锁');
  // Goes past the page to the service, which must refuse as well. The one request counted is the
  // claim from the first round.
  two.drawAward(two.getRedDataArr()[4]!);
  await game.settle();
  expect(game.asked(31831)).toHaveLength(1);
});

test('the event for offerings allows more of one kind, and a week later of another', async () => {
  const game = await enterGame();
  const kinds = () => [1, 2, 3].map((type) => offerings().getTypeIsHave(type));
  expect(kinds()).toEqual([true, false, false]);
  await openActivity(game, OFFERING_COUNT);
  await game.passTime(7 * DAY);
  expect(kinds()).toEqual([false, true, false]);
});

test('offerings count for their event, whose awards are claimed once', async () => {
  const game = await enterGame();
  const event = offerings();
  getInstance('GoldOfferingService').receive(1);
  await game.sees('恭喜获得');
  await game.closePopUp();
  await openActivity(game, OFFERING_COUNT);
  // The count of 10 has reached 8 but not 15. The award for 3 stands last, behind those still to
  // come.
  expect([event.getSpeed(), event.getDataArr().map(({ num }) => num)]).toEqual([10, [8, 15, 25, 40, 3]]);
  const reached = event.getDataArr()[0]!;
  await gain(game, '领取');
  expect(event.redHandler()).toBe(false);
  // Tries the row for 8 again, which was just claimed, and then the row that is now first. Neither
  // may add a request to the one from the button.
  for (const row of [reached, event.getDataArr()[0]!]) event.drawAward(row);
  await game.settle();
  expect(game.asked(31854)).toHaveLength(1);
});

test('the second award for offerings is for 15', async () => {
  playServer();
  const game = await enterGame();
  await openActivity(game, OFFERING_COUNT);
  // Claims the award for 8 first; still due, it would light the red dot at 14 already.
  await gain(game, '领取');
  const isDueAt = (count: number): boolean => {
    // `setSpeed` adds to the count, hence the difference: from 10, 4 leads to 14, and then 1 to
    // 15.
    offerings().setSpeed(1, count - offerings().getSpeed());
    return offerings().redHandler();
  };
  expect([isDueAt(14), isDueAt(15)]).toEqual([false, true]);
});

test('the event for offerings has the tab and the title of its kind, and a ranking', async () => {
  const game = await enterGame();
  await openActivity(game, OFFERING_COUNT);
  const tabs = getInstance('PanelControl')
    .getModelsByActivityId(OFFERING_COUNT)!
    .map(({ btn0 }) => btn0);
  expect(tabs).toContain('Activity/activity_v_1_tab1_1.png');
  expect(getInstance('NavStuffBarControl').view?.x_icon.skin).toBe('Activity/activity_v_title1.png');
  await game.tap('x_rankBtn');
  await game.sees('累计次数');
  await game.settle();
  expect(offerings().getRanking().pages.rows.length).toBeGreaterThan(5);
  await game.tap('排行奖励');
  await game.sees('活动结束后排行奖励通过邮件发送');
});

test('what a player does before he has unlocked the activities counts in them', async () => {
  const game = await enterGame({ level: 11, has: '1698:5:100' });
  const [event, tree] = [getInstance('SacrificeNumService'), getInstance('GoldTreeService')];
  const counts = () => [
    event.getSpeed(OFFERING_COUNT),
    tree.getNum(GOLD_TREE),
    getInstance2('DBCZService').getNumByPrice(6, SINGLE_RECHARGE),
    getInstance('HeroGainOneService').getHeroNum(rowOf('heroConfig', 305)!.quality, HERO_GAIN_ONE),
  ];
  const before = counts();
  getInstance('GoldOfferingService').receive(1);
  await game.settle();
  await game.closePopUp();
  getInstance('Pay').recharge(1, OrderType.ingots, 6);
  // This player holds vouchers, so the payment waits for a confirmation.
  await game.tap('x_okBtn');
  addHero(game.player, 305);
  await game.settle();
  // At level 11 no run is open to the player, and yet the counts below must have grown.
  expect([event.openIds(), tree.openIds()]).toEqual([[], []]);
  const after = counts();
  // In order: one offering, 6 paid, one payment at the price of 6, one hero.
  expect(after.map((count, i) => count - before[i]!)).toEqual([1, 6, 1, 1]);
  await game.logInAgain();
  // The login loads the counts afresh, so the server must have counted the same.
  expect(counts()).toEqual(after);
});

test('on the last day of a hero activity a login brings a reminder, until the player has heard enough', async () => {
  const game = await enterGame({ greeted: true });
  /** Other pop-ups may greet the player before the reminder. */
  const isReminded = async (): Promise<boolean> => {
    // A page that was just loaded knows no runs at the login.
    getInstance('AllActivityService').activityArr = [];
    await game.logInAgain();
    for (let greetings = 0; greetings < 4; greetings++) {
      await game.passTime(2000);
      // Returns before anything is closed, so that the reminder stays open for the taps that
      // follow.
      if (game.texts().includes('前往活动')) return true;
      if (getInstance('ViewControl').smallPanel.numChildren) await game.closePopUp();
    }
    return false;
  };
  await game.passTime(3 * DAY);
  expect(await isReminded()).toBe(false);
  await game.passTime(DAY);
  expect(await isReminded()).toBe(true);
  // Has to come before the button that leaves the pop-up, as the last login checks that the choice
  // is kept.
  await game.tap('今日不再提示');
  await game.tap('前往活动');
  await game.sees('第1轮');
  expect(await isReminded()).toBe(false);
});
