/*
 * Draws one numbered tab, closed at first, with the picture for the open state listed beside it.
 * The number lies on the picture and so moves along with it.
 */
import { cell, image, label, on } from '../../kit/index.ts';

export default cell(68, 77, [
  on(
    image('x_img', 'Secret/secretImg16.png', {
      kind: 'closedSubTab',
      also: { 'Secret/secretImg15.png': { kind: 'openSubTab' } },
      edges: '18,18,10,18',
      x: 2,
      y: 10,
      w: 64,
      h: 58,
      touch: true,
    }),
    [
      label('x_lab', '12', {
        size: 24,
        bold: true,
        color: '#ffffff',
        stroke: 4,
        strokeColor: '#0f2336',
        align: 'center',
        top: 16,
      }),
    ],
  ),
]);
