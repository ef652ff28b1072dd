import { box, button, darkPlate, hbox, label, on, row, type Scene, view } from '../../../kit/index.ts';
import { duelists } from '../../../shared/duelists.ts';
import { PEAK_TIME, PEAK_WINDOW, peakGround } from '../../../shared/thronePeak.ts';
import { timeBox } from '../../../shared/timeBox.ts';

/** The player's duel of the day, or why he has none, below the contest's emblem. */
export default {
  ...view([
    peakGround(),
    timeBox({ names: PEAK_TIME, centerX: 0, top: 112 }),
    box(
      'x_contestSp',
      [
        duelists({ names: { leftPower: 'x_powerNum0', rightPower: 'x_powerNum1' }, x: 0, y: 0 }),
        button('x_xiangQing', 'yellow', '对战详情', { centerX: 0, y: 420 }),
      ],
      { x: 8, bottom: 420, w: 704, h: 480 },
    ),
    box('x_dbBox', [], { x: 360, bottom: 720, w: 1, h: 1, scale: 1.5, hidden: true }),
    on(darkPlate({ as: 'x_openImg', centerX: 0, bottom: 440, w: 460, h: 108, hidden: true }), [
      label('x_openLab', '未获得本赛季参赛资格', { style: 'name', align: 'center', top: 20 }),
      hbox('', [label('x_openTimeLab', '距结束:', 'caption'), label('x_openTime', '6天23小时', 'good')], {
        centerX: 0,
        top: 62,
        gap: 4,
      }),
    ]),
    row(
      [
        button('x_fightRecord', 'blue', '对战记录'),
        button('x_tiaoZhengBtn', 'blue', '调整阵容'),
        button('x_awardBtn', 'blue', '奖励', { dot: 'x_awardRed' }),
      ],
      { centerX: 0, bottom: 250, gap: 24 },
    ),
  ]),
  shown: 'panel',
  window: PEAK_WINDOW,
} satisfies Scene;
