/** Places below the open sky. */
import { lantern } from '../buildings/parts.ts';
import { blossom, flowers, grove, lilies, pond, tufts } from '../countryside.ts';
import { cloud, MOODS, mistBand, peaks, pine, sky } from '../land.ts';
import {
  at,
  C,
  dark,
  dot,
  flat,
  glow,
  group,
  light,
  line,
  loop,
  oval,
  ovalLine,
  type Pic,
  plate,
  rect,
  scatter,
  times,
} from '../paint.ts';
import { FLOOR, H, LIGHT, land, meadow, mirror, roof, sparks, W, X } from './parts.ts';

const { day, dusk, night, dawn, spring } = MOODS;

export function paddock(pic: Pic): string {
  // A post's foot is at 438 + 84 = 522, twelve below the edge of the grass at `FLOOR`. The fence
  // therefore has to follow `meadow`, which would otherwise cut the posts off.
  const post = (i: number): string => flat(plate(i * 66 - 14, 438, 14, 84, 4), pic.lit('#b98a5c'));
  const fence = rect(0, 456, W, 11, '#c99a68') + rect(0, 490, W, 11, '#b98a5c') + times(12, post);
  // The wall begins at x -30, so the stable runs out of the picture on the left. Its roof is
  // centred on 54 and 236 wide, which puts the right eaves at 172, a good 32 beyond the wall's end
  // at 140.
  const stable =
    rect(-30, 372, 170, 146, pic.lit('#c98b62')) +
    flat('M30,518V436Q60,404 90,436V518Z', '#5a3a34') +
    line('M-30,404H140', '#8a5a44', 5, 0.6) +
    roof(pic, 54, 376, 236, 62, C.azure3);
  const hay = 'M556,522C560,470 600,448 640,448C684,448 716,474 730,522Z';
  // The sun stands at y 300 here, not at `LIGHT`, and the ring around it has to use the same
  // middle. Stable, hay and fence come after the meadow because they reach below its upper edge.
  return (
    land(pic, spring, 'paddock', X, 300, 150) +
    loop(X, 300, 172, spring.sun, 3, 0.6) +
    grove(560, 470, 1.5, '#4f9474') +
    meadow(pic, spring) +
    fence +
    stable +
    flat(hay, pic.lit('#e9c46a')) +
    line('M580,500L600,466M612,512L622,462M650,510L646,460M690,504L674,466', '#b9893c', 3, 0.6) +
    blossom(676, 470, 2.1) +
    // Where the mounts walk about, no sheet covers the meadow.
    oval(330, 850, 300, 130, '#fffbd0', 0.16) +
    pond(pic, 580, 930, 1.2) +
    lilies(580, 926, 1) +
    grove(60, 760, 1.5, '#4f9474') +
    grove(680, 740, 1.3, '#4f9474') +
    blossom(100, 960, 1.8) +
    flowers('paddock1', 240, 720, 90, 9, 1.5) +
    flowers('paddock2', 320, 980, 90, 11, 1.6) +
    tufts('paddock', 20, 540, 680, 60, 12, '#3d7f60', 1.4) +
    tufts('meadow', 40, 660, 640, 380, 24, '#2f6f58', 1.6)
  );
}

