import { cell, darkPlate, picture, richText, scroll, times } from '../../kit/index.ts';

export default cell(
  536,
  27,
  [
    // A single plate would let the bar of experience shine through.
    ...times(3, () => darkPlate({ x: 0, y: 0, w: 536, h: 27 })),
    picture('Notice/noticeBell.png', { kind: 'sign', sign: 'ringing-bell:gold', x: 6, y: 1, w: 25 }),
    scroll('x_window', [richText('x_text', '恭喜青萝在封将台获得洛水仙', { size: 19, x: 0, y: 4 })], {
      x: 38,
      y: 0,
      w: 482,
      h: 27,
    }),
  ],
  'azure',
);
