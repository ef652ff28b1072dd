import { inset, list, popup, text } from '../../../kit/index.ts';

/** What each post in the guild gets for a range of places. */
export default popup({ title: '详细奖励', w: 704 }, [
  inset(list('x_list', { cell: 'Game2/GuildYanWu/GuildYanWuXiangXiAwardList', gap: 4, h: 392 }), { pad: 8 }),
  text('职位越高，奖励越丰厚', { style: 'minor', align: 'center' }),
]);
