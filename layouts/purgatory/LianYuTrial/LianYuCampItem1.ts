import { dot, flatCell, image, label, ownRowGround, rowGround } from '../../kit/index.ts';

/** A chapter of the camp trial. The one whose awards show below is golden. */
export default flatCell(656, 88, [
  rowGround({ as: 'x_bg', x: 0, y: 0, w: 656, h: 88, touch: true }),
  ownRowGround({ as: 'x_select', x: 0, y: 0, w: 656, h: 88, hidden: true }),
  label('x_name', '第12层', { style: 'heading', x: 26, y: 32, w: 100 }),
  label('x_state', '挑战至第10关，共10关', { x: 150, y: 34, w: 330 }),
  image('x_passed', 'LianYuTrial/passed.png', { kind: 'stamp', word: '已通过', x: 530, y: 17, w: 90, hidden: true }),
  image('x_lock', 'PublicImage/img_lock.png', { kind: 'lock', x: 556, y: 22, w: 38, hidden: true }),
  dot('x_red', { x: 632, y: -4 }),
]);
