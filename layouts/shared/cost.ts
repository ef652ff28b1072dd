import { hbox, image, label, type Names, type Part, type Place, piece } from '../kit/index.ts';

interface CostOptions extends Place {
  /** Words before the sign, such as "消耗". */
  caption?: string;
  /** The longest amount. */
  words?: string;
  /** The view's field, where a scene has several costs. */
  field?: string;
  names?: Names<'box' | 'caption' | 'icon' | 'amount'>;
}

/** A thing's sign and how many it takes: `showCost(this.price, row.cost)`. */
export function costLine({ caption, words = '12800', field = 'price', names, ...place }: CostOptions = {}): Part {
  const node = piece(field, names);
  const parts = [
    ...(caption ? [node('caption', (as) => label(as, caption, 'caption'))] : []),
    node('icon', (as) => image(as, 'image/smallIcon/smallIcon1_1.png', { w: 34 })),
    node('amount', (as) => label(as, words, 'good')),
  ];
  return node('box', (as) => hbox(as, parts, { gap: 4, ...place }));
}
