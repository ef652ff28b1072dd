/**
 * Holds the wording of the lead's panels, read by key. Numbers in braces are filled by position:
 * TREE_BREAK takes the method's name as {0} and its gains as {1}, so the order of the values at
 * the call must match. LEAD_hp, LEAD_atk and LEAD_sp are found by joining LEAD_ with an
 * attribute's key, so renaming one breaks the realm picture though the full name isn't written
 * there. The lists for states and digits have a blank at index 0, which lets them be read with
 * numbers from 1 on. Line breaks inside the rules separate their paragraphs.
 */
export const texts = {
  BAOCUN: '保存',
  NOT_DRESS: '未佩戴',
  SLOT_OPENS: '{0}级解锁',
  TALISMAN_ON: '佩戴',
  TALISMAN_OFF: '卸下',
  TALISMAN_MANA: '法力消耗 {0}',
  TALISMAN_NO_MANA: '不耗法力',
  TALISMAN_COOLDOWN: '冷却{0}回合',
  LEADING_LAB1:
    '一、主角不占阵位，在阵后以法宝助战，最多可携带三件法宝的技能。\n\n二、法宝位随等级提升逐一开启。各玩法的阵容可以另配法宝，未配置时沿用这里的法宝。\n\n三、境界、心法、时装、称号与头像框都能提升主角属性，主角战力计入总战力。',
  LEADING_LAB3: '选择主角带入战斗的法宝技能',
  LEAD_ATT1: '生命\n速度\n法宝暴击\n法宝命中',
  LEAD_ATT2: '攻击\n法宝伤害\n法宝暴伤',
  SHUXINGJIACHENG: '属性加成',
  ZANWUSHUXINGJIACHENG: '暂无属性加成',

  FASHION_0:
    '一、消耗时装道具即可解锁时装，解锁后可随时换穿。\n\n二、所有已解锁时装的属性同时生效，与是否穿戴无关。\n\n三、穿戴的时装决定主角的形象、头像与出手特效。\n\n四、多余的时装道具可在背包中分解。',

  FASHION_RESOLVE: '已拥有这件外观。是否将{0}件{1}分解为{2}？',

  LEAD_REALM1:
    '一、完成并领取当前境界的全部任务后，即可消耗材料突破。\n\n二、每次突破都会提升主角的属性，更高的境界才能穿戴、锻造更高阶的装备。\n\n三、达到指定境界后，可领取一次境界奖励。',
  LEAD_REALM2: '生命\n攻击\n速度',
  LEAD_hp: '生命',
  LEAD_atk: '攻击',
  LEAD_sp: '速度',
  NOT_OPEN: '未开启',
  JINGJIEJINGLI: '境界奖励',
  QIANGWANGLINGQU: '前往领取',
  PUTONGJIANGLI: '普通奖励',
  GAOJIJIANGLI: '高级奖励',
  REALM_HIGHEST: '已臻最高境界',
  REALM_NO_TASKS: '机缘已至，无需历练即可突破',

  YIJIESUO: '已解锁',
  TITLE_UNLOCK: '解锁',
  TITLE_DRESS: '佩戴',
  TITLE_LASTS: '有效期',
  TITLE_LEFT: '剩余时间',
  TITLE_RULES:
    '一、消耗称号道具即可解锁称号，佩戴后显示在主角头顶。\n\n二、所有生效中的称号同时提供属性，与是否佩戴无关。\n\n三、限时称号到期后失效，可以再次解锁。',

  LEVEL_UP_OPENED: '新功能开启',
  LEVEL_UP_COMING: '即将开启',
  LEVEL_UP_OPENS_AT: '{0}级开启',

  JIE: '阶',
  TUPO: '突破',
  XIULIAN: '修炼',
  JIHUOCHENGGONG: '激活成功',
  /** The states of a completion bonus, from 1 on. */
  LEADINGROLE_1: ['', '已激活', '可激活', '未激活'],
  /** The digits from 1 on, then ten, hundred, thousand, ten thousand, and zero. */
  LEADINGROLE_2: ['', '一', '二', '三', '四', '五', '六', '七', '八', '九', '十', '百', '千', '万', '零'],
  LEADINGROLE_11: '圆满',
  LEADINGROLE_12: '门心法',
  LEADINGROLE_15: '已经领悟过这门心法',
  LEADINGROLE_16: '已经是第一层了',
  LEADINGROLE_17: '已经是最后一层了',
  LEADINGROLE_18: '请先修炼前面的穴位',
  LEADINGROLE_20: '这门心法已修炼圆满',
  LEADINGROLE_21: '境界达到',
  TREE_TIERS: '{0}/{1}层',
  TREE_TIER: '第{0}层',
  TREE_TIER_TALENT: '{0}层圆满',
  TREE_LAST_TALENT: '心法圆满',
  TREE_CONDITIONS: '领悟条件',
  TREE_BONUSES: '领悟加成',
  TREE_TAKES: '领悟耗时 {0}',
  TREE_COMPREHENDING: '领悟中 {0}',
  TREE_BREAK: '是否冲开{0}的本层玄关？\n{1}',
  TREE_RULES:
    '一、满足条件后即可领悟心法，部分心法需要一段时间才能悟透。\n\n二、消耗材料逐一冲开穴位，属性加给主角与所有英雄。\n\n三、每层修炼圆满，可激活该层的心法天赋。\n\n四、圆满的心法达到一定数量，可激活圆满加成。',
} as const;
