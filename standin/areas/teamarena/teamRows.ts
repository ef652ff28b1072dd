/** Settings, ranks and awards of the team arena. */
import type { Pictures, Rows } from '../../area.ts';

const settings = {
  team_arena_set_up: 1000,
  // Ours: free challenges on a match day, how many more can be bought and for what, and the level that opens the mode.
  team_arena_free_num: 3,
  team_arena_buy_max: 5,
  team_arena_buy_cost: '1:1:50',
  team_arena_open_level: 60,
};

/** Name, points, what a defeat costs and a victory brings, and the sign. */
const DANS = [
  ['青铜', 0, 0, 30, 'laurel-crown:wood'],
  ['白银', 1150, 10, 30, 'laurel-crown:steel'],
  ['黄金', 1300, 15, 30, 'laurel-crown:gold'],
  ['翡翠', 1500, 20, 28, 'laurels-trophy:jade'],
  ['星耀', 1750, 25, 26, 'laurels-trophy:violet'],
  ['王者', 2100, 30, 24, 'laurels-trophy:gold'],
] as const;
const iconOf = (i: number): string => `TeamArena/dan${i + 1}.png`;

/** Two awards for each rank: for reaching it and starting some matches, and by mail at the season's end. */
const awards = DANS.flatMap((_, i) => {
  const worth = i + 1;
  return [
    {
      id: 100 + worth,
      type: 1,
      dan: worth,
      num: worth,
      award: `1:1:${60 * worth}#2:1:${20_000 * worth}#12:1:${40 * worth}`,
    },
    {
      id: 200 + worth,
      type: 2,
      dan: worth,
      num: 0,
      award: `1:1:${150 * worth}#2:1:${60_000 * worth}#12:1:${200 * worth}`,
    },
  ];
});

export const rows: Rows = {
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
  teamArenaDanConfig: DANS.map(([name, exp, lostIntegral, winIntegral], i) => ({
    id: i + 1,
    name,
    exp,
    lostIntegral,
    winIntegral,
    icon: iconOf(i),
  })),
  teamArenaAwardConfig: awards,
};

export const pictures: Pictures = Object.fromEntries(
  DANS.map(([, , , , sign], i) => [iconOf(i), { kind: 'sign', sign }]),
);
