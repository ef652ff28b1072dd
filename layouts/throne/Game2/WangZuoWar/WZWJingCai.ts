/*
 * Stacks the betting screen of the throne war: time box, group tabs, duel, support bar and chat
 * sheet. There is one duel panel for the three tabs, so its fields have to be filled again when
 * the group changes.
 */
import { button, placed, row, type Scene, tabs, view } from '../../../kit/index.ts';
import { chatSheet } from '../../../shared/contestChat.ts';
import { duelists } from '../../../shared/duelists.ts';
import { supportBar } from '../../../shared/support.ts';
import { WAR_WINDOW, warGround } from '../../../shared/throneWar.ts';
import { timeBox } from '../../../shared/timeBox.ts';

/**
 * Spread into the award button, which also needs a dot.
 */
const small = { small: true } as const;

/** Three pairs on which everybody may bet, and the chat beside them. */
export default {
  ...view([
    warGround(),
    timeBox({ centerX: 0, top: 112 }),
    duelists({ bets: true, x: 8, top: 202 }),
    placed({ centerX: 0, top: 164 }, tabs('x_tab', ['第一组', '第二组', '第三组'])),
    supportBar({ centerX: 0, top: 668 }),
    chatSheet(722, [
      row(
        [
          button('x_xiangQing', 'blue', '对战详情', small),
          button('x_recordBtn', 'blue', '竞猜记录', small),
          button('x_awardBtn', 'blue', '奖励', { ...small, dot: 'x_awardRed' }),
        ],
        { centerX: 0, top: 22, gap: 24 },
      ),
    ]),
  ]),
  shown: 'panel',
  window: WAR_WINDOW,
} satisfies Scene;
