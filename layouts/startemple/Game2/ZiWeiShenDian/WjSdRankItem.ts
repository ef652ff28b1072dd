/*
 * Lays out one row of the endless ranking: rank, head, name, two figures and a replay button. The
 * rank picture and the rank number share the left end of the row.
 */
import { flatCell, headIcon, image, label, row, rowGround } from '../../../kit/index.ts';
import { replay } from '../../../shared/replay.ts';

/**
 * Both labels get their own name, so the caption can change as well as the number; x 216 lines
 * them up under the player's name.
 */
const line = (caption: string, words: string, value: string, number: string, y: number) =>
  row([label(caption, words, 'caption'), label(value, number, 'good')], { gap: 4, x: 216, y });

/** A player, ranked by how many guards of the temple's boss he has beaten. */
export default flatCell(636, 116, [
  rowGround(),
  image('x_rankImg', 'PublicImage/img_rank_1.png', { x: 14, y: 25, sample: false }),
  label('x_rankLab', '100', { size: 26, bold: true, align: 'center', x: 8, y: 45, w: 88 }),
  headIcon('x_head', { x: 108, y: 12, w: 92 }),
  label('x_name', '云中君子安', { style: 'heading', x: 216, y: 14 }),
  line('x_pow', '战力：', 'x_power', '12亿8650万', 48),
  line('x_skill', '击败怪物数量：', 'x_skillNum', '1280', 78),
  replay('x_lookImg', { x: 544, y: 20 }),
]);
