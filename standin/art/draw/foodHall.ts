/** The kitchen of the four seasons: a hall at night, scrolls with the menus of the seasons, hampers, and dishes. */
import type { Motif } from './motifs.ts';
import {
  bead,
  both,
  C,
  chance,
  dark,
  dot,
  flat,
  group,
  ink,
  light,
  line,
  loop,
  n,
  oval,
  Pic,
  plate,
  qualityTone,
  rect,
  times,
} from './paint.ts';
import { object } from './tile.ts';
import { written } from './words.ts';

const WOOD = '#7a4a30';
const DARK_WOOD = '#4a2a26';
const LACQUER = '#a3322f';

/**
 * The order is the order of the scrolls from left to right, and the length sets how many
 * seasonMenus draws. The colour tints the cloth behind the paper and the round badge.
 */
const SEASONS = [
  ['春', '#4f9c62'],
  ['夏', '#c9483c'],
  ['秋', '#d08a2c'],
  ['冬', '#4c86b8'],
] as const;
export const MENUS = { width: 720, height: 564 } as const;
/** Middle of the first scroll, and from one to the next. */
const [FIRST, PITCH] = [102, 172];
/**
 * Together with FIRST and PITCH this fills the width of 720 evenly: the first paper starts at 102
 * - 73 = 29 and the fourth ends at 618 + 73 = 691, 29 from the right edge. Between two papers 26
 * stay free. Change one of these numbers and the others must follow.
 */
const PAPER = { top: 34, width: 146, height: 506 } as const;

export const COUNTER = { width: 720, height: 400 } as const;
/** The panels on the counter's front, from left to right. */
const PANELS = [
  [12, 292],
  [316, 392],
] as const;
export const HAMPER = { width: 92, height: 88 } as const;
/**
 * dishCard writes the middle of this width, 62.5, as a plain number for plate and dish. A new
 * width would move the frame and the bands but not those.
 */
export const DISH = { width: 125, height: 150 } as const;

/**
 * The point x, y is the middle of the upper cap: the cord goes up from it, body and tassels hang
 * below. Scaling by k works around this point, and the glow comes first so that it lies behind the
 * lantern.
 */
const lantern = (pic: Pic, x: number, y: number, k: number): string =>
  group(
    oval(0, 44, 96, 84, pic.rad({ 0: ['#ffca72', 0.5], 1: ['#ffb34a', 0] })) +
      rect(-1.5, -60, 3, 64, '#2c1a1c') +
      flat('M-30,40C-30,14 -16,4 0,4C16,4 30,14 30,40C30,66 16,78 0,78C-16,78 -30,66 -30,40Z', C.red2) +
      flat('M-13,40C-13,14 -7,4 0,4C7,4 13,14 13,40C13,66 7,78 0,78C-7,78 -13,66 -13,40Z', '#ff9a5e', 0.8) +
      rect(-14, 0, 28, 7, C.gold2) +
      rect(-14, 75, 28, 7, C.gold2) +
      line('M-6,84V108M0,84V114M6,84V108', C.gold2, 3),
    `translate(${x} ${y}) scale(${k})`,
  );

/**
 * The origin is the middle of the foot, so y can be the height of the shelf itself; the jar rises
 * about 44 above it.
 */
const jar = (x: number, y: number, tone: string): string =>
  group(
    flat('M-16,0C-24,-12 -22,-32 -11,-38H11C22,-32 24,-12 16,0Z', tone) +
      flat('M-13,-38C-13,-46 13,-46 13,-38Z', LACQUER) +
      line('M-14,-26C-16,-20 -15,-12 -12,-6', light(tone, 0.5), 3, 0.6),
    `translate(${n(x)} ${y})`,
  );

