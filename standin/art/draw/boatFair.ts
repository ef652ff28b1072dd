/** The fair by the river: dragon boats race behind a long table on which rice dumplings are made. */
import { cloud, MOODS, peaks, sky } from './land.ts';
import {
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
  mix,
  n,
  oval,
  ovalLine,
  Pic,
  plate,
  rect,
  scatter,
  times,
} from './paint.ts';

/**
 * Canvas of one place at the table. The tray and all that lies on it use fixed coordinates centred
 * on x = 120, half this width, so the two must change together.
 */
export const DESK = { width: 240, height: 192 } as const;

const LEAF = '#4f9a4e';
const RICE = '#fffaf0';
/**
 * Shared by the dumplings and the flags. The flags pick by number, so their numbers must stay
 * within 0 to 2.
 */
const STRINGS = ['#e0523d', '#e9b44f', '#5694ae'] as const;

/** A long boat with its rowers, its dragon's head to the right. */
function boat(pic: Pic, x: number, y: number, k: number, tone: string): string {
  // The boat is drawn around its own origin, a little above the keel at y = 12. The hull spans
  // about -210 to 206 and the head reaches on to about 290, so a boat extends further right of its
  // x than left.
  const hull = ink(
    'M-190,-8C-214,-34 -208,-66 -178,-70C-190,-48 -180,-34 -158,-30H128C152,-32 166,-50 164,-74L206,-58C206,-24 178,8 132,12H-150C-170,12 -182,4 -190,-8Z',
    pic.lin({ 0: light(tone, 0.35), 0.6: tone, 1: dark(tone, 0.35) }),
    5,
  );
  // Each arc is 24 wide and the step is 24 too, so they join into one unbroken row. Change both
  // numbers together.
  const scales = times(12, (i) => line(`M${-146 + 24 * i},-10q12,14 24,0`, C.gold1, 3, 0.8));
  const gold = pic.lin({ 0: C.gold1, 1: C.gold2 });
  const mane = ink('M176,-124L140,-136L156,-112L130,-106L152,-90L130,-78L164,-62L190,-84Z', C.red2, 4);
  const antlers = line(
    'M190,-126C180,-146 166,-152 150,-150M178,-142L176,-160M204,-130C202,-148 192,-160 180,-166',
    '#8a5a35',
    6,
  );
  // Antlers and mane come first because the head has to cover their roots. Mouth, teeth and eye
  // lie on the gold and must follow it.
  const head =
    antlers +
    mane +
    ink(
      'M168,-54C156,-92 168,-128 202,-132C222,-134 234,-126 246,-120C262,-122 276,-112 276,-100L230,-94L262,-80C250,-66 228,-66 214,-66C204,-50 184,-48 168,-54Z',
      gold,
      4.5,
    ) +
    flat('M232,-93L262,-81L268,-99Z', '#8a2430') +
    flat('M252,-98l5,9 5,-10zM238,-96l5,8 5,-9z', '#ffffff') +
    dot(212, -110, 9, '#ffffff') +
    dot(215, -109, 4.6, '#2a2238') +
    line('M200,-122L222,-118', '#7e4819', 4.5) +
    line('M266,-112C284,-116 296,-132 290,-150', C.gold2, 4);
  const rowers = times(6, (i) => {
    // Seats are 44 apart: i = 0 gives -128 and i = 5 gives 92, which keeps the crew between the
    // ends of the flat deck, -158 and 128.
    const at = -128 + 44 * i;
    // Oar, body, head and cap, from back to front. The oar runs down to y = 24 while the hull ends
    // at 12, so only its tip shows under the boat. The head is two half circles of radius 11
    // around at + 2.
    return (
      line(`M${at + 8},-48L${at - 26},24`, '#8a5a35', 6) +
      ink(`M${at - 14},-28C${at - 14},-54 ${at + 16},-54 ${at + 16},-28Z`, i % 2 ? C.azure2 : C.silk1, 3.5) +
      ink(
        `M${at - 9},-60A11,11 0 1 1 ${at + 13},-60A11,11 0 1 1 ${at - 9},-60Z`,
        pic.lin({ 0: '#ffe3c8', 1: '#f1bd96' }),
        3,
      ) +
      flat(`M${at - 10},-62C${at - 8},-76 ${at + 12},-76 ${at + 14},-62Z`, C.red2)
    );
  });
  const flag = line('M-60,-60V-132', '#7e4819', 5) + ink('M-58,-132H-8L-22,-116L-8,-100H-58Z', C.red2, 3.5);
  // Short strokes below the keel, 74 apart and 56 long, which leaves gaps of 18. The remainder of
  // i shifts every second one down by 4.
  const wake = times(5, (i) => line(`M${-200 + 74 * i},${20 + 4 * (i % 2)}q26,-10 56,0`, '#ffffff', 5, 0.7));
  // The hull follows the rowers to hide their lower edges at -28, just under the deck line at -30.
  // Scaling acts before the move, so x and y stay in picture units: at x = 100 and k = 0.5 the
  // snout, near 290, lands at about 245.
  return group(flag + rowers + hull + scales + head + wake, `translate(${x} ${y}) scale(${k})`);
}

