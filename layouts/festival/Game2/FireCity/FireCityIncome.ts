import { button, group, hbox, image, inset, label, list, popup, text } from '../../../kit/index.ts';

/** What the cities have brought, hour by hour. */
export default popup({ title: '城池收益', w: 704, foot: [button('x_okBtn', 'yellow', '领取', { dot: 'x_red' })] }, [
  group(
    [
      hbox(
        '',
        [
          text('待领取', 'caption'),
          image('x_icon', 'image/smallIcon/smallIcon1_1.png', { w: 34 }),
          label('x_total', '1280', 'heading'),
        ],
        { gap: 6, x: 4, y: 2 },
      ),
      hbox('', [text('当前产出', 'caption'), label('x_output', '+128/小时', 'good')], { gap: 6, right: 4, y: 6 }),
    ],
    { w: 632, h: 38 },
  ),
  inset(
    list('x_list', { cell: 'Game2/FireCity/FireCityIncomeItem', gap: 8, w: 586, h: 400, empty: '暂无可领取的收益' }),
    {
      pad: 16,
    },
  ),
  label('x_timeLab', '已累积 11:59:59，最多累积 12:00:00', { align: 'center' }),
]);
