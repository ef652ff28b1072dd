/*
 * Plays the codex as a player would, with taps on names and nodes, and asks the services directly
 * where the screen doesn't tell enough. Each test enters a game of its own, so no unlock or claim
 * carries over to the next. The expected ids and amounts come from the game's tables and must
 * follow them when they change.
 */
import { expect, test } from 'vitest';
import { grant } from '../../../../standin/area.ts';
import { enterGame } from '../../../../test/support/enterGame.ts';
import { DAY } from '../../../core/calendar.ts';
import { getInstance } from '../../../core/registry.ts';
import { MaterilDataManager, SILENT } from '../../bag/gains/MaterilDataManager.ts';
import { itemType } from '../../bag/items/itemType.ts';
import { FightCMD } from '../../battle/FightCMD.ts';
import { goTo, isWaitingAt } from '../../city/places.ts';
import { openHeroPage } from './controls.ts';

const codex = () => getInstance('AtlasService');
/**
 * Class 0 lets heroes of all classes through.
 */
const listed = (quality: number) =>
  codex()
    .getHeroByClasses(0, quality)
    .map(({ id }) => id);

test('the board opens at the first unread story, whose award is paid once', async () => {
  const game = await enterGame();
  const ingots = game.holds('1:1');
  goTo('codex');
  await game.tap('云中君');
  await game.tap('tabAtlasStoryControl');
  await game.tap('领取');
  await game.sees('恭喜获得');
  expect(game.holds('1:1')).toBe(ingots + 40);

  await game.logInAgain();
  // After a new login the claim has to come from what the server kept, not from the reply to the
  // tap. Hero 202 shows that one claim doesn't settle the others.
  expect([106, 202].map((id) => codex().getStoryRed(id))).toEqual([false, true]);
});

test('a locked story pays nothing, and a hero without a story has no red dot', async () => {
  const game = await enterGame();
  codex().receive(506);
  await game.sees('获得该英雄后才能领取');
  // receive stops at the tip for a locked hero, so the request never leaves.
  expect(game.asked(30119)).toHaveLength(0);

  // Now the hero is unlocked and unclaimed, so only the missing entry can keep the dot away.
  codex().newHeroAdd(999);
  expect(codex().getStoryRed(999)).toBe(false);
});

test('heroes are listed from their day on or once obtained, the obtained ones first', async () => {
  await enterGame({ as: 'beginner' });
  expect(listed(5)).not.toContain(506);
  // The order matters too: ownedFirst moves the unlocked heroes forward and keeps the table's
  // order within both groups.
  expect(listed(3)).toEqual([101, 203, 104, 306, 402, 505]);
  expect(isWaitingAt('codex')).toBe(false);

  // Unlocking lists a hero at once, whatever day the table asks for.
  for (const id of [506, 501]) codex().newHeroAdd(id);
  expect(listed(5)[0]).toBe(506);
  expect(listed(3)).toContain(501);
});

test('the open board follows the support level and the day', async () => {
  const game = await enterGame({ as: 'beginner', level: 45, has: '2730:5:5#2:1:10000' });
  goTo('codex');
  await game.tap('x_supportBtn');
  await game.tap('x_upBtn');
  await game.seesNo('x_supportBtnRed');

  const skinsOf = (classes: number) =>
    getInstance('AtlasSkinService')
      .getHeroByClasses(classes, 2)
      .map(({ id }) => id);
  // These ids are the ones the board last showed, so they change only if the open screen itself is
  // drawn again. At midnight ATLAS_MSG is what prompts that.
  expect(codex().browsing.ids).not.toContain(506);
  expect(skinsOf(2)).toEqual([2002]);
  await game.passTime(2 * DAY);
  expect(codex().browsing.ids).toContain(506);
  expect(skinsOf(2)).toEqual([2002, 2006]);
});

