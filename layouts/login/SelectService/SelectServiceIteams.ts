/*
 * Lays out one 440 by 52 row: a touchable background fills it, an icon and a name are placed from
 * the left, a word and a small picture from the right.
 */
import { cell, image, label } from '../../kit/index.ts';

const HEAD = 'image/HeroHead/man_herocircle7.png';

/** A server in the list. */
export default cell(440, 52, [
  image('bg', 'SelectService/SelectService7.png', {
    left: 0,
    right: 0,
    top: 0,
    bottom: 0,
    touch: true,
    also: { 'SelectService/SelectService9.png': {} },
  }),
  image('typeImg', 'SelectService/SelectServer0.png', { x: 18, centerY: 0 }),
  label('nameLabel', '128服  碧落花朝', { style: 'heading', x: 52, y: 15 }),
  label('typeLabel', '流畅', { size: 18, bold: true, right: 20, y: 17 }),
  image('haveUser', HEAD, { right: 70, centerY: -1, w: 40 }),
]);
