import { box, cell, image, itemIcon, on, picture } from '../../kit/index.ts';

/** One option. Until it is chosen, x_chooseBtn lies over it and takes the tap. */
export default cell(110, 110, [
  itemIcon('x_propRT', { x: 8, y: 8, touch: true }),
  on(image('x_selImg', 'ActivityWeekDouble/optionFrame.png', { kind: 'selection', x: 0, y: 0, w: 110, hidden: true }), [
    picture('PublicImage/img_select_icon.png', { x: 4, y: 4, w: 44 }),
  ]),
  box('x_chooseBtn', [], { x: 0, y: 0, w: 110, h: 110, touch: true }),
]);
