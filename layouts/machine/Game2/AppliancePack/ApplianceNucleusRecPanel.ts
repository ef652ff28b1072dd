/*
 * Stacks the recycling level, a comparison of the present and next attributes, the experience bar,
 * a tick box for a limit, and the list of parts to use up. The list borrows the cell of the
 * part-selection popup; five of those 112-wide cells fill its 560 exactly, without a gap. The bar
 * and its digits share that width too.
 */
import {
  bar,
  button,
  digits,
  flatList,
  group,
  iconButton,
  image,
  inset,
  label,
  listGround,
  type Part,
  popup,
  row,
  space,
  text,
} from '../../../kit/index.ts';
import { tickBox } from '../../../shared/tickBox.ts';

/**
 * Serves both name columns. The value strings follow the same order, level first, so a change of
 * order here must be made in them as well.
 */
const LINES = '回收等级\n生命\n攻击\n防御';
/**
 * Names and values get the same size, line count, leading and y, which keeps each value level with
 * its name across two separate labels. `more` is spread last, so a caller that passes one of these
 * keys would override it and could break that alignment.
 */
const lines = (as: string, words: string, more: object): Part =>
  label(as, words, { size: 20, lines: 4, leading: 8, y: 16, ...more });

/** Spare parts become experience; the levels strengthen all heroes. */
export default popup(
  {
    title: '部件回收',
    w: 640,
    foot: [button('x_autoBtn', 'blue', '一键添加'), button('x_okBtn', 'yellow', '回收')],
  },
  [
    row(
      [
        text('回收等级', 'heading'),
        digits('x_lvBox', 'x_fntRunTime', '12', { font: 'CHAPTER', size: 36, w: 60 }),
        label('x_lab1', '回收加成对全体英雄生效', 'caption'),
        space,
        iconButton('x_introBtn', 'PublicImage/img_tip_btn.png', { w: 42, area: [64, 64] }),
      ],
      { h: 42, gap: 12 },
    ),
    group(
      [
        listGround({ x: 0, y: 0, w: 276, h: 136 }),
        lines('x_nowAttName', LINES, { x: 20, w: 110, tone: 'caption' }),
        lines('x_nowAtt', '12\n1286万\n128万\n12万', { x: 130, w: 126, align: 'right', bold: true }),
        image('', 'PublicSource/changeArrow.png', { kind: 'arrow', centerX: 0, y: 54, h: 26 }),
        listGround({ x: 292, y: 0, w: 276, h: 136 }),
        lines('x_nextAttName', LINES, { x: 312, w: 110, tone: 'caption' }),
        lines('x_nextAtt', '13\n1352万\n135万\n13万', { x: 422, w: 126, align: 'right', bold: true, tone: 'good' }),
      ],
      { w: 568, h: 136 },
    ),
    group(
      [
        bar('x_expPro', 560, { color: 'gold', preview: 'x_expLook', share: 0.4, x: 0, y: 0, h: 28 }),
        digits('x_fntBox', 'x_expFnt', '1280/2400', { x: 4, y: 4, w: 560, pack: 'middle' }),
      ],
      { w: 568, h: 28 },
    ),
    row([tickBox({ as: 'x_checkBg', tick: 'x_check', words: '' }), label('x_limitLab', '保留橙色及以上', 'strong')], {
      gap: 10,
      h: 40,
    }),
    inset(
      flatList('x_list', {
        cell: 'Game2/ApplianceNuHC/ApplianceNuComSelItem',
        columns: 5,
        w: 560,
        h: 240,
        empty: '没有可以回收的闲置部件',
      }),
      { pad: 4 },
    ),
  ],
);
