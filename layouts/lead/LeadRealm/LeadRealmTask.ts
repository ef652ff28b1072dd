import { button, flatCell, image, itemIcon, richText, rowGround } from '../../kit/index.ts';

/** What has to be done for the next realm. */
export default flatCell(636, 116, [
  rowGround({ x: 0, y: 0, w: 636, h: 116 }),
  itemIcon('x_propRT', { x: 16, y: 11, touch: true }),
  richText('x_name', '在通天塔登上第一百二十八层\n(<font color="#ff0000">127</font>/128)', {
    lines: 2,
    x: 126,
    y: 34,
    w: 340,
  }),
  button('x_draw', 'yellow', '领取', { small: true, x: 488, y: 35, dot: 'x_red' }),
  image('x_over', 'PublicImage/img_receiveed.png', { x: 502, y: 28, hidden: true }),
]);
