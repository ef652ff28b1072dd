import { flatCell, hbox, itemIcon, label } from '../../../kit/index.ts';

/** What an upgrade costs: the thing, and below it how many there are and how many it takes. */
export default flatCell(
  94,
  94,
  [
    itemIcon('x_prop', { x: 9, y: 0, scale: 0.8, name: '奖励脚本', sample: { count: '' } }),
    hbox(
      'HBox2',
      [
        label('x_myNum', '100000', { size: 18, bold: true, tone: 'good', name: '我拥有的数量', sample: '9999万' }),
        label('x_num', '/100', { size: 18, bold: true, name: '升级需要的消耗', sample: '/500万' }),
      ],
      { x: 47, y: 77, anchor: [0.5, 0], name: '消耗BOX', outside: 'long counts use the gap between the cells' },
    ),
  ],
  'azure',
);
