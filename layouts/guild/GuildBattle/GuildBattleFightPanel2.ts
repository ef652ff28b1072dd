import { button, hbox, label, popup, text } from '../../kit/index.ts';
import { cityTeam } from '../../shared/guildBattle.ts';

/** A ruin of the enemy, which can still be attacked, or a city of the player's own guild. */
export default popup({ title: { as: 'x_title', text: '废墟' }, w: 640, foot: [button('x_btn', 'blue', '进攻')] }, [
  ...cityTeam(),
  label('x_note', '城池已破，功勋较少，但进攻可提升全公会的加成。', {
    style: 'strong',
    align: 'center',
  }),
  hbox('x_featsBox', [text('功勋', 'caption'), label('x_feats', '+1280', 'good')], { gap: 8, centerX: 0 }),
]);