/** The sea of clouds outside a cave: crystals shine on both sides of its mouth. */
export function cavern(pic: Pic): string {
  const rock = pic.lin({ 0: '#1f3350', 0.6: '#3a4f78', 1: '#2b3d63' });
  // The path goes around the outside of the rock and back along the ragged edge of the mouth, so
  // the opening is simply left out and needs no mask. The bright edge below reuses this string and
  // strips its outer corners with two patterns. They match the exact start `M0,0H720V620H640` and
  // the ending `H0Z`; if either is changed here, the pattern finds nothing and the bright line
  // also follows the outside of the rock.
  const mouth =
    'M0,0H720V620H640C610,560 640,500 606,440C640,372 590,300 566,232C520,210 500,158 452,176C420,140 380,168 352,146C318,170 290,142 262,178C214,170 190,226 152,240C150,306 92,360 116,440C84,500 110,566 76,620H0Z';
  // The shape stands on its origin, so `y` is the crystal's foot and `k` makes it grow upwards.
  // With `y` 560 and `k` 1.05 the tip is at 560 - 112 * 1.05 = 442.4. The glow comes first, to lie
  // behind the stone.
  const crystal = (x: number, y: number, k: number, tone: string): string =>
    dot(x, y - 30 * k, 80 * k, glow(pic, tone, 0.55)) +
    at(
      x,
      y,
      k,
      flat(
        'M-30,0L-44,-44L-30,-66L-16,-44L-14,0ZM-16,0L-18,-84L0,-112L18,-84L16,0ZM14,0L18,-40L34,-60L46,-36L36,0Z',
        pic.lin({ 0: light(tone, 0.7), 0.6: tone, 1: dark(tone, 0.3) }),
      ) + line('M0,-112V-6M-30,-66V-4M34,-60V-4', '#ffffff', 2, 0.45),
    );
  // The clouds come before the rock, so they show through the mouth alone. The ground starts at
  // 530 and hides the rock's lower edge at 620; the crystals follow it, since their feet stand
  // between 560 and 592. The ground's rect is longer than the picture, and the view cuts it off.
  return (
    land(pic, day, 'cavern', X, LIGHT, 170) +
    loop(X, LIGHT, 192, day.sun, 3, 0.6) +
    cloud(150, 480, 260, day.mist, 0.9) +
    cloud(380, 500, 240, day.mist, 0.9) +
    flat(mouth, rock) +
    line(mouth.replace(/^M0,0H720V620H640/, 'M640,620').replace(/H0Z$/, ''), '#8fb9d8', 5, 0.4) +
    rect(0, FLOOR + 20, W, H, pic.lin({ 0: '#4a648c', 0.12: '#35507a', 1: C.azure5 })) +
    oval(X, 580, 320, 70, glow(pic, '#d9f4f2', 0.7)) +
    crystal(64, 560, 1.05, '#5fc9d6') +
    crystal(132, 590, 0.6, '#9a7ae0') +
    crystal(654, 566, 1.1, '#9a7ae0') +
    crystal(586, 592, 0.6, '#5fc9d6') +
    sparks(pic, '#a9f0f2')
  );
}

/** The eight signs around the light, above the clouds. */
export function signs(pic: Pic): string {
  // Bit `i` of the code decides row `i`, and row 0 is the outermost one once the sign stands in
  // the ring. A set bit gives one whole bar, a clear bit two short ones with a gap of 6. Code 3 is
  // binary 011: rows 0 and 1 are whole, and row 2, next to the light, is broken.
  const bars = (code: number): string =>
    times(3, (i) => {
      // The rows start at -17, -5 and 7 and are 7 high, so a sign fills -17 to 14 around its
      // origin.
      const y = i * 12 - 17;
      return (code >> i) & 1 ? rect(-21, y, 42, 7, C.gold1) : rect(-21, y, 18, 7, C.gold1) + rect(3, y, 18, 7, C.gold1);
    });
  // SVG applies the right-hand transform first: a sign moves up to 214 above the light and is then
  // turned about the light's middle. It fills the radii 200 to 231, between the two gold circles
  // at 186 and 244. The order of the codes decides which sign stands where: 7 at the top, 3 at 45
  // degrees clockwise, 0 at the bottom. Eight places need eight codes.
  const ring = times(8, (i) =>
    group(bars([7, 3, 5, 1, 0, 4, 2, 6][i]!), `rotate(${i * 45} ${X} ${LIGHT}) translate(${X} ${LIGHT - 214})`),
  );
  // Clouds and ground are added after the ring, so they lie over the lowest sign, which reaches
  // down to y 340 + 231 = 571.
  return (
    land(pic, night, 'signs', X, LIGHT, 180) +
    loop(X, LIGHT, 186, C.gold1, 4, 0.9) +
    loop(X, LIGHT, 244, C.gold1, 3, 0.7) +
    ring +
    cloud(-40, 470, 300, night.mist, 0.9) +
    cloud(470, 486, 290, night.mist, 0.9) +
    rect(
      0,
      FLOOR,
      W,
      H - FLOOR,
      pic.lin({ 0: [night.mist, 0], 0.1: night.ground[1], 0.3: night.ground[2], 1: C.azure5 }),
    ) +
    ovalLine(X, 580, 320, 64, C.gold1, 2, 0.35) +
    mirror(pine(pic, -6, 640, 0.8, night.near)) +
    sparks(pic, C.gold1)
  );
}

