import { dot, flatCell, image, label } from '../../../kit/index.ts';

/** A tier of packs, named after its level. */
export default flatCell(100, 102, [
  image('x_icon', 'ActivityLifeLong/tier.png', { kind: 'sign', sign: 'present:gold', x: 3, y: 4, w: 94, touch: true }),
  image('x_mask', 'ActivityLifeLong/shade.png', { kind: 'cover', x: 7, y: 8, w: 86, h: 86, alpha: 0.6 }),
  image('x_select', 'ActivityLifeLong/chosen.png', { kind: 'selection', x: 0, y: 1, w: 100, h: 100 }),
  label('x_lab', '120级', { style: 'strong', ground: 'scenery', align: 'center', x: 0, y: 72, w: 100 }),
  dot('x_red'),
]);
