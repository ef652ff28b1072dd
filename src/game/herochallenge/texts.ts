/**
 * Holds the Chinese wording for the hero memory, the hero trial and the heroes-tried chapters as
 * plain data. Numbers in braces are places for values and count from 0 in the order of the list
 * given to fillIn: with a list of one value, 3, TRIAL_DAY_LEFT reads "第3天试炼剩余:". A translation may
 * move the places about, but must keep their numbers. TRIAL_LAB5 is a list indexed by difficulty,
 * so the entry at index 0 has to stay for difficulty 1 to give 普通 and 4 to give 地狱. Line breaks
 * within the rules are part of the text.
 */
export const texts = {
  // Hero memory
  MEMORY_PAST: '往日之影',
  MEMORY_DREAM: '梦境历劫',
  MEMORY_PAST_STATUS: '已通关 {0}/{1} 关',
  MEMORY_DREAM_STATUS: '剩余挑战 {0} 次',
  MEMORY_OPENS_ON: '{0} 00:00 开启',
  MEMORY_AFTER_CHAPTER: '通关{0}.{1}解锁',
  MEMORY_LEVEL_LOCKED: '请先通关上一关',
  MEMORY_CHAPTER: '第{0}章',
  MEMORY_LEVEL: '{0}-{1} {2}',
  MEMORY_CHAPTER_AWARD: '通关第{0}章可获得',
  MEMORY_CHAPTER_CLEARED: '通过第{0}章获得',
  MEMORY_LEVEL_AWARD: '{0}-{1} 关卡奖励',
  MEMORY_CHAPTER_PROGRESS: '章节通关进度 ({0}/{1})',
  MEMORY_RECORD_ENEMY: '第{0}章 {1}',
  MEMORY_NO_REPORT: '这场战斗没有留下战报',
  MEMORY_PAST_RULES:
    '1. 往日之影按章节依次挑战，部分章节到活动指定日期才会开启。\n2. 每一关由关卡提供的昔日英雄出战，标记为主角的英雄必须上阵。\n3. 首次通关可观看剧情，之后可在“剧情回顾”中重温。\n4. 通关一章的全部关卡后，可领取章节奖励。',
  MEMORY_DREAM_RULES:
    '1. 梦境历劫按章节依次挑战，部分章节需先通关往日之影的指定关卡。\n2. 每次挑战消耗一次挑战次数，次数每日零点恢复。\n3. 已通关的章节可直接扫荡，获得扫荡奖励。\n4. 挑战可提升祝福等级，增强全体英雄。\n5. 战斗中造成的伤害会累计并参与排行，终章可领取累计伤害奖励。',
  MEMORY_AFTER_LEVEL: '通关往日之影第{0}章解锁',
  MEMORY_AFTER_LAST_DREAM: '通过梦境历劫上一章解锁',
  MEMORY_AFTER_DREAM: '通过梦境历劫第{0}章解锁',
  MEMORY_FIRST_AWARD: '首通奖励',
  MEMORY_SWEEP_AWARD: '扫荡奖励',
  MEMORY_SWEEP: '扫荡',
  MEMORY_FINAL_STORY: '频繁的战斗唤醒了藏在梦境深处的梦魇，击败这最后的敌人，才能打破这个虚幻的梦境！',
  MEMORY_HP: '生命',
  MEMORY_ATK: '攻击',
  MEMORY_WISH_LEVEL: '仙灵祝福 {0}级',
  MEMORY_WISH_ALL: '全体英雄提升',
  MEMORY_WISH_HERO: '{0}额外提升',
  MEMORY_OWN_DAMAGE: '累计伤害 {0}',
  MEMORY_NOBODY: '虚位以待',
  MEMORY_OWN_RANK: '我的排名 {0}',

  // Hero trial
  TRIAL_LAB1: '英雄试炼',
  TRIAL_LAB2: '每日开启四重试炼\n击败镇守的首领，赢取丰厚奖励',
  TRIAL_LAB3: '总奖励预览',
  TRIAL_LAB4:
    '1. 活动期间，每日开启普通、困难、噩梦、地狱四种难度的试炼。\n2. 每种难度每日可通关一次，通关后获得通关奖励，次日零点重置。\n3. 全服首位通关某一难度的玩家将成为当日的首杀。\n4. 累计通关可在“总奖励”中领取额外奖励。\n5. 试炼使用主阵容出战。',
  TRIAL_LAB5: ['', '普通', '困难', '噩梦', '地狱'],
  TRIAL_AWARD: '通关奖励',
  TRIAL_RECORDS: '通关记录',
  TRIAL_DAY_LEFT: '第{0}天试炼剩余:',
  TRIAL_OTHER_DAY: '今日的试炼已更新，请重新选择难度',

  // Heroes-tried chapters
  HEROESTRIED_NAME: '武林传奇',
  HEROESTRIED1: '该关卡已通关',
  HEROESTRIED3: '等级不足，章节尚未开启',
  HEROESTRIED_STATUS: '已通章节',
  HEROESTRIED_OPENS: '{0}级开启',
  HEROESTRIED_LEVEL: '{0} {1}/{2}',
  HEROESTRIED_RULES:
    '1. 达到指定等级后开启对应章节，章节内的关卡需依次挑战。\n2. 每个关卡最多有三队敌人，需以同一阵容连续击败，英雄的生命与主角的灵力会延续到下一场。\n3. 每场战斗须在15回合内获胜。\n4. 点击“攻略”可查看其他玩家的通关录像。',
};
