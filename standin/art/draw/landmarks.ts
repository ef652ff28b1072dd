/** Landmarks outside the city, as large as its buildings: 260 x 220, with their feet 24 above the lower edge. */
import { FOOT, roof, shadow, wall, X } from './buildings/parts.ts';
import {
  both,
  C,
  dark,
  dot,
  flat,
  glow,
  group,
  BUILDING_INK as INK,
  ink,
  inTurn,
  light,
  line,
  oval,
  Pic,
  plate,
  times,
} from './paint.ts';

/**
 * Expects a body drawn for one side of X; parts that are symmetrical already stay outside it.
 */
const mirror = (body: string): string => both(body, X);
/**
 * A patch of light has to come before the things that stand in front of it, otherwise it washes
 * over their ink.
 */
const lit = (pic: Pic, x: number, y: number, r: number, tone: string): string => dot(x, y, r, glow(pic, tone));

/** The ground on which all of them stand. */
const mound = (pic: Pic, tone: string, w = 190): string =>
  shadow(pic, w) +
  ink(
    `M${X - w / 2},${FOOT - 8}C${X - w * 0.4},${FOOT - 34} ${X - w * 0.2},${FOOT - 38} ${X},${FOOT - 38}C${X + w * 0.2},${FOOT - 38} ${X + w * 0.4},${FOOT - 34} ${X + w / 2},${FOOT - 8}C${X + w * 0.3},${FOOT + 8} ${X - w * 0.3},${FOOT + 8} ${X - w / 2},${FOOT - 8}Z`,
    pic.lit(tone, 0.35, 0.3),
    INK,
  );
/**
 * Brings its own mound, so a design calls either this or mound, and does so before what stands on
 * the water.
 */
const water = (pic: Pic, tone: string): string =>
  mound(pic, tone) +
  line(`M52,${FOOT - 14}q10,-8 20,0M150,${FOOT - 18}q10,-8 20,0M96,${FOOT - 4}q10,-8 20,0`, '#ffffff', 3, 0.7);
/** A peak by its foot, width and height. */
const peak = (pic: Pic, x: number, w: number, h: number, tone: string, foot = FOOT - 22): string =>
  ink(
    `M${x - w / 2},${foot}L${x - w * 0.3},${foot - h * 0.5}L${x - w * 0.16},${foot - h * 0.56}L${x},${foot - h}L${x + w * 0.2},${foot - h * 0.62}L${x + w * 0.32},${foot - h * 0.5}L${x + w / 2},${foot}Z`,
    pic.lit(tone, 0.3, 0.35),
    INK,
  ) +
  flat(
    `M${x},${foot - h}L${x + w * 0.2},${foot - h * 0.62}L${x + w * 0.32},${foot - h * 0.5}L${x + w * 0.1},${foot - h * 0.3}Z`,
    light(tone, 0.5),
    0.5,
  );
/**
 * The outline is divided by k because the group scales it again; large and small clouds thus keep
 * the same line width.
 */
const cloud = (x: number, y: number, k: number, tone = '#ffffff'): string =>
  group(
    ink('M-34,8C-46,8 -46,-10 -32,-10C-30,-26 -6,-28 0,-16C10,-28 32,-20 30,-6C44,-6 44,8 32,8Z', tone, INK / k),
    `translate(${x} ${y}) scale(${k})`,
  );
/**
 * The foot stays at x while the shoulders and the tip shift by lean, so a negative value tilts the
 * crystal to the left. Its width follows from h: at h = 74 the foot is about 24 wide.
 */
const crystal = (pic: Pic, x: number, h: number, tone: string, lean = 0): string =>
  ink(
    `M${x - h * 0.16},${FOOT - 24}L${x - h * 0.2 + lean},${FOOT - 24 - h * 0.7}L${x + lean},${FOOT - 24 - h}L${x + h * 0.2 + lean},${FOOT - 24 - h * 0.66}L${x + h * 0.16},${FOOT - 24}Z`,
    pic.lin({ 0: '#ffffff', 0.5: tone, 1: dark(tone) }),
    INK,
  ) + line(`M${x + lean},${FOOT - 24 - h}V${FOOT - 28}`, '#ffffff', 2, 0.6);

