/*
 * Builds the seven-day panel: a score bar with room for its awards, a row of days, four tabs and
 * the lists under them. The task list and the gift list share one group, with the gifts hidden at
 * first. There are more tabs than lists, so a change of tab cannot simply show one list for each.
 */
import {
  activityPanel,
  bar,
  box,
  column,
  darkPlate,
  digits,
  flatList,
  group,
  iconButton,
  inset,
  tabs,
  text,
} from '../../kit/index.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

const FULL_BAR = 515;

/**
 * x_awardBox starts empty and is 126 high, like the TargetSevenDayAwardList cell. There the award
 * takes 66 and the gap 24, so the bar at y 76 begins between the award and its words.
 */
const score = inset(
  group([
    darkPlate({ x: 0, y: 10, w: 92, h: 104 }),
    text('积分', { bold: true, tone: 'title', ground: 'azure', align: 'center', x: 0, y: 24, w: 92 }),
    digits('x_scoreBox', 'x_scoreFnt', '120', { font: 'DISCOUNT', size: 32, x: 0, y: 60, w: 92, pack: 'middle' }),
    bar('x_scoreBar', FULL_BAR, { color: 'gold', x: 102, y: 76 }),
    box('x_awardBox', [], { x: 106, y: 0, w: 560, h: 126 }),
  ]),
  { pad: 10, h: 146 },
);

export default activityPanel(
  {
    poster: {
      as: 'x_bg',
      path: 'TargetSevenDay/TargetSevenDayPoster.jpg',
      also: { 'TargetSevenDay/TargetSevenDayPoster.jpg': { word: '七日修行，步步有赏' } },
    },
    offer: [
      timeLeft('x_time', { caption: 'x_timeLab', words: '活动时间:', x: 26, y: 146 }),
      iconButton('x_tipBtn', 'PublicImage/img_tip_btn.png', { x: 14, y: 12, w: 42, area: [64, 64] }),
    ],
    window: ['七日', '游历'],
  },
  [
    column(
      [
        score,
        flatList('x_dayList', { cell: 'TargetSevenDay/TargetSevenDayList', rows: 1, gap: 0, h: 62 }),
        tabs('x_tab', ['历练', '修行', '仙缘', '礼包']),
        group([
          flatList('x_taskList', { cell: 'TargetSevenDay/TargetSevenDayTaskList', gap: 3 }),
          flatList('x_giftList', { cell: 'TargetSevenDay/TargetSevenDayGiftList', gap: 3, hidden: true }),
        ]),
      ],
      { gap: 4 },
    ),
  ],
);
