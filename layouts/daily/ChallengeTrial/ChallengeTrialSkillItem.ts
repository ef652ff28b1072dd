/*
 * One skill of a boss as a bare icon that takes touches.
 */
import { flatCell, image } from '../../kit/index.ts';

export default flatCell(93, 93, [image('x_icon', 'image/SkillIcon/skill12.png', { x: 0, y: 0, w: 90, touch: true })]);
