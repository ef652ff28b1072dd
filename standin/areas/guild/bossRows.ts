/** The tables of the guild boss. */
import type { Rows } from '../../area.ts';
import { npcTeam } from '../battle/foes.ts';

/** Whom each looks like, how strong its team is, and the level of the guild that it takes. */
const designs = [
  { name: '山魈', lv: 30, guildLv: 1 },
  { name: '鬼车', lv: 45, guildLv: 2 },
  { name: '猰貐', lv: 60, guildLv: 3 },
  { name: '九婴', lv: 75, guildLv: 5 },
  { name: '祸斗', lv: 90, guildLv: 6 },
  { name: '相柳', lv: 100, guildLv: 7 },
  { name: '梼杌', lv: 110, guildLv: 8 },
  { name: '混沌', lv: 120, guildLv: 9 },
].map((design, i) => ({ id: i + 1, ...design }));
export const TOP_BOSS = designs.length;

/** Many members have to come many times. */
const STAMINA = 150;
const teams = designs.map(({ id, name, lv }) =>
  npcTeam({ firstId: 100 * id + 1, size: 3, lv, strength: 1.2, boss: name }),
);

const treasures: readonly (readonly [award: string, probability: number])[] = [
  ['1:1:888', 100],
  ['3:5:5', 400],
  ['32:5:2', 900],
  ['2801:5:20', 1600],
  ['1:1:50', 2000],
  ['2:1:50000', 5000],
];
const BANDS = [
  { lvMin: 1, lvMax: 4, times: 1 },
  { lvMin: 5, lvMax: 8, times: 2 },
];
const raised = (award: string, by: number): string => {
  const [id, type, num] = award.split(':').map(Number);
  return `${id}:${type}:${num! * by}`;
};

export const rows: Rows = {
  associationBossConfig: designs.map(({ id, name, guildLv }, i) => ({
    id,
    name,
    lv: id,
    npc: teams[i]!.npc,
    associationLv: guildLv,
    atkAward: `18:1:${60 + 20 * id}#2:1:${10_000 * id}`,
    awardNum: 1,
    image: `image/HeroBigAction/hero${teams[i]!.rows[0]!.heroId}.sk`,
    nextId: id < TOP_BOSS ? id + 1 : -1,
  })),
  associationBossNpcConfig: teams.flatMap(({ rows }) => rows.map((row) => ({ ...row, hp: row.hp * STAMINA }))),
  associationBossTaskConfig: [50_000, 500_000, 2_000_000, 5_000_000, 8_000_000, 12_000_000, 20_000_000].map(
    (needNum, i) => ({ id: i + 1, needNum, award: `1:1:${20 * (i + 1)}#18:1:${50 * (i + 1)}#2801:5:${2 * (i + 1)}` }),
  ),
  associationBossAwardConfig: BANDS.flatMap(({ lvMin, lvMax, times }, band) =>
    treasures.map(([award, probability], i) => ({
      id: band * 100 + i + 1,
      lvMin,
      lvMax,
      award: raised(award, times),
      probability,
    })),
  ),
  gameConfig: [
    { name: 'association_boss_num', value: '3' },
    { name: 'association_boss_show', value: '18:1:160#2:1:50000#2801:5:10#1:1:100' },
  ],
};
