/*
 * Shows one piece of equipment with its slot and wearer, then its attributes and suit lines, above
 * three foot buttons for taking off, changing and raising its star.
 */
import { button, column, image, label, piece, popup, row } from '../../../kit/index.ts';
import { attributeChanges } from '../../../shared/attributeChange.ts';
import { suitLines } from '../../../shared/childEquipment.ts';

/**
 * The callback gets its part name from this helper, so the names of the icon and name parts are
 * settled by piece and not by the short keys passed here.
 */
const node = piece('piece');

export default popup(
  {
    title: '子女装备',
    w: 640,
    foot: [
      button('x_undressBtn', 'blue', '卸下'),
      button('x_changeBtn', 'blue', '更换', { dot: 'x_changeRed' }),
      button('x_starBtn', 'yellow', '升星', { dot: 'x_starRed' }),
    ],
  },
  [
    row(
      [
        node('icon', (as) => image(as, 'image/PropIcon/props44.png')),
        column([
          node('name', (as) => label(as, '祥云长命锁+10', 'name')),
          label('x_slot', '长命锁', 'caption'),
          label('x_wearer', '善财龙女穿戴中', 'note'),
        ]),
      ],
      { gap: 20 },
    ),
    attributeChanges('x_list', 2),
    suitLines(),
  ],
);
