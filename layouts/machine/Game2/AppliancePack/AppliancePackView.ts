import { button, flatList, fullPanel, inset, text } from '../../../kit/index.ts';
import { MACHINE_WINDOW } from '../Appliance/ApplianceView.ts';

/** The spare parts. */
export default fullPanel(
  {
    title: '部件',
    window: MACHINE_WINDOW,
    foot: [text('闲置部件可以回收，提升全体英雄属性', 'caption'), button('x_btn', 'yellow', '回收')],
  },
  [
    inset(
      flatList('x_list', {
        cell: 'Game2/AppliancePack/AppliancePackItem',
        columns: 6,
        gap: 12,
        gapY: 14,
        empty: '还没有部件，可通过机关研究获得',
      }),
    ),
  ],
);
