/*
 * Sets up the player's progress and heroes first, then plays through the game's own buttons from
 * the map to the boss fight and on to the next chapter.
 */
import { adventure } from '../../standin/areas/adventure/progress.ts';
import { heroesOf } from '../../standin/areas/hero/roster.ts';
import { tour } from '../browser/tour.ts';

const FIRST_BOSS = 10;

/** A beginner beats the first boss, and walks through the gate of the second chapter. */
export default tour(
  {
    as: 'beginner',
    level: 10,
    prepare(player) {
      adventure(player).checkpoint = FIRST_BOSS;
      // Raises every hero the beginner owns, since the tour can go on only after a victory.
      for (const hero of heroesOf(player)) Object.assign(hero, { heroLv: 100, heroBreak: 5 });
    },
  },
  async (tourist) => {
    await tourist.tap('adventureBtn');
    await tourist.sees('挑战首领');
    await tourist.picture('map');
    await tourist.tap('挑战首领');
    await tourist.tap('一键上阵');
    await tourist.picture('lineup');
    await tourist.tap('guide003');
    await tourist.sees('首领来袭');
    await tourist.picture('boss');
    await tourist.closePopUp();
    await tourist.tap('AutoFight');
    await tourist.hurriesUntil('战斗胜利');
    await tourist.tap('确定');
    await tourist.sees('第2章 落霞坡');
    await tourist.picture('gate');
    await tourist.sees('x_challengeBtn');
    // The chapter's title is still wanted in the picture of the gate, but has to be gone before
    // the last one.
    await tourist.seesNo('第2章 落霞坡');
    await tourist.picture('chapter');
  },
);
