import { flatCell, iconButton, image, itemIcon, label } from '../../../kit/index.ts';

/** Something that a star map can be fed with. A tap chooses it; the minus takes one back. */
export default flatCell(94, 124, [
  itemIcon('x_icon', { x: 0, y: 0, sample: { count: '' } }),
  image('x_touch', '', { x: 0, y: 0, w: 94, h: 94, touch: true }),
  image('x_tick', 'PublicImage/img_select_icon.png', { x: 22, y: 22, w: 50, hidden: true }),
  label('x_num', '128/999', { size: 18, align: 'center', x: -4, y: 100, w: 102, outside: 'a long count' }),
  iconButton('x_less', 'PublicImage/btn_count_sub.png', { kind: 'minusSign', x: 56, y: 0, w: 38, area: [50, 50] }),
]);