/**
 * Nine leaves are laid over arch and tendrils. Those with an index divisible by 3, which are 0, 3
 * and 6, become pink blossoms instead.
 */
const vines = (pic: Pic): string =>
  mound(pic, '#7dbb7a') +
  ink(
    `M52,${FOOT - 24}V104C52,52 84,34 ${X},34C156,34 188,52 188,104V${FOOT - 24}H158V108C158,80 144,66 ${X},66C96,66 82,80 82,108V${FOOT - 24}Z`,
    pic.lit('#a9b59a'),
    INK,
  ) +
  line(
    'M60,60C70,96 58,130 66,166M180,60C170,100 184,130 174,164M92,44C100,66 98,80 104,96M148,44C142,64 146,82 138,98',
    '#3f8f5c',
    7,
  ) +
  [
    [62, 92],
    [66, 136],
    [176, 96],
    [178, 140],
    [102, 90],
    [140, 92],
    [74, 58],
    [166, 58],
    [120, 38],
  ]
    .map(([x, y], i) => ink(`M${x},${y}q-14,-4 -12,-16q14,0 12,16Z`, i % 3 ? '#86c252' : '#f2a9b4', 2))
    .join('');
/**
 * The side peaks come first so that the high one stands before them. The glow lies between rock
 * and gate, which makes the light seem to come out of the opening.
 */
const iron = (pic: Pic): string =>
  mound(pic, '#6d7488') +
  peak(pic, 66, 96, 92, '#59617c') +
  peak(pic, 178, 92, 82, '#59617c') +
  peak(pic, X, 124, 144, '#49506c') +
  lit(pic, X, 138, 46, '#ff9a3a') +
  ink(`M98,${FOOT - 22}V146C98,124 142,124 142,146V${FOOT - 22}Z`, pic.lin({ 0: '#ffcf6a', 1: '#e0523d' }), INK) +
  line('M72,112l10,14M164,108l-8,16M118,64l4,22', '#b9c9d8', 4, 0.8);
/**
 * Hull and cabin follow the water and so lie in front of it. The cabin runs from 84 to 150, and
 * the roof is centred on 117, the middle of the cabin and not of the picture.
 */
const ferry = (pic: Pic): string =>
  lit(pic, X, 96, 92, '#ffc46a') +
  ink(`M62,120A58,58 0 0 1 178,120Z`, pic.lin({ 0: '#ffe7a6', 1: '#f58f70' }), INK) +
  water(pic, '#e0a07c') +
  ink('M48,140H192C186,164 172,174 160,174H80C68,174 54,164 48,140Z', pic.lit('#a5653c'), INK) +
  ink('M84,140V112H150V140Z', pic.lit('#f3e3bf'), INK) +
  roof(pic, 117, 112, 92, 26, C.red2) +
  line('M182,150L206,60', '#70402a', 6);
/**
 * The cloud's underside is at 66 + 8 * 1.9 = 81.2 and the highest streaks begin at 92, so moving
 * or enlarging the cloud means moving the rain.
 */
const rain = (pic: Pic): string =>
  water(pic, '#7fb4b0') +
  line('M82,92l-8,26M112,96l-8,26M142,92l-8,26M168,96l-8,26M96,132l-6,18M152,130l-6,18', '#5fa9cf', 5) +
  cloud(X, 66, 1.9, '#dfe9f2') +
  ink('M60,160C60,146 108,146 108,160C108,172 60,172 60,160Z', '#4da585', INK) +
  ink('M140,168C140,152 196,152 196,168C196,182 140,182 140,168Z', '#5fb08c', INK) +
  ink('M168,154C152,146 156,128 168,120C180,128 184,146 168,154Z', '#f59ab4', INK);
