/** The dragon that winds through the sky behind the city: a landscape's colours, no ink. */
import { dark, dot, flat, light, line, type Pic } from '../draw/paint.ts';
import type { RigPart } from './rig.ts';
import type { Performance } from './things.ts';

const SCALES = '#6fb3a0';
const MANE = '#e6c37c';
const BELLY = '#f6ecc8';

/** How many links the dragon has from the tail to the head, and how far apart they are. */
const LINKS = 26;
const LINK = 13;
const LEGS = [9, 19];
/** From the start of one flight to the next, and how long the dragon is in sight. */
const ROUND_MS = 54_000;
const FLIGHT_MS = 19_000;
const KEY_MS = 650;

/** Where the dragon is after a share of its flight: a long bow over the peaks, in waves. */
const place = (share: number): readonly [x: number, y: number] => [
  -980 + 1960 * share,
  130 - 96 * Math.sin(Math.PI * share) ** 0.8 + 34 * Math.sin(share * 34) * Math.sin(Math.PI * share),
];
const LENGTH = 2150;

function link(pic: Pic, i: number): string {
  const girth = 3 + 9 * Math.sin((Math.PI * (i + 2.5)) / (LINKS + 6)) ** 0.7;
  const skin = pic.lin({ 0: light(SCALES, 0.2), 0.55: SCALES, 0.56: BELLY, 1: dark(BELLY, 0.15) });
  const leg = LEGS.includes(i) ? line('M0,6C-4,14 -10,16 -14,22M-14,22l-7,-1M-14,22l-4,5M-14,22l3,5', SCALES, 4) : '';
  const fin = flat(`M-8,${-girth + 2}L-9,${-girth - 7}L6,${-girth + 2}Z`, MANE);
  return `${leg + fin}<ellipse cx="0" cy="0" rx="${LINK * 0.92}" ry="${girth}" fill="${skin}"/>`;
}

const tail = (): string => flat('M4,-3C-14,-12 -20,-4 -34,-10C-26,-2 -32,4 -36,10C-22,8 -12,10 4,3Z', MANE);

const head = (pic: Pic): string =>
  flat('M-2,-10C-20,-22 -26,-12 -42,-18C-34,-8 -40,-2 -46,4C-32,2 -30,12 -40,18C-22,18 -10,16 0,10Z', MANE) +
  line('M2,-9C-4,-20 -14,-24 -22,-32M-6,-20C-6,-26 -4,-30 -2,-34', '#fbe9c4', 3.6) +
  flat(
    'M-8,-10C4,-16 14,-12 20,-8C30,-10 38,-6 38,0C36,4 26,4 18,4C22,8 30,8 32,10C22,16 6,14 -8,10Z',
    pic.lin({ 0: light(SCALES, 0.3), 0.6: SCALES, 1: BELLY }),
  ) +
  line('M34,-4C46,-12 50,-2 60,-8M32,2C42,8 46,16 58,14', MANE, 2.2) +
  dot(12, -6, 3, '#fff6d8') +
  dot(13, -6, 1.5, '#7a3b2c');

/** Every link follows the one before it along the same way. */
function course(link: number): Record<string, number[]> {
  const lag = ((LINKS - link) * LINK * FLIGHT_MS) / LENGTH;
  const keys: Record<string, number[]> = { x: [], y: [], turn: [] };
  for (let ms = 0; ms <= FLIGHT_MS; ms += KEY_MS) {
    const share = ms / FLIGHT_MS;
    const [[x, y], [nextX, nextY]] = [place(share), place(share + 0.004)];
    const time = ms + lag;
    keys.x!.push(time, x);
    keys.y!.push(time, y);
    keys.turn!.push(time, (Math.atan2(nextY - y, nextX - x) * 180) / Math.PI);
  }
  const end = lag + FLIGHT_MS;
  return { ...keys, alpha: [0, 0, lag, 0, lag + 1200, 1, end - 1200, 1, end, 0, ROUND_MS, 0] };
}

export function dragon(pic: Pic): Performance {
  const bodies = [tail(), ...Array.from({ length: LINKS - 1 }, (_, i) => link(pic, i)), head(pic)];
  const parts = bodies.map((body, i): RigPart => ({ name: `link${i}`, at: [0, 0], body }));
  const keys = parts.flatMap(({ name }, i) =>
    Object.entries(course(i)).map(([channel, values]) => [`${name}.${channel}`, values] as const),
  );
  return { parts, actions: { stand: { ms: ROUND_MS, keys: Object.fromEntries(keys) } } };
}
