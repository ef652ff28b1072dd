import { cell, hbox, image, label } from '../../kit/index.ts';

/** An item that some levels take: how many the player holds, and how many it takes. */
export default cell(150, 100, [
  image('x_icon', 'image/PropIcon/props42.png', { centerX: 0, y: 0, w: 74, touch: true }),
  hbox('', [label('x_have', '1280', 'good'), label('x_need', '/320', 'strong')], { centerX: 0, y: 79 }),
]);
