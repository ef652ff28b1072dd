/*
 * Builds a plate 162 high on which a material at the left turns into a product in the middle, with
 * the price and the button beyond. The named parts go through one `node`, made for the field
 * compound. Material and product have fixed places, while the ground of the price stretches with
 * the width.
 */
import {
  button,
  digits,
  group,
  hbox,
  image,
  label,
  listGround,
  type Part,
  piece,
  rowGround,
  text,
} from '../kit/index.ts';
import { costRow } from './cost.ts';

/** What is made, out of which parts, and at what price: `showCompound(this, …)`. */
export function compoundPlate({ w }: { w: number }): Part {
  const node = piece('compound');
  const tile = (as: string, x: number): Part =>
    image(as, 'PublicImage/img_quality_00.png', { x, y: 20, w: 94, touch: true, sample: 'image/appliance/part7.png' });
  // With w 640 this is 526, so the ground of the price is 526 - 318 + 94 = 302 wide and ends at
  // 620, in line with the button, 20 before the edge.
  const end = w - 114;
  return group(
    [
      listGround({ x: 0, y: 0, w, h: 162 }),
      node('materialIcon', () => tile('x_material', 20)),
      node('add', (as) => image(as, 'PublicImage/img_big_add.png', { x: 41, y: 41, w: 52, sample: false })),
      node('countBox', (as) => {
        // The part that writes sits inside the one that `digits` returns, so a copy of it is made
        // with its own name: countBox outside, count inside.
        const it = digits(as, '', '2/3', { x: 26, y: 88, w: 82, pack: 'end' });
        return { ...it, parts: it.parts.map((writer) => node('count', (name) => ({ ...writer, as: name }))) };
      }),
      node('materialName', (as) => label(as, '选择材料', { size: 18, align: 'center', x: 0, y: 124, w: 134 })),
      image('', 'PublicSource/changeArrow.png', { kind: 'arrow', x: 146, y: 54, h: 26 }),
      node('targetIcon', () => tile('x_target', 190)),
      node('targetName', (as) =>
        label(as, '紫金机簧', { size: 18, bold: true, tone: 'quality5', align: 'center', x: 167, y: 124, w: 140 }),
      ),
      rowGround({ x: 318, y: 12, w: end - 318 + 94, h: 72 }),
      hbox('', [text('消耗:', 'caption'), costRow()], { gap: 8, x: 334, y: 17, h: 62 }),
      node('button', () => button('x_compoundBtn', 'yellow', '合成', { right: 20, y: 92 })),
    ],
    { w, h: 162 },
  );
}
