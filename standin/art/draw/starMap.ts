/** The star maps: a night chart, and on it a great dial of three wheels, with the stars of one quarter in the middle. */
import { cloud } from './land.ts';
import { C, chance, dark, dot, flat, group, light, line, loop, mix, n, oval, Pic, rect, times } from './paint.ts';
import { written } from './words.ts';

/**
 * From dark to light. The last tone serves for the clouds, the first two for sky and glass.
 */
const NIGHT = ['#0d1634', '#1d2c5e', '#34497f'] as const;
/**
 * Each sign is a single UTF-16 unit, so index and length count whole signs. The length of 28 also
 * sets the spacing on the wheel.
 */
const MANSIONS = '角亢氐房心尾箕斗牛女虚危室壁奎娄胃昴毕觜参井鬼柳星张翼轸';

/** By the number in the picture's name: the south is fire, the middle gold, the north water. */
const quarters = {
  south: { tone: '#e4694c', stars: '-52 -58,-8 -34,34 -52,62 -10,20 14,-20 52' },
  middle: { tone: '#e9b44f', stars: '-60 10,-34 -40,0 -62,34 -40,60 10,28 46,-28 46' },
  north: { tone: '#6db4dd', stars: '-68 -44,-34 -56,-8 -32,20 -12,16 30,58 40,68 -4' },
} as const;
/**
 * Numbers up to 5 are south, 6 and 7 north, and everything from 8 on is the middle.
 */
const quarterOf = (number: number) => (number <= 5 ? quarters.south : number <= 7 ? quarters.north : quarters.middle);

/**
 * Four tips at distance r, with notches a quarter of r out on both axes. For r 8 the notches lie 2
 * across and 2 down from the centre, and the pale halo has radius 12.
 */
const sparkle = (x: number, y: number, r: number, tone: string): string =>
  dot(x, y, r * 1.5, tone, 0.3) +
  flat(
    `M${n(x)},${n(y - r)}L${n(x + r * 0.25)},${n(y - r * 0.25)}L${n(x + r)},${n(y)}L${n(x + r * 0.25)},${n(y + r * 0.25)}` +
      `L${n(x)},${n(y + r)}L${n(x - r * 0.25)},${n(y + r * 0.25)}L${n(x - r)},${n(y)}L${n(x - r * 0.25)},${n(y - r * 0.25)}Z`,
    '#fffbe2',
  );

export function starChart(w: number, h: number): string {
  const pic = new Pic();
  // The centre of the glow, above the middle of the picture: 39 percent of the height.
  const [x, y] = [w / 2, h * 0.39];
  const glow = pic.rad({ 0: ['#7f9be0', 0.5], 0.6: ['#5f7fd0', 0.16], 1: ['#5f7fd0', 0] });
  // Places are shares of w and h, and the keys hold only the index. Small and bright stars use
  // different key words, so that they do not ask for the same values.
  const small = times(120, (i) => {
    const at = (feature: string) => chance(`chart${i}`, feature);
    return dot(at('x') * w, at('y') * h, 0.7 + at('r') * 1.7, '#ffffff', 0.25 + at('o') * 0.6);
  });
  const large = times(9, (i) => {
    const at = (feature: string) => chance(`bright${i}`, feature);
    return sparkle(at('x') * w, at('y') * h, 6 + at('r') * 6, '#bcd0ff');
  });
  return pic.end(
    w,
    h,
    rect(0, 0, w, h, pic.lin({ 0: NIGHT[0], 0.5: NIGHT[1], 1: NIGHT[0] })) +
      oval(x, y, w * 0.75, h * 0.36, glow) +
      small +
      large +
      cloud(-w * 0.1, h * 0.66, w * 0.5, NIGHT[2], 0.5) +
      cloud(w * 0.66, h * 0.63, w * 0.45, NIGHT[2], 0.5) +
      cloud(w * 0.2, h * 0.74, w * 0.6, NIGHT[2], 0.35),
  );
}

