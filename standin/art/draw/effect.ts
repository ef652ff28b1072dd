/** Battle effects: each is a moment (0..1) of a short movement. White core, light, colour and a thin deep rim take the place of ink. */
import {
  bead,
  clipped,
  dot,
  faded,
  flat,
  group,
  ink,
  inTurn,
  light,
  line,
  mix,
  n,
  oval,
  ovalLine,
  Pic,
  scatter,
  times,
} from './paint.ts';

/** Rim, colour, light. */
const TONE = [
  ['#8a3f1c', '#ffb52e', '#fff0a0'],
  ['#1d4a8c', '#4fb8f0', '#d6f6ff'],
  ['#8a1f2a', '#ff6a3c', '#ffe0a0'],
  ['#4a2a8c', '#a673f0', '#f0dcff'],
  ['#14624a', '#4fcf8a', '#e2ffd0'],
] as const;
/**
 * Any whole number from 0 up is allowed, since it wraps round: 5 gives the same tones as 0.
 */
const tone = (k: number) => TONE[k % TONE.length]!;
/** Strength over the time of an effect: quick in, slow out. */
const swell = (t: number): number => Math.max(0, Math.min(1, t < 0.25 ? 0.35 + t * 2.6 : 1.25 - t));
/**
 * Star with four points. The bend points lie at 0.14 of the radius, close to the centre, which
 * draws the sides inwards and leaves thin rays.
 */
const spark = (x: number, y: number, r: number, c: string): string =>
  flat(
    `M${n(x)},${n(y - r)}Q${n(x + r * 0.14)},${n(y - r * 0.14)} ${n(x + r)},${n(y)}Q${n(x + r * 0.14)},${n(y + r * 0.14)} ${n(x)},${n(y + r)}Q${n(x - r * 0.14)},${n(y + r * 0.14)} ${n(x - r)},${n(y)}Q${n(x - r * 0.14)},${n(y - r * 0.14)} ${n(x)},${n(y - r)}Z`,
    c,
  );
/** Light on the ground under an effect. */
const floor = (pic: Pic, x: number, y: number, r: number, c: string, rim: string): string =>
  oval(x, y, r, r * 0.28, pic.rad({ 0: ['#ffffff', 0.75], 0.45: [c, 0.6], 1: [c, 0] })) +
  ovalLine(x, y, r * 0.74, r * 0.2, rim, 3, 0.55);

/** Blade arc, 350 x 340; it turns about (170, 175). */
export function slash(k = 0, t = 0.5): string {
  const pic = new Pic();
  const [rim, c, pale] = tone(k);
  // Kept in a constant because the same strokes are drawn twice, 8.5 wide in the rim colour and
  // 4.4 wide in the pale one, so that each has a dark edge.
  const lines = 'M74,250C104,180 156,122 238,82M118,250C142,206 176,172 216,150';
  // The trail fades to nothing at 0.7 of the diagonal, while the blade itself stays solid.
  const wind = pic.lin({ 0: [c, 0.6], 0.7: [c, 0] }, 0, 0, 1, 1);
  // Over the effect the blade swings from -23 to 23 degrees and lies straight at t = 0.5. The last
  // argument moves the view by (-20, -45), so the turning point (150, 130) appears at (170, 175)
  // in the picture.
  return pic.end(
    350,
    340,
    group(
      faded(
        flat('M20,246C44,150 130,60 290,12C214,66 150,140 128,250C104,214 52,212 20,246Z', wind) +
          ink(
            'M20,246C-2,120 104,4 290,12C186,42 74,112 20,246Z',
            pic.lin({ 0: c, 0.6: light(c, 0.3), 1: mix(c, rim, 0.3) }, 1, 0, 0, 1),
            4.6,
            rim,
          ) +
          flat(
            'M30,206C28,112 120,22 262,18C160,44 68,110 30,206Z',
            pic.lin({ 0: pale, 0.5: '#ffffff', 1: pale }, 1, 0, 0, 1),
          ) +
          line(lines, rim, 8.5, 0.85) +
          line(lines, pale, 4.4) +
          spark(266, 62, 22, '#ffffff') +
          spark(58, 62, 15, pale) +
          scatter('236 120 5, 166 96 4, 96 214 5, 280 96 4', (x, y, r) => bead(x, y, r, pale, 2, rim)),
        swell(t),
      ),
      `rotate(${n((t - 0.5) * 46)} 150 130)`,
    ),
    '-20 -45 350 340',
  );
}

