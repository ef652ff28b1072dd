import { box, cell, image, itemIcon } from '../../kit/index.ts';

/** One option. Until it is chosen, x_chooseBtn lies over it and takes the tap. */
export default cell(110, 110, [
  itemIcon('x_propRT', { x: 8, y: 8, touch: true }),
  image('x_selImg', 'ActivityWeekDouble/optionFrame.png', { kind: 'selection', x: 0, y: 0, w: 110, hidden: true }),
  box('x_chooseBtn', [], { x: 0, y: 0, w: 110, h: 110, touch: true }),
]);
