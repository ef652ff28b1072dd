/** Bets on the throne war, the throne peak and the team cup raise one level. */
import { answer, type Player, type Rows, refuse, rowsOf } from '../../area.ts';
import { betLevels } from '../common/bets.ts';

const CLAIM = 33518;

const LEVELS = [20, 60, 120, 200, 300, 420, 560, 720, 900, 1100];

export const rows: Rows = {
  throneQuizConfig: LEVELS.map((exp, i) => ({
    id: i + 1,
    lv: i + 1,
    nextLv: i + 1 < LEVELS.length ? i + 2 : 0,
    exp,
    award: `1:1:${40 * (i + 1)}#2:1:${20_000 * (i + 1)}${i % 3 === 2 ? '#3:5:2' : ''}`,
    title: '',
  })),
};

const levels = betLevels('throne', () => rowsOf('throneQuizConfig'));

/** The experience for each bet, and for each that was right. */
export const BET_EXP = { placed: 10, right: 20 } as const;

export function levelOf(player: Player) {
  const state = levels.state(player);
  if (player.isVeteran) state.exp ||= 130;
  return state;
}
/** Gives the experience for right bets, once for each. Returns the bets for which it did so now. */
export function payRight<Bet extends { isPaid?: boolean }>(
  player: Player,
  bets: readonly Bet[],
  isRight: (bet: Bet) => boolean,
): Bet[] {
  const right = bets.filter((bet) => !bet.isPaid && isRight(bet));
  for (const bet of right) bet.isPaid = true;
  levelOf(player).exp += BET_EXP.right * right.length;
  return right;
}
/** The level and a contest's tasks, as its replies and pushes carry them. */
export const betFields = (
  player: Player,
  { counts, claimed }: { counts: Record<number, number>; claimed: readonly number[] },
) => ({
  exp: levelOf(player).exp,
  expRecord: levelOf(player).claimed.join('#'),
  taskPlan: Object.entries(counts).map(([key, value]) => ({ key, value })),
  taskAwardRecord: claimed.join('#'),
});

/** Claims an award of bets. `taskAward` names all of that kind that were claimed so far. */
type ClaimBet = (player: Player, id: number) => { taskAward: string; award: string };

/** What claims an award, by the type in the request. The throne war enters its tasks as type 1. */
export const betClaims = new Map<number, ClaimBet>([
  [
    2,
    (player, id) => {
      levelOf(player);
      const award = levels.claim(player, id);
      return { award, taskAward: levelOf(player).claimed.join('#') };
    },
  ],
]);
answer(CLAIM, ({ type, awardId }, player) => (betClaims.get(type) ?? refuse('没有这项奖励'))(player, awardId));
