/*
 * Draws one skill in a list: a framed icon, a dark plate with its level or unlock condition, the
 * name beneath, and a corner seal for talents. The lock picture over the icon starts hidden.
 */
import { cell, darkPlate, iconButton, image, label } from '../../kit/index.ts';

/**
 * Keeps kind as a literal type, which a plain object would widen to string.
 */
const seal = (word: string) => ({ kind: 'blueSeal', word }) as const;

export default cell(166, 190, [
  image('x_bg', 'Hero/skillBg.png', { kind: 'rowGround', x: 6, y: 0, w: 154, h: 186 }),
  iconButton('x_icon', 'image/SkillIcon/skill12.png', { x: 30, y: 14 }),
  image('x_mask', 'PublicImage/img_unlock.png', { x: 61, y: 42, hidden: true }),
  darkPlate({ as: 'x_lvBg', x: 33, y: 106, w: 100, h: 28 }),
  label('x_lv', '30级解锁', { size: 18, bold: true, color: '#ffffff', align: 'center', x: 33, y: 111, w: 100 }),
  label('x_name', '九天惊雷', { style: 'heading', align: 'center', x: 8, y: 144, w: 150 }),
  image('x_talent', 'Hero/img_tips4.png', { x: 110, y: 8, w: 42, ...seal('天') }),
]);
