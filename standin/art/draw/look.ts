/** Which features a figure has: decided by the number or text of its name alone. */
import { hash, numberOf } from './paint.ts';

export interface Robe {
  main: string;
  second: string;
  trim: string;
  accent: string;
  metal: 'steel' | 'gold';
}
export interface Look {
  role: string;
  skin: string;
  hair: string;
  eye: string;
  face: string;
  back: string;
  top: string;
  ears: string;
  fringe: string;
  wear: string;
  eyes: string;
  brow: string;
  mouth: string;
  beard: string;
  mark: string;
  blush: boolean;
  robe: Robe;
  body: 'armour' | 'robe' | 'short' | 'gown' | 'wild';
  weapon: string;
}

/** Thirteen cloth schemes; each holds together and none repeats another's main colour. */
const ROBES: readonly Robe[] = [
  { main: '#cf4a3c', second: '#f4e3c1', trim: '#f0b94c', accent: '#3f9f80', metal: 'gold' },
  { main: '#2f6f9f', second: '#dfeef0', trim: '#f0c766', accent: '#ee6a4b', metal: 'steel' },
  { main: '#3a9a78', second: '#f3ead0', trim: '#f3cf72', accent: '#e0604a', metal: 'gold' },
  { main: '#7b54b4', second: '#ecdff5', trim: '#f2c6dc', accent: '#5cc0b4', metal: 'steel' },
  { main: '#e28a34', second: '#fff1d2', trim: '#8c3b2e', accent: '#2f83a0', metal: 'gold' },
  { main: '#3d4a76', second: '#c8d4ea', trim: '#a9dbe6', accent: '#f0b94c', metal: 'steel' },
  { main: '#d9638c', second: '#fdebe6', trim: '#f6d58c', accent: '#5aa8c4', metal: 'gold' },
  { main: '#efe6d6', second: '#6fa8b4', trim: '#3c7f98', accent: '#d9503f', metal: 'steel' },
  { main: '#2f9fb0', second: '#eef6e4', trim: '#f4d16a', accent: '#d95b8a', metal: 'gold' },
  { main: '#8c2f3c', second: '#ead2b4', trim: '#e4a948', accent: '#67b5a0', metal: 'steel' },
  { main: '#8fae3c', second: '#f7f0cf', trim: '#6b4a2c', accent: '#e2703c', metal: 'gold' },
  { main: '#4c3f5c', second: '#b9a9c9', trim: '#e0523d', accent: '#f0c050', metal: 'gold' },
  { main: '#c9a24a', second: '#fff6dc', trim: '#b5403a', accent: '#3c6fa8', metal: 'steel' },
];

const SKIN = ['#fbdcc0', '#f7cfa9', '#fde6d2', '#eebd92', '#f9d5b8'] as const;
const HAIR = [
  '#322a44',
  '#7a4a2e',
  '#e3e6ee',
  '#2c3850',
  '#b9503f',
  '#43324f',
  '#5d83b8',
  '#3c2a2c',
  '#d59a4a',
  '#4c9a8c',
  '#8a63b0',
] as const;
const EYES = ['#6b4a2e', '#2f7fb0', '#3f9a6c', '#8a5cc0', '#c0702c'] as const;

type Choice = {
  [K in
    | 'face'
    | 'back'
    | 'top'
    | 'ears'
    | 'fringe'
    | 'wear'
    | 'eyes'
    | 'brow'
    | 'mouth'
    | 'beard'
    | 'mark'
    | 'weapon']?: readonly string[];
};
interface Role extends Choice {
  role: string;
  body: readonly Look['body'][];
  skin?: readonly string[];
  hair?: readonly string[];
  blush?: boolean;
}

