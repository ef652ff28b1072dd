import { group, hasSpot, type Part, placed, reach, type Spot } from './part.ts';
import { type Axis, namesOf } from './solve.ts';

/** An empty part that takes the room which the other parts of a row or column leave. */
export const space = group([], { w: 0, h: 0 });

type Share = 'start' | 'middle' | 'end';

interface Line extends Spot {
  gap?: number;
  /** How the parts stand across the line. */
  align?: Share;
  /** Where the line stands in a room that is longer than it. */
  pack?: Share;
}

/** Parts beside each other. One without a width of its own takes the room that the others leave. */
export const row = (parts: readonly Part[], { gap = 12, align = 'middle', ...line }: Line = {}): Part =>
  inLine('x', 'y', parts, { gap, align, ...line });
/** Parts below each other. One without a height of its own takes the room that the others leave. */
export const column = (parts: readonly Part[], { gap = 12, align = 'start', ...line }: Line = {}): Part =>
  inLine('y', 'x', parts, { gap, align, ...line });

/** Parts that say themselves where they stand are left there. */
function inLine(
  along: Axis,
  across: Axis,
  parts: readonly Part[],
  line: Required<Pick<Line, 'gap' | 'align'>> & Line,
): Part {
  const { gap, align, pack = 'start', ...spot } = line;
  const { size } = namesOf[along];
  const flowing = parts.filter((it) => !hasSpot(it, along));
  const takesRest = (it: Part) => it[size] === 0 && !it.free[size];
  const rest = flowing.findIndex(takesRest);
  if (flowing.filter(takesRest).length > 1)
    throw new Error('Only one part of a row or column can take what the others leave');
  const lengths = flowing.map((it) => it[size] * (it.place.scale ?? 1));
  const before = (index: number) => lengths.slice(0, index).reduce((sum, it) => sum + it + gap, 0);
  const after = (index: number) => lengths.slice(index + 1).reduce((sum, it) => sum + it + gap, 0);
  const whole = before(flowing.length) - gap;

  const placeOf = (index: number): Spot => {
    const { near, far, middle } = namesOf[along];
    if (index === rest) return { [near]: before(index), [far]: after(index) };
    if (rest >= 0 ? index > rest : pack === 'end') return { [far]: after(index) };
    if (rest < 0 && pack === 'middle') return { [middle]: before(index) + (lengths[index]! - whole) / 2 };
    return { [near]: before(index) };
  };
  const crossing = (it: Part): Spot => {
    const { near, far, middle, size: breadth } = namesOf[across];
    if (hasSpot(it, across) || (it[breadth] === 0 && !it.free[breadth])) return {};
    return { [{ start: near, middle, end: far }[align]]: 0 };
  };
  const out = parts.map((it) => {
    const index = flowing.indexOf(it);
    return index < 0 ? it : placed({ ...placeOf(index), ...crossing(it) }, it);
  });
  const { [size]: length = rest >= 0 ? 0 : Math.max(whole, 0) } = spot;
  const { [namesOf[across].size]: breadth = broadest(parts, across) } = spot;
  return group(out, { ...spot, [size]: length, [namesOf[across].size]: breadth });
}

const broadest = (parts: readonly Part[], axis: Axis): number => {
  const { size } = namesOf[axis];
  const stretches = parts.some((it) => it[size] === 0 && !it.free[size]);
  return stretches ? 0 : reach(parts, axis);
};

interface Grid extends Spot {
  columns: number;
  gap?: number;
  gapY?: number;
}
/** Parts of the same size in rows. */
export function grid(parts: readonly Part[], { columns, gap = 12, gapY = gap, ...spot }: Grid): Part {
  const { w = 0, h = 0 } = parts[0] ?? {};
  const out = parts.map((it, i) =>
    placed({ left: (i % columns) * (w + gap), top: Math.floor(i / columns) * (h + gapY) }, it),
  );
  return group(out, spot);
}

/** Parts made from a count: `times(6, (i) => ...)`. */
export const times = <T>(count: number, make: (index: number) => T): T[] =>
  Array.from({ length: count }, (_, i) => make(i));

/** The parts x_star1 to x_star5: `numbered('x_star', 5, (as) => image(as, ...))`. Code reads them with `family`. */
export const numbered = (name: string, count: number, make: (as: string, number: number) => Part, from = 1): Part[] =>
  times(count, (i) => make(`${name}${i + from}`, i + from));
