/*
 * A full panel with the team ranking, whose board also receives the block for the player's own
 * team.
 */
import { box, fullPanel, group, label, listGround } from '../../kit/index.ts';
import { rankBoard } from '../../shared/rank.ts';
import { TEAM_ROW, teamRow } from '../../shared/teamRow.ts';

/**
 * Both boxes have the same size and place, so they overlap unless one is hidden. The notice starts
 * hidden.
 */
const own = group(
  [
    box('x_ownTeam', teamRow({ own: true }), { ...TEAM_ROW, x: 0, y: 0 }),
    box(
      'x_lonely',
      [
        listGround({ left: 0, right: 0, top: 0, bottom: 0 }),
        label('x_lab0', '加入队伍后可参与排名', { style: 'heading', align: 'center', top: 98 }),
      ],
      { ...TEAM_ROW, x: 0, y: 0, hidden: true },
    ),
  ],
  { ...TEAM_ROW, centerX: 0 },
);

export default fullPanel({ title: '战队排行' }, [
  rankBoard({ score: '积分', who: '战队', cell: 'TeamArena/TeamArenaRankItem', w: TEAM_ROW.w, own }),
]);
