/*
 * Popup for a proposal, with the couple, a vow, the wedding gifts and the price. The vow reserves
 * four lines, so a shorter one is centred in that height.
 */
import { awardStrip, button, inset, label, popup, text } from '../../kit/index.ts';
import { costLine } from '../../shared/cost.ts';
import { couple } from '../../shared/couple.ts';

export default popup({ title: '求婚', foot: [button('x_btn', 'yellow', '喜结连理')] }, [
  couple('Marriage/hearts.png', 'hearts:red'),
  label('x_text', '愿得一人心，白首不相离。', {
    style: 'minor',
    lines: 4,
    leading: 5,
    align: 'center',
    valign: 'middle',
  }),
  text('成婚贺礼', { style: 'heading', align: 'center' }),
  inset(awardStrip('x_list', { size: 84, pack: 'middle' }), { pad: 14 }),
  costLine({ caption: '求婚彩礼:', centerX: 0 }),
]);
