import { button, column, group, inset, type Part, popup, type Scene } from '../kit/index.ts';
import { costLine } from './cost.ts';
import { countRow } from './countPicker.ts';

/** Below what is bought: how many, and what they cost of what the player has. */
export const buyDialog = (head: Part): Scene =>
  popup(
    {
      title: { as: 'x_title', text: '购买' },
      w: 640,
      foot: [button('x_noBtn', 'blue', '取消'), button('x_okBtn', 'yellow', '确定')],
    },
    [
      head,
      inset(
        column(
          [
            countRow({ centerX: 0 }),
            group(
              [
                costLine({ caption: '总价', words: '128万', left: 22 }),
                costLine({ caption: '持有数量', words: '38亿6500万', field: 'held', right: 22 }),
              ],
              { w: 0, h: 34 },
            ),
          ],
          { gap: 20 },
        ),
      ),
    ],
  );
