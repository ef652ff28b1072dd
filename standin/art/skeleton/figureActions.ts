/** How figures stand, walk and fight. Lengths are units of the figure's drawing. */
import type { ActionFile, SkeletonFile } from '../../../src/engine/skeletonFile.ts';
import type { Look } from '../draw/look.ts';
import { ORBITS } from './figureRig.ts';
import { action, courses, type Poses } from './poses.ts';

type Style = 'swing' | 'thrust' | 'cast' | 'shoot';

const STYLE: Record<Look['weapon'], Style> = {
  sword: 'swing',
  sabre: 'swing',
  axe: 'swing',
  hammer: 'swing',
  glaive: 'swing',
  claws: 'swing',
  spear: 'thrust',
  trident: 'thrust',
  bow: 'shoot',
  staff: 'cast',
  fan: 'cast',
  brush: 'cast',
  flute: 'cast',
  lantern: 'cast',
  umbrella: 'cast',
  gourd: 'cast',
  lotus: 'cast',
  hoop: 'cast',
  beads: 'cast',
  scroll: 'cast',
};

/** Wind-up, blow, and the moment in which it is felt. */
const BLOW: Record<Style, Poses> = {
  swing: [
    [0, {}],
    [200, { x: -34, turn: -4, body: -12, head: 6, armFront: -74, weapon: 58, armBack: -30, legFront: -8, legBack: 6 }],
    [240, { x: -38, turn: -4, body: -14, head: 7, armFront: -82, weapon: 62, armBack: -34, legFront: -8, legBack: 6 }],
    [310, { x: 86, turn: 4, body: 14, head: -8, armFront: 20, weapon: 72, armBack: 36, legFront: -24, legBack: 22 }],
    [410, { x: 90, turn: 4, body: 16, head: -8, armFront: 28, weapon: 80, armBack: 42, legFront: -25, legBack: 23 }],
    [620, {}],
  ],
  thrust: [
    [0, {}],
    [200, { x: -40, turn: -3, body: -8, head: 4, armFront: 40, weapon: 50, armBack: -40, legFront: -10, legBack: 8 }],
    [240, { x: -44, turn: -3, body: -9, head: 4, armFront: 46, weapon: 46, armBack: -44, legFront: -10, legBack: 8 }],
    [310, { x: 96, turn: 3, body: 13, head: -10, armFront: -32, weapon: 98, armBack: 34, legFront: -26, legBack: 24 }],
    [410, { x: 100, turn: 3, body: 14, head: -10, armFront: -30, weapon: 96, armBack: 38, legFront: -26, legBack: 24 }],
    [620, {}],
  ],
  cast: [
    [0, {}],
    [210, { x: -16, y: -8, body: -8, head: -4, armFront: -58, weapon: 34, armBack: 46, legFront: -4, legBack: 4 }],
    [250, { x: -18, y: -12, body: -10, head: -5, armFront: -66, weapon: 32, armBack: 54, legFront: -4, legBack: 4 }],
    [320, { x: 34, body: 10, head: -4, armFront: -22, weapon: 62, armBack: -50, legFront: -14, legBack: 12 }],
    [430, { x: 36, body: 11, head: -4, armFront: -16, weapon: 58, armBack: -56, legFront: -14, legBack: 12 }],
    [620, {}],
  ],
  shoot: [
    [0, {}],
    [200, { x: -8, body: -4, head: 2, armFront: -30, weapon: 24, armBack: -76, legFront: -12, legBack: 10 }],
    [290, { x: -14, body: -7, head: 4, armFront: -32, weapon: 28, armBack: -52, legFront: -14, legBack: 12 }],
    [320, { x: 4, body: -2, head: 0, armFront: -28, weapon: 34, armBack: 10, legFront: -14, legBack: 12 }],
    [430, { x: 2, body: -3, head: 1, armFront: -26, weapon: 32, armBack: 18, legFront: -12, legBack: 10 }],
    [620, {}],
  ],
};

