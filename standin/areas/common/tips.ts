/** Tips that several areas show. */
import type { Rows } from '../../area.ts';

/**
 * The ids leave gaps because other areas add rows to the same table, such as 238 for the ladder.
 */
export const rows: Rows = {
  tipsConfig: [
    { id: 17, text: '没有可以合成的碎片' },
    { id: 21, text: '数量不足' },
    { id: 30, text: '请先让佩戴它的英雄上阵' },
    { id: 44, text: '碎片数量不足' },
    { id: 142, text: '请先输入内容' },
    { id: 143, text: '名字中含有不能使用的词语' },
  ],
};
