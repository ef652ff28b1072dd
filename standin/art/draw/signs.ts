/** Small signs with one meaning each. */
import type { Motif } from './motifs.ts';
import {
  bead,
  both,
  C,
  dark,
  dot,
  flat,
  group,
  hash,
  INK,
  ink,
  inTurn,
  light,
  line,
  loop,
  oval,
  Pic,
  plate,
  times,
} from './paint.ts';
import { object } from './tile.ts';

/**
 * The gradient is made in the pic that is passed in, so that must be the pic which also ends the
 * picture.
 */
const golden = (pic: Pic): string => pic.lin({ 0: C.gold0, 0.5: C.gold2, 1: C.gold3 });

/**
 * The dark ring has radius 13 and width 1.6, so it reaches 13.8 from the middle and keeps clear of
 * the edge at 15. The glint is drawn around 0,0 first, so that it turns about its own centre
 * before it is moved.
 */
export function redDot(): string {
  const pic = new Pic();
  const red = pic.lin({ 0: '#ff9a7d', 0.5: '#ee3f35', 1: '#b8202b' });
  const glint = group(oval(0, 0, 4.5, 2.6, '#fff', 0.75), 'translate(12 10.5) rotate(-24)');
  return pic.end(30, 30, bead(15, 15, 11, red, 2.6, '#fff6e6') + loop(15, 15, 13, INK, 1.6) + glint);
}

/**
 * The shackle comes first, so the body, which starts at y 19, hides its ends at y 22. The wide ink
 * stroke under the narrow metal one leaves a border of (9 - 4.2) / 2 = 2.4 on either side.
 */
const padlock = (shackle: string, metal: string, body: string): string =>
  line(shackle, INK, 9) +
  line(shackle, metal, 4.2) +
  ink(plate(8, 19, 28, 21, 6), body, 2.8) +
  dot(22, 28, 3.4, INK) +
  line('M22,29V34', INK, 3);

/**
 * Closed, both arms run down to 22, behind the body. Open, the right arm stops at 12, above the
 * body's top at 19, and so hangs free.
 */
export function lock(open = false): string {
  const pic = new Pic();
  const shackle = open ? 'M14,22V13C14,4 30,4 30,12' : 'M14,22V14C14,4 30,4 30,14V22';
  return pic.end(44, 44, padlock(shackle, '#cbd7e2', pic.lin({ 0: C.gold0, 0.4: C.gold1, 1: C.gold3 })));
}

/** Closed skill place: a dark disc with a lock. */
export function skillSlot(): string {
  const pic = new Pic();
  const disc =
    bead(53, 53, 50, pic.lin({ 0: '#c9d0d8', 1: '#6d7887' }), 3.4) +
    bead(53, 53, 43, pic.lin({ 0: '#4b5766', 1: '#2c3746' }), 2.6);
  // The padlock is laid out for a box of 44. Moved by 31, its middle at 22 comes to 53, the centre
  // of the disc.
  const small = group(padlock('M14,22V14C14,4 30,4 30,14V22', '#cbd7e2', '#aeb8c4'), 'translate(31 28)');
  return pic.end(106, 106, disc + small);
}

/**
 * Drawn for a box of 36 and mirrored about x 18. The glint in star is fitted to this outline, so
 * the two change together.
 */
const STAR = 'M18,2.5L22.6,12.1L33,13.5L25.4,20.8L27.3,31.2L18,26.2L8.7,31.2L10.6,20.8L3,13.5L13.4,12.1Z';
/**
 * The keys are also the tones that star accepts, since its parameter type is read from here.
 */
const STAR_TONES = {
  gold: { 0: '#fff7c0', 0.5: '#f9c440', 1: '#cf7a1e' },
  red: { 0: '#ffd9c4', 0.5: '#f0604a', 1: '#a12533' },
  violet: { 0: '#f7e6ff', 0.5: '#b27be6', 1: '#5f3aa6' },
  sky: { 0: '#ecffff', 0.5: '#4cc9de', 1: '#167590' },
  empty: { 0: '#a4abb8', 0.5: '#767f90', 1: '#525a6b' },
} as const;

/**
 * An empty star gets no glint and so looks dull beside the coloured ones. Shape and size stay the
 * same, so stars in a row keep their places.
 */
export function star(tone: keyof typeof STAR_TONES): string {
  const pic = new Pic();
  const glint = tone === 'empty' ? '' : flat('M18,6.5L21.2,13.6L18,18.5L10.5,15.2L15,14.2Z', '#fff', 0.75);
  return pic.end(36, 36, ink(STAR, pic.lin(STAR_TONES[tone]), 2.8) + glint);
}

