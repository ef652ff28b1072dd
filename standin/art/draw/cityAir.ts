/** What lies behind, above and in front of the city's ground: pictures that the game moves a little. */
import { cloud, MOODS, mistBand, peaks } from './land.ts';
import { dot, flat, group, light, line, n, oval, Pic, rect, scatter, times } from './paint.ts';

/**
 * Both layers of peaks take their mist from this one mood, so they fade into the same colour.
 */
const DAY = MOODS.day;

/** Sky with a low sun; its left and right edges are alike. */
export function citySky(): string {
  const pic = new Pic();
  // A wedge that points straight up from its origin, 32 wide at the sun and 140 wide at its far
  // end, where it has faded to nothing. It is turned first and then moved to 510,300, so `turn`
  // swings it round the sun in degrees. scatter passes each pair of its list as turn and opacity.
  const ray = (turn: number, opacity: number) =>
    group(
      flat('M-16,0L-70,-620H70L16,0Z', pic.lin({ 0: ['#fffbe0', 0], 1: ['#fffbe0', opacity] })),
      `translate(510 300) rotate(${turn})`,
    );
  // The glow and the disc follow the rays and share their centre, so the disc covers the blunt
  // ends; moving the sun means changing all three places.
  return pic.end(
    1440,
    620,
    rect(0, 0, 1440, 620, pic.lin({ 0: '#3f8fb3', 0.36: '#8cc8d2', 0.62: '#fbeecd', 1: '#fbeecd' })) +
      scatter('-74 0.14, -48 0.1, -24 0.17, 4 0.12, 30 0.17, 56 0.1, 80 0.14', ray) +
      dot(510, 300, 240, pic.rad({ 0: ['#fffbe0', 0.9], 0.4: ['#fff4c8', 0.4], 1: ['#fffbe0', 0] })) +
      dot(510, 300, 62, '#fff9e0'),
  );
}

/** Peaks whose feet dissolve in mist, wider than the city so that they can move. */
export function cityPeaks(near: boolean): string {
  const pic = new Pic();
  // The near layer paints its mist after the waterfalls, so that it lies over them as well as over
  // the peaks. Both layers are 1500 wide against 1440 for the sky, which leaves 60 to move in.
  return near
    ? pic.end(
        1500,
        320,
        peaks(pic, 'citymid', 1500, 300, 90, 210, 200, '#4d9aa6', DAY.mist) +
          waterfall(pic, 326, 150, 1) +
          waterfall(pic, 1296, 158, 0.9) +
          mistBand(pic, 190, 130, 1500, DAY.mist, 0.85),
      )
    : pic.end(
        1500,
        420,
        peaks(pic, 'cityfar', 1500, 400, 220, 370, 170, '#8abccb', DAY.mist) +
          mistBand(pic, 240, 180, 1500, DAY.mist, 0.8),
      );
}

/**
 * x and y mark the top of the fall. It is 120 long before scaling, widens from 10 to 16 and fades
 * out completely at the foot, so it needs no pool to end in.
 */
const waterfall = (pic: Pic, x: number, y: number, k: number): string =>
  group(
    flat(
      'M-5,0C-4,30 -7,60 -8,120H8C8,60 5,30 5,0Z',
      pic.lin({ 0: ['#ffffff', 0.95], 0.7: ['#f2fffb', 0.8], 1: ['#ffffff', 0] }),
    ) + line('M-1,8V96M3,22V80', '#bfe6ea', 1.4, 0.7),
    `translate(${x} ${y}) scale(${k})`,
  );

export function cityCloud(number: number): string {
  const pic = new Pic();
  // The number picks one of three widths and wraps round, so 4 gives 230. The cloud is then
  // centred in the 320 wide box, here starting at 45. The number must be whole and not negative,
  // or there is no width.
  const width = [300, 230, 180][number % 3]!;
  return pic.end(320, 110, cloud((320 - width) / 2, 44, width, '#fffaf0', 0.92));
}

