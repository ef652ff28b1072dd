/** The diviner's compass on which treasure hunts are played: eight fields, for the prizes on its rim. */
import { bead, C, dark, dot, flat, group, INK, ink, line, loop, n, Pic, rect, times } from './paint.ts';

export const COMPASS = 600;
const MIDDLE = COMPASS / 2;

/** The eight trigrams clockwise from the top, each from the inner line to the outer one; 1 is unbroken. */
const TRIGRAMS = ['101', '000', '011', '111', '010', '001', '100', '110'];

/** The ordinary hunt has a compass of bronze and jade, the high one of lacquer and gold. */
const LOOKS = {
  bronze: { rim: [C.gold2, C.gold4], field: [C.azure3, C.azure5], inner: [C.jade3, C.jade4] },
  lacquer: { rim: [C.gold1, C.gold3], field: [C.red3, C.red4], inner: ['#5b2a63', '#2f1740'] },
} as const;

const turned = (body: string, degrees: number): string => group(body, `rotate(${n(degrees)} ${MIDDLE} ${MIDDLE})`);

function trigram(lines: string): string {
  return [...lines]
    .map((whole, i) => {
      const y = MIDDLE - 128 - 13 * i;
      const half = (x: number, w: number) => rect(x, y, w, 7, C.gold1);
      return whole === '1' ? half(MIDDLE - 21, 42) : half(MIDDLE - 21, 18) + half(MIDDLE + 3, 18);
    })
    .join('');
}

export function huntCompass(name: string): string {
  const pic = new Pic();
  const { rim, field, inner } = LOOKS[/high/i.test(name) ? 'lacquer' : 'bronze'];
  const at = (r: number, tones: readonly [string, string], width: number) =>
    bead(MIDDLE, MIDDLE, r, pic.lin({ 0: tones[0], 1: tones[1] }), width);
  const border = `M${MIDDLE},${MIDDLE - 176}V${MIDDLE - 276}`;
  const needle = (tone: string, tip: number) =>
    ink(`M${MIDDLE - 13},${MIDDLE}L${MIDDLE},${tip}L${MIDDLE + 13},${MIDDLE}Z`, tone, 3);
  return pic.end(
    COMPASS,
    COMPASS,
    at(297, rim, 5) +
      at(278, field, 3) +
      loop(MIDDLE, MIDDLE, 286, C.gold0, 2, 0.6) +
      times(8, (i) => turned(line(border, C.gold3, 3), 45 * i + 22.5)) +
      times(72, (i) => turned(rect(MIDDLE - 1, MIDDLE - 274, 2, i % 3 ? 6 : 12, C.gold1), 5 * i)) +
      at(176, rim, 3) +
      at(168, inner, 3) +
      TRIGRAMS.map((lines, i) => turned(trigram(lines), 45 * i)).join('') +
      loop(MIDDLE, MIDDLE, 116, C.gold2, 2, 0.8) +
      bead(MIDDLE, MIDDLE, 108, pic.lin({ 0: C.silk0, 1: C.silk2 }), 3, INK) +
      loop(MIDDLE, MIDDLE, 100, C.gold3, 2, 0.7) +
      flat(`M${MIDDLE - 100},${MIDDLE}a100,100 0 0 0 200,0z`, dark(C.silk3, 0.1), 0.35) +
      turned(needle(C.red2, MIDDLE - 92) + turned(needle(C.azure3, MIDDLE - 92), 180), 24) +
      bead(MIDDLE, MIDDLE, 14, C.gold1, 3) +
      dot(MIDDLE, MIDDLE, 5, C.gold4),
  );
}
