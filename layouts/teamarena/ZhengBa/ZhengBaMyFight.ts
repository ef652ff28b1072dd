import { box, button, darkPlate, group, label, on, row, rowGround, type Scene, view } from '../../kit/index.ts';
import { roundSign } from '../../shared/arenaScreen.ts';
import { CHAMPIONSHIP_WINDOW, championshipGround, closedNotice, STAGE_TIME } from '../../shared/championship.ts';
import { duelists } from '../../shared/duelists.ts';
import { facingHeight, facingTeams } from '../../shared/facingTeams.ts';
import { timeBox } from '../../shared/timeBox.ts';

/** The player's match with both line-ups, or why he has none. */
export default {
  ...view([
    championshipGround(),
    timeBox({ names: STAGE_TIME, centerX: 0, top: 112 }),
    box(
      'x_playerBox',
      [
        duelists({ x: 0, y: 0 }),
        box(
          'x_matchBox',
          [
            on(darkPlate({ left: 0, right: 0, top: 0, bottom: 0 }), [
              label('x_matchLab', '海选赛第六轮', { size: 20, bold: true, tone: 'title', align: 'center', top: 7 }),
            ]),
          ],
          { centerX: 0, y: 0, w: 160, h: 36, hidden: true },
        ),
        group([rowGround({ left: 0, right: 0, top: 0, bottom: 0 }), ...facingTeams({ size: 68 })], {
          x: 52,
          y: 400,
          w: 600,
          h: facingHeight(68),
          ground: 'silk',
        }),
        row([button('x_recordBtn', 'blue', '战斗记录'), button('x_temaBtn', 'yellow', '调整阵容')], {
          centerX: 0,
          y: 694,
          gap: 40,
        }),
      ],
      { x: 8, bottom: 216, w: 704, h: 750 },
    ),
    closedNotice({ centerX: 0, centerY: 0 }),
    button('x_challengeBtn', 'yellow', '布阵', { w: 220, h: 64, centerX: 0, centerY: 130, hidden: true }),
    roundSign('x_storeBtn', '商店', 'two-coins:gold', { x: 632, y: 108 }),
  ]),
  shown: 'panel',
  window: CHAMPIONSHIP_WINDOW,
} satisfies Scene;
