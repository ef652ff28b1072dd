/*
 * Checks that a list builds few cells for many rows, follows finger and wheel, and keeps or resets
 * its position when it is filled again. Time stands still until `passTime` moves it, so speed,
 * running on and springing back can be measured exactly. The scroll bar's value serves as the
 * list's position throughout: 0 is the top, and values below 0 or above `max` mean that it is
 * pulled beyond an end.
 */
import { expect, test, vi } from 'vitest';
import { List } from './List.ts';
import { Node } from './Node.ts';
import { Stage } from './Stage.ts';
import { passTime } from './timer.ts';

/**
 * A list 300 high with rows of 30, so ten rows fill it. It also records which indexes are drawn
 * and how many cells are made.
 */
function listOf(length: number) {
  const list = new Stage().addChild(new List());
  list.size(200, 300);
  const drawn: number[] = [];
  let made = 0;
  list.on('drawn', (index) => drawn.push(index));
  list.show(
    Array.from({ length }, (_, i) => `row ${i}`),
    () => {
      made++;
      return new Node().size(200, 30);
    },
    (cell, text) => {
      cell.name = String(text);
    },
  );
  // Reused cells need not lie in row order among the children, so they are sorted by position. A
  // cell at y 90 belongs to row 3.
  const names = () =>
    [...list.content.children].sort((a, b) => a.y - b.y).map((cell) => [cell.y / 30, cell.name] as const);
  return { list, drawn, names, made: () => made };
}

test('only what shows is built, and it is used again while the list scrolls', () => {
  const { list, drawn, names, made } = listOf(10_000);
  expect(Math.max(...drawn)).toBeLessThan(13);
  // Steps of 100 are no multiple of 30, so the list also stops in the middle of rows.
  for (let at = 0; at < 3000; at += 100) {
    list.vScrollBar.value = at;
    for (const [row, name] of names()) expect(name).toBe(`row ${row}`);
  }
  list.scrollTo(9_999);
  expect(names().at(-1)?.[1]).toBe('row 9999');
  // All the scrolling, including the jump to the last row, has to manage with the few cells made
  // for one screen.
  expect(made()).toBeLessThan(16);
});

test('a list that fits does not scroll', () => {
  // Ten rows of 30 fill the height of 300 exactly.
  expect(listOf(10).list.vScrollBar.max).toBe(0);
});

test('a finger pulls the list, which runs on, stops at its end and taps nothing', () => {
  const { list } = listOf(40);
  const stage = list.stage as Stage;
  let taps = 0;
  stage.on('tap', () => taps++);
  stage.fingerDown(100, 250);
  for (let y = 240; y > 100; y -= 20) {
    stage.fingerMove(100, y);
    passTime(16);
  }
  const dragged = list.vScrollBar.value;
  expect(dragged).toBeGreaterThan(100);
  stage.fingerUp(100, 100);
  passTime(3000);
  expect(list.vScrollBar.value).toBeGreaterThan(dragged);
  expect(list.vScrollBar.value).toBeLessThanOrEqual(list.vScrollBar.max);
  expect(taps).toBe(0);
});

/**
 * Puts a finger down at the first height and moves it through all of them, 16 ms apart. It stays
 * down; the caller lifts it through the returned stage.
 */
const finger = (list: List, ...ys: number[]) => {
  const stage = list.stage as Stage;
  stage.fingerDown(100, ys[0]!);
  for (const y of ys) {
    stage.fingerMove(100, y);
    passTime(16);
  }
  return stage;
};

test('a list that is filled anew with the same things still follows the finger, and runs on', () => {
  const { list } = listOf(100);
  const refill = () =>
    list.show(
      [...list.array],
      () => new Node().size(200, 30),
      () => {},
    );
  const stage = list.stage as Stage;
  stage.fingerDown(100, 250);
  refill();
  for (let y = 240; y >= 140; y -= 20) {
    stage.fingerMove(100, y);
    passTime(16);
    refill();
  }
  const pulled = list.vScrollBar.value;
  expect(pulled).toBeGreaterThan(80);
  stage.fingerUp(100, 140);
  // Filling the list right after the finger lifts must not end its run.
  refill();
  passTime(500);
  expect(list.vScrollBar.value).toBeGreaterThan(pulled + 50);
});

