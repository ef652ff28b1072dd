import { cell, darkPlate, picture, richText, scroll, times } from '../../kit/index.ts';

export default cell(
  600,
  40,
  [
    // A single plate would let the title of a window shine through.
    ...times(3, () => darkPlate({ x: 0, y: 0, w: 600, h: 40 })),
    picture('Notice/noticeBell.png', { kind: 'sign', sign: 'ringing-bell:gold', x: 8, y: 2, w: 36 }),
    scroll('x_window', [richText('x_text', '恭喜青萝在封将台获得洛水仙', { size: 22, x: 0, y: 9 })], {
      x: 52,
      y: 0,
      w: 532,
      h: 40,
    }),
  ],
  'azure',
);