const LEAP: Poses = [
  [0, {}],
  [190, { press: 0.86, body: 9, head: 6, armFront: 26, armBack: 34, legFront: -6, legBack: 6 }],
  [
    420,
    { y: -128, turn: -5, body: -13, head: -4, armFront: -76, weapon: 62, armBack: -46, legFront: -24, legBack: 30 },
  ],
  [
    560,
    {
      y: -138,
      x: 24,
      turn: -3,
      body: -15,
      head: 0,
      armFront: -84,
      weapon: 62,
      armBack: -50,
      legFront: -20,
      legBack: 34,
    },
  ],
  [
    680,
    {
      x: 100,
      turn: 4,
      press: 0.93,
      body: 17,
      head: -10,
      armFront: 26,
      weapon: 76,
      armBack: 44,
      legFront: -28,
      legBack: 26,
    },
  ],
  [880, { x: 102, turn: 4, body: 15, head: -8, armFront: 30, weapon: 78, armBack: 40, legFront: -27, legBack: 25 }],
  [1100, {}],
];
const CALL: Poses = [
  [0, {}],
  [220, { press: 0.93, body: 6, head: 9, armFront: 18, armBack: 18 }],
  [520, { y: -44, body: -7, head: -10, armFront: -60, weapon: 62, armBack: 84, legFront: 5, legBack: -5 }],
  [700, { y: -52, body: -9, head: -12, armFront: -66, weapon: 68, armBack: 92, legFront: 6, legBack: -6 }],
  [790, { x: 40, y: -22, body: 12, head: -4, armFront: -24, weapon: 60, armBack: -64, legFront: -16, legBack: 16 }],
  [960, { x: 42, y: -16, body: 12, head: -4, armFront: -20, weapon: 58, armBack: -66, legFront: -15, legBack: 15 }],
  [1150, {}],
];

/** The blow twice, the second from where the first ended. */
function twice(style: Style): Poses {
  const [start, windUp, , blow, felt, end] = BLOW[style];
  const step = 300;
  return [
    start!,
    windUp!,
    blow!,
    felt!,
    [windUp![0] + step + 60, windUp![1]],
    [blow![0] + step + 60, blow![1]],
    [felt![0] + step + 60, felt![1]],
    [end![0] + step + 60, {}],
  ];
}

/** Under a long skirt only the shoes show: they take small steps. */
function inSkirt(file: ActionFile): ActionFile {
  const shorter = (course: readonly number[]) => course.map((value, i) => (i % 2 ? value * 0.35 : value));
  const keys = Object.entries(file.keys).map(([key, course]) =>
    /^leg.*turn$/.test(key) ? [key, shorter(course)] : [key, course],
  );
  return { ...file, keys: Object.fromEntries(keys) };
}

const blowAt = (poses: Poses): number => poses.find(([, pose]) => (pose.x ?? 0) > 0)![0];

export const mapActions = (
  actions: SkeletonFile['actions'],
  change: (file: ActionFile, name: string) => ActionFile,
): SkeletonFile['actions'] =>
  Object.fromEntries(
    Object.entries(actions).map(([name, it]) => [name, typeof it === 'string' ? it : change(it, name)]),
  );

export const loops = (name: string): boolean => /stand|move/.test(name);

function standing(ms: number): ActionFile {
  return {
    ms,
    keys: {
      'body.scaleY': [0, 1, ms * 0.45, 1.022, ms, 1],
      'body.turn': [0, 0, ms * 0.3, 0.8, ms * 0.8, -0.8, ms, 0],
      'head.turn': [0, 0.6, ms * 0.4, -1.6, ms * 0.9, 1, ms, 0.6],
      'armFront.turn': [0, -1, ms * 0.2, 0, ms * 0.6, 3.4, ms, -1],
      'armBack.turn': [0, 1, ms * 0.25, 0, ms * 0.65, -3.6, ms, 1],
    },
  };
}
const MOVE: ActionFile = {
  ms: 560,
  keys: {
    ...courses([
      [0, { turn: 4, legFront: -27, legBack: 27, armFront: 14, armBack: -26, body: 2 }],
      [140, { turn: 4, y: -16, body: 0 }],
      [280, { turn: 4, legFront: 27, legBack: -27, armFront: -12, armBack: 26, body: 2 }],
      [420, { turn: 4, y: -16, body: 0 }],
      [560, { turn: 4, legFront: -27, legBack: 27, armFront: 14, armBack: -26, body: 2 }],
    ]),
    'head.turn': [0, -2, 70, -4, 210, 0, 350, -4, 490, 0, 560, -2],
  },
};
const HIT = action([
  [0, {}],
  [70, { x: -34, turn: -9, body: -8, head: -6, armFront: -30, armBack: 24, legFront: -10 }],
  [140, { x: -38, turn: -8, body: -6, head: -14, armFront: -36, armBack: 30, legFront: -10 }],
  [320, {}],
]);
const DIE = action([
  [0, {}],
  [190, { x: 10, turn: -14, head: -12, armFront: -26, armBack: 26, weapon: 20 }],
  [530, { x: 250, y: -84, turn: -82, head: -4, armFront: -30, armBack: 24, legFront: 8, weapon: 60 }],
  [620, { x: 250, y: -112, turn: -80, head: -8, armFront: -34, armBack: 28, legFront: 12, weapon: 60 }],
  [760, { x: 250, y: -88, turn: -86, armFront: -26, armBack: 20, legFront: 6, weapon: 60 }],
  [800, { x: 250, y: -88, turn: -86, armFront: -26, armBack: 20, legFront: 6, weapon: 60 }],
  [1000, { x: 250, y: -88, turn: -86, armFront: -26, armBack: 20, legFront: 6, weapon: 60, alpha: 0 }],
]);
/** Comes down from above. */
const ARRIVE = action([
  [0, { y: -220, alpha: 0, armFront: -50, armBack: 50, legFront: -10, legBack: 12 }],
  [180, { y: -60, armFront: -60, armBack: 60, legFront: -10, legBack: 12 }],
  [260, { press: 0.84, body: 8, head: 8, armFront: 16, armBack: 22 }],
  [380, { press: 1.03, body: -2, head: -3, armFront: -6, armBack: -4 }],
  [520, {}],
]);
const RALLY = action(
  [
    [0, {}],
    [180, { press: 0.94, body: 6, head: 8, armFront: 22, armBack: 10 }],
    [420, { press: 1.02, body: -8, head: -10, armFront: -62, weapon: 66, armBack: 30, legFront: -8, legBack: 8 }],
    [760, { press: 1.01, body: -9, head: -11, armFront: -66, weapon: 70, armBack: 34, legFront: -8, legBack: 8 }],
    [1000, {}],
  ],
  [[420, 'playSkill']],
);

