import { button, flatCell, hbox, image, itemIcon, label, rowGround } from '../../../kit/index.ts';

/** One of the goods, three of which stand side by side. */
export default flatCell(222, 236, [
  rowGround(),
  label('x_name', '九转还魂丹', { bold: true, align: 'center', x: 8, y: 14, w: 206, sample: '九天玄铁星盘' }),
  itemIcon('x_icon', { x: 64, y: 42, touch: true }),
  hbox(
    '',
    [
      image('x_smIcon', 'image/smallIcon/smallIcon1_1.png', { w: 30 }),
      label('x_costNum', '1280万', { style: 'strong' }),
    ],
    { gap: 4, x: 111, y: 143, anchor: [0.5, 0] },
  ),
  button('x_btn', 'yellow', '购买', { small: true, caption: 'x_buyLab', x: 47, y: 178 }),
]);
