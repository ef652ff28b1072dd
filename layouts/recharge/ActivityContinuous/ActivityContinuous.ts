/*
 * Builds one activity page that serves several activities, which differ in poster, words and the
 * rows of the list. The offer lies on the poster and the milestones follow below it.
 */
import { activityPanel, box, flatList, richText } from '../../kit/index.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

/**
 * The pictures the poster can show, by path, with the words on each. The first is also the one set
 * at the start, so its path here must match the poster's.
 */
const also = {
  'ActivityContinuous/ActivityContinuousImg0.jpg': { word: '连充多日，日日加礼' },
  'ActivityContinuous/ActivityContinuousImg1.jpg': { word: '当日累充，当日有礼' },
  'ActivityContinuous/ActivityContinuousImg2.jpg': { word: '元宝所至，皆有回礼' },
  'CumulativeRecharge/CumulativeRecharge1.jpg': { word: '积少成多，礼上加礼' },
};
const offer = [
  richText('x_label', '活动期间消费元宝，即可领取豪礼', { bold: true, x: 26, y: 128, w: 420 }),
  box('x_timeBox', [timeLeft('x_time', { caption: 'x_timeLab', words: '活动时间:' })], { x: 26, y: 156 }),
];

/** The page of the activities that have milestones of paying or spending. */
export default activityPanel(
  {
    poster: { as: 'haibao', path: 'ActivityContinuous/ActivityContinuousImg0.jpg', also },
    offer,
    window: ['连充', '累充', '消费'],
  },
  [flatList('x_list', { cell: 'CumulativeRecharge/CumulativeRechargeList', gap: 4 })],
);
