import { joined, type Player, rowsOf } from '../../area.ts';

/** One award of each group, such as "3#7", by chance. */
export const drawGroups = (player: Player, groups: string): string =>
  joined(
    groups.split('#').map((group) => {
      const awards = rowsOf('crossBossAwardConfig').filter(({ type }) => type === Number(group));
      return player.random.weighted(awards, ({ probability }) => probability!).award!;
    }),
  );
