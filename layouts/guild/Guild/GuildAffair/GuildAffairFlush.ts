/*
 * Asks the player to confirm that affairs not yet begun are dealt out anew, and shows the day's
 * refreshes and the cost.
 */
import { button, hbox, label, popup } from '../../../kit/index.ts';

/**
 * Both lower labels span the full width, so their words stay centred at any length.
 */
export default popup(
  { title: '提示', foot: [button('x_noBtn', 'blue', '取消'), button('x_yesBtn', 'yellow', '确定')] },
  [
    hbox('', [label('x_numLab', '今日刷新次数:', 'caption'), label('x_num', '10/10', 'good')], { gap: 6, centerX: 0 }),
    label('x_costLab', '是否花费1200元宝', { size: 24, bold: true, align: 'center', left: 0, right: 0 }),
    label('x_text', '重新分配所有尚未开始的事务？', { size: 24, align: 'center', left: 0, right: 0 }),
  ],
);
