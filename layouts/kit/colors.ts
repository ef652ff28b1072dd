import type { Ground } from './part.ts';

/** Text colours by what they mean, on paper and on dark grounds or scenery. */
const tones = {
  main: ['#414f64', '#ffffff'],
  caption: ['#544339', '#e6e6ff'],
  minor: ['#75664f', '#e6e6ff'],
  strong: ['#2f3534', '#ffffff'],
  title: ['#544339', '#ffe9a6'],
  good: ['#009b04', '#8ee88f'],
  bad: ['#ff0000', '#ff8d7d'],
  locked: ['#75664f', '#aea3b5'],
  // Names of things by quality.
  quality1: ['#16702d', '#8ee88f'],
  quality2: ['#1b66b8', '#7fcbff'],
  quality3: ['#7a38bd', '#d9a6ff'],
  quality4: ['#a54a04', '#ffb75a'],
  quality5: ['#c4262a', '#ff8d7d'],
  quality6: ['#835a08', '#ffe56f'],
  quality7: ['#b03a83', '#ffc4e6'],
} as const;
export type Tone = keyof typeof tones;

export const colorOn = (ground: Ground, tone: Tone): string => tones[tone][ground === 'silk' ? 0 : 1];

/** Outline of light text on scenery. */
export const OUTLINE = '#0f2336';
