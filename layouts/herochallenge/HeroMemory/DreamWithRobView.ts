/*
 * Draws one gate of the dream with its chapter plate, unlock hint, sweep tag and red dot. All of
 * them sit in one box, x_gate, which is as high as the cell but only 300 of its 720 wide, so
 * moving that box sideways moves the whole gate.
 */
import { box, cell, dot, image, label, namePlate, on } from '../../kit/index.ts';

/**
 * Keyed by image path, open and closed. The icon spreads the open entry and passes the whole table
 * as its other looks, so the two uses agree.
 */
const GATES = {
  'HeroMemory/dreamGate.png': { kind: 'building', sign: '7' },
  'HeroMemory/dreamGateClosed.png': { kind: 'greyBuilding', sign: '7' },
} as const;

/** A gate of the dream. Code puts it on its side of the way. */
export default cell(
  720,
  226,
  [
    box(
      'x_gate',
      [
        image('x_icon', 'HeroMemory/dreamGate.png', {
          ...GATES['HeroMemory/dreamGate.png'],
          centerX: 0,
          y: 0,
          h: 168,
          touch: true,
          also: GATES,
        }),
        on(namePlate({ centerX: 0, y: 148, w: 132, h: 38 }), [
          label('x_chapter', '第12章', { style: 'strong', align: 'center', top: 8 }),
        ]),
        label('x_tips', '通关往日之影第7章解锁', { size: 18, bold: true, align: 'center', y: 190, w: 300 }),
        on(image('x_clean', 'Arena/vipTag.png', { kind: 'goldTag', x: 204, y: 20, w: 74, h: 28 }), [
          label('x_cleanTips', '可扫荡', {
            size: 18,
            bold: true,
            color: '#7e4819',
            stroke: 0,
            align: 'center',
            top: 4,
          }),
        ]),
        dot('x_red', { x: 200, y: 10 }),
      ],
      { x: 360, y: 0, w: 300, h: 226 },
    ),
  ],
  'scenery',
);
