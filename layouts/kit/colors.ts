/** Text colours by the ground they stand on. */
export const onSilk = { main: '#414f64', caption: '#544339', strong: '#2f3534', minor: '#75664f' } as const;
export const onAzure = { main: '#ffffff', title: '#ffe9a6', minor: '#e6e6ff', locked: '#aea3b5' } as const;
/** Enough and not enough: weak on silk, so always bold and at least 20. */
export const enough = '#009b04';
export const short = '#ff0000';
/** Outline of light text on scenery. */
export const OUTLINE = '#0f2336';

/** Names of things by quality, from none to rainbow. */
export const qualityOnSilk = [
  '#5d6774',
  '#16702d',
  '#1b66b8',
  '#7a38bd',
  '#a54a04',
  '#c4262a',
  '#835a08',
  '#b03a83',
] as const;
export const qualityOnAzure = [
  '#d5dde4',
  '#8ee88f',
  '#7fcbff',
  '#d9a6ff',
  '#ffb75a',
  '#ff8d7d',
  '#ffe56f',
  '#ffc4e6',
] as const;

/** Caption and lip of the five buttons. */
export const buttons = {
  yellow: { label: '#7e4819', lip: '#b4691f' },
  blue: { label: '#ffffff', lip: '#1c4f70' },
  red: { label: '#ffffff', lip: '#85232b' },
  green: { label: '#ffffff', lip: '#1c5c4c' },
  grey: { label: '#ffffff', lip: '#5a6472' },
} as const;
export type ButtonColor = keyof typeof buttons;
