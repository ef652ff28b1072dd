import { joined, type Player, rowsOf } from '../../area.ts';

/** Draws one award from each group. `groups` holds their numbers, such as "3#7". */
export const drawGroups = (player: Player, groups: string): string =>
  joined(
    groups.split('#').map((group) => {
      const awards = rowsOf('crossBossAwardConfig').filter(({ type }) => type === Number(group));
      return player.random.weighted(awards, ({ probability }) => probability!).award!;
    }),
  );
