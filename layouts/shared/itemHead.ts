import { column, group, itemIcon, label, type Part, row, text } from '../kit/index.ts';

/** A caption with its value right behind it. */
export const line = (caption: string, value: Part): Part => row([text(caption, 'caption'), value], { gap: 8 });

/** What a thing is worth; a tip without this number hides both parts. */
export const scoreLine: Part = row([label('x_scoreLab', '评分:', 'caption'), label('x_score', '128600', 'good')], {
  gap: 8,
});

/** What every tip begins with: the thing, its name, and up to two lines about it. */
export const itemHead = (...lines: readonly Part[]): Part =>
  row(
    [
      itemIcon('x_propRT', { touch: true, sample: { item: 'image/PropIcon/props36.png', count: '' } }),
      column([label('x_name', '九转还魂丹', { style: 'name', tone: 'quality4' }), ...lines], { gap: 12 }),
    ],
    { gap: 20, align: 'start' },
  );

/** Opens the list of chances, for things that give something by luck. */
export const oddsLink = (as: string): Part =>
  label(as, '查看概率', { tone: 'quality2', underline: true, touch: true, right: 0, top: 4 });

export const inCorner = (head: Part, link: Part): Part => group([head, link], { w: 488, h: 94 });
