/*
 * Asks the player to confirm resetting a hero's star chart, naming the price first and then
 * showing the materials that come back.
 */
import { awardStrip, button, inset, label, popup } from '../../kit/index.ts';

export default popup(
  {
    title: { as: 'x_title', text: '重置星图' },
    w: 640,
    foot: [button('x_noBtn', 'blue', '取消'), button('x_yesBtn', 'yellow', '确认')],
  },
  [
    label('x_question', '是否花费200元宝重置该英雄的大千星图？', { size: 24, tone: 'strong', align: 'center', h: 40 }),
    label('x_note', '重置后将返还以下材料', { style: 'caption', align: 'center' }),
    inset(awardStrip('x_list', { pack: 'middle', sample: 2 })),
  ],
);
