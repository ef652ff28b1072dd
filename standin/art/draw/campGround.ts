/** The camp trial: the encampment of one of the four camps on its hill, under a sky of its own. */
import { cloud, MOODS, mistBand, peaks, pine, sky } from './land.ts';
import { dark, dot, flat, group, inTurn, light, line, mix, n, oval, Pic, rect, times } from './paint.ts';

const [WIDTH, HEIGHT] = [720, 430];
/**
 * Ground level from which the hill, trees, flags, tents and palisade take their heights. Values
 * grow downwards, so the small tents at FOOT - 14 stand a little higher up the hill than the large
 * one at FOOT - 6. The sky, clouds and ridges do not follow it.
 */
const FOOT = 372;

/** By camp: which sky, and the colour of its cloth. */
const CAMPS = [
  { mood: MOODS.dawn, cloth: '#d9a63c' },
  { mood: MOODS.night, cloth: '#7c5bb5' },
  { mood: MOODS.day, cloth: '#2f9a83' },
  { mood: MOODS.dusk, cloth: '#c2513c' },
] as const;
const GOLD = '#f3cf7a';

/** A round tent, by the middle of its foot, `r` wide to each side. */
function tent(pic: Pic, x: number, y: number, r: number, cloth: string): string {
  const wall = pic.lin({ 0: '#fbf1dc', 1: mix('#d9c49b', cloth, 0.3) });
  const roof = pic.lin({ 0: light(cloth, 0.3), 0.6: cloth, 1: dark(cloth, 0.3) });
  // The outlines are measured in `r` from these two heights, so a tent keeps its shape at any
  // size. With r = 56 and y = 358 the eaves lie at 323.28 and the top at 278.48.
  const [eaves, top] = [y - r * 0.62, y - r * 1.42];
  // Commands and coordinates come as separate arguments: numbers go through `n`, letters stay as
  // they are.
  const path = (...parts: (string | number)[]) => parts.map((it) => (typeof it === 'number' ? n(it) : it)).join(' ');
  // Later parts cover earlier ones. The roof has to follow the wall and the door, because its hem
  // hangs 0.17 r below the eaves in the middle and hides the tip of the door at 0.08 r.
  return (
    oval(x, y + 3, r * 1.14, r * 0.13, '#1f3a40', 0.28) +
    flat(path('M', x - r * 0.86, eaves, 'L', x - r * 0.92, y, 'H', x + r * 0.92, 'L', x + r * 0.86, eaves, 'Z'), wall) +
    flat(
      path(
        'M',
        x - r * 0.2,
        y,
        'C',
        x - r * 0.2,
        y - r * 0.3,
        x - r * 0.1,
        eaves + r * 0.1,
        x,
        eaves + r * 0.08,
        'C',
        x + r * 0.1,
        eaves + r * 0.1,
        x + r * 0.2,
        y - r * 0.3,
        x + r * 0.2,
        y,
        'Z',
      ),
      '#5a3340',
    ) +
    oval(x, y - r * 0.1, r * 0.13, r * 0.2, '#ffc870', 0.85) +
    flat(
      path(
        'M',
        x - r * 1.08,
        eaves + r * 0.08,
        'C',
        x - r * 0.6,
        eaves - r * 0.2,
        x - r * 0.2,
        top + r * 0.3,
        x,
        top,
        'C',
        x + r * 0.2,
        top + r * 0.3,
        x + r * 0.6,
        eaves - r * 0.2,
        x + r * 1.08,
        eaves + r * 0.08,
        'Q',
        x,
        eaves + r * 0.26,
        x - r * 1.08,
        eaves + r * 0.08,
        'Z',
      ),
      roof,
    ) +
    line(
      path('M', x - r * 1.04, eaves + r * 0.08, 'Q', x, eaves + r * 0.26, x + r * 1.04, eaves + r * 0.08),
      GOLD,
      Math.max(2, r * 0.045),
    ) +
    line(
      path('M', x, top + r * 0.04, 'C', x - r * 0.1, top + r * 0.4, x - r * 0.3, eaves, x - r * 0.42, eaves + r * 0.16),
      dark(cloth, 0.4),
      2,
      0.4,
    ) +
    line(
      path('M', x, top + r * 0.04, 'C', x + r * 0.1, top + r * 0.4, x + r * 0.3, eaves, x + r * 0.42, eaves + r * 0.16),
      dark(cloth, 0.4),
      2,
      0.4,
    ) +
    dot(x, top - r * 0.04, r * 0.07, GOLD)
  );
}

