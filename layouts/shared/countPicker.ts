import { iconButton, type Part, row } from '../kit/index.ts';
import { typingField } from './typing.ts';

/** A number that the player sets with two small buttons or by typing: x_subBtn, x_input, x_addBtn. */
export const countPicker = (w: number, size: number): Part =>
  row(
    [
      iconButton('x_subBtn', 'PublicImage/btn_count_sub.png', {
        kind: 'minusSign',
        w: size,
        area: [size + 16, size + 16],
      }),
      typingField('x_input', '0', { w: w - 2 * size - 12, h: size, max: 9, numeric: true, sample: '12' }),
      iconButton('x_addBtn', 'PublicImage/btn_count_add.png', {
        kind: 'plusSign',
        w: size,
        area: [size + 16, size + 16],
      }),
    ],
    { gap: 6 },
  );