/** Lights of the fallen on stone pillars, and the river of stars above them. */
export function spirits(pic: Pic): string {
  // The flame's foot is at the origin, so a smaller copy keeps its foot and loses height. `pillar`
  // uses this to set a white core of 0.55 into the coloured flame.
  const flame = 'M0,0C-26,-14 -20,-44 0,-72C18,-46 28,-16 0,0Z';
  // The origin lies at the top of the shaft, and the shaft runs 180 units down from it. With `k`
  // 0.95 and `y` 440 it ends at 611, well below the edge of the ground, so the pillars have to be
  // drawn after the ground.
  const pillar = (x: number, y: number, k: number, tone: string): string =>
    dot(x, y - 40 * k, 90 * k, glow(pic, tone, 0.6)) +
    at(
      x,
      y,
      k,
      flat('M-24,0H24L30,180H-30Z', pic.lin({ 0: '#8d97c4', 1: '#39406e' })) +
        flat(plate(-34, -10, 68, 16, 5), '#a9b2d8') +
        at(0, -10, 1, flat(flame, tone)) +
        at(0, -12, 0.55, flat(flame, '#ffffff')),
    );
  // Each arc runs over the top from left to right, the widest from 72,370 to 648,356. Its ends lie
  // 2r apart across and also differ in height, so the given radii are slightly too small; SVG then
  // enlarges them evenly until the arc fits.
  const stream = [150, 196, 242, 288]
    .map((r, i) => `M${X - r},${LIGHT + 30}A${r},${r * 0.9} 0 0 1 ${X + r},${LIGHT - 20 + i * 12}`)
    .join('');
  // The four pillars are placed one by one instead of mirrored, because each flame has its own
  // tone.
  return (
    rect(0, 0, W, 700, pic.lin({ 0: '#1b1f4a', 0.5: '#4a5598', 1: '#a9a4d8' })) +
    dot(X, LIGHT, 330, glow(pic, '#c9d6ff', 0.7)) +
    dot(X, LIGHT, 176, '#e9edff', 0.92) +
    line(stream, '#dfe6ff', 3, 0.4) +
    peaks(pic, 'spirits', W, FLOOR + 10, 80, 210, 170, '#5f6aa8', '#c3c0ea') +
    mistBand(pic, 400, 160, W, '#c3c0ea', 0.7) +
    rect(0, FLOOR, W, H - FLOOR, pic.lin({ 0: '#8f95c8', 0.14: '#5d669e', 0.45: '#34406e', 1: C.azure5 })) +
    pillar(176, 420, 0.55, '#7fe0d0') +
    pillar(544, 420, 0.55, '#f2a0c0') +
    pillar(64, 440, 0.95, '#8fc4ff') +
    pillar(656, 440, 0.95, '#ffc46a')
  );
}

