/*
 * Confirms a gift with the hero's head, the affinity gained and a centred strip of awards.
 */
import { awardStrip, inset, label, popup } from '../../../kit/index.ts';
import { heroHead } from '../../../shared/affinity.ts';

export default popup({ title: '赠送成功' }, [
  heroHead([
    label('x_name', '降龙尊者收下了你的礼物', 'name'),
    label('x_gain', '好感度: +12000', { style: 'heading', tone: 'good' }),
  ]),
  inset(awardStrip('x_list', { pack: 'middle', sample: 1 }), { pad: 14 }),
]);
