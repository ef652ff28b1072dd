import { getInstance } from '../../src/core/registry.ts';
import type { Sweeps } from '../../src/game/tower/ladder/Sweeps.ts';
import type { ClientBooks } from '../support/books.ts';

const progressOf = ({ ladder, mopUpCount }: Sweeps) => ({ cleared: ladder.cleared, sweeps: mopUpCount });

export const books: ClientBooks = {
  mainTower: () => progressOf(getInstance('TowerService').sweeps),
  nightmareTower: () => progressOf(getInstance('TowerNightMareService').sweeps),
  // One string per camp, in the key order of `camps`: 12 cleared and 3 won today begin it with "12
  // 3 ".
  campTowers: () =>
    Object.values(getInstance('TowerSubService').camps).map(
      ({ cleared, wonToday, team }) => `${cleared} ${wonToday} ${team.formationMsg}`,
    ),
};
