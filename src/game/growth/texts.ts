/**
 * Display strings for talisman growth, in which `{0}` takes the star or level number.
 */
export const texts = {
  YIJIANQIANGHUA: '一键强化',
  QIANGHUA: '强化',
  SHENGXING: '升星',
  FULING: '附灵',
  DENGJI: '等级',
  YIYONGYOUFABAO: '已拥有该法宝',
  SUIPIANBUZU: '碎片数量不足',
  TALISMAN_STARS: '{0}星',
  TALISMAN_TALENT_AT: '附灵{0}级',
  TALISMAN_TALENT_NEEDS: '法宝达到{0}级可继续附灵',
} as const;