/**
 * Twigs hang down from the top of the picture. A flip of 1 spreads them to the right of x and -1
 * to the left, so a tree at either edge leans inwards.
 */
const willow = (x: number, flip: number): string =>
  group(
    times(9, (i) => {
      const at = i * 15;
      // The remainders by 3 and 4 vary bend and length without chance: the tips end at 170, 192,
      // 214 or 236, and neighbours never end level.
      return line(
        `M${n(at * 0.6)},${-10 + i * 2}C${n(at + 16)},${40 + i * 6} ${n(at + 6)},${110 + 14 * (i % 3)} ${n(at + 10)},${170 + 22 * (i % 4)}`,
        mix('#5fae63', '#2d7a66', i / 9),
        5,
        0.85,
      );
    }),
    `translate(${x} 0) scale(${flip} 1)`,
  );

/** Only two boats on the water, for a strip above a list. */
export function boatRace(width: number, height: number): string {
  const pic = new Pic();
  // Three rows, 44 apart, counted up from the lower edge. The steps across are fixed, so the last
  // wave ends at 610 whatever the width.
  const waves = times(9, (i) => line(`M${20 + 68 * i},${height - 16 - 44 * (i % 3)}q22,-6 46,0`, '#ffffff', 3, 0.45));
  // The smaller boat lies higher and is painted first, so it reads as the farther one and the red
  // boat may overlap it. Places follow the size of the strip, but the scales of the boats do not.
  return pic.end(
    width,
    height,
    rect(0, 0, width, height, pic.lin({ 0: '#d8eff0', 0.3: '#8fcdd6', 1: '#3d8aa3' })) +
      waves +
      boat(pic, width * 0.24, height * 0.72, 0.56, '#3f8bd8') +
      boat(pic, width * 0.66, height * 0.82, 0.66, '#e0523d'),
  );
}

