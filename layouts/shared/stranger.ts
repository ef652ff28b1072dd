import { group, image, label, on, type Part, picture } from '../kit/index.ts';

/** Somebody on the road and what he says, for the head of a pop-up of 640. */
export function stranger(speech: string, words: string): Part {
  const bubble = picture('PublicSource/rowGround.png', { kind: 'rowGround', x: 200, y: 30, w: 348, h: 170 });
  return group([
    picture('Adventure/encounter.jpg', { kind: 'view', sign: 'beacons', x: 0, y: 0, w: 568, h: 230 }),
    image('x_img', 'image/skillIcon/halfimage304.png', { x: 20, y: 6, w: 160, h: 224 }),
    on(bubble, [label(speech, words, { lines: 5, valign: 'middle', x: 20, y: 19, w: 308 })]),
  ]);
}
