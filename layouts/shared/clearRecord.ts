/*
 * Builds the parts of one row about a cleared stage: a title on a plate, and below it a head, two
 * lines of text and a button. The ground is tied to all four edges and the button to the right
 * one, so the holder has to bring the size, for which `CLEAR_RECORD` is there.
 */
import {
  awaited,
  button,
  headIcon,
  label,
  type Names,
  namePlate,
  on,
  type Part,
  piece,
  rowGround,
} from '../kit/index.ts';

/** Fits into a pop-up that is 704 wide. */
export const CLEAR_RECORD = { w: 632, h: 146 } as const;

/** A notable clear of a stage, by whom, and its replay: `showClearRecord(this.record, entry)`. */
export function clearRecordRow(names?: Names<'ground' | 'title' | 'head' | 'name' | 'power' | 'replay'>): Part[] {
  const node = piece('record', names);
  // The head runs from 24 to 108, which leaves 16 before the texts at 124.
  return [
    rowGround({ left: 0, right: 0, top: 0, bottom: 0 }),
    on(
      node('ground', (as) => namePlate({ as, x: 12, y: 10, w: 230, h: 36 })),
      [node('title', (as) => label(as, '最低战力通关', { style: 'strong', tone: 'title', align: 'center', top: 8 }))],
    ),
    node('head', (as) => headIcon(as, { x: 24, y: 52, w: 84, touch: true })),
    node('name', (as) => awaited(label(as, 'S12.云海听风孤客', { style: 'heading', x: 124, y: 62 }))),
    node('power', (as) => awaited(label(as, '战力:1286万5000', { style: 'strong', x: 124, y: 98 }))),
    node('replay', (as) => button(as, 'blue', '回放', { small: true, right: 24, y: 50 })),
  ];
}
