/*
 * Checks how a FlatCell builds its nodes from a scene, moves them and builds them again after a
 * stay in the pool. Before each test a cell is popped without data or a list, so only the building
 * runs. A cell that is pushed back comes out as the same object, which shows the nodes it keeps
 * apart from those it takes out of the pool anew.
 */
import { beforeEach, expect, test } from 'vitest';
import game from '../../../generated/scenes/game.json';
import { ObjectPool } from '../../core/ObjectPool.ts';
import type { Node } from '../../engine/Node.ts';
import { addScenes, type SceneSpec } from '../../engine/scene.ts';
import * as bases from '../cells.ts';
import { Img } from '../widgets/Img.ts';
import { Label } from '../widgets/Label.ts';
import { FlatCell } from './FlatCell.ts';

// Has to run before a cell is made: the FlatCell constructor reads its scene once, and without one
// the cell is 0 by 0 and has no nodes.
addScenes(game as unknown as Record<string, SceneSpec>);

class ArenaAwardItem extends bases.ArenaAwardItemBaseItem {}
let cell: ArenaAwardItem;
beforeEach(() => {
  cell = ObjectPool.pop(ArenaAwardItem);
});
const places = () => [cell.Image1, cell.x_rankImg, cell.x_award, cell.x_rankLab].map(({ x, y }) => [x, y]);

test('a cell has the nodes of its scene, and its nested list apart', () => {
  expect(cell.childArr).toEqual([cell.Image1, cell.x_rankImg, cell.x_rankLab]);
  expect(cell.selfBaseLists).toEqual([cell.x_award]);
  // Two nodes stood in `childArr` when the list came up, so it gets 2, the index that x_rankLab
  // then takes.
  expect(cell.x_award.selfIndex).toBe(2);
  expect([cell.width, cell.height]).toEqual([692, 138]);
  expect(cell.Image1).toMatchObject({ skin: 'GradeSprint/GradeSprintImg3.png', sizeGrid: '30,30,30,30', name: '背景' });
  expect(cell.x_rankLab).toMatchObject({ text: '1001-99999', fontSize: 28, color: '#414f64', align: 'center' });
});

test('all nodes move with the cell', () => {
  const own = [
    [0, 0],
    [94, 69],
    [261, 22],
    [4, 55],
  ];
  expect(places()).toEqual(own);
  cell.setX(100);
  cell.setY(30);
  expect([cell.getX(), cell.getY()]).toEqual([100, 30]);
  expect(places()).toEqual(own.map(([x, y]) => [x! + 100, y! + 30]));
  cell.setX(0);
  cell.setY(0);
  expect(places()).toEqual(own);
});

test('used again, a cell has fresh pictures, but its own list and text as they were left', () => {
  const { Image1, x_rankImg, x_award, x_rankLab } = cell;
  x_rankLab.text = '4-10';
  x_rankImg.alpha = 0.5;
  // In the pool, the cell's pictures are free for others to take.
  ObjectPool.push(cell);
  // Both pictures are taken before the cell is, so it can't get its old ones back.
  const taken = [ObjectPool.pop(Img), ObjectPool.pop(Img)];
  expect(new Set(taken)).toEqual(new Set([Image1, x_rankImg]));
  expect(ObjectPool.pop(ArenaAwardItem)).toBe(cell);
  expect(taken).not.toContain(cell.x_rankImg);
  expect(cell.x_rankImg).toMatchObject({ skin: 'PublicImage/img_rank_1.png', alpha: 1, anchorX: 0.5 });
  expect([cell.x_award, cell.x_rankLab]).toEqual([x_award, x_rankLab]);
  // On reuse the scene's values are written to pooled nodes only, so a kept node still has its
  // changed text.
  expect(x_rankLab.text).toBe('4-10');
});

test('a text that was destroyed with its view is made again', () => {
  const { x_rankLab } = cell;
  x_rankLab.destroy();
  ObjectPool.push(cell);
  expect(ObjectPool.pop(ArenaAwardItem)).toBe(cell);
  expect(cell.x_rankLab).not.toBe(x_rankLab);
  expect(cell.x_rankLab.text).toBe('1001-99999');
});

test('a label has nothing left of its last user', () => {
  addScenes({ 'Test/Name': { width: 100, height: 20, nodes: [{ is: 'Label', set: { text: '云中君' } }] } });
  class Name extends FlatCell {
    constructor() {
      super('Test/Name');
    }
  }
  const last = ObjectPool.pop(Label);
  Object.assign(last, { name: 'guide076', face: 'title', underline: true, wordWrap: true, overflow: 'clip' });
  ObjectPool.push(last);
  // The scene states only the text; the values below are the defaults that FlatCell puts on a
  // pooled label first.
  expect(ObjectPool.pop(Name).childArr).toEqual([last]);
  expect(last).toMatchObject({ name: '', face: 'text', underline: false, wordWrap: false, overflow: 'visible' });
});

const build = (node: Node): unknown => [node.constructor.name, node.visible, node.children.map(build)];
test.each(Object.entries(bases))('%s is built alike each time', (_, base) => {
  const cell = ObjectPool.pop(base as new () => FlatCell);
  const first = cell.childArr.map(build);
  // An unknown scene gives a cell without nodes, which would be alike each time and prove nothing.
  expect(first.length).toBeGreaterThan(0);
  ObjectPool.push(cell);
  expect(ObjectPool.pop(base as new () => FlatCell)).toBe(cell);
  expect(cell.childArr.map(build)).toEqual(first);
});
