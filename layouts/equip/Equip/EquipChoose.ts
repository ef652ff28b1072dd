/*
 * Lays out a popup for choosing a piece, with three options on top and one page area below. The
 * list, the suits and the attributes share that area, and the list is the one shown at first.
 */
import { box, button, column, group, image, inset, list, type Part, popup, row, text } from '../../kit/index.ts';

/** A box to tick; its words take taps as well. */
const option = (as: string, mark: string, words: string, w: number): Part =>
  box(as, [image(mark, 'Equip/EquipImg8.png', { x: 0, y: 4, w: 40 }), text(words, { style: 'strong', x: 50, y: 14 })], {
    w,
    h: 48,
    touch: true,
  });
/**
 * Names count from 1, so 'x_tab' gives x_tab1 with its mark x_tabMark1.
 */
const options = (name: string, words: readonly string[]): Part =>
  row(
    words.map((it, i) => option(`${name}${i + 1}`, `${name}Mark${i + 1}`, it, 206)),
    { gap: 0 },
  );

/**
 * Shared so that the pages cover each other exactly. The width is the 664 of the inset less its
 * padding of 14 on both sides.
 */
const PAGE = { x: 0, y: 0, w: 636, h: 700 } as const;
const apply = (as: string): Part => button(as, 'yellow', '确定', { centerX: 0 });

const suits = column(
  [
    option('x_allSuits', 'x_allSuitsMark', '查看全部', 206),
    list('x_suitList', { cell: 'Equip/EquipSuitList', gap: 4, w: 636, h: 570 }),
    apply('x_suitBtn'),
  ],
  { x: 0, y: 0, w: 636 },
);
/**
 * Three options or three cells of 206 make the width of 618, and x 9 centres it on the page of
 * 636.
 */
const attributes = column(
  [
    text('辅助排序', 'heading'),
    options('x_order', ['阶级', '品质', '等级']),
    text('属性排序', 'heading'),
    list('x_attList', { cell: 'Equip/EquipAssistList', columns: 3, w: 618, h: 490 }),
    apply('x_attBtn'),
  ],
  { x: 9, y: 12, w: 618 },
);

/** The pieces for one slot. */
export default popup({ title: '装备选择', w: 704 }, [
  options('x_tab', ['套装', '属性', '神兵']),
  inset(
    group([
      list('x_list', { cell: 'Equip/EquipChooseList', gap: 4, empty: '没有符合条件的装备，去锻坊打造吧', ...PAGE }),
      box('x_suitBox', [suits], { ...PAGE, hidden: true }),
      box('x_attBox', [attributes], { ...PAGE, hidden: true }),
    ]),
    { pad: 14, w: 664, left: -16 },
  ),
]);
