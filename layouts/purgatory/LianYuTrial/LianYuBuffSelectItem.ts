import { button, flatCell, image, label, rowGround } from '../../kit/index.ts';

/** A help that the player may choose for the next levels. */
export default flatCell(180, 274, [
  rowGround({ as: 'x_myBg', x: 0, y: 0, w: 180, h: 274 }),
  image('x_icon', 'image/SkillIcon/skill12.png', { x: 45, y: 14, w: 90 }),
  label('x_introTxt1', '全体英雄暴击伤害提高百分之十五', {
    lines: 3,
    size: 18,
    align: 'center',
    x: 14,
    y: 110,
    w: 152,
  }),
  label('x_txt1', '持续到下次选择', { size: 18, tone: 'minor', align: 'center', x: 4, y: 188, w: 172 }),
  button('x_btn', 'yellow', '选择', { small: true, x: 27, y: 214 }),
]);