/** The table stands on the bank, which takes the lowest 400. */
export function boatFair(width: number, height: number): string {
  const pic = new Pic();
  const bank = height - 400;
  // Everything on the river is measured from here and thus from the lower edge. A height of 1000
  // puts the bank at 600, the far shore at 300 and the flag rope at 122; a taller picture only
  // gains sky.
  const shore = bank - 300;
  const mood = MOODS.day;
  const water = pic.lin({ 0: '#bfe6ea', 0.4: '#74bcc9', 1: '#3d8aa3' });
  // Every ripple draws its own x, y and length under a key made of its number and the feature.
  // Draws of 0.5 put it at mid-width, 154 below the shore, with a length of 56.
  const ripples = times(26, (i) => {
    const at = (feature: string) => chance(`fair${i}`, feature);
    return line(
      `M${n(at('x') * width)},${n(shore + 14 + at('y') * 280)}q22,-6 ${n(36 + at('w') * 40)},0`,
      '#ffffff',
      3,
      0.45,
    );
  });
  const grass = pic.lin({ 0: '#8dcb7f', 0.2: '#5fa863', 1: '#2f7550' });
  // Pairs of place and colour number. The exclamation mark only quiets the type check: a number
  // above 2 would give an undefined fill. The places are fixed and do not stretch with the width.
  const flags = scatter('40 0, 120 1, 200 2, 280 0, 360 1, 440 2, 520 0, 600 1, 668 2', (x, tone) =>
    ink(`M${x - 16},${shore - 176}h32l-16,34z`, STRINGS[tone]!, 2.5),
  );
  // Painted from far to near. Sky and peaks reach a little below the shore so that the water
  // covers their lower edge, and the water runs 10 past the bank line so that no gap opens under
  // the curved grass. The willows come last, in front of everything.
  return pic.end(
    width,
    height,
    sky(pic, mood, width, shore + 20, width * 0.78, shore - 240, 46) +
      cloud(60, shore - 300, 190) +
      cloud(430, shore - 360, 150) +
      peaks(pic, 'fair far', width, shore + 6, 90, 190, 170, '#8fb9c6', '#e8f3ee') +
      peaks(pic, 'fair near', width, shore + 6, 40, 100, 130, '#6fae9a', '#e8f3ee') +
      rect(0, shore, width, 310, water) +
      ripples +
      boat(pic, width * 0.62, shore + 62, 0.5, '#3f8bd8') +
      boat(pic, width * 0.5, shore + 146, 0.68, '#e0523d') +
      line(`M0,${shore - 178}Q${width / 2},${shore - 168} ${width},${shore - 178}`, '#7e4819', 3) +
      flags +
      flat(
        `M0,${bank}Q${width * 0.3},${bank - 26} ${width * 0.6},${bank - 8}T${width},${bank - 14}V${height}H0Z`,
        grass,
      ) +
      willow(-30, 1) +
      willow(width + 30, -1),
  );
}

/** A table with a red cloth, seen from above its front edge. */
export function feastTable(width: number, height: number): string {
  const pic = new Pic();
  // Front edge of the table top. The second plate starts at 4 and is top - 4 high, so it ends
  // exactly here and leaves the darker cloth showing below as the hanging front.
  const top = height - 34;
  return pic.end(
    width,
    height,
    ink(plate(10, 6, width - 20, height - 14, 26), pic.lin({ 0: C.red3, 1: C.red4 }), 5) +
      ink(plate(4, 4, width - 8, top - 4, 24), pic.lin({ 0: '#e8735a', 0.5: C.red2, 1: '#c23d30' }), 5) +
      line(plate(18, 16, width - 36, top - 30, 16), C.gold1, 3.5, 0.85) +
      times(Math.floor((width - 60) / 34), (i) => line(`M${38 + 34 * i},${top + 6}v14`, C.gold1, 5, 0.9)),
  );
}

/**
 * Must come before the food, which rests on the inner oval around 120,114. The rim line repeats
 * that oval, so both need the same numbers.
 */
const tray = (pic: Pic): string =>
  oval(120, 146, 104, 30, '#4a1420', 0.35) +
  ink(
    'M16,118C16,84 224,84 224,118C224,156 176,166 120,166C64,166 16,156 16,118Z',
    pic.lin({ 0: '#e7c184', 1: '#a8703a' }),
    4,
  ) +
  oval(120, 114, 92, 26, pic.lin({ 0: '#8a5a35', 1: '#c99a5d' })) +
  ovalLine(120, 114, 92, 26, '#7e4819', 2.5, 0.6);

/**
 * Drawn lying flat around its own origin, then scaled, turned by degrees and moved. The turn
 * therefore pivots on the leaf's middle and x, y is where that middle lands.
 */
const leaf = (x: number, y: number, turn: number, k = 1): string =>
  group(
    ink('M-62,0C-40,-22 34,-24 66,0C34,18 -40,18 -62,0Z', LEAF, 3) + line('M-54,0H56', light(LEAF, 0.5), 3, 0.8),
    `translate(${x} ${y}) rotate(${turn}) scale(${k})`,
  );

/** A dumpling in its leaf, tied with a string. */
const dumpling = (pic: Pic, x: number, y: number, string: string, k = 1): string =>
  group(
    ink('M0,-52C12,-52 56,14 50,24C44,34 -44,34 -50,24C-56,14 -12,-52 0,-52Z', pic.lin({ 0: '#8cc56d', 1: LEAF }), 4) +
      line('M0,-50C-6,-20 -18,10 -34,28M0,-50C10,-22 22,6 36,26', dark(LEAF, 0.3), 2.5, 0.7) +
      line('M-34,-2Q0,14 34,-2M-44,14Q0,32 44,14', string, 5) +
      line('M0,8l-14,16M0,8l14,16', string, 4),
    `translate(${x} ${y}) scale(${k})`,
  );

