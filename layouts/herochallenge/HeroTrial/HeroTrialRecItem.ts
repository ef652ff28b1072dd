/*
 * Hands part names to clearRecordRow; the size comes from CLEAR_RECORD, so cell and row agree.
 */
import { cell } from '../../kit/index.ts';
import { CLEAR_RECORD, clearRecordRow } from '../../shared/clearRecord.ts';

export default cell(
  CLEAR_RECORD.w,
  CLEAR_RECORD.h,
  clearRecordRow({
    ground: 'x_titleImg',
    title: 'x_title',
    head: 'x_headRunTime',
    name: 'x_name',
    power: 'x_power',
    replay: 'x_btn',
  }),
);
