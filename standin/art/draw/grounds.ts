/** Grounds of screens. Their middle stays calm. */
import { cloud, mistBand, moodOf, peaks, pine, sky } from './land.ts';
import { C, chance, dark, dot, flat, light, line, loop, mix, n, oval, ovalLine, Pic, rect, scatter } from './paint.ts';

/**
 * Each row reads top, middle and foot of the ground, then the colour of the far peaks; panelGround
 * unpacks it in that order.
 */
const DEEP = [
  ['#2a5f7e', '#235270', '#16354f', '#4a86a0'],
  ['#2f6f6c', '#245a5e', '#16394a', '#4f9488'],
  ['#4a5688', '#3b4676', '#20294f', '#7079ac'],
  ['#6b4a6c', '#553a5e', '#2c2344', '#946f92'],
  ['#7a5548', '#5f4148', '#2f263e', '#a57d68'],
] as const;

/** Ground of a full panel: scenery between y 104 and 380, deep calm colour below. The last rows are plain, so that tall screens can stretch them. */
export function panelGround(folder: string, w: number, h: number): string {
  const pic = new Pic();
  // The folder's name picks the row: a chance of 0.5 gives 2.5, so row 2. The index stays inside
  // the table only while chance() returns at least 0 and less than 1.
  const [top, mid, foot, far] = DEEP[Math.floor(chance(folder, 'tone') * DEEP.length)]!;
  const haze = light(far, 0.5);
  let lines = '';
  // Marks start at y 440, below the scenery. Odd rows move left by 85, half a step, and the extra
  // column fills the gap this leaves on the right. A panel of 720 x 1280 gets 9 rows of 6; the
  // rows from y 1340 on fall outside the picture.
  for (let r = 0; r < Math.ceil(h / 150); r++)
    for (let c = 0; c < Math.ceil(w / 170) + 1; c++)
      lines += `<use href="#s" x="${c * 170 - (r % 2) * 85}" y="${440 + r * 150}"/>`;
  // Layers go from back to front: ground colour, sun, far peaks, cloud, near peaks, cloud, marks.
  // The mark's path is defined once under the id "s", and each use element refers to it, so the id
  // must match the one in the loop above.
  return pic.end(
    w,
    h,
    rect(0, 0, w, h, pic.lin({ 0: top, 0.3: mid, 1: foot })) +
      dot(w * 0.76, 206, 120, pic.rad({ 0: ['#f6ead0', 0.42], 1: ['#f6ead0', 0] })) +
      dot(w * 0.76, 206, 44, '#f4ead2', 0.8) +
      peaks(pic, 'panelfar', w, 340, 90, 210, 150, far, top) +
      cloud(30, 196, 190, haze, 0.35) +
      peaks(pic, 'panelnear', w, 380, 50, 140, 190, mix(far, mid, 0.55), mid) +
      cloud(440, 270, 230, haze, 0.3) +
      `<defs><path id="s" d="M0,0H44C62,0 66,-20 52,-25C40,-28 35,-12 46,-9M16,0C-3,-7 0,-31 19,-31C34,-31 38,-18 30,-11" fill="none" stroke="${far}" stroke-width="2.4" opacity=".13"/></defs>` +
      lines,
  );
}

