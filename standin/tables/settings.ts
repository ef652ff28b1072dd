/*
 * Supplies one game setting, whose value has the form of `ingots(500)` in `avatarFrames.ts`, and
 * short messages, chiefly about names and feedback.
 */
import type { Rows } from '../server/archive.ts';

export const rows: Rows = {
  gameConfig: [{ name: 'alter_name', value: '1:1:500' }],
  tipsConfig: [
    { id: 21, text: '数量不足' },
    { id: 142, text: '请先输入内容' },
    { id: 143, text: '名字中含有不能使用的词语' },
    { id: 144, text: '请选择反馈类型' },
    { id: 145, text: '请写下您的意见或建议' },
    { id: 157, text: '今日反馈次数已用完，明日再来吧' },
    { id: 159, text: '修改成功' },
    { id: 160, text: '与现在的名字相同' },
  ],
};
