import { flatList, fullPanel, inset, tabList } from '../../../kit/index.ts';
import { compoundPlate } from '../../../shared/machineCompound.ts';
import { MACHINE_WINDOW } from '../Appliance/ApplianceView.ts';

/** Several parts become one of a better quality. */
export default fullPanel(
  {
    title: '部件合成',
    tabs: tabList('x_tabList', { words: ['橙色', '红色', '金色'] }),
    window: MACHINE_WINDOW,
  },
  [
    inset(
      flatList('x_list', {
        cell: 'Game2/ApplianceNuHC/ApplianceNuHCItem',
        columns: 3,
        gap: 8,
        left: 0,
        right: 0,
        top: 0,
        bottom: 0,
      }),
      { pad: 12 },
    ),
    compoundPlate({ w: 664 }),
  ],
);
