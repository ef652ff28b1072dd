import { flatCell, image, label } from '../../kit/index.ts';

/** What a class of a relic brings. */
export default flatCell(
  474,
  24,
  [
    image('x_classBg', '', { x: 0, y: 0, w: 474, h: 24, touch: true }),
    label('x_classLv', '[进阶1阶]', { size: 18, x: 0, y: 3, name: '进阶等级', sample: '[进阶12阶]' }),
    label('x_intro', '天赋属性文本', {
      size: 18,
      lines: 1,
      x: 97,
      y: 3,
      w: 377,
      name: '天赋属性文本',
      sample: '佩戴者受到的暴击伤害降低百分之十二',
    }),
  ],
  'azure',
);
