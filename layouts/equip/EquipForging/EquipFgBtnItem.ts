import { dot, flatCell, image, label } from '../../kit/index.ts';

/** The tab of one class of equipment in the smithy. */
export default flatCell(112, 128, [
  image('x_bg', 'PublicImage/img_quality_00.png', { x: 9, y: 6, w: 94, touch: true }),
  image('x_icon', 'image/PropIcon/props44.png', { x: 9, y: 6, w: 94 }),
  image('x_select', 'PublicImage/img_select.png', { x: 1, y: 0, w: 110, h: 106, hidden: true }),
  image('x_forge', 'EquipForging/canForge.png', { kind: 'greenSeal', word: '锻', x: 8, y: 68, w: 34, hidden: true }),
  label('x_lab', '可锻造', {
    size: 18,
    bold: true,
    color: '#ffffff',
    stroke: 4,
    strokeColor: '#0f2336',
    align: 'center',
    x: 0,
    y: 106,
    w: 112,
    touch: true,
  }),
  dot('x_red', { right: 2, top: 0 }),
]);
