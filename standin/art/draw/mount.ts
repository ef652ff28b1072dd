/** Mounts in the scale of the figures: box 700 x 700, hooves at y = 640, looking right. Parts as in a puppet. */

import { cloud } from './land.ts';
import {
  bead,
  both,
  C,
  dark,
  dot,
  flat,
  group,
  INK,
  ink,
  light,
  line,
  mix,
  n,
  numberOf,
  oval,
  Pic,
  scatter,
  times,
} from './paint.ts';

export type MountPart = 'tail' | 'legsFar' | 'body' | 'legsNear' | 'saddle' | 'wing' | 'head';
/** Order from far to near. */
export const MOUNT_PARTS: readonly MountPart[] = ['tail', 'legsFar', 'body', 'legsNear', 'saddle', 'wing', 'head'];

const W = 5.6;
interface Coat {
  main: string;
  deep: string;
  pale: string;
  mane: string;
  cloth: string;
  trim: string;
}
type Draw = (pic: Pic, c: Coat) => Partial<Record<MountPart, string>>;

/** Blanket and seat; (x, y) is the middle of the seat, `w` half the blanket's width. */
function saddle(pic: Pic, c: Coat, x: number, y: number, w: number, h: number): string {
  const at = (dx: number, dy: number) => `${n(x + dx * w)},${n(y + dy * h)}`;
  return (
    ink(
      `M${at(-0.78, 0.02)}Q${at(0, 0.2)} ${at(0.78, 0.02)}L${at(1, 0.86)}Q${at(0.5, 1.06)} ${at(0, 1.06)}Q${at(-0.5, 1.06)} ${at(-1, 0.86)}Z`,
      pic.lit(c.cloth, 0.14, 0.26),
      W,
    ) +
    line(`M${at(-0.9, 0.74)}Q${at(-0.45, 0.92)} ${at(0, 0.92)}Q${at(0.45, 0.92)} ${at(0.9, 0.74)}`, c.trim, 7) +
    [-0.7, -0.24, 0.24, 0.7]
      .map(
        (t) =>
          line(`M${at(t * 1.2, 0.95 - Math.abs(t) * 0.1)}v16`, INK, 11) +
          line(`M${at(t * 1.2, 0.95 - Math.abs(t) * 0.1)}v16`, c.trim, 5.5),
      )
      .join('') +
    bead(x, y + h * 0.52, w * 0.24, pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 4) +
    bead(x, y + h * 0.52, w * 0.11, C.jade2, 2.6) +
    ink(
      `M${at(-0.86, -0.12)}C${at(-0.84, -0.42)} ${at(-0.56, -0.36)} ${at(-0.4, -0.14)}Q${at(0, 0.04)} ${at(0.4, -0.14)}C${at(0.56, -0.4)} ${at(0.9, -0.42)} ${at(0.86, -0.1)}Q${at(0.7, 0.16)} ${at(0, 0.2)}Q${at(-0.7, 0.16)} ${at(-0.86, -0.12)}Z`,
      pic.lit('#9a5c3c', 0.25, 0.3),
      W,
    ) +
    line(`M${at(-0.62, 0)}Q${at(0, 0.18)} ${at(0.62, 0)}`, C.gold1, 4.5)
  );
}
/** A limb through points (x, y, half width). Its upper end has no line and fades in, so that it grows out of the body. */
function limb(
  pic: Pic,
  points: readonly (readonly [number, number, number])[],
  tone: string,
  foot: string,
  far: boolean,
): string {
  const smooth = (q: readonly (readonly [number, number])[]) =>
    q
      .slice(1)
      .map((b, i) => {
        const a = q[i]!;
        const before = q[i - 1] ?? a;
        const after = q[i + 2] ?? b;
        return `C${n(a[0] + (b[0] - before[0]) / 6)},${n(a[1] + (b[1] - before[1]) / 6)} ${n(b[0] - (after[0] - a[0]) / 6)},${n(b[1] - (after[1] - a[1]) / 6)} ${n(b[0])},${n(b[1])}`;
      })
      .join('');
  const l = points.map(([x, y, w]) => [x - w, y] as const);
  const r = points.map(([x, y, w]) => [x + w, y] as const).reverse();
  const d = `M${l[0]![0]},${l[0]![1]}${smooth(l)}L${r[0]![0]},${r[0]![1]}${smooth(r)}`;
  return (
    flat(d, pic.lin(far ? { 0: tone, 1: foot } : { 0: [tone, 0], 0.06: tone, 0.6: tone, 1: foot })) + line(d, INK, W)
  );
}
/** Slender leg with a hoof and a gold band; the last point is the ankle. */
function hoofed(pic: Pic, c: Coat, points: readonly (readonly [number, number, number])[], far = false): string {
  const tone = far ? dark(c.main, 0.26) : c.main;
  const x = points[points.length - 1]![0];
  const hoof = mix('#6a4a52', c.deep, 0.3);
  return (
    limb(pic, points, tone, mix(tone, c.deep, 0.55), far) +
    ink(
      `M${x - 18},598H${x + 18}L${x + 27},630Q${x + 28},640 ${x + 17},640H${x - 18}Q${x - 26},640 ${x - 24},630Z`,
      pic.lit(far ? dark(hoof, 0.2) : hoof, 0.3, 0.2),
      W,
    ) +
    line(`M${x - 16},597H${x + 16}`, INK, 13) +
    line(`M${x - 16},597H${x + 16}`, C.gold2, 6)
  );
}
/** Thick leg with a paw. */
function pawed(pic: Pic, c: Coat, x: number, y: number, foot: number, far = false): string {
  const tone = far ? dark(c.main, 0.26) : c.main;
  const d = `M${x - 50},${y}C${x - 54},${y + 70} ${foot - 42},560 ${foot - 42},600Q${foot - 44},640 ${foot - 20},640H${foot + 44}Q${foot + 64},640 ${foot + 60},616Q${foot + 56},594 ${foot + 36},590C${foot + 40},550 ${x + 50},${y + 80} ${x + 48},${y + 10}`;
  return (
    flat(
      d,
      pic.lin(
        far
          ? { 0: tone, 1: mix(tone, c.pale, 0.3) }
          : { 0: [tone, 0], 0.06: tone, 0.7: tone, 1: mix(tone, c.pale, 0.6) },
      ),
    ) +
    line(d, INK, W) +
    line(`M${foot + 12},637V618M${foot + 34},637V618`, c.deep, 4.6)
  );
}
/** The lashes point outwards, the light stays on the same side in both eyes. */
function eyes(left: number, right: number, y: number, tone: string, k = 1): string {
  const ball =
    oval(0, 1, 11.5, 13.5, '#fffdf8') +
    oval(1, 1.5, 9, 12, dark(tone, 0.55)) +
    oval(1, 6.5, 6, 6, tone) +
    dot(-2, -4.5, 3.8, '#fff') +
    dot(4, 7.5, 1.8, '#fff');
  const lash = flat(
    'M-15,1C-13,-13 -4,-17 4,-16C12,-15 16,-9 21,-12C19,-3 16,-1 13,0C12,-8 6,-11.5 0,-11C-7,-10.5 -11,-7 -15,1Z',
    INK,
  );
  const one = (x: number, way: number) =>
    group(ball + group(lash, `scale(${way} 1)`), `translate(${x} ${y}) scale(${k})`);
  return (left === right ? '' : one(left, -1)) + one(right, 1);
}
const jewel = (x: number, y: number, r: number, c: string): string =>
  bead(x, y, r, c, 3) + dot(x - r * 0.3, y - r * 0.35, r * 0.32, '#fff', 0.85);

