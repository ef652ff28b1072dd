/*
 * A popup with two pairs of columns, names and values. A column is a single label with line
 * breaks, so line k of the values belongs to line k of the names, and both have to be filled in
 * the same order.
 */
import { group, inset, label, popup } from '../../kit/index.ts';

const names = { size: 22, tone: 'caption', leading: 20, y: 0 } as const;
const values = { style: 'heading', leading: 20, y: 0 } as const;

export default popup({ title: { as: 'x_title', text: '属性加成' }, w: 640 }, [
  inset(
    group([
      label('x_leftName', '生命\n速度\n法宝暴击\n法宝命中', { ...names, x: 12 }),
      label('x_leftAtt', '1286500\n862\n25%\n18%', { ...values, x: 122 }),
      label('x_rightName', '攻击\n法宝伤害\n法宝暴伤', { ...names, x: 286 }),
      label('x_rightAtt', '128650\n125%\n150%', { ...values, x: 396 }),
    ]),
    { pad: 24 },
  ),
]);
