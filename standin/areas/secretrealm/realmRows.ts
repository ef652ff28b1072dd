/** The fifteen realms with their monsters, their points, and the teams that guard these. */
import type { Pictures, Rows } from '../../area.ts';
import { npcTeam } from '../battle/foes.ts';

/** Name, the level that opens it, and what it looks like. */
const REALMS = [
  ['青萝谷', 20, '山谷中藤萝遍地，妖物温驯，是初入秘境者的历练之所。'],
  ['玄铁山', 24, '满山皆是玄铁，夜里能听见地火在山腹中低吼。'],
  ['落霞渡', 28, '落日沉入江心，渡口的老船夫从不问来客的名姓。'],
  ['听雨泽', 33, '终年细雨，泽中莲叶比人还高，水下藏着旧日的宝物。'],
  ['赤焰原', 38, '焦土千里，火兽成群，唯有心志坚定之人能走到尽头。'],
  ['寒玉洞', 43, '洞中寒气逼人，石壁上的寒玉映着幽幽蓝光。'],
  ['云梦大泽', 48, '云气与水气相接，走着走着，便分不清天上人间。'],
  ['万竹海', 53, '竹涛阵阵，传说剑仙曾在此悟得最后一式。'],
  ['流沙古城', 58, '黄沙掩埋的古城每百年现世一次，城门至今未锁。'],
  ['惊雷崖', 63, '雷声日夜不息，崖顶的铁树却开满了花。'],
  ['沧溟渊', 68, '深渊之下另有一重海，龙宫的灯火隐约可见。'],
  ['昆仑墟', 73, '众仙离去之后，只有守门的神兽还记得旧事。'],
  ['龙骨荒原', 79, '巨龙的骸骨横亘荒原，风穿过肋骨，如同长歌。'],
  ['星陨台', 85, '每逢月晦，总有星辰坠落台上，化作滚烫的奇铁。'],
  ['太虚幻境', 90, '无天无地，无始无终。能从这里回来的人不多。'],
] as const;

/** The ores that the chest gathers, the rarest last. Higher realms bring rarer ones. */
const ORES = ['101', '102', '103', '104', '105'];
/** Each third realm has the same material for treasure maps. */
const MAP_PARTS = ['27:5:2', '25:5:1', '26:5:1'];
function awardOf(index: number): string {
  const ore = Math.floor(index / 3);
  const amount = 6 + 2 * (index % 3);
  const rarer = ORES[ore + 1] ?? '90003';
  return `${ORES[ore]}:5:${amount}#${rarer}:5:${1 + (index % 3)}#121:5:${2 + index}#${MAP_PARTS[index % 3]}`;
}

const MONSTERS = [
  ['藤妖', 'vine-whip:leaf'],
  ['山魈', 'wolf-howl:dusk'],
  ['水魅', 'sea-dragon:jade'],
  ['火兽', 'dragon-breath:fire'],
  ['石怪', 'rock:wood'],
  ['虎煞', 'tiger-head:gold'],
] as const;

/** The points of every realm, and how much they count for the guild. */
const POINTS = [
  ['山门', 10],
  ['灵泉', 10],
  ['药圃', 15],
  ['矿脉', 15],
  ['祭坛', 20],
  ['古木', 20],
  ['石桥', 25],
  ['剑冢', 25],
  ['丹房', 30],
  ['藏经洞', 40],
  ['镇妖塔', 60],
  ['秘境之心', 100],
] as const;
export const POINT_COUNT = POINTS.length;
/** How many teams guard the points of a realm. Each guards several. */
const TEAMS = 4;

const teams = REALMS.map(([, lv], realm) =>
  Array.from({ length: TEAMS }, (_, i) =>
    npcTeam({ firstId: 1 + 20 * realm + 5 * i, lv: lv + 2 * i, size: 3 + Math.min(i, 2), strength: 0.8 + 0.15 * i }),
  ),
);
const RANKS = [
  [1, 1, 30],
  [2, 2, 25],
  [3, 3, 20],
  [4, 10, 10],
] as const;

const settings = {
  // Ours: minutes for which the chest gathers, free challenges a day, the bonus item, and minutes for which one works.
  secret_idle_time: 720,
  secret_free_num: 5,
  secret_prop: '205:5:1',
  secret_prop_time: 60,

  secret_prop_add: 50,
  secret_npc_hit: 3,
  secret_time_cost: '1:1:50',
  secret_time_num: 10,
};

const realms = REALMS.map(([name, openLv, text], i) => ({ id: i + 1, name, openLv, text }));

export const rows: Rows = {
  gameConfig: Object.entries(settings).map(([name, value]) => ({ name, value: String(value) })),
  tipsConfig: [
    { id: 56, text: '主角达到{0}级才能进入' },
    { id: 61, text: '这是你自己的据点' },
  ],
  secretConfig: realms.map(({ id, name, openLv, text }, i) => ({
    id,
    name,
    openLv,
    text,
    award: awardOf(i),
    idleNpc: [0, 1, 2].map((next) => 1 + ((i + next) % MONSTERS.length)).join('#'),
    idleNpcMax: 20,
    sizeMin: 20_000 * (i + 1),
    sizeMax: 120_000 * (i + 1),
    fluctuate: `(推荐：${openLv}级-${(REALMS[i + 1]?.[1] ?? 100) - 1}级)`,
    image: `Secret/realmView${id}.jpg`,
    map: 1 + (i % 4),
    nameImage: `Secret/realmName${id}.png`,
  })),
  secretNpcConfig: MONSTERS.map(([name], i) => ({ id: i + 1, name, icon: `Secret/monster${i + 1}.png` })),
  secretRankNpcConfig: teams.flatMap((ofRealm) => ofRealm.flatMap(({ rows }) => rows)),
  secretIntegralConfig: realms.flatMap(({ id: secretId }, realm) =>
    POINTS.map(([name, num], i) => ({
      id: 100 * secretId + i + 1,
      secretId,
      suitId: i + 1,
      name,
      num,
      npc: teams[realm]![Math.floor((i * TEAMS) / POINTS.length)]!.npc,
    })),
  ),
  secretRankConfig: realms.flatMap(({ id: secretId }) =>
    RANKS.map(([rankMin, rankMax, num], i) => ({ id: 10 * secretId + i, secretId, rankMin, rankMax, num })),
  ),
};

export const pictures: Pictures = Object.fromEntries([
  ['Secret/monsterGround.png', { kind: 'disc' }],
  ...MONSTERS.map(([, sign], i) => [`Secret/monster${i + 1}.png`, { kind: 'skill', sign }]),
  ...realms.flatMap(({ id, name }) => [
    [`Secret/realmName${id}.png`, { kind: 'lettering', word: name, width: 200, height: 50 }],
    [`Secret/realmView${id}.jpg`, { kind: 'banner', width: 488, height: 176 }],
  ]),
]);
