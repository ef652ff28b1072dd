/*
 * Shows an item that changes the player's looks, with its stock, a preview, a description and up
 * to four attributes. The preview has three holders in one area: an image for a head, one for a
 * title and the point x_figureBox for a whole figure. That point stands at 244, half the width of
 * 488, and close to the lower edge, so a figure put there stands on its feet.
 */
import { box, button, column, group, image, inset, label, popup, row, text, times } from '../../kit/index.ts';
import { itemHead, line } from '../../shared/itemHead.ts';

/** Titles, costumes and skins: what they look like and what they add. */
export default popup(
  { title: '道具详情', foot: [button('x_btn1', 'blue', '来源'), button('x_btn2', 'yellow', '使用')] },
  [
    itemHead(line('持有数量', label('x_num', '12', 'good'))),
    group(
      [
        text('展示：', { style: 'heading', x: 0, y: 0 }),
        image('x_headImg', '', { x: 20, y: 76, w: 120, h: 120 }),
        image('x_titleImg', '', { centerX: 0, y: -4, w: 200, h: 50 }),
        box('x_figureBox', [], { x: 244, y: 234, w: 1, h: 1 }),
      ],
      { w: 488, h: 240 },
    ),
    inset([
      label('x_desc', '云锦织就的华服，行走间流光溢彩。', { lines: 2 }),
      column(
        times(2, (i) =>
          row(
            times(2, (j) => {
              // The numbers run along the rows from 1 to 4: i = 1 and j = 0 give 3, hence
              // x_attName3 and x_att3 at the start of the second row.
              const n = i * 2 + j + 1;
              return group(
                [
                  label(`x_attName${n}`, '法宝暴击伤害', { tone: 'caption', x: 0, y: 0 }),
                  label(`x_att${n}`, '+1200', { style: 'good', x: 136, y: 0 }),
                ],
                { w: 218, h: 20 },
              );
            }),
          ),
        ),
      ),
    ]),
  ],
);
