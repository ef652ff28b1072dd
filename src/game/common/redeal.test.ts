/*
 * Checks that a refresh whose answer got lost is not repeated blindly. The first test takes five
 * features through the same steps: the refresh reply is dropped, the reply to the look is held
 * back, and another refresh goes out only after the new goods have arrived. The second has the
 * server refuse the look, and there refreshing must become possible again.
 */
import { expect, test } from 'vitest';
import { DRAFT_RELAY } from '../../../standin/areas/activity/ids.ts';
import { relay } from '../../../standin/areas/battleevents/relay.ts';
import { enterGame } from '../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../core/registry.ts';
import { SocketControl } from '../../core/SocketControl.ts';

/**
 * Each helper looks its service up when called, so none is fetched before `enterGame` has run.
 */
const merchant = () => getInstance('MysteryStoreService');
const bounty = () => getInstance('BountyService');
const affairs = () => getInstance('GuildAffairService');
const hunt = () => getInstance('XunBaoService');
const spoils = () => getInstance2('TXBWService').booty;

test.each([
  ['the merchant’s goods', 30403, 30401, () => merchant().refresh(), () => merchant().getArr()],
  ['missions', 20902, 20901, () => bounty().refreshTipCall(), () => bounty().bountyArr],
  ['guild affairs', 31721, 31718, () => affairs().flush(), () => affairs().affairArr],
  ['a board of prizes', 33033, 33030, () => hunt().refresh(), () => hunt().board],
  ['spoils', 33561, 33560, () => spoils().rushBooty(DRAFT_RELAY), () => spoils().offer(DRAFT_RELAY)],
] as const)(
  'when the answer to a refresh of %s never comes, the next one waits until the player has seen them',
  async (_, refresh, look, act, shown) => {
    const game = await enterGame({
      has: '1:1:99999#4253:5:99',
      prepare: (player) => Object.assign(relay(player).run, { heroes: [10_206], spoils: [10_101, 10_103] }),
    });
    hunt().getMsg();
    await game.settle();
    const before = shown();
    game.player.world.misbehave({ command: refresh, frame: 'lose' });
    // Holding this answer back for 1000 ms leaves a gap in which the second `act()` must be turned
    // down; the 2000 ms below let the answer in.
    game.player.world.misbehave({ command: look, frame: 'delay', ms: 1000 });
    act();
    await game.until(() => !SocketControl.mayStillAnswer(refresh), 'It is never given up', 20_000);
    act();
    await game.sees(/^上次的请求还在处理中/);
    await game.passTime(2000);
    expect(game.asked(refresh)).toHaveLength(1);
    const after = shown();
    // The goods have changed though no answer to the refresh came, so a blind repeat would have
    // replaced goods the player never saw.
    expect(after).not.toEqual(before);
    act();
    await game.settle();
    expect(game.asked(refresh)).toHaveLength(2);
    await game.logInAgain();
  },
);

test('a server that does not tell what lies there keeps nobody from refreshing', async () => {
  const game = await enterGame({ has: '1:1:99999' });
  game.player.world.misbehave({ command: 20902, frame: 'lose' });
  for (let tries = 0; tries < 6; tries++) game.refuseNext(20901);
  bounty().refreshTipCall();
  await game.until(() => !SocketControl.mayStillAnswer(20902), 'It is never given up', 20_000);
  // This call must not send 20902 again, so the count stays at 1; the call after the wait makes it
  // 2.
  bounty().refreshTipCall();
  await game.passTime(6000);
  expect(game.asked(20902)).toHaveLength(1);
  bounty().refreshTipCall();
  await game.settle();
  expect(game.asked(20902)).toHaveLength(2);
  await game.logInAgain();
});
