/** The buildings of the city. */

import {
  BUILDING_INK,
  bead,
  both,
  C,
  dark,
  dot,
  flat,
  group,
  INK,
  ink,
  inTurn,
  line,
  loop,
  oval,
  type Pic,
  times,
} from '../paint.ts';
import { object } from '../tile.ts';
import { FOOT, flag, lantern, roof, terrace, wall, X } from './parts.ts';

/** Three stone rings, great seal, banners. */
export const altar = (pic: Pic): string =>
  flag(pic, 34, 42, 130, C.red2, 1) +
  flag(pic, 206, 42, 130, C.red2, -1) +
  terrace(pic, 206, 26, FOOT - 26, 0) +
  terrace(pic, 166, 24, FOOT - 48, 0) +
  terrace(pic, 124, 22, FOOT - 68, 0) +
  ink(`M98,${FOOT - 68}h44l14,74h-72Z`, '#f1eddb', 2.6) +
  line(
    [0, 1, 2, 3, 4, 5].map((i) => `M${97 - i * 2.2},${FOOT - 57 + i * 11}h${46 + i * 4.4}`).join(''),
    '#9a9a88',
    1.8,
    0.8,
  ) +
  both(
    ink(`M58,${FOOT - 92}h16v26h-16zM54,${FOOT - 98}h24v8h-24z`, C.gold2, 2.4) +
      ink(
        `M66,${FOOT - 122}C76,${FOOT - 112} 74,${FOOT - 102} 66,${FOOT - 98}C58,${FOOT - 102} 56,${FOOT - 110} 66,${FOOT - 122}Z`,
        '#f9a13a',
        2.2,
      ),
    X,
  ) +
  dot(X, 78, 44, pic.rad({ 0: ['#fff6c8', 0.9], 0.6: ['#ffe08a', 0.5], 1: ['#ffe08a', 0] })) +
  bead(X, 78, 31, pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 3) +
  bead(X, 78, 23, C.red3, 2, C.gold1) +
  object(pic, 'dragon-head:gold', X, 78, 32, 16) +
  ink(`M104,${FOOT - 86}h32l5,18h-42z`, C.gold2, 2.6);

/** Striped awning, sign, jars. */
export const shop = (pic: Pic): string =>
  terrace(pic, 196, 18) +
  wall(pic, X, 118, 156, 62) +
  roof(pic, X, 112, 194, 40, '#3f9a8c') +
  wall(pic, X, 58, 78, 22, C.red3, 2) +
  roof(pic, X, 52, 116, 32, '#3f9a8c') +
  ink(
    'M50,128H190L198,152Q189,160 180,152Q171,160 162,152Q153,160 144,152Q135,160 126,152Q117,160 108,152Q99,160 90,152Q81,160 72,152Q63,160 54,152Q46,158 42,152Z',
    '#fbeed0',
    2.4,
  ) +
  flat(
    'M66,129H84L80,151L63,153ZM102,129H120L120,151H99ZM138,129H156L160,151L138,153ZM172,129H188L195,151L178,152Z',
    C.red2,
    0.95,
  ) +
  group(
    bead(0, 0, 15, pic.lin({ 0: C.gold0, 1: C.gold3 }), 2.6) + ink('M-5,-5H5V5H-5Z', '#5e3324', 1.8),
    'translate(120 98)',
  ) +
  ink('M38,178h22l-3,18h-16zM182,172h24l-4,24h-16z', '#5aa8c4', 2.4) +
  ink('M62,182h16v14h-16z', '#c98f52', 2.4) +
  lantern(pic, 30, 126) +
  lantern(pic, 210, 126);

