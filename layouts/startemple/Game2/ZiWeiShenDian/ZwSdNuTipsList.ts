import { flatCell, flatList, image, label } from '../../../kit/index.ts';

/** What a suit adds, and what it takes to have it. */
export default flatCell(
  478,
  54,
  [
    image('Image1', 'ZiWeiShenDian/zwsdFloor5.png', {
      x: 0,
      y: 0,
      w: 478,
      h: 74,
      alpha: 0.01,
      outside: 'the tip leaves a gap below each suit',
    }),
    label('x_name', '生命   攻击   防御\n生命百分比  攻击百分比    防御百分比', {
      size: 18,
      lines: 2,
      leading: 6,
      x: 0,
      y: 0,
      w: 478,
      sample: '全体生命12800   全体攻击1280   全体防御640\n穿戴7件12阶以上激活',
    }),
    flatList('x_list', {
      cell: 'Game2/ZiWeiShenDian/ZwSdNuTipsList',
      x: 141,
      y: 607,
      w: 478,
      h: 330,
      sample: [],
      outside: 'it stands in the tip, far below its row',
    }),
  ],
  'azure',
);
