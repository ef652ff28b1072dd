/** The daily assistant: its affairs, today's results, and buying several goods at once. */
import { affairType } from '../../../src/game/task/assistant/affairs.ts';
import { answer, daily, joined, type Rows, refuse } from '../../area.ts';
import { counterOf } from '../shop/counter.ts';

const [BUY, REPORT, RESULTS] = [33039, 33040, 33041] as const;

/**
 * `options` holds the choices of an affair; a line without them still gets one row, whose `chose`
 * is '0'. `feature` ends up in the row's `taskOn`.
 */
type Line = readonly [type: number, name: string, text: string, feature: number, options?: readonly string[]];

/** The quality of guild affairs that are called purple. */
const PURPLE = 4;
/**
 * The order of the words matters: their position gives both the number in front of `chose` and the
 * last part of the row's id.
 */
const DRAWS = ['仅免费', '免费+用券1次', '免费+用券2次'];
/** The daily dungeons, in the order of their types. */
const DUNGEONS = ['金币副本', '魂丹副本', '英雄副本', '法宝副本', '神骨副本', '坐骑副本'];
const PURCHASES = ['仅免费', '免费+购买1次', '免费+购买2次'];

/**
 * An entry only describes its affair. `rows` below turns it into one config row for each choice,
 * so an affair with three options takes up three rows.
 */
const affairs: readonly Line[] = [
  [affairType.love, '好友赠领', '向所有好友赠送友情点，并收下他们的回礼', 24],
  [affairType.quickIdle, '快速挂机', '用完今日的快速挂机次数', 0, PURCHASES],
  [affairType.treasureDungeon, '仙宫寻宝', '选定出战英雄，领取扫荡奖励，并快速挑战到顶层', 51],
  [affairType.secretRealm, '秘境奖励', '收取军队在秘境中收集的奖励', 6],
  [affairType.shura, '修罗战场', '用完今日的快速战斗次数', 49],
  [affairType.towerSweep, '通天塔扫荡', '扫荡已通关的最高一层', 4, PURCHASES],
  [affairType.dailyDungeon, '每日试炼', '用完所选副本今日的免费次数，扫荡已通关的最高一关', 7, DUNGEONS],
  // Comes before the arena's affair, which gives all likes that are left.
  [affairType.championshipLike, '争霸赛点赞', '为争霸赛前三名中的一位仙友点赞', 35],
  [affairType.arenaLike, '竞技场点赞', '为竞技场排名前三的仙友点赞', 2],
  [affairType.postLike, '仙官点赞', '为在位的仙官点赞', 64],
  [affairType.guildAffairs, '公会事务', '开始今日的公会事务，完成后可前往公会领取奖励', 0, ['全部事务', '仅紫色事务']],
  [affairType.guildHall, '公会建设', '为公会出一份力，提升公会等级', 0, PURCHASES],
  [affairType.mountDraw, '坐骑召唤', '进行今日的坐骑召唤', 23, DRAWS],
  [affairType.talismanDraw, '法宝召唤', '进行今日的法宝召唤', 37, DRAWS],
  [affairType.relicDraw, '圣物召唤', '进行今日的圣物召唤', 38, DRAWS],
  [affairType.childDraw, '子女召唤', '进行今日的子女召唤', 41, DRAWS],
];

/**
 * An id is ten times the type plus the position of the choice, counted from 1. An affair of type 7
 * with six choices has the ids 71 to 76, so more than ten choices would run into the ids of the
 * next type. `taskOn` for feature 6 reads '1:1#2:6'; guild affairs, whose feature is 0, get
 * '1:1#2:0#3:0#0:4'.
 */
export const rows: Rows = {
  maidTaskConfig: affairs.flatMap(([type, name, text, feature, options]) =>
    (options?.map((words, i) => `${i + 1}#${words}`) ?? ['0']).map((chose, i) => ({
      id: type * 10 + i + 1,
      type,
      name,
      text,
      chose,
      taskOn: `1:1#2:${feature}${type === affairType.guildAffairs ? `#3:0#0:${PURPLE}` : ''}`,
    })),
  ),
};

/**
 * Awards are kept by affair type, so each type has one result at a time.
 */
export const assistantResults = daily('assistant', () => ({ awards: {} as Record<number, string> }));

answer(RESULTS, (_, player) => ({
  affairMap: Object.entries(assistantResults(player).awards).map(([key, value]) => ({ key, value })),
}));
// The report arrives as JSON text, while RESULTS above answers with a list of key and value. A
// later report for the same type replaces the earlier award and leaves the other types as they
// were.
answer(REPORT, ({ affairMap }, player) => {
  const results: { type: number; award: string }[] = JSON.parse(affairMap);
  for (const { type, award } of results) assistantResults(player).awards[type] = award;
  return {};
});

/** The type and the id that a shop has in the hub, by its number in the assistant. */
const shops: Record<number, readonly [number, number]> = {
  1: [2, 7],
  2: [2, 1],
  4: [2, 3],
  5: [2, 5],
  6: [1, 1],
  7: [1, 2],
  8: [1, 3],
  9: [1, 4],
  10: [1, 6],
  11: [1, 7],
  12: [1, 8],
  14: [3, 2],
};

// `param` lists goods as shop:commodity:count, joined by '#'. '1:205:3#6:12:1' buys three of 205
// at the counter [2, 7], then one of 12 at the counter [1, 1]. A part that is left out becomes 0,
// and as no shop has the number 0, an empty `param` is refused.
answer(BUY, ({ param }, player) => {
  const deals = param.split('#').map((goods) => {
    const [shop = 0, commodityId = 0, count = 0] = goods.split(':').map(Number);
    return counterOf(...(shops[shop] ?? refuse('商店不存在'))).buy(player, commodityId, count);
  });
  return { award: joined(deals.map(({ award }) => award)), cost: joined(deals.map(({ cost }) => cost)) };
});
