/*
 * Gives the shared fund panel two rows of days, three and then four, followed by the rules.
 */
import { activityPanel, flatList, text } from '../../kit/index.ts';
import { fundOffer, fundPoster, fundRules } from '../../shared/sevenFund.ts';

/**
 * Each day takes 165 and a gap of 10, less the last gap: 3 days are 515 wide, 4 are 690.
 */
const days = (as: string, count: number) =>
  flatList(as, { cell: 'SevenFund/SevenFundOne', rows: 1, gap: 10, centerX: 0, w: count * 175 - 10, h: 190 });

export default activityPanel(
  {
    poster: fundPoster('SevenFund/poster.jpg'),
    offer: fundOffer('七日基金', text('一次激活，七天皆可领取', { style: 'strong', x: 26, y: 72 })),
    window: ['基金'],
    subTabs: ['七日基金', '关卡基金', '投资基金'],
  },
  [days('x_list1', 3), days('x_list2', 4), fundRules],
);
