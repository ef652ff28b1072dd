/** The tables of the guild boss. */
import type { Rows } from '../../area.ts';
import { npcTeam } from '../battle/foes.ts';
import { rows as heroRows } from '../hero/rows.ts';

/** The bosses, who look like heroes. `escort` are the two heroes beside each. */
const designs = [
  { heroId: 502, name: '山魈', lv: 30, guildLv: 1, escort: [404, 305] },
  { heroId: 204, name: '牛头', lv: 45, guildLv: 2, escort: [203, 501] },
  { heroId: 501, name: '魍魉', lv: 60, guildLv: 3, escort: [204, 203] },
  { heroId: 301, name: '山君', lv: 75, guildLv: 5, escort: [404, 502] },
  { heroId: 503, name: '蚩尤', lv: 90, guildLv: 6, escort: [501, 502] },
  { heroId: 505, name: '夸父', lv: 100, guildLv: 7, escort: [204, 501] },
  { heroId: 302, name: '九凤', lv: 110, guildLv: 8, escort: [501, 203] },
  { heroId: 506, name: '刑天', lv: 120, guildLv: 9, escort: [503, 502] },
].map((design, i) => ({ id: i + 1, ...design }));
const TOP_BOSS = designs.length;

/** For each challenge, whichever boss it is: the boss's screen promises it for all. */
const CHALLENGE_AWARD = '18:1:160#2:1:50000';

/**
 * How many times the usual hit points a boss has, so that many members have to fight it many times. The later ones look
 * like frailer heroes, so they need more.
 */
const staminaOf = (bossId: number): number => (bossId > 5 ? 200 : 150);
const teams = designs.map(({ id, heroId, escort, name, lv }) =>
  npcTeam({ firstId: 100 * id + 1, heroIds: [heroId, ...escort], lv, strength: 1.2, boss: name }),
);

/** The same for all bosses: the list of the chances shows every row of the table, so together they make 100%. */
const treasures: readonly (readonly [award: string, probability: number])[] = [
  ['1:1:888', 100],
  ['3:5:5', 400],
  ['32:5:2', 900],
  ['2801:5:20', 1600],
  ['1:1:50', 2000],
  ['2:1:50000', 5000],
];

const figureOf = (heroId: number): string =>
  `image/HeroBigAction/${heroRows.heroConfig!.find(({ id }) => id === heroId)!.imageAction}`;

export const rows: Rows = {
  associationBossConfig: designs.map(({ id, heroId, name, guildLv }, i) => ({
    id,
    name,
    lv: id,
    npc: teams[i]!.npc,
    associationLv: guildLv,
    atkAward: CHALLENGE_AWARD,
    awardNum: 1,
    image: figureOf(heroId),
    nextId: id < TOP_BOSS ? id + 1 : -1,
  })),
  associationBossNpcConfig: teams.flatMap(({ rows }, i) =>
    rows.map((row) => ({ ...row, hp: row.hp * staminaOf(i + 1) })),
  ),
  associationBossTaskConfig: [50_000, 500_000, 2_000_000, 5_000_000, 8_000_000, 12_000_000, 20_000_000].map(
    (needNum, i) => ({ id: i + 1, needNum, award: `1:1:${20 * (i + 1)}#18:1:${50 * (i + 1)}#2801:5:${2 * (i + 1)}` }),
  ),
  associationBossAwardConfig: treasures.map(([award, probability], i) => ({
    id: i + 1,
    lvMin: 1,
    lvMax: TOP_BOSS,
    award,
    probability,
  })),
  gameConfig: [
    { name: 'association_boss_num', value: '3' },
    { name: 'association_boss_show', value: CHALLENGE_AWARD },
  ],
};
