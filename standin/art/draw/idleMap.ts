/** Three layers of the road on which the idle adventure runs. Each goes on at its other end, so they can scroll for ever. */
import { blossom, grove } from './countryside.ts';
import { cloud, mistBand, moodOf, peaks } from './land.ts';
import { dark, dot, flat, group, light, line, mix, oval, Pic, rect, scatter } from './paint.ts';

const WIDTH = 720;

/** What leaves on the right comes in on the left; the order keeps both ends alike. */
const endless = (body: string): string =>
  group(body, `translate(${-WIDTH} 0)`) + body + group(body, `translate(${WIDTH} 0)`);

/** Sky and far peaks, 720 x 900. */
export function farLayer(name: string): string {
  const pic = new Pic();
  const mood = moodOf(name);
  const [top, middle, foot] = mood.sky;
  const sun =
    dot(500, 210, 130, pic.rad({ 0: [mood.sun, 0.55], 1: [mood.sun, 0] })) + dot(500, 210, 54, mood.sun, 0.92);
  const clouds =
    cloud(60, 150, 240, mood.mist, 0.7) + cloud(330, 330, 230, mood.mist, 0.6) + cloud(440, 90, 180, mood.mist, 0.5);
  const range = peaks(pic, `${name}far`, WIDTH - 180, 640, 220, 380, 180, mood.far, mood.mist);
  return pic.end(
    WIDTH,
    900,
    rect(0, 0, WIDTH, 900, pic.lin({ 0: top, 0.45: middle, 0.75: foot, 1: mood.mist })) +
      sun +
      clouds +
      endless(range) +
      mistBand(pic, 470, 260, WIDTH, mood.mist, 0.8),
  );
}

/** Hills with trees, 720 x 400, free above. */
export function middleLayer(name: string): string {
  const pic = new Pic();
  const mood = moodOf(name);
  const hills = peaks(pic, `${name}mid`, WIDTH - 180, 330, 120, 250, 200, mood.mid, mood.mist);
  const trees = scatter('90 330 1.1, 260 318 0.8, 420 336 1, 610 322 0.9', (x, y, k) => grove(x, y, k, mood.near));
  const meadow = flat(
    'M0,330C120,300 240,300 360,322S600,344 720,330V400H0Z',
    pic.lin({ 0: light(mood.near, 0.35), 1: mood.near }),
  );
  return pic.end(
    WIDTH,
    400,
    endless(hills) + trees + meadow + blossom(520, 340, 1.1) + blossom(170, 334, 0.9, '#f6c0c4'),
  );
}

/** The road itself with grass on both sides, 720 x 420. */
export function nearLayer(name: string): string {
  const pic = new Pic();
  const { ground } = moodOf(name);
  const [pale, middle, deep] = ground;
  const edge = 'M0,26C120,10 240,34 360,24S600,12 720,26';
  const road = 'M0,120C180,108 360,132 540,122S680,116 720,120V262C560,272 360,252 180,266S40,258 0,262Z';
  const tufts = scatter('60 70, 210 88, 380 62, 560 84, 660 60, 110 320, 300 350, 480 318, 640 346', (x, y) =>
    group(
      flat(
        'M-9,0Q-12,-12 -16,-16Q-4,-12 -3,0ZM-4,0Q-3,-16 2,-24Q6,-12 5,0ZM4,0Q8,-12 17,-15Q11,-6 11,0Z',
        dark(middle, 0.22),
        0.55,
      ),
      `translate(${x} ${y})`,
    ),
  );
  const stones = scatter('150 180 16, 330 210 12, 470 160 14, 620 200 18', (x, y, r) =>
    oval(x, y, r, r * 0.4, mix('#d9c49b', middle, 0.2), 0.8),
  );
  return pic.end(
    WIDTH,
    420,
    flat(`${edge}V420H0Z`, pic.lin({ 0: pale, 0.4: middle, 1: deep })) +
      line(edge, '#fffbe0', 4, 0.5) +
      flat(road, pic.lin({ 0: '#fdf5dc', 1: '#e6d3a6' }), 0.92) +
      stones +
      tufts,
  );
}
