/** Awards for the first ten days on which a player comes. */
import { ActivityCMD } from '../../../src/ui/activity/ActivityCMD.ts';
import { answer, book, inLogin, type Player, part, type Rows, startOfDay } from '../../area.ts';
import { builtIn } from '../activity/listing.ts';
import { claim } from '../common/deals.ts';

const [GET_MSG, CLAIM] = [31840, 31841] as const;

builtIn([ActivityCMD.SHITIANDENGLU]);

/** The days whose award is announced ahead, with a picture. */
const great: Record<number, { image: string; intro: string }> = {
  5: { image: 'image/SkillIcon/halfimage401.png', intro: '传说英雄·织女' },
  10: { image: 'image/SkillIcon/halfimage406.png', intro: '神话英雄·轩辕' },
};
const days = [
  '1:1:50#2:1:10000',
  '31:5:1#1:5:5',
  '1:1:50#2:5:10',
  '2:1:30000#121:5:20',
  '401:7:1#1:1:50',
  '31:5:2#2:5:10',
  '1:1:100#2:1:50000',
  '31:5:2#121:5:30',
  '1:1:150#2:5:20',
  '406:7:1#1:1:200',
].map((award, i) => ({
  id: i + 1,
  day: i + 1,
  text: `累计登录 ${i + 1} 天`,
  award,
  ...(great[i + 1] ?? { image: '0', intro: '' }),
}));

export const rows: Rows = { logInAwardConfig: days };

/** The veteran has claimed the awards of all ten days. */
export const tenDays = part('tenDays', ({ isVeteran }) => ({
  days: isVeteran ? 10 : 0,
  lastDay: 0,
  claimed: isVeteran ? days.map(({ id }) => id) : ([] as number[]),
}));

/** The player's days of login. Today counts as one, because he asks for them. */
function daysOf(player: Player): number {
  const state = tenDays(player);
  const today = startOfDay(player.now);
  if (state.lastDay !== today) Object.assign(state, { lastDay: today, days: Math.min(state.days + 1, days.length) });
  return state.days;
}
const claimedText = (player: Player): string => tenDays(player).claimed.join('#');

inLogin((player) => ({ tenDaysLoginAward: claimedText(player) }));

answer(GET_MSG, (_, player) => ({
  loginMsg: days.slice(0, daysOf(player)).map(({ day }) => ({ key: String(day), value: '1' })),
  awardMsg: claimedText(player),
}));
answer(CLAIM, ({ awardId }, player) => {
  const row = days.find(({ id }) => id === awardId);
  const award = claim(player, tenDays(player).claimed, row, daysOf(player) >= (row?.day ?? 0));
  return { award, awardMsg: claimedText(player) };
});

book('tenDays', (player) => tenDays(player).claimed.length);
