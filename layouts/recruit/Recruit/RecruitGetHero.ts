/*
 * Lays out a 720 by 1280 view of one hero, from the night ground at the back to a transparent
 * flash at the front. The stand and the hero hang on a box without size at (360, 880), so their
 * coordinates count from that point. The words about the hero lie in a box as large as the screen
 * and use its coordinates.
 */
import { box, hbox, image, label, person, picture, ribbon, text, view } from '../../kit/index.ts';
import { turningLight } from '../../shared/altar.ts';
import { night } from '../../shared/night.ts';

const POINT = { w: 0, h: 0 } as const;
/**
 * The flash runs from -140 to 1420, which is 140 beyond the screen at both ends.
 */
const BEYOND = { outside: 'light falls beyond the screen' } as const;

/**
 * `x_heroBox` has no children of its own, just a person as its sample, which the scale draws 800 ×
 * 0.8 = 640 high.
 */
const stand = [
  picture('Hero/heroStand.png', {
    kind: 'heroStand',
    x: 0,
    y: 8,
    w: 460,
    anchor: 0.5,
    outside: 'it lies around the feet',
  }),
  box('x_heroBox', [], { x: 0, y: 0, scale: 0.8, ...POINT, sample: [person(105, { x: 0, y: 0, h: 800 })] }),
];
const info = [
  label('x_quality', '传 说', { face: 'title', bold: true, size: 64, stroke: 8, x: 360, y: 190, anchor: 0.5 }),
  ribbon({ as: 'x_name', text: '灵珠童子' }, { centerX: 0, y: 950, w: 400 }),
  hbox(
    '',
    [
      image('x_classes', 'PublicImage/img_race_1.png'),
      image('x_aceImg', 'PublicImage/img_class_2.png'),
      label('x_skillLab', '后排输出群体伤害', { size: 24 }),
    ],
    { gap: 12, centerX: 0, y: 1036 },
  ),
];

/** A hero whom a draw has brought. */
export default view([
  night(''),
  turningLight('x_rays', 360, 560, 1040, BEYOND),
  box('x_stand', stand, { x: 360, y: 880, ...POINT }),
  box('x_infoBox', info, { x: 0, y: 0, w: 720, h: 1280 }),
  text('点击屏幕继续', { name: 'smallPanelBack', touch: true, tone: 'title', centerX: 0, y: 1170 }),
  image('x_flash', 'Recruit/flash.png', {
    kind: 'whiteBar',
    edges: '5,7,5,7',
    x: 0,
    y: -140,
    w: 720,
    h: 1560,
    alpha: 0,
    ...BEYOND,
  }),
]);
