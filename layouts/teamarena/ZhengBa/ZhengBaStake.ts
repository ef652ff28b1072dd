/*
 * Builds the betting screen out of shared parts: the stage time, the two duelists with their bet
 * buttons, a support bar, and a chat sheet that carries a row of four buttons. The player box runs
 * from 168 to 684, so the closed notice at 420 lies over it when both are shown.
 */
import { box, button, row, type Scene, view } from '../../kit/index.ts';
import { CHAMPIONSHIP_WINDOW, championshipGround, closedNotice, STAGE_TIME } from '../../shared/championship.ts';
import { chatSheet } from '../../shared/contestChat.ts';
import { duelists } from '../../shared/duelists.ts';
import { supportBar } from '../../shared/support.ts';
import { timeBox } from '../../shared/timeBox.ts';

/**
 * Shared by the four buttons of the chat sheet. The award button spreads it into a new object, so
 * its red dot stays off the others.
 */
const small = { small: true } as const;

/** The match of the stage on which everybody may bet, and the chat beside it. */
export default {
  ...view([
    championshipGround(),
    timeBox({ names: STAGE_TIME, centerX: 0, top: 112 }),
    box(
      'x_playerBox',
      [
        duelists({ bets: true, names: { leftBet: 'x_xzBtn1', rightBet: 'x_xzBtn2' }, x: 0, y: 0 }),
        supportBar({ centerX: 0, top: 468 }),
      ],
      { x: 8, top: 168, w: 704, h: 516 },
    ),
    closedNotice({ centerX: 0, top: 420 }),
    chatSheet(690, [
      row(
        [
          button('x_myBtn', 'blue', '调整阵容', small),
          button('x_recordBtn', 'blue', '竞猜记录', small),
          button('x_awardBtn', 'blue', '奖励', { ...small, dot: 'x_red' }),
          button('x_storeBtn', 'green', '商店', small),
        ],
        { centerX: 0, top: 22, gap: 24 },
      ),
    ]),
  ]),
  shown: 'panel',
  window: CHAMPIONSHIP_WINDOW,
} satisfies Scene;