/** Open stage, drums, crossed swords. */
export const arena = (pic: Pic): string =>
  flag(pic, 30, 60, 116, C.azure2, 1) +
  flag(pic, 210, 60, 116, C.red2, -1) +
  roof(pic, X, 76, 172, 44, '#c8574a') +
  ink('M52,84H188V98H52Z', C.azure3, 2.4) +
  line('M58,91H182', C.gold1, 2.2) +
  flat('M58,98H182V152H58Z', '#4a2f3f') +
  flat('M74,152L104,100H136L166,152Z', '#ffd98a', 0.28) +
  both(ink('M50,84h11v72h-11z', C.red3, 2.4), X) +
  object(pic, 'crossed-swords:steel', X, 124, 50, 22) +
  ink(
    `M28,150H212L222,${FOOT}H18Z`,
    pic.lin({ 0: '#e0ac6c', 0.35: '#c58a4c', 0.36: '#8f5a38', 1: '#6e422e' }),
    BUILDING_INK,
  ) +
  line(`M26,166H214`, '#f7d49a', 2.4, 0.8) +
  line([56, 88, 152, 184].map((x) => `M${x},170V${FOOT - 3}`).join(''), '#4f2f26', 2, 0.6) +
  ink(`M100,164h40l6,${FOOT - 160}h-52z`, '#d99f62', 2.4) +
  line(`M98,174h44M97,184h46`, '#7a4a30', 1.8, 0.7) +
  both(
    group(
      `${ink('M-17,-13H17V13H-17Z', C.red2, 2.6)}<ellipse cx="0" cy="-13" rx="17" ry="5" fill="#fbeed0" stroke="${INK}" stroke-width="2.4"/>${line('M-16,-4H16', C.gold1, 2)}`,
      'translate(40 146)',
    ),
    X,
  );

/** Dark roof, chimney, fire. */
export const forge = (pic: Pic): string =>
  group(
    dot(0, 0, 13, '#e8ecee', 0.75) + dot(12, -16, 10, '#e8ecee', 0.6) + dot(2, -30, 7, '#e8ecee', 0.45),
    'translate(176 34)',
  ) +
  ink('M160,48h30v70h-30z', pic.lin({ 0: '#b9a79a', 1: '#7d6a66' }), BUILDING_INK) +
  ink('M156,42h38v12h-38z', '#8d7a74', 2.6) +
  line('M164,70h10M178,84h10M164,98h10', '#5c4a4c', 2, 0.6) +
  terrace(pic, 200, 18, FOOT - 18, 0, '#c9c3b8') +
  wall(pic, X, 108, 168, 72, '#7a4634', 1) +
  ink('M70,180V140Q70,116 96,116H144Q170,116 170,140V180Z', '#4a3038', BUILDING_INK) +
  ink(
    'M80,180V146Q80,126 100,126H140Q160,126 160,146V180Z',
    pic.rad({ 0: '#fff6b0', 0.45: '#fbab3f', 1: '#d8402f' }, 0.5, 0.8, 0.7),
    2.4,
  ) +
  ink('M120,134C138,152 134,168 120,178C106,168 104,156 112,148C114,154 118,152 120,134Z', '#fff0a0', 2) +
  roof(pic, X, 102, 206, 48, '#56627c') +
  object(pic, 'anvil:steel', 50, 176, 46, 30) +
  object(pic, 'flat-hammer:steel:wood:bl', X, 74, 34, 30);

/**
 * Each row holds two neighbouring shades, and both the tower in the city and the close view of a
 * storey read it. The city's tower uses both shades, the close view just the first. Row 0 belongs
 * to building 5 and to `storey(1)`, row 1 to building 13 and to `storey(2)`, so reordering the
 * rows or the shades changes both pictures together. `as const` keeps the pairs as tuples, so the
 * first shade is known to exist.
 */
export const TOWER_ROOFS = [
  ['#2f7fa0', '#3a8fae'],
  ['#3f9a6c', '#4faa7a'],
  ['#c8574a', '#d66a58'],
  ['#7f68b8', '#8f79c6'],
  ['#c9953c', '#d8a84e'],
  ['#4a4266', '#5a5178'],
] as const;

