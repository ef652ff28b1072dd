/*
 * Lays out a popup that advertises the idle privilege, with two gains beside an icon and a button
 * to go and see it.
 */
import { button, group, hbox, inset, label, picture, popup, text } from '../../kit/index.ts';

/**
 * The value follows its caption in an hbox, so captions of different lengths need no x of their
 * own. 136 clears the icon, which ends at 112.
 */
const gain = (caption: string, as: string, words: string, y: number) =>
  hbox('', [text(caption, { size: 22 }), label(as, words, { style: 'good', size: 26 })], { x: 136, y, gap: 8 });

export default popup({ title: '挂机特权', foot: [button('x_seeBtn', 'yellow', '去看看')] }, [
  text('升级像飞一样', { style: 'title', align: 'center' }),
  inset(
    group(
      [
        picture('Adventure/quickIdle.png', { kind: 'activityIcon', sign: 'hourglass:wood', x: 12, y: 0, w: 100 }),
        gain('免费快速挂机次数:', 'x_lab3', '+2', 14),
        gain('购买次数:', 'x_lab5', '+8', 58),
      ],
      { w: 448, h: 100 },
    ),
  ),
]);
