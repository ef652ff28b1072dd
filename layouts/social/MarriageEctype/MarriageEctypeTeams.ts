/*
 * Shows both of the couple's teams in one bar, 720 wide. The strips run from 14 to 348 and from
 * 372 to 706, leaving the same margin at either end.
 */
import { cell, darkPlate, flatList, group, label } from '../../kit/index.ts';

/**
 * The list is laid out at full size and scaled: 480 × 0.6 is 288, so it ends at 324 of the strip's
 * 334. Five heads need 5 × 94 + 4 × 2 = 478.
 */
const strip = (place: number, numeral: string, x: number) =>
  group(
    [
      darkPlate({ x: 0, y: 0, w: 334, h: 75, alpha: 0.85 }),
      label(`x_team${place}`, `第\n${numeral}\n队`, { size: 18, leading: 2, color: '#e0cc96', x: 10, y: 8 }),
      flatList(`x_list${place}`, {
        cell: 'MarriageEctype/MarriageEctypeHead',
        rows: 1,
        gap: 2,
        x: 36,
        y: 9,
        w: 480,
        h: 94,
        scale: 0.6,
      }),
    ],
    { x, y: 0, w: 334, h: 75 },
  );

/** The couple's two teams, over the battle. */
export default cell(720, 75, [strip(1, '一', 14), strip(2, '二', 372)]);
