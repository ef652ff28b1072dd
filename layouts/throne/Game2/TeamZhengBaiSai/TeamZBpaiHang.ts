/*
 * A full panel with the team ranking, two group tabs and the player's own team handed to the
 * board.
 */
import { box, fullPanel, group, label, listGround, tabs } from '../../../kit/index.ts';
import { rankBoard } from '../../../shared/rank.ts';
import { CUP_WINDOW } from '../../../shared/teamCup.ts';
import { TEAM_ROW, teamRow } from '../../../shared/teamRow.ts';

/**
 * The team row and the notice take the same place, so only one of them should be visible. The
 * notice starts hidden.
 */
const own = group(
  [
    box('x_ownTeam', teamRow({ own: true }), { ...TEAM_ROW, x: 0, y: 0 }),
    box(
      'x_noTeam',
      [
        listGround({ left: 0, right: 0, top: 0, bottom: 0 }),
        label('x_noTeamLab', '你的战队不在本组', { style: 'heading', align: 'center', top: 98 }),
      ],
      { ...TEAM_ROW, x: 0, y: 0, hidden: true },
    ),
  ],
  { ...TEAM_ROW, centerX: 0 },
);

/**
 * The empty group adds a space of 4 above the board.
 */
export default fullPanel({ title: '战队排行', tabs: tabs('x_tab', ['王者组', '星耀组']), window: CUP_WINDOW }, [
  group([], { w: 0, h: 4 }),
  rankBoard({ score: '积分', who: '战队', cell: 'Game2/TeamZhengBaiSai/TeamZBpaiHangList', w: TEAM_ROW.w, own }),
]);
