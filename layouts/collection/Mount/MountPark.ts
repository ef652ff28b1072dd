/*
 * Shows the park where the mounts stand, with a button to train them and a hidden invitation for a
 * player who has none.
 */
import { box, button, darkPlate, label, on, ribbon, roomGround, text, view } from '../../kit/index.ts';

/**
 * boxMount is empty and stretches with the screen between its margins; code puts the mounts in.
 * Both the recruit plate and its underlined words take touch.
 */
export default view([
  roomGround('paddock', 'head'),
  box('boxMount', [], { left: 0, right: 0, top: 500, bottom: 210 }),
  ribbon('御兽园', { centerX: 0, top: 106, w: 380 }),
  on(
    darkPlate({ as: 'boxRecruit', centerX: 0, centerY: 60, w: 520, h: 128, hidden: true, sample: true, touch: true }),
    [
      text('您的坐骑园空空如也，赶快去抽两发吧！', { size: 24, align: 'center', y: 26 }),
      label('lbRecruit', '去招募', {
        size: 26,
        bold: true,
        color: '#8ee88f',
        underline: true,
        centerX: 0,
        y: 74,
        touch: true,
      }),
    ],
  ),
  button('btnUp', 'yellow', '培养坐骑', { right: 30, bottom: 118, name: 'guide056', dot: 'imRed' }),
]);
