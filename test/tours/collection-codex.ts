/*
 * Covers the codex in three stretches, stories, skins with relics, and the guide, and then moves
 * to the heroes' own screen for comments and a demonstration fight. Going back after each detail
 * view matters, since the tabs tapped next belong to the screen below it.
 */
import { tour } from '../browser/tour.ts';

/** Claims a story, poses its hero, looks through skins and relics, reads the guide, and comments on a hero. */
export default tour({}, async (tourist) => {
  await tourist.goTo('codex');
  await tourist.picture('heroes');
  await tourist.tap('云中君');
  await tourist.picture('details');
  await tourist.tap('tabAtlasStoryControl');
  await tourist.sees(/龙王最小的儿子/);
  await tourist.picture('story');
  await tourist.gain('领取');
  await tourist.tap('x_atlasScaleyincang');
  // The first drag runs from one scale control to the other, and the second moves across the
  // middle of the screen, so the picture shows both changes.
  await tourist.drag('x_atlasScaleHua', 'x_atlasScaleAdd');
  await tourist.drag({ x: 360, y: 500 }, { x: 380, y: 800 });
  await tourist.picture('viewer');
  // The second tap on this control undoes the first, before the tour moves on to the next story.
  await tourist.tap('x_atlasScaleyincang');
  await tourist.tap('x_rightBtn');
  await tourist.picture('next-story');
  await tourist.back();

  await tourist.tap('tabAtlasSkinControl');
  await tourist.picture('skins');
  await tourist.tap('落日熔金');
  await tourist.picture('skin');
  await tourist.tap('tabAtlasSkinStoryControl');
  await tourist.picture('model');
  await tourist.back();
  await tourist.tap('tabArtifactAtlasControl');
  await tourist.picture('relics');

  await tourist.tap('tabAtlasUiControl');
  await tourist.tap('x_recommendBtn');
  await tourist.tap('x_Btn_1');
  await tourist.picture('line-ups');
  await tourist.tap('chapter1');
  await tourist.sees(/一路向前/);
  await tourist.picture('guide');
  await tourist.closePopUp();
  await tourist.back();

  await tourist.goTo('heroes');
  await tourist.tap('洛水仙');
  await tourist.tap('x_reviewHero');
  await tourist.tap('x_zanBtn');
  await tourist.picture('comments');
  await tourist.type('x_input', '第一治疗，没有之一');
  await tourist.tap('发送');
  // The count includes the comment just sent, so 13 rests on twelve being there before.
  await tourist.sees('评论数：13');
  await tourist.picture('posted');
  await tourist.tap('x_closeBtn');
  await tourist.tap('tabOwnHeroStoryControl');
  await tourist.picture('own-story');
  await tourist.tap('x_play');
  await tourist.sees('AutoFight');
  await tourist.picture('demonstration');
});