/**
 * The foot is at (0, 0) and the highest tip at -242, so scaling keeps the flame on the ground. One
 * outline serves for the coloured body and the three lighter layers inside it.
 */
const FLAME =
  'M0,0C-62,0 -98,-34 -94,-86C-92,-118 -74,-134 -76,-168C-58,-160 -50,-142 -48,-124C-42,-162 -28,-200 10,-242C6,-204 22,-186 34,-160C40,-148 43,-138 43,-128C55,-138 60,-154 58,-176C86,-146 100,-114 96,-80C94,-32 60,0 0,0Z';
/** Column of fire, 300 x 320; its foot stands at (150, 286). Yellow and red flames have a golden heart, cold ones a pale one. */
export function fire(t = 0.5, k = 2): string {
  const pic = new Pic();
  const [rim, c, pale] = tone(k);
  // The numbers 0 and 2 are the yellow and the red row of TONE. The 5 is the length of that table
  // and has to change with it.
  const heart = k % 5 === 0 || k % 5 === 2 ? '#ffc23c' : light(c, 0.45);
  // swell starts at 0.35, peaks at 1 when t is 0.25 and falls to 0.25 at the end, so the flame is
  // still faintly there at t = 1.
  const a = swell(t);
  // Height follows strength: about 0.82 at the start, 1.04 at the peak and 0.785 at the end.
  const up = 0.7 + a * 0.34;
  // The ink is divided by s because the group scales it back: at s = 0.5 a width of 9.2 comes out
  // as 4.6 across, like that of the large tongue. The factor up acts on the height alone.
  const tongue = (x: number, s: number, lean: number) =>
    group(
      ink(FLAME, pic.lin({ 0: mix(c, rim, 0.25), 0.6: c, 1: c }), 4.6 / s, rim) +
        group(flat(FLAME, pic.lin({ 0: c, 0.5: mix(c, heart, 0.7), 1: heart })), 'translate(0 -6) scale(.76 .78)') +
        group(flat(FLAME, pic.lin({ 0: mix(heart, pale, 0.5), 1: pale })), 'translate(2 -8) scale(.5 .54)') +
        group(flat(FLAME, '#fffdf0'), 'translate(2 -8) scale(.26 .3)'),
      `translate(${x} 286) skewX(${lean}) scale(${s} ${(s * up).toFixed(2)})`,
    );
  // Embers rise by 50 over the effect, from 20 below their listed place to 30 above it. The radius
  // also picks the colour: those of 5 take the heart's.
  const embers = scatter('48 120 6, 92 56 5, 214 44 4, 256 130 6, 236 84 5, 62 176 4', (x, y, r) =>
    bead(x, y - t * 50 + 20, r, r === 5 ? heart : c, 2, rim),
  );
  // The two small tongues lean inwards and come first, so the large one stands before them. The
  // light on the ground is outside the fading group and keeps its strength.
  return pic.end(
    300,
    320,
    floor(pic, 150, 286, 146, c, rim) +
      faded(tongue(66, 0.5, 8) + tongue(236, 0.54, -8) + tongue(150, 1, 0) + embers, Math.min(1, a + 0.1)),
  );
}

