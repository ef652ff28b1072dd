/** The tiers of the star-picking tower with their keepers, and what the ranking wins. */
import { joined, type Rows } from '../../area.ts';
import { ingots } from '../adventure/curve.ts';
import { npcTeam } from '../battle/foes.ts';
import { copper, stones } from '../hero/prices.ts';

export const TIERS = 20;
const SPECIAL_EVERY = 5;
/** In every seventh tier, the first keeper stands on the last place, too. */
const TWINS_EVERY = 7;
const FIRST_NPC = 970_000;
/** Multiplies the keepers' health, so that a high tier takes several challenges. */
const STAMINA = 4;
const STARS = ['贪狼星官', '巨门星官', '禄存星官', '文曲星官', '廉贞星官', '武曲星官', '破军星官'];

const tiers = Array.from({ length: TIERS }, (_, i) => {
  const level = i + 1;
  const foes = npcTeam({ firstId: FIRST_NPC + 10 * level, lv: 50 + 4 * level, strength: 0.8 + 0.12 * level, size: 3 });
  const row = {
    id: level,
    level,
    nextId: level < TIERS ? level + 1 : -1,
    suggestPower: 35_000 + 17_500 * level,
    npc: level % TWINS_EVERY ? foes.npc : foes.npc.replace(/\d+(?=:\d$)/, String(foes.rows[0]!.id)),
    award: joined([ingots(10 + 2 * level), copper(10_000 * level), stones(5 + level)]),
    certainAward: level % SPECIAL_EVERY ? '0' : joined([ingots(20 * level), `90003:5:${level}`]),
  };
  const rows = foes.rows.map((npc, place) => ({
    ...npc,
    name: STARS[(level + 3 * place) % STARS.length]!,
    hp: npc.hp * STAMINA,
  }));
  return { row, rows };
});

const RANKS = [
  [1, 1, 500],
  [2, 2, 400],
  [3, 3, 300],
  [4, 10, 200],
  [11, 20, 120],
  [21, 50, 80],
  [51, 100, 40],
] as const;

const settings = {
  /** The challenges that a player has again at midnight, unless more are left. */
  zhaixing_free_war_num: 3,
  zhaixing_war_buy_num: 5,
  zhaixing_war_max: 10,
  zhaixing_war_cost: '1:1:50',
  zhaixing_award_show: '1:1:500#90003:5:25#2:1:500000#2:5:25',
};

export const starRows: Rows = {
  npcConfig: tiers.flatMap(({ rows }) => rows),
  zhaixingWarConfig: tiers.map(({ row }) => row),
  zhaixingRankConfig: RANKS.map(([minRank, maxRank, num], i) => ({
    id: i + 1,
    minRank,
    maxRank,
    award: joined([ingots(num), copper(1000 * num), `90003:5:${Math.ceil(num / 20)}`]),
  })),
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
};
