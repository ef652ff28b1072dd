import { box, image, label, on, picture, rowGround, view } from '../../kit/index.ts';

const speech = on(rowGround({ as: 'x_speech', x: 130, y: 440, w: 460, h: 104 }), [
  picture('image/HeroHead/herocircle102.png', { x: 12, y: 12, w: 80 }),
  label('x_text', '点击“一键上阵”，最强的英雄便会各就各位。', {
    style: 'heading',
    lines: 2,
    valign: 'middle',
    x: 104,
    y: 14,
    w: 340,
    h: 74,
  }),
]);

/** Code puts all of it round the target. The tip of the finger lies at the corner of its box. */
export default view([
  image('x_frame', 'Guide/img_frame.png', { kind: 'selection', edges: '36,36,36,36', x: 260, y: 600, w: 200, h: 84 }),
  image('x_ring', 'Guide/img_ring.png', { kind: 'guideRing', anchor: 0.5, x: 360, y: 642, w: 120 }),
  image('x_call', 'Guide/img_ring.png', { kind: 'guideRing', anchor: 0.5, x: 360, y: 642, w: 120, hidden: true }),
  speech,
  box('x_handBox', [image('x_hand', 'Guide/img_hand.png', { kind: 'guideHand', x: 0, y: 0, w: 96 })], {
    x: 360,
    y: 642,
  }),
]);
