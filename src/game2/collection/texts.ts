/**
 * Holds the Chinese texts for hero affection and hero support by key. Slots such as {0} are for
 * values put in later, so a rewording has to keep them. HEROSUPPORT1 and HEROSUPPORT5 enclose a
 * level's name in one phrase.
 */
export const texts = {
  FAVORABILITY1:
    '1. 向英雄赠送礼物，可提升他的好感度，同时计入总好感。\n2. 英雄喜爱的礼物排在最前；珍贵的礼物对每位英雄有赠送上限。\n3. 英雄的好感达到一定等级可领取奖励，英雄有时还会回礼。\n4. 总好感等级为全体英雄增加属性，达到指定等级还会激活等级加成。',
  FAVORABILITY3: '好感等级不足',
  FAVORABILITY5: '总好感：',
  FAVORAB4: '承蒙厚爱，一点心意还请收下。',
  FAVOR_POINTS: '好感度',
  FAVOR_LEVEL: '好感{0}级',
  FAVOR_TOTAL_LEVEL: '总好感{0}级',
  FAVOR_NEXT_STAGE: '{0}级激活 {1}',
  FAVOR_ALL_STAGES: '已全部激活',
  FAVOR_GIFT_CAPPED: '该礼物已达赠送上限',
  FAVOR_GIFT_COUNT: '已赠 {0}/{1}',
  FAVOR_GIFT_ANY: '不限次数',
  FAVOR_THANKS: '{0}收下了你的礼物',

  HEROSUPPORT1: '助战',
  HEROSUPPORT2: '助战技能',
  HEROSUPPORT_LOCKED: '未解锁',
  HEROSUPPORT4:
    '1. 解锁助战后，布阵时可多安排一位助战英雄。\n2. 助战等级为全体英雄增加生命、攻击与防御。\n3. 助战英雄在战斗中携带已解锁的助战技能，技能随助战等级提升。',
  HEROSUPPORT5: '解锁',
  HEROSUPPORT6: '助战位还没有英雄，确定要开始战斗吗？',
} as const;
