import { cell, image } from '../../kit/index.ts';

/** A skill, a talent or a talisman. */
export default cell(89, 106, [
  image('x_icon', 'Lead/img_lead4.png', { kind: 'disc', x: 4, y: 12, w: 82, touch: true }),
  image('x_talent', 'Hero/img_tips5.png', { x: 1, y: 8, w: 32, hidden: true }),
]);