/** Two stone guardians beside the way into the mountain. */
export function guardians(pic: Pic): string {
  const stone = pic.lin({ 0: '#c3cbb8', 0.5: '#7f9a94', 1: '#3f6670' });
  // This is the left guardian, within x 0 to 200; `mirror` makes the right one. The plinth comes
  // last and covers the statue's foot between 530 and 540.
  const guard =
    flat(
      'M14,540V470C4,430 24,392 54,384C34,366 34,330 58,316C52,296 64,276 76,268C76,288 86,300 100,302C116,300 128,292 132,270C146,284 150,304 144,320C166,336 164,368 148,384C180,396 192,430 184,470V540Z',
      stone,
    ) +
    dot(82, 344, 7, C.gold0) +
    dot(120, 344, 7, C.gold0) +
    line('M84,370Q101,382 118,370M60,420Q100,446 142,420M50,470H150', '#2f5560', 5, 0.5) +
    flat(plate(0, 530, 200, 34, 6), '#6f8c8a');
  // Both arches are exact half circles around the light: 206 to 514 is twice 154, and 220 to 500
  // twice 140, which leaves a gold frame 14 wide. The ground starts at 530 and hides their feet at
  // 560. The guardians follow it, so that their plinths stand on top.
  return (
    land(pic, dusk, 'guardians', X, LIGHT, 170) +
    flat(
      'M120,560C170,420 190,250 262,176Q360,96 458,176C530,250 550,420 600,560Z',
      pic.lin({ 0: '#5d7f8c', 1: '#8fa09a' }),
      0.9,
    ) +
    dot(X, LIGHT, 300, glow(pic, C.gold1, 0.6)) +
    flat(`M206,560V${LIGHT}A154,154 0 0 1 514,${LIGHT}V560Z`, C.gold3) +
    flat(`M220,560V${LIGHT}A140,140 0 0 1 500,${LIGHT}V560Z`, pic.lin({ 0: '#fff3cf', 0.6: '#ffdf9a', 1: '#f0b865' })) +
    rect(0, FLOOR + 20, W, H, pic.lin({ 0: '#c3b58e', 0.1: '#7f8f84', 0.4: '#3f6472', 1: C.azure5 })) +
    mirror(guard) +
    oval(X, 580, 300, 60, glow(pic, C.gold0, 0.7))
  );
}

/** The lair below the guild's grounds: horns around its mouth, and embers on the rock. */
export function den(pic: Pic): string {
  const rock = pic.lin({ 0: '#2b2038', 0.5: '#5f3a4c', 1: '#8a5050' });
  const horn = flat(
    'M150,540C60,470 40,330 96,210C104,180 128,150 150,136C136,190 132,240 150,290C170,350 200,400 214,470Z',
    pic.lin({ 0: '#fff3dc', 0.5: '#d9c0a0', 1: '#8a6a64' }),
  );
  // These ridges follow the horn's curve by hand, so they need new points whenever the horn's
  // outline changes.
  const ridge = line(
    'M92,250C110,256 128,254 140,246M82,320C106,328 132,326 152,314M92,390C120,400 150,396 176,380',
    '#8a6a64',
    5,
    0.6,
  );
  // The flame ends at 490 and the bowl begins at 486, so the bowl is drawn later and its rim
  // covers the foot of the fire.
  const bowl =
    dot(56, 470, 96, glow(pic, '#ff9a4a', 0.8)) +
    flat(
      'M56,490C24,480 28,444 46,414C58,432 82,452 78,474C76,484 68,490 56,490Z',
      pic.lin({ 0: '#e0523d', 1: '#ffc46a' }),
    ) +
    flat('M14,486H98L84,516H28Z', '#4a3348') +
    flat('M40,516h32l8,60h-48z', '#3a2840');
  // The dark arch is 20 larger than the glowing one on each side and at the top, which gives the
  // mouth an even rim. The ground from 520 is added after the mirrored horns and covers their
  // roots at 540 along with the arches' feet at 550.
  return (
    rect(0, 0, W, FLOOR + 20, rock) +
    scatter('40 150 120, 250 120 150, 470 130 160, 690 160 120', (x, y, r) => dot(x!, y!, r!, '#3a2840', 0.5)) +
    dot(X, LIGHT, 340, glow(pic, '#ffb06a', 0.75)) +
    flat(`M176,${FLOOR + 40}V${LIGHT}A184,196 0 0 1 544,${LIGHT}V${FLOOR + 40}Z`, '#3a2840') +
    flat(
      `M196,${FLOOR + 40}V${LIGHT}A164,176 0 0 1 524,${LIGHT}V${FLOOR + 40}Z`,
      pic.lin({ 0: '#ffdf9a', 0.5: '#f2a064', 1: '#b9504a' }),
    ) +
    mirror(horn + ridge + bowl) +
    rect(0, FLOOR + 10, W, H, pic.lin({ 0: '#9a5f58', 0.1: '#6a4050', 0.4: '#33304f', 1: C.azure5 })) +
    line(
      'M30,560L150,548L240,586L360,566L470,590L590,552L700,570M90,640L260,622L380,650L560,626L680,648',
      '#ffb06a',
      4,
      0.35,
    ) +
    oval(X, 580, 310, 66, glow(pic, '#ffd0a0', 0.7)) +
    sparks(pic, '#ff9a4a')
  );
}

