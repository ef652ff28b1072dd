/*
 * Runs whole lists on the stage and checks recycling, layers, scroll place, touches and the return
 * of cells to the pool. `listOf` sets the measure for most tests: a window 500 high and rows of
 * 100 with a gap of 4, so row n starts at n * 104. Time moves through `passTime` and fingers
 * through the stage. Taps gather in the shared `taps`, which a test that reads it must empty for
 * the next one.
 */
import { Texture, TextureSource } from 'pixi.js';
import { afterEach, expect, test, vi } from 'vitest';
import { ObjectPool } from '../../core/ObjectPool.ts';
import { loader } from '../../engine/Loader.ts';
import type { Touch } from '../../engine/Node.ts';
import { addScenes } from '../../engine/scene.ts';
import { passTime, timer } from '../../engine/timer.ts';
import { stage } from '../stage.ts';
import { BaseView } from '../views/BaseView.ts';
import { Img } from '../widgets/Img.ts';
import { Label } from '../widgets/Label.ts';
import { ABaseList } from './ABaseList.ts';
import { FlatCell } from './FlatCell.ts';

addScenes({
  'Test/Row': {
    width: 600,
    height: 100,
    name: 'baseList',
    nodes: [
      { is: 'Image', as: 'x_ground', set: { x: 0, y: 0, width: 600, height: 100, skin: 'row.png' } },
      { is: 'Image', as: 'x_icon', set: { x: 20, y: 10, width: 80, height: 80, skin: 'none.png' } },
      { is: 'ABaseList', as: 'x_awards', set: { x: 200, y: 20, width: 300, height: 60 } },
      { is: 'Label', as: 'x_name', set: { x: 120, y: 30, text: 'name' } },
      { is: 'RichText', as: 'x_note', set: { x: 120, y: 60, markup: 'note' } },
    ],
  },
  'Test/Rows': {
    width: 720,
    height: 1280,
    nodes: [{ is: 'ABaseList', as: 'x_list', set: { width: 600, height: 500, column: 1 } }],
  },
  'Test/Award': { width: 60, height: 60, nodes: [{ is: 'Image', as: 'x_icon', set: { width: 60, height: 60 } }] },
});

interface Record {
  name: string;
  awards: string[];
}

const taps: string[] = [];
class Award extends FlatCell {
  declare x_icon: Img;
  constructor() {
    super('Test/Award');
  }
  override dataChange(path: string): void {
    this.x_icon.skin = path;
  }
}
class Row extends FlatCell {
  declare x_ground: Img;
  declare x_icon: Img;
  declare x_name: Label;
  declare x_awards: ABaseList;
  constructor() {
    super('Test/Row');
  }
  override dataChange(record: Record): void {
    this.x_name.text = record.name;
    // Rows without awards leave the nested list unfilled, so the content then has only the rows'
    // own nodes.
    if (record.awards.length) this.setBaseListData(this.x_awards, record.awards, Award);
  }
  override touchHandler({ target }: Touch): void {
    taps.push(`${target === this.x_ground ? 'ground' : 'icon'} of ${(this.data as Record).name}`);
  }
}

const records = (count: number, awards: string[] = []): Record[] =>
  Array.from({ length: count }, (_, i) => ({ name: `row ${i}`, awards }));

function listOf(data: Record[], before?: (list: ABaseList) => void): ABaseList {
  const list = new ABaseList();
  list.column = 1;
  list.gapY = 4;
  list.size(600, 500);
  stage.addChild(list);
  // Runs before the first fill, because `nowDataIndex` must be set by then for the list to open at
  // that row.
  before?.(list);
  list.setData(data, Row);
  return list;
}
/**
 * Turns each cell's y back into a row number, 208 into 2, and sorts, so that the tests don't
 * depend on the order of `btnArr`.
 */
const shownRows = (list: ABaseList) =>
  list.btnArr.map((cell) => [cell.getY() / 104, (cell as Row).x_name.text] as const).sort((a, b) => a[0] - b[0]);

afterEach(() => stage.removeChildren());

