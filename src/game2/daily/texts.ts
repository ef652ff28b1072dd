/**
 * Holds the words of the staged trial and the boss challenge, which code reads through
 * `TxtContents`. Marks such as `{0}` are filled by position, so a changed sentence must keep their
 * numbers: `QIMEN_LEVEL` with 3 becomes 第3关, and `QIMEN_TOO_HARD` takes the power first and the
 * difficulty's name second. The lists of difficulties open with an empty entry because
 * difficulties count from 1, which makes `QIMEN_DIFFICULTY[3]` 绝境.
 */
export const texts = {
  // ---- the staged trial
  QIMENDUNJIA: '遁甲试炼',
  QIMENSHANGDIAN: '遁甲商店',
  QIMEN_DIFFICULTY: ['', '初阶', '进阶', '绝境'] as readonly string[],
  QIMEN_TOO_HARD: '战力未达到推荐的{0}，难度选定后当日不可更改，确定选择{1}吗？',
  QIMEN_LEVEL: '第{0}关',
  QIMEN_CHEST: '神秘宝箱',
  QIMEN_PROGRESS: '当前进度',
  QIMEN_ENTRIES: '今日剩余挑战次数',
  QIMEN_ALL_PASSED: '全部通关',
  QIMEN_EARLIER_FIRST: '请先通过前面的关卡',
  QIMEN_PASSED: '该关卡已通过',
  QIMEN_RULES:
    '1. 每日可选择一种难度，选定后当日不可更改。\n2. 试炼使用专属阵型，英雄每战之后的血量会保留到下一战，阵亡的英雄无法继续出战。\n3. 对手受到的伤害同样会保留，可更换英雄再次挑战。\n4. 途中的神秘宝箱里有稀有商品出售，打开宝箱后即可前往下一关。\n5. 每日0点重置进度，所有英雄恢复满血。',
  MICANGSHANGDIAN: '秘藏商店',
  GUANBI: '关闭',

  // ---- the boss challenge
  CHALLENGETRIAL_NAME: '首领挑战',
  CHALLENGETRIAL_LAB1:
    '1. 活动期间每日可挑战首领若干次，每次挑战都会按造成的伤害获得积分。\n2. 每位首领有多种难度，每种难度只保留最好成绩。\n3. 击败某一难度的首领后，该难度即告通关，不能再次挑战。\n4. 累计挑战次数达到要求，可领取挑战奖励。\n5. 活动结束后，按总积分排名通过邮件发放排行奖励。',
  CHALLENGETRIAL_LAB6: '首领伤害排行',
  CHALLENGETRIAL_LAB14: '暂未参与',
  CHALLENGETRIAL_DIFFICULTY: ['', '普通', '困难', '噩梦', '地狱', '绝境'] as readonly string[],
  CHALLENGETRIAL_TOTAL: '总积分排行',
  CHALLENGETRIAL_OVER: '当前活动不存在',
  CHALLENGETRIAL_HURT: '首领伤害：{0}',
  CHALLENGETRIAL_POINTS: '首领积分：{0}',
  CHALLENGETRIAL_RISE: '{0}（+{1}）',
  CHALLENGETRIAL_RANK: '我的排名：{0}',
  CHALLENGETRIALRANK_1: '排行榜每五分钟刷新一次',
  CHALLENGETRIALRANK_2: '排行奖励在活动结束后通过邮件发放',
  CHALLENGETRIALRANK_3: '保持排名即可获得奖励',
  CHALLENGETRIALRANK_BAND: '前{0}%',
  SHANGHAIMAOHAO: '伤害：',
};
