/*
 * Tests war souls through a running game against a simulated server. Each test enters a fresh
 * game, acts through the service or by tapping, and then checks both the requests that were sent
 * and the state that the replies left behind. The models are live objects that replies change in
 * place, so values needed for a comparison are copied out before the action.
 */
import { expect, test } from 'vitest';
import { grant } from '../../../../standin/area.ts';
import { souls as served } from '../../../../standin/areas/growth/souls.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { getInstance, makeView } from '../../../core/registry.ts';

const souls = () => getInstance('SoulService');
const hero = (id: number) => getInstance('HeroService').getHeroDataById1(id)!;
const [LEVEL_UP, WEAR, ONE_KEY, RECYCLE] = [201940, 201942, 201943, 201946] as const;

test('one key fills the open slots with the best free souls, one of each group, and then takes them off', async () => {
  const game = await enterGame();
  getInstance('HeroService').setSelectHeroId(206);
  await game.open('SoulService');
  // Read before the first tap, because it is compared twice: the power must rise with the souls
  // on, and return to exactly this number once they are off.
  const before = hero(206).power;
  await game.tap('x_wearBtn');
  // Slots 4 and 8 are closed at level 140. Another hero wears souls 1 and 2.
  expect(game.asked(ONE_KEY)).toEqual([{ heroId: 206, dressMsg: expect.stringMatching(/^(\d+#){3}0#(\d+#){3}0$/) }]);
  const worn = souls().getArrByHero(hero(206));
  // Six different groups, so no group is worn twice.
  expect(worn.map((it) => it.getWear()).sort()).toEqual([1, 2, 3, 5, 6, 8]);
  expect([worn.some(({ id }) => id <= 2), hero(206).power > before]).toEqual([false, true]);
  // The same button now undresses, since the hero wears souls.
  await game.tap('x_wearBtn');
  expect([hero(206).getDressSoul(), hero(206).power]).toEqual([[], before]);
});

test('a soul is taken from another hero, and never joins one of its own group', async () => {
  const game = await enterGame();
  souls().soulWear(2, 5, 102, 0);
  await game.sees('不能同时穿戴同一类战魂');
  souls().soulWear(2, 3, 403, 0);
  await game.sees(/槽位尚未开启/);
  // Both refusals are decided before anything is sent, so the server was not asked at all.
  expect(game.asked(WEAR)).toEqual([]);

  // Soul 1 moves from hero 102 to hero 302 in one request, and hero 102 keeps soul 2.
  souls().soulWear(1, 1, 302, 102);
  await game.settle();
  expect([hero(102).getDressSoul(), hero(302).getDressSoul()]).toEqual([[2], [1]]);
  souls().soulRemove(302, 1);
  await game.settle();
  expect([hero(102).getDressSoul(), hero(302).getDressSoul()]).toEqual([[2], []]);
});

test('a level is asked for once, and a refusal is shown and can be tried again', async () => {
  const game = await enterGame();
  const soul = souls().getSoulBySoulId(1)!;
  game.refuseNext(LEVEL_UP, '服务器繁忙');
  souls().soulUpLv(soul);
  await game.sees('服务器繁忙');
  souls().soulUpLv(soul);
  souls().soulUpLv(soul);
  await game.settle();
  // Three calls make two requests: the refused one and the first retry. The third call comes
  // before the retry is answered, so it sends nothing and the soul gains a single level.
  expect([game.asked(LEVEL_UP).length, soul.lv]).toEqual([2, 7]);
});

test('a level whose answer is late is not paid for twice', async () => {
  const game = await enterGame();
  const soul = souls().getSoulBySoulId(1)!;
  const { lv } = soul;
  game.player.world.misbehave({ command: LEVEL_UP, mishap: 'lateReply' });
  souls().soulUpLv(soul);
  await game.passTime(11_000);
  // After 11 seconds the first answer is still awaited, so this call must not send a second
  // request. The answer then raises the level by one.
  souls().soulUpLv(soul);
  await game.passTime(2000);
  expect([game.asked(LEVEL_UP).length, soul.lv]).toEqual([1, lv + 1]);
});

test('recycling sends exactly the chosen free souls, also after a refusal', async () => {
  // Starts with none of this item, so the 20 counted at the end come from the two recycled souls
  // alone, 10 each.
  const game = await enterGame({ has: '2603:5:0' });
  game.refuseNext(RECYCLE, '服务器繁忙');
  souls().recovery([13]);
  await game.settle();
  // Soul 1 is worn and therefore left out: three ids give only two awards.
  expect(souls().recoveryAward([1, 12, 11])).toBe('2603:5:10#2603:5:10');
  souls().recovery([1, 12, 11]);
  await game.settle();
  // The refused request for 13 leaves nothing behind in the next one, which keeps the order of the
  // given ids.
  expect(game.asked(RECYCLE)).toEqual([{ userSoulIdList: '13' }, { userSoulIdList: '12:11' }]);
  expect([game.holds('2603:5'), game.holds('11:30')]).toEqual([20, 0]);
});

test('trained souls are recycled by quality only after a question', async () => {
  const game = await enterGame();
  const untrained = souls()
    .getRecoveryData()
    .filter((it) => !it.getIsUp());
  // Clears away the untrained souls first, so that only trained ones are left for the panel to ask
  // about.
  souls().recovery(untrained.map(({ id }) => id));
  await game.sees('恭喜获得');
  await game.closePopUp();
  const asked = game.asked(RECYCLE).length;
  await game.show(makeView('SoulQualityRecover'));
  await game.tap('x_okBtn');
  await game.sees('所选战魂已经培养过，确定要回收吗？');
  expect(game.asked(RECYCLE)).toHaveLength(asked);
  await game.tap('确定');
  await game.sees('恭喜获得');
  expect(souls().getRecoveryData()).toEqual([]);
});

test('a soul that comes while the player reads what recycling gives stays', async () => {
  const game = await enterGame();
  await game.show(makeView('SoulQualityRecover'));
  const listed = souls().getRecoveryData();
  grant(game.player, '2:30:1');
  // Waits until the granted soul has arrived; `false` keeps the wait going. It is recognised by
  // not being in the list taken before the grant.
  const [come] = await game.until(() => {
    const found = souls()
      .getRecoveryData()
      .filter((it) => !listed.includes(it));
    return found.length > 0 && found;
  });
  await game.tap('x_okBtn');
  expect(souls().getRecoveryData().length).toBeLessThan(listed.length);
  expect(souls().getSoulBySoulId(come!.id)).toBe(come);
});

test('the ticks of the bag are forgotten when its pop-up closes', async () => {
  const game = await enterGame();
  await game.show(makeView('SoulRecover'));
  await game.tap('x_box');
  expect(souls().recoverInfo).toHaveLength(1);
  await game.tap('取消');
  expect(souls().recoverInfo).toEqual([]);
});

test('souls that are won arrive once', async () => {
  const game = await enterGame({ as: 'beginner' });
  // The second entry repeats id 7 and the third has only two parts, so just the first one is kept.
  souls().addNewInfo({ soulStr: '7,1,0#7,2,0#8,3' });
  expect(souls().soulInfo.map(({ id, soulId }) => [id, soulId])).toEqual([[7, 1]]);
  await game.logInAgain();
  expect(souls().soulInfo).toEqual([]);
});

test('a soul that is won while the window is open shows that it could be worn', async () => {
  // Leaves the player two souls, so that the dot is absent until another one is granted.
  const game = await enterGame({ prepare: (player) => void served(player).owned.splice(2) });
  await game.open('SoulService');
  await game.seesNo('x_equipRed');
  grant(game.player, '2:30:1');
  await game.sees('x_equipRed');
});
