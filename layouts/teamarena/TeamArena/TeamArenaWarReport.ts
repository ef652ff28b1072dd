/*
 * A popup with a score strip above a list of reports. The strip is 44 high and the list box starts
 * at 52, which leaves 8 between them.
 */
import { box, hbox, inset, label, list, popup } from '../../kit/index.ts';

/**
 * The field numbers do not follow the order on screen: x_lab3 is the colon in the middle and
 * x_lab2 the opponent's caption at the end.
 */
const score = hbox(
  '',
  [
    label('x_lab1', '我方', { style: 'name', tone: 'quality2' }),
    label('x_bifen1', '2', 'title'),
    label('x_lab3', ':', 'title'),
    label('x_bifen2', '1', 'title'),
    label('x_lab2', '对方', { style: 'name', tone: 'quality5' }),
  ],
  { centerX: 0, top: 8, gap: 20 },
);

/** The past matches of the team, or the fights of one of them. */
export default popup({ title: '战报', w: 704, h: 960 }, [
  box(
    '',
    [
      box('x_score', [score], { left: 0, right: 0, top: 0, w: 0, h: 44 }),
      box(
        'x_reportBox',
        [
          inset(list('x_reports', { cell: 'TeamArena/TeamArenaWarReportItem2', gap: 4, empty: '暂无战报' }), {
            pad: 8,
          }),
        ],
        { left: 0, right: 0, top: 52, bottom: 0, w: 0, h: 0 },
      ),
    ],
    { w: 0, h: 0 },
  ),
]);
