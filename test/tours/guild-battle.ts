/*
 * Covers the battle while it's running, from looking around to an attack, and then steps back to
 * the season's page. The map has two sides, and one button switches between them, so the number of
 * taps on it decides where the next city is. Both series of pop-ups are opened from lists of
 * buttons and closed one by one.
 */
import { HOUR } from '../../standin/area.ts';
import { tour } from '../browser/tour.ts';
import { START } from '../support/start.ts';

/** The guild battle on its map: both sides, a won attack, the logs and rankings, and the season behind it. */
export default tour({ time: START + 2.5 * HOUR }, async (tourist) => {
  // The time is set two and a half hours past START, so the text awaited next speaks of the end of
  // the battle.
  await tourist.tap('x_buttleBtn');
  await tourist.sees(/后结束/);
  await tourist.picture('enemy');
  await tourist.tap('x_buffBtn');
  await tourist.picture('bonus');
  await tourist.tap('x_emenyBtn');
  await tourist.picture('own');
  await tourist.tap('x_city2', { nth: 1 });
  await tourist.picture('ownCity');
  await tourist.closePopUp();
  for (const [button, name] of [
    ['x_recordBtn', 'log'],
    ['x_fightAwardBtn', 'featsAwards'],
    ['x_fightRankBtn', 'feats'],
    ['x_awardBtn', 'noChests'],
  ] as const) {
    await tourist.tap(button);
    await tourist.picture(name);
    await tourist.closePopUp();
  }

  // The second tap on this button leads back from the own side to the enemy's. Without it, the
  // city tapped next would be one of the own.
  await tourist.tap('x_emenyBtn');
  await tourist.tap('x_city2', { nth: 1 });
  await tourist.picture('city');
  // The pattern allows for spaces between the two characters of the label, but for no other text
  // around them.
  await tourist.tap(/^进\s*攻$/);
  await tourist.tap('x_btnSave');
  await tourist.tap('AutoFight');
  await tourist.hurriesUntil('hitInfoBtn');
  await tourist.picture('result');
  await tourist.closePopUp();
  await tourist.sees('1/2');
  await tourist.picture('after');

  await tourist.back();
  await tourist.sees('开始挑战');
  await tourist.picture('season');
  for (const [button, name] of [
    ['x_rankBtn', 'guilds'],
    ['x_rankAward', 'gradeAwards'],
    ['x_lookBtn', 'matches'],
  ] as const) {
    await tourist.tap(button);
    await tourist.picture(name);
    await tourist.closePopUp();
  }
});
