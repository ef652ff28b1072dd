/*
 * Shows a knockout among eight guilds, with a title and tabs that can stand for any group or for
 * the final. The shared bracket does the drawing on a dark plate and calls back for each guild's
 * badge. The tabs' bottom at 914 meets the box's top at 256 + 660 = 916, so the box cannot grow
 * without moving them.
 */
import { box, button, darkPlate, group, hbox, ribbon, type Scene, tabList, view } from '../../../kit/index.ts';
import { bracket } from '../../../shared/bracket.ts';
import { guildBadge } from '../../../shared/guildBadge.ts';
import { tournamentGround, zoneChoice } from '../../../shared/sectTournament.ts';
import { timeBox } from '../../../shared/timeBox.ts';

/** A knockout of eight guilds: a group of the last 64, or the last eight. */
export default {
  ...view([
    tournamentGround(),
    ribbon({ as: 'x_lab', text: '六十四强赛' }, { centerX: 0, top: 106, w: 330 }),
    timeBox({ centerX: 0, top: 182 }),
    tabList('x_zuList', { words: ['一组', '二组', '三组', '四组', '五组'], x: 33, bottom: 914 }),
    box(
      '',
      [
        darkPlate({ left: 0, right: 0, top: 0, bottom: 0 }),
        bracket({
          entrants: 8,
          h: 640,
          y: 8,
          names: { replay: 'x_video' },
          // The bracket decides where a badge goes, while this names its field by the seat, so
          // seat 3 gets badge3. The field comes after the spread place and therefore wins.
          icon: (seat, place) => guildBadge({ ...place, field: `badge${seat}` }),
        }),
      ],
      { x: 8, bottom: 256, w: 704, h: 660 },
    ),
    zoneChoice({ centerX: 0, top: 236 }),
    group(
      [
        hbox(
          '',
          [
            button('x_chatBtn', 'green', '聊天'),
            button('x_jingCaiBtn', 'blue', '竞猜记录'),
            button('x_buZhenBtn', 'yellow', '调整阵容'),
          ],
          { gap: 12, right: 0, top: 0 },
        ),
      ],
      { left: 118, right: 30, bottom: 190, h: 54 },
    ),
  ]),
  shown: 'panel',
} satisfies Scene;
