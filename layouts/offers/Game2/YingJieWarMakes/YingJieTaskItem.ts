/*
 * Builds a task's cell from shared award parts: the ground first, then the awards, progress, claim
 * button, stamp and title. Two cells of 343 and a gap of 4 fill 690.
 */
import { awardStrip, dot, flatCell, label, on, piece } from '../../../kit/index.ts';
import { band, claimButton, claimed, ground, title } from '../../../shared/awardRow.ts';

/**
 * Each call names a piece and passes that name to the maker; dot is itself such a maker and is
 * handed over directly.
 */
const node = piece('claim');

/** A task of the pass; two stand side by side. */
export default flatCell(343, 150, [
  ground(),
  band(),
  node('awards', (as) => awardStrip(as, { size: 84, x: 16, y: 50, w: 174, sample: 2 })),
  node('progress', (as) => label(as, '(100/100)', { size: 18, bold: true, align: 'center', right: 12, y: 54, w: 132 })),
  on(
    node('button', (as) => claimButton(as, '领取', { right: 14, y: 84 })),
    [node('dot', dot)],
  ),
  node('stamp', (as) => claimed(as, { right: 28, y: 78 })),
  node('title', (as) => title(as, '快速挂机 100 次')),
]);
