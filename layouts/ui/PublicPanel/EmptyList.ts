import { cell, image, label, vbox } from '../../kit/index.ts';

/** What a list shows in place of its rows. */
export default cell(440, 170, [
  vbox(
    '',
    [
      image('x_sign', 'PublicSource/nothing.png', { kind: 'sign', sign: 'scroll-unfurled:paper', w: 110, alpha: 0.8 }),
      label('x_words', '暂无排行，快来争夺榜首吧', { size: 22, tone: 'minor' }),
    ],
    { w: 440, h: 170, gap: 16, align: 'middle', pack: 'middle' },
  ),
]);
