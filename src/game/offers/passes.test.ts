import { expect, test } from 'vitest';
import { enterGame, type Game } from '../../../test/support/enterGame.ts';
import { getInstance } from '../../core/registry.ts';
import { ActivityCMD } from '../../ui/activity/ActivityCMD.ts';

/** Without vouchers the channel is paid, which in tests happens at once. */
const NO_VOUCHERS = { has: '1698:5:0#1:1:400' };

async function open(game: Game, activityId: number): Promise<void> {
  getInstance('ActivityControl').openByAcitvityId(activityId);
  await game.settle();
}
async function gain(game: Game, button: string): Promise<void> {
  await game.tap(button);
  await game.sees('恭喜获得');
  await game.closePopUp();
}

test('the daily pass: claiming all, the advanced tier with its points, and buying points', async () => {
  const game = await enterGame(NO_VOUCHERS);
  const service = getInstance('UnifyWarMakesService');
  await open(game, ActivityCMD.DAILY_WAR);
  await gain(game, '一键领取');
  expect([service.redHandler(), service.exp]).toEqual([false, 480]);
  await game.tap('解锁战令');
  await gain(game, '68元');
  await game.seesNo('立即领取');
  expect([service.exp, service.pass.rules.isBought(), service.redHandler()]).toEqual([630, true, true]);
});
