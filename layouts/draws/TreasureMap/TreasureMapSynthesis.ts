/*
 * Lays out a popup for combining items: the result on top, an arrow pointing up to it, three
 * materials below and a row to pick the count.
 */
import { button, group, inset, itemIcon, label, picture, popup, row } from '../../kit/index.ts';
import { countRow } from '../../shared/countPicker.ts';

/**
 * The number is an index from 0 to 2; another one would get an empty name. Three materials with
 * gaps of 16 take 512, which fits the 528 that the inset's padding leaves.
 */
const material = (number: number) =>
  group(
    [
      itemIcon(`x_icon${number}`, { centerX: 0, y: 0 }),
      label(`x_name${number}`, ['藏宝图残片', '寻宝罗盘', '朱砂'][number] ?? '', {
        style: 'name',
        size: 20,
        align: 'center',
        x: 0,
        y: 102,
        w: 160,
      }),
      label(`x_num${number}`, '3865万/99', { style: 'good', align: 'center', x: 0, y: 132, w: 160 }),
    ],
    { w: 160, h: 162 },
  );

/** Three things make a treasure map. */
export default popup(
  {
    title: '物品合成',
    w: 640,
    foot: [button('x_quXiaoBtn', 'blue', '取消'), button('x_queDingBtn', 'yellow', '确定')],
  },
  [
    group([itemIcon('x_map', { centerX: 0, y: 0 })], { w: 568, h: 100 }),
    group([picture('TreasureMap/upArrow.png', { kind: 'upArrow', centerX: 0, y: 0, w: 36 })], { w: 568, h: 40 }),
    inset(row([0, 1, 2].map(material), { gap: 16 }), { pad: 20, w: 568 }),
    group([countRow({ centerX: 0, centerY: 0 })], { w: 568, h: 76 }),
  ],
);
