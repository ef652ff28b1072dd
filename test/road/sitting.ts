/*
 * Joins the habit tables into one and plays a single sitting with it, which ends in a snapshot of
 * what the beginner has reached. The game's own service says whether a habit is open, and the log
 * of sent requests says whether it was tried. Both answers steer the sitting and also fill the
 * name lists of the snapshot.
 */
import { getInstance } from '../../src/core/registry.ts';
import { canPay } from '../../src/game/common/cost.ts';
import type { Beginner } from './Beginner.ts';
import { collecting } from './collecting.ts';
import { fighting } from './fighting.ts';
import { growing, nextInTraining } from './growing.ts';
import { type Habit, type Habits, thing } from './habit.ts';
import { shopping } from './shopping.ts';
import { venturing } from './venturing.ts';

/**
 * The order of the spreads is the order in which he acts. A name that occurs in two tables would
 * keep only the later habit.
 */
export const habits: Habits = { ...collecting, ...shopping, ...growing, ...fighting, ...venturing };

const isOpen = ({ feature = 0 }: Habit): boolean => getInstance('OpenService').isCanOpen(feature, false);
const hasTried = ({ game }: Beginner, { command }: Habit): boolean => game.asked(command).length > 0;
const namesOf = (chosen: (habit: Habit) => boolean): string[] =>
  Object.keys(habits).filter((name) => chosen(habits[name]!));

/** He goes through all his habits, and again for as long as that wins him a fight or makes him stronger. */
export async function sitDown(he: Beginner): Promise<Diary> {
  // A lost fight changes none of these three figures, so it alone earns no further pass.
  const progress = () => `${he.fights.won} ${he.power} ${he.level}`;
  // The text holds two spaces and so never equals '', which ensures a first pass. If "4 900 7"
  // becomes "5 900 7", another pass follows; the last one changes nothing.
  for (let before = ''; before !== progress(); ) {
    before = progress();
    for (const habit of Object.values(habits)) {
      // Asked anew before each habit, so what an earlier habit has opened is used in the same
      // pass.
      if (!isOpen(habit) || (habit.isOnce && hasTried(he, habit))) continue;
      await habit.does(he);
      await he.closesAll();
    }
  }
  await he.goesHome();
  return diaryOf(he);
}

/** What he has reached and holds when he leaves. */
function diaryOf(he: Beginner) {
  return {
    day: he.game.player.serverDay,
    level: he.level,
    power: he.power,
    checkpoint: getInstance('AdService').getCleared(),
    floor: getInstance('TowerService').cleared,
    realm: getInstance('LeadRealmService').getRealmLv(),
    mainTask: getInstance('TaskService').taskMain.config?.name,
    heroes: getInstance('HeroService').getAllHeroData().length,
    lowestHero: nextInTraining().hero.getLv(),
    canTrain: canPay(nextInTraining().step.cost),
    ingots: he.game.holds(thing.ingot),
    copper: he.game.holds(thing.copper),
    pills: he.game.holds(thing.pill),
    stones: he.game.holds(thing.stone),
    open: namesOf(isOpen),
    untried: namesOf((habit) => isOpen(habit) && !hasTried(he, habit)),
  };
}
export type Diary = ReturnType<typeof diaryOf>;
