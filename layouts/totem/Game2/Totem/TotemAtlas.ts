import { list, picture, text } from '../../../kit/index.ts';
import { inValley, valleySign } from '../../../shared/totems.ts';

/** Every totem at its highest star. */
export default inValley([
  list('x_list', { cell: 'Game2/Totem/TotemAtlasItem', left: 0, right: 0, top: 196, bottom: 206 }),
  picture('PublicSource/ribbon.png', { kind: 'titleRibbon', centerX: 0, y: 108, w: 320, h: 72 }),
  text('图腾图鉴', { style: 'title', align: 'center', x: 200, y: 126, w: 320, stroke: 4 }),
  valleySign('x_passBtn', '战令', 'tied-scroll:red', { x: 624, y: 108, dot: 'x_passRed' }),
]);
