/*
 * Lays out the seven days of a fund under its poster, as a row of three and a row of four, with
 * the rules last. The line with the rate of return and the current day is built apart and handed
 * to the shared offer.
 */
import { activityPanel, darkPlate, hbox, label, list, on } from '../../../kit/index.ts';
import { fundOffer, fundPoster, fundRules } from '../../../shared/sevenFund.ts';

/**
 * Cells are 174 wide and have no gap, so three days take 522 and four take 696; both rows are
 * centred.
 */
const days = (as: string, count: number) =>
  list(as, { cell: 'Game2/NewSevenFund/NewSevenFundOne', rows: 1, centerX: 0, w: count * 174, h: 253 });

/** Long enough to reach the tree on the poster. */
const line = on(darkPlate({ x: 16, y: 62, w: 406, h: 38 }), [
  hbox(
    '',
    [
      label('x_lab0', '七日共返', 'strong'),
      label('x_lab1', '1280%', { size: 26, bold: true, tone: 'title' }),
      label('x_lab2', '超值回报', 'strong'),
      label('x_lab3', '今天是第', 'strong'),
      label('x_lab4', '7', 'good'),
      label('x_lab5', '天', 'strong'),
    ],
    { gap: 5, x: 10, y: 6 },
  ),
]);

export default activityPanel(
  {
    poster: fundPoster('NewSevenFund/poster.jpg'),
    offer: fundOffer('日日回馈', line),
    window: ['基金', '特权'],
  },
  [days('x_list1', 3), days('x_list2', 4), fundRules],
);
