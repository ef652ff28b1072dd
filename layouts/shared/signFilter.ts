import { iconButton, image, on, type Part, row, type Spot } from '../kit/index.ts';

interface FilterOptions extends Spot {
  /** Fields of the signs and of their marks, before the number. */
  name?: string;
  mark?: string;
  /** The sign for all of them comes last and has the number 6, not first with 0. */
  allLast?: boolean;
  /** One of them is always chosen. */
  withoutAll?: boolean;
  /** Only these, numbered from 1. */
  only?: readonly number[];
  gap?: number;
}

const SIZE = 52;
const RIM = 6;

/** A sign for each class or race and one for all: `new SignFilter(family(this, 'x_class'), onChange)`. */
export function signFilter(kind: 'class' | 'race', options: FilterOptions = {}): Part {
  const { name = 'x_class', mark = 'x_select', allLast = false, withoutAll = false, only, gap = 20, ...spot } = options;
  const sign = (number: number): Part => {
    const value = only ? only[number - 1]! : number % 6;
    const around = { x: -RIM, y: -RIM, w: SIZE + 2 * RIM, h: SIZE + 2 * RIM, outside: 'it lies around the sign' };
    const chosen = image(`${mark}${number}`, 'PublicImage/img_select.png', { ...around, hidden: value !== 0 });
    const path = `PublicImage/img_${kind}_${value}.png`;
    return on(iconButton(`${name}${number}`, path, { w: SIZE, area: [SIZE + gap, SIZE + gap] }), [chosen]);
  };
  const numbers =
    only?.map((_, i) => i + 1) ??
    (allLast ? [1, 2, 3, 4, 5, 6] : [0, 1, 2, 3, 4, 5]).filter((it) => !withoutAll || it % 6);
  return row(numbers.map(sign), { gap, ...spot });
}
