/**
 * Grounds of the summons: an altar on a terrace above the clouds, or a lotus pond. They are as large as the tallest
 * screen, in the coordinates of the lowest: what is summoned appears at 360, 420, over the altar's top at y 640.
 */
import { lantern, roof } from './buildings/parts.ts';
import { cloud, MOODS, type Mood, mistBand, moodOf, peaks, pine, sky } from './land.ts';
import {
  at,
  bead,
  both,
  C,
  dark,
  dot,
  flat,
  glow,
  group,
  hangingCloth,
  ink,
  light,
  line,
  loop,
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
 * The box is even about x 360: it runs from -79 to 799 and from y -140 to 1420. altarGround hands
 * it on as the view box, so full-width bands must start at its left edge and not at 0.
 */
export const ALTAR_GROUND = { x: -79, y: -140, width: 878, height: 1560 } as const;
const X = 360;
/**
 * Sky and hills meet the floor here. The floor bands are 860 high because 560 + 860 = 1420, the
 * lower edge of ALTAR_GROUND; a change of one needs the other.
 */
const HORIZON = 560;

/**
 * Draws a left half and its mirror image about x 360, so a point at 92 comes again at 720 - 92 =
 * 628. Callers give it only the left side.
 */
const mirror = (body: string): string => both(body, X);
const band = (top: number, height: number, fill: string): string =>
  rect(ALTAR_GROUND.x, top, ALTAR_GROUND.width, height, fill);
const stoneOf = (mood: Mood): string => mix(C.silk0, mood.ground[0], 0.4);

function distance(pic: Pic, mood: Mood, seed: string): string {
  const { x, y, width } = ALTAR_GROUND;
  const land =
    cloud(60, 330, 230, mood.mist, 0.55) +
    cloud(600, 250, 240, mood.mist, 0.5) +
    peaks(pic, `${seed}far`, width, 590, 130, 290, 170, mood.far, mood.mist) +
    mistBand(pic, 430, 180, width, mood.mist, 0.6) +
    peaks(pic, `${seed}near`, width, 610, 80, 170, 210, mood.mid, mood.mist);
  // The sky is shifted both ways, so the sun's place is counted from its corner: 360 + 79 = 439
  // and 390 + 140 = 530. The ring round the sun is not shifted and uses 360, 390 directly. The sky
  // ends at -140 + 760 = 620, below the horizon, where the floor covers it.
  return (
    at(x, y, 1, sky(pic, mood, width, 760, X - x, 390 - y, 150)) +
    loop(X, 390, 170, mood.sun, 3, 0.6) +
    at(x, 0, 1, land)
  );
}

// ---- the terrace

function railing(pic: Pic, mood: Mood): string {
  const stone = stoneOf(mood);
  const post = pic.lit(stone, 0.3, 0.25);
  // Thirteen posts 72 apart fill the width exactly: the first starts at -79 and the last at 785,
  // 14 wide, ending at 799. They come after the rails, which pass behind them.
  return (
    band(HORIZON - 36, 8, stone) +
    band(HORIZON - 28, 3, dark(stone)) +
    band(HORIZON - 12, 14, dark(stone, 0.18)) +
    times(
      13,
      (i) => flat(plate(i * 72 - 79, HORIZON - 46, 14, 50, 3), post) + dot(i * 72 - 72, HORIZON - 51, 7, C.gold1),
    )
  );
}

function terrace(pic: Pic, mood: Mood): string {
  const [pale, middle, deep] = mood.ground;
  // Slabs in perspective. The long joints start 72 apart under the middles of the railing's posts
  // and fan out to 230 apart at y 1100, with the seventh upright at x 360; the cross joints get
  // wider gaps towards the front, from 34 to 114.
  const joints =
    times(13, (i) => `M${X + (i - 6) * 72},${HORIZON}L${X + (i - 6) * 230},1100`) +
    [584, 618, 664, 724, 800, 896, 1010].map((y) => `M-79,${y}H799`).join('');
  return (
    band(HORIZON, 860, pic.lin({ 0: pale, 0.14: middle, 0.42: deep, 1: dark(deep) })) +
    line(joints, dark(deep, 0.4), 2, 0.2) +
    railing(pic, mood) +
    mirror(pine(pic, -14, 600, 0.9, mood.near))
  );
}

/** A round block of stone, by the middle of its top. */
function drum(pic: Pic, x: number, y: number, radius: number, height: number, stone: string): string {
  const depth = radius * 0.23;
  // The front half of the rim, from left to right and bowed downwards, at a distance below the
  // top. The same curve serves as lower edge, as gold band at half height and as bright upper
  // edge, so these stay parallel.
  const front = (down: number) => `M${x - radius},${n(y + down)}a${radius},${n(depth)} 0 0 0 ${2 * radius},0`;
  const side = pic.lin({ 0: dark(stone, 0.5), 0.4: dark(stone, 0.2), 1: dark(stone, 0.55) }, 0, 0, 1, 0);
  return (
    oval(x, y + height + 5, radius * 1.05, depth * 1.08, '#1a1430', 0.22) +
    flat(`${front(height)}V${y}H${x - radius}Z`, side) +
    line(front(height / 2), C.gold2, 2.4, 0.9) +
    oval(x, y, radius, depth, pic.lin({ 0: dark(stone, 0.12), 1: light(stone) })) +
    line(front(0), '#fff', 2, 0.7) +
    ovalLine(x, y, radius * 0.88, depth * 0.84, C.gold3, 2, 0.5)
  );
}

function altar(pic: Pic, mood: Mood, shine: string): string {
  const stone = stoneOf(mood);
  // From the widest drum up, since each must cover the middle of the one below. The feet nearly
  // meet the tops: 662 + 24 = 686 over 690, and 638 + 22 = 660 over 662. Moving one drum means
  // moving the others, and the stairs too.
  return (
    drum(pic, X, 690, 280, 28, stone) +
    drum(pic, X, 662, 222, 24, stone) +
    drum(pic, X, 638, 164, 22, stone) +
    oval(X, 640, 200, 50, glow(pic, shine, 0.85))
  );
}

function stairs(pic: Pic): string {
  const step = (i: number) => {
    // Each step is 10 wider and 18 lower than the last, a light tread of 9 over a dark front of 9,
    // so no gap is left. The sixth starts at 764 and ends at 782, where the carpet takes over.
    const [half, y] = [46 + i * 5, 674 + i * 18];
    return rect(X - half, y, 2 * half, 9, pic.lit(C.red2)) + rect(X - half, y + 9, 2 * half, 9, C.red4);
  };
  return (
    flat(`M${X - 74},782H${X + 74}L${X + 150},1100H${X - 150}Z`, pic.lin({ 0: C.red2, 0.4: C.red3 })) +
    times(6, step) +
    mirror(line(`M${X - 45},675L${X - 75},782L${X - 150},1100`, C.gold2, 5))
  );
}

/** Two plinths in front, whose tops are at 92 and 628, 750. */
function plinths(pic: Pic, mood: Mood, shine: string): string {
  return mirror(
    drum(pic, 92, 806, 70, 16, stoneOf(mood)) +
      drum(pic, 92, 762, 44, 42, C.azure2) +
      drum(pic, 92, 750, 62, 14, stoneOf(mood)) +
      dot(92, 680, 100, glow(pic, shine, 0.7)),
  );
}

/** Light behind what floats at 116 and 604, 410, and a cloud below it. */
const haloes = (pic: Pic, shine: string): string =>
  mirror(
    dot(116, 410, 86, glow(pic, shine, 0.9)) + loop(116, 410, 60, C.gold0, 2, 0.8) + cloud(54, 466, 124, C.silk0, 0.95),
  );

const sparks = (pic: Pic, tone: string): string =>
  scatter(
    '214 470 4, 250 300 3, 196 372 3, 500 452 4, 530 410 3, 452 262 3, 290 250 2, 180 640 3, 548 636 3, 36 560 3, 690 540 3',
    (x, y, r) => dot(x!, y!, r! * 4, glow(pic, tone, 0.7)) + dot(x!, y!, r!, C.gold0),
  );

// ---- what stands on the altar

function furnace(pic: Pic): string {
  const bronze = pic.lin({ 0: C.jade4, 0.35: C.jade2, 1: C.jade4 }, 0, 0, 1, 0);
  const gold = pic.lin({ 0: C.gold0, 0.4: C.gold2, 1: C.gold3 });
  // The foot of the flames is at y 0, so the same outline at scale 0.62 makes an inner flame that
  // stands on the same spot.
  const flames =
    'M-66,0C-88,-26 -62,-40 -66,-66C-48,-56 -44,-42 -36,-34C-40,-62 -10,-70 -4,-104C22,-80 30,-58 28,-38C42,-44 50,-56 54,-72C76,-48 82,-22 66,0Z';
  const ear = ink('M278,546C246,544 240,516 244,492H262C260,512 264,526 282,528Z', gold, 3);
  const leg = ink('M296,596C282,616 298,630 284,646H310C316,630 322,620 328,608Z', gold, 3);
  // Flames, ears and side legs come before the vessel, which hides where they start; the middle
  // leg, the rim and the boss come after it, as they stand in front.
  return (
    oval(X, 644, 100, 16, '#1a1430', 0.3) +
    dot(X, 500, 150, glow(pic, '#ff9a3a', 0.75)) +
    at(X, 526, 1, flat(flames, pic.lin({ 0: C.red2, 1: '#f9a13a' }))) +
    at(X, 526, 0.62, flat(flames, pic.lin({ 0: C.gold1, 1: C.gold0 }))) +
    mirror(ear + leg) +
    ink('M284,532C256,580 296,620 360,620C424,620 464,580 436,532Z', bronze, 3.4) +
    mirror(line('M284,556H326M290,572C290,590 316,592 316,578C316,570 304,570 304,577', C.gold1, 3)) +
    ink('M346,612H374L370,640L376,654H344L350,640Z', gold, 3) +
    ink(plate(270, 518, 180, 18, 8), gold, 3) +
    bead(X, 574, 25, gold, 3) +
    bead(X, 574, 16, pic.rad({ 0: C.gold0, 0.6: '#f9a13a', 1: C.red2 }), 2)
  );
}

function gate(pic: Pic): string {
  const post = pic.lin({ 0: C.red4, 0.4: C.red2, 1: C.red3 }, 0, 0, 1, 0);
  // Only the left post; mirror adds the right one at 488 to 512. The lantern is drawn at 0, 0 and
  // then moved, so that scaling by 1.5 does not shift it.
  const side =
    rect(208, 290, 24, 310, post) +
    flat(plate(200, 572, 40, 34, 5), pic.lit(C.silk2)) +
    rect(206, 562, 28, 8, C.gold2) +
    flat('M232,310H284Q270,330 250,328Q248,348 232,354Z', C.gold2) +
    at(184, 322, 1.5, lantern(pic, 0, 0));
  return (
    mirror(side) +
    rect(190, 288, 340, 22, pic.lit(C.azure3)) +
    line('M196,301H524', C.gold1, 2) +
    roof(pic, X, 284, 390, 36, C.azure3, 0.72)
  );
}

function shrine(pic: Pic): string {
  const beam = pic.lin({ 0: [C.gold0, 0], 1: [C.gold0, 0.9] });
  return (
    drum(pic, X, 622, 86, 18, C.gold1) +
    drum(pic, X, 580, 54, 40, C.azure2) +
    drum(pic, X, 566, 80, 16, C.gold1) +
    flat('M250,330H470L428,566Q360,590 292,566Z', beam)
  );
}

// ---- the muster

/** Banners and fires on both sides of a carpet, where heroes are called. */
function muster(pic: Pic, mood: Mood): string {
  const tone = mix(mood.near, C.azure3, 0.5);
  // The shaft starts at top - 24 and is 640 - top long, so its foot is at 616 whatever the top is.
  const pole = (x: number, top: number, cloth: string): string =>
    rect(x - 5, top - 24, 10, 640 - top, pic.lit('#8a5a3c')) +
    dot(x, top - 30, 10, C.gold1) +
    rect(x - 50, top - 6, 100, 9, C.gold3) +
    flat(hangingCloth(x, top, 84, 190, 30), pic.lit(cloth, 0.2, 0.35)) +
    line(hangingCloth(x, top + 10, 66, 176, 23), C.gold1, 3, 0.8) +
    dot(x, top + 84, 24, C.gold1, 0.9) +
    flat(`M${x},${top + 66}l16,18l-16,18l-16,-18z`, cloth);
  const bowl =
    dot(196, 500, 90, glow(pic, FIRE, 0.75)) +
    flat(
      'M196,520C168,512 170,478 190,448C202,466 222,484 218,504C216,514 208,520 196,520Z',
      pic.lin({ 0: C.red2, 1: '#f9a13a' }),
    ) +
    flat('M196,520C184,514 186,494 196,478C206,494 208,512 196,520Z', C.gold0) +
    flat('M156,516H236L222,546H170Z', pic.lit(C.gold2)) +
    flat('M182,546h28l8,60h-44z', pic.lit(tone));
  return (
    terrace(pic, mood) +
    flat(`M${X - 96},${HORIZON}H${X + 96}L${X + 330},1100H${X - 330}Z`, C.red3, 0.5) +
    mirror(line(`M${X - 96},${HORIZON}L${X - 330},1100`, C.gold2, 5, 0.7) + pole(64, 322, C.red3) + bowl)
  );
}

// ---- the pond

const PETAL = 'M0,0C-34,-20 -32,-66 0,-96C32,-66 34,-20 0,0Z';

/** About 220 wide, with its foot at 0, 0. */
function lotus(pic: Pic): string {
  const fill = pic.lin({ 0: '#e8709a', 0.45: '#f9b9cb', 1: '#fff3f0' });
  // A petal points up from its foot at 0, 0, so rotate spreads them like a fan, and the outer
  // scale then flattens the whole ring. Outer petals come first and the inner ones overlap them.
  const petals = (angles: readonly number[], transform: string) =>
    group(angles.map((angle) => group(ink(PETAL, fill, 2, '#bd4c74'), `rotate(${angle})`)).join(''), transform);
  return (
    petals([-76, 76, -50, 50, -18, 18], 'scale(1.2 .85)') +
    oval(0, -32, 62, 15, pic.lit(C.gold1)) +
    petals([-84, 84, -56, 56, -26, 26, 0], 'translate(0 10) scale(1.1 .42)')
  );
}

function leaf(pic: Pic): string {
  const veins = times(9, (i) => `M0,0L${n(Math.cos(i * 0.7) * 88)},${n(Math.sin(i * 0.7) * 22)}`);
  return (
    ovalLine(0, 6, 124, 34, '#fff', 2, 0.4) +
    oval(0, 7, 102, 27, C.jade4, 0.6) +
    oval(0, 0, 100, 26, pic.lin({ 0: C.jade1, 1: C.jade2 })) +
    line(veins, C.jade3, 2, 0.45)
  );
}

function pond(pic: Pic, mood: Mood): string {
  // Flowers need their leaves: each lotus sits close to an entry in the leaf list, as 360 668 does
  // on 360 672, so the two lists must change together.
  return (
    band(HORIZON, 860, pic.lin({ 0: C.azure0, 0.1: '#84c4c8', 0.4: C.azure3, 1: C.azure4 })) +
    oval(X, 720, 260, 130, glow(pic, mood.sun, 0.6)) +
    railing(pic, mood) +
    mirror(pine(pic, -14, 560, 0.85, '#ec8fb0')) +
    scatter('200 790 70, 420 812 90, 300 770 50, 20 620 60, 640 606 60', (x, y, w) =>
      line(`M${x},${y}h${w}`, '#fff', 2.4, 0.4),
    ) +
    scatter(
      '60 590 .4, 200 584 .3, 540 586 .34, 680 600 .4, 360 672 1.9, 124 742 1.05, 596 742 1.05, 250 812 .5, 480 806 .42, 20 850 .8, 704 856 .8',
      (x, y, k) => at(x!, y!, k!, leaf(pic)),
    ) +
    scatter('60 588 .26, 680 598 .28, 360 668 1.45, 250 810 .36, 30 846 .55, 694 852 .55', (x, y, k) =>
      at(x!, y!, k!, lotus(pic)),
    )
  );
}

const { day, dusk, night, dawn } = MOODS;
/**
 * The functions above read this only when they are called, after the module has loaded, so it may
 * stand below them. The moods must come before SCENES, which reads them at once.
 */
const FIRE = '#ffc46a';

/** Without a mood of its own, a scene takes that of the picture's name. */
const SCENES: Readonly<Record<string, readonly [Mood | undefined, (pic: Pic, mood: Mood) => string]>> = {
  muster: [undefined, muster],
  terrace: [day, terrace],
  furnace: [
    night,
    (pic, mood) =>
      terrace(pic, mood) +
      altar(pic, mood, FIRE) +
      stairs(pic) +
      furnace(pic) +
      plinths(pic, mood, FIRE) +
      haloes(pic, FIRE),
  ],
  shrine: [
    dusk,
    (pic, mood) =>
      terrace(pic, mood) +
      gate(pic) +
      altar(pic, mood, C.gold0) +
      stairs(pic) +
      shrine(pic) +
      plinths(pic, mood, C.gold0) +
      haloes(pic, C.gold0),
  ],
  pond: [dawn, pond],
};
const bareAltar = (pic: Pic, mood: Mood): string => terrace(pic, mood) + altar(pic, mood, C.gold0);

/** A scene that nobody knows is a bare altar, in the mood of its name. */
export function altarGround(name: string, scene: string): string {
  const pic = new Pic();
  const { x, y, width, height } = ALTAR_GROUND;
  // Both defaults step in for undefined: muster has no mood of its own and takes that of the name,
  // and an unknown scene gives an empty list, so it gets the name's mood and bareAltar. Scenes
  // such as furnace keep their own mood whatever the name is.
  const [mood = moodOf(name), draw = bareAltar] = SCENES[scene] ?? [];
  return pic.end(
    width,
    height,
    distance(pic, mood, name) + draw(pic, mood) + sparks(pic, FIRE),
    `${x} ${y} ${width} ${height}`,
  );
}