/** Ice that breaks out of the ground, 340 x 320; foot at (170, 286). */
export function ice(t = 0.5, k = 1): string {
  const pic = new Pic();
  const [rim, c, pale] = tone(k);
  // The ice starts at 0.3 of its height and is full grown at t of about 0.29; the cap keeps it
  // from growing further.
  const grow = Math.min(1, 0.3 + t * 2.4);
  // Solid until 0.7, then down to 0.4 at the end: the ice breaks out fast, stands and begins to
  // fade.
  const a = t < 0.7 ? 1 : 1 - (t - 0.7) * 2;
  // h is the full height, w half the breadth at the foot and lean the tilt in degrees about the
  // foot.
  const shard = (x: number, h: number, w: number, lean: number) => {
    // Tip and shoulders both hang on the grown height, so a half-grown shard keeps its
    // proportions. They are negative because y grows downwards.
    const q = h * grow;
    const top = -q;
    const sh = -q * 0.78;
    // The inked outline is filled with two faces that meet along a ridge slightly left of the
    // middle, the left one lit and the right one darker. The insets of 2 and 4 leave the rim in
    // view.
    return group(
      ink(
        `M${-w},0L${n(-w * 0.86)},${n(sh)}L${n(-w * 0.1)},${n(top)}L${n(w * 0.9)},${n(sh * 0.9)}L${w},0Z`,
        c,
        4.6,
        rim,
      ) +
        flat(
          `M${-w + 2},0L${n(-w * 0.86 + 2)},${n(sh)}L${n(-w * 0.1)},${n(top + 4)}L${n(-w * 0.2)},0Z`,
          pic.lin({ 0: '#ffffff', 0.7: pale, 1: light(c, 0.3) }),
        ) +
        flat(
          `M${n(-w * 0.1)},${n(top + 4)}L${n(w * 0.9 - 2)},${n(sh * 0.9)}L${n(w * 0.42)},0H${n(-w * 0.2)}Z`,
          pic.lin({ 0: pale, 1: c }),
        ) +
        line(`M${n(-w * 0.6)},${n(sh * 0.86)}V${n(sh * 0.3)}`, '#ffffff', 4, 0.9),
      `translate(${x} 286) rotate(${lean})`,
    );
  };
  // Three strokes turned by 60 degrees give six arms. The whole flake is drawn in the rim colour
  // first and then in white; doing it arm by arm would lay dark strokes across white ones in the
  // centre.
  const flake = (x: number, y: number, r: number) =>
    [0, 60, 120]
      .map((g) =>
        group(
          line(
            `M${-r},0H${r}M${n(-r * 0.6)},${n(-r * 0.3)}L${n(-r * 0.3)},0L${n(-r * 0.6)},${n(r * 0.3)}M${n(r * 0.6)},${n(-r * 0.3)}L${n(r * 0.3)},0L${n(r * 0.6)},${n(r * 0.3)}`,
            rim,
            6,
            0.8,
          ),
          `translate(${x} ${y}) rotate(${g})`,
        ),
      )
      .join('') +
    [0, 60, 120]
      .map((g) =>
        group(
          line(
            `M${-r},0H${r}M${n(-r * 0.6)},${n(-r * 0.3)}L${n(-r * 0.3)},0L${n(-r * 0.6)},${n(r * 0.3)}M${n(r * 0.6)},${n(-r * 0.3)}L${n(r * 0.3)},0L${n(r * 0.6)},${n(r * 0.3)}`,
            '#ffffff',
            3,
          ),
          `translate(${x} ${y}) rotate(${g})`,
        ),
      )
      .join('');
  // The shards are placed about x = 150 and the whole is moved by 20, which puts the foot at 170.
  // Small shards follow the large ones and hide where those leave the ground.
  return pic.end(
    340,
    320,
    group(
      floor(pic, 150, 286, 146, c, rim) +
        faded(
          shard(96, 176, 26, -20) +
            shard(206, 190, 28, 18) +
            shard(150, 258, 36, -2) +
            shard(54, 96, 20, -34) +
            shard(250, 100, 20, 32) +
            shard(118, 112, 24, -10) +
            shard(186, 98, 24, 9) +
            flake(48, 92, 17) +
            flake(252, 74, 20) +
            spark(196, 34, 12, '#ffffff') +
            spark(96, 62, 9, '#ffffff'),
          a,
        ),
      'translate(20 0)',
    ),
  );
}

