import { inset, list, popup } from '../../kit/index.ts';

/** Notable clears of a tier. */
export default popup({ title: '通关战绩', w: 704, h: 860 }, [
  inset(list('x_list', { cell: 'ZhaiXingQiTan/ZhaiXingQiTanRecordList', gap: 8, empty: '还没有人通关这一层' }), {
    pad: 0,
  }),
]);
