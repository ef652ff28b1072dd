/*
 * Popup through which guests collect a gift from a newly wed couple. Its sentences are fixed text;
 * the awards come through x_list.
 */
import { awardStrip, button, inset, popup, text } from '../../kit/index.ts';
import { couple } from '../../shared/couple.ts';

export default popup({ title: '新婚红包', foot: [button('x_btn', 'yellow', '领取')] }, [
  couple('Marriage/hearts.png', 'hearts:red'),
  text('两位仙友喜结连理，邀你同沾喜气！', { align: 'center', valign: 'middle', h: 44 }),
  text('奖励', { style: 'heading', align: 'center' }),
  inset(awardStrip('x_list', { pack: 'middle', sample: 2 }), { pad: 14 }),
]);
