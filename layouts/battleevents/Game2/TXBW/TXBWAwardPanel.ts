/*
 * Shows the rewards for each number of victories, with a line of two headings fixed above the
 * list. The headings stand outside x_list, so they stay in place while its rows move.
 */
import { column, group, label, popup } from '../../../kit/index.ts';
import { rankAwards } from '../../../shared/rank.ts';

/**
 * Both headings spread this, so they look alike, and as const keeps the values as literal types
 * instead of plain strings.
 */
const head = { bold: true, tone: 'caption', align: 'center' } as const;

/** What a run brings, by its victories. */
export default popup({ title: '胜场奖励', w: 704, h: 720 }, [
  column(
    [
      group(
        [label('x_title1', '胜场', { ...head, x: 8, w: 160 }), label('x_title2', '奖励', { ...head, x: 180, w: 440 })],
        {
          w: 616,
          h: 24,
          centerX: 0,
        },
      ),
      rankAwards('x_list'),
    ],
    { gap: 8 },
  ),
]);
