/*
 * Shows the daily awards in a popup: a line of explanation, a centred strip of awards, and one
 * claim button at the foot.
 */
import { awardStrip, button, inset, label, popup } from '../../../kit/index.ts';

export default popup({ title: { as: 'x_title', text: '每日奖励' }, foot: [button('x_okBtn', 'yellow', '领取')] }, [
  label('x_lab1', '每日登录即可领取一份补给', { style: 'strong', align: 'center' }),
  inset(awardStrip('x_list', { pack: 'middle', h: 94, sample: 4 }), { pad: 16 }),
]);
