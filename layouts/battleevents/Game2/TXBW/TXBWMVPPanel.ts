/*
 * Shows a finished run: three figures in columns and then the two teams. The columns are 189, 190
 * and 189 wide and so fill the 568 exactly; each caption shares its x and width with the value
 * below it.
 */
import { button, group, inset, label, list, popup, text } from '../../../kit/index.ts';

/**
 * Five heroes of 100 with four gaps of 4 make the width of 516. The height of 122 is the list's 94
 * and twice the pad of 14. It is fixed, so a team without heroes keeps its room for the words that
 * say so.
 */
const team = (as: string) =>
  inset(
    list(as, {
      cell: 'Game2/TXBW/TXBWHeroIconItem',
      rows: 1,
      gap: 4,
      w: 516,
      h: 94,
      empty: '没有出战',
    }),
    { pad: 14, h: 122 },
  );

/** A past run with the heroes who fought in it. */
export default popup({ title: '战绩详情', w: 640, foot: [button('x_shareBtn', 'yellow', '分享')] }, [
  group(
    [
      text('胜场', { style: 'caption', align: 'center', x: 0, y: 0, w: 189 }),
      text('最高胜场', { style: 'caption', align: 'center', x: 189, y: 0, w: 190 }),
      text('积分', { style: 'caption', align: 'center', x: 379, y: 0, w: 189 }),
      label('x_win', '3', { style: 'heading', align: 'center', x: 0, y: 28, w: 189 }),
      label('x_highest', '5', { style: 'heading', align: 'center', x: 189, y: 28, w: 190 }),
      label('x_integral', '1286万', { style: 'heading', align: 'center', x: 379, y: 28, w: 189 }),
    ],
    { w: 568, h: 56 },
  ),
  text('第一队', 'heading'),
  team('x_team1'),
  text('第二队', 'heading'),
  team('x_team2'),
]);