const fire = (pic: Pic): string => {
  // The foot of the flame is at the origin and its tip 96 above, so burning() places it by its
  // foot.
  const flame = 'M0,0C-34,-12 -24,-46 -14,-58C-10,-44 -4,-42 0,-50C4,-66 -2,-80 4,-96C30,-74 34,-22 0,0Z';
  // Unlike in cloud, the outline is scaled along with the shape, so small flames have thinner
  // lines. The pale core is the same path at half size, shifted slightly to sit inside.
  const burning = (x: number, y: number, k: number) =>
    group(
      ink(flame, pic.lin({ 0: '#f9a13a', 1: '#d8402f' }), INK) +
        group(flat(flame, '#ffe07a'), 'translate(2 -4) scale(.5)'),
      `translate(${x} ${y}) scale(${k})`,
    );
  // The great flame is painted before the two small ones, which stand in front of it. At 1.34 its
  // tip is about 129 above its foot, near y = 43.
  return (
    lit(pic, X, 110, 100, '#ff9a3a') +
    peak(pic, 62, 84, 66, '#7a4a4c') +
    peak(pic, 180, 84, 74, '#7a4a4c') +
    mound(pic, '#9a5a4c') +
    line(`M58,${FOOT - 12}q30,-14 60,0t60,-4`, '#ffb14a', 5) +
    burning(X, 172, 1.34) +
    burning(70, 180, 0.7) +
    burning(172, 182, 0.78)
  );
};
/**
 * Here the peak comes before the mound, so the ground covers its foot. The crystals lean away from
 * the middle, and the outer ones are smaller.
 */
const ice = (pic: Pic): string =>
  lit(pic, X, 120, 100, '#a5e4f7') +
  peak(pic, X, 200, 150, '#8fb4d6') +
  mound(pic, '#cfe3f0') +
  ink(`M88,${FOOT - 24}V136C88,96 152,96 152,136V${FOOT - 24}Z`, pic.lin({ 0: '#28649c', 1: '#8fdcf2' }), INK) +
  crystal(pic, 62, 74, '#6cc4ea', -8) +
  crystal(pic, 180, 84, '#6cc4ea', 8) +
  crystal(pic, 42, 42, '#a58ae4', -6) +
  crystal(pic, 202, 46, '#a58ae4', 6);
/**
 * The two brown heads sit on the tallest reed of each side, at x = 48 and 194; subtracting 6
 * centres their width of 12 on the stem. The last cloud drifts in front of everything.
 */
const marsh = (pic: Pic): string =>
  water(pic, '#8cc0a8') +
  roof(pic, X, 106, 120, 46, C.jade3) +
  wall(pic, X, 108, 84, 52) +
  line('M48,176V104M58,178V118M38,178V122M194,176V98M184,178V116M206,178V118', '#4f8a5c', 6) +
  [48, 194].map((x) => ink(plate(x - 6, 92, 12, 30, 6), '#8a5a3c', 2.4)).join('') +
  cloud(66, 66, 0.9) +
  cloud(180, 50, 0.8) +
  cloud(170, 176, 0.9);
const bamboo = (pic: Pic): string => {
  // The points 0, 0, 1, 0 turn the gradient sideways, light on the left and dark on the right, so
  // the stalk looks round.
  const stalk = (x: number, top: number, tone: string) =>
    ink(plate(x - 7, top, 14, FOOT - 24 - top, 5), pic.lin({ 0: light(tone), 1: dark(tone) }, 0, 0, 1, 0), 2.6) +
    line(
      times(4, (i) => `M${x - 7},${top + 28 + i * 30}h14`),
      '#2b5a40',
      3,
    ) +
    ink(`M${x + 6},${top + 20}q26,-18 40,4q-24,8 -40,-4ZM${x - 6},${top + 40}q-26,-16 -38,6q22,8 38,-6Z`, tone, 2.2);
  // Painted from the outside inwards, so the middle stalk is in front where leaves cross.
  return (
    mound(pic, '#a9cf8a') +
    stalk(56, 70, '#5fae62') +
    stalk(186, 62, '#5fae62') +
    stalk(90, 34, '#7cc25e') +
    stalk(152, 28, '#7cc25e') +
    stalk(X, 50, '#4f9a5c')
  );
};
/**
 * In each tower the battlement steps 12 + 10 + 8 + 10 + 8 add up to 48, the distance between its
 * sides; with another sum the right side would slant. The dune comes last because it buries the
 * foot of the fort.
 */
