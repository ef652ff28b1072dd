/**
 * Holds the Chinese texts of children's equipment and enlightenment. `ZINVEQUIP_SLOTS` is in the
 * order of the slot numbers, and `ladder.ts` completes the `WUDAOUPLAB` texts with a name or
 * level.
 */
export const texts = {
  ZINVEQUIP_5: '选择装备',
  ZINVEQUIP_SLOTS: ['长命锁', '虎头帽', '百家衣', '虎头鞋', '银铃镯', '拨浪鼓'],
  ZINVEQUIP_WEAR: '穿戴',
  ZINVEQUIP_WORN_BY: '{0}穿戴中',
  ZINVEQUIP_DRESS_ALL: '一键穿戴',
  ZINVEQUIP_UNDRESS_ALL: '一键卸下',
  ZINVEQUIP_NONE: '没有可以穿戴的装备',

  DANGQIANMAOHAO: '当前：',
  WUDAODUAN: '段  ',
  WUDAOLAB1:
    '1. 消耗悟道茶参悟，可提升主角的生命、攻击、速度和法宝属性。\n2. 每一重有八段，八段圆满后可突破至下一重；各重圆满后晋升新的道境。\n3. 部分关口需要通关指定关卡，或达到指定的等级、境界。\n4. 悟道达到指定等级，可领取悟道奖励。',
  WUDAOLAB2: '参悟',
  WUDAOUPLAB1: '需要通关 ',
  WUDAOUPLAB2: '需要主角达到',
  WUDAOUPLAB3: '需要境界达到',
} as const;
