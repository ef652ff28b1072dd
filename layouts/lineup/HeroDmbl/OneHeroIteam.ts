/*
 * A hero's place on the board, stacked from the ground shadow through the figure to the texts and
 * a touch area on top. The figure hangs in a box without size, whose origin is the point where it
 * stands. The texts are in a box as large as the cell and at its origin, so their inner places
 * stay valid when it is moved.
 */
import { bar, box, cell, darkPlate, hbox, image, label, on, person, picture } from '../../kit/index.ts';

/**
 * Centred as a whole, so the class sign stays beside the name at any length.
 */
const name = hbox(
  '',
  [image('x_class1', 'PublicImage/img_class_1.png', { w: 22 }), label('x_name', '降龙尊者', { size: 18, bold: true })],
  { gap: 2, centerX: 0, centerY: 0 },
);

/** What code moves into the layer above all figures. */
const nameSp = box(
  'nameSp',
  [
    label('x_lvLab', '[168]', { size: 18, bold: true, align: 'right', x: 0, y: 119, w: 104 }),
    box('x_hpBox', [bar('x_hp', 74, { h: 14 })], { centerX: 0, y: 139, hidden: true }),
    on(darkPlate({ as: 'x_floorImg', x: 0, y: 151, w: 104, h: 27 }), [name]),
  ],
  { x: 0, y: 0, w: 104, h: 178 },
);

/** A hero on the board. His feet stand at 52, 150. */
export default cell(
  104,
  178,
  [
    picture('Fight/fightMask.png', { centerX: 0, y: 136, w: 70 }),
    box('x_hero', [], { x: 52, y: 150, w: 0, h: 0, sample: [person(105, { x: 0, y: 0, h: 150 })] }),
    nameSp,
    box('x_oneHero', [], { x: 4, y: 24, w: 96, h: 146, touch: true }),
  ],
  'scenery',
);
