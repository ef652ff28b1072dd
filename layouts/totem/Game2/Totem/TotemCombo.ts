import { cell, image, label, on } from '../../../kit/index.ts';

/** A type of totems, above the collection. */
export default cell(127, 46, [
  on(image('x_btn', 'PublicImage/Img_public_tabBtn2.png', { x: 0, y: 0, touch: true }), [
    image('x_select', 'PublicImage/Img_public_tabBtn1.png', { x: 0, y: 0 }),
    label('x_name', '攻伐', { bold: true, color: '#ffffff', align: 'center', top: 13 }),
  ]),
]);
