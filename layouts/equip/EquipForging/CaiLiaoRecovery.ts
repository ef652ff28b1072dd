import { awardStrip, button, flatList, group, inset, label, popup, text } from '../../kit/index.ts';

/** Takes materials apart. */
export default popup(
  { title: '分解', w: 704, foot: [button('x_noBtn', 'blue', '取消'), button('x_okBtn', 'yellow', '确定')] },
  [
    text('请选择要分解的材料，所选材料将全部分解', 'caption'),
    inset(
      flatList('x_list', {
        cell: 'EquipForging/CaiLiaoRecoveryItem',
        columns: 5,
        gap: 8,
        h: 290,
        empty: '没有可以分解的材料',
      }),
    ),
    text('分解获得', 'heading'),
    inset(
      group(
        [
          awardStrip('x_awardList'),
          label('x_emptyLab', '勾选后在此预览所得', { tone: 'minor', align: 'center', centerY: 0, hidden: true }),
        ],
        { w: 0, h: 94 },
      ),
    ),
  ],
);
