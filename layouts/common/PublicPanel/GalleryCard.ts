import { bar, box, cell, dot, image, label, ownRowGround, rowGround } from '../../kit/index.ts';
import { starRow } from '../../shared/gallery.ts';

const CARD = { x: 0, y: 6, w: 144, h: 244 } as const;

export default cell(146, 254, [
  rowGround({ as: 'x_ground', ...CARD, touch: true }),
  ownRowGround({ as: 'x_select', ...CARD, hidden: true }),
  image('x_icon', 'image/PropIcon/props44.png', { x: 16, y: 24, w: 112 }),
  image('x_lock', 'PublicImage/img_unlock.png', { x: 92, y: 96, w: 40, hidden: true }),
  image('x_used', 'PublicImage/img_public_enable.png', { x: 8, y: 16, w: 38, hidden: true }),
  label('x_name', '九龙神火罩', { style: 'heading', align: 'center', x: 0, y: 148, w: CARD.w }),
  box(
    'x_owned',
    [
      label('x_lv', '100级', { style: 'caption', align: 'center', y: 0 }),
      starRow('x_stars', 23, { centerX: 0, y: 27 }),
    ],
    {
      x: 0,
      y: 180,
      w: CARD.w,
      h: 52,
    },
  ),
  box('x_missing', [bar('x_progress', 112, { color: 'gold', label: 'x_count', words: '120/100', h: 24 })], {
    x: 12,
    y: 194,
    hidden: true,
  }),
  dot('x_red', { right: 0, top: 0 }),
]);
