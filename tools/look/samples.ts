/** What pictures of scenes show where the game would fill them. */
import { compileParts } from '../../layouts/kit/compile.ts';
import { allParts, type Cell, type Part, partsIn, type Sample } from '../../layouts/kit/part.ts';
import type { NodeSpec } from '../../src/engine/scene.ts';
import type { Layout } from '../scenes.ts';

export type Shown =
  | { text: string }
  | { visible: boolean }
  | { set: Record<string, unknown> }
  | { nodes: NodeSpec[] }
  | { cell: string; rows: Fields[] };
/** By field of the scene. */
export type Fields = Record<string, Shown>;

/** Enough cells to fill a list when nothing is said of them. */
const CELLS = 12;

export function samplesOf(layouts: readonly Layout[]): Record<string, Fields> {
  const scenes = new Map(layouts.map(({ name, scene }) => [name, allParts(scene.parts)]));

  function shown(it: Part, sample: Sample | undefined): Shown | undefined {
    if (it.cell)
      return { cell: it.cell, rows: rowsOf(it.cell, (sample as readonly Cell[] | undefined) ?? Array(CELLS).fill({})) };
    if (typeof sample === 'string') return { text: sample };
    if (typeof sample === 'boolean') return { visible: sample };
    const put = partsIn(sample);
    if (put) return { nodes: compileParts(put, it) };
    return sample && { set: sample as Record<string, unknown> };
  }
  function rowsOf(cell: string, rows: readonly Cell[]): Fields[] {
    const parts = scenes.get(cell);
    if (!parts) throw new Error(`There is no scene "${cell}" for the cells of a list`);
    const named = new Map(parts.filter((it) => it.as).map((it) => [it.as, it]));
    return rows.map((row) => {
      const fields = Object.entries(row).map(([field, sample]) => {
        const it = named.get(field);
        if (!it) throw new Error(`"${cell}" has no field "${field}", but a sample sets it`);
        return [field, shown(it, sample)] as const;
      });
      return Object.fromEntries(fields.filter(([, value]) => value)) as Fields;
    });
  }
  const fieldsOf = (parts: readonly Part[]): Fields =>
    Object.fromEntries(
      parts
        .filter((it) => it.as && (it.cell || it.place.sample !== undefined))
        .map((it) => [it.as, shown(it, it.place.sample)!]),
    );
  return Object.fromEntries([...scenes].map(([name, parts]) => [name, fieldsOf(parts)]));
}
