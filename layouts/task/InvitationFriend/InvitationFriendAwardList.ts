/*
 * Lays out one award tier of 140 by 166, with a band for the level above it.
 */
import { flatCell, image, label } from '../../kit/index.ts';
import { tier } from '../../shared/tier.ts';

const names = { awards: 'x_list', frame: 'x_selImg', words: 'x_numLab' };

/**
 * The hidden tag, the level text and the arrow share the top band. The tier starts at 42, so its
 * award ends at 126.
 */
export default flatCell(140, 166, [
  image('x_dayBgImg', 'InvitationFriend/levelTag.png', { kind: 'goldTag', x: 14, y: 0, w: 112, h: 30, hidden: true }),
  label('x_lvNum', '达到30级', {
    size: 18,
    bold: true,
    color: '#7e4819',
    align: 'center',
    x: 14,
    y: 6,
    w: 112,
    sample: '',
  }),
  image('x_jtImg', 'InvitationFriend/upArrow.png', { kind: 'upArrow', x: 56, y: 2, w: 28 }),
  ...tier({ w: 140, size: 84, top: 42, gap: 10, words: '可领取10次', names }),
]);
