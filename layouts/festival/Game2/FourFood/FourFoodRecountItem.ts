import { cell, digits, hbox, image, label, rowGround } from '../../../kit/index.ts';
import { recipeCard } from '../../../shared/recipeCard.ts';
import { bareTickBox } from '../../../shared/tickBox.ts';

/** A recipe with fragments to spare, and what they give. */
export default cell(642, 158, [
  rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
  ...recipeCard('桂花糖藕羹', { x: 14, y: 4 }),
  digits('x_numBox', 'x_fntRunTime', '120', { x: 30, y: 126, w: 98, pack: 'end' }),
  label('x_name', '桂花糖藕羹', { style: 'name', tone: 'quality4', x: 164, y: 34 }),
  hbox(
    '',
    [
      label('x_recoverTxt1', '分解可得', 'caption'),
      image('x_recoverIcon', 'image/smallIcon/smallIcon1_1.png', { w: 40 }),
      label('x_recoverNum', '1280', 'strong'),
    ],
    { x: 164, y: 84, gap: 8 },
  ),
  ...bareTickBox('x_checkBtn', 'x_checkVis', { x: 562, y: 55 }),
]);
