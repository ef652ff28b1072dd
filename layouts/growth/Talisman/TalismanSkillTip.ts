import { column, image, inset, label, list, popup, row } from '../../kit/index.ts';
import { attributeChanges } from '../../shared/attributeChange.ts';
import { starRow } from '../../shared/gallery.ts';

/** A talisman with what its skill does at each star. */
export default popup({ title: '法宝详情', w: 640 }, [
  row(
    [
      image('x_icon', 'image/PropIcon/props44.png', { w: 94 }),
      column([label('x_name', '九龙神火罩 100级', 'name'), starRow('x_stars', 30)]),
    ],
    { gap: 20 },
  ),
  attributeChanges('x_attList', 2),
  inset(list('x_list', { cell: 'Talisman/TalismanSkillLine', gap: 4, w: 548, h: 496 }), { pad: 10 }),
]);
