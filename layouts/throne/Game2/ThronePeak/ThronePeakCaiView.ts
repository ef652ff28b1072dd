/*
 * Stacks the betting screen from the top down: time box, duel, support bar, then a chat sheet that
 * carries the row of buttons. The view's own result is spread first, and the way it is shown and
 * its window are added to it.
 */
import { button, row, type Scene, view } from '../../../kit/index.ts';
import { chatSheet } from '../../../shared/contestChat.ts';
import { duelists } from '../../../shared/duelists.ts';
import { supportBar } from '../../../shared/support.ts';
import { PEAK_TIME, PEAK_WINDOW, peakGround } from '../../../shared/thronePeak.ts';
import { timeBox } from '../../../shared/timeBox.ts';

/**
 * Shared by the five buttons; the award button spreads it to add its red dot.
 */
const small = { small: true } as const;

/** The duel of the day on which everybody may bet, and the chat beside it. */
export default {
  ...view([
    peakGround(),
    timeBox({ names: PEAK_TIME, centerX: 0, top: 112 }),
    duelists({ bets: true, x: 8, top: 168 }),
    supportBar({ centerX: 0, top: 636 }),
    chatSheet(690, [
      row(
        [
          button('x_xiangQing', 'blue', '对战详情', small),
          button('x_recordBtn', 'blue', '竞猜记录', small),
          button('x_tiaoZhengBtn', 'blue', '调整阵容', small),
          button('x_awardBtn', 'blue', '奖励', { ...small, dot: 'x_awardRed' }),
          button('x_chatBtn', 'green', '跨服聊天', small),
        ],
        { centerX: 0, top: 22, gap: 4 },
      ),
    ]),
  ]),
  shown: 'panel',
  window: PEAK_WINDOW,
} satisfies Scene;