test('every row shows once at its place while the list scrolls to its end and back', () => {
  const list = listOf(records(100));
  const cells = list.btnArr.length;
  // A window of 500 touches at most 6 rows, so fewer than 10 cells for 100 rows means that cells
  // are reused.
  expect(cells).toBeLessThan(10);
  const places = [...Array(99).keys(), ...[...Array(99).keys()].reverse()].map((row) => row * 104);
  for (const place of [...places, 9000, 0, 5000]) {
    list.vScrollBar.value = place;
    const rows = shownRows(list);
    // The value is read back because the list holds it within its range. The last pixel in the
    // window is value + 499: at 104 the rows are 1 to 5.
    const first = Math.floor(list.vScrollBar.value / 104);
    const last = Math.min(99, Math.floor((list.vScrollBar.value + 499) / 104));
    for (let row = first; row <= last; row++) expect(rows).toContainEqual([row, `row ${row}`]);
    for (const [row, name] of rows) expect(name).toBe(`row ${row}`);
  }
  expect(list.btnArr.length).toBe(cells);
});

test('a cell that takes another row shows no picture of the row before', async () => {
  vi.spyOn(loader, 'fetch').mockImplementation(async () => new Response(''));
  vi.spyOn(loader.decode, 'picture').mockImplementation(
    async () => new Texture({ source: new TextureSource({ width: 40, height: 40 }) }),
  );
  const awards = Array.from({ length: 40 }, (_, i) => `award${i}.png`);
  const list = new ABaseList();
  list.column = 1;
  stage.addChild(list.size(60, 120));
  list.setData(awards, Award);
  const pictures = () => list.btnArr.map((cell) => (cell as Award).x_icon).filter((it) => it.pixi.children[0]?.visible);
  await vi.waitFor(() => {
    passTime(17);
    expect(pictures()).toHaveLength(list.btnArr.length);
  });
  list.vScrollBar.value = 1200;
  // Nothing is awaited after the jump, so the new pictures can't have loaded yet. One that is
  // visible here would be left over from an earlier row.
  expect(pictures()).toEqual([]);
  vi.restoreAllMocks();
});

test('a list that becomes higher shows more rows, also at its end', () => {
  const list = listOf(records(30));
  const shows = (row: number) => expect(shownRows(list)).toContainEqual([row, `row ${row}`]);
  list.height = 1200;
  shows(11);
  list.vScrollBar.value = list.vScrollBar.max;
  // At height 1200 the end is 30 * 104 - 4 - 1200 = 1916, at 2000 it is 1116. The list has to move
  // back and fill in rows from above, the first whole one being row 11 at 1144.
  list.height = 2000;
  for (let row = 11; row < 30; row++) shows(row);
});

test('the nodes of all cells stand layer by layer', () => {
  const list = listOf(records(3));
  // Finds for each node its index in the `childArr` of the cell that owns it; the other cells give
  // -1.
  const layers = list.content.children.map((node) =>
    list.btnArr.map((cell) => cell.childArr.indexOf(node)).find((i) => i >= 0),
  );
  expect(layers).toEqual([0, 0, 0, 1, 1, 1, 2, 2, 2, 3, 3, 3]);
});

test('a list nested in a cell moves with it and lies in its layer', () => {
  const list = listOf(records(2, ['a.png', 'b.png']));
  const second = list.btnArr[1] as Row;
  const awards = second.x_awards.btnArr as Award[];
  // The second row stands at 104 and its nested list at 200, 20 within it, so the first award is
  // at 200, 124 and the next one 60 further right.
  expect(awards.map((it) => [it.x_icon.x, it.x_icon.y, it.x_icon.skin])).toEqual([
    [200, 124, 'a.png'],
    [260, 124, 'b.png'],
  ]);
  // The nested list has `selfIndex` 2, so its pictures go below the names, which are layer 2 of
  // the rows.
  expect(list.content.getChildIndex(awards[0]!.x_icon)).toBeLessThan(list.content.getChildIndex(second.x_name));
  second.setY(0);
  expect(awards[0]!.x_icon.y).toBe(20);
});

