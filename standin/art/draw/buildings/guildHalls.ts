/** The buildings of a guild, in the order of their numbers. */
import {
  BUILDING_INK,
  bead,
  both,
  C,
  dark,
  dot,
  flat,
  group,
  hangingCloth,
  ink,
  inTurn,
  light,
  line,
  oval,
  Pic,
  plate,
  times,
} from '../paint.ts';
import { object } from '../tile.ts';
import { bush, FOOT, flag, lantern, roof, shadow, terrace, wall, X } from './parts.ts';

/**
 * The picture is 20 wider than a building's own 240, which leaves 10 free on either side for eaves
 * and bushes.
 */
const WIDTH = 260;
/**
 * This includes the 30 of `ABOVE`, so 220 remain below y 0. Raise both by the same amount, or the
 * feet no longer stand 24 above the lower edge.
 */
const HEIGHT = 250;
/** How far buildings stand out above the usual box. */
const ABOVE = 30;

/**
 * Three layers round one centre, all scaled from `size`: at 40 the gold disc has radius 24.8, the
 * blue one 20, and the motif measures 28.8. The type of `motif` is read from the second parameter
 * of `object`, so it follows changes there but relies on that position. The buildings add their
 * sign last, because it has to lie over roofs and walls.
 */
const sign = (pic: Pic, motif: Parameters<typeof object>[1], y: number, size = 40): string =>
  bead(X, y, size * 0.62, pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 3) +
  bead(X, y, size * 0.5, C.azure4, 2, C.gold1) +
  object(pic, motif, X, y, size * 0.72, 14);

/** The great hall: two roofs, banners, a broad stair. */
const hall = (pic: Pic): string =>
  flag(pic, 14, 30, 150, C.azure2, 1) +
  flag(pic, 226, 30, 150, C.azure2, -1) +
  terrace(pic, 226, 28, FOOT - 28, 62) +
  wall(pic, X, 106, 180, 62, C.red3, 5) +
  roof(pic, X, 104, 226, 42, '#2f7f9c') +
  wall(pic, X, 38, 104, 30, C.red3, 3) +
  roof(pic, X, 34, 146, 38, '#2f7f9c') +
  sign(pic, 'flying-flag:gold', 84, 44);

/** War drums before a red camp. */
const battle = (pic: Pic): string =>
  flag(pic, 26, 38, 136, C.red2, 1) +
  flag(pic, 214, 38, 136, C.red2, -1) +
  terrace(pic, 204, 18) +
  wall(pic, X, 108, 160, 70, '#7a4634', 3) +
  roof(pic, X, 104, 206, 48, '#b8443c') +
  both(
    ink(`M22,${FOOT - 42}h34v38h-34z`, C.red2, 2.6) +
      oval(39, FOOT - 42, 18, 6, '#fbeed0') +
      line(`M23,${FOOT - 30}h32M23,${FOOT - 16}h32`, C.gold1, 2.2),
    X,
  ) +
  sign(pic, 'crossed-swords:steel', 76, 46);

/** The treasury, with a chest at its door. */
const pavilion = (pic: Pic): string =>
  terrace(pic, 196, 18) +
  wall(pic, X, 116, 150, 62, C.red3) +
  roof(pic, X, 112, 192, 36, '#c9913a') +
  wall(pic, X, 62, 88, 26, C.red3) +
  roof(pic, X, 58, 128, 32, '#c9913a') +
  object(pic, 'open-treasure-chest:gold', 58, FOOT - 14, 44, 16) +
  lantern(pic, 26, 124) +
  lantern(pic, 214, 124) +
  sign(pic, 'two-coins:gold', 94, 38);

/** A stele with the names of the strongest. */
const ranking = (pic: Pic): string =>
  terrace(pic, 190, 22) +
  terrace(pic, 140, 18, FOOT - 38, 0) +
  ink(`M82,${FOOT - 38}V70Q${X},48 158,70V${FOOT - 38}Z`, pic.lin({ 0: '#5b7f92', 1: '#33566a' }), BUILDING_INK) +
  line(
    times(4, (i) => `M98,${96 + i * 15}H142`),
    '#ffe9a6',
    3,
    0.85,
  ) +
  roof(pic, X, 66, 118, 30, '#3f9a8c', 0.5) +
  both(ink(`M36,${FOOT - 64}h14v42h-14zM32,${FOOT - 72}h22v9h-22z`, C.gold2, 2.4), X) +
  object(pic, 'trophy-cup:gold', X, 74, 34, 14);