/** Metal from light to dark, colour of the leaves, and the figure as a pen stroke. */
const MEDALS = [
  { metal: ['#fff3b8', '#f3b843', '#a8651f'], leaf: '#d94a3c', figure: 'M-5,-6L1,-10V10' },
  { metal: ['#ffffff', '#b7c6d6', '#5f7690'], leaf: '#3f83b4', figure: 'M-6,-5C-6,-12 7,-12 6,-4C5,1 -2,5 -7,10H7' },
  {
    metal: ['#ffdcb8', '#d98a52', '#84452a'],
    leaf: '#4b9a7c',
    figure: 'M-6,-8C-2,-12 7,-11 6,-5C5,-1 0,-1 -1,-1C3,-1 8,1 7,6C5,12 -4,11 -7,7',
  },
] as const;

/** Medal for the ranks 1 to 3. */
export function medal(rank: number): string {
  // Rank 1 takes the first entry. Rank 0 or less is held at index 0 and gets the first medal as
  // well.
  const { metal, leaf, figure } = inTurn(MEDALS, Math.max(0, rank - 1));
  const [pale, middle, deep] = metal;
  const pic = new Pic();
  // One twig of four leaves, from the bottom up. Each leaf sits 11 higher and is turned 16 degrees
  // further: the first is at 14,50 with -34 degrees. The topmost is pushed 4 to the right and ends
  // at 13.5,17 with 14 degrees.
  const leaves = times(4, (i) => {
    const place = `translate(${14 - i * 1.5 + (i === 3 ? 4 : 0)} ${50 - i * 11}) rotate(${-34 + i * 16})`;
    return group(ink('M0,0C-7,-4 -8,-12 -3,-18C4,-14 5,-6 0,0Z', leaf, 2), place);
  });
  // Order matters here: the disc reaches up to 37 - 24 = 13 and so covers the foot of the crown at
  // 14. The figure is drawn around 0,0 and moved to the disc's centre, its dark stroke leaving a
  // border of 2.25.
  const body =
    both(leaves, 38) +
    ink('M24,14L26,2L32,8L38,0L44,8L50,2L52,14Z', pic.lin({ 0: pale, 1: middle }), 2.4) +
    bead(38, 37, 24, pic.lin({ 0: pale, 0.5: middle, 1: deep }), 2.8) +
    bead(38, 37, 17.5, pic.lin({ 0: deep, 1: middle }), 1.6, pale) +
    group(line(figure, INK, 9.5) + line(figure, '#fffdf2', 5), 'translate(38 37)');
  return pic.end(76, 66, body);
}

/**
 * Used by currency only when no sign is given. The position decides, so another order gives such
 * amounts other signs.
 */
const CURRENCY_ORDER = ['ingot', 'copper', 'voucher', 'exp', 'soul'] as const;

/** The small sign beside an amount: the same thing as on its tile. */
export function currency(sign: string, number: number): string {
  const pic = new Pic();
  // With || an empty sign also falls back to the number, which ?? would not do.
  return pic.end(36, 36, object(pic, sign || inTurn(CURRENCY_ORDER, number), 18, 18, 30, 34));
}

/** One shape and one colour for each attribute. */
const ATTRIBUTES: Readonly<Record<string, Motif>> = {
  hp: 'hearts:red',
  atk: 'sword-brandish:fire',
  def: 'checked-shield:blue',
  sp: 'wingfoot:leaf',
};
/**
 * The hash of a name picks from this list, so adding, removing or moving an entry can change the
 * picture of names already in use.
 */
const OTHER_ATTRIBUTES: readonly Motif[] = [
  'archery-target:red',
  'bright-explosion:fire',
  'round-shield:wood',
  'yin-yang:steel',
  'thunderball:gold',
  'magic-swirl:jade',
  'healing:leaf',
  'crossed-swords:steel',
];

/** "img_icon_hp" stands for health. */
export function attributeMotif(name: string): Motif {
  // The pattern is greedy and cuts everything up to the last underscore: "img_icon_hp" becomes
  // "hp", and a name without an underscore stays whole. The fallback hashes the full name, so two
  // unknown names with the same ending may get different motifs.
  return ATTRIBUTES[name.replace(/^.*_/, '')] ?? inTurn(OTHER_ATTRIBUTES, hash(name));
}

export function attribute(motif: Motif): string {
  const pic = new Pic();
  return pic.end(36, 36, object(pic, motif, 18, 18, 28, 42));
}

/** Calls for attention over a person: new "!" or seen "?". */
export function mark(sign: '!' | '?'): string {
  // The last stretch of either stroke, only 0.6 long, is the point under the sign. The stroke is
  // drawn twice, dark at 8.5 and pale at 5, so it stands out from the disc by a border of 1.75.
  const pic = new Pic();
  const isNew = sign === '!';
  const stroke = isNew ? 'M20,9V22M20,30V30.6' : 'M14,14C14,7 26,7 26,14C26,19 20,19 20,24M20,31V31.6';
  const tone = isNew ? C.red2 : C.azure2;
  const disc = bead(20, 20, 17, pic.lit(tone, 0.3, 0.3), 2.6);
  return pic.end(40, 40, disc + line(stroke, dark(tone, 0.5), 8.5) + line(stroke, '#fffaf0', 5));
}