const desert = (pic: Pic): string =>
  shadow(pic, 200) +
  [56, 184]
    .map((x) => ink(`M${x - 24},${FOOT - 16}V84h12v-12h10v12h8v-12h10v12h8V${FOOT - 16}Z`, pic.lit('#d9b07a'), INK))
    .join('') +
  ink(`M72,${FOOT - 16}V106H168V${FOOT - 16}Z`, pic.lit('#e3c08c'), INK) +
  ink(`M98,${FOOT - 16}V146C98,118 142,118 142,146V${FOOT - 16}Z`, '#5a3a34', INK) +
  roof(pic, X, 104, 132, 40, '#b97a4c') +
  ink(
    `M12,${FOOT - 2}C40,${FOOT - 44} 74,${FOOT - 30} 104,${FOOT - 16}C140,${FOOT - 46} 196,${FOOT - 40} 230,${FOOT - 2}C170,${FOOT + 10} 70,${FOOT + 10} 12,${FOOT - 2}Z`,
    pic.lit('#f0cf94'),
    INK,
  );
/**
 * The bolt starts at y = 66, while the cloud reaches down to 54 + 8 * 2 = 70. It is painted after
 * the cloud, so no gap shows between them.
 */
const thunder = (pic: Pic): string =>
  peak(pic, 82, 120, 104, '#6b7192') +
  peak(pic, 164, 116, 128, '#585e82') +
  mound(pic, '#7f88a4') +
  cloud(X, 54, 2, '#8d97bc') +
  lit(pic, 112, 116, 60, '#ffe27a') +
  ink('M122,66L84,126H110L94,176L150,110H122L142,66Z', pic.lin({ 0: '#fff6ae', 1: '#f4bf50' }), INK);
/**
 * The swell is painted last, in front of the curved body, which therefore seems to rise out of the
 * water.
 */
const abyss = (pic: Pic): string =>
  water(pic, '#3f86a8') +
  lit(pic, X, 120, 90, '#7fe0f0') +
  ink(
    'M52,168C40,110 84,60 142,64C186,68 200,110 176,130C168,108 148,100 132,106C158,118 160,148 136,166Z',
    pic.lin({ 0: '#a5e4f2', 0.5: '#3f9cc4', 1: '#1f4a7c' }),
    INK,
  ) +
  line('M66,160C62,116 92,82 136,82M84,162C82,130 98,108 120,104', '#ffffff', 5, 0.7) +
  ink('M60,178C80,156 110,160 124,174C146,158 178,162 192,180Z', pic.lit('#5fb4d6'), INK);
/**
 * The list 34, 0, 0, 50 tells how much is broken off the top of each column. It is added to the
 * top and taken from the height, so the foot stays at 174: the last column starts at 120 and is 54
 * high. The grooves use the same list and have to keep in step with it.
 */
const ruins = (pic: Pic): string =>
  mound(pic, '#b9c4a4') +
  [46, 78, 162, 194]
    .map(
      (x, i) =>
        ink(
          plate(x - 10, 70 + [34, 0, 0, 50][i]!, 20, 104 - [34, 0, 0, 50][i]!, 3),
          pic.lin({ 0: '#fffaf0', 1: '#b8b09c' }, 0, 0, 1, 0),
          INK,
        ) + line(`M${x - 3},${82 + [34, 0, 0, 50][i]!}V168M${x + 4},${82 + [34, 0, 0, 50][i]!}V168`, '#8d8878', 2, 0.6),
    )
    .join('') +
  roof(pic, X, 74, 130, 42, C.azure3) +
  ink('M92,174V128C92,104 148,104 148,128V174Z', pic.lin({ 0: '#fff3cf', 1: '#e9b44f' }), INK) +
  ink(plate(28, 166, 40, 14, 4), '#d8d0ba', 2.4) +
  ink(plate(174, 164, 44, 16, 4), '#c8c0aa', 2.4);
