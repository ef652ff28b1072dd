/** How lists show suits of worn pieces, and bonuses of refined sites. */

import { digitalConversion } from '../../../core/numberFormats.ts';
import { family } from '../../../engine/family.ts';
import type { Image } from '../../../engine/Image.ts';
import type { Label } from '../../../engine/Label.ts';
import type { Node } from '../../../engine/Node.ts';
import { type StarTotals, starAttributes } from './attributes.ts';

interface SuitNodes {
  x_img: Image;
  x_lab: Label;
  x_box1: Node;
  x_sxImg1: Image;
  x_sxName1: Label;
  x_sxValue1: Label;
}

/** Shows a suit's condition and up to six attributes, on a golden ground while the suit is active. */
export function showSuit(cell: SuitNodes, words: string, row: Readonly<Partial<StarTotals>>, isActive: boolean): void {
  cell.x_img.skin = `ZiWeiShenDian/suitGround${isActive ? 'Own' : ''}.png`;
  cell.x_lab.text = words;
  const attributes = starAttributes(row);
  const [signs, names, values] = [family(cell, 'x_sxImg'), family(cell, 'x_sxName'), family(cell, 'x_sxValue')];
  for (const [i, box] of family(cell, 'x_box').entries()) {
    const attribute = attributes[i];
    box.visible = attribute !== undefined;
    if (!attribute) continue;
    signs[i]!.skin = attribute.icon;
    names[i]!.text = attribute.name;
    values[i]!.text = `+${attribute.bfh ? attribute.val : digitalConversion(attribute.val)}${attribute.bfh}`;
  }
}
