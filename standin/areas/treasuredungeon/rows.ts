/** The layers of the treasure dungeon, who guards them and what lies on them. */
import { joined, type Pictures, type Rows } from '../../area.ts';
import { ingots } from '../adventure/curve.ts';
import { npcTeam } from '../battle/foes.ts';
import { heroes } from '../hero/heroes.ts';
import { copper, pills, stones } from '../hero/prices.ts';

/**
 * `POWERS` needs an entry for each of these layers, since the teams look up their power by layer.
 */
export const LAYERS = 10;
/**
 * The plot of the boss. The way to the next layer opens once it is in the `done` list of the
 * present one.
 */
export const BOSS = 13;
/**
 * The order matters: guards further back in the list are stronger.
 */
const GUARDS = [7, 9, 17, 19];

/** What stands in the zones, in turn from layer to layer: "id:plot" pairs. Chests and buffs come in three kinds. */
const finds = [
  { box: '1:16#2:1#1:3', turntable: '1:22', buff: '9951:5#9952:25', drug: '1:11', runes: '1:10', store: '1:20' },
  { box: '2:21#1:6#3:24', turntable: '2:4', buff: '9953:12#9951:14', drug: '1:18', runes: '0', store: '2:8#1:15' },
  { box: '1:23#3:2#2:10', turntable: '1:15', buff: '9952:22#9953:3', drug: '0', runes: '1:24', store: '2:12' },
];

/** Combat power of the bosses, by layer. */
const POWERS = [8000, 30_000, 90_000, 130_000, 170_000, 210_000, 250_000, 300_000, 360_000, 430_000];

/** The hero like whom an enemy looks. All heroes take turns. */
const face = (turn: number): number => heroes[(7 * turn) % heroes.length]!.id;

const teams = Array.from({ length: LAYERS }, (_, i) => i + 1).flatMap((layer) =>
  [...GUARDS, BOSS].map((plot, index) => {
    // Layer 3 has the teams 30 to 34, with the boss as 34. The index stays below 10, so the ids of
    // two layers cannot meet.
    const id = layer * 10 + index;
    const isBoss = plot === BOSS;
    // Bosses, and all guards above layer 4, come as a pair. `2 * id + it` gives the two of them
    // turns in a row, so team 51 takes turns 102 and 103.
    const heroIds = (isBoss || layer > 4 ? [0, 1] : [0]).map((it) => face(2 * id + it));
    // `id * 10` leaves ten numbers for each team: team 34 begins at 340 and team 35 at 350.
    const band = { firstId: id * 10, lv: 30 + 10 * layer, heroIds };
    // Guards have 60, 68, 76 and 84 percent of the boss's power: on layer 1 that is 4800, 5440,
    // 6080 and 6720 against 8000.
    const power = POWERS[layer - 1]! * (isBoss ? 1 : 0.6 + 0.08 * index);
    return { layer, plot, id, ...npcTeam({ ...band, power, ...(isBoss && { boss: '镇宫天将' }) }) };
  }),
);

/**
 * The finds repeat after three layers, so layer 4 has those of layer 1. For layer 1, `npc` reads
 * "10:7#11:9#12:17#13:19#14:13", with the boss last.
 */
const layers = Array.from({ length: LAYERS }, (_, i) => {
  const levelNum = i + 1;
  const guards = teams.filter(({ layer }) => layer === levelNum);
  return {
    id: levelNum,
    levelNum,
    nextLevel: levelNum < LAYERS ? levelNum + 1 : -1,
    npc: guards.map(({ id, plot }) => `${id}:${plot}`).join('#'),
    npcZone: '0',
    ...finds[i % finds.length]!,
    map: `AsgardIndiana/palace${(i % 3) + 1}.jpg`,
    lattice: `AsgardIndiana/floor${(i % 3) + 1}.png`,
    head: '0',
    award: joined([copper(2000 + 800 * levelNum), stones(2 + levelNum)]),
  };
});

