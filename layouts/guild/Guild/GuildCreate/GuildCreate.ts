/*
 * Gathers the badge, the mark and the name of a new guild, and shows the cost above the button
 * that creates it.
 */
import { button, group, popup, row, text } from '../../../kit/index.ts';
import { costLine } from '../../../shared/cost.ts';
import { badgeChoice } from '../../../shared/guildBadge.ts';
import { typingField } from '../../../shared/typing.ts';

/**
 * The fixed width lets both fields start at 92 + 8 = 100; the name's field of 388 then ends at
 * 488, the width of the group below.
 */
const caption = (words: string) => text(words, { style: 'heading', w: 92 });

/** Where a player founds a guild. */
export default popup({ title: '创建公会', foot: [button('x_btn', 'yellow', '创建')] }, [
  badgeChoice(),
  row([caption('徽记'), typingField('x_mark', '一个字', { max: 1, w: 140, h: 48 })], { gap: 8, h: 48 }),
  row([caption('名称'), typingField('x_name', '请输入公会名称', { max: 12, w: 388, h: 48 })], { gap: 8, h: 48 }),
  group([costLine({ caption: '花费', centerX: 0, y: 4 })], { w: 488, h: 40 }),
]);
