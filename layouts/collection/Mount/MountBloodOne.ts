/*
 * Draws one blood with its share and level; hidden parts stand ready for the finished and the
 * locked state.
 */
import { cell, dot, image, label, ownRowGround, rowGround } from '../../kit/index.ts';

/**
 * Shared by both grounds, so x_done covers x_ground exactly. Four cells of 154 with gaps of 8 fill
 * the row of 640.
 */
const GROUND = { x: 0, y: 4, w: 154, h: 108 } as const;

/** A blood of a mount. Four stand beside each other. */
export default cell(154, 114, [
  rowGround({ as: 'x_ground', ...GROUND, touch: true }),
  ownRowGround({ as: 'x_done', ...GROUND, hidden: true }),
  image('x_icon', 'image/SkillIcon/skill_icon1.png', { x: 14, y: 14, w: 60 }),
  image('x_lock', 'PublicImage/img_unlock.png', { x: 28, y: 28, w: 32, hidden: true }),
  label('x_share', '100%', { style: 'strong', tone: 'caption', x: 84, y: 20 }),
  label('x_lv', '10/12', { style: 'minor', x: 84, y: 48 }),
  label('x_name', '赤焰血脉', { style: 'strong', align: 'center', x: 8, y: 80, w: 138 }),
  dot('x_red', { top: 0, right: 0 }),
]);
