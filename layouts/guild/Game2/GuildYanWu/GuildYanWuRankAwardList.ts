import { cell, iconButton } from '../../../kit/index.ts';
import { rankAwardRow } from '../../../shared/rank.ts';

/** A range of places; the sign leads to the awards of all posts. */
export default cell(624, 114, [
  ...rankAwardRow({ medal: 'x_myRankImg', place: 'x_myRankLab', awards: 'myList' }, 100),
  iconButton('x_myCengLab', 'GuildYanWu/details.png', {
    kind: 'roundButton',
    sign: 'magnifying-glass:blue',
    words: '详细',
    right: 18,
    centerY: -4,
    w: 64,
  }),
]);