/** The outermost wheel: teeth of bronze, and a groove in which the pieces lie. */
export function starGear(): string {
  const [size, teeth] = [660, 48];
  const middle = size / 2;
  const pic = new Pic();
  const bronze = pic.lin({ 0: light(C.gold3, 0.25), 1: dark(C.gold4, 0.2) });
  // Each tooth is drawn at the top and turned about the middle, 360 / 48 = 7.5 degrees per step.
  // Its foot at y 16 is 314 from the centre and disappears under the bronze ring, which covers 301
  // to 315 and is painted afterwards.
  const tooth = (i: number) =>
    group(
      flat(`M${middle - 9},16L${middle - 6},2H${middle + 6}L${middle + 9},16Z`, C.gold3),
      `rotate(${n((360 * i) / teeth)} ${middle} ${middle})`,
    );
  // The groove is a stroke 88 wide at radius 250, so it covers 206 to 294. The middle wheel, with
  // its outer radius of 196, fits inside at the same scale.
  return pic.end(
    size,
    size,
    times(teeth, tooth) +
      loop(middle, middle, 308, bronze, 14) +
      loop(middle, middle, 316, C.gold1, 1.6, 0.8) +
      loop(middle, middle, 299, C.gold1, 1.6, 0.8) +
      loop(middle, middle, 250, '#0a1230', 88, 0.42) +
      loop(middle, middle, 250, C.gold1, 1.4, 0.35),
  );
}

/** The middle wheel with the 28 mansions of the moon. */
export function starWheel(number: number): string {
  const size = 400;
  const middle = size / 2;
  const { tone } = quarterOf(number);
  const pic = new Pic();
  const glass = pic.rad({ 0: mix(tone, NIGHT[1], 0.55), 0.7: mix(tone, NIGHT[1], 0.8), 1: NIGHT[0] });
  const ink = { face: 'title', size: 22, fill: light(tone, 0.55), edge: NIGHT[0], weight: 3 } as const;
  const mansion = (i: number) => {
    // Signs are 360 / 28, about 12.86 degrees, apart, which puts sign 7 at exactly 90. The border
    // line is turned half a step further and so falls between two signs.
    const turn = `rotate(${n((360 * i) / MANSIONS.length)} ${middle} ${middle})`;
    const border = `rotate(${n((360 * (i + 0.5)) / MANSIONS.length)} ${middle} ${middle})`;
    return (
      group(written(MANSIONS[i]!, middle, 27, ink), turn) + group(line(`M${middle},10V44`, tone, 1.4, 0.7), border)
    );
  };
  // The glass goes down first, then rings and signs. The border lines reach from radius 156 to
  // 190, between the gold rings at 152 and 194.
  return pic.end(
    size,
    size,
    dot(middle, middle, 196, glass) +
      loop(middle, middle, 194, C.gold1, 4) +
      loop(middle, middle, 152, C.gold1, 3) +
      loop(middle, middle, 146, tone, 1.4, 0.8) +
      times(MANSIONS.length, mansion),
  );
}

/** The resting middle with the stars of the quarter. */
export function starCore(number: number): string {
  const size = 280;
  const middle = size / 2;
  const { tone, stars } = quarterOf(number);
  // Turns the text into points around the centre, enlarged by 1.25: "-52 -58" becomes 140 - 65 =
  // 75 and 140 - 72.5 = 67.5.
  const points = stars.split(',').map((pair) => pair.split(' ').map((it) => middle + Number(it) * 1.25));
  const pic = new Pic();
  // The line joins the stars in the order of their text and stays open. The sparkles are painted
  // over it with sizes 13, 16 and 19 in turn.
  return pic.end(
    size,
    size,
    dot(middle, middle, 134, pic.rad({ 0: [tone, 0.5], 0.7: [tone, 0.14], 1: [tone, 0] })) +
      loop(middle, middle, 126, tone, 1.4, 0.7) +
      line(`M${points.map((it) => it.map(n).join(',')).join('L')}`, light(tone, 0.6), 2.4, 0.8) +
      points.map(([x = 0, y = 0], i) => sparkle(x, y, 13 + (i % 3) * 3, tone)).join(''),
  );
}