/** Battle ground: sky and hills above y 560, a terrace with a round seal below; the fighting rows stay plain. */
export function battleground(name: string, w = 720, h = 1280): string {
  const pic = new Pic();
  const mood = moodOf(name);
  // Height at which the terrace begins. Hills, ground, joints and the uneven edge are all measured
  // from it, whereas seal, mist and pines have fixed heights.
  const top = 560;
  const g = mood.ground;
  // A circle seen at a slant: the height is 0.52 of the width, so r 318 gives about 165 and fits
  // the filled oval of 318 x 166. The centre x 360 is the middle of the default width and does not
  // follow w.
  const circle = (r: number, width: number, opacity: number) =>
    ovalLine(360, 800, r, r * 0.52, light(g[0], 0.5), width, opacity);
  // Joints of the paving in perspective. Rays spread towards the viewer: x 150 stands 82.5 from
  // the middle at y 600 and 225 at the foot. The cross lines are 76, 98, 126 and 160 apart, wider
  // the nearer they come.
  const joint =
    [-560, -330, -150, 0, 150, 330, 560].map((x) => `M${360 + x * 0.55},${top + 40}L${360 + x * 1.5},${h}`).join('') +
    [650, 726, 824, 950, 1110].map((y) => `M0,${y}H${w}`).join('');
  // The sky reaches 60 units below the terrace's start and the ground is painted over it, so no
  // gap can open between them. The wavy strip then hides the straight upper edge of the ground,
  // and the dark fade at the foot comes before the pines so that it does not dim them.
  return pic.end(
    w,
    h,
    sky(pic, mood, w, top + 60, 500, 210, 54) +
      cloud(60, 150, 240, mood.mist, 0.7) +
      cloud(470, 300, 260, mood.mist, 0.6) +
      peaks(pic, `${name}a`, w, top - 40, 200, 360, 170, mood.far, mood.mist) +
      mistBand(pic, 380, 170, w, mood.mist, 0.75) +
      peaks(pic, `${name}b`, w, top + 20, 90, 220, 210, mood.mid, mood.mist) +
      mistBand(pic, 470, 130, w, mood.mist, 0.8) +
      rect(0, top, w, h - top, pic.lin({ 0: g[0], 0.34: mix(g[0], g[1], 0.7), 1: g[2] })) +
      line(joint, dark(g[1], 0.3), 2.4, 0.13) +
      oval(360, 800, 318, 166, light(g[0], 0.4), 0.22) +
      circle(318, 5, 0.4) +
      circle(296, 2.4, 0.35) +
      circle(120, 3, 0.3) +
      flat('M360,738A62 32 0 0 1 360,802A62 32 0 0 0 360,866A124 65 0 0 1 360,738Z', light(g[0], 0.5), 0.2) +
      flat(
        `M0,${top + 8}C120,${top - 14} 240,${top + 10} 360,${top + 2}S620,${top - 12} ${w},${top + 6}V${top + 46}C560,${top + 30} 160,${top + 34} 0,${top + 48}Z`,
        mix(mood.near, g[0], 0.35),
        0.55,
      ) +
      rect(0, 1060, w, 220, pic.lin({ 0: [dark(g[2], 0.5), 0], 1: [dark(g[2], 0.5), 0.7] })) +
      pine(pic, 26, 640, 1.05, mood.near) +
      pine(pic, 706, 606, 0.8, mood.near, -1),
  );
}

