import { inset, list, popup, text } from '../../../kit/index.ts';

/** The machines that a line-up may take into battle. */
export default popup({ title: '上阵机关', w: 704 }, [
  text('机关启动后方可上阵，由主角在战斗中释放其技能', { style: 'note', align: 'center' }),
  inset(
    list('x_list', {
      cell: 'Game2/ApplianceBattle/ApplianceBattleItem',
      gap: 4,
      w: 632,
      h: 572,
      empty: '没有拥有技能的机关',
    }),
    { pad: 0 },
  ),
]);
