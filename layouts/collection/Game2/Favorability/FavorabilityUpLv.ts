/*
 * Announces a hero's new affinity level, with a closing hint that rewards are waiting to be
 * claimed.
 */
import { image, label, popup } from '../../../kit/index.ts';
import { levelChange } from '../../../shared/affinity.ts';

export default popup({ title: '好感提升' }, [
  image('x_heroIcon', 'image/HeroHead/hero12_5_6.png', { centerX: 0, w: 120 }),
  label('x_name', '降龙尊者', { style: 'name', align: 'center' }),
  levelChange('好感9级', '好感10级'),
  label('x_hint', '有好感奖励可以领取', { style: 'note', align: 'center' }),
]);
