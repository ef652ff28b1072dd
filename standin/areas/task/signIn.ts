/** The monthly sign-in. */
import { isSameDay } from '../../../src/core/calendar.ts';
import { answer, DAY, grant, inLogin, type Pictures, type Player, part, type Rows, refuse } from '../../area.ts';

const SIGN = 31802;

const EACH_WEEK = ['2:1:20000', '1:5:5', '1:1:30', '2:5:10', '121:5:20', '1:1:50', '31:5:2'];

/**
 * The seven awards repeat through the month: day 8 gives the same as day 1, and day 31 (index 30,
 * remainder 2) the same as day 3.
 */
const days = Array.from({ length: 31 }, (_, i) => ({ id: i + 1, num: i + 1, award: EACH_WEEK[i % EACH_WEEK.length]! }));

export const rows: Rows = { activitySignConfig: days };

const tab = { word: '签到', sign: 'calendar:paper' };
export const pictures: Pictures = {
  'MonthSign/sign_title.png': { kind: 'pageTitle', word: '每日签到' },
  'MonthSign/sign_tab_1.png': { kind: 'openPanelTab', ...tab },
  'MonthSign/sign_tab_0.png': { kind: 'closedPanelTab', ...tab },
};

/** The veteran has signed in on up to six of the days before. */
export const signIns = part('signIns', ({ isVeteran, now }) =>
  isVeteran ? { count: Math.min(6, new Date(now).getDate() - 1), lastTime: now - DAY } : { count: 0, lastTime: 0 },
);

const textOf = (player: Player): string => `${signIns(player).count}:${signIns(player).lastTime}`;
/**
 * The year is part of the text, so the same month of another year counts as a new one. The month
 * counts from 0, which doesn't matter as the texts are only compared.
 */
const monthOf = (time: number): string => `${new Date(time).getFullYear()} ${new Date(time).getMonth()}`;

inLogin((player) => ({ monthSignMsg: textOf(player) }));

answer(SIGN, (_, player) => {
  const state = signIns(player);
  if (isSameDay(state.lastTime, player.now)) refuse('今日已签到');
  // `count` is also the index of the next day: after six sign-ins `days[6]` is day 7. In a new
  // month the index goes back to 0. A count of 31 finds no row and is refused.
  const day = days[monthOf(state.lastTime) === monthOf(player.now) ? state.count : 0] ?? refuse('本月已签满');
  // `lastTime` may change only now, because the choice of the day above compares the old one with
  // the current month.
  Object.assign(state, { count: day.num, lastTime: player.now });
  return { award: grant(player, day.award), monthSignMsg: textOf(player) };
});
