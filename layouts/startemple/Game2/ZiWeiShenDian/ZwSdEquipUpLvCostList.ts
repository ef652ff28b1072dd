import { flatCell, itemIcon, label } from '../../../kit/index.ts';

/** What the next step of a piece costs. */
export default flatCell(
  210,
  100,
  [
    itemIcon('x_costImg', { x: 0, y: 3, sample: { count: '' } }),
    label('x_name', '九天玄铁星盘', { size: 18, tone: 'title', lines: 2, leading: 2, x: 102, y: 4, w: 108 }),
    label('x_lab1', '消耗：', { size: 18, x: 102, y: 50 }),
    label('x_lab2', '10/10', { bold: true, tone: 'good', x: 102, y: 74, sample: '1280万/500万' }),
  ],
  'azure',
);
