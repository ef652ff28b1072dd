/*
 * Opens the affinity screen with a summary plate above a flat list of heroes, and puts the rules
 * and the total affinity in the foot.
 */
import { box, button, flatList, fullPanel, label, rowGround, text } from '../../../kit/index.ts';
import { heart } from '../../../shared/affinity.ts';

/**
 * Four FavorabilityHeroItem cells of 166 make 664, the width of the summary plate.
 */
export default fullPanel(
  { title: '英雄好感', foot: [button('x_explain', 'blue', '规则'), button('x_allHaoGan', 'yellow', '总好感')] },
  [
    box('', [
      rowGround({ x: 0, y: 0, w: 664, h: 108 }),
      heart({ x: 16, y: 10 }),
      text('全体属性:', { bold: true, tone: 'caption', x: 116, y: 24 }),
      label('x_lab2', '生命+12000  攻击+1200  防御+600', { style: 'good', x: 216, y: 24 }),
      text('等级加成:', { bold: true, tone: 'caption', x: 116, y: 60 }),
      label('x_lab4', '20级激活 上阵英雄生命+2%', { x: 216, y: 60 }),
    ]),
    flatList('x_baseList', {
      cell: 'Game2/Favorability/FavorabilityHeroItem',
      columns: 4,
      empty: '还没有可以赠礼的英雄',
    }),
  ],
);
