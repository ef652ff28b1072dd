import { awardStrip, bar, cell, dot, image, label, rowGround } from '../../kit/index.ts';

/** An award for damage. A tap claims it. */
export default cell(212, 218, [
  rowGround({ as: 'x_myBg', left: 0, right: 0, top: 0, bottom: 0, touch: true }),
  label('x_hurt', '1亿2000万', { style: 'heading', align: 'center', top: 14 }),
  awardStrip('x_list', { size: 88, gap: 8, pack: 'middle', x: 14, y: 56, w: 184, sample: 2 }),
  bar('x_tipsProgressT', 176, { color: 'gold', x: 14, y: 174 }),
  image('x_select', 'HeroMemory/awardFrame.png', {
    kind: 'selection',
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
    w: 212,
    h: 218,
    hidden: true,
  }),
  image('x_get', 'PublicImage/img_receiveed.png', { centerX: 0, y: 74, w: 110, hidden: true }),
  dot('x_red', { top: -4, right: 4 }),
]);
