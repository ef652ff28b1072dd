import { fullPanel, inset, list, tabs } from '../../../kit/index.ts';
import { TOTEM_WINDOW } from '../../../shared/totems.ts';

/** The bag of totem fragments. */
export default fullPanel(
  { title: '图腾行囊', window: TOTEM_WINDOW, tabs: tabs('x_tab', ['已有', '可激活', '未获得']) },
  [
    inset(list('x_list', { cell: 'Game2/Totem/TotemPackItem', columns: 6, gap: 7, gapY: 10, empty: '尚无图腾碎片' }), {
      pad: 18,
    }),
  ],
);
