/*
 * Counts work instead of time: one counter goes up when a cell gets data and when a cell's node is
 * moved. The same scroll runs over 10,000 rows and over 100, and a ratio near 1 means that the
 * length of the list doesn't matter.
 */
import '../support/navigator.ts';
import type { Line } from './line.ts';

const FRAMES = 600;
const PIXELS_EACH_FRAME = 23;

/** How many cells get new data, and how many nodes move, in each frame while a list scrolls. */
export async function scrolling(): Promise<Line[]> {
  const { List } = await import('../../src/engine/List.ts');
  const { Node } = await import('../../src/engine/Node.ts');

  let touched = 0;
  class Counted extends Node {
    protected override movePixi(): void {
      touched++;
      super.movePixi();
    }
  }
  const workOf = (rows: number): number => {
    const list = new List();
    list.size(640, 900);
    list.show(
      Array.from({ length: rows }, (_, i) => i),
      () => new Counted().size(640, 116),
      () => touched++,
    );
    // Drops what the first filling of the list has counted.
    touched = 0;
    const { vScrollBar: bar } = list;
    let by = PIXELS_EACH_FRAME;
    for (let frame = 0; frame < FRAMES; frame++) {
      // Turns round before either end would be passed, so that each frame really scrolls.
      if (bar.value + by > bar.max || bar.value + by < 0) by = -by;
      bar.value += by;
    }
    return touched / FRAMES;
  };
  const [ours, other] = [workOf(10_000), workOf(100)];
  return [{ name: 'scroll', ours, other, ratio: ours / other }];
}
