/**
 * Holds the wording of the passes; {0} marks the place that fillIn replaces. Some entries are
 * fragments which callers join, so their punctuation counts: WARMAKES4 begins with the full stop
 * that ends the opening conditions.
 */
export const texts = {
  PASS_POINTS: '战令积分',
  PASS_LEVEL: '{0}级',
  PASS_LEVELS: '战令等级',
  PASS_POINTS_LEFT: '距最高奖励还差 {0} 积分',
  PASS_ALL_REACHED: '已达成全部奖励，无需购买',
  PASS_NEEDS_POINTS: '还差 {0} 点经验',
  PASS_TO_TASKS: '做任务，得积分',
  GOUMAIJIFEN: '购买积分',

  WARMAKES2: '解锁后，立即可得',
  WARMAKES4: '。\n三、解锁高级战令后，可再领取每一档的进阶奖励。\n四、本期结束时，积分与未领取的奖励一并清空。',
  WARMAKES5: '一、开启每日、每周的活跃宝箱可获得战令积分，积分达到要求即可领取奖励。\n二、开启条件：',
  WARMAKES6: '创建角色第',
  PENGLAIWARMAKES7: '天',
  PENGLAIWARMAKES8: '创建角色第',
  PENGLAIWARMAKES9: '天开启',
  PENGLAIWARMAKES11: '主角达到',

  WZORDER0: '解锁后，当前等级累计可得',
  WZORDER1: '前往王座之战',
  WZORDER_LEVELS: '战令等级提升 {0} 级',
  WZORDER_RULES:
    '一、参与王座之战可获得战令经验，等级提升即可领取奖励。\n二、解锁高级战令后，可再领取每一级的进阶奖励。\n三、赛季结束时，经验与未领取的奖励一并清空。',

  HEAVENWAR_FLOOR: '层数',
  HEAVENWAR_OFFER: '解锁通天战令全部奖励，立即获得额外奖励',
  XUYAOTONGGUAN: '需要通关',
} as const;
