import { button, inset, list, popup } from '../../../kit/index.ts';
import { signFilter } from '../../../shared/signFilter.ts';

/** The player chooses who garrisons a machine. */
export default popup({ title: '驻守英雄', w: 704, foot: [button('x_okBtn', 'yellow', '确定')] }, [
  inset(list('x_places', { cell: 'Game2/Appliance/ApplianceDefendItem', rows: 1, gap: 10, w: 614, h: 94 }), { pad: 9 }),
  signFilter('race', { name: 'x_race' }),
  inset(
    list('x_list', {
      cell: 'Game2/Appliance/ApplianceHeroItem',
      columns: 6,
      gap: 10,
      w: 614,
      h: 398,
      empty: '没有可以驻守的英雄',
    }),
    { pad: 9 },
  ),
]);
