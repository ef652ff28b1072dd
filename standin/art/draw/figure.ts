/** Standing figures of 600 x 800. Feet stand at y = 764. */
import { armour } from './body/armour.ts';
import { gown } from './body/gown.ts';
import { robe } from './body/robe.ts';
import { short } from './body/short.ts';
import { wild } from './body/wild.ts';
import { drawHead } from './head.ts';
import type { Look } from './look.ts';
import { group, oval, type Pic } from './paint.ts';
import { drawWeapon } from './weapon.ts';

/** Turning points of the parts, for puppets. */
export const JOINT = {
  back: [300, 318],
  head: [300, 318],
  body: [300, 500],
  armBack: [244, 356],
  armFront: [356, 356],
  legBack: [272, 530],
  legFront: [328, 530],
  weapon: [440, 408],
} as const;

/** Where the head's own box lies. */
const PLACE = 'translate(146 68.5) scale(1.54)';

const BODY = { armour, robe, short, gown, wild };

/** Falls from the chin on the chest. */
const CHIN_SHADOW = oval(302, 344, 42, 20, '#2b1f4a', 0.2);

/** The whole figure, with its parts from far to near. */
export function figure(look: Look, pic: Pic): string {
  const { cape = '', armBack, legBack, legFront, skirt, torso, armFront } = BODY[look.body](look, pic);
  const head = drawHead(look, pic);
  const weapon = group(drawWeapon(look, pic), `translate(${JOINT.weapon.join(' ')})`);
  const behind = cape + group(head.back, PLACE) + armBack + legBack + legFront;
  return behind + skirt + torso + CHIN_SHADOW + group(head.front, PLACE) + weapon + armFront;
}

/** Head and shoulders only: the same shapes without skirt, legs, cape and weapon. */
export function bust(look: Look, pic: Pic): string {
  const { armBack, torso, armFront } = BODY[look.body](look, pic);
  const head = drawHead(look, pic);
  return group(head.back, PLACE) + armBack + torso + CHIN_SHADOW + group(head.front, PLACE) + armFront;
}