/** Lightning from above, 260 x 420; it strikes at (130, 388). */
export function lightning(t = 0.5, k = 3): string {
  const pic = new Pic();
  const [rim, c, pale] = tone(k);
  // A flash must be bright at once: at t = 0 swell would give 0.35, here it is 0.6. From 0.15 on
  // it takes over at 0.74.
  const a = t < 0.15 ? 0.6 : swell(t);
  const bolt = 'M206,4L92,148L136,154L78,282L124,288L130,392L182,250L138,244L196,116L152,110Z';
  const branch = 'M94,150L44,196L62,202L20,262M182,252L222,290L206,298L244,346M152,112L214,146L200,156L238,192';
  // Nine spikes fan over the upper half, from pi to 2 pi. Even ones reach 96 and odd ones 62, so
  // the fan starts and ends long; heights are pressed to 0.62 because the burst lies on the
  // ground.
  const ray = times(9, (i) => {
    const g = (i * Math.PI) / 8 + Math.PI;
    const r = i % 2 ? 62 : 96;
    return `M${n(130 + Math.cos(g - 0.09) * 20)},${n(388 + Math.sin(g - 0.09) * 9)}L${n(130 + Math.cos(g) * r)},${n(388 + Math.sin(g) * r * 0.62)}L${n(130 + Math.cos(g + 0.09) * 20)},${n(388 + Math.sin(g + 0.09) * 9)}Z`;
  });
  // A broad faint stroke makes the glow and the branches go under the bolt, so their roots are
  // hidden. The spikes and the white oval cover the point where it strikes.
  return pic.end(
    260,
    420,
    floor(pic, 130, 388, 126, c, rim) +
      faded(
        line('M178,46L92,148L136,154L78,282L124,288L130,380', c, 34, 0.28) +
          line(branch, rim, 11) +
          line(branch, pale, 5) +
          ink(bolt, pic.lin({ 0: c, 0.35: pale, 1: '#ffffff' }), 5, rim) +
          flat('M182,48L110,141L150,147L98,273L136,279L133,330L168,257L124,251L180,124L138,118Z', '#ffffff', 0.95) +
          ink(ray, '#fffbe0', 3.4, rim) +
          oval(130, 388, 34, 13, '#ffffff') +
          spark(54, 330, 14, '#ffffff') +
          spark(212, 236, 12, '#ffffff') +
          spark(62, 96, 11, pale),
        a,
      ),
  );
}

/** Healing light that rises round a figure, 280 x 320; foot at (140, 288). */
export function heal(t = 0.5, k = 4): string {
  const pic = new Pic();
  const [rim, c, pale] = tone(k);
  const a = swell(t);
  // Shared by crosses, leaves and ribbons so that they rise together. The upright streaks and the
  // sparks stay where they are.
  const up = t * 46;
  // q is half the thickness of the arms, 0.36 of their length. With y - up + 22 the cross starts
  // 22 below its listed place and ends 24 above it.
  const cross = (x: number, y: number, r: number) => {
    const q = r * 0.36;
    const d = `M${-q},${-r}H${q}V${-q}H${r}V${q}H${q}V${r}H${-q}V${q}H${-r}V${-q}H${-q}Z`;
    return group(ink(d, pic.lin({ 0: '#ffffff', 1: pale }), 4, rim), `translate(${x} ${n(y - up + 22)})`);
  };
  const leaf = (x: number, y: number, g: number, s: number) =>
    group(
      ink('M0,0C-14,-10 -13,-30 0,-42C13,-30 14,-10 0,0Z', pic.lin({ 0: pale, 1: c }), 3.4, rim) +
        line('M0,-4V-30', rim, 2, 0.5),
      `translate(${x} ${n(y - up + 22)}) rotate(${g}) scale(${s})`,
    );
  const swirl = 'M30,268C54,304 226,304 250,262C262,230 208,214 176,222';
  // Three strokes over one another, 13, 8 and 3.4 wide, make a ribbon with a dark edge and a white
  // core without an outline of its own.
  const band = (d: string) => line(d, rim, 13, 0.75) + line(d, c, 8) + line(d, '#ffffff', 3.4, 0.95);
  // The ribbons move by half of up, 23 at the most, so the crosses and leaves seem to float past
  // them.
  return pic.end(
    280,
    320,
    floor(pic, 140, 288, 136, c, rim) +
      faded(
        oval(140, 170, 128, 150, pic.rad({ 0: [pale, 0.75], 0.5: [pale, 0.4], 1: [pale, 0] })) +
          line('M78,276V120M118,288V70M166,288V92M206,274V136', '#ffffff', 5, 0.55) +
          group(band(swirl), `translate(0 ${n(-up * 0.5)})`) +
          group(band('M252,196C236,228 72,226 42,186C34,160 70,144 100,148'), `translate(0 ${n(-up * 0.5)})`) +
          cross(62, 110, 17) +
          cross(222, 86, 21) +
          cross(150, 48, 14) +
          leaf(34, 200, -28, 0.9) +
          leaf(244, 186, 24, 1) +
          leaf(104, 84, -12, 0.7) +
          spark(196, 150, 12, '#ffffff') +
          spark(88, 168, 10, '#ffffff'),
        Math.min(1, a + 0.05),
      ),
  );
}

