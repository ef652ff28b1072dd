/** Where the heroes-tried chapters are fought: a path through a bamboo grove in the morning mist. */
import { mistBand } from './land.ts';
import { chance, dark, flat, light, line, mix, n, oval, Pic, rect, times } from './paint.ts';

const [WIDTH, HEIGHT] = [720, 1560];
const MIST = '#eaf3dc';
const GREEN = '#5d9a63';
/** Rows of stalks, from the far ones to the near ones: how many, how thick, how much mist lies before them. */
const ROWS = [
  { count: 15, width: 10, mist: 0.72 },
  { count: 11, width: 17, mist: 0.45 },
  { count: 7, width: 28, mist: 0.12 },
] as const;
const JOINT = 120;

function leaves(x: number, y: number, k: number, tone: string): string {
  return times(5, (i) => {
    // Five leaves hang from one point, at angles from 0.21 to 2.69 radians; y grows downwards, so
    // all of them point down, the middle one almost straight.
    const turn = (i - 2) * 0.62 + 1.45;
    const [dx, dy] = [Math.cos(turn) * 74 * k, Math.sin(turn) * 74 * k];
    const [sx, sy] = [-dy * 0.11, dx * 0.11];
    return flat(
      `M${n(x)},${n(y)}Q${n(x + dx / 2 + sx)},${n(y + dy / 2 + sy)} ${n(x + dx)},${n(y + dy)}Q${n(x + dx / 2 - sx)},${n(y + dy / 2 - sy)} ${n(x)},${n(y)}Z`,
      tone,
    );
  });
}

function row(pic: Pic, index: number): string {
  const { count, width, mist } = ROWS[index]!;
  const tone = mix(GREEN, MIST, mist);
  const body = pic.lin({ 0: dark(tone, 0.1), 1: mix(tone, MIST, 0.35) });
  return times(count, (i) => {
    const at = (feature: string) => chance(`bamboo${index}-${i}`, feature);
    // With a chance between 0 and 1, a stalk stays within 0.2 to 0.8 of its own slot, so
    // neighbours do not swap places. In the far row of 15 a slot is 48 wide.
    const share = (i + 0.2 + at('x') * 0.6) / count;
    // The nearest leave the middle free.
    const x = index < 2 ? share * WIDTH : share < 0.5 ? share * 250 - 16 : WIDTH + 16 - (1 - share) * 250;
    // Nearer rows stand lower: their feet start from 1010, 1100 and 1190.
    const foot = 1010 + index * 90 + at('y') * 40;
    const joints = times(Math.ceil(foot / JOINT), (j) => {
      // The offset is the same for the whole stalk, as its key has no j: joints stay 120 apart but
      // differ in height between stalks.
      const y = foot - j * JOINT - at('joint') * 60;
      return line(`M${n(x - width / 2)},${n(y)}H${n(x + width / 2)}`, dark(tone, 0.35), Math.max(2, width / 7), 0.6);
    });
    const shine = rect(x - width / 4, 0, width / 6, foot, light(tone, 0.45));
    const crown = times(4, (j) =>
      leaves(x, 40 + j * 150 + at(`leaf${j}`) * 110, 0.5 + index * 0.28, j % 2 ? tone : dark(tone, 0.12)),
    );
    return rect(x - width / 2, 0, width, foot, body) + shine + joints + crown;
  });
}

export function bambooGrove(): string {
  const pic = new Pic();
  const air = pic.lin({ 0: '#a9cfae', 0.45: MIST, 0.7: '#dfeac6', 1: '#7fab7a' });
  const ground = pic.lin({ 0: ['#c9d8a2', 0], 0.2: '#b7cc92', 0.6: '#7fa97a', 1: '#3f7562' });
  const path =
    'M300,1010C330,1060 230,1120 180,1200C140,1290 60,1420 20,1560H640C600,1420 560,1290 500,1200C440,1120 380,1060 400,1010Z';
  // The order makes the depth: each belt of mist veils the rows drawn before it, and the ground,
  // clear at 960 and solid from 1080, swallows the feet of the far row at 1010 to 1050. The path
  // lies under the two nearer rows.
  return pic.end(
    WIDTH,
    HEIGHT,
    rect(0, 0, WIDTH, HEIGHT, air) +
      oval(360, 560, 260, 330, pic.rad({ 0: ['#fffbe6', 0.95], 1: ['#fffbe6', 0] })) +
      row(pic, 0) +
      mistBand(pic, 620, 460, WIDTH, MIST, 0.85) +
      rect(0, 960, WIDTH, HEIGHT - 960, ground) +
      flat(path, '#efe6c4', 0.75) +
      row(pic, 1) +
      mistBand(pic, 820, 330, WIDTH, MIST, 0.6) +
      row(pic, 2),
  );
}
