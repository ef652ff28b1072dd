/*
 * Follows two heroes: 摆渡人 is looked at, given a star and then levelled, and 山君 breaks through. The
 * star has to come before the levels, since the hero's page says at first that levelling goes on
 * after a star. The button x_upBtn serves several stages, and what it leads to depends on the hero
 * and on how far he has come.
 */
import { tour } from '../browser/tour.ts';

/** Looks at a hero, gives him a star and levels, and lets another break through. */
export default tour({}, async (tourist) => {
  await tourist.goTo('heroes');
  await tourist.tap('摆渡人');
  await tourist.sees('升星后可继续升级');
  await tourist.tap('x_attTipBtn');
  await tourist.picture('attributes');
  await tourist.closePopUp();
  await tourist.tap('x_tab2');
  await tourist.picture('skills');
  await tourist.tapAt(277, 800);
  // The tap before goes by position and names no target, so Lv.5 is the proof that it opened a
  // skill.
  await tourist.sees('Lv.5');
  await tourist.picture('skill');
  await tourist.tap('详情');
  await tourist.picture('terms');
  await tourist.closePopUp();
  await tourist.tapAt(610, 800);
  await tourist.picture('talents');
  await tourist.closePopUp();

  await tourist.tap('x_upBtn');
  // Here x_upBtn leads to the stars; after the star is gained the same name is tapped again to
  // raise the level.
  await tourist.sees('x_starBtn');
  await tourist.picture('stars');
  await tourist.tap('x_starTipBg');
  await tourist.picture('star-costs');
  await tourist.closePopUp();
  await tourist.tapAt(296, 880);
  await tourist.tap('x_autoBtn');
  await tourist.picture('materials');
  await tourist.tap('x_selectBtn');
  await tourist.tap('x_starBtn');
  await tourist.sees('x_attBox');
  await tourist.picture('star-gained');
  await tourist.closePopUp();

  await tourist.tap('tabHeroUpLvControl');
  await tourist.tap('x_tab1');
  await tourist.tap('x_upBtn');
  // The count depends on the hero's state at the start, so other starting values need another text
  // here.
  await tourist.sees('145/180');
  await tourist.picture('level');
  await tourist.back();

  await tourist.tap('山君');
  await tourist.tap('x_breachTip');
  await tourist.picture('caps');
  await tourist.tap('x_upBtn');
  await tourist.picture('breakthrough');
  await tourist.tap('x_breakBtn');
  await tourist.sees('x_attBox');
  await tourist.picture('broken-through');
});
