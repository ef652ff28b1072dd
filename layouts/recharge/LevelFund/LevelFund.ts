import { activityPanel, button, digits, flatList, hbox, label, text } from '../../kit/index.ts';

const price = { size: 22, bold: true, color: '#7e4819' };
const offer = [
  label('x_lab1', '一次购买，通关逐级返还', { style: 'title', size: 24, x: 26, y: 18 }),
  hbox(
    '',
    [
      digits('x_fnt1', 'x_fntRunTime1', '10', { font: 'FUND', size: 30 }),
      label('x_lab2', '倍返还，共得元宝', 'strong'),
      digits('x_fnt2', 'x_fntRunTime2', '12800', { font: 'FUND', size: 30 }),
      label('x_lab3', '奖励', 'strong'),
    ],
    { gap: 6, x: 26, y: 62 },
  ),
  button('x_buyBtn', 'yellow', '', { x: 26, y: 116 }),
  hbox('x_yBox', [label('x_moneyImg', '98', price), text('元激活', price)], { gap: 4, x: 105, y: 140, anchor: 0.5 }),
];

export default activityPanel(
  {
    poster: 'LevelFund/fundPoster.png',
    offer,
    window: ['基金', '首充', '月卡', '战令', '礼包'],
    subTabs: ['关卡基金', '七日基金', '高级基金'],
  },
  [flatList('x_list', { cell: 'LevelFund/LevelFundItem', gap: 4 })],
);
