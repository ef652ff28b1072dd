import {
  box,
  button,
  column,
  darkPlate,
  image,
  itemIcon,
  label,
  on,
  popup,
  richText,
  row,
  text,
  vbox,
} from '../../../kit/index.ts';
import { scoreLine } from '../../../shared/itemHead.ts';

const WIDTH = 536;
const rich = (as: string, words: string) =>
  richText(as, words, { size: 18, color: '#ffffff', wraps: true, leading: 5, w: WIDTH });
const headed = (as: string, words: string, link?: readonly [as: string, words: string]) =>
  box(
    '',
    [
      label(as, words, { style: 'heading', tone: 'title', x: 0, y: 2 }),
      ...(link ? [label(link[0], link[1], { tone: 'quality2', underline: true, touch: true, right: 0, y: 4 })] : []),
    ],
    { w: WIDTH, h: 26 },
  );

/** A totem or its fragments. The sections follow each other, however long they are. */
export default popup(
  {
    title: '图腾详情',
    w: 640,
    foot: [
      button('x_leftBtn', 'blue', '升级', { dot: 'x_leftRed' }),
      button('x_rightBtn', 'yellow', '升星', { dot: 'x_rightRed' }),
    ],
  },
  [
    row(
      [
        on(image('x_frame', 'Equip/EquipTipBg5.png', { kind: 'qualityPlate', quality: 5, w: 106, h: 106 }), [
          itemIcon('x_propRT', { x: 6, y: 6, sample: { item: 'image/PropIcon/props36.png', count: '' } }),
        ]),
        column(
          [
            label('x_name', '烛龙图腾', { style: 'name', tone: 'quality4' }),
            row([text('类型:', 'caption'), label('x_type', '图腾', 'strong')], { gap: 8 }),
            scoreLine,
          ],
          { gap: 10 },
        ),
      ],
      { gap: 20 },
    ),
    box(
      'x_paper',
      [
        darkPlate({ left: 0, right: 0, top: 0, bottom: 0 }),
        vbox(
          'x_sections',
          [
            headed('x_attTitle', '基础属性'),
            rich('x_att', '生命:12800     攻击:1280'),
            headed('x_lvTitle', '等级天赋', ['x_lvLink', '查看全部']),
            rich('x_lv', '[10级]:全体英雄生命提高2%'),
            headed('x_starTitle', '星级天赋', ['x_starLink', '查看全部']),
            rich('x_star', '[3星]:通天塔每闯关十次，全体英雄攻击提高1%'),
            rich('x_bonus', '累积层数:3/5<br/>当前加成:攻击:3%'),
            headed('x_textTitle', '图腾传说'),
            rich('x_text', '睁眼为昼，闭眼为夜。吹为冬，呼为夏，不饮不食，息为风。'),
          ],
          { x: 16, y: 16, w: WIDTH, gap: 8, ground: 'azure' },
        ),
      ],
      { w: 568, h: 470 },
    ),
  ],
);
