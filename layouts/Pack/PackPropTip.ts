/*
 * The details of a prop: kind, number held and description, with its source and its use in the
 * foot. Both boxes above are handed over as content of the popup, and their negative top lifts
 * them out of it.
 */
import { box, button, image, inset, label, list, popup, sheet, text } from '../kit/index.ts';
import { inCorner, itemHead, line, oddsLink } from '../shared/itemHead.ts';

/** Above the tip stands what the prop holds, or what a title looks like. Code shows one of the two. */
const ABOVE = { left: -36, right: -36, hidden: true, outside: 'it stands above the tip' } as const;
/**
 * The list is laid out 555 wide and scaled by 0.9, which comes to about 500.
 */
const contents = box(
  'x_listBox',
  [
    sheet(),
    text('展示：', { style: 'heading', x: 36, y: 28 }),
    list('x_list', { cell: 'PublicIcon/PublicIconList', rows: 1, gap: 8, x: 30, y: 68, w: 555, h: 94, scale: 0.9 }),
  ],
  { ...ABOVE, top: -304, h: 190 },
);
/**
 * This box is 100 taller than the other and starts 100 higher, so both end at one height: -404 +
 * 290 and -304 + 190 are -114.
 */
const title = box(
  'x_showBox',
  [
    sheet(),
    text('展示：', { style: 'heading', x: 36, y: 28 }),
    image('x_titleImg', '', { x: 180, y: 32, w: 200, h: 50 }),
    box('x_figureBox', [], { x: 280, y: 264, w: 1, h: 1 }),
  ],
  { ...ABOVE, top: -404, h: 290 },
);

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
    inset([
      text('道具说明：', 'caption'),
      label('x_desc', '炼丹炉中九日方成的仙丹，丹气如霞。使用后可令一名英雄获得 5000 点经验。', { lines: 4 }),
    ]),
    contents,
    title,
  ],
);