/** The night of the sky lanterns: hundreds of lights rise from the roofs of the city. */
export function lanternNight(pic: Pic): string {
  // The third number sets the size of a light: 10 gives a lantern 16 wide and 23 high in a glow of
  // radius 40.
  const far = scatter(
    '60 180 7, 130 330 9, 250 150 6, 330 250 5, 420 170 7, 520 130 6, 640 190 9, 690 320 7, 40 470 10, 210 560 8, 340 620 9, 480 580 8, 600 520 10, 690 600 8, 110 640 9, 270 420 6, 450 420 6, 580 350 6',
    (x, y, r) =>
      dot(x!, y!, r! * 4, glow(pic, '#ffb45a', 0.6)) +
      flat(plate(x! - r! * 0.8, y! - r! * 1.2, r! * 1.6, r! * 2.3, r! * 0.6), pic.lin({ 0: '#f28a4a', 1: '#ffe09a' })),
  );
  const house = (i: number): string => {
    // Walls are 150 * 0.84 = 126 wide and stand 124 apart, so no sky shows between them. The tops
    // step through 770, 744 and 718 and then repeat. Even the highest wall reaches 918, past the
    // ground's start at 850, so no lower edge is seen.
    const [x, w, y] = [i * 124 - 20, 150, 770 - (i % 3) * 26];
    const panes = times(3, (k) => rect(x - 40 + k * 32, y + 24, 18, 28, '#ffcf7a'));
    return rect(x - w * 0.42, y, w * 0.84, 200, '#2b3a5c') + panes + roof(pic, x, y + 6, w, 44, '#1f4a68');
  };
  // The lights come after the mountains, which would otherwise hide the low ones.
  return (
    rect(0, 0, W, 900, pic.lin({ 0: '#141c44', 0.5: '#3f4a86', 0.8: '#a8688a', 1: '#f0a878' })) +
    dot(560, 250, 150, glow(pic, '#fff3dc', 0.4)) +
    dot(560, 250, 54, '#fff3dc', 0.95) +
    peaks(pic, 'lanterns', W, 780, 90, 210, 180, '#4a4a80', '#b07a94') +
    far +
    times(7, house) +
    rect(0, 850, W, H - 850, pic.lin({ 0: '#2b3a5c', 0.3: C.azure5, 1: C.azure5 }))
  );
}

/** A white wall with a round gate, and toys that somebody has left there. */
export function courtyard(pic: Pic): string {
  // The string hangs from the lower corner in two relative curves of 40 each, so a kite at `y` 300
  // ends at 420.
  const kite = (x: number, y: number, tone: string) =>
    flat(`M${x},${y - 34}L${x + 26},${y}L${x},${y + 40}L${x - 26},${y}Z`, pic.lit(tone)) +
    line(
      `M${x},${y - 34}V${y + 40}M${x - 26},${y}H${x + 26}M${x},${y + 40}q-16,22 4,40q18,18 -2,40`,
      '#ffffff',
      2.4,
      0.7,
    );
  const tiles = times(24, (i) => dot(i * 31 + 4, 196, 11, i % 2 ? C.azure3 : C.azure4));
  return (
    sky(pic, dawn, W, 300, 600, 130, 40) +
    cloud(40, 150, 180, '#ffffff', 0.7) +
    cloud(430, 132, 170, '#ffffff', 0.7) +
    rect(0, 206, W, FLOOR - 206, pic.lin({ 0: '#fffaf0', 1: '#e6d9cf' })) +
    rect(0, 172, W, 24, C.azure3) +
    rect(0, 166, W, 9, C.azure2) +
    tiles +
    `<g clip-path="${pic.clip(`<circle cx="${X}" cy="${LIGHT + 20}" r="178"/>`)}">${at(0, 30, 1, land(pic, spring, 'yard', X, 290, 96)) + blossom(236, 520, 2) + blossom(490, 526, 1.7) + rect(0, 500, W, 60, spring.ground[0])}</g>` +
    loop(X, LIGHT + 20, 186, C.azure3, 16) +
    loop(X, LIGHT + 20, 176, C.gold1, 3, 0.9) +
    kite(92, 300, '#f2907a') +
    kite(636, 292, '#7fb4d6') +
    grove(40, 500, 1.7, '#5fa383') +
    grove(640, 500, 1.7, '#5fa383') +
    rect(0, FLOOR, W, H - FLOOR, pic.lin({ 0: '#e9dcc4', 0.14: '#b9b7a8', 0.45: '#5f7f8c', 1: C.azure5 })) +
    line(
      `M0,552H720M0,612H720M0,692H720${times(9, (i) => `M${X + (i - 4) * 100},${FLOOR}L${X + (i - 4) * 230},820`)}`,
      '#7a7468',
      2.4,
      0.2,
    ) +
    oval(X, 576, 300, 60, glow(pic, '#fffaf0', 0.8))
  );
}

