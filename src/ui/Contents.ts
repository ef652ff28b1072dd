import { clamp } from '../core/clamp.ts';

type Colours = readonly [onLight: string, onDark: string];

/** Colours of names on light and on dark grounds, by quality; 0 is for things without one. */
const HERO_NAME_COLOUR: readonly Colours[] = [
  ['#414f64', '#ffffff'],
  ['#16702d', '#8ee88f'],
  ['#1b66b8', '#7fcbff'],
  ['#7a38bd', '#d9a6ff'],
  ['#a54a04', '#ffb75a'],
  ['#c4262a', '#ff8d7d'],
  ['#835a08', '#ffe56f'],
  ['#b03a83', '#ffc4e6'],
];

/** Colours of a cost that the player can pay, and of one that he can't, without "#". */
const costs = { onLight: ['009b04', 'ff0000'], onDark: ['8ee88f', 'ff8d7d'] } as const;
/** The style of `getCostColor` for dark grounds. */
export const ON_DARK = 3;

/** Colours and pictures for names, costs, races, classes and qualities, the same on all screens. */
export const Contents = {
  HERO_NAME_COLOUR,
  /** `column` 1 is for dark grounds. */
  nameColour: (quality: number, column = 0): string =>
    HERO_NAME_COLOUR[clamp(quality, 0, HERO_NAME_COLOUR.length - 1)]![column === 1 ? 1 : 0],
  /** A colour without "#", as `getHtmlText` takes it. */
  getCostColor: (isEnough: boolean, style = 0): string =>
    costs[style === ON_DARK ? 'onDark' : 'onLight'][isEnough ? 0 : 1],

  /** The picture of a race; 0 stands for all races. */
  getHeroRace: (race: number): string => `PublicImage/img_race_${race}.png`,
  getHeroClasses: (kind: number): string => `PublicImage/img_class_${kind}.png`,
  /** The empty cell of a quality. */
  getQualityBg: (quality: number): string => `PublicImage/img_quality_0${quality}.png`,
};
