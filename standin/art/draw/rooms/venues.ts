/** Where players meet each other: contests, offices, weddings. */
import { lantern } from '../buildings/parts.ts';
import { blossom, lilies } from '../countryside.ts';
import { cloud, MOODS, mistBand, peaks, sky } from '../land.ts';
import {
  at,
  C,
  dot,
  flat,
  glow,
  group,
  hangingCloth,
  light,
  line,
  loop,
  mix,
  oval,
  ovalLine,
  type Pic,
  plate,
  rect,
  scatter,
  times,
} from '../paint.ts';
import { drapes, FLOOR, floor, H, LIGHT, land, mirror, roof, skirting, sparks, W, wall, X } from './parts.ts';

const { day, dusk, dawn } = MOODS;

/**
 * `x` is the middle of the shaft. The base reaches 6 below `foot`, which matters when a floor is
 * drawn later.
 */
const pillar = (pic: Pic, x: number, top: number, foot: number): string =>
  rect(x - 19, top, 38, foot - top, pic.lin({ 0: C.red4, 0.35: C.red2, 1: C.red3 }, 0, 0, 1, 0)) +
  flat(plate(x - 28, foot - 18, 56, 24, 5), pic.lit(C.silk2)) +
  rect(x - 24, top, 48, 14, C.gold2);

/**
 * The gold border goes down by h - 10, around the point, and up again by the same amount. For `y`
 * 230 and `h` 150 its sides end at 378 and its point at 395. `h` has to stay above 10, or the
 * sides would run upwards.
 */
const banner = (pic: Pic, x: number, y: number, h: number, tone: string): string =>
  rect(x - 34, y - 8, 68, 9, C.gold3) +
  flat(hangingCloth(x, y, 56, h, 22), pic.lit(tone, 0.2, 0.35)) +
  line(`M${x - 21},${y + 8}v${h - 10}l21,17l21,-17v${10 - h}`, C.gold1, 2.4, 0.8);

const PLANK = '#a5714a';

/** A hall for duels: racks of weapons, and two swords in the round window. */
export function duelHall(pic: Pic): string {
  const blade =
    flat('M-9,-128L0,-150L9,-128V66H-9Z', '#ffffff', 0.75) +
    rect(-34, 66, 68, 12, C.gold1) +
    rect(-7, 78, 14, 50, C.gold3);
  // Each sword is turned about its own origin first and then moved to the light, so the two cross
  // in the middle of the window. Their tips reach 150 from there and stay inside the bright disc
  // of 176.
  const crossed = [-42, 42].map((turn) => group(blade, `translate(${X} ${LIGHT}) rotate(${turn})`)).join('');
  // Weapons stand 26 apart, and odd ones are 16 lower. Each head is drawn after its shaft and
  // covers the shaft's upper end.
  const rack =
    rect(74, 330, 110, 9, '#5a3a34') +
    rect(74, 432, 110, 9, '#5a3a34') +
    times(
      4,
      (i) =>
        line(`M${90 + i * 26},506V${292 + (i % 2) * 16}`, '#7a5038', 6) +
        flat(`M${83 + i * 26},${300 + (i % 2) * 16}l7,-38l7,38z`, '#c9d6e2'),
    );
  // The beam under the ceiling follows the pillars and covers their gold caps, which also start at
  // y 96. The floor hides the pillars' feet, and the carpet has to come after the floor.
  return (
    wall(pic, '#24506a', '#7fa7a4') +
    line(
      times(9, (i) => `M${i * 90},96V${FLOOR}`),
      C.azure5,
      2.4,
      0.14,
    ) +
    dot(X, LIGHT, 320, glow(pic, C.gold1, 0.55)) +
    dot(X, LIGHT, 190, C.red3) +
    dot(X, LIGHT, 176, pic.rad({ 0: '#fff3cf', 0.7: '#fbdf94', 1: '#e9b44f' })) +
    loop(X, LIGHT, 183, C.gold1, 3, 0.9) +
    `<g opacity="0.55">${crossed}</g>` +
    mirror(rack + pillar(pic, 34, 96, FLOOR + 10) + at(206, 150, 1.6, lantern(pic, 0, 0))) +
    rect(0, 96, W, 30, pic.lit(C.azure3)) +
    line('M0,128H720', C.gold2, 4) +
    skirting('#70402a') +
    floor(pic, PLANK, '#ffe7a6') +
    flat(`M250,${FLOOR}H470L640,900H80Z`, C.red3, 0.4) +
    line(`M250,${FLOOR}L80,900M470,${FLOOR}L640,900`, C.gold2, 4, 0.6)
  );
}

