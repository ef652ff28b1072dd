/*
 * One requirement with its count and a button. The count follows the name, however long that is.
 */
import { button, cell, hbox, label } from '../../kit/index.ts';

export default cell(536, 50, [
  hbox('', [label('x_name', '太上忘情诀修至二十一重', 'caption'), label('x_value', '(128/128)', 'bad')], {
    x: 8,
    y: 15,
    gap: 12,
  }),
  button('x_goTo', 'blue', '前往', { small: true, right: 4, y: 2, w: 108 }),
]);
