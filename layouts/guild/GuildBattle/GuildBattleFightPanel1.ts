import { flatList, inset, popup } from '../../kit/index.ts';
import { heading } from '../../shared/arenaScreen.ts';
import { cityTeam } from '../../shared/guildBattle.ts';

/** A city of the enemy, with the three strengths at which it can be attacked. */
export default popup({ title: '选择难度', w: 640 }, [
  ...cityTeam(),
  heading('进攻难度'),
  inset(flatList('x_fightList', { cell: 'GuildBattle/GuildBattleChangeList', gap: 4, h: 272, sample: [{}, {}, {}] }), {
    pad: 0,
  }),
]);