/** Rows of seats around the ground, blue on one side and red on the other. */
export function stands(pic: Pic): string {
  const tier = (i: number): string => {
    // Each tier is smaller and its middle lies lower. The upper edges fall by 53 a step, from 180
    // for the first to 392 for the last, so drawing them in this order leaves a band of every tier
    // in view.
    const [rx, ry, y] = [520 - i * 44, 150 - i * 15, 330 + i * 38];
    const seats = times(22, (s) => {
      // The angles lie in the half turn from 180 to 360 degrees, which is the upper, far side, as
      // y grows downwards in SVG. Odd tiers shift by half a seat, so the rows are staggered; their
      // last seat lands exactly on 360 degrees.
      const angle = Math.PI + ((s + 0.5 + (i % 2) * 0.5) * Math.PI) / 22;
      const side = Math.cos(angle) < 0 ? C.azure1 : C.red1;
      // The seats' brightness comes from their numbers, not from chance, so the picture is the
      // same each time. Seat 1 of tier 0 gives 7 % 5 = 2 and a share of 0.24; the largest share is
      // 0.48. The shortened radii keep the dots inside the tier's edge.
      return dot(
        X + Math.cos(angle) * (rx - 20),
        y + Math.sin(angle) * (ry - 9),
        9,
        mix(side, '#fff4d8', ((s * 7 + i * 3) % 5) * 0.12),
        0.75,
      );
    });
    return (
      oval(X, y, rx, ry, pic.lin({ 0: light(C.azure2, 0.3 - i * 0.05), 0.6: C.azure3 })) +
      ovalLine(X, y, rx, ry, C.gold1, 2.4, 0.6) +
      seats
    );
  };
  // The sandy ground covers the near halves of the tiers, where no seats are drawn.
  return (
    land(pic, day, 'stands', X, 190, 60) +
    times(5, tier) +
    oval(X, 560, 330, 110, pic.lin({ 0: '#f3e3bf', 1: '#c9a878' })) +
    ovalLine(X, 560, 300, 94, '#ffffff', 4, 0.5) +
    rect(0, 560, W, H - 560, pic.lin({ 0: ['#b99a78', 0], 0.1: '#8f8f86', 0.4: '#3f6472', 1: C.azure5 })) +
    banner(pic, 62, 230, 150, C.azure3) +
    banner(pic, 658, 230, 150, C.red3)
  );
}

/** Three landings, each wider than the one above, up to the seat of the first minister. */
export function court(pic: Pic): string {
  // Below the edge the landing widens by 40 on each side over 300 units. The four steps go down by
  // 8 and out by 6: for `half` 150 the first reaches 160 from the middle and the last 178.
  const landing = (y: number, half: number): string =>
    flat(
      `M${X - half},${y}H${X + half}L${X + half + 40},${y + 300}H${X - half - 40}Z`,
      pic.lin({ 0: '#e6dcc0', 0.25: '#9fb3ab', 1: '#3f6472' }),
      0.55,
    ) +
    times(4, (i) => rect(X - half - 10 - i * 6, y + i * 8, 2 * (half + 10 + i * 6), 5, i % 2 ? '#b9a888' : '#fffaf0'));
  // The first landing ends at 724 and the second begins at 716, so no gap opens between them. The
  // carpet is a single shape laid over both, which is why it follows them. Light, rays and ring
  // share the middle 300 instead of `LIGHT`; sixteen rays of 22.5 degrees close the circle.
  return (
    rect(0, 0, W, H, pic.lin({ 0: '#1d4a63', 0.34: '#4f8b98', 0.6: '#2f6a7d', 1: C.azure5 })) +
    line(
      times(13, (i) => `M${i * 60},96l30,60l-30,60l30,60l-30,60l30,60`),
      C.gold1,
      1.6,
      0.16,
    ) +
    dot(X, 300, 260, glow(pic, C.gold1, 0.75)) +
    times(16, (i) =>
      group(flat(`M-12,-150L0,-214L12,-150Z`, C.gold1, 0.5), `translate(${X} 300) rotate(${i * 22.5})`),
    ) +
    dot(X, 300, 142, pic.rad({ 0: '#fffaf0', 1: '#fbdf94' })) +
    loop(X, 300, 150, C.gold2, 4) +
    landing(424, 150) +
    landing(716, 300) +
    flat('M310,424H410L470,1120H250Z', C.red3, 0.55) +
    line('M310,424L250,1120M410,424L470,1120', C.gold2, 4, 0.6) +
    mirror(pillar(pic, 24, 96, 1100) + banner(pic, 92, 112, 96, C.azure3)) +
    drapes(pic, C.azure3)
  );
}