const deer: Draw = (pic, c) => {
  const fur = pic.lin({ 0: light(c.main, 0.22), 0.5: c.main, 0.86: c.main, 1: mix(c.main, c.deep, 0.3) });
  const antler = 'M66,52C50,24 58,-2 46,-30M56,20C42,12 26,12 14,0M56,-6C66,-16 70,-30 68,-44';
  const torso =
    'M150,402C148,350 188,332 234,338C278,344 322,346 350,326C378,300 390,262 396,216L484,216C488,280 482,340 468,382C456,440 424,472 378,478C322,488 252,486 208,474C170,464 152,440 150,402Z';
  return {
    tail: ink('M158,384C126,356 100,364 92,392C108,392 110,406 100,420C128,430 154,420 168,400Z', c.pale, W),
    legsFar:
      hoofed(
        pic,
        c,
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
        c,
        [
          [430, 440, 24],
          [438, 500, 19],
          [438, 556, 15],
          [442, 600, 14],
        ],
        true,
      ),
    body:
      ink(torso, fur, W) +
      flat(
        'M402,474C442,456 462,420 471,376C480,340 484,300 484,262C456,290 442,330 440,372C438,418 420,452 402,474Z',
        c.pale,
        0.92,
      ) +
      flat('M214,474C260,486 322,486 372,478C334,458 254,456 214,474Z', c.pale, 0.8) +
      scatter('186 370 9, 216 358 7, 182 394 6, 210 388 6, 402 350 8, 420 312 6, 398 392 7, 420 420 6', (x, y, r) =>
        dot(x, y, r, '#fff6dc'),
      ) +
      line(torso, INK, W),
    saddle: saddle(pic, c, 294, 332, 68, 96),
    legsNear:
      hoofed(pic, c, [
        [198, 404, 48],
        [204, 450, 40],
        [206, 498, 23],
        [188, 546, 16],
        [192, 600, 15],
      ]) +
      hoofed(pic, c, [
        [384, 440, 34],
        [386, 480, 29],
        [382, 540, 17],
        [382, 600, 15],
      ]),
    head:
      line('M398,330Q440,356 486,326', INK, 19) +
      line('M398,330Q440,356 486,326', c.cloth, 10) +
      jewel(442, 352, 13, C.gold2) +
      group(
        both(
          line(antler, INK, 16) + line(antler, C.gold1, 8.5) + line('M62,46C50,20 57,-2 48,-24', '#fff6d6', 2.4, 0.8),
          100,
        ) +
          both(
            ink('M58,84C34,60 4,60 -14,78C2,106 34,116 58,108Z', pic.lit(c.main), 4) +
              flat('M48,92C32,77 14,74 -1,81C14,99 34,105 48,103Z', '#f6c3b4'),
            100,
          ) +
          ink(
            'M100,42C54,40 42,78 48,108C54,136 72,148 78,164C86,184 114,184 122,164C128,148 146,136 152,108C158,78 146,40 100,42Z',
            fur,
            4,
          ) +
          flat('M79,162C86,182 114,182 121,162C124,148 112,140 100,140C88,140 76,148 79,162Z', c.pale) +
          flat('M100,46C91,60 91,88 100,108C109,88 109,60 100,46Z', c.pale, 0.85) +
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

const tiger: Draw = (pic, c) => {
  const fur = pic.lin({ 0: light(c.main, 0.18), 0.6: c.main, 1: mix(c.main, c.pale, 0.3) });
  const stripe = (d: string) => flat(d, c.deep);
  const tail = 'M160,396C90,400 62,350 78,290C88,252 66,230 46,240';
  const torso =
    'M130,410C124,346 178,322 240,330C300,338 350,334 400,318C456,312 486,352 484,404C482,468 446,506 384,512C312,520 240,518 194,504C150,492 134,462 130,410Z';
  return {
    tail:
      line(tail, INK, 46) +
      line(tail, c.main, 35) +
      line('M121,382L125,389M88,360L96,354M75,326L85,323M80,290L90,291M81,262L89,265', c.deep, 10) +
      line('M66,239C58,234 52,236 46,240', c.deep, 35),
    legsFar: pawed(pic, c, 244, 440, 246, true) + pawed(pic, c, 434, 430, 436, true),
    body:
      ink(torso, fur, W) +
      flat('M200,505C250,517 320,518 382,511C426,506 456,484 470,452C424,474 260,484 200,505Z', c.pale) +
      stripe(
        'M150,360C170,370 178,390 178,412C162,400 148,386 143,372ZM196,333C204,352 206,366 202,382C190,366 184,350 184,334ZM384,324C392,344 392,362 386,378C374,360 370,344 370,329Z',
      ) +
      line(torso, INK, W),
    saddle: saddle(pic, c, 286, 334, 74, 106),
    legsNear:
      pawed(pic, c, 182, 428, 172) +
      stripe('M136,470Q162,476 180,494Q154,496 138,486ZM134,526Q158,532 174,546Q152,550 135,542Z') +
      pawed(pic, c, 394, 436, 380) +
      stripe('M348,486Q372,492 388,508Q364,512 348,502ZM342,540Q364,544 378,558Q358,562 341,554Z'),
    head:
      line('M402,400Q448,446 500,392', INK, 25) +
      line('M402,400Q448,446 500,392', c.cloth, 15) +
      line('M408,404Q448,440 494,397', c.trim, 3) +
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
            c.pale,
          ) +
          eyes(70, 130, 94, '#3f9a6c', 1.1) +
          flat('M87,112C94,107 106,107 113,112C110,122 105,125 100,125C95,125 90,122 87,112Z', '#c8505a') +
          line('M100,125V133M82,131Q90,142 100,134Q110,142 118,131', INK, 3) +
          flat('M86,136L90,147L95,138ZM114,136L110,147L105,138Z', '#fff') +
          both(line('M72,126L58,123M72,134L58,136', INK, 2.2, 0.7) + line('M56,74Q68,66 82,74', c.deep, 5.5), 100),
        'translate(314 152) scale(1.42)',
      ) +
      bead(452, 424, 17, pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 4.4) +
      line('M441,420H463M452,428V437', INK, 3.4),
  };
};

const crane: Draw = (pic, c) => {
  const white = pic.lin({ 0: '#ffffff', 0.6: c.main, 1: mix(c.main, c.mane, 0.18) });
  const shade = mix(c.main, c.mane, 0.14);
  const tipped = (at: number, tone: string) =>
    pic.lin({ 0: tone, [at]: tone, [at + 0.14]: c.mane, 1: dark(c.mane, 0.15) }, 0, 0, 1, 0);
  const leg = (hip: number, foot: number, far: boolean) => {
    const t = far ? '#b5604a' : '#e8835a';
    const d = `M${hip},480L${hip - 12},562L${foot},630`;
    const toes = `M${foot - 24},640L${foot},628L${foot + 44},638M${foot},628L${foot + 22},642`;
    return (
      line(d, INK, 24) + line(toes, INK, 19) + line(d, t, 13) + line(toes, t, 8.5) + bead(hip - 12, 562, 9, t, 4.4)
    );
  };
  const feather = (x: number, y: number, len: number, a: number, fill: string, w: number) =>
    group(
      ink(
        `M-6,${n(-w * 0.4)}C${n(len * 0.4)},${n(-w * 0.62)} ${n(len * 0.86)},${n(-w * 0.5)} ${n(len)},0C${n(len * 0.86)},${n(w * 0.56)} ${n(len * 0.4)},${n(w * 0.62)} -6,${n(w * 0.4)}Z`,
        fill,
        4.8,
      ),
      `translate(${n(x)} ${n(y)}) rotate(${n(a)})`,
    );
  // feathers trail from the edge that runs from the shoulder to the bend of the wing
  const wing = (tone: string, soft = false) => {
    const edge = (t: number) => [286 - t * 54 - Math.sin(t * 3.14) * 12, 392 - t * 196] as const;
    const row = (many: number, len: number, more: number, w: number, fill: (t: number) => string) =>
      times(many, (i) => {
        const t = i / (many - 1);
        const [x, y] = edge(t);
        return feather(x, y, len + t * more, 172 + t * 56, fill(t), w);
      });
    return (
      row(10, 160, 50, 40, (t) => (soft ? tone : tipped(0.62 - t * 0.14, tone))) +
      row(8, 104, 24, 38, () => tone) +
      row(8, 58, 4, 34, () => tone) +
      ink(
        'M300,408C268,372 226,290 218,196C216,180 234,178 240,194C254,258 286,322 322,366C330,390 318,412 300,408Z',
        tone,
        W,
      ) +
      line('M230,200C240,252 262,304 288,346', '#ffffff', 5, 0.8)
    );
  };
  const torso =
    'M172,420C176,366 236,334 300,338C352,340 386,330 400,290C412,250 388,222 392,180C396,150 420,130 450,134L474,170C452,172 446,186 452,214C464,254 470,300 454,348C438,424 392,484 312,490C232,496 170,470 172,420Z';
  return {
    tail:
      group(wing(shade, true), 'translate(84 -8) rotate(9 286 392)') +
      [
        [150, 150],
        [140, 156],
        [128, 150],
        [116, 132],
      ]
        .map(([a, len], i) =>
          feather(
            210 + i * 10,
            430,
            len!,
            a!,
            pic.lin({ 0: light(c.mane, 0.2), 1: dark(c.mane, 0.2) }, 0, 0, 1, 0),
            38,
          ),
        )
        .join(''),
    legsFar: leg(356, 366, true),
    body:
      ink(torso, white, W) +
      flat(
        'M402,286C412,250 388,222 392,180C395,156 410,140 434,135L472,168C452,172 446,186 452,214C457,232 461,250 462,268C444,284 420,290 402,286Z',
        c.mane,
        0.94,
      ) +
      line('M296,474Q376,458 418,384', '#ffffff', 7, 0.8) +
      line('M400,308Q434,326 466,306', INK, 18) +
      line('M400,308Q434,326 466,306', c.cloth, 9.5) +
      jewel(436, 326, 12, C.gold2) +
      line(torso, INK, W),
    saddle: saddle(pic, c, 322, 344, 60, 88),
    legsNear: leg(296, 292, false),
    wing: wing(c.main),
    head: group(
      ink('M96,64Q150,66 196,88Q146,98 98,96Z', pic.lin({ 0: '#fbdf94', 1: '#d98a3c' }), 4) +
        line('M102,82Q146,80 180,87', '#8a4a28', 2.6, 0.7) +
        ink('M40,78C36,44 60,24 86,32C110,38 116,62 110,86C104,108 78,118 58,110C46,104 42,94 40,78Z', white, 4) +
        ink('M45,54C46,24 78,12 101,34C107,42 107,48 104,53C86,43 64,43 45,54Z', '#e0523d', 3.6) +
        line('M60,34Q74,26 88,31', '#ffd2c2', 3, 0.9) +
        eyes(82, 82, 74, '#8a4a2e', 1.12) +
        oval(68, 97, 8, 4.5, '#f08a78', 0.55),
      'translate(338 26) scale(1.48)',
    ),
  };
};

const dragonHorse: Draw = (pic, c) => {
  const fur = pic.lin({ 0: light(c.main, 0.2), 0.55: c.main, 0.88: c.main, 1: mix(c.main, c.deep, 0.35) });
  const fire = pic.lin({ 0: light(c.mane, 0.5), 0.5: c.mane, 1: dark(c.mane, 0.25) });
  const scales = (x: number, y: number, cols: number, rows: number, s = 24) => {
    let d = '';
    for (let r = 0; r < rows; r++)
      for (let i = 0; i < cols - (r % 2); i++)
        d += `M${n(x + (i + (r % 2) * 0.5) * s)},${n(y + r * s * 0.62)}q${s / 2},${n(s * 0.72)} ${s},0`;
    return line(d, c.deep, 3.4, 0.5);
  };
  const horn = 'M72,42C58,22 62,-2 44,-24M60,6C46,4 36,-2 30,-12';
  const torso =
    'M150,412C148,356 190,338 238,344C284,350 326,352 354,330C382,304 394,262 398,216L490,216C494,284 488,346 474,390C462,450 428,484 382,490C324,500 252,498 208,486C168,474 152,450 150,412Z';
  return {
    tail:
      ink(
        'M166,372C110,346 62,374 64,430C66,468 36,478 22,512C56,512 78,500 88,480C86,514 66,530 66,564C104,546 126,510 124,468C122,436 146,420 176,414Z',
        fire,
        W,
      ) + line('M146,388C108,384 92,410 94,444M110,486C106,506 98,518 88,534', '#fff6c8', 4.4, 0.65),
    legsFar:
      hoofed(
        pic,
        c,
        [
          [258, 440, 36],
          [270, 506, 21],
          [254, 550, 16],
          [260, 600, 15],
        ],
        true,
      ) +
      hoofed(
        pic,
        c,
        [
          [430, 450, 26],
          [442, 506, 21],
          [444, 560, 16],
          [448, 600, 15],
        ],
        true,
      ),
    body:
      ink(
        'M352,354C322,348 300,318 302,282C316,296 326,298 334,292C314,268 312,236 328,208C336,226 346,232 354,230C346,204 354,176 378,158L452,190L430,350Z',
        fire,
        W,
      ) +
      line('M330,304Q340,322 360,330M344,244Q352,264 372,276', '#fff6c8', 4.4, 0.6) +
      ink(torso, fur, W) +
      flat(
        'M404,486C448,468 470,428 478,382C486,344 490,300 490,262C460,292 444,334 442,380C440,428 422,464 404,486Z',
        c.pale,
      ) +
      line(
        'M456,312Q472,320 487,312M448,342Q466,352 484,342M444,374Q460,384 478,374M440,406Q456,416 470,406M432,436Q446,446 458,438',
        dark(c.pale, 0.42),
        3.6,
        0.6,
      ) +
      scales(164, 364, 3, 4) +
      scales(396, 312, 2, 8, 22) +
      line(torso, INK, W),
    saddle: saddle(pic, c, 296, 340, 70, 100),
    legsNear:
      hoofed(pic, c, [
        [200, 414, 50],
        [206, 462, 42],
        [208, 508, 25],
        [190, 552, 18],
        [194, 600, 16],
      ]) +
      hoofed(pic, c, [
        [388, 450, 36],
        [390, 490, 31],
        [386, 546, 19],
        [386, 600, 16],
      ]),
    head:
      line('M400,340Q444,368 492,336', INK, 20) +
      line('M400,340Q444,368 492,336', c.cloth, 10.5) +
      jewel(446, 364, 13, C.gold2) +
      group(
        both(
          ink('M64,88C30,74 10,90 -10,78C-8,100 2,112 16,114C2,122 -6,132 -16,136C4,152 36,152 66,140Z', fire, 4.2) +
            line('M8,96Q26,98 40,104M6,132Q26,132 42,126', '#fff6c8', 3, 0.65),
          100,
        ) +
          both(
            line(horn, INK, 19) + line(horn, '#f3d88b', 10) + line('M68,36C58,18 60,2 50,-14', '#fffbe0', 2.6, 0.8),
            100,
          ) +
          both(
            ink('M54,72C36,48 14,46 2,56C10,76 30,92 52,94Z', fur, 4.2) +
              flat('M46,78C34,62 22,58 12,61C20,74 34,84 46,86Z', mix(c.pale, c.main, 0.3)),
            100,
          ) +
          ink(
            'M100,38C56,36 42,66 46,98C48,118 58,126 56,146C58,172 82,182 100,182C118,182 142,172 144,146C142,126 152,118 154,98C158,66 144,36 100,38Z',
            fur,
            4.2,
          ) +
          flat(
            'M58,150C60,172 84,180 100,180C116,180 140,172 142,150C128,160 114,158 100,158C86,158 72,160 58,150Z',
            c.pale,
          ) +
          ink(
            'M100,52C84,44 78,28 88,12C92,20 96,20 98,16C96,4 102,-8 114,-14C112,0 124,10 122,26C120,42 110,50 100,52Z',
            fire,
            3.8,
          ) +
          eyes(71, 129, 98, '#c0702c', 1.12) +
          both(
            flat('M47,86C57,70 78,68 93,82C80,78 64,80 53,93Z', c.mane) +
              ink('M76,138C70,130 78,124 88,128C94,132 94,140 88,142Z', mix(c.main, c.deep, 0.3), 3) +
              dot(83, 135, 2.6, INK),
            100,
          ) +
          line('M64,154Q84,166 100,160Q116,166 136,154', INK, 3.4) +
          flat('M75,160L79,172L87,163ZM125,160L121,172L113,163Z', '#fff') +
          both(line('M62,142C38,146 32,172 8,168', INK, 8) + line('M62,142C38,146 32,172 8,168', C.gold1, 3.8), 100),
        'translate(300 58) scale(1.44)',
      ),
  };
};

const KINDS: readonly Draw[] = [deer, tiger, crane, dragonHorse];
/** Coats by kind; every further run through the four kinds takes the next one. */
const COATS: readonly (readonly Coat[])[] = [
  [
    { main: '#e0a05c', deep: '#8a5034', pale: '#fdeed2', mane: '#8a5034', cloth: '#2f83a0', trim: '#fbdf94' },
    { main: '#f1ece2', deep: '#a9a3b8', pale: '#ffffff', mane: '#8f9cc0', cloth: '#b0453a', trim: '#fbdf94' },
    { main: '#8fb8d8', deep: '#4a6a9c', pale: '#eef6fb', mane: '#4a6a9c', cloth: '#7b54b4', trim: '#f2c6dc' },
  ],
  [
    { main: '#f0a040', deep: '#4a2f3f', pale: '#fff3dc', mane: '#4a2f3f', cloth: '#2d7a66', trim: '#fbdf94' },
    { main: '#eef0f4', deep: '#4a4f6c', pale: '#ffffff', mane: '#4a4f6c', cloth: '#b0453a', trim: '#fbdf94' },
    { main: '#6f6890', deep: '#2b2440', pale: '#cfc8e4', mane: '#2b2440', cloth: '#c98a2e', trim: '#fff0b0' },
  ],
  [
    { main: '#f3f1ee', deep: '#8d93a8', pale: '#ffffff', mane: '#36405e', cloth: '#b0453a', trim: '#fbdf94' },
    { main: '#fbe3e0', deep: '#c98a94', pale: '#ffffff', mane: '#a5525c', cloth: '#2f83a0', trim: '#fbdf94' },
    { main: '#dff0ea', deep: '#7fae9e', pale: '#ffffff', mane: '#1d5650', cloth: '#7b54b4', trim: '#f2c6dc' },
  ],
  [
    { main: '#5cc0a4', deep: '#1d5650', pale: '#fbeecb', mane: '#f08a3c', cloth: '#b0453a', trim: '#fbdf94' },
    { main: '#6fa8e0', deep: '#2a4a8c', pale: '#eef6fb', mane: '#e9f6ff', cloth: '#7b54b4', trim: '#fbdf94' },
    { main: '#d9604c', deep: '#75202a', pale: '#fff0cc', mane: '#fbc04a', cloth: '#214b67', trim: '#fbdf94' },
  ],
];

export function mountParts(name: string, pic: Pic): Partial<Record<MountPart, string>> {
  const k = numberOf(name);
  const i = k % KINDS.length;
  const coats = COATS[i]!;
  return KINDS[i]!(pic, coats[Math.floor(k / KINDS.length) % coats.length]!);
}
export function mount(name: string, w = 350, h = 350): string {
  const pic = new Pic();
  const parts = mountParts(name, pic);
  return pic.end(
    w,
    h,
    cloud(60, 634, 300, '#fffaf0', 0.92) +
      cloud(250, 628, 310, '#fffaf0', 0.92) +
      MOUNT_PARTS.map((k) => (parts[k] ? `<g id="${k}">${parts[k]}</g>` : '')).join('') +
      cloud(400, 656, 190, '#ffffff', 0.96) +
      cloud(70, 660, 170, '#ffffff', 0.96),
    '-20 -40 740 740',
  );
}