/** Five storeys and a spire; every run through the buildings gives its roofs another colour. */
export function tower(pic: Pic, run: number): string {
  // `run` counts from 0: buildings 1 to 8 are run 0 and 9 to 16 run 1, so building 13 gets the
  // green row.
  const roofs = inTurn(TOWER_ROOFS, run);
  // Here `i` counts from the ground, 0 for the lowest storey and 4 for the highest.
  const storey = (i: number) => {
    // Every storey is 17 narrower and stands 36 higher than the one below. The widths are 104, 87,
    // 70, 53 and 36, the feet 178, 142, 106, 70 and 34. The first foot, 178, is the upper edge of
    // the terrace, `FOOT - 18`, written as a plain number: if the terrace changes its height, this
    // has to change too.
    const [width, foot] = [104 - i * 17, 178 - i * 36];
    // The wall begins 22 above the foot but is 23 high, so it reaches 1 past the foot and leaves
    // no gap. Three bays fit just in the two lowest storeys. A window is its bay less 16: the
    // walls of 86 and 69 leave about 12.7 and 7, while the third wall, 52 wide, would leave 1.3
    // and the fourth less than nothing. From there on, one bay holds the door alone.
    const below = wall(pic, X, foot - 22, width - 18, 23, C.red3, i < 2 ? 3 : 1);
    // The eaves are 40 wider than the wall, 20 on either side, and lie 2 above its top, so the
    // roof, painted after the wall, hides the wall's upper edge. The two shades take turns from
    // storey to storey. The ridge of 0.62 is broader than the usual 0.46, which gives the next
    // storey something to stand on.
    return below + roof(pic, X, foot - 24, width + 22, 17, inTurn(roofs, i), 0.62);
  };
  // The pole is drawn twice, 7 wide in ink and 3.4 in gold, which leaves an ink edge of 1.8 on
  // both sides. It ends at y -12, where the ridge cap of the top roof begins. The bead reaches up
  // to about -44, just inside the extra 50 that the tower is given in the list of buildings; a
  // sixth storey would need 36 more.
  const spire = line('M120,-34V-12', INK, 7) + line('M120,-34V-12', C.gold2, 3.4) + bead(120, -36, 6.5, '#8fe6d0', 2.4);
  // The storeys are painted from the top down, `4 - i`, so that each roof covers the foot of the
  // wall above it. The second wall ends at y 143, while the ridge of the first roof is already at
  // 137; in the other order that wall would stand in front of the ridge.
  return terrace(pic, 150, 18, FOOT - 18, 34) + times(5, (i) => storey(4 - i)) + spire;
}

/** Moon gate, incense burner, violet roof. */
export const shrine = (pic: Pic): string =>
  terrace(pic, 204, 20) +
  wall(pic, X, 108, 160, 70, '#5a4a86', 1) +
  bead(X, 146, 32, pic.rad({ 0: '#fff8dc', 0.6: '#b9a5ee', 1: '#54438c' }), 3) +
  loop(X, 146, 35.5, C.gold1, 3) +
  object(pic, 'lotus:pink', X, 150, 36, 22) +
  both(ink('M50,128h20v26h-20z', '#ffe2a0', 2) + line('M60,128v26M50,141h20', '#5a4a86', 1.8), X) +
  roof(pic, X, 102, 200, 46, '#7f68b8') +
  roof(pic, X, 54, 96, 26, '#7f68b8') +
  both(
    ink(`M26,${FOOT - 30}h18l-3,26h-12zM22,${FOOT - 36}h26v8h-26z`, C.gold2, 2.4) +
      line(`M35,${FOOT - 38}c-6,-8 6,-12 0,-22`, '#efe9ff', 3, 0.8),
    X,
  );