/** An arched bridge below blossoming trees, in the evening. */
export function loversBridge(pic: Pic): string {
  const stone = pic.lin({ 0: '#fffaf0', 0.3: '#eed9c4', 1: '#b99aa0' });
  const arch =
    'M-20,700C140,600 580,600 740,700V800C640,800 560,760 500,740C430,700 290,700 220,740C160,760 80,800 -20,800Z';
  const post = (i: number): string => {
    const x = 20 + i * 85;
    // The bridge spans 760 units from x -20 to 740, hence the shift by 20. The sine is 0 at both
    // ends and 1 in the middle, so it follows the arch closely: at x 360 the post is set at 690 -
    // 78 = 612, at x 20 near 677.
    const y = 690 - Math.sin(((x + 20) / 760) * Math.PI) * 78;
    return flat(plate(x - 7, y - 44, 14, 50, 4), '#fffaf0') + dot(x, y - 48, 7, C.gold1);
  };
  // This is the upper curve of `arch` moved up by 46, so both have to change together.
  const rail = 'M-20,654C140,554 580,554 740,654';
  // Each blossom gets a lighter dot of half its size, up and to the left by 0.3 of its radius; in
  // the mirrored branch it lies to the right.
  const branch =
    line('M-10,150C60,160 110,200 190,190M40,158C60,200 60,230 90,262', '#7a5560', 9) +
    scatter(
      '60 170 26, 110 190 30, 160 186 24, 196 196 18, 76 232 20, 96 266 16, 20 150 26',
      (x, y, r) => dot(x!, y!, r!, '#f2a9b9', 0.95) + dot(x! - r! * 0.3, y! - r! * 0.3, r! * 0.5, '#ffe1e6', 0.9),
    );
  // Water starts at 590 and covers the lower sky. The lilies come before the arch and the ripples,
  // like them, lie behind the bridge.
  return (
    rect(0, 0, W, 780, pic.lin({ 0: '#6a5f9c', 0.45: '#e3a5b4', 0.8: '#fbdcc4' })) +
    dot(X, 330, 330, glow(pic, '#fff3dc', 0.7)) +
    dot(X, 330, 168, '#fff6e4', 0.95) +
    loop(X, 330, 192, '#fff6e4', 3, 0.6) +
    peaks(pic, 'lovers', W, 590, 80, 200, 180, '#a58ab4', '#f6d3cc') +
    mistBand(pic, 470, 150, W, '#f9dcd0', 0.8) +
    rect(0, 590, W, H - 590, pic.lin({ 0: '#f3c9c6', 0.1: '#a99ac0', 0.35: '#4f6f9c', 1: C.azure5 })) +
    scatter('70 840 60, 300 790 90, 470 830 70, 600 880 80, 120 900 70', (x, y, w) =>
      line(`M${x},${y}h${w}`, '#ffffff', 2.6, 0.4),
    ) +
    lilies(110, 860, 1.4) +
    lilies(610, 846, 1.3) +
    flat(arch, stone) +
    line(rail, '#fffaf0', 9) +
    times(9, post) +
    mirror(branch + at(214, 236, 1.7, lantern(pic, 0, 0)) + at(86, 330, 1.4, lantern(pic, 0, 0)))
  );
}

/** A rift to another world, above the broken ground around it. */
export function rift(pic: Pic): string {
  // The five rings keep the shape of the rift's oval, and the first has its exact size. Each turns
  // 11 degrees further, from -18 to 26, and gets thinner, from 7 to 3, which makes the pull
  // inwards.
  const swirl = [1, 0.84, 0.68, 0.52, 0.36]
    .map((k, i) =>
      group(
        ovalLine(0, 0, 236 * k, 296 * k, i % 2 ? '#ffd9f0' : '#c79af2', 7 - i, 0.75),
        `translate(${X} 470) rotate(${i * 11 - 18})`,
      ),
    )
    .join('');
  // `scatter` calls this with the three numbers of each entry, so the third one is the scale. The
  // light face shares its first four points with the rock below it.
  const rock = (x: number, y: number, k: number): string =>
    at(
      x,
      y,
      k,
      flat('M-46,-12L-20,-30L26,-26L48,-4L22,34L-8,50L-34,22Z', pic.lin({ 0: '#9a7fb0', 1: '#3d2c5a' })) +
        flat('M-46,-12L-20,-30L26,-26L48,-4L8,4Z', '#d9c0e6', 0.5),
    );
  return (
    rect(0, 0, W, H, pic.lin({ 0: '#2b1d4a', 0.35: '#6a3f78', 0.6: '#4a2f66', 1: '#1f1a3c' })) +
    peaks(pic, 'rift', W, 700, 140, 330, 170, '#573a70', '#7a4f86') +
    dot(X, 470, 400, glow(pic, '#e58ad0', 0.65)) +
    oval(X, 470, 236, 296, pic.rad({ 0: '#fff0fb', 0.35: '#f0a8e4', 0.75: '#8a4fc0', 1: '#3d2570' })) +
    swirl +
    scatter('70 300 1, 640 250 1.2, 120 520 0.7, 610 560 0.8, 60 660 0.6, 664 690 0.6, 190 200 0.5', rock) +
    line('M150,120L190,190L168,204L220,290M590,130L556,196L582,210L540,300', '#ffd9f0', 4, 0.7) +
    flat(
      `M0,760C120,730 240,748 360,738S620,730 ${W},756V${H}H0Z`,
      pic.lin({ 0: '#7f5a90', 0.16: '#4a3366', 1: '#1d1a3c' }),
    ) +
    line(
      'M40,800L150,786L210,830L330,800M420,840L520,800L610,836L700,806M120,960L260,930L340,980M430,960L560,930L660,980',
      '#2b1d4a',
      4,
      0.4,
    ) +
    oval(X, 830, 330, 90, glow(pic, '#f0a8e4', 0.45)) +
    sparks(pic, '#f0a8e4')
  );
}

