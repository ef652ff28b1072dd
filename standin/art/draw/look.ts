/** Which features a figure has: decided by the number or text of its name alone. */
import { cast } from './cast.ts';
import { hash, inTurn, numberOf } from './paint.ts';
import { ROBES, ROLES } from './roles.ts';

export interface Robe {
  main: string;
  second: string;
  trim: string;
  accent: string;
  metal: 'steel' | 'gold';
}

/** Features that are chosen from a list of shapes. */
export interface Features {
  face: 'square' | 'soft' | 'round';
  /** Length of the hair. */
  back: 'short' | 'long' | 'waves' | 'mane' | 'tail' | 'braid' | 'bald' | 'tails';
  /** Hair tied up on the crown. */
  top: 'high' | 'knot' | 'buns' | 'none' | 'loops';
  ears: 'ox' | 'dragon' | 'fox' | 'rabbit' | 'tiger' | 'imp' | 'none';
  fringe: 'risen' | 'parted' | 'fur' | 'spiky' | 'swept' | 'lock' | 'bangs' | 'none';
  wear:
    | 'helmet'
    | 'phoenix'
    | 'flower'
    | 'ribbon'
    | 'pin'
    | 'none'
    | 'circlet'
    | 'band'
    | 'beads'
    | 'scholar'
    | 'hood'
    | 'emperor'
    | 'comb'
    | 'straw'
    | 'feathers'
    | 'halo'
    | 'cap';
  eyes: 'keen' | 'lash' | 'beast' | 'shut' | 'calm' | 'bright' | 'glow';
  brow: 'fierce' | 'bold' | 'soft' | 'drop' | 'flame' | 'none';
  mouth: 'firm' | 'lips' | 'smile' | 'fangs' | 'smirk' | 'open' | 'none';
  beard: 'none' | 'curl' | 'chin' | 'long' | 'three' | 'full';
  mark: 'petal' | 'flame' | 'scales' | 'stripes' | 'opera' | 'eye3' | 'none' | 'scar';
  weapon:
    | 'glaive'
    | 'spear'
    | 'lotus'
    | 'lantern'
    | 'fan'
    | 'hammer'
    | 'axe'
    | 'sword'
    | 'sabre'
    | 'gourd'
    | 'staff'
    | 'hoop'
    | 'trident'
    | 'bow'
    | 'beads'
    | 'brush'
    | 'scroll'
    | 'claws'
    | 'umbrella'
    | 'flute';
}

export interface Look extends Features {
  role: string;
  body: 'armour' | 'gown' | 'wild' | 'short' | 'robe';
  robe: Robe;
  skin: string;
  hair: string;
  eye: string;
  blush: boolean;
}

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

const USUAL: Features = {
  face: 'soft',
  back: 'short',
  top: 'none',
  ears: 'none',
  fringe: 'swept',
  wear: 'none',
  eyes: 'keen',
  brow: 'soft',
  mouth: 'smile',
  beard: 'none',
  mark: 'none',
  weapon: 'sword',
};

/** Numbers this far apart show the same person. */
const IN_OTHER_CLOTHES = 920;

/**
 * Each feature starts at a place given by the role and moves on with every run through the roles,
 * so that two heroes of one role always differ in hair, headdress, cloth and colour.
 */
export function lookOf(name: string): Look {
  const number = numberOf(name);
  const run = Math.floor(number / ROLES.length);
  const role = inTurn(ROLES, number * 7);
  const choose = <T>(feature: string, from: readonly T[]): T => {
    const start = hash(role.name + feature);
    const pace = start >>> 9;
    // Pairs change at every run or at every second one; longer lists move on in steps of their own.
    const moved = from.length < 3 ? Math.floor(run / (1 + (pace % 2))) : run * (1 + (pace % (from.length - 1)));
    return inTurn(from, start + moved);
  };
  const shape = <K extends keyof Features>(feature: K): Features[K] => {
    const from = role[feature] as readonly Features[K][] | undefined;
    return from ? choose(feature, from) : USUAL[feature];
  };
  return {
    role: role.name,
    robe: inTurn(ROBES, number * 5),
    skin: choose('skin', role.skin ?? SKIN),
    hair: choose('hair', role.hair ?? HAIR),
    eye: choose('eye', EYES),
    body: choose('body', role.body),
    blush: role.blush ?? false,
    face: shape('face'),
    back: shape('back'),
    top: shape('top'),
    ears: shape('ears'),
    fringe: shape('fringe'),
    wear: shape('wear'),
    eyes: shape('eyes'),
    brow: shape('brow'),
    mouth: shape('mouth'),
    beard: shape('beard'),
    mark: shape('mark'),
    weapon: shape('weapon'),
    ...cast[number % IN_OTHER_CLOTHES],
  };
}

const GROUNDS = [
  { top: '#a9d3da', foot: '#2f6a88' },
  { top: '#f4dba0', foot: '#b4762f' },
  { top: '#b4dcbd', foot: '#2d7a66' },
  { top: '#c0bbe2', foot: '#574f8e' },
  { top: '#f0c4ac', foot: '#a5525c' },
] as const;
/** Light and deep end of the ground behind a head or a card. */
export const groundOf = (number: number): { top: string; foot: string } =>
  inTurn(GROUNDS, number * 3 + Math.floor(number / 5));