/** An open floor for practice, with dummies and racks. */
const dojo = (pic: Pic): string =>
  terrace(pic, 214, 24, FOOT - 24, 52, '#d9b98a') +
  wall(pic, X, 102, 132, 70, '#4a6a58') +
  roof(pic, X, 98, 184, 44, '#4d8a6c') +
  both(
    line(`M30,${FOOT - 22}V${FOOT - 74}M14,${FOOT - 56}H46`, '#7a4a30', 7) +
      bead(30, FOOT - 78, 9, '#d99f62', 2.6) +
      ink(`M21,${FOOT - 62}h18v24h-18z`, '#e0ac6c', 2.4),
    X,
  ) +
  sign(pic, 'pointy-sword:steel', 72, 42);

/** A cave in a rock, where the beasts live. */
const den = (pic: Pic): string =>
  ink(
    `M22,${FOOT}C10,150 34,128 44,96C52,66 84,44 116,40C152,34 184,58 196,92C206,124 232,146 218,${FOOT}Z`,
    pic.lin({ 0: '#9fb9a6', 0.5: '#6b8f86', 1: '#44666a' }),
    BUILDING_INK,
  ) +
  line('M60,110C76,96 84,80 108,70M150,62C170,78 178,96 190,112M44,154C54,148 58,140 62,130', '#d8e8d0', 3.4, 0.6) +
  ink(`M76,${FOOT}V146C76,112 98,96 ${X},96C142,96 164,112 164,146V${FOOT}Z`, '#22303f', BUILDING_INK) +
  dot(102, 142, 7, '#ffd34d') +
  dot(138, 142, 7, '#ffd34d') +
  dot(103, 142, 3, '#22303f') +
  dot(137, 142, 3, '#22303f') +
  both(ink(`M58,${FOOT - 70}h13v70h-13zM54,${FOOT - 78}h21v9h-21z`, C.red3, 2.6), X) +
  ink(`M46,${FOOT - 92}Q${X},${FOOT - 112} 194,${FOOT - 92}l-5,13Q${X},${FOOT - 98} 51,${FOOT - 79}Z`, C.red2, 2.8) +
  object(pic, 'paw-print:gold', X, 62, 30, 14);

/** An office with scrolls, where errands are given out. */
const office = (pic: Pic): string =>
  terrace(pic, 196, 18) +
  wall(pic, X, 112, 152, 66, C.red3) +
  roof(pic, X, 108, 200, 46, '#6c7fb4') +
  ink(`M178,${FOOT - 66}h44v42h-44zM196,${FOOT - 24}h8v24h-8z`, '#d99f62', 2.6) +
  flat(`M184,${FOOT - 60}h14v16h-14zM202,${FOOT - 58}h14v20h-14zM186,${FOOT - 40}h12v10h-12z`, '#fbf3dc') +
  lantern(pic, 32, 122) +
  sign(pic, 'scroll-unfurled:paper', 78, 44);

/** A ring of stones round a burning pit, before the demon's gate. */
const trial = (pic: Pic): string =>
  dot(X, 112, 74, pic.rad({ 0: ['#ff9a4a', 0.85], 0.6: ['#e0523d', 0.5], 1: ['#e0523d', 0] })) +
  terrace(pic, 206, 26, FOOT - 26, 50, '#a99aa0') +
  ink(
    `M52,${FOOT - 26}V84Q52,36 ${X},36Q188,36 188,84V${FOOT - 26}Z`,
    pic.lin({ 0: '#6b5568', 1: '#3d3048' }),
    BUILDING_INK,
  ) +
  ink(
    `M76,${FOOT - 26}V100Q76,62 ${X},62Q164,62 164,100V${FOOT - 26}Z`,
    pic.lin({ 0: '#b03030', 0.6: '#f08a3a', 1: '#ffe08a' }),
    2.6,
  ) +
  both(ink('M60,60C34,52 28,30 34,12C44,28 58,34 78,38Z', '#efe4cc', 2.8), X) +
  object(pic, 'dragon-head:gold', X, 122, 62, 18);

