/*
 * Builds a cell of 216 by 420 in which the stand, the vacant picture, the figure and the touch
 * area are all placed from one foot line, with the name plate and the power below it.
 */
import { box, cell, figure, iconButton, image, label, namePlate, on, picture } from '../../kit/index.ts';

/**
 * FEET is the y of the figure's feet. The touch area starts at 320 - 208 = 112 and is 208 high, so
 * it ends exactly there.
 */
const [W, FEET] = [216, 320];
/**
 * Spread first into both labels, so the name can replace left and right with 20 while the power
 * keeps 4.
 */
const line = { size: 18, bold: true, align: 'center', left: 4, right: 4 } as const;

/** A member of the team, shown as a figure, or a place that is still free. */
export default cell(
  W,
  420,
  [
    picture('Hero/heroStand.png', { kind: 'heroStand', x: 8, y: FEET - 22, w: 200 }),
    image('x_vacant', 'ArenaUi/Sheet/img_arena_11.png', { x: W / 2, y: FEET + 8, anchor: [0.5, 1], w: 156, h: 208 }),
    figure('x_user', { x: W / 2, y: FEET }),
    box('x_area', [], { x: 28, y: FEET - 208, w: 160, h: 208, touch: true }),
    image('x_captain', 'TeamArena/captain.png', {
      kind: 'sign',
      sign: 'queen-crown:gold',
      x: 8,
      y: FEET - 40,
      w: 48,
      hidden: true,
    }),
    iconButton('x_moveOut', 'TeamArena/moveOut.png', {
      kind: 'roundButton',
      sign: 'exit-door:red',
      words: '移出',
      right: 0,
      y: FEET - 80,
      w: 52,
      hidden: true,
    }),
    on(namePlate({ x: 0, y: FEET + 28, w: W, h: 38 }), [
      label('x_name', 'S12.云海听风孤客', { ...line, left: 20, right: 20, top: 9 }),
    ]),
    label('x_power', '战力:1286万', { ...line, top: FEET + 74 }),
  ],
  'scenery',
);
