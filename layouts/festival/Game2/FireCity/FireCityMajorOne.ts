/*
 * Draws one city as a cell of 262 by 262, with its picture, a touch area, a state sign, a chest
 * and a name plate. The defenders' bar and the yield row overlap below the name, both centred on x
 * 131, and the yield starts hidden. Whoever shows one has to hide the other.
 */
import { bar, box, dot, hbox, image, label, namePlate, on, plateName, type Scene, view } from '../../../kit/index.ts';

/**
 * For example, size 2 and lit 0 give FireCity/beaconCity2_0.png.
 */
const cityPicture = (size: number, lit: number): string => `FireCity/beaconCity${size}_${lit}.png`;
/**
 * Maps all six paths, three sizes by two lit states, to the same kind. A further size must be
 * added to the list here, or its picture has no entry.
 */
const others = Object.fromEntries(
  [1, 2, 3].flatMap((size) => [0, 1].map((lit) => [cityPicture(size, lit), { kind: 'beaconCity' } as const])),
);

/** A city on the map: who holds it, and what it brings or what its defenders have left. */
export default {
  ...view(
    [
      image('x_city', cityPicture(2, 0), { kind: 'beaconCity', also: others, x: 26, y: 10, w: 210 }),
      image('x_touchImg', '', { x: 36, y: 16, w: 190, h: 220, touch: true }),
      image('x_state', 'FireCity/attack.png', {
        kind: 'sign',
        sign: 'crossed-swords:steel',
        also: { 'FireCity/locked.png': { kind: 'sign', sign: 'padlock:steel' } },
        x: 18,
        y: 20,
        w: 50,
      }),
      on(image('x_chest', 'FireCity/chest.png', { kind: 'sign', sign: 'locked-chest:gold', x: 196, y: 24, w: 54 }), [
        dot('', { right: -4, top: -4, hidden: false }),
      ]),
      on(namePlate({ x: 51, y: 172, w: 160, h: 36 }), [plateName('x_name', '玉门关', { top: 8 })]),
      box('x_guards', [bar('x_hpImg', 122, { color: 'red', label: 'x_hpNum', words: '66.67%', h: 22 })], {
        x: 66,
        y: 212,
        w: 130,
        h: 22,
      }),
      hbox(
        'x_yield',
        [
          image('x_yieldIcon', 'image/smallIcon/smallIcon1_1.png', { w: 26 }),
          label('x_yieldNum', '+12/小时', { size: 18, bold: true }),
        ],
        { gap: 4, pack: 'middle', x: 31, y: 210, w: 200, h: 26, hidden: true },
      ),
    ],
    { w: 262, h: 262 },
  ),
  shown: 'cell',
} satisfies Scene;
