import { button, inset, label, list, popup } from '../../../kit/index.ts';

/** The guild's teams in the order in which they fight. */
export default popup({ title: '出战队伍', w: 704, h: 960, foot: [button('x_lineupBtn', 'yellow', '我的阵容')] }, [
  label('x_lab', '队伍按顺序出战，隐藏的队伍不参战', { style: 'caption', align: 'center' }),
  inset(list('x_list', { cell: 'Game2/GuildYanWu/GuildYanWuSetList', gap: 4, empty: '还没有成员布阵' }), { pad: 4 }),
]);
