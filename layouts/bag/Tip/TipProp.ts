import { button, inset, label, popup } from '../../kit/index.ts';
import { inCorner, itemHead, line, oddsLink } from '../../shared/itemHead.ts';

/** Any thing that has no tip of its own. */
export default popup(
  { title: '道具详情', foot: [button('x_btn1', 'blue', '来源'), button('x_btn2', 'yellow', '查看')] },
  [
    inCorner(
      itemHead(
        line('类型', label('x_kind', '消耗品', 'strong')),
        line('持有数量', label('x_num', '12亿3456万', 'good')),
      ),
      oddsLink('x_seeLab'),
    ),
    inset(label('x_desc', '炼丹炉中九日方成的仙丹，丹气如霞。使用后可令一名英雄获得 5000 点经验。', { lines: 5 }), {
      as: 'x_ground',
    }),
  ],
);
