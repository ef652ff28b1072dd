/** Where guilds make war: a field between two strongholds, and the banner that stands on it. */
import { flowers, grove, type Leg, road, tufts } from './countryside.ts';
import { cloud, MOODS, mistBand, peaks, sky } from './land.ts';
import {
  bead,
  both,
  C,
  dark,
  flat,
  group,
  hangingCloth,
  ink,
  light,
  line,
  mix,
  n,
  notched,
  numberOf,
  oval,
  Pic,
  rect,
  scatter,
  times,
} from './paint.ts';

/**
 * x, y and breadth, from the horizon to the viewer. The breadth grows from 5 to 170 for
 * perspective, and the last leg lies at 1300, below the picture, so the road's end is not seen.
 */
const WAY: readonly Leg[] = [
  [366, 470, 5],
  [352, 520, 12],
  [372, 600, 30],
  [350, 740, 66],
  [362, 960, 120],
  [360, 1300, 170],
];

/**
 * Set by the middle of its eaves; reach is half their width, and the ridge extends 0.42 of it to
 * each side.
 */
const roof = (x: number, y: number, reach: number, height: number, tone: string): string =>
  flat(
    `M${x - reach},${y}Q${x - reach * 0.5},${y - height * 0.3} ${x - reach * 0.42},${y - height}H${x + reach * 0.42}Q${x + reach * 0.5},${y - height * 0.3} ${x + reach},${y}Z`,
    tone,
  );

const flag = (x: number, y: number, k: number, tone: string): string =>
  group(
    line('M0,0V-58', '#7a5542', 4) +
      flat('M2,-57C14,-62 22,-52 36,-57V-32C22,-27 14,-37 2,-32Z', tone) +
      flat('M2,-57C14,-62 22,-52 36,-57V-51C22,-46 14,-56 2,-51Z', light(tone, 0.45), 0.8),
    `translate(${x} ${y}) scale(${k})`,
  );

/** A wall with a gate, two towers and a keep, on its own hill. Its feet stand at 0, 0. */
function stronghold(pic: Pic, tone: string, grass: string): string {
  const wall = pic.lin({ 0: '#e9dcc0', 1: '#b9ab92' });
  const shade = '#8f8577';
  const tower = (x: number) =>
    flat(`M${x - 15},0V-62H${x + 15}V0Z`, wall) + flat(`M${x - 4},-46h8v14h-8z`, shade) + roof(x, -60, 26, 24, tone);
  const merlons = times(9, (i) => flat(`M${-62 + i * 14},-34v-9h8v9z`, '#e9dcc0'));
  // The keep is built upwards, each part overlapping the last by two units so that no gap shows.
  // The front wall follows and covers its foot: the wall's top is at -36, the keep's foot at -34.
  // The towers come after the wall, and both repeats the one at -72 at 72.
  return (
    flat('M-150,34C-120,-2 -96,4 -78,-2H78C96,4 120,-2 150,34Z', pic.lin({ 0: light(grass, 0.25), 1: grass })) +
    flat('M-34,-34V-84H34V-34Z', wall) +
    roof(0, -82, 52, 26, tone) +
    flat('M-20,-106V-128H20V-106Z', wall) +
    roof(0, -126, 36, 28, tone) +
    flat('M-66,0V-36H66V0Z', wall) +
    merlons +
    flat('M-14,0V-18A14 14 0 0 1 14,-18V0Z', '#5b4a44') +
    both(tower(-72), 0) +
    flag(0, -152, 0.7, tone)
  );
}

