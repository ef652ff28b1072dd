import { box, cell, list, listGround } from '../../kit/index.ts';
import { CLEAR_RECORD, clearRecordRow } from '../../shared/clearRecord.ts';

/** Who has cleared the tier, and below him his heroes. */
export default cell(CLEAR_RECORD.w, CLEAR_RECORD.h + 132, [
  box('', clearRecordRow(), { x: 0, y: 0, ...CLEAR_RECORD }),
  listGround({ x: 0, y: CLEAR_RECORD.h - 4, w: CLEAR_RECORD.w, h: 132 }),
  list('x_heroList', {
    cell: 'ZhaiXingQiTan/ZhaiXingHeroIconIteam',
    rows: 1,
    gap: 4,
    x: 10,
    y: CLEAR_RECORD.h + 1,
    w: CLEAR_RECORD.w - 20,
    h: 123,
  }),
]);
