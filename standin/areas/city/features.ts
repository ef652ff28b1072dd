/*
 * Says when each feature of the game opens and builds the tables for it. Two lists feed one table:
 * `previews`, whose entries also carry an introduction and an award, and `others`, which have just
 * a type, a name and a condition. Both pass through rowOf, which fills in the missing conditions
 * and adds the mail to features with a gift. The texts of those mails come from the previews
 * again. hasLevelFor then reads the finished table by type, so a type should occur once in the two
 * lists together.
 */
import { SelfOpenId } from '../../../src/game/city/SelfOpenId.ts';
import { huntFeature } from '../../../src/game/draws/hunt/kinds.ts';
import { type Player, type Rows, rowsOf } from '../../area.ts';
import { role } from '../player/role.ts';

/**
 * Conditions for opening; one left out becomes 0 in the row.
 */
type Opening = { lv?: number; checkpointId?: number; day?: number };
/**
 * The common start of the entries in both lists. A preview appends two texts to it, so rowOf can
 * serve both.
 */
type Feature = readonly [type: number, name: string, opens: Opening];

const from = (lv: number): Opening => ({ lv });
const after = (checkpointId: number): Opening => ({ checkpointId });
const day = (number: number, lv = 0): Opening => ({ day: number, lv });
/**
 * Empty, so level, checkpoint and day all stay 0.
 */
const ALWAYS: Opening = {};

/** The features that are announced before they open, in this order, with what one does there and what it brings. */
const previews: readonly (readonly [...Feature, intro: string, award: string])[] = [
  [5, '快速挂机', { lv: 4, checkpointId: 3 }, '一次收取两小时的历练收益，省时又省力。', '2:1:1#1:5:1'],
  [25, '奇货坊', from(6), '坊中奇珍每日更新，用元宝与铜币便能换来。', '2:5:1#31:5:1'],
  [24, '好友', from(8), '结识四方仙友，每日互赠友情点。', '6:1:1'],
  [4, '通天塔', { lv: 10, checkpointId: 10 }, '逐层登塔，首次通关便有厚礼，还可与仙友比拼层数。', '1:1:1#2:5:1'],
  [65, '图鉴传记', from(11), '翻阅英雄的传记，每读一篇都有一份薄礼。', '1:1:1#2:1:1'],
  [3, '云游商人', from(12), '商人云游归来，折扣奇珍先到先得。', '2:5:1#1:5:1'],
  [72, '装备强化', from(14), '用强化石淬炼装备，一件凡铁也能陪你走得更远。', '121:5:1'],
  [2, '竞技场', from(15), '与同服高手切磋，名次越高，每晚的奖励越丰厚。', '1:1:1#7:1:1'],
  [18, '锻坊', from(16), '熔炼凡铁，锻造神兵，成套装备另有加成。', '31:6:1#32:6:1'],
  [27, '往生庙', from(17), '重生英雄，分解装备，取回投入的材料。', '2:5:1'],
  [288, '贴身小仙', from(21), '每日琐事交给小仙，一键便能办妥。', '2:1:1#1:5:1'],
  [7, '每日试炼', from(22), '六座副本各有所长，每日都能免费挑战，通关后一键便可扫荡。', '2:5:1#2601:5:1'],
  [22, '派遣', from(24), '委派英雄外出办事，他们归来时总会带回惊喜。', '1:1:1#31:5:1'],
  [32, '城中奇遇', from(24), '城中时有落难之人与奇事，出手相助便有回报。', '1:1:1#2:1:1'],
  [69, '好感', from(26), '送英雄心爱之物，情谊越深，全队越强。', '1:1:1#2:1:1'],
  [37, '法宝', from(28), '炼制法宝，关键回合扭转战局。', '1:9:1#2:9:1'],
  [23, '坐骑', from(30), '在御兽园中召唤灵兽，与你一同出战。', '1:11:1#2:11:1'],
  [13, '姻缘', from(40), '与心仪的仙友喜结连理，共赴情缘副本。', '1:1:1#208:5:1'],
  [35, '争霸赛', day(7, 42), '群雄逐鹿，押注你看好的冠军。', '1:1:1#3:5:1'],
  [38, '圣物召唤', day(10, 46), '召唤上古圣物，为全队带来祝福。', '1:13:1#2:13:1'],
  [53, '王座之战', day(14, 50), '跨服夺取王座，号令群雄。', '1:1:1#32:1:1'],
  [79, '紫微神殿', day(21, 60), '登临神殿，点亮紫微星图。', '1:1:1#3854:5:1'],
  [76, '机关', day(28, 65), '收集机关部件，组装威力惊人的战械。', '1:43:1#2:43:1'],
];

