/**
 * The shop's name as the player reads it, in Chinese.
 */
export const texts = {
  HUANGCHENGSHOP: '皇城商店',
} as const;
