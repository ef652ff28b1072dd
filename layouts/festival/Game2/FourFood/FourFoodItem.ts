import { dot, flatCell, image, label } from '../../../kit/index.ts';

const card = { kind: 'qualityPlate', quality: 4, x: 0, y: 0, w: 125, h: 150 } as const;
const words = { size: 18, color: '#ffffff', stroke: 3, strokeColor: '#2a2238', x: 62, anchor: [0.5, 0] } as const;

/** A recipe: a picture once it is learned, until then a grey one with the pieces found so far. */
export default flatCell(125, 150, [
  image('x_iconBg', 'FourFood/ActivityFF_ffbg4.png', { ...card, touch: true }),
  label('x_iconName', '麻薯包包', { ...words, y: 11 }),
  image('x_icon', 'image/PropIcon/props21.png', { x: 63, y: 76, anchor: 0.5, scale: 0.5, hidden: true }),
  label('x_dNum', '0/3', { ...words, y: 125, sample: '120/120' }),
  dot('x_studyBtnRed', { x: 99, y: 0 }),
]);