/**
 * These get neither `isShow` nor a place in the sequence. Their order has no effect on the numbers
 * of the previews.
 */
const others: readonly Feature[] = [
  [1, '封将台', ALWAYS],
  [6, '秘境', { lv: 20, checkpointId: 24 }],
  [8, '装备', from(3)],
  [9, '法宝背包', from(28)],
  [10, '坐骑养成', from(30)],
  [11, '异界首领', day(3, 38)],
  [12, '圣物', from(34)],
  [14, '装备合成', from(20)],
  [15, '巅峰竞技', day(9, 44)],
  [17, '资源找回', from(25)],
  [19, '高级寻宝', from(35)],
  [20, '时装', from(14)],
  [21, '任务', from(2)],
  [26, '排行榜', from(10)],
  [28, '段位赛', day(5, 36)],
  [29, '遁甲试炼', from(34)],
  [30, '武林传奇', from(38)],
  [33, '称号', from(16)],
  [34, '英雄榜', from(20)],
  [36, '公会战', day(4, 30)],
  [40, '情缘副本', from(42)],
  [41, '子女', day(12, 45)],
  [42, '藏宝', from(33)],
  [43, '头像框', from(5)],
  [45, '子女养成', day(12, 45)],
  [46, '武神殿', from(62)],
  [47, '攻城战', day(6, 40)],
  [48, '炼狱试炼', day(8, 43)],
  [49, '修罗战场', from(44)],
  [50, '英雄皮肤', from(26)],
  [51, '仙宫寻宝', from(40)],
  [52, '战魂', day(15, 52)],
  [54, '跨服竞技', day(8, 45)],
  [56, '坐骑皮肤', from(40)],
  [57, '阵营试炼', day(11, 47)],
  [58, '逆天战魂', day(15, 52)],
  [60, '每周任务', from(20)],
  [61, '每日任务', from(4)],
  [62, '专属神器', day(13, 50)],
  [64, '官职争夺', day(9, 48)],
  [67, '登仙', day(16, 55)],
  [68, '英雄助战', from(45)],
  [70, '悟道', day(17, 56)],
  [71, '公会演武', day(10, 42)],
  [73, '王座巅峰赛', day(18, 58)],
  [74, '跨服排行', day(8, 40)],
  [75, '组队争霸', day(12, 50)],
  [77, '阵营羁绊', from(24)],
  [80, '神殿首领', day(24, 62)],
  [201, '等级冲刺', ALWAYS],
  [202, '成长基金', from(5)],
  [206, '首充', from(3)],
  [208, '月卡', from(5)],
  [209, '英雄试炼', from(20)],
  [210, '七日目标', from(4)],
  [211, '邀请好友', from(10)],
  [213, '养成礼包', from(15)],
  [217, '供奉有礼', from(18)],
  [218, '特权商店', from(12)],
  [219, '阵营定制', from(25)],
  [221, '幸运宝库', from(20)],
  [225, '双周好礼', from(15)],
  [229, '周卡', from(8)],
  [234, '投资基金', from(12)],
  [236, '限时礼包', from(6)],
  [237, '限时商店', from(20)],
  [238, '每日礼包', from(5)],
  [241, '通用战令', day(2, 15)],
  [242, '心愿英雄', from(25)],
  [243, '幸运扭蛋', from(20)],
  [244, '珍宝商店', from(22)],
  [245, '乐享拼图', from(18)],
  [246, '许愿灯', from(20)],
  [247, '幸运点赞', from(15)],
  [248, '通天战令', from(20)],
  [249, '幸运翻牌', from(20)],
  [250, '心愿招募', from(25)],
  [251, '限定皮肤', from(26)],
  [253, '冲榜', from(10)],
  [254, '潜龙立营', from(12)],
  [256, '英雄回忆', from(28)],
  [257, '游历等级', from(16)],
  [258, '招财树', from(14)],
  [260, '七日必争', from(10)],
  [262, '全民历练奖', after(8)],
  [263, '全民供奉奖', after(12)],
  [264, '王座战令', day(14, 50)],
  [266, '满减优惠', from(20)],
  [268, '材料礼包', from(18)],
  [269, '达标奖励', from(12)],
  [270, '大冒险', from(22)],
  [271, '幸运抓娃娃', from(20)],
  [272, '烽火连城', from(30)],
  [273, '祈愿天灯', from(20)],
  [274, '佳节盛会', from(24)],
  [275, '蓬莱战令', day(5, 30)],
  [276, '终身礼包', from(12)],
  [277, '购买赠礼', from(15)],
  [282, '境界战令', from(5)],
  [283, '许愿礼包', from(20)],
  [285, '仙界迷踪', from(35)],
  [huntFeature.ordinary, '寻宝', from(20)],
  [SelfOpenId.TTZL, '图腾', day(20, 60)],
  [SelfOpenId.EXCHARGE_STORE, '兑换商店', from(20)],
  [SelfOpenId.DBCZ, '单笔好礼', from(10)],
];

