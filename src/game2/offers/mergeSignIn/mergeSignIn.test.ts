/*
 * Plays the merge gifts through the open page: it claims the gifts of past days by tapping, then
 * lets a day pass and expects the next gift to become claimable.
 */
import { expect, test } from 'vitest';
import { DAY } from '../../../../standin/area.ts';
import { MERGE_SIGN_IN } from '../../../../standin/areas/activity/ids.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';

test('each day after the merge brings a gift, and past ones can still be claimed', async () => {
  const game = await enterGame();
  const service = getInstance2('ServerIntegrateSignService');
  getInstance('ActivityControl').openByAcitvityId(MERGE_SIGN_IN);
  await game.settle();
  expect(service.getGiftArr(1).map((gift) => service.stateOfGift(gift))).toEqual(['claimed', 'claimable', 'claimable']);
  const [fourth] = service.getGiftArr(2);
  // The day of the fourth gift hasn't come, so this must send nothing. The requests [2, 3] checked
  // below would otherwise hold its id too.
  service.claim(fourth!);
  for (const _ of [2, 3]) {
    // Checked before each tap, because the red dot has to stay until the last claimable gift is
    // taken.
    expect(service.redHandler()).toBe(true);
    await game.tap('领取');
    await game.sees('恭喜获得');
    await game.closePopUp();
  }
  // No cell of the open page offers a claim any more.
  expect(game.texts().map((it) => it.replaceAll(' ', ''))).not.toContain('领取');
  expect([game.asked(31874).map(({ awardId }) => awardId), service.redHandler()]).toEqual([[2, 3], false]);
  await game.passTime(DAY);
  expect([service.stateOfGift(fourth!), service.redHandler()]).toEqual(['claimable', true]);
});
