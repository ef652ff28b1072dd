/*
 * Draws a crane as separate SVG fragments, one for each part of the mount, so that they can be
 * stacked or moved on their own. Small builders do the repeated work: feathers are set in rows
 * along an edge to make a wing, and wing and leg are both used twice, darker for the far side and
 * in full colour for the near one. The far wing travels inside the tail part, which lies behind
 * the body. Gradients are made on the pic that is passed in, so the fragments must end up in its
 * picture.
 */
import { bead, C, dark, FIGURE_INK, flat, group, INK, ink, light, line, mix, n, oval, times } from '../paint.ts';
import { type DrawMount, eyes, jewel, saddle } from './parts.ts';

/**
 * The dark tones come from `mane`; `deep` and `pale` have no effect on this mount.
 */
export const crane: DrawMount = (pic, coat) => {
  const white = pic.lin({ 0: '#ffffff', 0.6: coat.main, 1: mix(coat.main, coat.mane, 0.18) });
  const shade = mix(coat.main, coat.mane, 0.14);
  // The gradient runs from left to right, which is from quill to tip as feather draws it. The
  // plain tone holds up to `at` and the dark is reached 0.14 later, so `at` has to stay below
  // 0.86.
  const tipped = (at: number, tone: string) =>
    pic.lin({ 0: tone, [at]: tone, [at + 0.14]: coat.mane, 1: dark(coat.mane, 0.15) }, 0, 0, 1, 0);
  // Ink for shank and toes goes down before either colour, so no dark line cuts across the ankle
  // where they meet.
  const leg = (hip: number, foot: number, far: boolean) => {
    const t = far ? '#b5604a' : '#e8835a';
    const d = `M${hip},480L${hip - 12},562L${foot},630`;
    const toes = `M${foot - 24},640L${foot},628L${foot + 44},638M${foot},628L${foot + 22},642`;
    return (
      line(d, INK, 24) + line(toes, INK, 19) + line(d, t, 13) + line(toes, t, 8.5) + bead(hip - 12, 562, 9, t, 4.4)
    );
  };
  // Drawn pointing right with the quill at 0,0, then turned by `a` degrees about the quill and
  // moved to x,y. At 172 it points left and slightly down, at 228 left and up.
  const feather = (x: number, y: number, len: number, a: number, fill: string, w: number) =>
    group(
      ink(
        `M-6,${n(-w * 0.4)}C${n(len * 0.4)},${n(-w * 0.62)} ${n(len * 0.86)},${n(-w * 0.5)} ${n(len)},0C${n(len * 0.86)},${n(w * 0.56)} ${n(len * 0.4)},${n(w * 0.62)} -6,${n(w * 0.4)}Z`,
        fill,
        4.8,
      ),
      `translate(${n(x)} ${n(y)}) rotate(${n(a)})`,
    );
  // feathers trail from the edge that runs from the shoulder to the bend of the wing
  const wing = (tone: string, soft = false) => {
    // t = 0 is the shoulder at 286,392 and t = 1 the bend near 232,196; the sine bows the edge
    // outwards by 12 in between.
    const edge = (t: number) => [286 - t * 54 - Math.sin(t * 3.14) * 12, 392 - t * 196] as const;
    // Needs at least two feathers, since the step divides by many - 1.
    const row = (many: number, len: number, more: number, w: number, fill: (t: number) => string) =>
      times(many, (i) => {
        const t = i / (many - 1);
        const [x, y] = edge(t);
        return feather(x, y, len + t * more, 172 + t * 56, fill(t), w);
      });
    // Longest row first, so that the shorter ones overlap it like tiles and the arm of the wing
    // finally hides the quills.
    return (
      row(10, 160, 50, 40, (t) => (soft ? tone : tipped(0.62 - t * 0.14, tone))) +
      row(8, 104, 24, 38, () => tone) +
      row(8, 58, 4, 34, () => tone) +
      ink(
        'M300,408C268,372 226,290 218,196C216,180 234,178 240,194C254,258 286,322 322,366C330,390 318,412 300,408Z',
        tone,
        FIGURE_INK,
      ) +
      line('M230,200C240,252 262,304 288,346', '#ffffff', 5, 0.8)
    );
  };
  // Painted twice in the body: first filled, then as a bare outline over the neck patch and
  // collar, which would otherwise cover it.
  const torso =
    'M172,420C176,366 236,334 300,338C352,340 386,330 400,290C412,250 388,222 392,180C396,150 420,130 450,134L474,170C452,172 446,186 452,214C464,254 470,300 454,348C438,424 392,484 312,490C232,496 170,470 172,420Z';
  return {
    tail:
      group(wing(shade, true), 'translate(84 -8) rotate(9 286 392)') +
      [
        [150, 150],
        [140, 156],
        [128, 150],
        [116, 132],
      ]
        .map(([a, len], i) =>
          feather(
            210 + i * 10,
            430,
            len!,
            a!,
            pic.lin({ 0: light(coat.mane, 0.2), 1: dark(coat.mane, 0.2) }, 0, 0, 1, 0),
            38,
          ),
        )
        .join(''),
    legsFar: leg(356, 366, true),
    body:
      ink(torso, white, FIGURE_INK) +
      flat(
        'M402,286C412,250 388,222 392,180C395,156 410,140 434,135L472,168C452,172 446,186 452,214C457,232 461,250 462,268C444,284 420,290 402,286Z',
        coat.mane,
        0.94,
      ) +
      line('M296,474Q376,458 418,384', '#ffffff', 7, 0.8) +
      line('M400,308Q434,326 466,306', INK, 18) +
      line('M400,308Q434,326 466,306', coat.cloth, 9.5) +
      jewel(436, 326, 12, C.gold2) +
      line(torso, INK, FIGURE_INK),
    saddle: saddle(pic, coat, 322, 344, 60, 88),
    legsNear: leg(296, 292, false),
    wing: wing(coat.main),
    head: group(
      ink('M96,64Q150,66 196,88Q146,98 98,96Z', pic.lin({ 0: '#fbdf94', 1: '#d98a3c' }), 4) +
        line('M102,82Q146,80 180,87', '#8a4a28', 2.6, 0.7) +
        ink('M40,78C36,44 60,24 86,32C110,38 116,62 110,86C104,108 78,118 58,110C46,104 42,94 40,78Z', white, 4) +
        ink('M45,54C46,24 78,12 101,34C107,42 107,48 104,53C86,43 64,43 45,54Z', '#e0523d', 3.6) +
        line('M60,34Q74,26 88,31', '#ffd2c2', 3, 0.9) +
        eyes(82, 82, 74, '#8a4a2e', 1.12) +
        oval(68, 97, 8, 4.5, '#f08a78', 0.55),
      'translate(338 26) scale(1.48)',
    ),
  };
};
