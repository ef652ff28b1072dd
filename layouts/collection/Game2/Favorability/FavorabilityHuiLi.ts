/*
 * Shows what a hero gives in return: his head with a line of thanks, then the awards in a centred
 * strip.
 */
import { awardStrip, inset, label, popup, text } from '../../../kit/index.ts';
import { heroHead } from '../../../shared/affinity.ts';

export default popup({ title: '英雄回礼' }, [
  heroHead([label('x_lab1', '降龙尊者', 'name'), label('x_lab2', '承蒙厚爱，一点心意还请收下。')]),
  text('获得奖励', { style: 'heading', tone: 'caption', align: 'center' }),
  inset(awardStrip('x_list', { pack: 'middle', sample: 2 }), { pad: 14 }),
]);
