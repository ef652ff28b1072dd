import { group, inset, label, list, popup } from '../../../kit/index.ts';

/** The fights of a match between two teams. */
export default popup({ title: '战报', w: 704, h: 1000 }, [
  group(
    [
      label('x_name1', '凌云三侠', { style: 'name', tone: 'quality2', align: 'right', left: 0, top: 4, w: 236 }),
      label('x_score1', '2', { style: 'title', align: 'center', centerX: -40, top: 0, w: 40 }),
      label('x_colon', ':', { style: 'title', align: 'center', centerX: 0, top: 0, w: 20 }),
      label('x_score2', '1', { style: 'title', align: 'center', centerX: 40, top: 0, w: 40 }),
      label('x_name2', '踏雪同盟', { style: 'name', tone: 'quality5', right: 0, top: 4, w: 236 }),
    ],
    { w: 632, h: 36 },
  ),
  inset(list('x_list', { cell: 'Game2/TeamZhengBaiSai/TeamZBXiangQingList', gap: 4, empty: '暂无战报' }), {
    pad: 8,
    left: -14,
    right: -14,
  }),
  label('x_hint', '双方队员依次单挑，先胜两场的队伍获胜', { style: 'note', align: 'center' }),
]);
