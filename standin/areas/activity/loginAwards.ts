/** Awards for days of login. */
import { answer, atLogin, DAY, type Player, type Rows, startOfDay } from '../../area.ts';
import { claim } from '../common/deals.ts';
import { LOGIN_AWARDS } from './ids.ts';
import { ofRun, openRun } from './runs.ts';

const [GET_MSG, CLAIM] = [31990, 31991] as const;

/**
 * The position in the list gives both id and day. Claims are remembered by id, so a new award
 * belongs at the end.
 */
const awards = [
  '1:1:50#2:1:20000#1:5:20',
  '1:1:80#31:5:1#2:5:20#1502:5:2',
  '1:1:100#3:5:2#4:5:5#2:1:50000',
  '1:1:120#31:5:2#61:5:3#1502:5:3',
  '1:1:150#15:5:1#10:5:1',
  '1:1:200#31:5:3#3:5:5#1502:5:5',
  '1:1:200#11:5:1#32:5:1#14:5:1#2:1:200000',
].map((award, i) => ({ id: i + 1, day: i + 1, name: `累计登录 ${i + 1} 天`, award, version: 1 }));

export const rows: Rows = { activityLogAwardConfig: awards };

/**
 * With today added, a veteran starts at three days and has claimed the first award, so the second
 * and third are open.
 */
const visits = ofRun(LOGIN_AWARDS, ({ isVeteran, now }) => ({
  days: isVeteran ? [startOfDay(now - 2 * DAY), startOfDay(now - DAY)] : [],
  claimed: isVeteran ? [1] : [],
}));

/** The player's state, in which today counts as a day of login: he asks for it, so he is there. */
function stateOf(player: Player) {
  const { days, claimed } = visits(player);
  // Days are kept as their start, so asking twice on one day counts once. They need not follow
  // each other.
  if (!days.includes(startOfDay(player.now))) days.push(startOfDay(player.now));
  return { loginDay: days.length, awardMsg: claimed.join('#'), activityId: LOGIN_AWARDS };
}
atLogin(31990, stateOf);
answer(GET_MSG, ({ activityNum }, player) => openRun(player, activityNum) && stateOf(player));

answer(CLAIM, ({ awardId, activityNum }, player) => {
  openRun(player, activityNum);
  // Today is not added here; it counts once stateOf has run, at login or on GET_MSG.
  const { days, claimed } = visits(player);
  const row = awards.find(({ id }) => id === awardId);
  // For an unknown awardId the day check compares with 0 and passes, which leaves the missing row
  // to claim.
  return { award: claim(player, claimed, row, days.length >= (row?.day ?? 0)) };
});