/** Neighbouring numbers take neighbouring roles, so any stretch of a list is mixed. */
const ROLES: readonly Role[] = [
  {
    role: 'general',
    body: ['armour'],
    face: ['square', 'soft'],
    back: ['short'],
    fringe: ['risen'],
    wear: ['helmet'],
    eyes: ['keen'],
    brow: ['fierce', 'bold'],
    mouth: ['firm'],
    beard: ['none', 'curl', 'chin'],
    weapon: ['glaive', 'spear'],
  },
  {
    role: 'fairy',
    body: ['gown'],
    face: ['soft'],
    back: ['long', 'waves'],
    fringe: ['parted'],
    wear: ['phoenix', 'flower'],
    eyes: ['lash'],
    brow: ['soft'],
    mouth: ['lips', 'smile'],
    mark: ['petal'],
    blush: true,
    weapon: ['lotus', 'lantern', 'fan'],
  },
  {
    role: 'ox spirit',
    body: ['wild'],
    face: ['square'],
    back: ['mane'],
    ears: ['ox'],
    fringe: ['fur', 'spiky'],
    eyes: ['beast'],
    brow: ['fierce'],
    mouth: ['fangs'],
    skin: ['#c98a68', '#b7795f', '#9fa9b8'],
    hair: ['#4a2f2c', '#37304a', '#6a3f2a'],
    weapon: ['hammer', 'axe'],
  },
  {
    role: 'swordsman',
    body: ['short'],
    face: ['soft'],
    back: ['tail'],
    top: ['high'],
    fringe: ['swept', 'lock'],
    wear: ['ribbon', 'pin'],
    eyes: ['keen'],
    brow: ['bold'],
    mouth: ['smirk', 'firm'],
    weapon: ['sword', 'sabre'],
  },
  {
    role: 'old sage',
    body: ['robe'],
    face: ['soft'],
    back: ['short', 'long'],
    top: ['knot'],
    fringe: ['risen'],
    wear: ['pin', 'none'],
    eyes: ['shut', 'calm'],
    brow: ['drop'],
    mouth: ['smile'],
    beard: ['long', 'three'],
    hair: ['#eceff4', '#dfe3ea', '#cfd8e2'],
    blush: true,
    weapon: ['gourd', 'staff'],
  },
  {
    role: 'child',
    body: ['short'],
    face: ['round'],
    back: ['short'],
    top: ['buns'],
    fringe: ['bangs', 'parted'],
    eyes: ['bright'],
    brow: ['soft'],
    mouth: ['open', 'smile'],
    mark: ['flame', 'petal'],
    blush: true,
    weapon: ['hoop', 'spear'],
  },
  {
    role: 'dragon prince',
    body: ['armour', 'robe'],
    face: ['soft'],
    back: ['long'],
    ears: ['dragon'],
    fringe: ['swept', 'parted'],
    wear: ['circlet', 'none'],
    eyes: ['keen'],
    brow: ['flame'],
    mouth: ['firm', 'smirk'],
    mark: ['scales'],
    skin: ['#e3f0ea', '#cfe6ea', '#f7e3cf'],
    hair: ['#3f7fa8', '#4c9a8c', '#e3e6ee', '#5a6ab8'],
    weapon: ['trident', 'sword'],
  },
  {
    role: 'heroine',
    body: ['armour'],
    face: ['soft'],
    back: ['tail', 'braid'],
    top: ['high', 'none'],
    fringe: ['swept', 'lock'],
    wear: ['band', 'circlet'],
    eyes: ['lash'],
    brow: ['bold'],
    mouth: ['firm', 'smile'],
    weapon: ['spear', 'bow'],
  },
  {
    role: 'monk',
    body: ['robe', 'wild'],
    face: ['round', 'square'],
    back: ['bald'],
    fringe: ['none'],
    wear: ['beads', 'none'],
    eyes: ['calm', 'shut'],
    brow: ['drop', 'bold'],
    mouth: ['smile', 'firm'],
    beard: ['none', 'full'],
    mark: ['petal', 'flame'],
    hair: ['#43324f', '#b9503f', '#dfe3ea'],
    weapon: ['staff', 'beads'],
  },
  {
    role: 'fox spirit',
    body: ['gown'],
    face: ['soft'],
    back: ['waves', 'long'],
    ears: ['fox'],
    fringe: ['lock', 'parted'],
    wear: ['none', 'flower'],
    eyes: ['lash'],
    brow: ['soft'],
    mouth: ['lips', 'smirk'],
    mark: ['flame', 'petal'],
    blush: true,
    hair: ['#f0e8e4', '#e08a4a', '#c9789a', '#b9503f'],
    weapon: ['fan', 'lantern'],
  },
  {
    role: 'scholar',
    body: ['robe'],
    face: ['soft'],
    back: ['short'],
    fringe: ['risen'],
    wear: ['scholar'],
    eyes: ['calm', 'keen'],
    brow: ['soft', 'bold'],
    mouth: ['smile'],
    beard: ['none', 'three', 'chin'],
    weapon: ['brush', 'fan'],
  },
  {
    role: 'shadow',
    body: ['short'],
    face: ['soft'],
    back: ['tail'],
    fringe: ['lock', 'spiky'],
    wear: ['hood'],
    eyes: ['keen', 'glow'],
    brow: ['bold'],
    mouth: ['none'],
    weapon: ['sabre', 'hoop'],
  },
  {
    role: 'moon maid',
    body: ['gown'],
    face: ['round'],
    back: ['tails', 'short'],
    ears: ['rabbit'],
    fringe: ['bangs'],
    wear: ['none'],
    eyes: ['bright'],
    brow: ['soft'],
    mouth: ['smile', 'open'],
    blush: true,
    hair: ['#f4eef0', '#e6c3d2', '#cfd8ee'],
    weapon: ['hammer', 'lantern'],
  },
  {
    role: 'emperor',
    body: ['robe'],
    face: ['square', 'soft'],
    back: ['short'],
    fringe: ['risen'],
    wear: ['emperor'],
    eyes: ['keen'],
    brow: ['bold'],
    mouth: ['firm'],
    beard: ['three', 'chin'],
    weapon: ['sword', 'scroll'],
  },
  {
    role: 'tiger spirit',
    body: ['wild'],
    face: ['square'],
    back: ['mane', 'short'],
    ears: ['tiger'],
    fringe: ['fur', 'spiky'],
    eyes: ['beast'],
    brow: ['fierce'],
    mouth: ['fangs', 'smirk'],
    mark: ['stripes'],
    skin: ['#f7cf9a', '#f3e2cc'],
    hair: ['#dd8a35', '#eef0f2', '#5b5a74'],
    weapon: ['claws', 'axe'],
  },
  {
    role: 'dancer',
    body: ['gown'],
    face: ['soft'],
    back: ['short', 'long'],
    top: ['loops'],
    fringe: ['parted', 'bangs'],
    wear: ['comb', 'flower'],
    eyes: ['lash'],
    brow: ['soft'],
    mouth: ['lips'],
    mark: ['petal'],
    blush: true,
    weapon: ['fan', 'umbrella', 'flute'],
  },
  {
    role: 'wanderer',
    body: ['short'],
    face: ['soft', 'square'],
    back: ['short', 'long'],
    fringe: ['parted'],
    wear: ['straw'],
    eyes: ['keen', 'calm'],
    brow: ['none'],
    mouth: ['firm', 'smirk'],
    beard: ['chin', 'none'],
    weapon: ['bow', 'gourd', 'sabre'],
  },
  {
    role: 'masked warrior',
    body: ['armour'],
    face: ['square'],
    back: ['mane', 'long'],
    fringe: ['risen'],
    wear: ['feathers', 'circlet'],
    eyes: ['keen'],
    brow: ['flame'],
    mouth: ['firm'],
    mark: ['opera'],
    beard: ['none', 'three'],
    weapon: ['glaive', 'hammer'],
  },
  {
    role: 'imp',
    body: ['wild'],
    face: ['round'],
    back: ['mane', 'short'],
    ears: ['imp'],
    fringe: ['spiky'],
    eyes: ['beast', 'bright'],
    brow: ['flame'],
    mouth: ['fangs', 'open'],
    mark: ['flame'],
    skin: ['#8fc7b4', '#a9a3dc', '#e79a86'],
    hair: ['#b9503f', '#3c4a76', '#e3a13f', '#4c9a8c'],
    weapon: ['trident', 'hoop'],
  },
  {
    role: 'healer',
    body: ['robe', 'gown'],
    face: ['soft'],
    back: ['braid', 'long'],
    fringe: ['bangs', 'swept'],
    wear: ['halo', 'flower', 'cap'],
    eyes: ['bright', 'lash'],
    brow: ['soft'],
    mouth: ['smile'],
    blush: true,
    weapon: ['lotus', 'staff', 'gourd'],
  },
  {
    role: 'ghost judge',
    body: ['robe'],
    face: ['square'],
    back: ['short'],
    fringe: ['risen'],
    top: ['none', 'knot'],
    wear: ['scholar', 'circlet'],
    eyes: ['glow', 'beast'],
    brow: ['fierce', 'flame'],
    mouth: ['firm', 'fangs'],
    beard: ['full', 'curl', 'three'],
    mark: ['eye3', 'none'],
    skin: ['#8f9cc0', '#86b0a8', '#a78fb5'],
    hair: ['#2c2440', '#5b2f3c', '#dfe3ea'],
    weapon: ['brush', 'scroll'],
  },
  {
    role: 'phoenix maid',
    body: ['gown', 'armour'],
    face: ['soft'],
    back: ['waves', 'tail'],
    fringe: ['swept', 'parted'],
    wear: ['feathers', 'phoenix'],
    eyes: ['lash'],
    brow: ['flame', 'soft'],
    mouth: ['smirk', 'lips'],
    mark: ['flame', 'petal'],
    hair: ['#c9483a', '#e3a13f', '#7b3a5c'],
    weapon: ['flute', 'bow', 'fan'],
  },
  {
    role: 'steppe archer',
    body: ['short'],
    face: ['round', 'soft'],
    back: ['braid', 'tails'],
    fringe: ['bangs', 'swept'],
    wear: ['cap', 'band'],
    eyes: ['bright', 'keen'],
    brow: ['bold'],
    mouth: ['smile', 'smirk'],
    mark: ['none', 'scar'],
    blush: true,
    weapon: ['bow', 'sabre'],
  },
];

