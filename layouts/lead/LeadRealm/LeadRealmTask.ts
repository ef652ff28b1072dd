import { button, cell, image, itemIcon, richText, rowGround } from '../../kit/index.ts';

/** What has to be done for the next realm. */
export default cell(636, 95, [
  rowGround({ x: 0, y: 0, w: 636, h: 95 }),
  itemIcon('x_propRT', { x: 16, y: 11, scale: 0.76, touch: true }),
  richText('x_name', '在通天塔登上第一百二十八层\n(<font color="#ff0000">127</font>/128)', {
    bold: true,
    lines: 2,
    x: 106,
    y: 22,
    w: 360,
  }),
  button('x_draw', 'yellow', '领取', { small: true, x: 488, y: 25, dot: 'x_red' }),
  image('x_over', 'PublicImage/img_receiveed.png', { x: 502, y: 18, hidden: true }),
]);
