import { box, button, popup, richText } from '../../kit/index.ts';

/** Asks whether the player is sure. Several features put their question to it. */
export default popup(
  {
    title: { as: 'x_title', text: '提示' },
    foot: [button('x_noBtn', 'blue', '取消'), button('x_okBtn', 'yellow', '确定')],
  },
  [
    box(
      'x_htmlBox',
      [
        richText('x_text', '是否花费 元宝 x50，购买一次挑战次数？', {
          ...{ size: 24, color: '#2f3534', align: 'center', lines: 3, w: 480, x: 0, y: 0 },
        }),
      ],
      { w: 480, h: 88, centerX: 0 },
    ),
  ],
);
