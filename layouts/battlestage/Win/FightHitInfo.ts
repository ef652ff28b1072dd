/*
 * Compares what the units did, one side per tab, in three columns under fixed headings.
 */
import { group, inset, list, popup, tabs, text } from '../../kit/index.ts';

/**
 * The list is inset by 12, so 228 here meets the columns at 216 in FightHitInfoItem; the step of
 * 138 must match too.
 */
const heading = (words: string, i: number) =>
  text(words, { style: 'caption', align: 'center', x: 228 + 138 * i, y: 8, w: 131 });

export default popup({ title: '战斗统计', w: 704, h: 880, tabs: tabs('x_tab', ['我方', '敌方']) }, [
  group(['造成伤害', '承受伤害', '治疗'].map(heading), { w: 664, h: 28 }),
  inset(list('x_list', { cell: 'Win/FightHitInfoItem', gap: 4 }), { pad: 12 }),
]);
