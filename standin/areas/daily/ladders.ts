/** The levels of the six daily dungeons with their guards and awards. */
import { itemType, joined, type Rows } from '../../area.ts';
import { npcTeam } from '../battle/foes.ts';
import { material } from '../growth/materials.ts';
import { copper, pills, stones } from '../hero/prices.ts';
import { VIP_EXP } from '../recharge/prices.ts';

export const LEVELS = 15;
const LEVELS_OF_GRADE = 3;
const FIRST_NPC = 940_000;
/** What a level asks for besides the one before it. */
const [TOWER_FLOOR, PLAYER_LEVEL] = [1, 2];

const mountFodder = (num: number): string => `2701:${itemType.prop}:${num}`;
const relicMarrow = (num: number): string => `2501:${itemType.prop}:${num}`;

const kinds: readonly {
  type: number;
  from: number;
  places: readonly [string, string, string, string, string];
  award: (level: number) => string;
}[] = [
  {
    type: 1,
    from: 22,
    places: ['铜山', '金沙滩', '聚宝洞', '财神殿', '金银海'],
    award: (it) => copper(20_000 + 8000 * it),
  },
  { type: 2, from: 22, places: ['药圃', '丹房', '火云炉', '炼魂谷', '太上丹台'], award: (it) => pills(10 + 5 * it) },
  {
    type: 3,
    from: 24,
    places: ['演武场', '点将台', '试剑坪', '破军阵', '诸神战场'],
    award: (it) => stones(5 + 3 * it),
  },
  {
    type: 4,
    from: 28,
    places: ['藏宝阁', '灵玉矿', '器灵冢', '万宝楼', '混沌天炉'],
    award: (it) => material('jade', 5 + 3 * it),
  },
  {
    type: 5,
    from: 34,
    places: ['古祭坛', '白骨原', '遗神谷', '葬龙渊', '神陨之地'],
    award: (it) => relicMarrow(2 + it),
  },
  {
    type: 6,
    from: 30,
    places: ['青草甸', '御马监', '百兽园', '麒麟崖', '天驷云台'],
    award: (it) => mountFodder(5 + 3 * it),
  },
];

function level({ type, from, places, award }: (typeof kinds)[number], index: number) {
  const typeId = index + 1;
  const grade = Math.floor(index / LEVELS_OF_GRADE) + 1;
  const id = type * 100 + typeId;
  const lv = from - 4 + 4 * index;
  const isLast = typeId % LEVELS_OF_GRADE === 0;
  const guards = npcTeam({
    firstId: FIRST_NPC + id * 10,
    lv,
    size: Math.min(3 + Math.floor(index / 2), 5),
    strength: 0.45 + 0.02 * index,
    ...(isLast && { boss: `${places[grade - 1]}守将` }),
  });
  // The relics' dungeon opens with the tower, and the first level of each further grade asks for some floors more.
  const isTower = typeId === 1 ? type === 5 : typeId % LEVELS_OF_GRADE === 1 && type !== 1;
  const need = isTower ? 5 * (grade + type) : from + 2 * index;
  return {
    npcs: guards.rows,
    row: {
      id,
      type,
      typeId,
      nextId: typeId < LEVELS ? id + 1 : -1,
      quality: grade,
      text: `第${typeId}关 ${places[grade - 1]}`,
      taskCondition: isTower ? TOWER_FLOOR : PLAYER_LEVEL,
      num: `0:${need}`,
      npc: guards.npc,
      action: '',
      award: joined([award(typeId), isLast ? `1:${itemType.currency}:${10 * grade}` : '']),
    },
  };
}
const levels = kinds.flatMap((kind) => Array.from({ length: LEVELS }, (_, index) => level(kind, index)));

const MORE_TRIES = 9;
const triesAt = (vip: number): number => 1 + Math.floor(vip / 2);

export const rows: Rows = {
  everydayConfig: levels.map(({ row }) => row),
  npcConfig: levels.flatMap(({ npcs }) => npcs),
  vipAuthorityConfig: VIP_EXP.map((_, lv) => ({
    id: MORE_TRIES * 100 + lv,
    lv,
    type: MORE_TRIES,
    num: triesAt(lv),
    isShow: 0,
    intro: `每日试炼每座副本可购买{#009b04|${triesAt(lv)}}次。`,
  })),
  gameConfig: [
    { name: 'everyday_challenge', value: '2' },
    { name: 'everyday_challenge_cost', value: `1:${itemType.currency}:50` },
  ],
  tipsConfig: [
    { id: 43, text: '元宝不足' },
    { id: 45, text: '没有可以扫荡的次数' },
    { id: 46, text: '今日挑战次数已用完' },
  ],
};