/** First picture and log-in picture: high peaks, a sea of clouds, a palace on the middle peak. */
export function prospect(name: string, w = 720, h = 1280): string {
  const pic = new Pic();
  const mood = moodOf(name);
  // Horizontal places are offsets from the middle and keep their size, while heights scale with k.
  // Another width therefore moves the palace without stretching it.
  const cx = w / 2;
  const k = h / 1280;
  // Scales a height written for 1280: with h 1600, k is 1.25 and 600 becomes 750. There is no
  // offset, so it also works for lengths, as in the lamp-lit windows.
  const y = (v: number) => n(v * k);
  // A plain box 1.2 r wide that stands on `foot`; the roof is a separate shape laid on its upper
  // edge.
  const storey = (foot: number, r: number, tall: number) =>
    `M${cx - r * 0.6},${y(foot)}V${y(foot - tall)}H${cx + r * 0.6}V${y(foot)}Z`;
  // The roof's tips stand 16 beyond r and 16 above `at`, and its flat ridge is 26 above. Both
  // sides use the same offsets with opposite signs, so a change on one side has to be repeated on
  // the other.
  const eaves = (at: number, r: number) =>
    `M${cx - r - 16},${y(at - 16)}C${cx - r},${y(at - 3)} ${n(cx - r * 0.6)},${y(at - 6)} ${n(cx - r * 0.46)},${y(at - 26)}H${n(cx + r * 0.46)}C${n(cx + r * 0.6)},${y(at - 6)} ${cx + r},${y(at - 3)} ${cx + r + 16},${y(at - 16)}C${cx + r + 10},${y(at + 2)} ${cx + r - 4},${y(at + 6)} ${cx + r - 16},${y(at + 6)}H${cx - r + 16}C${cx - r + 4},${y(at + 6)} ${cx - r - 10},${y(at + 2)} ${cx - r - 16},${y(at - 16)}Z`;
  const stone = mix(mood.mid, mood.near, 0.4);
  const roof = mix(mood.near, C.azure5, 0.25);
  const lamp = '#ffd98a';
  // Foot, half width of the roof and height of each storey, from the bottom up. Each foot is the
  // one before less its height: 600 - 44 = 556, then 520, then 488. Changing one height means
  // moving all storeys above it, and the mast that starts at 464.
  const tiers = [
    [600, 104, 44],
    [556, 84, 36],
    [520, 64, 32],
    [488, 44, 26],
  ] as const;
  // Painted from far to near. The palace rock comes before the mist and the sea of clouds, which
  // swallow its foot. Storeys go up from the lowest, so that each new wall covers the ridge of the
  // roof below. The cloud places are written for a width of 720 and moved by cx - 360.
  return pic.end(
    w,
    h,
    sky(pic, mood, w, h, cx, 350 * k, 118 * k) +
      cloud(cx - 340, 220 * k, 250, mood.mist, 0.75) +
      cloud(cx + 130, 450 * k, 260, mood.mist, 0.7) +
      peaks(pic, `${name}1`, w, 760 * k, 260 * k, 430 * k, 210, mood.far, mood.mist) +
      mistBand(pic, 500 * k, 260 * k, w, mood.mist, 0.7) +
      flat(
        `M${cx - 250},${y(900)}C${cx - 170},${y(860)} ${cx - 170},${y(690)} ${cx - 122},${y(618)}C${cx - 96},${y(596)} ${cx + 96},${y(596)} ${cx + 122},${y(618)}C${cx + 160},${y(690)} ${cx + 190},${y(850)} ${cx + 260},${y(900)}Z`,
        pic.lin({ 0: light(stone, 0.15), 0.3: stone, 1: mix(stone, mood.mist, 0.8) }),
      ) +
      flat(
        `M${cx + 40},${y(603)}C${cx + 80},${y(604)} ${cx + 110},${y(606)} ${cx + 122},${y(618)}C${cx + 160},${y(690)} ${cx + 176},${y(780)} ${cx + 200},${y(840)}C${cx + 120},${y(800)} ${cx + 80},${y(700)} ${cx + 40},${y(603)}Z`,
        '#fff6d8',
        0.22,
      ) +
      tiers
        .map(
          ([f, r, t]) =>
            flat(storey(f, r, t), mix(roof, '#c05a44', 0.72)) +
            flat(
              [-0.36, 0, 0.36]
                .map((q) => `M${n(cx + q * r - 4)},${y(f - t * 0.16)}v${y(-t * 0.42)}h8v${y(t * 0.42)}z`)
                .join(''),
              lamp,
              0.9,
            ) +
            flat(eaves(f - t, r), roof),
        )
        .join('') +
      line(`M${cx},${y(464)}V${y(424)}`, roof, 5) +
      dot(cx, 422 * k, 6, lamp) +
      peaks(pic, `${name}2`, w, 940 * k, 100 * k, 220 * k, 260, mood.mid, mood.mist) +
      rect(0, 700 * k, w, 580 * k, pic.lin({ 0: [mood.mist, 0], 0.35: [mood.mist, 0.9], 0.6: mood.mist })) +
      scatter('-60 742 330, 410 770 360, 120 836 400, -110 900 360, 470 914 340, 180 990 420', (x, q, s) =>
        cloud(cx - 360 + x, q * k, s, mix('#fffdf6', mood.mist, 0.25), 0.9),
      ) +
      peaks(pic, `${name}3`, w, 1400 * k, 240 * k, 380 * k, 300, mood.near, mix(mood.near, C.azure5, 0.6)) +
      rect(0, 980 * k, w, 300 * k, pic.lin({ 0: [C.azure6, 0], 0.4: [C.azure6, 0.62], 1: C.azure6 })) +
      pine(pic, cx - 352, 1180 * k, 1.25, mood.near) +
      pine(pic, cx + 362, 1230 * k, 1.1, mood.near, -1),
  );
}

