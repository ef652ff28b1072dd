import {
  box,
  button,
  column,
  group,
  iconButton,
  image,
  inset,
  itemIcon,
  label,
  popup,
  richText,
  row,
  text,
  vbox,
} from '../../kit/index.ts';
import { line, scoreLine } from '../../shared/itemHead.ts';

/** A piece of equipment, worn or in the bag. */
export default popup(
  {
    title: '装备详情',
    w: 560,
    strip: 'smallPanelBack',
    foot: [button('x_btn1', 'blue', '更换'), button('x_btn2', 'blue', '卸下'), button('x_btn3', 'yellow', '培养')],
  },
  [
    group(
      [
        row(
          [
            itemIcon('x_propRT', { sample: { item: 'image/PropIcon/props46.png', count: '' } }),
            column([
              label('x_name', '玄铁重剑+12', { style: 'name', tone: 'quality4' }),
              line('部位', label('x_type', '武器', 'strong')),
              line('穿戴需求:', label('x_need', '无', 'strong')),
            ]),
          ],
          { gap: 20, align: 'start' },
        ),
        label('x_wearer', '(装备于:云中君)', { size: 18, tone: 'minor', align: 'right', right: 0, top: 76, w: 200 }),
        image('x_suitImg', '', { right: 60, top: 0, w: 48, h: 48 }),
        iconButton('x_lock', 'PublicImage/img_equip_unlock.png', { right: 0, top: 2, area: [60, 60] }),
      ],
      { w: 488, h: 94 },
    ),
    inset(
      row(
        [
          vbox(
            'x_words',
            [
              text('主要属性', 'heading'),
              label('x_mainLab', '攻击+1286（+240）'),
              text('追加属性', 'heading'),
              label('x_minorLab', '暴击率 +8%\n暴击伤害 +15%\n效果抵抗 +12%\n速度 +24', { leading: 8 }),
              text('套装属性', 'heading'),
              {
                ...richText('x_suitLab', '2件：生命提升百分之八\n4件：攻击提升百分之十二', { wraps: true, w: 280 }),
                h: 48,
              },
            ],
            { w: 280, gap: 10 },
          ),
          column(
            [
              text('神兵展示', { style: 'heading', centerX: 0 }),
              group(
                [
                  image('x_showImg', '', { x: 0, y: 0, w: 140, h: 140 }),
                  box('x_mcBox', [], { x: 70, y: 140, w: 1, h: 1 }),
                ],
                {
                  w: 140,
                  h: 150,
                },
              ),
              scoreLine,
            ],
            { w: 150 },
          ),
        ],
        { align: 'start', gap: 18 },
      ),
      { as: 'x_ground' },
    ),
  ],
);
