import { awaited, flatList, hbox, inset, label, popup, text } from '../../../kit/index.ts';

/** The ranking of a boss. */
export default popup({ title: '无尽排行', w: 704, h: 960 }, [
  inset(flatList('x_list', { cell: 'Game2/ZiWeiShenDian/WjSdRankItem', gap: 6, empty: '暂无排行，虚位以待' }), {
    pad: 14,
    left: -16,
    right: -16,
  }),
  hbox('', [text('我的排名', 'caption'), awaited(label('x_own', '未上榜', 'heading'))], { gap: 8, centerX: 0 }),
]);
