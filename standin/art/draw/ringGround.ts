/** The six-ring arena: six rings of light, linked around the moon, over a round stage above the clouds. */
import { cloud, MOODS, mistBand, peaks, sky } from './land.ts';
import { C, dot, light, loop, mix, oval, ovalLine, Pic, rect, times } from './paint.ts';
import { written } from './words.ts';

const [X, Y] = [360, 386];
/** From the moon to the middle of each ring, which is also the way from one to the next. */
const REACH = 134;
const RADIUS = 73;
/** The six ways of rebirth, from the top on. */
const WAYS = [
  ['天', '#f4cf73'],
  ['人', '#8fc7dd'],
  ['修', '#e98b6f'],
  ['狱', '#a78bd0'],
  ['鬼', '#8fbf9f'],
  ['兽', '#d6a679'],
] as const;
const FLOOR = 640;

function ring(pic: Pic, i: number): string {
  const [word, tone] = WAYS[i]!;
  const angle = (i / WAYS.length) * 2 * Math.PI - Math.PI / 2;
  const [x, y] = [X + Math.cos(angle) * REACH, Y + Math.sin(angle) * REACH];
  const glow = pic.rad({ 0: [tone, 0.05], 0.7: [tone, 0.12], 0.88: [tone, 0.42], 1: [tone, 0] });
  return (
    dot(x, y, RADIUS * 1.24, glow) +
    loop(x, y, RADIUS, light(tone, 0.35), 9, 0.85) +
    loop(x, y, RADIUS - 9, tone, 2, 0.7) +
    written(word, x, y, { face: 'title', size: 40, fill: light(tone, 0.6), edge: mix(tone, C.azure5, 0.55), weight: 3 })
  );
}

function stage(pic: Pic, ground: readonly string[]): string {
  const stone = pic.lin({ 0: light(ground[0]!, 0.5), 1: ground[1]! });
  return (
    oval(X, FLOOR + 22, 400, 96, ground[2]!, 0.6) +
    oval(X, FLOOR, 396, 92, stone) +
    ovalLine(X, FLOOR, 350, 76, ground[2]!, 4, 0.4) +
    ovalLine(X, FLOOR, 226, 48, ground[2]!, 3, 0.35) +
    ovalLine(X, FLOOR, 104, 22, ground[2]!, 3, 0.35)
  );
}

export function ringGround(w: number, h: number): string {
  const pic = new Pic();
  const mood = MOODS.night;
  const fall = pic.lin({ 0: [mood.ground[0], 0], 0.08: mood.ground[0], 0.25: mood.ground[1], 1: mood.ground[2] });
  return pic.end(
    w,
    h,
    sky(pic, mood, w, 800, X, Y, 74) +
      cloud(10, 250, 230, mood.mist, 0.5) +
      cloud(500, 190, 240, mood.mist, 0.5) +
      peaks(pic, 'rings', w, 640, 90, 210, 190, mood.far, mood.mist) +
      mistBand(pic, 470, 170, w, mood.mist, 0.7) +
      times(WAYS.length, (i) => ring(pic, i)) +
      rect(0, 560, w, h - 560, fall) +
      stage(pic, mood.ground) +
      cloud(-60, 640, 250, mood.mist, 0.8) +
      cloud(540, 650, 260, mood.mist, 0.8),
  );
}
