import { awaited, hbox, image, label, type Names, type Part, type Place, piece, vbox } from '../kit/index.ts';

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
    node('amount', (as) => awaited(label(as, words, 'good'))),
  ];
  return node('box', (as) => hbox(as, parts, { gap: 4, ...place }));
}

/** The two things of a cost, one above the other, each as "held/needed": `showCosts(this.costs, row.cost)`. */
export function costRow({ field = 'costs', ...place }: Place & { field?: string } = {}): Part {
  const node = piece(field);
  const line = (number: number) =>
    hbox(
      '',
      [
        node(`icon${number}`, (as) => image(as, `image/smallIcon/smallIcon1_${number}.png`, { w: 30 })),
        node(`amount${number}`, (as) => awaited(label(as, '3865万/12万', 'good'))),
      ],
      { gap: 6 },
    );
  const lines = [1, 2].map((number) => node(`line${number}`, () => line(number)));
  return node('box', (as) => vbox(as, lines, { w: 220, h: 62, gap: 2, pack: 'middle', ...place }));
}
