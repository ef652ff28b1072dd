/*
 * Sums up the total affinity in a popup: progress beside the heart, the attributes gained, then
 * the list of level talents.
 */
import { inset, label, list, popup, row, text } from '../../../kit/index.ts';
import { heart } from '../../../shared/affinity.ts';
import { attributeChanges } from '../../../shared/attributeChange.ts';

const caption = (words: string) => text(words, { style: 'heading', tone: 'caption' });

/**
 * Talent cells are 36 high, so the 144 of x_list2 shows four before it scrolls.
 */
export default popup({ title: '总好感', w: 640 }, [
  row([heart(), label('x_lab1', '总好感：12000/15000', 'heading')], { gap: 20 }),
  caption('全体属性'),
  inset([attributeChanges('x_list', 3)], { pad: 12 }),
  caption('等级加成'),
  inset(list('x_list2', { cell: 'Game2/Favorability/FavorabilityAttributeItem', w: 528, h: 144 })),
]);