/** Stalls below lanterns, and roofs behind them. */
export function market(pic: Pic): string {
  const stall = (x: number, y: number, k: number, tone: string): string => {
    const strip = (i: number) =>
      flat(`M${-96 + i * 24},-150H${-72 + i * 24}L${-84 + i * 28 - 12},-104q-14,12 -28,0Z`, i % 2 ? '#fff4dc' : tone);
    // The order makes the depth: posts and dark back, then the goods, then the awning, and the
    // counter last. The goods end at -46, just where the counter begins, so they seem to stand on
    // it. Their four tones belong to the four places of `times`.
    return at(
      x,
      y,
      k,
      rect(-92, -150, 9, 150, '#7a5038') +
        rect(83, -150, 9, 150, '#7a5038') +
        rect(-92, -106, 184, 60, '#4a3a48') +
        times(4, (i) => flat(plate(-78 + i * 42, -76, 30, 30, 8), pic.lit([C.gold2, C.jade2, C.red2, '#8a62c2'][i]!))) +
        times(8, strip) +
        flat('M-104,-154H104L92,-176H-92Z', dark(tone, 0.15)) +
        flat(plate(-100, -46, 200, 48, 6), pic.lit('#b5733f')) +
        line('M-92,-30H92', '#fbdf94', 3, 0.6),
    );
  };
  // The wall's height is taken from `FLOOR`, so a house stands on the ground whatever its `y` is.
  const house = (x: number, w: number, y: number): string =>
    rect(x - w * 0.4, y, w * 0.8, FLOOR - y, pic.lin({ 0: '#e6cfae', 1: '#b99a86' })) +
    times(4, (i) => rect(x - w * 0.32 + i * w * 0.17, y + 26, w * 0.1, 34, '#ffd98a')) +
    roof(pic, x, y + 8, w, 54, C.azure3);
  // `T` mirrors the control point of the first half, so the rope sags on the left and rises on the
  // right. The offsets follow that curve by hand: 34 below `y` at x 160, 24 above it at x 560. A
  // new curve needs new offsets, one for each of the six places.
  const string = (y: number) =>
    line(`M0,${y}Q180,${y + 64} 360,${y + 6}T720,${y}`, '#5a3a34', 3, 0.8) +
    [60, 160, 262, 458, 560, 660]
      .map((x, i) => at(x, y + [22, 34, 26, -10, -24, -12][i]! + 4, 1.15, lantern(pic, 0, 0)))
      .join('');
  // Far things come first: hills, houses, lanterns, stalls. The ground from 510 closes the picture
  // and covers the lowest part of the stalls.
  return (
    land(pic, dusk, 'market', 520, 190, 60) +
    house(90, 230, 290) +
    house(366, 260, 250) +
    house(640, 240, 300) +
    string(176) +
    stall(110, 524, 1, C.red2) +
    stall(360, 516, 0.94, C.jade2) +
    stall(612, 524, 1, C.azure2) +
    rect(0, FLOOR, W, H - FLOOR, pic.lin({ 0: '#e0c79a', 0.14: '#a59b86', 0.45: '#546f78', 1: C.azure5 })) +
    line('M0,560H720M0,626H720M0,716H720', '#5a4a58', 2.4, 0.2)
  );
}
