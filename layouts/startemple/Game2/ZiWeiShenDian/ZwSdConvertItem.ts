import { flatCell, image, itemIcon } from '../../../kit/index.ts';

/** A thing to choose; the tick shows which one is chosen. */
export default flatCell(94, 120, [
  itemIcon('x_propRT', { x: 0, y: 0, sample: { named: '九转还魂丹' } }),
  image('x_selectImg', 'PublicImage/img_select_icon.png', { x: 22, y: 22, w: 50, area: [94, 94], touch: true }),
]);
