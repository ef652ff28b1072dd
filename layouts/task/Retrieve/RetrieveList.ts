/*
 * Lays out one recoverable reward: a title and count, the awards on the left, and the cost over
 * its button on the right. The stamp starts hidden and overlaps the button.
 */
import { awardStrip, button, flatCell, image } from '../../kit/index.ts';
import { band, ground, progress, title } from '../../shared/awardRow.ts';
import { costLine } from '../../shared/cost.ts';

/**
 * The cost line reaches 29 + 127 = 156 in from the right, so the awards, which stop at 170, stay
 * 14 clear of it.
 */
export default flatCell(608, 150, [
  ground(),
  band(),
  title('x_title', '通天塔扫荡'),
  progress('x_count', '可找回 10 次'),
  awardStrip('x_list', { size: 84, left: 20, right: 170, top: 49 }),
  costLine({ names: { icon: 'x_payIcon', amount: 'x_payLab' }, right: 29, y: 48, w: 127 }),
  button('x_btn', 'yellow', '找回', { small: true, right: 29, y: 88 }),
  image('x_done', 'Retrieve/retrieved.png', { kind: 'stamp', word: '已找回', right: 42, y: 62, hidden: true }),
]);
