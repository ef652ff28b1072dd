/*
 * Plays the machine pass through its days, its purchase and its new beginning, and checks which
 * rows can be claimed, what the page says and which requests were sent. The tests move the clock
 * themselves. By default the player enters on day 6 with rows 1 to 3 already claimed, and the
 * expected numbers start from there.
 */
import { expect, test } from 'vitest';
import { openActivity } from '../../../../test/support/activities.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { riseTo } from '../../../../test/support/riseTo.ts';
import { DAY } from '../../../core/calendar.ts';
import { getInstance2, makeView } from '../../../core/registry.ts';
import { ActivityCMD } from '../../../ui/activity/ActivityCMD.ts';

const STATE = 200553;
const CLAIM = 200554;
const RESET = 200555;
const machinePass = () => getInstance2('ApplianceMakesService');
const claimable = () =>
  machinePass()
    .pass.claimable()
    .map(({ id }) => id);

test('days make the rows of the pass claimable, and after the last one it begins anew', async () => {
  const game = await enterGame();
  expect([machinePass().addPlan, claimable(), machinePass().redAll()]).toEqual([6, [4, 5, 6], true]);
  await openActivity(game, ActivityCMD.APPLIANCE_MAKES);
  await game.sees('战令进度：6/14天');
  await game.tap('领取');
  await game.sees('恭喜获得');
  expect([game.asked(CLAIM), claimable()]).toEqual([[{ awardId: 4 }], [5, 6]]);
  await game.closePopUp();
  await game.passTime(DAY);
  await game.sees('战令进度：7/14天');
  expect(claimable()).toEqual([5, 6, 7]);
  // From day 7 this would be day 15, one past the last, so the pass is at day 1 again.
  await game.passTime(8 * DAY);
  await game.sees('战令进度：1/14天');
  expect(claimable()).toEqual([1]);
});

test('a buyer also gets the advanced awards, and may begin anew once nothing is left', async () => {
  const game = await enterGame({ has: '1698:5:0' });
  const claimAll = async () => {
    // The list is taken once, before the first claim, and each claim is answered before the next
    // is sent.
    for (const row of machinePass().pass.claimable()) {
      machinePass().pass.claim(row);
      await game.settle();
    }
    await game.closePopUp();
  };
  await openActivity(game, ActivityCMD.APPLIANCE_MAKES);
  // Day 6 plus 8 is day 14: the last day, but not yet past it.
  await game.passTime(8 * DAY);
  await claimAll();
  await game.tap('解锁战令');
  await game.tap('98元');
  await game.seesNo('立即领取');
  // All common awards are claimed, but the purchase adds an advanced one to each of the 14 rows,
  // and these block the new beginning.
  expect([claimable().length, machinePass().mayReset()]).toEqual([14, false]);
  await claimAll();
  await game.tap('重置');
  await game.tap('确定');
  await game.sees('战令进度：1/14天');
  expect(game.asked(RESET)).toHaveLength(1);
  expect([claimable(), machinePass().pass.rules.isBought()]).toEqual([[1], false]);
});

test('an offer that stays open over midnight also lists what the new day brings', async () => {
  const game = await enterGame();
  await game.show(makeView('ApplianceMakesBuy'));
  const { offer } = await game.view('ApplianceMakesBuy');
  const listed = () => offer.now.icons.map(({ prop }) => prop?.getStr()).join('#');
  const before = listed();
  await game.passTime(DAY);
  expect(machinePass().addPlan).toBe(7);
  await game.until(() => listed() !== before, 'The new day is missing');
});

test('who reaches the machines in mid-session sees that awards of their pass wait', async () => {
  const game = await enterGame({ level: 64 });
  // At level 64 the machines are still closed, so the state isn't requested until level 65.
  expect(game.asked(STATE)).toEqual([]);
  await riseTo(game, 65);
  expect([game.asked(STATE).length, machinePass().redAll()]).toEqual([1, true]);
});
