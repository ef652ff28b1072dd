/** What pictures of scenes show where the game would fill them. */
import { compileParts } from '../../layouts/kit/compile.ts';
import { allParts, type Cell, fieldsOf, type Part, partsIn, type Sample } from '../../layouts/kit/part.ts';
import type { Scene } from '../../layouts/kit/scenes.ts';
import type { NodeSpec } from '../../src/engine/scene.ts';
import type { Layout } from '../scenes.ts';

/**
 * Exactly one of these keys is expected, as `show` picks its way by the key it finds. `text` also
 * carries the path of an image, and `rows` holds the fields of each cell, which may contain lists
 * again.
 */
export type Shown =
  | { text: string }
  | { visible: boolean }
  | { set: Record<string, unknown> }
  | { nodes: NodeSpec[] }
  | { cell: string; rows: Fields[] };
/** By field of the scene. */
export type Fields = Record<string, Shown>;

/** How many cells fill a list whose sample doesn't say so. One that scrolls sideways shows no half cells. */
function cellsFor({ set, w }: Part, cell: Scene): number {
  // With 2 rows, a gap of 10, a list 430 wide and cells 100 wide, floor(440 / 110) = 4 cells fit a
  // row, so 8 in all. The gap is added to the width because the last cell has none after it.
  // Without rows or width it is 12.
  const rows = Number(set.repeatY ?? set.row ?? 0);
  const gap = Number(set.spaceX ?? set.gapX ?? 0);
  return rows && w ? rows * Math.floor((w + gap) / (cell.width + gap)) : 12;
}

/** A part that is itself a sample shows its own sample at once. */
function withSample(it: Part): Part {
  // Goes through the children first, so nested samples are filled in at any depth. The result is a
  // copy; the layout's own part stays as it was.
  const parts = it.parts.map(withSample);
  const { sample } = it.place;
  if (typeof sample === 'boolean') return { ...it, parts, place: { ...it.place, hidden: !sample } };
  if (typeof sample === 'string')
    return { ...it, parts, set: { ...it.set, [it.is === 'Label' ? 'text' : 'skin']: sample } };
  return { ...it, parts };
}

/** The samples of every scene. */
export function samplesOf(layouts: readonly Layout[]): Record<string, Fields> {
  const scenes = new Map(layouts.map(({ name, scene }) => [name, scene]));

  // The order matters. A list comes first, since it gets rows even without a sample. Booleans come
  // before the last line, whose `&&` would pass a bare `false` on as if it were the result.
  function shown(it: Part, sample: Sample | undefined): Shown | undefined {
    if (it.cell) return { cell: it.cell, rows: rowsOf(it, it.cell, sample as readonly Cell[] | undefined) };
    if (typeof sample === 'string') return { text: sample };
    if (typeof sample === 'boolean') return { visible: sample };
    const put = partsIn(sample);
    // These parts become nodes at once and get no fields to fill later, so their own samples go in
    // before they are compiled.
    if (put) return { nodes: compileParts(put.map(withSample), it) };
    return sample && { set: sample as Record<string, unknown> };
  }
  function rowsOf(list: Part, cell: string, given: readonly Cell[] | undefined): Fields[] {
    const scene = scenes.get(cell);
    if (!scene) return [];
    // An empty row still shows something: `showScene` first puts in the samples of the cell's own
    // scene.
    const rows: readonly Cell[] = given ?? Array(cellsFor(list, scene)).fill({});
    const named = new Map(allParts(scene.parts).flatMap((it) => fieldsOf(it).map((field) => [field, it])));
    // A set over all rows, so a wrong name is warned of once per list and not once per row. Such
    // fields are then left out of the rows.
    const unknown = new Set(rows.flatMap((row) => Object.keys(row).filter((field) => !named.has(field))));
    for (const field of unknown) console.warn(`${cell} has no "${field}", but the sample of ${list.as} sets it`);
    return rows.map((row) =>
      fields(
        Object.entries(row).map(([field, sample]) => [
          field,
          named.has(field) ? shown(named.get(field)!, sample) : undefined,
        ]),
      ),
    );
  }
  const fields = (entries: readonly (readonly [string, Shown | undefined])[]): Fields =>
    Object.fromEntries(entries.filter((entry): entry is [string, Shown] => entry[1] !== undefined));

  return Object.fromEntries(
    layouts.map(({ name, scene }) => {
      // A part can have several fields. Its sample is entered under the first, so it is applied
      // once; the filter makes sure that there is a first.
      const parts = allParts(scene.parts).filter((it) => fieldsOf(it).length);
      return [name, fields(parts.map((it) => [fieldsOf(it)[0]!, shown(it, it.place.sample)]))];
    }),
  );
}