/** Shield dome in front of a figure, 300 x 320; foot at (150, 288). */
export function shield(t = 0.5, k = 0): string {
  const pic = new Pic();
  const [rim, c, pale] = tone(k);
  // Full strength until 0.8, then a quick fall to 0.2 at the end.
  const a = t < 0.8 ? 1 : 1 - (t - 0.8) * 4;
  // One outline is used for the filling, for the clip and for the three strokes of the edge, so
  // these cannot drift apart.
  const dome = 'M20,262C6,110 70,18 150,18C230,18 294,110 280,262Q150,312 20,262Z';
  const clip = pic.clip(`<path d="${dome}"/>`);
  let cells = '';
  // Seven rows of seven cells reach past the dome on its sides; clipping to the outline is what
  // gives the net its border.
  for (let r = 0; r < 7; r++)
    for (let i = 0; i < 7; i++) {
      // Odd rows move left by 26, half a cell, so that the cells interlock like a honeycomb.
      const x = i * 52 - (r % 2) * 26;
      // A cell is 60 high, but its slanted ends of 15 reach into the next row, hence the step of
      // 45.
      const y = r * 45 + 10;
      cells += `M${x},${y - 30}l26,15v30l-26,15l-26,-15v-30z`;
    }
  // The filling is almost clear in the middle and dense at the edge, so the figure behind stays
  // visible. The net is drawn before the edge, which covers the cut ends of its lines.
  return pic.end(
    300,
    320,
    floor(pic, 150, 284, 148, c, rim) +
      faded(
        flat(dome, pic.rad({ 0: [pale, 0.06], 0.62: [pale, 0.2], 0.86: [c, 0.5], 1: [c, 0.85] }, 0.5, 0.55, 0.56)) +
          clipped(line(cells, '#ffffff', 2.6, 0.42), clip) +
          line(dome, rim, 11) +
          line(dome, c, 6) +
          line(dome, '#fffdf0', 2.2) +
          line('M46,196C44,122 74,68 118,48', '#ffffff', 11, 0.85) +
          line('M52,222L51,214', '#ffffff', 10, 0.85) +
          group(
            ink(
              'M0,-23L20,-13V6C20,18 10,26 0,30C-10,26 -20,18 -20,6V-13Z',
              pic.lin({ 0: '#fffdf0', 0.5: pale, 1: c }),
              4,
              rim,
            ) + line('M0,-12V18M-10,0H10', rim, 3.6, 0.7),
            'translate(150 26)',
          ) +
          spark(238, 78, 15, '#ffffff') +
          spark(262, 214, 10, '#ffffff'),
        a,
      ),
  );
}

/** Star of 20 corners: every fourth one reaches out. */
function impact(reach: number): string {
  const corners = Array.from({ length: 20 }, (_, i) => {
    // Out of every four corners one has the full reach, one 0.76 and the two between them 0.46.
    // That makes five long points, five shorter ones and ten notches; the first points straight
    // up.
    const [angle, length] = [(i * Math.PI) / 10, reach * (i % 2 ? 0.46 : i % 4 ? 0.76 : 1)];
    return `${n(100 + Math.sin(angle) * length)},${n(100 - Math.cos(angle) * length)}`;
  });
  return `M${corners.join('L')}Z`;
}

