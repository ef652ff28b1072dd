/*
 * A popup that shows eight numbered player boxes in two columns under a line of text.
 */
import { box, grid, headIcon, label, popup, rowGround, text, times } from '../../kit/index.ts';

/**
 * The number ends every field name, from x_head1 to x_head8 for the heads. The level field is
 * lvLabel1 and so on, without the x_ that the others have.
 */
const player = (n: number) =>
  box(
    `x_playerBox${n}`,
    [
      rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
      headIcon(`x_head${n}`, { left: 14, centerY: 0, w: 84 }),
      label(`x_nameLab${n}`, 'S12.云海听风客', { style: 'heading', left: 112, right: 10, top: 20 }),
      label(`lvLabel${n}`, '120级', { style: 'caption', left: 112, top: 52 }),
      label(`x_powerLab${n}`, '战力:12亿8650万', { style: 'minor', left: 112, top: 80 }),
    ],
    { w: 312, h: 116, ground: 'silk' },
  );

/** Who is still in when eight are left. */
export default popup({ title: '八强名单', w: 704 }, [
  text('八强赛即将开始，四强将在他们之中产生', { size: 22, tone: 'caption', align: 'center' }),
  grid(
    times(8, (i) => player(i + 1)),
    { columns: 2, gap: 8 },
  ),
]);