const SEAT: Record<string, number[]> = {
  'legFront.turn': [0, -40],
  'legFront.scaleY': [0, 0.8],
  'legBack.alpha': [0, 0],
};
/** The weapon is held low, out of the mount's face. */
const RESTING: Record<string, number> = { 'armFront.turn': 34, 'weapon.turn': -50 };

/** On a mount the legs hold still and nobody leaps. */
function seated({ ms, keys, events }: ActionFile): ActionFile {
  const upper = Object.entries(keys).filter(([key]) => !/^(all|leg)/.test(key));
  return { ms, keys: { ...Object.fromEntries(upper), ...SEAT }, ...(events && { events }) };
}
function atRest(file: ActionFile): ActionFile {
  const lowered = Object.entries(RESTING).map(([key, by]) => {
    const course = file.keys[key] ?? [0, 0];
    return [key, course.map((value, i) => (i % 2 ? value + by : value))];
  });
  return { ...file, keys: { ...file.keys, ...Object.fromEntries(lowered) } };
}

/** The attack effect begins a little before the first blow is felt. */
function fighting(poses: Poses, blows: readonly number[]): ActionFile {
  const first = blows[0]!;
  return action(poses, [[first - 60, 'playSkill'], ...blows.map((ms, i) => [ms, `eatk${i + 1}`] as const)]);
}

export function figureActions(look: Look, standMs: number): SkeletonFile['actions'] {
  const style = STYLE[look.weapon];
  const blow = BLOW[style];
  const hit = blowAt(blow);
  const stand = standing(standMs);
  const atk = fighting(blow, [hit]);
  const leap = fighting(LEAP, [680, 770, 860]);
  const call = fighting(CALL, [790, 880, 970]);
  const magic = style === 'cast' || style === 'shoot';
  const actions: SkeletonFile['actions'] = {
    stand,
    stand1: 'stand',
    move: MOVE,
    move1: 'move',
    atk,
    atk1: 'atk',
    atk2: fighting(twice(style), [hit, hit + 360]),
    skill: magic ? call : leap,
    skill1: 'skill',
    skill2: magic ? leap : call,
    hit: HIT,
    die: DIE,
    arise: RALLY,
    entrance: ARRIVE,
    m_stand: atRest(seated(stand)),
    m_move: atRest(seated(MOVE)),
    m_atk: seated(atk),
  };
  if (look.body !== 'robe' && look.body !== 'gown') return actions;
  return mapActions(actions, inSkirt);
}

const ROUND_MS = 3600;

/** Eyes that blink, and places that circle the figure: what flies round it stands on them. */
export function figureAlways(seed: number): ActionFile {
  const blink = 900 + (seed % 24) * 100;
  const keys: Record<string, number[]> = {
    'lids.alpha': [0, 0, blink, 0, blink + 10, 1, blink + 110, 1, blink + 120, 0, ROUND_MS, 0],
  };
  for (const [i, name] of ORBITS.entries()) {
    const times = Array.from({ length: 13 }, (_, k) => Math.round((k * ROUND_MS) / 12));
    const angle = (ms: number) => (ms / ROUND_MS + i / ORBITS.length) * 2 * Math.PI;
    keys[`${name}.x`] = times.flatMap((ms) => [ms, Math.round(Math.sin(angle(ms)) * 230)]);
    keys[`${name}.y`] = times.flatMap((ms) => [ms, Math.round(Math.cos(angle(ms)) * 44)]);
  }
  return { ms: ROUND_MS, keys };
}
