import { group, hbox, label, ribbon, type Scene, sheet, view } from '../../../kit/index.ts';
import { rulesButton } from '../../../shared/leadScreen.ts';
import { podium } from '../../../shared/podium.ts';
import { SIX_RING_WINDOW, sixRingGround } from '../../../shared/sixRing.ts';

/** The last season's best three, and when the next challenges begin. */
export default {
  ...view([
    sixRingGround(),
    ribbon('赛季荣耀', { centerX: 0, top: 106, w: 330 }),
    rulesButton('x_explain', { x: 24, y: 124 }),
    podium({ size: 1.15, x: 30, bottom: 430 }),
    group(
      [
        sheet({ left: 0, right: 0, top: 0, bottom: 0 }),
        label('x_lastRank', '上赛季排名: 未上榜', { style: 'heading', align: 'center', left: 0, right: 0, y: 44 }),
        hbox('', [label('x_startLab', '距赛季结束:', 'caption'), label('x_startNum', '311:59:59', 'good')], {
          centerX: 0,
          y: 84,
          gap: 6,
        }),
        label('x_hours', '每日 10:00-22:00 可挑战', { style: 'strong', align: 'center', left: 0, right: 0, y: 118 }),
        hbox('', [label('x_nextVersionLab', '下赛季:', 'caption'), label('x_nextVersionNum', '12.28-1.10', 'strong')], {
          centerX: 0,
          y: 152,
          gap: 6,
        }),
      ],
      { x: 8, bottom: 202, w: 704, h: 212, ground: 'silk' },
    ),
  ]),
  shown: 'panel',
  window: SIX_RING_WINDOW,
} satisfies Scene;
