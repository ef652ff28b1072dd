import { flatCell, headIcon, image, label, rowGround } from '../../../kit/index.ts';
import { replay } from '../../../shared/replay.ts';

const name = { size: 18, bold: true, align: 'center', y: 94, w: 150 } as const;

/** A fight about a city: the player on the left, his opponent on the right. */
export default flatCell(636, 124, [
  rowGround(),
  headIcon('x_head1', { x: 49, y: 10, w: 80 }),
  headIcon('x_head2', { x: 409, y: 10, w: 80 }),
  label('x_name1', '云中君子安', { ...name, x: 14 }),
  label('x_name2', '南天门守将', { ...name, x: 374 }),
  image('x_winImg', 'Arena/img_arena_23.png', { x: 239, y: 8, w: 60 }),
  label('x_time', '挑战胜利\n2025-12-30  23:59:59', { size: 18, align: 'center', leading: 6, x: 169, y: 72, w: 200 }),
  replay('x_video', { x: 544, y: 24 }),
]);
