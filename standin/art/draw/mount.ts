/** Mounts in the scale of the figures: box 700 x 700, looking right, in parts as a puppet has them. */
import { cloud } from './land.ts';
import { crane } from './mounts/crane.ts';
import { deer } from './mounts/deer.ts';
import { dragonHorse } from './mounts/dragonHorse.ts';
import type { Coat, DrawMount, MountPart } from './mounts/parts.ts';
import { tiger } from './mounts/tiger.ts';
import { numberOf, Pic } from './paint.ts';

/** Order from far to near. */
export const MOUNT_PARTS: readonly MountPart[] = ['tail', 'legsFar', 'body', 'legsNear', 'saddle', 'wing', 'head'];

/**
 * The order is tied to COATS, whose rows belong to the same positions: deer, tiger, crane, dragon
 * horse. A new kind needs its row at the same index.
 */
const KINDS: readonly DrawMount[] = [deer, tiger, crane, dragonHorse];

/** Coats by kind; every further run through the four kinds takes the next one. */
const COATS: readonly (readonly Coat[])[] = [
  [
    { main: '#e0a05c', deep: '#8a5034', pale: '#fdeed2', mane: '#8a5034', cloth: '#2f83a0', trim: '#fbdf94' },
    { main: '#f1ece2', deep: '#a9a3b8', pale: '#ffffff', mane: '#8f9cc0', cloth: '#b0453a', trim: '#fbdf94' },
    { main: '#8fb8d8', deep: '#4a6a9c', pale: '#eef6fb', mane: '#4a6a9c', cloth: '#7b54b4', trim: '#f2c6dc' },
  ],
  [
    { main: '#f0a040', deep: '#4a2f3f', pale: '#fff3dc', mane: '#4a2f3f', cloth: '#2d7a66', trim: '#fbdf94' },
    { main: '#eef0f4', deep: '#4a4f6c', pale: '#ffffff', mane: '#4a4f6c', cloth: '#b0453a', trim: '#fbdf94' },
    { main: '#6f6890', deep: '#2b2440', pale: '#cfc8e4', mane: '#2b2440', cloth: '#c98a2e', trim: '#fff0b0' },
  ],
  [
    { main: '#f3f1ee', deep: '#8d93a8', pale: '#ffffff', mane: '#36405e', cloth: '#b0453a', trim: '#fbdf94' },
    { main: '#fbe3e0', deep: '#c98a94', pale: '#ffffff', mane: '#a5525c', cloth: '#2f83a0', trim: '#fbdf94' },
    { main: '#dff0ea', deep: '#7fae9e', pale: '#ffffff', mane: '#1d5650', cloth: '#7b54b4', trim: '#f2c6dc' },
  ],
  [
    { main: '#5cc0a4', deep: '#1d5650', pale: '#fbeecb', mane: '#f08a3c', cloth: '#b0453a', trim: '#fbdf94' },
    { main: '#6fa8e0', deep: '#2a4a8c', pale: '#eef6fb', mane: '#e9f6ff', cloth: '#7b54b4', trim: '#fbdf94' },
    { main: '#d9604c', deep: '#75202a', pale: '#fff0cc', mane: '#fbc04a', cloth: '#214b67', trim: '#fbdf94' },
  ],
];

/**
 * The number gives the kind by its remainder and the coat by how many full runs lie behind it.
 * Number 6 gives 6 % 4 = 2, the crane, and floor(6 / 4) = 1, its second coat; after 12 numbers the
 * pairs repeat. The fills are made on the caller's pic, so the parts belong in the picture which
 * that same pic ends.
 */
export function mountParts(name: string, pic: Pic): Partial<Record<MountPart, string>> {
  const k = numberOf(name);
  const i = k % KINDS.length;
  // Rows may differ in length because the remainder uses this row's own, but an empty row would
  // leave the mount without a coat.
  const coats = COATS[i]!;
  return KINDS[i]!(pic, coats[Math.floor(k / KINDS.length) % coats.length]!);
}

/**
 * `w` and `h` set the size of the result, while the drawing keeps its own fixed view box with some
 * room around the 700 units. Two clouds lie behind the mount and two in front, the latter low
 * enough to cover hooves at y = 640. A part that a kind lacks, such as the deer's wing, adds
 * nothing.
 */
export function mount(name: string, w = 350, h = 350): string {
  const pic = new Pic();
  const parts = mountParts(name, pic);
  return pic.end(
    w,
    h,
    cloud(60, 634, 300, '#fffaf0', 0.92) +
      cloud(250, 628, 310, '#fffaf0', 0.92) +
      MOUNT_PARTS.map((part) => parts[part] ?? '').join('') +
      cloud(400, 656, 190, '#ffffff', 0.96) +
      cloud(70, 660, 170, '#ffffff', 0.96),
    '-20 -40 740 740',
  );
}
