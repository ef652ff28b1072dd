/*
 * Sums up the totems: counts on top, two columns of attributes in an inset, and the list of suits
 * below.
 */
import { box, group, inset, label, list, popup, row, text } from '../../../kit/index.ts';

/**
 * One column, its attributes a single label of six lines. Two columns of 260 with 16 between them
 * make the 536 of their group.
 */
const attributes = (as: string, words: string, x: number) =>
  box(
    '',
    [
      text(words, { style: 'heading', tone: 'caption', x: 0, y: 0 }),
      label(as, '生命:128600\n攻击:12860\n防御:6400\n速度:120\n生命:12%\n攻击:8%', {
        x: 0,
        y: 34,
        w: 256,
        lines: 6,
        leading: 6,
      }),
    ],
    { x, y: 0, w: 260, h: 190 },
  );

/** All that the totems give, and their suits. */
export default popup({ title: '图腾总览', w: 640 }, [
  row(
    [
      label('x_owned', '图腾 12 尊', 'heading'),
      label('x_stars', '总星级 60', 'heading'),
      label('x_levels', '总等级 360', 'heading'),
    ],
    { gap: 40, centerX: 0 },
  ),
  inset(group([attributes('x_base', '基础属性', 0), attributes('x_extra', '培养加成', 276)], { w: 536, h: 190 }), {
    pad: 16,
  }),
  list('x_list', { cell: 'Game2/Totem/TotemAttributeAllItem', gap: 4, w: 568, h: 456, empty: '暂无图腾套装' }),
]);
