import { flatCell, label } from '../kit/index.ts';

/** What a class of a relic brings. */
export default flatCell(474, 24, [
  label('x_name', '九阶', { x: 0, y: 2 }),
  label('x_intro', '佩戴者受到的暴击伤害降低百分之十二', { x: 64, y: 2, w: 410 }),
]);
