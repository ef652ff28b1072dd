import { dot, flatCell, image } from '../../../kit/index.ts';

/** A machine, in the row from which the player chooses one. */
export default flatCell(110, 110, [
  image('x_icon', 'PublicImage/img_prop_default.png', {
    kind: 'emptyCell',
    x: 8,
    y: 8,
    w: 94,
    touch: true,
    name: '器械ICON',
    sample: 'image/appliance/appliance4.png',
  }),
  image('x_lockImg', 'Talisman/talismanImg11.png', { x: 33, y: 33, name: '器械未激活锁' }),
  image('x_selectImg', 'Equip/EquipSelecImg.png', { x: 0, y: 0, w: 110, name: '器械选中框' }),
  dot('x_red', { right: 0, top: 0, hidden: false, name: '器械红点' }),
]);
