/*
 * Pairs a hero with a child in one cell of 200 by 150. A faint ground lies outside x_open, so it
 * stays when that box is hidden.
 */
import { box, cell, image, label, rowGround } from '../../kit/index.ts';

const WHOLE = { x: 0, y: 0, w: 200, h: 150 } as const;
/**
 * A name is centred under its 80-wide icon: 8 + 46 and 14 + 40 both give 54.
 */
const name = (as: string, words: string, x: number) =>
  label(as, words, { size: 18, bold: true, align: 'center', x, y: 110, w: 92 });

export default cell(WHOLE.w, WHOLE.h, [
  rowGround({ ...WHOLE, alpha: 0.35 }),
  box(
    'x_open',
    [
      rowGround({ as: 'x_ground', ...WHOLE, touch: true }),
      image('', 'PublicImage/img_quality_00.png', { x: 14, y: 22, w: 80 }),
      image('x_heroIcon', 'image/HeroHead/hero12_5_6.png', { x: 14, y: 22, w: 80 }),
      image('x_icon', 'PublicImage/img_big_add.png', { x: 106, y: 22, w: 80, h: 80 }),
      name('x_heroName', '降龙尊者', 8),
      name('x_name', '善财龙女', 100),
    ],
    WHOLE,
  ),
]);
