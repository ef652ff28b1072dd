import { cell, image } from '../../kit/index.ts';

/** A skill, a talent or a talisman. */
export default cell(106, 106, [
  image('x_icon', 'Lead/img_lead4.png', { kind: 'disc', x: 7, y: 7, w: 92, touch: true }),
  image('x_talent', 'Hero/img_tips5.png', { x: 4, y: 4, w: 34, hidden: true }),
]);
