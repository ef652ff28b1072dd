/** State that a screen asks for only once is asked for again when it may have changed unseen. */
import { expect, test } from 'vitest';
import { getInstance, getInstance2 } from '../src/core/registry.ts';
import { shopOf } from '../src/game/shop/hub/shops.ts';
import { setType } from '../src/game2/crossarena/sixring/teams.ts';
import type { Requests } from '../src/schema/types.ts';
import { BOSS_CHALLENGE, LEVEL_SPRINT } from '../standin/areas/activity/ids.ts';
import { DAY } from '../standin/server/clock.ts';
import { enterGame } from './support/enterGame.ts';

/** What screens call to ask for their state, by the command that is sent at the first call. */
const questions: Partial<Record<keyof Requests, () => void>> = {
  30122: () => getInstance('HeroService').getDefendMsg(),
  31019: () => getInstance('ApplianceZhaoMuService').getMsg(),
  31306: () => getInstance('ShopService').getMsg(shopOf({ type: 2, id: 1 })!),
  31805: () => getInstance('ActivityControl').openByAcitvityId(LEVEL_SPRINT),
  31937: () => getInstance2('ChallengeTrialService').getMsg(BOSS_CHALLENGE),
  33041: () => getInstance2('LittleMaidService').getTransMsg(),
  33543: () => getInstance('HeroMemoryFightService').getPastSaveMsg(),
  40010: () => getInstance2('LDLTFightService').load(setType.attack),
  201936: () => getInstance('AsgardIndianaServiceShop').load(() => {}),
};
const commands = Object.keys(questions).map(Number) as (keyof Requests)[];

test('a new login, a midnight and a lost reply put answers out of date', async () => {
  const game = await enterGame();
  const counts = () => commands.map((command) => game.asked(command).length);
  /** Runs `happen`, makes all the calls again, and returns the commands that were sent meanwhile. */
  const sentAfter = async (happen?: () => Promise<void>) => {
    const before = counts();
    await happen?.();
    for (const command of commands) {
      questions[command]!();
      await game.settle();
      getInstance('ViewControl').removeSmallPanel();
    }
    return commands.filter((_, i) => counts()[i]! > before[i]!);
  };
  await sentAfter();
  expect(await sentAfter()).toEqual([]);
  expect(await sentAfter(() => game.logInAgain())).toEqual(commands);
  expect(await sentAfter(() => game.passFrame(DAY))).toEqual(commands);
  const loseReply = async () => {
    game.loseNext(21202);
    getInstance('FriendService').targetUser(200_001);
    await game.passTime(12_000);
  };
  expect(await sentAfter(loseReply)).toEqual(commands);
});
