/*
 * Builds the cup's betting screen: the time box, the two teams with betting switched on, and a
 * chat sheet. The sheet carries three buttons on its left and the player's coins on its right. It
 * shares its window and ground with the other cup scenes.
 */
import { button, hbox, image, label, row, type Scene, view } from '../../../kit/index.ts';
import { chatSheet } from '../../../shared/contestChat.ts';
import { CUP_WINDOW, cupGround, cupTeams } from '../../../shared/teamCup.ts';
import { timeBox } from '../../../shared/timeBox.ts';

/**
 * Passed as it is to two buttons and spread for the third, which adds its own red dot.
 */
const small = { small: true } as const;

/** The match on which everybody may bet, and the chat beside it. */
export default {
  ...view([
    cupGround(),
    timeBox({ centerX: 0, top: 108 }),
    cupTeams({ bets: true, x: 8, top: 156 }),
    chatSheet(730, [
      row(
        [
          button('x_recordBtn', 'blue', '我的下注', small),
          button('x_lineupBtn', 'blue', '调整阵容', small),
          button('x_awardBtn', 'blue', '奖励', { ...small, dot: 'x_awardRed' }),
        ],
        { left: 30, top: 22, gap: 8 },
      ),
      hbox(
        '',
        [
          image('x_coinIcon', 'TeamZhengBaiSai/coin.png', { kind: 'sign', sign: 'two-coins:gold', w: 34 }),
          label('x_coins', '12860', { style: 'heading', tone: 'quality4' }),
        ],
        { right: 34, top: 28, gap: 6 },
      ),
    ]),
  ]),
  shown: 'panel',
  window: CUP_WINDOW,
} satisfies Scene;
