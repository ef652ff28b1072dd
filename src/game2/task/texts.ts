/**
 * The assistant's wording by key; `LittleMaidComplete` puts the number of its records in place of
 * `{0}`.
 */
export const texts = {
  LITTLEMAID1: '不足，无法购买',
  LITTLEMAID2: '请先勾选要购买的商品',
  LITTLEMAID3: '不足，无法执行',
  LITTLEMAID4: '请先勾选要执行的事务',
  LITTLEMAID6: '是否花费以下资源，购买所有勾选的商品？',
  LITTLEMAID7: '今日事务已全部完成',
  LITTLEMAID13: '一键执行',
  LITTLEMAID14: '一键购买',
  LITTLEMAID15: '小仙忙碌中…',
  LITTLEMAID16: '已办妥 {0} 件事务',
  LITTLEMAID17: '暂无限购商品',
  LITTLEMAID18: '折',
} as const;
