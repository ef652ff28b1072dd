/*
 * Sets a grade's sign, its lettering and the points for it on the left, and its awards on the
 * right.
 */
import { awardStrip, flatCell, hbox, image, keptLabel, rowGround, text } from '../../kit/index.ts';

/**
 * The lettering ends at 88 + 128 = 216 and the awards run from 224 to 636.
 */
export default flatCell(648, 116, [
  rowGround({ x: 0, y: 0, w: 648, h: 116 }),
  image('x_myRankImg', 'GuildBattle/grade9.png', { kind: 'sign', sign: 'laurels-trophy:gold', x: 14, y: 20, w: 76 }),
  image('x_myRank', 'GuildBattle/gradeName9.png', { kind: 'lettering', word: '王者 3', x: 88, y: 20, w: 128, h: 38 }),
  hbox('', [text('积分', 'minor'), keptLabel('x_rankLab', '12860', { bold: true })], { gap: 6, x: 104, y: 66 }),
  awardStrip('x_list', { size: 84, x: 224, y: 16, w: 412, pack: 'middle' }),
]);
