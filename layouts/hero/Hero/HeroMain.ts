import { button, flatList, fullPanel, iconButton, inset, label, row, space } from '../../kit/index.ts';
import { signFilter } from '../../shared/signFilter.ts';

/** The player's heroes by class. */
export default fullPanel(
  {
    title: { as: 'x_title', text: '英雄' },
    foot: [
      label('x_count', '英雄 30/30', 'heading'),
      button('x_defendBtn', 'blue', '防守阵容'),
      button('x_battleBtn', 'yellow', '布阵'),
    ],
  },
  [
    row(
      [
        signFilter('class', { x: 26, y: 12 }),
        space,
        iconButton('x_supportBtn', 'Hero/HeroMain/img_support.png', {
          kind: 'roundButton',
          sign: 'three-friends:gold',
          words: '助战',
          w: 62,
          hidden: true,
          dot: 'x_supportBtnRed',
        }),
      ],
      { h: 72 },
    ),
    inset(
      flatList('x_heroList', {
        cell: 'Hero/HeroMainItem',
        columns: 4,
        gap: 5,
        gapY: 8,
        empty: '还没有这个职业的英雄，去招募吧',
      }),
    ),
  ],
);
