const attributeNames = {
  hp: '生命',
  atk: '攻击',
  def: '防御',
  sp: '速度',
  crit: '暴击',
  critiDamage: '暴击伤害',
  icrit: '暴击抵抗',
  effectHit: '效果命中',
  effectDodge: '效果抵抗',
  hit: '命中',
  dodge: '闪避',
  trueDamage: '真实伤害',
  damage: '增伤',
  mitigation: '减伤',
  pvpDamage: '对战增伤',
  pvpMitigation: '对战减伤',
} as const;
type Name = keyof typeof attributeNames;

/** Lists name an attribute under its key with "_txt". */
const listNames = Object.fromEntries(Object.entries(attributeNames).map(([key, name]) => [`${key}_txt`, name]));

export const texts = {
  ...attributeNames,
  ...(listNames as Record<`${Name}_txt`, string>),

  /** By star stage. */
  HEROSTAR: ['凡品', '灵品', '玄品', '地品', '天品'] as readonly string[],
  XING: '星',
  UNLOCK: '解锁',
  UNLOCK_SKILL: '解锁技能',
  UNLOCK_TALENT: '解锁天赋',
  MAX_LV: '已满级',
  SHENGJI: '升级',
  HERO_UPLV_LEVELS: '升{0}级',
  HERO_UPLV_LAB3: '突破',
  HERO_UPLV_TO_STARS: '前往升星',
  HERO_CHOOSE_SHARDS: '请先放入足够的碎片',
  HERO_NO_STARS: '该品质的英雄无法升星',

  // Rebirth and conversion
  HEROBEBORN1: '该英雄已上阵',
  HEROBEBORN2: '是否免费重生该英雄',
  HEROBEBORN3: '剩余免费次数',
  HEROBEBORN4: '该英雄正在武神殿中，无法重生',
  HEROBEBORN5: '是否花费{0}重生该英雄？培养所用的材料将全部返还',
  HERO_REBORN_ASCENDED: '该英雄已登仙，重生前须先散去仙力。飞升所用的材料将会返还，是否继续？',
  HERO_IN_DEFENCE: '该英雄正在防守或支援阵容中，无法转换',
  HERO_NOT_UNTRAINED: '只有未经培养的英雄才能转换',
  HERO_NONE_CONVERTIBLE: '所选英雄都无法转换',
  CI: '次',

  // The hero list
  HERO_LIST_COUNT: '英雄 {0}/{1}',
  HERO_LIST_DEPLOYED: '上阵',
  HERO_LIST_SUPPORT: '助战',
  HERO_LIST_HALF_IMMORTAL: '半仙',
  HERO_LIST_IMMORTAL: '真仙',
  HERO_LIST_COMPOSE: '可召唤',
} as const;
