import { flatList, group, hbox, iconButton, label, popup, row, space } from '../../../kit/index.ts';

/** The launch slots, for the machine on the screen. */
export default popup({ title: '启动机关', w: 704 }, [
  row(
    [
      hbox('', [
        label('x_vacancyLab', '空闲启动位：', 'heading'),
        label('x_vacancyNum', '1/4', { style: 'heading', tone: 'good' }),
      ]),
      space,
      iconButton('x_introBtn', 'PublicImage/img_tip_btn.png', { w: 42, area: [64, 64] }),
    ],
    { h: 42 },
  ),
  group(
    [
      flatList('x_list', {
        cell: 'Game2/Appliance/ApplianceBootItem',
        gap: 4,
        x: -2,
        y: 0,
        w: 636,
        h: 476,
        outside: 'its rows are as wide as in a panel',
      }),
    ],
    { w: 632, h: 476 },
  ),
]);
