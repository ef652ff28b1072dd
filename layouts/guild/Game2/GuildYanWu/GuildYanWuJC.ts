import { inset, list, popup } from '../../../kit/index.ts';

/** The player's bets. */
export default popup({ title: '竞猜记录', w: 704, h: 860 }, [
  inset(list('x_list', { cell: 'Game2/GuildYanWu/GuildYanWuJCList', gap: 4, empty: '没有竞猜记录' }), { pad: 4 }),
]);
