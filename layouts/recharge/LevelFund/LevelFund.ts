/*
 * Builds the page of the funds, where three sub-tabs share one offer and one list. The offer
 * states the return above the button that activates the fund.
 */
import { activityPanel, button, digits, flatList, hbox, label } from '../../kit/index.ts';

/**
 * The button and the label for an active fund lie on the same spot, so only one may be visible;
 * the label starts hidden.
 */
const offer = [
  label('x_lab1', '一次购买，通关逐级返还', { style: 'title', size: 24, x: 26, y: 18 }),
  hbox(
    '',
    [
      digits('x_fnt1', 'x_fntRunTime1', '10', { font: 'FUND', size: 30 }),
      label('x_lab2', '倍返还，共得', 'strong'),
      digits('x_fnt2', 'x_fntRunTime2', 'k12800b', { font: 'FUND', size: 30 }),
      label('x_lab3', '奖励', 'strong'),
    ],
    { gap: 6, x: 26, y: 62 },
  ),
  button('x_buyBtn', 'yellow', '198元激活', { x: 26, y: 116 }),
  label('x_bought', '已激活', { style: 'good', size: 24, x: 26, y: 128, hidden: true }),
];

export default activityPanel(
  { poster: 'LevelFund/fundPoster.png', offer, window: ['基金'], subTabs: ['关卡基金', '七日基金', '高级基金'] },
  [flatList('x_list', { cell: 'LevelFund/LevelFundItem', gap: 4 })],
);