/** A long flag on its pole, waving to the right. */
function flag(pic: Pic, x: number, y: number, k: number, cloth: string): string {
  const fill = pic.lin({ 0: light(cloth, 0.2), 1: dark(cloth, 0.2) });
  // Drawn with the foot of the pole at the origin, then scaled and only after that moved, so `k`
  // does not shift the foot away from x, y.
  return group(
    rect(-3, -170, 6, 172, '#6b4a3c') +
      dot(0, -174, 6, GOLD) +
      flat('M3,-162C24,-172 40,-150 66,-160L58,-128L70,-96C44,-86 26,-108 3,-98Z', fill) +
      line('M10,-152C26,-160 40,-142 56,-150M10,-110C26,-118 42,-98 58,-104', GOLD, 2.4, 0.9),
    `translate(${x} ${y}) scale(${k})`,
  );
}

/** 720 x 430. `camp` counts from 1. */
export function campGround(camp: number): string {
  const pic = new Pic();
  // Adding 3 to a number that counts from 1 goes once round the four entries: camp 1 gives 4,
  // which comes back to the first. The 3 must change if the number of camps does.
  const { mood, cloth } = inTurn(CAMPS, camp + 3);
  const [top, middle, low] = mood.ground;
  // Stakes 30 apart run from x = 0 to 720, the full width. Their shoulders wave between about 384
  // and 404, and 60 more below that reaches past the bottom edge at 430, so no gap shows under
  // them.
  const palisade = times(25, (i) => {
    const x = i * 30;
    const y = FOOT + 22 + 10 * Math.sin(i / 4);
    return flat(
      `M${x - 8},${n(y + 60)}V${n(y)}L${x},${n(y - 14)}L${x + 8},${n(y)}V${n(y + 60)}Z`,
      i % 2 ? '#7a5844' : '#8d6950',
    );
  });
  return pic.end(
    WIDTH,
    HEIGHT,
    sky(pic, mood, WIDTH, HEIGHT, 360, 150, 74) +
      cloud(30, 120, 190, mood.mist, 0.6) +
      cloud(500, 90, 200, mood.mist, 0.6) +
      peaks(pic, `camp${camp}a`, WIDTH, 330, 110, 230, 130, mood.far, mood.mist) +
      mistBand(pic, 200, 110, WIDTH, mood.mist, 0.6) +
      peaks(pic, `camp${camp}b`, WIDTH, 360, 50, 130, 170, mood.mid, mood.mist) +
      flat(
        `M0,${FOOT - 30}C140,${FOOT - 70} 250,${FOOT - 84} 360,${FOOT - 84}C480,${FOOT - 84} 600,${FOOT - 66} 720,${FOOT - 34}V${HEIGHT}H0Z`,
        pic.lin({ 0: top, 0.4: middle, 1: low }),
      ) +
      pine(pic, 42, FOOT - 20, 0.5, mood.near) +
      pine(pic, 684, FOOT - 20, 0.52, mood.near, -1) +
      flag(pic, 236, FOOT - 50, 0.9, cloth) +
      flag(pic, 470, FOOT - 50, 0.9, cloth) +
      tent(pic, 168, FOOT - 14, 56, mix(cloth, '#fff4d8', 0.12)) +
      tent(pic, 556, FOOT - 14, 56, mix(cloth, '#fff4d8', 0.12)) +
      tent(pic, 360, FOOT - 6, 108, cloth) +
      palisade,
  );
}
