import { box, button, darkPlate, label, on, row, type Scene, view } from '../../../kit/index.ts';
import { CUP_WINDOW, cupGround, cupTeams } from '../../../shared/teamCup.ts';
import { timeBox } from '../../../shared/timeBox.ts';

/** The day's match of the player's team. */
export default {
  ...view([
    cupGround(),
    timeBox({ centerX: 0, top: 112 }),
    box('x_dbBox', [], { x: 360, bottom: 900, w: 1, h: 1, scale: 1.5 }),
    on(darkPlate({ centerX: 0, bottom: 726, w: 560, h: 36 }), [
      label('x_note', '双方队员按出战顺序依次单挑，先胜两场的队伍获胜', { size: 18, align: 'center', centerY: 0 }),
    ]),
    cupTeams({ x: 8, bottom: 276 }),
    row([button('x_recordBtn', 'blue', '对战记录'), button('x_lineupBtn', 'yellow', '调整阵容')], {
      centerX: 0,
      bottom: 210,
      gap: 40,
    }),
  ]),
  shown: 'panel',
  window: CUP_WINDOW,
} satisfies Scene;
