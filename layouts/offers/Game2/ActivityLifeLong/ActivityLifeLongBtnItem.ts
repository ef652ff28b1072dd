import { dot, flatCell, image, label, rowGround } from '../../../kit/index.ts';

/** A tier of packs, named after its level. */
export default flatCell(100, 102, [
  rowGround({ x: 5, y: 6, w: 90, h: 90 }),
  image('x_icon', 'ActivityLifeLong/tier.png', { kind: 'sign', sign: 'present:gold', x: 3, y: 0, w: 94, touch: true }),
  image('x_mask', 'ActivityLifeLong/shade.png', { kind: 'darkPlate', x: 5, y: 6, w: 90, h: 90, edges: '14,14,14,14' }),
  image('x_select', 'ActivityLifeLong/chosen.png', { kind: 'selection', x: 0, y: 1, w: 100, h: 100 }),
  label('x_lab', '120级', { style: 'strong', ground: 'scenery', align: 'center', x: 0, y: 72, w: 100 }),
  dot('x_red'),
]);
