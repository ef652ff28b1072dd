/*
 * Describes one soul without offering any action: icon, name, type and wearer at the top, then an
 * inset where current power stands left and top-level power right, above the attribute list.
 */
import { column, image, inset, label, popup, row, space } from '../../kit/index.ts';
import { attributeChanges } from '../../shared/attributeChange.ts';

export default popup({ title: '战魂详情' }, [
  row(
    [
      image('x_icon', 'image/PropIcon/props44.png', { w: 94 }),
      column([
        label('x_name', '白虎战魂+60', 'name'),
        label('x_type', '攻伐战魂 · 拥有 12', 'caption'),
        label('x_wearer', '降龙尊者穿戴中', 'note'),
      ]),
    ],
    { gap: 20 },
  ),
  inset([
    row(
      [
        label('x_power', '战力:128600', 'strong'),
        space,
        label('x_topPower', '满级战力:128600', { style: 'good', align: 'right', w: 220 }),
      ],
      { h: 28 },
    ),
    attributeChanges('x_list', 2),
  ]),
]);
