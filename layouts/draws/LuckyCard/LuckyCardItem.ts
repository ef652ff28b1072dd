import { box, cell, image, itemIcon } from '../../kit/index.ts';

/** A card of the board: its back, or what was found behind it. */
export default cell(108, 108, [
  image('x_bg', 'LuckyCard/img_card_6.png', { centerX: 0, centerY: 0, h: 106, area: [108, 108], touch: true }),
  box('x_card', [itemIcon('x_icon', { x: 0, y: 0, touch: true })], {
    x: 54,
    y: 54,
    w: 94,
    h: 94,
    anchor: [0.5, 0.5],
    hidden: true,
  }),
]);
