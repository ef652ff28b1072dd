import { button, flatCell, hbox, image, label } from '../../kit/index.ts';
import { lentHero } from '../../shared/lentHero.ts';

/** A hero whom a friend offers. */
export default flatCell(636, 122, [
  ...lentHero(
    hbox('x_fromBox', [label('x_from', '来自好友:', 'caption'), label('x_fromName', '云海听风孤客')], {
      gap: 8,
      x: 153,
      y: 85,
    }),
  ),
  button('x_btn', 'yellow', '选择', { small: true, x: 549, y: 65, anchor: 0.5, dot: 'x_red' }),
  label('x_overPower', '战力超出范围', { style: 'bad', align: 'center', x: 465, y: 53, w: 168, hidden: true }),
  image('x_selected', 'LianYuTrial/selected.png', {
    kind: 'stamp',
    word: '已选择',
    x: 495,
    y: 22,
    w: 108,
    hidden: true,
  }),
]);
