/*
 * Plays through the life of a skin: activating, wearing, running out, and how the screen shows it.
 * The tests enter a game, drive it by taps, service calls, pushed messages or shifted time, and
 * then read the services or the texts on the screen. They rely on the heroes 102 and 202 and on
 * the skins 2001 to 2004 with their configured costs and values.
 */
import { expect, test, vi } from 'vitest';
import { DAY, grant, HOUR } from '../../../../standin/area.ts';
import { coverWindow } from '../../../../test/support/activities.ts';
import { enterGame, reloadPage } from '../../../../test/support/enterGame.ts';
import { getInstance, getInstance2 } from '../../../core/registry.ts';
import { Table } from '../../../core/Table.ts';
import { MaterilDataManager } from '../../bag/gains/MaterilDataManager.ts';
import { USEIngotMsg } from '../../bag/gains/USEIngotMsg.ts';
import { totalsOf } from './skinTexts.ts';

test('a skin adds its attributes once it is activated, and is worn with a second tap', async () => {
  const game = await enterGame();
  const hero = getInstance('HeroService').getHeroDataById1(102)!;
  const before = hero.power;
  getInstance('HeroService').setSelectHeroId(102);
  getInstance('HeroSkinService').openFor({ isAtlas: false, firstShowSkin: 2001 });
  await game.tap('激活');
  // Activation alone raises the power and uses up the item, while the hero still wears his own
  // look.
  expect([hero.power > before, hero.skinId, game.holds('90011:5')]).toEqual([true, 0, 0]);
  await game.tap('穿戴');
  expect(hero.skinId).toBe(2001);
  // His own look counts on both sides: one plus one activated, of one plus two skins.
  await game.sees('拥有：2/3');
});

test('a skin can be activated from the codex, too', async () => {
  const game = await enterGame();
  getInstance('AtlasService').heroId = 102;
  getInstance('HeroSkinService').openFor({ isAtlas: true, firstShowSkin: 2001 });
  await game.tap('激活');
  // The codex leaves his own look out, so the same activation gives 1/2 here.
  await game.sees('拥有：1/2');
  // With the skin active there is nothing left to activate, and the codex offers no wearing.
  await game.seesNo('x_wearBtn');
});

test('when its time is over a skin is locked again, and its attributes go, also after a second login', async () => {
  const game = await enterGame();
  const warn = vi.spyOn(console, 'warn');
  await game.logInAgain();
  // A second login delivers the skins again. The service removes its timer before adding it anew,
  // and no warning may name the service.
  expect(warn).not.toHaveBeenCalledWith(expect.anything(), getInstance('HeroSkinService'));
  warn.mockRestore();
  // One second takes the rest below three full days, so the text starts with 2 days and 23 hours.
  await game.passTime(1000);
  const hero = getInstance('HeroService').getHeroDataById1(202)!;
  const before = hero.power;
  getInstance('HeroService').setSelectHeroId(202);
  getInstance('HeroSkinService').openFor({ isAtlas: false, firstShowSkin: 2004 });
  await game.sees(/^2天23小时/);
  await game.passTime(3 * HOUR);
  await game.sees(/^2天20小时/);
  await game.passTime(3 * DAY + 2000);
  expect(getInstance('HeroSkinService').getIsActiv(2004)).toBe(false);
  expect(hero.power).toBeLessThan(before);
});

test('a skin that ended while the player was away is locked', async () => {
  const game = await enterGame();
  // The index sets the end: 2002 gets 0 and has none, 2001 ended an hour ago, and 2004 has an hour
  // left.
  const heroSkinMessage = [2002, 2001, 2004].map((id, i) => ({ id, num: i && game.player.now + (i * 2 - 3) * HOUR }));
  game.player.push(1000275, { heroSkinMessage });
  await game.settle();
  expect([2001, 2002, 2004].filter((id) => getInstance('HeroSkinService').getIsActiv(id))).toEqual([2002, 2004]);
});

test('a worn skin that ended while the player was away is off after the login', async () => {
  const game = await enterGame();
  const skin = () => getInstance('HeroService').getHeroDataById1(202)?.skinId;
  getInstance('HeroService').setSelectHeroId(202);
  getInstance('HeroSkinService').dressSkin(2004);
  await game.settle();
  await reloadPage(game);
  // The first reload shows that a worn skin stays on while its time lasts.
  expect(skin()).toBe(2004);
  // Moves the clock past the end of the skin before the page loads again.
  vi.setSystemTime(Date.now() + 3 * DAY);
  await reloadPage(game);
  expect(skin()).toBe(0);
});

test('who comes back from another window finds the skin that he looked at', async () => {
  const game = await enterGame();
  getInstance('HeroService').setSelectHeroId(102);
  getInstance('HeroSkinService').openFor({ isAtlas: false });
  await game.view('HeroSkinUi');
  // Not the skin that he wears, so a fallback to the worn one after the return would be noticed.
  getInstance('HeroSkinService').selectSkin(2003);
  await coverWindow(game);
  expect(getInstance('HeroSkinService').getSkinId()).toBe(2003);
});

test('flat values and percentages are summed apart', async () => {
  await enterGame();
  // The first column reads hp and def as points, then hp, def and crit as percentages; the second
  // does the same for atk, sp and icrit.
  expect(totalsOf(Table.findArrByObj('heroSkinConfig', { heroId: 102 }))).toEqual({
    attNum1: '1500\n0\n\n6%\n4%\n0%',
    attNum2: '180\n0\n\n0%\n0%\n3%',
  });
});

test('the skin of a hero whom the player lacks can be looked at, and its dot follows the bag', async () => {
  const game = await enterGame({ as: 'beginner', level: 80 });
  const [good] = Table.findArrByObj('skinStoreConfig', { skinId: 2001 });
  const look = (skinId: number) => getInstance2('FashionShopService').lookAt({ ...good!, skinId });
  // Skin 0 belongs to no hero, so no screen may open.
  look(0);
  expect(getInstance('PanelControl').selectControl, 'shown for a skin of nobody').toBeUndefined();
  look(2001);
  await game.sees('拥有：1/3');
  // The other screens of heroes go on with one of his own.
  expect(getInstance('HeroService').getHeroDataById()).not.toBeNull();
  await game.seesNo('x_wearBtnRed');
  // One of the item that the skin costs is enough to bring up the dot.
  MaterilDataManager.add(grant(game.player, '90011:5:1'), USEIngotMsg.HERO_COMPOUND_ADD);
  await game.closePopUp();
  await game.sees('x_wearBtnRed');
  await game.tap('激活');
  // The price can be paid now, so openSkin gets as far as its check for the hero and stops there
  // without a request.
  await game.sees('尚未拥有该英雄');
  // The hero has on his own look already, so there is nothing to put on.
  getInstance('HeroSkinService').selectSkin(0);
  await game.tap('x_wearBtn');
  expect(game.asked(30116)).toEqual([]);
});