test('a cell out of the pool has fresh pictures, and keeps what is its own', () => {
  const list = listOf(records(1));
  const [cell] = list.btnArr as (Row & { x_note: object })[];
  const { x_note: note, x_ground: ground } = cell!;
  ground.alpha = 0.5;
  list.setData(records(1), Row);
  expect(list.btnArr[0]).toBe(cell);
  expect(cell!.x_note).toBe(note);
  // The scene states no alpha, so the 1 comes with a picture out of the pool.
  expect([cell!.x_ground.alpha, cell!.x_ground.skin, cell!.x_ground.parent]).toEqual([1, 'row.png', list.content]);
});

test('the list opens at the chosen row', () => {
  const chosen = listOf(records(50), (list) => {
    list.nowDataIndex = 20;
  });
  expect(chosen.vScrollBar.value).toBe(20 * 104);
  expect(shownRows(chosen).map(([, name]) => name)).toContain('row 20');
  const beyond = listOf(records(10), (list) => {
    list.nowDataIndex = 9;
  });
  // Row 9 starts at 936, but ten rows end the scrolling at 1036 - 500 = 536.
  expect(beyond.vScrollBar.value).toBe(beyond.vScrollBar.max);
  beyond.setIsCanRoll(false);
  beyond.vScrollBar.value = 5;
  expect(beyond.vScrollBar.value).toBe(0);
});

test('filled anew, a list keeps its place, unless it shows other things or another one is chosen', () => {
  const list = listOf(records(50));
  const refilled = (rows: Record[], chosen = list.nowDataIndex) => {
    list.nowDataIndex = chosen;
    list.setData(rows, Row);
    return list.vScrollBar.value / 104;
  };
  const named = (names: readonly number[]) => names.map((i) => ({ name: `row ${i}`, awards: [] }));
  const without = (...gone: number[]) => [...Array(50).keys()].filter((i) => !gone.includes(i));
  list.vScrollBar.value = 24 * 104;
  // The first row has gone to the end, as rows do once they are claimed.
  expect(refilled(named([...without(0), 0]))).toBe(24);
  // The list keeps its scroll place, not the record at its top: with row 0 moved to the end, place
  // 24 shows row 25.
  expect(shownRows(list)).toContainEqual([24, 'row 25']);
  // With 25 rows left the end is 2600 - 4 - 500 = 2096, short of the old place at 2496.
  expect(refilled(named(without(0, 1, 2).slice(0, 25)))).toBeCloseTo(2096 / 104);
  expect(refilled(named([100, 101, 102, 103, 104, 105, 106, 107]))).toBe(0);
  expect(refilled(records(50), 30)).toBe(30);
  list.vScrollBar.value = 0;
  // The chosen index is still 30, but only a change of it moves the list.
  expect(refilled(records(50))).toBe(0);
  expect(refilled(records(50), 10)).toBe(10);
});

test('a list whose window was covered by another comes back where it was', () => {
  const rows = records(50);
  const list = listOf(rows);
  list.vScrollBar.value = 24 * 104;
  stage.addChild(list.removeSelf());
  list.setData(rows, Row);
  expect([list.vScrollBar.value, shownRows(list)]).toEqual([24 * 104, expect.arrayContaining([[24, 'row 24']])]);
  // An empty fill makes the list forget its place, even if the same rows follow.
  list.setData([], Row);
  list.setData(rows, Row);
  expect(list.vScrollBar.value).toBe(0);
});

test('cells and pictures go back to the pool when the list leaves', () => {
  const list = listOf(records(5));
  const [cell] = list.btnArr;
  // Copied before the list leaves, since recovery gives the cell a new, empty `childArr`. The
  // first two nodes are the row's images.
  const pictures = [...cell!.childArr].slice(0, 2) as Img[];
  list.removeSelf();
  passTime(17);
  expect([cell!, ...pictures].map((it) => it.selfClassName)).toEqual(Array(3).fill(''));
  expect(list.content.numChildren).toBe(0);
});

