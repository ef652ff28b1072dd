/*
 * Runs the mount services, their screens and the walking figures against a simulated game. A test
 * enters a fresh game, taps labels or calls a service, and waits with settle until the replies
 * have been handled. It then compares the requests that were sent, picked by command number, with
 * the state the models ended in. The check of the walkers needs no game, because a Walker takes
 * its random source and its bounds as arguments.
 */
import { expect, test } from 'vitest';
import { stable } from '../../../../standin/areas/collection/stable.ts';
import { coverWindow } from '../../../../test/support/activities.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { MINUTE } from '../../../core/calendar.ts';
import { getInstance, makeView } from '../../../core/registry.ts';
import { getBloodProp } from './bloods.ts';
import { getGroups } from './tables.ts';
import { EDGES, Walker } from './Walker.ts';

const mounts = () => getInstance('MountService');
const skins = () => getInstance('MountSkinService');
const playerPower = () => getInstance('PowerUtil').getPlayerPower();
const [COMPOSE, FEED, BLOOD, STAGE, TYPE_LEVEL] = [30903, 30904, 30906, 30907, 30908] as const;

test('one key feeds the levels that can be paid; they and a star count in the power', async () => {
  const game = await enterGame({ has: '2701:5:86' });
  await game.open('MountControl');
  const before = playerPower();
  await game.tap('一键喂养');
  await game.tap('确定');
  // Of the 86 held, 29 remain, so the two levels cost 57 together. They travel as one request with
  // num 2, not as two requests.
  expect([game.asked(FEED), game.holds('2701:5')]).toEqual([[{ mountId: 1, num: 2 }], 29]);
  const fed = playerPower();
  expect(fed).toBeGreaterThan(before);
  mounts().upStar(mounts().getById(1)!);
  await game.settle();
  expect(playerPower()).toBeGreaterThan(fed);
});

test('a reply reaches the mount although the list was replaced meanwhile, and no feed is for nothing', async () => {
  const game = await enterGame();
  // This model is taken before getMsg, so it can be out of date when the reply arrives. The level
  // is therefore read through a new getById at the end.
  const stale = mounts().getById(1)!;
  mounts().getMsg();
  // A count of 0 must send nothing. Only the next call asks, which gives one request and takes the
  // mount from level 24 to 25.
  mounts().upLv(stale, 0);
  mounts().upLv(stale);
  await game.settle();
  expect([game.asked(FEED).length, mounts().getById(1)!.mountLv]).toEqual([1, 25]);
});

test.each([
  [false, 15],
  [true, 19],
])("a mount's tip tells its first skill, or with all stars its last one", async (isMax, percent) => {
  const game = await enterGame();
  const tip = makeView('TipMountUI', isMax, { hxId: 1, mountId: 1, isS: false });
  getInstance('ViewControl').addSmallPanel(tip);
  await game.settle();
  expect(tip.skillConfig?.text).toContain(`提升${percent}%`);
});

test('a refused feed shows the words of the server and changes nothing', async () => {
  const game = await enterGame();
  // The refusal is set up before upLv because it applies to the next feed request. The level then
  // has to stay at its starting 24.
  game.refuseNext(FEED, '坐骑吃饱了');
  mounts().upLv(mounts().getById(1)!);
  await game.sees('坐骑吃饱了');
  expect(mounts().getById(1)!.mountLv).toBe(24);
});

test('a blood opens when those before it are complete, and then gives its talents', async () => {
  const game = await enterGame();
  // Blood 15 is turned down on the client: the words appear, and the list of requests below holds
  // blood 13 alone.
  mounts().upBlood(1, 15);
  await game.sees('前置血脉圆满后才能培养');
  expect(mounts().upBloodRed(1)).toBe(true);
  mounts().upBlood(1, 13);
  await game.settle();
  expect(game.asked(BLOOD)).toEqual([{ mountId: 1, bloodId: 13 }]);
  // The two calls pin the threshold from both sides: 2 still gives 0 percent of attack, and 3
  // gives 5.
  expect([getBloodProp(13, 2, true).atkPercent, getBloodProp(13, 3, true).atkPercent]).toEqual([0, 5]);
  expect(mounts().getById(1)!.talentIds).toContain(27103);
});

