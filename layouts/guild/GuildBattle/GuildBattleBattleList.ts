import { box, inset, list, popup } from '../../kit/index.ts';
import { heading } from '../../shared/arenaScreen.ts';
import { PAIRING, pairing } from '../../shared/guildBattle.ts';

/** Who meets whom today. */
export default popup({ title: '对阵表', w: 704, h: 860 }, [
  heading('本场对阵'),
  box('x_myListBox', pairing({ own: true }), { ...PAIRING, centerX: 0 }),
  heading('其他对阵'),
  inset(list('x_b_list', { cell: 'GuildBattle/GuildBattleBattleItem', gap: 4, empty: '暂无其他对阵' }), { pad: 1 }),
]);