const grains = (seed: string, x: number, y: number, rx: number, ry: number): string =>
  times(26, (i) => {
    const at = (feature: string) => chance(`${seed}${i}`, feature);
    const turn = at('turn') * Math.PI * 2;
    // The square root spreads the grains evenly over the oval. Used directly, the draw would crowd
    // them in the centre, since outer rings have more area; a draw of 0.25 becomes half the
    // radius.
    const far = Math.sqrt(at('far'));
    return oval(x + Math.cos(turn) * rx * far, y + Math.sin(turn) * ry * far, 6, 3.4, '#ffffff');
  });

/**
 * Needs no gradient, so it is a ready string and not a function of pic like the tray.
 */
const steam = line('M84,42q-14,-14 0,-26M120,34q-14,-14 0,-28M156,42q-14,-14 0,-26', '#ffffff', 6, 0.75);

/** What lies on a place of the table after each step: leaves, rice, dumplings, a steamer, a gift. */
const DESKS: readonly ((pic: Pic) => string)[] = [
  (pic) =>
    tray(pic) +
    leaf(104, 108, -16) +
    leaf(140, 104, 20) +
    leaf(118, 92, 2, 1.05) +
    both(dot(70, 92, 5, '#dff4ff'), 120),
  (pic) =>
    tray(pic) +
    leaf(70, 112, -30, 0.8) +
    leaf(172, 112, 30, 0.8) +
    ink(
      'M62,92C64,60 176,60 178,92C178,126 150,136 120,136C90,136 62,126 62,92Z',
      pic.lin({ 0: '#9cd0e4', 1: '#3f7fa6' }),
      4,
    ) +
    oval(120, 88, 52, 18, RICE) +
    oval(120, 78, 38, 18, RICE) +
    grains('rice', 120, 80, 44, 18) +
    dot(106, 72, 8, '#a3282f') +
    dot(132, 78, 8, '#a3282f') +
    dot(120, 64, 8, '#a3282f'),
  (pic) =>
    tray(pic) +
    dumpling(pic, 76, 92, STRINGS[0]) +
    dumpling(pic, 164, 92, STRINGS[2]) +
    dumpling(pic, 120, 108, STRINGS[1]),
  (pic) =>
    steam +
    tray(pic) +
    ink('M40,78H200V126C200,146 40,146 40,126Z', pic.lin({ 0: '#f0d29a', 1: '#b98146' }), 4) +
    line('M40,104Q120,122 200,104', '#8a5a35', 4) +
    oval(120, 80, 80, 20, '#8a5a35') +
    dumpling(pic, 86, 74, STRINGS[0], 0.62) +
    dumpling(pic, 154, 74, STRINGS[2], 0.62) +
    dumpling(pic, 120, 80, STRINGS[1], 0.62),
  (pic) =>
    tray(pic) +
    ink(plate(50, 62, 140, 76, 10), pic.lin({ 0: '#f58f70', 1: C.red3 }), 4) +
    ink(plate(42, 44, 156, 30, 9), pic.lin({ 0: '#ffb08f', 1: C.red2 }), 4) +
    flat('M110,44h20v94h-20Z', C.gold1) +
    line('M110,44v94M130,44v94', C.gold3, 2) +
    ink('M120,44C96,14 70,24 78,38C86,48 106,46 120,44C134,46 154,48 162,38C170,24 144,14 120,44Z', C.gold1, 3.5) +
    dumpling(pic, 196, 124, STRINGS[1], 0.5),
];

/** `step` counts from 1. */
export function fairDesk(step: number): string {
  const pic = new Pic();
  // Steps past the last start over: step 5 shows the gift and step 6 the leaves again. Step 0
  // would give index -1, where there is no drawing to call, and throw.
  return pic.end(DESK.width, DESK.height, DESKS[(step - 1) % DESKS.length]!(pic));
}
