export const texts = {
  WZSHOP: '王座商店',
} as const;