/** A crane in flight without its near wing, which the game moves. */
export function crane(): string {
  // The bird faces right, with the tip of its beak on the edge of the box. The head is painted
  // after the neck to cover its end.
  const pic = new Pic();
  return pic.end(
    120,
    60,
    line('M40,34L4,40M42,37L8,46', '#4a4a5c', 2.4) +
      flat('M34,36C44,24 66,22 80,28C74,40 50,44 34,36Z', '#fffdf6') +
      flat('M34,36C26,32 22,34 16,30C24,28 32,28 42,30Z', '#3c4a62') +
      line('M76,29C88,30 94,22 106,20', '#fffdf6', 5.4) +
      line('M94,23C98,21 102,20 106,20', '#3c4a62', 3) +
      dot(107, 19, 4, '#fffdf6') +
      flat('M110,17L120,19L110,21Z', '#e0a24a') +
      dot(107, 16, 2.2, '#d9483a'),
  );
}
export function craneWing(): string {
  // The root of the wing lies near the lower edge of the box and the tip touches the top, so a
  // turn about the root makes it beat.
  const pic = new Pic();
  return pic.end(
    60,
    60,
    flat('M12,58C6,34 10,14 26,0C24,14 30,26 46,56Z', '#fffdf6') +
      flat('M10,34C10,20 16,8 26,0C24,12 27,20 32,30L24,22L22,34L16,26Z', '#3c4a62') +
      line('M20,50C18,38 20,28 24,20M32,52C28,42 26,34 26,26', '#c9d3dc', 1.6, 0.8),
  );
}

export function petal(): string {
  const pic = new Pic();
  return pic.end(16, 12, flat('M1,7C3,0 11,-1 15,4C13,10 6,13 1,7Z', pic.lin({ 0: '#ffe3e6', 1: '#f29aac' })));
}

/** Soft round patch: smoke, light of a fire, spray. */
export function softSpot(colour: string): string {
  // The circle fills the box but has faded to nothing at the rim, so no edge shows when it is
  // scaled or laid over others.
  const pic = new Pic();
  return pic.end(64, 64, dot(32, 32, 32, pic.rad({ 0: [colour, 0.9], 0.45: [colour, 0.45], 1: [colour, 0] })));
}

/** Light on water. */
export function glint(): string {
  const pic = new Pic();
  return pic.end(48, 8, oval(24, 4, 23, 2.6, '#ffffff', 0.9));
}

/**
 * Each petal is an oval that just touches the middle, turned in steps of 72 degrees. Even petals
 * are lighter, and the yellow dots are turned by a further 36 to fall between them.
 */
const flower = (x: number, y: number, k: number, tone: string): string =>
  group(
    times(5, (i) => group(oval(0, -8, 6.4, 8, i % 2 ? tone : light(tone, 0.25)), `rotate(${i * 72})`)) +
      dot(0, 0, 3.6, '#d9566c') +
      times(5, (i) => group(dot(0, -6.4, 1.1, '#ffe08a'), `rotate(${i * 72 + 36})`)),
    `translate(${n(x)} ${n(y)}) scale(${k})`,
  );

/** Blossoming twig close to the eye, hanging in from the left. */
export function blossomTwig(): string {
  const pic = new Pic();
  const bark = pic.lin({ 0: '#8f6a5c', 1: '#5c4048' });
  // The branches start at -4, outside the box, so their cut ends stay hidden. Blossoms come after
  // the bark and buds last. The positions are plain numbers that follow the twigs, such as 108,112
  // at the tip of the second, so a branch that is moved needs its blossoms moved too.
  return pic.end(
    240,
    210,
    flat('M-4,6C40,16 74,40 104,44C140,48 166,66 196,62L197,65C164,72 138,58 102,54C66,50 40,34 -4,28Z', bark) +
      flat('M62,34C80,60 84,92 108,112L105,115C78,96 72,62 54,38Z', bark) +
      flat('M126,50C138,34 150,30 160,16L163,18C154,36 142,42 134,54Z', bark) +
      flat('M22,20C30,48 26,66 40,88L37,90C20,68 22,46 14,24Z', bark) +
      scatter(
        '30 26 1, 58 30 1.25, 92 46 1.1, 124 44 1.3, 164 18 1, 190 62 1.15, 108 112 1.2, 82 76 1, 38 88 1.1, 28 54 0.9, 152 58 0.9, 6 14 1.2',
        (x, y, k) => flower(x, y, k, '#f8b9c6'),
      ) +
      scatter(
        '200 52, 172 8, 118 122, 48 98, 140 30, 70 56',
        (x, y) => dot(x, y, 4, '#f08ca0') + dot(x - 1, y - 1.4, 1.6, '#ffe3e6'),
      ),
  );
}