/** "img_battle_2" has both strongholds; others are the bare field, for things to stand on. */
export function battlefield(name: string, w = 720, h = 1280): string {
  const pic = new Pic();
  // Only the number 2 brings the forts, and dusk with them; other names give the field by day. The
  // name is also the key for the peaks, tufts and flowers further down.
  const hasForts = numberOf(name) === 2;
  const mood = hasForts ? MOODS.dusk : MOODS.day;
  const [pale, middle] = mood.ground;
  const grass = mix(pale, middle, 0.45);
  const [blue, red] = [mix('#3f86b4', mood.mist, 0.15), mix('#c8503e', mood.mist, 0.12)];
  // Both rows of flags grow from 0.5 to 1.6 as they come nearer and spread away from the road.
  // They are drawn with or without the forts.
  const flags = scatter('300 540 0.5, 282 580 0.66, 252 640 0.86, 206 730 1.15, 130 870 1.6', (x, y, k) =>
    flag(x, y, k, blue),
  );
  const others = scatter('416 540 0.5, 438 580 0.66, 466 640 0.86, 512 730 1.15, 590 870 1.6', (x, y, k) =>
    flag(x, y, k, red),
  );
  // Painted from far to near. The road is laid twice, first a little broader in a dark tone as its
  // border. The last band covers the bottom hundred units and is solid from 1260, so that road and
  // grass end in one even tone.
  const body =
    sky(pic, mood, 720, 560, 360, 300, 64) +
    scatter('-40 190 260, 500 150 240, 250 240 180', (x, y, width) => cloud(x, y, width, mood.mist, 0.6)) +
    peaks(pic, name, 720, 500, 120, 250, 170, mood.far, mood.mist) +
    mistBand(pic, 400, 130, 720, mood.mist) +
    flat(
      'M0,486C150,462 260,474 360,470S600,462 720,488V1280H0Z',
      pic.lin({ 0: light(grass, 0.25), 0.3: grass, 0.8: mix(middle, mood.ground[2], 0.4) }),
    ) +
    flat(road(WAY, 6), dark(grass, 0.2), 0.35) +
    flat(
      road(WAY, 0),
      pic.lin({ 0: '#fdf0cc', 0.7: mix('#e9cf9c', grass, 0.2), 1: mix(middle, mood.ground[2], 0.4) }),
    ) +
    tufts(name, 0, 520, 720, 420, 60, dark(grass, 0.3), 1.5) +
    scatter('40 560 0.7, 690 556 0.7, 20 700 1, 704 690 1', (x, y, k) => grove(x, y, k, mix(mood.near, grass, 0.15))) +
    flowers(`${name}a`, 90, 640, 46, 8, 1.3) +
    flowers(`${name}b`, 640, 790, 50, 8, 1.5) +
    (hasForts
      ? group(stronghold(pic, blue, grass), 'translate(172 490)') +
        group(stronghold(pic, red, grass), 'translate(548 490)')
      : '') +
    flags +
    others +
    rect(
      0,
      1180,
      720,
      100,
      pic.lin({ 0: [mix(middle, mood.ground[2], 0.4), 0], 0.8: mix(middle, mood.ground[2], 0.4) }),
    );
  // w and h set only the size of the finished picture; the coordinates above stay in the box of
  // 720 x 1280 and need no scaling.
  return pic.end(w, h, body, '0 0 720 1280');
}

/** The banner of a guild. Its sign stands in the middle of the cloth. 260 x 300 */
export function warBanner(): string {
  const pic = new Pic();
  const cloth = pic.lin({ 0: '#d9553f', 0.6: '#b83a34', 1: '#7f2430' });
  const tassel = (x: number) => line(`M${x},44V86`, C.gold2, 5) + bead(x, 92, 7, C.gold1, 2.4);
  // The crossbar comes after the cloth and covers its upper edge at 36. Only the left knob and
  // tassel are given; both repeats them about x 130, so the tassel at 38 returns at 222.
  const body =
    oval(130, 290, 70, 9, '#1f3a40', 0.3) +
    ink('M124,20H136V286H124Z', pic.lit('#8a5a3c'), 3.4) +
    ink(hangingCloth(130, 36, 160, 170, 50), cloth, 3.8) +
    `<path d="${notched(62, 50, 136, 140, 14)}" fill="none" stroke="${C.gold1}" stroke-width="2.6"/>` +
    line('M62,200L130,242L198,200', C.gold1, 2.6) +
    ink('M26,28H234V42H26Z', pic.lit(C.gold2, 0.4, 0.25), 3.4) +
    both(bead(26, 35, 11, C.gold1, 3), 130) +
    both(tassel(38), 130) +
    ink('M130,0L142,20H118Z', pic.lit(C.gold2, 0.4, 0.2), 3);
  return pic.end(260, 300, body + flat(`M${n(58)},44H78V196L58,184Z`, '#fff4d8', 0.12));
}
