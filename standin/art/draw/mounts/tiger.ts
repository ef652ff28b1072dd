/** A tiger with a bell on its collar. */

import { bead, both, C, FIGURE_INK, flat, group, INK, ink, light, line, mix } from '../paint.ts';
import { type DrawMount, eyes, pawed, saddle } from './parts.ts';

/**
 * Builds the mount as named layers of SVG text, and within each layer later shapes cover earlier
 * ones. Gradients are registered in the caller's `pic`, so the strings only find their colours in
 * a drawing that the same `pic` closes. Body, tail and legs use the figure's own units, while the
 * head is drawn in a smaller space, mirrored about x = 100, and then moved and scaled into place.
 */
export const tiger: DrawMount = (pic, coat) => {
  // The gradient is measured on each shape that uses it, so torso, ears and skull each run through
  // the full range from light to pale.
  const fur = pic.lin({ 0: light(coat.main, 0.18), 0.6: coat.main, 1: mix(coat.main, coat.pale, 0.3) });
  const stripe = (d: string) => flat(d, coat.deep);
  // Stroked twice along the same middle line: 46 wide in ink, then 35 in fur, which leaves 5.5 of
  // outline on either side.
  const tail = 'M160,396C90,400 62,350 78,290C88,252 66,230 46,240';
  // Used twice in `body`: first filled, then as a bare line, because belly and stripes reach the
  // edge and paint over the outline's inner half.
  const torso =
    'M130,410C124,346 178,322 240,330C300,338 350,334 400,318C456,312 486,352 484,404C482,468 446,506 384,512C312,520 240,518 194,504C150,492 134,462 130,410Z';
  // The collar comes before the head and the bell after it. The collar's curve is lowest near
  // (450, 421), so the bell at (452, 424) hangs there; move them together.
  return {
    tail:
      line(tail, INK, 46) +
      line(tail, coat.main, 35) +
      line('M121,382L125,389M88,360L96,354M75,326L85,323M80,290L90,291M81,262L89,265', coat.deep, 10) +
      line('M66,239C58,234 52,236 46,240', coat.deep, 35),
    legsFar: pawed(pic, coat, 244, 440, 246, true) + pawed(pic, coat, 434, 430, 436, true),
    body:
      ink(torso, fur, FIGURE_INK) +
      flat('M200,505C250,517 320,518 382,511C426,506 456,484 470,452C424,474 260,484 200,505Z', coat.pale) +
      stripe(
        'M150,360C170,370 178,390 178,412C162,400 148,386 143,372ZM196,333C204,352 206,366 202,382C190,366 184,350 184,334ZM384,324C392,344 392,362 386,378C374,360 370,344 370,329Z',
      ) +
      line(torso, INK, FIGURE_INK),
    saddle: saddle(pic, coat, 286, 334, 74, 106),
    legsNear:
      pawed(pic, coat, 182, 428, 172) +
      stripe('M136,470Q162,476 180,494Q154,496 138,486ZM134,526Q158,532 174,546Q152,550 135,542Z') +
      pawed(pic, coat, 394, 436, 380) +
      stripe('M348,486Q372,492 388,508Q364,512 348,502ZM342,540Q364,544 378,558Q358,562 341,554Z'),
    head:
      line('M402,400Q448,446 500,392', INK, 25) +
      line('M402,400Q448,446 500,392', coat.cloth, 15) +
      line('M408,404Q448,440 494,397', coat.trim, 3) +
      group(
        both(
          ink('M48,52C26,34 28,4 54,0C78,-2 90,18 88,36Z', fur, 4.2) +
            flat('M54,42C42,30 44,14 56,12C70,12 76,24 76,33Z', '#f6b9a8'),
          100,
        ) +
          ink(
            'M100,22C58,20 34,48 34,84L18,94L32,104L20,118L38,124C50,152 74,162 100,162C126,162 150,152 162,124L180,118L168,104L182,94L166,84C166,48 142,20 100,22Z',
            fur,
            4.2,
          ) +
          stripe('M92,24H108L104,52H96ZM74,28L84,26L88,48ZM126,28L116,26L112,48ZM90,56L100,68L110,56L106,74H94Z') +
          both(stripe('M36,78L62,88L37,92ZM38,102L62,104L42,114Z'), 100) +
          flat(
            'M100,112C84,104 62,112 62,130C64,150 84,158 100,158C116,158 136,150 138,130C138,112 116,104 100,112Z',
            coat.pale,
          ) +
          eyes(70, 130, 94, '#3f9a6c', 1.1) +
          flat('M87,112C94,107 106,107 113,112C110,122 105,125 100,125C95,125 90,122 87,112Z', '#c8505a') +
          line('M100,125V133M82,131Q90,142 100,134Q110,142 118,131', INK, 3) +
          flat('M86,136L90,147L95,138ZM114,136L110,147L105,138Z', '#fff') +
          both(line('M72,126L58,123M72,134L58,136', INK, 2.2, 0.7) + line('M56,74Q68,66 82,74', coat.deep, 5.5), 100),
        'translate(314 152) scale(1.42)',
      ) +
      bead(452, 424, 17, pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 4.4) +
      line('M441,420H463M452,428V437', INK, 3.4),
  };
};
