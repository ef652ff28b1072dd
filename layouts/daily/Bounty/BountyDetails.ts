import { button, flatList, group, hbox, image, inset, label, list, on, popup } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { signFilter } from '../../shared/signFilter.ts';

/** Chooses the heroes for a mission. */
export default popup(
  {
    title: { as: 'x_title', text: '护送灵石商队' },
    w: 704,
    foot: [
      costLine({ caption: '消耗', words: '12800' }),
      button('x_btn1', 'blue', '一键上阵'),
      button('x_btn2', 'yellow', '执行', { name: 'guide062' }),
    ],
  },
  [
    group(
      [
        label('x_lab', '任务要求', { style: 'heading', x: 4, y: 2 }),
        hbox('', [label('x_timeLab0', '用时', 'caption'), label('x_timeLab1', '12小时', 'strong')], {
          right: 4,
          y: 2,
          gap: 8,
        }),
      ],
      { w: 632, h: 30 },
    ),
    inset(list('x_list', { cell: 'Bounty/BountyIcon', rows: 1, gap: 14, w: 576, h: 124 }), { pad: 14 }),
    on(image('x_tipImg', 'PublicImage/img_blue_bottom.png', { kind: 'darkPlate', w: 632, h: 38 }), [
      label('x_tipLab', '需要一个史诗品质的天庭英雄', { align: 'center', top: 9 }),
    ]),
    signFilter('race', { centerX: 0 }),
    inset(
      flatList('x_heroList', { cell: 'Bounty/BountyHero', columns: 6, gap: 6, h: 294, empty: '没有符合要求的英雄' }),
      { pad: 14 },
    ),
  ],
);
