import { flatCell, image, label } from '../../../kit/index.ts';

/** A guard of a city, in the guide that tells how to beat him. */
export default flatCell(114, 166, [
  image('x_select', 'PublicImage/img_select.png', { x: 0, y: 0, w: 114 }),
  image('x_head', 'image/HeroHead/herocircle_1.png', { x: 10, y: 10, touch: true }),
  image('Image3', 'PublicSource/namePlate.png', { kind: 'namePlate', x: 0, y: 122, w: 114 }),
  label('x_name', '南华老仙', {
    size: 18,
    bold: true,
    tone: 'title',
    align: 'center',
    x: 10,
    y: 132,
    w: 94,
    ground: 'azure',
  }),
]);
