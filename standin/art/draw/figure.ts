/** Standing figures of 600 x 800: eight parts that a puppet can move. Feet stand at y = 764. */
import { armour } from './body/armour.ts';
import { gown } from './body/gown.ts';
import { robe } from './body/robe.ts';
import { short } from './body/short.ts';
import { wild } from './body/wild.ts';
import { drawHead } from './head.ts';
import type { Look } from './look.ts';
import { group, oval, type Pic } from './paint.ts';
import { drawWeapon } from './weapon.ts';

export type PartName = 'back' | 'armBack' | 'legBack' | 'legFront' | 'body' | 'head' | 'weapon' | 'armFront';

/** Order from far to near. */
export const PARTS: readonly PartName[] = [
  'back',
  'armBack',
  'legBack',
  'legFront',
  'body',
  'head',
  'weapon',
  'armFront',
];

/** Turning points. */
export const JOINT: Record<PartName, readonly [number, number]> = {
  back: [300, 318],
  head: [300, 318],
  body: [300, 500],
  armBack: [244, 356],
  armFront: [356, 356],
  legBack: [272, 530],
  legFront: [328, 530],
  weapon: [440, 408],
};

/** Where the head's own box lies. */
const PLACE = 'translate(146 68.5) scale(1.54)';

const BODY = { armour, robe, short, gown, wild };

/** Falls from the chin on the chest. */
const CHIN_SHADOW = oval(302, 344, 42, 20, '#2b1f4a', 0.2);

/** The eight parts of a figure as SVG fragments in figure coordinates. */
export function figureParts(look: Look, pic: Pic): Record<PartName, string> {
  const body = BODY[look.body](look, pic);
  const head = drawHead(look, pic);
  return {
    back: (body.cape ?? '') + group(head.back, PLACE),
    armBack: body.armBack,
    legBack: body.legBack,
    legFront: body.legFront,
    body: body.skirt + body.torso + CHIN_SHADOW,
    head: group(head.front, PLACE),
    weapon: group(drawWeapon(look, pic), `translate(${JOINT.weapon[0]} ${JOINT.weapon[1]})`),
    armFront: body.armFront,
  };
}

/** Degrees for each part; `x`, `y`, `turn` move the whole figure about its feet, `squash` presses it down. */
export type Pose = Partial<Record<PartName, number>> & { x?: number; y?: number; turn?: number; squash?: number };

/** Head, arms, hair and cape hang on the body, the weapon on the front arm; the legs stand for themselves. */
const HANGS_ON: Record<PartName, readonly PartName[]> = {
  legBack: ['legBack'],
  legFront: ['legFront'],
  body: ['body'],
  back: ['body', 'back'],
  head: ['body', 'head'],
  armBack: ['body', 'armBack'],
  armFront: ['body', 'armFront'],
  weapon: ['body', 'armFront', 'weapon'],
};

function turned(part: PartName, body: string, pose: Pose): string {
  const turns = HANGS_ON[part].filter((joint) => pose[joint]);
  if (turns.length === 0) return body;
  return group(body, turns.map((joint) => `rotate(${pose[joint]} ${JOINT[joint].join(' ')})`).join(' '));
}

export function figure(look: Look, pic: Pic, pose: Pose = {}): string {
  const parts = figureParts(look, pic);
  const body = PARTS.map((part) => turned(part, parts[part], pose)).join('');
  const { x = 0, y = 0, turn = 0, squash = 1 } = pose;
  if (!x && !y && !turn && squash === 1) return body;
  const press = `scale(${(2 - squash).toFixed(3)} ${squash})`;
  return group(body, `translate(${300 + x} ${764 + y}) rotate(${turn}) ${press} translate(-300 -764)`);
}

/** Head and shoulders only: the same shapes without skirt, legs, cape and weapon. */
export function bust(look: Look, pic: Pic): string {
  const { armBack, torso, armFront } = BODY[look.body](look, pic);
  const head = drawHead(look, pic);
  return group(head.back, PLACE) + armBack + torso + CHIN_SHADOW + group(head.front, PLACE) + armFront;
}