/** Scenery behind a large hero: moon disc, peaks, meadow. The last rows are plain, so that tall screens can stretch them. */
export function heroGround(name: string, w = 720, h = 1280): string {
  const pic = new Pic();
  const mood = moodOf(name);
  // The ground starts at 540 but fades in over its first 8 percent, about 59 units at h 1280, so
  // the feet of the peaks melt into the meadow. The two last clouds lie across this seam. The ring
  // of radius 214 shares its centre with the disc of 190.
  return pic.end(
    w,
    h,
    sky(pic, mood, w, 800, w / 2, 360, 190) +
      loop(w / 2, 360, 214, mood.sun, 3, 0.6) +
      cloud(10, 300, 230, mood.mist, 0.7) +
      cloud(500, 210, 240, mood.mist, 0.65) +
      peaks(pic, `${name}h`, w, 620, 150, 330, 190, mood.far, mood.mist) +
      mistBand(pic, 400, 200, w, mood.mist, 0.75) +
      peaks(pic, `${name}i`, w, 660, 70, 170, 230, mood.mid, mood.mist) +
      rect(
        0,
        540,
        w,
        h - 540,
        pic.lin({ 0: [mood.ground[0], 0], 0.08: mood.ground[0], 0.25: mood.ground[1], 1: mood.ground[2] }),
      ) +
      cloud(-40, 556, 250, mood.mist, 0.85) +
      cloud(520, 546, 260, mood.mist, 0.85),
  );
}

/** Round stone under a large hero or mount, 400 x 96; the feet stand at y 44. */
export function heroStand(name: string): string {
  const pic = new Pic();
  const mood = moodOf(name);
  // The shadow lies 16 lower than the stone and is a little larger, so it shows as a dark rim that
  // ends at y 94, just inside the picture.
  return pic.end(
    400,
    96,
    oval(200, 56, 194, 38, dark(mood.ground[2], 0.35), 0.45) +
      oval(200, 40, 188, 37, pic.lin({ 0: '#ffffff', 1: mood.ground[1] })) +
      ovalLine(200, 40, 162, 29, mood.ground[2], 3, 0.45),
  );
}

/** A strip of landscape. */
function skyline(pic: Pic, name: string, w: number, h: number): string {
  // Draws into the caller's Pic and returns only the shapes, leaving it to the caller to close the
  // picture.
  const mood = moodOf(name);
  // Heights and sizes scale with h and most places across with w, so a strip 100 high has u 0.5
  // and a sun of radius 15, round at any width.
  const u = h / 200;
  return (
    sky(pic, mood, w, h, w * 0.72, 62 * u, 30 * u) +
    cloud(w * 0.06, 44 * u, 120 * u, mood.mist, 0.7) +
    peaks(pic, `${name}a`, w, 186 * u, 60 * u, 140 * u, 110 * u, mood.far, mood.mist) +
    peaks(pic, `${name}b`, w, 214 * u, 40 * u, 96 * u, 130 * u, mood.mid, mood.mist) +
    cloud(w * 0.44, 158 * u, 190 * u, mood.mist, 0.8) +
    cloud(-20, 170 * u, 150 * u, mood.mist, 0.8)
  );
}

/** Wide picture inside a panel. */
export function banner(name: string, w: number, h: number): string {
  const pic = new Pic();
  return pic.end(w, h, skyline(pic, name, w, h));
}
