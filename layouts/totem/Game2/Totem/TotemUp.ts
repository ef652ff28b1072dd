import {
  box,
  button,
  column,
  darkPlate,
  hbox,
  image,
  inset,
  label,
  list,
  popup,
  richText,
  row,
  times,
} from '../../../kit/index.ts';
import { attributeChanges } from '../../../shared/attributeChange.ts';

/** The next level or star of a totem. It stays open from step to step. */
export default popup(
  {
    title: { as: 'x_title', text: '图腾升级' },
    w: 640,
    foot: [button('x_upBtn', 'yellow', '升级', { series: 'level', dot: 'x_upRed' })],
  },
  [
    row(
      [
        image('x_icon', '', { sample: 'image/totem/icon3.png', w: 94, h: 94 }),
        column(
          [
            label('x_name', '烛龙图腾', { style: 'name', tone: 'quality4' }),
            row([label('x_lvLab', '等级:', 'caption'), label('x_lv', '29 → 30', 'heading')], { gap: 8 }),
            row(
              [
                label('x_starLab', '星级:', 'caption'),
                hbox('x_stars', [], {
                  w: 220,
                  h: 22,
                  sample: times(4, () => image('', 'Totem/Totem46.png', { kind: 'star', w: 22 })),
                }),
              ],
              { gap: 8 },
            ),
          ],
          { gap: 8 },
        ),
      ],
      { gap: 20 },
    ),
    label('x_changeLab', '提升效果', { style: 'heading', tone: 'caption' }),
    inset(attributeChanges('x_list', 4), { pad: 12 }),
    label('x_talentLab', '等级天赋', { style: 'heading', tone: 'caption' }),
    box(
      '',
      [
        darkPlate({ x: 0, y: 0, w: 568, h: 84 }),
        richText('x_talent', '[10级] 全体英雄生命提高2%', {
          size: 18,
          color: '#ffffff',
          lines: 3,
          leading: 4,
          x: 16,
          y: 10,
          w: 536,
        }),
      ],
      { w: 568, h: 84 },
    ),
    label('x_costLab', '消耗', { style: 'heading', tone: 'caption' }),
    list('x_costList', { cell: 'Game2/Totem/TotemUpCostItem', rows: 1, gap: 12, w: 568, h: 100 }),
  ],
);
