/*
 * Asks which qualities of equipment to recycle and shows the outcome below. The upper grid holds
 * one tile for each quality, built by choice. The lower part lays x_list and the hint x_emptyLab
 * over the same area, so the hint is meant for the time when nothing is ticked.
 */
import {
  button,
  grid,
  group,
  image,
  inset,
  label,
  list,
  numbered,
  on,
  popup,
  rowGround,
  text,
} from '../../kit/index.ts';

/** Colours of the tiles, from the lowest quality on. */
const colours = ['绿色', '蓝色', '紫色', '橙色', '红色', '金色', '彩色'];

/**
 * Quality counts from 1 but the array from 0, so quality 1 reads colours[0] and names its tick
 * x_tick1. The number of tiles asked for below must not exceed the seven colours, as the
 * exclamation mark keeps the type checker silent about a missing one. The tick has the same place
 * and size as its box and lies on it.
 */
const choice = (as: string, quality: number) =>
  on(rowGround({ as, w: 126, h: 56, touch: true }), [
    image('', 'SetUser/checkBox.png', { kind: 'checkBox', x: 12, y: 10, w: 34 }),
    image(`x_tick${quality}`, 'SetUser/tick.png', { kind: 'tick', x: 12, y: 10, w: 34, hidden: true }),
    text(colours[quality - 1]!, { style: 'strong', x: 58, y: 17 }),
  ]);

/**
 * Four tiles of 126 with three gaps of 8 make 528. In the list, five icons of 94 with four gaps of
 * 14 make 526, and its height of 202 holds two rows.
 */
export default popup(
  { title: '回收', w: 640, foot: [button('x_btn1', 'blue', '取消'), button('x_btn2', 'red', '确定')] },
  [
    text('是否将以下品质装备进行回收', { style: 'heading', centerX: 0 }),
    inset(grid(numbered('x_check', 7, choice), { columns: 4, gap: 8 })),
    text('转化结果', 'heading'),
    inset(
      group([
        list('x_list', { cell: 'PublicIcon/PublicIconList', columns: 5, gap: 14, x: 4, y: 0, w: 526, h: 202 }),
        label('x_emptyLab', '请勾选要回收的品质', { tone: 'minor', align: 'center', x: 0, y: 90, w: 528 }),
      ]),
    ),
  ],
);
