/** Rows of the friend lists. */
import { cell, hbox, headIcon, label, type Part, rowGround, type Scene } from '../kit/index.ts';

/** A player, with buttons at the right. */
export const friendRow = (buttons: readonly Part[]): Scene =>
  cell(640, 112, [
    rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
    headIcon('x_headUi', { x: 12, y: 10, w: 88, touch: true }),
    hbox(
      'x_friendNumBox',
      [
        label('x_friendNum1', '一剑霜寒十四州', { style: 'heading', maxWidth: 162 }),
        label('x_friendNum2', '[s12]', 'minor'),
      ],
      {
        x: 110,
        y: 16,
        gap: 8,
      },
    ),
    hbox(
      '',
      [label('x_zlLab', '战力：', 'minor'), label('x_powerLab', '1286万', { style: 'strong', tone: 'quality4' })],
      {
        x: 110,
        y: 46,
      },
    ),
    label('x_onlineLab', '在线', { style: 'minor', x: 110, y: 75 }),
    hbox('', buttons, { right: 14, centerY: 0, gap: 10 }),
  ]);
