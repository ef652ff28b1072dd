import { darkPlate, list, picture, text } from '../../../kit/index.ts';
import { inValley, valleySign } from '../../../shared/totems.ts';

/** The collection: totems in pairs, by type, the best first. */
export default inValley([
  list('x_list', { cell: 'Game2/Totem/TotemItem', left: 0, right: 0, top: 250, bottom: 302 }),
  picture('PublicSource/ribbon.png', { kind: 'titleRibbon', x: 12, y: 112, w: 280, h: 72 }),
  text('图  腾', { style: 'title', align: 'center', x: 12, y: 130, w: 280, stroke: 4 }),
  valleySign('x_boostBtn', '增幅', 'cauldron:fire', { x: 424, y: 108, dot: 'x_boostRed' }),
  valleySign('x_attBtn', '属性', 'scroll-unfurled:paper', { x: 524, y: 108 }),
  valleySign('x_passBtn', '战令', 'tied-scroll:red', { x: 624, y: 108, dot: 'x_passRed' }),
  darkPlate({ left: 8, right: 8, y: 196, h: 54 }),
  list('x_typeList', { cell: 'Game2/Totem/TotemCombo', rows: 1, gap: 4, x: 20, y: 200, w: 680, h: 46 }),
  darkPlate({ left: 8, right: 8, bottom: 204, h: 98 }),
  list('x_qualityList', { cell: 'Game2/Totem/TotemQualityItem', rows: 1, gap: 12, x: 20, bottom: 208, w: 680, h: 91 }),
]);
