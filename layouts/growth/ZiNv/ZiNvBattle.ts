/*
 * Arranges children beside heroes in a three-column list, with row names above it and buttons to
 * fill or save the formation.
 */
import { button, group, inset, label, list, popup, row, space, text } from '../../kit/index.ts';

/**
 * Headings start at 10, 216 and 422, matching 200-wide cells with gaps of 6 after the inset's
 * padding of 10.
 */
const rows = group(
  ['后排', '中排', '前排'].map((words, i) =>
    text(words, { style: 'caption', align: 'center', x: 10 + i * 206, y: 0, w: 200 }),
  ),
);

export default popup(
  {
    title: '子女布阵',
    w: 704,
    foot: [button('x_oneKeyBtn', 'blue', '一键上阵'), button('x_saveBtn', 'yellow', '保存', { dot: 'x_saveRed' })],
  },
  [
    row([label('x_formation', '天罡北斗阵', 'heading'), space, text('子女的天赋对同位置的英雄生效', 'note')], {
      h: 30,
    }),
    rows,
    inset(list('x_list', { cell: 'ZiNv/ZiNvHeroItem', columns: 3, gap: 6, w: 612, h: 462 }), { pad: 10 }),
  ],
);
