/*
 * Sets the hero's figure and a reply bubble above the controls for giving gifts. Below come the
 * progress bar, one row of gift cells to choose from, and a tick box beside the button that gives.
 */
import {
  bar,
  button,
  figurePanel,
  image,
  inset,
  label,
  list,
  on,
  roomGround,
  row,
  scroll,
  space,
} from '../../../kit/index.ts';
import { heart } from '../../../shared/affinity.ts';
import { heroFigure, roundButton } from '../../../shared/heroStage.ts';
import { tickBox } from '../../../shared/tickBox.ts';

/**
 * Starts hidden, so code has to show it when the hero speaks. The text sits in a scroll of 204 by
 * 76, so a long reply moves inside the bubble; 18 + 204 + 18 fills its width of 240.
 */
const bubble = on(
  image('x_hide1', 'Favorability/bubble.png', {
    kind: 'speechBubble',
    right: 8,
    top: 96,
    w: 240,
    h: 130,
    hidden: true,
  }),
  [
    scroll(
      'x_talk',
      [label('x_qpkLab', '你竟还记得我的喜好，这份心意我收下了。', { wraps: true, leading: 6, x: 0, y: 0, w: 204 })],
      {
        x: 18,
        y: 18,
        w: 204,
        h: 76,
      },
    ),
  ],
);

/**
 * The list is as high as a gift cell, 176. Cells of 136 with gaps of 4 leave a fifth one partly in
 * view.
 */
export default figurePanel(
  { ground: roomGround('teahouse'), title: { as: 'x_name', text: '降龙尊者' } },
  [
    heroFigure('x_heroBox'),
    bubble,
    roundButton('x_details', '好感奖励', 'present:red', { right: 26, top: 12, dot: 'x_awardRed' }),
  ],
  [
    row([heart(), bar('x_countProgressT', 400, { color: 'red', label: 'x_exp', words: '1200/1500', h: 28 })], {
      centerX: 0,
    }),
    inset(list('x_list', { cell: 'Game2/Favorability/FavorabilityGivePropItem', rows: 1, gap: 4, w: 644, h: 176 }), {
      pad: 10,
    }),
    row(
      [
        tickBox({ as: 'x_check1', tick: 'x_check1_1', words: '一键赠送' }),
        space,
        button('x_btn', 'yellow', '赠送', { series: 'level', dot: 'x_red', name: 'guideGift' }),
      ],
      { x: 16, w: 632 },
    ),
  ],
);