/** The features in `withGift` send this by mail when they open. */
const GIFT = '1:1:50#2:1:20000';
/**
 * Added to the type to give the mail's id: the mail of feature 18 is 3018. Feature row and mail
 * row both compute it this way and must agree.
 */
const MAILS = 3000;
/**
 * Each type here has to be among the previews, because the mail's text is made from the
 * introduction. One taken from `others` would point to a mail that has no row.
 */
const withGift = [4, 2, 18, 23, 37, 27];

/**
 * The zeros come before `opens`, so that its values win: type 4 ends up with level 10, checkpoint
 * 10 and day 0. The mail's fields are absent, not empty, for features without a gift.
 */
const rowOf = ([type, name, opens]: Feature) => ({
  name,
  type,
  lv: 0,
  checkpointId: 0,
  day: 0,
  ...opens,
  icon: `image/SystemOpen/open_${type}.png`,
  ...(withGift.includes(type) && { isMail: 1, mail: MAILS + type, mailAward: GIFT }),
});

/** Whether the player has the level for a feature. */
export function hasLevelFor(player: Player, feature: number): boolean {
  // Looks at the level alone. Feature 35 opens on day 7 at level 42, and a player of level 42
  // passes here on any day; checkpoint and day are left to the caller.
  const row = rowsOf('systemOpenConfig').find(({ type }) => type === feature);
  // A feature without a row counts as open to everybody.
  return !row || role(player).userLv >= row.lv;
}

/**
 * `sequence` and `openDrder` are the position in `previews` counted from 1, so moving an entry
 * there renumbers those after it.
 */
export const rows: Rows = {
  systemOpenConfig: [
    ...previews.map(([type, name, opens, intro, award], index) => ({
      ...rowOf([type, name, opens]),
      intro,
      award,
      isShow: 1,
      sequence: index + 1,
      openDrder: index + 1,
      openIcon: `image/SystemOpen/open_${type}.png`,
    })),
    ...others.map(rowOf),
  ],
  mailConfig: previews
    .filter(([type]) => withGift.includes(type))
    .map(([type, name, , intro]) => ({
      id: MAILS + type,
      headline: `${name}已开启`,
      msessage: `${intro}随信附上贺礼。`,
    })),
};