/** Adds or buys: a small green button. */
export const plusSign = (): string => smallSign('M14,8V20M8,14H20');
/**
 * Only the bar of the plus, with the same ends, so the two buttons match side by side.
 */
export const minusSign = (): string => smallSign('M8,14H20');

/**
 * A function declaration, and therefore usable by the two constants above it.
 */
function smallSign(stroke: string): string {
  const pic = new Pic();
  const green = pic.lin({ 0: '#c9f0b8', 0.5: '#58b487', 1: '#2d7a66' });
  return pic.end(28, 28, bead(14, 14, 12, green, 2.4) + line(stroke, '#fff', 3.4));
}

/** A motif that stands free. Helmet and lantern have drawings of their own. */
export function sign(motif: Motif): string {
  // Both names are caught before object is reached. Any other motif is placed by object around
  // 32,32, the middle of the box.
  if (motif === 'helmet') return helmetSign();
  if (motif === 'lantern') return lanternSign();
  const pic = new Pic();
  return pic.end(64, 64, object(pic, motif, 32, 32, 54, 28));
}

function lanternSign(): string {
  const pic = new Pic();
  const paper = pic.rad({ 0: '#fff3b0', 0.6: '#f4803f', 1: '#cf3f34' });
  // Cord and tassels come first, so that the paper and the bars cover their inner ends. The bars
  // at y 13 and 49 are drawn late because they hide the paper's edges at 14 and 48.
  const body =
    line('M32,3V12M32,50V61M27,52V58M37,52V58', '#d9483a', 3.4) +
    ink('M17,14H47Q62,31 47,48H17Q2,31 17,14Z', paper, 3) +
    line('M25,15Q16,31 25,47M39,15Q48,31 39,47M32,15V47', '#b0402f', 2, 0.55) +
    line('M19,13H45M19,49H45', INK, 8.5) +
    line('M19,13H45M19,49H45', C.gold2, 4);
  return pic.end(64, 64, body);
}

/** Helmet with plume: the sign of the heroes. */
function helmetSign(): string {
  const pic = new Pic();
  const gold = pic.lin({ 0: C.gold0, 0.5: C.gold1, 1: C.gold3 });
  const metal = pic.lin({ 0: '#ffffff', 0.5: '#b9c9d8', 1: '#6c829a' });
  // Built from back to front: the plume lies behind the shell, the dark opening on the shell, the
  // eyes in the opening. The brow band is drawn twice, dark at 8 and gold at 3.6, which leaves a
  // border of 2.2.
  const body =
    ink('M33,12C40,-2 56,2 58,14C50,10 42,12 37,18Z', pic.lin({ 0: '#f58f70', 1: '#b03030' }), 2.8) +
    ink('M10,40C8,20 20,10 32,10C44,10 56,20 54,40L52,58L40,62L24,62L12,58Z', metal, 3.2) +
    ink('M19,36Q32,26 45,36L43,50Q32,62 21,50Z', '#2b2440', 2.6) +
    both(line('M25,42L30,44', '#ffe27a', 3), 32) +
    line('M12,34Q32,18 52,34', INK, 8) +
    line('M12,34Q32,18 52,34', C.gold2, 3.6) +
    bead(32, 26, 5, C.red2, 2.4) +
    ink('M28,12Q32,2 36,12V18H28Z', gold, 2.4) +
    line('M18,22Q22,16 28,15', '#fff', 2.4, 0.8);
  return pic.end(64, 64, body);
}

/** Small round seal of a race or a class: a motif on a coloured ground. */
export function orderSeal(motif: Motif, tone: string): string {
  const pic = new Pic();
  // The ground of radius 16 on a gold disc of radius 20 leaves a gold rim 4 wide. The ground's
  // light and dark are both worked out from the one tone.
  const body =
    bead(22, 22, 20, golden(pic), 2.4) +
    bead(22, 22, 16, pic.rad({ 0: light(tone, 0.25), 1: dark(tone, 0.3) }), 1.6) +
    object(pic, motif, 22, 22, 24, 34);
  return pic.end(44, 44, body);
}

/**
 * Pairs of colour and opacity. The opacity falls to 0 at the rim, so the shadow has no hard edge.
 */
const shade = { 0: ['#10303a', 0.6], 0.6: ['#10303a', 0.4], 1: ['#10303a', 0] } as const;

/** Under a fighter's feet. */
export function footShadow(): string {
  // Radii of 40 and 15 around 41,16 leave 1 free on each side of the box.
  const pic = new Pic();
  return pic.end(82, 32, oval(41, 16, 40, 15, pic.rad(shade)));
}
