/** The drawn figures taken apart, finer than a still picture needs it: hair, cloth and eyelids move by themselves. */
import { armour } from '../draw/body/armour.ts';
import { gown } from '../draw/body/gown.ts';
import { robe } from '../draw/body/robe.ts';
import { seated } from '../draw/body/seated.ts';
import { short } from '../draw/body/short.ts';
import { wild } from '../draw/body/wild.ts';
import { JOINT } from '../draw/figure.ts';
import { drawHead } from '../draw/head.ts';
import type { Look } from '../draw/look.ts';
import { group, type Pic } from '../draw/paint.ts';
import { drawWeapon } from '../draw/weapon.ts';
import type { RigPart } from './rig.ts';
import type { Hanging } from './sway.ts';

const BODY = { armour, robe, short, gown, wild };

/** The figure stands here in its drawing. */
export const FEET = [300, 764] as const;
/** From the box of a head to the figure. */
const HEAD = 'translate(146 68.5) scale(1.54)';
const CROWN = [300, 184] as const;
const SHOULDERS = [300, 346] as const;
const WAIST = [300, 476] as const;

/** Places that circle a figure, for what flies round it. */
export const ORBITS = ['bone1', 'bone2', 'bone3', 'bone4', 'bone5', 'bone6'] as const;
const MIDDLE = [300, 500] as const;

const BARE = { back: 'bald', top: 'none', ears: 'none', wear: 'none' } as const;
/** Hair that hangs free. The rest sits on the skull. */
const FREE: readonly Look['back'][] = ['long', 'waves', 'tail', 'tails', 'braid'];
/** Tied hair leaves a cap on the skull that doesn't swing with it. */
const TIED: readonly Look['back'][] = ['tail', 'tails', 'braid'];
const BLINKING: readonly Look['eyes'][] = ['keen', 'calm', 'bright', 'lash'];

export function figureRig(look: Look, pic: Pic): RigPart[] {
  const body = BODY[look.body](look, pic);
  const rider = seated(look, pic);
  const head = (change: Partial<Look>) => drawHead({ ...look, ...change }, pic);
  const behind = (change: Partial<Look>) => {
    const { back } = head(change);
    return back && group(back, HEAD);
  };
  const free = FREE.includes(look.back);
  const cap = TIED.includes(look.back) ? 'short' : 'bald';
  const parts: RigPart[] = [
    { name: 'all', at: FEET },
    { name: 'cape', on: 'body', at: SHOULDERS, body: body.cape ?? '' },
    { name: 'crown', on: 'head', at: CROWN, body: behind({ ...BARE, wear: look.wear }) },
    { name: 'hair', on: 'head', at: CROWN, body: free ? behind({ ...BARE, back: look.back }) : '' },
    { name: 'skull', on: 'head', at: CROWN, body: behind({ back: free ? cap : look.back, wear: 'none' }) },
    { name: 'armBack', on: 'body', at: JOINT.armBack, body: body.armBack },
    { name: 'legBack', on: 'all', at: JOINT.legBack, body: body.legBack },
    { name: 'legFront', on: 'all', at: JOINT.legFront, body: [body.legFront, rider.leg] },
    { name: 'skirt', on: 'body', at: WAIST, body: [body.skirt, rider.lap] },
    { name: 'body', on: 'all', at: JOINT.body, body: body.torso },
    { name: 'head', on: 'body', at: JOINT.head, body: group(head({}).front, HEAD) },
    { name: 'lids', on: 'head', at: JOINT.head, body: lids(look) && group(head({ eyes: 'shut' }).front, HEAD) },
    {
      name: 'weapon',
      on: 'armFront',
      at: JOINT.weapon,
      body: group(drawWeapon(look, pic), `translate(${JOINT.weapon.join(' ')})`),
    },
    { name: 'armFront', on: 'body', at: JOINT.armFront, body: body.armFront },
  ];
  const drawn = parts.filter((part) => part.body || part.name === 'all');
  return [...drawn, ...ORBITS.map((name): RigPart => ({ name, at: MIDDLE }))];
}
const lids = (look: Look): string => (BLINKING.includes(look.eyes) ? 'shut' : '');

/** Lengths are units of the drawing. */
export const figureSway = (look: Look): Hanging[] => [
  look.body === 'gown'
    ? { part: 'cape', on: 'body', by: 'turn', length: 700, stiff: 0.3, wind: 1.5, most: 16 }
    : { part: 'cape', on: 'body', by: 'lean', length: 330, stiff: 0.35, wind: 2, most: 34 },
  { part: 'hair', on: 'head', by: 'turn', length: 240, stiff: 0.5, wind: 2, most: 34 },
  { part: 'skirt', on: 'body', by: 'turn', length: 500, stiff: 0.4, wind: 0.6, most: 14 },
];