/** The hall. Its lowest rows are plain, so that taller screens can stretch them. */
export function foodHall(width: number, height: number): string {
  const pic = new Pic();
  const wall = pic.lin({ 0: '#2f1d26', 0.3: '#5a3530', 0.75: '#6b4234', 1: '#3c2426' });
  const planks = times(10, (i) => rect(72 * i - 1, 0, 2, height, '#2c1a1c'));
  const glow = oval(width / 2, 470, 420, 360, pic.rad({ 0: ['#ffb763', 0.42], 1: ['#ffb763', 0] }));
  // The number from chance picks one of four tones: 0.6 * 4 rounds down to 2, the silk one. It has
  // to stay below 1, as the exclamation mark only quiets the compiler. The key holds the shelf's
  // height, so moving a shelf can recolour its jars. The board is laid at the same y, under their
  // feet.
  const shelf = (y: number) =>
    times(11, (i) => {
      const tone = [C.azure2, C.jade2, C.silk3, '#8a5a86'][Math.floor(chance(`jar${y}${i}`, 'tone') * 4)]!;
      return jar(36 + 65 * i, y, tone);
    }) + rect(0, y, width, 12, WOOD);
  const rafters = rect(0, 96, width, 26, DARK_WOOD) + rect(0, 96, width, 5, WOOD);
  // The two inner lamps hang 12 lower than the outer ones, since i % 3 is 0 for 0 and 3 alone.
  // They share their x with the plaques and the scrolls.
  const lamps = times(4, (i) => lantern(pic, FIRST + PITCH * i, 214 + (i % 3 ? 12 : 0), 0.9));
  // Signs with the seasons. On low screens the scrolls hide them.
  const plaque = (word: string, i: number): string => {
    // Same columns as the scrolls of seasonMenus, which is why these can cover the signs. The
    // rhomb reaches 60 from its middle at y = 460, and the cord runs 4 past its upper tip so that
    // no gap shows.
    const x = FIRST + PITCH * i;
    return (
      line(`M${x},330V404`, C.gold2, 3) +
      ink(`M${x},400L${x + 60},460L${x},520L${x - 60},460Z`, pic.lin({ 0: LACQUER, 1: dark(LACQUER, 0.35) }), 3) +
      line(`M${x},411L${x + 49},460L${x},509L${x - 49},460Z`, C.gold2, 2.4) +
      written(word, x, 460, { face: 'title', size: 46, fill: C.gold1, edge: dark(LACQUER, 0.6), weight: 5 })
    );
  };
  // Painted from far to near: the glow warms wall and jars but stays under the plaques, and the
  // lamps come last so that their light falls on the rafters. Only wall and planks follow the
  // height; the lower shelf ends at y = 532, and below it just the glow reaches on, to 830.
  return pic.end(
    width,
    height,
    rect(0, 0, width, height, wall) +
      planks +
      shelf(392) +
      shelf(520) +
      glow +
      [...'四时食肆'].map(plaque).join('') +
      rafters +
      lamps,
  );
}

function scroll(pic: Pic, i: number): string {
  const [word, tone] = SEASONS[i]!;
  const x = FIRST + PITCH * i;
  const { top, width, height } = PAPER;
  // The rod sticks out 9 beyond the paper on either side, with a gold knob at its end. It is 13
  // high, so 6.5 is its middle.
  const rod = (y: number) =>
    ink(plate(x - width / 2 - 9, y, width + 18, 13, 6), pic.lin({ 0: light(WOOD, 0.35), 1: dark(WOOD, 0.35) }), 2.6) +
    both(bead(x - width / 2 - 8, y + 6.5, 7, C.gold2, 2.4), x);
  // The order matters: the cords go first so that the upper rod hides their ends, the silk leaves
  // 6 of the tinted cloth visible at each side, the rods cover the paper's cut edges, and the
  // badge sits on top of the upper rod.
  return (
    line(`M${x - 40},6L${x - 52},${top}M${x + 40},6L${x + 52},${top}`, C.gold2, 3) +
    rect(x - width / 2, top, width, height, pic.lin({ 0: light(tone, 0.1), 1: dark(tone, 0.2) })) +
    rect(x - width / 2 + 6, top, width - 12, height, pic.lin({ 0: C.silk1, 1: C.silk2 })) +
    rod(top - 6) +
    rod(top + height - 6) +
    bead(x, top + 5, 25, pic.lin({ 0: light(tone, 0.25), 1: dark(tone, 0.2) }), 3) +
    loop(x, top + 5, 20, C.gold1, 1.8) +
    written(word, x, top + 5, { face: 'title', size: 28, fill: '#fffaf0', edge: dark(tone, 0.5), weight: 4 })
  );
}
/** A beam with a scroll for each season. */
export function seasonMenus(): string {
  const pic = new Pic();
  const beam = pic.lin({ 0: light(WOOD, 0.3), 0.4: WOOD, 1: DARK_WOOD });
  // The beam is 16 high and comes first, because the cords start at y = 6 and must lie across it.
  return pic.end(
    MENUS.width,
    MENUS.height,
    rect(0, 0, MENUS.width, 16, beam) + times(SEASONS.length, (i) => scroll(pic, i)),
  );
}

