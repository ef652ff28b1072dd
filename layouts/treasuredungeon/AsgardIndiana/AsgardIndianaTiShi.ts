/*
 * Asks for the target of an item before it is used: the row on top shows the item with its
 * remaining uses, and the inset below offers the targets. Heroes and guards have a list each in
 * the same place. The guards start hidden, so showing them means hiding the heroes as well, or the
 * two overlap.
 */
import { button, flatList, group, image, inset, label, popup, row } from '../../kit/index.ts';

/**
 * Spread into both lists so that they cover each other exactly; 113 is also the height of the hero
 * cell and of the group around them.
 */
const LIST = { x: 0, y: 0, h: 113 } as const;

/** An elixir or a rune is used: on one of the heroes, or on one of the guards. */
export default popup(
  {
    title: { as: 'x_title', text: '提示' },
    w: 640,
    foot: [button('x_noBtn', 'blue', '取消'), button('x_okBtn', 'yellow', '确定')],
  },
  [
    row(
      [
        image('x_icon', 'AsgardIndiana/drug.png', {
          kind: 'sign',
          sign: 'round-potion:jade',
          w: 72,
          also: { 'AsgardIndiana/rune.png': { kind: 'sign', sign: 'rune-stone:gold' } },
        }),
        group(
          [
            label('x_name', '生灵仙药 x32', { style: 'name', x: 0, y: 0 }),
            label('x_uses', '本轮剩余使用次数：10', { style: 'caption', x: 0, y: 38 }),
          ],
          { w: 400, h: 62 },
        ),
      ],
      { gap: 18, w: 568, h: 76 },
    ),
    label('x_text', '选择一名受伤的英雄，恢复其全部生命', { w: 568 }),
    inset(
      group(
        [
          flatList('x_heroes', {
            cell: 'AsgardIndiana/AsgardIndianaHeroList',
            rows: 1,
            gap: 12,
            ...LIST,
            w: 528,
            empty: '暂无出战英雄',
          }),
          flatList('x_guards', {
            cell: 'AsgardIndiana/AsgardIndianaDiList',
            rows: 1,
            ...LIST,
            w: 530,
            hidden: true,
            empty: '本层没有可以击败的守卫',
          }),
        ],
        { w: 530, h: 113 },
      ),
      { pad: 16 },
    ),
  ],
);
