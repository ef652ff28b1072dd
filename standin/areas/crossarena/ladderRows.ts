/*
 * Builds the tables that the ladder reads. The ten guards feed two of them: their fighters go to
 * `arenaNpcConfig`, and `crossArenaNpcConfig` points each rank to a team through `npc`.
 */
import type { Rows } from '../../area.ts';
import { npcTeam } from '../battle/foes.ts';

export const LAST_RANK = 100;

const settings = {
  cross_arena_num_max: 5,
  cross_arena_num_buy: 10,
  cross_arena_num_cost: '1:1:50',
  // Ours: the level from which fights can be skipped.
  cross_arena_skip_level: 50,
};

const TIER = 10;
/** The computer's teams, the best first. Each guards ten ranks. */
const guards = (
  [
    ['凌霄神将', 1_800_000],
    ['南天守将', 1_150_000],
    ['瑶池护法', 780_000],
    ['雷部正神', 600_000],
    ['天河水军', 480_000],
    ['巡天游骑', 340_000],
    ['云阶卫士', 240_000],
    ['石阶力士', 150_000],
    ['山门执事', 80_000],
    ['引路道童', 35_000],
  ] as const
).map(([name, power], i) => ({
  name,
  image: `image/HeroAction/hero${30 + 3 * i}.sk`,
  head: `image/HeroHead/npc_herocircle_${40 + i}.png`,
  team: npcTeam({ firstId: 2000 + 10 * i, lv: 150 - 12 * i, power }),
}));

/**
 * The bands must cover 1 to `LAST_RANK` without gaps, as a rank in none of them wins nothing.
 */
const BANDS = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 20],
  [21, 50],
  [51, LAST_RANK],
] as const;

export const rows: Rows = {
  tipsConfig: [{ id: 238, text: '{0}级后可跳过战斗' }],
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
  arenaNpcConfig: guards.flatMap(({ team }) => team.rows),
  crossArenaNpcConfig: Array.from({ length: LAST_RANK }, (_, i) => {
    // Ranks 1 to 10 get guard 0, rank 11 guard 1 and rank 100 guard 9.
    const { name, image, head, team } = guards[Math.floor(i / TIER)]!;
    return { id: i + 1, rankId: i + 1, name, image, head, npc: team.npc };
  }),
  crossArenaConfig: BANDS.map(([start, end], i) => {
    // Runs from 7 for the first band to 1 for the last, so rank 1 gets 420 of `12:1` and rank 100
    // gets 60.
    const worth = BANDS.length - i;
    return { id: i + 1, type: 1, start, end, award: `12:1:${60 * worth}#1:1:${20 * worth}#2:1:${10_000 * worth}` };
  }),
};
