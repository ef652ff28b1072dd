/** A deer with golden antlers. */

import { both, C, dot, FIGURE_INK, flat, group, INK, ink, light, line, mix, oval, scatter } from '../paint.ts';
import { type DrawMount, eyes, hoofed, jewel, saddle } from './parts.ts';

/**
 * Returns no wing. The head is drawn in a space of its own, mirrored about x = 100, then scaled by
 * 1.46 and moved. Its middle lands at 296 + 146 = 442, the same x as the jewel on the collar, so
 * moving the head means moving the jewel too.
 */
export const deer: DrawMount = (pic, coat) => {
  // The plain coat colour holds from 0.5 to 0.86, so light and shade stay near the ends. Torso and
  // head share this fill, which keeps them one animal in every coat.
  const fur = pic.lin({
    0: light(coat.main, 0.22),
    0.5: coat.main,
    0.86: coat.main,
    1: mix(coat.main, coat.deep, 0.3),
  });
  // The left antler as three strokes, each begun by its own M: the beam and two tines. `both`
  // supplies the right one. The tip at y = -44 lands at about -18 after scaling, still inside the
  // view box of the mount, which starts at -40.
  const antler = 'M66,52C50,24 58,-2 46,-30M56,20C42,12 26,12 14,0M56,-6C66,-16 70,-30 68,-44';
  // Filled first and outlined again at the end of the body, because the pale chest, belly and
  // spots are painted over the first outline.
  const torso =
    'M150,402C148,350 188,332 234,338C278,344 322,346 350,326C378,300 390,262 396,216L484,216C488,280 482,340 468,382C456,440 424,472 378,478C322,488 252,486 208,474C170,464 152,440 150,402Z';
  // Far legs are darker and lie under the body, which covers their upper ends. Near legs lie on
  // top and start broad, with half widths of 48 and 34, so that they pass for thigh and shoulder.
  // The four ankles are at y = 600, just where the hoof and its band are drawn.
  return {
    tail: ink(
      'M158,384C126,356 100,364 92,392C108,392 110,406 100,420C128,430 154,420 168,400Z',
      coat.pale,
      FIGURE_INK,
    ),
    legsFar:
      hoofed(
        pic,
        coat,
        [
          [256, 430, 34],
          [268, 500, 20],
          [252, 548, 15],
          [256, 600, 14],
        ],
        true,
      ) +
      hoofed(
        pic,
        coat,
        [
          [430, 440, 24],
          [438, 500, 19],
          [438, 556, 15],
          [442, 600, 14],
        ],
        true,
      ),
    body:
      ink(torso, fur, FIGURE_INK) +
      flat(
        'M402,474C442,456 462,420 471,376C480,340 484,300 484,262C456,290 442,330 440,372C438,418 420,452 402,474Z',
        coat.pale,
        0.92,
      ) +
      flat('M214,474C260,486 322,486 372,478C334,458 254,456 214,474Z', coat.pale, 0.8) +
      scatter('186 370 9, 216 358 7, 182 394 6, 210 388 6, 402 350 8, 420 312 6, 398 392 7, 420 420 6', (x, y, r) =>
        dot(x, y, r, '#fff6dc'),
      ) +
      line(torso, INK, FIGURE_INK),
    saddle: saddle(pic, coat, 294, 332, 68, 96),
    legsNear:
      hoofed(pic, coat, [
        [198, 404, 48],
        [204, 450, 40],
        [206, 498, 23],
        [188, 546, 16],
        [192, 600, 15],
      ]) +
      hoofed(pic, coat, [
        [384, 440, 34],
        [386, 480, 29],
        [382, 540, 17],
        [382, 600, 15],
      ]),
    head:
      line('M398,330Q440,356 486,326', INK, 19) +
      line('M398,330Q440,356 486,326', coat.cloth, 10) +
      jewel(442, 352, 13, C.gold2) +
      group(
        both(
          line(antler, INK, 16) + line(antler, C.gold1, 8.5) + line('M62,46C50,20 57,-2 48,-24', '#fff6d6', 2.4, 0.8),
          100,
        ) +
          both(
            ink('M58,84C34,60 4,60 -14,78C2,106 34,116 58,108Z', pic.lit(coat.main), 4) +
              flat('M48,92C32,77 14,74 -1,81C14,99 34,105 48,103Z', '#f6c3b4'),
            100,
          ) +
          ink(
            'M100,42C54,40 42,78 48,108C54,136 72,148 78,164C86,184 114,184 122,164C128,148 146,136 152,108C158,78 146,40 100,42Z',
            fur,
            4,
          ) +
          flat('M79,162C86,182 114,182 121,162C124,148 112,140 100,140C88,140 76,148 79,162Z', coat.pale) +
          flat('M100,46C91,60 91,88 100,108C109,88 109,60 100,46Z', coat.pale, 0.85) +
          eyes(73, 127, 106, '#6b4a2e', 1.14) +
          flat('M90,150C94,146 106,146 110,150C108,159 104,161 100,161C96,161 92,159 90,150Z', INK) +
          line('M100,161V167M92,169Q100,175 108,169', INK, 2.6) +
          both(oval(68, 131, 7, 4, '#f08a78', 0.55), 100) +
          ink('M100,50L109,63L100,78L91,63Z', C.jade2, 2.6) +
          flat('M100,54L105,63H95Z', '#fff', 0.7),
        'translate(296 46) scale(1.46)',
      ),
  };
};
