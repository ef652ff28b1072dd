import { button, inset, label, list, popup } from '../../../kit/index.ts';

/** Members, applicants or players to recruit. */
export default popup(
  {
    title: { as: 'x_title', text: '成 员' },
    w: 704,
    h: 920,
    foot: [label('x_countLab', '今日已招募 5/5 人', 'strong'), button('x_ignoreBtn', 'red', '全部忽略')],
  },
  [
    inset(list('x_list', { cell: 'Guild/GuildHall/GuildMemberList', gap: 4, empty: '暂时没有玩家' }), {
      pad: 10,
      left: -16,
      right: -16,
    }),
  ],
);
