/** The tables of the draft relay. */
import type { Rows } from '../../area.ts';
import { npcRow } from '../battle/foes.ts';
import { heroes } from '../hero/heroes.ts';
import { looksOf } from '../hero/rows.ts';

/** Wins that complete a run: few, so that it is soon over. */
export const WINS = 3;
const VERSION = 1;

/** Each hero has a row for the draft, and then weaker ones for opponents: the more wins, the stronger. */
const tiers = [
  { strength: 1.3, star: 6 },
  { strength: 0.75, star: 2 },
  { strength: 0.9, star: 3 },
  { strength: 1.05, star: 4 },
] as const;
/** The row of a hero. `tier` is 0 for the draft, and for an opponent the player's wins plus 1. */
export const rowIdOf = (heroId: number, tier = 0): number => 10_000 * (Math.min(tier, tiers.length - 1) + 1) + heroId;

const LEVEL = 90;
const pastHeroes = tiers.flatMap(({ strength, star }, tier) =>
  heroes.map(({ id: heroId, name, quality, race, classes }) => {
    const { isBoss, ratio, ...npc } = npcRow(rowIdOf(heroId, tier), heroId, { lv: LEVEL, strength });
    const looks = { ...looksOf(heroId), cardIcon: `herocard${heroId}`, skinId: 0 };
    return {
      ...npc,
      ...looks,
      name,
      quality,
      race,
      classes,
      star,
      heroType: '',
      progressTalent: '0',
      pvpDamage: 0,
      pvpMitigation: 0,
    };
  }),
);

const RANKS = [
  [1, 1, '56:5:1#32:5:20#1:1:2000'],
  [2, 2, '32:5:12#13:5:2#1:1:1500'],
  [3, 3, '32:5:10#13:5:2#1:1:1200'],
  [4, 10, '32:5:5#13:5:1#1:1:800'],
  [11, 30, '31:5:5#14:5:1#1:1:400'],
  [31, 100, '31:5:2#1:1:200'],
] as const;

export const rows: Rows = {
  pastHeroesConfig: pastHeroes,
  activityTxbwConfig: Array.from({ length: WINS + 1 }, (_, winNum) => ({
    id: winNum + 1,
    winNum,
    award: [
      `2:1:${20_000 * (winNum + 1)}`,
      winNum > 0 && `1:1:${100 * winNum}`,
      winNum > 1 && '31:5:3',
      winNum > 2 && '32:5:5',
    ]
      .filter(Boolean)
      .join('#'),
    integral: '',
    npc: '',
    npc2: '',
    version: VERSION,
  })),
  activityTxbwRankConfig: RANKS.map(([min, max, award], i) => ({ id: i + 1, min, max, award, version: VERSION })),
  gameConfig: [
    { name: 'win_num', value: String(WINS) },
    { name: 'challenge_max', value: '5' },
    { name: 'challenge_num', value: '50' },
    { name: 'challenge_cost', value: '1:1:100' },
    { name: 'hero_num', value: '1' },
    { name: 'hero_cost', value: '1:1:50' },
  ],
  tipsConfig: [
    { id: 250, text: '至少选择5名英雄' },
    { id: 255, text: '挑战券不足' },
    { id: 257, text: '分享成功' },
  ],
};