/**
 * Each feature starts at a place given by the role and moves on with every run through the roles,
 * so that two heroes of one role always differ in hair, headdress, cloth and colour.
 */
export function lookOf(name: string): Look {
  const k = numberOf(name);
  const run = Math.floor(k / ROLES.length);
  const role = ROLES[(k * 7) % ROLES.length]!;
  const turn = <T>(feature: string, from: readonly T[]): T => {
    const h = hash(role.role + feature);
    // pairs change at every run or at every second one, longer lists move on in steps of their own
    const on = from.length < 3 ? Math.floor(run / (1 + ((h >>> 9) % 2))) : run * (1 + ((h >>> 9) % (from.length - 1)));
    return from[(h + on) % from.length]!;
  };
  const one = (f: keyof Choice, otherwise: string): string => (role[f] ? turn(f, role[f]!) : otherwise);
  return {
    role: role.role,
    robe: ROBES[(k * 5) % ROBES.length]!,
    skin: turn('skin', role.skin ?? SKIN),
    hair: turn('hair', role.hair ?? HAIR),
    eye: turn('eye', EYES),
    face: one('face', 'soft'),
    back: one('back', 'short'),
    top: one('top', 'none'),
    ears: one('ears', 'none'),
    fringe: one('fringe', 'swept'),
    wear: one('wear', 'none'),
    eyes: one('eyes', 'keen'),
    brow: one('brow', 'soft'),
    mouth: one('mouth', 'smile'),
    beard: one('beard', 'none'),
    mark: one('mark', 'none'),
    weapon: one('weapon', 'sword'),
    blush: role.blush ?? false,
    body: turn('body', role.body),
  };
}

const GROUNDS = [
  ['#a9d3da', '#2f6a88'],
  ['#f4dba0', '#b4762f'],
  ['#b4dcbd', '#2d7a66'],
  ['#c0bbe2', '#574f8e'],
  ['#f0c4ac', '#a5525c'],
] as const;
/** Light and deep end of the ground behind a head or a card. */
export const groundOf = (k: number): { top: string; foot: string } => {
  const g = GROUNDS[(k * 3 + Math.floor(k / 5)) % GROUNDS.length]!;
  return { top: g[0], foot: g[1] };
};