test('what a closing view takes out of the pool is no longer the picture of a row', () => {
  let taken: Img | undefined;
  class Window extends BaseView {
    declare x_list: ABaseList;
    icon = this.addChild(ObjectPool.pop(Label)) as Label | undefined;
    override init(): void {
      this.x_list.setData(records(3), Row);
    }
    /**
     * Runs while the view closes, when the pool may hand out a picture that a row has just given
     * back. Clean-up that comes later must not touch its new use.
     */
    override removeViewHandler(): void {
      taken = stage.addChild(ObjectPool.pop(Img, 'toast.png'));
    }
  }
  const view = stage.addChild(new Window('Test/Rows'));
  passTime(17);
  view.removeSelf();
  expect([taken?.skin, taken?.parent, view.icon]).toEqual(['toast.png', stage, undefined]);
});

test('timers of a cell end with it', () => {
  let ticks = 0;
  class Clock extends Row {
    override addViewHandler(): void {
      timer.every(100, this, () => ticks++);
    }
  }
  const list = listOf([]);
  list.setData(records(1), Clock);
  passTime(250);
  list.removeSelf();
  passTime(500);
  // The ticks at 100 and 200 count; the 500 after the list has left add none.
  expect(ticks).toBe(2);
});

test('a tap reaches the cell whose node it hit', () => {
  const list = listOf(records(5));
  // 150 is 46 into row 1, within the icon; 250 is 42 into row 2, where x 550 hits only the ground.
  for (const [x, y] of [
    [40, 150],
    [550, 250],
  ] as const) {
    stage.fingerDown(x, y);
    stage.fingerUp(x, y);
  }
  expect(taps.splice(0)).toEqual(['icon of row 1', 'ground of row 2']);
  expect(list.vScrollBar.max).toBe(16);
});

test('a list is dragged also where no cell takes the touch', () => {
  const list = listOf(records(20));
  // Row 3 ends at 412 and row 4 starts at 416.
  const gapBetweenRows = 414;
  stage.fingerDown(300, gapBetweenRows);
  stage.fingerMove(300, 200);
  expect(list.vScrollBar.value).toBeGreaterThan(100);
  stage.fingerUp(300, 200);
});

test('a list that is filled anew under the finger still follows it', () => {
  const list = listOf(records(40));
  stage.fingerDown(300, 450);
  for (const y of [400, 350, 300]) {
    stage.fingerMove(300, y);
    // Filling swaps out the cells under the finger, so the drag must not hang on a cell's node.
    list.setData(records(40), Row);
  }
  stage.fingerMove(300, 200);
  expect(list.vScrollBar.value).toBeGreaterThan(200);
  stage.fingerUp(300, 200);
});

test('a thrown list runs on when it is filled anew with the same things, and stops for others', () => {
  const list = listOf(records(200));
  stage.fingerDown(300, 450);
  for (const y of [400, 350, 300]) {
    stage.fingerMove(300, y);
    passTime(16);
  }
  stage.fingerUp(300, 300);
  const thrown = list.vScrollBar.value;
  // `records` makes new objects on each call, so the list can't tell the same things by reference.
  list.setData(records(200), Row);
  passTime(200);
  expect(list.vScrollBar.value).toBeGreaterThan(thrown + 50);
  list.setData(
    [...Array(200).keys()].map((i) => ({ name: `other ${i}`, awards: [] })),
    Row,
  );
  passTime(200);
  expect(list.vScrollBar.value).toBe(0);
});

test('a list that was thrown to its end takes the next tap', () => {
  listOf(records(6));
  stage.fingerDown(550, 450);
  stage.fingerMove(550, 100);
  stage.fingerUp(550, 100);
  passTime(100);
  // The list stands at its end, 120, so 450 falls 50 into row 5. The touch must count as a tap and
  // not just as a stop to the throw.
  stage.fingerDown(550, 450);
  stage.fingerUp(550, 450);
  expect(taps.splice(0)).toEqual(['ground of row 5']);
});