test('the arrows follow the class filter, round its ends, and refuse a hasty second step', async () => {
  const game = await enterGame();
  goTo('codex');
  await game.tap('x_class4');
  await game.tap('洛水仙');
  await game.tap('x_leftBtn');
  await game.sees('采药仙');

  // Exactly the pause that step asks for: it refuses only less than 500 ms. The two calls below
  // come at nearly the same moment, so the second is refused and the choice moves once.
  await game.passTime(500);
  expect([codex().browsing.step(1), codex().browsing.step(1)]).toEqual([true, false]);
  expect(codex().heroId).toBe(102);
});

test('the viewer hands its zoom back to the story', async () => {
  const game = await enterGame();
  openHeroPage(102);
  await game.tap('tabAtlasStoryControl');
  await game.tap('x_atlasScaleyincang');
  await game.tap('x_atlasScaleAdd');
  // The same name is tapped twice: in the story it opens the viewer, in the viewer it closes it.
  // Closing sends the pose back.
  await game.tap('x_atlasScaleyincang');
  expect((await game.view('AtlasStory')).x_heroBox.scaleX).toBe(1.02);
});

test('a demonstration closes the codex, plays to its end, and leads back to where the player was', async () => {
  const game = await enterGame();
  // Asks for the view each time, because the demonstration closes the window and a node kept from
  // before could be stale.
  const place = async () => [(await game.view('AtlasUi')).x_heroPanel.vScrollBar.value, codex().browsing.ids];
  await game.open('AtlasUiControl');
  await game.tap('x_class2');
  (await game.view('AtlasUi')).x_heroPanel.vScrollBar.value = 90;
  const left = await place();
  openHeroPage(105);
  await game.tap('x_play');
  const fight = getInstance('FightControl').getFightService(FightCMD.ATLAS);
  // No selected control means that no codex window is left open during the fight.
  expect([fight.isFighting, getInstance('PanelControl').selectControl?.uiView]).toEqual([true, undefined]);
  fight.isAuto = true;
  await game.until(() => !fight.isFighting, 'The fight never ends', 600_000);
  await game.closePopUp();
  await game.view('AtlasDetails');
  // The hero's page comes back first; closing it uncovers the board.
  getInstance('PanelControl').selectControl?.cost();
  expect(await place()).toEqual(left);
});

test('a skin that is activated makes every hero stronger', async () => {
  const game = await enterGame();
  const other = () => getInstance('HeroService').getHeroDataById1(204)!;
  const before = other().hp;
  // Some skins are active from the start, so the sum isn't zero before the new one is added.
  expect(getInstance('AtlasSkinService').getAtt()).toMatchObject({ hp: 350, atk: 30, def: 10, crit: 0 });

  getInstance('HeroSkinService').openSkin(2001);
  await game.settle();
  expect(other().hp).toBeGreaterThanOrEqual(before + 300);
  const grade = getInstance('AtlasSkinService').getHeroByClasses(0, 2);
  // Skin 2001 now leads, as activated skins come first.
  expect(grade.map(({ id }) => id)).toEqual([2001, 2002, 2005, 2006]);
});

test('a tap on its name chooses a relic, whose fragments are counted anew when some are gained', async () => {
  const game = await enterGame();
  await game.open('ArtifactAtlasControl');
  const { x_fragments: words, x_list: list } = await game.view('ArtifactAtlas');
  await game.tap('x_name', { nth: 1, within: list });
  // nth counts from 0, so it matches rows[1].
  expect(getInstance('ArtifactAtlasService').artifact).toBe(getInstance('ArtifactAtlasService').rows[1]);
  const before = words.text;
  const id = getInstance('ArtifactAtlasService').artifact?.id ?? 0;
  // The screen stays open, so its label has to change by itself when the shard arrives.
  MaterilDataManager.add(grant(game.player, `${id}:${itemType.relicShard}:1`), 0, SILENT);
  expect(words.text).not.toBe(before);
});
