/*
 * Lays out the popup that converts one piece into another. The cost stands left of the arrow and
 * the preview right of it, both built by the same helper; below come the pieces to choose from,
 * the amount, and what is left for this week. Only the cost frame takes a touch.
 */
import {
  box,
  button,
  column,
  digits,
  flatList,
  iconButton,
  image,
  inset,
  label,
  type Part,
  popup,
  row,
} from '../../../kit/index.ts';

/**
 * Both frames start with this picture, before any quality is set on them.
 */
const plain = 'PublicImage/img_quality_00.png';

/** A frame with a picture and its count. */
const thing = (frame: string, icon: string, count: string, writer: string, touch: boolean): Part =>
  box(
    '',
    [
      image(frame, plain, { x: 0, y: 0, w: 94, touch }),
      image(icon, 'PublicImage/img_big_add.png', { x: 7, y: 7, w: 80, h: 80 }),
      digits(count, writer, '10', { font: 'PROP_GREEN', size: 21, x: 4, y: 68, w: 86, pack: 'end' }),
    ],
    { w: 94, h: 94 },
  );

/**
 * Jumps to the lowest or highest amount; these stand at the two ends of the row.
 */
const end = (as: string, words: string): Part => button(as, 'green', words, { small: true, w: 104 });
/**
 * The sign is drawn 44 wide but has a touch area of 60 by 60, so that it is easier to hit.
 */
const step = (as: string, path: string, kind: 'minusSign' | 'plusSign'): Part =>
  iconButton(as, path, { kind, w: 44, area: [60, 60] });

/**
 * The list is 126 high, which shows one row of 120 high cells; the second would start at 120 + 12
 * = 132.
 */
export default popup(
  { title: { as: 'x_title', text: '星辰装备转换' }, w: 640, foot: [button('x_okBtn', 'yellow', '转换')] },
  [
    row(
      [
        column(
          [
            label('x_lab1', '消耗星辰装备', 'caption'),
            thing('x_quality1', 'x_icon1', 'x_costfntBox', 'x_costFnt', true),
          ],
          {
            align: 'middle',
          },
        ),
        image('', 'PublicSource/changeArrow.png', { kind: 'arrow', h: 44 }),
        column(
          [
            label('x_lab2', '转换预览', 'caption'),
            thing('x_quality2', 'x_icon2', 'x_awardfntBox', 'x_awardFnt', false),
          ],
          {
            align: 'middle',
          },
        ),
      ],
      { gap: 60, centerX: 0 },
    ),
    inset(flatList('x_list', { cell: 'Game2/ZiWeiShenDian/ZwSdConvertItem', columns: 5, gap: 10, gapY: 12, h: 126 }), {
      pad: 12,
    }),
    row(
      [
        end('x_minBtn', '最小'),
        step('x_subBtn', 'PublicImage/btn_count_sub.png', 'minusSign'),
        label('x_numLab', '10', { style: 'heading', align: 'center', w: 70 }),
        step('x_addBtn', 'PublicImage/btn_count_add.png', 'plusSign'),
        end('x_maxBtn', '最大'),
      ],
      { centerX: 0 },
    ),
    row([label('x_lab3', '本周可转换个数:', 'caption'), label('x_lab4', '10/10', 'strong')], { centerX: 0 }),
  ],
);
