/*
 * Lays out one invited friend as a touchable plate, with the head centred at 56 + 44 = 100 and a
 * hidden picture over its corner.
 */
import { flatCell, headIcon, image, label, rowGround } from '../../kit/index.ts';

export default flatCell(200, 140, [
  rowGround({ as: 'x_btn', touch: true }),
  headIcon('x_headUi', { x: 56, y: 10, w: 88 }),
  image('x_dbImg', 'InvitationFriend/InvitationFriendImg9.png', { x: 124, y: 12, w: 68, hidden: true }),
  label('x_nameLab', 'S108.青莲小剑仙', { size: 18, bold: true, align: 'center', x: 6, y: 104, w: 188 }),
]);
