/*
 * Lets the player tick which missions a refresh accepts on its own, one row for each quality.
 */
import { inset, label, list, popup } from '../../kit/index.ts';

/**
 * The list is as high as six rows of 74 with gaps of 4 between them: 6 * 78 - 4 = 464.
 */
export default popup({ title: { as: 'x_title', text: '任务设置' }, w: 704 }, [
  label('x_lab2', '点击刷新将自动接受已勾选任务', { style: 'caption', align: 'center', left: 0, right: 0 }),
  inset(list('x_list', { cell: 'Bounty/BountySetList', gap: 4, h: 6 * 78 - 4 }), { pad: 10 }),
]);
