/*
 * Sets two columns of equipment slots apart, with one button below the right one.
 */
import { button, list, view } from '../../../kit/index.ts';

/**
 * A height of 300 fits three 100-high cells.
 */
const side = (as: string, x: number) => list(as, { cell: 'Game2/ZiNvEquip/ZiNvEquipOne', x, y: 0, w: 100, h: 300 });

export default view(
  [
    side('x_left', 17),
    side('x_right', 605),
    button('x_btn', 'blue', '一键穿戴', { small: true, x: 578, y: 324, dot: 'x_btnRed' }),
  ],
  { h: 400 },
);
