import { inset, list, popup } from '../../kit/index.ts';

/** The battles that the guild has fought. */
export default popup({ title: '对战记录', w: 704, h: 900 }, [
  inset(list('x_list', { cell: 'GuildBattle/GuildBattleEnemyRecordItem', gap: 4, empty: '暂无对战记录' }), { pad: 8 }),
]);
