import { darkPlate, group, image, label, numbered, type Part } from '../kit/index.ts';

/** What the idle adventure brings in a minute: four plates side by side, for `showRates`. */
export function idleRates(width: number): Part {
  const step = (width + 8) / 4;
  const words = { size: 18, bold: true, color: '#ffffff', y: 10 } as const;
  return group([
    ...numbered('x_awardDi', 4, (as, i) => darkPlate({ as, x: step * i, y: 0, w: step - 8, h: 38 }), 0),
    ...numbered('x_icon', 4, (as, i) => image(as, '', { x: step * i + 6, y: 4, w: 30, h: 30 }), 0),
    ...numbered('x_awardLab', 4, (as, i) => label(as, '+1280/分', { ...words, x: step * i + 42 }), 0),
  ]);
}
