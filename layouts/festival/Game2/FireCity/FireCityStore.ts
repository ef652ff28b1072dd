import { awaited, darkPlate, flatList, group, hbox, image, inset, label, on, popup, text } from '../../../kit/index.ts';

/** Goods for what the cities yield. */
export default popup({ title: '烽火商店', w: 704, h: 960 }, [
  group(
    [
      hbox('', [text('活动剩余时间', 'caption'), label('x_tips1', '13天23小时', 'good')], { gap: 8, x: 4, y: 10 }),
      on(darkPlate({ as: 'x_costBg', right: 0, y: 0, w: 150, h: 40 }), [
        image('x_costIcon', 'image/smallIcon/smallIcon1_1.png', { x: 8, y: 4, w: 32 }),
        awaited(label('x_costNum', '1234万', { bold: true, align: 'center', left: 42, right: 8, top: 10 })),
      ]),
    ],
    { w: 632, h: 40 },
  ),
  inset(flatList('x_list', { cell: 'Game2/FireCity/FireCityStoreItem', columns: 3, gap: 4 }), { pad: 6 }),
  label('x_tips2', '限购数量为整个活动期间的总数', { style: 'minor', align: 'center' }),
]);
