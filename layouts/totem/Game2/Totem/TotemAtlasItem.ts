import { cell, hbox, label, namePlate, on, times } from '../../../kit/index.ts';
import { totemTile } from '../../../shared/totems.ts';

/** Three totems of the atlas; the first row of a quality has its name above. */
export default cell(
  720,
  270,
  [
    on(namePlate({ as: 'x_head', centerX: 0, y: 2, w: 300, h: 38 }), [
      hbox(
        '',
        [
          label('x_quality', '圣品图腾', { style: 'heading', color: '#ff7e00', stroke: 3 }),
          label('x_count', '(12/16)', { bold: true }),
        ],
        { x: 0, y: 7, w: 300, gap: 8, pack: 'middle' },
      ),
    ]),
    ...times(3, (i) =>
      totemTile({ field: `tile${i + 1}`, light: 'A', x: 17 + i * 232, y: 46, w: 222, h: 218, size: 124 }),
    ),
  ],
  'scenery',
);
