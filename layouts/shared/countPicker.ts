import { button, iconButton, type Names, type Part, piece, row, type Spot } from '../kit/index.ts';
import { typingField } from './typing.ts';

type Role = 'least' | 'less' | 'input' | 'more' | 'most';

const NAMES = { least: 'x_minBtn', less: 'x_subBtn', input: 'x_input', more: 'x_addBtn', most: 'x_maxBtn' };

/** A number that the player sets with two small buttons or by typing: `new CountPicker(this.picker, onChange)`. */
export function countPicker(w: number, size: number, names: Names<Role> = NAMES): Part {
  const node = piece('picker', names);
  const sign = { w: size, area: [size + 16, size + 16] } as const;
  const field = { w: w - 2 * size - 12, h: size, max: 9, numeric: true, sample: '12', role: 'picker.input' };
  return row(
    [
      node('less', (as) => iconButton(as, 'PublicImage/btn_count_sub.png', { kind: 'minusSign', ...sign })),
      typingField(names.input ?? '', '0', field),
      node('more', (as) => iconButton(as, 'PublicImage/btn_count_add.png', { kind: 'plusSign', ...sign })),
    ],
    { gap: 6 },
  );
}

/** A `countPicker` between buttons for the least and the most; 484 wide. */
export function countRow({ names = NAMES, ...spot }: Spot & { names?: Names<Role> } = {}): Part {
  const node = piece('picker', names);
  const end = (words: string) => (as: string) => button(as, 'green', words, { small: true, w: 104 });
  return row([node('least', end('最小')), countPicker(240, 44, names), node('most', end('最大'))], {
    gap: 18,
    ...spot,
  });
}
