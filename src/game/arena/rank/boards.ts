/** The leaderboards, by the numbers under which their pages are asked for. */
export const board = {
  checkpoint: 1,
  power: 2,
  guild: 3,
  tower: 4,
  arena: 5,
  /** Heroes of a race, or all players' copies of one hero. */
  hero: 6,
  talisman: 7,
  mount: 8,
  crossServer: 9,
  crossServerHero: 10,
  infernal: 11,
  nightmare: 12,
} as const;

/** The tabs of the leaderboards. */
export const rankTab = { server: 1, heroes: 2, growth: 3, crossServer: 4 } as const;
export const growthKind = { mounts: 1, talismans: 2 } as const;

/** The types of server-wide awards. The camp towers have the types from 4 on. */
export const awardType = { checkpoint: 1, power: 2, tower: 3 } as const;

/** The most rows that a board shows, though the server has more. */
export const MOST_ROWS = 100;

const awardTypes: Record<number, number> = {
  [board.checkpoint]: awardType.checkpoint,
  [board.power]: awardType.power,
  [board.tower]: awardType.tower,
};
/** The award type of a board; 0 if it has no awards. */
export const awardTypeOf = (type: number): number => awardTypes[type] ?? 0;
