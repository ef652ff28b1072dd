/** The drawn mounts taken apart: every leg walks by itself. */
import { MOUNT_PARTS, mountParts } from '../draw/mount.ts';
import { clipped, type Pic, rect } from '../draw/paint.ts';
import type { RigPart } from './rig.ts';
import type { Hanging } from './sway.ts';

/** Hooves stand at this height; riders sit in the middle. */
export const HOOVES = [310, 640] as const;
/** A rider's own ground, so that its hips come to lie on the saddle. */
const SEAT = [262, 528] as const;

type Joint = readonly [x: number, y: number];
const JOINTS: Record<string, Joint> = {
  tail: [164, 396],
  body: [300, 480],
  saddle: [300, 480],
  head: [440, 300],
  wing: [300, 392],
};
/** Both legs of a side are one drawing, cut in two between them. */
const LEGS: Record<string, { cut: number; hind: Joint; fore: Joint }> = {
  legsFar: { cut: 342, hind: [262, 440], fore: [434, 440] },
  legsNear: { cut: 290, hind: [196, 420], fore: [388, 440] },
};

function legs(name: string, body: string, pic: Pic): RigPart[] {
  const { cut, hind, fore } = LEGS[name]!;
  const half = (x: number) => clipped(body, pic.clip(rect(x, 0, 700, 700, '#fff')));
  return [
    { name: `${name}Hind`, on: 'all', at: hind, body: half(cut - 700) },
    { name: `${name}Fore`, on: 'all', at: fore, body: half(cut) },
  ];
}

export function mountRig(name: string, pic: Pic): RigPart[] {
  const drawn = mountParts(name, pic);
  const bird = drawn.wing !== undefined;
  // Nobody rides the beasts of guilds.
  const isWild = name.startsWith('dogz');
  const parts = MOUNT_PARTS.flatMap((part): RigPart[] => {
    const body = drawn[part];
    if (!body || (isWild && part === 'saddle')) return [];
    if (part in LEGS && !bird) return legs(part, body, pic);
    if (part in LEGS) return [{ name: `${part}Fore`, on: 'all', at: [320, 480], body }];
    return [{ name: part, on: part === 'body' ? 'all' : 'body', at: JOINTS[part]!, body }];
  });
  // Nobody sits on a foal: its owner walks ahead of it.
  const rider: RigPart = name.startsWith('foal')
    ? { name: 'an', on: 'all', at: [HOOVES[0] + 480, HOOVES[1]] }
    : { name: 'an', on: 'body', at: SEAT };
  return [{ name: 'all', at: HOOVES }, ...parts, rider];
}

export const MOUNT_SWAY: readonly Hanging[] = [
  { part: 'tail', on: 'body', by: 'turn', length: 180, stiff: 0.6, wind: 6, most: 30 },
];
