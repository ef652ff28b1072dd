/** Habits by which the beginner fights. In each mode, he goes on until he is beaten. */
import { getInstance } from '../../src/core/registry.ts';
import { Table } from '../../src/core/Table.ts';
import { checkpointKind, questionOf } from '../../src/game/adventure/checkpoints.ts';
import { FightCMD } from '../../src/game/battle/FightCMD.ts';
import { goTo } from '../../src/game/city/places.ts';
import type { Beginner } from './Beginner.ts';
import { claimAll } from './collecting.ts';
import { favourites, type Habits } from './habit.ts';

async function takeCheckpoint(he: Beginner): Promise<void> {
  // Callers must ask `isCanChallenge` first, since a missing row isn't caught here.
  const row = getInstance('AdService').getConfigByLv()!;
  const road = getInstance('AdManager');
  if (row.type === checkpointKind.fight) await he.fight(FightCMD.ADVENTURE, () => road.nextFight());
  else await he.does(() => road.finishEvent(row.type, questionOf(row)?.correctAnswer));
}

/** Challenges the strongest rival whom he can expect to beat. */
async function chooseRival(he: Beginner): Promise<void> {
  const arena = getInstance('ArenaService');
  // `toSorted` leaves the array that it is called on as it is. With a power of 100 and rivals of
  // 120, 90 and 70 he takes 90; equal power is not enough. If none is weaker, he takes the last,
  // who is the weakest. An empty list has no rival to give.
  const rivals = arena.getEmenyArr().toSorted((one, other) => other.fightNum - one.fightNum);
  arena.chooseRival(rivals.find(({ fightNum }) => fightNum < he.power) ?? rivals.at(-1)!);
  if (arena.getSkipStage()) return;
  await he.game.settle();
  await he.taps('一键上阵', 'guide025');
}

export const fighting: Habits = {
  deploying: {
    command: 30602,
    async does(he) {
      if (favourites().every((hero) => hero.getIsBattle())) return;
      await he.does(() => goTo('heroes'));
      await he.does(() => he.taps('布阵'));
      await he.taps('一键上阵', 'x_btnSave');
    },
  },
  adventure: {
    command: 32000,
    async does(he) {
      // A defeat stores his power, and `dares` then wants 1.03 times as much: beaten at 1000, he
      // stops until he has 1030. Victories and events don't stop the loop, so it relies on
      // `isCanChallenge` turning false at the end.
      while (getInstance('AdService').isCanChallenge() && he.dares(FightCMD.ADVENTURE)) await takeCheckpoint(he);
    },
  },
  tower: {
    feature: 4,
    command: 20602,
    async does(he) {
      const tower = getInstance('TowerService');
      while (tower.hasNext() && tower.isManZu(false) && he.dares(FightCMD.TOWER))
        await he.fight(FightCMD.TOWER, () => tower.challengeStart());
      await claimAll(
        he,
        () => tower.getAwardArr(),
        (row) => tower.stateOf(row),
        (row) => tower.receiveAward(row),
      );
      // The search gives a plain true or false here: true asks for one more sweep, and false ends
      // them.
      await he.doesAll(
        () => tower.cleared > 0 && tower.sweeps.freeLeft > 0,
        () => tower.sweeps.saoDang(),
      );
    },
  },
  arena: {
    feature: 2,
    command: 20709,
    async does(he) {
      const arena = getInstance('ArenaService');
      // Read once, so the rounds are fixed before the first fight uses one up. With 3 free fights
      // `left` runs 3, 2, 1, and `left < free` holds from the second on. A defeat doesn't stop
      // him, as `dares` isn't asked.
      const free = arena.getFreeFightNum();
      for (let left = free; left > 0; left--) {
        // He sets up his team for the day's first fight, and skips the others.
        arena.setSkipStage(left < free && arena.getPrivilegeSatge());
        // Waits for its reply before `chooseRival` reads the rivals.
        await he.does(() => arena.rushEnemy(true));
        await he.fight(FightCMD.ARENA, () => chooseRival(he));
      }
      const chests = () => Table.getAll('arenaTimesAwardConfig');
      await claimAll(
        he,
        chests,
        (chest) => arena.chestState(chest),
        ({ id }) => arena.drawBoxAward(id),
      );
    },
  },
};
