import { box, flatList, group, hbox, label, popup, row, space } from '../../kit/index.ts';
import { claimRow } from '../../shared/claimRow.ts';
import { timeLeft } from '../../shared/timeLeft.ts';

const ROW = { w: 632, h: 150 } as const;

/** Gifts for the number of turned cards. Whoever has earned them all also gets the one at the foot. */
export default popup({ title: '翻牌好礼', w: 704, h: 924 }, [
  row(
    [
      hbox(
        '',
        [label('x_countLab', '累计翻牌次数:', { bold: true, tone: 'caption' }), label('x_count', '1280', 'good')],
        { gap: 8 },
      ),
      space,
      timeLeft('x_time', { caption: 'x_timeLab', words: '活动时间:' }),
    ],
    { h: 28 },
  ),
  flatList('x_list', { cell: 'LuckyCard/LuckyCardGiftList', gap: 4 }),
  box('x_final', [group(claimRow({ title: '完成上方所有任务即可免费领取' }), { ...ROW, x: 0, y: 0 })], ROW),
]);
