import { type Part, roomGround } from '../kit/index.ts';
import { roundSign } from './arenaScreen.ts';
import { rulesButton } from './leadScreen.ts';

/** One of the round buttons beside the back button, counted from the right. */
export const footSign = (as: string, words: string, sign: string, place: number): Part =>
  roundSign(as, words, sign, { right: 28 + 100 * place, bottom: 114 });

/** What both screens of the ranked league have. */
export const leagueScreen = (): Part[] => [
  roomGround('stands'),
  rulesButton('btnHelp', { x: 24, y: 124 }),
  footSign('btnShop', '商店', 'two-coins:gold', 0),
  footSign('btnReward', '奖励', 'present:red', 1),
];
