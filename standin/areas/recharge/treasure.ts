/** The seven-day treasure. */
import { chancesEarned } from '../../../src/game/recharge/treasure/chances.ts';
import { answer, atLogin, daily, grant, joined, type Player, type Rows, refuse } from '../../area.ts';
import { SEVEN_TREASURES } from '../activity/ids.ts';
import { dayOfRun, isRunning, ofRun, openRun } from '../activity/runs.ts';
import { onPayment } from './orders.ts';

const [DRAW_AWARD, GET_FREE] = [31948, 31949] as const;

const MAKE_UP = 2;
const amounts = { sign: 30, step: 30 };
const [BIG_AWARD, FREE_AWARD] = ['32:5:10#1:1:2000', '1:1:20'];
const prizes = ['1:1:300', '32:5:2', '2:1:500000', '1:5:200', '31:5:5', '2:5:100', '3:5:10'].map((award, i) => ({
  id: i + 1,
  day: i + 1,
  award,
}));

export const rows: Rows = {
  sevendaysAwardConfig: prizes,
  gameConfig: [
    { name: 'seven_days_pay', value: String(amounts.sign) },
    { name: 'seven_days_retroactive', value: String(amounts.step) },
    { name: 'sevendays_big_award', value: BIG_AWARD },
    { name: 'sevendays_free_award', value: FREE_AWARD },
  ],
};

export const wheel = ofRun(SEVEN_TREASURES, ({ isVeteran }) => ({
  signed: isVeteran ? [1, 3] : [],
  drawn: isVeteran ? [2, 5] : [],
  chances: 0,
}));
const today = daily('sevenDayTreasure', () => ({ paid: 0, hasFree: true }));

const dayOf = (player: Player): number => dayOfRun(player, SEVEN_TREASURES);
const missedDays = (player: Player): number[] =>
  prizes.map(({ day }) => day).filter((day) => day < dayOf(player) && !wheel(player).signed.includes(day));
const progressOf = (player: Player) => ({
  signMsg: wheel(player).signed.map((day) => ({ key: String(day), value: '1' })),
  awardIdMsg: wheel(player).drawn.join('#'),
});

onPayment((player, price) => {
  if (!isRunning(player, SEVEN_TREASURES)) return;
  const chances = wheel(player).chances + chancesEarned(today(player).paid, price, amounts);
  wheel(player).chances = Math.min(chances, missedDays(player).length);
  today(player).paid += price;
});

atLogin(31947, (player) => ({
  ...progressOf(player),
  activityId: SEVEN_TREASURES,
  canNum: wheel(player).chances,
  num: today(player).paid,
  freeAward: today(player).hasFree ? '' : '1',
}));

answer(DRAW_AWARD, ({ type, days }, player) => {
  const state = wheel(player);
  const mayMakeUp = state.chances > 0 && missedDays(player).includes(days);
  const maySign = days === dayOf(player) && !state.signed.includes(days) && today(player).paid >= amounts.sign;
  if (!(type === MAKE_UP ? mayMakeUp : maySign)) refuse('条件未达成');
  if (type === MAKE_UP) state.chances--;
  const { id, award } = player.random.pick(prizes.filter((it) => !state.drawn.includes(it.id)));
  state.signed.push(days);
  state.drawn.push(id);
  const finalAward = state.drawn.length === prizes.length ? BIG_AWARD : '';
  return { ...progressOf(player), finalAward, award: grant(player, joined([award, finalAward])) };
});
answer(GET_FREE, ({ activityNum }, player) => {
  openRun(player, activityNum);
  if (!today(player).hasFree) refuse('奖励已领取');
  today(player).hasFree = false;
  return { award: grant(player, FREE_AWARD) };
});
