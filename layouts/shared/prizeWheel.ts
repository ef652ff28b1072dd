import { box, iconButton, itemIcon, numbered, type Part, picture } from '../kit/index.ts';

export const WHEEL = 500;
export const PRIZE = 80;
const MIDDLE = WHEEL / 2;
const ICON = 94;

/** The corner of a prize at this angle, clockwise from the top, so far from the middle of the wheel. */
export function onWheel(angle: number, radius: number): { x: number; y: number } {
  const corner = (share: number) => Math.round(MIDDLE + radius * share - PRIZE / 2);
  return { x: corner(Math.sin(angle)), y: corner(-Math.cos(angle)) };
}

export const wheelPrizes = (count: number, slot: (number: number) => { x: number; y: number }): Part[] =>
  numbered('x_award', count, (as, n) => itemIcon(as, { ...slot(n), scale: PRIZE / ICON, touch: true }));

/** The pointer, which turns around the middle, and the button there. Their pictures lie in `folder`. */
export const wheelHub = (folder: string): Part[] => [
  box('x_pointer', [picture(`${folder}/pointer.png`, { kind: 'upArrow', centerX: 0, y: 0, h: 72 })], {
    x: MIDDLE,
    y: MIDDLE,
    w: 230,
    h: 230,
    anchor: 0.5,
  }),
  iconButton('x_drawBtn', `${folder}/spin.png`, { kind: 'seal', word: '抽', centerX: 0, centerY: 0, w: 110 }),
];
