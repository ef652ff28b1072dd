/*
 * Fills the shared pass page with the tower's own cell, poster and heading. The offer is written
 * out here, because it has a link and an extra button.
 */
import { iconButton, label, text } from '../../kit/index.ts';
import { passPage } from '../../shared/pass.ts';

export default passPage({
  cell: 'HeavenWarToken/HeavenWarTokenItem',
  poster: 'HeavenWarToken/passPoster13.png',
  offer: [
    text('每登高一程，\n便有一份厚礼', { style: 'name', x: 26, y: 32 }),
    label('x_goTower', '前往通天塔', { style: 'good', size: 22, underline: true, x: 26, y: 138, touch: true }),
    iconButton('x_quanMinBtn', 'QuanMinAward/HeavenWarToken_4.png', { x: 340, y: 82, words: '全民奖励', dot: 'x_red' }),
  ],
  heading: '层数',
  window: ['登塔'],
});
