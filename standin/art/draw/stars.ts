/** Rows of stars under heads and cards. */
import { flat, group, INK, ink, n, times } from './paint.ts';

/**
 * Walks round the centre in ten turns of 36 degrees, beginning at the top: even corners reach the
 * full radius, odd ones half of it. The star lies around 0,0, so a caller has to move it into
 * place.
 */
function starPath(radius: number): string {
  const corners = Array.from({ length: 10 }, (_, i) => {
    const [angle, reach] = [(i * Math.PI) / 5, i % 2 ? radius / 2 : radius];
    return `${n(Math.sin(angle) * reach)},${n(-Math.cos(angle) * reach)}`;
  });
  return `M${corners.join('L')}Z`;
}

const TIERS = [
  { deep: '#e99a26', light: '#ffe98a' },
  { deep: '#d93a33', light: '#ffb49a' },
  { deep: '#8a4fd0', light: '#e9c4ff' },
  { deep: '#1f9fb8', light: '#c4fbff' },
] as const;

/** Stars 1 to 5 are gold, 6 to 10 red, 11 to 15 violet, 16 to 20 sky blue: always one to five signs. */
export function starRow(stars: number, x: number, y: number, radius: number, step: number): string {
  if (stars <= 0) return '';
  const tone = TIERS[Math.min(TIERS.length - 1, Math.floor((stars - 1) / 5))]!;
  // Five stars give five signs of the first tier, six give one sign of the second. Beyond 20 the
  // tier stays at the last one while the count goes on: 21 gives one sign.
  const count = ((stars - 1) % 5) + 1;
  const star =
    ink(starPath(radius), INK, radius * 0.56) +
    flat(starPath(radius), tone.deep) +
    flat(starPath(radius * 0.66), tone.light);
  return times(count, (i) => group(star, `translate(${n(x + (i - (count - 1) / 2) * step)} ${y})`));
}

export const emptyStar = (x: number, y: number, radius: number): string =>
  group(ink(starPath(radius), '#767f90', 2.4), `translate(${x} ${y})`);