const bones = (pic: Pic): string => {
  const bone = pic.lin({ 0: '#fffaf0', 1: '#cdbf9c' });
  // A rib starts at x and bends outwards and up to a tip beside the axis, 16 higher than h above
  // FOOT. The inner ribs get a larger h, so their tips end higher.
  const rib = (x: number, h: number) =>
    `M${x},${FOOT - 22}C${x - 34},${FOOT - 60} ${x - 30},${FOOT - h} ${X - 8},${FOOT - h - 16}C${x - 12},${FOOT - h + 6} ${x - 14},${FOOT - 66} ${x + 12},${FOOT - 24}Z`;
  // The skull covers the middle of the ribs. Horn and eye are drawn for the left and mirrored; the
  // teeth are already even about the axis and stay outside.
  return (
    mound(pic, '#c9b48a') +
    mirror([46, 70, 94].map((x, i) => ink(rib(x, 100 + i * 12), bone, INK)).join('')) +
    ink(`M84,${FOOT - 30}C74,112 92,92 ${X},92C148,92 166,112 156,${FOOT - 30}L142,${FOOT - 12}H98Z`, bone, INK) +
    mirror(
      ink('M76,104C56,92 50,66 60,48C66,72 82,84 98,90Z', bone, INK) +
        ink('M94,126C102,118 114,126 110,138C100,142 92,136 94,126Z', '#3a2c4a', 2),
    ) +
    line('M104,168V180M114,168V182M126,168V182M136,168V180', '#3a2c4a', 3)
  );
};
/**
 * Rows are width, height and top. The upper step ends at 130 + 20 = 150, where the lower one
 * begins, so a changed height needs a changed top.
 */
const meteor = (pic: Pic): string =>
  mound(pic, '#7a78b0') +
  [
    [130, 22, 150],
    [104, 20, 130],
  ]
    .map(([w, h, y]) => ink(plate(X - w! / 2, y!, w!, h!, 5), pic.lit('#b9b3d8'), INK))
    .join('') +
  line('M206,10L148,72M222,36L164,84M180,4L138,58', '#ffe7a6', 6, 0.8) +
  lit(pic, X, 94, 76, '#ffd27a') +
  ink(
    `M${X},44L134,80L172,84L143,108L152,146L${X},126L88,146L97,108L68,84L106,80Z`,
    pic.lin({ 0: '#fffbe0', 1: '#f4a83a' }),
    INK,
  );
/**
 * Rings are drawn around the origin, so that each turns about its own middle before it is moved
 * into place. From the outside in they are turned by 0, 18 and 36 degrees, with strokes of 5, 4
 * and 3.
 */
const illusion = (pic: Pic): string =>
  lit(pic, X, 104, 110, '#e58ad0') +
  mound(pic, '#a58ac4') +
  ink(
    `M56,${FOOT - 26}C30,120 44,38 ${X},34C196,38 210,120 184,${FOOT - 26}Z`,
    pic.lin({ 0: '#e9d8ff', 0.5: '#a070d8', 1: '#4b3a9c' }),
    INK,
  ) +
  [58, 42, 26]
    .map((r, i) =>
      group(
        `<ellipse cx="0" cy="0" rx="${r}" ry="${r * 1.16}" fill="none" stroke="#fff0fb" stroke-width="${5 - i}" opacity=".8"/>`,
        `translate(${X} 106) rotate(${i * 18})`,
      ),
    )
    .join('') +
  oval(X, 106, 12, 14, '#ffffff') +
  cloud(46, 168, 0.9, '#f3e6ff') +
  cloud(196, 164, 0.9, '#f3e6ff');

/**
 * The position is the landmark's number less one, so a new design belongs at the end; inserted
 * earlier, it would change the look of the numbers after it.
 */
const DESIGNS = [
  vines,
  iron,
  ferry,
  rain,
  fire,
  ice,
  marsh,
  bamboo,
  desert,
  thunder,
  abyss,
  ruins,
  bones,
  meteor,
  illusion,
];

/**
 * Numbers count from 1, and 0 or less also gives the first design. The view starts at -10, which
 * puts x = 120 in the middle of the 260.
 */
export function landmark(number: number): string {
  const pic = new Pic();
  return pic.end(260, 220, inTurn(DESIGNS, Math.max(0, number - 1))(pic), '-10 0 260 220');
}