/** The counter before which the guests stand. Its edge is 20 below the top, where steam rises. */
export function foodCounter(): string {
  const pic = new Pic();
  const { width, height } = COUNTER;
  const top = pic.lin({ 0: '#c98a55', 1: '#9a5c38' });
  const front = pic.lin({ 0: '#6f3f2f', 0.2: '#5c3329', 1: '#38201f' });
  // Each panel is given as left edge and width: 12 to 304 and 316 to 708, which leaves 12 at both
  // ends and between them. The fill is only a quarter opaque, so the shading of the front shows
  // through.
  const panel = ([x, w]: readonly [number, number]): string =>
    line(plate(x, 66, w, 124, 12), C.gold3, 2.4, 0.6) + flat(plate(x, 66, w, 124, 12), '#1c0f14', 0.25);
  return pic.end(
    width,
    height,
    rect(0, 20, width, 34, top) +
      rect(0, 20, width, 4, '#eec08a') +
      rect(0, 54, width, height - 54, front) +
      rect(0, 54, width, 8, '#2c181a') +
      PANELS.map(panel).join(''),
  );
}

/** Two lacquered tiers with a handle. Opened, it lets out steam. */
export function foodHamper(isOpen: boolean): string {
  const pic = new Pic();
  const lacquer = pic.lin({ 0: light(LACQUER, 0.25), 0.5: LACQUER, 1: dark(LACQUER, 0.35) });
  // A tier is 25 high, so the calls with 33 and 58 stack without a gap and end at 83, just above
  // the ground shadow.
  const tier = (y: number): string =>
    ink(plate(12, y, 68, 25, 6), lacquer, 3) +
    line(`M18,${y + 7}H74`, C.gold1, 2.2, 0.9) +
    bead(46, y + 15, 5, C.gold1, 2);
  // The same path twice, dark at 10 and gold at 5, gives a rim of 2.5 on either side.
  const handle =
    line('M16,40V18Q16,8 26,8H66Q76,8 76,18V40', '#2a2238', 10) +
    line('M16,40V18Q16,8 26,8H66Q76,8 76,18V40', C.gold2, 5);
  const lid = ink('M10,34C12,24 22,20 46,20C70,20 80,24 82,34Z', lacquer, 3) + bead(46, 20, 5, C.gold1, 2.2);
  const steam = line('M32,26C26,18 38,14 32,4M46,24C40,16 52,12 46,2M60,26C54,18 66,14 60,4', '#fff6e0', 4, 0.75);
  const inside = flat('M16,34H76L70,28H22Z', '#ffe3a0');
  // The tiers come last: the upper one starts at y = 33 and hides the feet of the handle, which
  // run down to 40, and the lower edge of the lid or of the lit opening. An open hamper shows
  // neither handle nor lid.
  return pic.end(
    HAMPER.width,
    HAMPER.height,
    oval(46, 84, 42, 5, '#2a1818', 0.45) + (isOpen ? steam + inside : handle + lid) + tier(33) + tier(58),
  );
}

/** A recipe: its dish on a plate, with room for a name above and a count below it. */
export function dishCard(motif: Motif, quality: number): string {
  const pic = new Pic();
  // Two of the fields are renamed because light and dark are also the imported functions, which
  // are still needed below.
  const { base, light: pale, dark: deep } = qualityTone(quality);
  const { width, height } = DISH;
  // Both bands keep 7 from the card's edge: the upper one spans y = 7 to 34, the lower one 118 to
  // 143.
  const band = (y: number, h: number): string => flat(plate(7, y, width - 14, h, 6), deep, 0.82);
  // The plate's shadow lies 4 below the plate and ends at y = 116, just above the lower band. The
  // bands are drawn after the dish, so a tall motif slips under them and the texts keep their dark
  // ground.
  return pic.end(
    width,
    height,
    ink(plate(1.5, 1.5, width - 3, height - 3, 13), pic.lin({ 0: light(pale, 0.3), 0.3: pale, 1: base }), 3) +
      flat(
        plate(7, 7, width - 14, height - 14, 8),
        pic.rad({ 0: '#fff8e6', 0.7: light(pale, 0.35), 1: pale }, 0.5, 0.5, 0.7),
      ) +
      oval(62.5, 103, 45, 13, dark(pale, 0.25), 0.5) +
      oval(62.5, 99, 45, 13, '#ffffff') +
      oval(62.5, 98, 37, 9, C.azure0) +
      dot(62.5, 98, 1, C.azure2) +
      object(pic, motif, 62.5, 72, 60) +
      band(7, 27) +
      band(height - 32, 25),
  );
}