test('a type waits at the level that the stage asks, and the stage for all types', async () => {
  const game = await enterGame();
  const tiger = mounts().getById(2)!;
  // Neither call may send anything yet: type 2 already stands at the level the stage asks for, and
  // the stage still waits for type 1.
  mounts().upHXLv(tiger, 2);
  mounts().upHX(tiger);
  await game.settle();
  expect([game.asked(TYPE_LEVEL), game.asked(STAGE)]).toEqual([[], []]);
  mounts().upHXLv(tiger, 1);
  await game.settle();
  mounts().upHX(tiger);
  await game.settle();
  // After the new stage type 2 still has level 5, but its limit is now 10, so the same upHXLv that
  // was held back above goes through.
  expect([tiger.getHxShow().name, tiger.getHxLv(2)]).toEqual(['镇岳白虎', { lv: 5, maxLv: 10, lvNext: 10 }]);
  mounts().upHXLv(tiger, 2);
  await game.settle();
  await game.show(makeView('MountHXPreview', tiger.mountId));
  await game.sees('(6/5)');
  // Level 4 lies in the group 1-5. Level 5 has completed that group and moves on to 6-10. Level 10
  // is the top of the chain, so it shows 5-10 instead of a group 11-15 that has no rows.
  expect([4, 5, 10].map((lv) => Object.values(getGroups(lv, 2, 1)).join('-'))).toEqual(['1-5', '6-10', '5-10']);
});

test('one key composes what is not owned yet; the ridden mount is listed first, then those that can be made', async () => {
  const game = await enterGame({ has: '1:12:80' });
  expect(
    mounts()
      .getShow()
      .map(({ id }) => id),
  ).toEqual([1, 4, 2, 3, 5]);
  // The second call comes after the reply, when mount 4 is already owned. That is why only one
  // request is expected from two calls.
  mounts().compound('', true);
  await game.settle();
  mounts().compound('', true);
  mounts().ride(4);
  await game.settle();
  // The ride is read after a new login, so it must have reached the server and not just the local
  // model.
  await game.logInAgain();
  expect([game.asked(COMPOSE), mounts().getMountRideId()?.mountId]).toEqual([[{ mountId: '4' }], 4]);
});

test('an activated skin raises every mount at once, and dresses only the ridden one', async () => {
  const game = await enterGame();
  const before = mounts().getById(3)!.prop.hp;
  await game.open('MountSkinService');
  await game.tap('激活');
  await game.tap('幻化');
  // Mount 3 is not the one being ridden, so its 300 extra health shows that the bonus does not
  // depend on wearing the skin.
  expect(mounts().getById(3)!.prop.hp).toBe(before + 300);
  expect([1, 2].map((id) => mounts().getById(id)!.getHxShow(true).name)).toEqual(['玄冥墨虎', '啸风虎']);
});

test('who comes back from another window finds the skin that he looked at', async () => {
  const game = await enterGame();
  await game.open('MountSkinService');
  await game.tap('x_rightBtn');
  const chosen = skins().nowSelectId;
  // Covering the window makes the view initialise again, which sorts the skins anew. The selection
  // has to survive that.
  await coverWindow(game);
  expect(skins().nowSelectId).toBe(chosen);
});

// The second value shifts the skin's end from the player's present time. One minute in the past
// gives 0 worn from the start. One minute ahead gives 1, until the two minutes passed below go
// beyond the end.
test.each([
  ['before the login', -MINUTE, 0],
  ['while it is worn', MINUTE, 1],
])('a skin that runs out %s is neither worn nor counted', async (_when, left, wornAtFirst) => {
  const game = await enterGame({
    prepare: (player) => void Object.assign(stable(player), { skins: [{ id: 1, num: player.now + left }], worn: 1 }),
  });
  expect(skins().getNowWear()).toBe(wornAtFirst);
  await game.passTime(2 * MINUTE);
  expect([skins().getNowWear(), skins().skinArr, mounts().getById(3)!.prop.hp]).toEqual([0, [], 270]);
});

test('mounts in the park stay inside it, and turn away from each other', () => {
  // Fixed random sources make the first step repeatable. The walkers begin near each other, and
  // the left one must turn left (-1) and the right one right (1).
  const walkers = [new Walker(100, 0, () => 0.9), new Walker(290, 50, () => 0.1)];
  for (const it of walkers) it.step(walkers, 300);
  expect(walkers.map(({ dir }) => dir[0])).toEqual([-1, 1]);
  for (let frame = 0; frame < 20_000; frame++) {
    for (const it of walkers) it.step(walkers, 300);
    // One unit of overshoot is tolerated on each side. The lower bound 301 belongs to the 300 that
    // is passed to step.
    if (walkers.some(({ x, y }) => x < EDGES.left - 1 || x > EDGES.right + 1 || y < -1 || y > 301))
      expect.fail('outside');
  }
});

test('an empty park leads to the summon of mounts', async () => {
  // This beginner owns no mounts, which is what makes the park show its invitation to the summon.
  const game = await enterGame({ as: 'beginner', level: 40 });
  await game.open('MountParkControl');
  await game.tap('去招募');
  await game.view('RecruitMountUI');
});
