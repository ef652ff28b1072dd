/** Fonts made of pictures, as the first part of their glyphs' paths, and the words for aligning. */
export const FntCMD = {
  PROP_WHITE: 'PublicImage/fnt/0_',
  PROP_GREEN: 'PublicImage/fnt/2_',
  PROP_RED: 'PublicImage/fnt/3_',
  POWER: 'PublicImage/fnt/6_',
  POWER1: 'PublicImage/fnt/1_',
  DISCOUNT: 'PublicImage/fnt/7_',
  VIP1: 'PublicImage/fnt/8_',
  VIP2: 'PublicImage/fnt/9_',
  FIGHT_ATK: 'Fight/fnt/1_',
  FIGHT_RED: 'Fight/fnt/3_',
  FIGHT_GREEN: 'Fight/fnt/2_',
  FIGHT_CRIT: 'Fight/fnt/7_',
  CHAPTER: 'PublicImage/fnt/4_',
  FUND: 'PublicImage/fnt/5_',
  LIMITGIFT: 'PublicImage/fnt/10_',
  LEFT: 'left',
  CENTER: 'center',
  RIGHT: 'right',
  TOP: 'top',
  MIDDLE: 'middle',
  BOTTOM: 'bottom',
} as const;

export type AlignX = 'left' | 'center' | 'right';
export type AlignY = 'top' | 'middle' | 'bottom';

/** The picture of one character; a slash has no file name of its own. */
export const glyphPath = (font: string, char: string): string => `${font}${char === '/' ? 'x' : char}.png`;
