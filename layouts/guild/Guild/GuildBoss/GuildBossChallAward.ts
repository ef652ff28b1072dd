/*
 * Shows the awards for damage as a flat list in a popup of fixed height.
 */
import { flatList, inset, popup } from '../../../kit/index.ts';

export default popup({ title: '伤害奖励', w: 704, h: 860 }, [
  inset(flatList('x_list', { cell: 'Guild/GuildBoss/GuildBossChallAwardList', gap: 4 }), { pad: 8 }),
]);
