import { corner, group, type Part, type Place } from './part.ts';

type Across = 'start' | 'middle' | 'end';
const SHARE: Record<Across, number> = { start: 0, middle: 0.5, end: 1 };

interface Line extends Place {
  gap?: number;
  /** How the parts stand across the line. */
  align?: Across;
  /** Where the line stands in a width (or height) that is larger than it. */
  pack?: Across;
}

/** Parts beside each other. */
export function row(parts: readonly Part[], { gap = 12, align = 'middle', pack = 'start', ...place }: Line = {}): Part {
  const length = parts.reduce((sum, it) => sum + it.w, gap * (parts.length - 1));
  const height = place.h ?? Math.max(0, ...parts.map((it) => it.h));
  let x = ((place.w ?? length) - length) * SHARE[pack];
  const out = parts.map((it) => {
    const here = corner(x, (height - it.h) * SHARE[align], it);
    x += it.w + gap;
    return here;
  });
  return group(out, { ...place, w: place.w ?? length, h: height });
}

/** Parts below each other. */
export function column(
  parts: readonly Part[],
  { gap = 4, align = 'start', pack = 'start', ...place }: Line = {},
): Part {
  const length = parts.reduce((sum, it) => sum + it.h, gap * (parts.length - 1));
  const width = place.w ?? Math.max(0, ...parts.map((it) => it.w));
  let y = ((place.h ?? length) - length) * SHARE[pack];
  const out = parts.map((it) => {
    const here = corner((width - it.w) * SHARE[align], y, it);
    y += it.h + gap;
    return here;
  });
  return group(out, { ...place, w: width, h: place.h ?? length });
}

interface Grid extends Place {
  columns: number;
  /** Distance from one part's corner to the next; parts and a gap of 12 when left out. */
  stepX?: number;
  stepY?: number;
}

export function grid(parts: readonly Part[], { columns, stepX, stepY, ...place }: Grid): Part {
  const across = stepX ?? (parts[0]?.w ?? 0) + 12;
  const down = stepY ?? (parts[0]?.h ?? 0) + 12;
  return group(
    parts.map((it, i) => corner((i % columns) * across, Math.floor(i / columns) * down, it)),
    place,
  );
}

/** Parts made from a count: `times(6, (i) => slot(`x_slot${i}`))`. */
export const times = <T>(count: number, make: (index: number) => T): T[] =>
  Array.from({ length: count }, (_, i) => make(i));
