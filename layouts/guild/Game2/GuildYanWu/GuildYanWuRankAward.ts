import { inset, list, popup, text } from '../../../kit/index.ts';

/** What members of the best guilds get. */
export default popup({ title: '排名奖励', w: 704, h: 880 }, [
  inset(list('x_list', { cell: 'Game2/GuildYanWu/GuildYanWuRankAwardList', gap: 4 }), { pad: 4 }),
  text('演武结束后按公会排名与职位发放，奖励通过邮件领取', { style: 'minor', align: 'center' }),
]);
