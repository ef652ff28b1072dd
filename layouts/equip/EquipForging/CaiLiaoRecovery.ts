import { awardStrip, button, flatList, inset, popup, text } from '../../kit/index.ts';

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
    inset(awardStrip('x_awardList')),
  ],
);