test('a finger that rests before it lifts throws nothing', () => {
  const { list } = listOf(100);
  const stage = finger(list, 250, 220, 190, 160, 130);
  // The finger stays down without moving, so the speed of its pull has to be forgotten by the time
  // it lifts.
  passTime(200);
  const held = list.vScrollBar.value;
  stage.fingerUp(100, 130);
  passTime(500);
  // The finger moved 120, from 250 to 130, but the list just 96: the start of a pull does not
  // count in full.
  expect([held, list.vScrollBar.value]).toEqual([96, 96]);
});

test('a touch that stops a running list taps nothing; one that stops it beyond its end lets it come back', () => {
  const { list } = listOf(100);
  const taps = vi.fn();
  const stage = finger(list, 250, 220, 190, 160).on('tap', taps);
  stage.fingerUp(100, 160);
  passTime(100);
  // Touches the list while it is still running. It must stay where this touch stopped it, and
  // lifting must not count as a tap.
  stage.fingerDown(100, 100);
  const stopped = list.vScrollBar.value;
  stage.fingerUp(100, 100);
  passTime(200);
  expect([stopped > 82, list.vScrollBar.value, taps.mock.calls.length]).toEqual([true, stopped, 0]);

  list.vScrollBar.value = 0;
  // Pulls down from the top, so the list hangs below 0. The next touch catches it there, and
  // lifting that finger has to let it spring back.
  finger(list, 100, 150, 200).fingerUp(100, 200);
  stage.fingerDown(100, 100);
  expect(list.vScrollBar.value).toBeLessThan(0);
  stage.fingerUp(100, 100);
  passTime(1000);
  expect(list.vScrollBar.value).toBe(0);
});

test('a list that has grown stays where it was; another one begins at its top', () => {
  const list = new Stage().addChild(new List()).size(200, 300);
  const show = (data: object[]) => {
    list.show(
      data,
      () => new Node().size(200, 100),
      () => {},
    );
    return list.vScrollBar.value;
  };
  // Ten rows of 100 in a height of 300 can scroll by 700, which leaves room for 650.
  const page = Array.from({ length: 10 }, () => ({}));
  show(page);
  list.vScrollBar.value = 650;
  expect(show([...page, ...page])).toBe(650);
  // Views do so when another one covers them.
  list.clear();
  // The same objects find their old position even after `clear`. New objects count as another
  // list, although they look alike, and begin at 0.
  expect([show(page), show(page.map(() => ({})))]).toEqual([650, 0]);
});

test('without a size, a list is as large as its cells', () => {
  const list = new Stage().addChild(new List());
  Object.assign(list, { vertical: false, spaceX: 6 });
  list.show(
    [1, 2, 3],
    () => new Node().size(94, 94),
    () => {},
  );
  // Three cells of 94 and two gaps of 6 make 294.
  expect([list.width, list.height, list.content.numChildren]).toEqual([294, 94, 3]);
});

test('who pulls or turns beyond the last row can be shown more', () => {
  const { list } = listOf(40);
  const { vScrollBar: bar } = list;
  const end = bar.max;
  // Compares at the moment of the event, because the bar is back at its end once time has passed.
  const beyond = vi.fn(() => bar.value > end);
  bar.value = end;
  bar.on('change', beyond);
  (list.stage as Stage).turnWheel(100, 100, 0, 60);
  expect(beyond).toHaveLastReturnedWith(true);
  passTime(1000);
  expect(bar.value).toBe(end);
});

test('a range that code has set stays until the panel is refreshed', () => {
  const { list } = listOf(40);
  const range = list.vScrollBar.max;
  list.vScrollBar.max += 36;
  list.vScrollBar.value += 36;
  // Something 36 high is put below the rows by hand, and the range was widened to reach it. The
  // list must not undo that by itself; `refresh` counts the rows again.
  list.content.addChild(new Node().size(200, 36));
  expect([list.vScrollBar.max, list.vScrollBar.value]).toEqual([range + 36, 36]);
  list.refresh();
  expect(list.vScrollBar.max).toBe(range);
});

test('a list that has scrolled gives its render group back when it leaves the stage', () => {
  const { list } = listOf(100);
  const stage = list.parent!;
  list.vScrollBar.value = 300;
  expect(list.content.pixi.isRenderGroup).toBe(true);
  list.removeSelf();
  // Scrolling away from the stage must not bring the render group back; it returns with the first
  // scroll after the list is on the stage again.
  list.vScrollBar.value = 200;
  expect(list.content.pixi.isRenderGroup).toBe(false);
  stage.addChild(list).vScrollBar.value = 100;
  expect(list.content.pixi.isRenderGroup).toBe(true);
});
