/*
 * Shows the found opponent before a fight: his head, name and record on top, then one box for each
 * pair of teams. The three labels in the head pass through awaited, since their texts come from
 * the server. From here the player either asks for another opponent or starts the fight.
 */
import { awaited, box, button, group, headIcon, label, popup, rowGround } from '../../../kit/index.ts';
import { facingHeight, facingTeams } from '../../../shared/facingTeams.ts';

/**
 * The field, 'first' or 'second', keeps the parts of the two boxes apart. The height comes from
 * facingHeight, so the box follows the shared layout of the teams, and the ground fills it because
 * it is tied to all four edges.
 */
const teams = (field: string) =>
  box('', [rowGround({ left: 0, right: 0, top: 0, bottom: 0 }), ...facingTeams({ field, isAhead: true })], {
    w: 632,
    h: facingHeight(),
  });

/** The opponent whom the server has found, and both teams of both sides. */
export default popup(
  {
    title: '对手',
    w: 704,
    foot: [button('x_againBtn', 'blue', '重新匹配'), button('x_fightBtn', 'yellow', '开 战')],
  },
  [
    group(
      [
        headIcon('x_head', { x: 0, y: 0, w: 84 }),
        awaited(label('x_name', 'S12.云海听风孤客', { style: 'heading', x: 104, y: 8 })),
        awaited(label('x_record', '本轮 3 胜    积分 12860', { style: 'caption', x: 104, y: 42 })),
        awaited(label('x_again', '已重新匹配12次', { style: 'minor', align: 'right', right: 0, y: 44, w: 200 })),
      ],
      { w: 632, h: 88 },
    ),
    teams('first'),
    teams('second'),
  ],
);
