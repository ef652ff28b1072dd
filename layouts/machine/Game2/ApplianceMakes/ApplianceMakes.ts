/*
 * Configures the shared `passPage` with its row cell, heading and poster, and offers two extras: a
 * plate showing progress in days, and a reset button inside a hidden box.
 */
import { box, button, darkPlate, label, on } from '../../../kit/index.ts';
import { passPage } from '../../../shared/pass.ts';

export default passPage({
  cell: 'Game2/ApplianceMakes/ApplianceMakesList',
  heading: '累计天数',
  poster: 'ApplianceMakes/passPoster9.png',
  offer: [
    on(darkPlate({ x: 16, y: 24, w: 300, h: 44 }), [
      label('x_days', '战令进度：10/14天', { style: 'heading', align: 'center', centerY: 0 }),
    ]),
    box('x_resetBox', [button('x_resetBtn', 'blue', '重置', { small: true })], { x: 16, y: 124, hidden: true }),
  ],
  window: ['机关'],
});
