/*
 * Shows an item with its kind, the number held, a link to the odds and a description. The same
 * pop-up carries a second sheet, contents, which stays hidden until it is wanted for a box.
 */
import { box, button, inset, label, list, popup, sheet, text } from '../../kit/index.ts';
import { inCorner, itemHead, line, oddsLink } from '../../shared/itemHead.ts';

/** What a box holds. Code shows this above the tip of a box. */
const contents = box(
  'x_listBox',
  [
    sheet(),
    text('展示：', { style: 'heading', x: 36, y: 28 }),
    list('x_list', { cell: 'PublicIcon/PublicIconList', rows: 1, gap: 8, x: 30, y: 68, w: 555, h: 94, scale: 0.9 }),
  ],
  { left: -36, right: -36, top: -304, h: 190, hidden: true, outside: 'it stands above the tip' },
);

/**
 * The sheet with the contents is a child of this pop-up and moves with it. It starts 304 above and
 * is 190 high, so it ends 114 above the body and leaves that much for what stands on top.
 */
export default popup(
  { title: '道具详情', foot: [button('x_btn1', 'blue', '来源'), button('x_btn2', 'yellow', '使用')] },
  [
    inCorner(
      itemHead(
        line('类型', label('x_kind', '消耗品', 'strong')),
        line('持有数量', label('x_num', '12亿3456万', 'good')),
      ),
      oddsLink('x_odds'),
    ),
    inset(
      [
        text('道具说明：', 'caption'),
        label('x_desc', '炼丹炉中九日方成的仙丹，丹气如霞。使用后可令一名英雄获得 5000 点经验。', { lines: 5 }),
      ],
      { as: 'x_ground' },
    ),
    contents,
  ],
);
