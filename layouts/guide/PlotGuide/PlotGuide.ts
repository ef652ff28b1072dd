/*
 * Plays a line of dialogue: a portrait, a text sheet with a name plate, a next arrow and two
 * answers. The skip button stands outside x_lineBox, so hiding that box leaves it in place.
 */
import { box, button, image, label, namePlate, on, rowGround, sheet, view } from '../../kit/index.ts';

const PORTRAIT = 'image/SkillIcon/halfimage102.png';
/**
 * Both portraits share this size. The faint copy at a quarter alpha is 18 right and 6 below the
 * clear one, and comes first.
 */
const portrait = { x: 0, y: 0, w: 380, h: 532 } as const;
const words = '天门崩裂之后，妖邪四起，昔日的英雄也都散落人间。仙友，你可愿与我一同上路，把他们一个个寻回来？';

/**
 * Numbers start at 1: answer 1 lies at y 0 and answer 2 at 84, leaving 12 between the 72-high
 * rows.
 */
const choice = (number: number, sample: string) =>
  on(rowGround({ as: `x_select${number}`, x: 0, y: (number - 1) * 84, w: 292, h: 72, touch: true }), [
    label(`x_selectLab${number}`, sample, { style: 'heading', align: 'center', top: 23 }),
  ]);

/** Somebody speaks, over whatever is on the screen. */
export default view([
  box(
    'x_lineBox',
    [
      box('', [image('x_leftImg1', PORTRAIT, portrait)], { x: 18, y: 418, alpha: 0.25 }),
      image('x_leftImg', PORTRAIT, { ...portrait, y: 412 }),
      on(sheet({ x: 8, y: 908, w: 704, h: 260 }), [
        label('x_text', words, { size: 26, lines: 4, x: 48, y: 66, w: 608 }),
      ]),
      on(namePlate({ x: 48, y: 892, w: 220, h: 50 }), [
        label('x_name', '灵珠童子', { style: 'name', size: 26, align: 'center', top: 11 }),
      ]),
      image('x_nextImg', 'Guide/img_next.png', { kind: 'downArrow', x: 640, y: 1100, w: 32 }),
      box('x_selectBox', [choice(1, '义不容辞，这就出发！'), choice(2, '我只是个凡人……')], { centerX: 206, y: 724 }),
    ],
    { x: 0, y: 0, w: 720, h: 1280 },
  ),
  button('x_jumpBtn', 'blue', '跳过', { small: true, anchor: [0.5, 0], x: 634, y: 124 }),
]);
