/**
 * Holds the Chinese wording for pack limits, payment problems and the choice between tokens and
 * money.
 */
export const texts = {
  PACK_LIMIT_DAY: '每日限购',
  PACK_LIMIT_MONTH: '每月限购',
  PACK_LIMIT_WEEK: '每周限购',
  PAY_NOT_ON_SALE: '暂未开售',
  PAY_NO_PRICE: '该商品暂时无法购买',
  PAY_UNAVAILABLE: '暂时无法发起支付，请稍后再试',
  PAY_YUAN: '元',
  TOENSFOU: '否',
  TOENSLAB1: '当前拥有',
  TOENSLAB2: '张，是否使用',
  TOENSSHI: '是',
  TOKENS_OR_MONEY: '选择“否”则支付',
} as const;
