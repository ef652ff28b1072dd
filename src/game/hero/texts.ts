/**
 * Gathers the words that the hero screens show, keyed by the names under which the code asks for
 * them. The attribute names are written once and offered under two keys, so `hp` and `hp_txt` both
 * give '生命' and can't drift apart. Numbers in braces are places for values, counted from 0:
 * '升{0}级' with 5 reads '升5级'. The lists are read by index, so the order of their entries carries
 * meaning.
 */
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
/**
 * Taken from the object itself, so a new attribute needs only its entry above; its "_txt" key then
 * follows in the type as well as in the value.
 */
type Name = keyof typeof attributeNames;

/** Lists name an attribute under its key with "_txt". */
const listNames = Object.fromEntries(Object.entries(attributeNames).map(([key, name]) => [`${key}_txt`, name]));

/**
 * Object.fromEntries forgets which keys it was given, so the cast names them again; without it a
 * mistyped "_txt" key would pass the compiler. The `as const` at the end keeps each text as a
 * literal, while the lists are widened to plain string arrays for lookups with a computed index.
 * Entry 0 has to stay even where it is empty: quality 3 must find '紫色', and removing the '' would
 * shift every colour by one. A key written here twice would silently take the later text.
 */
export const texts = {
  ...attributeNames,
  ...(listNames as Record<`${Name}_txt`, string>),

  /** By star stage. */
  HEROSTAR: ['凡品', '灵品', '玄品', '地品', '天品', '半仙'] as readonly string[],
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

  // The level-up screen and its pop-ups
  QUAN_FU: '全服',
  DI: '第',
  QIANWANGWUSHENDIAN: '前往武神殿',
  HERO_UPLV_LAB2: '一键穿戴',
  YIJIANTUOZHUANG: '一键卸下',
  HERO_UPLV_LAB4: '突破',
  HERO_LV_CAP: '等级上限',
  HERO_UP_LV: '拥有{0}个{1}级英雄后可继续升级',
  STAR_LAB1: '升星后可继续升级',
  GUIDE_TEXT53: '等级已到上限，突破之后才能继续变强',
  HPATKDEFADD: ['生命成长', '攻击成长', '防御成长'] as readonly string[],
  SKILL_TYPE1: '主动',
  SKILL_TYPE2: '被动',
  SKILL_TYPE3: '普攻',
  SKILL_LOGIC1: '伤害',
  SKILL_LOGIC2: '状态',
  SKILL_LOGIC3: '治疗',
  SKILL_LOGIC4: '复活',
  SKILL_COST: '法力',
  SKILL_COOLDOWN: '冷却',

  // Stars
  SHENGXING: '升星',
  TALENT_UP: '天赋等级',
  HERO_SHARD: '碎片',
  HERO_SHARD_RACES: ['任意', '天庭', '幽冥', '蓬莱', '人间', '洪荒'] as readonly string[],
  HERO_SHARD_QUALITIES: ['', '绿色', '蓝色', '紫色', '橙色', '红色', '金色'] as readonly string[],
  HERO_STAR_NEEDS: '需要：{0}',
  HERO_STAR_NO_SUBSTITUTES: '万能碎片不足',

  // Ascension
  DENGXIANLAB1: '升星',
  DENGXIANLAB2: '登仙台',
  DENGXIANLAB3: '飞升',
  DENGXIANLAB4: '星图',
  DENGXIANLAB6: '是否花费{0}重置该英雄的大千星图？',
  DENGXIANLAB8: '晋升半仙',
  DENGXIANLAB9: '晋升将消耗所选的材料，并开启飞升与大千星图，另可任选一项祝福：\n{0}\n是否继续？',
  DENGXIANTSAK1: '英雄星级升满',
  DENGXIANTSAK2: '专属神器强化至',
  DENGXIANTSAK3: '主角等级达到',
  DENGXIANTSAK4: '飞升至',
  HERO_DENGXIAN_LAB1: '点击空白处返回',
  HERO_DENGXIAN_LAB6: '技能栏尚未解锁',
  HERO_DENGXIAN_LAB7: '渡劫登仙后开启',
  HERO_DENGXIAN_LAB8: '技能栏已经解锁',
  HERO_DENGXIAN_LAB9: '该英雄已位列真仙',
  WANGZUOZHANZHENG4: '奖励已领取',
  HERO_DENGXIAN_DONE: '已完成',
  HERO_DENGXIAN_UNLOCK: '点击解锁',
  HERO_DENGXIAN_CHOOSE: '点击选择一门仙法',
  HERO_DENGXIAN_SLOTS: ['半仙祝福', '真仙法门'] as readonly string[],
  /** By the number of steps that the hero has taken. */
  HERO_DENGXIAN_HINTS: [
    '晋升半仙，开启试炼、飞升与星图',
    '完成四项试炼，即可渡劫登仙',
    '已位列真仙，仙法可随时更换',
  ] as readonly string[],
  HERO_ASCENDED: ['脱胎换骨，已成半仙之体', '渡过天劫，从此位列真仙'] as readonly string[],
  HERO_WORLD_CHART: '第{0}星图 {1}/{2}',

  // Skins
  JIACHENG: '加成',
  YIJIHUO: '已激活',
  YINGXIONGWEIYONGYOU: '尚未拥有该英雄',
  HEROSKINLAB6: '皮肤故事',
  HERO_SKIN_OWN: '默认',
  HERO_SKIN_WEAR: '穿戴',
  HERO_SKIN_WORN: '已穿戴',
  HEROSKIN_TIP:
    '一、激活皮肤即可获得它的属性，不必穿在身上。\n\n二、同一位英雄的多款皮肤，属性可以叠加。\n\n三、穿戴后，英雄的头像、卡牌与战斗形象都会改变。\n\n四、限时皮肤到期后自动卸下，属性随之失效。',

  // The hero list
  HERO_LIST_COUNT: '英雄 {0}/{1}',
  HERO_LIST_DEPLOYED: '上阵',
  HERO_LIST_SUPPORT: '助战',
  HERO_LIST_HALF_IMMORTAL: '半仙',
  HERO_LIST_IMMORTAL: '真仙',
  HERO_LIST_COMPOSE: '可召唤',
} as const;
