import { cell, image, label, rowGround } from '../../../kit/index.ts';

/** A zone; the star marks the player's own. */
export default cell(202, 41, [
  rowGround({ as: 'x_select', x: 0, y: 0, w: 202, h: 41, touch: true }),
  label('x_lab', '第12赛区', { style: 'strong', align: 'center', left: 0, right: 0, top: 11 }),
  image('x_xing', 'GuildYanWu/ownZone.png', { kind: 'sign', sign: 'star-medal:gold', x: 8, y: 8, w: 26 }),
]);
