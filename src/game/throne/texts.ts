/**
 * Display names of the two shops; `as const` keeps them literal.
 */
export const texts = {
  WZSHOP: '王座商店',
  XIANYUSHOP1: '仙域商店',
} as const;