/** The highest rock above the clouds, with the throne against the light. */
export function crest(pic: Pic): string {
  // The red back lies 24 inside the gold one on both sides. The arm overlaps the back by 10, from
  // 276 to 286, so no light shows between them. All of it ends at 560, where the platform begins.
  const seat =
    flat(
      `M276,560V300C276,230 310,206 ${X},170C410,206 444,230 444,300V560Z`,
      pic.lin({ 0: C.gold1, 0.6: C.gold2, 1: C.gold3 }),
    ) +
    flat(`M300,540V312C300,256 326,236 ${X},212C394,236 420,256 420,312V540Z`, pic.lin({ 0: C.red2, 1: C.red4 })) +
    dot(X, 300, 34, C.gold1) +
    dot(X, 300, 22, C.red2) +
    mirror(flat('M214,560V470Q214,446 240,446H286V560Z', pic.lit(C.gold2)));
  // The rays start 210 from the middle, outside the sun's radius of 180, and eighteen turns of 20
  // degrees close the circle. Mountains and seat are drawn over them.
  const rays = times(18, (i) =>
    group(flat('M-13,-210L0,-560L13,-210Z', '#fff3cf', 0.22), `translate(${X} 330) rotate(${i * 20})`),
  );
  // The dark ground from 690 lies over the platform's foot, and the last clouds cover that seam.
  // Some of them start left of the picture, so that their ends don't show.
  return (
    sky(pic, dusk, W, 760, X, 330, 180) +
    rays +
    cloud(-30, 270, 240, dusk.mist, 0.7) +
    cloud(520, 230, 250, dusk.mist, 0.7) +
    peaks(pic, 'crest', W, 620, 110, 300, 160, dusk.far, dusk.mist) +
    seat +
    flat(`M110,560H610L700,720H20Z`, pic.lin({ 0: '#e9dcc4', 1: '#8f8a94' })) +
    line('M110,560H610M88,600H632M62,646H658', C.gold1, 4, 0.8) +
    mirror(banner(pic, 66, 250, 190, C.red3) + line('M66,236V640', '#5a3a34', 7)) +
    rect(0, 690, W, H - 690, pic.lin({ 0: [dusk.mist, 0], 0.1: '#c9a998', 0.4: '#4f6480', 1: C.azure5 })) +
    scatter('-70 700 330, 420 716 340, 110 760 360, -90 850 330, 480 860 320', (x, y, w) =>
      cloud(x!, y!, w!, '#fff3e0', 0.8),
    )
  );
}

/** A summer house over a lotus lake, where friends drink tea. */
export function teahouse(pic: Pic): string {
  // The lake fills 480 to 540, and the floor, drawn last, covers it from 510. Half of the railing
  // ends at x 236, so the mirrored pair leaves the middle open up to 484. The roof is 860 wide, so
  // its tips lie outside the picture; it follows the pillars to cover their tops at 150, and the
  // lanterns follow the roof.
  return (
    land(pic, dawn, 'tea', X, 320, 150) +
    loop(X, 320, 172, dawn.sun, 3, 0.7) +
    rect(0, 480, W, 60, pic.lin({ 0: '#cfe6e6', 1: '#84b9c6' })) +
    lilies(170, 500, 1.1) +
    lilies(540, 506, 1.2) +
    blossom(230, 488, 1.5) +
    blossom(500, 486, 1.3, '#f7c6cf') +
    mirror(
      pillar(pic, 70, 150, 524) + rect(0, 462, 236, 10, C.red3) + times(6, (i) => rect(6 + i * 38, 472, 7, 44, C.red3)),
    ) +
    roof(pic, X, 170, 860, 90, C.azure3) +
    mirror(at(150, 208, 1.7, lantern(pic, 0, 0))) +
    floor(pic, '#b08a6a', '#fff3dc')
  );
}
