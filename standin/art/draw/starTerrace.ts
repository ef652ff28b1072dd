/** The terrace of the star-picking tower, so high that the stars hang within reach. */
import { cloud, mistBand, peaks } from './land.ts';
import { C, chance, dot, flat, light, line, mix, n, oval, ovalLine, Pic, rect, times } from './paint.ts';

/**
 * From dark to light, top to bottom of the sky. The darkest returns at the lower edge of the whole
 * picture.
 */
const INDIGO = ['#141b44', '#2c3a78', '#5f6fae'] as const;
const MIST = '#8f9fd6';

/** Seven stars of the dipper, as shares of the picture. */
const DIPPER = [
  [0.12, 0.16],
  [0.24, 0.11],
  [0.34, 0.17],
  [0.45, 0.2],
  [0.47, 0.3],
  [0.63, 0.32],
  [0.66, 0.21],
] as const;

/**
 * Eight points, full tips and notches in turn. With r 9 the notches lie 1.8 across and 1.8 down
 * from the centre, inside a halo of radius 8.1.
 */
const sparkle = (x: number, y: number, r: number): string => {
  const tip = (dx: number, dy: number) => `${n(x + dx * r)},${n(y + dy * r)}`;
  return (
    dot(x, y, r * 0.9, '#fff3c2', 0.25) +
    flat(
      `M${tip(0, -1)}L${tip(0.2, -0.2)}L${tip(1, 0)}L${tip(0.2, 0.2)}L${tip(0, 1)}L${tip(-0.2, 0.2)}L${tip(-1, 0)}L${tip(-0.2, -0.2)}Z`,
      '#fffbe2',
    )
  );
};

function sky(pic: Pic, w: number, h: number): string {
  const night = pic.lin({ 0: INDIGO[0], 0.55: INDIGO[1], 1: INDIGO[2] });
  // The height share is multiplied by 0.6, which keeps the small stars to the upper part, above
  // the line of the peaks at 0.62.
  const small = times(70, (i) => {
    const at = (feature: string) => chance(`star${i}`, feature);
    return dot(at('x') * w, at('y') * h * 0.6, 0.8 + at('r') * 1.8, '#ffffff', 0.3 + at('o') * 0.6);
  });
  // The shares become points of the picture: at 720 x 1560 the first star lies at 86.4,249.6. The
  // sparkles are painted over this line in sizes 9, 12 and 15.
  const way = DIPPER.map(([x, y]) => `${n(x * w)},${n(y * h)}`).join('L');
  return (
    rect(0, 0, w, h, night) +
    oval(w * 0.7, h * 0.2, w * 0.5, h * 0.07, '#8fa0e6', 0.14) +
    oval(w * 0.4, h * 0.28, w * 0.55, h * 0.06, '#8fa0e6', 0.1) +
    small +
    line(`M${way}`, '#fff3c2', 2, 0.4) +
    DIPPER.map(([x, y], i) => sparkle(x * w, y * h, 9 + (i % 3) * 3)).join('')
  );
}

/** A ring of stone with the signs of the four quarters, above a sea of clouds. */
function terrace(pic: Pic, w: number, h: number): string {
  // The radius is a little more than half the width, so the terrace runs off both sides. For w 720
  // it spans -14.4 to 734.4.
  const [x, y, r] = [w / 2, h * 0.66, w * 0.52];
  const stone = pic.lin({ 0: '#c7cdea', 0.5: '#8b95c6', 1: '#5a639c' });
  // Half the height of the flattened circle. The inner rings and the posts use shares of it too,
  // so all lie in the same slant.
  const low = h * 0.177;
  const posts = times(7, (i) => {
    // From 1.08 to 1.92 times pi. Since y grows downwards, the sine is negative there and the
    // posts stand along the far rim, the fourth exactly in the middle.
    const angle = Math.PI * (1.08 + (i * 0.84) / 6);
    const [px, py] = [x + Math.cos(angle) * r * 0.94, y + Math.sin(angle) * low * 0.94];
    return (
      rect(px - 7, py - 46, 14, 50, mix('#8b95c6', C.azure5, 0.3)) +
      dot(px, py - 54, 10, C.gold1) +
      dot(px, py - 54, 20, C.gold1, 0.2)
    );
  });
  // The dark side wall goes first and the stone oval covers its upper edge. The posts come last
  // and stand on the stone.
  return (
    flat(
      `M${n(x - r)},${n(y)}V${n(y + 46)}C${n(x - r)},${n(y + low + 70)} ${n(x + r)},${n(y + low + 70)} ${n(x + r)},${n(y + 46)}V${n(y)}Z`,
      '#454d86',
    ) +
    oval(x, y, r, low, stone) +
    ovalLine(x, y, r * 0.9, low * 0.9, light('#c7cdea', 0.3), 3, 0.7) +
    ovalLine(x, y, r * 0.62, low * 0.62, C.gold1, 3, 0.6) +
    ovalLine(x, y, r * 0.3, low * 0.3, C.gold1, 2.5, 0.6) +
    posts
  );
}

export function starTerrace(w: number, h: number): string {
  const pic = new Pic();
  // The order gives the depth: peaks, mist and two clouds lie behind the terrace, two more clouds
  // in front of it. The dark strip starts at opacity 0 and so blends into the lowest part without
  // an edge.
  return pic.end(
    w,
    h,
    sky(pic, w, h) +
      peaks(pic, 'star', w, h * 0.62, h * 0.03, h * 0.1, w * 0.22, '#46549a', MIST) +
      mistBand(pic, h * 0.5, h * 0.16, w, MIST, 0.6) +
      cloud(-w * 0.08, h * 0.56, w * 0.45, MIST, 0.7) +
      cloud(w * 0.66, h * 0.58, w * 0.42, MIST, 0.7) +
      terrace(pic, w, h) +
      cloud(-w * 0.1, h * 0.9, w * 0.5, MIST, 0.55) +
      cloud(w * 0.6, h * 0.94, w * 0.5, MIST, 0.5) +
      rect(0, h * 0.86, w, h * 0.14, pic.lin({ 0: [INDIGO[0], 0], 1: [INDIGO[0], 0.8] })),
  );
}
