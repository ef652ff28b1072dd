import { button, flatCell, image, label, rowGround } from '../../../kit/index.ts';
import { guildBadge } from '../../../shared/guildBadge.ts';

/** A guild in the list for players without one. */
export default flatCell(624, 64, [
  rowGround({ as: 'x_bg', left: 0, right: 0, top: 0, bottom: 0, touch: true }),
  guildBadge({ w: 48, x: 14, y: 5 }),
  label('x_name', '四海同心盟', { style: 'strong', x: 70, y: 21, w: 134 }),
  image('x_powerIcon', 'Guild/power.png', { kind: 'sign', sign: 'crossed-swords:steel', x: 206, y: 19, w: 26 }),
  label('x_power', '1286万', { style: 'strong', tone: 'quality4', x: 236, y: 21, w: 92 }),
  label('x_lv', '10', { style: 'strong', align: 'center', x: 328, y: 21, w: 60 }),
  label('x_num', '25', { style: 'strong', align: 'right', x: 392, y: 21, w: 46 }),
  label('x_max', '/25', { x: 439, y: 21, w: 50 }),
  button('x_btn', 'yellow', '申请', { small: true, x: 488, y: 9 }),
]);
