/** The hero trial: a gate of stone on a terrace, with a banner for each of the four difficulties. */
import { cloud, MOODS, mistBand, peaks, sky } from './land.ts';
import {
  C,
  dark,
  flat,
  hangingCloth,
  light,
  line,
  mix,
  oval,
  ovalLine,
  Pic,
  qualityTone,
  rect,
  times,
} from './paint.ts';
import { written } from './words.ts';

const [WIDTH, HEIGHT] = [684, 920];
const X = WIDTH / 2;
/** Where the gate stands, and where its beams lie. */
const [FOOT, TOP] = [760, 400];
/**
 * Banner i hangs between pillars i and i + 1, so this list has to stay one shorter than PILLARS.
 */
const WORDS = ['普', '困', '噩', '狱'];
/** How far the pillars stand from the middle. */
const PILLARS = [-300, -150, 0, 150, 300] as const;

function gate(pic: Pic): string {
  const stone = pic.lin({ 0: '#e8dcc2', 0.6: '#b9a68c', 1: '#8a7a72' });
  const roof = pic.lin({ 0: C.azure3, 1: C.azure5 });
  // The darker strip fills the right 8 of the shaft's 26. The base goes on last and reaches 8
  // below FOOT, so that the pillar stands on the terrace and not at its edge.
  const pillar = (dx: number): string =>
    rect(X + dx - 13, TOP, 26, FOOT - TOP, stone) +
    rect(X + dx + 5, TOP, 8, FOOT - TOP, mix('#8a7a72', C.azure5, 0.3)) +
    rect(X + dx - 22, FOOT - 26, 44, 34, stone);
  // The ridge lies 52 above y and is 62 shorter than r on each side, so r has to be larger than
  // 62.
  const eaves = (y: number, r: number): string =>
    flat(
      `M${X - r - 26},${y - 8}C${X - r + 20},${y - 10} ${X - r + 40},${y - 34} ${X - r + 62},${y - 52}H${X + r - 62}C${X + r - 40},${y - 34} ${X + r - 20},${y - 10} ${X + r + 26},${y - 8}L${X + r},${y + 12}H${X - r}Z`,
      roof,
    ) + line(`M${X - r},${y + 6}H${X + r}`, C.gold1, 3, 0.8);
  // The order stacks the gate: the block between the roofs covers the lower ridge by 6, and the
  // upper roof then covers the block's head.
  return (
    PILLARS.map(pillar).join('') +
    rect(X - 330, TOP + 20, 660, 30, stone) +
    rect(X - 330, TOP + 44, 660, 6, '#8a7a72') +
    eaves(TOP + 8, 322) +
    rect(X - 96, TOP - 92, 192, 54, stone) +
    eaves(TOP - 88, 150)
  );
}

function banner(pic: Pic, i: number): string {
  const { base: tile } = qualityTone(i + 1);
  // Pillars are 150 apart, so 75 is the middle of a bay: banner 0 hangs at 342 - 300 + 75 = 117.
  const x = X + PILLARS[i]! + 75;
  const cloth = pic.lin({ 0: light(tile, 0.1), 1: dark(tile, 0.25) });
  // The cloth starts 2 below the beam, which ends at TOP + 50.
  const [top, foot] = [TOP + 52, TOP + 218];
  return (
    flat(hangingCloth(x, top, 72, foot - top, 28), cloth) +
    line(`M${x - 29},${top + 6}V${foot - 4}L${x},${foot + 18}L${x + 29},${foot - 4}V${top + 6}`, C.gold1, 2.5, 0.8) +
    written(WORDS[i]!, x, top + 84, { face: 'title', size: 42, fill: '#fff6d6', edge: dark(tile, 0.5), weight: 4 })
  );
}

export function trialArena(): string {
  const pic = new Pic();
  const mood = MOODS.dusk;
  const floor = pic.lin({ 0: '#ead9b6', 0.5: '#b8a48e', 1: '#6f6a76' });
  // The floor starts 20 above FOOT and is painted before the gate, so the pillar bases lie over
  // it. The rings come last, but they begin at y 774, below the bases, which end at 768.
  return pic.end(
    WIDTH,
    HEIGHT,
    sky(pic, mood, WIDTH, 760, X, 330, 130) +
      cloud(20, 190, 210, mood.mist, 0.7) +
      cloud(450, 130, 220, mood.mist, 0.7) +
      peaks(pic, 'arena', WIDTH, 700, 140, 330, 180, mood.far, mood.mist) +
      mistBand(pic, 560, 190, WIDTH, mood.mist, 0.8) +
      rect(0, FOOT - 20, WIDTH, HEIGHT - FOOT + 20, floor) +
      gate(pic) +
      times(WORDS.length, (i) => banner(pic, i)) +
      oval(X, FOOT + 76, 330, 62, '#f3e6c8', 0.55) +
      ovalLine(X, FOOT + 76, 290, 50, '#8a7a72', 3, 0.5) +
      ovalLine(X, FOOT + 76, 190, 32, '#8a7a72', 3, 0.4),
  );
}
