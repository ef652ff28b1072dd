import { inset, list, popup } from '../../../kit/index.ts';

/** Past matches of the player's team, or those on which he has bet. */
export default popup({ title: { as: 'x_title', text: '对战记录' }, w: 704, h: 940 }, [
  inset(list('x_list', { cell: 'Game2/TeamZhengBaiSai/TeamZBZhanBaoList', gap: 4, empty: '暂无对战记录' }), {
    pad: 8,
    left: -14,
    right: -14,
  }),
]);
