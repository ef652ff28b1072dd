import { box, darkPlate, group, iconButton, image, label, numbered, type Part } from '../kit/index.ts';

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

/** Opens a `balloon`. */
export const tipButton = (as: string): Part => iconButton(as, 'PublicImage/img_tip_btn.png', { w: 34, area: [56, 56] });

export const inBalloon = { size: 18, color: '#ffffff', x: 18 } as const;
/** Three lines that a `tipButton` unfolds. */
export const balloon = (as: string, y: number, parts: readonly Part[]): Part =>
  box(as, [darkPlate({ x: 0, y: 0, w: 420, h: 116 }), ...parts], { right: 0, y, hidden: true });
/** How the idle income grows, for `idleRules`. */
export const rulesBalloon = (as: string, words: string, y: number): Part =>
  balloon(as, y, [label(words, '\n\n', { ...inBalloon, y: 18, leading: 12 })]);