/** Impact star, 200 x 200. */
export function burst(k = 0, t = 0.4): string {
  const pic = new Pic();
  const [rim, c, pale] = tone(k);
  // The star grows from 46 to 96, so even at t = 1 it stays within the 100 from the centre to the
  // edge.
  const reach = 46 + t * 50;
  const glow = dot(100, 100, 98, pic.rad({ 0: [pale, 0.8], 0.5: [c, 0.4], 1: [c, 0] }));
  const sparks = scatter('20 160 9, 165 30 12, 178 140 8, 34 40 8', (x, y, r) => spark(x, y, r, pale));
  // The same star at full size, 0.74 and 0.46: colour, pale, white, with their points in line.
  const star = ink(impact(reach), c, 4, rim) + flat(impact(reach * 0.74), pale) + flat(impact(reach * 0.46), '#ffffff');
  // Full strength until t = 0.3, then falling to 0.3 at the end.
  return pic.end(200, 200, faded(glow + star + sparks, Math.min(1, 1.3 - t)));
}

/** Ring of light under a helped or chosen fighter, 220 x 90. */
export function ring(k = 4): string {
  const pic = new Pic();
  const [rim, c, pale] = tone(k);
  // The filling is clear at the centre and grows towards the rim, which leaves the ground under
  // the fighter visible. There is no time here: the ring stands still.
  return pic.end(
    220,
    90,
    oval(110, 45, 106, 41, pic.rad({ 0: [c, 0], 0.6: [c, 0.2], 1: [c, 0.7] })) +
      ovalLine(110, 45, 100, 37, rim, 6, 0.7) +
      ovalLine(110, 45, 100, 37, pale, 3) +
      ovalLine(110, 45, 78, 28, pale, 3.4, 0.75),
  );
}

/** Light that rushes to the left. */
export function streak(width: number, height: number): string {
  const pic = new Pic();
  // Runs from left to right: white at the head, golden at a quarter, then a blue that fades out at
  // the tail.
  const fill = pic.lin({ 0: ['#ffffff', 0.8], 0.25: ['#ffd98a', 0.5], 1: ['#4fb8f0', 0] }, 0, 0, 1, 0);
  // The shape is broadest at a fifth of its width and tapers to a long point on the right, so it
  // reads as moving left.
  return pic.end(
    width,
    height,
    flat(`M0,${height / 2}L${width * 0.2},0L${width},${height / 2}L${width * 0.2},${height}Z`, fill),
  );
}

/** Dusk at the upper or the lower edge of the battlefield, on which the controls can be read. */
export function shade(width: number, height: number, isTop: boolean): string {
  const pic = new Pic();
  const dusk = { 0: ['#17334b', 0.96], 0.5: ['#17334b', 0.7], 1: ['#17334b', 0] } as const;
  // The stops are the same both times and just the direction changes: from the top down or from
  // the bottom up. The dense end therefore lies at the outer edge and the clear one towards the
  // fight.
  const fill = isTop ? pic.lin(dusk, 0, 0, 0, 1) : pic.lin(dusk, 0, 1, 0, 0);
  return pic.end(width, height, flat(`M0,0H${width}V${height}H0Z`, fill));
}

/** Blows in turn; ice is never red and fire never green. */
export const BLOWS = [
  (k: number) => slash(k, 0.45),
  (k: number) => fire(0.4, inTurn([2, 0, 3, 1], k)),
  (k: number) => ice(0.5, inTurn([1, 3], k)),
  (k: number) => lightning(0.4, inTurn([3, 0, 1], k)),
  (k: number) => burst(k, 0.4),
] as const;

/** Helping effects in turn. */
export const HELPS = [
  (k: number) => shield(0.4, k),
  (k: number) => heal(0.4, inTurn([4, 0], k)),
  (k: number) => ring(k),
] as const;