/** The gate through which one leaves. */
const gate = (pic: Pic): string =>
  terrace(pic, 210, 14, FOOT - 14, 74) +
  both(ink(`M40,80h20v${FOOT - 94}h-20z`, pic.lin({ 0: C.red2, 1: C.red3 }), BUILDING_INK), X) +
  both(ink(`M86,92h14v${FOOT - 106}h-14z`, pic.lin({ 0: C.red2, 1: C.red3 }), BUILDING_INK), X) +
  ink('M30,86H210V108H30Z', C.azure3, 2.6) +
  line('M38,97H202', C.gold1, 2.4) +
  roof(pic, X, 78, 212, 40, '#2f7f9c') +
  ink(plate(92, 84, 56, 28, 4), C.gold2, 2.6) +
  flat('M100,92H140V104H100Z', '#5e3324');

/**
 * The position decides the number: 1 is `hall`, 6 is `den`, 9 is `gate`. A new building goes at
 * the end, since an insertion would give every later number another picture.
 */
const HALLS = [hall, battle, pavilion, ranking, dojo, den, office, trial, gate];

/** 260 x 250, the feet 24 above the lower edge. */
export function guildHall(number: number): string {
  // One `Pic` serves the whole call. Shadow, building and bushes take their fills from it, and the
  // same object has to close the drawing.
  const pic = new Pic();
  // Painted from back to front: the shadow lies under the terrace, and the bushes come last so
  // that they overlap the building's lower corners. The shadow has one width for all nine
  // buildings; 206 gives a half width of 121, so it reaches from x -1 to 241 and stays inside the
  // frame.
  const body =
    shadow(pic, 206) +
    inTurn(HALLS, number - 1)(pic) +
    bush(pic, 14, FOOT + 3, 0.8) +
    bush(pic, 228, FOOT + 4, 0.7, '#5aa67c');
  // The view starts at -10, -30 and covers 260 x 250, so x runs from -10 to 250 and y from -30 to
  // 220. That puts the middle line, x 120, in the centre of the picture and the foot line, y 196,
  // 24 above its lower edge. The upper roof of `hall` needs the space above: its ridge lies at y
  // -4 and its gilded ends rise to about -19.
  return pic.end(WIDTH, HEIGHT, body, `-10 ${-ABOVE} ${WIDTH} ${HEIGHT}`);
}

/**
 * The order is the meaning of a badge's colour number: 1 is '#2f7fa0' and 4 is '#b83a34'. Sorting
 * the list would recolour badges that exist already.
 */
const COLOURS = ['#2f7fa0', '#2d8a6c', '#c0862a', '#b83a34'];

/** A guild's badge: a pennant with a clasp, in one of four colours. The mark is written over it. */
export function guildBadge(colour: number): string {
  // The badge has its own coordinates, 120 x 134 with the middle at x 60; the constants for the
  // buildings do not apply here.
  const pic = new Pic();
  // Colours are counted from 1, the list from 0.
  const tone = inTurn(COLOURS, colour - 1);
  // Lighter and darker shades come from the one tone, so a new colour needs just one entry in
  // `COLOURS`.
  const cloth = pic.lin({ 0: light(tone, 0.28), 0.5: tone, 1: dark(tone, 0.34) });
  // The same cloth is drawn three times, shrinking from 92 to 74 to 58: a gold border, the
  // coloured field and a thin gold line inside it. The bar has to come after them, because it
  // covers their upper edge from y 10 to 27. One bead at x 12 is mirrored about 60 to give the
  // other at 108, and the small lozenge marks the middle.
  const body =
    ink(hangingCloth(60, 22, 92, 74, 30), pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 }), 4) +
    ink(hangingCloth(60, 28, 74, 63, 24), cloth, 2.6) +
    line(hangingCloth(60, 36, 58, 50, 19), C.gold1, 2, 0.7) +
    ink(plate(6, 10, 108, 17, 7), pic.lin({ 0: C.gold0, 1: C.gold3 }), 3.4) +
    both(bead(12, 18, 8, C.red2, 2.8), 60) +
    group(ink('M0,-9L8,0L0,9L-8,0Z', light(tone, 0.5), 2.2), 'translate(60 18)');
  return pic.end(120, 134, body);
}