/** Five elements round a portal. */
export const portal = (pic: Pic): string =>
  terrace(pic, 200, 22, FOOT - 22, 50, '#c8d6d4') +
  terrace(pic, 150, 18, FOOT - 38, 0, '#c8d6d4') +
  oval(X, FOOT - 36, 58, 9, '#bff3ea', 0.8) +
  loop(X, 94, 62, INK, 21) +
  loop(X, 94, 62, pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 15) +
  bead(X, 94, 53, pic.rad({ 0: '#ffffff', 0.35: '#a9f0e4', 0.75: '#3a9ab8', 1: '#24577e' }), 2.6) +
  line('M92,94C92,66 148,66 148,94C148,116 108,116 108,96C108,84 132,82 132,95', '#fff', 4, 0.75) +
  [
    ['#62c79d', 0],
    ['#e5553f', 72],
    ['#e0b060', 144],
    ['#e4ebf2', 216],
    ['#56b2de', 288],
  ]
    .map(([c, a]) => {
      // The list mixes strings and numbers, so both values have the type `string | number` and
      // need `Number` and `String`. The angle is given in degrees, and `Math.sin` wants radians.
      const r = (Number(a) * Math.PI) / 180;
      // Angle 0 is at the top and the angles grow clockwise: sine gives x, and cosine is
      // subtracted because y grows downwards. Angle 0 lands on 120,32, and 72 on about 179,75. The
      // 62 is the radius of the gold ring round 120,94, so the beads sit on the middle of its
      // band; change both together. With radius 14 they stick out over the band, yet neighbours,
      // about 73 apart, do not touch.
      return bead(
        X + Math.sin(r) * 62,
        94 - Math.cos(r) * 62,
        14,
        pic.rad({ 0: '#ffffff', 0.5: String(c), 1: dark(String(c), 0.35) }, 0.4, 0.35, 0.7),
        2.8,
      );
    })
    .join('');

/** Wagon with a tent. */
export const merchant = (pic: Pic): string =>
  line('M196,150L226,168', INK, 10) +
  line('M196,150L226,168', '#a4653a', 5) +
  ink('M46,126H194V172H46Z', pic.lin({ 0: '#d99f62', 1: '#8a5434' }), BUILDING_INK) +
  line('M50,142H190M50,157H190', '#6a3e2a', 2, 0.6) +
  line('M50,130H190', C.gold1, 2.4) +
  ink('M48,128V92H192V128Z', '#5c3546', 2.6) +
  object(pic, 'covered-jar:jade', 84, 112, 32, 26) +
  object(pic, 'tied-scroll:paper', 120, 112, 32, 26) +
  object(pic, 'round-potion:violet', 156, 112, 32, 26) +
  both(ink('M45,84h9v44h-9z', '#a4653a', 2.2), X) +
  ink(
    'M120,24C152,46 180,60 210,66Q214,84 204,92Q192,84 182,92Q170,84 158,92Q146,84 133,92Q120,84 107,92Q94,84 82,92Q70,84 58,92Q48,84 36,92Q26,84 30,66C60,60 88,46 120,24Z',
    pic.lin({ 0: '#ffe29a', 1: '#e59a3c' }),
    BUILDING_INK,
  ) +
  flat(
    'M120,27C108,48 100,70 96,86L82,90Q76,87 72,86C84,66 104,46 120,27ZM120,27C132,48 140,70 144,86L158,90Q164,87 168,86C156,66 136,46 120,27Z',
    C.red2,
    0.9,
  ) +
  ink('M120,8l6,16h-12z', C.gold2, 2.2) +
  both(
    bead(76, 176, 20, '#c98f52', 3) +
      bead(76, 176, 12, '#8a5434', 2) +
      line('M76,158V194M58,176H94M63,163L89,189M89,163L63,189', '#5c3524', 2.4) +
      bead(76, 176, 4.5, C.gold2, 2),
    X,
  ) +
  lantern(pic, 30, 112) +
  lantern(pic, 210, 112) +
  ink('M12,176h30v20h-30z', '#c98f52', 2.6) +
  line('M12,186h30M27,176v20', '#6a3e2a', 2);
