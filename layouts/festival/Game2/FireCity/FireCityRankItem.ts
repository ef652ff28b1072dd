import { cell, hbox, image, label, type Names, type Part, piece } from '../../../kit/index.ts';
import { rankRow } from '../../../shared/rank.ts';

/** What a player's cities bring him in an hour, in place of the score of his row. */
export function outputLine(names?: Names<'box' | 'icon' | 'amount' | 'unit'>): Part {
  const node = piece('output', names);
  const parts = [
    node('icon', (as) => image(as, 'image/smallIcon/smallIcon1_1.png', { w: 28 })),
    node('amount', (as) => label(as, '+128', { style: 'heading', tone: 'quality4' })),
    node('unit', (as) => label(as, '/小时', { size: 18 })),
  ];
  const place = { gap: 4, pack: 'middle', right: 12, w: 160, h: 30, centerY: 0, hidden: true } as const;
  return node('box', (as) => hbox(as, parts, place));
}

/** A player with his output and action points, or with his damage. */
export default cell(642, 94, [
  ...rankRow({
    names: { medal: 'x_rankIcon', place: 'x_rankLab', name: 'x_name', detail: 'x_actionPower', score: 'x_hurt' },
  }),
  outputLine({ box: 'x_buildOutBox', icon: 'x_buildOutIcon', amount: 'x_buildOutNum', unit: 'x_buildOutTips' }),
]);
