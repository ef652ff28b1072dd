import {
  box,
  button,
  column,
  figure,
  group,
  image,
  inset,
  itemIcon,
  label,
  popup,
  row,
  sheet,
  text,
} from '../kit/index.ts';

/** What a title, a costume or a mount looks like. Code shows it for props that have something to show. */
const preview = box(
  'x_showBox',
  [
    sheet(),
    text('展示：', { style: 'heading', x: 36, y: 34 }),
    figure('x_roleRunTime', { x: 280, y: 270 }),
    image('x_titleImg', '', { x: 180, y: 40, w: 200, h: 50 }),
  ],
  { left: -36, right: -36, top: -400, h: 320, hidden: true, outside: 'it stands above the tip' },
);

export default popup(
  { title: '道具详情', foot: [button('x_btn1', 'blue', '来源'), button('x_btn2', 'yellow', '使用')] },
  [
    row(
      [
        itemIcon('x_propRT', { sample: { item: 'image/PropIcon/props29.png' } }),
        column(
          [
            label('x_name', '九转还魂丹', { style: 'name', tone: 'quality4' }),
            group([text('持有数量', 'caption'), label('x_num', '12', { style: 'good', x: 88 })]),
            label('x_odds', '查看概率', { tone: 'quality2', underline: true, touch: true }),
          ],
          { gap: 12 },
        ),
      ],
      { gap: 20 },
    ),
    inset([
      text('道具说明：', 'caption'),
      label('x_desc', '炼丹炉中九日方成的仙丹，丹气如霞。使用后可令一名英雄获得 5000 点经验。', { lines: 3 }),
    ]),
    preview,
  ],
);
