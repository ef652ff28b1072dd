import { button, column, inset, itemIcon, label, popup, row } from '../../../kit/index.ts';
import { attributeChanges } from '../../../shared/attributeChange.ts';

/** A part, and what can be done with it where a machine wears it. */
export default popup(
  {
    title: '部件详情',
    foot: [
      button('x_removeBtn', 'blue', '卸下'),
      button('x_changeBtn', 'green', '更换'),
      button('x_upBtn', 'yellow', '升级'),
    ],
    w: 640,
  },
  [
    row(
      [
        itemIcon('x_prop', { sample: { item: 'image/appliance/part7.png', count: '' } }),
        column([
          label('x_name', '玄铁机簧', { style: 'name', tone: 'quality4' }),
          label('x_held', '拥有 128，闲置 127', 'caption'),
          label('x_wearer', '诸葛连弩装配中', 'note'),
        ]),
      ],
      { gap: 20 },
    ),
    inset([label('x_power', '战力:128600', 'strong'), attributeChanges('x_list', 3)]),
    label('x_text', '以玄铁打造的机簧，装配在机关的「机簧」部位。', { lines: 2 }),
  ],
);
