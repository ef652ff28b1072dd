/*
 * Shows a title over a list in two columns. Two cells of 135 and a gap of 8 fill its width of 278.
 */
import { label, list, sheet, times, view } from '../../kit/index.ts';

/**
 * The order counts: the sample reads these by index and gives the first three an amount, the
 * others a percentage.
 */
const bonuses = ['主角生命', '主角攻击', '主角速度', '法宝伤害', '法宝暴伤', '法宝暴击', '法宝命中'];

/** What all owned frames and bubbles bring together. */
export default view(
  [
    sheet({ as: 'x_bg', left: 0, right: 0, top: 0, bottom: 0, touch: true }),
    label('x_title', '全部属性加成', { style: 'strong', tone: 'title', align: 'center', top: 26 }),
    list('x_list', {
      cell: 'SelfAvaterBorder/SelfAvaterBorderSmallTipsItem',
      columns: 2,
      gap: 8,
      gapY: 10,
      left: 26,
      w: 278,
      top: 62,
      h: 112,
      sample: times(7, (i) => ({ x_name: bonuses[i]!, x_value: i < 3 ? '123456' : '120%' })),
    }),
  ],
  { w: 330, h: 204, ground: 'silk' },
);
