/*
 * Checks cells that are built from the scenes and handed out by the object pool: their children,
 * texts, positions and visibility, both when new and after a return to the pool. The scenes are
 * added before the tests run, since the cells are made from them.
 */
import { expect, test } from 'vitest';
import game2 from '../../generated/scenes/game2.json';
import { ObjectPool } from '../core/ObjectPool.ts';
import { addScenes, type SceneSpec } from '../engine/scene.ts';
import { Label } from '../ui/widgets/Label.ts';
import {
  ApplianceNucleusSkCostBaseItem,
  FourFoodItemBaseItem,
  HuangChengZbItemBaseItem,
  ShenDianEquipItemBaseItem,
  ZwSdNuTipsListBaseItem,
} from './cells.ts';

addScenes(game2 as unknown as Record<string, SceneSpec>);

test('used again, the costs of an upgrade have two new labels side by side', () => {
  const cell = ObjectPool.pop(ApplianceNucleusSkCostBaseItem);
  const { x_prop, HBox2, x_myNum, x_num } = cell;
  expect(cell.childArr).toEqual([x_prop, HBox2]);
  expect(HBox2.children).toEqual([x_myNum, x_num]);
  x_myNum.text = '7';
  ObjectPool.push(cell);
  // Returning the cell also gives its labels back, so nobody may go on using them through the
  // cell.
  expect(HBox2.numChildren).toBe(0);
  // Somebody else takes the labels in the meantime.
  const taken = [ObjectPool.pop(Label), ObjectPool.pop(Label)];
  // The pool hands out the very two labels that the cell had, so the cell has to find others when
  // it is used again.
  expect(new Set(taken)).toEqual(new Set([x_myNum, x_num]));
  expect(ObjectPool.pop(ApplianceNucleusSkCostBaseItem)).toBe(cell);
  expect(cell.HBox2).toBe(HBox2);
  expect(HBox2.children).toEqual([cell.x_myNum, cell.x_num]);
  // The texts are those of the scene again; the 7 from the first use is gone.
  expect(HBox2.children.map((it) => (it as Label).text)).toEqual(['100000', '/100']);
  expect(taken).not.toContain(cell.x_myNum);
  // The box stays in the middle of the cell, however long its texts are.
  cell.x_myNum.text = '1';
  expect(HBox2.edge('x') + HBox2.width / 2).toBeCloseTo(47);
});

test('a list that stands far below its row moves with it', () => {
  const cell = ObjectPool.pop(ZwSdNuTipsListBaseItem);
  cell.setY(100);
  // The list lies 607 below the row, so at 100 it has to stand at 707.
  expect([cell.x_list.y, cell.x_name.y]).toEqual([707, 100]);
});

test.each([HuangChengZbItemBaseItem, ShenDianEquipItemBaseItem])('a place is open until code locks it (%o)', (type) => {
  const cell = ObjectPool.pop(type);
  expect(cell.childArr).toEqual([cell.x_bg, cell.x_select, cell.x_name, cell.x_lock]);
  expect(cell.x_name.text).toBe('主城');
  expect(cell.x_lock.visible).toBe(false);
});

test('a recipe that was ready to be learned is hidden again for the next one', () => {
  const cell = ObjectPool.pop(FourFoodItemBaseItem);
  cell.x_studyBtnRed.visible = true;
  ObjectPool.push(cell);
  // The result is not needed: the pool gives back the same cell, and the checks look at it through
  // the old variable.
  ObjectPool.pop(FourFoodItemBaseItem);
  expect([cell.x_icon.visible, cell.x_studyBtnRed.visible]).toEqual([false, false]);
});
