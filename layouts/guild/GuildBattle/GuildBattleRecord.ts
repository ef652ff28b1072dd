import { inset, list, popup, tabs } from '../../kit/index.ts';

/** The attacks of the battle. */
export default popup({ title: '战报', w: 704, h: 860, tabs: tabs('x_btn', ['战场战报', '我的战报']) }, [
  inset(list('x_list', { cell: 'GuildBattle/GuildBattleRecordList', gap: 4, empty: '暂无战报' }), { pad: 10 }),
]);
