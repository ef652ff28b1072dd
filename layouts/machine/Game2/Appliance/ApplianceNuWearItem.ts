import { box, flatCell, image } from '../../../kit/index.ts';

const TILE = { x: 9, y: 9, w: 94, h: 94 } as const;

/** A place on a machine, with the part in it or the sign that one can be added. */
export default flatCell(112, 112, [
  image('x_icon', 'PublicImage/img_prop_default.png', { ...TILE, kind: 'emptyCell', touch: true }),
  image('x_add', 'PublicImage/img_big_add.png', TILE),
  box('x_mcBox', [], TILE),
  image('x_selectImg', 'Equip/EquipSelecImg.png', { x: 0, y: 0, w: 112, sample: false }),
]);