/** What chests hold, by their kind. */
export const chests: Readonly<Record<number, string>> = {
  1: joined([copper(6000), pills(20)]),
  2: joined(['104:5:2', stones(6)]),
  3: joined([ingots(20), '2502:5:1']),
};

/**
 * One list for each kind of turntable. The ids become 11 to 18 and 21 to 28, so a list must stay
 * below ten prizes.
 */
const prizes = [
  [copper(8000), pills(30), ingots(10), stones(8), '104:5:2', '121:5:5', '2502:5:1', ingots(88)],
  [copper(12000), pills(45), ingots(15), stones(12), '105:5:2', '122:5:5', '2502:5:2', ingots(128)],
];

/**
 * The third entry becomes the name of a column in `talentConfig` and has to be one that the fights
 * of the dungeon add up. The 10% in the text repeats the number set in `rows`.
 */
const buffs = [
  ['神兵', '出战英雄攻击+10%', 'atkPercent', 'swords-power:fire'],
  ['金身', '出战英雄防御+10%', 'defPercent', 'shield:gold'],
  ['甘露', '出战英雄生命+10%', 'hpPercent', 'health-increase:leaf'],
] as const;
/**
 * Ids follow the order of `buffs`, and `finds` refers to them as 9951 to 9953, so reordering the
 * buffs changes what lies on the plots.
 */
const FIRST_BUFF = 9951;

/**
 * Award, cost and discount. The position gives the id that offers remember, so new goods belong at
 * the end: inserted earlier, they would change what an open offer sells.
 */
const goods = [
  ['104:5:5', '1:1:60', 8],
  ['2502:5:14', '1:1:100', 7],
  ['90001:5:2', '1:1:72', 9],
  ['121:5:20', '2:1:16000', 8],
  ['122:5:10', '2:1:80000', 7],
  ['123:5:5', '1:1:45', 6],
  ['30:5:1', '1:1:120', 8],
  ['105:5:2', '1:1:120', 5],
  ['2603:5:40', '2:1:120000', 9],
] as const;

/**
 * The last step, 50, equals all five enemies on all ten layers.
 */
const kills = [5, 10, 15, 20, 25, 30, 40, 50];

const settings = {
  palace_skip_war_level: 4,
  palace_trans_war_level: 5,
  palace_trans_award_level: 4,
  /** Ours: how many elixirs and runes may be used in a round. */
  palace_drug_limit: 5,
  palace_runes_limit: 2,
};

/**
 * Awards grow with the step: 15 kills is the third, with `i` at 2, and brings `ingots(50)` and
 * `copper(30000)`.
 */
export const rows: Rows = {
  palaceLatticeConfig: layers,
  palaceNpcTeamConfig: teams.map(({ id, npc: team }) => ({ id, team })),
  palaceNpcConfig: teams.flatMap((team) => team.rows),
  palaceAwardConfig: kills.map((killNum, i) => ({
    id: i + 1,
    killNum,
    award: joined([ingots(30 + 10 * i), '104:5:3', copper(10000 * (i + 1))]),
  })),
  palaceTurntableConfig: prizes.flatMap((awards, type) =>
    awards.map((award, i) => ({ id: 10 * (type + 1) + i + 1, type: type + 1, award, recruit: 0 })),
  ),
  palaceStoreConfig: goods.map(([award, cost, discount], i) => ({ id: i + 1, award, cost, discount, recruit: 0 })),
  talentConfig: buffs.map(([name, intro, attribute], i) => ({
    id: FIRST_BUFF + i,
    name,
    intro,
    icon: `image/SkillIcon/palaceBuff${i + 1}.png`,
    type: 1,
    array: '0',
    classes: '0',
    skillId: '0',
    [attribute]: 10,
  })),
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
};

/**
 * The keys must match the `icon` paths in `talentConfig`, which count the buffs from 1 in the same
 * way.
 */
export const pictures: Pictures = Object.fromEntries(
  buffs.map(([, , , sign], i) => [`image/SkillIcon/palaceBuff${i + 1}.png`, { sign }]),
);
